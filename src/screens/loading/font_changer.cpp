/*
 * Fetches the bundle of the chosen font and switches the global font names to it. FontChange and
 * FontTryChangePersistant both send their request through Ask, wait for the shared FontLoad, and
 * then let LoadedFont look the font up. FontTryChangePersistant resets the names first and only
 * tries a bundle that is already stored, while FontChange also passes the font files to the web
 * view. StaticTextForUILabel is separate: it fills a label when it starts.
 */
#include "font_changer.h"

#include <map>

#include "engine/text/unicode.h"
#include "engine/ui/widget.h"
#include "framework/assets/resources_manager.h"
#include "framework/device/web_view_manager.h"
#include "framework/toolbox.h"
#include "framework/util/system_text.h"
#include "game/global/texts.h"
#include "game/ui/ui_manager.h"

namespace quivel {
namespace {
// The name is put in lower case: "Abc" becomes "font_abc.pakrel".
std::string BundleOf(std::string_view font) { return engine::ToLowerCase("font_" + std::string(font)) + ".pakrel"; }

bool IsStored(const std::string& bundle) {
    return AssetManager::AssetFileExists(std::string(AssetFolders::DIRECTORY_ASSET_BUNDLE) + "/" + bundle);
}

// Returns the font's name for labels, or "" if it isn't loaded.
std::string LoadedFont(const std::string& font) {
    auto* resources = Toolbox::ResourcesManager.Get();
    return resources && resources->LoadObject<engine::FontAsset>("Font/" + font, true) ? font : "";
}

// The two flags differ because a failed request is done as well; it just has isFound false.
struct FontLoad {
    bool isDone = false, isFound = false;
};
// Requests the font's bundle, and reports when it has arrived. The bundle stays open even if the files are checked
// again.
std::shared_ptr<FontLoad> Ask(const std::function<void(AssetManager::Context)>& ask) {
    // The callback and the waiting routine share ownership, so the result lives as long as either
    // needs it.
    auto const request = std::make_shared<FontLoad>();
    auto const context = std::make_shared<AssetRequestContext>();
    context->callback = [request](AssetHandle* handle) {
        if (handle) handle->isMultipleHandleIgnorAsset = true;
        // A null handle means failure. isFound is set before isDone, so whoever sees isDone can
        // rely on the result.
        request->isFound = handle != nullptr;
        request->isDone = true;
    };
    // Runs before Ask returns and isn't stored, which is why the callers' lambdas may capture
    // their locals by reference.
    ask(context);
    return request;
}

// Lets the in-game browser use the game's fonts.
void TellWebView() {
    if (!WebViewManager::HasInstance()) return;
    std::map<std::string, std::string> files;
    // Maps each name under "Fonts/" to the full path of the file on the device.
    for (auto name : Global::fontFileNames)
        files["Fonts/" + std::string(name)] =
            AppFolders::persistentData + "/" + ResourcesManager::GetLoadFontFilePath(name);
    WebViewManager::instance->InitCustomFontFileInfo(files);
}

void SetAssetErrorDialogUse(bool isUse) {
    if (auto* ui = UIManager::GetInstance()) ui->SetIsAssetErrorDialogUse(isUse);
}
}  // namespace

engine::Routine FontChanger::FontChange(std::function<void()> callback) {
    // A copy, so that a change of Global::jpn_font during the wait can't mix two fonts.
    std::string const font = getFont();
    if (Toolbox::AssetManager) {
        auto const ask = [&font](AssetManager::Context context) {
            Toolbox::AssetManager->CacheAsset(BundleOf(font), context);
        };
        co_await Ask(ask);
        Global::GAME_FONT = LoadedFont(font);
        if (!Global::GAME_FONT.empty()) Global::GAME_FONT_NAME = font;
        TellWebView();
    }
    if (callback) callback();
}

engine::Routine FontChanger::FontTryChangePersistant(std::function<void()> callback) {
    std::string const font = getFont(), bundle = BundleOf(font);
    // Resetting first means that every failure below ends with the default font.
    FontReset();
    if (Toolbox::AssetManager && IsStored(bundle)) {
        // A failure here just leads to the default font, so the player shouldn't see an error
        // dialog. The dialogs must be turned on again after the request, whether or not it
        // succeeded.
        SetAssetErrorDialogUse(false);
        auto const ask = [&bundle](AssetManager::Context context) {
            Toolbox::AssetManager->CachePersistantAssetBeforeManifestLoad(bundle, context);
        };
        auto const request = Ask(ask);
        co_await request;
        if (request->isFound) {
            // Must precede LoadedFont, which searches through the same ResourcesManager.
            Toolbox::ResourcesManager->RegistTemporaryAsset(bundle);
            Global::GAME_FONT = LoadedFont(font);
        }
        SetAssetErrorDialogUse(true);
        // Covers both a bundle that didn't arrive and one without a readable font. The bundle
        // cache is then cleared, and GAME_FONT_NAME keeps the value from FontReset.
        if (Global::GAME_FONT.empty())
            Toolbox::AssetManager->ClearAssetCacheAssetBundle();
        else
            Global::GAME_FONT_NAME = font;
    }
    // Called in every case, also when no stored bundle was found, so the caller can go on.
    if (callback) callback();
}

void FontChanger::FontReset() {
    Global::GAME_FONT.clear();
    Global::GAME_FONT_NAME = Global::BASE_GAME_FONT_NAME;
}
const std::string& FontChanger::getFont() { return Global::jpn_font; }

void StaticTextForUILabel::Start() {
    if (auto* label = gameObject().GetComponent<engine::Label>()) label->text = SystemText::Current().Get(m_textID);
}
}  // namespace quivel
