// Recorded battles on the table: from the list into one, to any of its turns, to its end, and back to the list.
#include "battle/rule_types.h"
#include "battle/view/recorder/record_files.h"
#include "battle/view/replay/kept_replays.h"
#include "battle/view/replay/replay_battle.h"
#include "battle_view/recorded_battle.h"
#include "played_game.h"

namespace quivel {
namespace {
using battle::NewReplayBattleMgr, battle::RecordFiles;
constexpr int id = 1000;

// What hidden cards cost is recorded only when they are played.
bool IsCostKnown(const battle::BattleCardBase& card) {
    return !card.IsClass() && (card.IsPlayer() || !card.IsInHand());
}
std::string Standing(const battle::Battle& battle) {
    std::string all;
    auto const add = [&](std::initializer_list<int> numbers) {
        for (int const number : numbers) all += std::to_string(number) + " ";
    };
    for (bool const isPlayer : {true, false}) {
        auto const& side = battle.GetBattlePlayer(isPlayer);
        all += isPlayer ? "\nplayer: " : "\nenemy: ";
        add({side.Pp, side.PpTotal, side.CurrentEpCount, side.EpTotal, side.Turn, side.EvolveWaitTurnCount});
        auto const list = [&](const char* name, const battle::CardZone& zone, bool isSorted = true) {
            all += std::string("\n  ") + name + ": ";
            battle::CardList cards = zone;
            if (isSorted) cards.Sort([](auto& a, auto& b) { return a.Index < b.Index; });
            for (auto& card : cards) {
                add({card.Index, card.IsClass() ? 0 : card.CardId()});
                if (card.IsInplay() || card.IsInHand())
                    add({IsCostKnown(card) ? card.Cost() : 0, card.Atk(), card.Life(), card.MaxLife(), card.IsEvolution,
                         card.IsInHand() ? card.SpellChargeCount : 0, card.ChantCount(),
                         card.SkillApplyInformation.WhiteRitualCount});
                all += "| ";
            }
        };
        list("in play", side.ClassAndInPlayCardList, false);
        list("hand", side.HandCardList, false);
        list("deck", side.DeckCardList);
        add({side.CemeteryList.Count()});  // which cards they are can change without a record
        list("banished", side.BanishList);
    }
    return all;
}

struct Replayed {
    explicit Replayed(int seed = 3) : game(device.path) {
        EXPECT_EQ(game.Play(FirstWayHome), "");
        static battle::SampleCards const sample(SOURCE_DIR "/build/content");
        auto const& decks = sample.Decks;
        auto const deck = [&](int place) { return decks[std::size_t(place) % decks.size()]; };
        battle::RecordedBattle recorded(sample.Cards, deck(seed), deck(seed / int(decks.size())), seed);
        recorded.Play();
        recorded.Write(id);
        RecordFiles::Flush();
        game.Admin("replay", "{\"viewer_id\": " + std::to_string(Certification::ViewerId()) +
                                 ", \"battle_id\": " + std::to_string(id) + "}");
    }
    static constexpr auto ToTheList = "tap footer6\npause 1\ntap btnReplay\nsee Veerle\npause 1\n";
    NewReplayBattleMgr& Watch() {
        EXPECT_EQ(game.Play(std::string(ToTheList) + "tap button\nwait Battle\n"), "");
        EXPECT_TRUE(game.Until([] { return Battle() && Battle()->TurnCount(); }, 20));
        return *Battle();
    }
    static NewReplayBattleMgr* Battle() { return dynamic_cast<NewReplayBattleMgr*>(battle::ShownBattle::GetIns()); }
    FullDevice const device;
    Played game;
};
}  // namespace

TEST(Replay, JumpsToAnyOfItsTurns) {
    int const seed = std::getenv("QUIVEL_TRIALS") ? std::atoi(std::getenv("QUIVEL_TRIALS")) : 3;
    Replayed player(seed);
    auto& game = player.game;
    auto& replay = player.Watch();
    auto const replayed = battle::ReadReplay(id);
    ASSERT_TRUE(replayed);
    auto const& turns = replayed->Records->TurnStartIndexList;
    // Step by step to its last turn, then from there to each of them.
    std::vector<std::string> standing;
    ASSERT_TRUE(game.Until([&] { return replay.GetBattle().IsMulliganEnd; }, 60));
    replay.PauseReplay();
    for (int const turn : turns) {
        ASSERT_TRUE(game.Until(
            [&] {
                if (!replay.VfxMgr->IsEnd()) return false;
                replay.isForwardReplay = replay.NextGroup() < turn;
                return !replay.isForwardReplay;
            },
            600));
        if (replay.NextGroup() > turn) {  // it was under way when he paused
            standing.emplace_back();
            continue;
        }
        standing.push_back(Standing(replay.GetBattle()));
    }
    std::size_t objects = 0;
    for (int i = 0; i < 30; ++i) {
        int const turn = 1 + (i * 5 + 1) % int(turns.size());
        replay.MoveTurn(turn);
        ASSERT_TRUE(game.Until([&] { return !replay.IsMoveTurnScheduled && replay.VfxMgr->IsEnd(); }, 20));
        ASSERT_TRUE(replay.isStopReplay);
        auto const& expected = standing[std::size_t(turn - 1)];
        if (!expected.empty()) { EXPECT_EQ(Standing(replay.GetBattle()), expected) << "turn " << turn; }
        if (turn != 2) continue;
        for (int frame = 0; frame < 60; ++frame) game.world.Step(1 / 60.0f);
        auto const now = engine::FindComponents<engine::Widget>().size();
        if (objects) { EXPECT_LE(now, objects); }
        objects = now;
    }
}
}  // namespace quivel
