/*
 * Loads groups of files one after another and calls back at the start and end of each. LoadNext
 * and EndOneLoad call each other until the list is empty or a pause takes effect, which happens
 * when the current group ends. Each LoadNext and each Clear changes the round number, by which
 * Tell notices that a callback has interfered.
 */
#include "game/widgets/load_queue.h"

namespace quivel {
void LoadQueue::Add(bool isFirst, std::string id, std::vector<std::string> pathList, Callback onStart, Loaded onEnd) {
    // A waiting entry with the same valid id is replaced; the group that is loading now isn't
    // affected.
    Remove(id);
    _loadList.insert(isFirst ? _loadList.begin() : _loadList.end(),
                     {std::move(id), std::move(pathList), std::move(onStart), std::move(onEnd)});
}
bool LoadQueue::Remove(std::string_view id) {
    return IsValidId(id) && _loadList.remove_if([&](const Data& waiting) { return waiting.ID == id; }) > 0;
}
void LoadQueue::StartLoad() {
    isPausing_ = false;
    if (std::exchange(isLoading_, true)) return;
    LoadNext();
}
void LoadQueue::PauseLoad() { isPausing_ = isLoading_; }
void LoadQueue::Clear() {
    _loadList.clear();
    running_ = {};
    files_.Release();
    isLoading_ = isPausing_ = false;
    ++*round_;
}
void LoadQueue::LoadNext() {
    int const round = ++*round_;
    if (_loadList.empty()) {
        isLoading_ = false;
        return;
    }
    running_ = std::move(_loadList.front());
    _loadList.pop_front();
    std::erase(running_.PathList, "");
    // Works on a copy, because the callback may clear or destroy the queue, and running_ with it.
    if (auto const started = running_; started.OnStart && !Tell(round, [&] { started.OnStart(started.ID); })) return;
    if (running_.PathList.empty()) return EndOneLoad();
    files_.Load(running_.PathList, [this] { EndOneLoad(); });  // not called if the queue was destroyed
}
void LoadQueue::EndOneLoad() {
    int const round = *round_;
    auto const ended = std::exchange(running_, {});
    auto files = std::exchange(files_, {});
    // Comes before the callback, so a StartLoad inside OnEnd can resume a paused queue.
    if (std::exchange(isPausing_, false)) isLoading_ = false;
    if (ended.OnEnd && !Tell(round, [&] { ended.OnEnd(ended.ID, std::move(files)); })) return;
    if (isLoading_) LoadNext();
}
// Returns false if the callback has cleared, restarted or destroyed the queue.
bool LoadQueue::Tell(int round, const std::function<void()>& tell) const {
    // The weak pointer doesn't keep the counter alive, so a failed lock shows that the queue is
    // gone.
    std::weak_ptr<int> const now = round_;
    tell();
    auto const kept = now.lock();
    return kept && *kept == round;
}
}  // namespace quivel
