// Battles that were recorded are seen again as they were: after each move both sides stand as they stood then.
//     QUIVEL_TRIALS="12 1"      only this seed
#include <cstdlib>
#include <sstream>

#include "battle/duel/random_player.h"
#include "battle/duel/sample_cards.h"
#include "battle/flow/battle_flow.h"
#include "battle/log/battle_log_manager.h"
#include "battle/moves/drawing.h"
#include "battle/online/receive/receive_data.h"
#include "battle/view/recorder/replay_recorder.h"
#include "battle/view/replay/replay_battle.h"
#include "battle/view/sides/battle_player_view.h"
#include "engine/data/json.h"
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

struct Recorded {
    struct Move {
        std::size_t groups;  // that were there when it was over
        std::string told, standing;
    };
    Recorded(const SampleCards& sample, const SampleDeck& mine, const SampleDeck& theirs, int seed)
        : state(seed, sample.Cards, context), log([](auto id, auto) { return std::string(id); }) {
        auto& battle = *state;
        context.log = &log;
        log.Follow(context);
        NetworkBattleReplayOperationRecorder recorder(battle, log);
        auto const note = [&](std::string told) {
            moves.push_back({recorder.Files.Groups.size(), std::move(told), Standing(battle)});
        };
        battle.IsSingleBattle = false;  // only matches against players leave replays
        battle.IsNetworkBattle = true;
        battle.CreateXorShift(seed + 1, seed + 2);
        LoadDecks(battle, {mine.Clan, mine.Cards}, {theirs.Clan, theirs.Cards});
        SetupInitialGameState(battle, seed % 2 == 0);
        PlayToEnd(StartOpening(battle));
        PlayToEnd(DealFirstHands(battle));
        for (bool const isPlayer : {true, false}) {
            auto& side = battle.GetBattlePlayer(isPlayer);
            CallRecordingMulliganStart(side, side.HandCardList);
        }
        for (bool const isPlayer : {true, false}) {
            auto& side = battle.GetBattlePlayer(isPlayer);
            std::vector<int> hand;
            for (auto& card : side.HandCardList) hand.push_back(card.Index);
            CallRecordingMulligan(side, {}, hand);
        }
        PlayToEnd(battle::StartBattle(battle));
        Chance chance(std::uint64_t(seed) + 5);
        note("the first turn");
        for (int i = 0; i < 1000 && !battle.IsBattleEnd(); ++i) {
            auto const operation = ChooseNext(battle, chance);
            auto told = operation.ToString(&battle);
            PlayToEnd(Perform(battle, operation));
            if (bool const hasWon = battle.BattleEnemy->Class().IsDead(); battle.IsBattleEnd())
                recorder.RecordBattleFinish(hasWon, hasWon ? 101 : 102);
            note(std::move(told));
        }
        files = std::move(recorder.Files);
    }
    struct : IBattleContext {
        IBattleLog& Log() override { return *log; }
        BattleLogManager* log;
    } context;
    BattleState state;
    BattleLogManager log;
    std::vector<Move> moves;
    ReplayFiles files;
};

// Without a table: whatever is shown is over at once.
struct AtOnce final : VfxMgr {
    void RegisterSequentialVfx(Vfx vfx) override { PlayToEnd(vfx); }
};
struct SeenAgain {
    SeenAgain(const SampleCards& sample, const SampleDeck& mine, const SampleDeck& theirs, int seed,
              const ReplayFiles& files) {
        BattleSetup setup;
        setup.Seed = seed;
        setup.Player.Clan = mine.Clan;
        setup.Enemy.Clan = theirs.Clan;
        setup.Mode.IsReplayBattle = setup.Mode.IsNewReplayBattle = true;
        auto stored = std::make_shared<StoredReplay>();
        static_cast<ReplayFiles&>(*stored) = files;
        setup.Replay = stored;
        replay = std::make_unique<NewReplayBattleMgr>(BattleContents{
            .SetUp = setup, .Cards = {std::shared_ptr<void>(), &sample.Cards}, .VfxMgr = std::make_unique<AtOnce>()});
        replay->Init();
        auto& battle = replay->GetBattle();
        LoadDecks(battle, {mine.Clan, mine.Cards}, {theirs.Clan, std::vector(theirs.Cards.size(), DUMMY_CARD_ID)});
        SetupInitialGameState(battle, seed % 2 == 0);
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
        replay->OnReceiveDeal.Add([&battle, take](auto& own, auto& others) {
            take(*battle.BattlePlayer, own);
            take(*battle.BattleEnemy, others);
        });
        replay->OnReceivePlayerMulligan.Add([&battle, take](auto& hand) { return take(*battle.BattlePlayer, hand); });
        replay->OnReceiveOpponentMulligan.Add([&battle, take](auto& hand) { return take(*battle.BattleEnemy, hand); });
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
    auto all = sample.Decks;
    all.insert(all.end(), sample.MoreDecks.begin(), sample.MoreDecks.end());
    int const decks = int(all.size());
    std::map<std::string, int> kinds;
    int first = 0, count = decks * decks;
    if (auto const* wanted = std::getenv("QUIVEL_TRIALS")) std::istringstream(wanted) >> first >> count;
    for (int seed = first; seed < first + count; ++seed) {
        auto const &mine = all[std::size_t(seed % decks)], &theirs = all[std::size_t(seed / decks % decks)];
        Recorded const recorded(sample, mine, theirs, seed);
        complaints.clear();
        SeenAgain const again(sample, mine, theirs, seed, recorded.files);
        std::size_t next = 0;
        for (auto const& move : recorded.moves) {
            for (; next < move.groups; ++next)
                for (auto const& record : recorded.files.Groups[next]) {
                    ++kinds[std::string(NameOf(record.Operation))];
                    again.replay->StartReplayOperate(record);
                }
            auto const now = Standing(again.replay->GetBattle());
            EXPECT_EQ(now, move.standing)
                << "seed " << seed << ", after " << move.told << ", group " << next - 1 << ": "
                << ToJson(std::vector<OperationGroup>(1, recorded.files.Groups[next - 1])).Dump();
            EXPECT_EQ(complaints, std::vector<std::string>()) << "seed " << seed << ", after " << move.told;
            complaints.clear();
            if (now != move.standing) break;
        }
    }
    for (auto& [kind, count] : kinds) std::cerr << kind << " " << count << "\n";
}
}  // namespace quivel
