// Buttons on home's tabs that lead to something that may be under maintenance. Then a plate covers them.
#pragma once
#include <vector>

#include "engine/ui/controls.h"
#include "game/sound/se_type.h"

namespace quivel {
class CardPanelMaintenancePlate;

class MyPageTransitionButton : public engine::Component {
public:
    void CheckMaintenance();
    void Awake() override;
    void OnEnable() override { CheckMaintenance(); }

protected:
    virtual void ButtonClickCallback() = 0;
    virtual bool IsOffered() const { return true; }  // if false, the button is grey
    std::vector<int> _maintenanceTypeList;           // any of them closes it
    SeType _buttonClickSe = SeType::SYS_BTN_DECIDE_TRANS;
    int _maintenancePlateDepth = 10;

private:
    engine::Ref<CardPanelMaintenancePlate> _maintenancePlate;
};
}  // namespace quivel
