// Plays a lesson by touch: first something that it doesn't ask for, which must change nothing, then what it does. Where
// no lesson leads, it plays as any other hands.
#pragma once
#include "battle/lessons/lesson.h"
#include "battle_hands.h"

namespace quivel {
class LessonHands : public BattleHands {
public:
    // Until so many steps are done, at the latest to the result; 0: to its end, and home.
    explicit LessonHands(int steps = 0) : BattleHands(1, steps ? 99 : 0), left_(steps) {}
    LessonHands(unsigned seed, int lastTurn, Aim aim) : BattleHands(seed, lastTurn, aim) {}
    bool IsAtStep() const { return left_ < 0; }
    const std::string& Problem() const { return problem_; }  // what was accepted, and should not have been
    int Refused() const { return refused_; }

protected:
    void Act(battle::ShownBattle&) override;
    void Exchange(battle::ShownBattle&) override;

private:
    bool TryWrongMove(battle::ShownBattle&, const battle::TutorialAction&);
    void DoStep(battle::ShownBattle&, const battle::TutorialAction&);
    const battle::TutorialAction* tried_ = nullptr;  // for this step, a wrong one was made
    unsigned long long before_ = 0;                  // how the battle stood then
    std::string problem_, wrong_;
    int left_ = 0, refused_ = 0;
};
}  // namespace quivel
