/*
 * Checks what the static player data reports about goods, ranks, leader levels, pictures and
 * names. The fixture fills the shared PlayerRecords directly and stands in as the source of
 * pictures, so a test decides when a load finishes by calling the stored callback. Records and
 * pictures are global, which is why the fixture resets them both before and after each test.
 */
#include <gtest/gtest.h>

#include "engine/assets/asset.h"
#include "engine/core/log.h"
#include "framework/util/system_text.h"
#include "masterdata/master.h"
#include "masterdata/player_records.h"
#include "masterdata/player_static_data.h"

using namespace quivel;
using Player = PlayerStaticData;

namespace {
// As the picture source it records what was asked of it: loads holds callbacks that have not run
// yet, loaded the paths read as textures, and released the paths given back.
struct Players : testing::Test, IPlayerPictures {
    Players() {
        records = {};
        records.IsLoaded = true;
        // Just these two formats get a rank entry. The Ranks test relies on that when it expects
        // an exception for Sealed.
        for (auto format : {Format::Rotation, Format::Unlimited}) records.userRank[format] = {};
        Player::UsePictures(this);
        Player::Clear();
    }
    ~Players() override {
        Player::Clear();
        // The fixture is about to be destroyed, so the static class must not keep a pointer to it.
        Player::UsePictures(nullptr);
        records = {};
    }
    std::string PathOf(Kind kind, int size, std::string_view name, bool isFetch) override {
        // Builds a short readable path: kind 0, a nonzero size and name 6 give "0M/6" when
        // fetching and "0M6" otherwise. The slash lets the tests tell the two uses apart.
        return std::to_string(int(kind)) + (size ? "M" : "S") + (isFetch ? "/" : "") + std::string(name);
    }
    void LoadAssetGroup(const std::vector<std::string>&, std::function<void()> loaded) override {
        // Keeps the callback instead of running it, so that answers can arrive late or after the
        // player has moved on.
        loads.push_back(std::move(loaded));
    }
    void RemoveAssetGroup(const std::vector<std::string>& paths) override {
        released.insert(released.end(), paths.begin(), paths.end());
    }
    engine::Ref<engine::Texture> LoadTexture(std::string_view path) override {
        loaded.emplace_back(path);
        return {};
    }
    PlayerRecords& records = PlayerRecords::Current();
    std::vector<std::function<void()>> loads;
    std::vector<std::string> released, loaded;
};
}  // namespace

TEST_F(Players, GoodsAreAmountsNotDifferences) {
    std::vector<int> told;
    auto const token =
        Player::OnGoodsChanged().Follow([&](UserGoods::Type, std::int64_t, int num) { told.push_back(num); });
    EXPECT_EQ(Player::GetItemNum(1000), 0);
    // The reader must accept types and ids as numbers, as strings and even as 0.0.
    Player::UpdateHaveUserGoodsNumByJsonData(R"([{"reward_type": 4, "reward_id": "1000", "reward_num": 5},
                                                 {"reward_type": "2", "reward_id": 0.0, "reward_num": 300},
                                                 {"reward_type": 15, "reward_id": 12, "reward_num": 1}])");
    // Crystals were 300 a moment ago. The result is 100 and not 400, because each update states
    // the new amount, and followers are told that amount too.
    Player::UpdateHaveUserGoodsNum(UserGoods::Type::Crystal, 0, 100);
    EXPECT_EQ(Player::UserOrbNum(), 5);
    EXPECT_EQ(Player::GetHaveUserGoods(UserGoods::Type::Crystal, 0), 100);
    EXPECT_EQ(Player::GetHaveUserGoods(UserGoods::Type::Sleeve, 0), 0);
    EXPECT_EQ(records.AcquiredMyPageBGList, std::vector<std::string>{"12"});
    EXPECT_EQ(told, (std::vector{5, 300, 1, 100}));
}

// The three ranks end at 100, 200 and 300 points in total, each being 100 points wide.
TEST_F(Players, Ranks) {
    for (int id = 1; id <= 3; ++id)
        records.RankInfoList.push_back({.RankId = id, .necessary_point = 100, .accumulate_point = id * 100});
    auto &rotation = records.userRank[Format::Rotation], &unlimited = records.userRank[Format::Unlimited];
    rotation.rank = unlimited.rank = 2;
    rotation.battle_point = unlimited.battle_point = 130;
    // Both formats have the same rank and points here, and the tie goes to Unlimited.
    EXPECT_EQ(Player::HighRankFormat(), Format::Unlimited);
    EXPECT_EQ(Player::UserRank(Format::PreRotation), 2);
    // Rank 2 runs from 100 to 200 points, so 130 points are 30 into the rank and 70 short of the
    // next.
    EXPECT_EQ(Player::UserBattlePointEachRank(Format::Rotation), 30);
    EXPECT_EQ(Player::UserNextRankExp(Format::Rotation), 70);
    rotation.battle_point = 900;
    // 900 points lie far beyond the 200 where rank 2 ends. The missing amount stops at 0 instead
    // of turning negative.
    EXPECT_EQ(Player::UserNextRankExp(Format::Rotation), 0);
    EXPECT_EQ(Player::HighRankFormat(), Format::Rotation);
    EXPECT_FALSE(Player::IsMaxRank(Format::Rotation));
    // The number 2 has only bit 1 set. Match 33 reads the same bit as match 1, as the position
    // wraps around after 32.
    rotation.user_promotion_match.battle_result = 2;
    EXPECT_TRUE(Player::UserPromotionIsWin(Format::Rotation, 33) && Player::UserPromotionIsWin(Format::Rotation, 1));
    EXPECT_THROW(Player::UserRank(Format::Sealed), std::invalid_argument);
}

TEST_F(Players, LevelsOfLeaders) {
    // Each row holds a level, the points needed within it and the total at its end. Level 3 spans
    // 100 to 200, so 150 points are 50 in, 50 short and half way. The -1 marks the last level,
    // which needs nothing more and shows a full bar.
    records.classCharaExpList = {{1, 50, 50}, {2, 50, 100}, {3, 100, 200}, {4, -1, 200}};
    auto const exps = CharacterExps::GetClassCharacterExps(3, 150);
    EXPECT_EQ(std::tie(exps.ExpInCurrentLv, exps.ExpRequiredInLvUp, exps.ExpRatioInCurrentLv),
              std::make_tuple(50, 50, 0.5f));
    auto const last = CharacterExps::GetClassCharacterExps(4, 500);
    EXPECT_EQ(std::tie(last.ExpRequiredInLvUp, last.ExpRatioInCurrentLv), std::make_tuple(0, 1.0f));
}

TEST_F(Players, PicturesComeToAllWhoAsked) {
    int shown = 0;
    auto const show = [&](engine::Ref<engine::Texture>) { ++shown; };
    Player::SetUserEmblemID(5);
    // The same id again starts no second load, which is why only two loads are expected after
    // three calls.
    Player::SetUserEmblemID(5);
    Player::UserEmblemTexture().AttachTexture(show, 0);
    Player::SetUserEmblemID(6);  // before the first texture has arrived
    ASSERT_EQ(loads.size(), 2u);
    Player::UserEmblemTexture().AttachTexture(show, 1);
    // The answer for emblem 5 comes after the player has switched to 6, so it must not reach
    // anyone who waits.
    loads[0]();
    EXPECT_EQ(shown, 0);
    loads[1]();
    // Both requests are served by the load for emblem 6, including the one made while 5 was still
    // current.
    EXPECT_EQ(shown, 2);
    EXPECT_EQ(loaded, (std::vector<std::string>{"0S/6", "0M/6"}));
    // Emblem 0, which was set after Clear, and then emblem 5 are given back in both sizes.
    EXPECT_EQ(released, (std::vector<std::string>{"0S0", "0M0", "0S5", "0M5"}));
    // The texture is already there, so the callback runs at once without another load.
    Player::UserEmblemTexture().AttachTexture(show, 1);
    EXPECT_EQ(shown, 3);

    Player::SetUserCountryCode("JPN");
    // An empty country code has no picture to load, so the count rises by just one for both calls.
    Player::SetUserCountryCode("");
    EXPECT_EQ(loads.size(), 3u);
    Player::Clear();
    loads[2]();  // nobody waits for it any more, so nothing happens
    EXPECT_EQ(loaded.size(), 2u);
}

TEST_F(Players, NamesOfGoods) {
    auto& texts = SystemText::Current().TextDictionary;
    texts.Set("Common_0205", "ether");
    texts.Set("Common_0203", "a sleeve");
    EXPECT_EQ(UserGoods(UserGoods::Type::RedEther, 0).Name(), "ether");
    EXPECT_EQ(UserGoods(UserGoods::Type::Sleeve, 5).Name(), "a sleeve");
    // Even with an id, these types give an empty name here instead of failing.
    for (auto type :
         {UserGoods::Type::FreeGachaCount, UserGoods::Type::Skin, UserGoods::Type::Card, UserGoods::Type::MyPageBG})
        EXPECT_EQ(UserGoods(type, 5).Name(), "");
    EXPECT_EQ(UserGoods(UserGoods::Type::Item, 5).Thumbnail(), "");
    EXPECT_EQ(UserGoods(UserGoods::Type::Sleeve, 3000011).GetUserGoodsIndividualImageName(),
              "thumbnail_sleeve_3000011");
    SystemText::SetCurrent(nullptr);
}
