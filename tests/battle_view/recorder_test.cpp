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
#include "battle/flow/action_processor.h"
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
// ---- what a record says, worked out by nothing but its numbers
int Folded(int value, const Numbers& types, const Numbers& values) {
    using enum ReplayCardModifierType;
    int most = value;
    for (std::size_t i = 0; i < types.size(); ++i) {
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
        if (ReplayCardModifierType(types[i]) >= LifeAddModifier) value = std::min(value, most);
    }
    return value;
}
void ExpectSame(const std::vector<CardInfo>& told, const CardZone& zone, std::string_view where) {
    ASSERT_EQ(int(told.size()), zone.Count()) << where;
    for (int i = 0; i < zone.Count(); ++i) {
        auto const& info = told[std::size_t(i)];
        auto const& card = zone[i];
        EXPECT_EQ(std::tie(info.Id, info.Index), std::tuple(card.CardId(), card.Index)) << where;
        if (!card.IsInplay() || card.IsField()) continue;
        EXPECT_EQ(Folded(card.BaseMaxLife(), info.LifeModifierTypeList, info.LifeModifierValueList), card.Life())
            << GetName(card) << ", life";
        if (card.IsClass()) continue;
        EXPECT_EQ(info.IsEvolution, card.IsEvolution);
        EXPECT_EQ(std::max(0, Folded(card.BaseAtk(), info.OffenseModifierTypeList, info.OffenseModifierValueList)),
                  card.Atk())
            << GetName(card) << ", attack";
    }
}
void ExpectSame(const ReplaySideInfo& told, const BattlePlayerBase& side) {
    EXPECT_EQ(std::tie(told.Pp, told.MaxPp, told.Ep), std::tie(side.Pp, side.PpTotal, side.CurrentEpCount));
    ExpectSame(told.InplayCard, side.ClassAndInPlayCardList, "in play");
    ExpectSame(told.HandCard, side.HandCardList, "hand");
    ExpectSame(told.DeckCard, side.DeckCardList, "deck");
    ExpectSame(told.CemetaryCard, side.CemeteryList, "cemetery");
    ExpectSame(told.BanishCard, side.BanishList, "banished");
}

// Who only reads the records must have heard of each card before it does anything.
void ExpectOnlyKnownCards(const StoredReplay& files, int deckCount) {
    std::set<std::string> known;
    auto const learn = [&](const CardInfo& info) {
        known.insert((info.IsSelf ? "p" : "e") + std::to_string(info.Index));
    };
    for (int i = 0; i <= deckCount; ++i) learn({.Index = i}), learn({.Index = i, .IsSelf = true});
    for (auto const& group : files.Groups)
        for (auto const& record : group) {
            for (auto const& info : record.CardInfoList) learn(info);
            for (auto const* names : {&record.CardNameList, &record.DestroyCardNameList, &record.BanishCardNameList,
                                      &record.IndestructibleCardNameList})
                for (auto const& name : *names) EXPECT_TRUE(known.contains(name)) << NameOf(record.Operation) << name;
            auto const& owner = record.OwnerCardName;
            EXPECT_TRUE(owner.empty() || known.contains(owner)) << NameOf(record.Operation) << owner;
            EXPECT_FALSE(record.EffectInfo && record.EffectInfo->EffectPath.empty());
        }
}

struct Recorded : IBattleContext {
    IBattleLog& Log() override { return log; }
    Recorded(const SampleDeck& mine, const SampleDeck& theirs, int seed) : battle(seed, Sample().Cards, *this) {
        log.Follow(*this);
        recorder.emplace(*battle, log);
        events.player.OnTurnStartStart.On([this](BattlePlayerBase& side) {
            if (!side.IsPlayer) return;
            auto const& told = recorder->Files.TurnStarts.back();
            ExpectSame(told.Player, side);
            ExpectSame(told.Enemy, side.Opponent());
        });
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
        ExpectOnlyKnownCards(files, 40);
        for (auto const at : files.TurnStartIndexList)
            EXPECT_EQ(files.Groups[std::size_t(at)][0].Operation, ReplayOperationType::TurnStart);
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
