// Pictures that ship with the program have no pixels until they are drawn.
#pragma once

namespace engine {
class Texture;
void ReadPixels(Texture&);  // called by the renderer. Does nothing if the picture has no file
}  // namespace engine
