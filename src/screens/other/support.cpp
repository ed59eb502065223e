// Support for players: contacting the support desk, reporting players, and deleting the account.
#include <charconv>

#include "engine/text/unicode.h"
#include "engine/ui/lists.h"
#include "framework/boot/software_reset.h"
#include "framework/device/adjust_manager.h"
#include "framework/device/device_manager.h"
#include "framework/toolbox.h"
#include "framework/util/local_log.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/time_util.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/dialog_support.h"
#include "game/dialog/error_dialog.h"
#include "game/ui/label_define.h"
#include "game/ui/small_widgets.h"
#include "game/ui/ui_host.h"
#include "game/ui/ui_manager.h"
#include "net/engine/network_manager.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/account/trace_log.h"
#include "net/requests/account/user_tasks.h"
#include "net/requests/missions/mission_info.h"
#include "screens/other/other_menu.h"
#include "screens/other/web_pages.h"
#include "screens/shared/texts.h"

namespace quivel {
using Prefs = PlayerPrefsWrapper;
using engine::Ref;

// ---- a column of buttons in a dialog
struct MenuButton {
    std::string_view title;
    void (*open)();
    bool isForGood = false;  // the action can't be undone
};
static void OpenButtonMenu(std::string_view title, std::span<const MenuButton> buttons, bool isClosedByChoice) {
    auto& host = UiHost::Get();
    auto* const dialog =
        host.OpenDialog({.size = DialogSize::M, .title = Text(title), .layout = DialogButtonLayout::CloseBtn});
    if (!dialog) return;
    auto& menu = dialog->Fill(host.Template("buttonMenu"));
    auto& rows = *menu.GetComponentInChildren<engine::Grid>(true);
    auto& cell = menu.FindOrCreate("cell");
    for (auto const& row : buttons) {
        auto& button = engine::AddChild(rows.gameObject(), cell);
        button.name = row.title;
        button.SetActive(true);
        button.GetComponentInChildren<engine::Label>(true)->text = Text(row.title);
        if (row.isForGood) button.NeedComponent<engine::Button>().SetNormalSprite("btn_common_04_m_off");
        button.NeedComponent<engine::Button>().onClick.Add([open = row.open, isClosedByChoice, dialog = Ref(dialog)] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            open();
            if (isClosedByChoice && dialog) dialog->Close();
        });
    }
    rows.Reposition();
}
void OpenContactMenu() {
    static constexpr MenuButton buttons[] = {
        {"OtherTop_0007", [] { DialogSupport::Create(""); }},
        {"Con_Management_002_Title",
         [] { DialogReportToManagement::Create(DialogReportToManagement::UNSET_BATTLE_ID); }},
        {"MyPage_0092", AccountDeleteConfirmDialog::Create, true}};
    OpenButtonMenu("Con_Management_001_Title", buttons, true);
}
void OpenNotificationMenu() {
    using Web = WebViewHelper;
    static constexpr MenuButton buttons[] = {
        {"OtherTop_0010", [] { Web::OpenWebView(Web::WebViewType::TOS); }},
        {"OtherTop_0022", [] { Web::OpenWebView(Web::WebViewType::COPYRIGHT); }},
        {"OtherTop_0009", [] { Web::OpenWebView(Web::WebViewType::PRIVACY_POLICY); }},
        {"OtherTop_0069", [] { Web::OpenWebView(Web::WebViewType::TELECOMMUNICATION_POLICY); }}};
    OpenButtonMenu("OtherTop_0014", buttons, false);
}

// ---- reporting a player
class ReportForm : public engine::Component {
public:
    static constexpr int MAX_INPUT_LENGTH = 500, REPORTABLE_INTERVAL_MIN = 10, UNSET_REPORT_TYPE = -1;
    void Init(DialogBase& dialog, std::int64_t battleId) {
        _rootDialog = dialog;
        _battleId = battleId;
        _input->selectAllTextOnFocus = false;
        for (int i = 0; i < int(_choices.size()); ++i)
            _choices[std::size_t(i)]->onChange.Add([this, i] {
                if (!_choices[std::size_t(i)]->Value()) return;
                UiHost::Get().PlaySe(SeType::SYS_TOGGLE_ON);
                _selectedReportType = i + 1;
            });
        _input->onChange.Add([this] { ShowLength(); });
        ShowLength();
        dialog.isNotCloseWindowButton1 = true;
        dialog.onPushButton1.Set([this] { OnPushConfirmButton(); });
    }
    void Fields(engine::Binder& b) override {
        b("choice", _choices);
        b("input", _input), b("nowInputLength", _nowInputLengthLabel);
    }

private:
    void ShowLength() {
        auto const length = int(engine::Utf16Length(_input->Value()));  // the text field counts the same units
        _nowInputLengthLabel->text = std::to_string(length);
        _nowInputLengthLabel->color =
            length > 0 && length <= MAX_INPUT_LENGTH ? LabelDefine::TEXT_COLOR_NORMAL : LabelDefine::TEXT_COLOR_RED;
    }
    // In seconds since 1970; 0 if the stored value is invalid.
    static std::int64_t LastReport() {
        auto const text = Prefs::GetValue(Prefs::LAST_REPORT_DATETIME);
        std::int64_t seconds = 0;
        auto const [end, error] = std::from_chars(text.data(), text.data() + text.size(), seconds);
        return error == std::errc() && end == text.data() + text.size() ? seconds : 0;
    }
    void OnPushConfirmButton() {
        auto const refuse = [](const char* id) { ErrorDialog::Dialog::Create(id); };
        auto const since = NowUnixTime() - LastReport();  // negative if the time was stored by the device's clock
        if (since >= 0 && since < REPORTABLE_INTERVAL_MIN * 60) return refuse("1251");
        if (_selectedReportType == UNSET_REPORT_TYPE || _input->Value().empty()) return refuse("1252");
        if (int(engine::Utf16Length(_input->Value())) > MAX_INPUT_LENGTH) return refuse("1253");
        UiHost::Get().OpenDialog({.title = Text("Con_Management_002_Title"),
                                  .text = Text("Con_Management_006_Body"),
                                  .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                                  .button1 = Text("Con_Management_004_Button"),
                                  .onPushButton1 = [self = Ref(this)] {
                                      if (self) self->Send();
                                  }});
    }
    void Send() {
        auto const device = Toolbox::DeviceManager;
        std::string system = device ? device->GetOsVersion() : "";
        system.resize(std::min(system.find('/'), system.size()));
        auto task = BattleReportTask(BattleReportTaskParam{_battleId, _selectedReportType, _input->Value(),
                                                           device ? device->GetAppVersionName() : "", std::move(system),
                                                           device ? device->GetModelName() : ""});
        UiHost::Get().Run(NetworkManager::Connect(std::move(task), [self = Ref(this), battleId = _battleId](auto&&...) {
            Prefs::SetValue(Prefs::LAST_REPORT_DATETIME, std::to_string(NowUnixTime()));
            UiHost::Get().OpenDialog(
                {.title = Text("Con_Management_003_Title"), .text = Text("Con_Management_007_Body")});
            if (self && self->_rootDialog) self->_rootDialog->Close();
            if (battleId != DialogReportToManagement::UNSET_BATTLE_ID) SendLastTraceLog({});
        }));
    }
    std::array<Ref<engine::Toggle>, 4> _choices;
    Ref<UIInputQuivel> _input;
    Ref<engine::Label> _nowInputLengthLabel;
    Ref<DialogBase> _rootDialog;
    std::int64_t _battleId = DialogReportToManagement::UNSET_BATTLE_ID;
    int _selectedReportType = UNSET_REPORT_TYPE;
};
const engine::ComponentType& ReportFormType() { return engine::TypeOf<ReportForm>(); }

DialogBase* DialogReportToManagement::Create(std::int64_t battleId) {
    auto& host = UiHost::Get();
    auto* const dialog = host.OpenDialog({.size = DialogSize::XL,
                                          .title = Text("Con_Management_002_Title"),
                                          .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                                          .button1 = Text("Con_Management_005_Button")});
    if (!dialog) return nullptr;
    auto& form = dialog->Fill(host.Template("reportToManagementDialogParts"));
    form.GetComponent<ReportForm>()->Init(*dialog, battleId);
    return dialog;
}

// ---- deleting the account; the player must type a displayed word, and confirm twice
static void OnDecideDeleteAccount() {
    UiHost::Get().Run(NetworkManager::Connect(AccountDeleteReserveTask(), [](auto&&...) {
        UiHost::Get().OpenDialog({.text = Text("MyPage_0094"), .onCloseStart = [] { SoftwareReset::exec(); }});
    }));
}
static void ConfirmDeleteAccount() {
    UiHost::Get().OpenDialog({.size = DialogSize::M,
                              .title = Text("MyPage_0092"),
                              .text = Text("MyPage_0099"),
                              .layout = DialogButtonLayout::RedBtn_CancelBtn,
                              .button1 = Text("MyPage_0090"),
                              .onPushButton1 = OnDecideDeleteAccount});
}
void AccountDeleteConfirmDialog::Create() {
    auto& host = UiHost::Get();
    auto* const dialog = host.OpenDialog({.size = DialogSize::M,
                                          .title = Text("MyPage_0092"),
                                          .layout = DialogButtonLayout::RedBtn_CancelBtn,
                                          .button1 = Text("MyPage_0090")});
    if (!dialog) return;
    auto& form = dialog->Fill(host.Template("accountDeleteConfirm"));
    auto const code = Text("MyPage_0091");
    form.FindOrCreate("code").NeedComponent<engine::Label>().text = code;
    auto* const input = form.GetComponentInChildren<UIInputQuivel>(true);
    auto const update = [dialog = Ref(dialog), input = Ref(input), code] {
        if (dialog && input) dialog->SetButtonDisable(input->Value() != code);
    };
    input->onChange.Add(update);
    update();
    dialog->onPushButton1.Set(ConfirmDeleteAccount);
}

// ---- permission to send usage data
void OpenUsageDataSetting() {
    auto& host = UiHost::Get();
    auto* const dialog =
        host.OpenDialog({.size = DialogSize::M, .title = Text("MyPage_0072"), .text = Text("MyPage_0073")});
    if (!dialog) return;
    auto& content = dialog->Fill(host.Template("usageDataSetting"));
    auto& toggle = *content.GetComponentInChildren<engine::Toggle>(true);
    toggle.Set(Data::Load->data->userConfig.ArrowAdjustSend);
    toggle.onChange.Add([&toggle, isFirst = true]() mutable {
        if (std::exchange(isFirst, false)) return;  // the toggle reports its first state
        bool const isOn = toggle.Value();
        UiHost::Get().PlaySe(isOn ? SeType::SYS_TOGGLE_ON : SeType::SYS_TOGGLE_OFF);
        UiHost::Get().Run(NetworkManager::Connect(AdjustSettingUpdateTask(isOn), [isOn](auto&&...) {
            Data::Load->data->userConfig.ArrowAdjustSend = isOn;
            QuivelFirebase::SetEnable(isOn);
        }));
    });
}
}  // namespace quivel
