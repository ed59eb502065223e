#include "screens/cards/sharing.h"

#include "engine/core/files.h"
#include "engine/device/device.h"
#include "engine/net/http.h"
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
std::string Twitter::MakeIntentUrl(std::string_view text, std::string_view url, std::string_view tags) {
    return std::string(TWITTER_URL) + "?text=" + engine::EscapeForUrl(text) + "&url=" + engine::EscapeForUrl(url) +
           "&hashtags=" + engine::EscapeForUrl(tags);
}
std::string Twitter::FormatText(std::string_view text, std::string_view url, std::string_view tags) {
    std::string all(text);
    if (!url.empty()) all += ' ' + std::string(url);
    ForEachPiece(tags, ",", [&all](std::string_view tag) {
        if (!tag.empty()) all += " #" + std::string(tag);
    });
    return all;
}
void Twitter::Post(std::string_view text, std::string_view url, std::string_view tags, std::string_view imageFilename) {
    if (text.empty()) return;
    auto& device = engine::Device::Get();
    if (device.IsInstalled(TWITTER_PACKAGE) && device.Share(FormatText(text, url, tags), imageFilename)) return;
    UiHost::Get().OpenDialog(
        {.title = Text("Card_0161"),
         .text = Text("Common_0208"),
         .layout = DialogButtonLayout::BlueBtn_CancelBtn,
         .button1 = Text("Dia_Web_001_Button"),
         .onPushButton1 = [address = MakeIntentUrl(text, url, tags)] { engine::Device::Get().OpenAddress(address); }});
}

// The indicator is the network's own: it ends with each request, however that ends.
void Twitter::TweetDataFromPortal(const DeckCodeParam& deck) {
    UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
    auto const post = [](const DeckImage& image) {
        if (!engine::ReplaceFile(GetImagePath(), image.ImageBytes)) {
            ErrorDialog::Dialog::Create(ERROR_CODE_UNKNOWN);
            return;
        }
        Post(image.TwitterMessage, "", "", GetImagePath());
    };
    UiHost::Get().Run(NetworkManager::Connect(GenerateDeckImageMaintenanceTask(), [deck, post](auto&&...) {
        auto const task = GenerateDeckImageTask(deck);
        UiHost::Get().Run(NetworkManager::Connect(task, [post, raw = task.get()](auto&&...) { post(raw->answer); }));
    }));
}
}  // namespace quivel
