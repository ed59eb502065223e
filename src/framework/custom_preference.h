// Addresses of the servers, languages of texts and voices, and addresses for downloads.
#pragma once
#include <string>
#include <string_view>

namespace quivel {
struct CustomPreference {
    static constexpr std::string_view fileScheme = "file:///", httpScheme = "http://", httpsScheme = "https://",
                                      jarFileScheme = "jar:file://", directoryLowLevelResources = "Low/",
                                      directoryHighLevelResources = "High/";
    enum class eSchemeType { Http, Https, File, Node, StreamingAssets };
    enum class PlatformType { NONE, APPLE, GOOGLE, DMM, STEAM };
    enum class SmallResourceStatus { NO_SELECT, USE_NORMAL, USE_SMALL };

    static std::string_view GetScheme();
    static std::string_view GetCDNScheme();
    static std::string GetApplicationServerURL();
    static std::string GetResourceServerURL();
    static std::string GetNodeServerURL();
    static std::string GetDeckBuilderServerURL();

    // These take addresses without a scheme.
    static void SetApplicationServerURL(std::string_view);
    static void SetResourceServerURL(std::string_view);
    static void SetNodeServerURL(std::string_view address);  // ignores an empty address
    static void SetDeckBuilderServerURL(std::string_view);
    static void SetLocale(std::string_view);
    static void SetSignature(std::string_view);
    static void SetTextLanguage(std::string_view);
    static void SetSoundLanguage(std::string_view);
    static void SetRootFolderName(std::string_view);
    static void SetNodeSceme(std::string_view);
    static void SetScemeMode(eSchemeType);
    static void SetScemeModeCDN(eSchemeType);
    // the player can choose it for a server on this device; other connections are always encrypted
    static void SetOptionalNodeSceme();

    static PlatformType GetPlatform() { return PlatformType::GOOGLE; }
    static const std::string& GetLocale();
    static const std::string& GetTextLanguage();
    static const std::string& GetResourceLanguage() { return GetTextLanguage(); }
    static const std::string& GetSoundMovieLanguage();
    static std::string GetLanguageFolderName() { return GetTextLanguage() + "/"; }
    static std::string GetSoundMovieLanguageFolderName() { return GetSoundMovieLanguage() + "/"; }
    static std::string GetVersionFolderName();
    static std::string GetSignaturePath();

    // Builds the addresses below from the settings above.
    static void createResourcePath();
    static const std::string& GetAssetBundleURL();
    static const std::string& GetManifestURL();
    static const std::string& GetSubManifestURL();  // built again each time, because the resource version can change
    static const std::string& GetSoundResourceURL();
    static const std::string& GetMoiveResourceURL();

    static bool IsSmallResource();
    static bool IsNormalResource() { return !IsSmallResource(); }

    static inline bool isPreferenceComplete = false;  // true when the game's set-up has set everything
    static inline bool isLocalAssetBundles = false;   // assets are in one flat folder on the content server

    static void Reset();  // restores the state before the set-up
};
}  // namespace quivel
