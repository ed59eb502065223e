#include "battle/view/watch/network_watch_battle_mgr.h"

#include "battle/rule_types.h"
#include "battle/view/emotes/emotion.h"
#include "battle/view/touch/touch_control.h"
#include "framework/toolbox.h"
#include "net/realtime/real_time_network_agent.h"
#include "net/requests/account/trace_log.h"

namespace battle {
using engine::Json;
using Uri = quivel::NetworkBattleURI;

NetworkWatchBattleMgr::NetworkWatchBattleMgr(BattleContents contents)
    : OnlineContext(std::move(contents)), messages_(SetUp().Watched) {
    if (!messages_) throw std::runtime_error("the setup has no battle to watch");
}
void NetworkWatchBattleMgr::Init() {
    ShownBattle::Init();
    TouchControl = MakeWatchTouchControl(*this);
}
void NetworkWatchBattleMgr::SetupEvent() {
    ShownBattle::SetupEvent();
    auto const agent = quivel::ToolboxGame::RealTimeNetworkAgent;
    if (!agent) throw std::runtime_error("a watched battle needs a connection");
    online = std::make_unique<OnlineBattle>(GetBattle(), *agent, *this);
    online->Limits.BattleFinishToStopIntervalChecker();  // a spectator must not lose by time
    moves_.emplace(*this, *online, true);
    Follow(*this, online.get());
    events.player.OnIndexChange.On([this](BattlePlayerBase& side, int old, int now) {
        if (!side.IsPlayer) messages_->OnIndexChange(old, now);
    });
}
void NetworkWatchBattleMgr::StartOpening(int FirstAttack) {
    isJoining_ = !GetBattle().IsReplayBattle && messages_->IsIncludedUri(Uri::Ready);
    ShownBattle::StartOpening(FirstAttack);
    slide_.emplace(*this);
    selection_.emplace(*this);
    gestures_.emplace(*this);
    online->OnReceiveDeal.Add([this](auto& own, auto& others) { WatchedBattle::OnReceiveDeal(own, others); });
    auto const show = [this](std::vector<Vfx> all) {
        for (auto& vfx : all) Show(std::move(vfx));
    };
    online->OnReceivePlayerMulligan.Add([=, this](auto& hand) { show(WatchedBattle::OnReceivePlayerMulligan(hand)); });
    online->OnReceiveOpponentMulligan.Add(
        [=, this](auto& hand) { show(WatchedBattle::OnReceiveOpponentMulligan(hand)); });
    online->OnEndMulligan.Add([=, this] { show(WatchedBattle::OnEndMulligan()); });
    isOpen_ = true;
}
Vfx NetworkWatchBattleMgr::StartBattle() {
    Sequence all = ChangePhase(PhaseCreator->CreateMainPhase());
    all.Add(online->StartBattle());
    return all;
}

// ---- playing messages
void NetworkWatchBattleMgr::Update(float dt) {
    ShownBattle::Update(dt);
    if (IsDisposed()) return;
    online->Update();
    if (!isOpen_ || isJoining_) return;
    gestures_->Update();
    if (!IsIdle()) return;
    if (moves_->PlayNext() || online->IsWaitingForEcho()) return;
    auto const next = messages_->Next();
    if (!next) return PlayNothing();
    if (!MayPlay(*next, messages_->IsOwn(*next))) return;
    messages_->NextStockReceive(*next);
    Play(*next);
}
// Live gestures are skipped in replays, because they are too quick to follow.
bool NetworkWatchBattleMgr::PlayGesture(const Json& message, bool isOwn) {
    auto const uri = UriOf(message);
    bool const isLive = !GetBattle().IsReplayBattle;
    if (uri == Uri::SlideObject && isLive) slide_->SlideObjectReceiveAction(message, isOwn);
    if (uri == Uri::SelectObject && isLive) gestures_->SelectObject(message, isOwn);
    if (uri == Uri::TurnEndReady && isLive) gestures_->TurnEndReady(message);
    return uri == Uri::SlideObject || uri == Uri::SelectObject || uri == Uri::TurnEndReady;
}
void NetworkWatchBattleMgr::Play(const Json& message) {
    auto const uri = UriOf(message);
    bool const isOwn = messages_->IsOwn(message);
    if (PlayGesture(message, isOwn)) return;
    if (uri == Uri::ChatStamp) return Speak(isOwn, message["chatStamp"]["stamp"].ToInt());
    gestures_->PutBack(isOwn);
    if (uri == Uri::SelectSkill) {
        if (isOwn)
            selection_->SelectSkillOperation(message);
        else if (!GetBattle().IsReplayBattle)
            selection_->OthersStep(message);
        return;
    }
    // A player who reconnects during their own turn starts their choice again.
    bool const isBack = uri == Uri::RecoveryStart && isOwn == GetBattle().BattlePlayer->IsSelfTurn;
    if (uri == Uri::PlayActions || uri == Uri::TurnEndActions || uri == Uri::JudgeResult || isBack) {
        slide_->CancelSlide();
        uri == Uri::PlayActions ? selection_->Complete() : selection_->CheckStateAndCancel();
        if (uri != Uri::PlayActions) gestures_->EndTurn();
    }
    online->Repeat(message, isOwn);
}

// ---- results of messages
void NetworkWatchBattleMgr::Show(Vfx vfx) {
    IsUnseen ? PlayToEnd(std::move(vfx)) : VfxMgr->RegisterSequentialVfx(std::move(vfx));
}
bool NetworkWatchBattleMgr::IsIdle() const { return VfxMgr->IsEnd(); }
void NetworkWatchBattleMgr::Speak(bool isPlayer, int emotionType) {
    if (emotionType >= 0 && !quivel::ClassCharaPrm::IsEvolutionEmotionType(EmotionType(emotionType)))
        PlayNow(Emotion(isPlayer).PlayEmotion(EmotionType(emotionType)));
}
void NetworkWatchBattleMgr::OnJudged() {
    messages_->IsOver = true;
    online->StopNetworkBattle();
    if (!GetBattle().IsReplayBattle) quivel::SendLastTraceLog({});
    if (IsUnseen) {  // the battle ended while the spectator was joining
        ExplainEnd(online->Judge.Winner(), online->Judge.ResultText());
        return void(EndedUnseen = online->Judge.Winner() == 1);
    }
    LockTable();
    PlayFinish();
}
}  // namespace battle
