// Until the handlers have them: each goes as soon as it has its own body.
#include "battle/rule_types.h"
#include "battle/view/replay/replay_battle.h"

namespace battle {
using Mgr = NewReplayBattleMgr;
// The record is dropped: no state changes and nothing is shown.
void Mgr::StartReplayOperate(const ReplayReceiveData&) {}
// Adds nothing to the base step, so the move-turn button is not updated from here.
void Mgr::TurnStart(Side& side) { IReplayBattle::TurnStart(side); }
VfxWithLoading Mgr::DrawCard(Side& side, const CardList& drawn, const std::vector<CardInfo>& infos) {
    return IReplayBattle::DrawCard(side, drawn, infos);
}
// The caller's sequence is handed on by reference, so steps the base adds land in it directly.
BattleCardBase& Mgr::CreateTransformCard(Side& side, Card& played, int id, Sequence& all, bool isMutation) {
    return IReplayBattle::CreateTransformCard(side, played, id, all, isMutation);
}
// The empty Vfx gives callers a value they can add to a sequence, with nothing to play.
Vfx Mgr::SetupTransformCard(Card&, Card&, bool, bool) { return {}; }
Vfx Mgr::CreatePick(Card&, const CardInfo&) { return {}; }
CardList Mgr::CreateChoiceTokenCards(Card& acting, const std::vector<CardInfo>& choices) {
    return IReplayBattle::CreateChoiceTokenCards(acting, choices);
}
Vfx Mgr::Fusion(Card&, const CardList&, const CardInfo&) { return {}; }
Vfx Mgr::UpdateHandEffect(const CardList&, const std::vector<CardInfo>&, bool) { return {}; }
Vfx Mgr::ShowHandEffect() { return {}; }
// Nothing is returned or stored, so callers see no difference after the call.
void Mgr::ShowSideLog(Card&, bool, const CardInfo&) {}
void Mgr::UpdateBuffInfo(Card&, const CardInfo&) {}
}  // namespace battle
