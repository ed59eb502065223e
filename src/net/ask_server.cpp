#include "net/ask_server.h"

namespace quivel {
void AskServer(TaskPtr task, std::function<void()> done, std::function<void()> givenUp, ConnectOptions options) {
    auto const engine = NetworkManager::Current();
    if (!engine) {
        if (givenUp) givenUp();
        return;
    }
    if (givenUp) task->OnGivenUp.Once(std::move(givenUp));
    auto succeeded = [done = std::move(done)](auto) { done(); };
    engine->StartRoutine(NetworkManager::Connect(std::move(task), std::move(succeeded), {}, {}, options));
}
void AskQuietly(TaskPtr task, std::function<void()> done) {
    if (NetworkManager::isConnect()) return;
    task->SkipAllNetworkChecks();
    task->givesWay = true;
    AskServer(std::move(task), std::move(done), {}, {.showLoadingIcon = false, .showErrorDialog = false});
}
}  // namespace quivel
