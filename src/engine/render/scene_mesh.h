// Sprites, lines, particles and flat surfaces of scenes as rectangles, as one camera sees them.
#pragma once
#include "mesh.h"

namespace engine {
class Camera;
class SceneRenderer;
namespace graphics {
class Textures;
}

void BuildScene(Mesh&, SceneRenderer&, const Camera&, graphics::Textures&);
}  // namespace engine
