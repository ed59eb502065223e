// Shows a rotation that a player has chosen: its last pack, and an icon for each bonus. For the layout
// "UI/layoutParts/MyRotation/MyRotationParts", which other layouts can use as a template.
#pragma once
#include <vector>

#include "engine/ui/widget.h"
#include "game/decks/my_rotation.h"

namespace quivel {
class MyRotationParts : public engine::Component {
public:
    static constexpr float BACK_GROUND_PACK_NAME_OFFSET = 20, BACK_GROUND_ICON_OFFSET = 28;
    void SetMyRotationInfo(const MyRotationInfo*);  // null: hides it
    void SetVisible(bool isShown) { gameObject().SetActive(isShown); }
    void SetColor(engine::Color text, engine::Color signs);
    void Fields(engine::Binder&) override;

private:
    void LayOut();
    engine::Ref<engine::Widget> _backGround;  // as wide as its content
    engine::Ref<engine::Label> _packNameLabel;
    engine::Ref<engine::Sprite> _bonusIconOriginal;
    float align = 0;          // 0: begins at its position, 1: ends there
    bool isNameLast = false;  // shows the name after the icons
    std::vector<engine::Ref<engine::Sprite>> icons_;
};

// An icon with its description.
class MyRotationPeriodSelectSkillDetail : public engine::Component {
public:
    void UpdateInfo(const MyRotationBonus& ability, bool isUsedUp = false);
    int Height() const;  // height of the text
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Sprite> _icon;
    engine::Ref<engine::Label> _detailLabel;
};
}  // namespace quivel
