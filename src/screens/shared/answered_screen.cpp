/*
 * Runs the opening of a screen as one routine: it sends the requests one at a time, loads the
 * files chosen from the answers, lets the derived class fill the screen and then reports the scene
 * as ready. A failed request, a null task or an exception ends in GiveUp instead. Closing the
 * screen stops the routine and releases the files.
 */
#include "screens/shared/answered_screen.h"

#include <optional>

#include "engine/core/log.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "screens/shared/common_background.h"

namespace quivel {
void AnsweredScreen::onOpen() {
    UIBase::onOpen();
    opening_.Stop();
    opening_ = StartRoutine(Begin(engine::Ref(*this)));
}
void AnsweredScreen::onClose() {
    UIBase::onClose();
    opening_.Stop();
    files_.Release();
}
void AnsweredScreen::GiveUp() { Ui().ChangeViewScene(ViewScene::MyPage); }

engine::Routine AnsweredScreen::Begin(engine::Ref<AnsweredScreen> self) {
    try {
        co_await self->BeforeAsking();
        // AskMore is called only after every task of Ask has succeeded, so it can read their
        // answers.
        for (auto const ask : {&AnsweredScreen::Ask, &AnsweredScreen::AskMore}) {
            for (auto const& task : (self.Get()->*ask)()) {
                if (!task) throw std::runtime_error("nobody can be asked for it");
                // Empty while the answer is pending. The callbacks share ownership, so the value
                // outlives a stopped routine.
                auto const hasSucceeded = std::make_shared<std::optional<bool>>();
                AskServer(
                    task, [hasSucceeded] { *hasSucceeded = true; }, [hasSucceeded] { *hasSucceeded = false; });
                auto const isAnswered = [hasSucceeded] { return hasSucceeded->has_value(); };
                co_await engine::Until(isAnswered);
                if (!**hasSucceeded) {
                    self->GiveUp();
                    co_return;
                }
            }
        }
        Names files;
        self->AddFiles(files);
        self->files_.Load(std::move(files));
        auto const isLoaded = [self] { return !self->files_.IsLoading() && self->IsReady(); };
        co_await engine::Until(isLoaded);
        self->Show();
        if (self->IsUseCommonBackground()) co_await CommonBackGround::Wait();
        Ui().OnReadyViewScene();
        co_return;
    } catch (const std::exception& e) { engine::LogError(self->gameObject().name + " can't be shown: " + e.what()); }
    // Reached only after an exception, since the other paths return earlier.
    self->GiveUp();
}
}  // namespace quivel
