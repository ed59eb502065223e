// The class panel beside each leader: its colors and places, and the tokens that an amulet announces.
#include <gtest/gtest.h>

#include "battle/skill_board.h"
#include "battle/view/classinfo/class_infomation_ui.h"

namespace battle {
using Info = ClassInfomationUIBase;

TEST(ClassInfomation, AFullHandWarns) {
    // The colors are samples taken from the function itself, so the test fixes which counts share
    // a color, not the color values. A count of 10 must be white again, like 0.
    auto const red = Info::GetHandCardCountColor(9), amber = Info::GetHandCardCountColor(7),
               white = Info::GetHandCardCountColor(0);
    for (auto const& [count, color] : {std::pair{6, white}, {7, amber}, {8, amber}, {9, red}, {10, white}})
        EXPECT_EQ(Info::GetHandCardCountColor(count), color) << count;
    // Without these two checks, a function that gives one color for every count would pass.
    EXPECT_NE(red, amber);
    EXPECT_NE(amber, white);
}
TEST(ClassInfomation, PanelsOfOneSideStandApart) {
    // Only the distance is checked, so both panels may be moved together.
    EXPECT_FLOAT_EQ(Info::GetClassInfomationPosition({2, 2}).y - Info::GetClassInfomationPosition({1, 2}).y, 20);
}
TEST(ClassInfomation, AnAmuletAnnouncesItsTokens) {
    auto const summons = [](const char* timing, const char* ids) {
        return S("summon_token", timing, "none", std::string("summon_token=") + ids);
    };
    auto const idsOf = [](std::string skills) {
        auto board = Board().Mine({Amulet().Skill(std::move(skills))});
        return GetLastWordSummonCard(board.My(0));
    };
    // The ids keep their order, and a token that is summoned twice is listed twice.
    EXPECT_EQ(idsOf(summons("when_destroy", "900011010:900011010:900021020")),
              (std::vector{900011010, 900011010, 900021020}));
    // A token summoned at another time than the amulet's destruction isn't announced.
    EXPECT_EQ(idsOf(summons("when_play", "900011010")), std::vector<int>{});
}
}  // namespace battle
