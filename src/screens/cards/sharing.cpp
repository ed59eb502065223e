/*
 * Shares a text and a picture on Twitter, through its app if that is installed and otherwise
 * through a web page. The Tweet methods differ in where the picture comes from, and all end in
 * Post. Screenshots, downloads and deck images are written to the one path of GetImagePath, so
 * each replaces the last. The app's result comes back later through TwitterShareObject, which
 * hands it to OnResult.
 */
#include "screens/cards/sharing.h"

#include <filesystem>

#include "engine/core/files.h"
#include "engine/core/game_object.h"
#include "engine/device/device.h"
#include "engine/net/http.h"
#include "engine/render/renderer.h"
#include "framework/data/numbers.h"
#include "framework/toolbox.h"
#include "game/dialog/error_dialog.h"
#include "game/ui/ui_host.h"
#include "net/engine/network_manager.h"
#include "net/requests/decks/deck_tasks.h"
#include "screens/shared/texts.h"

namespace quivel {
static constexpr std::string_view TWITTER_PACKAGE = "com.twitter.android",
                                  TWITTER_URL = "https://twitter.com/intent/tweet";
static constexpr int ERROR_CODE_UNKNOWN = 102;

std::string Twitter::GetImagePath() { return AppFolders::persistentData + "/image_saved.png"; }
// Each part is escaped by itself, so an "&" or "#" in the text can't end its parameter early.
std::string Twitter::MakeIntentUrl(std::string_view text, std::string_view url, std::string_view tags) {
    return std::string(TWITTER_URL) + "?text=" + engine::EscapeForUrl(text) + "&url=" + engine::EscapeForUrl(url) +
           "&hashtags=" + engine::EscapeForUrl(tags);
}
// Builds the text for the app, which gets everything in one string. "Hi", "u" and "a,,b" become
// "Hi u #a #b", as empty tags are skipped.
std::string Twitter::FormatText(std::string_view text, std::string_view url, std::string_view tags) {
    std::string all(text);
    if (!url.empty()) all += ' ' + std::string(url);
    ForEachPiece(tags, ",", [&all](std::string_view tag) {
        if (!tag.empty()) all += " #" + std::string(tag);
    });
    return all;
}
// The device calls this object by name when the program that shared something has ended.
class TwitterShareObject : public engine::Component {
public:
    static void Make() {
        constexpr std::string_view OBJECT_NAME = "TwitterShareObject";
        auto& host = UiHost::Get().Object();
        // Looks for the object first, so repeated posts share one receiver instead of adding more.
        if (!host.Find(OBJECT_NAME)) engine::GameObject::Create(OBJECT_NAME, &host).AddComponent<TwitterShareObject>();
    }
    std::span<const Call> Calls() const override {
        static constexpr Call calls[] = {{"OnResult", [](Component&, const std::any& result) {
                                              Twitter::OnResult(std::any_cast<const std::string&>(result));
                                          }}};
        return calls;
    }
};
void Twitter::OnResult(std::string_view result) {
    // Only the part before the first comma counts: "1,abc" is a success and "10,abc" isn't.
    // Without a comma find returns npos, so the whole result is compared.
    bool const isWell = result.substr(0, result.find(',')) == "1";
    UiHost::Get().OpenDialog(
        {.title = Text("Dia_Share_005"), .text = Text(isWell ? "Dia_Share_001" : "Dia_Share_002")});
}

// An empty text ends this silently, without a dialog.
void Twitter::Post(std::string_view text, std::string_view url, std::string_view tags, std::string_view imageFilename) {
    if (text.empty()) return;
    auto& device = engine::Device::Get();
    TwitterShareObject::Make();
    // Share is tried only if the app is installed. If it fails, the player is offered the web page
    // as well, whose address carries no picture.
    if (device.IsInstalled(TWITTER_PACKAGE) && device.Share(FormatText(text, url, tags), imageFilename)) return;
    UiHost::Get().OpenDialog(
        {.title = Text("Card_0161"),
         .text = Text("Common_0208"),
         .layout = DialogButtonLayout::BlueBtn_CancelBtn,
         .button1 = Text("Dia_Web_001_Button"),
         .onPushButton1 = [address = MakeIntentUrl(text, url, tags)] { engine::Device::Get().OpenAddress(address); }});
}

// ---- pictures from elsewhere
static bool KeepImage(std::string_view bytes) {
    // Reports a failure itself, so callers only have to stop.
    if (engine::ReplaceFile(Twitter::GetImagePath(), bytes)) return true;
    ErrorDialog::Dialog::Create(ERROR_CODE_UNKNOWN);
    return false;
}
void Twitter::TweetWithScreenshot(std::string_view text, std::string_view url, std::string_view tags) {
    auto* const renderer = engine::Renderer::Current();
    if (renderer && renderer->Capture(GetImagePath())) return Post(text, url, tags, GetImagePath());
    ErrorDialog::Dialog::Create(ERROR_CODE_UNKNOWN);
}
void Twitter::TweetWithSavedImage(std::string_view text, std::string_view tags, const std::string& imagePath,
                                  const std::function<void()>& done) {
    if (std::filesystem::exists(imagePath))
        Post(text, "", tags, imagePath);
    else
        ErrorDialog::Dialog::Create(ERROR_CODE_UNKNOWN);
    // Runs even if the picture was missing, unlike in TweetWithDownloadImage, where done is called
    // only after the picture was saved.
    if (done) done();
}
void Twitter::TweetWithDownloadImage(std::string text, std::string url, std::string tags, std::string imageUrl,
                                     std::function<void()> done) {
    UiHost::Get().LoadingViews().CreateInSceneCenter({.force = true});
    engine::HttpRequest request;
    request.url = std::move(imageUrl);
    // 16 << 20 is 16,777,216 bytes, or 16 MiB.
    request.mostBytes = 16 << 20;
    request.timeout = 20;
    // The texts are copied into the callback because the answer can come after this method has
    // returned. The loading view is closed before anything else, so no failure leaves it open.
    engine::SendHttp(std::move(request), [=, done = std::move(done)](const engine::HttpAnswer& answer) {
        UiHost::Get().LoadingViews().CloseInSceneCenter(true, false);
        if (!answer) return void(ErrorDialog::Dialog::Create(ERROR_CODE_UNKNOWN));
        if (!KeepImage(answer.body)) return;
        if (done) done();
        Post(text, url, tags, GetImagePath());
    });
}

// The network shows its own indicator, which closes when the request ends.
void Twitter::TweetDataFromPortal(const DeckCodeParam& deck) {
    UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
    auto const post = [](const DeckImage& image) {
        // The message is passed without address or tags, so FormatText leaves it unchanged.
        if (KeepImage(image.ImageBytes)) Post(image.TwitterMessage, "", "", GetImagePath());
    };
    // The image is requested only from within the callback of the maintenance task, so the two
    // requests never run side by side. The deck is captured by value, as the caller's object may
    // be gone by then.
    UiHost::Get().Run(NetworkManager::Connect(GenerateDeckImageMaintenanceTask(), [deck, post](auto&&...) {
        auto const task = GenerateDeckImageTask(deck);
        UiHost::Get().Run(NetworkManager::Connect(task, [post, raw = task.get()](auto&&...) { post(raw->answer); }));
    }));
}
}  // namespace quivel
