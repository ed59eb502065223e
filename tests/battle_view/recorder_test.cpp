// A battle's records must be complete: following them must lead to the same state as the battle.
//     QUIVEL_REPLAYS=FOLDER build/test/bin/test_battle_view --gtest_filter='*EachPairOfDecks*'
// stores all replays. FOLDER/N has those of class N + 1 against all others, like a player's data folder.
#include <gtest/gtest.h>
#include <unistd.h>

#include <cstdlib>
#include <filesystem>
#include <set>

#include "battle/duel/random_player.h"
#include "battle/duel/sample_cards.h"
#include "battle/flow/action_processor.h"
#include "battle/flow/battle_flow.h"
#include "battle/log/battle_log_manager.h"
#include "battle/moves/drawing.h"
#include "battle/rule_types.h"
#include "battle/skill_board.h"
#include "battle/view/recorder/record_files.h"
#include "battle/view/recorder/replay_files.h"
#include "battle_view/recorded_battle.h"
#include "framework/toolbox.h"

namespace battle {
namespace {
// Battles are played with a recorder attached, and its records are compared with expected texts or
// with the live board. Folded recomputes a card's life or attack from its base value and the
// recorded modifiers, ExpectSame uses it to compare whole sides, and Told turns records into text.
// Other tests check which replay folders are kept on the disk and play sample decks against each
// other. The sample cards are loaded once, at the first call, and shared, so tests must not depend
// on changing them.
const SampleCards& Sample() {
    static SampleCards const cards(SOURCE_DIR "/build/content");
    return cards;
}
// ---- calculates values from nothing but the recorded numbers
int Folded(int value, const Numbers& types, const Numbers& values) {
    using enum ReplayCardModifierType;
    // The highest life at the moment, which starts at the base value. The modifiers of attack
    // leave it alone.
    int most = value;
    for (std::size_t i = 0; i < types.size(); ++i) {
        // The two lists run in parallel: the value at i belongs to the type at i.
        int const by = values[i];
        switch (ReplayCardModifierType(types[i])) {
            case OffenseAddModifier:
                value += by;
                break;
            case OffenseMultiplyModifier:
                value *= by;
                break;
            case OffenseSetModifier:
                value = by;
                break;
            case LifeAddModifier:
                value += by, most += by;
                break;
            case LifeMultiplyModifier:
                value *= by, most *= by;
                break;
            case LifeSetModifier:
                value = most = by;
                break;
            case MaxLifeAddModifier:
                most += by;
                break;
            case MaxLifeSetModifier:
                most = by;
                break;
            case DamageCardParameterModifier:
                value -= by;
                break;
            case HealCardParameterModifier:
                value += by;
                break;
        }
        // Relies on the order of the enum, in which the types of attack come before
        // LifeAddModifier and so have no upper limit. With a base life of 5, damage of 3 leaves 2,
        // and healing by 10 gives 12, cut to 5.
        if (ReplayCardModifierType(types[i]) >= LifeAddModifier) value = std::min(value, most);
    }
    return value;
}
void ExpectSame(const std::vector<CardInfo>& told, const CardZone& zone, std::string_view where) {
    // A different count ends this function, because told[i] could otherwise read past the end. The
    // caller still goes on to the next zone.
    ASSERT_EQ(int(told.size()), zone.Count()) << where;
    for (int i = 0; i < zone.Count(); ++i) {
        auto const& info = told[std::size_t(i)];
        auto const& card = zone[i];
        EXPECT_EQ(std::tie(info.Id, info.Index), std::tuple(card.CardId(), card.Index)) << where;
        // Outside of play, and for fields, only the id and index are compared.
        if (!card.IsInplay() || card.IsField()) continue;
        EXPECT_EQ(Folded(card.BaseMaxLife(), info.LifeModifierTypeList, info.LifeModifierValueList), card.Life())
            << GetName(card) << ", life";
        // A class has life but is compared neither for evolution nor for attack.
        if (card.IsClass()) continue;
        EXPECT_EQ(info.IsEvolution, card.IsEvolution);
        // The folded attack may fall below 0 while the card's own doesn't: a base of 1 with -3
        // gives -2, which counts as 0.
        EXPECT_EQ(std::max(0, Folded(card.BaseAtk(), info.OffenseModifierTypeList, info.OffenseModifierValueList)),
                  card.Atk())
            << GetName(card) << ", attack";
    }
}
// Zones are compared place by place, so the same cards in another order are a mismatch, even in
// the deck.
void ExpectSame(const ReplaySideInfo& told, const BattlePlayerBase& side) {
    EXPECT_EQ(std::tie(told.Pp, told.MaxPp, told.Ep), std::tie(side.Pp, side.PpTotal, side.CurrentEpCount));
    ExpectSame(told.InplayCard, side.ClassAndInPlayCardList, "in play");
    ExpectSame(told.HandCard, side.HandCardList, "hand");
    ExpectSame(told.DeckCard, side.DeckCardList, "deck");
    ExpectSame(told.CemetaryCard, side.CemeteryList, "cemetery");
    ExpectSame(told.BanishCard, side.BanishList, "banished");
}

// Lists the events, one record per line, without the states at the end of each group.
std::string Told(const StoredReplay& files) {
    std::string all;
    for (auto const& group : files.Groups)
        for (auto const& record : group)
            if (record.Operation < ReplayOperationType::UpdateHandInfo) {
                // The record is wrapped in a group of its own and taken out again, so that the
                // text has the same numbered keys as the stored files.
                auto const json = ToJson(std::vector<OperationGroup>{{record}})[0][0];
                all += NameOf(record.Operation);
                // Keys 0 and 1 and values that are objects are left out, so the expected texts
                // don't have them. Lists stay, even lists of objects, as in the cards of Return
                // and Draw.
                for (auto const& [key, value] : json.Members())
                    if (key != "0" && key != "1" && !value.IsObject()) all += " " + key + ":" + value.Dump();
                all += "\n";
            }
    return all;
}
}  // namespace

// Each case is a small board, an action and the text its records must give. Cards are named by
// side and index: p1 is a card of the player, and e0 the class of the enemy. In the first case,
// damage of 2 hits lives of 2, 1 and 3, so all three are listed in 38 but only e1 and e2 in 39.
// Key 63 has one number for each card in 39, and only e1, which has last words, gets one other
// than 0.
TEST(Recorder, TellsWhatHasHappened) {
    auto const lastWords = S("heal", "when_destroy", "me.inplay.class", "healing=1");
    auto const spell = [](std::string skill) { return Spell().Skill(std::move(skill)); };
    struct Case {
        const char* name;
        Board board;
        std::function<void(const Board&)> act;
        const char* told;
    } const cases[] = {
        {"damage names who has died of it, and with which last words",
         Board()
             .Foes({Follower(1, 2).Skill(lastWords), Follower(1, 1), Follower(1, 3)})
             .Hand({spell(S("damage", "when_play", "op.inplay.unit", "damage=2"))}),
         [](const Board& b) { Play(b); },
         "Play 15:1 48:-1 64:4\nDamage 29:[2,2,2] 31:[0,0,0] 37:\"p1\" 38:[\"e1\",\"e2\",\"e3\"] 39:[\"e1\",\"e2\"] "
         "63:[4,0]\nHeal 33:[0] 37:\"e1\" 38:[\"e0\"]\n"},
        {"so does a skill that destroys",
         Board()
             .Foes({Follower(1, 2).Skill(lastWords), Follower(1, 1)})
             .Hand({spell(S("destroy", "when_play", "op.inplay.unit"))}),
         [](const Board& b) { Play(b); },
         "Play 15:1 48:-1 64:4\nDestroyOrBanish 37:\"p1\" 39:[\"e1\",\"e2\"] 63:[4,0]\nHeal 33:[0] 37:\"e1\" "
         "38:[\"e0\"]\n"},
        {"a fight has both its dead", Board().Mine({Follower(2, 1)}).Foes({Follower(1, 2)}),
         [](const Board& b) { PlayToEnd(ActionProcessor(b.Me()).Attack(b.My(0), b.Their(0))); },
         "AttackStart 8:1 9:[1]\nAttack 8:1 9:[1] 29:[2] 30:1 33:[-1] 39:[\"p1\",\"e1\"] 63:[0,0]\n"},
        {"less life can kill, too",
         Board().Foes({Follower(1, 2)}).Hand({spell(S("power_down", "when_play", "op.inplay.unit", "gain_life=2"))}),
         [](const Board& b) { Play(b); },
         "Play 15:1 48:-1 64:4\nGainPowerDown 17:-2 37:\"p1\" 38:[\"e1\"] 39:[\"e1\"] 63:[0]\n"},
        {"cards that return are in the hand again",
         Board()
             .Mine({Follower(2, 1).Id(77)})
             .Foes({Follower(1, 2)})
             .Hand({spell(S("return_card", "when_play", "character=both&target=inplay&card_type=unit"))}),
         [](const Board& b) { Play(b); },
         "Play 15:1 48:-1 64:4\nReturn 11:[{\"0\":77,\"1\":1,\"2\":1,\"21\":1}] 38:[\"p1\",\"e1\"]\n"},
        {"nobody learns what the opponent draws", Board().Deck(3), [](const Board& b) { PlayToEnd(EndTurn(*b)); },
         "TurnEnd\nTurnEndFinish\nTurnStart\nAddPpTotal 5:10\nDraw 11:[{\"1\":1}]\n"},
    };
    for (auto const& each : cases) {
        SCOPED_TRACE(each.name);
        // Texts are replaced by their ids, so the log needs no table of texts.
        BattleLogManager log([](std::string_view id, quivel::TextValues) { return std::string(id); });
        // Made after the board is set up and before the action, so that only the action is
        // recorded.
        NetworkBattleReplayOperationRecorder recorder(*each.board, log);
        each.act(each.board);
        EXPECT_EQ(Told(recorder.Files), each.told);
    }
}

// Decks of two classes have the panels of both classes.
TEST(Recorder, TellsWhatEachPanelCounts) {
    auto const board = Board().Deck(3);
    BattleLogManager log([](std::string_view id, quivel::TextValues) { return std::string(id); });
    NetworkBattleReplayOperationRecorder recorder(*board, log);
    // The key says whether it's the player's side, like IsPlayer.
    recorder.PanelClasses[true] = {int(quivel::ClanType::ROYAL), int(quivel::ClanType::VAMPIRE)};
    recorder.RecordBattleFinish(true, 101);
    auto const& told = recorder.Files.Groups.back();
    auto const counts = std::ranges::find_if(told, [](auto& record) { return record.PlayerClassInfo.has_value(); });
    // The search must have found a record before the next line reads from it.
    ASSERT_NE(counts, told.end());
    EXPECT_EQ(counts->PlayerClassInfo->Life, board.Me().Class().Life());
}

// Starts with 35 stored replays, 100 to 134, where a lower id is newer. Storing 100 again, then
// 135 and 136, must leave 100 to 127 and the two new ones: 28 + 2 = 30.
TEST(Recorder, KeepsTheThirtyNewestBattles) {
    namespace fs = std::filesystem;
    // The process id keeps test runs at the same time out of each other's folder. The path is
    // shared by the whole program, so it's put back at the end.
    auto const before = std::exchange(quivel::AppFolders::persistentData,
                                      (fs::temp_directory_path() / ("replays" + std::to_string(getpid()))).string());
    fs::path const root = ReplayFolder();
    auto const now = fs::file_time_type::clock::now();
    for (int id = 100; id < 135; ++id) {
        // Folder 100 gets a time 100 hours ahead and 134 one 66 hours ahead. The battles stored
        // now would look older than all of these, yet they have to stay.
        fs::create_directories(root / std::to_string(id));
        // as if the clock had been ahead
        fs::last_write_time(root / std::to_string(id), now + std::chrono::hours(200 - id));
    }
    // The count of 30 below includes every entry of the folder, so this leftover must be gone by
    // then, too.
    fs::create_directories(root / "unfinished_replay" / "half");
    RecordedBattle recorded(Sample().Cards, Sample().Decks[0], Sample().Decks[1], 1);
    recorded.Play();
    recorded.Write(100);  // replaces the older replay with the same id
    recorded.Write(0);    // a battle without an id isn't stored
    for (int id : {135, 136}) recorded.Write(id);
    // Writes may still be pending, so they're finished before the folder is listed.
    RecordFiles::Flush();
    std::set<std::string> kept;
    for (auto const& entry : fs::directory_iterator(root)) kept.insert(entry.path().filename());
    EXPECT_EQ(kept.size(), 30u);
    for (int id = 100; id < 137; ++id) EXPECT_EQ(kept.contains(std::to_string(id)), id < 128 || id > 134) << id;
    EXPECT_TRUE(RecordFiles::Read((root / "100" / ReplayFiles::Network).string()));
    fs::remove_all(quivel::AppFolders::persistentData);
    quivel::AppFolders::persistentData = before;
}

// Without the variable, only the first three pairs are played, to keep the test short; with it,
// every deck meets every deck, itself included. The pair's number gives both decks and the seed:
// with 8 decks, pair 10 would be deck 1 against deck 2 with seed 11.
TEST(Recorder, EachPairOfDecks) {
    auto const* folder = std::getenv("QUIVEL_REPLAYS");
    auto const& decks = Sample().Decks;
    int const count = int(decks.size());
    for (int pair = 0; pair < (folder ? count * count : 3); ++pair) {
        RecordedBattle recorded(Sample().Cards, decks[std::size_t(pair / count)], decks[std::size_t(pair % count)],
                                pair + 1);
        auto& files = recorded.recorder->Files;
        // Compares at the very start of the player's turns, so the recorder must have stored the
        // state of this turn already. Later the live sides would have moved on.
        recorded.events.player.OnTurnStartStart.On([&](BattlePlayerBase& side) {
            if (!side.IsPlayer) return;
            ExpectSame(files.TurnStarts.back().Player, side);
            ExpectSame(files.TurnStarts.back().Enemy, side.Opponent());
        });
        recorded.Play();
        EXPECT_EQ(files.TurnStarts.size(), files.TurnStartIndexList.size());
        EXPECT_GT(files.TurnStarts.size(), 2u);
        EXPECT_EQ(UnheardOf(files), "");
        // Each index leads to the group that begins the turn, so a replay can jump there.
        for (auto const at : files.TurnStartIndexList)
            EXPECT_EQ(files.Groups[std::size_t(at)][0].Operation, ReplayOperationType::TurnStart);
        if (!folder) continue;
        // Each first deck has a folder of its own, so the limit on stored replays applies to its
        // battles alone.
        quivel::AppFolders::persistentData = folder + ("/" + std::to_string(pair / count));
        // Must come before Write, which moves the records out of files.
        WritePlainly(quivel::AppFolders::persistentData + "/" + std::to_string(1000 + pair) + ".txt", files);
        recorded.Write(1000 + pair);
    }
    // Finishes the pending writes before the program can end.
    RecordFiles::Flush();
}
}  // namespace battle
