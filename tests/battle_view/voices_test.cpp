// Which line a follower says when it's played or summoned.
#include "battle/view/notices/voices.h"

#include "battle/skill_board.h"

namespace battle {
// A follower gets a power whose condition compares a number of its own with the turn, and the
// index of its voice line must depend on the power's name and the turn. The table gives the line
// for being played and for being put into play otherwise, where 0 means that there's no special
// line.
TEST(Voices, APowerOfLaterTurnsHasItsOwnLines) {
    auto const power = [](std::string_view name) {
        auto card = Follower(1, 1);
        card.skills = {S("draw", "when_play", "character=me&target=deck&card_type=all", "none", "",
                         "character=me&{self." + std::string(name) + "}<={me.inplay.class.turn}")};
        return card;
    };
    struct {
        const char* power;
        // Troupe flare has no line on turn 9 but has one on turn 10. The greater lance uses the
        // lesser one's lines, 11 and 15, until turn 14 and its own from turn 15.
        int turn, played, put;
    } const cases[] = {{"troupe_flare_count", 9, 0, 0},
                       {"troupe_flare_count", 10, 1, 5},
                       // below 15, it speaks like the lesser one
                       {"aero_lance_count", 10, 11, 15},
                       {"super_aero_lance_count", 14, 11, 15},
                       {"super_aero_lance_count", 15, 21, 25},
                       {"life", 15, 0, 0}};
    for (auto& c : cases) {
        auto board = Board().Mine({power(c.power)});
        board.Me().Turn = c.turn;
        EXPECT_EQ(ReadOnlyVoiceInfo::GetPowerVoiceIndex(board.My(0), true, false), c.played) << c.power << c.turn;
        EXPECT_EQ(ReadOnlyVoiceInfo::GetPowerVoiceIndex(board.My(0), false, false), c.put) << c.power << c.turn;
        // With short effects the line is the next one, such as 12 for 11, but 0 stays 0 because
        // there's no line to replace.
        EXPECT_EQ(ReadOnlyVoiceInfo::GetPowerVoiceIndex(board.My(0), true, true), c.played ? c.played + 1 : 0)
            << "with short effects";
    }
}
}  // namespace battle
