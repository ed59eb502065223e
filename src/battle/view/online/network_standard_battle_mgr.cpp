/*
 * Ties the shown battle to OnlineBattle, which is created in SetupEvent and updated once per
 * frame. OnlineBattle calls back through Show, PlayOpponent and ShowEmotion, while the player's
 * emotes and aiming go out through its Sender and hand_. After a reconnect, new messages are held
 * in early_ until GoOnWithServer replays them.
 */
#include "battle/view/online/network_standard_battle_mgr.h"

#include "battle/rule_types.h"
#include "battle/view/emotes/emotion.h"
#include "framework/toolbox.h"
#include "framework/util/local_log.h"
#include "net/realtime/real_time_network_agent.h"
#include "net/requests/account/trace_log.h"

namespace battle {
void NetworkStandardBattleMgr::SetupEvent() {
    ShownBattle::SetupEvent();
    auto const agent = quivel::ToolboxGame::RealTimeNetworkAgent;
    if (!agent) throw std::runtime_error("an online battle needs a connection");
    // opponent_ and Follow take this object, so it has to be created first.
    online = std::make_unique<OnlineBattle>(GetBattle(), *agent, *this);
    opponent_.emplace(*this, *online, false);
    Follow(*this, online.get());
    hand_.emplace(*this, *agent);
    if (agent->IsRecovery) {
        quivel::SendLastTraceLog({});  // for the analysis of lost connections
        agent->OnMatchingReceiveUri.Set([this](auto, auto& message) { early_.push_back(message); });
    } else {
        quivel::LocalLog::SetLastTraceLogTurn(0);
    }
    Emotion(true).OnPlay.Add([this](EmotionType type) { return TellOfEmotion(type); });
}
void NetworkStandardBattleMgr::Update(float dt) {
    ShownBattle::Update(dt);
    if (IsDisposed()) return;
    online->Update();
    UpdateTime();
    hand_->Update(dt);
}
int NetworkStandardBattleMgr::GetFirstAttack(int FirstAttack) {
    // The result is 0 if the player goes first and 1 if not. The argument counts only when the
    // setup leaves this open.
    return SetUp().IsPlayerFirst ? !*SetUp().IsPlayerFirst : FirstAttack;
}
Vfx NetworkStandardBattleMgr::StartBattle() {
    BeginTime();
    Sequence all = ChangePhase(PhaseCreator->CreateMainPhase());
    all.Add(online->StartBattle());
    return all;
}
void NetworkStandardBattleMgr::DisposeBattleGameObj() {
    if (opponent_) opponent_->Stop();  // none if there was no connection
    if (online) online->Leave();
    ShownBattle::DisposeBattleGameObj();
}

// ---- received messages
void NetworkStandardBattleMgr::Show(Vfx vfx) {
    // Unseen effects are run to their end at once instead of being queued.
    IsUnseen ? PlayToEnd(std::move(vfx)) : VfxMgr->RegisterSequentialVfx(std::move(vfx));
}
bool NetworkStandardBattleMgr::IsIdle() const { return VfxMgr->IsEnd(); }
void NetworkStandardBattleMgr::PlayOpponent() {
    if (!IsUnseen) opponent_->PlayTurn();
}
Vfx NetworkStandardBattleMgr::TellOfEmotion(EmotionType type) {
    if (type == EmotionType::LOSE || type == EmotionType::SURRENDER_LOSE ||
        quivel::ClassCharaPrm::IsEvolutionEmotionType(type))
        return {};  // the other device shows these by itself
    // The stamp is sent when the effect plays, not when it is created.
    return InstantVfx::Create([this, type] { online->Sender.SendChatStamp(int(type)); });
}
void NetworkStandardBattleMgr::ShowEmotion(int type) {
    if (!quivel::ClassCharaPrm::IsEvolutionEmotionType(EmotionType(type)))
        PlayNow(Emotion(false).PlayEmotion(EmotionType(type)));
}

// ---- after a reconnect
void NetworkStandardBattleMgr::GoOnWithServer() {
    auto& agent = online->Agent();
    // The collecting handler is removed first, so that messages are no longer put aside. The held
    // ones are replayed last, in the order of their arrival, after the status is Prepared and the
    // server has been told that the recovery is over.
    agent.OnMatchingReceiveUri.Clear();
    agent.SetCurrentMatchingStatus(quivel::RealTimeNetworkAgent::MatchingStatus::Prepared);
    agent.EndRecovery();
    online->Sender.SendRecoveryEnd();
    for (auto const& message : std::exchange(early_, {})) agent.PlayReceiveData(message);
}
void NetworkStandardBattleMgr::RecoveryEnd() {
    BeginTime();
    // If the battle was interrupted during the opponent's turn, that turn has to be taken up again
    // here.
    if (GetBattle().BattleEnemy->IsSelfTurn) PlayOpponent();
    online->Agent().IsNotPlayReceivingData = false;
    GoOnWithServer();
}

// ---- the end
void NetworkStandardBattleMgr::PlayRetire() { online->PlayRetire(); }
}  // namespace battle
