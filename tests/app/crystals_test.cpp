// Crystals for money. Whatever breaks off, each order that was paid is credited once.
#include <gtest/gtest.h>

#include "masterdata/player_static_data.h"
#include "net/requests/shop/special_crystal.h"
#include "played_game.h"

namespace quivel {
constexpr const char* Buy = "tap buyCrystals\nsee Buy 60\npause 0.5\ntap button1\n";

TEST(Crystals, AreBoughtAndCountAtOnce) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    int const before = PlayerStaticData::UserCrystalCount();
    ASSERT_EQ(game.Play("tap BuyCrystalButton\nsee This Week Only\npause 0.5\ntap button2\nsee Your Month of Birth\n"
                        "pause 0.5\ntap input\nwrite 199004\npause 0.3\ntap button1\nsee 1990/04\npause 0.5\n"
                        "tap button1\nsee has been saved\npause 0.5\ntap button1\nsee 250 Crystals\npause 0.5\n"),
              "");
    ASSERT_EQ(game.Play(std::string(Buy) + "see You have bought 60\npause 0.5\ntap button1\npause 0.5\n"), "");
    EXPECT_EQ(PlayerStaticData::UserCrystalCount(), before + 60);

    // An offer that lasts for a while; another one is a page further.
    EXPECT_EQ(game.Play("tap CloseButton\npause 1\ntap BuyCrystalButton\nsee This Week Only\nsee 2 left\npause 0.5\n"
                        "tap nextButton\nsee Crystals of the Moon\ntap prevButton\nsee This Week Only\npause 0.3\n"
                        "tap button1\nsee 400 Crystals is yours\n"),
              "");
    EXPECT_EQ(PlayerStaticData::UserCrystalCount(), before + 460);
    EXPECT_EQ(Data::SpecialCrystals->offers.at(0).AvailablePurchaseCount, 1);
}
}  // namespace quivel
