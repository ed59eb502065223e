// The mulligan of a battle on this device. It deals both hands, and the rules replace the cards that both sides give
// back. In online battles the server does both (view/online/network_mulligan_mgr.h). The mulligan phase owns it.
#pragma once
#include "battle/flow/battle_flow.h"
#include "battle/view/mulligan/mulligan_effects.h"
#include "battle/view/mulligan/mulligan_info_control.h"

namespace battle {
class MulliganMgr {
public:
    explicit MulliganMgr(ShownBattle&);
    virtual ~MulliganMgr() = default;
    MulliganMgr(const MulliganMgr&) = delete;

    virtual Vfx MulliganStartDraw();  // deals both hands at once and returns the effects
    virtual Vfx Submit();  // the player has confirmed: replaces the cards of both sides, then the battle begins
    engine::Event<void()> OnSubmit;

    // ---- the cards that the player wants to replace, in the order of choosing
    const CardList& FirstDrawCards() { return hands_.Of(true).Offered; }
    const CardList& AbandonList() const { return abandoned_; }
    void RegisterAbandonCard(BattleCardBase&);  // ignores cards that weren't offered, and repeated calls
    void TakeOutAbandonCard(BattleCardBase&);
    Vfx MoveCardToStaticPosition(BattleCardBase&, bool isAbandon);  // moves it to its place on the screen

    MulliganInfoControl* GetMulliganInfo() const { return info_.Get(); }
    void Close();  // closes the screen; cards that are still there stay on the table

protected:
    // Effects of steps that the rules have already done.
    Vfx ShowDeal();
    Vfx ShowOwnExchange(const ExchangedCards&);
    Vfx ShowTheirExchange(const ExchangedCards&);
    static void Record(BattlePlayerBase&, ExchangedCards&);
    // For hands that were dealt elsewhere: the indexes of the cards, from left to right.
    using Hand = std::vector<int>;
    void TakeDeal(const Hand& own, const Hand& others);
    static ExchangedCards TakeNewHand(BattlePlayerBase&, const Hand&);
    ShownBattle& battle_;
    FirstHands hands_;
    CardList abandoned_;

private:
    ExchangedCards Exchange(BattlePlayerBase&, const CardList& given);
    engine::Ref<MulliganInfoControl> info_;
};

// Touches during the mulligan: dragging a card over the middle line, or a tap to read it.
class MulliganOperateControl {
public:
    enum class STATE : std::uint8_t { WAIT, CARD_SELECTED, EXIT };  // EXIT: a card was just put down
    MulliganOperateControl(ShownBattle& battle, MulliganMgr& mgr) : battle_(battle), mgr_(mgr) {}
    Vfx Update();
    STATE State() const { return _state; }
    Vfx ReturnOnMoveCardWhenMulliganPhaseEnd();  // the time is up: a card that the player holds is kept

private:
    void CheckSelectCard();
    Vfx CardSelected();
    Vfx PutDownCard();
    ShownBattle& battle_;
    MulliganMgr& mgr_;
    Ptr<BattleCardBase> _touchingCard;
    bool _isCardTouchingAbandonZone = false;
    STATE _state = STATE::WAIT;
};
}  // namespace battle
