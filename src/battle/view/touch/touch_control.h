// What the player touches. One ITouchProcessor at a time handles the touch. TouchLock and LocalPlayer decide whether
// the player may touch at all. A mouse works like a finger. idle_touch.cpp decides what a new touch starts,
// touch_checks.cpp what may be played or attack. Each Create function is implemented beside its processor:
// select_card_processor.cpp, set_card_processor.cpp, attack_target_processor.cpp, view/choosing, view/evolving.
#pragma once
#include <optional>
#include <string_view>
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

    Vfx Update(float dt);                           // once a frame during the main phase
    Vfx RegisterTouchProcessor(TouchProcessorRef);  // replaces the current processor without calling End
    Vfx ForceEndTouchProcessor();                   // ends the current processor as cancelled
    void Exit() { _hitCard = {}; }
    void Dispose();
    bool HasTouchProcessor() const { return _touchProcessor != nullptr; }
    bool IsEmoting() const;
    // true: a processor that ends now must do nothing, because the turn, the battle or the connection has ended
    bool IsTouchCancel() const;
    bool IsProcessorStart = false, IsProcessorUpdate = false;
    bool IsProcessorEnd = false;  // is never reset

    void StopMovingHandCard(Card&);  // returns the dragged card to the hand
    void SelectCancelActCard();      // also returns a card that waits for its targets
    void HideDetailPanel();

    // ---- cards under the pointer
    Card* TouchCard(engine::Vec2 screenPoint) const;  // the topmost card, unless a button or dialog covers it
    // The topmost of these cards, whatever covers it.
    Card* FindTouchPositionObject(const CardList&, engine::Vec2 screenPoint) const;
    // Like FindTouchPositionObject, for arrows. The row closes up when a card leaves it. A finger that doesn't move
    // keeps its target, and has none if that card was destroyed.
    Card* FindAimedAt(const CardList&, engine::Vec2 screenPoint);
    // Like FindTouchPositionObject, for choices. A finger that was down before the choice opened only selects the card
    // that it came down on, unless it has moved.
    Card* FindOffered(const CardList&, engine::Vec2 screenPoint) const;
    bool IsTapped() const;  // the finger was lifted, and no dialog is open
    // True: this tap must not cancel the choice, because it was very close to an offered card or began before the
    // choice opened.
    bool HasMissed(const CardList& offered, engine::Vec2 screenPoint) const;
    engine::Vec3 TablePoint(engine::Vec2 screenPoint) const;  // the point on the plane of the cards
    // Decides which effect a touch shows: whether it hits a card, panel or button. None: no effect.
    std::optional<bool> MeetsSomething(engine::Vec2 screenPoint) const;

    // ---- restrictions of some kinds of battle
    virtual bool IsFeasibleAttack() const { return true; }
    virtual bool IsFeasiblePlayCard() const { return true; }
    virtual bool IsFeasibleEmote() const { return true; }
    virtual bool IsFeasibleEvol() const { return true; }
    bool WillPlayCardFromHand(bool showAlert);  // for _hitCard; true: the card leaves the hand and follows the finger
    static bool CanInPlayCardBeDragged(const Card&);
    // checks only play points and free places
    static bool IsPlayCard(const BattlePlayerBase&, const Card&, bool isDebugLog);

    // ---- make processors; none: the touch does nothing
    struct Selection {  // what the player has chosen for a card so far
        CardList Selected;
        std::vector<int> ChoiceIds;
        bool IsEvolve = false;
        Ptr<Card> TransformCard;  // what the card becomes when played; its skills decide about targets
    };
    virtual TouchProcessorRef CreateHandCardProcessor(Card&);
    // Returns none if it isn't the player's turn. isConfirmed: the player has said that the card is to be played, not
    // fused.
    virtual TouchProcessorRef CreateSetCardProcessor(Card&, bool isConfirmed = false);
    virtual TouchProcessorRef CreatePlayCardProcessor(Card&, Selection);
    virtual TouchProcessorRef CreateFusionWaitProcessor(Card&);  // asks whether to play or to fuse
    virtual TouchProcessorRef CreateAttackTargetProcessor(Card&);
    // chooses the next target, or plays the card if none is left to choose
    virtual TouchProcessorRef CreateSkillTargetSelectTouchProcessor(Card&, Selection);
    virtual TouchProcessorRef CreateChoiceTouchProcessor(Card&, Selection);  // chooses a form
    virtual TouchProcessorRef CreateFusionTouchProcessor(Card&);             // chooses the cards to fuse
    virtual TouchProcessorRef CreateEvolutionSimpleProcessor(Card&);   // evolves a follower that is already chosen
    TouchProcessorRef CreateEvolutionDecideProcessor(Card&);           // asks for confirmation first
    TouchProcessorRef CreateCheckEvolutionCardProcessor(Card&);        // finds out which choices the evolution needs
    TouchProcessorRef CreateEvolutionCardProcessor(Card&, Selection);  // evolves the card after all choices
    virtual std::shared_ptr<EvolutionTouchProcessor> CreateEvolutionTouchProcessor(bool isDetailEvolution);
    Card* AimedToEvolve() const;  // the follower under the evolution arrow; none if no arrow is drawn
    virtual TouchProcessorRef CreateEmotionTouchProcessor();  // emotes/emote_touch.cpp
    virtual TouchProcessorRef CreateClassBuffTouchProcessor(Card& leader);
    virtual TouchProcessorRef CreateDeckTouchProcessor(BattlePlayerViewBase&);
    Vfx RegisterEvolutionTouchProcessor(bool isDetailPanelEvolution);

    engine::Event<void()> OnEvolveFocus, OnEvolveUnfocus, OnStartEvolveSkillTargetSelect,
        OnAfterEvolveDragSelect;  // used by lessons

    Ptr<Card> _hitCard;  // the touched card
    bool IsForceEnd = false, IsDisconnect = false;
    bool IsDecided = false;  // the server has decided the match, so further moves don't count

protected:
    ShownBattle& _battleMgr;

private:
    Vfx Wait();  // no processor is active: handles new touches
    Vfx BeginTouch(bool isHandZoomed);
    // The parts of BeginTouch. None: nothing here reacts to the touch, so it goes to the stage.
    std::optional<Vfx> BeginOnCard(Card&, bool wasHandRaised);
    std::optional<Vfx> BeginOnLeader(Card& leader, bool wasHandRaised);
    std::optional<Vfx> BeginBesideCards(std::string_view tag, bool isHandZoomed);
    Vfx TouchInPlay(Card&);
    bool TryZoomHand(Card*);
    void Unzoom();
    void StartOpenHandDetail(Card&);
    void HandCardDetail(float dt);
    void ExplainIgnoredDrag();
    Vfx EndProcessor();
    void StopWhatIsForbidden();

    TouchProcessorRef _touchProcessor;
    std::shared_ptr<DetailPanelTouchProcessor> _detailPanelTouchProcessor;
    std::shared_ptr<EvolutionTouchProcessor> _evolutionTouchProcessor;
    Ptr<Card> _detailCardStart;  // the card whose details are about to open
    float _detailWait = 0;
    bool _isTapPlayerClass = false;  // the finger is on the player's leader
    bool _wasStartedInHand = false;  // _detailCardStart was in the hand when it was touched
    bool _isEarlyTouch = false;      // the finger came down when cards couldn't be touched
    bool isDragExplained_ = false;
    Ptr<Card> _firstBelow;     // the card that the finger came down on
    Ptr<Card> _aimedCard;      // the target of the arrow
    engine::Vec2 _aimedAt{0};  // where the finger was when the target changed
};
}  // namespace battle
