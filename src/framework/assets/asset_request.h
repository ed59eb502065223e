// Data of a request for an asset, or of all requests of a group.
#pragma once
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "framework/util/utility.h"

namespace quivel {
class AssetHandle;

struct AssetErrorState {
    enum Code {
        NONE = 0,
        SERVER_TIMEOUT = 1,
        SERVER_UNDEFINED_ERROR = 2,
        LOCAL_CAPACITY_OVER = 4,
        CANCELED = 8,
        FILE_READ_ERROR = 16,
        SERVER_NOT_FOUND_ERROR = 32
    };
    enum class DialogDecision { UNDECIDED, RETRY, TERMINATE };

    void Report(const std::string& file, Code code) {
        if (code == NONE) return;
        errorFlag |= code;
        errors[file] = code;
    }
    Code Query(const std::string& file) const {
        auto const found = errors.find(file);
        return found == errors.end() ? NONE : found->second;
    }
    bool HasError() const { return errorFlag != 0; }
    bool HasError(Code code) const { return errorFlag & code; }
    int ErrorCount() const { return int(errors.size()); }
    std::vector<std::string> GatherErrorFilenames() const {
        std::vector<std::string> names;
        for (auto& error : errors) names.push_back(error.first);
        return names;
    }
    void SetCanceled() { canceled = true; }
    void Reset() { *this = {}; }

    std::map<std::string, Code> errors;  // the last error of each file
    int errorFlag = 0;                   // all errors together
    bool canceled = false;               // skips requests that haven't started, and stops downloads
    DialogDecision lastDialogDecision = DialogDecision::UNDECIDED;
};

struct AssetRequestContext {
    std::function<void(AssetHandle*)> callback;         // called exactly once; null: unknown asset
    std::shared_ptr<Utility::LeanSemaphore> semaphore;  // limits how many of a group run at the same time
    std::shared_ptr<AssetErrorState> errorState;
    bool isInBackground = false;  // nobody waits for it, so it retries without asking the player
    bool isRepair = false;        // repairs a damaged file; gives up without asking the player
};
}  // namespace quivel
