/*
 * Runs a match against the AI on this device and watches a network connection beside it. After the
 * base class, Update compares the connection's state with what is shown, ends an AI turn that
 * takes too long and passes on the result. The end is split in two: the rules just store the
 * outcome in hasWon_, and report_ then goes from None to Sent in TellResult and to Done in
 * ShowResult, which is called directly or through link_.
 */
#include "battle/view/online/ai_network_battle_manager.h"

#include "battle/rule_types.h"
#include "battle/time_limits.h"
#include "battle/view/emotes/emotion.h"
#include "battle/view/opponent/enemy_ai.h"
#include "battle/view/recorder/json_read.h"
#include "battle/view/recovery/recovery_operation_info.h"
#include "net/requests/battle/match_finish.h"

namespace battle {
using quivel::RealTimeNetworkAgent;

AINetworkBattleManager::AINetworkBattleManager(BattleContents contents) : SingleBattleMgr(std::move(contents)) {
    Follow(*this, nullptr);
}
void AINetworkBattleManager::SetupEvent() {
    SingleBattleMgr::SetupEvent();
    events.player.OnTurnStartFinish.On(*GetBattle().BattleEnemy, [this](auto&) {
        opponentSince_ = quivel::RealTimeHost::Current().Now();
        return Vfx();
    });
    events.player.OnPostTurnEndComplete.On([this](BattlePlayerBase& side) {
        if (!side.IsPlayer) opponentSince_.reset();
    });
    auto* const agent = Agent();
    if (!agent) return;
    agent->battle = &link_;
    connection_.OnAlive(agent->Now());
    alive_ = agent->PlayerNetworkStatus.OnAlive.Follow([this] {
        if (auto* const now = Agent()) connection_.OnAlive(now->Now());
    });
}
// Tells the server that the match has begun, now that its recovery file exists. A match that the player never saw must
// not count as a loss.
void AINetworkBattleManager::StartOpening(int FirstAttack) {
    SingleBattleMgr::StartOpening(FirstAttack);
    if (auto* const agent = Contents.Resumed ? nullptr : Agent()) agent->EmitMsgPack(quivel::NetworkBattleURI::Loaded);
}
Vfx AINetworkBattleManager::StartBattle() {
    BeginTime();
    return SingleBattleMgr::StartBattle();
}
void AINetworkBattleManager::RecoveryEnd() {
    auto const& recorded = Contents.Resumed->Document;
    turnTime.IsShort = JsonReadExtention::OrDefault(recorded, "is_turn_short", false);
    turnTime.IsNextShort = JsonReadExtention::OrDefault(recorded, "is_next_turn_short", true);
    constexpr int most = 10;  // limit, because files can be manipulated
    // A count of 3 adds three plays. A count of 11 adds none, because the condition already fails
    // before the first pass.
    for (int i = JsonReadExtention::OrDefault(recorded, "emote_count", 0); i > 0 && i <= most; --i)
        PlayerEmotion->AddPlayCount();
    BeginTime();
    // Dates the start of the AI's turn back by the seconds already used: with 20 gone, the limit
    // is reached 20 seconds sooner. The exchange clears the value, so that it counts once.
    if (!GetBattle().BattlePlayer->IsSelfTurn)
        opponentSince_ = quivel::RealTimeHost::Current().Now() - double(std::exchange(Contents.SecondsGone, 0.f));
}
void AINetworkBattleManager::DisposeBattleGameObj() {
    // The subscription is dropped before the agent it belongs to is destroyed.
    alive_ = {};
    quivel::ToolboxGame::DestroyNetworkAgent();
    SingleBattleMgr::DisposeBattleGameObj();
}
void AINetworkBattleManager::Update(float dt) {
    SingleBattleMgr::Update(dt);
    if (IsDisposed()) return;
    UpdateTime();
    if (report_ != Report::None) return;
    CheckOwnConnection();
    LimitOpponentTurn();
    if (hasWon_) TellResult();
}

// ---- the connection
void AINetworkBattleManager::CheckOwnConnection() {
    auto* const agent = Agent();
    if (!agent) return;
    bool const isBroken = connection_.Watch(*agent);
    if (isBroken != IsOwnConnectionBroken()) {
        ShowOwnConnection(isBroken);
        isBroken ? EnemyAI->Disconnect() : EnemyAI->Reconnect();
    }
    if (!connection_.IsLost(agent->Now())) return;
    // Done is set before OnLost, so that an end which follows from it goes straight to the base
    // class instead of waiting for the connection.
    report_ = Report::Done;
    OnLost(false);
}
void AINetworkBattleManager::LimitOpponentTurn() {
    // A broken connection suspends this check but not the clock: opponentSince_ keeps its value,
    // so an overdue turn ends at the first check after the reconnect.
    if (!opponentSince_ || IsOwnConnectionBroken() || GetBattle().IsBattleEnd()) return;
    if (quivel::RealTimeHost::Current().Now() - *opponentSince_ < TURN_TIME_LIMIT) return;
    opponentSince_.reset();
    EnemyAI->TurnEnd();
}

// ---- the end: it waits until the connection is back; if that fails, the result screen reports it
void AINetworkBattleManager::InitiateGameEndSequence(Battle& battle, bool hasWon) {
    if (report_ == Report::Done) return SingleBattleMgr::InitiateGameEndSequence(battle, hasWon);
    // The first outcome stays. Update hands it to TellResult, which waits while the connection is
    // broken.
    if (!hasWon_) hasWon_ = hasWon;
}
void AINetworkBattleManager::TellResult() {
    if (IsOwnConnectionBroken()) return;
    report_ = Report::Sent;
    isStorySuccessful = *hasWon_;
    LockTable();
    auto* const agent = Agent();
    // With a usable connection, the end screen waits for PlayFinish on link_. Otherwise it is
    // shown at once.
    if (agent && RealTimeNetworkAgent::FinishTaskBase &&
        agent->GetCurrentMatchingStatus() != RealTimeNetworkAgent::MatchingStatus::Disconnected)
        agent->FinishBattleTask();
    else
        ShowResult();
}
// The server's result counts.
void AINetworkBattleManager::ShowResult() {
    using quivel::BattleResultType;
    report_ = Report::Done;
    auto const* const finish = quivel::MatchFinishOf(SetUp().Kind);
    auto const told = finish ? finish->battleResult : BattleResultType::NONE;
    bool const isContest = told != BattleResultType::CONSISTENCY;
    // CONSISTENCY gives winner -1 and a text. NONE means that there is no result from the server,
    // so the local outcome in hasWon_ stands.
    ShowEnd({.winner = !isContest                       ? -1
                       : told == BattleResultType::NONE ? *hasWon_
                                                        : told == BattleResultType::WIN,
             .text = isContest ? "" : "Battle_0481",
             .isRetired = GetBattle().IsPlayerRetire});
}
}  // namespace battle
