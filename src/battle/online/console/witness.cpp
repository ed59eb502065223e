/*
 * Replays a battle as one client saw it. The constructor sets the battle up from the referee's
 * data with the opponent's cards hidden, and Repeat then feeds in that client's messages in their
 * order. Meanwhile two lists grow: the records the client sent, and those the replay would have
 * sent in its place. AskWitness returns the checksums of the final state and whether the lists
 * contradict each other.
 */
#include "battle/online/console/witness.h"

#include <algorithm>
#include <string>
#include <vector>

#include "battle/flow/agreement.h"
#include "battle/flow/battle_flow.h"
#include "battle/online/moves/moves.h"
#include "battle/online/online_context.h"
#include "battle/online/recovery/recovery_data_handler.h"
#include "engine/core/game_object.h"
#include "engine/core/world.h"
#include "engine/data/json.h"
#include "net/realtime/real_time_network_agent.h"

namespace battle {
namespace {
class Witness final : public IOnlineTable {
public:
    Witness(const ICardSource& cards, const RefereeStart& start, bool isOne)
        : agent_(engine::GameObject::Create("no line").AddComponent<quivel::RealTimeNetworkBattleAgent>()),
          state_(start.Seed, cards, context_) {
        auto const &own = isOne ? start.One : start.Two, &other = isOne ? start.Two : start.One;
        auto& battle = *state_;
        battle.IsWatchBattle = true;
        context_.online = std::make_unique<OnlineBattle>(battle, agent_, *this);
        auto hidden = other.Setup;
        // The opponent's deck keeps its size but not its cards, so the replay knows no more than
        // the client did.
        std::ranges::fill(hidden.Deck, DUMMY_CARD_ID);
        LoadDecks(battle, own.Setup, hidden);
        // The third argument says whether the own side begins. If side two is replayed and side
        // one doesn't begin, false == false gives true.
        SetupInitialGameState(battle, start.IsOneFirst == isOne, true, 20, 20, own.Bonuses, other.Bonuses);
        PlayToEnd(StartOpening(battle));
        Follow(*context_.online);
        context_.online->Sender.OnNotSent = [this](quivel::NetworkBattleURI uri, const engine::Json& message) {
            if (HasRecords(uri)) expected_.push_back(RecordsOf(message));
        };
    }
    // The online battle refers to the battle in state_, which is destroyed before context_. It
    // therefore has to go while state_ still exists.
    ~Witness() override { context_.online.reset(); }
    void Repeat(const engine::Json& message, bool isOwn) {
        auto& online = *context_.online;
        auto const uri = quivel::FindURI(message.Get("uri", ""));
        // A client may end its turn without TurnEndActions.
        bool const isEnd = uri == quivel::NetworkBattleURI::TurnEnd && state_->BattlePlayer->IsSelfTurn;
        // Taken before the message is replayed, because isEnd depends on whose turn it was until
        // then. Records are compared by position, so a message without any still adds an empty
        // text.
        if (isOwn && uri && (HasRecords(*uri) || isEnd)) sent_.push_back(RecordsOf(message));
        online.Repeat(message, isOwn);
        RunNext(online);
        online.Update();
    }
    const Battle& State() const { return *state_; }
    bool HasLied() const {
        // Compares up to the end of the shorter list. Sent a, b against expected a, c, d differs
        // at the second place and is a lie; a, b against a isn't, because the rest has no
        // counterpart.
        auto const [sent, expected] = std::ranges::mismatch(sent_, expected_);
        return sent != sent_.end() && expected != expected_.end();
    }

private:
    static bool HasRecords(quivel::NetworkBattleURI uri) {
        using enum quivel::NetworkBattleURI;
        return uri == TurnStart || uri == PlayActions || uri == TurnEndActions;
    }
    // Everything in a message that tells the opponent's client what skills did: chosen forms, cards that were moved or
    // changed, and conditions to check.
    static std::string RecordsOf(const engine::Json& message) {
        // Keys that are missing add nothing. Of the orderList, just the conditions to check count,
        // so other differences in it don't matter.
        std::string records;
        for (auto const* const key : {"keyAction", "uList"})
            if (auto const* const list = message.Find(key)) records += list->Dump();
        if (auto const* const all = message.Find("orderList"))
            for (auto const& record : all->Items())
                if (auto const* const asked = record.Find("skillConditionCheck")) records += asked->Dump();
        return records;
    }
    void Follow(OnlineBattle& online) {
        using Hand = OnlineBattle::Hand;
        online.OnReceiveDeal.Add([this](const Hand& own, const Hand& others) {
            auto& battle = *state_;
            // The side that begins gets its cards first. If the opponent begins, the loop runs
            // with false and then true.
            for (bool const isPlayer : {battle.IsFirst, !battle.IsFirst})
                PlayToEnd(DealFirstHand(battle.GetBattlePlayer(isPlayer), isPlayer ? own : others));
        });
        online.OnReceivePlayerMulligan.Add(
            [this](const Hand& hand) { ExchangeFirstHand(*state_->BattlePlayer, hand); });
        online.OnReceiveOpponentMulligan.Add(
            [this](const Hand& hand) { ExchangeFirstHand(*state_->BattleEnemy, hand); });
        online.OnEndMulligan.Add([this] { PlayToEnd(context_.online->StartBattle()); });
    }
    void Show(Vfx shown) override { PlayToEnd(std::move(shown)); }

    quivel::RealTimeNetworkAgent& agent_;
    // Must come before state_, which receives it in its constructor.
    OnlineContext<IBattleContext> context_;
    BattleState state_;
    std::vector<std::string> sent_, expected_;  // per message: as sent, as expected
};
}  // namespace

engine::Json AskWitness(const ICardSource& cards, const RefereeStart& start, bool isOne, const engine::Json& heard) {
    // Declared before the witness, so that it outlives the witness and its game object.
    engine::World const world;
    Witness witness(cards, start, isOne);
    // BattleStart is left out because the constructor has already done the setup and the opening.
    for (auto const& one : heard.Items())
        if (auto const& message = one["message"]; message.Get("uri", "") != "BattleStart")
            witness.Repeat(message, one.Get("isOwn", false));
    engine::Json answer;
    answer.Set("battleCode", GetConsistency(witness.State()));
    if (witness.HasLied()) answer.Set("hasLied", true);
    return answer;
}
}  // namespace battle
