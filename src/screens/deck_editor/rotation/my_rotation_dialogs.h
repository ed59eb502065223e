// Dialogs for custom rotations: one lets the player choose a rotation for a deck, the other lists the bonuses that
// leaders get.
#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "engine/ui/controls.h"
#include "game/decks/my_rotation.h"
#include "game/dialog/drumroll_dialog.h"
#include "game/formats/my_rotation_parts.h"

namespace quivel {
class FlexibleGrid;

class MyRotationPeriodSelectDialog : public engine::Component {
public:
    using Info = std::shared_ptr<const MyRotationInfo>;
    // Offers only rotations that include the class. If the default isn't among them, the first one is selected. No
    // default means that the choice leads to another screen. If there is nothing to offer, it tells the player and
    // returns null.
    static DialogBase* Create(const Info& defaultSelectInfo, int classId, std::function<void(Info)> onDecide);
    const MyRotationInfo& GetMyRotationInfo(int index) const { return *_selectData.at(std::size_t(index)); }
    void OnSelect(int index) { SelectInfo = _selectData.at(std::size_t(index)); }
    Info SelectInfo;  // the line in the middle

private:
    static void OnClickAbilityDetailButton(DialogBase& periodSelectDialog);
    std::vector<Info> _selectData;
};
// A line of the wheel. The icons of its bonuses move with it.
class MyRotationPeriodSelectDialogItem : public UtilityDrumrollItemCustomize {
public:
    void OnUpdate(float angle, engine::Color color) override;
    void OnInitialize(int index) override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Sprite> _iconOriginal;
    std::vector<engine::Ref<engine::Sprite>> _spriteList;
};

class MyRotationAbilityDetailDialogItem : public engine::Component {
public:
    void Initialize(const MyRotationAbilityGroup&);
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Label> _headerLabel;
    engine::Ref<MyRotationPeriodSelectSkillDetail> _abilityOriginal;
    engine::Ref<FlexibleGrid> _grid;
};
class MyRotationAbilityDetailDialog : public engine::Component {
public:
    static DialogBase* Create(const std::vector<MyRotationAbilityGroup>&);
    void Initialize(const std::vector<MyRotationAbilityGroup>&);
    void Fields(engine::Binder&) override;

private:
    engine::Ref<FlexibleGrid> _grid;
    engine::Ref<MyRotationAbilityDetailDialogItem> _itemOriginal;
    engine::Ref<engine::GameObject> _lineOriginal;
};
}  // namespace quivel
