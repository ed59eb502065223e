/*
 * Finds why a card cannot be played or cannot attack, and puts the matching text into the scene's
 * alert label. ShowAlertTouchCard picks a reason and shows it; the two functions for attacks only
 * return a type. A type becomes a text id through a table, and SystemText turns the id into words.
 */
#include "battle/view/later/panel_mgr.h"

#include "battle/flow/action_processor.h"
#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "engine/ui/widget.h"
#include "framework/util/system_text.h"

namespace battle {
using enum BattleAlertType;
// Indexed by BattleAlertType, so the entries must keep the enum's order: NotEnoughPp is 2 and gets
// "Battle_0155". None is 33, far past these 14 entries, and must be sorted out before the lookup.
static constexpr std::string_view alertTexts[] = {
    "Battle_0153", "Battle_0154", "Battle_0155", "Battle_0157", "Battle_0170", "Battle_0156", "Battle_0160",
    "Battle_0159", "Battle_0159", "Battle_0169", "Battle_0162", "Battle_0166", "Battle_0167", "Battle_0168"};

void PanelMgr::ShowAlert(std::string_view textId) {
    auto const& scene = battle_.Scene;
    if (!scene.AlertDialogue || !scene.AlertDialogueLabel) return;
    scene.AlertDialogueLabel->text = quivel::SystemText::Current().Get(textId);
    scene.AlertDialogue->SetActive(true);
}
void PanelMgr::ShowAlert(BattleAlertType type, bool) {
    // Spectators get no alert by type. The overload that takes a text id doesn't check for them.
    if (type != None && !battle_.GetBattle().IsWatchBattle) ShowAlert(alertTexts[std::size_t(type)]);
}
void PanelMgr::Hide() {
    if (battle_.Scene.AlertDialogue) battle_.Scene.AlertDialogue->SetActive(false);
}
bool PanelMgr::IsShowingAlert() const {
    return battle_.Scene.AlertDialogue && battle_.Scene.AlertDialogue->ActiveSelf();
}

bool PanelMgr::ShowAlertTouchCard(BattleCardBase& card) {
    auto const& side = card.Self();
    constexpr int most = 5;  // beside the leader
    // The first reason that fits wins, so missing points are reported before a full table. The
    // list counts the leader, too: with five cards beside him it holds 6, and 6 > 5 means full.
    auto const type = !card.IsSelfTurn() || card.Movable() ? None
                      : side.Pp < card.Cost()              ? NotEnoughPp
                      : !card.IsSpell() && side.ClassAndInPlayCardList.Count() > most ? InPlayIsFull
                      : card.IsSpell() && !side.Class().IsCantPlay(card, MutationSkillType::NONE) ? NoInPlayTarget
                                                                                                  : CannotPlay;
    ShowAlert(type);
    return type != None;
}
BattleAlertType PanelMgr::GetCannotAttackAlertType(const BattleCardBase& card) {
    if (!card.IsSelfTurn()) return None;
    if (!card.IsUnit()) return CannotAttackGeneric;
    // Comes before the test for IsSummonDrunkenness, so a card to which both apply is reported as
    // having attacked already.
    if (card.AttackableCount < 1) return AlreadyAttackedThisTurn;
    if (card.IsSummonDrunkenness) return CannotAttackOnSameTurn;
    return card.AreCanAttackConditionsFulfilled() ? CannotAttackGeneric : None;
}

BattleAlertType GetAttackAlertType(const BattleCardBase& attacker, const BattleCardBase& target) {
    if (CanCardAttackTarget(attacker, target)) return None;
    auto const& own = attacker.SkillApplyInformation;
    auto const isGuard = [](const BattleCardBase& card) { return card.SkillApplyInformation.Has(Ability::Guard); };
    if (target.IsField()) return CannotAttackAmulet;
    if (target.CantBeFocusedAttack(attacker)) return CannotAttackTarget;
    if (own.Has(Ability::SkillCantAtkUnitNotHasGuard) && target.IsUnit() && !isGuard(target)) return CannotAttackNotHasGuard;
    if (own.Has(Ability::SkillCantAtkUnit) && target.IsUnit()) return CannotAttackGeneric;
    // A guard that this attacker cannot focus protects nobody, so the search passes over it.
    if (!own.Has(Ability::IgnoreGuard) && !isGuard(target))
        for (auto& card : target.Self().InPlayCards())
            if (isGuard(card) && !card.CantBeFocusedAttack(attacker)) return GuardExisted;
    if (!target.IsClass()) return CannotAttackGeneric;
    // Only a leader as target gets this far.
    bool const isDrunk = attacker.IsFirstTurn && !own.Has(Ability::Quick) && !attacker.IsCantAttackClass();
    return isDrunk && !own.Has(Ability::ForceAttackUnit) ? EvoButDrunk : CannotAttackClass;
}
}  // namespace battle
