// Replays recorded turns, draws, plays and evolutions.
#include "battle/record/replay_sides.h"

#include "battle/flow/action_processor.h"
#include "battle/model/battle_log.h"
#include "battle/model/card/card_creator.h"
#include "battle/moves/card_actions.h"
#include "battle/moves/card_movements.h"
#include "battle/moves/turn_flow.h"
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"

namespace battle {
// ---- default steps of IReplayBattle
void IReplayBattle::TurnStart(Side& side) { side.IsSelfTurn = true; }
VfxWithLoading IReplayBattle::DrawCard(Side& side, const CardList& drawn, const std::vector<CardInfo>&) {
    Parallel loading;
    for (auto& card : drawn) {
        loading.Add(LoadResource(card, false));
        side.DeckCardList.Remove(card);
        bool const isFull = IsHandFull(side);
        (isFull ? side.CemeteryList : side.HandCardList).Add(card);
    }
    return {std::move(loading), {}};
}
BattleCardBase& IReplayBattle::CreateTransformCard(Side& side, Card& played, int transformCardId, Sequence&, bool) {
    auto* card = CreateCard(side, transformCardId, played.Index);
    return card ? *card : played;
}

IBattleContext& ReplayBattleSide::Context() const { return *side_.GetBattle().context; }

// ---- turns. Points, draws and skills are separate records.
Vfx ReplayBattleSide::StartTurnControl() {
    if (side_.IsPlayer) {
        if (!_canNotTouchCardVfx) _canNotTouchCardVfx.emplace(Context());
        view_.ResetEmotionPlayCount();
        replay_.IsRightAfterMoveTurn = false;
    }
    ++side_.Turn;
    side_.IsEpEvolveThisTurn = false;
    Sequence all = TurnEvolveControl(side_);
    TurnStart();
    if (side_.IsPlayer)
        all.Add(InstantVfx::Create([this] {
            view_.EnableMenu();
            if (_canNotTouchCardVfx) _canNotTouchCardVfx->End();
            _canNotTouchCardVfx.reset();
        }));
    else
        all.Add(view_.CreateThinkingVfx());
    return all;
}
void ReplayBattleSide::TurnStart() {
    auto const setOnDraw = [&](bool isOnDraw) {
        if (side_.IsPlayer)
            for (auto& card : side_.HandCardList) card.IsOnDraw = isOnDraw;
    };
    setOnDraw(true);
    side_.Opponent().IsSelfTurn = false;
    replay_.TurnStart(side_);
    setOnDraw(false);
}

VfxWithLoading ReplayBattleSide::DrawCard(const CardList& drawn, const std::vector<CardInfo>& infos, bool isOpen,
                                          bool isSkipShuffle) {
    auto shown = replay_.DrawCard(side_, drawn, infos);
    Sequence main = std::move(shown.main);
    main.Add(Context().VfxCreator(side_).CreateCardDraw(side_, drawn, isOpen, isSkipShuffle));
    if (side_.IsPlayer) {
        std::vector<Ptr<BattleCardBase>> cards;
        for (auto& card : drawn) cards.emplace_back(card);
        main.Add(InstantVfx::Create([cards] {
            for (auto const& card : cards) card->IsOnDraw = false;
        }));
    }
    shown.main = std::move(main);
    return shown;
}

// ---- plays
// For cards that are played in another form. The screen shows the change to a cheaper form during the play, and other
// changes before it.
BattleCardBase& ReplayBattleSide::Transform(BattleCardBase& original, const Play& play, Sequence& all) {
    bool const isMutation = play.Type == TransformType::Accelerate || play.Type == TransformType::Crystallize;
    bool const isHiddenChoice = !side_.IsPlayer && play.Type == TransformType::Choice;
    Sequence change;
    auto& now = replay_.CreateTransformCard(side_, original, play.TransformCardId, change, isMutation);
    if (&now == &original) return now;  // unknown card
    auto* before = &original;
    if (isHiddenChoice)  // shows the real card instead of the hidden one in the hand
        if (auto* known = CreateCard(side_, play.Info.Id, play.Info.Index)) before = known;
    now.TransformInfo = {*before, play.Type};
    if (isMutation)
        all.Add(std::move(change));
    else
        Context().PlayNow(std::move(change));
    if (int const at = side_.HandCardList.IndexOf(original); at != -1) side_.HandCardList.Replace(at, now);
    all.Add(replay_.SetupTransformCard(now, original, isMutation, !side_.IsPlayer));
    return now;
}

Vfx ReplayBattleSide::PlayCard(BattleCardBase& handCard, const Play& play) {
    if (!side_.HandCardList.Has(handCard)) {
        Context().Trace("the record plays card " + GetName(handCard) + ", which is not in the hand");
        return {};
    }
    Sequence all;
    auto* card = &handCard;
    if (side_.IsPlayer) {
        Context().PlayNow(view_.StopSpellCharge(*card));
        if (view_.IsDetailOpen(*card)) all.Add(InstantVfx::Create([this] { view_.HideDetailPanel(); }));
        all.Add(
            view_.AddCardToPlayQueue(*card, false, false));  // it may already be there since its targets were chosen
        view_.HideHandCardInfo(*card);
        view_.HideCanPlayEffect(*card);
    } else {
        view_.HideHandCardInfo(*card);
        all.Add(
            InstantVfx::Create([this, card = Ptr<BattleCardBase>(*card)] { view_.RemoveCardFromView(*card, 0.3f); }));
        view_.UpdateParameterView(*card, play.Cost);
        all.Add(view_.AddCardToPlayQueue(*card, card->IsSpell(), false));
    }
    if (play.TransformCardId != -1) card = &Transform(*card, play, all);
    if (side_.IsPlayer) view_.RemoveCardFromView(*card, 0.3f);

    Parallel paid = UsePp(side_, play.Cost);
    if (card->IsUnit() || card->IsField()) HandCardToField(*card);
    Context().Log().AddLogPlay(*card);
    paid.Add(replay_.CreatePick(*card, play.Info));
    all.Add(std::move(paid));
    all.Add(card->SetUpInplay());
    if (side_.IsPlayer)
        all.Add(InstantVfx::Create([this] {
            if (side_.HandCardList.Empty()) Context().PlayNow(view_.HandUnfocus());
        }));
    if (card->IsSpell()) {
        RemoveSpellCardFromHand(*card);
        all.Add(AddSpellCardToCemetery(*card));
    }
    if (side_.IsPlayer) all.Add(UpdateHandCardsCost(side_));
    return all;
}

// ---- evolutions and revealed cards
void TakeEvolvedForm(BattleCardBase& card) {
    card.IsEvolution = true;
    card.IsEvolveSkills |= !card.EvolveSkills.Empty();
    card.Refold();
}
Vfx ReplayBattleSide::Evolve(BattleCardBase& card, bool isConsumeEp, int choiceEvolutionId, const CardInfo& info,
                             const std::vector<CardInfo>& hand) {
    int const becomes = choiceEvolutionId > 0 ? choiceEvolutionId : info.Id;  // some cards evolve into another card
    if (becomes > 0 && becomes != card.CardId() && UpdateBuildInfoAndSkillCollection(card, becomes))
        Context().View(card).InitializeVoiceInfo(card.CardId());
    if (isConsumeEp) --side_.CurrentEpCount;
    ++side_.CumulativeEvolutionCount;
    Sequence all;
    if (side_.IsPlayer) all.Add(replay_.UpdateHandEffect(side_.HandCardList, hand, true));
    all.Add(AllSkillEffectStop(card, {.isEvolve = true}));
    TakeEvolvedForm(card);
    side_.IsEpEvolveThisTurn = true;
    all.Add(Context().VfxCreator(card).CreateEvolve(card, false, !isConsumeEp));
    all.Add(replay_.UpdateAllSkillEffect(card, info));
    all.Add(AllSkillEffectRestart(card));
    card.AttackableOnReplay = info.Attackable;
    card.IsCantAttackClassOnReplay = info.IsCantAttackClass;
    all.Add(QuickVfx(card, true, info.IsCantAttackClass));
    if (side_.IsPlayer) all.Add(replay_.UpdateHandEffect(side_.HandCardList, hand, false));
    return all;
}
Vfx ReplayBattleSide::OpenCard(BattleCardBase& card, int cost, bool isLastOfDraw) {
    if (!side_.IsPlayer) view_.UpdateParameterView(card, cost);
    if (isLastOfDraw) card.LastDrawOpenCard = card;
    return Context().VfxCreator(card).CreateOpenCard(card);
}
}  // namespace battle
