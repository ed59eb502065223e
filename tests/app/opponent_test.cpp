// The AI in a battle on the screen.
//     QUIVEL_SEEDS="0 1000" build/test/bin/test_app --gtest_filter='Opponent.MayBeBrokenOff*'
// breaks off 1,000 battles while the AI is thinking
#include "battle/flow/battle_flow.h"
#include "battle/view/manager/battle_coroutine.h"
#include "battle/view/manager/single_battle_mgr.h"
#include "battle/view/opponent/ai_emote_ctrl.h"
#include "battle/view/opponent/solo_battle_enemy_ai.h"
#include "game/player/data_mgr.h"
#include "seeds.h"
#include "touched_battle.h"

namespace quivel {
using battle::SoloBattleEnemyAI;

static SoloBattleEnemyAI& Thinker() { return dynamic_cast<SoloBattleEnemyAI&>(*ShownBattle::GetIns()->EnemyAI); }

TEST(Opponent, AMoveThatHasBecomeImpossibleEndsItsTurn) {
    FullDevice const device;
    TouchedBattle game(device.path);
    ASSERT_EQ(game.Play("tap TurnEndButtonButton"), "");
    ASSERT_TRUE(game.Until([] { return Thinker().IsAIExecution(); }, 60));
    Thinker().RegistActionOperationQueue({battle::OperationType::PLAY, {false, 12345}});
    int const turn = game.Side(true).Turn;
    ASSERT_TRUE(game.Until([&] { return game.Side(true).Turn == turn + 1; }, 60))
        << "the player's next turn must begin";
    EXPECT_FALSE(game.Battle().GetBattle().IsBattleEnd());
    EXPECT_FALSE(Thinker().IsAIExecution());
    EXPECT_TRUE(std::ranges::any_of(game.log, [](auto& line) { return line.find("is impossible") != line.npos; }));
    // It answers one greeting, after it has finished thinking.
    using Emotion = ClassCharaPrm::EmotionType;
    EXPECT_TRUE(Thinker().ReceiveEmote(int(Emotion::GREET)));
    EXPECT_FALSE(Thinker().ReceiveEmote(int(Emotion::GREET)));
    EXPECT_FALSE(Thinker().ReceiveEmote(int(Emotion::WORRY)));
    // Even without lines of its own, it taunts at the end of its first turn.
    battle::ai::AIDataLibrary const noRemarks;
    battle::AIEmoteCtrl quiet(game.Battle(), noRemarks, {.doesUseEmote = true}, 1);
    EXPECT_FALSE(quiet.GetEmote(battle::AIEmoteCmdType::ON_ALLY_TURN_START));
    EXPECT_TRUE(quiet.GetEmote(battle::AIEmoteCmdType::ON_FIRST_TURN));
}

// While the AI is thinking, the battle ends, its turn ends, or the battle is destroyed, as by a return to the title.
TEST(Opponent, MayBeBrokenOffAtAnyMoment) {
    FullDevice const device;
    TouchedBattle game(device.path);
    auto setup = game.Battle().SetUp();
    for (bool isPlayer : {true, false}) setup.Side(isPlayer).Clan = game.Battle().Leader(isPlayer).ClassId();
    ASSERT_EQ(
        game.Play("key back\ntap retireButton\nsee Give up this\ntap button1\nsee Defeat\ntap HomeBtn\nwait MyPage"),
        "");
    int thinking = 0;
    for (int const seed : SeedsOr(0, 30)) {
        auto contents = battle::StandardBattleContents(setup);
        contents.SetUp.Seed = seed;
        auto shown = std::make_unique<battle::RecoveryVfxMgr>();
        shown->StartDataRecovery();
        contents.VfxMgr = std::move(shown);
        auto mgr = std::make_unique<battle::SingleBattleMgr>(std::move(contents));
        mgr->Init();
        mgr->SetupEnemyAI();
        auto& battle = mgr->GetBattle();
        LoadDecks(battle, setup.Player, setup.Enemy);
        mgr->SetupInitialGameState(false, true, 20, 20);
        battle::StartOpening(battle);
        battle::DealFirstHands(battle, nullptr);
        battle.BattleEnemy->PpTotal = battle.BattleEnemy->Pp = 9;  // many options to think about
        battle::StartBattle(battle);
        auto& opponent = dynamic_cast<SoloBattleEnemyAI&>(*mgr->EnemyAI);
        opponent.ExecuteEnemyAI(false);
        game.Frames(engine::RandomRange(0, 12));
        std::this_thread::sleep_for(std::chrono::microseconds(engine::RandomRange(0, 20'000)));
        thinking += opponent.IsThinking();
        if (seed % 3 == 0) mgr->FinishBattle();
        if (seed % 3 == 1) mgr->EnemyAI->TurnEnd();
        EXPECT_TRUE(seed % 3 == 2 || !opponent.IsThinking());
        mgr.reset();
    }
    EXPECT_GT(thinking, 0) << "some battles must end while the AI is thinking";
    game.Frames(3);
    EXPECT_TRUE(game.Until([&] { return !game.world.HasOpenWork(); }, 10)) << "no background job may be left";
}
}  // namespace quivel
