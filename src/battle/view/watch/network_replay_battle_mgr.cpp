// Replays a battle from the messages that the server has stored.
#include <algorithm>

#include "battle/rule_types.h"
#include "battle/view/watch/network_watch_battle_mgr.h"
#include "engine/core/game_object.h"
#include "framework/toolbox.h"
#include "net/realtime/real_time_network_agent.h"

namespace battle {
using engine::Json;
using Uri = quivel::NetworkBattleURI;

static constexpr Uri Ends[] = {Uri::TurnEnd, Uri::TurnEndFinal, Uri::BattleFinish, Uri::JudgeResult, Uri::ReplayFinish};
template <class List>
static bool IsAmong(const List& list, Uri uri) {
    return std::ranges::find(list, uri) != std::end(list);
}
// True for messages that the player sees as one step. The others only prepare it.
static bool EndsStep(const Json& message, bool isOwn) {
    auto const uri = UriOf(message);
    if (uri == Uri::SelectSkill &&
        WatchedSelection::StepOf(message) == quivel::SELECT_SKILL_OPERATION::CompleteChoiceSelect)
        return false;
    constexpr Uri own[] = {Uri::TurnStart, Uri::PlayActions, Uri::SelectSkill};
    constexpr Uri heard[] = {Uri::Deal,  Uri::Swap,        Uri::Ready,  Uri::TurnStart,   Uri::PlayActions,
                             Uri::Judge, Uri::JudgeResult, Uri::Retire, Uri::BattleFinish};
    return isOwn ? IsAmong(own, uri) : IsAmong(heard, uri);
}

NetworkReplayBattleMgr::NetworkReplayBattleMgr(BattleContents contents) : NetworkWatchBattleMgr(std::move(contents)) {
    engine::GameObject::Create("ReplayLine").AddComponent<quivel::RealTimeNetworkBattleAgent>();  // never connects
}
NetworkReplayBattleMgr::~NetworkReplayBattleMgr() = default;
void NetworkReplayBattleMgr::StartOpening(int FirstAttack) {
    NetworkWatchBattleMgr::StartOpening(FirstAttack);
    controls_ = std::make_unique<ReplayControls>(*this, *this);
    controls_->SetActiveReplayButton(true);
}
void NetworkReplayBattleMgr::FinishBattle() {
    if (!controls_) return;
    controls_->SetStop(false);  // from now on the player can't ask for the next step, so the rest must play by itself
    controls_->ResetSkipStatus();
    controls_->SetActiveReplayButton(false);
}
void NetworkReplayBattleMgr::DisposeBattleGameObj() {
    controls_ = nullptr;
    NetworkWatchBattleMgr::DisposeBattleGameObj();
    online = nullptr;
    quivel::ToolboxGame::DestroyNetworkAgent();
}
// Seconds to wait before each step of a choice, so that it can be followed.
static float GetWaitTimeForSelectSkill(quivel::SELECT_SKILL_OPERATION step) {
    using enum quivel::SELECT_SKILL_OPERATION;
    switch (step) {
        case SelectCard:
        case CancelSelect:
        case CancelChoiceSelect:
        case StartFusionSelect:
        case SelectFusionIngredient:
            return 0.5f;
        case SelectChoiceCard:
            return 0.2f;
        case CompleteChoiceSelect:
        case CompleteSelect:
        case CompleteFusionSelect:
            return 1;
        default:
            return 0;
    }
}
bool NetworkReplayBattleMgr::MayPlay(const Json& next, bool isOwn) {
    auto const uri = UriOf(next);
    if (uri == Uri::SelectSkill && isOwn && !isStopReplay) {
        double const now = online->Now();
        if (waitsSince_ < 0) waitsSince_ = now;
        if (now - waitsSince_ < GetWaitTimeForSelectSkill(WatchedSelection::StepOf(next))) return false;
    }
    waitsSince_ = -1;
    if (isStopReplay) {
        if (!isForwardReplay) return false;
        isForwardReplay = !EndsStep(next, isOwn);
    }
    if (isSkipReplay && IsAmong(Ends, uri)) controls_->ResetSkipStatus();
    return true;
}
// If the end is missing, the known result is used.
void NetworkReplayBattleMgr::PlayNothing() {
    if (online->Judge.IsJudgeResultReceive()) return;
    Trace("the messages end before the battle does");
    online->Judge.JudgeResultReceive(Messages().IsWin.value_or(false) ? RESULT_CODE::LifeWin : RESULT_CODE::LifeLose);
}
}  // namespace battle
