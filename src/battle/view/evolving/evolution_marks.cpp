#include "battle/view/evolving/evolution_marks.h"

#include "battle/rule_types.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/notices/panel_mgr.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"
#include "engine/render/camera.h"
#include "game/effects/effect.h"
#include "game/effects/effect_mgr.h"
#include "game/effects/motion_utils.h"
#include "game/global/colours.h"

namespace battle {
using quivel::EffectType;

engine::GameObject* EvolutionIcon(const ShownBattle& battle, bool isPlayer) {
    return battle.SideView(isPlayer).StatusPanelControl().GetEPIcon();
}
engine::Vec3 EvolutionPointsPlace(const ShownBattle& battle, bool isPlayer) {
    auto* const icon = EvolutionIcon(battle, isPlayer);
    auto* const camera = icon ? engine::Camera::ForLayer(icon->layer) : nullptr;
    if (!camera) return engine::Vec3(0);
    return battle.TouchControl->TablePoint(engine::Vec2(camera->WorldToScreenPoint(icon->Position())));
}
engine::Color EvolutionColor(bool isNotConsumeEp) {
    return isNotConsumeEp ? quivel::Global::EVOLVE_TRAIL_COLOR_SKILL : quivel::Global::EVOLVE_TRAIL_COLOR_NORMAL;
}
EvolutionReaction GetEvolutionReaction(int count, bool isEvolveSkin) {
    if (!isEvolveSkin) return {(std::max(count, 1) - 1) % 3 + 1, ""};
    if (count <= 1) return {1, ""};
    return {count % 2 == 0 ? 2 : 3, "2"};
}

Vfx EvolutionMarks::StartChoice(ShownBattle& battle, bool isPlayer) {
    return InstantVfx::Create([&battle, isPlayer] {
        auto* const icon = EvolutionIcon(battle, isPlayer);
        auto* const glow = icon ? ShownBattle::Effects().StartBuff(EffectType::CMN_UI_EP_2, *icon) : nullptr;
        if (!glow) return;
        auto const& side = battle.SideView(isPlayer).Side();
        quivel::MotionUtils::ChangeParticleSystemColor(glow->GetGameObjIns(),
                                                       EvolutionColor(!side.IsEvolve() && side.IsExceptionEvolve()));
    });
}
Vfx EvolutionMarks::StopChoice(ShownBattle& battle, bool isPlayer) {
    return InstantVfx::Create([&battle, isPlayer] {
        ShownBattle::Effects().StopBuff(EffectType::CMN_UI_EP_2, EvolutionIcon(battle, isPlayer));
    });
}
Vfx EvolutionMarks::StartTargetFocus(ShownBattle& battle, const BattleCardBase& card) {
    return CardStep(battle.CardView(card), [](BattleCardView& view, auto&) {
        ShownBattle::Effects().StartBuff(EffectType::CMN_CARD_TARGET_2, *view.GameObject);
        PlayCardSe(quivel::SeType::SYS_ARROW_SELECT);
    });
}
Vfx EvolutionMarks::StopTargetFocus(ShownBattle& battle, const BattleCardBase& card) {
    return CardStep(battle.CardView(card), [](BattleCardView& view, auto&) {
        ShownBattle::Effects().StopBuff(EffectType::CMN_CARD_TARGET_2, view.GameObject.Get());
    });
}

// ---- the text that asks for a follower
Vfx EvolutionMarks::ShowMessage(ShownBattle& battle) {
    auto const& side = battle.PlayerView().Side();
    Parallel all;
    for (auto& card : side.InPlayCards())
        if (side.IsSelfTurn && card.IsUnit() && card.AttackableCount < 1)
            all.Add(battle.CardView(card).ShowAttackFinished());
    all.Add(InstantVfx::Create([&battle] {
        if (battle.PlayerView().Side().IsSelfTurn)
            battle.PanelMgr->ShowAlert(BattleAlertType::NoSelectedEvolutionTarget);
    }));
    return all;
}
Vfx EvolutionMarks::HideMessage(ShownBattle& battle) {
    return InstantVfx::Create([&battle] { battle.PanelMgr->Hide(); });
}
Vfx EvolutionMarks::HideAttackFinished(ShownBattle& battle) {
    return InstantVfx::Create([&battle] {
        for (auto& card : battle.PlayerView().Side().InPlayCards()) battle.CardView(card).HideAttackFinished();
    });
}
}  // namespace battle
