/*
 * Builds the field on which the AI tries its moves, out of the running battle. An AIFieldState
 * first builds a past field for cards that already left play, then the current field, which only
 * points to the past one. BuildFromBattle reads the counters, then the cards, then gives the cards
 * their tags, and at the end takes over what only a previous field knows. The default values come
 * last, because they need the finished lists, tags and play pattern. The cards made here live in
 * the arena of the field that makes them, so a card of another field has to go through CopyCard.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/moves/damage.h"

namespace battle::ai {
// ---- cemetery
void AIVirtualCemetery::ResetAllCemetery() {
    // Drops what pseudo necromances and simulated additions did to the counts of both sides, by
    // going back to the last committed numbers.
    std::copy(std::begin(OriginalCemetery), std::end(OriginalCemetery), CurrentCemetery);
}
// With 5 original and 7 current cards and a count of 4, a real necromance leaves 3 in both counts,
// while a pseudo one leaves 5 original and 3 current, so ResetAllCemetery can undo it.
void AIVirtualCemetery::ExecuteNecromance(int count, bool isAlly, bool isPseudo) {
    // Too few cards means no necromance at all, not a partial one, so the count can't become
    // negative here.
    if (CurrentCemetery[isAlly] < count) return;
    CurrentCemetery[isAlly] -= count;
    if (!isPseudo) OriginalCemetery[isAlly] = CurrentCemetery[isAlly];
}

// ---- cards
AIVirtualCard& AIVirtualField::MakeCard(BattleCardBase& real, AIVirtualCardKind kind) {
    using enum AIVirtualCardKind;
    auto& card = Arena::MakeBeside<AIVirtualCard>(this);
    card.Kind = kind;
    bool const isWhole = kind == Full || kind == Deck || kind == Summoned;
    // The battle is asked for the side only for whole cards. For the other kinds the kind decides:
    // an EnemyHand card is the enemy's, and a Discarded one is the AI's, because BuildPast reads
    // only the AI's discards.
    card.IsAlly = isWhole ? AI->IsAllyCard(real) : kind != EnemyHand;
    card.IsInHand = kind == EnemyHand;
    card.InitializeFromBattleCardBase(real);
    if (isWhole) card.InitializeAIParameter();
    return card;
}
AIVirtualCard& AIVirtualField::CopyCard(const AIVirtualCard& source) {
    // Within one arena the copy constructor is enough, since nothing has to be moved to other
    // memory.
    if (Arena::Same(this, &source)) return Arena::MakeBeside<AIVirtualCard>(this, source);
    auto& card = Arena::MakeBeside<AIVirtualCard>(this);
    // Copies the bytes, then replaces everything that refers to the other field.
    std::memcpy(static_cast<void*>(&card), &source, sizeof card);
    // The copied bytes still describe a list in the other arena. Constructing a new list over them
    // without reading them makes the assignment start from an empty list that belongs to this
    // card. A new member that refers to arena memory needs the same treatment here.
    auto const again = [&](auto& list, auto const& original) {
        ::new (&list) std::remove_reference_t<decltype(list)>;
        list = original;
    };
    ::new (&card.Tags) AITagCollectionContainer;
    card.Tags.CopyFrom(source.Tags, *this);
    again(card.BarrierInfoCollection.List, source.BarrierInfoCollection.List);
    again(card.FixedCosts, source.FixedCosts);
    again(card.BuffRecorderCollection, source.BuffRecorderCollection);
    again(card._giveSneakTagList, source._giveSneakTagList);
    again(card._getOnCardList, source._getOnCardList);
    again(card.ChildrenIndexList, source.ChildrenIndexList);
    ::new (&card.FusionIngredients) Vec<AIFusionIngredient>;
    // Fused and transformed cards are copied with this same method, so the recursion follows the
    // whole chain. It ends because a card without such links copies nothing further.
    for (auto const& fused : source.FusionIngredients) card.FusionIngredients.Add(CopyCard(*fused.Card), fused.Turn);
    ::new (&card.OtherEvolveParameter) Link<AIVirtualCardParameter>;
    if (source.OtherEvolveParameter)
        card.OtherEvolveParameter = Arena::MakeBeside<AIVirtualCardParameter>(this, *source.OtherEvolveParameter);
    ::new (&card.BeforeTransformCard) Link<AIVirtualCard>;
    if (source.BeforeTransformCard) card.BeforeTransformCard = CopyCard(*source.BeforeTransformCard);
    ::new (&card.BeforeTransformedCardForSimulation) Link<AIVirtualCard>;
    if (source.BeforeTransformedCardForSimulation)
        card.BeforeTransformedCardForSimulation = CopyCard(*source.BeforeTransformedCardForSimulation);
    return card;
}
int AIVirtualField::GetReferenceId(int originalId) const {  // all versions of a card share one entry
    auto const& table = AI->StyleQuery.ReferenceIdTable;
    // The last digit tells the versions apart, so it is cut off: 1234567 looks up 1234560. An id
    // without an entry gives -1.
    auto const found = table.find(originalId / 10 * 10);
    return found == table.end() ? -1 : found->second;
}

// ---- building
static void ReadSides(AIVirtualField& f) {
    auto& me = *f.AI->ALLY;
    auto& foe = *f.AI->OPPONENT;
    f.AllyAddDamageFromAll = me.AddDamageByClassUseCard("unit");
    f.EnemyAddDamageFromAll = foe.AddDamageByClassUseCard("unit");
    f.VirtualCemetery.OriginalCemetery[true] = f.VirtualCemetery.CurrentCemetery[true] = me.CemeteryList.Count();
    f.VirtualCemetery.OriginalCemetery[false] = f.VirtualCemetery.CurrentCemetery[false] = foe.CemeteryList.Count();
    f.AllyDeckCount = me.DeckCardList.Count();
    f.OpponentDeckCount = foe.DeckCardList.Count();
    f.AllyRallyCount = me.RallyCount;
    f.EnemyRallyCount = foe.RallyCount;
    // This and the bounce counts below are added up, so they are right only on a new field, where
    // they start at 0.
    for (auto const& damage : GetSpecificTurnDamageValueList(me.Class(), {TurnPlayerInfo::Player::Op, false, 0}))
        f.JustBeforeTurnLeaderDamage += damage.Value;
    f.AllyEvolutionCount = me.CurrentEpCount;
    f.EnemyEvolutionCount = foe.CurrentEpCount;
    f.AllyPp = me.Pp;
    f.AllyPpTotal = me.PpTotal;
    f.EnemyPp = foe.Pp;
    f.EnemyPpTotal = foe.PpTotal;
    f.UsedEpCount = me.UsedEpCount;
    f.UsedPpCount = me.GameUsedPpCount;
    f.TurnDrawCount = me.TurnDrawCards.Count();
    f.GameDrawCount = me.GameDrawCards.Count();
    for (auto const* side : {&me, &foe}) {
        f.GameBounceCount += side->GameReturnedCards.Count();
        // The comparison adds 1 or 0. The cards of both sides are compared with the AI's own turn
        // number.
        for (auto const& returned : side->GameReturnedCards) f.TurnBounceCount += returned.Turn == me.Turn;
    }
    f.AllyGameResonanceStartCount = me.GameResonanceStartCount;
    f.AllyTurnResonanceStartCount = me.TurnResonanceStartCount;
    f.EnemyGameResonanceStartCount = foe.GameResonanceStartCount;
    f.EnemyTurnResonanceStartCount = foe.TurnResonanceStartCount;
    f.AllyGameUsedStackCount = me.GameUsedWhiteRitualCount;
    f.EnemyGameUsedStackCount = foe.GameUsedWhiteRitualCount;
    // Each player has a turn number, and the one whose turn it is now counts.
    f.CurrentTurnCount = me.IsSelfTurn ? me.Turn : foe.Turn;
    f.AllyCardTotalNum = me.cardTotalNum;
    f.EnemyCardTotalNum = foe.cardTotalNum;
    f.IsLeftTurnEvol = me.NowTurnEvol;
    f.IsExceededWaitEvolveTurn = me.EvolveWaitTurnCount < 1;
}
static void ReadCards(AIVirtualField& f) {  // the order of the lists is part of the rules
    auto& me = *f.AI->ALLY;
    auto& foe = *f.AI->OPPONENT;
    // Leaders, the AI's hand, its cards in play, then the enemy's: the same order that
    // CardListsForReference::PutInOrder restores later.
    f.AllyClass = f.MakeCard(me.Class());
    f.CardListSet.AddAllyClass(*f.AllyClass);
    f.EnemyClass = f.MakeCard(foe.Class());
    f.CardListSet.AddEnemyClass(*f.EnemyClass);
    for (auto& real : me.HandCardList) {
        auto& card = f.MakeCard(real);
        f.AllyHandCards.Add(card);
        f.CardListSet.AddHandCard(card);
    }
    // The enemy's hand stays out of CardListSet, so a loop over AllReferableCards misses it and
    // has to be followed by one over EnemyHandCards.
    for (auto& real : foe.HandCardList) f.EnemyHandCards.Add(f.MakeCard(real, AIVirtualCardKind::EnemyHand));
    for (bool const isAlly : {true, false})
        for (auto& real : (isAlly ? me : foe).InPlayCards()) {
            auto& card = f.MakeCard(real);
            f.InplayCards(isAlly).Add(card);
            f.CardListSet.AddInplayCard(card);
        }
}
static AIVirtualCard* FindTwin(const AICards& among, const AIVirtualCard& card) {
    // The index is compared together with the side, so equal indices on the two sides aren't mixed
    // up.
    for (auto& other : among)
        if (other.CardIndex == card.CardIndex && other.IsAlly == card.IsAlly) return &other;
    return nullptr;
}
static void TakeOver(AIVirtualField& f, AIVirtualField& previous) {
    f.HealRecorderCollection.List = previous.HealRecorderCollection.List;
    // A ban names its owner by a card of the old field, so it is added again with the matching
    // card of this one. It ends here if the owner is no longer in play or is dead.
    for (auto const& ban : previous.CannotPlayInformationList)
        if (auto* owner = FindTwin(f.CardListSet.BothClassAndInplayCards, *ban.Owner); owner && !owner->IsDead)
            f.CannotPlayInformationList.Add(*owner, ban.Filters);
    f.TagPreprocessContainer.TakeOver(previous.TagPreprocessContainer, previous, f);
    // Cards that entered play since the previous field have no twin and keep what the battle gave
    // them.
    for (auto& card : f.CardListSet.BothClassAndInplayCards)
        if (auto const* old = FindTwin(previous.CardListSet.BothClassAndInplayCards, card)) {
            card.BarrierInfoCollection.List = old->BarrierInfoCollection.List;
            TakeOverChangeInplayTags(card, *old);
            card.SetOtherEvolveParameterFrom(*old);
        }
}
void AIVirtualField::BuildFromBattle(const PlayPtn& bestPlayPtn, AIVirtualField* previous) {
    BestPlayPtn = bestPlayPtn.IsNone() ? PlayPtn() : bestPlayPtn;
    ReadSides(*this);
    ReadCards(*this);
    auto const tag = [&](AIVirtualCard& card) {
        card.InitializeTags(AI->ParamQuery, &AI->AttachedTagCollection, &AI->RemovedTagCollection);
        CardListSet.TagClassification(card);
    };
    // Loops over a copy of the list, so tagging doesn't depend on the list staying as it is. The
    // cards are classified again here because their tags are set only now.
    for (auto& card : AICardList(CardListSet.AllReferableCards)) tag(card);
    for (auto& card : EnemyHandCards) tag(card);
    if (previous) TakeOver(*this, *previous);
    // ReadCards added the cards in the proper order already, so the changes it counted don't call
    // for a new sorting.
    CardListSet.ChangesSinceOrder = 0;

    TokenIndex = -1;  // real cards count up from 0
    SkillActivateCountRecorder.List = AI->Records().SkillActivateRecorder.List;
}

void AIVirtualField::BuildPast() {
    ReadSides(*this);  // because cards of the past field answer questions, too
    AllyClass = MakeCard(AI->ALLY->Class());
    EnemyClass = MakeCard(AI->OPPONENT->Class());
    // Only destroyed cards go through this and get tags. The other cards of the past field are
    // made without this step.
    auto const tagged = [&](BattleCardBase& real) -> AIVirtualCard& {
        auto& card = MakeCard(real);
        card.InitializeTags(AI->ParamQuery, &AI->AttachedTagCollection, &AI->RemovedTagCollection);
        return card;
    };
    auto const addAll = [&](AICards& list, auto const& reals, AIVirtualCardKind kind = AIVirtualCardKind::Full) {
        for (auto& real : reals) list.Add(MakeCard(real, kind));
    };
    for (bool const isAlly : {true, false}) {
        auto& side = BattlePlayer(isAlly);
        for (auto& real : AI->ParamQuery.GetBrokenAll(side.Class())) {
            // The turn number alone isn't enough, so it is also compared whose turn it was.
            // AddDestroyedCard uses the result just for the AI's cards.
            bool const isThisTurn = real.IsDead() && !real.IsNull() && real.DestroyedTurn == AI->Seen->CurrentTurn() &&
                                    real.IsDestroySelfTurn == side.IsPlayer;
            CardListSet.AddDestroyedCard(tagged(real), isThisTurn);
        }
        for (auto& real : side.GameLeftCards) CardListSet.AddLeftCard(MakeCard(real));
        for (auto& real : side.GameBurialRiteCards) CardListSet.AddBurialCard(MakeCard(real));
        // Leaders are left out because AddBanishedCard would log an error for them.
        for (auto& real : side.BanishList)
            if (!real.IsClass()) CardListSet.AddBanishedCard(MakeCard(real));
        addAll(HandAddedCards[isAlly][false], side.TurnDrawCards);
        // The list for the whole game holds the drawn cards first and the drawn tokens after them.
        addAll(HandAddedCards[isAlly][true], side.GameDrawCards);
        addAll(HandAddedCards[isAlly][true], side.GameDrawTokenCards);
        addAll(SimulatePlayedCardContainer.Turn[isAlly], side.TurnPlayCards);
        addAll(SimulatePlayedCardContainer.Game[isAlly], side.GamePlayCards);
        // A card summoned this turn is one object in two lists, the one for the game and the one
        // for the turn. Entries without a card are skipped.
        for (auto const& summoned : side.GameSummonCards) {
            if (!summoned.Card) continue;
            auto& card = MakeCard(*summoned.Card, AIVirtualCardKind::Summoned);
            SummonedCards[isAlly][true].Add(card);
            if (summoned.Turn == AI->Seen->CurrentTurn() && summoned.IsSelfTurn == AI->Seen->BattlePlayer->IsSelfTurn)
                SummonedCards[isAlly][false].Add(card);
        }
        for (auto const& played : side.GameEnhancePlayCards)
            if (played.Card) GameEnhancePlayCards[isAlly].Add(MakeCard(*played.Card));
        addAll(DeckCards[isAlly], side.DeckCardList, AIVirtualCardKind::Deck);
    }
    addAll(AllyGameFusedCards, AI->ALLY->FusionIngredientList);
    addAll(DiscardedCards, AI->ALLY->DiscardedCardList, AIVirtualCardKind::Discarded);
}

void AIVirtualField::InitializeBothDefValue() {
    // Counts first and assigns afterwards, because a card may be referred to by one that comes
    // later in the list. If two cards name id 500, each card in play with base id 500 gets a
    // ReferringSelfCount of 2.
    std::unordered_map<int, int> referred;
    for (auto& card : CardListSet.BothInplayCards) {
        card.UpdateValue(EmptyPlayPtn, true);
        // Keeps the value under an empty play pattern as the starting point, before simulated
        // moves change Value.
        card.DefaultValue = card.Value;
        if (!card.IsAlly && !card.IsDead && battle::ai::IsNoInstantAttack(card, BestPlayPtn)) IsNoInstantAttack = true;
        for (int const id : card.Tags.ReferringOtherInplayIds()) ++referred[id];
    }
    if (referred.empty()) return;
    for (auto& card : CardListSet.BothInplayCards)
        if (auto const found = referred.find(card.BaseId()); found != referred.end())
            card.ReferringSelfCount = std::int16_t(found->second);
}

// The field must be the first object in the arena, because operator* and AIVirtualField::Of find
// it there.
AIFieldState::AIFieldState(AIContext& ai) { arena_.Make<AIVirtualField>().AI = &ai; }
AIFieldState::AIFieldState(AIContext& ai, const PlayPtn& bestPlayPtn, AIVirtualField* previous) : AIFieldState(ai) {
    // This constructor leaves the Past of the past field null, so the chain ends after one step.
    past_.reset(new AIFieldState(ai));
    (*past_)->BuildPast();
    auto& field = **this;
    // A plain pointer is enough, because past_ keeps the target alive and copies of this state
    // share it. It is set before the build, so the past can already be reached during it.
    field.Past = &**past_;
    field.BuildFromBattle(bestPlayPtn, previous);
    field.InitializeBothDefValue();
}
}  // namespace battle::ai
