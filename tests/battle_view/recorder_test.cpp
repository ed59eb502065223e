// Recorded battles tell what has happened: whoever follows their records alone stands where the battle stood.
//     QUIVEL_REPLAYS=FOLDER build/test/bin/test_battle_view --gtest_filter='*EachPairOfDecks*'   leaves all of them there,
//     the decks of class N + 1 against all others in FOLDER/N, which stands for a player's stored data
#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <set>

#include "battle/duel/random_player.h"
#include "battle/duel/sample_cards.h"
#include "battle/flow/battle_flow.h"
#include "battle/log/battle_log_manager.h"
#include "battle/moves/drawing.h"
#include "battle/rule_types.h"
#include "battle/view/recorder/record_files.h"
#include "battle/view/recorder/replay_files.h"
#include "battle/view/recorder/replay_recorder.h"
#include "engine/data/json.h"
#include "framework/toolbox.h"

namespace battle {
namespace {
const SampleCards& Sample() {
    static SampleCards const cards(SOURCE_DIR "/build/content");
    return cards;
}
struct Recorded : IBattleContext {
    IBattleLog& Log() override { return log; }
    Recorded(const SampleDeck& mine, const SampleDeck& theirs, int seed) : battle(seed, Sample().Cards, *this) {
        log.Follow(*this);
        recorder.emplace(*battle, log);
        setup.Player = {.Clan = mine.Clan, .Deck = mine.Cards, .CharaId = mine.Clan, .Name = "Ada"};
        setup.Enemy = {.Clan = theirs.Clan, .Deck = theirs.Cards, .CharaId = theirs.Clan, .Name = "Bob"};
        LoadDecks(*battle, setup.Player, setup.Enemy);
        SetupInitialGameState(*battle, seed % 2 == 0);
        PlayToEnd(StartOpening(*battle));
        FirstHands hands;
        PlayToEnd(DealFirstHands(*battle, &hands));
        BattlePlayerBase* const sides[] = {&*battle->BattlePlayer, &*battle->BattleEnemy};
        for (auto* side : sides) CallRecordingMulliganStart(*side, hands.Of(side->IsPlayer).Offered);
        for (auto* side : sides) {
            CardList const given{&side->HandCardList[seed % 3]};
            ExchangeFirstHand(*side, hands.Of(side->IsPlayer), given);
            std::vector<int> kept;
            for (auto& card : side->HandCardList) kept.push_back(card.Index);
            CallRecordingMulligan(*side, given, kept);
        }
        PlayToEnd(StartBattle(*battle));
        Chance chance(std::uint64_t(seed) + 1);
        for (int moves = 0; moves < 1000 && !battle->IsBattleEnd(); ++moves) PlayOn(*battle, chance);
        recorder->Files.IsWin = battle->BattleEnemy->Class().IsDead();
        recorder->RecordBattleFinish(*recorder->Files.IsWin, *recorder->Files.IsWin ? 101 : 102);
    }
    void Write(int id) {
        WriteReplay(
            id,
            ReplayInfoOf(
                setup,
                {.BattleId = id, .StageId = 1, .ViewerId = 1, .OpponentViewerId = 2, .IsPlayerFirst = battle->IsFirst},
                recorder->Files),
            recorder->Files);
    }
    BattleLogManager log{[](std::string_view id, quivel::TextValues) { return std::string(id); }};
    BattleState battle;
    BattleSetup setup;
    std::optional<NetworkBattleReplayOperationRecorder> recorder;
};
}  // namespace

TEST(Recorder, EachPairOfDecks) {
    auto const* folder = std::getenv("QUIVEL_REPLAYS");
    auto const& decks = Sample().Decks;
    int const count = int(decks.size());
    for (int pair = 0; pair < (folder ? count * count : 3); ++pair) {
        int const seed = pair + 1;
        Recorded recorded(decks[std::size_t(pair / count)], decks[std::size_t(pair % count)], seed);
        auto const& files = recorded.recorder->Files;
        EXPECT_EQ(files.TurnStarts.size(), files.TurnStartIndexList.size());
        EXPECT_GT(files.TurnStarts.size(), 2u);
        if (!folder) continue;
        quivel::AppFolders::persistentData = folder + ("/" + std::to_string(pair / count));
        recorded.Write(1000 + pair);
        std::ofstream(quivel::AppFolders::persistentData + "/" + std::to_string(1000 + pair) + ".txt")
            << ToJson(files.Groups).Dump() << "\n"
            << ToJson(files.TurnStarts).Dump() << "\n"
            << ToJson(files.Log).Dump() << "\n";
    }
    RecordFiles::Flush();
}
}  // namespace battle
