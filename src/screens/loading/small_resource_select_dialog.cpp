#include "small_resource_select_dialog.h"

#include "engine/core/templates.h"
#include "framework/assets/asset_manager.h"
#include "framework/custom_preference.h"
#include "framework/toolbox.h"
#include "framework/util/player_prefs_cache.h"
#include "framework/util/savedata_manager.h"
#include "game/dialog/dialog_base.h"
#include "game/player/player_state.h"
#include "game/ui/ui_host.h"
#include "screens/shared/texts.h"

namespace quivel {
using Status = CustomPreference::SmallResourceStatus;
using Prefs = PlayerPrefsWrapper;

static Status Stored() { return Status(PlayerPrefsCache::Instance().GetValue(Prefs::SMALL_RESOURCE_STATUS)); }

void SmallResourceSelectDialog::DecideResourceType(bool isSmall) {
    PlayerPrefsCache::Instance().SetValue(Prefs::SMALL_RESOURCE_STATUS,
                                          int(isSmall ? Status::USE_SMALL : Status::USE_NORMAL));
    SavedataManager().Save();  // now, because the player may end the program during the download that follows
}

void SmallResourceSelectDialog::Create(std::function<void()> onFinish, std::function<void()> onCancel, bool isTitle) {
    auto* dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return onCancel();
    dialog->SetTitleLabel(Text(isTitle ? "Title_0010" : "MyPage_0088"));
    dialog->SetSize(DialogSize::M);
    dialog->SetButtonLayout(DialogButtonLayout::BlueBtn_CancelBtn);
    dialog->SetButtonText(Text(isTitle ? "Title_0032" : "Common_0004"));
    dialog->SetTier(DialogTier::Question);

    auto& content = engine::MakeTemplate("Prefab/UI/SmallResourceSelectDialog");
    content.SetActive(true);
    dialog->SetObj(content);
    engine::Ref<SmallResourceSelectDialog> const self = content.GetComponent<SmallResourceSelectDialog>();
    self->_onFinish = std::move(onFinish);
    self->_isTitle = isTitle;
    dialog->onPushButton1.Set([self] { self->OnSelectOk(); });
    dialog->onPushButton2.Set(onCancel);
    dialog->onCloseWithoutSelect.Set(onCancel);
}

void SmallResourceSelectDialog::Start() {
    auto const size = [](bool isNormal) {
        return AssetManager::GetSuffixByDigit(
            Toolbox::AssetManager ? Toolbox::AssetManager->GetTotalStrageUseSize(isNormal) : 0);
    };
    _downloadSizeLabel->text = Text("Title_0052", {size(true), size(false)});
    _noticeLabel->text = Text(_isTitle ? "Title_0054" : "Title_0058");
    if (_isTitle && PlayerState::Current().IsInTutorial())
        _noticeLabel->text = Text("Title_WhileYouPlay") + "\n" + _noticeLabel->text;
    _useSmallResource->Set(Stored() == Status::USE_SMALL);
    _useSmallResource->onChange.Add([this] { OnClickUseSmallResource(); });
}

void SmallResourceSelectDialog::OnClickUseSmallResource() {
    if (std::exchange(_isFirstCallUseSmallResourceToggleChange, false)) return;  // the toggle reports its first state
    UiHost::Get().PlaySe(_useSmallResource->Value() ? SeType::SYS_TOGGLE_ON : SeType::SYS_TOGGLE_OFF);
}

void SmallResourceSelectDialog::OnSelectOk() {
    bool const isSmall = _useSmallResource->Value();
    bool const isChange = isSmall != (Stored() == Status::USE_SMALL);
    if (!isChange || _isTitle) {
        if (isChange || Stored() == Status::NO_SELECT) DecideResourceType(isSmall);
        return _onFinish();
    }
    bool const isOpen =
        UiHost::Get().OpenDialog({.text = Text("MyPage_0089", {Text(isSmall ? "System_0062" : "System_0061")}),
                                  .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                                  .button1 = Text("Common_0004"),
                                  .onPushButton1 = [isSmall] { DecideResourceType(isSmall); },
                                  .onClose = _onFinish});
    if (!isOpen) _onFinish();
}

void SmallResourceSelectDialog::Fields(engine::Binder& b) {
    b("_downloadSizeLabel", _downloadSizeLabel), b("_noticeLabel", _noticeLabel);
    b("_useSmallResource", _useSmallResource);
}
}  // namespace quivel
