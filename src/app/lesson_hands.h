// Plays a lesson by touch. Before each step it tries a wrong move, which must change nothing. Outside lessons it plays
// like BattleHands.
#pragma once
#include "battle/lessons/lesson.h"
#include "battle_hands.h"

namespace quivel {
class LessonHands : public BattleHands {
public:
    // Stops when this step begins (from 1), or at the result. 0: plays to the end and returns home.
    explicit LessonHands(int steps = 0) : BattleHands(1, steps ? 99 : 0), left_(steps) {}
    LessonHands(unsigned seed, int lastTurn, Aim aim) : BattleHands(seed, lastTurn, aim) {}
    bool IsAtStep() const { return left_ < 0; }
    // the wrong move that the lesson accepted; "" if there was none
    const std::string& Problem() const { return problem_; }
    int Refused() const { return refused_; }

protected:
    void Act(battle::ShownBattle&) override;
    void Exchange(battle::ShownBattle&) override;

private:
    bool TryWrongMove(battle::ShownBattle&, const battle::TutorialAction&);
    void DoStep(battle::ShownBattle&, const battle::TutorialAction&);
    const battle::TutorialAction* tried_ = nullptr;  // the step for which it has already tried a wrong move
    unsigned long long before_ = 0;                  // hash of the battle before the wrong move
    std::string problem_, wrong_;                    // wrong_: the wrong move that it has just tried
    int left_ = 0, refused_ = 0;                     // left_: steps until it stops; 0: no limit; -1: it has stopped
};
}  // namespace quivel
