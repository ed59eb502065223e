// What the player touches, and which step of a touch goes on: one at a time. Who may touch at all is said by locks
// (TouchLock) and by LocalPlayer. A mouse acts as a finger.
// Bodies: touch_control.cpp (the steps), idle_touch.cpp (what a new touch begins), touch_checks.cpp (what may be played
// or sent to attack); each maker stands beside its processor: select_card_processor.cpp, set_card_processor.cpp,
// attack_target_processor.cpp, view/choosing, view/evolving.
#pragma once
#include <optional>
#include <vector>

#include "battle/memory/arena.h"
#include "battle/memory/card_list.h"
#include "battle/view/touch/touch_processor.h"
#include "engine/core/event.h"
#include "engine/core/values.h"
#include "engine/input/picking.h"

namespace battle {
class BattlePlayerViewBase;
class DetailPanelTouchProcessor;
class EvolutionTouchProcessor;
class ShownBattle;

class TouchControl {
public:
    using Card = BattleCardBase;
    explicit TouchControl(ShownBattle& battle) : _battleMgr(battle) {}
    virtual ~TouchControl() = default;

    Vfx Update(float dt);                           // once a frame, in the main phase
    Vfx RegisterTouchProcessor(TouchProcessorRef);  // whoever was at work is dropped without an end
    Vfx ForceEndTouchProcessor();                   // as cancelled
    void Exit() { _hitCard = {}; }
    void Dispose();
    bool HasTouchProcessor() const { return _touchProcessor != nullptr; }
    bool IsEmoting() const;
    bool IsTouchCancel() const;  // whoever ends now does nothing: the turn, the battle or the connection is over
    bool IsProcessorStart = false, IsProcessorUpdate = false,
         IsProcessorEnd = false;  // the last stays, once one has ended

    void StopMovingHandCard(Card&);  // back into the hand with it
    void SelectCancelActCard();      // and with the one that waits for its targets
    void HideDetailPanel();

    // ---- what lies under the pointer
    Card* TouchCard(engine::Vec2 screenPoint) const;  // the one that is seen on top
    Card* FindTouchPositionObject(const CardList&,
                                  engine::Vec2 screenPoint) const;  // the upper one, whatever else lies above it
    // The same while an arrow is drawn. Rows close up as cards leave them: a finger that rests still means whom it was
    // on, and nobody if that one has fallen, though he is still seen.
    Card* FindAimedAt(const CardList&, engine::Vec2 screenPoint);
    // The same while cards are offered. A finger that was there before them means nobody but whom it came down on.
    Card* FindOffered(const CardList&, engine::Vec2 screenPoint) const;
    bool IsTapped() const;  // the finger was lifted from the table, not from a dialog that has come up above it
    // A tap beside what is offered gives nothing up: it is very near to a card of a hand, or began before all was there.
    bool HasMissed(const CardList& offered, engine::Vec2 screenPoint) const;
    engine::Vec3 TablePoint(engine::Vec2 screenPoint) const;  // on the plane of the cards
    // For the sign of a touch: whether it meets a card, a panel or a button. None: there is nothing at all.
    std::optional<bool> MeetsSomething(engine::Vec2 screenPoint) const;

    // ---- what this kind of battle allows
    virtual bool IsFeasibleAttack() const { return true; }
    virtual bool IsFeasiblePlayCard() const { return true; }
    virtual bool IsFeasibleEmote() const { return true; }
    virtual bool IsFeasibleEvol() const { return true; }
    bool WillPlayCardFromHand(bool showAlert);  // _hitCard: if so, it leaves the hand and follows the finger
    static bool CanInPlayCardBeDragged(const Card&);
    static bool IsPlayCard(const BattlePlayerBase&, const Card&, bool isDebugLog);  // by points and room alone

    // ---- makers. None: such a touch does nothing yet.
    struct Selection {  // how far the player has come with a card
        CardList Selected;
        std::vector<int> ChoiceIds;
        bool IsEvolve = false;
        Ptr<Card> TransformCard;  // what the card turns into when it is played: its skills ask
    };
    virtual TouchProcessorRef CreateHandCardProcessor(Card&);
    // None when it is not the own turn. isConfirmed: it is really to be played, not to be fused.
    virtual TouchProcessorRef CreateSetCardProcessor(Card&, bool isConfirmed = false);
    virtual TouchProcessorRef CreatePlayCardProcessor(Card&, Selection);
    virtual TouchProcessorRef CreateFusionWaitProcessor(Card&);  // asks whether it isn't to be fused
    virtual TouchProcessorRef CreateAttackTargetProcessor(Card&);
    virtual TouchProcessorRef CreateSkillTargetSelectTouchProcessor(Card&, Selection);  // targets; none left: acts
    virtual TouchProcessorRef CreateChoiceTouchProcessor(Card&, Selection);             // forms
    virtual TouchProcessorRef CreateFusionTouchProcessor(Card&);                        // materials
    virtual TouchProcessorRef CreateEvolutionSimpleProcessor(Card&);   // of a follower that is already known
    TouchProcessorRef CreateEvolutionDecideProcessor(Card&);           // asks first whether the player is sure
    TouchProcessorRef CreateCheckEvolutionCardProcessor(Card&);        // what do its skills ask for?
    TouchProcessorRef CreateEvolutionCardProcessor(Card&, Selection);  // all is chosen: it evolves
    virtual std::shared_ptr<EvolutionTouchProcessor> CreateEvolutionTouchProcessor(bool isDetailEvolution);
    Card* AimedToEvolve() const;  // under the arrow from the evolution points; none: nobody is looked for
    virtual TouchProcessorRef CreateEmotionTouchProcessor();  // emotes/emote_touch.cpp
    virtual TouchProcessorRef CreateClassBuffTouchProcessor(Card& leader);
    virtual TouchProcessorRef CreateDeckTouchProcessor(BattlePlayerViewBase&);
    Vfx RegisterEvolutionTouchProcessor(bool isDetailPanelEvolution);

    engine::Event<void()> OnEvolveFocus, OnEvolveUnfocus, OnStartEvolveSkillTargetSelect,
        OnAfterEvolveDragSelect;  // for lessons

    Ptr<Card> _hitCard;  // on which the touch acts
    bool IsForceEnd = false, IsDisconnect = false;
    bool IsDecided = false;  // the server has said who has won: nothing that he does counts any more

protected:
    ShownBattle& _battleMgr;

private:
    Vfx Wait();  // nothing goes on: what does a new touch begin?
    Vfx TouchInPlay(Card&);
    bool TryZoomHand(Card*);
    void Unzoom();
    void StartOpenHandDetail(Card&);
    void HandCardDetail(float dt);
    Vfx EndProcessor();
    void StopWhatIsForbidden();

    TouchProcessorRef _touchProcessor;
    std::shared_ptr<DetailPanelTouchProcessor> _detailPanelTouchProcessor;
    std::shared_ptr<EvolutionTouchProcessor> _evolutionTouchProcessor;
    Ptr<Card> _detailCardStart;  // its details open in a moment
    float _detailWait = 0;
    bool _isTapPlayerClass = false, _wasStartedInHand = false;
    bool _isEarlyTouch = false;  // the finger has come down while no card could be touched
    Ptr<Card> _firstBelow;       // on this one
    Ptr<Card> _aimedCard;        // on which the arrow's finger is, or rests since it was there
    engine::Vec2 _aimedAt{0};    // where it was then
};
}  // namespace battle
