// Tells the player why something cannot be done. This form writes the text into the alert's label.
#pragma once
#include <string_view>

namespace battle {
class BattleCardBase;
class ShownBattle;

class PanelMgr {
public:
    explicit PanelMgr(ShownBattle& battle) : battle_(battle) {}
    virtual ~PanelMgr() = default;
    virtual void ShowAlert(std::string_view textId);
    virtual bool ShowAlertTouchCard(BattleCardBase&) { return false; }  // why this hand card cannot be played
    virtual void Hide();
    virtual bool IsShowingAlert() const;

private:
    ShownBattle& battle_;
};
}  // namespace battle
