/*
 * Shows a dialog with a banner and a button that posts about a campaign. Pressing the button asks
 * the server for the text, address, tag and image, hands them to Twitter, and closes the dialog.
 * The banner is loaded separately and appears when its file is there. Callers choose the campaign
 * by the request they pass in.
 */
#include "screens/campaigns/shared/tweet_dialog.h"

#include "framework/assets/resources_manager.h"
#include "framework/custom_preference.h"
#include "game/dialog/dialog_base.h"
#include "game/game_assets.h"
#include "game/ui/ui_host.h"
#include "net/ask_server.h"
#include "screens/cards/sharing.h"
#include "screens/shared/texts.h"

namespace quivel {
// With an image, done is handed over together with the post; without one, it is called before
// posting. The image's path is relative and is appended to the server's address.
static void Tweet(const TweetData& data, std::function<void()> done) {
    if (!data.Image.empty())
        return Twitter::TweetWithDownloadImage(
            data.Text, data.Url, data.Tag, CustomPreference::GetApplicationServerURL() + data.Image, std::move(done));
    done();
    Twitter::Post(data.Text, data.Url, data.Tag);
}
void ShowTweetDialog(const TweetRequest& request, AssetLoadPathType bannerType, std::string_view bannerName) {
    auto& host = UiHost::Get();
    auto* const made = host.OpenDialog({.title = Text("Mission_0063")});
    if (!made) return;
    engine::Ref<DialogBase> const dialog = *made;
    auto& content = dialog->Fill(host.Template("campaignTweet"));
    auto& banner = content.Find("banner")->NeedComponent<engine::Picture>();
    auto const files = std::make_shared<AssetGroup>();
    dialog->OnClose.Add([files] {});  // keeps the files loaded while the dialog is open
    files->Load({GetAssetTypePath(bannerName, bannerType, false)},
                [banner = engine::Ref(banner), path = GetAssetTypePath(bannerName, bannerType, true)] {
                    if (banner) banner->mainTexture = GameAssets::Load<engine::Texture>(path);
                });
    content.GetComponentInChildren<engine::Button>(true)->onClick.Set([dialog, request] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        // A new task for each press, made by the copy of request that the handler holds.
        auto const task = request();
        auto const close = [dialog] {
            if (dialog) dialog->Close();
        };
        auto const post = [raw = task.get(), close] {  // raw, because the task holds this function
            // The answer can be empty; then nothing is posted and the dialog just closes.
            if (raw->answer)
                Tweet(*raw->answer, close);
            else
                close();
        };
        // The failure handler is empty, so this code leaves the dialog open after an error and the
        // button can be pressed again.
        AskServer(task, post, {});
    });
}
}  // namespace quivel
