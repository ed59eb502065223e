// Loads groups of files one after the other, while a screen is already in use. The most urgent group is first:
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
    using Loaded = std::function<void(const std::string& id, AssetGroup files)>;  // keep `files` to keep them loaded
    LoadQueue() = default;
    LoadQueue(const LoadQueue&) = delete;

    // Replaces a waiting entry with the same id. Ignores empty file names.
    void AddToFirst(std::string id, std::vector<std::string> pathList, Callback onStart, Loaded onEnd) {
        Add(true, std::move(id), std::move(pathList), std::move(onStart), std::move(onEnd));
    }
    void AddToLast(std::string id, std::vector<std::string> pathList, Callback onStart, Loaded onEnd) {
        Add(false, std::move(id), std::move(pathList), std::move(onStart), std::move(onEnd));
    }
    void Add(bool isFirst, std::string id, std::vector<std::string> pathList, Callback onStart, Loaded onEnd);
    bool Remove(std::string_view id);  // removes a waiting entry; returns false if there was none
    static bool IsValidId(std::string_view id) { return !id.empty(); }

    void StartLoad();  // continues until the queue is empty
    void PauseLoad();  // after the current entry
    void Clear();      // also drops the current entry, without a callback, and releases its files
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
    std::shared_ptr<int> round_ = std::make_shared<int>(0);  // changes with each start
};
}  // namespace quivel
