/*
 * Loads and downloads lists of assets as groups of parallel requests. A load first takes what is
 * in memory already, and a download first picks the files that are out of date; the rest goes to
 * ParallelAssetListExec, which sends requests through AskForNext and watches the group's counters
 * each frame. Download groups take turns by means of downloadSemaphore. BgDownloadState is how
 * other code asks the background download to stop: the download checks it between frames, and
 * DownloadAssetGroup waits for its end before it starts its own files.
 */
#include "framework/assets/resources_manager.h"

#include <algorithm>
#include <filesystem>
#include <unordered_set>
#include <utility>

#include "engine/assets/loader.h"
#include "engine/assets/resources.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/device/device.h"
#include "engine/render/material.h"
#include "framework/boot/quality_manager.h"
#include "framework/custom_preference.h"
#include "framework/media/audio_manager.h"
#include "framework/media/movie_manager.h"
#include "framework/player_question.h"
#include "framework/util/local_log.h"
#include "framework/util/savedata_manager.h"

namespace quivel {
using namespace engine;

void ResourcesManager::Start() { Toolbox::ResourcesManager = this; }

// While the game is paused, there are no fixed steps.
static Wait NextStep() { return World::Get().clock().timeScale > 0 ? FixedStep() : NextFrame(); }

// ---- loading

bool ResourcesManager::QuickLoadAsset(std::string_view name) {
    auto const handle = Toolbox::AssetManager->GetAssetHandle(name);
    return handle && handle->QuickLoadIfPossible();
}

// Takes one reference for each entry that is in memory, also for repeated names, because
// RemoveAssetGroup later gives back one for each entry. With {a, a, b} and only a in memory, a
// gets two references and {b} is returned.
ResourcesManager::Names ResourcesManager::QuickLoadAssetGroup(const Names& list) {
    Names rest;
    // The views point into list, which outlives this set.
    std::unordered_set<std::string_view> quick;
    for (auto& name : list) {
        if (name.empty()) continue;
        if (quick.contains(name)) {
            if (auto const handle = Toolbox::AssetManager->GetAssetHandle(name); handle && handle->reference > 0)
                handle->AddReference();
        } else if (QuickLoadAsset(name)) {
            quick.insert(name);
        } else {
            rest.push_back(name);
        }
    }
    return rest;
}

// Requests that run together and share their errors.
struct ResourcesManager::Group {
    // names must not change once requests have begun, because their callbacks hold references to
    // its elements.
    Names names, missing;
    // asked counts the requests that were sent and finished counts their callbacks, so the
    // difference is the number still under way.
    std::size_t asked = 0, finished = 0;
    int places = 0;
    bool isDownload = false, isProgress = false, isInBackground = false, isAsking = false;
    std::shared_ptr<Utility::LeanSemaphore> semaphore;
    std::shared_ptr<AssetErrorState> errors = std::make_shared<AssetErrorState>();

    // A canceled group only waits for what was sent. With 10 names, 4 asked and 4 finished, it is
    // over if it was canceled; otherwise the other 6 must still follow.
    bool IsOver() const { return finished == asked && (asked == names.size() || errors->canceled); }
};

// Loads are all requested at once. If the group is removed early, its assets are then released after they were loaded.
// Downloads are only requested when they can start, so that other code can get one of the files earlier.
void ResourcesManager::AskForNext(const GroupPtr& group) {
    // A callback may come while its request is still being made. The outer loop then sees the new
    // count by itself, so the inner call can return.
    if (std::exchange(group->isAsking, true)) return;  // called again by a callback
    while (group->asked < group->names.size()) {
        // With 4 places, a download pauses at 4 asked and 0 finished, and each callback lets one
        // more begin. A load never pauses here.
        if (group->isDownload &&
            (group->errors->canceled || group->asked - group->finished >= std::size_t(group->places)))
            break;
        auto const& name = group->names[group->asked++];
        auto const context = std::make_shared<AssetRequestContext>();
        // The captured group keeps names alive, so the reference to name stays valid as long as
        // the callback exists.
        context->callback = [group, &name](AssetHandle* handle) {
            ++group->finished;
            // An asset with a handle can have failed as well; the shared errors know it by its
            // file name.
            if (!handle || group->errors->Query(std::string(handle->filename())) != AssetErrorState::NONE)
                group->missing.push_back(name);
            if (group->isDownload) AskForNext(group);
        };
        context->semaphore = group->semaphore;
        context->errorState = group->errors;
        context->isInBackground = group->isInBackground;
        if (group->isDownload)
            Toolbox::AssetManager->DownloadAsset(name, context, false);
        else
            Toolbox::AssetManager->CacheAsset(name, context);
    }
    group->isAsking = false;
}

Routine ResourcesManager::ParallelAssetListExec(GroupPtr group) {
    struct StopOnExit {  // if the routine ends early, nobody needs the rest of the download
        GroupPtr group;
        ~StopOnExit() {
            if (group->isDownload) group->errors->SetCanceled();
        }
    } const stop{group};
    // Must come before AskForNext, which copies this pointer into each request.
    group->semaphore = std::make_shared<Utility::LeanSemaphore>(group->places);
    AskForNext(group);
    for (std::size_t told = 0; !group->IsOver();) {
        // Leaving here destroys stop, which cancels the requests that are left.
        if (group->isInBackground && IsBgDownloadToStop()) co_return;
        // One error ends the whole group: after the cancel, IsOver no longer asks for the names
        // that weren't requested.
        if (group->errors->HasError()) group->errors->SetCanceled();  // skips requests that haven't started
        co_await NextFrame();
        if (!group->isDownload) continue;
        // Several files can finish in one frame, so told catches up one by one. With 3 of 8
        // finished, the progress is 37.5.
        for (; told < group->finished; ++told) Toolbox::AssetManager->AddDownloadCurrentCount();
        if (group->isProgress) onDownloadProgress(float(told) * 100 / float(group->names.size()));
    }
    if (group->errors->HasError()) LocalLog::RecordResouseLoadError(group->errors->errorFlag);
}

Routine ResourcesManager::LoadAssetGroup(Names list, Callback callback, bool, bool) {
    auto const group = std::make_shared<Group>();
    group->names = QuickLoadAssetGroup(list);
    Toolbox::AssetManager->AddLoadingMaxCount(int(list.size()));
    if (!group->names.empty()) {
        // Lowers the number again however the routine ends, even if it is dropped at a co_await.
        struct Count {
            int& loading;
            explicit Count(int& loading) : loading(loading) { ++loading; }
            ~Count() { --loading; }
            Count(const Count&) = delete;
        } const count(loading_);
        FullFrameRate const fast(FullFrameRate::For::Loads);
        group->places = GetPreferredParallelLoadNum();
        co_await ParallelAssetListExec(group);
        // This group still counts itself here, so 1 means that no other group is loading.
        if (loading_ == 1) LogMissingTextures();  // other groups may still load them
        co_await NextStep();
    }
    // Stands outside the block, so this group no longer counts as loading when the callback runs.
    // If everything was in memory, it comes without waiting for a frame.
    callback(group->missing);
}

Routine ResourcesManager::LoadAssetAsync(std::string name, Callback callback) {
    Names list(1, std::move(name));
    co_await LoadAssetGroup(std::move(list), std::move(callback));
}

// Each load gets a new Held, which owns the references of its names. Replacing or releasing it
// gives them back, whether the load has ended or not.
void AssetGroup::Load(Names names, ResourcesManager::Callback loaded) {
    auto const manager = Toolbox::ResourcesManager;
    // released last, so that assets in both groups stay loaded
    auto former = std::exchange(held_, std::make_shared<Held>());
    // Without a manager, all names are reported as missing. The new Held stays without names and
    // manager, so it releases nothing later.
    if (!manager) {
        held_->isLoaded = true;
        return loaded(names);
    }
    // Set before the load begins, so that a Held destroyed during the load already knows what to
    // release.
    held_->from = manager, held_->names = std::move(names);
    // The callback holds only a weak pointer. A shared one would keep the assets until the load
    // ends, even after Release.
    manager->StartCoroutine_LoadAssetGroupAsync(
        held_->names, [weak = std::weak_ptr(held_), loaded = std::move(loaded)](const Names& missing) {
            // Keeps the assets while loaded runs, even if it releases this group or loads others
            // with it.
            auto const held = weak.lock();
            if (!held) return;
            // Comes before the callback, so that IsLoaded is already true inside it.
            held->isLoaded = true;
            loaded(missing);
        });
}

void ResourcesManager::StartCoroutine_LoadAssetGroupAsync(const Names& list, Callback callback, bool isProgress) {
    StartRoutine(LoadAssetGroup(list, std::move(callback), isProgress, false));
}
void ResourcesManager::StartCoroutine_LoadAssetGroupSync(const Names& list, Callback callback, bool isProgress) {
    StartRoutine(LoadAssetGroup(list, std::move(callback), isProgress, true));
}

void ResourcesManager::RemoveAssetGroup(const Names& list) {
    for (auto& name : list) RemoveAsset(name);
}
void ResourcesManager::RemoveAsset(std::string_view name) {
    // A group may be destroyed when there is no asset manager any more; then nothing is left to
    // release.
    if (Toolbox::AssetManager) Toolbox::AssetManager->UnloadAsset(name);
}
void ResourcesManager::RegistTemporaryAsset(std::string_view name) {
    Toolbox::AssetManager->RegistTemporaryAsset(name);
}

// ---- names and objects

std::vector<Asset*> ResourcesManager::BuiltIn(std::string_view path) { return LoadResources(path); }

bool ResourcesManager::ExistsAssetBundleManifest(std::string_view name) const {
    return Toolbox::AssetManager && Toolbox::AssetManager->IsEnableAssetName(name);
}
bool ResourcesManager::IsLoadedAssetBundle(const std::string& name) const {
    return Toolbox::AssetManager && Toolbox::AssetManager->HasObjectList(name);
}
bool ResourcesManager::IsLoadedAssetBundleAndObjectArrayExist(const std::string& name) const {
    auto const* bundle = Toolbox::AssetManager ? Toolbox::AssetManager->GetAssetBundleObject(name) : nullptr;
    return bundle && !bundle->objectArray.empty();
}

void ResourcesManager::AddAssetNotFoundLog(std::string_view path) {
    LogError("asset not found : " + std::string(path));  // the trace log gets this line, too
}

// Card 100 gives "1001_M" for an evolved unit and "1000_M" otherwise. isEvol counts only for the
// unit type, and isMutation only outside that case, where it replaces the type by the one before
// the mutation. Returns null, after logging the path, if there is no such material.
Material* ResourcesManager::FindCardMaterial(std::int64_t card_id, AssetLoadPathType type, bool isEvol, bool isMutation,
                                             bool isNormalCard) const {
    std::string name = std::to_string(card_id);
    if (type == AssetLoadPathType::UnitCardMaterial && isEvol) {
        name += "1_M";
    } else {
        name += "0_M";
        if (isMutation)
            type = isNormalCard ? AssetLoadPathType::UnitCardMaterial : AssetLoadPathType::SpellCardMaterial;
    }
    std::string const path = GetAssetTypePath(name, type, true);
    auto* const material = LoadObject<Material>(path, true);
    if (!material) AddAssetNotFoundLog(path);
    return material;
}

std::int64_t ResourcesManager::GetExistingSleeveId(std::int64_t sleeveId) const {
    constexpr std::int64_t defaultSleeve = 3000011;
    std::string const id = std::to_string(sleeveId);
    using Type = AssetLoadPathType;
    auto const* cosmetics = ICosmeticPaths::Get();
    // Without cosmetic data, the sleeve counts as not premium, and its mask isn't checked.
    bool const isPremium = cosmetics && cosmetics->GetSleeve(sleeveId).isPremium;
    for (auto const type : {Type::SleeveMaterial, Type::SleeveTexture, Type::SleeveTextureMask}) {
        // Leaving the loop is right only because the mask is the last type in the list.
        if (type == Type::SleeveTextureMask && !isPremium) break;
        std::string const name = GetAssetTypePath(id, type, false);
        if (ExistsAssetBundleManifest(name)) continue;
        AddAssetNotFoundLog(name);
        return defaultSleeve;
    }
    return sleeveId;
}
bool ResourcesManager::IsExistSleeveNormalMap(std::int64_t sleeveId) const {
    return ExistsAssetBundleManifest(
        GetAssetTypePath(std::to_string(sleeveId), AssetLoadPathType::SleeveTextureNormalMap, false));
}

// ---- downloads

Routine ResourcesManager::DownloadAssetGroup(Names list, Callback callback, bool isProgress, bool isSavePlayerPrefs) {
    using State = BackgroundDownloadState;  // a background download that hasn't started yet just starts later
    // A request that other code has made already is waited for in the same way.
    if (BgDownloadState == State::Download) BgDownloadState = State::StopRequest;
    while (BgDownloadState == State::StopRequest) co_await WaitBgDownloadStopRequestFulfilled();
    co_await _DownloadAssetGroup(std::move(list), std::move(callback), isProgress, isSavePlayerPrefs, false);
}

Routine ResourcesManager::DownloadAssetGroupBackground(Names list, Callback callback, bool isProgress,
                                                       bool isSavePlayerPrefs) {
    // Only Init lets it begin. After RequestDownloadStopForMainDownload has set None, the call
    // ends here without a callback.
    if (BgDownloadState != BackgroundDownloadState::Init) co_return;
    BgDownloadState = BackgroundDownloadState::Download;
    // The routine holds the only owning pointer, so backgroundDownload_ expires however the
    // routine ends, and the waiting code notices it.
    auto const running = std::make_shared<int>();
    backgroundDownload_ = running;
    co_await _DownloadAssetGroup(std::move(list), std::move(callback), isProgress, isSavePlayerPrefs, true);
}

ResourcesManager::Names ResourcesManager::OutOfDate(const Names& list) const {
    bool const wantsVoices = !Toolbox::AudioManager || Toolbox::AudioManager->isDownloadVoiceUse;
    bool const isNormal = CustomPreference::IsNormalResource();
    Names names;
    // Names without a handle are left out, and so are voices if the player doesn't use them.
    // Without an audio manager, voices are included.
    for (auto& name : list)
        if (auto const handle = Toolbox::AssetManager->GetAssetHandle(name);
            handle && (wantsVoices || !handle->IsSoundVoice()) && handle->isReDownloadAsset(isNormal))
            names.push_back(name);
    return names;
}

// Checks the free space before a download. Files that will be replaced count as free.
static bool HasRoomFor(const ResourcesManager::Names& names) {
    std::int64_t const free = Device::Get().FreeStorage(AppFolders::persistentData);
    std::int64_t needed = 0;
    for (auto& name : names)
        if (auto const handle = Toolbox::AssetManager->GetAssetHandle(name)) {
            // If there is no former file, the error is set and 0 is subtracted below.
            std::error_code none;
            auto const former = std::filesystem::file_size(handle->BuildLocalCachePath(), none);
            // Sizes come in megabytes and are summed in bytes. A file of 3 MB that replaces one of
            // 1 MB needs 3145728 - 1048576 = 2097152 bytes. The sum can fall below zero if the new
            // files are smaller, so it is signed.
            needed += std::int64_t(double(handle->GetSize(CustomPreference::IsNormalResource())) * 1048576) -
                      (none ? 0 : std::int64_t(former));
        }
    // A negative free space doesn't hold up the download.
    return free < 0 || needed <= free;
}

Routine ResourcesManager::_DownloadAssetGroup(Names list, Callback callback, bool isProgress, bool isSavePlayerPrefs,
                                              bool isInBackground) {
    if (!list.empty()) {
        while (!downloadSemaphore.expired() && !(isInBackground && IsBgDownloadToStop())) co_await NextFrame();
        // The wait also ends when a background download is to stop, and then another group may
        // still hold the lock. So it is taken only if it is free.
        auto const lock = std::make_shared<int>();
        if (downloadSemaphore.expired()) downloadSemaphore = lock;
        FullFrameRate const fast;
        auto const group = std::make_shared<Group>();
        // Checked after the wait, because the group before may have brought some of the same
        // files.
        group->names = OutOfDate(list);
        if (!group->names.empty() && !(isInBackground && IsBgDownloadToStop())) {
            group->places = GetPreferredParallelDownloadNum();
            group->isDownload = true, group->isProgress = isProgress, group->isInBackground = isInBackground;
            if (!HasRoomFor(group->names))
                if (auto const player = AskPlayer(FullStorageQuestion())) {
                    co_await player;
                    // Reset ends the group without a callback. After any other answer, the
                    // download is tried in spite of the missing space.
                    if (player->answer == PlayerAnswer::Reset) co_return;
                }
            Toolbox::AssetManager->AddDownloadMaxCount(int(group->names.size()));
            // Must come before the first request, so that an interrupted download doesn't leave an
            // old hash beside a changed file.
            Toolbox::AssetManager->DeleteLocalDatahash(group->names);
            if (isProgress) onDownloadProgress(0);
            co_await ParallelAssetListExec(group);
            // Sent without isProgress, too, and after errors or a stop, so 100 means that the
            // group has ended, not that it succeeded.
            onDownloadProgress(100);
            co_await NextStep();
            Toolbox::AssetManager->FlushLocalDatahash();
            if (isSavePlayerPrefs) SavedataManager().Save();
            // The player has chosen to restart the game, so don't call back.
            if (group->errors->lastDialogDecision == AssetErrorState::DialogDecision::TERMINATE) co_return;
        }
    }
    // Also reached with an empty list, with nothing out of date and after a stop. Unlike a load, a
    // download passes no missing names. The lock is free by now, so the callback can start another
    // download.
    callback();
}

void ResourcesManager::RequestDownloadStopForMovie() {
    if (BgDownloadState != BackgroundDownloadState::Download) return;
    BgDownloadState = BackgroundDownloadState::StopRequest;
    // Remembered until Stop, which then reports Paused instead of Stopped.
    _stopForMovie = true;
}
void ResourcesManager::RequestDownloadStopForMainDownload() {
    using State = BackgroundDownloadState;
    if (BgDownloadState == State::Download) BgDownloadState = State::StopRequest;
    if (BgDownloadState == State::Init) BgDownloadState = State::None;  // don't start it any more
}

// Waits until the download has noticed the request and has ended.
Routine ResourcesManager::WaitBgDownloadStopRequestFulfilled() {
    while (!backgroundDownload_.expired() && IsBgDownloadToStop()) co_await NextFrame();
    // The routine is gone or Stop has already taken the request, so the state can be cleared.
    BgDownloadState = BackgroundDownloadState::None;
}

// The state tells how the download ended: still Download means that nobody interrupted it, and
// StopRequest means that it gave way, to a film if _stopForMovie is set. With None or Init there
// was no download to end, so the state is put back and an Init can still begin.
ResourcesManager::StopResult ResourcesManager::Stop() {
    auto const state = std::exchange(BgDownloadState, BackgroundDownloadState::None);
    if (state == BackgroundDownloadState::Download) return StopResult::Finished;
    if (state != BackgroundDownloadState::StopRequest) {
        BgDownloadState = state;
        return StopResult::Stopped;
    }
    // Cleared as it is read, so that the next stop isn't taken for one by a film.
    if (!std::exchange(_stopForMovie, false)) return StopResult::Stopped;
    pausedAt_ = World::Get().clock().time;
    return StopResult::Paused;
}

bool ResourcesManager::CanStartDownload() const {
    // Init is refused as well, although nothing is running yet.
    return BgDownloadState == BackgroundDownloadState::None && downloadSemaphore.expired() &&
           Toolbox::AssetManager->IsDownloadJobIdle();
}
bool ResourcesManager::CanStartBgDownload() const {
    constexpr double filmBegins = 1;  // seconds that a film gets to start its own download
    // After a pause at second 20, it can start from second 21 on, if no film is playing. The
    // initial value of pausedAt_ lies so far back that it never delays the first start.
    return CanStartDownload() && World::Get().clock().time >= pausedAt_ + filmBegins &&
           !(Toolbox::MovieManager && Toolbox::MovieManager->IsPlaying());
}
float ResourcesManager::GetDownloadMaxSize() const {
    return Toolbox::AssetManager->GetDownloadSize(CustomPreference::IsNormalResource());
}
}  // namespace quivel
