#include "battle/view/watch/watched_selection.h"

#include "battle/flow/operation.h"
#include "battle/rule_types.h"
#include "battle/view/choosing/selection_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/sides/battle_player_view.h"
#include "engine/data/json.h"

namespace battle {
using Step = quivel::SELECT_SKILL_OPERATION;

Step WatchedSelection::StepOf(const engine::Json& message) {
    return Step(ParseInt32(message["value"][0].ToText()).value_or(-1));
}
void WatchedSelection::SelectSkillOperation(const engine::Json& message) {
    auto const& told = message["value"];
    auto const text = told.Size() > 2 ? told[2].ToText() : std::string();
    switch (StepOf(message)) {
        case Step::StartSelect:
            return StartSelect(ParseInt32(text).value_or(-1), told[1].ToText() == "true");
        case Step::SelectCard:
        case Step::CompleteSelect:
            return SelectCard(text, StepOf(message) == Step::CompleteSelect);
        case Step::CancelSelect:
            return CheckStateAndCancel();
        default:
            return;  // forms and materials are seen with the play
    }
}
void WatchedSelection::StartSelect(int index, bool isEvolve) {
    CheckStateAndCancel();
    auto* const card = battle_.GetBattle().BattlePlayer->Find(index);
    if (!card || !(isEvolve ? card->IsInplay() : card->IsInHand())) return;
    acting_ = *card;
    isEvolve_ = isEvolve;
    if (!isEvolve)
        battle_.VfxMgr->RegisterSequentialVfx(battle_.OperateMgr->InitSetCard(
            *card, true, {.isSelect = true, .isRecovery = true, .registerDirectlyToVfxManager = true}));
    ShowTargets();
}
void WatchedSelection::ShowTargets() {
    auto const asked = GetSelectablesList(*acting_, isEvolve_ ? OperationType::EVOLVE : OperationType::PLAY);
    if (chosen_.Count() >= int(asked.size())) return;
    auto targets = asked[std::size_t(chosen_.Count())].Cards;
    for (auto& card : chosen_) targets.Remove(card);
    battle_.VfxMgr->RegisterSequentialVfx(battle_.PlayerView().Selection().StartShowSelect(targets, false, [] {}));
}
// "1007": card 7 of the player below; "0007": of the other one.
void WatchedSelection::SelectCard(std::string_view target, bool isComplete) {
    if (!acting_ || target.empty()) return;
    auto* const card =
        battle_.GetBattle().GetBattlePlayer(target[0] == '1').Find(ParseInt32(target.substr(1)).value_or(-1));
    if (!card) return CheckStateAndCancel();
    battle_.VfxMgr->RegisterSequentialVfx(
        battle_.OperateMgr->BattleCardSelect(*acting_, *card, true, {.registerEffectsDirectlyToVfxMgr = true}));
    chosen_.Add(*card);
    if (!isComplete) return ShowTargets();
    acting_ = {};
    chosen_ = {};
}
void WatchedSelection::CheckStateAndCancel() {
    auto const acting = std::exchange(acting_, {});
    chosen_ = {};
    if (!acting) return;
    if (isEvolve_)
        battle_.PlayerView().Selection().StopShowSelect();
    else
        battle_.OperateMgr->SelectCancel(*acting, true, false);
}
}  // namespace battle
