// The steps between the tap on the title and the first screen. They run one after another, in a fixed order.
#pragma once
#include <functional>
#include <memory>
#include <string_view>
#include <vector>

#include "engine/core/component.h"

namespace quivel {
struct DialogSpec;

// One step. Its flags are checked every frame, so callbacks can set them at any time.
class ITitleProc : public engine::Referable {
public:
    ~ITitleProc() override = default;
    virtual bool IsFinished() const { return isFinished; }
    virtual bool IsCanceled() const { return isCanceled; }  // the player can start again from the title
    virtual void Start() = 0;

protected:
    // For callbacks, because they may outlive the step.
    std::function<void()> Finishing() { return Setting(&ITitleProc::isFinished); }
    std::function<void()> Canceling() { return Setting(&ITitleProc::isCanceled); }
    void Ask(const DialogSpec&);  // the answers must set a flag; without a dialog, the step is cancelled
    static void ShowTitle();      // removes the cover that a download has left for the first screen
    // Asks whether to continue something that was interrupted, or to give it up.
    struct GoBackTexts {
        std::string_view text, goBack, giveUp, warning = "Title_0035";  // warning: the battle will be lost; or ""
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

    // Runs all steps, and never twice at the same time. Shared steps that have already succeeded are skipped.
    static engine::Routine StartSetup(engine::Ref<GameSetup>);
    bool IsRunning = false;

protected:
    virtual std::vector<Step> MakeSteps();  // creates the steps for one run, in their order

private:
    engine::Ref<engine::Component> m_coroutineObj;
    struct Shared;
    std::unique_ptr<Shared> shared_;
};
}  // namespace quivel
