// Asks for the second class when a deck is copied into the format with two classes.
#pragma once
#include "engine/ui/lists.h"
#include "framework/assets/resources_manager.h"
#include "screens/decks/class_selection.h"

namespace quivel {
class DialogBase;

class SubClassSelectDialog : public engine::Component {
public:
    // usedClassIds: classes that already have a deck.
    static void Create(int mainClass, std::vector<int> usedClassIds, std::function<void(int classId)> onConfirm);
    void Fields(engine::Binder& b) override {
        b("subClassButtonGrid", _subClassButtonGrid), b("selectMarkSubClass", _selectMarkSubClass),
            b.Template("classButtonParts", _classButtonParts);
    }

private:
    void Init(DialogBase& dialog, int mainClass, std::vector<int> usedClassIds);
    void SetSelection(ClassSelectionButton&);
    engine::Ref<engine::Grid> _subClassButtonGrid;
    engine::Ref<engine::Sprite> _selectMarkSubClass;
    engine::Ref<engine::GameObject> _classButtonParts;
    const ClassCharacterMasterData* SelectCharaMasterData = nullptr;
    AssetGroup files_;
};
}  // namespace quivel
