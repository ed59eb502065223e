#include "framework/assets/asset_handle.h"

#include <algorithm>
#include <utility>

#include "engine/core/log.h"
#include "framework/assets/asset_folders.h"
#include "framework/custom_preference.h"
#include "framework/data/numbers.h"

namespace quivel {
namespace {
struct Ending {
    std::string_view text;
    AssetHandle::AssetType type;
};
constexpr Ending endings[] = {{".pakrel", AssetHandle::AssetType::AssetBundle}, {".acb", AssetHandle::AssetType::Sound},
                              {".awb", AssetHandle::AssetType::Sound},          {".usm", AssetHandle::AssetType::Movie},
                              {".mp4", AssetHandle::AssetType::Movie},          {".ogg", AssetHandle::AssetType::Movie},
                              {".lz4", AssetHandle::AssetType::AssetBundle},    {".otf", AssetHandle::AssetType::Font},
                              {".ttf", AssetHandle::AssetType::Font},           {".TTF", AssetHandle::AssetType::Font}};

float ToSize(std::string_view text) { return text.empty() ? 0 : ParseFloat(text).value_or(0.1f); }
}  // namespace

bool IsSafeAssetName(std::string_view name) {
    return !name.empty() && name[0] != '/' && name.back() != '/' && name.find("..") == name.npos &&
           name.find_first_of(std::string_view("\\\0", 2)) == name.npos;
}

AssetHandle::AssetHandle(IAssetHost& host, std::string_view name, Hash expectedDataHash, std::string_view category,
                         std::string_view size, Hash smallHash, std::string_view smallSize, bool isManifest)
    : AssetName(name),
      manifestDataHash(std::move(expectedDataHash)),
      SmallDataHash(std::move(smallHash)),
      manifestDataSize(ToSize(size)),
      ManifestSmallDataSize(ToSize(smallSize)),
      host_(host),
      nameAt_(std::uint32_t(AssetName.rfind('/') + 1)) {
    isTutorialDownload = category == "tutorial";
    isPreDownload = isTutorialDownload || category == "common";
    SetKind(isManifest);
}

void AssetHandle::SetKind(bool isManifest) {
    auto const file = filename();
    if (auto const dot = file.rfind('.'); dot != file.npos)
        for (auto& ending : endings)
            if (file.substr(dot) == ending.text) {
                assetType = ending.type;
                if (IsSound() && AssetName.find("/t/") != AssetName.npos) assetType = AssetType::TemporarySound;
                return;
            }
    if (isManifest) return;
    engine::LogError("error invalid asset name : " + std::string(file));
    isUsable = false;
    manifestDataHash = SmallDataHash = "";
}

const AssetHandle::Hash& AssetHandle::WantedHash(bool isNormalSizeResource) const {
    // Sounds and films have only one size, whose address contains the normal hash.
    return isNormalSizeResource || IsSound() || IsMovie() ? manifestDataHash : SmallDataHash;
}
const AssetHandle::Hash& AssetHandle::SelectedHash() const { return WantedHash(CustomPreference::IsNormalResource()); }

bool AssetHandle::isReDownloadAsset(bool isNormalSizeResource) const {
    auto const& wanted = WantedHash(isNormalSizeResource);
    return !wanted || dataHash() != *wanted;
}

std::string AssetHandle::BuildURL() const {
    auto const file = filename();
    if (assetType != AssetType::Manifests) {
        if (IsSound()) return CustomPreference::GetSoundResourceURL() + manifestDataHash.value_or("");
        if (IsMovie()) return CustomPreference::GetMoiveResourceURL() + manifestDataHash.value_or("");
        return CustomPreference::GetAssetBundleURL() + SelectedHash().value_or("");
    }
    auto const name = std::string(file);
    if (file.find("manifest") == file.npos) return CustomPreference::GetAssetBundleURL() + name;
    bool const isSub = isSubManifest && !file.starts_with("moviemanifest") && !file.starts_with("fontmanifest");
    return (isSub || file == "soundmanifest" ? CustomPreference::GetSubManifestURL()
                                             : CustomPreference::GetManifestURL()) +
           name;
}

std::string AssetHandle::BuildLocalCachePath() const {
    std::string const root = AssetFolders::Root();
    if (assetType == AssetType::Manifests) return root + "manifest/" + std::string(filename());
    if (assetType == AssetType::AssetBundle) return root + "a/" + std::string(filename());
    return root + AssetName;
}

void AssetHandle::CopyWithCatchException(const AssetHandle& source) {
    manifestDataHash = source.manifestDataHash;
    SmallDataHash = source.SmallDataHash;
    isPreDownload = source.isPreDownload;
}

// ---- requests

std::deque<AssetHandle::Request>& AssetHandle::Requests() {
    if (!requests_) requests_ = std::make_unique<std::deque<Request>>();
    return *requests_;
}

void AssetHandle::Ask(Request request) {
    if (request.release && phase_ == Phase::Idle && (!requests_ || requests_->empty()))
        return (this->*request.release)();
    Requests().push_back(std::move(request));
    Next();
}

void AssetHandle::Next() {
    auto const self = shared_from_this();
    while (phase_ == Phase::Idle && requests_ && !requests_->empty()) {
        Request const request = std::move(requests_->front());
        requests_->pop_front();
        if (request.release) {
            (this->*request.release)();
        } else if (!isUsable) {
            if (request.context && request.context->callback) request.context->callback(this);
        } else if (request.type == RequestType::Download) {
            phase_ = Phase::Downloading;
            host_.AddDownloadJob([self, context = request.context] { return DownloadJob(self, context); },
                                 [self, context = request.context] { self->Fin(context); });
        } else {
            phase_ = Phase::Loading;
            host_.AddLoadJob([self, context = request.context] { return LoadJob(self, context); });
        }
    }
    if (phase_ == Phase::Idle) requests_.reset();
}

void AssetHandle::Fin(const Context& context) {
    phase_ = Phase::Idle;
    if (context && context->callback) try {
            context->callback(this);
        } catch (const std::exception& e) { engine::LogError(AssetName + ": " + e.what()); }
    Next();
}

// ---- references

bool AssetHandle::IsAwaited() const {
    return requests_ && std::any_of(requests_->begin(), requests_->end(), [](auto& request) {
               return !request.release && !(request.context && request.context->isInBackground);
           });
}

bool AssetHandle::IsLastReference() {
    if (emptyHanded_ > 0) return --emptyHanded_, false;
    if (reference == 0) return false;
    return --reference == 0 && IsAssetBundle();
}

void AssetHandle::ReleaseNow() {
    if (IsSound()) host_.RemoveCueSheet(std::string(filename()));
    if (!IsLastReference()) return;
    if (unloadTemporary || unloadCommon)
        reference = 1;
    else
        host_.UnloadAssetBundle(std::string(filename()));
}
void AssetHandle::ReleaseTemporaryNow() {
    if (IsSound()) host_.RemoveCueSheet(std::string(filename()));
    if (!IsLastReference()) return;
    if (!unloadTemporary) return void(reference = 1);
    unloadTemporary = false;
    host_.UnloadAssetBundle(std::string(filename()));
}
void AssetHandle::ReleaseCommonNow() {
    if (!IsLastReference()) return;
    if (!unloadCommon) return void(reference = 1);
    host_.UnloadAssetBundle(std::string(filename()));
}

bool AssetHandle::QuickLoadIfPossible() {
    if (phase_ != Phase::Idle || assetType == AssetType::Manifests) return false;
    if (IsAssetBundle()) {
        if (reference < 1 || !host_.HasObjectList(std::string(filename()))) return false;
        ++reference;
    } else if (isReDownloadAsset(CustomPreference::IsNormalResource())) {
        return false;
    }
    LoadPostProcess();
    return true;
}

void AssetHandle::LoadPostProcess() {
    if (assetType == AssetType::Manifests) return host_.ReadManifest(*this);
    if (IsSound()) {
        std::string const file(filename());
        if (file.ends_with(".awb"))
            host_.RemoveCueSheet(file);
        else
            host_.AddCueSheet(file, std::string(directory()));
    }
    host_.AddLoadingCurrentCount();
    // Other code reads sounds, films and fonts. This only checks them, in the background and once per program run.
    if (!IsAssetBundle() && !std::exchange(isChecked_, true))
        host_.AddLoadJob([self = shared_from_this()] { return CheckJob(self); });
}
}  // namespace quivel
