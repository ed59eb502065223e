// Lets the player choose a title. Also shows titles that the player doesn't have yet.
#pragma once
#include "game/pickers/filtering_image_selection.h"

namespace quivel {
// The name of a title and how to earn it.
class DegreeConditionDialog : public engine::Component {
public:
    void SetItemData(const FilteringImageSelection::Item&);
    void Fields(engine::Binder&) override;

private:
    engine::Ref<FilteringImageSelectionItem> _item;
    engine::Ref<engine::Label> _nameLabel, _conditionLabel;
};

class FilteringDegreeSelection : public FilteringImageSelection {
public:
    void Fields(engine::Binder&) override;

protected:
    void OnClickNonSelectableItem(const Item&) override;

private:
    engine::Ref<DegreeConditionDialog> _degreeConditionDialogPrefab;
};
}  // namespace quivel
