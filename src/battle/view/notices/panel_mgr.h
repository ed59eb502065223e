// One short message at a time above the table: why something cannot be done, or what is to be chosen. Each kind is a
// row of a table that says where and how it is shown. Bodies: panel_mgr.cpp.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>

namespace battle {
class BattleCardBase;
class ShownBattle;

// clang-format off
enum class BattleAlertType : std::uint8_t {
    CannotPlay, InPlayIsFull, NotEnoughPp, NoInPlayTarget, NotPassCondition, GuardExisted, EvoButDrunk,
    CannotAttackNotHasGuard, CannotAttackClass, CannotAttackAmulet, CannotAttackTarget, AlreadyAttackedThisTurn,
    CannotAttackOnSameTurn, CannotAttackGeneric, EmoteLimit, ContainRandomElement, NoSelectedEvolutionTarget,
    NoSelectedEmotionIcon, SelectedEmotionIcon, SelectTargetCard, SelectTargetCardOver, SelectChoiceCard, ElfInfomation,
    RoyalInfomation, WitchInfomation, DragonInfomationNotAwake, DragonInfomationAwake, VampireInfomationNotRevenge,
    VampireInfomationRevenge, NecromanceInfomation, BishopInfomation, DisconnectInfomation, DisconnectInfomationMulligan,
    None
};
// clang-format on

class PanelMgr {
public:
    static constexpr float AUTOSTOP_SEC_MAX = 3;
    explicit PanelMgr(ShownBattle& battle) : battle_(battle) {}

    // isClass: it is about the opponent's leader. text: of the kinds that ask for a choice.
    void ShowAlert(BattleAlertType, bool isClass = false, std::string_view text = {});
    bool ShowAlertTouchCard(const BattleCardBase&);  // why this hand card cannot be played; false: nothing is wrong
    void AlertActionFalse();                         // it goes, unless it is pinned
    void Hide() { AlertActionFalse(); }
    void Hide(BattleAlertType type) {
        if (type == _currentAlertType) AlertActionFalse();
    }
    void OffNotHideAndNotCreate() { _notHideAndNotCreate = false; }
    void Update(float dt);
    bool IsShowingAlert() const { return _currentAlertType != BattleAlertType::None; }
    BattleAlertType CurrentAlertType() const { return _currentAlertType; }

    static std::string GetAlertTypeToText(BattleAlertType);
    static BattleAlertType GetCannotPlayAlertType(const BattleCardBase& handCard);
    static BattleAlertType GetCannotAttackAlertType(const BattleCardBase& attackCard);

private:
    void Place(BattleAlertType, bool isClass, const std::string& text);
    ShownBattle& battle_;
    BattleAlertType _currentAlertType = BattleAlertType::None;
    std::string _currentText;
    float _autoStopSec = -1;            // since when it is there; below 0: it stays
    bool _notHideAndNotCreate = false;  // pinned: the connection is lost
};
// Why the one may not attack the other, by the rules of CanCardAttackTarget. None: he may.
BattleAlertType GetAttackAlertType(const BattleCardBase& attacker, const BattleCardBase& target);
}  // namespace battle
