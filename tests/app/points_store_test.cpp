// On computers, crystals are paid with an account's points.
#include <gtest/gtest.h>

#include "masterdata/player_static_data.h"
#include "net/payment/payment_base.h"
#include "played_game.h"

namespace quivel {
// Buys a pack of 60 crystals with account points by touch and compares the player's crystal count
// after each try. All three tries share one device, player and account, so each starts from the
// balance the one before it left. The switch to points is a static member, so it is set before the
// first script and taken back at the end, or later tests in the same process would pay with points
// too.
TEST(PointsStore, TakesTheShownPriceOnce) {
    constexpr const char *toCrystals =
                             "tap BuyCrystalButton\nsee Crystals of the Week\npause 0.5\ntap button2\npause 1\n",
                         *birth =
                             "see up to ¥5,000\ntap input\nwrite 199004\npause 0.3\ntap button1\nsee April 1990\n"
                             "pause 0.5\ntap button1\nsee has been saved\npause 0.5\ntap button1\npause 0.5\n",
                         *buy = "see Price: 160 pt\ntap buyCrystals\nsee Buy 60\npause 0.5\ntap button1\n";
    FullDevice const device;
    Played game(device.path);
    PaymentBase::takesPoints = true;
    ASSERT_EQ(
        game.Play(std::string(FirstWayHome) + toCrystals + birth + buy +
                  "see 160 points\nsee points: 10,000\npause 0.5\ntap button1\nsee You have bought 60\npause 0.5\n"
                  "tap button1\npause 0.5\n"),
        "");
    // The pack adds 60, so the count stood at 3000 before.
    EXPECT_EQ(PlayerStaticData::UserCrystalCount(), 3060);

    // The response is lost. After a return to the title, the game loads the current amount.
    game.Admin("faults", R"({"match": "payment_pc/finish", "kind": "cut"})");
    // 10,000 - 160 = 9,840, so the first purchase took its price exactly once.
    ASSERT_EQ(
        game.Play(std::string(buy) + "see points: 9,840\npause 0.5\ntap button1\nsee Title\npause 0.5\ntap button1\n"
                                     "wait Title\npause 1\ntap BtnTouchStart\nwait MyPage\npause 1\n"),
        "");
    // 3060 + 60 = 3120: the purchase counts although its response never arrived.
    EXPECT_EQ(PlayerStaticData::UserCrystalCount(), 3120);

    auto const account = "player " + std::to_string(PlayerStaticData::UserViewerID());
    // One point less than the price of 160, the highest balance that can't pay.
    game.Admin("store_points", R"({"points": 159, "account": ")" + account + "\"}");
    EXPECT_EQ(game.Play(std::string(toCrystals) + buy + "see points: 159\npause 0.5\ntap button2\npause 0.5\n"), "");
    EXPECT_EQ(PlayerStaticData::UserCrystalCount(), 3120);
    PaymentBase::takesPoints = false;
}
}  // namespace quivel
