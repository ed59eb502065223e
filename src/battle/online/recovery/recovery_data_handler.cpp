/*
 * Feeds the stored messages into the battle one at a time, so that the usual code rebuilds its
 * state. StockDataPlayer first finishes what is still waiting, then takes one message. The
 * player's own moves run at once through Do, while the opponent's go to Receive and are picked up
 * by RunNext in a later call. Along the way Remember derives the sender's time flags and the
 * counts of emotes and breaks from the player's messages.
 */
#include "battle/online/recovery/recovery_data_handler.h"

#include <algorithm>
#include <stdexcept>

#include "battle/flow/battle_flow.h"
#include "battle/moves/drawing.h"
#include "battle/online/moves/moves.h"
#include "battle/referee/battle_messages.h"
#include "battle/rule_types.h"
#include "net/realtime/real_time_network_agent.h"

namespace battle {
using engine::Json;
using Uri = NetworkBattleURI;

// A missing or unknown uri becomes None, which StockDataPlayer skips like an outdated message.
static Uri UriOf(const Json& message) { return quivel::FindURI(message.Get("uri", "")).value_or(Uri::None); }
void RunOnline(Battle& battle, const Operation& operation) {
    if (operation.Type == OperationType::TURNEND)
        PlayToEnd(TurnEnd(battle, operation.Card.IsPlayer));
    else
        PlayToEnd(Perform(battle, operation));
}
bool RunNext(OnlineBattle& online) {
    auto const operation = online.Next();
    if (!operation) return false;
    if (IsLegal(online.GetBattle(), *operation)) {
        online.Introduce(*operation);
        RunOnline(online.GetBattle(), *operation);
    } else {
        online.Refused(*operation);  // the server decides which client was wrong
    }
    // Also true after a refusal: it means that an operation was taken, so the caller should call
    // again before it reads another message.
    return true;
}

RecoveryDataHandler::RecoveryDataHandler(OnlineBattle& online, std::vector<Json> play_list, int viewerId)
    : online_(online), stock_(std::move(play_list)), viewerId_(viewerId) {
    // Counts the stored messages by type, so that the sender can skip as many of each when the
    // replay creates them again.
    for (auto const& message : stock_)
        if (IsOwn(message)) online_.Sender.SetAlreadySent(UriOf(message));
    // The handlers have to be in place before the deal is asked for, or it could arrive with
    // nothing to handle it.
    FollowExchange();
    online_.AskForDeal();
}

// ---- opening hands
void RecoveryDataHandler::FollowExchange() {
    deal_ = online_.OnReceiveDeal.Follow([this](auto& own, auto& others) {
        auto& battle = online_.GetBattle();
        // The side that goes first is dealt first: if IsFirst is false, the order is false, true,
        // so the opponent comes before the player.
        for (bool const isPlayer : {battle.IsFirst, !battle.IsFirst}) {
            auto& side = battle.GetBattlePlayer(isPlayer);
            PlayToEnd(DealFirstHand(side, isPlayer ? own : others));
            CallRecordingMulliganStart(side, side.HandCardList);
        }
    });
    own_ = online_.OnReceivePlayerMulligan.Follow(
        [this](auto& hand) { Exchange(*online_.GetBattle().BattlePlayer, hand); });
    others_ = online_.OnReceiveOpponentMulligan.Follow(
        [this](auto& hand) { Exchange(*online_.GetBattle().BattleEnemy, hand); });
    end_ = online_.OnEndMulligan.Follow([this] { PlayToEnd(online_.StartBattle()); });
}
void RecoveryDataHandler::Exchange(BattlePlayerBase& side, const OnlineBattle::Hand& hand) {
    auto const exchanged = ExchangeFirstHand(side, hand);
    std::vector<int> kept;
    // Read after the exchange, so this is the hand as it is then, not as it was dealt.
    for (auto& card : side.HandCardList) kept.push_back(card.Index);
    CallRecordingMulligan(side, exchanged.Abandoned, kept);
}

// ---- turns
void RecoveryDataHandler::Do(const Operation& operation) {
    auto& battle = online_.GetBattle();
    // Unlike RunNext, this doesn't refuse the move. It comes from the player's own stored
    // messages, so if it is illegal now, the rebuilt state can't be continued.
    if (!IsLegal(battle, operation)) throw std::runtime_error("it is impossible to " + operation.ToString(&battle));
    RunOnline(battle, operation);
}
// Restores how the player used their time, because the next turn may be shorter.
void RecoveryDataHandler::Remember(Uri uri, const Json& own) {
    auto& sender = online_.Sender;
    // A turn start sets the flag and the player's next message of another type clears it, so it
    // stays true while nothing was done in the turn.
    if (uri != Uri::RecoveryStart && uri != Uri::RecoveryEnd) sender.IsNextTurnTimeDecrement = uri == Uri::TurnStart;
    if (uri == Uri::TurnEndActions) sender.IsNowTurnTimeDecrement = false;  // unless the TurnEnd follows
    // SendTurnEnd packs two flags into type, and the last digit is the one for the next turn,
    // which is now the current one. Type 11 gives 1 and thus true, type 10 gives 0 and thus false.
    if (uri == Uri::TurnEnd) sender.IsNowTurnTimeDecrement = own.Get("type", 0) % 10 == 1;
    // Emotes and judge results neither count nor end a row of breaks. RecoveryStart, ChatStamp,
    // RecoveryStart gives 2, and a PlayActions after them resets it to 0.
    if (uri != Uri::ChatStamp && uri != Uri::JudgeResult) breaks_ = uri == Uri::RecoveryStart ? breaks_ + 1 : 0;
    emotes_ = uri == Uri::TurnStart ? 0 : emotes_ + (uri == Uri::ChatStamp);
}
bool RecoveryDataHandler::StockDataPlayer() {
    online_.Update();
    // A waiting operation or echo comes before the next message, since that message assumes its
    // effects. True is returned although no message was taken.
    if (RunNext(online_) || online_.Data.isEchoWait) return true;
    if (next_ == stock_.size()) return false;
    auto const& message = stock_[next_++];
    auto const uri = UriOf(message);
    // The time is in milliseconds: 1500 becomes 1.5. Turn starts of both sides set it.
    if (uri == Uri::TurnStart) _firstTime = double(message.Get("time", std::int64_t())) / 1000;
    if (uri == Uri::Judge) _firstTime = 0;  // a new turn, of which no time has been used
    if (auto const* const said = uri == Uri::ChatStamp ? message.Find("chatStamp") : nullptr) {
        int const stamp = said->Get("stamp", 0);
        // Returns before Remember, so such a stamp doesn't count as an emote of the turn.
        if (stamp < 0) return true;          // not an emote: it only says that the client is back online
        auto& battle = online_.GetBattle();  // not shown again, but recorded for the battle's replay
        battle.context->events.player.OnEmotion(battle.GetBattlePlayer(IsOwn(message)), stamp);
    }
    if (IsOwn(message)) {
        Remember(uri, message);
        if (uri == Uri::PlayActions || uri == Uri::TurnEndActions) Do(ReadAction(message, true).Done);
        return true;
    }
    // Messages about connections and emotes are outdated.
    constexpr Uri past[] = {Uri::None, Uri::BattleStart, Uri::ChatStamp, Uri::RecoveryStart, Uri::RecoveryEnd};
    if (std::ranges::find(past, uri) != std::end(past)) return true;
    // Set before Receive, so that whatever handles the message already finds the new turn state.
    if (auto const* const turnState = message.Find("turnState"); turnState && online_.Agent().battleStart)
        online_.Agent().battleStart->SetTurnState(turnState->ToInt());
    online_.Receive(uri, true, message);
    return true;
}
}  // namespace battle
