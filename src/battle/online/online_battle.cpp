/*
 * Links one local battle with the server in both directions. Battle events note the player's move
 * when it starts and send it when it completes. A received move is stored by Take, fetched once
 * through Next and closed by Done, which echoes it to the server. Update has to be called
 * repeatedly, because it detects the end of a move, runs postponed work and checks the time
 * limits. Data.isEchoWait is true from Take to Done and holds back whatever was passed to
 * WhenDone.
 */
#include "battle/online/online_battle.h"

#include <algorithm>

#include "battle/flow/action_processor.h"
#include "battle/flow/battle_flow.h"
#include "battle/moves/turn_flow.h"
#include "battle/online/moves/moves.h"
#include "battle/online/questions/skill_marks.h"
#include "battle/online/receive/operations.h"
#include "battle/online/records/records.h"
#include "battle/referee/battle_messages.h"
#include "battle/rule_types.h"
#include "engine/data/json.h"
#include "net/realtime/real_time_network_agent.h"

namespace battle {
OnlineBattle::OnlineBattle(Battle& battle, quivel::RealTimeNetworkAgent& agent, IOnlineTable& table)
    : Execution(battle),
      RegisterActions(battle),
      Receiver(*this),
      Sender(*this),
      Limits(*this),
      Judge(*this),
      battle_(battle),
      agent_(agent),
      table_(table) {
    battle.IsNetworkBattle = true;
    battle.IsSingleBattle = false;
    FollowForSkills(*this);
    FollowForRecords(*this);
    FollowOperations();
    FollowTurns();
    // A battle that is only watched doesn't register itself with the agent.
    if (!battle.IsWatchBattle) agent.battle = this;
}
OnlineBattle::~OnlineBattle() {
    // The agent may be gone or may belong to another battle by now, so only this battle's own
    // entry is cleared.
    if (agent_ && agent_->battle == this) agent_->battle = nullptr;
}

// ---- time
double OnlineBattle::Now() const { return (agent_ ? agent_->Host() : quivel::RealTimeHost::Current()).Now(); }
void OnlineBattle::Trace(const std::string& text) const {
    if (agent_) agent_->LastTrace(text);
}
void OnlineBattle::After(double seconds, std::function<void()> run) {
    // Nothing runs here. Update starts the work in its first pass at or after the due time, so the
    // delay is a minimum.
    due_.push_back({Now() + seconds, std::move(run)});
}
void OnlineBattle::WhenSent(std::function<void()> run) { whenSent_.push_back(std::move(run)); }
void OnlineBattle::WhenDone(std::function<void()> run) {
    // With no received move in progress there is nothing to wait for, so the work runs before this
    // returns.
    if (!Data.isEchoWait) return run();
    whenDone_.push_back(std::move(run));
}
static void RunAll(std::vector<std::function<void()>>& waiting) {
    // The list is emptied before the first call, so work that a callback adds goes into the fresh
    // list and waits for the next round instead of disturbing this loop.
    for (auto& run : std::exchange(waiting, {})) run();
}
void OnlineBattle::Update() {
    if (IsNetworkBattleEnd) return;
    if (!agent_) {  // the server closed the connection, so no result will come
        StopNetworkBattle();
        return table_.OnLost(true);
    }
    // If a leader dies during an operation, the rest of it is skipped.
    if (Data.isEchoWait && (isOperationRunning_ || battle_.IsBattleEnd()) && table_.IsIdle()) Done();
    // Waits until the agent has no more messages in stock.
    if (!whenSent_.empty() && agent_->StockEmitCount() == 0) RunAll(whenSent_);
    for (std::size_t i = 0; i < due_.size();) {
        if (due_[i].time > Now()) {
            ++i;
            continue;
        }
        // The work is moved out and erased before it runs, because it may call After and so change
        // due_. The index stays, since the next entry has moved into this place.
        auto const run = std::move(due_[i].run);
        due_.erase(due_.begin() + std::ptrdiff_t(i));
        run();
    }
    Limits.Update();
}

// ---- the player's own moves
void OnlineBattle::Begin(const BattleCardBase& card, PlayActionType type, const CardList& selected) {
    // The events also fire for the opponent's cards, whose moves must not be sent back.
    if (!card.IsPlayer()) return;
    outgoing_ = SentOperation{card.Index, type, {}};
    for (auto& target : selected)  // skips chosen forms, which aren't in any zone
        if (auto const name = NameOf(target); FindCard(battle_, name) == &target)
            outgoing_->SelectedCards.push_back(name);
}
void OnlineBattle::Send(const BattlePlayerBase& side) {
    if (!side.IsPlayer || !outgoing_) return;
    // Emptied before sending, so another completion event without a new Begin sends nothing.
    auto const operation = *std::exchange(outgoing_, {});
    Sender.SendPlayActions(operation);
}
void OnlineBattle::FollowOperations() {
    auto& events = battle_.context->events.action;
    using Card = BattleCardBase;
    using Ids = std::vector<int>;
    events.OnBeforePlayCard.On(
        [this](Card&, Card& played, const CardList& selected) { Begin(played, PlayActionType::PLAY_HAND, selected); });
    events.OnBeforeChosenPlayCard.On([this](Card& hand, Card& played, const Ids& ids) {
        auto const form = played.TransformInfo.Type;
        bool const isCheaper = form == TransformType::Accelerate || form == TransformType::Crystallize;
        // For the opponent's cards, key actions are only recorded if the card was accelerated or
        // crystallized.
        if (hand.IsPlayer() || isCheaper) KeyActions.SettingKeyActionData(hand, played, ids, false);
    });
    events.OnBeforeEvolution.On([this](Card&, Card& evolving, const CardList& selected) {
        Begin(evolving, PlayActionType::EVOLUTION, selected);
    });
    events.OnBeforeChosenEvolution.On([this](Card& card, Card& evolving, const Ids& ids) {
        if (card.IsPlayer()) KeyActions.SettingKeyActionData(card, evolving, ids, true);
    });
    events.OnBeforeBurialRitePlayCard.On([this](Card& card, const CardList& selected, bool isEvolution) {
        KeyActions.SettingBurialRiteKeyActionData(card, selected, isEvolution);
    });
    events.OnAttackChosen.On(
        [this](Card& attacker, Card& chosen) { Begin(attacker, PlayActionType::ATTACK, {&chosen}); });
    events.OnBeforeFusion.On([this](Card& card, const CardList& ingredients) {
        Begin(card, PlayActionType::FUSION, ingredients);
        if (card.IsPlayer()) KeyActions.SettingFusionKeyActionData(card, ingredients);
    });
    // These three events pass the side, so they can share a handler. Fusion reports the card
    // instead and needs a Vfx back, so it has its own below.
    for (auto* const event : {&events.OnPlayComplete, &events.OnEvolutionComplete, &events.OnAttackComplete})
        event->On([this](BattlePlayerBase& side) { Send(side); });
    events.OnAfterFusion.On([this](Card& card) {
        Send(card.Self());
        return Vfx();
    });
}

// ---- turns
void OnlineBattle::FollowTurns() {
    auto& events = battle_.context->events.player;
    events.OnTurnStartComplete.On([this](BattlePlayerBase& side) {
        Limits.OnTurnStartComplete(side.IsPlayer);
        if (side.IsPlayer) Sender.SendTurnStart();
    });
    events.OnTurnEndStart.On([this](BattlePlayerBase& side) { Limits.OnTurnEndStart(side.IsPlayer); });
    events.OnPostTurnEndComplete.On([this](BattlePlayerBase& side) {
        // Stored for both sides, before the return, because BeginTurn works out from it who is
        // next.
        ended_ = &side;
        if (!side.IsPlayer) return;
        Sender.SendTurnEndAction();
        // The turn end goes out in three steps: the actions are sent, the stock of messages runs
        // empty, and half a second later TurnEnd follows, unless the battle was already decided
        // when the stock ran empty.
        WhenSent([this] {  // gives the opponent's client time to show it
            if (!Judge.IsBattleGameFinishStatus()) After(0.5, [this] { Sender.SendTurnEnd(false); });
        });
    });
}
Vfx OnlineBattle::StartBattle() {
    battle_.IsMulliganEnd = true;
    // Only starts a turn if the player goes first and the battle isn't being recovered. Otherwise
    // the result is an empty Vfx.
    return battle_.IsFirst && !battle_.IsRecovery ? StartTurnControl(*battle_.BattlePlayer) : Vfx();
}
void OnlineBattle::BeginTurn(bool isPlayer) {
    // Before any turn has ended, the side that goes first is next. After that it is the other
    // side, or the same one again if it has an extra turn.
    auto& next =
        ended_ ? (ended_->IsExtraTurn() ? *ended_ : ended_->Opponent()) : battle_.GetBattlePlayer(battle_.IsFirst);
    bool const isAnybodyOnTurn = battle_.BattlePlayer->IsSelfTurn || battle_.BattleEnemy->IsSelfTurn;
    // Refuses a start for the wrong side, during a running turn or after the end, so a repeated
    // request can't start a turn twice.
    if (next.IsPlayer != isPlayer || isAnybodyOnTurn || battle_.IsBattleEnd())
        return Trace("it is nobody's turn to begin");
    // ControlTurnStart takes the side that has just ended its turn, but StartTurnControl takes the
    // side that begins.
    table_.Show(ended_ ? ControlTurnStart(battle_, *ended_) : StartTurnControl(next));
    if (!isPlayer) table_.PlayOpponent();
}

// ---- the opening hands
void OnlineBattle::AskForDeal() {
    Sender.SendDeal();
    // The deal may have come before anybody listened. Deal takes the hands by value, so they have
    // left dealt_ before it is reset.
    if (dealt_) Deal(std::move(dealt_->first), std::move(dealt_->second));
}
void OnlineBattle::Deal(Hand own, Hand others) {
    // Without a listener the hands are kept, and AskForDeal delivers them later.
    if (!OnReceiveDeal) return void(dealt_.emplace(std::move(own), std::move(others)));
    dealt_.reset();
    OnReceiveDeal(own, others);
}

// ---- the opponent's moves
void OnlineBattle::Take(Operation operation) {
    // Kept apart from incoming_, because Next empties that before Done has to know whose move it
    // was.
    isIncomingOwn_ = operation.Card.IsPlayer;
    incoming_ = std::move(operation);
    Data.isEchoWait = true;
}
// Joins the skill indexes of all targets in message order: targets with 1, 2 and 3 give 1, 2, 3.
// The list is empty for cards other than the one being played, and when no move is in progress.
std::vector<int> OnlineBattle::SelectSkillsOf(const BattleCardBase& card) const {
    auto const& received = Execution.receiveData;
    std::vector<int> all;
    if (Data.isEchoWait && received.playCardIndex == card.Index)
        for (auto const& target : received.OpponentTargetDataList)
            all.insert(all.end(), target.SelectSkillIndexList.begin(), target.SelectSkillIndexList.end());
    return all;
}
std::optional<Operation> OnlineBattle::Next() { return std::exchange(incoming_, {}); }
Vfx OnlineBattle::Introduce(const Operation&) {
    // Tells Update that the move has started. Without this, an idle table could mean that it
    // hasn't begun yet.
    isOperationRunning_ = true;
    return {};
}
void OnlineBattle::Refused(const Operation&) {
    Trace("ConductError");
    // A refused move counts as run, too, so that Done still follows and work in WhenDone doesn't
    // wait forever.
    isOperationRunning_ = true;
}
void OnlineBattle::Done() {
    incoming_.reset();
    // Cleared before RunAll, so that a callback which calls WhenDone runs its work at once.
    isOperationRunning_ = Data.isEchoWait = false;
    auto const& message = Received();
    // The player's own repeated moves get no echo.
    if (!isIncomingOwn_) Sender.SendEcho(message.playCardIndex, message.actionType, false);
    RunAll(whenDone_);
}

// ---- messages
bool OnlineBattle::IsRecovering() { return battle_.IsRecovery; }
void OnlineBattle::Receive(NetworkBattleURI uri, bool isNumbered, const engine::Json& message) {
    if (Receiver.receiveStop) return;
    bool const isRead = Receiver.ConvertReceiveDataToMakeData(uri, isNumbered, message, false);
    auto& received = Received();
    if (isNumbered) {
        // Hidden cards become known before the operation starts, since it may use them.
        ReplaceReceivedCards(*this, received.knownCardList);
        ReplaceReceivedCards(*this, received.unapprovedList);
    }
    // Read before StartOperate, which may change the turn.
    bool const wasExtraTurn = battle_.BattlePlayer->IsExtraTurn();
    static constexpr OperationCollection NullOperationCollection{};
    // Failed reading only blocks PlayActions. Other messages are still carried out.
    bool const isPlayable = isRead || uri != NetworkBattleURI::PlayActions;
    if (!isPlayable) Trace("ConductError");
    // After a judge result nothing more is carried out, but the limits still see the message.
    if (!Judge.IsJudgeResultReceive())
        StartOperate(isPlayable ? NetworkOperationCollection() : NullOperationCollection, {*this, received});
    Limits.ReceiveDataCheck(received, wasExtraTurn);
    if (isNumbered) Data.nowReceiveUri = uri;
}
// Replays a stored message. The opponent's go through Receive like new ones, while the player's
// own moves go straight to Take.
void OnlineBattle::Repeat(const engine::Json& message, bool isOwn) {
    using enum NetworkBattleURI;
    auto const uri = quivel::FindURI(message.Get("uri", "")).value_or(None);
    if (!isOwn) return Receive(uri, uri != ChatStamp, message);
    // TurnEnd only counts while the player's turn is still running, so one that follows
    // TurnEndActions doesn't end the turn again.
    bool const isEnd = uri == TurnEndActions || (uri == TurnEnd && battle_.BattlePlayer->IsSelfTurn);
    if (uri == PlayActions || isEnd) Take(ReadAction(message, true).Done);
    // The client's other messages only react to what it received, so they repeat themselves.
}
void OnlineBattle::ClearRegisterCardList() {
    // The size has to be traced before Clear empties the list.
    if (battle_.BattlePlayer->Turn <= 1 && !battle_.BattlePlayer->IsSelfTurn)
        Trace("ClearRegister" + std::to_string(RegisterActions.RegisterDataList.size()));
    ValidateSkills.clear();
    RegisterActions.Clear();
    Unapproved.clear();
    SelectTypeSkills.clear();
    KeyActions.Clear();
    Execution.ClearSkillMovementNums();
}

// ---- the end
void OnlineBattle::PlayRetire() {
    if (Judge.IsJudgeResultReceive() || Judge.IsBattleGameFinishStatus() || battle_.IsPlayerRetire) return;
    // Set before sending, so that a second call returns above and retirement is sent once.
    battle_.IsPlayerRetire = true;
    Sender.SendRetire();
}
void OnlineBattle::Leave() {
    if (!agent_) return;
    agent_->StopNetworkBattle(true);
    agent_->DestroyObj(quivel::RealTimeNetworkAgent::DESTROY_OBJECT_LOG::BattleResult);
}
void OnlineBattle::StopNetworkBattle() {
    // Update returns at once from now on, so work still waiting in After or WhenSent no longer
    // runs.
    IsNetworkBattleEnd = true;
    Limits.BattleFinishToStopIntervalChecker();
    Receiver.ReceiveStop();
}
}  // namespace battle
