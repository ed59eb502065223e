// Recorded battles tell what has happened: whoever follows their records alone stands where the battle stood.
//     QUIVEL_REPLAYS=FOLDER build/test/bin/test_battle_view --gtest_filter='*EachPairOfDecks*'   leaves all of them there,
//     the decks of class N + 1 against all others in FOLDER/N, which stands for a player's stored data
#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>

#include "battle/duel/random_player.h"
#include "battle/duel/sample_cards.h"
#include "battle/flow/action_processor.h"
#include "battle/flow/battle_flow.h"
#include "battle/log/battle_log_manager.h"
#include "battle/moves/drawing.h"
#include "battle/rule_types.h"
#include "battle/view/recorder/record_files.h"
#include "battle/view/recorder/replay_files.h"
#include "battle_view/recorded_battle.h"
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

}  // namespace

TEST(Recorder, EachPairOfDecks) {
    auto const* folder = std::getenv("QUIVEL_REPLAYS");
    auto const& decks = Sample().Decks;
    int const count = int(decks.size());
    for (int pair = 0; pair < (folder ? count * count : 3); ++pair) {
        RecordedBattle recorded(Sample().Cards, decks[std::size_t(pair / count)], decks[std::size_t(pair % count)],
                                pair + 1);
        auto& files = recorded.recorder->Files;
        recorded.events.player.OnTurnStartStart.On([&](BattlePlayerBase& side) {
            if (!side.IsPlayer) return;
            ExpectSame(files.TurnStarts.back().Player, side);
            ExpectSame(files.TurnStarts.back().Enemy, side.Opponent());
        });
        recorded.Play();
        EXPECT_EQ(files.TurnStarts.size(), files.TurnStartIndexList.size());
        EXPECT_GT(files.TurnStarts.size(), 2u);
        EXPECT_EQ(UnheardOf(files), "");
        for (auto const at : files.TurnStartIndexList)
            EXPECT_EQ(files.Groups[std::size_t(at)][0].Operation, ReplayOperationType::TurnStart);
        if (!folder) continue;
        quivel::AppFolders::persistentData = folder + ("/" + std::to_string(pair / count));
        recorded.Write(1000 + pair);
        WritePlainly(quivel::AppFolders::persistentData + "/" + std::to_string(1000 + pair) + ".txt", files);
    }
    RecordFiles::Flush();
}
}  // namespace battle
