// Converts sprites, lines, particles and surfaces of scenes to rectangles, as a camera sees them.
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
