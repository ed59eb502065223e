#include "framework/custom_preference.h"

#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/savedata_manager.h"
#include "framework/util/utility.h"

namespace quivel {
namespace {
struct Settings {
    std::string nodeServerScheme = "ws://", directoryRoot = "dl/";
    std::string applicationServer, resourceServer, nodeServer, deckBuilderServer;
    std::string locale = "Jpn", signature, language = "Jpn", soundLanguage = "Jpn";
    std::string assetBundles, subManifests, sounds, movies, manifests;
    CustomPreference::eSchemeType scheme = CustomPreference::eSchemeType::Http, contentScheme = scheme;
};
Settings& Get() {
    static Settings settings;
    return settings;
}
std::string Platform() { return std::string(Utility::GetRuntimePlatform()) + "/"; }
}  // namespace

void CustomPreference::Reset() {
    Get() = {};
    isPreferenceComplete = isLocalAssetBundles = false;
}

std::string_view CustomPreference::GetScheme() {
    switch (Get().scheme) {
        case eSchemeType::Https: return httpsScheme;
        case eSchemeType::File: return fileScheme;
        case eSchemeType::Node: return Get().nodeServerScheme;
        case eSchemeType::StreamingAssets: return jarFileScheme;
        default: return httpScheme;
    }
}
std::string_view CustomPreference::GetCDNScheme() {
    return Get().contentScheme == eSchemeType::Https ? httpsScheme : httpScheme;
}
std::string CustomPreference::GetApplicationServerURL() { return std::string(GetScheme()) + Get().applicationServer; }
std::string CustomPreference::GetResourceServerURL() { return std::string(GetCDNScheme()) + Get().resourceServer; }
std::string CustomPreference::GetNodeServerURL() { return Get().nodeServerScheme + Get().nodeServer; }
std::string CustomPreference::GetDeckBuilderServerURL() { return std::string(GetScheme()) + Get().deckBuilderServer; }

void CustomPreference::SetApplicationServerURL(std::string_view address) { Get().applicationServer = address; }
void CustomPreference::SetResourceServerURL(std::string_view address) { Get().resourceServer = address; }
void CustomPreference::SetNodeServerURL(std::string_view address) {
    if (!address.empty()) Get().nodeServer = address;
}
void CustomPreference::SetDeckBuilderServerURL(std::string_view address) { Get().deckBuilderServer = address; }
void CustomPreference::SetLocale(std::string_view locale) { Get().locale = locale; }
void CustomPreference::SetSignature(std::string_view signature) { Get().signature = signature; }
void CustomPreference::SetTextLanguage(std::string_view language) { Get().language = language; }
void CustomPreference::SetSoundLanguage(std::string_view language) { Get().soundLanguage = language; }
void CustomPreference::SetRootFolderName(std::string_view folder) { Get().directoryRoot = folder; }
void CustomPreference::SetNodeSceme(std::string_view scheme) { Get().nodeServerScheme = scheme; }
void CustomPreference::SetScemeMode(eSchemeType scheme) { Get().scheme = scheme; }
void CustomPreference::SetScemeModeCDN(eSchemeType scheme) { Get().contentScheme = scheme; }
void CustomPreference::SetOptionalNodeSceme() {
    SetNodeSceme(PlayerPrefsWrapper::GetBool(PlayerPrefsWrapper::IS_SELECT_WSS) ? "wss://" : "ws://");
}

const std::string& CustomPreference::GetLocale() { return Get().locale; }
const std::string& CustomPreference::GetTextLanguage() { return Get().language; }
const std::string& CustomPreference::GetSoundMovieLanguage() { return Get().soundLanguage; }
std::string CustomPreference::GetVersionFolderName() { return SavedataManager().GetResourceVersion() + "/"; }
std::string CustomPreference::GetSignaturePath() { return "/../" + Get().signature; }

void CustomPreference::createResourcePath() {
    auto& s = Get();
    std::string const root = GetResourceServerURL() + s.directoryRoot;
    GetSubManifestURL();
    if (isLocalAssetBundles) {
        s.assetBundles = GetResourceServerURL() + Platform();
    } else {
        s.assetBundles = root + "Resource/" + GetLanguageFolderName() + Platform();
        s.manifests = root + "Manifest/" + GetVersionFolderName() + GetLanguageFolderName() + Platform();
    }
    s.sounds = root + "Sound/" + GetSoundMovieLanguageFolderName();
    s.movies = root + "Resource/" + GetSoundMovieLanguageFolderName() + Platform();
}
const std::string& CustomPreference::GetAssetBundleURL() { return Get().assetBundles; }
const std::string& CustomPreference::GetManifestURL() { return Get().manifests; }
const std::string& CustomPreference::GetSubManifestURL() {
    auto& s = Get();
    if (isLocalAssetBundles) return s.subManifests = GetResourceServerURL() + Platform();
    return s.subManifests = GetResourceServerURL() + s.directoryRoot + "Manifest/" + GetVersionFolderName() +
                            GetSoundMovieLanguageFolderName() + Platform();
}
const std::string& CustomPreference::GetSoundResourceURL() { return Get().sounds; }
const std::string& CustomPreference::GetMoiveResourceURL() { return Get().movies; }

bool CustomPreference::IsSmallResource() {
    return PlayerPrefsWrapper::GetValue(PlayerPrefsWrapper::SMALL_RESOURCE_STATUS) ==
           static_cast<int>(SmallResourceStatus::USE_SMALL);
}
}  // namespace quivel
