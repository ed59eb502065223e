// One of the offered leaders, and the dialog that confirms the choice.
#pragma once
#include "engine/ui/lists.h"
#include "game/formats/class_info.h"

namespace quivel {
struct SealedClassSelectObject : engine::Component {
    engine::Ref<engine::Picture> _charaTexture;
    engine::Ref<ClassInfoParts> _classInfoParts;
    engine::Ref<engine::Grid> _cardObjectsGrid;
    engine::Ref<engine::Button> _selectButton;
    engine::Ref<engine::Sprite> light;  // in the colour of the class
    void Fields(engine::Binder&) override;
};

class SealedClassSelectConfirmDialog : public engine::Component {  // "UI/layoutParts/Arena/SealedConfirm"
public:
    void Init(int classId);
    void Fields(engine::Binder&) override;

private:
    engine::Ref<ClassInfoParts> _classInfoParts;
    engine::Ref<engine::Label> _cardListLabel;
    engine::Ref<engine::Toggle> _cardAutoOpenToggleButton;
};
}  // namespace quivel
