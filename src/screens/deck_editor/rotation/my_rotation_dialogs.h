// A rotation for a deck is chosen on a drum, and a list tells what each of them gives the leaders.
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
    // Only those in which the class can be played. The first one stands in for a default that isn't offered; without a
    // default the choice leads on to another screen. None where there is none to offer, which is told.
    static DialogBase* Create(const Info& defaultSelectInfo, int classId, std::function<void(Info)> onDecide);
    const MyRotationInfo& GetMyRotationInfo(int index) const { return *_selectData.at(std::size_t(index)); }
    void OnSelect(int index) { SelectInfo = _selectData.at(std::size_t(index)); }
    Info SelectInfo;  // it lies in the middle

private:
    static void OnClickAbilityDetailButton(DialogBase& periodSelectDialog);
    std::vector<Info> _selectData;
};
// A line of the drum has the signs of its bonuses, which turn with it.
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
