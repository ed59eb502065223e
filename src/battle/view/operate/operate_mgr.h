// The one way in which anybody acts in a battle: the player's touches, the opponent's program, the network, a replay.
// The model has changed when a call returns; what it answers is played by the caller. Touches know what is legal and
// use the single steps, which check nothing; all others pass an operation. Bodies: operate_mgr.cpp for what cards do,
// operate_turn.cpp for choices, their end and the turn's.
//
// Watchers: what any action passes through is told by context->events.action and .operate; here stands what only an
// operation knows. Events that answer effects are shown with the operation.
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
    bool isSelect = false;  // targets or forms are chosen next
    bool isRecovery = false, isChoiceSelect = false, isAccelerateSelect = false, isFusionWait = false;
    bool registerDirectlyToVfxManager = false;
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

    // What the opponent, a peer or a record does. None, and nothing has happened: the rules don't allow it.
    [[nodiscard]] std::optional<Vfx> Perform(const Operation&);

    // ---- cards
    virtual Vfx InitSetCard(Card&, bool isPlayer, SetCardOptions = {});  // it leaves the hand for the queue
    virtual Vfx PlayCard(Card&, bool isPlayer, const CardList& selectCards = {}, const Ids& selectChoiceId = {});
    virtual Vfx Attack(Card& attackCard, Card& targetCard, bool isPlayer);
    void BeforeEvolutionCard(Card& card) { OnBeforeEvolve(card); }  // before its forms and targets are chosen
    virtual Vfx EvolutionCard(Card&, bool isPlayer, const CardList& selectCards = {}, const Ids& selectChoiceId = {});
    virtual Vfx FusionCard(Card&, bool isPlayer, const CardList& selectCards);

    // ---- choices that end well, and those that don't
    Vfx BattleCardSelect(Card& actCard, Card& target, bool isPlayer, SelectOptions = {});
    virtual Vfx BattleCardSelect(Card& actCard, const CardList& targets, bool isPlayer, SelectOptions = {});
    void SelectCancel(Card& actCard, bool isPlayer, bool isPlay);  // a card that was set goes back

    // ---- the turn
    virtual Vfx PlayerTurnEnd(bool isAuto);       // by the button; or by the clock, which ends the turn itself
    virtual Vfx TurnEndOperation(bool isPlayer);  // of either side
    void AllClearBattleView();                    // arrows, alerts, dialogs of the own side

    // ---- events: the operations
    Event<void(Card&)> OnBeforeSetCard, OnSetCard, OnBeforeEvolve;
    engine::Event<Vfx()> OnPlayerSetCard, OnPlayerBattleCardSelect, OnPlayerEvolve, OnPlayerFusion;  // of the own side
    Event<Vfx(Card&attacker, Card&target)> OnPlayerAttack, OnAttackAfter;
    Event<void(Card& target, bool isPlayer)> OnBattleCardSelect;
    engine::Event<void(Card&)> OnSkillCardSelect;   // of the next choice only
    engine::Event<Vfx()> OnSkillCardSelectSuccess;  // likewise
    engine::Event<void()> OnTurnEnd, OnBeforePlayerTurnEnd, OnTurnEnd_ButtonPush;
    engine::Event<void(const Operation&)> OnOperate;  // any of them begins: the battle is still as it was
    engine::Event<void(bool isPlayer)> OnOperated;    // and has changed it
    engine::Event<void(int planned)> OnWeakLogic;     // the opponent thinks too long, and plays simply from now on

    // ---- events: how far the player is with a choice. Whoever leads him through it raises them.
    Event<void(Card&, bool isEvolve, const CardList&selectable)> OnStartSelect, OnStartMultipleSelect, OnStartChoice;
    Event<void(Card&selected, bool isEvolve, Card&actCard)> OnSelect, OnCompleteSelect;
    Event<void(const CardList& picked, bool isEvolve)> OnSelectChoice;  // forms, of which more are to be picked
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
    bool IsShown(bool isPlayer) const;  // the own side; when watching or replaying also the other
    Vfx SelectCard(Card& actCard, Card& targetCard, bool isPlayer, SelectOptions);
    void GiveBack(Card& actCard, bool isPlayer);
    Vfx UpdatePulse() const;
};
}  // namespace battle
