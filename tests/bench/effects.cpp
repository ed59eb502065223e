// Measures frames in which a hundred of the sample's effects play at once.
#include <cstdio>

#include "clock.h"
#include "engine/assets/bundle.h"
#include "engine/assets/resources.h"
#include "engine/core/files.h"
#include "engine/core/templates.h"
#include "engine/core/world.h"
#include "engine/data/json.h"
#include "engine/render/camera.h"
#include "engine/render/particles.h"
#include "engine/render/renderer.h"
#include "game/effects/effect.h"
#include "game/effects/effect_mgr.h"
#include "game/global/places.h"

using namespace quivel;

// Sets up only what effects need, without the app: a renderer, the templates and components, the
// sample's effect bundles, a camera and an effect manager. Each frame then replaces the effects
// that have ended, moves the world and the manager forward, and draws. The time for updates and
// the renderer's preparation are added up separately, and the drawing itself isn't counted.
int main() {
    std::string const content = "build/content/";
    engine::World world;
    auto const renderer = engine::Renderer::Make({1280, 720, "", false});
    auto const index = engine::Json::TryParse(engine::ReadFile(content + "index.json").value_or(""));
    if (!renderer || !index) return 1;
    engine::SetResourceFolder(content + "app");
    engine::ConnectTemplatesToAssets();
    engine::AddRenderComponents();
    engine::SetLayerNames(Global::LayerByName);
    std::vector<engine::Assets> loaded;
    for (auto const& file : (*index)["files"].Items())
        if (file["name"].ToText().starts_with("effect_"))
            loaded.push_back(engine::AssetBundle(content + "files/" + file["hash"].ToText()).LoadAllAssets());

    auto& camera = engine::GameObject::Create("camera").AddComponent<engine::Camera>();
    // The mask has one bit for each layer, so this camera shows only the battle layer.
    camera.cullingMask = 1 << Global::BATTLE_LAYER;
    camera.gameObject().SetPosition({0, 0, -935});
    EffectMgr effects;
    effects.InitCommonEffect("Json/EffectBattleData", {.isBattle = true, .isBattleEffect = true});

    constexpr int wanted = 100, warmUp = 60, frames = 300;
    double updates = 0, preparation = 0, longest = 0;
    int next = 1, particles = 0;
    std::vector<Effect*> playing;
    // The frames from -60 to -1 are a warm-up that runs like the others but isn't counted.
    for (int frame = -warmUp; frame < frames; ++frame) {
        double const start = bench::Now();
        // Effects that have ended must leave the list first, or they would count towards the
        // hundred and not be replaced.
        std::erase_if(playing, [](auto* effect) { return !effect->IsOn(); });
        // Start can return null, so the number of tries is limited. Otherwise, the loop would
        // never end if no effect could start.
        for (int tries = 0; int(playing.size()) < wanted && tries < int(EffectType::MAX); ++tries) {
            // Goes through the types from 1 to MAX - 1 and then begins again at 1, so 0 and MAX
            // are never started.
            next = next % (int(EffectType::MAX) - 1) + 1;
            if (auto* effect =
                    effects.Start(EffectType(next), {float(next % 15) * 90 - 630, float(next % 7) * 100 - 300, 0}))
                playing.push_back(effect);
        }
        world.Step(1 / 60.0f);
        effects.Update();
        // Taken before the drawing, so it covers starting new effects and both updates.
        double const taken = bench::Now() - start;
        renderer->Draw(world);
        renderer->ReadPixels();  // otherwise, the next frame would have to wait for this one
        if (frame < 0) continue;
        updates += taken;
        longest = std::max(longest, taken);
        preparation += renderer->LastFrame().preparation;
    }
    // Counts the particles once, after the last frame, so the number is a sample and not an
    // average.
    for (auto* effect : playing)
        for (auto* system : effect->gameObject().GetComponentsInChildren<engine::ParticleSystem>())
            particles += int(system->particles.size());
    std::printf(
        "%d effects with %d particles: %.2f ms a frame (at most %.2f), %.2f ms to prepare the drawing, %d draw calls\n",
        int(playing.size()), particles, updates / frames, longest, preparation / frames,
        renderer->LastFrame().drawCalls);
}
