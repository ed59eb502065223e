// The file format of recorded battles.
#include "battle/record/replay_format.h"

#include <gtest/gtest.h>

#include "engine/data/json.h"

namespace battle {
TEST(ReplayFormat, ReadsWhatItWrote) {
    ReplayReceiveData play;
    play.Operation = ReplayOperationType::Play;
    play.isSelf = true;
    play.CardNameList = {"p3", "e12"};
    play.IsCostUpList = {true, false};
    play.CardInfo.emplace();
    play.CardInfo->Id = 100111010;
    play.CardInfo->SkillDescriptionValueList.emplace();  // an empty list is stored, too
    play.CardInfo->BuffDetail.emplace().Buffs.push_back({.CardName = "p1", .CardId = 5, .IsPlayer = true});
    play.EffectInfo = EffectInfo{.EffectPath = "stt_act_up_1", .EffectTime = 0.5f};
    play.PlayerBattleInfo = BattleInfoValues{{3, 7}};
    // The second group is empty and must keep its place when read back.
    std::vector<OperationGroup> const groups = {{{}, play}, {}};

    auto const json = engine::Json::Parse(ToJson(groups).Dump());
    // An untouched record writes only its operation under key 0. Fields that were never set leave
    // no key.
    EXPECT_EQ(json[0][0].Dump(), R"({"0":255})");
    std::vector<OperationGroup> read;
    Read(json, read);
    EXPECT_EQ(read, groups);

    TurnStartInfo turn;
    turn.Enemy.HandCard.resize(2);
    turn.Enemy.HandCard[1].WhiteRitualCount = 0;
    std::vector<TurnStartInfo> turns;
    Read(ToJson(std::vector{turn}), turns);
    EXPECT_EQ(turns, std::vector{turn});
}

TEST(ReplayFormat, ReadsWhatOthersWrote) {
    std::vector<OperationGroup> groups;
    // Numbers may come as strings, and decimals with a comma. Entries of the wrong type don't stop
    // the reading: the 5 still counts as the third record and the 7 as the second group, so the
    // positions of the others stay right.
    auto const json = R"([[{"0":11,"1":2,"8":"7","62":{"31":"x","36":"0,5"}},{"0":9,"63":[3,"no",1],"5":4},5],7])";
    Read(engine::Json::Parse(json), groups);
    ASSERT_EQ(groups.size(), 2u);
    ASSERT_EQ(groups[0].size(), 3u);
    auto& play = groups[0][0];
    EXPECT_EQ(play.Operation, ReplayOperationType::Play);
    EXPECT_FALSE(play.isSelf);  // only 1 means true
    EXPECT_EQ(play.CardIndex, 7);
    EXPECT_EQ(play.EffectInfo->EffectTime, 0.5f);
    EXPECT_EQ(groups[0][1].Operation, ReplayOperationType::Draw);
    // Only the outermost value has to be a list; anything else there is an error.
    EXPECT_THROW(Read(engine::Json(3), groups), engine::JsonError);
}
}  // namespace battle
