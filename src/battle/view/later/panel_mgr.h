// Tells the player why something cannot be done. This form writes the text into the alert's label.
#pragma once
#include <cstdint>
#include <string_view>

namespace battle {
class BattleCardBase;
class ShownBattle;

enum class BattleAlertType : std::uint8_t {
    CannotPlay, InPlayIsFull, NotEnoughPp, NoInPlayTarget, NotPassCondition, GuardExisted, EvoButDrunk,
    CannotAttackNotHasGuard, CannotAttackClass, CannotAttackAmulet, CannotAttackTarget, AlreadyAttackedThisTurn,
    CannotAttackOnSameTurn, CannotAttackGeneric, None = 33
};

class PanelMgr {
public:
    explicit PanelMgr(ShownBattle& battle) : battle_(battle) {}
    virtual ~PanelMgr() = default;
    virtual void ShowAlert(std::string_view textId);
    virtual void ShowAlert(BattleAlertType, bool isClass = false);  // isClass: about the opponent's leader
    virtual bool ShowAlertTouchCard(BattleCardBase&);  // why this hand card cannot be played
    virtual void Hide();
    virtual bool IsShowingAlert() const;
    static BattleAlertType GetCannotAttackAlertType(const BattleCardBase& attackCard);

private:
    ShownBattle& battle_;
};
// Why the one may not attack the other, by the rules of CanCardAttackTarget. None: he may.
BattleAlertType GetAttackAlertType(const BattleCardBase& attacker, const BattleCardBase& target);
}  // namespace battle
