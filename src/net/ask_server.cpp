#include "net/ask_server.h"

#include "engine/core/world.h"
#include "game/ui/ui_manager.h"

namespace quivel {
engine::Routine WhenGivenUp(std::function<void()> givenUp) {
    constexpr float enough = 0.5f;  // a dialog takes a moment to come and to go
    for (float quiet = 0; quiet < enough; quiet += engine::World::Get().clock().unscaledDeltaTime) {
        co_await engine::NextFrame();
        auto* ui = UIManager::GetInstance();
        if (NetworkManager::isConnect() || (ui && ui->isOpenDialog())) quiet = 0;
    }
    givenUp();
}

void AskServer(TaskPtr task, std::function<void()> done, std::function<void()> givenUp, ConnectOptions options) {
    auto const engine = NetworkManager::Current();
    if (!engine) {
        if (givenUp) givenUp();
        return;
    }
    auto const isDone = std::make_shared<bool>(false);
    auto succeeded = [isDone, done = std::move(done)](auto) {
        *isDone = true;
        done();
    };
    auto const unlessDone = [isDone, givenUp = std::move(givenUp)] {
        if (!*isDone && givenUp) givenUp();
    };
    auto failed = [engine, unlessDone](auto) {
        if (engine) engine->StartRoutine(WhenGivenUp(unlessDone));
    };
    engine->StartRoutine(NetworkManager::Connect(std::move(task), succeeded, failed, {}, options));
}
}  // namespace quivel
