// What the end of a battle is made of: who tells the server and knows its answer, which buttons lead on, and how the
// result is shown. Each kind of battle says which ones it takes (manager/battle_kinds.h).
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
    virtual bool IsEnd() const = 0;                    // the answer is there, or none is needed
    virtual bool IsAccepted() const { return false; }  // the server has counted it, whatever it has told
    // What this battle has brought. None: the server has told nothing new about it.
    virtual const quivel::BattleFinishDetail* Data() const = 0;
};
std::unique_ptr<IBattleResultReporter> MakeSilentReporter();  // of battles that nobody keeps account of

struct INextSceneSelector {
    virtual ~INextSceneSelector() = default;
    virtual void Setup(bool isWin) = 0;                   // the buttons, still hidden
    virtual void Show() {}                                // they come in, and the back key leads on, too
    virtual bool AndroidBackKeyEvent() { return false; }  // true: it was meant for this
};
std::unique_ptr<INextSceneSelector> MakeUsualWaysOn(BattleResultUIController&);  // home, and "Play again" if there is
std::unique_ptr<INextSceneSelector> MakeArenaWaysOn(BattleResultUIController&);  // home, and the lobby of his run

// What a kind shows besides the title, the rewards and the class. Each step lasts until its routine ends; one that
// fails is left out. WithClass: the class's panel comes in, and nothing waits.
enum class ResultMoment { BeforeRewards, AfterRewards, WithClass, AfterClassExperience, BeforeWaysOn, AfterWaysOn };
struct ResultStep {
    ResultMoment When;
    engine::Routine (*Run)(engine::Ref<BattleResultUIController>);
};
using ResultSteps = std::span<const ResultStep* const>;  // in their order
extern const ResultStep LotteryStep, TreasureBoxStep;    // result_steps.cpp
extern const ResultStep LotteryAfterRewardsStep;         // and not after a draw
extern const ResultStep LotteryAfterWaysOnStep;
extern const ResultStep BattlePassStep;      // battle_pass_panel.cpp
void AddBattlePassParts();                   // its layout
extern const ResultStep ColosseumRoundStep;  // the next round is reached, or all is won
inline constexpr const ResultStep *OnlyPassStep[] = {&BattlePassStep},
                                  *LotteryAndPassSteps[] = {&LotteryStep, &BattlePassStep},
                                  *LotteryTreasureAndPassSteps[] = {&LotteryStep, &TreasureBoxStep, &BattlePassStep},
                                  *StorySteps[] = {&BattlePassStep, &LotteryAfterWaysOnStep};

// How the sequence of a kind differs from that of the others.
struct ResultSequence {
    bool isShort = false;                 // only the title; then the battle's own way out is taken
    bool hasRewards = false;              // of a short one: they follow the title
    bool areRewardsLast = false;          // after the ways on, as in stories
    void (*leave)(bool isWin) = nullptr;  // of a short one
    ResultSteps steps{};
};

struct ResultKind {
    std::unique_ptr<IBattleResultReporter> (*reporter)() = MakeSilentReporter;
    std::unique_ptr<INextSceneSelector> (*selector)(BattleResultUIController&) = MakeUsualWaysOn;  // none: no buttons
    ResultSequence sequence{};
};

// What screens do for it: each opens a list, or does without. leave takes the battle away and then calls back; done:
// the list is open, or nothing came of it.
struct ResultActions {
    using Leave = std::function<void(std::function<void()> next)>;
    using Action = std::function<void(Leave leave, std::function<void()> done)>;
    Action practiceAgain, matchAgain, chooseOtherPuzzle, storyAgain, storyAgainWithTrialDeck;
    Action missionList;
    Action questAgain, chooseOtherQuestPuzzle;  // the same stage; a puzzle
    // What quests want done, also while one is played. done: with the dialog, or none if nothing came of it.
    std::function<void(std::function<void(quivel::DialogBase*)> done)> questMissions;
    std::function<void(BattleControl&, bool hasWon)> leaveLesson;  // leads on from one; none: home
    std::function<void(std::int64_t battleId)> report;             // the player tells us what went wrong
    static ResultActions& Get();
};
}  // namespace battle
