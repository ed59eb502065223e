// Evolutions by skills: followers float up, flash and spin at their places.
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/card_masks.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/combat/motion_effects.h"
#include "battle/view/effects/effect_playback.h"
#include "battle/view/evolving/evolve_effects.h"
#include "battle/view/loaded_effects.h"
#include "engine/tween/tween.h"

namespace battle {
using engine::Ease, engine::Vec3;
namespace tween = engine::tween;
static constexpr float SPIN_WAIT_TIME = 0.4f, FLASH_SKILL_WAIT_TIME = 0.3f;

static void FloatUp(BattleCardView& view, BattlePlayerViewBase&) {
    PlayCardSe(quivel::SeType::SYS_BATTLE_EVOLVE_SKILL);
    tween::MoveTo(view.CardWrapObject(), {.vector = {engine::Keep, engine::Keep, -0.2f * EffectPlay::TableUnit},
                                          .time = 0.2f,
                                          .ease = Ease::OutQuad,
                                          .isLocal = true});
}
static void PostEvolveSpin(BattleCardView& view, BattlePlayerViewBase&) {
    auto& wrap = view.CardWrapObject();
    tween::Stop(wrap, engine::TweenKind::Rotate);
    wrap.SetLocalEuler({0, 180, 0});
    tween::RotateTo(wrap, {.vector = {0, -10, 0}, .time = 0.2f, .ease = Ease::OutQuad, .isLocal = true});
    tween::RotateTo(wrap, {.vector = Vec3(0), .time = 0.4f, .delay = 0.2f, .ease = Ease::OutQuad, .isLocal = true});
}

Vfx SkillEvolveVfx(BattleCardView& view) {
    if (BattleManagerBase::IsRecovering() || !view.GameObject) return RecoveryEvolveVfx(view);
    auto const flash = std::make_shared<KeptEffect>();
    Sequence all =
        MakeVfx<WaitLoadEffectVfx>("cmn_card_evo_5", [flash](engine::GameObject& object) { flash->object = object; });
    all.Add(EvolveNameChangeVfx(view));
    all.Add(CardStep(view, FloatUp));
    all.Add(MakeVfx<PlayEffectVfx>([flash] { return flash->object.Get(); }, EffectPlace([view = engine::Ref(view)] {
                                       if (!view || !view->GameObject) return Vec3(0);
                                       Vec3 const at = view->CardWrapObject().Position();
                                       return Vec3(at.x, at.y, -0.22f * EffectPlay::TableUnit);
                                   })));
    all.Add(WaitVfx::Create(FLASH_SKILL_WAIT_TIME));
    all.Add(RefreshAttackAndHealthAfterEvolve(view));
    all.Add(EvolveUnitMaskCardInPlayVfx(view));
    all.Add(CardStep(view, PostEvolveSpin));
    all.Add(view.BattleCardIconAnimations.HideIcon());
    all.Add(WaitVfx::Create(SPIN_WAIT_TIME));
    // a follower that is about to attack keeps floating
    all.Add(CardStep(view, [](BattleCardView& card, BattlePlayerViewBase&) {
        if (!card._attackTargetSelectInfo.IsCardInvolvedInAttack())
            card.Battle().PlayNow(FallToGroundVfx(card.CardWrapObject()));
    }));
    all.Add(WaitVfx::Create(0.3f));
    return all;
}
}  // namespace battle
