/*
 * Checks how a battle is set up before it starts. DataMgr collects the choices for the coming
 * battle in Next, and TakeNext hands them over and clears what belonged to that battle alone. The
 * other tests cover what feeds this setup: special battle texts, server answers that name a kind
 * of battle, and the mode flags that tell which side's skills are taken from the unapproved list.
 * Wrong input shows up as an exception, an empty result or Type::None, depending on the function.
 */
#include "game/player/battle_parameter.h"
#include "game/player/data_mgr.h"
#include "game_world.h"

namespace quivel {
using Type = DataMgr::BattleType;

TEST_F(GameTest, ABattleTakesItsSetupAndTheNextKeepsThePlayersChoice) {
    auto& data = game->GetDataMgr();
    EXPECT_TRUE(SideLeader(data.Next.Enemy).Emotions().empty()) << "an unknown opponent has no lines";
    data.Prepare(Type::Practice);
    data.Next.Player.SubClassId = 4;
    // Choosing a leader clears the subclass, so a caller who wants one has to set it afterwards.
    data.SetPlayerCharaId(3);
    EXPECT_EQ(data.Next.Player.SubClassId, 0) << "left by the previous leader";
    data.Next.Player.Deck = {7, 8};
    data.Next.Player.EmblemId = 5;
    data.Next.Enemy.Clan = 6;
    data.Next.Mode.IsPuzzleQuest = true;
    // Special is optional, and having a value at all marks the battle as special.
    data.Next.Special.emplace();
    data.Next.Missions["a"] = "1";

    // Returns the setup by value, so what was taken stays complete while Next is being cleared.
    auto const taken = data.TakeNext();
    EXPECT_TRUE(taken.Mode.IsPuzzleQuest && taken.Special && taken.Missions.size() == 1);
    // The cast gives both pairs the same type, as EmblemId has 64 bits.
    EXPECT_EQ(std::pair(taken.Player.EmblemId, SideLeader(taken.Enemy).ClassId()), std::pair(std::int64_t(5), 6));
    auto const& next = data.Next;
    EXPECT_FALSE(next.Mode.IsPuzzleQuest || next.Special || !next.Missions.empty() || next.Player.EmblemId ||
                 next.Enemy.Clan);
    // What the player chose outlives the battle: its kind, the leader and the deck. The emblem
    // does not.
    EXPECT_EQ(std::tuple(next.Kind, next.Player.CharaId, next.Player.Deck),
              std::tuple(Type::Practice, 3, std::vector{7, 8}));

    // The answers depend on both the kind and the current format. A ranked battle changes its
    // answers between MyRotation and Unlimited, while Sealed shows the best rank even in
    // Unlimited. Only the last case is played in a room.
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
        data.Next.Kind = c.type;
        // The format is not part of Next but of the shared player state, so it has to be set
        // before the questions below.
        PlayerState::Current().CurrentFormat = c.format;
        EXPECT_EQ(data.Next.Is(battle::BattleTraits::Room), c.isRoom) << int(c.type);
        EXPECT_EQ(data.IsDipslayHighRankFormat(), c.showsBestRank) << int(c.type);
        EXPECT_EQ(data.IsFormatEnableBattleType(), c.hasFormat) << int(c.type);
    }
}

TEST(SpecialBattles, AreReadFromTheirTexts) {
    using Ids = std::map<int, int>;
    // Each pair also covers the id after it: 100=200 brings 101=201 along.
    EXPECT_EQ(DataMgr::ParseIdOverrideText("100=200,300=400"), (Ids{{100, 200}, {101, 201}, {300, 400}, {301, 401}}));
    EXPECT_FALSE(DataMgr::ParseIdOverrideText(""));
    // In "1=2,2=3" the first pair already implies 2=3, and naming an id twice is refused even with
    // the same target.
    for (auto* broken : {"100", "a=1", "1=2,2=3"}) EXPECT_ANY_THROW(DataMgr::ParseIdOverrideText(broken)) << broken;
    // Parts without exactly one "=" are skipped here, not refused, and for a repeated id the last
    // value wins.
    EXPECT_EQ(DataMgr::SplitSpecialBattleDataPair("5=a,6,7=b=c,5=d"), (std::map<int, std::string>{{5, "d"}}));
    DataMgr data;
    data.SetSpecialBattleSetting({.PlayerAttachSkillText = "a,b"}, true);
    // The text is refused before anything is stored, so the checks below still find the first
    // setting, including its true for SkipsResult.
    EXPECT_ANY_THROW(data.SetSpecialBattleSetting({.IdOverrideInBattleLogText = "x"}, false));
    EXPECT_EQ(data.Next.Special->PlayerAttachSkills.size(), 2u);
    // Splitting an empty text gives one empty piece, so the list of a side without skills has one
    // entry.
    EXPECT_EQ(data.Next.Special->EnemyAttachSkills, std::vector<std::string>{""});
    EXPECT_TRUE(data.Next.SkipsResult);
}

TEST(BattleParameters, BecomeKindsOfBattles) {
    // The type alone is not enough in some answers: 13 needs a two_pick_type to become a kind, and
    // 21 is split by its deck_format. An unknown type such as 99 is still parsed but becomes None.
    struct {
        const char* answer;
        Type type;
    } const cases[] = {{R"({"battle_type": 13, "deck_format": 1, "two_pick_type": 2})", Type::TwoPickBackdraft},
                       {R"({"battle_type": 13, "deck_format": 1})", Type::None},
                       {R"({"battle_type": 21, "deck_format": 31})", Type::ColosseumHof},
                       {R"({"battle_type": 21, "deck_format": 1})", Type::ColosseumNormal},
                       {R"({"battle_type": 38, "deck_format": 1})", Type::BossRushQuest},
                       {R"({"battle_type": 99, "deck_format": 1})", Type::None}};
    for (auto& c : cases) {
        auto const battle = BattleParameter::JsonToBattleParameter(engine::Json::Parse(c.answer));
        EXPECT_EQ(battle->ConvertClientBattleType(), c.type) << c.answer;
    }
    // Without deck_format there is no object at all, which callers must tell apart from a battle
    // of type None.
    EXPECT_FALSE(BattleParameter::JsonToBattleParameter(engine::Json::Parse(R"({"battle_type": 1})")));
}

TEST(BattleModes, SayWhoDecidesSkills) {
    // In a plain network battle the list is used for the opponent, and against an AI for neither
    // side. Watching uses it for both, because neither side is played here. A replay uses it for
    // the opponent although it is not a network battle.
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
