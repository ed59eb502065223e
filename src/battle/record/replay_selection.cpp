// How the recording player chose targets, forms and ingredients: the same screens open, light up and close.
#include <algorithm>

#include "battle/record/replay_sides.h"
#include "battle/rule_types.h"
#include "battle/show/battle_manager_base.h"

namespace battle {
static constexpr std::string_view ChooseACard = "Battle_0501";

static CardList Listed(const std::vector<Ptr<BattleCardBase>>& cards) {
    CardList all;
    for (auto const& card : cards) all.Add(*card);
    return all;
}
Vfx ReplayBattlePlayer::Show(std::function<void(IBattlePlayerView&)> act) const {
    return InstantVfx::Create([this, act = std::move(act)] { act(view_); });
}
void ReplayBattlePlayer::HideDetailOf(const Card& card, Sequence& all) const {
    if (card.IsInHand() && view_.IsDetailOpen(card)) all.Add(Show([](auto& view) { view.HideDetailPanel(); }));
}

// ---- targets
Vfx ReplayBattlePlayer::StartSelect(Card& acting, const CardList& selectable, bool isEvolve, const CardInfo& info) {
    Sequence all;
    if (!isEvolve) {
        HideDetailOf(acting, all);
        all.Add(Show([card = Ptr<Card>(acting)](auto& view) { view.HideHandCardInfo(*card); }));
        if (!_isTransformSelect) all.Add(view_.InitSetCard(acting, false, true));
    }
    all.Add(Show([](auto& view) {
        view.ShowAlert(ChooseACard);
        view.SetIsSelect(true);
    }));
    all.Add(StartShowSelect(acting, selectable, isEvolve, false, info));
    replay_.IsSelecting = true;
    replay_.ActCard = acting;
    replay_.IsEvolve = isEvolve;
    return all;
}
Vfx ReplayBattlePlayer::StartShowSelect(Card& acting, const CardList& selectable, bool isEvolve, bool isFusion,
                                        const CardInfo& info) {
    TouchLock const lock(Context());
    for (auto& card : side_.HandCardList)
        if (!selectable.Has(card)) view_.HideCanPlayEffect(card);
    if (acting.IsInHand()) view_.HideCardFromView(acting);
    view_.SetSelectCardList(selectable);
    bool const isHandSelect = !selectable.Empty() && selectable[0].IsInHand();
    auto started = [this, lock, card = Ptr<Card>(acting), isEvolve, info] {
        lock.End();
        replay_.ShowSideLog(*card, isEvolve, info);
    };
    Vfx display = view_.StartSkillSelect(acting, selectable, isHandSelect, isFusion, started);
    Parallel all =
        display ? std::move(display) : InstantVfx::Create(std::move(started));  // touch comes back in any case
    all.Add(Show([](auto& view) { view.UpdateHandCardsPlayability(true); }));
    all.Add(view_.HandUnfocus());
    all.Add(Context().Wait(1));
    return all;
}
Vfx ReplayBattlePlayer::Select(Card& acting, Card& selected, const CardList& selectable, bool isEvolve,
                               const CardInfo& info) {
    Sequence all = view_.BattleCardSelect(acting, {&selected});
    all.Add(Show([](auto& view) { view.ShowAlert(ChooseACard); }));
    all.Add(StartShowSelect(acting, selectable, isEvolve, false, info));
    return all;
}
Vfx ReplayBattlePlayer::CompleteSelect(Card& acting, Card& selected, bool isEvolve) {
    if (_isTransformSelect && _transformChoiceCard)
        view_.SetupActingChoiceCardToBePlayedFromQueue(acting, *_transformChoiceCard);
    Sequence all = view_.BattleCardSelect(acting, {&selected});
    all.Add(Show([](auto& view) { view.SetIsSelect(false); }));
    if (!isEvolve) _isSelectComplete = true;
    view_.ClearSelectCardList();
    _isTransformSelect = replay_.IsSelecting = false;
    _transformChoiceCard = nullptr;
    return all;
}
Vfx ReplayBattlePlayer::CancelSelect(Card& acting, bool isEvolve, bool isTurnJump) {
    auto* cancelled = &acting;
    if (_isTransformSelect && _transformChoiceCard) {
        cancelled = _transformChoiceCard.Get();
        view_.SetCancelSkillChoiceTransformCards(acting, {cancelled});
    }
    Vfx all = CancelSelectVfx(*cancelled, isEvolve, isTurnJump);
    view_.ClearSelectCardList();
    _isTransformSelect = _isSelectComplete = replay_.IsSelecting = false;
    _transformChoiceCard = nullptr;
    return all;
}
Vfx ReplayBattlePlayer::CancelSelectVfx(Card& acting, bool isEvolve, bool isTurnJump) {
    bool const isInHand = acting.IsInHand();
    view_.CancelPlayCard(acting, isEvolve, isTurnJump);
    if (isInHand) view_.AttachCardView(acting);
    view_.StopShowSelect(acting, false, isTurnJump);
    Parallel back;
    if (isInHand) {
        back.Add(view_.StartHandEffect(acting));
        if (!isTurnJump) back.Add(view_.ShowHandCardInfo(acting));
    }
    Sequence all = Vfx(std::move(back));
    if (isInHand) all.Add(Show([](auto& view) { view.RearrangeHand(0.4f); }));
    all.Add(Show([](auto& view) { view.SetIsSelect(false); }));
    if (!isTurnJump) all.Add(replay_.ShowHandEffect());
    return all;
}

// ---- forms
Vfx ReplayBattlePlayer::StartChoice(Card& acting, const std::vector<CardInfo>& choices, bool isEvolve) {
    _choiceCards.clear();
    for (auto& card : replay_.CreateChoiceTokenCards(acting, choices)) _choiceCards.emplace_back(card);
    Sequence all = StartShowChoice(acting, isEvolve);
    all.Add(InstantVfx::Create([lock = TouchLock(Context())] { lock.End(); }));
    replay_.IsChoiceSelecting = true;
    replay_.ActCard = acting;
    replay_.IsEvolve = isEvolve;
    return all;
}
Vfx ReplayBattlePlayer::StartShowChoice(Card& acting, bool isEvolve) {
    auto const choices = Listed(_choiceCards);
    view_.SetSelectCardList(choices);
    Sequence hidden;
    bool const isInHand = acting.IsInHand();
    if (isInHand) {
        HideDetailOf(acting, hidden);
        view_.HideCardFromView(acting);
        hidden.Add(Show([card = Ptr<Card>(acting)](auto& view) { view.RemoveCardFromPlayQueue(*card); }));
    }
    Parallel all = Vfx(std::move(hidden));
    all.Add(view_.StartChoiceSelect(acting, choices, isInHand, isEvolve));
    all.Add(view_.HandUnfocus());
    return all;
}
Vfx ReplayBattlePlayer::SelectChoice(const std::vector<int>& indexes, bool hasSelectionSkill) {
    for (int const index : indexes) {
        if (unsigned(index) >= _choiceCards.size()) continue;
        auto const& card = _choiceCards[std::size_t(index)];
        _chosenCards.push_back(card);
        if (indexes.size() > 1) view_.ToggleChoiceButtonSprite(*card, true);
    }
    _isTransformSelect = hasSelectionSkill;
    return Context().Wait(indexes.size() > 1 ? 0.5f : 0);
}
Vfx ReplayBattlePlayer::CompleteChoice(Card& acting, bool hasSelectionSkill, bool isEvolve) {
    auto const choices = Listed(_choiceCards), chosen = Listed(_chosenCards);
    bool const isInHand = acting.IsInHand(), isTransform = HaveChoiceTransformSkill(acting.Skills());
    view_.HideHandCardInfo(acting);
    view_.StopChoiceEffects(choices);
    Parallel selected = view_.BattleCardSelect(acting, chosen);
    if (!isEvolve) _isSelectComplete = true;
    replay_.IsChoiceSelecting = false;

    Card* asksForTargets = nullptr;
    Parallel before;
    for (auto& card : chosen) {
        _transformChoiceCard = card;
        if (isTransform && hasSelectionSkill) {
            asksForTargets = &card;
        } else if (isTransform) {
            view_.MoveToChoice(acting, card);
        } else if (isInHand) {
            before.Add(
                Show([from = Ptr<Card>(acting), to = Ptr<Card>(card)](auto& view) { view.MoveToChoice(*from, *to); }));
            selected.Add(view_.InitSetCard(acting, true, false));
        }
    }
    auto others = choices;
    if (asksForTargets) others.Remove(*asksForTargets);
    // Their pictures may belong to another card of the hand.
    bool const isOnlyOne = !CardList(side_.HandCardList).CountOf([&](const Card& card) {
        return &card != &acting && card.CardId() == acting.CardId();
    });
    before.Add(view_.HideChoiceCards(acting, others, asksForTargets || !isOnlyOne));
    Sequence all = Vfx(std::move(before));
    if (asksForTargets) {
        view_.SetupChoiceCardForSkillTargetSelect(*asksForTargets);
        selected.Add(view_.InitSetCard(*asksForTargets, false, false));
    }
    all.Add(std::move(selected));
    view_.HideDetailPanel();
    _choiceCards.clear();
    _chosenCards.clear();
    view_.ClearSelectCardList();
    return all;
}
Vfx ReplayBattlePlayer::CancelChoice(Card& acting, bool isEvolve, bool isTurnJump) {
    auto const stop = [this] { view_.StopChoiceEffects(Listed(_choiceCards)); };
    auto const forget = [this] {
        _choiceCards.clear();
        view_.ClearSelectCardList();
    };
    Parallel all;
    if (isEvolve) {  // they go when their way back has been shown
        all.Add(InstantVfx::Create([this, stop, forget, card = Ptr<Card>(acting), isTurnJump] {
            stop();
            Context().PlayNow(CancelSelectVfx(*card, true, isTurnJump));
            view_.PlayCancelEvolveChoiceAnimation(Listed(_choiceCards));
            BattleManagerBase::Running().VfxMgr->RegisterSequentialVfx(InstantVfx::Create(forget));
        }));
    } else {
        view_.SetCancelSkillChoiceTransformCards(acting, Listed(_choiceCards));
        all.Add(InstantVfx::Create([stop, forget] {
            stop();
            forget();
        }));
        all.Add(CancelSelectVfx(acting, false, isTurnJump));
    }
    view_.HideDetailPanel();
    _chosenCards.clear();
    replay_.IsChoiceSelecting = false;
    return all;
}

// ---- fusions
Vfx ReplayBattlePlayer::StartFusion(Card& acting, const CardList& selectable, const CardInfo& info) {
    view_.HideHandCardInfo(acting);
    Context().PlayNow(view_.AddCardToPlayQueue(acting, true, true));
    Sequence all = Show([](auto& view) { view.ShowAlert(ChooseACard); });
    all.Add(StartShowSelect(acting, selectable, false, true, info));
    std::vector<Ptr<Card>> ingredients;
    for (auto& card : selectable) ingredients.emplace_back(card);
    all.Add(Show([card = Ptr<Card>(acting), ingredients](auto& view) {
        view.StartShowFusionUI(*card, Listed(ingredients));
        view.SetIsSelect(true);
    }));
    replay_.IsFusionSelecting = true;
    replay_.ActCard = acting;
    return all;
}
Vfx ReplayBattlePlayer::SelectFusion(int index, bool isActive) {
    return Show([index, isActive](auto& view) { view.SelectedFusionIngredientCard(index, isActive); });
}
Vfx ReplayBattlePlayer::CompleteFusion(Card& acting, const CardList& ingredients, const CardInfo& info) {
    TouchLock const lock(Context());
    Parallel fused = view_.RemoveFusionSelectedCardFromHand();
    fused.Add(Show([card = Ptr<Card>(acting)](auto& view) { view.StopShowSelect(*card, true, false); }));
    fused.Add(replay_.Fusion(acting, ingredients, info));
    Sequence all = Vfx(std::move(fused));
    all.Add(InstantVfx::Create([lock] { lock.End(); }));
    all.Add(Show([](auto& view) { view.SetIsSelect(false); }));
    view_.StopFusionUI();
    replay_.IsFusionSelecting = false;
    return all;
}
Vfx ReplayBattlePlayer::CancelFusion(Card& acting, bool isTurnJump) {
    Sequence all = CancelSelectVfx(acting, false, isTurnJump);
    all.Add(Show([card = Ptr<Card>(acting), isTurnJump](auto& view) {
        view.StopFusionUI();
        view.StopShowSelect(*card, false, isTurnJump);
        view.SetIsSelect(false);
    }));
    replay_.IsFusionSelecting = false;
    return all;
}
}  // namespace battle
