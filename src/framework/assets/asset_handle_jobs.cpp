// The jobs of a handle: fetching its file and opening what it holds.
#include <algorithm>

#include "engine/assets/bundle.h"
#include "engine/core/log.h"
#include "engine/net/http.h"
#include "engine/text/unicode.h"
#include "framework/assets/asset_handle.h"
#include "framework/custom_preference.h"
#include "framework/player_question.h"
#include "framework/util/local_log.h"
#include "framework/util/system_text.h"

namespace quivel {
using namespace engine;
using Error = AssetErrorState;

// One of the places that a group of jobs shares; free again however the job ends.
class AssetHandle::SemaphoreUnit {
public:
    explicit SemaphoreUnit(const Context& context) : semaphore_(context ? context->semaphore : nullptr) {}
    ~SemaphoreUnit() {
        if (isTaken_ && semaphore_) semaphore_->Post();
    }
    SemaphoreUnit(const SemaphoreUnit&) = delete;
    bool Take() { return isTaken_ = !semaphore_ || semaphore_->TryWait(); }

private:
    std::shared_ptr<Utility::LeanSemaphore> semaphore_;
    bool isTaken_ = false;
};

static bool IsCanceled(const std::shared_ptr<const AssetRequestContext>& context, std::string_view file) {
    auto const errors = context ? context->errorState : nullptr;
    if (!errors || !errors->canceled) return false;
    errors->Report(std::string(file), Error::CANCELED);
    return true;
}

static std::string Text(std::string_view key) { return std::string(SystemText::Current().Get(key)); }

// ---- downloads

Routine AssetHandle::DownloadJob(Self self, Context context) {
    {
        SemaphoreUnit place(context);
        while (!place.Take()) co_await NextFrame();
        try {
            if (!IsCanceled(context, self->filename())) co_await Fetch(self, context);
        } catch (const std::exception& e) { LogError(self->AssetName + ": " + e.what()); }
    }
    self->Fin(context);
}

namespace {
struct CancelOnExit {  // nobody waits for the rest of it any more
    std::shared_ptr<HttpCall> call;
    ~CancelOnExit() { call->Cancel(); }
};

PlayerQuestion StorageQuestion() {
    return {Text("System_0020"), Text("System_0021"), "", Text("System_0006")};
}
PlayerQuestion NetworkQuestion(std::string_view problem) {
    return {Text("System_0003"), Text(problem) + "\n" + Text("Battle_0300"), Text("Battle_0301"), Text("System_0006")};
}
}  // namespace

Routine AssetHandle::Fetch(Self self, Context context) {
    constexpr int quickRetries = 5;
    auto& host = self->host_;
    auto const& name = self->AssetName;
    bool const isInMemory = self->IsManifestOfManifests();
    int hashRetries = 0, writeRetries = 0;
    while (isInMemory || self->isReDownloadAsset(CustomPreference::IsNormalResource())) {
        bool const isNormal = CustomPreference::IsNormalResource();
        HttpRequest request;
        request.url = self->BuildURL();
        if (!isInMemory) {
            request.file = self->BuildLocalCachePath();
            request.md5 = self->WantedHash(isNormal).value_or("");
            request.mostBytes = std::max(std::int64_t(64) << 20, std::int64_t(self->GetSize(isNormal) * 4e6f));
            // Should the program die between file and entry, the new content must not pass for the old one. Groups have
            // forgotten theirs at once already.
            if (!self->dataHash().empty()) host.DeleteLocalDatahash(name);
        }
        std::string const url = request.url, file = request.file;
        auto const reply = std::make_shared<Pending<HttpAnswer>>();
        CancelOnExit const call{SendHttp(std::move(request), [reply](HttpAnswer answer) {
            reply->result = std::move(answer);
            reply->isDone = true;
        })};
        co_await reply;
        auto& answer = reply->result;

        if (answer) {
            host.AddDownloadCompletedSize(self->GetSize(isNormal));
            if (self->assetType == AssetType::Manifests) host.AddManifestCount();
            if (isInMemory) {
                host.KeepManifestOfManifests(std::move(answer.body), self->isSubManifest);
                co_return;
            }
            (isNormal || self->IsSound() || self->IsMovie() ? self->manifestDataHash : self->SmallDataHash) = answer.md5;
            host.SaveLocalDatahash(name, answer.md5);
            co_return;
        }
        if (answer.error == HttpError::WrongHash && hashRetries++ < quickRetries) continue;

        bool isStorage = answer.error == HttpError::NoSpace;
        if (answer.error == HttpError::CantWrite) {
            LogError("error System.IO.File.WriteAllBytes " + file + "," + answer.errorText);
            if (++writeRetries < quickRetries) continue;
            isStorage = true;
        }
        bool const isTimeout = answer.error == HttpError::Timeout;
        if (isStorage) {
            LogError("download error:" + answer.errorText + " : " + name);
            LocalLog::AccumulateTraceLog("Not enough available storage.");
        } else if (isTimeout) {
            LogError("download timeout error:" + url);
        } else {
            LogError("download error: " + std::string(ToText(answer.error)) + " " + answer.errorText + " (" + url + ") (" +
                     std::string(self->filename()) + ")");
            co_await RealSeconds(0.1f);
        }

        auto const player = host.IsDownloadInBackground() && !isStorage ? nullptr
                            : isStorage ? AskPlayer(StorageQuestion())
                                        : AskPlayer(NetworkQuestion(isTimeout ? "System_0004" : "System_0005"));
        if (!player) {  // in the background, or with nobody to ask
            co_await RealSeconds(BACKGROUND_DOWNLOAD_WAIT_BEFORE_RETRY_SECONDS);
        } else {
            co_await player;
            if (player->answer == PlayerAnswer::Reset) {
                if (auto const errors = context ? context->errorState : nullptr) {
                    errors->Report(std::string(self->filename()), isStorage ? Error::LOCAL_CAPACITY_OVER : Error::CANCELED);
                    errors->lastDialogDecision = Error::DialogDecision::TERMINATE;
                }
                co_return;
            }
            co_await NextFrame();
        }
        hashRetries = writeRetries = 0;
    }
}

// ---- loads

Routine AssetHandle::LoadJob(Self self, Context context) {
    {
        SemaphoreUnit place(context);
        while (!place.Take()) co_await NextFrame();
        try {
            if (IsCanceled(context, self->filename())) {
            } else if (!self->IsAssetBundle() || self->reference > 0) {
                if (self->IsAssetBundle()) ++self->reference;
                self->LoadPostProcess();
            } else {
                co_await OpenBundle(self, context);
            }
        } catch (const std::exception& e) { LogError(self->AssetName + ": " + e.what()); }
    }
    self->Fin(context);
}

Routine AssetHandle::OpenBundle(Self self, Context context) {
    auto& host = self->host_;
    std::string const file(self->filename()), path = self->BuildLocalCachePath();
    AssetBundle::Loaded loaded;
    if (context && context->preferSynchronousLoad) {
        loaded.bundle = AssetBundle::Open(path);
        if (loaded.bundle) {
            auto const loading = AssetBundle::LoadAllAssetsAsync(loaded.bundle);
            co_await loading;
            loaded.assets = std::move(loading->result);
        }
    } else {
        auto const loading = AssetBundle::OpenAndLoadAsync(path);
        co_await loading;
        loaded = std::move(loading->result);
    }
    if (!host.IsRegistered(*self)) co_return;  // everything has been closed meanwhile
    auto const& bundle = loaded.bundle;
    if (!bundle) {
        LogError("_DownloadCancel load error: : " + path);
        host.DeleteLocalDatahash(self->AssetName);  // so that it is fetched again
        if (context && context->errorState) context->errorState->Report(file, Error::FILE_READ_ERROR);
        host.AddLoadingCurrentCount();
        ShowAssetFileError();
        co_return;
    }

    std::vector<AssetObject> objects;
    objects.reserve(loaded.assets.size());
    for (auto& asset : loaded.assets) objects.push_back({ToLowerCase(asset->path) + ".any", std::move(asset)});
    self->reference = 1;
    host.SetAssetBundle(file, bundle, self->isMultipleHandleIgnorAsset);
    host.SetObjectList(file, std::move(objects));
    if (!self->unloadCommon && !host.StaysOpen(file)) host.CloseArchive(file);
    self->LoadPostProcess();
}
}  // namespace quivel
