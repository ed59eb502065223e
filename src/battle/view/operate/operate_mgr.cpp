/*
 * Carries out moves by raising the events, letting ActionProcessor change the battle, and joining
 * the resulting effects into a sequence for the caller. Perform is the entry that checks: it tests
 * whether a move is legal, finds its cards by name and passes it to the step for its type. Playing
 * a card takes two steps, InitSetCard to bring it to the queue and PlayCard to apply the rules.
 * OnOperate is raised before the rules change and OnOperated after, both before the returned
 * effects are played, so listeners must not rely on what is on the screen.
 */
#include "battle/view/operate/operate_mgr.h"

#include "battle/flow/action_processor.h"
#include "battle/flow/operation.h"
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/skill/run/skill_collection.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view.h"

namespace battle {
// An event gives one effect per listener, and these play together. Without listeners the result is
// empty.
static Vfx SideBySide(std::vector<Vfx> answers) {
    Parallel all;
    for (auto& vfx : answers) all.Add(std::move(vfx));
    return all;
}
// The test for movement runs when the effect is played, not when it is built, since the view may
// begin or stop moving in between.
Vfx OperateMgr::UpdatePulse() const {
    return InstantVfx::Create([&player = _battleMgr.PlayerView()] {
        if (!player.IsMoving()) player.UpdateTurnEndPulseEffect();
    });
}

// The cards found below are used without a check, so the test of legality must come first. No
// value means the move was refused, while an empty effect means it was done and there is nothing
// to show.
std::optional<Vfx> OperateMgr::Perform(const Operation& operation) {
    auto& battle = _battleMgr.GetBattle();
    if (!IsLegal(battle, operation)) return {};
    bool const isPlayer = operation.Card.IsPlayer;
    // Handled before the acting card is looked up, because the end of a turn has none.
    if (operation.Type == OperationType::TURNEND) return TurnEndOperation(isPlayer);
    auto& card = *FindActing(battle, operation);
    CardList selected;
    for (auto const& name : operation.Selected) selected.Add(*FindCard(battle, name));
    if (operation.Type == OperationType::ATTACK) return Attack(card, *FindCard(battle, operation.Target), isPlayer);
    if (operation.Type == OperationType::EVOLVE) return EvolutionCard(card, isPlayer, selected, operation.ChoiceIds);
    if (operation.Type == OperationType::FUSION) return FusionCard(card, isPlayer, selected);
    Sequence all;
    auto const* const view = _battleMgr.FindCardView(card);
    // A card without a view counts as not set.
    bool const isSet = view && _battleMgr.SideView(isPlayer).PlayQueueView().IsCardInQueue(*view);
    if ((isPlayer || _battleMgr.IsAdminWatch()) && !isSet)  // for the local player a touch has put it there already
        all.Add(InitSetCard(card, isPlayer,
                            {.isSelect = !selected.Empty() || !operation.ChoiceIds.empty(),
                             .isRecovery = true,
                             .registerDirectlyToVfxManager = true}));
    all.Add(PlayCard(card, isPlayer, selected, operation.ChoiceIds));
    return all;
}

// Stores names instead of cards, so a listener can keep or send the operation. Attack and the end
// of a turn raise OnOperate themselves, as their data has another shape.
void OperateMgr::Tell(OperationType type, const Card& card, const CardList& selected, const Ids& choiceIds) const {
    if (!OnOperate) return;
    Operation operation{.Type = type, .Card = NameOf(card), .ChoiceIds = choiceIds};
    for (auto const& target : selected) operation.Selected.push_back(NameOf(target));
    OnOperate(operation);
}

// The event is raised even if the battle isn't shown; everything after it concerns only the view.
Vfx OperateMgr::InitSetCard(Card& card, bool isPlayer, SetCardOptions options) {
    OnBeforeSetCard(card);
    if (!_battleMgr.SideView(isPlayer).IsReady()) return {};  // the battle isn't shown
    auto& queue = _battleMgr.SideView(isPlayer).PlayQueueView();
    auto& view = _battleMgr.CardView(card);
    bool const isWatched = _battleMgr.IsAdminWatch();
    // A hidden opponent's card just joins the queue, without the events and pauses below.
    if (!isPlayer && !isWatched) return queue.AddCardToViewVfx(view, card.IsSpell() && !options.isRecovery, false);

    // For a card played in another form, the caller says that targets are needed, because the
    // card's own skills don't tell.
    bool const hasTargets = options.isAccelerateSelect || CheckWhenPlaySelectTargetSkillCondition(card.Skills());
    _battleMgr.PlayNow(_battleMgr.VfxCreator(card).StopSpellCharge(card));
    // Nothing is left to choose if the choices come from a record, and nothing can be chosen yet
    // while the player still decides between playing and fusing.
    bool const mustChoose = hasTargets && !options.isRecovery && !options.isFusionWait;
    Vfx queued = queue.AddCardToViewVfx(view, mustChoose, isWatched && hasTargets);
    bool const isShownAtOnce = options.registerDirectlyToVfxManager;
    // The exchange leaves an empty effect behind, so the line that adds it below doesn't show the
    // card a second time.
    if (isShownAtOnce) _battleMgr.PlayNow(std::exchange(queued, {}));
    Sequence all;
    // Raised here when a choice follows. If cards are then selected, PlayCard raises
    // OnPlayerBattleCardSelect instead, so this event isn't repeated.
    if (isPlayer && options.isSelect) all.Add(SideBySide(OnPlayerSetCard()));
    bool const isChoiceNext = options.isSelect || options.isAccelerateSelect || options.isFusionWait;
    // The half second applies only to the watched other side, when the card is already shown and
    // no choice would hold it there anyway.
    if (!isPlayer && isShownAtOnce && !isChoiceNext) all.Add(WaitVfx::Create(0.5f));  // spectators see the card first
    all.Add(std::move(queued));
    return all;
}

// The player's hooks are called before the rules change, but their effects are placed after those
// of the card.
Vfx OperateMgr::PlayCard(Card& card, bool isPlayer, const CardList& selectCards, const Ids& selectChoiceId) {
    auto& side = _battleMgr.GetBattle().GetBattlePlayer(isPlayer);
    Vfx hooks;
    if (isPlayer) hooks = SideBySide(selectCards.Empty() ? OnPlayerSetCard() : OnPlayerBattleCardSelect());
    OnSetCard(card);
    Tell(OperationType::PLAY, card, selectCards, selectChoiceId);
    Sequence all = ActionProcessor(side).PlayCard(card, selectCards, selectChoiceId);
    // Built after the card has been played, because playing it can change what the rest of the
    // hand costs.
    all.Add(_battleMgr.VfxCreator(side).CreateUpdateHandCardsCost(side));
    all.Add(std::move(hooks));
    all.Add(UpdatePulse());
    OnOperated(isPlayer);
    return all;
}

Vfx OperateMgr::Attack(Card& attackCard, Card& targetCard, bool isPlayer) {
    // An attack can arrive after the deciding blow. It then raises no event and changes nothing.
    if (_battleMgr.GetBattle().IsBattleEnd()) return {};
    OnOperate({.Type = OperationType::ATTACK, .Card = NameOf(attackCard), .Target = NameOf(targetCard)});
    Sequence all;
    auto *initiator = _battleMgr.FindCardView(attackCard), *aimedAt = _battleMgr.FindCardView(targetCard);
    // The rules choose this attacker's target at random, so the pair that the player chose stops floating.
    if (attackCard.SkillApplyInformation.Has(Ability::RandomAttack) && initiator && aimedAt)
        _battleMgr.SideView(isPlayer).AttackSelectControl().ForgetPair(*initiator, *aimedAt);
    all.Add(ActionProcessor(_battleMgr.GetBattle().GetBattlePlayer(isPlayer)).Attack(attackCard, targetCard));
    // Both events see the battle after the attack; the second is raised for either side.
    if (isPlayer) all.Add(OnPlayerAttack(attackCard, targetCard));
    all.Add(OnAttackAfter(attackCard, targetCard));
    OnOperated(isPlayer);
    return all;
}

// Here the player's hooks are called after the rules have changed, unlike in PlayCard. Evolving
// raises OnPlayerEvolve in any case, and OnPlayerBattleCardSelect in addition if there were
// targets, with both sets of effects side by side.
Vfx OperateMgr::EvolutionCard(Card& card, bool isPlayer, const CardList& selectCards, const Ids& selectChoiceId) {
    Tell(OperationType::EVOLVE, card, selectCards, selectChoiceId);
    Sequence all =
        ActionProcessor(_battleMgr.GetBattle().GetBattlePlayer(isPlayer)).Evolution(card, selectCards, selectChoiceId);
    if (isPlayer) {
        Parallel hooks = SideBySide(OnPlayerEvolve());
        if (!selectCards.Empty()) hooks.Add(SideBySide(OnPlayerBattleCardSelect()));
        all.Add(std::move(hooks));
    }
    OnOperated(isPlayer);
    return all;
}
// Follows the order of EvolutionCard, with the ingredients as the selected cards.
Vfx OperateMgr::FusionCard(Card& card, bool isPlayer, const CardList& selectCards) {
    Tell(OperationType::FUSION, card, selectCards, {});
    Sequence all = ActionProcessor(_battleMgr.GetBattle().GetBattlePlayer(isPlayer)).Fusion(card, selectCards);
    if (isPlayer) {
        Parallel hooks = SideBySide(OnPlayerFusion());
        if (!selectCards.Empty()) hooks.Add(SideBySide(OnPlayerBattleCardSelect()));
        all.Add(std::move(hooks));
    }
    all.Add(UpdatePulse());
    // Done as an effect at the end of the sequence, so that spectators see the ingredients marked
    // until the fusion has been shown.
    if (_battleMgr.GetBattle().IsWatchBattle)
        all.Add(InstantVfx::Create([&side = _battleMgr.SideView(isPlayer)] { side.ClearSelectCardList(); }));
    OnOperated(isPlayer);
    return all;
}
}  // namespace battle
