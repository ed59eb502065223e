// How far the player has come in the tutorial.
#pragma once
namespace engine {
class Json;
}

namespace quivel {
struct UserTutorial {
    static constexpr int PRE_TUTORIAL_STEP = 0, TUTORIAL_STEP0 = 1, TUTORIAL_STEP1 = 11, TUTORIAL_STEP2 = 21,
                         TUTORIAL_STEP_RECEIVE_GIFT = 31, TUTORIAL_STEP_BUY_CARD_PACK = 41, TUTORIAL_END = 100;
    static constexpr int ENTER_USER_ID_ACTION_NUMBER = 1, CLEARED_PROLOGUE_ACTION_NUMBER = 2;

    int tutorial_step = 0;
    int tutorial_replay_step = 0;  // of a finished one that is played again
    int TutorialStep();            // the end, if the feature that it would lead to is closed
    bool NeedAllResource() const { return tutorial_step > 30; }
    void Update(const engine::Json& data);  // where it tells of a step
};
}  // namespace quivel
