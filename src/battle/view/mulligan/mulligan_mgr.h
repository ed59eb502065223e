// The exchange of first cards in a battle on this device: both hands are dealt here, and the rules carry out what the
// player and the opponent give back. Online the server does both (view/online/network_mulligan_mgr.h). Its phase owns it;
// the battle knows it as long as it goes on.
// Bodies: mulligan_mgr.cpp.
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

    virtual Vfx MulliganStartDraw();  // both hands are dealt at once; answers how
    virtual Vfx Submit();             // the player is content: both exchanges, then the battle begins
    engine::Event<void()> OnSubmit;

    // ---- what the player wants to give back, in the order in which he said so
    const CardList& FirstDrawCards() { return hands_.Of(true).Offered; }
    const CardList& AbandonList() const { return abandoned_; }
    void RegisterAbandonCard(BattleCardBase&);  // only offered ones, once each
    void TakeOutAbandonCard(BattleCardBase&);
    Vfx MoveCardToStaticPosition(BattleCardBase&, bool isAbandon);  // where it lies on the screen

    MulliganInfoControl* GetMulliganInfo() const { return info_.Get(); }
    void Close();  // the screen goes; cards that still lie there stay on the table

protected:
    // What has been done is shown.
    Vfx ShowDeal();
    Vfx ShowOwnExchange(const ExchangedCards&);
    Vfx ShowTheirExchange(const ExchangedCards&);
    static void Record(BattlePlayerBase&, ExchangedCards&);
    // Others deal and exchange: the numbers of the cards in a hand, from left to right.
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

// What the finger does with the offered cards: drags them over the middle, or taps one to read it.
class MulliganOperateControl {
public:
    enum class STATE : std::uint8_t { WAIT, CARD_SELECTED, EXIT };
    MulliganOperateControl(ShownBattle& battle, MulliganMgr& mgr) : battle_(battle), mgr_(mgr) {}
    Vfx Update();
    STATE State() const { return _state; }
    Vfx ReturnOnMoveCardWhenMulliganPhaseEnd();  // time is up: what he holds stays in his hand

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
