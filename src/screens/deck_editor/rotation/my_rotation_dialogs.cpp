/*
 * Builds the dialogs from templates and connects their parts. The wheel's component keeps the
 * offered rotations in the same order as the lines of text, so an index from the wheel finds the
 * matching rotation. Each turn of the wheel updates SelectInfo, and the first button passes that
 * to the caller. The second button hides the wheel while the list of bonuses is open. That list is
 * filled from the top down: the dialog creates an item for each group, and the item creates a row
 * for each bonus.
 */
#include "screens/deck_editor/rotation/my_rotation_dialogs.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "game/dialog/dialog_base.h"
#include "game/ui/ui_host.h"
#include "game/widgets/flexible_grid.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

// ---- choosing a rotation
DialogBase* MyRotationPeriodSelectDialog::Create(const Info& defaultSelectInfo, int classId,
                                                 std::function<void(Info)> onDecide) {
    auto offered = MyRotationAllInfo::Current().ForClass(classId);
    if (offered.empty()) {
        UiHost::Get().OpenDialog({.text = Text("MyRotation_None")});
        return nullptr;
    }
    std::vector<std::string> lines;
    for (auto const& info : offered) lines.push_back(info->PackSelectText());
    // Compares ids, not pointers, so a default that is held in another object still matches.
    // Without a default nothing matches and the index becomes 0. If the default is the third one
    // offered, the index is 2.
    auto const chosen = std::ranges::find_if(
        offered, [&](auto& info) { return defaultSelectInfo && info->Id == defaultSelectInfo->Id; });
    int const index = chosen == offered.end() ? 0 : int(chosen - offered.begin());

    auto& object = engine::MakeTemplate("UI/layoutParts/MyRotation/MyRotationPeriodSelectDialog");
    auto& self = object.NeedComponent<MyRotationPeriodSelectDialog>();
    // The data must be in place before the next steps: OnSelect reads it with at(), which throws
    // if the index is out of range, and the lines of the wheel look it up through this component.
    self._selectData = std::move(offered);
    // Gives the first button a rotation to pass on even if the player never turns the wheel.
    self.OnSelect(index);
    auto* const dialog = DrumrollDialog::Create(*object.GetComponent<DrumrollDialog>(), std::move(lines), index,
                                                [self = Ref(self)](int now) {
                                                    if (self) self->OnSelect(now);
                                                },
                                                {}, {});
    if (!dialog) return nullptr;
    object.SetLayer(dialog->gameObject().layer, true);
    dialog->SetTitleLabel(Text("MyRotation_ID_23"));
    dialog->SetButtonLayout(DialogButtonLayout::BlueBtn_GrayBtn);
    dialog->SetButtonText(Text("Common_0003"), Text("MyRotation_ID_11"));
    dialog->isNotCloseWindowButton2 = true;
    if (!defaultSelectInfo) dialog->ClickSe_Btn1 = SeType::SYS_BTN_DECIDE_TRANS;
    // SelectInfo is read when the button is pressed, so the caller gets the line that is in the
    // middle then, not the default.
    dialog->onPushButton1.Set([self = Ref(self), decide = std::move(onDecide)] {
        if (self) decide(self->SelectInfo);
    });
    dialog->onPushButton2.Set([dialog = Ref(*dialog)] {
        if (dialog) OnClickAbilityDetailButton(*dialog);
    });
    return dialog;
}
// Hides the wheel instead of closing it, so the selection is still there when the player comes
// back. It is hidden only once the other dialog exists; otherwise nothing would bring it back.
void MyRotationPeriodSelectDialog::OnClickAbilityDetailButton(DialogBase& periodSelectDialog) {
    auto* const details = MyRotationAbilityDetailDialog::Create(MyRotationAllInfo::Current().AbilityGroup());
    if (!details) return;
    periodSelectDialog.SetDisp(false);
    details->OnClose.Add([drum = Ref(periodSelectDialog)] {
        if (drum) drum->SetDisp(true);
    });
}
void MyRotationPeriodSelectDialogItem::OnInitialize(int index) {
    auto const& info = gameObject().GetComponentInParent<MyRotationPeriodSelectDialog>()->GetMyRotationInfo(index);
    auto& original = *_iconOriginal;
    auto const step = float(original.width + 2);
    // The last icon lands on the original's place and the others go to its left. With a width of
    // 30, an x of 100 and three bonuses, step is 32 and the icons are at 36, 68 and 100.
    float x = original.gameObject().LocalPosition().x - step * float(info.Abilities.size()) + step;  // right-aligned
    for (auto const& bonus : info.Abilities) {
        auto& icon = engine::Instantiate(original, original.gameObject().Parent());
        icon.gameObject().SetLocalPosition({x, original.gameObject().LocalPosition().y, 0});
        icon.gameObject().SetActive(true);
        icon.spriteName = bonus.IconName();
        _spriteList.emplace_back(icon);
        x += step;
    }
}
void MyRotationPeriodSelectDialogItem::OnUpdate(float angle, engine::Color color) {
    for (auto const& icon : _spriteList) {
        icon->color = color;
        icon->gameObject().SetLocalRotation(engine::FromEuler({angle, 0, 0}));
    }
}
void MyRotationPeriodSelectDialogItem::Fields(engine::Binder& b) { b.Template("iconOriginal", _iconOriginal); }

// ---- bonuses
DialogBase* MyRotationAbilityDetailDialog::Create(const std::vector<MyRotationAbilityGroup>& abilityGroupList) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("MyRotation_ID_11"));
    dialog->SetButtonLayout(DialogButtonLayout::CloseBtn);
    // The content in the scroll view takes the place of the usual text.
    dialog->SetTextActive(false);
    auto& content = engine::MakeTemplate("UI/layoutParts/MyRotation/MyRotationAbilityDetailDialog");
    content.SetActive(true);
    dialog->AttachToScrollView(content);
    content.SetLayer(dialog->gameObject().layer, true);
    content.GetComponent<MyRotationAbilityDetailDialog>()->Initialize(abilityGroupList);
    dialog->SetScrollViewActive(true);
    return dialog;
}
void MyRotationAbilityDetailDialog::Initialize(const std::vector<MyRotationAbilityGroup>& abilityGroupList) {
    bool isFirst = true;
    for (auto const& group : abilityGroupList) {
        // Skipped before a line is drawn, so an empty group leaves no trace: a full, an empty and
        // another full group give item, line, item.
        if (group.AbilityList.empty()) continue;
        auto& parent = _grid->gameObject();
        // The exchange returns the old value, so the first group shown gets no line above it.
        if (!std::exchange(isFirst, false)) engine::AddChild(parent, *_lineOriginal).SetActive(true);
        auto& item = engine::Instantiate(*_itemOriginal, &parent);
        item.gameObject().SetActive(true);
        item.Initialize(group);
    }
    // By now each item has arranged its own rows, so this grid places items that are already
    // filled.
    _grid->Reposition();
}
void MyRotationAbilityDetailDialogItem::Initialize(const MyRotationAbilityGroup& group) {
    _headerLabel->text = group.Title();
    for (auto const& ability : group.AbilityList) {
        auto& row = engine::Instantiate(*_abilityOriginal, &_grid->gameObject());
        row.gameObject().SetActive(true);
        row.UpdateInfo(ability);
    }
    _grid->Reposition();
}
void MyRotationAbilityDetailDialogItem::Fields(engine::Binder& b) {
    b("headerLabel", _headerLabel), b("abilities", _grid);
    b.Template("abilityOriginal", _abilityOriginal);
}
void MyRotationAbilityDetailDialog::Fields(engine::Binder& b) {
    b("groups", _grid);
    b.Template("itemOriginal", _itemOriginal), b.Template("lineOriginal", _lineOriginal);
}
}  // namespace quivel
