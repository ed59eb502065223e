/*
 * Plays whole battles of random operations between two clients and a referee and checks after each
 * step that all three states agree. The later tests disturb such a battle: they restart clients,
 * change messages on their way through the table's forge callback, or let spectators and witnesses
 * follow the recorded histories. Most loops stop at the first difference, at a fault or at the end
 * of the battle, and the checks after them tell which it was. Where a disturbance depends on the
 * cards drawn, a counter or flag proves that it has occurred at least once.
 */
#include "online/two_devices.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <map>
#include <set>

#include "battle/online/console/witness.h"
#include "battle/online/moves/card_place.h"
#include "battle/view/watch/watch_data_handler.h"
#include "seeds.h"

namespace battle {
namespace {
// Tracks the places of all cards, using only the records that clients send.
class Book {
public:
    // Starts with the referee's places and from then on changes them only by records. Card numbers
    // run from 1 to cardTotalNum - 1. The callback holds this object's address, so the book must
    // stay where it is while the table is being played.
    explicit Book(OnlineTable& table) : table_(table) {
        for (bool const isOne : {true, false})
            for (int card = 1; card < Side(isOne).cardTotalNum; ++card) places_[{isOne, card}] = Truth(isOne, card);
        table.onJudged = [this](bool isOne, const engine::Json& message) { Take(isOne, message); };
    }
    // Describes the first deviation only, since later ones mostly follow from it. Empty while
    // everything fits.
    std::string wrong;

private:
    const BattlePlayerBase& Side(bool isOne) const { return table_.referee->GetBattlePlayer(isOne); }
    int Truth(bool isOne, int card) const {
        auto const& side = Side(isOne);
        // The necromance zone is asked first and counts as the cemetery. Only cards outside it get
        // their place from GetCardPlaceState.
        return int(side.NecromanceZoneList.Find(card) ? NetworkCardPlaceState::Cemetery
                                                      : GetCardPlaceState(side, card));
    }
    void Take(bool isOnes, const engine::Json& message) {
        using enum NetworkCardPlaceState;
        auto const put = [&](const engine::Json& record, const char* cards, int place) {
            // the referee never asks for these places
            bool const isGone = place == int(Riding) || place == int(BlackHole);
            // isSelf is relative to the sender. In a message of the second player, isSelf 1 gives
            // true == false, so the card is stored under false, the second player's side.
            for (auto const& card : record[cards].Items())
                places_[{(record["isSelf"].ToInt() == 1) == isOnes, card.ToInt()}] = isGone ? int(None) : place;
        };
        // Records are applied in their order, so a card that moves twice in one message ends at
        // its last place.
        if (auto const* const records = message.Find("orderList"))
            for (auto const& record : records->Items()) {
                if (auto const* const move = record.Find("move")) put(*move, "idx", (*move)["to"].ToInt());
                if (auto const* const fusion = record.Find("fusion"))
                    put(*fusion, "ingredients", int(FusionIngredient));
            }
        // All cards are compared, not only those in the message. This also finds cards that the
        // referee has moved without any record of it.
        for (auto const& [card, place] : places_)
            if (int const truth = Truth(card.first, card.second); truth != place && wrong.empty())
                wrong = (card.first ? "one's " : "two's ") + std::to_string(card.second) + " is at " +
                        std::to_string(truth) + ", not " + std::to_string(place) + ", after " + message.Dump();
        // An operation can create cards. Each new number must have appeared in some record,
        // otherwise the other client couldn't know of the card.
        for (bool const isOne : {true, false})
            for (int card = 1; card < Side(isOne).cardTotalNum; ++card)
                if (!places_.contains({isOne, card}) && wrong.empty())
                    wrong = "nobody tells of the new card " + std::to_string(card) + " after " + message.Dump();
    }
    OnlineTable& table_;
    // The key is the owner, true for the first player, and the card's number.
    std::map<std::pair<bool, int>, int> places_;
};
}  // namespace

// Makes a deck for each class from the cards that the other decks leave out.
static std::vector<SampleDeck> DecksOfTheRest(const SampleCards& sample, const std::vector<SampleDeck>& played) {
    constexpr std::string_view tokens = "90000";
    // Stays unchanged in the loop below, so a card that belongs to all classes goes into each of
    // the decks.
    std::set<int> known;
    for (auto const& deck : played) known.insert(deck.Cards.begin(), deck.Cards.end());
    std::vector<SampleDeck> decks;
    for (int clan = 1; clan <= quivel::ClassCount; ++clan) {
        // This reference points into decks and is valid only until the next emplace_back, which
        // comes with the next class.
        auto& cards = decks.emplace_back(SampleDeck{clan, {}}).Cards;
        for (auto const* row : sample.Master->GetAllParameters())
            if ((int(row->Clan) == clan || row->Clan == quivel::ClanType::ALL) && row->CardSetId != tokens &&
                !row->IsFoil && !known.contains(row->CardId))
                cards.push_back(row->CardId);
        // Short decks repeat their cards from the start: 30 different cards are followed by the
        // first 10 again. The class needs at least one card for this, and decks with more than 40
        // stay as they are.
        for (std::size_t next = 0; cards.size() < 40; ++next) cards.push_back(cards[next]);
    }
    return decks;
}

// Both clients and the referee agree after each operation. The decks include cards that search, count and choose among
// hidden cards, and all cards that players can own.
TEST(TwoDevices, AgreeWithTheReferee) {
    SampleCards const sample(SOURCE_DIR "/build/content");
    auto played = sample.Decks;
    played.insert(played.end(), sample.MoreDecks.begin(), sample.MoreDecks.end());
    for (auto const& decks : {played, DecksOfTheRest(sample, played)}) {
        auto const deckOf = [&](int number) { return decks[std::size_t(number) % decks.size()]; };
        for (int const seed : SeedsOr(0, 3 * int(decks.size()))) {
            // The second index moves on by one after each pass through the decks. With 8 decks,
            // seeds 3, 11 and 19 pair deck 3 with decks 3, 4 and 5, so each deck meets itself and
            // its next two neighbours.
            OnlineTable table(sample.Cards, deckOf(seed), deckOf(seed / int(decks.size()) + seed), seed % 2, seed);
            Book const book(table);
            auto difference = table.Difference();
            while (difference.empty() && table.Step()) difference = table.Difference();
            // At most one of the two texts is needed to fail. A battle that simply ended leaves
            // both empty.
            EXPECT_EQ(difference + table.fault, "") << "seed " << seed << ", " << table.last;
            EXPECT_EQ(book.wrong, "") << "seed " << seed << ", " << table.last;
        }
    }
}

// Rotations give leaders defense, play points and abilities.
TEST(TwoDevices, AgreeOnBonusesOfRotations) {
    SampleCards const sample(SOURCE_DIR "/build/content");
    // The first set only adds 5 defense at the start. The second has two bonuses: one for play
    // points and one with an ability that is removed after three uses.
    MyRotationBonuses const life{{.AbilityId = "1", .AttachAbilities = {""}, .AddStartLife = 5}},
        others{{.AbilityId = "2", .AttachAbilities = {""}, .IncreaseAddPptotalTurn = 2, .IncreaseAddPptotalAmount = 1},
               {.AbilityId = "3",
                .AttachAbilities = {"(skill:damage)(timing:self_turn_end)(condition:character=me)(target:character=op&"
                                    "target=inplay&card_type=class)(option:damage=1)"
                                    "(preprocess:remove_after_action=(count=3))"}}};
    for (int seed = 0; seed < 8; ++seed) {
        // Decks are paired from both ends, 0 with 7 up to 7 with 0. The second player always has
        // the two bonuses, and the first has them for seeds 2, 3, 6 and 7.
        OnlineTable table(sample.Cards, sample.Decks[std::size_t(seed)], sample.Decks[std::size_t(7 - seed)], seed % 2,
                          seed, seed % 4 < 2 ? life : others, others);
        auto difference = table.Difference();
        bool isUsedUp = false;
        // Every 13th operation is lost with its client, so the bonuses must also survive a
        // restart.
        for (int step = 0; difference.empty() && table.Step(step % 13 == 12); ++step) {
            difference = table.Difference();
            // The enemy on the referee's board is the second player, and entry 1 is the ability
            // with the count. The flag stays set once the ability was gone after any step.
            isUsedUp |= !table.referee->BattleEnemy->BonusConditionList[1].IsRemainSkill;
        }
        EXPECT_EQ(difference + table.fault, "") << "seed " << seed << ", " << table.last;
        // Without this, a battle that ends before the third use would pass without testing the
        // removal.
        EXPECT_TRUE(isUsedUp);
    }
}

// Clients are killed at any time, even before they could send the player's last operation. The new client must continue
// in the same state.
TEST(TwoDevices, ResumeAfterARestart) {
    SampleCards const sample(SOURCE_DIR "/build/content");
    auto decks = sample.Decks;
    decks.insert(decks.end(), sample.MoreDecks.begin(), sample.MoreDecks.end());
    for (int const seed : SeedsOr(0, int(decks.size()))) {
        auto const deckOf = [&](int number) { return decks[std::size_t(number) % decks.size()]; };
        OnlineTable table(sample.Cards, deckOf(seed), deckOf(seed / int(decks.size()) + seed), seed % 2, seed);
        std::string difference;
        // The operations at steps 10, 21, 32 and so on are lost with the client that chose them.
        for (int step = 0; difference.empty() && table.Step(step % 11 == 10); ++step) {
            // At steps 3, 10, 17 and so on, both clients restart while nothing is on its way. At
            // step 10 this comes on top of the lost operation.
            if (step % 7 == 3)
                for (bool const isOne : {true, false}) {
                    auto const before = StateHash::Of(*table.Of(isOne).state);
                    table.Restart(isOne);
                    // Restart also settles the table. The equal hash therefore shows that
                    // returning neither changes the state nor makes anyone send something that
                    // does.
                    EXPECT_EQ(StateHash::Of(*table.Of(isOne).state), before) << "seed " << seed << ", " << table.last;
                }
            difference = table.Difference();
        }
        EXPECT_EQ(difference + table.fault, "") << "seed " << seed << ", " << table.last;
    }
}

// False data from the opponent must not keep a client from returning. The server decides who has lost.
TEST(TwoDevices, RecoverAfterFalseMessages) {
    SampleCards const sample(SOURCE_DIR "/build/content");
    int refused = 0;
    for (int seed = 0; seed < 8; ++seed) {
        OnlineTable table(sample.Cards, sample.Decks[std::size_t(6 + seed % 2)], sample.Decks[0], true, seed);
        // Only the first player's messages with a keyAction are changed, so the second player's
        // client is the one that gets false data.
        table.forge = [](bool isOne, engine::Json& message) {
            if (!isOne || !message.Has("keyAction")) return;
            engine::Json::Array actions;
            for (auto action : message["keyAction"].Items()) {
                action.Set("type", 0);  // no choice was requested
                actions.push_back(std::move(action));
            }
            message.Set("keyAction", std::move(actions));
        };
        // A refusal by the second client becomes the table's fault, which makes Step return false
        // and ends the battle here.
        while (table.Difference().empty() && table.Step()) {}
        refused += !table.Of(false).refused.empty();
        // The history holds the false message as it was delivered. The new client has to refuse it
        // as well and stop in the same state as the one that met it live.
        auto const back = table.MakeDevice(false, &table.History(false));
        EXPECT_EQ(StateHash::Of(*back->state), StateHash::Of(*table.Of(false).state)) << "seed " << seed;
    }
    // Some battles may end without a refusal, but if all did, the comparison above would only
    // cover ordinary recoveries.
    EXPECT_GT(refused, 0);
}

// After a turn without a touch, the next turn is shorter. Only three emotes are allowed per turn. Both rules also apply
// after an interruption.
TEST(TwoDevices, RememberTheTimeAndEmotesOfATurn) {
    SampleCards const sample(SOURCE_DIR "/build/content");
    OnlineTable table(sample.Cards, sample.Decks[0], sample.Decks[1], true, 1);
    // Plays until the first player's own third turn, so the history contains earlier turns that
    // this player has ended.
    while (table.Of(true).state->BattlePlayer->Turn < 3 || !table.Of(true).state->BattlePlayer->IsSelfTurn)
        ASSERT_TRUE(table.Step());
    // A copy, because the edits below must not reach the table, whose battle continues later.
    auto history = table.History(true);
    auto const say = [&](std::string_view uri) {
        auto& message = history.emplace_back();
        message.Set("uri", std::string(uri));
        message.Set("vid", OnlineDevice::Self);
    };
    // The first pass has ends of type 11 and no emotes. The second has type 10 and the three
    // emotes that the first pass has added.
    for (bool const wasTouched : {false, true}) {
        for (auto& message : history)
            if (message.Get("uri", "") == "TurnEnd" && message["vid"].ToInt() == OnlineDevice::Self)
                message.Set("type", wasTouched ? 10 : 11);
        auto const device = table.MakeDevice(true, &history);
        EXPECT_EQ(device->Online().Sender.IsNowTurnTimeDecrement, !wasTouched);
        // Three stamps were sent, but the last one has the value -1 and doesn't count, which
        // leaves 2.
        EXPECT_EQ(device->emotes, wasTouched ? 2 : 0);
        if (wasTouched) { EXPECT_FALSE(device->Online().Sender.IsNextTurnTimeDecrement) << "the player was active"; }
        say("ChatStamp"), say("ChatStamp"), say("ChatStamp");
        history.back().Set("chatStamp", Member("stamp", -1));  // the connection was broken
    }
    // Starts again from the real record, without the emotes and types set above.
    history = table.History(true);
    for (auto& message : history) message.Set("time", 5000);
    // The next check removes the last message to take back the start of the turn, which works only
    // if that message is the TurnStart.
    ASSERT_EQ(history.back().Get("uri", ""), "TurnStart");
    // Messages give the time in milliseconds and the device in seconds, so 5000 becomes 5.
    EXPECT_EQ(table.MakeDevice(true, &history)->turnBegan, 5);
    history.pop_back();
    EXPECT_EQ(table.MakeDevice(true, &history)->turnBegan, 0) << "the server didn't know yet that the turn had begun";

    while (table.Of(true).state->BattlePlayer->IsSelfTurn) ASSERT_TRUE(table.Step());
    history = table.History(true);
    auto const isEnd = [](auto& message) {
        return message.Get("uri", "") == "TurnEnd" && message["vid"].ToInt() == OnlineDevice::Self;
    };
    while (!isEnd(history.back())) history.pop_back();
    // Cuts the record just before the first player's latest TurnEnd. The earlier ends get type 11
    // below, which shortened the turn in the first pass above, but here it must not.
    history.pop_back();
    for (auto& message : history)
        if (isEnd(message)) message.Set("type", 11);
    EXPECT_FALSE(table.MakeDevice(true, &history)->Online().Sender.IsNowTurnTimeDecrement)
        << "the player ended this turn";
}

TEST(TwoDevices, ReportEachReturn) {
    SampleCards const sample(SOURCE_DIR "/build/content");
    OnlineTable const table(sample.Cards, sample.Decks[0], sample.Decks[1], true, 1);
    // The record already contains a RecoveryEnd of this player, as after an earlier return.
    auto history = table.History(true);
    auto& before = history.emplace_back();
    before.Set("uri", "RecoveryEnd");
    before.Set("vid", OnlineDevice::Self);
    auto const device = table.MakeDevice(true, &history);
    // Discards what the device has sent while it was coming back, so that only the next call is
    // counted.
    device->agent.Take();
    device->Online().Sender.SendRecoveryEnd();
    // One message must go out. An older report in the history doesn't replace the one for this
    // return.
    EXPECT_EQ(device->agent.Take().size(), 1u);
}

// Changes what a client sends about its skills. Returns false if there was nothing to change.
static bool Lie(engine::Json& message, int kind) {
    // The whole text is compared at the end, so a change that sets a value to what it already was,
    // or a list that isn't there, counts as no lie.
    auto const truth = message.Dump();
    // Builds a new list from changed copies and puts it in place of the old one. If the message
    // has no such list, nothing is added.
    auto const change = [&](const char* list, auto&& lie) {
        engine::Json::Array changed;
        if (auto const* const all = message.Find(list)) {
            for (auto entry : all->Items()) lie(entry), changed.push_back(std::move(entry));
            message.Set(list, std::move(changed));
        }
    };
    switch (kind) {
        case 0:
            message.Remove("uList");
            break;
        case 1:
            change("uList", [](auto& entry) { entry.Set("skill", "0|0|0"); });
            break;
        case 2:
            change("uList", [](auto& entry) { entry.Set("isInvoke", 1); });
            break;
        default:
            change("orderList", [](auto& entry) { entry.Remove("skillConditionCheck"); });
    }
    return message.Dump() != truth;
}

// A witness repeats what a client was told, true or false, and knows what the client itself should have sent.
TEST(TwoDevices, WitnessesRepeatABattle) {
    SampleCards const sample(SOURCE_DIR "/build/content");
    auto decks = sample.MoreDecks;
    decks.insert(decks.end(), sample.Decks.begin(), sample.Decks.end());
    int misled = 0;
    // Every third seed is an honest battle with restarts. In the others, the first player lies:
    // seeds 1 and 2 with kind 0, 4 and 5 with kind 1, 7 and 8 with kind 2, 10 and 11 with kind 3,
    // and 13 starts over.
    for (int const seed : SeedsOr(0, 24)) {
        // These are declared outside the block because the table is gone when the witnesses are
        // asked. They get the start, the cards and the messages, and nothing of the live battle.
        engine::Json heard[2], sums;
        RefereeStart start;
        bool hasLied = false;
        {
            auto const deckOf = [&](int number) { return decks[std::size_t(number) % decks.size()]; };
            auto const& ofLiar = sample.MoreDecks[std::size_t(seed) % sample.MoreDecks.size()];
            OnlineTable table(sample.Cards, seed % 3 ? ofLiar : deckOf(seed), deckOf(seed / 2), seed % 2, seed);
            if (seed % 3)
                table.forge = [&](bool isOne, engine::Json& message) {
                    // The operator |= calls Lie for each message. With ||, the client would stop
                    // lying after its first success.
                    if (isOne && message.Get("uri", "") != "Echo") hasLied |= Lie(message, seed / 3 % 4);
                };
            for (int steps = 0; table.Difference().empty() && table.Step(seed % 3 == 0 && steps % 11 == 10); ++steps)
                if (seed % 3 == 0 && steps % 7 == 6) table.Restart(steps % 2);
            // Counts the battles in which a lie has made the states differ. Without one, the
            // witnesses would never have to repeat a wrong state.
            misled += !table.Difference().empty();
            for (bool const isOne : {false, true}) {
                engine::Json::Array all;
                for (auto const& message : table.History(isOne)) {
                    auto& one = all.emplace_back();
                    one.Set("isOwn", message["vid"].ToInt() == OnlineDevice::Self);
                    one.Set("message", message);
                }
                heard[isOne] = std::move(all);
            }
            start = table.Start();
            // Taken from the second client itself, which may have been misled, and not from the
            // referee.
            sums = GetConsistency(*table.Of(false).state);
        }
        auto const honest = AskWitness(sample.Cards, start, false, heard[false]);
        // The witness hears the same false messages as the second client and must arrive at the
        // same sums, even where these differ from the referee's.
        EXPECT_EQ(honest["battleCode"].Dump(), sums.Dump()) << "seed " << seed;
        EXPECT_FALSE(honest.Get("hasLied", false)) << "seed " << seed;
        // Here the first player's own messages are judged. The answer must be true exactly if Lie
        // has changed one of them, so honest battles also check for false accusations.
        EXPECT_EQ(AskWitness(sample.Cards, start, true, heard[true]).Get("hasLied", false), hasLied) << seed;
    }
    EXPECT_GT(misled, 0);
}

// Witnesses also check what happens at the end of a turn, which no message announces.
TEST(TwoDevices, WitnessesCheckTheEndOfATurn) {
    SampleCards const sample(SOURCE_DIR "/build/content");
    engine::Json::Array heard;
    RefereeStart start;
    {
        OnlineTable table(sample.Cards, sample.MoreDecks[0], sample.Decks[0], true, 1);
        bool hasMoved = false;
        // Looks for a turn end at which the first player's cards have moved. Only such a message
        // makes a difference when it is removed.
        table.onJudged = [&](bool isOne, const engine::Json& message) {
            hasMoved |= isOne && message.Get("uri", "") == "TurnEndActions" && message.Has("uList");
        };
        // The flag is set inside Step, so the battle stops right after the operation that set it.
        while (!hasMoved && table.Step()) {}
        // The fault is printed because the loop also ends when the battle breaks off.
        ASSERT_TRUE(hasMoved) << table.fault;
        for (auto const& message : table.History(true)) {
            auto& one = heard.emplace_back();
            one.Set("isOwn", message["vid"].ToInt() == OnlineDevice::Self);
            one.Set("message", message);
        }
        start = table.Start();
    }
    auto const isOf = [](const engine::Json& one, const char* uri) {
        return one["isOwn"].ToBool() && one["message"].Get("uri", "") == uri;
    };
    // The complete record is checked first. Otherwise the second answer could come from something
    // else in this battle.
    EXPECT_FALSE(AskWitness(sample.Cards, start, true, heard).Get("hasLied", false));
    // Only the player's own messages that tell of moves are taken out. The witness has to notice
    // from its own state that something should have been sent.
    std::erase_if(heard, [&](auto& one) { return isOf(one, "TurnEndActions") && one["message"].Has("uList"); });
    EXPECT_TRUE(AskWitness(sample.Cards, start, true, heard).Get("hasLied", false));
}

// They also check whether the opponent may see the chosen form. Otherwise, the opponent's client would show another
// card.
TEST(TwoDevices, WitnessesCheckChoices) {
    SampleCards const sample(SOURCE_DIR "/build/content");
    engine::Json::Array heard;
    RefereeStart start;
    // Looks at the first action only, which is also the only one that is changed below.
    auto const hasChosen = [](const engine::Json& message) {
        auto const* const actions = message.Find("keyAction");
        return actions && (*actions)[0].Get("type", 0) == int(KeyActionType::Choice);
    };
    // Whether a choice comes up depends on the cards drawn, so seeds are tried until one battle
    // has it. A filled heard ends the search.
    for (int seed = 1; heard.empty() && seed < 20; ++seed) {
        OnlineTable table(sample.Cards, sample.Decks[7], sample.Decks[0], true, seed);
        bool isThere = false;
        table.onJudged = [&](bool isOne, const engine::Json& message) { isThere |= isOne && hasChosen(message); };
        while (!isThere && table.Step()) {}
        if (!isThere) continue;
        for (auto const& message : table.History(true)) {
            auto& one = heard.emplace_back();
            one.Set("isOwn", message["vid"].ToInt() == OnlineDevice::Self);
            one.Set("message", message);
        }
        start = table.Start();
    }
    ASSERT_FALSE(heard.empty());
    EXPECT_FALSE(AskWitness(sample.Cards, start, true, heard).Get("hasLied", false));
    for (auto& one : heard) {
        auto message = one["message"];
        if (!one["isOwn"].ToBool() || !hasChosen(message)) continue;
        auto action = message["keyAction"][0], chosen = action["selectCard"];
        // Turns 1 into 0 and 0 into 1, so the entry is false whichever way the card was chosen.
        chosen.Set("open", 1 - chosen["open"].ToInt());
        action.Set("selectCard", std::move(chosen));
        message.Set("keyAction", engine::Json::Array{std::move(action)});
        // message is a copy, so the changed one has to be put back.
        one.Set("message", std::move(message));
    }
    EXPECT_TRUE(AskWitness(sample.Cards, start, true, heard).Get("hasLied", false));
}

// A client doesn't know which forms the opponent has chosen, but the referee knows them for both players.
TEST(TwoDevices, ChooseOnlyFormsThatAreOffered) {
    SampleCards const sample(SOURCE_DIR "/build/content");
    auto const& deck = sample.Decks[6];
    constexpr int crossroads = 101024010;  // adds one of two cards to the hand
    for (bool const isOne : {true, false}) {
        std::string fault;
        // fault stays empty if the card was never playable in this battle, and the next seed is
        // tried.
        for (int seed = 1; fault.empty() && seed < 20; ++seed) {
            OnlineTable table(sample.Cards, deck, deck, true, seed);
            auto& device = table.Of(isOne);
            // The loop stops as soon as the card is found, so the pointer isn't used after another
            // step could have moved the card.
            BattleCardBase* card = nullptr;
            while (!card && table.Step())
                if (device.state->BattlePlayer->IsSelfTurn)
                    for (auto& held : device.state->BattlePlayer->HandCardList)
                        if (held.CardId() == crossroads && held.Movable()) card = &held;
            if (!card) continue;
            // Act skips the check that Do makes for received operations, so the impossible choice
            // really leaves the client. Only the referee is left to refuse it.
            device.Act(
                {.Type = OperationType::PLAY, .Card = NameOf(*card), .ChoiceIds = std::vector<int>(4, DUMMY_CARD_ID)});
            table.Settle();
            // Without a fault, the text "it is allowed" ends the search and makes the check below
            // fail with a clear message.
            fault = table.fault.empty() ? "it is allowed" : table.fault;
        }
        // The ending matters: a refusal by a device ends with "by the device" and would not pass
        // here.
        EXPECT_TRUE(fault.ends_with("is refused")) << fault;
    }
}

// The referee decides by itself for which of a card's skills targets were chosen. Otherwise, a false message could make
// a skill work on only one client.
TEST(TwoDevices, AgreeDespiteFalseTargets) {
    SampleCards const sample(SOURCE_DIR "/build/content");
    int lies = 0;
    for (int seed = 0; seed < 8; ++seed) {
        OnlineTable table(sample.Cards, sample.Decks[5], sample.Decks[std::size_t(seed)], seed % 2, seed);
        table.forge = [&](bool isOne, engine::Json& message) {
            if (!isOne || !message.Has("targetList")) return;
            engine::Json::Array all;
            for (auto target : message["targetList"].Items()) {
                // Claims for each target that it was chosen for both the first and the second
                // skill, whatever the card really asks for.
                target.Set("selectSkillIndex", std::vector{0, 1});
                all.push_back(std::move(target));
                ++lies;
            }
            message.Set("targetList", std::move(all));
        };
        while (table.Difference().empty() && table.Step()) {}
        // The changed messages were relayed, yet all three states must agree and nobody may refuse
        // anything.
        EXPECT_EQ(table.Difference() + table.fault, "") << "seed " << seed << ", " << table.last;
    }
    // Counts changed targets. At 0, no message would have had any and the battles would have been
    // ordinary ones.
    EXPECT_GT(lies, 0);
}

// If several copies of a card could enter play from the deck, only one does, whatever the owner's client sends.
TEST(TwoDevices, OnlyOneCopyEntersPlayFromADeck) {
    SampleCards const sample(SOURCE_DIR "/build/content");
    int lies = 0;
    for (int seed = 0; seed < 6; ++seed) {
        OnlineTable table(sample.Cards, sample.MoreDecks[0], sample.Decks[0], seed % 2, seed);
        // The numbers of deck cards start at 1, so card n has its id at deck[n - 1].
        auto const& deck = table.Start().One.Setup.Deck;
        table.forge = [&](bool isOne, engine::Json& message) {
            if (!isOne || !message.Has("uList")) return;
            engine::Json::Array all;
            for (auto const& entry : message["uList"].Items()) {
                // The true entry stays and comes first. The false ones for the other copies follow
                // it.
                all.push_back(entry);
                auto const skill = entry.Get("skill", "");
                // The number before the first '|' is the card that owns the skill. atoi stops
                // there, so "12|0|3" gives 12.
                int const owner = std::atoi(skill.c_str());
                // True for a card of the first player's starting deck that its own skill has
                // brought from the deck into play.
                bool const hasCome = entry["isSelf"].ToInt() == 1 && owner <= int(deck.size()) &&
                                     entry["to"].ToInt() == int(NetworkCardPlaceState::Field) &&
                                     entry["from"].ToInt() == int(NetworkCardPlaceState::Deck) &&
                                     entry["idxList"].Items()[0].ToInt() == owner;
                for (int copy = 1; hasCome && copy <= int(deck.size()); ++copy) {
                    // Skips the card itself and cards with another id, so only real copies get a
                    // false entry.
                    if (copy == owner || deck[std::size_t(copy - 1)] != deck[std::size_t(owner - 1)]) continue;
                    auto& lie = all.emplace_back(entry);
                    lie.Set("idxList", std::vector{copy});
                    // Replaces just the owner and keeps the rest: for copy 30, "12|0|3" becomes
                    // "30|0|3".
                    lie.Set("skill", std::to_string(copy) + skill.substr(skill.find('|')));
                    ++lies;
                }
            }
            message.Set("uList", std::move(all));
        };
        while (table.Difference().empty() && table.Step()) {}
        EXPECT_EQ(table.Difference() + table.fault, "") << "seed " << seed << ", " << table.last;
    }
    // Needs a battle in which such a card came into play while the deck list held another copy.
    // Otherwise nothing was tested.
    EXPECT_GT(lies, 0);
}

// A spectator follows one player, from the start or from a later moment. The spectator's client has the same state as
// that player's client, and sends nothing.
TEST(TwoDevices, CanBeWatched) {
    SampleCards const sample(SOURCE_DIR "/build/content");
    auto decks = sample.Decks;
    decks.insert(decks.end(), sample.MoreDecks.begin(), sample.MoreDecks.end());
    auto const deckOf = [&](int number) { return decks[std::size_t(number) % decks.size()]; };
    for (int const seed : SeedsOr(0, int(decks.size()))) {
        OnlineTable table(sample.Cards, deckOf(seed), deckOf(seed / int(decks.size()) + seed), seed % 2, seed);
        // Indexed by isOne, so the spectator of the first player is at 1.
        std::unique_ptr<OnlineDevice> onlookers[2];
        std::size_t seen[2] = {};
        std::string difference;
        int step = 0;
        // Creates the spectator on the first call and then repeats the messages that have arrived
        // since the last one.
        auto const look = [&](bool isOne) {
            auto& onlooker = onlookers[isOne];
            auto const& history = table.History(isOne);
            if (!onlooker) {
                bool const isLate = step > 0;
                // At step 0, the spectator starts without a history and gets even the opening
                // hands through Repeat. Later, the device replays the record while it is being
                // made.
                onlooker = table.MakeDevice(isOne, isLate ? &history : nullptr, true);
                // Those messages have been handled already. Repeating them would perform each
                // operation twice.
                if (isLate) seen[isOne] = history.size();
            }
            while (seen[isOne] < history.size()) onlooker->Repeat(history[seen[isOne]++]);
            auto& watched = *table.Of(isOne).state;
            watched.IsWatchBattle = true;  // as on the spectator's client
            if (StateHash::Of(watched) != StateHash::Of(*onlooker->state))
                difference = std::string(isOne ? "one" : "two") + " is seen otherwise " + onlooker->refused;
            // Set back at once, because the same state is used to play the next operation.
            watched.IsWatchBattle = false;
            EXPECT_TRUE(onlooker->agent.Take().empty()) << "a spectator's client must send nothing";
        };
        do {
            look(true);
            // The second player is watched only from step 31 on, which tests joining late, while
            // the first is watched from the start.
            if (step > 30) look(false);
        } while (difference.empty() && table.Step() && ++step);
        EXPECT_EQ(difference, "") << "seed " << seed << ", step " << step << ", " << table.last;
    }
}

// A spectator who may see both hands also receives the opponent's deck as a list of card numbers. They still know each
// card after new cards were shuffled in. Until then, the state is exactly the same.
TEST(TwoDevices, CanBeWatchedWithBothHands) {
    SampleCards const sample(SOURCE_DIR "/build/content");
    // Takes out the two things in which spectator and player may differ, the opponent's index
    // change and the watching flag, and puts them back after hashing. The battle is the same
    // afterwards.
    auto const hash = [](Battle& battle) {
        auto const order = std::exchange(battle.IndexChange[false], {});
        bool const isWatched = std::exchange(battle.IsWatchBattle, true);
        auto const value = StateHash::Of(battle);
        battle.IndexChange[false] = order;
        battle.IsWatchBattle = isWatched;
        return value;
    };
    int changes = 0;
    for (int seed = 0; seed < 12; ++seed) {
        // this deck counts the spells in its hand
        auto const& others = seed < 6 ? sample.Decks[7] : sample.MoreDecks[0];
        OnlineTable table(sample.Cards, sample.Decks[std::size_t(seed % 6)], others, seed % 2, seed);
        auto const& told = table.Start().Two;
        WatchDataHandler watched(OnlineDevice::Self);
        // The size before each insertion plus 1 is the key, so the first card of the deck gets
        // number 1.
        for (int const id : told.Setup.Deck) watched.OthersDeck.emplace(int(watched.OthersDeck.size()) + 1, id);
        auto const onlooker = table.MakeDevice(true, nullptr, true);
        onlooker->context.events.player.OnIndexChange.On([&](auto& side, int old, int now) {
            // Only the opponent's renumbering concerns this list. The player's own cards are known
            // to the spectator anyway.
            if (!side.IsPlayer) watched.OnIndexChange(old, now), ++changes;
        });
        std::size_t seen = 0;
        int const before = changes;
        do {
            for (; seen < table.History(true).size(); ++seen) {
                // A copy, because the seed below is told only to this spectator and must not enter
                // the player's history.
                auto message = table.History(true)[seen];
                if (message.Get("uri", "") == "Ready") message.Set("oppoIdxChangeSeed", told.IndexSeed);
                onlooker->Repeat(message);
            }
            // changes runs through all seeds, so it is compared with its value at the start of
            // this battle. After the first renumbering, the spectator knows more than the player
            // and the states may differ.
            if (changes == before) {
                ASSERT_EQ(hash(*onlooker->state), hash(*table.Of(true).state)) << "seed " << seed << ", " << table.last;
            }
            // The second player's own client has the true hand. Each of its cards must be in the
            // spectator's view under the same number, either open or as a dummy whose id the list
            // gives.
            for (auto& card : table.Of(false).state->BattlePlayer->HandCardList) {
                auto const* const shown = onlooker->state->BattleEnemy->HandCardList.Find(card.Index);
                ASSERT_TRUE(shown) << table.last;
                bool const isSecret = shown->CardId() == DUMMY_CARD_ID;
                ASSERT_EQ(isSecret ? watched.OthersDeck[card.Index] : shown->CardId(), card.CardId()) << table.last;
            }
        } while (table.Step());
        EXPECT_EQ(table.fault + onlooker->refused, "");
    }
    // At least one battle must have renumbered cards, or the list would have been tested only with
    // its starting numbers.
    EXPECT_GT(changes, 0);
}
}  // namespace battle
