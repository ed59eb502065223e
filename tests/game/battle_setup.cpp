#include "game/player/data_mgr.h"
#include "game_world.h"

namespace quivel {
using Type = DataMgr::BattleType;

TEST_F(GameTest, ABattleIsSetUp) {
    auto& data = game->GetDataMgr();
    EXPECT_EQ(data.GetEnemyCharaId(), 1);
    EXPECT_EQ(data.GetStoryBgmID(), "NONE");
    data.SetDeckMaxCount(30, true);
    for (int nothing : {0, -1}) data.SetDeckMaxCount(nothing, true);
    EXPECT_EQ(data.GetDeckMaxCount(true), 30);
    data.SetEnemySubClassID(4);
    data.SetEnemyCharaId(3);
    int subClass = 0;
    EXPECT_FALSE(data.TryGetEnemySubClassId(subClass));
    EXPECT_TRUE(data.GetEnemyEmotionData().empty()) << "an unknown opponent has nothing to say";

    data.m_BattleType = Type::Story;
    data.StoryEnemyClassId = 5, data.PuzzleEnemyClass = 6;
    EXPECT_EQ(data.GetEnemyClassId(), 5);
    game->IsPuzzleQuest = true;
    EXPECT_EQ(data.GetEnemyClassId(), 6);

    struct {
        Type type;
        Format format;
        bool isRoom, showsBestRank, hasFormat;
    } const cases[] = {{Type::RankBattle, Format::MyRotation, false, true, false},
                       {Type::RankBattle, Format::Unlimited, false, false, true},
                       {Type::FreeBattle, Format::PreRotation, false, false, false},
                       {Type::Sealed, Format::Unlimited, false, true, false},
                       {Type::TwoPickBackdraft, Format::Rotation, true, true, false}};
    for (auto& c : cases) {
        data.m_BattleType = c.type;
        PlayerState::Current().CurrentFormat = c.format;
        EXPECT_EQ(data.IsRoomBattleType(), c.isRoom) << int(c.type);
        EXPECT_EQ(data.IsDipslayHighRankFormat(), c.showsBestRank) << int(c.type);
        EXPECT_EQ(data.IsFormatEnableBattleType(), c.hasFormat) << int(c.type);
    }
}

TEST(SpecialBattles, AreReadFromTheirTexts) {
    using Ids = std::map<int, int>;
    EXPECT_EQ(DataMgr::ParseIdOverrideText("100=200,300=400"), (Ids{{100, 200}, {101, 201}, {300, 400}, {301, 401}}));
    EXPECT_FALSE(DataMgr::ParseIdOverrideText(""));
    for (auto* broken : {"100", "a=1", "1=2,2=3"}) EXPECT_ANY_THROW(DataMgr::ParseIdOverrideText(broken)) << broken;
    EXPECT_EQ(DataMgr::SplitSpecialBattleDataPair("5=a,6,7=b=c,5=d"), (std::map<int, std::string>{{5, "d"}}));
    battle::BattleMode mode;
    DataMgr data(mode);
    data.SetSpecialBattleSetting({.PlayerAttachSkillText = "a,b"}, true);
    EXPECT_ANY_THROW(data.SetSpecialBattleSetting({.IdOverrideInBattleLogText = "x"}, false));
    EXPECT_EQ(data.SpecialBattleSettingInfo->PlayerAttachSkills.size(), 2u);
    EXPECT_EQ(data.SpecialBattleSettingInfo->EnemyAttachSkills, std::vector<std::string>{""});
    EXPECT_TRUE(data.SkipStorySpecialBatlleResult);
}

TEST(BattleModes, SayWhoDecidesSkills) {
    struct {
        battle::BattleMode mode;
        bool mine, theirs;
    } const cases[] = {{{}, false, false},
                       {{.IsNetworkBattle = true}, false, true},
                       {{.IsNetworkBattle = true, .IsAINetwork = true}, false, false},
                       {{.IsNetworkBattle = true, .IsWatchBattle = true}, true, true},
                       {{.IsWatchBattle = true, .IsReplayBattle = true}, false, true}};
    for (auto& c : cases) {
        EXPECT_EQ(c.mode.IsUseUnapprovedList(true), c.mine);
        EXPECT_EQ(c.mode.IsUseUnapprovedList(false), c.theirs);
    }
}
}  // namespace quivel
