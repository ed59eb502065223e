// Titles that players earn: their pictures, and the picker that also shows those still to be earned.
#pragma once
#include "game/pickers/filtering_image_selection.h"

namespace quivel {
struct DegreeHelper {
    enum DegreeType { SMALL, MIDDLE };
    static std::string GetDegreePath(int id, DegreeType, bool isFetch);
    // Once it is loaded.
    static void InitializeDegree(engine::Picture&, int id, DegreeType);
};

// What a title is called and how it is earned.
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
    static constexpr int DIALOG_DEPTH = 100;
    void Fields(engine::Binder&) override;

protected:
    void OnClickNonSelectableItem(const Item&) override;

private:
    engine::Ref<DegreeConditionDialog> _degreeConditionDialogPrefab;
};
}  // namespace quivel
