#include "screens/scenario/player/scene_ending.h"

#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "engine/tween/tween.h"
#include "game/effects/effect_set_up.h"
#include "game/game_assets.h"

namespace quivel {
using engine::Ref, engine::Seconds;

SceneAnimation* SceneAnimation::Make(const std::string& name, engine::GameObject& parent) {
    bool const isName = !name.empty() && name.find_first_of("./\\") == std::string::npos;
    auto const path = "UI/layoutParts/Scenario2/Animation/" + name;
    auto* const made = isName ? engine::MakeTemplate(path, &parent).GetComponent<SceneAnimation>() : nullptr;
    if (!made) engine::LogError("there is no animation " + name);
    return made;
}

engine::Routine BadEnding::PlayEndLabelAnimationRoutine() {
    auto const fade = [this](float to, float seconds) {
        engine::tween::AlphaTo(_endLabel->gameObject(), {.to = to, .time = seconds, .ease = engine::Ease::Linear});
    };
    co_await Seconds(0.5f);
    fade(1, 1.5f);
    co_await Seconds(1.5f + 2.5f);
    fade(0, 0.5f);
}
engine::Routine BadEnding::PlayRoutine() {
    struct Step {
        const char* effect;
        float seconds;
    };
    static constexpr Step steps[] = {{"scn_badending_1", 2}, {"scn_badending_2", 2.5f}, {"scn_badending_3", 2}};
    gameObject().SetActive(true);
    _endLabel->alpha = 0;
    Effects2d::Objects effects;
    auto const take = [self = Ref(this), &effects](const Effects2d::Objects& made, const Effects2d::Names& groups) {
        effects = made;
        if (!self) return;
        self->files_.Load(groups);
        for (auto const& effect : made)
            if (effect) effect->SetParent(&self->gameObject(), false);
    };
    Effects2d::Names names;
    for (auto const& step : steps) names.emplace_back(step.effect);
    co_await Effects2d::LoadAndInstantiate2dEffectsCoroutine(std::move(names), take);
    StartRoutine(PlayEndLabelAnimationRoutine());
    for (std::size_t i = 0; i < std::size(steps); ++i) {
        auto* const effect = i < effects.size() ? effects[i].Get() : nullptr;
        if (effect) {
            effect->SetLayer(gameObject().layer, true);
            effect->SetActive(true);
        }
        co_await Seconds(steps[i].seconds);
        if (effects.size() > i && effects[i]) effects[i]->SetActive(false);
    }
}
}  // namespace quivel
