// Where the servers are, which languages the player reads and hears, and where assets are downloaded from.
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

    // Addresses without their scheme.
    static void SetApplicationServerURL(std::string_view);
    static void SetResourceServerURL(std::string_view);
    static void SetNodeServerURL(std::string_view address);  // an empty one changes nothing
    static void SetDeckBuilderServerURL(std::string_view);
    static void SetLocale(std::string_view);
    static void SetSignature(std::string_view);
    static void SetTextLanguage(std::string_view);
    static void SetSoundLanguage(std::string_view);
    static void SetRootFolderName(std::string_view);
    static void SetNodeSceme(std::string_view);
    static void SetScemeMode(eSchemeType);
    static void SetScemeModeCDN(eSchemeType);
    static void SetOptionalNodeSceme();  // by the player's choice, for a server on this device; others are enciphered

    static PlatformType GetPlatform() { return PlatformType::GOOGLE; }
    static const std::string& GetLocale();
    static const std::string& GetTextLanguage();
    static const std::string& GetResourceLanguage() { return GetTextLanguage(); }
    static const std::string& GetSoundMovieLanguage();
    static std::string GetLanguageFolderName() { return GetTextLanguage() + "/"; }
    static std::string GetSoundMovieLanguageFolderName() { return GetSoundMovieLanguage() + "/"; }
    static std::string GetVersionFolderName();
    static std::string GetSignaturePath();

    // Composes the addresses below from the settings above.
    static void createResourcePath();
    static const std::string& GetAssetBundleURL();
    static const std::string& GetManifestURL();
    static const std::string& GetSubManifestURL();  // composed afresh: follows a new resource version
    static const std::string& GetSoundResourceURL();
    static const std::string& GetMoiveResourceURL();

    static bool IsSmallResource();
    static bool IsNormalResource() { return !IsSmallResource(); }

    static inline bool isPreferenceComplete = false;  // the game's set-up has filled everything in
    static inline bool isLocalAssetBundles = false;   // assets lie in one flat folder of the content server

    static void Reset();  // everything as it is before the set-up
};
}  // namespace quivel
