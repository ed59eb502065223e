// Opens each puzzle of the sample from home and solves it by touch.
#include "battle/duel/puzzle_solver.h"
#include "battle/moves/drawing.h"
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/puzzle/puzzle_battle_manager.h"
#include "battle/view/sides/battle_player_view.h"
#include "game/player/data_mgr.h"
#include "masterdata/player_static_data.h"
#include "net/requests/practice/practice_tasks.h"
#include "played_game.h"

namespace quivel {
namespace {
// Solves puzzles on the real screens by turning a solver's steps into drags and taps. AtPuzzles
// signs in and stops at the list of puzzles; the test opens one by script, waits with IsQuiet
// until the board takes touches, and lets Solve play it through. Each step waits for the board
// again, because a touch during an animation would be lost. Errors from the log are gathered all
// the while and reported at the end.
struct AtPuzzles : Played {
    explicit AtPuzzles(const fs::path& device) : Played(device) {
        engine::SetLogSink([this](engine::LogLevel level, std::string_view text) {
            std::lock_guard const hold(lock);
            if (level != engine::LogLevel::Info) log.emplace_back(text);
            // Such a message counts as an error at whatever level it is logged.
            bool const isSilent = text.starts_with("there is no cue");  // a card speaks whose voice file is missing
            if (level == engine::LogLevel::Error || isSilent) errors.emplace_back(text);
        });
        EXPECT_EQ(Play(std::string(FirstWayHome) +
                       "tap footer1\npause 1\ntap practice\npause 0.7\ntap puzzles\nwait PracticePuzzle\npause 0.5"),
                  "");
    }
    static battle::PuzzleBattleManager& Puzzle() {
        // The cast is to a reference, so it throws if the battle shown is of another kind. A
        // puzzle must be open before this is called.
        return dynamic_cast<battle::PuzzleBattleManager&>(*battle::ShownBattle::GetIns());
    }
    bool IsQuiet() {  // everything has been shown, and cards can be touched
        return Until(
            [] {
                return Puzzle().GetBattle().BattlePlayer->IsSelfTurn && Puzzle().CanReset() &&
                       Puzzle().PlayerView().IsTouchable();
            },
            20);
    }
    // Plays the solution by touch. Card numbers continue from one attempt to the next.
    void Solve() {
        using enum battle::OperationType;
        // The solver starts from the quest's own board and not from the battle as it stands, so
        // the battle must be at its beginning when this is called.
        auto const& board = *Puzzle().PuzzleQuestData->BattleData;
        auto const solution = battle::SolvePuzzle(*Puzzle().Contents.Cards, board);
        ASSERT_TRUE(solution.IsFound);
        auto const& battle = Puzzle().GetBattle();
        // The leader is at 0, so 1 is the first other card in play, and both sides need one. The
        // enemy comes first because the array is indexed by IsPlayer, which is 0 for the enemy and
        // 1 for the player.
        int const first[] = {battle.BattleEnemy->ClassAndInPlayCardList[1].Index,
                             battle.BattlePlayer->ClassAndInPlayCardList[1].Index};
        auto const name = [&](const battle::NamedCard& card) {
            // The solver counts from 1 in every attempt, while the shown cards go on counting. If
            // the player's first card in play is 41, the solver's card 2 becomes 2 + 41 - 1 = 42,
            // so "P42". The leader is 0 in both and isn't shifted.
            return std::string(card.IsPlayer ? "P" : "E") +
                   std::to_string(card.Index ? card.Index + first[card.IsPlayer] - 1 : 0);
        };
        for (auto const& step : solution.Steps) {
            ASSERT_TRUE(IsQuiet());
            // An attack ends on its target. Other cards are dropped on a fixed point of the field.
            std::string line =
                "drag " + name(step.Card) + " to " + (step.Type == ATTACK ? name(step.Target) : "640 420");
            // Evolving goes the other way round: the panel is dragged onto the card.
            if (step.Type == EVOLVE) line = "drag EpPanel to " + name(step.Card);
            // Targets are tapped in the solver's order, each after a pause in which the choice can
            // open.
            for (auto const& target : step.Selected) line += "\npause 1\ntap " + name(target);
            ASSERT_EQ(Play(line), "") << step.ToString();
            Frames(30);
        }
    }
    std::vector<std::string> errors;
};
}  // namespace

// If the server refuses the request, the screen leads home, like each screen that needs a response to open.
TEST(PuzzleScreen, LeadsHomeWithoutAResponse) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + "tap footer1\npause 1\ntap practice\npause 0.7"), "");
    // The refusal holds for one request only: the second visit in the script below succeeds
    // although nothing takes it back.
    game.Admin("result", R"({"match": "basic_puzzle/info", "code": 207})");
    EXPECT_EQ(game.Play("tap puzzles\nsee Notice\npause 1\ntap button1\nwait MyPage\npause 1\ntap footer1\n"
                        "pause 1\ntap practice\npause 0.7\ntap puzzles\nwait PracticePuzzle\npause 1\nsee Missions"),
              "");
}

TEST(PuzzleOnScreen, IsSolvedAfterAFailedTry) {
    FullDevice const device;
    AtPuzzles game(device.path);
    ASSERT_EQ(game.Play("tap missionButton\nsee Solve 2 puzzles\nsee 0 / 3\ntap button1\npause 0.5"), "");
    ASSERT_EQ(game.Play("tap decideButton\nsee Captain\ntap puzzle1\nsee Play\ntap button1\nsee Goal\npause "
                        "0.7\ntap begin"),
              "");
    ASSERT_TRUE(game.IsQuiet());
    auto& puzzle = game.Puzzle();
    // The untouched board, with which each restart below is compared.
    auto const first = battle::DescribeBoard(puzzle.GetBattle());
    // The turn ends with the puzzle unsolved. No button is pressed after that, so the board must
    // return to its beginning by itself.
    ASSERT_EQ(game.Play("drag P42 to 640 420\npause 2\ntap TurnEndButtonButton\nsee FAILED"), "");
    ASSERT_TRUE(game.IsQuiet());
    EXPECT_EQ(battle::DescribeBoard(puzzle.GetBattle()), first);
    ASSERT_EQ(game.Play("tap puzzleReset\nsee RESTARTING"), "");
    ASSERT_TRUE(game.IsQuiet());
    EXPECT_EQ(battle::DescribeBoard(puzzle.GetBattle()), first);
    // One for the failed turn and one for the reset button.
    EXPECT_EQ(puzzle.RetryCount, 2);

    // ---- an attempt that is lost by an empty deck, after the window has got another shape
    engine::SetScreenSize(1024, 768);
    game.Frames(10);
    auto const leader = [&] {
        return puzzle.CardView(puzzle.GetBattle().BattlePlayer->Class()).GameObject->Position();
    };
    // Taken after the change of shape, so the comparison below shows that a restart puts the
    // leader where the new window needs it.
    auto const place = leader();
    // The lost attempt is made by hand: the flag is for the rules, and the registered effect shows
    // the loss on screen.
    puzzle.GetBattle().BattlePlayer->IsShortageDeck = true;
    puzzle.VfxMgr->RegisterSequentialVfx(SendShortageDeck(*puzzle.GetBattle().BattlePlayer));
    ASSERT_EQ(game.Play("see FAILED"), "");
    ASSERT_TRUE(game.IsQuiet());
    EXPECT_EQ(leader(), place);
    EXPECT_TRUE(puzzle.GetCardParameterListInfo(true).HolderCards.back()) << "the mark of the empty deck";
    // Solve drops cards at 640 420, a point chosen for this size, so the window must have it back
    // before the solution is played.
    engine::SetScreenSize(1280, 720);
    int const rupies = PlayerStaticData::UserRupyCount();
    game.Solve();
    ASSERT_EQ(game.Play("see SOLVED\nsee Rewards\nsee ×50\ntap button1\nsee To next level"), "");
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies + 50);
    EXPECT_EQ(Data::PracticePuzzleFinishData->get_class_chara_experience, 100);

    // ---- directly to the next puzzle
    ASSERT_EQ(
        game.Play("tap MissionBtn\nsee Solved\ntap puzzle2\nsee Play\ntap button1\nsee Goal\npause 0.7\ntap begin"),
        "");
    ASSERT_TRUE(game.IsQuiet());
    game.Solve();
    ASSERT_EQ(game.Play("see Rewards\ntap button1\nsee Back to Puzzles\ntap HomeBtn\nwait PracticePuzzle\nsee Solved"),
              "");
    // Leaving the puzzles must also take back their mode, or the next battle would be set up as a
    // puzzle.
    EXPECT_FALSE(GameMgr::GetIns()->GetDataMgr().Next.Mode.IsPuzzleQuest);

    // ---- a different task, and giving up
    std::string const third =
        "tap puzzleGroup2\ntap decideButton\nsee Quiet Night\ntap puzzle3\nsee Play\ntap button1\nsee Destroy "
        "all\npause 0.7\ntap begin";
    ASSERT_EQ(game.Play(third), "");
    ASSERT_TRUE(game.IsQuiet());
    // Unlike a failed turn, giving up doesn't restart the puzzle but leads to the list, from where
    // the same puzzle can be opened again.
    EXPECT_EQ(game.Play("tap BattleMenuBtn\npause 0.5\ntap retireButton\nsee Give up this puzzle\ntap button1\nsee "
                        "FAILED\nwait PracticePuzzle\npause 1"),
              "");
    ASSERT_EQ(game.Play(third), "");
    ASSERT_TRUE(game.IsQuiet());
    game.Solve();
    EXPECT_EQ(game.Play("see Rewards\ntap button1\nsee Back to Puzzles\nkey back\nwait PracticePuzzle\npause 1\ntap "
                        "BackButton\nwait MyPage"),
              "");
    // Each message becomes a failure of its own, so one run shows them all.
    for (auto& line : game.errors) ADD_FAILURE() << line;
}
}  // namespace quivel
