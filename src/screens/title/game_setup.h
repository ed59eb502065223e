// What happens between the tap on the title and the first screen: a fixed list of steps, one after the other.
#pragma once
#include <functional>
#include <memory>
#include <string_view>
#include <vector>

#include "engine/core/component.h"

namespace quivel {
struct DialogSpec;

// One step. Its flags are read once a frame, so any callback may set them.
class ITitleProc : public engine::Referable {
public:
    ~ITitleProc() override = default;
    virtual bool IsFinished() const { return isFinished; }
    virtual bool IsCanceled() const { return isCanceled; }  // the player can start again from the title
    virtual void Start() = 0;

protected:
    // For callbacks, which may outlive the step.
    std::function<void()> Finishing() { return Setting(&ITitleProc::isFinished); }
    std::function<void()> Canceling() { return Setting(&ITitleProc::isCanceled); }
    void Ask(const DialogSpec&);  // its answers lead on; where no dialog can open, the step is cancelled
    static void ShowTitle();      // a download has left it covered, for the first screen
    // Something was broken off: does he go on with it, or give it up for good?
    struct GoBackTexts {
        std::string_view text, goBack, giveUp, warning = "Title_0035";  // that a battle would be lost; empty: none is
    };
    void AskToGoBack(GoBackTexts, std::function<void()> goBack, std::function<void()> giveUp);
    bool isFinished = false, isCanceled = false;

private:
    std::function<void()> Setting(bool ITitleProc::*flag);
};

class GameSetup : public engine::Referable {
public:
    using Step = std::shared_ptr<ITitleProc>;
    explicit GameSetup(engine::Component& coroutineObj);
    ~GameSetup() override;

    // One run, never two at once. Steps that all runs share are passed over once they have done their work.
    static engine::Routine StartSetup(engine::Ref<GameSetup>);
    bool IsRunning = false;

protected:
    virtual std::vector<Step> MakeSteps();  // of one run, in their order

private:
    engine::Ref<engine::Component> m_coroutineObj;
    struct Shared;
    std::unique_ptr<Shared> shared_;
};
}  // namespace quivel
