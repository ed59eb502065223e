// The jobs of an asset handle: downloading its file and opening it.
#include <algorithm>
#include <filesystem>

#include "engine/assets/background.h"
#include "engine/assets/bundle.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/net/http.h"
#include "engine/text/unicode.h"
#include "framework/assets/asset_handle.h"
#include "framework/custom_preference.h"
#include "framework/media/audio_manager.h"
#include "framework/player_question.h"
#include "framework/toolbox.h"
#include "framework/util/local_log.h"
#include "framework/util/system_text.h"
#include "framework/util/utility.h"

namespace quivel {
using namespace engine;
using Error = AssetErrorState;

// One of the places that a group of jobs shares. It is released however the job ends.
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
struct CancelOnExit {  // if the job ends early, nobody needs the rest
    std::shared_ptr<HttpCall> call;
    ~CancelOnExit() { call->Cancel(); }
};

PlayerQuestion NetworkQuestion(std::string_view problem) {
    return {Text("System_0003"), Text(problem) + "\n" + Text("Battle_0300"), Text("Battle_0301"), Text("System_0006")};
}
// If a file is missing on the server twice, it was replaced by a new version. Only new manifests have the new names.
PlayerQuestion NewDataQuestion() {
    return {Text("ErrorHeader_RES_VERSION_UP"), Text("Error_RES_VERSION_UP"), "", Text("System_0006")};
}

// Returns the hash of a stored file, or "" if it can't be read.
std::shared_ptr<Pending<std::string>> HashOf(std::string file) {
    auto hash = std::make_shared<Pending<std::string>>();
    RunInBackground([hash, file = std::move(file)] {
        return [hash, found = Utility::CreateHashOfFile(file)] {
            hash->result = found;
            hash->isDone = true;
        };
    });
    return hash;
}
// If the program was killed during a download, the file may be complete and only its entry missing.
Routine RegisterStored(std::shared_ptr<AssetHandle> asset, IAssetHost* host) {
    std::string const wanted = asset->SelectedHash().value_or("");
    auto const found = HashOf(asset->BuildLocalCachePath());
    co_await found;
    if (wanted.empty() || found->result != wanted) co_return;
    host->SaveLocalDatahash(asset->AssetName, wanted);
    host->AddDownloadCompletedSize(asset->GetSize(CustomPreference::IsNormalResource()));
}
HttpRequest RequestFor(const AssetHandle& asset, bool isNormal, bool isRepair) {
    HttpRequest request;
    request.url = asset.BuildURL();
    if (isRepair) request.connectTimeout = request.stallTimeout = 5;
    if (asset.IsManifestOfManifests()) return request;  // this one stays in memory
    request.file = asset.BuildLocalCachePath();
    request.md5 = asset.WantedHash(isNormal).value_or("");
    request.mostBytes = std::max(std::int64_t(64) << 20, std::int64_t(asset.GetSize(isNormal) * 4e6f));
    return request;
}
void KeepAnswer(AssetHandle& asset, IAssetHost& host, HttpAnswer& answer, bool isNormal) {
    host.AddDownloadCompletedSize(asset.GetSize(isNormal));
    if (asset.assetType == AssetHandle::AssetType::Manifests) host.AddManifestCount();
    if (asset.IsManifestOfManifests()) return host.KeepManifestOfManifests(std::move(answer.body), asset.isSubManifest);
    (isNormal || asset.IsSound() || asset.IsMovie() ? asset.manifestDataHash : asset.SmallDataHash) = answer.md5;
    host.SaveLocalDatahash(asset.AssetName, answer.md5);
}
void LogFailure(const AssetHandle& asset, const HttpAnswer& answer, bool isStorage, const std::string& url) {
    if (isStorage) {
        LogError("download error:" + answer.errorText + " : " + asset.AssetName);
        LocalLog::AccumulateTraceLog("Not enough available storage.");
    } else if (answer.error == HttpError::Timeout) {
        LogError("download timeout error:" + url);
    } else {
        LogError("download error: " + std::string(ToText(answer.error)) + " " + answer.errorText + " (" + url + ") (" +
                 std::string(asset.filename()) + ")");
    }
}
// Short interruptions are common, so a download is repeated some times before the player is asked.
struct QuickRetries {
    static constexpr int most = 5;
    int downloads = 0, writes = 0;
    bool Allow(HttpError error) {
        if (error == HttpError::Broken || error == HttpError::WrongHash) return downloads++ < most;
        return error == HttpError::CantWrite && ++writes < most;
    }
};

struct Failure {
    bool isStorage = false, isTimeout = false;
    bool isMissing = false;   // the server doesn't have the file
    bool isReplaced = false;  // it doesn't have it any more, because there is a newer version
};
std::shared_ptr<const PlayerReply> AskAbout(const Failure& failure) {
    if (failure.isStorage) return AskPlayer(FullStorageQuestion());
    if (failure.isReplaced) return AskPlayer(NewDataQuestion());
    return AskPlayer(NetworkQuestion(failure.isTimeout ? "System_0004" : "System_0005"));
}

// Waits until the download can be tried again. Sets isGivenUp if the player chooses to restart the game instead.
// isUnseen: whether the download runs in the background. Then only a full disk leads to a question.
Routine WaitForRetry(std::shared_ptr<AssetHandle> asset, AssetHandle::Context context, Failure failure,
                     std::function<bool()> isUnseen, std::shared_ptr<bool> isGivenUp) {
    bool const wasUnseen = isUnseen();
    auto const player = wasUnseen && !failure.isStorage ? nullptr : AskAbout(failure);
    if (!player) {  // in the background, or if the player can't be asked
        auto& clock = World::Get().clock();
        double const until = clock.unscaledTime + double(AssetHandle::BACKGROUND_DOWNLOAD_WAIT_BEFORE_RETRY_SECONDS);
        while (clock.unscaledTime < until && isUnseen() == wasUnseen && !IsCanceled(context, asset->filename()))
            co_await NextFrame();
        co_return;
    }
    co_await player;
    auto const errors = context ? context->errorState : nullptr;
    if (player->answer == PlayerAnswer::Reset) {
        *isGivenUp = true;
        if (!errors) co_return;
        errors->Report(std::string(asset->filename()),
                       failure.isStorage ? Error::LOCAL_CAPACITY_OVER : Error::CANCELED);
        errors->lastDialogDecision = Error::DialogDecision::TERMINATE;
        co_return;
    }
    // applies to the whole group
    if (failure.isMissing && errors) errors->lastDialogDecision = Error::DialogDecision::RETRY;
    co_await NextFrame();
}
}  // namespace

Routine AssetHandle::Fetch(Self self, Context context, bool isRepair) {
    auto& host = self->host_;
    bool const isInMemory = self->IsManifestOfManifests();
    isRepair |= context && context->isRepair;
    std::error_code ignored;
    auto const isNeeded = [self] { return self->isReDownloadAsset(CustomPreference::IsNormalResource()); };
    if (!isInMemory && isNeeded() && std::filesystem::exists(self->BuildLocalCachePath(), ignored))
        co_await RegisterStored(self, &host);
    // A damaged bundle is useless. On a full disk, the new one may need exactly its space.
    if (isRepair && self->IsAssetBundle() && isNeeded()) std::filesystem::remove(self->BuildLocalCachePath(), ignored);

    std::function<bool()> const isUnseen = [self, context] {
        return context && context->isInBackground && !self->IsAwaited();
    };
    auto const isGivenUp = std::make_shared<bool>(false);
    int timesMissing = 0;
    for (QuickRetries retries; isInMemory || isNeeded();) {
        if (IsCanceled(context, self->filename())) co_return;
        bool const isNormal = CustomPreference::IsNormalResource();
        auto request = RequestFor(*self, isNormal, isRepair);
        // If the program is killed between writing the file and its entry, the old entry must not remain for the new
        // file. Downloads of groups have already deleted their entries.
        if (!isInMemory && !self->dataHash().empty()) host.DeleteLocalDatahash(self->AssetName);
        std::string const url = request.url, file = request.file;
        auto const reply = std::make_shared<Pending<HttpAnswer>>();
        CancelOnExit const call{SendHttp(std::move(request), [reply](HttpAnswer answer) {
            reply->result = std::move(answer);
            reply->isDone = true;
        })};
        while (!reply->isDone) {
            if (IsCanceled(context, self->filename())) co_return;
            co_await NextFrame();
        }
        auto& answer = reply->result;
        if (answer) {
            KeepAnswer(*self, host, answer, isNormal);
            co_return;
        }

        bool const isUnwritable = answer.error == HttpError::CantWrite;
        if (isUnwritable) LogError("error System.IO.File.WriteAllBytes " + file + "," + answer.errorText);
        if (retries.Allow(answer.error)) {
            if (answer.error == HttpError::Broken) co_await RealSeconds(0.05f * float(retries.downloads));
            continue;
        }
        Failure failure{.isStorage = isUnwritable || answer.error == HttpError::NoSpace,
                        .isTimeout = answer.error == HttpError::Timeout,
                        .isMissing = answer.status == 404};
        LogFailure(*self, answer, failure.isStorage, url);
        if (!failure.isStorage && !failure.isTimeout) co_await RealSeconds(0.1f);
        if (isRepair) co_return;
        bool const hasGroupRetried =
            context && context->errorState && context->errorState->lastDialogDecision == Error::DialogDecision::RETRY;
        failure.isReplaced = failure.isMissing && (++timesMissing > 1 || hasGroupRetried);
        co_await WaitForRetry(self, context, failure, isUnseen, isGivenUp);
        if (*isGivenUp) co_return;
        retries = {};
    }
}

// Checks the stored file, and silently downloads a damaged one again. Its entry is deleted at once.
Routine AssetHandle::CheckJob(Self self) {
    std::string const stored = self->dataHash();
    if (stored.empty()) co_return;
    auto const found = HashOf(self->BuildLocalCachePath());
    co_await found;
    if (found->result == stored || self->dataHash() != stored || !self->host_.IsRegistered(*self)) co_return;
    LogError("a stored file is damaged, and fetched again: " + self->AssetName);
    self->host_.DeleteLocalDatahash(self->AssetName);
    auto const context = std::make_shared<AssetRequestContext>();
    context->isRepair = true;
    context->callback = [](AssetHandle* handle) { handle->TakeRepairedSound(); };
    self->Download(context);
}
void AssetHandle::TakeRepairedSound() {
    if (!IsSound() || dataHash().empty()) return;
    std::string const file(filename());
    host_.RemoveCueSheet(file);
    if (file.ends_with(".acb") && directory() != "b/")
        host_.AddCueSheet(file, std::string(directory()));  // AudioManager adds music itself
}

// ---- loading

// Returns true if the background download hasn't reached this file yet.
static bool IsStillToDownload(const AssetHandle& asset, const IAssetHost& host) {
    bool const isWanted = !asset.IsSoundVoice() || !Toolbox::AudioManager || Toolbox::AudioManager->isDownloadVoiceUse;
    return host.IsDownloadInBackground() && isWanted && asset.isReDownloadAsset(CustomPreference::IsNormalResource());
}

Routine AssetHandle::LoadJob(Self self, Context context) {
    {
        SemaphoreUnit place(context);
        while (!place.Take()) co_await NextFrame();
        int const before = self->reference;
        try {
            if (IsCanceled(context, self->filename())) {
            } else if (!self->IsAssetBundle()) {
                if (IsStillToDownload(*self, self->host_)) co_await Fetch(self, context);
                self->LoadPostProcess();
            } else if (self->reference > 0) {
                ++self->reference;
                self->LoadPostProcess();
            } else {
                co_await OpenBundle(self, context);
            }
        } catch (const std::exception& e) { LogError(self->AssetName + ": " + e.what()); }
        if (self->IsAssetBundle() && self->reference == before) ++self->emptyHanded_;
    }
    self->Fin(context);
}

struct AssetHandle::Opened : AssetBundle::Loaded {};

// Loads nothing if the file can't be read or is damaged.
Routine AssetHandle::ReadBundle(Self self, std::shared_ptr<Opened> opened) {
    std::function<bool()> const isWhole = [file = self->BuildLocalCachePath(), stored = self->dataHash()] {
        if (stored.empty() || Utility::CreateHashOfFile(file) == stored) return true;
        LogError("a stored file is damaged: " + file);
        return false;
    };
    auto const loading = AssetBundle::OpenAndLoadAsync(self->BuildLocalCachePath(), isWhole);
    co_await loading;
    static_cast<AssetBundle::Loaded&>(*opened) = std::move(loading->result);
}

Routine AssetHandle::OpenBundle(Self self, Context context) {
    auto& host = self->host_;
    std::string const file(self->filename()), path = self->BuildLocalCachePath();
    // If the background download hasn't reached the file yet, download it now.
    if (IsStillToDownload(*self, host)) {
        co_await Fetch(self, context);
        if (context && context->errorState && context->errorState->HasError()) co_return;
    }
    auto const opened = std::make_shared<Opened>();
    // Before the manifests are read, the hashes are unknown. Then the file can only be repaired when it is loaded
    // later.
    bool const isListed = !self->SelectedHash().value_or("").empty(), wasStored = !self->dataHash().empty();
    co_await ReadBundle(self, opened);
    if (!opened->bundle && isListed && wasStored && host.IsRegistered(*self)) {  // replace the damaged file
        host.DeleteLocalDatahash(self->AssetName);
        co_await Fetch(self, context, true);
        if (!self->dataHash().empty()) co_await ReadBundle(self, opened);
    }
    if (!host.IsRegistered(*self)) co_return;  // everything was closed in the meantime
    auto const& bundle = opened->bundle;
    if (!bundle) {
        LogError("_DownloadCancel load error: : " + path);
        if (isListed) host.DeleteLocalDatahash(self->AssetName);  // so that it is downloaded again
        if (context && context->errorState) context->errorState->Report(file, Error::FILE_READ_ERROR);
        host.AddLoadingCurrentCount();
        ShowAssetFileError();
        co_return;
    }

    std::vector<AssetObject> objects;
    objects.reserve(opened->assets.size());
    for (auto& asset : opened->assets) objects.push_back({ToLowerCase(asset->path) + ".any", std::move(asset)});
    self->reference = 1;
    host.SetAssetBundle(file, bundle, self->isMultipleHandleIgnorAsset);
    host.SetObjectList(file, std::move(objects));
    if (!self->unloadCommon && !host.StaysOpen(file)) host.CloseArchive(file);
    self->LoadPostProcess();
}
}  // namespace quivel
