// What the player touches, and which step of a touch goes on: one at a time. Who may touch at all is said by locks
// (TouchLock) and by LocalPlayer. Bodies: touch_control.cpp (the steps), idle_touch.cpp (what a new touch begins); each
// maker stands beside its processor: hand_card_processor.cpp, selection_processor.cpp, arrow_processors.cpp.
#pragma once
#include <vector>

#include "battle/memory/arena.h"
#include "battle/memory/card_list.h"
#include "battle/view/touch/touch_processor.h"
#include "engine/core/values.h"
#include "engine/input/picking.h"

namespace battle {
class ShownBattle;

class TouchControl {
public:
    using Card = BattleCardBase;
    explicit TouchControl(ShownBattle& battle) : _battleMgr(battle) {}
    virtual ~TouchControl() = default;

    Vfx Update(float dt);  // once a frame, in the main phase
    Vfx RegisterTouchProcessor(TouchProcessorRef);
    Vfx ForceEndTouchProcessor();  // as cancelled
    void Exit() { _hitCard = {}; }
    void Dispose();
    bool HasTouchProcessor() const { return _touchProcessor != nullptr; }
    bool IsTouchCancel() const;  // whoever ends now does nothing: the turn, the battle or the connection is over

    // ---- what lies under the pointer
    Card* TouchCard(engine::Vec2 screenPoint) const;           // the one that is seen on top
    engine::Vec3 TablePoint(engine::Vec2 screenPoint) const;  // on the plane of the cards

    // ---- what this kind of battle allows
    virtual bool IsFeasibleAttack() const { return true; }
    virtual bool IsFeasiblePlayCard() const { return true; }
    virtual bool IsFeasibleEmote() const { return true; }
    virtual bool IsFeasibleEvol() const { return true; }

    // ---- makers. Plain ones stand behind them until theirs are built.
    struct Selection {  // how far the player has come with a card
        CardList Selected;
        std::vector<int> ChoiceIds;
        bool IsEvolve = false;
    };
    virtual TouchProcessorRef CreateHandCardProcessor(Card&);
    virtual TouchProcessorRef CreateSetCardProcessor(Card&);
    virtual TouchProcessorRef CreateAttackTargetProcessor(Card&);
    virtual TouchProcessorRef CreateSkillTargetSelectTouchProcessor(Card&, Selection);  // targets; none left: acts
    virtual TouchProcessorRef CreateChoiceTouchProcessor(Card&, Selection);             // forms
    virtual TouchProcessorRef CreateFusionTouchProcessor(Card&);                        // materials
    virtual TouchProcessorRef CreateEvolutionTouchProcessor(Card*);  // none: from the point panel, the card comes last
    bool WillPlayCardFromHand(Card&, bool showAlert) const;
    bool CanInPlayCardBeDragged(const Card&) const;

    Ptr<Card> _hitCard;  // on which the touch acts
    bool IsForceEnd = false, IsDisconnect = false;

protected:
    ShownBattle& _battleMgr;

private:
    Vfx Wait();  // nothing goes on: what does a new touch begin?
    Vfx EndProcessor();
    TouchProcessorRef _touchProcessor;
};
}  // namespace battle
