/*
 * Builds the video menu and the notice in which the player accepts the rules of the video service.
 * Both Create methods use DialogWith to put a template into a closable dialog, and keep that
 * dialog in _parent for their handlers. Start fills in the texts and connects the buttons. The
 * notice leads on to the menu: agreeing stores the option and then calls
 * CreateVideoHostingSetting.
 */
#include "screens/video/video_hosting_menus.h"

#include "game/dialog/dialog_base.h"
#include "game/ui/ui_manager.h"
#include "screens/other/first_tips.h"
#include "screens/shared/texts.h"
#include "screens/video/video_hosting_util.h"

namespace quivel {
using Settings = Dialog::Setting::SettingBase;

// Gives back the dialog and, through `content`, the component on the copied template. If no dialog
// can be made, the result is null and `content` stays as it was, so callers must test the dialog
// first. The template is copied only after that test, so a failure leaves no loose copy behind.
template <class T>
static DialogBase* DialogWith(std::string_view name, DialogSize size, DialogButtonLayout layout, T*& content) {
    auto& host = UiHost::Get();
    auto* const dialog = host.CreateDialogClose();
    if (!dialog) return nullptr;
    auto& inside = engine::Instantiate(host.Template(name));
    dialog->SetSize(size);
    dialog->SetButtonLayout(layout);
    dialog->SetObj(inside, inside.LocalPosition());
    inside.SetActive(true);
    content = inside.GetComponent<T>();
    return dialog;
}

// ---- the video menu
namespace {
// One button of the menu. The row number is also the index into _button and _buttonLabel, and
// Fields binds as many of each as there are rows.
struct ButtonSetting {
    engine::Vec3 _pos;
    std::string_view _textKey;
    void (*run)();
    bool isWaiting;  // shows an indicator first, because it starts another program
};
// The positions form a grid of two by two, 300 apart across and 80 apart down.
constexpr ButtonSetting BTN_SETTING[] = {
    {{-150, 40, 0}, "VideoHosting_0004", VideoHostingUtil::UploadRecordingAndSoundMute, true},
    {{150, 40, 0}, "VideoHosting_0005", [] { VideoHostingManager::instance().WatchRecording(); }, true},
    {{-150, -40, 0},
     "VideoHosting_0002",
     [] { Settings::CreateDialog(Settings::Type::VIDEOHOSTING_SETTING_RECORD); },
     false},
    {{150, -40, 0},
     "VideoHosting_0003",
     [] { Settings::CreateDialog(Settings::Type::VIDEOHOSTING_SETTING_PUBLISH); },
     false}};
}  // namespace

DialogBase* VideoHostingSettingRoot::Create() {
    VideoHostingSettingRoot* menu = nullptr;
    auto* const dialog = DialogWith("VideoHostingSettingRoot", DialogSize::S, DialogButtonLayout::GrayBtn, menu);
    if (!dialog) return nullptr;
    dialog->SetButtonText(Text("Common_0008"));
    menu->_parent = dialog;
    return dialog;
}
void VideoHostingSettingRoot::Start() {
    for (int i = 0; i < int(std::size(BTN_SETTING)); ++i) {
        auto& button = *_button[std::size_t(i)];
        button.gameObject().SetLocalPosition(BTN_SETTING[i]._pos);
        _buttonLabel[std::size_t(i)]->text = Text(BTN_SETTING[i]._textKey);
        // The index is copied, because the loop's variable is gone when the player clicks.
        button.onClick.Set([this, i] { Click(i); });
    }
}
void VideoHostingSettingRoot::Click(int button) {
    auto const& row = BTN_SETTING[button];
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
    if (!row.isWaiting) {
        // The menu closes first, and then the row opens its own dialog.
        _parent->CloseWithoutSelect();
        return row.run();
    }
    // Here the order is reversed: the action runs after the wait, and then the menu closes. The
    // function and the dialog are copied, because this component may be gone by then, and the
    // dialog is tested for the same reason.
    VideoHostingUtil::AfterShortWait([run = row.run, dialog = _parent] {
        run();
        if (dialog) dialog->CloseWithoutSelect();
    });
}
void VideoHostingSettingRoot::Fields(engine::Binder& b) {
    b("menuButton", _button, int(std::size(BTN_SETTING))), b("menuLabel", _buttonLabel, int(std::size(BTN_SETTING)));
}

// ---- the rules of the video service
DialogBase* VideoHostingNicoNicoNotification::Create() {
    using VideoHostingUtil::Option;
    VideoHostingNicoNicoNotification* notice = nullptr;
    auto* const dialog =
        DialogWith("niconicoNotification", DialogSize::M, DialogButtonLayout::BlueBtn_CancelBtn, notice);
    if (!dialog) return nullptr;
    dialog->SetTitleLabel(Text("VideoHosting_0037"));
    dialog->SetButtonText(Text("Common_0004"), Text("Common_0005"));
    // The player must agree first; the toggle's handler in Start unlocks the button.
    dialog->SetButtonDisable(true);
    // Tests the toggle again, so that a push without agreement stores nothing. The agreement is
    // saved before the tips and the menu open.
    dialog->onPushButton1.Add([notice = engine::Ref(notice)] {
        if (!notice || !notice->_toggleAgree->Value()) return;
        VideoHostingUtil::SetOptionFlagFromPlayerPrefs(Option::NicoNicoNotificationAgreement, true);
        UIManager::GetInstance()->CheckFirstTips(FirstTips::VideoSharing);
        VideoHostingUtil::CreateVideoHostingSetting();
    });
    notice->_parent = dialog;
    return dialog;
}
void VideoHostingNicoNicoNotification::Start() {
    _buttonLabelNicoNico->text = Text("VideoHosting_0034"), _buttonLabelNicoNama->text = Text("VideoHosting_0035");
    _buttonLabelAgree->text = Text("Title_0015"), _labelDialogBody->text = Text("VideoHosting_0036");
    // The returned handler copies the two views, not their characters. That works because the
    // callers pass string literals, which live as long as the program.
    auto const open = [](std::string_view title, std::string_view address) {
        return [=] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            UIManager::ShowDialogUrl(Text(title), Text(address));
        };
    };
    _buttonNicoNico->onClick.Set(open("VideoHosting_0034", "URL_VideoRules"));
    _buttonNicoNama->onClick.Set(open("VideoHosting_0035", "URL_BroadcastRules"));
    // The first change makes no sound, but it still sets the button's state. The lambda is mutable
    // because it keeps isFirst between calls.
    _toggleAgree->onChange.Add([this, isFirst = true]() mutable {
        if (!std::exchange(isFirst, false))
            UiHost::Get().PlaySe(_toggleAgree->Value() ? SeType::SYS_TOGGLE_ON : SeType::SYS_TOGGLE_OFF);
        _parent->SetButtonDisable(!_toggleAgree->Value());
    });
}
void VideoHostingNicoNicoNotification::Fields(engine::Binder& b) {
    b("toggleAgree", _toggleAgree), b("buttonNicoNico", _buttonNicoNico), b("buttonNicoNama", _buttonNicoNama);
    b("buttonLabelNicoNico", _buttonLabelNicoNico), b("buttonLabelNicoNama", _buttonLabelNicoNama);
    b("buttonLabelAgree", _buttonLabelAgree), b("labelDialogBody", _labelDialogBody);
}
}  // namespace quivel
