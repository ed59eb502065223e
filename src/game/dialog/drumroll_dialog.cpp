/*
 * Shows a list of texts as a wheel, by itself or inside a dialog with an OK button. ShowTexts
 * fills the entries of a wheel, and each entry then tilts and colours itself every frame by its
 * distance from the middle of the view. DrumrollDialog::Create opens the dialog, places the wheel
 * in it and reports the selected index when the first button is pushed.
 */
#include "drumroll_dialog.h"

#include <algorithm>
#include <cmath>

#include "dialog_base.h"
#include "engine/ui/events.h"
#include "game/ui/label_define.h"
#include "game/ui/ui_host.h"

namespace quivel {
using engine::GameObject;

// ---- entries

void UtilityDrumrollItem::Init(engine::Panel& view, int index, std::string_view text) {
    _scrollView = view;
    _index = index;
    // A label bound in the layout has priority; the search, which includes inactive children, is
    // only the fallback.
    if (!_childLabel) _childLabel = gameObject().GetComponentInChildren<engine::Label>(true);
    if (_childLabel) _childLabel->text = text;
    _customizeItem = gameObject().GetComponent<UtilityDrumrollItemCustomize>();
}
// Entries turn away with their distance from the middle.
void UtilityDrumrollItem::Update() {
    if (!_childLabel || !_scrollView) return;
    float const half = _scrollView->clipSize.y / 2;
    float const away = _scrollView->clipOffset.y - gameObject().LocalPosition().y;
    // The clamp keeps entries outside the view at a tilt of 90 degrees at most, so they don't turn
    // over.
    float const distance = std::clamp(std::abs(away), 0.f, half);
    float const part = half > 0 ? distance / half : 0;
    // The square keeps entries near the middle almost flat. In a view 200 high, half is 100: an
    // entry 50 away has part 0.5 and tilts by 22.5 degrees, one at the edge by 90. Entries below
    // the middle tilt the negative way.
    float const tilt = 90 * part * part * (away > 0 ? -1.f : 1.f);
    _childLabel->gameObject().SetLocalRotation(engine::FromEuler({tilt, 0, 0}));
    _childLabel->color = distance > COLOR_DIFF_Y ? LabelDefine::TEXT_COLOR_B0B0B0 : LabelDefine::TEXT_COLOR_NORMAL;
    if (_customizeItem) _customizeItem->OnUpdate(tilt, _childLabel->color);
}
void UtilityDrumrollItem::Fields(engine::Binder& b) { b.Optional("_childLabel", _childLabel); }

void ShowTexts(UtilityDrumrollScroll& drum, std::vector<std::string> textList, int defaultIndex,
               UtilityDrumrollScroll::Select selectCallback, std::function<void()> callBack) {
    // The lambda refers to textList, which ends with this function, so it may only be called while
    // Show is running.
    auto const fill = [&](int index, GameObject& entry) {
        auto& item = entry.NeedComponent<UtilityDrumrollItem>();
        // Init has to come first, since it looks up the component that CustomizeItem returns.
        item.Init(drum.View(), index, textList[std::size_t(index)]);
        if (auto* const more = item.CustomizeItem()) more->OnInitialize(index);
    };
    drum.Show(int(textList.size()), fill, defaultIndex, std::move(selectCallback), std::move(callBack));
}

// ---- the dialog

void DrumrollDialog::Fields(engine::Binder& b) { b("_drumroll", _drumroll); }

DialogBase* DrumrollDialog::Create(std::vector<std::string> textList, int defaultIndex, Select selectCallback,
                                   std::function<void()> createCallback, Select decideCallBack,
                                   std::string_view dialogTitle) {
    // The wheel is created before it is known whether a dialog can open; the other overload
    // destroys it if none can.
    auto& drum = engine::Instantiate(UiHost::Get().Template("_dialogDrumrollOriginal"));
    return Create(*drum.GetComponent<DrumrollDialog>(), std::move(textList), defaultIndex, std::move(selectCallback),
                  std::move(createCallback), std::move(decideCallBack), dialogTitle);
}

DialogBase* DrumrollDialog::Create(DrumrollDialog& drumroll, std::vector<std::string> textList, int defaultIndex,
                                   Select selectCallback, std::function<void()> createCallback, Select decideCallBack,
                                   std::string_view dialogTitle) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) {
        // This applies to a caller's own wheel too: after a null result it must not be used any
        // more.
        drumroll.gameObject().Destroy();
        return nullptr;
    }
    dialog->SetSize(DialogSize::M);
    dialog->SetButtonLayout(DialogButtonLayout::OkBtn);
    if (!dialogTitle.empty()) dialog->SetTitleLabel(dialogTitle);
    dialog->SetObj(drumroll.gameObject());
    drumroll.gameObject().SetActive(true);
    auto& drum = *drumroll._drumroll;
    ShowTexts(drum, std::move(textList), defaultIndex, std::move(selectCallback), std::move(createCallback));
    // The index is read at the push, not now, so it is the entry the player has turned to. The
    // reference is checked in case the wheel is gone by then.
    dialog->onPushButton1.Set([drum = engine::Ref(drum), decide = std::move(decideCallBack)] {
        if (decide && drum) decide(drum->CurrentIndex());
    });
    return dialog;
}
}  // namespace quivel
