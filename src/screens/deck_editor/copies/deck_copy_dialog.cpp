/*
 * Builds the dialog for copying a deck and ties toggles to stored preferences. The toggles in the
 * dialog read and write local player preferences, while SetUpPreferences binds those for foil and
 * prize cards to account settings on the server. In both cases the stored value is shown before
 * the change callback is added, so that showing it doesn't count as a change.
 */
#include "screens/deck_editor/copies/deck_copy_dialog.h"

#include "engine/core/templates.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/dialog/dialog_base.h"
#include "game/ui/ui_host.h"
#include "net/engine/network_manager.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/account/user_tasks.h"
#include "screens/shared/texts.h"

namespace quivel {
using Dialog::Setting::ItemToggle;
using engine::Ref;

// Returns null if no dialog could be created. The two flags decide which toggles are visible and
// leave the stored preferences alone.
DialogBase* DeckCopyDialog::CreateDeckCopyDialog(const DeckData& source, bool canCopySubClass, bool canCopyLook) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("Card_0121"));
    dialog->SetButtonLayout(DialogButtonLayout::BlueBtn_CancelBtn);
    dialog->SetButtonText(Text("Card_0122"));
    auto& content = engine::MakeTemplate("UI/DeckList/DeckCopyDialog");
    content.SetActive(true);
    dialog->SetObj(content);
    content.SetLayer(dialog->gameObject().layer, true);
    auto& self = *content.GetComponent<DeckCopyDialog>();
    self._textLabel->text = Text("Card_0112", {engine::Label::Plain(source.GetDeckName())});
    self._selectClassInfo->InitClassByDeckData(source);
    auto const keep = [](ItemToggle& toggle, std::string_view title, const PlayerPrefsWrapper::IntEntry& entry) {
        toggle.Init();
        toggle.SetTitleLabel(title);
        toggle.SetActive_StateText(false);
        toggle.SetValue(PlayerPrefsWrapper::GetBool(entry), true);
        // entry is held by reference and must outlive the toggle.
        toggle.AddChangeCallback(
            [&entry, toggle = Ref(toggle)] { PlayerPrefsWrapper::SetBool(entry, toggle->GetValue()); });
    };
    keep(*self._sleeveAndLeaderSkinToggle, Text("Card_0181"), PlayerPrefsWrapper::IS_COPY_SLEEVE_AND_SKIN);
    keep(*self._subClassToggle, Text("Card_0281"), PlayerPrefsWrapper::IS_COPY_SUBCLASS_CARDS);
    auto &look = self._sleeveAndLeaderSkinToggle->gameObject(), &subClass = self._subClassToggle->gameObject();
    subClass.SetActive(canCopySubClass);
    look.SetActive(canCopyLook);
    // The toggle takes the place of the hidden one, so that no gap is left.
    if (!canCopyLook) subClass.SetLocalPosition(look.LocalPosition());
    return dialog;
}

// If a request fails, the old preference stays, here and on the server. The toggle keeps the new value until another
// try succeeds.
template <class Task>
static void KeepOnServer(ItemToggle& toggle, std::string_view title, const Task& request,
                         bool UserConfig::*preference) {
    toggle.Init();
    toggle.SetTitleLabel(title);
    toggle.SetActive_StateText(false);
    if (Data::Load->data) toggle.SetValue(Data::Load->data->userConfig.*preference, true);
    // request is captured by reference, so it must outlive the toggle.
    toggle.AddChangeCallback([toggle = Ref(toggle), &request, preference] {
        auto const& load = Data::Load->data;
        bool const isOn = toggle->GetValue();
        // Also ends the callback if show sets the toggle back to the stored value, which would
        // otherwise send another request.
        if (!load || load->userConfig.*preference == isOn) return;
        // Shows the stored value after either outcome, so a failure turns the toggle back. It
        // accepts any arguments to fit each handler, and the toggle may be gone by then.
        auto const show = [toggle, preference](auto&&...) {
            if (toggle && Data::Load->data) toggle->SetValue(Data::Load->data->userConfig.*preference);
        };
        UiHost::Get().Run(NetworkManager::Connect(
            request(isOn),
            [isOn, preference, show](auto) {
                // The data is read again, since it may have changed during the request. It is
                // written before show, which reads it.
                if (auto const& now = Data::Load->data) now->userConfig.*preference = isOn;
                show();
            },
            show, show));
    });
}
void SetUpPreferences(ItemToggle& foil, ItemToggle& prize) {
    KeepOnServer(foil, Text("Card_PreferPremium"), ConfigUpdateFoilPreferredTask, &UserConfig::IsFoilPreferred);
    KeepOnServer(prize, Text("Card_PreferPrize"), ConfigUpdatePrizePreferredTask, &UserConfig::IsPrizePreferred);
}
}  // namespace quivel
