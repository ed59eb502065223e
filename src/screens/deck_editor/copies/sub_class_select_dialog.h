// Asks for the second class of a deck that is copied into a format with two.
#pragma once
#include "engine/ui/lists.h"
#include "framework/assets/resources_manager.h"
#include "screens/decks/class_selection.h"

namespace quivel {
class DialogBase;

class SubClassSelectDialog : public engine::Component {
public:
    // usedClassIds: classes that have their deck already.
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
