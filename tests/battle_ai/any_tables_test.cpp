// Fuzz test of the AI's tables.
#include <gtest/gtest.h>

#include <set>

#include "battle/ai/data/ai_data_library.h"
#include "battle/ai/player/ai_duel_player.h"

namespace battle::ai {
namespace {
// Turns each word of the AI's own lists into a string, so the arrays below follow those lists. A
// word that is added there is tested here without further changes.
#define AS_TEXT(word) #word,
constexpr const char* Functions[] = {AI_FUNCTION_WORDS(AS_TEXT)};
constexpr const char* Variables[] = {AI_VARIABLE_WORDS(AS_TEXT)};
constexpr const char* Filters[] = {AI_ARG_WORDS(AS_TEXT) AI_THRESHOLD_WORDS(AS_TEXT)};
constexpr const char* Tags[] = {AI_PLAY_TAG_TYPES(AS_TEXT)};
constexpr const char* Policies[] = {"unitBonus", "modUnitRate", "epValue", "playptnBonus", "disableLethalCheck"};
constexpr const char* Operators[] = {" + ", " - ", " / ", " % ", " > ", " == ", " max ", " & ", " | "};
#undef AS_TEXT

struct RandomTexts {  // random texts that the script language can read, whether they make sense or not
    Chance chance{5};
    int Below(int count) { return chance.Below(count); }
    std::string One(std::span<const char* const> words) { return words[std::size_t(Below(int(words.size())))]; }
    // Below depth 3, a text may contain further expressions. Deeper down, only the first three
    // cases remain, which contain none, so each text ends. Cases 4 and 5 share the default, which
    // makes function calls twice as likely as operators.
    std::string Expression(int depth = 0) {
        switch (Below(depth > 2 ? 3 : 6)) {
            case 0:
                // Most numbers lie between -2 and 6. One in about twenty is close to the largest
                // int, so that sums of such numbers leave its range.
                return Below(20) ? std::to_string(Below(9) - 2) : "2000000000";
            case 1:
                return One(Variables);
            case 2:
                return One(Filters);
            case 3:
                return Expression(depth + 1) + One(Operators) + Expression(depth + 1);
            default:
                return One(Functions) + " ( " + List(" , ", depth + 1) + " )";
        }
    }
    // Gives one to four expressions. They start at depth 1, which keeps them flatter than a single
    // expression.
    std::string List(const char* between, int depth = 1) {
        auto text = Expression(depth);
        for (int more = Below(4); more--;) text += between + Expression(depth);
        return text;
    }
    AIPlayTagAsset Tag() {
        auto type = One(Tags);
        // The lists write these words with a capital, as in HealActivateCount, but the tables
        // begin them with a small letter.
        type[0] = char(std::tolower(type[0]));
        // About two out of three tags have no condition.
        return {type, List(" ; "), Below(3) ? "" : Expression()};
    }
    AIPolicyDataAsset Policy(int id) {
        return {id, "All", 1, One(Policies), List(" ; "), Below(3) ? "" : Expression()};
    }
};

// The tables are content. A mistake in them may cost the AI a good move, but must never stop a battle.
TEST(AITables, RandomTablesNeverStopABattle) {
    SampleCards const sample(SOURCE_DIR "/build/content", [](int, std::string_view, std::string_view) {});
    // A card can be in several decks. The set makes sure that it gets only one row in the tables.
    std::set<int> cards;
    for (auto const& deck : sample.Decks) cards.insert(deck.Cards.begin(), deck.Cards.end());
    auto const tables = std::make_shared<AIDataLibrary>();
    RandomTexts texts;
    for (int const id : cards) {
        AICardDataAsset row{id, false, "", 2, texts.Expression(), texts.Expression(), texts.Expression(), {}};
        for (int tags = 0; tags < 6; ++tags) row.TagList.push_back(texts.Tag());
        // The same row is registered in both tables, so random texts are found in either of them.
        tables->RegisterCommonData(row);
        tables->RegisterAllyCommonData(row);
    }
    std::vector<AIPolicyDataAsset> style;
    for (int id = 0; id < 8; ++id) style.push_back(texts.Policy(id));
    tables->RegisterDeckStyle("ai/ai_style_sample", style);
    // Taking three decks keeps the test short. There must be at least that many in the content.
    std::vector const decks(sample.Decks.begin(), sample.Decks.begin() + 3);
    auto const result = HoldContest(sample.Cards, {decks, decks}, 1, 3, MakeAIPlayer(tables, AI_LOGIC_LV::STRONG, 5000),
                                    MakeRandomPlayer);
    // Who wins doesn't matter here. The test only asks that each battle comes to its end.
    EXPECT_EQ(result.Unfinished, 0);
}
}  // namespace
}  // namespace battle::ai
