// The language of card texts, without a battle.
#include "battle/skill/text/skill_text.h"

#include <gtest/gtest.h>

#include "battle/skill/filters/filter_rows.h"
#include "battle/skill/text/skill_build_info.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
namespace {
using enum ContentKeyword;

// Returns the word with a suitable argument.
std::string WithValue(ContentKeyword word, Argument argument) {
    std::string const text(ToStringCustom(word));
    // The value only has to have the right form for the parser; it need not name an existing card.
    // A suffix is joined with "_" instead of "=", and kinds without a case of their own get the
    // number 1.
    switch (argument) {
        case Argument::None:
            return text;
        case Argument::Flag:
            return text + "=true";
        case Argument::SelfFlag:
            return text + "=self";
        case Argument::Word:
            return text + "=guard";
        case Argument::Turn:
        case Argument::TurnIfAny:
            return text + "=me:0";
        case Argument::IdAndAbility:
            return text + "=100:when_play:me";
        case Argument::IdAndNumber:
            return text + "=100:1";
        case Argument::Tribe:
            return text + "=lord";
        case Argument::Clan:
            return text + "=elf";
        case Argument::Suffix:
            return text + "_1";
        case Argument::Text:
            return text + "=0";
        default:
            return text + "=1";
    }
}

TEST(SkillText, EveryWordIsReadAndWritten) {
    // Relies on the enum running from 0 to Count_ without gaps. Two words with the same spelling
    // would fail here, because the text could lead back to just one of them.
    for (int i = 0; i < int(Count_); ++i)
        EXPECT_EQ(Str2ContentKeyword(ToStringCustom(ContentKeyword(i))), ContentKeyword(i));
    // Words must match as a whole and in their case: a prefix, a capital letter or one letter too
    // many gives none, not the nearest word.
    for (auto const* unknown : {"_class", "Cost", "", "counts"}) EXPECT_EQ(Str2ContentKeyword(unknown), none);

    // The same columns serve all the keywords. The option fixeduse=1 is there for pp_fixeduse,
    // which is refused without a proper number, as the check after the loop shows.
    for (int i = 0; i < int(SkillKeyword::Count); ++i) {
        auto const& skill =
            SkillDeclaration::Of(ToString(SkillKeyword(i)), "when_play", "character=me", "none", "fixeduse=1", "");
        EXPECT_EQ(skill.Keyword, SkillKeyword(i));
        EXPECT_TRUE(skill.Problems.empty()) << skill.type;
    }
    // A bad number costs the skill its keyword: it becomes none and does not stay a pp_fixeduse
    // without an amount.
    EXPECT_EQ(SkillDeclaration::Of("pp_fixeduse", "when_play", "", "", "fixeduse=x", "").Keyword, SkillKeyword::none);
    TimingMask all;
    for (auto const& row : SkillTimingWords()) {
        auto const& skill = SkillDeclaration::Of("guard", row.word, "", "", "", "");
        // Compares whole masks, so a word that set a second timing besides its own would fail too.
        EXPECT_TRUE(skill.Timings == TimingMask{row.timing}) << row.word;
        all |= skill.Timings;
    }
    EXPECT_TRUE(all.Has(Timing::OnWhenPlayStart));
    // An unknown timing leaves the mask empty, so the skill answers to no event.
    EXPECT_TRUE(SkillDeclaration::Of("guard", "When_play", "", "", "", "").Timings.Empty());
}

// The parser understands a condition, a target and a variable with each word of the tables.
TEST(SkillText, EveryFilterWordIsUnderstood) {
    // Only parses, nothing is run. Each problem is added as a failure with its column and text,
    // and the loops go on, so one run lists all the words that are not understood.
    auto understood = [](std::string const& condition, std::string const& target) {
        auto const& skill = SkillDeclaration::Of("damage", "when_play", condition, target, "", "");
        for (auto const& problem : skill.Problems)
            ADD_FAILURE() << condition << " | " << target << ": " << problem.column << " " << problem.text;
    };
    // The field places is a set of bits, so one row may be tried in several notations. A new
    // notation needs its own line here, or its words go untested.
    for (auto const& row : TargetFilterRows()) {
        auto const word = WithValue(row.word, row.argument);
        if (row.places & NewStyle) understood("me." + word, "op." + word);
        if (row.places & Single) understood("", "{" + std::string(ToStringCustom(row.word)) + "}");
        // Old style names the place alone, so the argument is cut off at "=". A suffix stays,
        // because it has no "=": find() then returns npos and substr() keeps the whole word. Words
        // with a number or a turn are left out here.
        if ((row.places & OldStyle) && row.word != none && row.argument != Argument::Number &&
            row.argument != Argument::Turn)
            understood("target=" + word.substr(0, word.find('=')), "target=" + word.substr(0, word.find('=')));
    }
    for (auto const& row : CardFilterRows()) {
        auto const word = WithValue(row.word, row.argument);
        if (row.places & Kind) understood("card_type=" + word, "card_type=" + word);
        if (row.places & NewStyle) understood("me.inplay." + word, "me.inplay." + word);
        if (row.places & Compared) {
            // A compared word needs an operator and a value. One without an argument gets "=1";
            // the others already bring theirs from WithValue.
            auto const value = row.argument == Argument::None ? word + "=1" : word;
            understood("me.inplay." + value, "me.inplay." + value);
        }
        if (row.places & OldStyle) understood(word, word);
        if (row.places & OldTargetOnly) understood("", word);
        // Tries both operators and both styles at once: "=" in an old-style condition and "!=" in
        // a new-style target.
        if (row.places & AbilityWord) understood("ability=" + word, "me.hand.ability!=" + word);
    }
    for (auto const& row : CheckerRows()) {
        // Word arguments of checkers name a card, so "self" replaces the "guard" of WithValue. The
        // exception is attaching_ability, which does take an ability.
        auto const value = row.argument == Argument::Word && row.word != attaching_ability
                               ? std::string(ToStringCustom(row.word)) + "=self"
                               : WithValue(row.word, row.argument);
        understood(value, "");
    }
    // Parameters are read from a group of cards and need .max to become one number; the
    // environmental words below are asked of the leader and are numbers already.
    for (auto const& row : ParameterFilterRows())
        understood("{me.inplay." + WithValue(row.word, row.argument) + ".max}>0", "");
    for (auto const& row : EnvironmentalFilterRows())
        understood("{me.inplay.class." + WithValue(row.word, row.argument) + "}>0", "");
}

TEST(SkillText, Items) {
    struct Case {
        const char* text;
        ContentKeyword name;
        const char *op, *value, *number;
    };
    // A number after the last "_" is cut off into its own field: last_target_2 gives "last_target"
    // and "2". In last_target_x the ending is no number, so it stays in the value and the number
    // is "0". A word standing alone, such as inplay, leaves the other fields empty, and so does
    // text without a name or an operator.
    for (auto const& c : std::initializer_list<Case>{
             {"cost>=3", cost, ">=", "3", "0"},
             {"inplay", inplay, "", "", ""},
             {"last_target_2", last_target, "", "last_target", "2"},
             {"last_target_x", last_target, "", "last_target_x", "0"},
             {"target=inplay_last_target_1", target, "=", "inplay_last_target", "1"},
             {"fixed_generic_value_initial_1=a=b=c", fixed_generic_value_initial, "", "a=b", "1"},
             {"<-", _ref_prev, "", "", ""},
             {">3", none, "", "", ""},
             {"cost 3", none, "", "", ""},
         }) {
        auto const info = ParseContentInfo(c.text);
        EXPECT_EQ(info.Name, c.name) << c.text;
        EXPECT_EQ(info.Operator, c.op) << c.text;
        EXPECT_EQ(info.ValueStr, c.value) << c.text;
        EXPECT_EQ(info.CusomValue, c.number) << c.text;
    }
    // The two functions respect different brackets. DivideContents keeps "{x&y}" together and
    // finds 2 parts; ParseContentInfos keeps round brackets together but divides inside braces,
    // which makes 3 parts of the same text.
    EXPECT_EQ(DivideContents("{x&y}&z").size(), 2u);
    EXPECT_EQ(ParseContentInfos("a=(b&c)&d").size(), 2u);
    EXPECT_EQ(ParseContentInfos("{x&y}&z").size(), 3u);
    // An empty first half is dropped, so the result may have one element, and its index does not
    // tell which side of "//" it came from.
    EXPECT_EQ(SplitBothSkillText("//x"), std::vector<std::string>{"x"});
    EXPECT_EQ(SplitBothSkillText("a, b//c d"), (std::vector<std::string>{"a,b", "cd"}));
}

TEST(SkillText, Operators) {
    struct Case {
        const char* op;
        bool less, equal, greater;
    };
    // The three columns compare 1, 2 and 3 with 2. Unknown operators are false in all three, so a
    // mistyped condition is not met by accident.
    for (auto const& c : std::initializer_list<Case>{{"=", false, true, false},
                                                     {"!=", true, false, true},
                                                     {"<", true, false, false},
                                                     {"<=", true, true, false},
                                                     {">", false, false, true},
                                                     {">=", false, true, true},
                                                     {">:", false, false, false},
                                                     {"=<", false, false, false},
                                                     {"", false, false, false}}) {
        auto const op = ParseCompare(c.op);
        EXPECT_EQ(Compare(op, 1, 2), c.less) << c.op;
        EXPECT_EQ(Compare(op, 2, 2), c.equal) << c.op;
        EXPECT_EQ(Compare(op, 3, 2), c.greater) << c.op;
    }
    SkillTextProblems problems;
    // The text is divided at the comparison alone: "+" and "%" stay in the left side, and "<=" is
    // taken whole, not as "<" followed by "=1".
    SkillVariableComareFilter const compare("{a}+{b}%2<=1", problems);
    EXPECT_EQ(compare.Lhs, "{a}+{b}%2");
    EXPECT_EQ(compare.Compare, "<=");
    EXPECT_EQ(compare.Rhs, "1");
}

TEST(SkillText, DeeplyNestedConditionsAreRefused) {
    auto const nested = [](int depth) {
        std::string text = "turn_end_stop=me";
        // Each round adds 16 characters, so depth 5000 gives a text of 80,016. It has to come back
        // as a reported problem, without exhausting the stack. The exact limit is left open: 3
        // levels must pass and 5000 must not.
        for (int i = 0; i < depth; ++i) text = "any_condition=(" + text + ")";
        return SkillDeclaration::Of("guard", "when_play", "", "", "", text).Problems.size();
    };
    EXPECT_EQ(nested(3), 0u);
    EXPECT_GT(nested(5000), 0u);
}

// The skills of a card with two forms, empty columns, and an invalid text.
TEST(SkillText, Card) {
    // Commas separate the skills and "//" separates the two forms, in each column alike. The skill
    // column decides how many skills there are, here 4 and 1; shorter columns, such as the timings
    // with two entries, leave the remaining skills without a value.
    CardParameter const card{.CardId = 7,
                             .Skill = "damage, draw@2, heal, damage//damage",
                             .SkillTiming = "when_play,when_destroy",
                             .SkillCondition = "",
                             .SkillTarget = "character=op&target=inplay&card_type=unit,op.inplay//op.inplay",
                             .SkillOption = "damage=2,,healing=1,damage={me.hand.count//damage=3",
                             .SkillPreprocess = "per_turn=1&use_pp=2,<-,use_pp=x",
                             .SkillEffectTime = {"0.5", "-1"}};
    std::vector<std::string> log;
    auto const skills = CreateBuildInfo(card, [&](int id, std::string_view column, std::string_view text) {
        log.push_back(std::to_string(id) + " " + std::string(column) + " " + std::string(text));
    });
    auto const& normal = skills.normalSkillBuildInfos;
    // ASSERT and not EXPECT, because the lines below index into these lists and would read past
    // the end if a skill were missing.
    ASSERT_EQ(normal.size(), 4u);
    ASSERT_EQ(skills.evolveSkillBuildInfos.size(), 1u);
    EXPECT_EQ(normal[1].Declaration->Keyword, SkillKeyword::draw);
    // The "@2" of the skill column is split from the word, so the keyword is still found.
    EXPECT_EQ(normal[1].Declaration->CallCountTextValue, "2");
    EXPECT_TRUE(normal[1].Declaration->Timings == TimingMask{Timing::OnWhenDestroyStart});
    EXPECT_EQ(normal[1].Presentation.effectTime, 0.5f);
    EXPECT_EQ(normal[1].Presentation.icon, "none");
    EXPECT_EQ(normal[0].Declaration->Preprocesses.size(), 2u);
    // "<-" is kept as a reference to the previous skill's preprocess; its text is not copied here.
    EXPECT_TRUE(normal[1].Declaration->Preprocesses[0].IsReferencePrevious);
    EXPECT_EQ(normal[2].Declaration->Keyword, SkillKeyword::none);  // "x" is not a number
    EXPECT_TRUE(normal[2].Declaration->Timings.Empty());
    EXPECT_EQ(normal[3].Declaration->Keyword, SkillKeyword::none);  // a brace is missing
    EXPECT_EQ(skills.evolveSkillBuildInfos[0].Declaration->Options.GetOption(damage), "3");
    // One line for each broken skill, in the order of the skills: the third fails in its
    // preprocess, the fourth in its option. The callback gets the column's name, so a faulty card
    // can be found in the data.
    EXPECT_EQ(log, (std::vector<std::string>{"7 skill_preprocess x", "7 skill_option damage={me.hand.count"}));

    auto const& attached = SkillDeclaration::Of("(skill:powerup)(timing:self_turn_end)(option:add_life=(1))");
    EXPECT_EQ(attached.Keyword, SkillKeyword::powerup);
    EXPECT_EQ(attached.Options.GetOption(add_life), "(1)");
    // Brackets are part of the value, so "(1)" is an expression to be worked out later and not a
    // plain number.
    EXPECT_FALSE(attached.Options.GetInfoByName(add_life)->Number.IsNumber());
    EXPECT_TRUE(SkillDeclaration::Of("(skill:heal)(option:healing=1:HAND_COUNT)").UsesOptionVariables);
    auto const& giver = SkillDeclaration::Of(
        "(skill:attach_skill)(option:skill=(skill:damage)(target:op.inplay.unti)(effect_time:2)(skill_voice:a_1))");
    // The inner skill is parsed together with its giver, effect time and voice included. ASSERT
    // protects the pointer used below.
    ASSERT_TRUE(giver.Attached);
    EXPECT_EQ(giver.Attached->Declaration->Keyword, SkillKeyword::damage);
    EXPECT_EQ(giver.Attached->Presentation.effectTime, 2);
    EXPECT_EQ(giver.Attached->Presentation.voice, "a_1");
    // A problem in the inner text is reported by the giver, with the inner target as its text. The
    // inner skill still keeps its keyword.
    ASSERT_EQ(giver.Problems.size(), 1u);
    EXPECT_EQ(giver.Problems[0].text, "op.inplay.unti");
    // Compares addresses: the bracketed text and the six columns lead to one shared declaration,
    // with missing parts read as "none". A declaration may therefore belong to many skills and
    // must not be changed for one of them.
    EXPECT_EQ(&attached, &SkillDeclaration::Of("powerup", "self_turn_end", "none", "none", "add_life=(1)", "none"));
}
}  // namespace
}  // namespace battle
