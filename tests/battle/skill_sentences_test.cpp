// The sentences that describe skills in the battle log and in lists of changes.
#include "battle/log/text/skill_sentences.h"

#include "battle/skill_board.h"

namespace battle {
namespace {
// Returns a text's id and its arguments, such as "0062(|0064|0)". Texts without arguments give only the id.
std::string TextOf(std::string_view id, quivel::TextValues values) {
    // Drops the first 10 characters of the id, so that the expected texts stay short. A shorter id
    // would make substr throw std::out_of_range.
    std::string text(id.substr(10));
    if (values.empty()) return text;
    text += "(";
    // A value without a text appears as "none", while an empty text leaves nothing between the
    // bars. The two can be told apart in the expected results.
    for (std::size_t i = 0; i < values.size(); ++i) text += (i ? "|" : "") + values[i].Text().value_or("none");
    return text + ")";
}
// Stands in for the text tables: the lookups return ids and numbers instead of words. So the tests
// check which text is chosen and with which arguments, not its wording.
SentenceTexts Texts() {
    return {TextOf, [](int clan) { return "clan" + std::to_string(clan); },
            [](int tribe) { return "tribe" + std::to_string(tribe); }};
}
// Describes a skill of a follower in play that hasn't run yet.
std::string Say(const std::string& skill, bool isBuffText = true) {
    // The skill is on the first follower, which is why My(0) is described below. Knight and Spark
    // have the ids that the token cases name, and their names appear in those results.
    auto const board = Board()
                           .Mine({Follower(1, 1).Skill(skill), Named(Follower(2, 2).Id(900011010), "Knight")})
                           .Foes({Named(Spell().Id(900014010), "Spark")})
                           .Deck(3);
    return SkillSentences(board.State(), Texts()).BuildTextAttachSkill(board.My(0).NormalSkills[0], isBuffText, false);
}
}  // namespace

// In the texts for heal, the arguments are condition, timing, target and amount:
// 0116(|0069|0115|2) has no condition and heals 2. The condition {me.hand.count}<3 becomes
// 0187(2), since fewer than 3 means at most 2. Equal tokens are counted together, so Knight,
// Spark, Knight gives Knight 2 and Spark 1. A negative damage is shown as 0.
TEST(SkillSentences, DescribeSkills) {
    struct Case {
        std::string skill;
        const char* buff;
        const char* log = nullptr;  // null: same as `buff`
    } const cases[] = {
        // timing, target and amount
        {S("damage", "when_destroy", "character=op&target=inplay&card_type=unit&random_count=2", "damage=3"),
         "0089(|0066|0151|0133(2|0219)|3||)"},
        {S("damage@2", "when_attack", "character=op&target=inplay&card_type=class", "damage={op.be_attacked.offense}",
           "(preprocess:use_pp=1)"),
         "0089(|0067||0004|0255|0114(2)|0236(1))", "0089(|0067||0004|0255|0114(2)|)"},
        {S("damage", "when_play", "op.inplay.unit&me.inplay.class", "damage=-2"), "0089(|||0147|0||)"},
        {S("damage", "when_play", "op.inplay.unit", "damage={both.return_card.count}"), "0263"},
        {S("heal", "self_turn_end", "me.inplay.class", "healing=2"), "0116(|0069|0115|2)"},
        {S("powerup", "when_play", "target=self", "add_offense=-1&add_life=0"), "0119(|0064|-1|+0|||)"},
        {S("powerup", "when_play", "target=self", "multiply_offense=2"), "0090(||0064|2|1)"},
        {S("damage_cut", "when_play", "target=self", "life_lower_limit=1"), "0146(0064|0|1)"},
        {S("damage_cut", "when_play", "target=self", "cut_clipping=3"), "0045(4|3|)"},
        {S("damage_cut", "when_play", "target=self", "cut_amount=2"), "0109(2)"},
        {S("shield", "when_play", "target=self"), "0015"},
        {S("shield", "when_play", "target=self", "type=spell"), ""},
        {S("quick", "when_play", "target=self"), "0011"},
        {S("metamorphose", "when_play", "target=self"), ""},
        {S("lose", "when_play", "target=self"), "効果を全て失う"},
        // costs: "set" overrides "add"
        {S("cost_change", "when_play", "target=self", "set=0&add=2"), "0062(|0064|0)"},
        {S("cost_change", "when_play", "target=self", "add=-1"), "0261(|||0064|-1)"},
        // names of cards and tokens
        {S("summon_token", "when_play", "none", "summon_token=(900011010:900014010:900011010)"),
         "0058(|Knight|2|||0211)0058(|Spark|1|||0212)"},
        {S("summon_token", "when_play", "none", "summon_token=(900011010)&random_count=2"), ""},
        {S("token_draw", "when_play", "target=self"), "0107(|0095|1|)"},
        {S("draw", "when_play", "character=me&target=deck&card_type=all&random_count=2"), "0110(||2)"},
        {S("draw", "when_play", "character=me&target=deck&card_type=spell&random_count=1"),
         "0061(|0156(||0173||0163(1)|))", "0061(|0161(0163(1)|0225))"},
        {S("return_card", "when_play", "character=me&target=hand&card_type=all&id=900011010"),
         "0060(|0082(0156(||Knight||0171|)))", "0060(|0082(0161(0171|0225)))"},
        // conditions: the log only says that there is one
        {S("heal", "when_play", "target=self", "healing=1", "", "character=me&{me.hand.count}<3"),
         "0116(0187(2)||0064|1)", "0116(0113||0064|1)"},
        {S("heal", "when_play", "target=self", "healing=1", "", "character=me&resonance=true"), "0116(0169||0064|1)",
         "0116(0113||0064|1)"},
        {S("heal", "when_play", "target=self", "healing=1", "", "character=me&{me.inplay.class.turn}>=5"),
         "0116(0150(5|)||0064|1)", "0116(0113||0064|1)"},
        {S("heal", "when_play", "target=self", "healing=1", "(preprocess:per_turn=1)"), "0116(0196||0064|1)",
         "0116(0113||0064|1)"},
    };
    for (auto const& each : cases) {
        SCOPED_TRACE(each.skill);
        EXPECT_EQ(Say(each.skill), each.buff);
        // Most cases read the same in both forms and leave `log` null. An empty text isn't null:
        // it would mean that the log shows nothing.
        EXPECT_EQ(Say(each.skill, false), each.log ? each.log : each.buff);
    }
}

// The amount is random, so working it out with the battle's own random numbers would advance them
// and change the battle for later draws.
TEST(SkillSentences, DoNotChangeTheBattle) {
    auto const board =
        Board()
            .Mine({Follower(1, 1).Skill(S("damage", "when_play", "op.inplay.unit", "damage={me.random=9}"))})
            .Deck(3);
    auto const& skill = board.My(0).NormalSkills[0];
    // Taken before the SkillSentences object exists, so that a change made by its constructor
    // would be noticed too.
    auto const before = StateHash::Of(*board.State());
    SkillSentences const sentences(board.State(), Texts());
    // The texts are ignored. Only the effect of repeated calls on the state matters.
    for (int i = 0; i < 3; ++i) sentences.BuildTextAttachSkill(skill, true, false);
    EXPECT_EQ(StateHash::Of(*board.State()), before);
}

TEST(SkillSentences, DescribeHiddenCards) {
    auto const board =
        Board()
            .Mine({Follower(1, 1).Skill(S("powerup", "when_play", "character=op&target=hand&card_type=unit"))})
            .Deck(3);
    auto const& skill = board.My(0).NormalSkills[0];
    SkillSentences const sentences(board.State(), Texts());
    // The last argument decides how much is told. With false there are only the two figures, with
    // their signs. With true, the figures are set into a longer sentence that also describes the
    // cards in hand that the skill targets.
    EXPECT_EQ(sentences.BuildTextBuffInHandAdd(1, -2, skill, false), "0086(+1|-2)");
    EXPECT_EQ(sentences.BuildTextBuffInHandAdd(1, -2, skill, true),
              "0223(0219|0206|0156(||0172||0171|)|0040(+1|-2)|0244)");
    // The clan's name comes from the lookup in Texts(), which turns 4 into clan4.
    EXPECT_EQ(sentences.BuildTextChangeClan(4, skill, true), "0227(0219|0206|0156(||0172||0171|)|0087(clan4)|0244)");
}

TEST(BattleLogTexts, Figures) {
    using U = BattleLogUtility;
    // Needed for the functions that look up texts. Those called through U:: are static and work
    // without the lookup.
    U const texts(TextOf);
    auto const board = Board().Mine({Named(Follower(1, 1), "A")});
    // A single card is shown by its name alone, and a number follows only from there on: "A" and
    // "A×3" are joined to "AA×3".
    EXPECT_EQ(texts.GetCardWithCountText(board.My(0), 1) + texts.GetCardWithCountText(board.My(0), 3), "AA×3");
    // A zero gets a sign as well, here the minus that goes with -2.
    EXPECT_EQ(U::BuildTextBuffAdd(0, -2, true, false), "-0/-2");
    // The first figure comes from the third argument: 3 is shown as -3, although the first
    // argument is 2.
    EXPECT_EQ(texts.BuildTextBuffAdd(2, 1, 3, -1), "0040(-3|+1)");
    EXPECT_EQ(texts.BuildTextBuffAdd(-1, -1, -1, -1), "0040(+1|+1)");
    // A list with one value gives an empty text, so the joined result holds only the text for 1
    // and 2.
    EXPECT_EQ(texts.BuildTextRandomArray({1}) + texts.BuildTextRandomArray({1, 2}), "0265(1|2)");
    EXPECT_EQ(texts.BuildTextCantAttack(CantAttackType::Unit), "0124(0219)");
    // Removes color codes, their end mark and the bold tags. Other text in brackets stays, and so
    // does a bracket that is never closed.
    EXPECT_EQ(U::DeleteKeywordCode("[ff9900]A[-] [b]B[/b] [sub]C [D"), "A B [sub]C [D");
}
}  // namespace battle
