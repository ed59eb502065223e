// What the end of a battle is made of: who tells the server and knows its answer, which buttons lead on, and how the
// result is shown. Each kind of battle is a row of result_kinds.cpp.
#pragma once
#include <functional>
#include <memory>

#include "engine/core/routine.h"
#include "net/requests/practice/practice_tasks.h"

namespace battle {
class BattleControl;
class BattleResultUIController;

struct IBattleResultReporter {
    virtual ~IBattleResultReporter() = default;
    virtual void Report(bool isWin) = 0;
    virtual bool IsEnd() const = 0;  // the answer is there, or none is needed
    // What this battle has brought. None: the server has told nothing new about it.
    virtual const quivel::BattleFinishDetail* Data() const = 0;
};

struct INextSceneSelector {
    virtual ~INextSceneSelector() = default;
    virtual void Setup(bool isWin) = 0;                   // the buttons, still hidden
    virtual void Show() {}                                // they come in, and the back key leads on, too
    virtual bool AndroidBackKeyEvent() { return false; }  // true: it was meant for this
};

// How the sequence of a kind differs from that of the others.
struct ResultSequence {
    bool isShort = false;                   // only the title; then the battle's own way out is taken
    bool areRewardsLast = false;            // after the ways on, as in stories
    std::function<void(bool isWin)> leave;  // of a short one
};

struct ResultKind {
    std::unique_ptr<IBattleResultReporter> (*reporter)();
    std::unique_ptr<INextSceneSelector> (*selector)(BattleResultUIController&);  // none: nothing is offered
    ResultSequence sequence;
};
const ResultKind& KindOfResult(bool isWin);             // of the battle that is running
std::unique_ptr<IBattleResultReporter> MakeReporter();  // by the kind of that battle

// What screens do for it: each opens a list, or does without. leave takes the battle away and then calls back; done:
// the list is open, or nothing came of it.
struct ResultActions {
    using Leave = std::function<void(std::function<void()> next)>;
    using Action = std::function<void(Leave leave, std::function<void()> done)>;
    Action playAgain, chooseOtherPuzzle;
    std::function<void(BattleControl&, bool hasWon)> leaveLesson;  // leads on from one; none: home
    static ResultActions& Get();
};
}  // namespace battle
