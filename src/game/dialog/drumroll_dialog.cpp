#include "drumroll_dialog.h"

#include <algorithm>
#include <cmath>

#include "dialog_base.h"
#include "engine/ui/events.h"
#include "game/ui/label_define.h"
#include "game/ui/ui_host.h"

namespace quivel {
using engine::GameObject;

// ---- an entry

void UtilityDrumrollItem::Init(engine::Panel& view, int index, std::string_view text) {
    _scrollView = view;
    _index = index;
    if (!_childLabel) _childLabel = gameObject().GetComponentInChildren<engine::Label>(true);
    if (_childLabel) _childLabel->text = text;
    _customizeItem = gameObject().GetComponent<UtilityDrumrollItemCustomize>();
}
// The farther from the middle, the more it turns away.
void UtilityDrumrollItem::Update() {
    if (!_childLabel || !_scrollView) return;
    float const half = _scrollView->clipSize.y / 2;
    float const away = _scrollView->clipOffset.y - gameObject().LocalPosition().y;
    float const distance = std::clamp(std::abs(away), 0.f, half);
    float const part = half > 0 ? distance / half : 0;
    float const tilt = 90 * part * part * (away > 0 ? -1.f : 1.f);
    _childLabel->gameObject().SetLocalRotation(engine::FromEuler({tilt, 0, 0}));
    _childLabel->color = distance > COLOR_DIFF_Y ? LabelDefine::TEXT_COLOR_B0B0B0 : LabelDefine::TEXT_COLOR_NORMAL;
    if (_customizeItem) _customizeItem->OnUpdate(tilt, _childLabel->color);
}
void UtilityDrumrollItem::Fields(engine::Binder& b) { b.Optional("_childLabel", _childLabel); }

// ---- the drum

void UtilityDrumrollScroll::Fields(engine::Binder& b) {
    b("_scrollView", _scrollView);
    b("_gridItemList", _gridItemList);
    b("_centerOnChild", _centerOnChild);
    b("_itemOriginal", _itemOriginal);
    b.Optional("_upButton", _upButton);
    b.Optional("_downButton", _downButton);
    b.Optional("_panel", _panel);
}

engine::Routine UtilityDrumrollScroll::CreateDrumrollScroll_Coroutine(std::vector<std::string> textList,
                                                                      int defaultIndex, Select selectCallback,
                                                                      std::function<void()> callBack) {
    if (_panel) _panel->alpha = 0;
    _InitList();
    CurrentIndex = defaultIndex;
    _selectCallBack = std::move(selectCallback);
    for (int i = 0; i < std::ssize(textList); ++i) _AddList(i, textList[std::size_t(i)]);
    co_await engine::NextFrame();

    // It begins at its place without telling anybody.
    _centerOnChild->onCenter.Clear();
    if (defaultIndex >= 0 && defaultIndex < std::ssize(_itemList)) {
        float const strength = std::exchange(_centerOnChild->springStrength, 100);
        _centerOnChild->CenterOn(*_itemList[std::size_t(defaultIndex)]);
        _centerOnChild->springStrength = strength;
    }
    _centerOnChild->onCenter.Set([this](GameObject& entry) { _OnChangeScroll(entry, true); });
    if (_itemList.size() <= 1) _scrollView->SetEnabled(false);
    if (_upButton) _upButton->onClick.Set([this] { OnClickUpButton(); });
    if (_downButton) _downButton->onClick.Set([this] { OnClickDownButton(); });
    if (callBack) callBack();
    co_await engine::NextFrame();
    if (_panel) _panel->alpha = 1;
}

void UtilityDrumrollScroll::_InitList() {
    for (auto& entry : std::exchange(_itemList, {}))
        if (entry) entry->Destroy();
    _itemOriginal->SetActive(false);
}

void UtilityDrumrollScroll::_AddList(int index, const std::string& text) {
    auto& entry = engine::Instantiate(*_itemOriginal, &_gridItemList->gameObject());
    entry.name = std::to_string(index);
    entry.SetLocalScale(_itemOriginal->LocalScale());
    entry.SetActive(true);
    auto& item = entry.NeedComponent<UtilityDrumrollItem>();
    item.Init(_scrollView->GetPanel(), index, text);
    if (auto* const more = item.CustomizeItem()) more->OnInitialize(index);
    engine::EventListener::Get(entry).onClick.Add([this](GameObject& tapped) { _OnChangeScroll(tapped, false); });
    _itemList.push_back(entry);
    _gridItemList->Reposition();
    _scrollView->ResetPosition();
}

void UtilityDrumrollScroll::_OnChangeScroll(GameObject& entry, bool isCentred) {
    int const index = entry.GetComponent<UtilityDrumrollItem>()->Index();
    if (index == CurrentIndex) return;
    CurrentIndex = index;
    UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
    if (!isCentred) _centerOnChild->CenterOn(entry);
    if (_selectCallBack) _selectCallBack(index);
}

void UtilityDrumrollScroll::Turn(int by) {
    int const next = CurrentIndex + by;
    if (next >= 0 && next < std::ssize(_itemList)) _centerOnChild->CenterOn(*_itemList[std::size_t(next)]);
}

// ---- the dialog

void DrumrollDialog::Fields(engine::Binder& b) { b("_drumroll", _drumroll); }

DialogBase* DrumrollDialog::Create(std::vector<std::string> textList, int defaultIndex, Select selectCallback,
                                   std::function<void()> createCallback, Select decideCallBack,
                                   std::string_view dialogTitle) {
    auto& drum = engine::Instantiate(UiHost::Get().Template("_dialogDrumrollOriginal"));
    return Create(*drum.GetComponent<DrumrollDialog>(), std::move(textList), defaultIndex, std::move(selectCallback),
                  std::move(createCallback), std::move(decideCallBack), dialogTitle);
}

DialogBase* DrumrollDialog::Create(DrumrollDialog& drumroll, std::vector<std::string> textList, int defaultIndex,
                                   Select selectCallback, std::function<void()> createCallback, Select decideCallBack,
                                   std::string_view dialogTitle) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) {
        drumroll.gameObject().Destroy();
        return nullptr;
    }
    dialog->SetSize(DialogSize::M);
    dialog->SetButtonLayout(DialogButtonLayout::OkBtn);
    if (!dialogTitle.empty()) dialog->SetTitleLabel(dialogTitle);
    dialog->SetObj(drumroll.gameObject());
    drumroll.gameObject().SetActive(true);
    auto& drum = *drumroll._drumroll;
    drum.StartRoutine(drum.CreateDrumrollScroll_Coroutine(std::move(textList), defaultIndex, std::move(selectCallback),
                                                          std::move(createCallback)));
    dialog->onPushButton1.Set([drum = engine::Ref(drum), decide = std::move(decideCallBack)] {
        if (decide && drum) decide(drum->CurrentIndex);
    });
    return dialog;
}
}  // namespace quivel
