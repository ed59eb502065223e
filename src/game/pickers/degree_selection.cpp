/*
 * Explains to the player how to earn a title that can't be selected yet. A tap on such a title
 * opens a small dialog around a new copy of the content template. The copy is then filled from the
 * tapped item, whose key is the number that finds the title in the master data.
 */
#include "game/pickers/degree_selection.h"

#include "framework/data/numbers.h"
#include "framework/util/system_text.h"
#include "game/dialog/dialog_base.h"
#include "game/global/texts.h"
#include "game/ui/ui_host.h"
#include "masterdata/master.h"

namespace quivel {
void DegreeConditionDialog::SetItemData(const FilteringImageSelection::Item& item) {
    if (!item) return;
    // The picture is set before the lookup, so it also appears when the key isn't a number or has
    // no entry in the master data.
    _item->SetItemData(item);
    auto const id = ParseInt(item->_key);
    if (!id) return;
    auto const master = Master::Current();
    auto const* const degree = master->DegreeMgr.Get(*id);
    if (!degree) return;
    _nameLabel->text = degree->Name;
    // Without an achievement text the heading is dropped as well, so it doesn't stand there alone.
    auto const how = std::string(master->GetDegreeAchievementText(degree->AchievementText));
    _conditionLabel->text = how.empty()
                                ? ""
                                : Global::GetConvertWrapText(
                                      *_conditionLabel, std::string(SystemText::Current().Get("Mission_0023")) + how);
}
void DegreeConditionDialog::Fields(engine::Binder& b) {
    b("item", _item), b("nameLabel", _nameLabel), b("conditionLabel", _conditionLabel);
}

void FilteringDegreeSelection::OnClickNonSelectableItem(const Item& item) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return;
    auto& content = engine::Instantiate(*_degreeConditionDialogPrefab);
    content.gameObject().SetActive(true);
    dialog->SetSize(DialogSize::S);
    dialog->SetTitleLabel(SystemText::Current().Get("Profile_0037"));
    dialog->SetButtonLayout(DialogButtonLayout::OkBtn);
    dialog->SetObj(content.gameObject());
    content.SetItemData(item);
}
void FilteringDegreeSelection::Fields(engine::Binder& b) {
    FilteringImageSelection::Fields(b);
    b.Template("degreeConditionDialog", _degreeConditionDialogPrefab);
}
}  // namespace quivel
