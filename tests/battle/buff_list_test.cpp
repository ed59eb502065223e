// The list of changes in a card's panel, such as +2/+0 or a shield.
#include "battle/log/buff_list.h"

#include "battle/skill_board.h"

namespace battle {
// Shortens each text id to what follows its first twelve characters and appends the values, so a
// change in strength reads "40 +2 +0". A shorter id would make substr throw.
static std::string LinesOf(const BattleCardBase& card) {
    return GetBuffDetailText(card, GetBuffDetailLabel(card), [](std::string_view id, quivel::TextValues values) {
        std::string text(id.substr(12));  // the last digits of the text's id
        for (auto const& value : values) text += " " + value.Text().value_or("");
        return text;
    });
}
TEST(BuffList, SumsUpWhatSkillsHaveGiven) {
    // The skills work on the own followers in play, so playing the giver changes the card that
    // My(0) refers to.
    auto const toMine = [](std::string_view skill, std::string_view option = "none") {
        return S(skill, "when_play", "me.inplay_other_self.unit", option);
    };
    struct Case {
        const char* name;
        std::vector<std::string> skills;
        std::size_t entries;
        const char* lines;
    } const cases[] = {
        {"nothing", {}, 0, ""},
        {"strength", {toMine("powerup", "add_offense=2")}, 1, "40 +2 +0"},
        {"up and down again", {toMine("powerup", "add_offense=1"), toMine("power_down", "gain_offense=1")}, 1, ""},
        {"abilities by one card are one entry",
         {toMine("quick"), toMine("killer"), toMine("ignore_guard")},
         1,
         "11\n09\n08"},
        {"cuts are added up", {toMine("damage_cut", "cut_amount=1"), toMine("damage_cut", "cut_amount=2")}, 1, "78 -3"},
        {"a cap", {toMine("damage_cut", "cut_clipping=3")}, 1, "81 4 3"},
        {"shields by kind", {toMine("shield"), toMine("shield", "type=spell")}, 1, "74\n77"},
    };
    for (auto const& c : cases) {
        SCOPED_TRACE(c.name);
        auto board = Board().Mine({Follower(2, 2)}).Deck(5);
        auto giver = Spell();
        // All skills of a case go on a single card, which is why three abilities still count as
        // one entry. Skill returns a copy, so the result has to be assigned back.
        for (auto const& skill : c.skills) giver = giver.Skill(skill);
        board.Hand({giver});
        Play(board);
        // Entries and lines are checked apart, because they can differ. In "up and down again", +1
        // and -1 cancel out and leave no line, but the card that caused them is still listed.
        EXPECT_EQ(GetDistinctBuffList(board.My(0)).size(), c.entries);
        EXPECT_EQ(LinesOf(board.My(0)), c.lines);
    }
    auto board = Board().Mine({Follower(2, 2)}).Deck(5);  // two cards give two entries
    auto const giver = Spell().Skill(toMine("powerup", "add_life=1"));
    // The two givers look alike but are registered separately and get different ids.
    board.Hand({giver, giver});
    Play(board), Play(board);
    EXPECT_EQ(GetDistinctBuffList(board.My(0)).size(), 2u);
    // The text adds up over both cards: two entries of +1 life make a single line with +2.
    EXPECT_EQ(LinesOf(board.My(0)), "40 +0 +2");
}
}  // namespace battle
