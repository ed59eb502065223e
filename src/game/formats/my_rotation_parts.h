// Names a rotation that a player has chosen: its last pack, and a sign for each bonus. In its layout,
// "UI/layoutParts/MyRotation/MyRotationParts", and wherever a layout takes that as a template.
#pragma once
#include <vector>

#include "engine/ui/widget.h"
#include "game/decks/my_rotation.h"

namespace quivel {
class MyRotationParts : public engine::Component {
public:
    static constexpr float BACK_GROUND_PACK_NAME_OFFSET = 20, BACK_GROUND_ICON_OFFSET = 28;
    void SetMyRotationInfo(const MyRotationInfo*);  // none: it is hidden
    void SetVisible(bool isShown) { gameObject().SetActive(isShown); }
    void SetColor(engine::Color text, engine::Color signs);
    void Fields(engine::Binder&) override;

private:
    void LayOut();
    engine::Ref<engine::Widget> _backGround;  // as long as all that lies on it
    engine::Ref<engine::Label> _packNameLabel;
    engine::Ref<engine::Sprite> _bonusIconOriginal;
    float align = 0;          // 0: it begins where it stands, 1: it ends there
    bool isNameLast = false;  // after the signs
    std::vector<engine::Ref<engine::Sprite>> icons_;
};

// A sign and what it stands for.
class MyRotationPeriodSelectSkillDetail : public engine::Component {
public:
    void UpdateInfo(const MyRotationBonus& ability, bool isUsedUp = false);
    int Height() const;  // that its text takes
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Sprite> _icon;
    engine::Ref<engine::Label> _detailLabel;
};
}  // namespace quivel
