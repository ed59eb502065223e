// Two clients of one online battle, each of which only knows its own deck, and the battle server with its referee
// between them. There is no network, so messages arrive immediately.
#pragma once
#include <deque>

#include "battle/duel/random_player.h"
#include "battle/duel/sample_cards.h"
#include "battle/flow/agreement.h"
#include "battle/flow/battle_flow.h"
#include "battle/online/moves/moves.h"
#include "battle/online/online_context.h"
#include "battle/online/recovery/recovery_data_handler.h"
#include "battle/referee/battle_messages.h"
#include "engine/core/world.h"
#include "net/realtime/fake_battle_server.h"
#include "net/realtime/real_time_network_agent.h"

namespace battle {
// An agent that is never connected. What the battle wants to send stays in the stock until the
// table takes it.
struct DirectAgent : quivel::RealTimeNetworkAgent {
    DirectAgent() : RealTimeNetworkAgent(false) {}
    // Copies the stocked messages in order and then empties the stock, so each message is handed
    // over once.
    std::vector<engine::Json> Take() {
        std::vector<engine::Json> sent;
        for (auto const& message : stockEmitMessageMgr.GetStockDataList()) sent.push_back(*message);
        ClearStockEmitData();
        return sent;
    }
};

// One client with its own state. Messages wait in coming until Update gives them to the battle,
// which may then name an operation of the opponent for Do to check and perform. The player's own
// operations enter through Act. Whatever these send collects in agent.
class OnlineDevice : public IOnlineTable {
public:
    static constexpr int Self = 1;  // this player's id in a history
    // history: the messages of an interrupted battle, or of one that a spectator joins
    OnlineDevice(const ICardSource& cards, const SampleDeck& mine, int theirClan, int seed, bool isFirst,
                 const std::vector<engine::Json>* history = nullptr, bool isWatching = false,
                 const MyRotationBonuses& own = {}, const MyRotationBonuses& others = {})
        : agent(engine::GameObject::Create("agent").AddComponent<DirectAgent>()), state(seed, cards, context) {
        auto& battle = *state;
        battle.IsWatchBattle = isWatching;
        context.online = std::make_unique<OnlineBattle>(battle, agent, *this);
        // The opponent's deck has the right class but only dummy cards, as many as in this
        // player's deck. Both decks must therefore have the same size.
        LoadDecks(battle, {mine.Clan, mine.Cards}, {theirClan, std::vector<int>(mine.Cards.size(), DUMMY_CARD_ID)});
        SetupInitialGameState(battle, isFirst, true, 20, 20, own, others);
        PlayToEnd(StartOpening(battle));
        // The agent keeps a pointer to start_, so it must be set before any message is handled,
        // also before those of a history.
        agent.battleStart = &start_;
        history ? ComeBack(*history) : FollowExchange();
    }
    // Registers what a live client does when hands are dealt and exchanged. With a history, the
    // recovery handler does this work, and these handlers aren't added.
    void FollowExchange() {
        auto& battle = *state;
        auto& online = Online();
        online.OnReceiveDeal.Add([&battle](const OnlineBattle::Hand& own, const OnlineBattle::Hand& others) {
            // The side that goes first is always dealt first. If this player goes second, the loop
            // runs as false, true. Both clients thus deal in the same order.
            for (bool const isPlayer : {battle.IsFirst, !battle.IsFirst})
                PlayToEnd(DealFirstHand(battle.GetBattlePlayer(isPlayer), isPlayer ? own : others));
        });
        online.OnReceivePlayerMulligan.Add(
            [&battle](const OnlineBattle::Hand& hand) { ExchangeFirstHand(*battle.BattlePlayer, hand); });
        online.OnReceiveOpponentMulligan.Add(
            [&battle](const OnlineBattle::Hand& hand) { ExchangeFirstHand(*battle.BattleEnemy, hand); });
        online.OnEndMulligan.Add([this] { PlayToEnd(Online().StartBattle()); });
    }
    OnlineBattle& Online() { return *context.online; }
    void Show(Vfx shown) override { PlayToEnd(shown); }

    // Handles received messages one by one, like the real agent.
    void Update() {
        Online().Update();
        // While the battle waits for an echo, the remaining messages stay in the queue, in order,
        // for a later call.
        while (!coming.empty() && !Online().IsWaitingForEcho()) {
            auto const message = std::move(coming.front());
            coming.pop_front();
            // The battle reads the turn state through start_, so it has to be stored before
            // Receive handles the message that carries it.
            if (auto const* const turn = message.Find("turnState")) start_.SetTurnState(turn->ToInt());
            // The result is dereferenced unchecked, so uri must be one that FindURI knows.
            Online().Receive(*quivel::FindURI(message.Get("uri", "")), true, message);
            DoNext();
        }
    }
    void Repeat(const engine::Json& message) {  // repeats a message of the device that this spectator watches
        Online().Repeat(message, message["vid"].ToInt() == Self);
        DoNext();
    }
    // Doesn't ask whether the operation is legal. Tests use this to send one that isn't.
    void Act(const Operation& operation) { RunOnline(*state, operation); }

    DirectAgent& agent;
    OnlineContext<IBattleContext> context;
    BattleState state;
    std::deque<engine::Json> coming;
    // The last operation that the rules on this client rejected, or empty. Settle turns it into a
    // fault of the table.
    std::string refused;
    int emotes = 0;  // emotes in this turn before the interruption
    double turnBegan = 0;

private:
    // Each call of StockDataPlayer replays a part of the history until it returns false. Emotes
    // and the start of the turn are known only after that.
    void ComeBack(const std::vector<engine::Json>& history) {
        RecoveryDataHandler handler(Online(), history, Self);
        while (handler.StockDataPlayer()) {}
        emotes = handler.EmotesOfTurn();
        turnBegan = handler.TurnStartTime();
    }
    // Performs at most one operation per message, then lets the battle react to the new state.
    void DoNext() {
        if (auto const operation = Online().Next()) Do(*operation);
        Online().Update();
    }
    // The operation came from outside, so it is checked against this client's own state first. A
    // refused one is reported and changes nothing here. A legal one is introduced while the state
    // is still the one before it.
    void Do(const Operation& operation) {
        if (!IsLegal(*state, operation)) {
            refused = operation.ToString(&*state);
            return Online().Refused(operation);
        }
        PlayToEnd(Online().Introduce(operation));
        Act(operation);
    }
    struct Start : quivel::BattleStartLink {
        int turn = 0;
        int ReceivedTurnState() override { return turn; }
        void SetTurnState(int state) override { turn = state; }
    } start_;
};

// Joins two devices and a referee. A device's message goes through forge, into the sender's
// history and to the referee, and what the referee tells goes into the other device's history and
// queue. Step chooses an operation and Settle moves messages until it is quiet, after which
// Difference compares the three states.
class OnlineTable {
public:
    OnlineTable(const ICardSource& cards, SampleDeck one, SampleDeck two, bool isOneFirst, int seed,
                MyRotationBonuses bonusesOfOne = {}, MyRotationBonuses bonusesOfTwo = {})
        : chance_(std::uint64_t(seed) + 5),
          start_(With(Deal(std::move(one), std::move(two), isOneFirst, seed), std::move(bonusesOfOne),
                      std::move(bonusesOfTwo))),
          referee(cards, start_),
          cards_(cards),
          devices_{MakeDevice(true), MakeDevice(false)} {
        // Both devices get the whole opening in advance: the dealt hands and the hands after the
        // exchange. The messages only wait in their queues until Settle runs.
        for (bool const isOne : {true, false}) {
            auto const &own = Side(isOne), &other = Side(!isOne);
            Tell(isOne, "Deal", [&](auto& m) {
                m.Set("self", Places(own.Dealt));
                m.Set("oppo", Places(other.Dealt));
            });
            Tell(isOne, "Ready", [&](auto& m) {
                m.Set("idxChangeSeed", own.IndexSeed);
                m.Set("self", Places(Second(own)));
                m.Set("oppo", Places(Second(other)));
            });
        }
        Settle();
    }
    // The first device is at index 0, the second at 1, hence the negation.
    OnlineDevice& Of(bool isOne) { return *devices_[!isOne]; }

    // Runs until no client has anything to send. All three must then have the same state.
    void Settle() {
        // A message resets quiet to 0 and the loop makes it 1, so 19 more silent rounds follow,
        // which are 3.8 seconds on the fake clock. A fault ends the loop at once.
        for (int quiet = 0; quiet < 20 && fault.empty(); ++quiet) {
            host.now += 0.2;
            for (bool const isOne : {true, false}) {
                Of(isOne).Update();
                // Relay puts the answer into the other device's queue. What the first device sends
                // can thus reach the second in the same round, as the second is updated later.
                for (auto const& message : Of(isOne).agent.Take()) {
                    Relay(isOne, message);
                    quiet = 0;
                }
                if (!Of(isOne).refused.empty()) fault = Of(isOne).refused + " is refused by the device";
            }
        }
    }
    std::unique_ptr<OnlineDevice> MakeDevice(bool isOne, const std::vector<engine::Json>* history = nullptr,
                                             bool isWatching = false) const {
        // The comparison covers both devices: if two goes first, IsOneFirst is false, and false ==
        // false makes isFirst true for two.
        return std::make_unique<OnlineDevice>(cards_, Deck(isOne), Side(!isOne).Setup.Clan, start_.Seed,
                                              start_.IsOneFirst == isOne, history, isWatching, Side(isOne).Bonuses,
                                              Side(!isOne).Bonuses);
    }
    // The reference stays valid while the table lives, and the list behind it grows with each
    // message.
    const std::vector<engine::Json>& History(bool isOne) const { return history_[isOne]; }
    const RefereeStart& Start() const { return start_; }
    // Restarts a client, which then continues with the server's record of all messages.
    void Restart(bool isOne) {
        auto& device = devices_[!isOne];
        // The old device goes before the new one is made. Anything still in its agent's stock was
        // never relayed and is lost with it.
        device.reset();
        device = MakeDevice(isOne, &history_[isOne]);
        Settle();
    }
    // Performs one operation of the side whose turn it is. Returns false if the battle is over. isLost: the client is
    // killed before it can send the operation.
    bool Step(bool isLost = false) {
        if (referee.Result(true)) return false;
        bool const isOne = referee.IsOnesTurn();
        auto& acting = Of(isOne);
        // The referee says whose turn it is, and that player's client has to agree before it can
        // choose anything.
        if (!acting.state->BattlePlayer->IsSelfTurn) return fault = "nobody's turn begins", false;
        // Choices come from the same generator as the shuffled decks, so a seed fixes the whole
        // battle.
        auto const operation = ChooseNext(*acting.state, chance_);
        // The text is made before the operation is performed, because it names cards by the state
        // they are in now.
        last = operation.ToString(&*acting.state);
        acting.Act(operation);
        // The operation has changed only the old device and was never taken from its agent. The
        // new device continues without it, and the next Step chooses afresh.
        if (isLost) Restart(isOne);
        Settle();
        return fault.empty();
    }
    std::string Difference() {
        auto const sums = [](const Battle& battle, bool isMirrored) {
            auto const told = GetConsistency(battle);
            std::string all;
            for (int key = 1; key <= 6; ++key)
                all += told.Get("key" + std::to_string(isMirrored ? (key + 2) % 6 + 1 : key), "") + " ";
            return all;
        };
        auto const truth = sums(*referee, false);
        std::string found;
        for (bool const isOne : {true, false})
            if (auto const here = sums(*Of(isOne).state, !isOne); here != truth)
                found += std::string(isOne ? "one" : "two") + " has " + here + "and not " + truth;
        return found;
    }
    std::string last = "the start", fault;
    // called after the referee has performed an operation
    std::function<void(bool isOne, const engine::Json& message)> onJudged;
    std::function<void(bool isOne, engine::Json& message)> forge;  // may change what a device sends

private:
    // {7, 3} becomes [{pos: 0, idx: 7}, {pos: 1, idx: 3}]: the size before each push is the
    // position.
    static engine::Json Places(const std::vector<int>& numbers) {
        engine::Json::Array all;
        for (int const number : numbers) {
            engine::Json one;
            one.Set("pos", int(all.size()));
            one.Set("idx", number);
            all.push_back(std::move(one));
        }
        return all;
    }
    // The hand after the exchange. Dealt {5, 9, 2} with GivenBack {5, 2} and Taken {11, 4} gives
    // {11, 9, 4}: new cards take the places of the old ones. GivenBack and Taken must have the
    // same length.
    static std::vector<int> Second(const RefereeSide& side) {
        auto hand = side.Dealt;
        for (std::size_t i = 0; i < side.GivenBack.size(); ++i)
            std::ranges::replace(hand, side.GivenBack[i], side.Taken[i]);
        return hand;
    }
    static RefereeStart With(RefereeStart start, MyRotationBonuses one, MyRotationBonuses two) {
        start.One.Bonuses = std::move(one), start.Two.Bonuses = std::move(two);
        return start;
    }
    RefereeStart Deal(SampleDeck one, SampleDeck two, bool isOneFirst, int seed) {
        // Goes from the end and swaps each place with a random one at or before it, so every order
        // can occur.
        auto const shuffle = [this](auto& list) {
            for (int i = int(list.size()); i > 1; --i)
                std::swap(list[std::size_t(i - 1)], list[std::size_t(chance_.Below(i))]);
        };
        auto const side = [&](SampleDeck& deck, int indexSeed) {
            shuffle(deck.Cards);
            RefereeSide made{{deck.Clan, deck.Cards}, {}, {}, {}, indexSeed, {}};
            std::vector<int> numbers;
            for (int i = 0; i < int(deck.Cards.size()); ++i) numbers.push_back(i + 1);
            shuffle(numbers);
            for (int i = 0; i < 3; ++i) {
                made.Dealt.push_back(numbers[std::size_t(i)]);
                // Each of the three dealt cards is kept or given back with equal chance.
                if (chance_.Below(2) == 0) continue;
                made.GivenBack.push_back(numbers[std::size_t(i)]);
                // Replacements follow the three dealt numbers. If the first and third of 8, 2, 5,
                // 9, 1 are given back, Taken is 9, 1.
                made.Taken.push_back(numbers[std::size_t(3 + made.Taken.size())]);
            }
            return made;
        };
        // Braces evaluate from left to right, so the first side always draws from chance_ before
        // the second, and a seed keeps giving the same decks.
        return {side(one, seed + 1), side(two, seed + 2), isOneFirst, seed};
    }
    void Keep(bool isOne, engine::Json message, bool isOwn) {
        // In each history, 1 marks the client's own messages and 2 the other player's.
        message.Set("vid", isOwn ? OnlineDevice::Self : OnlineDevice::Self + 1);
        history_[isOne].push_back(std::move(message));
    }
    const RefereeSide& Side(bool isOne) const { return isOne ? start_.One : start_.Two; }
    SampleDeck Deck(bool isOne) const { return {Side(isOne).Setup.Clan, Side(isOne).Setup.Deck}; }
    template <class Fill>
    void Tell(bool isOne, const char* uri, Fill&& fill) {
        engine::Json message;
        message.Set("uri", uri);
        fill(message);
        // Recorded before the device handles it. A client restarted in between still finds the
        // message in its history.
        Keep(isOne, message, false);
        Of(isOne).coming.push_back(std::move(message));
    }
    void Relay(bool isOne, engine::Json message) {
        if (forge) forge(isOne, message);
        auto const uri = message.Get("uri", "");
        // Recorded after forge, so a restarted client and a witness get what the server received,
        // not what the device meant to send.
        Keep(isOne, message, true);
        // These two concern only the sender. The other device isn't told.
        if (uri == "Echo" || uri == "Deal") return;
        // The answer goes to the player whose turn it is for the referee, who may not be the
        // sender.
        if (uri == "Judge") return Tell(referee.IsOnesTurn(), "Judge", [](auto&) {});
        engine::Json tell = engine::Json::EmptyObject();
        if (uri != "TurnEnd" && uri != "TurnEndFinal") {
            auto const action = ReadAction(message, isOne);
            // Nothing is judged or passed on after a refusal. The text ends with "is refused",
            // unlike the one for a refusal by a device.
            if (!referee.IsLegal(action.Done)) return void(fault = action.Done.ToString(&*referee) + " is refused");
            tell = WriteTold(message, referee.Judge(action.Done, action.FromDeck), referee, isOne);
            if (onJudged) onJudged(isOne, message);
        } else if (int const owed = referee.TakeOwed()) {
            tell.Set("spin", owed);
        }
        // The sender has already performed its operation and the referee has just done the same,
        // so both must have drawn equally often. This finds a deviation at the first message after
        // it.
        if (Of(isOne).state->stableRandomCount != referee->stableRandomCount)
            fault = "draws: " + std::to_string(Of(isOne).state->stableRandomCount) + " and not " +
                    std::to_string(referee->stableRandomCount);
        Tell(!isOne, uri.c_str(), [&](auto& m) {
            if (uri == "TurnStart") m.Set("turnState", 0);
            for (auto const& [key, value] : tell.Members()) m.Set(key, value);
        });
    }

    quivel::FakeRealTimeHost host;
    engine::World world_;
    // Members are initialized in the order of their declaration: Deal needs chance_ for start_,
    // the referee needs start_, and MakeDevice needs start_ and cards_. Moving one of them would
    // let another read it too early.
    Chance chance_;
    RefereeStart start_;
    std::vector<engine::Json> history_[2];  // of two and of one, in this order

public:
    Referee referee;

private:
    // Only a reference, so the card source must outlive the table.
    const ICardSource& cards_;
    std::unique_ptr<OnlineDevice> devices_[2];
};
}  // namespace battle
