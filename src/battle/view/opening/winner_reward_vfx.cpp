// Shows the winner's box in a band across the screen, while the two leaders are shown.
#include "battle/show/vfx_blocks.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/opening/battle_start_control.h"
#include "battle/view/opening/winner_reward.h"
#include "battle/view/panel_steps.h"
#include "engine/render/particles.h"
#include "engine/tween/tween.h"

namespace battle {
using engine::Ease;
namespace tween = engine::tween;

// Spectators and replays get no box even if the battle was ranked.
std::optional<quivel::RankWinnerReward> AnnouncedReward(const ShownBattle& battle) {
    bool const isPlayed = !battle.GetBattle().IsWatchBattle && !battle.GetBattle().IsReplayBattle;
    if (!isPlayed || !battle.SetUp().Is(BattleTraits::Ranked)) return {};
    return quivel::RankWinnerReward::Announced();
}

// Better boxes have a larger glow.
static Vfx GlowAround(engine::GameObject& box, const quivel::RankWinnerReward& reward) {
    Sequence all = MakeVfx<LoadAndPlayEffectVfx>("cmn_start_treasure_1", "", EffectPlace(box), 0.0f);
    // Loading and playing are separate steps that run after this function has returned. The shared
    // pointer keeps the place where the first leaves the object for the second.
    auto const light = std::make_shared<engine::Ref<engine::GameObject>>();
    all.Add(
        MakeVfx<WaitLoadEffectVfx>("cmn_start_treasure_2", [light](engine::GameObject& loaded) { *light = loaded; }));
    all.Add(MakeVfx<PlayEffectVfx>(
        [light, reward]() -> engine::GameObject* {
            // Without a loaded object there is nothing to colour, and the step gets a null
            // pointer.
            if (!*light) return nullptr;
            for (auto* particles : (*light)->GetComponentsInChildren<engine::ParticleSystem>(true))
                particles->startColor = reward.GetGradeColor();
            (*light)->SetLocalScale((*light)->LocalScale() * (1 + 0.05f * float(reward.RewardGrade)));
            return light->Get();
        },
        EffectPlace(box)));
    return all;
}
// Builds the whole sequence at once, but the steps touch the parts only when their turn comes. The
// waits add up to 1 + 0.3 + 1.8 + 0.2 = 3.3 seconds, to which the glow may add its own time. While
// a battle is being recovered the result is empty.
Vfx BattleStartControl::CreateRewardVfx(const quivel::RankWinnerReward& reward) {
    if (BattleManagerBase::IsRecovering()) return {};
    Sequence all;
    auto const step = [&](auto action) {
        // The control may be gone when the step runs, so it is held by a Ref and the step is then
        // skipped.
        all.Add(InstantVfx::Create([self = engine::Ref(*this), action] {
            if (self) action(self->Reward);
        }));
    };
    auto const wait = [&](float seconds) { all.Add(WaitVfx::Create(seconds)); };
    auto const open = [](engine::Component& window, float height, float time) {
        tween::ScaleTo(window.gameObject(), {.vector = {1, height, 1}, .time = time, .ease = Ease::InOutExpo});
    };
    auto const slide = [](engine::Component& name, float x, float time, Ease ease) {
        tween::MoveTo(name.gameObject(),
                      {.vector = {x, engine::Keep, engine::Keep}, .time = time, .ease = ease, .isLocal = true});
    };

    wait(1);
    // Captures copies, because the local helpers no longer exist when the step runs.
    step([reward, open, slide](auto& parts) {
        parts.Box->spriteName = reward.GetBoxSpriteName();
        parts.Name->text = reward.RewardString;
        // Made invisible before Root is switched on, so that nothing flashes up before the fades.
        // The box stays invisible until the next step.
        for (engine::Widget* part : {parts.Bg.Get(), static_cast<engine::Widget*>(parts.Box.Get()),
                                     static_cast<engine::Widget*>(parts.Name.Get())})
            part->alpha = 0;
        parts.Root->SetActive(true);
        FadePart(*parts.Bg, 0.65f, 0.3f);
        FadePart(*parts.Name, 1, 0.3f);
        auto& name = parts.Name->gameObject();
        // The name comes in from x = 100, rests at 0 and later leaves to -100, so it keeps moving
        // in one direction.
        name.SetLocalPosition({100, name.LocalPosition().y, 0});
        slide(*parts.Name, 0, 0.3f, Ease::OutExpo);
        parts.Window->gameObject().SetLocalScale({1, 0.01f, 1});
        open(*parts.Window, 1, 0.3f);
    });
    // As long as the opening of the window, so the box appears in a band that is fully open.
    wait(0.3f);
    step([reward](auto& parts) {
        PlayCardSe(reward.OpeningSE());
        FadePart(*parts.Box, 1, 0.3f);
        ScalePart(*parts.Box, 2, 1, 0.3f, Ease::OutExpo);
    });
    // Reads Reward.Box while the sequence is being built, so the box must already exist when this
    // method is called.
    all.Add(GlowAround(Reward.Box->gameObject(), reward));
    wait(1.8f);
    step([open, slide](auto& parts) {
        FadePart(*parts.Bg, 0, 0.2f);
        FadePart(*parts.Name, 0, 0.2f);
        FadePart(*parts.Box, 0, 0.1f);
        open(*parts.Window, 0.01f, 0.2f);
        slide(*parts.Name, -100, 0.2f, Ease::InExpo);
    });
    // Equals the longest closing tween. Switching Root off earlier would cut the movement short.
    wait(0.2f);
    step([](auto& parts) { parts.Root->SetActive(false); });
    return all;
}
}  // namespace battle
