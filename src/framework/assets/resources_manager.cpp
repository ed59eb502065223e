#include "framework/assets/resources_manager.h"

#include <algorithm>
#include <unordered_set>

#include "engine/assets/loader.h"
#include "engine/assets/resources.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/render/material.h"
#include "framework/boot/quality_manager.h"
#include "framework/custom_preference.h"
#include "framework/media/audio_manager.h"
#include "framework/media/movie_manager.h"
#include "framework/util/local_log.h"
#include "framework/util/savedata_manager.h"

namespace quivel {
using namespace engine;

void ResourcesManager::Start() { Toolbox::ResourcesManager = this; }

// While the game stands still there are no fixed steps to wait for.
static Wait NextStep() { return World::Get().clock().timeScale > 0 ? FixedStep() : NextFrame(); }

// ---- loading

bool ResourcesManager::QuickLoadAsset(std::string_view name) {
    auto const handle = Toolbox::AssetManager->GetAssetHandle(name);
    return handle && handle->QuickLoadIfPossible();
}

ResourcesManager::Names ResourcesManager::QuickLoadAssetGroup(const Names& list) {
    Names rest;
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

Routine ResourcesManager::LoadAssetGroup(Names list, Callback callback, bool, bool preferSynchronousLoad) {
    auto const group = std::make_shared<Group>();
    group->names = QuickLoadAssetGroup(list);
    if (group->names.empty()) {
        Toolbox::AssetManager->AddLoadingMaxCount(int(list.size()));
    } else {
        while (!loadSemaphore.expired()) co_await NextFrame();
        auto const lock = std::make_shared<int>();
        loadSemaphore = lock;
        FullFrameRate const fast;
        Toolbox::AssetManager->AddLoadingMaxCount(int(list.size()));
        group->places = GetPreferredParallelLoadNum();
        group->preferSynchronousLoad = preferSynchronousLoad;
        co_await ParallelAssetListExec(group);
        TellMissingTextures();
        co_await NextStep();
    }
    if (callback) callback();
}

Routine ResourcesManager::LoadAssetAsync(std::string name, Callback callback) {
    Names list(1, std::move(name));
    co_await LoadAssetGroup(std::move(list));
    if (callback) callback();
}

void ResourcesManager::StartCoroutine_LoadAssetGroupAsync(const Names& list, Callback callback, bool isProgress) {
    StartRoutine(LoadAssetGroup(list, std::move(callback), isProgress, false));
}
void ResourcesManager::StartCoroutine_LoadAssetGroupSync(const Names& list, Callback callback, bool isProgress) {
    StartRoutine(LoadAssetGroup(list, std::move(callback), isProgress, true));
}

Routine ResourcesManager::ParallelAssetListExec(std::shared_ptr<Group> group) {
    auto const isStopped = [this, group] {
        return group->isDownload && BgDownloadState == BackgroundDownloadState::StopRequest;
    };
    if (isStopped()) co_return;
    Names distinct, surplus;
    std::unordered_set<std::string_view> seen;
    for (auto& name : group->names) (seen.insert(name).second ? distinct : surplus).push_back(name);

    auto const finished = std::make_shared<std::size_t>(0);
    auto const context = std::make_shared<AssetRequestContext>();
    context->callback = [finished](AssetHandle*) { ++*finished; };
    context->semaphore = std::make_shared<Utility::LeanSemaphore>(group->places);
    context->errorState = group->errors;
    context->preferSynchronousLoad = group->preferSynchronousLoad;
    for (auto& name : distinct)
        if (group->isDownload) Toolbox::AssetManager->DownloadAsset(name, context, false);
        else Toolbox::AssetManager->CacheAsset(name, context);

    for (std::size_t told = 0; *finished < distinct.size() && !isStopped();) {
        if (group->errors->HasError()) group->errors->SetCanceled();  // what has not begun ends at once
        co_await NextFrame();
        if (!group->isDownload) continue;
        for (; told < *finished; ++told) Toolbox::AssetManager->AddDownloadCurrentCount();
        if (group->isProgress) onDownloadProgress(float(told) * 100 / float(distinct.size()));
    }
    if (isStopped()) Toolbox::AssetManager->CancelDownloadAsyncJob();
    else if (group->errors->HasError()) LocalLog::RecordResouseLoadError(group->errors->errorFlag);
    if (!group->isDownload)
        for (auto& name : surplus)
            if (auto const handle = Toolbox::AssetManager->GetAssetHandle(name); handle && handle->reference > 0)
                handle->AddReference();
}

void ResourcesManager::RemoveAssetGroup(const Names& list) {
    for (auto& name : list) RemoveAsset(name);
}
void ResourcesManager::RemoveAsset(std::string_view name) {
    if (Toolbox::AssetManager) Toolbox::AssetManager->UnloadAsset(name);
}
void ResourcesManager::RegistTemporaryAsset(std::string_view name) { Toolbox::AssetManager->RegistTemporaryAsset(name); }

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
    LogError("asset not found : " + std::string(path));  // which the trace log takes in too
}

Material* ResourcesManager::FindCardMaterial(std::int64_t card_id, AssetLoadPathType type, bool isEvol, bool isMutation,
                                             bool isNormalCard) const {
    std::string name = std::to_string(card_id);
    if (type == AssetLoadPathType::UnitCardMaterial && isEvol) {
        name += "1_M";
    } else {
        name += "0_M";
        if (isMutation) type = isNormalCard ? AssetLoadPathType::UnitCardMaterial : AssetLoadPathType::SpellCardMaterial;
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
    bool const isPremium = cosmetics && cosmetics->GetSleeve(sleeveId).isPremium;
    for (auto const type : {Type::SleeveMaterial, Type::SleeveTexture, Type::SleeveTextureMask}) {
        if (type == Type::SleeveTextureMask && !isPremium) break;
        std::string const name = GetAssetTypePath(id, type, false);
        if (ExistsAssetBundleManifest(name)) continue;
        AddAssetNotFoundLog(name);
        return defaultSleeve;
    }
    return sleeveId;
}
bool ResourcesManager::IsExistSleeveNormalMap(std::int64_t sleeveId) const {
    return ExistsAssetBundleManifest(GetAssetTypePath(std::to_string(sleeveId), AssetLoadPathType::SleeveTextureNormalMap, false));
}

// ---- downloads

Routine ResourcesManager::DownloadAssetGroup(Names list, Callback callback, bool isProgress, bool isSavePlayerPrefs) {
    using State = BackgroundDownloadState;
    while (BgDownloadState == State::Init) co_await NextFrame();
    if (BgDownloadState == State::Download) BgDownloadState = State::StopRequest;
    while (BgDownloadState == State::StopRequest) co_await WaitBgDownloadStopRequestFulfilled();
    co_await _DownloadAssetGroup(std::move(list), std::move(callback), isProgress, isSavePlayerPrefs);
}

Routine ResourcesManager::DownloadAssetGroupBackground(Names list, Callback callback, bool isProgress, bool isSavePlayerPrefs) {
    if (BgDownloadState != BackgroundDownloadState::Init) co_return;
    BgDownloadState = BackgroundDownloadState::Download;
    co_await _DownloadAssetGroup(std::move(list), std::move(callback), isProgress, isSavePlayerPrefs);
}

ResourcesManager::Names ResourcesManager::OutOfDate(const Names& list) const {
    bool const wantsVoices = !Toolbox::AudioManager || Toolbox::AudioManager->isDownloadVoiceUse;
    bool const isNormal = CustomPreference::IsNormalResource();
    Names names;
    for (auto& name : list)
        if (auto const handle = Toolbox::AssetManager->GetAssetHandle(name);
            handle && (wantsVoices || !handle->IsSoundVoice()) && handle->isReDownloadAsset(isNormal))
            names.push_back(name);
    return names;
}

Routine ResourcesManager::_DownloadAssetGroup(Names list, Callback callback, bool isProgress, bool isSavePlayerPrefs) {
    if (!list.empty()) {
        while (!downloadSemaphore.expired()) co_await NextFrame();
        auto const lock = std::make_shared<int>();
        downloadSemaphore = lock;
        FullFrameRate const fast;
        auto const group = std::make_shared<Group>();
        group->names = OutOfDate(list);
        if (!group->names.empty()) {
            group->places = GetPreferredParallelDownloadNum();
            group->isDownload = true, group->isProgress = isProgress;
            Toolbox::AssetManager->AddDownloadMaxCount(int(group->names.size()));
            Toolbox::AssetManager->DeleteLocalDatahash(group->names);
            if (isProgress) onDownloadProgress(0);
            co_await ParallelAssetListExec(group);
            onDownloadProgress(100);
            co_await NextStep();
            Toolbox::AssetManager->FlushLocalDatahash();
            if (isSavePlayerPrefs) SavedataManager().Save();
            // The player has chosen to start the game anew: nobody goes on from here.
            if (group->errors->lastDialogDecision == AssetErrorState::DialogDecision::TERMINATE) co_return;
        }
    }
    if (callback) callback();
}

void ResourcesManager::RequestDownloadStopForMovie() {
    if (BgDownloadState != BackgroundDownloadState::Download) return;
    BgDownloadState = BackgroundDownloadState::StopRequest;
    _stopForMovie = true;
}
void ResourcesManager::RequestDownloadStopForMainDownload() {
    if (BgDownloadState == BackgroundDownloadState::Download) BgDownloadState = BackgroundDownloadState::StopRequest;
}

Routine ResourcesManager::WaitBgDownloadStopRequestFulfilled() {
    while (!Toolbox::AssetManager->IsDownloadJobIdle()) co_await NextFrame();
    BgDownloadState = BackgroundDownloadState::None;
}

ResourcesManager::StopResult ResourcesManager::Stop() {
    auto const state = std::exchange(BgDownloadState, BackgroundDownloadState::None);
    if (state == BackgroundDownloadState::Download) return StopResult::Finished;
    if (state == BackgroundDownloadState::StopRequest) return std::exchange(_stopForMovie, false) ? StopResult::Paused : StopResult::Stopped;
    BgDownloadState = state;
    return StopResult::Stopped;
}

bool ResourcesManager::CanStartDownload() const {
    return BgDownloadState == BackgroundDownloadState::None && downloadSemaphore.expired() && Toolbox::AssetManager->IsDownloadJobIdle();
}
bool ResourcesManager::CanStartBgDownload() const {
    return CanStartDownload() && !(Toolbox::MovieManager && Toolbox::MovieManager->IsPlaying());
}
float ResourcesManager::GetDownloadMaxSize() const {
    return Toolbox::AssetManager->GetDownloadSize(CustomPreference::IsNormalResource());
}
}  // namespace quivel
