// Groups of files that a screen needs while it is already in use: they load one after another, the most urgent first.
//     queue.AddToLast(id, files, {}, [this](const std::string& id, AssetGroup loaded) { … keep them, show them … });
//     queue.StartLoad();
#pragma once
#include <functional>
#include <list>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "framework/assets/resources_manager.h"

namespace quivel {
class LoadQueue {
public:
    using Callback = std::function<void(const std::string& id)>;
    using Loaded =
        std::function<void(const std::string& id, AssetGroup files)>;  // whoever keeps them keeps them loaded
    LoadQueue() = default;
    LoadQueue(const LoadQueue&) = delete;

    // In place of one that waits under that name. Files without a name are left out.
    void AddToFirst(std::string id, std::vector<std::string> pathList, Callback onStart, Loaded onEnd) {
        Add(true, std::move(id), std::move(pathList), std::move(onStart), std::move(onEnd));
    }
    void AddToLast(std::string id, std::vector<std::string> pathList, Callback onStart, Loaded onEnd) {
        Add(false, std::move(id), std::move(pathList), std::move(onStart), std::move(onEnd));
    }
    void Add(bool isFirst, std::string id, std::vector<std::string> pathList, Callback onStart, Loaded onEnd);
    bool Remove(std::string_view id);  // of those that wait: whether there was one
    static bool IsValidId(std::string_view id) { return !id.empty(); }

    void StartLoad();  // goes on until nothing waits
    void PauseLoad();  // after the one that is on its way
    void Clear();      // that one, too: nobody hears of it, and what came of it goes
    bool IsEmpty() const { return _loadList.empty() && !isLoading_; }

private:
    struct Data {
        std::string ID;
        std::vector<std::string> PathList;
        Callback OnStart;
        Loaded OnEnd;
    };
    void LoadNext();
    void EndOneLoad();
    bool Tell(int round, const std::function<void()>& tell) const;
    std::list<Data> _loadList;
    Data running_;
    AssetGroup files_;
    bool isLoading_ = false, isPausing_ = false;
    std::shared_ptr<int> round_ = std::make_shared<int>(0);  // counts what begins
};
}  // namespace quivel
