// Battles that were recorded are seen again as they were: after each move both sides stand as they stood then.
//     QUIVEL_TRIALS="100 50" build/test/bin/test_app --gtest_filter='*SeenAgain*'     50 battles from seed 100 on
#include <cstdlib>
#include <sstream>

#include "battle/online/receive/receive_data.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/replay/replay_battle.h"
#include "battle_view/recorded_battle.h"
#include "game/player/data_mgr.h"
#include "played_game.h"

namespace quivel {
namespace {
using namespace battle;

// What the recording player knows of both sides: of hidden cards only where they lie.
std::string Standing(const battle::Battle& battle) {
    std::string all;
    auto const add = [&](std::initializer_list<int> numbers) {
        for (int const number : numbers) all += std::to_string(number) + " ";
    };
    for (bool const isPlayer : {true, false}) {
        auto const& side = battle.GetBattlePlayer(isPlayer);
        all += isPlayer ? "player: " : "enemy: ";
        add({side.Pp, side.PpTotal, side.CurrentEpCount, side.EpTotal, side.Turn, side.CemeteryList.Count()});
        auto const list = [&](const char* name, const CardZone& zone, bool isKnown, bool isInPlay) {
            all += std::string("\n  ") + name;
            CardList cards = zone;
            cards.Sort([](auto& a, auto& b) { return a.Index < b.Index; });
            for (auto& card : cards) {
                add({card.Index});
                if (isKnown && !card.IsClass()) add({card.CardId(), card.Cost(), card.Atk()});
                if (isKnown) add({card.Life(), card.MaxLife()});
                if (isInPlay) add({card.IsEvolution, card.ChantCount(), card.SkillApplyInformation.WhiteRitualCount});
                all += "| ";
            }
        };
        list("in play: ", side.ClassAndInPlayCardList, true, true);
        list("hand: ", side.HandCardList, isPlayer, false);
        list("deck: ", side.DeckCardList, isPlayer, false);
        all += "\n";
    }
    return all;
}

// Without a table: whatever is shown is over at once.
struct AtOnce final : VfxMgr {
    void RegisterSequentialVfx(Vfx vfx) override { PlayToEnd(vfx); }
};
struct SeenAgain {
    explicit SeenAgain(const RecordedBattle& recorded, const SampleCards& sample) {
        auto setup = recorded.setup;
        setup.Seed = 1;
        setup.Mode.IsReplayBattle = setup.Mode.IsNewReplayBattle = true;
        setup.Replay = {std::shared_ptr<void>(), &recorded.recorder->Files};
        setup.Enemy.Deck.assign(setup.Enemy.Deck.size(), DUMMY_CARD_ID);  // nobody knows it
        replay = std::make_unique<NewReplayBattleMgr>(BattleContents{
            .SetUp = setup, .Cards = {std::shared_ptr<void>(), &sample.Cards}, .VfxMgr = std::make_unique<AtOnce>()});
        replay->Init();
        auto& battle = replay->GetBattle();
        LoadDecks(battle, setup.Player, setup.Enemy);
        SetupInitialGameState(battle, recorded.battle->IsFirst);
        auto const take = [](BattlePlayerBase& side, const std::vector<int>& hand) {
            for (auto& card : CardList(side.HandCardList)) side.DeckCardList.Add(card);
            side.HandCardList.Clear();
            for (int const index : hand) {
                auto& card = *side.DeckCardList.Find(index);
                side.DeckCardList.Remove(card);
                side.HandCardList.Add(card);
            }
            return Vfx();
        };
        auto &own = *battle.BattlePlayer, &others = *battle.BattleEnemy;
        replay->OnReceiveDeal.Add([&, take](auto& mine, auto& theirs) { take(own, mine), take(others, theirs); });
        replay->OnReceivePlayerMulligan.Add([&, take](auto& hand) { return take(own, hand); });
        replay->OnReceiveOpponentMulligan.Add([&, take](auto& hand) { return take(others, hand); });
    }
    std::unique_ptr<NewReplayBattleMgr> replay;
};
}  // namespace

TEST(RecordedBattles, AreSeenAgainAsTheyWere) {
    static SampleCards const sample(SOURCE_DIR "/build/content");
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play("wait Title"), "");
    std::vector<std::string> complaints;
    engine::SetLogSink([&](engine::LogLevel, std::string_view text) { complaints.emplace_back(text); });
    auto decks = sample.Decks;
    int first = 0, count = int(decks.size() * decks.size());
    if (auto const* wanted = std::getenv("QUIVEL_TRIALS")) {
        std::istringstream(wanted) >> first >> count;
        decks.insert(decks.end(), sample.MoreDecks.begin(), sample.MoreDecks.end());
    }
    for (int seed = first; seed < first + count; ++seed) {
        std::size_t const pair = std::size_t(seed);
        RecordedBattle recorded(sample.Cards, decks[pair % decks.size()], decks[pair / decks.size() % decks.size()],
                                seed);
        struct Move {
            std::size_t groups;  // that were there when it was over
            std::string told, standing;
        };
        std::vector<Move> moves;
        auto const& groups = recorded.recorder->Files.Groups;
        recorded.OnMove = [&](const Operation& operation) {
            moves.push_back({groups.size(), operation.ToString(), Standing(*recorded.battle)});
        };
        recorded.Play();
        moves.back().groups = groups.size();
        complaints.clear();
        SeenAgain const again(recorded, sample);
        std::size_t next = 0;
        for (auto const& move : moves) {
            for (; next < move.groups; ++next)
                for (auto const& record : groups[next]) again.replay->StartReplayOperate(record);
            auto const now = Standing(again.replay->GetBattle());
            EXPECT_EQ(complaints, std::vector<std::string>()) << "seed " << seed << ", after " << move.told;
            EXPECT_EQ(now, move.standing) << "seed " << seed << ", after " << move.told << ", group " << next - 1
                                          << ": " << ToJson(std::vector<OperationGroup>(1, groups[next - 1])).Dump();
            if (now != move.standing || !complaints.empty()) break;
        }
    }
}

// All that it shows comes and goes: no effect is dropped, none stands still.
TEST(RecordedBattles, AreShownToTheirEnds) {
    SampleCards const sample(SOURCE_DIR "/build/content");
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    std::vector<std::string> complaints;
    engine::SetLogSink([&](engine::LogLevel level, std::string_view text) {
        if (level != engine::LogLevel::Info || text.find("isn't there") != text.npos || text.find("fails") != text.npos)
            complaints.emplace_back(text);
    });
    int first = 1, count = 2;
    if (auto const* wanted = std::getenv("QUIVEL_SEEDS")) std::istringstream(wanted) >> first >> count;
    for (int seed = first; seed < first + count; ++seed) {
        auto const deck = [&](int place) { return sample.Decks[std::size_t(place) % sample.Decks.size()]; };
        RecordedBattle recorded(sample.Cards, deck(seed), deck(seed / 8), seed);
        recorded.Play();
        auto setup = recorded.setup;
        setup.Seed = seed;
        setup.StageId = 1 + seed % 8;
        setup.IsPlayerFirst = recorded.battle->IsFirst;
        setup.Mode.IsReplayBattle = setup.Mode.IsNewReplayBattle = true;
        setup.Replay = std::make_shared<StoredReplay>(recorded.recorder->Files);
        quivel::StartBattle(setup);
        ASSERT_TRUE(game.Until(
            [] { return ShownBattle::GetIns() && ShownBattle::GetIns()->GetBattle().BattlePlayer->Turn > 3; }, 300));
        auto& replay = *ShownBattle::GetIns();
        for (auto& card : replay.GetBattle().BattlePlayer->ClassAndInPlayCardList) {  // what has changed them is told
            replay.DetailMgr->Show({&card});
            game.Frames(2);
        }
        replay.DetailMgr->Hide();
        EXPECT_TRUE(game.Until([&] { return replay.GetBattle().IsBattleEnd(); }, 1500));
        EXPECT_EQ(game.Play("wait MyPage"), "");
        EXPECT_EQ(complaints, std::vector<std::string>()) << "seed " << seed;
        complaints.clear();
    }
}
}  // namespace quivel
