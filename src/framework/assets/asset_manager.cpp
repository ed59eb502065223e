/*
 * Keeps the registry of asset handles and an index of the objects in opened bundles, and forwards
 * requests by name to the handles. Jobs run on two queues, one for downloads and one for loads,
 * which exist only once the Begin routine has got past its wait for the ResourcesManager. An
 * opened bundle is entered with SetAssetBundle and then SetObjectList, in that order, after which
 * FindObject can find its objects. The index holds raw pointers and string views into the bundles,
 * so whatever drops a bundle's objects must clear their entries first. LateUpdate gathers new file
 * hashes and writes them in batches.
 */
#include "framework/assets/asset_manager.h"

#include <unistd.h>

#include <algorithm>
#include <filesystem>

#include "engine/assets/background.h"
#include "engine/assets/bundle.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/text/unicode.h"
#include "framework/assets/resources_manager.h"
#include "framework/assets/stored_files.h"
#include "framework/media/audio_manager.h"

namespace quivel {
using namespace engine;

AssetManager::AssetManager() = default;
AssetManager::~AssetManager() = default;

void AssetManager::Start() { StartRoutine(Begin(this)); }

// Deletes unfinished downloads of earlier runs. Those of this run are deleted by their downloads.
static void RemoveUnfinishedDownloads(const std::string& root, const std::string& ownMark) {
    namespace fs = std::filesystem;
    for (auto const folder : AssetFolders::all) {
        std::error_code error;
        // The overloads with an error code don't throw, so a folder that doesn't exist yet just
        // ends its loop.
        for (fs::directory_iterator file(root + std::string(folder), error), end; !error && file != end;
             file.increment(error))
            if (auto const name = file->path().filename().string();
                name.find(".part") != name.npos && name.find(ownMark) == name.npos) {
                std::error_code ignored;
                fs::remove(file->path(), ignored);
            }
    }
}

Routine AssetManager::Begin(AssetManager* self) {
    // Runs beside the rest of this routine, so new downloads may start meanwhile, and the mark
    // protects their files. Process 123 has the mark ".part123-", and the closing dash keeps it
    // from matching files of process 1234.
    RunInBackground([root = AssetFolders::Root(), ownMark = ".part" + std::to_string(getpid()) + "-"] {
        RemoveUnfinishedDownloads(root, ownMark);
        DeleteRemainingFiles(root);
        return std::function<void()>();
    });
    while (!Toolbox::ResourcesManager) co_await NextFrame();
    // Both queues get the larger number: 4 preferred downloads and 8 preferred loads give each
    // queue 8 workers.
    int const workers = std::max(Toolbox::ResourcesManager->GetPreferredParallelDownloadNum(),
                                 Toolbox::ResourcesManager->GetPreferredParallelLoadNum());
    self->downloads_ = std::make_unique<AsyncJob>(*self, workers);
    self->loads_ = std::make_unique<AsyncJob>(*self, workers);
    self->downloads_->Start();
    self->loads_->Start();
    // Published last, so that code waiting for this pointer finds both queues started.
    Toolbox::AssetManager = self;
}

void AssetManager::LateUpdate() {
    // A flushAt_ of 0 means that no write is due. The first frame that sees unwritten hashes sets
    // the time, and later hashes don't push it back: with hashes first seen at 20.0 s, the flush
    // comes in the first frame from 21.0 s on, or from 30.0 s during a background download.
    if (!_localDatahashStore || !_localDatahashStore->FreshCount()) return void(flushAt_ = 0);
    double const now = World::Get().clock().unscaledTime;
    // not in every frame, because writing takes some milliseconds
    if (flushAt_ == 0) flushAt_ = now + (IsBackgroundDownload ? 10 : 1);
    if (now < flushAt_) return;
    // A corrupt database makes this call drop the store, so the pointer must be tested again
    // below.
    FlushLocalDatahash();
    // the disk is full, and each try logs a line
    bool const isFull = _localDatahashStore && _localDatahashStore->FreshCount();
    flushAt_ = isFull ? now + 10 : 0;
}

void AssetManager::OnApplicationPause(bool paused) {
    // The system may end a paused app without further notice, so the hashes can't wait for
    // LateUpdate.
    if (paused) FlushLocalDatahash();
}

void AssetManager::OnDestroy() { UnloadManifestHashDB(); }

// ---- handles

bool AssetManager::Add(std::shared_ptr<AssetHandle> handle) {
    // The map holds each handle's index in handles_, so the size before push_back is the place the
    // new handle will get. A name that is already taken leaves both containers unchanged.
    if (!handlePlaces_.try_emplace(handle->AssetName, std::uint32_t(handles_.size())).second) return false;
    if (handle->directory().starts_with("v/t")) {
        auto const file = handle->filename();
        // Cuts at the last dot, so "a.b.acb" gives "a.b". Without a dot, rfind returns npos and
        // the whole name is kept.
        _temporaryVoiceNameList.emplace(file.substr(0, file.rfind('.')));
    }
    handles_.push_back(std::move(handle));
    return true;
}

// The lookup uses name, but Add files the handle under its own AssetName, so the two must agree. A
// repeated name is accepted only if the first handle allows it, and then the first handle stays
// registered and takes over the new data, so pointers to it remain valid.
bool AssetManager::RegistHandle(const std::string& name, std::shared_ptr<AssetHandle> handle) {
    if (auto const first = GetAssetHandle(name)) {
        if (!first->isMultipleHandleIgnorAsset) {
            LogError("An asset of this name is registered already: " + name);
            return false;
        }
        first->CopyWithCatchException(*handle);
        first->reference = std::max(0, first->reference - 1);  // so that the next load reads the file, which may be new
        return true;
    }
    return Add(std::move(handle));
}

std::shared_ptr<AssetHandle> AssetManager::GetAssetHandle(std::string_view name, bool) const {
    auto const place = handlePlaces_.find(name);
    return place == handlePlaces_.end() ? nullptr : handles_[place->second];
}

// Compares identity, not just the name: a handle that was erased and replaced by another of the
// same name gives false.
bool AssetManager::IsRegistered(const AssetHandle& handle) const {
    auto const place = handlePlaces_.find(handle.AssetName);
    return place != handlePlaces_.end() && handles_[place->second].get() == &handle;
}

// Erasing shifts the later handles, so all places are built anew: without the handle at 1, those
// at 2 and 3 move to 1 and 2. The map is empty while goes runs, so goes must not look up handles
// by name.
void AssetManager::EraseHandles(const std::function<bool(const AssetHandle&)>& goes) {
    handlePlaces_.clear();
    std::erase_if(handles_, [&](auto& handle) { return goes(*handle); });
    for (std::size_t i = 0; i < handles_.size(); ++i) handlePlaces_.emplace(handles_[i]->AssetName, std::uint32_t(i));
}

// ---- open bundles

const AssetBundleObject* AssetManager::GetAssetBundleObject(const std::string& filename) const {
    // The pointer belongs to bundles_ and is valid until that bundle is unloaded or the whole
    // cache is cleared.
    auto const found = bundles_.find(filename);
    return found == bundles_.end() ? nullptr : found->second.get();
}

// Without a slash, rfind gives npos, adding 1 wraps to 0, and the whole path is returned.
static std::string_view LastPart(std::string_view path) { return path.substr(path.rfind('/') + 1); }
static std::string_view WithoutEnding(const AssetObject& object) {
    return std::string_view(object.basePath).substr(0, object.basePath.size() - 4);  // without ".any"
}

// Takes the bundle's objects out of the index before they are dropped or moved, since the entries
// point into them. With keeps set they go to kept_, which holds them until
// ClearAssetCacheAssetBundle.
void AssetManager::ForgetObjects(AssetBundleObject& bundle, bool keeps) {
    for (auto& object : bundle.objectArray) {
        auto const place = objects_.find(std::string(LastPart(WithoutEnding(object))));
        if (place == objects_.end()) continue;
        // Other bundles may have objects of the same name, so only entries with this very pointer
        // go.
        std::erase_if(place->second, [&](auto& p) { return p.asset == object.baseObject.get(); });
        if (place->second.empty()) objects_.erase(place);
    }
    if (keeps) std::move(bundle.objectArray.begin(), bundle.objectArray.end(), std::back_inserter(kept_));
    bundle.objectArray.clear();
}

void AssetManager::SetAssetBundle(const std::string& filename, std::shared_ptr<AssetBundle> opened,
                                  bool isMultipleHandleIgnorAsset) {
    // Creates an empty slot for a new filename, so null here means a first opening. On a reopening
    // the old objects leave the index, and SetObjectList has to supply the new ones.
    auto& bundle = bundles_[filename];
    if (bundle)
        ForgetObjects(*bundle, isMultipleHandleIgnorAsset);
    else
        bundle = std::make_unique<AssetBundleObject>();
    bundle->assetBundle = std::move(opened);
}

void AssetManager::SetObjectList(const std::string& filename, std::vector<AssetObject> objects) {
    auto const bundle = bundles_.find(filename);
    // Without an earlier SetAssetBundle for this filename the objects are discarded.
    if (bundle == bundles_.end()) return;
    ForgetObjects(*bundle->second, false);
    bundle->second->objectArray = std::move(objects);
    for (auto& object : bundle->second->objectArray) {
        auto const path = WithoutEnding(object);
        // "ui/icons/star.any" is filed under "star" with the path "ui/icons/star". That path is a
        // view of the object's basePath, so the object must not be moved or changed while the
        // entry exists.
        objects_[std::string(LastPart(path))].push_back({object.baseObject.get(), path});
    }
}

// Lets go of the archive only; the objects already read from it stay in the index and can still be
// found.
void AssetManager::CloseArchive(const std::string& filename) {
    if (auto const bundle = bundles_.find(filename); bundle != bundles_.end()) bundle->second->assetBundle = nullptr;
}

void AssetManager::UnloadAssetBundle(const std::string& filename) {
    auto const bundle = bundles_.find(filename);
    if (bundle == bundles_.end()) return;
    ForgetObjects(*bundle->second, false);
    bundles_.erase(bundle);
}

void AssetManager::ClearAssetCacheAssetBundle() {
    // The index goes first, because its entries point to objects held by bundles_ and kept_.
    objects_.clear();
    bundles_.clear();
    kept_.clear();
    handlePlaces_.clear();
    handles_.clear();
    _temporaryVoiceNameList.clear();
}

int AssetManager::assetbundleOpenCount() const {
    return int(std::count_if(bundles_.begin(), bundles_.end(),
                             [](auto& bundle) { return bundle.second->assetBundle != nullptr; }));
}

// Offers matching assets to take until it accepts one, going from exact to loose. For
// "icons/star", "ui/icons/star" matches in the first pass and "ui/bigicons/star" only in the
// second. A refused asset may be offered again in a later pass, and take must not change the
// bundles, because the index is being walked. Only the wanted name is put in lower case, so paths
// with capitals don't match it there.
void AssetManager::FindObject(std::string_view objectName, const std::function<bool(Asset&)>& take) const {
    if (objectName.empty()) return;
    std::string const name = ToLowerCase(objectName);
    auto const ends = [&name](std::string_view path, bool wholePart) {
        return path.ends_with(name) &&
               (!wholePart || path.size() == name.size() || path[path.size() - name.size() - 1] == '/');
    };
    auto const look = [&](const std::vector<Place>& places, bool wholePart) {
        for (auto& place : places)
            if (ends(place.path, wholePart) && take(*place.asset)) return true;
        return false;
    };
    if (auto const places = objects_.find(std::string(LastPart(name))); places != objects_.end())
        if (look(places->second, true) || look(places->second, false)) return;
    if (name.find('/') != name.npos) return;  // otherwise the last part would have been found above
    // Walks the whole index, so it is the slow way, reached only when the passes above gave
    // nothing. It lets "tar" find "star".
    for (auto& [last, places] : objects_)
        if (ends(last, false) && look(places, false)) return;
}

// ---- references

void AssetManager::UnloadAsset(std::string_view name) {
    if (auto const handle = GetAssetHandle(name); handle && !handle->IsMovie()) handle->Unload();
}
void AssetManager::UnloadTemporaryAsset(std::string_view name) {
    if (auto const handle = GetAssetHandle(name); handle && handle->unloadTemporary) handle->UnloadTemporary();
}
void AssetManager::UnloadCommonAsset(std::string_view name) {
    if (auto const handle = GetAssetHandle(name); handle && handle->unloadCommon) handle->UnloadCommon();
}
void AssetManager::UnloadAssetAll() {
    // Walks a copy, which keeps each handle alive and the loop valid even if unloading changes
    // handles_.
    for (auto& handle : std::vector(handles_)) handle->Unload();
}
void AssetManager::UnloadTemporaryAssetAll() {
    for (auto& handle : std::vector(handles_))
        if (handle->unloadTemporary) handle->UnloadTemporary();
}
void AssetManager::UnloadCommonAssetAll() {
    for (auto& handle : std::vector(handles_))
        if (handle->unloadCommon) handle->UnloadCommon();
}
void AssetManager::RegistCommonAsset(std::string_view name) {
    // Names without a handle are ignored, so an asset must be registered before it can be marked.
    if (auto const handle = GetAssetHandle(name)) handle->unloadCommon = true;
}
void AssetManager::RegistTemporaryAsset(std::string_view name) {
    if (auto const handle = GetAssetHandle(name)) handle->unloadTemporary = true;
}

void AssetManager::AddNoUnloadAssetGroupName(std::string_view name) {
    // An empty name is refused because StaysOpen compares beginnings, and each filename begins
    // with the empty string.
    if (!name.empty() && std::find(NoUnloadAssetName.begin(), NoUnloadAssetName.end(), name) == NoUnloadAssetName.end())
        NoUnloadAssetName.emplace_back(name);
}
void AssetManager::RemoveUnloadAssetGroupName(std::string_view name) {
    auto const found = std::find(NoUnloadAssetName.begin(), NoUnloadAssetName.end(), name);
    if (found != NoUnloadAssetName.end()) NoUnloadAssetName.erase(found);
}
// The listed names count as prefixes: "ui_" keeps both "ui_menu" and "ui_shop" open.
bool AssetManager::StaysOpen(std::string_view filename) const {
    return std::any_of(NoUnloadAssetName.begin(), NoUnloadAssetName.end(),
                       [filename](auto& name) { return filename.starts_with(name); });
}

// ---- requests

static AssetManager::Context WithCallback(std::function<void()> callback) {
    // The plain callback loses the handle argument, so it can't tell an unknown name, reported
    // with null, from a finished request.
    auto context = std::make_shared<AssetRequestContext>();
    context->callback = [callback = std::move(callback)](AssetHandle*) {
        if (callback) callback();
    };
    return context;
}

void AssetManager::CacheAsset(std::string_view name, Context context) {
    if (auto const handle = GetAssetHandle(name))
        handle->Load(std::move(context));
    else if (context && context->callback)
        context->callback(nullptr);
}
void AssetManager::CacheAsset(std::string_view name, std::function<void()> callback) {
    CacheAsset(name, WithCallback(std::move(callback)));
}

void AssetManager::CachePersistantAssetBeforeManifestLoad(const std::string& name, Context context) {
    if (auto const handle = GetAssetHandle(name)) {
        // A known handle is passed on at once without calling Load, so the callback must not take
        // it for loaded.
        if (context && context->callback) context->callback(handle.get());
        return;
    }
    auto const handle = std::make_shared<AssetHandle>(*this, name, "");
    Add(handle);
    handle->Load(std::move(context));
}

void AssetManager::RequestDownload(const std::string& name, bool isManifest, Context context, bool isSubMani) {
    auto handle = GetAssetHandle(name);
    if (!handle) {
        // Checked only when a new handle would be made. A refused name still gets its callback,
        // with null, so that nobody waits forever.
        if (!IsSafeAssetName(name)) {
            LogError("not the name of an asset: " + name);
            if (context && context->callback) context->callback(nullptr);
            return;
        }
        handle = std::make_shared<AssetHandle>(*this, name, isManifest ? AssetHandle::Hash() : "", "", "",
                                               isManifest ? AssetHandle::Hash() : "", "", isManifest);
        Add(handle);
    }
    // Set on every request, so a handle that exists already takes the value of the latest call.
    handle->isSubManifest = isSubMani;
    handle->Download(std::move(context));
}
void AssetManager::RequestDownload(const std::string& name, bool isManifest, std::function<void()> callback,
                                   bool isSubMani) {
    RequestDownload(name, isManifest, WithCallback(std::move(callback)), isSubMani);
}

void AssetManager::AddDownloadJob(Job job, std::function<void()> cancelAction) {
    if (downloads_)
        downloads_->Add(std::move(job), std::move(cancelAction));
    else
        throw std::logic_error("assets are asked for before the asset manager has started");
}
void AssetManager::AddLoadJob(Job job) {
    if (loads_)
        loads_->Add(std::move(job));
    else
        throw std::logic_error("assets are asked for before the asset manager has started");
}
void AssetManager::CancelDownloadAsyncJob() {
    // Affects the download queue only; load jobs go on.
    if (downloads_) downloads_->Cancel();
}
void AssetManager::SetDownloadAsBg(bool on) {
    // This flag also makes LateUpdate wait ten seconds instead of one before it writes hashes.
    IsBackgroundDownload = on;
    if (!downloads_) return;
    downloads_->SetWantedWaitFramesBetweenJobs(on ? std::optional(BACKGROUND_DOWNLOAD_BETWEEN_JOBS_WAIT_FRAMES)
                                                  : std::nullopt);
}

// ---- sounds

void AssetManager::AddCueSheet(const std::string& filename, const std::string& directory) {
    // The filename serves as the first two arguments alike. Without an AudioManager the request is
    // dropped, not kept for later.
    if (Toolbox::AudioManager) Toolbox::AudioManager->AddCueSheet(filename, filename, directory, "");
}
void AssetManager::RemoveCueSheet(const std::string& filename) {
    if (Toolbox::AudioManager) Toolbox::AudioManager->RemoveCueSheet(filename);
}
}  // namespace quivel
