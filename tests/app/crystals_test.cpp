// Crystals for money. Whatever breaks off, each order that was paid is credited once.
#include <gtest/gtest.h>

#include <random>

#include "masterdata/player_static_data.h"
#include "played_game.h"

namespace quivel {
using engine::Json;

constexpr const char* ToCrystals = "tap BuyCrystalButton\nsee Buy Crystals\nsee 250 Crystals\npause 0.5\n";
constexpr const char* Buy = "tap buyCrystals\nsee Buy 60\npause 0.5\ntap button1\n";

TEST(Crystals, AreBoughtAndCountAtOnce) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    int const before = PlayerStaticData::UserCrystalCount();
    ASSERT_EQ(game.Play("tap BuyCrystalButton\nsee Your Month of Birth\npause 0.5\ntap input\nwrite 199004\npause 0.3\n"
                        "tap button1\nsee 1990/04\npause 0.5\ntap button1\nsee has been saved\npause 0.5\ntap button1\n"
                        "see 250 Crystals\npause 0.5\n"),
              "");
    EXPECT_EQ(game.Play(std::string(Buy) + "see You have bought 60\n"), "");
    EXPECT_EQ(PlayerStaticData::UserCrystalCount(), before + 60);
    EXPECT_EQ(Json::Parse(game.Admin("store", ""))[0]["state"].ToText(), "consumed");
}
}  // namespace quivel
