/*
 * Keeps the servers' addresses, the languages and the schemes for the whole program, and joins
 * them into complete addresses. Server addresses are joined at each call. Download addresses are
 * built and stored by createResourcePath, so it has to run after the setters, and again when a
 * setting changes. The address of the sub-manifest is the exception, as its getter builds it anew.
 */
#include "framework/custom_preference.h"

#include "engine/net/socket/socket.h"
#include "engine/render/fonts.h"
#include "framework/util/player_prefs_cache.h"
#include "framework/util/savedata_manager.h"
#include "framework/util/utility.h"

namespace quivel {
namespace {
struct Settings {
    std::string nodeServerScheme = "ws://", directoryRoot = "dl/";
    std::string applicationServer, resourceServer, nodeServer, deckBuilderServer;
    std::string locale = "Jpn", signature, language = "Jpn", soundLanguage = "Jpn";
    std::string assetBundles, subManifests, sounds, movies, manifests;
    // The content scheme only starts with the same value. Later changes of one don't affect the
    // other.
    CustomPreference::eSchemeType scheme = CustomPreference::eSchemeType::Http, contentScheme = scheme;
};
// Created at the first call, so it can be used at any time during start-up. The object stays the
// same one until the program ends.
Settings& Chosen() {
    static Settings settings;
    return settings;
}
std::string Platform() { return std::string(Utility::GetRuntimePlatform()) + "/"; }
}  // namespace

// Assigns the defaults in place, so references that the getters returned stay valid but now show
// the defaults. Clearing isPreferenceComplete makes the start screen's routine wait for the set-up
// again.
void CustomPreference::Reset() {
    Chosen() = {};
    isPreferenceComplete = isLocalAssetBundles = false;
}

// For Node the result points into the settings, so it must not be kept across SetNodeSceme or
// Reset. The other results are constants.
std::string_view CustomPreference::GetScheme() {
    switch (Chosen().scheme) {
        case eSchemeType::Https:
            return httpsScheme;
        case eSchemeType::File:
            return fileScheme;
        case eSchemeType::Node:
            return Chosen().nodeServerScheme;
        case eSchemeType::StreamingAssets:
            return jarFileScheme;
        default:
            return httpScheme;
    }
}
// Only Https counts here. File, Node and StreamingAssets give plain http as well.
std::string_view CustomPreference::GetCDNScheme() {
    return Chosen().contentScheme == eSchemeType::Https ? httpsScheme : httpScheme;
}
std::string CustomPreference::GetApplicationServerURL() {
    return std::string(GetScheme()) + Chosen().applicationServer;
}
std::string CustomPreference::GetResourceServerURL() { return std::string(GetCDNScheme()) + Chosen().resourceServer; }
// Unencrypted connections are only for a server on this device. Such a server accepts no others, whatever the player
// has chosen.
std::string CustomPreference::GetNodeServerURL() {
    auto const& chosen = Chosen();
    auto const open = "ws://" + chosen.nodeServer;
    // The check sees the address with the unencrypted scheme. If it is refused, the connection is
    // encrypted, whatever the settings say.
    if (!engine::IsSafeAddress(open)) return "wss://" + chosen.nodeServer;
    return chosen.scheme == eSchemeType::Https ? chosen.nodeServerScheme + chosen.nodeServer : open;
}
std::string CustomPreference::GetDeckBuilderServerURL() {
    return std::string(GetScheme()) + Chosen().deckBuilderServer;
}

void CustomPreference::SetApplicationServerURL(std::string_view address) { Chosen().applicationServer = address; }
void CustomPreference::SetResourceServerURL(std::string_view address) { Chosen().resourceServer = address; }
void CustomPreference::SetNodeServerURL(std::string_view address) {
    if (!address.empty()) Chosen().nodeServer = address;
}
void CustomPreference::SetDeckBuilderServerURL(std::string_view address) { Chosen().deckBuilderServer = address; }
void CustomPreference::SetLocale(std::string_view locale) { Chosen().locale = locale; }
void CustomPreference::SetSignature(std::string_view signature) { Chosen().signature = signature; }
// The fonts have to know the language too, so change it through this method only.
void CustomPreference::SetTextLanguage(std::string_view language) {
    Chosen().language = language;
    engine::fonts::SetTextLanguage(language);
}
void CustomPreference::SetSoundLanguage(std::string_view language) { Chosen().soundLanguage = language; }
void CustomPreference::SetRootFolderName(std::string_view folder) { Chosen().directoryRoot = folder; }
void CustomPreference::SetNodeSceme(std::string_view scheme) { Chosen().nodeServerScheme = scheme; }
void CustomPreference::SetScemeMode(eSchemeType scheme) { Chosen().scheme = scheme; }
void CustomPreference::SetScemeModeCDN(eSchemeType scheme) { Chosen().contentScheme = scheme; }
void CustomPreference::SetOptionalNodeSceme() {
    SetNodeSceme(PlayerPrefsWrapper::GetBool(PlayerPrefsWrapper::IS_SELECT_WSS) ? "wss://" : "ws://");
}

const std::string& CustomPreference::GetLocale() { return Chosen().locale; }
const std::string& CustomPreference::GetTextLanguage() { return Chosen().language; }
const std::string& CustomPreference::GetSoundMovieLanguage() { return Chosen().soundLanguage; }
std::string CustomPreference::GetVersionFolderName() { return SavedataManager().GetResourceVersion() + "/"; }
// Climbs one folder up from the path it is appended to.
std::string CustomPreference::GetSignaturePath() { return "/../" + Chosen().signature; }

void CustomPreference::createResourcePath() {
    auto& s = Chosen();
    // The parts are joined without separators, so each brings its own closing slash. The resource
    // server's address and the root folder must end with one too: "dl/" + "Resource/" + "Jpn/"
    // gives "dl/Resource/Jpn/".
    std::string const root = GetResourceServerURL() + s.directoryRoot;
    // Called for its side effect: it stores the address of the sub-manifest.
    GetSubManifestURL();
    // With local assets there are no folders for language or version, and the manifest address
    // keeps its earlier value.
    if (isLocalAssetBundles) {
        s.assetBundles = GetResourceServerURL() + Platform();
    } else {
        s.assetBundles = root + "Resource/" + GetLanguageFolderName() + Platform();
        s.manifests = root + "Manifest/" + GetVersionFolderName() + GetLanguageFolderName() + Platform();
    }
    // Sounds and movies follow the voice language, while assets and manifests above follow the
    // text language. Sounds have no folder for the platform.
    s.sounds = root + "Sound/" + GetSoundMovieLanguageFolderName();
    s.movies = root + "Resource/" + GetSoundMovieLanguageFolderName() + Platform();
}
const std::string& CustomPreference::GetAssetBundleURL() { return Chosen().assetBundles; }
const std::string& CustomPreference::GetManifestURL() { return Chosen().manifests; }
// Returns a reference to the stored text, which the next call overwrites.
const std::string& CustomPreference::GetSubManifestURL() {
    auto& s = Chosen();
    if (isLocalAssetBundles) return s.subManifests = GetResourceServerURL() + Platform();
    return s.subManifests = GetResourceServerURL() + s.directoryRoot + "Manifest/" + GetVersionFolderName() +
                            GetSoundMovieLanguageFolderName() + Platform();
}
const std::string& CustomPreference::GetSoundResourceURL() { return Chosen().sounds; }
const std::string& CustomPreference::GetMoiveResourceURL() { return Chosen().movies; }

// NO_SELECT counts as normal, as does any value other than USE_SMALL.
bool CustomPreference::IsSmallResource() {
    return PlayerPrefsCache::Instance().GetValue(PlayerPrefsWrapper::SMALL_RESOURCE_STATUS) ==
           static_cast<int>(SmallResourceStatus::USE_SMALL);
}
}  // namespace quivel
