// The player's progress in the tutorial.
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
    int tutorial_replay_step = 0;  // progress when a finished tutorial is repeated
    int TutorialStep();            // returns TUTORIAL_END if the feature of the next step is closed
    bool NeedAllResource() const { return tutorial_step > 30; }
    void Update(const engine::Json& data);  // does nothing if the data has no step
};
}  // namespace quivel
