// The script language of the AI's tables.
#include <gtest/gtest.h>

#include "ai_board.h"
#include "battle/ai/data/ai_play_tag.h"
#include "battle/ai/script/ai_calculator.h"

namespace battle::ai {
namespace {
// Evaluates texts of the AI's script language on one small board and compares the results with
// values worked out by hand. The board has a 3/4 and a 1/1 facing a 5/2 and an amulet, with a
// spell of cost 2 in the hand. Most texts are evaluated with the 3/4 as their owner, so words such
// as OWN_ATK and SELF refer to it. Later tests cover what surrounds the expressions: filters that
// pick cards, tags made from a type, an argument and a condition, and the splitting of nested tag
// texts.
AIBoard SomeBoard() {
    return AIBoard(Board().Mine({Follower(3, 4), Follower(1, 1)}).Foes({Follower(5, 2), Amulet()}).Hand({Spell(2)}));
}

TEST(AIScript, TextsAreEvaluated) {
    auto const ai = SomeBoard();
    // "max" binds more tightly than "*": "2 + 3 * 2 max 5" is 2 + 3 * 5 = 17. Subtraction runs
    // from the left, so "7 - 2 - 1" is 4, and a comma inside a number is skipped: 1250 - 15 =
    // 1235. Malformed texts evaluate to 0 instead of failing, while a division by zero gives
    // infinity.
    struct {
        const char* text;
        float value;
    } const cases[] = {
        {"", 0},
        {"1 + 2 * 3", 7},
        {"7 - 2 - 1", 4},
        {"2 + 3 * 2 max 5", 17},
        {"-7 % 2", -1},
        {"2 > 1 & 0 | 1", 1},
        {"( 1 + 2 ) * 3", 9},
        {"0.5 + .5", 1},
        {"1,250 - 1.5e1", 1235},
        {"POW ( 2 , 1 + 2 )", 8},
        {"OWN_ATK", 3},
        {"OWN_ATK > 2 & IS_ALLY", 1},
        {"ENEMY_MAX_ATK - OWN_ATK", 2},
        {"INPLAY_COUNT ( ALLY , FOLLOWER )", 2},
        {"INPLAY_COUNT ENEMY + 1", 3},
        {"INPLAY_COUNT ( FOLLOWER , !SELF )", 2},
        {"INPLAY_COUNT ( ATK_INF , 2 )", 2},
        {"INPLAY_COUNT ( ATK_SUP , OWN_ATK )", 2},
        {"INPLAY_COUNT ( ENEMY , MAX_ATTACK )", 1},
        {"INPLAY_COUNT ( ATK_SUP , LEADER_DEF_LIFE )", 0},  // compares with -1
        {"INPLAY_COUNT ( SELECTED_TARGET , !SELF )", 0},
        {"HAND_COUNT ( SPELL )", 1},
        {"MEMBER_COUNT ( INPLAY_COUNT ( ENEMY ) , ALLY )", 2},
        {"1 2", 0},                  // two values without an operation
        {"+ 1", 0},                  // half an operation
        {"LEADER_CURRENT_LIFE", 0},  // a word without its argument
        {"MISSPELT + 1", 0},
        {"1 / 0", std::numeric_limits<float>::infinity()},
    };
    for (auto const& [text, value] : cases)
        EXPECT_EQ(AIPolishConvertedExpression(text).EvalArg(&ai.My(0), EmptyPlayPtn, ai.Field(), nullptr), value)
            << text;
    // Parsed once and evaluated for two owners, so the result must depend on the owner and not on
    // the previous call.
    AIPolishConvertedExpression const cheapest("HAND_MIN_COST");
    for (auto const& [owner, cost] : {std::pair(&ai.My(0), 2), {&ai.Their(0), 0}})  // the player's hand is unknown
        EXPECT_EQ(cheapest.EvalArg(owner, EmptyPlayPtn, ai.Field(), nullptr), cost);
}

TEST(AIScript, FunctionsValueEffects) {
    auto const ai = SomeBoard();  // 3/4 and 1/1 against 5/2 and an amulet; the followers are worth 7 and 2 against 7
    // The results follow from those worths. Destroying everything gives 7 - (7 + 2) = -2, and one
    // random follower gives the mean (7 - 7 - 2) / 3. One random damage is worth 1 on the 5/2 or
    // 0.55 on the leader, 0.775 on average, while the MAX variant takes the better 1.
    struct {
        const char* text;
        float value;
    } const cases[] = {
        {"EVAL_TARGETING_DAMAGE ( ENEMY , FOLLOWER , 2 )", 7},
        {"EVAL_TARGETING_DAMAGE ( ENEMY , FOLLOWER , 5 )", 6.7f},  // more damage than needed
        {"EVAL_TARGETING_DAMAGE ( ENEMY , FOLLOWER , 1 )", 5},     // the 1/1 can destroy the rest, but dies
        {"EVAL_ALL_DAMAGE ( ENEMY , 2 )", 8.177f},                 // includes two damage to the leader
        {"EVAL_OLDEST_DAMAGE ( ENEMY , 3 )", 7.55f},
        {"EVAL_RANDOM_MULTI_DAMAGE ( ENEMY , FOLLOWER , 1 , 2 )", 7},
        {"EVAL_RANDOM_MULTI_DAMAGE ( ENEMY , 1 , 1 )", (1 + 0.55f) / 2},
        {"EVAL_RANDOM_MULTI_DAMAGE_MAX ( ENEMY , 1 , 1 )", 1},
        {"EVAL_TARGETING_DESTROY ( ENEMY )", 7},
        {"EVAL_ALL_DESTROY ( ALL )", -2},
        {"EVAL_RANDOM_DESTROY ( FOLLOWER , 1 )", -2 / 3.f},
        {"EVAL_TARGETING_OTHER_DESTROY ( FOLLOWER , BOTH , 2 )", 7},
        {"EVAL_TARGETING_BANISH ( ENEMY , FOLLOWER )", 7},
        {"EVAL_TARGETING_BUFF ( ENEMY , FOLLOWER , 0 , -2 , PERM )", 7},
        {"EVAL_LEADER_DAMAGE ( ENEMY_CLASS , 1 )", 0.55f},
        {"EVAL_LEADER_HEAL ( ALLY_CLASS , 3 )", 0},
        {"PLAYOUT_ATTACKER_COUNT ( ALL )", 2},
        {"PLAYOUT_ATTACKER_COUNT ( ATK_SUP , 2 )", 1},
        {"IS_SELECTABLE ( ENEMY , FOLLOWER , 1 )", 1},
        {"IS_SELECTABLE ( ENEMY , FOLLOWER , 2 )", 0},
    };
    // Compared again at the end, because judging an effect must not leave any of it on the field.
    auto const before = ai.Field().GetHash();
    for (auto const& [text, value] : cases)
        EXPECT_NEAR(AIPolishConvertedExpression(text).EvalArg(&ai.My(0), EmptyPlayPtn, ai.Field(), nullptr), value,
                    1e-4)
            << text;
    // A card in the hand is judged as if it had just come into play, because its text asks what its attack removes.
    AIPolishConvertedExpression const removal("EVAL_ATTACK_REMOVE ( DESTROY , 1 )");
    EXPECT_EQ(removal.EvalArg(&ai.Field().AllyHandCards[0], EmptyPlayPtn, ai.Field(), nullptr), 7);
    EXPECT_EQ(ai.Field().GetHash(), before);
}

TEST(AIScript, FiltersCanBeExpressions) {
    auto const ai = SomeBoard();
    auto const count = [&](const char* text) {
        AIScriptArgumentExpressions argument;
        argument.Init(text);
        auto const filters = AIScriptArgumentExpressions::GetFilters(argument._exprList);
        return MultipleFiltering(ai.Field().CardListSet.BothInplayCards, filters, &ai.My(0), EmptyPlayPtn, nullptr,
                                 true)
            .Count();
    };
    // The two allies and the enemy amulet pass, so "|" unites filters, while ";" below narrows
    // them.
    EXPECT_EQ(count("ALLY | AMULET"), 3);
    // SELF is the owner, not the card being filtered. The 3/4's attack of 3 passes "> 2" and fails
    // "> 3" on the next line, although the 5/2 would pass both.
    EXPECT_EQ(count("ENEMY ; FOLLOWER & ( ATTACK ( SELF ) > 2 )"), 1);
    EXPECT_EQ(count("ENEMY ; FOLLOWER & ( ATTACK ( SELF ) > 3 )"), 0);
    EXPECT_THROW(count("ALLY FOLLOWER"), std::invalid_argument);
}

TEST(AIScript, TagsThatCannotBeReadAreRefused) {
    // A refused tag comes back as null, so callers must test the result before they use it.
    EXPECT_FALSE(MakePlayTag({"noSuchTag", "1", ""}));
    EXPECT_FALSE(MakePlayTag({"handBonus", "IGNORE_IN_FUSION", ""}));  // the value is missing
    EXPECT_FALSE(MakePlayTag({"healActivateCount", "", ""}));
    EXPECT_FALSE(MakePlayTag({"turnEndDamage", "ALL_SELECT ; 1 ; 1 ; ALLY", ""}));  // the text names no targets
    EXPECT_FALSE(MakePlayTag({"playToken", "1", "PLAY_TOKEN_COUNT ( ALL ) > 1"}));
    auto const* tag = MakePlayTag({"playBonus", "2", "IS_ALLY"});
    ASSERT_TRUE(tag);
    // The same three texts give the same object, so tags can be compared by pointer. A different
    // argument also changes the hash.
    EXPECT_EQ(tag, MakePlayTag({"playBonus", "2", "IS_ALLY"}));
    EXPECT_NE(tag->Hash, MakePlayTag({"playBonus", "3", "IS_ALLY"})->Hash);
}

TEST(AIScript, NestedTagsAreSplitAtTheirBraces) {
    // The text before the first brace is one piece and each outermost brace group is another, with
    // its inner braces kept.
    EXPECT_EQ(SplitTagText("A ; B ; {X ; {Y}} ; {Z}"), (std::vector<std::string>{"A ; B ", "{X ; {Y}}", "{Z}"}));
    EXPECT_EQ(SplitTagText("A{X}"), (std::vector<std::string>{"", "{X}"}));
    EXPECT_EQ(TrimAttachTagArgument("{ X ; Y }"), "X ; Y");
    EXPECT_EQ(TrimAttachTagArgument("{X}"), "{X");
}
}  // namespace
}  // namespace battle::ai
