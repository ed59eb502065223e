/*
 * Builds the dialog that leads to the support page and composes the page's address from the boxes
 * the player has ticked. Create puts the "_support" template into a system dialog, Start turns the
 * rows of the table into check boxes, and Toggle flips one of them. A box has no flag of its own:
 * its normal sprite is the state, which IsChecked reads back. GetUrl therefore collects the
 * choices at the moment the first button is pushed.
 */
#include "dialog_support.h"

#include "dialog_actions.h"
#include "dialog_base.h"
#include "engine/device/device.h"
#include "engine/net/http.h"
#include "framework/device/device_manager.h"
#include "framework/toolbox.h"
#include "framework/util/system_text.h"
#include "game/ui/ui_host.h"
#include "masterdata/player_static_data.h"

namespace quivel {
static std::string Text(std::string_view key) { return std::string(SystemText::Current().Get(key)); }

// Also returns null if there is no UiHost. An empty errorCode leaves ErrorCode unset, so that
// GetUrl omits the parameter altogether.
DialogBase* DialogSupport::Create(std::string errorCode) {
    auto* const host = UiHost::Find();
    auto* const dialog = host ? host->CreateDialogClose(true) : nullptr;
    if (!dialog) return nullptr;
    dialog->SetSize(DialogSize::XL);
    dialog->SetTitleLabel(Text("Contact_Dialog_001_Header"));
    dialog->SetButtonLayout(DialogButtonLayout::OkBtn);
    dialog->SetButtonText(Text("Contact_Dialog_001_Button"));
    auto& content = engine::Instantiate(host->Template("_support"));
    dialog->SetObj(content);
    engine::Ref<DialogSupport> const support = content.NeedComponent<DialogSupport>();
    if (!errorCode.empty()) support->ErrorCode = std::move(errorCode);
    // The address is composed at the push and then passed on by value, so opening it later needs
    // neither the dialog nor its boxes.
    dialog->onPushButton1.Set([support] {
        PrepareOpenUrl([url = support->GetUrl()] {
            auto const open = [url] { engine::Device::Get().OpenAddress(url); };
            if (auto& send = DialogActions::Get().sendLog)
                send(open);
            else
                open();
        });
    });
    return dialog;
}

void DialogSupport::Start() {
    static constexpr std::string_view texts[] = {"Contact_Dialog_002", "Contact_Dialog_003", "Contact_Dialog_004",
                                                 "Contact_Dialog_005"};
    // The size of _items is both the index of the next text and the place of the new button. A row
    // without a button uses up neither. The order must match Info, because IsChecked casts an Info
    // to an index: the second button is AppVersion.
    for (auto* row : _table->gameObject().Children()) {
        auto* button = row->GetComponentInChildren<engine::Button>(true);
        if (!button || _items.size() >= std::size(texts)) continue;
        if (auto* label = row->GetComponentInChildren<engine::Label>(true)) label->text = Text(texts[_items.size()]);
        button->onClick.Set([this, place = _items.size()] { Toggle(place); });
        _items.push_back(button);
    }
}

void DialogSupport::Toggle(std::size_t row) {
    bool const isOn = !IsChecked(Info(row));
    // The pressed sprite shows the state that a click would lead to, so both sprites have to
    // change together.
    _items[row]->pressedSprite = isOn ? CHECK_OFF : CHECK_ON;
    _items[row]->SetNormalSprite(isOn ? CHECK_ON : CHECK_OFF);
    UiHost::Get().PlaySe(isOn ? SeType::SYS_TOGGLE_ON : SeType::SYS_TOGGLE_OFF);
}
bool DialogSupport::IsChecked(Info info) const {
    // Until Start has filled _items, each box counts as not ticked.
    return std::size_t(info) < _items.size() && _items[std::size_t(info)]->normalSprite == CHECK_ON;
}

std::string DialogSupport::GetUrl() const {
    auto url = PageAddress("URL_0001");
    int const viewerId = PlayerStaticData::UserViewerID();
    if (IsChecked(Info::UserId) && viewerId != 0) url += "&userid=" + std::to_string(viewerId);
    if (auto* const device = Toolbox::DeviceManager.Get()) {
        if (IsChecked(Info::AppVersion)) url += "&appver=" + engine::EscapeForUrl(device->GetAppVersionName());
        auto const system = device->GetOsVersion();
        // Only the part before the first slash is sent: "X 13/abc" becomes "X 13". Without a
        // slash, find returns npos and substr keeps the whole text.
        if (IsChecked(Info::OsVersion)) url += "&osver=" + engine::EscapeForUrl(system.substr(0, system.find('/')));
        if (IsChecked(Info::Device)) url += "&device=" + engine::EscapeForUrl(device->GetDeviceName());
    }
    // The error code doesn't depend on a box.
    if (ErrorCode) url += "&errorcode=" + engine::EscapeForUrl(*ErrorCode);
    return url;
}
}  // namespace quivel
