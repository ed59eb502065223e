/*
 * Builds effects that change a card's look when it enters play or evolves, and the cue that a side
 * can evolve. The functions run early and return a Vfx; the lambdas inside touch the screen later,
 * so they test the view or panel again before using it. Both mask functions put LoadFigure ahead
 * of the change of form, so that the pictures are there when the card switches.
 */
#include "battle/view/cards/card_masks.h"

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/effects/effect_playback.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view_base.h"
#include "game/effects/effect_battle.h"
#include "game/effects/effect_mgr.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
Vfx MaskCardInPlayVfx(BattleCardView& view) {
    if (view.Card().IsSpell()) return {};
    Sequence all = view.LoadFigure();
    // The evolution state is read while the effect is built, so a card that evolves in the rules
    // before this step still enters play in its earlier form.
    all.Add(InstantVfx::Create([view = engine::Ref(view), isEvolved = view.Card().IsEvolution] {
        if (view) view->SetForm(BattleCardView::Form::InPlay, isEvolved);
    }));
    return all;
}
// Shows the form that the card has in the rules by then, which is normally the evolved one.
Vfx EvolveUnitMaskCardInPlayVfx(BattleCardView& view) {
    Sequence all = view.LoadFigure();
    all.Add(InstantVfx::Create([view = engine::Ref(view)] {
        // The view can outlive its object, so both are tested.
        if (!view || !view->GameObject) return;
        view->SetForm(BattleCardView::Form::InPlay);
        view->UpdateCanAttackEffect();
    }));
    return all;
}

Vfx EvolveEffectBattleVfx(BattleCardView& view) {
    auto const& parameter = *view.Card().BaseParameter;
    if (parameter.EvolEffectPath.empty() || !BattleCardView::IsEffectName(parameter.EvolEffectPath[0])) return {};
    // A function instead of a fixed point, so the place is looked up when the effect asks for it.
    // It serves as start and target, and gives the origin once the card is gone.
    EffectPlay::Position const position = [view = engine::Ref(view)] {
        return view && view->GameObject ? view->CardWrapObject().Position() : engine::Vec3(0);
    };
    auto const se = parameter.EvolSePath.empty() ? std::string_view() : parameter.EvolSePath[0];
    auto& resources = *view.Battle().BattleResourceMgr;
    return MakeVfx<BattleEffectPlaybackVfx>(
        resources, parameter.EvolEffectPath[0], parameter.EvoEffectType, se,
        [position, time = parameter.EvolTime, &resources](quivel::EffectBattle* effect) -> Vfx {
            if (!effect) return {};
            return MakeVfx<SkillEffectBattleVfx>(EffectPlay{.Effect = effect,
                                                            .ResourceMgr = &resources,
                                                            .StartPosition = position,
                                                            .GetTargetPosition = position,
                                                            .AnimationTime = time});
        });
}

Vfx TurnStartEvolveVfx(BattlePlayerViewBase& side, bool firstEvolve) {
    if (!side.EpPanel) return {};
    return InstantVfx::Create([panel = side.EpPanel, firstEvolve] {
        if (!panel) return;
        auto& effects = ShownBattle::Effects();
        if (firstEvolve) effects.Start(quivel::EffectType::CMN_UI_EP_3, panel->Position());
        effects.Start(quivel::EffectType::CMN_UI_EP_4, panel->Position());
        for (auto* sprite : panel->GetComponentsInChildren<engine::Sprite>(true))
            if (sprite->gameObject().name == "EpIcon") sprite->spriteName = "battle_icon_evo_on";
    });
}
}  // namespace battle
