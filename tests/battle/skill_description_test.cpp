// Card texts that show current numbers and change their words during a battle.
#include "battle/skill/text/skill_description.h"

#include <gtest/gtest.h>

#include "battle/model/card/card_creator.h"
#include "board.h"
#include "masterdata/single_player.h"

namespace battle {
namespace {
constexpr std::string_view Hand = "{me.hand.count}";  // 3 in these battles
std::string Filled(std::string text) {                // replaces "#" with `Hand`
    for (auto at = text.find('#'); at != text.npos; at = text.find('#')) text.replace(at, 1, Hand);
    return text;
}
}  // namespace

TEST(SkillDescription, ShowsCurrentOrPrintedNumbers) {
    auto board = Board().Hand({Follower(1, 1), Spell(), Spell()}).Mine({Follower(2, 2)});
    Happened const nothing;
    SkillFilterVariable const call(board.Me(), board.My(0), nothing);
    struct Case {
        const char *text, *inBattle, *printed;
        std::vector<int> values;
    };
    Case const cases[] = {
        {"", "", "", {}},
        {"Guard\\nDrain", "Guard\nDrain", "Guard\nDrain", {}},
        {"Deal <<#+1>> damage, then <<2>>.", "Deal 4 damage, then 2.", "Deal 1 damage, then 2.", {4, 2}},
        {"<<#&limit_upper_count=2>>", "2", "0", {2}},
        {"<<{self.white_ritual_stack}*2>>", "0", "2", {0}},
        // the color is shown while the number differs from the printed one
        {"[ff00aa]gain <<#>> life[-]. <<4>>", "[ff00aa]gain 3 life[-]. 4", "gain 0 life. 4", {3, 4}},
        {"<<4>> [ff00aa]<<5>>[-]", "4 5", "4 5", {4, 5}},
        // old conditions check for a value other than 0; new ones compare, and are false outside of battles
        {"<<#?changed?same>>", "changed", "same", {1}},
        {"<<#+1?same?changed>>", "changed", "same", {0}},
        {"<<#&0|1?a?b>> <<#|#?a?b>>", "b a", "b b", {0, 1}},
        {"<<$#>2?many?few>>, <<$#>3|#=3&#<9?a?b>>", "many, a", "few, b", {1, 1}},
        {"<<$(divergence_id=7)?seven?other>>", "seven", "other", {1}},
        {"<<$#>2?draw <<#>>?draw none>>.", "draw 3.", "draw none.", {1, 3}},
        {"<<$#>2?x?y>> <<$#>2?x?y>>", "x x", "y y", {1}},  // appears twice, but is evaluated once
        // with a plural in the text, all numbers are in braces and become its arguments
        {"{<<2>>}: {<<#>>@card@cards}", "2: 3 cards", "2: 0 cards", {2, 3}},
    };
    for (auto const& c : cases) {
        auto const text = Filled(c.text);
        std::vector<int> values;
        EXPECT_EQ(ConvertSkillDescriptionText(text, {.Call = &call, .DivergenceId = "7", .ValueList = &values}),
                  c.inBattle)
            << text;
        EXPECT_EQ(values, c.values) << text;
        EXPECT_EQ(ConvertSkillDescriptionText(text), c.printed) << text;
    }

    // A replay shows the recorded numbers. If one is missing, it shows the printed one.
    board->IsReplayBattle = true;
    std::vector<int> const recorded{8, 0};
    EXPECT_EQ(ConvertSkillDescriptionText(Filled("<<#>> <<#?a?b>> <<#>>"), {.Call = &call, .Recorded = &recorded}),
              "8 b 0");
}

TEST(SkillDescription, NeverEnds) {
    std::string many;
    for (int i = 0; i < 30; ++i) many += "<<1>>";
    EXPECT_EQ(ConvertSkillDescriptionText(many).substr(0, 22), std::string(20, '1') + "<<");
    EXPECT_FALSE(ConvertSkillDescriptionText("<<a?b>> <<a?b?c?d>>").empty());
    for (auto const* broken : {"<<", "<<>>", "<<1", "1>>", "<<<<1>>", "[a]<<1>>", "{<<1>>@"})
        ConvertSkillDescriptionText(broken);
}

TEST(SkillDescription, RevealsNoHiddenCards) {
    auto card = Follower(1, 1);
    static std::string const text = Filled("<<#>>"), evolved = "Evolved: " + text;
    card.row.SkillDescriptionId = text;  // a text that isn't in the table is used as it is
    card.row.EvoSkillDescriptionId = evolved;
    auto telling = card;  // of its own hand
    static std::string const both = Filled("<<1>> <<$#>0?<<{me.inplay.class.count}*#>>?some>>");
    telling.row.SkillDescriptionId = both;
    auto board = Board().Hand({card, Spell()}).FoesHand({card, Spell()}).Foes({card, telling}).Mine({telling});
    SideLogInfo const line;
    EXPECT_EQ(GetCardSkillDescription(board.InHand(0), &line), "2");
    EXPECT_EQ(GetCardSkillDescription(board.Foe().HandCardList[0], &line), "0");
    EXPECT_EQ(GetCardSkillDescription(board.Their(0), &line), "2");
    EXPECT_EQ(GetCardSkillDescription(board.Their(0), &line, true), "Evolved: 2");
    EXPECT_EQ(GetCardSkillDescription(board.My(0), &line), "1 2");
    EXPECT_EQ(GetCardSkillDescription(board.Their(1), &line), "1 some");
    EXPECT_EQ(SkillDescription(board.InHand(0), {.IsSkipOption = true}), "0");
    EXPECT_FALSE(board.Context().SideLogSkill);

    quivel::BossRushSpecialSkill const special{.SkillDescText = "Special: " + text};
    int const id = board.My(0).CardId();
    EXPECT_EQ(SkillDescription(*CreateSpecialSkillCard(board.Me(), id, special)), "Special: 2");
    EXPECT_EQ(EvoSkillDescription(*CreateSpecialSkillCard(board.Me(), id, special)), "");
}
}  // namespace battle
