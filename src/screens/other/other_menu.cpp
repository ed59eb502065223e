/*
 * Builds a grid of menu buttons and holds the actions behind many of them. Entries is the one
 * table of names, icons, titles and actions. Init makes a button for each entry that this device
 * can use and stores its resting place; FadeInOtherBtns then updates the badge and slides the
 * buttons there. Init must run first and only once, because it appends to _otherBtns and
 * OtherBtnPosList, which are read with the same index. Most actions open a dialog or a web page,
 * while others change the scene or restart the game.
 */
#include "screens/other/other_menu.h"

#include "engine/tween/tween.h"
#include "framework/boot/software_reset.h"
#include "framework/util/player_prefs_cache.h"
#include "framework/util/savedata_manager.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/input_dialog.h"
#include "game/player/achievement_impl.h"
#include "game/settings/setting_base.h"
#include "game/ui/ui_manager.h"
#include "masterdata/network_define.h"
#include "net/engine/network_manager.h"
#include "net/requests/data.h"
#include "net/requests/home/home_tasks.h"
#include "net/requests/home/my_page_tasks.h"
#include "screens/account/social_service.h"
#include "screens/loading/small_resource_select_dialog.h"
#include "screens/missions/item_history.h"
#include "screens/other/maintenance_button.h"
#include "screens/other/web_pages.h"
#include "screens/replay/replay_dialog.h"
#include "screens/settings/switch_language.h"
#include "screens/shared/account_transfer_helper.h"
#include "screens/shared/texts.h"
#include "screens/video/video_hosting_util.h"

namespace quivel {
using Prefs = PlayerPrefsWrapper;
using engine::GameObject;
using engine::Vec3;

static void ReturnToTitle() {
    UiHost::Get().OpenDialog({.title = Text("OtherTop_0026"),
                              .text = Text("OtherTop_0027"),
                              .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                              .button1 = Text("OtherTop_0028"),
                              .onPushButton1 = [] { SoftwareReset::exec(); }});
}
static void ChooseLanguage() {
    SwitchLanguage::Create(false, false, [](bool isChanged) {
        if (isChanged) {
            SavedataManager saved;
            // Saved before the reset below, as the code after a restart can only know of the
            // change from stored data.
            saved.SetString(SavedataManager::LANGUAGE_CHANGE, "TRUE");
            saved.Save();
        }
        SoftwareReset::exec();
    });
}
// Lets the player choose another set of files. They are downloaded when the game restarts from the title.
static void ChooseResources() {
    // Remembered before the dialog opens, so that the callback can compare. Choosing the same set
    // again doesn't restart the game.
    int const before = PlayerPrefsCache::Instance().GetValue(Prefs::SMALL_RESOURCE_STATUS);
    SmallResourceSelectDialog::Create(
        [before] {
            if (PlayerPrefsCache::Instance().GetValue(Prefs::SMALL_RESOURCE_STATUS) != before) SoftwareReset::exec();
        },
        [] {}, false);
}
// Explains linked accounts before it opens the dialog.
static void AskToLink(AccountTransferHelper::DisplayType type, const char* title, const char* text,
                      const char* button) {
    // Captures the type by value, because the button is pressed long after AskToLink has returned.
    auto const link = [type] {
        using From = AccountTransferHelper::TransitionOriginalScreen;
        AccountTransferHelper::CreateAccountTransferDialog(type, From::OTHER, {});
    };
    UiHost::Get().OpenDialog({.title = Text(title),
                              .text = Text(text),
                              .isWrapText = true,
                              .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                              .button1 = Text(button),
                              .onPushButton1 = link});
}
void LinkData() {
    AskToLink(AccountTransferHelper::DisplayType::OTHER, "Account_0001", "Account_0098", "Account_0089");
}
void LinkAccount() {
    // Init leaves out the button in this case too, but LinkAccount can also be called from
    // elsewhere.
    if (!SocialService::Now) return;
    AskToLink(AccountTransferHelper::DisplayType::ACCOUNT_LINK, "Account_0087", "Account_0083", "Account_0084");
}
// Passwords must not be visible to viewers of a stream, so this doesn't open the dialog while the screen is recorded.
template <void (*Link)()>
static void Unseen() {
    // Both sides of the conditional must have the type void, hence the cast. As Link is a template
    // argument, Unseen<LinkData> is a plain function that fits into the table of entries.
    VideoHostingUtil::IsRecordingOrPublishing() ? void(VideoHostingUtil::CreateDialogPrivacyAccount()) : Link();
}
static void Show(ViewScene scene) {
    // Comes before the change of scene, so that no dialog of the old scene stays open over the new
    // one.
    UiHost::Get().Dialogs().dialogAllClear();
    UiHost::Get().ChangeViewScene(scene);
}

// One button of the menu. open is a plain function pointer, so lambdas in the table can't capture
// anything; this lets the table be constexpr. title is the key of a text, and sign is the end of a
// sprite name.
struct MyPageOtherButtons::Entry {
    std::string_view name, sign, title;
    void (*open)();
    int maintenance = 0;  // the server's maintenance code
};
std::span<const MyPageOtherButtons::Entry> MyPageOtherButtons::Entries() {
    using Settings = Dialog::Setting::SettingBase;
    using Web = WebViewHelper;
    // The order here is the order in the grid. Init and ShowNews look for some buttons by name, so
    // a renamed entry must be renamed there too. Entries without a maintenance code keep 0, and
    // Init gives them no MaintenanceButton.
    static constexpr Entry entries[] = {
        {"btnProfile", "profile", "OtherTop_0101", [] { Show(ViewScene::Profile); }},
        {"btnFriend", "friends", "OtherTop_0102", [] { Show(ViewScene::Friend); }, 2022},
        {"btnRanking", "ranking", "OtherTop_0103", [] { Show(ViewScene::Ranking); }},
        {"btnSetting", "options", "OtherTop_0003", [] { Settings::CreateDialog(Settings::Type::NORMAL); }},
        {"btnReplay", "replays", "OtherTop_0104", OpenReplays, NetworkDefine::REPLAY_ALL},
        {"btnHelp", "help", "OtherTop_0006", [] { Web::OpenWebView(Web::WebViewType::HELP); }},
        {"informationButton", "news", "Common_0036", [] { Web::OpenWebView(Web::WebViewType::INFO); }},
        {"btnGameGuide", "guide", "OtherTop_0021", [] { Web::CreateOpenURLWindow(Web::UrlType::GAME_GUIDE); }},
        {"btnTicketCount", "tickets", "OtherTop_0062", OpenTicketCounts},
        {"btnItemsHistory", "history", "Mail_0050", OpenItemHistory},
        {"btnData", "data", "Account_0001", Unseen<LinkData>},
        {"btnAccountConnect", "link", "Account_0087", Unseen<LinkAccount>},
        {"btnContact", "contact", "Con_Management_001_Title", OpenContactMenu},
        {"smallResourceButton", "pictures", "MyPage_0088", ChooseResources},
        {"btnNotification", "terms", "OtherTop_0014", OpenNotificationMenu},
        {"btnCodeInput", "code", "OtherCode_0005", OpenSerialCode},
        {"btnAchievement", "achievements", "OtherTop_0105", [] { AchievementImpl::ShowAchievements(); },
         NetworkDefine::ACHIEVEMENT_MAINTENANCE},
        {"btnAdjustSetting", "reports", "MyPage_0072", OpenUsageDataSetting},
        {"btnSwitchLanguage", "language", "Dia_Language_003_Title", ChooseLanguage},
        {"btnReturnTitle", "title", "OtherTop_0026", ReturnToTitle},
    };
    return entries;
}

// The photographs hang from sagging lines, three between two posts. Returns how far one hangs down, and its angle.
static std::pair<float, float> HangsAt(std::size_t column) {
    constexpr std::pair<float, float> places[] = {{5, -3}, {9, 0}, {5, 3}};
    // Column 4 gives 4 % 3 = 1, the middle of the second three, which hangs lowest (9) and
    // straight (0).
    return places[column % std::size(places)];
}
// Creates the buttons, lets the grid place them once, and stores where each one rests. The buttons
// aren't moved to the sagging places here; FadeInOtherBtns does that.
void MyPageOtherButtons::Init() {
    constexpr std::size_t LINES = 3, GROUNDS = 4;
    for (auto const& entry : Entries()) {
        if (entry.name == "btnAccountConnect" && !SocialService::Now) continue;  // this device has no account service
        if (entry.name == "btnAchievement" && !AchievementImpl::IsThere()) continue;
        auto& button = engine::AddChild(grid->gameObject(), *cell);
        button.name = entry.name;
        button.SetActive(true);
        // The size is the index of this button, as it is added only at the end of the loop. The
        // fifth button (index 4) gets photograph_0 again, and entries that were left out don't use
        // up a number.
        if (auto* const photograph = button.GetComponent<engine::Sprite>())
            photograph->spriteName = "photograph_" + std::to_string(_otherBtns.size() % GROUNDS);
        if (auto* const caption = button.GetComponentInChildren<engine::Label>(true)) caption->text = Text(entry.title);
        if (auto* const sign = button.Find("sign"))
            sign->GetComponent<engine::Sprite>()->spriteName = "icon_other_" + std::string(entry.sign);
        if (entry.maintenance) {
            auto& maintained = button.AddComponent<MaintenanceButton>();
            maintained._type = entry.maintenance;
            // The component is added with _type 0, so the check is repeated by hand now that the
            // right code is set.
            maintained.OnEnable();
        }
        button.NeedComponent<engine::Button>().onClick.Add([open = entry.open] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            open();
        });
        _otherBtns.push_back(button);
    }
    // If the buttons also need the space of the visitors, these are hidden.
    bool const isFull = _otherBtns.size() > LINES * std::size_t(grid->maxPerLine);
    // With 6 in a line, 18 buttons fit into the three lines; a 19th makes it 7 in a line, which
    // has room for 21.
    if (isFull) ++grid->maxPerLine;
    if (visitors) visitors->SetActive(!isFull);
    // Must follow the change of maxPerLine and come before the positions are read below.
    grid->Reposition();
    grid->SetEnabled(false);  // from now on, the animation moves the buttons
    for (std::size_t i = 0; i < _otherBtns.size(); ++i) {
        // Uses the widened line too: at 7 in a line, index 8 is in column 1 and so hangs down by
        // 9.
        auto const [drop, lean] = HangsAt(i % std::size_t(grid->maxPerLine));
        _otherBtns[i]->SetLocalEuler({0, 0, lean});
        // Index i here belongs to the button at i in _otherBtns. The drop is subtracted because y
        // points up.
        OtherBtnPosList.push_back(_otherBtns[i]->LocalPosition() - Vec3(0, drop, 0));
    }
}
// Runs at the start of each fade-in, so the number of friend requests is up to date whenever the
// menu appears. Only the friend button has its badge changed.
void MyPageOtherButtons::ShowNews() {
    int const asking = Data::MyPageNotifications->ReceiveFriendApplyCount;
    for (auto const& button : _otherBtns) {
        auto* const badge = button->name == "btnFriend" ? button->Find("badge") : nullptr;
        if (!badge) continue;
        badge->SetActive(asking > 0);
        // 99 is still written out, and 100 becomes "99+", which keeps the text to three
        // characters.
        badge->GetComponentInChildren<engine::Label>(true)->text = asking > 99 ? "99+" : std::to_string(asking);
    }
}
void MyPageOtherButtons::FadeInOtherBtns() {
    ShowNews();
    for (std::size_t i = 0; i < _otherBtns.size(); ++i) {
        auto& button = *_otherBtns[i];
        auto const& home = OtherBtnPosList[i];
        // Each button starts 0.02 seconds after the one before it: index 0 after 0.01 seconds,
        // index 10 after 0.21.
        float const delay = 0.01f + 0.02f * float(i);
        // Ends tweens of an earlier fade-in, which would otherwise go on moving the button. The
        // start is then worked out from the stored place and not from the current one, so an
        // interrupted fade-in doesn't shift the button.
        engine::tween::Stop(button);
        button.SetLocalPosition(home - Vec3(100, 0, 0));
        button.NeedComponent<engine::Widget>().alpha = 0;
        engine::tween::MoveTo(
            button, {.vector = home, .time = 0.3f, .delay = delay, .ease = engine::Ease::OutExpo, .isLocal = true});
        engine::tween::AlphaTo(button, {.to = 1, .time = 0.2f, .delay = delay});
    }
}
void MyPageOtherButtons::Fields(engine::Binder& b) {
    b("grid", grid), b("visitors", visitors);
    b.Template("cell", cell);
}

// ---- codes for gifts
void OpenSerialCode() {
    constexpr int CODE_NUMBER_MAX = 16;
    auto* const dialog = InputDialog::Create(CODE_NUMBER_MAX, CODE_NUMBER_MAX);
    if (!dialog) return;
    dialog->SetTitleLabel(Text("OtherCode_0005"));
    dialog->InputAreaObjs->Get<engine::Label>(2).text = Text("OtherCode_0009");
    dialog->InputAreaObjs->Get<engine::Label>(3).text.clear();
    // The field starts empty, and onChange reports only later input, so the button is disabled
    // here first.
    dialog->SetButtonDisable(true);
    auto* const input = dialog->InputAreaObjs->gameObject().GetComponentInChildren<UIInputQuivel>(true);
    if (input)
        input->onChange.Add([dialog = engine::Ref(dialog), input = engine::Ref(input)] {
            // Both are checked because either may be gone when the input changes. The button is
            // enabled only at the full length of 16; 15 still disables it.
            if (dialog && input) dialog->SetButtonDisable(input->Value().size() < std::size_t(CODE_NUMBER_MAX));
        });
    dialog->onPushButton1.Set([dialog] {
        // The code is read when the button is pressed, so the request gets the final input.
        auto const task = MyPageCodeInputTask(InputDialog::TextOf(*dialog));
        UiHost::Get().Run(NetworkManager::Connect(task, [raw = task.get()](auto&&...) {
            UiHost::Get().OpenDialog({.title = Text("OtherCode_0011"),
                                      .text = Text(raw->answer ? "OtherCode_0012" : "OtherCode_0010"),
                                      .onPushButton1 = [] { Show(ViewScene::Mail); }});
        }));
    });
}
}  // namespace quivel
