#include "animator.h"
#include "camera.h"
#include "engine/audio/audio_source.h"
#include "engine/audio/movie.h"
#include "engine/core/templates.h"
#include "figure.h"
#include "particles.h"
#include "renderer.h"

namespace engine {
void AddRenderComponents() {
    static const ComponentRow rows[] = {
        {"Camera", &TypeOf<Camera>()},
        {"SpriteRenderer", &TypeOf<SpriteRenderer>()},
        {"LineRenderer", &TypeOf<LineRenderer>()},
        {"MeshRenderer", &TypeOf<MeshRenderer>()},
        {"DrawGroup", &TypeOf<DrawGroup>()},
        {"DetailLevels", &TypeOf<DetailLevels>()},
        {"Light", &TypeOf<Light>()},
        {"ParticleSystem", &TypeOf<ParticleSystem>()},
        {"Animator", &TypeOf<Animator>()},
        {"Skeleton", &TypeOf<Skeleton>()},
        {"Animation", &TypeOf<Animation>()},
        {"AudioSource", &TypeOf<AudioSource>()},
        {"Movie", &TypeOf<Movie>()},
    };
    AddComponentRows(rows);
}
}  // namespace engine
