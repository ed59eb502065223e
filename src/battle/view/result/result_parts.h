// The parts of a battle's result: the reporter, which tells the server and has its answer, the buttons, and the order
// of steps. Each kind of battle chooses its parts (manager/battle_kinds.h).
#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <span>

#include "engine/core/ref.h"
#include "engine/core/routine.h"
#include "net/requests/practice/practice_tasks.h"

namespace quivel {
class DialogBase;
}

namespace battle {
class BattleControl;
class BattleResultUIController;

struct IBattleResultReporter {
    virtual ~IBattleResultReporter() = default;
    virtual void Report(bool isWin) = 0;
    virtual bool IsEnd() const = 0;  // the answer has arrived, or none is needed
    // the server has counted the result, even if its answer had no data
    virtual bool IsAccepted() const { return false; }
    // What the player has gained. None: the server has sent nothing new.
    virtual const quivel::BattleFinishDetail* Data() const = 0;
};
std::unique_ptr<IBattleResultReporter> MakeSilentReporter();  // for battles that the server doesn't count

struct INextSceneSelector {
    virtual ~INextSceneSelector() = default;
    virtual void Setup(bool isWin) = 0;                   // prepares the buttons, still hidden
    virtual void Show() {}                                // shows the buttons and enables the back key
    virtual bool AndroidBackKeyEvent() { return false; }  // true: it has handled the key
};
// home, and "Play again" if the kind has it
std::unique_ptr<INextSceneSelector> MakeUsualWaysOn(BattleResultUIController&);
std::unique_ptr<INextSceneSelector> MakeArenaWaysOn(BattleResultUIController&);  // home, and the lobby of the arena run

// Additional steps between title, rewards and class experience. A step lasts until its routine ends, and one that fails
// is skipped. WithClass: starts what slides in with the class panel. It must return at once, because the panel waits.
enum class ResultMoment { BeforeRewards, AfterRewards, WithClass, AfterClassExperience, BeforeWaysOn, AfterWaysOn };
struct ResultStep {
    ResultMoment When;
    engine::Routine (*Run)(engine::Ref<BattleResultUIController>);
};
using ResultSteps = std::span<const ResultStep* const>;  // run in this order
extern const ResultStep LotteryStep, TreasureBoxStep;    // implemented in result_steps.cpp
extern const ResultStep LotteryAfterRewardsStep;         // not after a draw
extern const ResultStep LotteryAfterWaysOnStep;
extern const ResultStep BattlePassStep;      // implemented in battle_pass_panel.cpp
void AddBattlePassParts();                   // registers its layout
extern const ResultStep ColosseumRoundStep;  // the player has reached the next round or won the tournament
inline constexpr const ResultStep *OnlyPassStep[] = {&BattlePassStep},
                                  *LotteryAndPassSteps[] = {&LotteryStep, &BattlePassStep},
                                  *LotteryTreasureAndPassSteps[] = {&LotteryStep, &TreasureBoxStep, &BattlePassStep},
                                  *StorySteps[] = {&BattlePassStep, &LotteryAfterWaysOnStep};

// How the sequence of one kind differs from the usual one.
struct ResultSequence {
    bool isShort = false;                 // shows only the title and then calls leave
    bool hasRewards = false;              // if isShort: shows rewards after the title
    bool areRewardsLast = false;          // after the buttons, as in stories
    void (*leave)(bool isWin) = nullptr;  // only if isShort
    ResultSteps steps{};
};

struct ResultKind {
    std::unique_ptr<IBattleResultReporter> (*reporter)() = MakeSilentReporter;
    std::unique_ptr<INextSceneSelector> (*selector)(BattleResultUIController&) = MakeUsualWaysOn;  // none: no buttons
    ResultSequence sequence{};
};

// Actions that the screens provide. Each opens a list or does nothing. leave ends the battle and then calls `next`.
// done is called when the list is open, or if nothing was opened.
struct ResultActions {
    using Leave = std::function<void(std::function<void()> next)>;
    using Action = std::function<void(Leave leave, std::function<void()> done)>;
    Action practiceAgain, matchAgain, chooseOtherPuzzle, storyAgain, storyAgainWithTrialDeck;
    Action missionList;
    Action questAgain, chooseOtherQuestPuzzle;  // the same stage again; another puzzle
    // The quest's missions, also during a battle. done gets the dialog, or none if it couldn't be opened.
    std::function<void(std::function<void(quivel::DialogBase*)> done)> questMissions;
    std::function<void(BattleControl&, bool hasWon)> leaveLesson;  // leaves a lesson; not set: home
    std::function<void(std::int64_t battleId)> report;             // lets the player report a problem
    static ResultActions& Get();
};
}  // namespace battle
