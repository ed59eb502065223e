// The only way to act in a battle, for touches, the AI, the network and replays. When a call returns, the rules have
// changed, and the caller plays the returned effects. Touches know what is legal and call the single steps, which check
// nothing. Everything else calls Perform. Choices and the end of turns are implemented in operate_turn.cpp.
// Events that are about any action are in context->events.action and .operate. The events here are only about
// operations. If an event returns effects, they are shown with the operation.
#pragma once
#include <optional>
#include <vector>

#include "battle/memory/card_list.h"
#include "battle/memory/event.h"
#include "battle/model/vfx.h"
#include "engine/core/event.h"

namespace battle {
class ShownBattle;
struct Operation;
enum class OperationType : std::uint8_t;

struct SetCardOptions {
    bool isSelect = false;                      // the player chooses targets or forms next
    bool isAccelerateSelect = false;            // the card is played in another form, and that form needs targets
    bool isFusionWait = false;                  // the player is asked next whether to play the card or to fuse it
    bool isRecovery = false;                    // the choices come from a record, a message or the AI, not from touches
    bool registerDirectlyToVfxManager = false;  // shows the card in the queue at once, not with the returned effects
};
struct SelectOptions {
    bool registerEffectsDirectlyToVfxMgr = false, isTransformskill = false;
};

class OperateMgr {
public:
    using Card = BattleCardBase;
    using Ids = std::vector<int>;
    explicit OperateMgr(ShownBattle& battle) : _battleMgr(battle) {}
    virtual ~OperateMgr() = default;

    // For moves of the AI, a peer or a record. Returns nothing, and changes nothing, if the rules don't allow the move.
    [[nodiscard]] std::optional<Vfx> Perform(const Operation&);

    // ---- cards
    virtual Vfx InitSetCard(Card&, bool isPlayer, SetCardOptions = {});  // moves the card from the hand to the queue
    virtual Vfx PlayCard(Card&, bool isPlayer, const CardList& selectCards = {}, const Ids& selectChoiceId = {});
    virtual Vfx Attack(Card& attackCard, Card& targetCard, bool isPlayer);
    // call it before the player chooses forms and targets
    void BeforeEvolutionCard(Card& card) { OnBeforeEvolve(card); }
    virtual Vfx EvolutionCard(Card&, bool isPlayer, const CardList& selectCards = {}, const Ids& selectChoiceId = {});
    virtual Vfx FusionCard(Card&, bool isPlayer, const CardList& selectCards);

    // ---- completed and cancelled choices
    Vfx BattleCardSelect(Card& actCard, Card& target, bool isPlayer, SelectOptions = {});
    virtual Vfx BattleCardSelect(Card& actCard, const CardList& targets, bool isPlayer, SelectOptions = {});
    void SelectCancel(Card& actCard, bool isPlayer, bool isPlay);  // returns a card that was set to the hand

    // ---- the turn
    virtual Vfx PlayerTurnEnd(bool isAuto);       // isAuto: the time is up
    virtual Vfx TurnEndOperation(bool isPlayer);  // for either side
    void AllClearBattleView();                    // removes arrows, messages and dialogs of the local player

    // ---- events about operations
    Event<void(Card&)> OnBeforeSetCard, OnSetCard, OnBeforeEvolve;
    // only for the local player
    engine::Event<Vfx()> OnPlayerSetCard, OnPlayerBattleCardSelect, OnPlayerEvolve, OnPlayerFusion;
    Event<Vfx(Card&attacker, Card&target)> OnPlayerAttack, OnAttackAfter;
    Event<void(Card& target, bool isPlayer)> OnBattleCardSelect;
    engine::Event<void(Card&)> OnSkillCardSelect;   // only for the next choice
    engine::Event<Vfx()> OnSkillCardSelectSuccess;  // only for the next choice
    engine::Event<void()> OnTurnEnd, OnBeforePlayerTurnEnd, OnTurnEnd_ButtonPush;
    engine::Event<void(const Operation&)> OnOperate;  // before an operation changes the battle
    engine::Event<void(bool isPlayer)> OnOperated;    // after an operation has changed the battle
    engine::Event<void(int planned)> OnWeakLogic;     // the AI has thought too long and plays simply from now on

    // ---- events about the progress of a choice, raised by the code that guides the player through it
    Event<void(Card&, bool isEvolve, const CardList&selectable)> OnStartSelect, OnStartMultipleSelect, OnStartChoice;
    Event<void(Card&selected, bool isEvolve, Card&actCard)> OnSelect, OnCompleteSelect;
    Event<void(const CardList& picked, bool isEvolve)> OnSelectChoice;  // forms were picked, and more are to follow
    Event<void(Card&, bool isEvolve, const CardList&, Card& actCard, const Ids& chosen, bool hasSelectionSkill)>
        OnCompleteChoice;
    Event<void(Card&, bool isEvolve)> OnCancelSelect, OnCancelChoice;
    Event<void(Card&, const CardList& selectable)> OnStartFusion;
    engine::Event<void(int index, bool isActive)> OnSelectFusion;
    Event<void(Card&)> OnCancelFusion;

protected:
    ShownBattle& _battleMgr;

private:
    void Tell(OperationType, const Card&, const CardList& selected, const Ids& choiceIds) const;
    // whether that side is shown: the local player's, and both when watching or replaying
    bool IsShown(bool isPlayer) const;
    Vfx SelectCard(Card& actCard, Card& targetCard, bool isPlayer, SelectOptions);
    void GiveBack(Card& actCard, bool isPlayer);
    Vfx UpdatePulse() const;
};
}  // namespace battle
