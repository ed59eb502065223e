// Shows one short message above the table: why a move is refused, or what to choose. A table in panel_mgr.cpp says
// where and how each message is shown.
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
    OpponentsTurn, NotYet, FanfareStopped, CannotEvolve, None
};
// clang-format on

class PanelMgr {
public:
    static constexpr float AUTOSTOP_SEC_MAX = 3;
    explicit PanelMgr(ShownBattle& battle) : battle_(battle) {}

    void ShowAlert(BattleAlertType, std::string_view text = {});  // text: replaces the usual one
    // tells why the player can't play this card; false if the player can
    bool ShowAlertTouchCard(const BattleCardBase&);
    void ShowWhyNotEvolve();             // for a touch on the evolution points that can't be spent now
    void AlertActionFalse();             // removes the message unless it is pinned
    void Hide() { AlertActionFalse(); }  // the same
    // Call it when the player lets go of a card. A refusal stays until it could be read.
    void HideWhenRead();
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
    void Place(BattleAlertType, const std::string& text);
    ShownBattle& battle_;
    BattleAlertType _currentAlertType = BattleAlertType::None;
    std::string _currentText;
    float _autoStopSec = -1;            // seconds since the message was opened; below 0: it stays
    bool isLetGo_ = false;              // the player has let go of the card that the message is about
    bool _notHideAndNotCreate = false;  // the message is pinned, because the connection is lost
};
// "Closed Society blocks its Fanfare." Empty if nothing stops it, or if the card has none.
std::string StoppedFanfareText(const BattleCardBase&);
// Why the attack isn't allowed (see CanCardAttackTarget). None: it is allowed.
BattleAlertType GetAttackAlertType(const BattleCardBase& attacker, const BattleCardBase& target);
}  // namespace battle
