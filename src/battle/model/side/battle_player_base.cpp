// Finds and lists a side's cards.
#include "battle/model/side/battle_player_base.h"

#include "battle/model/battle.h"
#include "battle/model/card/battle_card_base.h"

namespace battle {
// IsFirst is told from the player's view. If it is false, the side with IsPlayer false went first,
// and the comparison gives true for that side.
bool BattlePlayerBase::IsGameFirst() const { return GetBattle().IsFirst == IsPlayer; }
// The bool adds 0 or 1: at Turn 4 the result is 4 while the side's own turn runs, and 5 once that
// turn has ended or the opponent's is on.
int BattlePlayerBase::NextOwnTurn() const { return Turn + (!IsSelfTurn || GetBattle().IsTurnEnd); }
bool BattlePlayerBase::IsShortageDeckWin() const { return Class().SkillApplyInformation.Has(Ability::ShortageDeckWin); }
// A side that wins by an empty deck doesn't count here, even if its leader has a skill for that
// timing.
bool BattlePlayerBase::IsChangeShortageDeck() const {
    return !IsShortageDeckWin() && Class().Skills().ReactsTo({Timing::OnWhenShortageDeck});
}
bool BattlePlayerBase::IsSkinEvolved() const {
    return GetBattle().IsEvolveSkin[IsPlayer] && CumulativeEvolutionCount > 0;
}
// Points aren't looked at, unlike in IsEvolve, but the waiting turns still apply. One unevolved
// card in play that can evolve for free is enough.
bool BattlePlayerBase::IsExceptionEvolve() const {
    if (!NowTurnEvol || EvolveWaitTurnCount > 0) return false;
    for (auto& card : InPlayCards())
        if (!card.IsEvolution && CheckNotConsumeEpCard(card)) return true;
    return false;
}

// The first match in this order of zones wins, and the result is null if there is none.
// DeckSkillCardList isn't searched.
BattleCardBase* BattlePlayerBase::Find(int index) const {
    for (auto* zone : {&ClassAndInPlayCardList, &HandCardList, &DeckCardList, &CemeteryList, &NecromanceZoneList,
                       &BanishList, &FusionIngredientList, &GetOnList, &UniteList, &ReservedCardList, &BlackHole})
        if (auto* card = zone->Find(index)) return card;
    return nullptr;
}
// The result is a copy, so callers may move cards between zones while they loop over it.
CardList BattlePlayerBase::InPlayCards() const {
    CardList all = ClassAndInPlayCardList;
    all.Keep([](const BattleCardBase& card) { return !card.IsClass(); });
    return all;
}
CardList BattlePlayerBase::AllCards() const {
    CardList all = HandCardList;
    all.AddAll(ClassAndInPlayCardList);
    all.AddAll(DeckCardList);
    return all;
}
CardList BattlePlayerBase::AllCardsWithCemeteryAndBanish() const {
    auto all = AllCards();
    for (auto* zone : {&CemeteryList, &NecromanceZoneList, &BanishList}) all.AddAll(*zone);
    return all;
}
// Builds on the two lists above, so a zone added to AllCards shows up here too.
CardList BattlePlayerBase::AllCardsWithSkillIngredient() const {
    auto all = AllCardsWithCemeteryAndBanish();
    for (auto* zone : {&FusionIngredientList, &GetOnList, &UniteList, &ReservedCardList, &BlackHole}) all.AddAll(*zone);
    return all;
}

void BattlePlayerBase::ClearBattleCount() {
    // The fold clears lists of different types in one call.
    auto const clear = [](auto&... lists) { (lists.Clear(), ...); };
    clear(CemeteryList, PredictionCemeteryRandomCards, PredictionDamageRandomCards, PredictionBanishRandomCards,
          BanishList, NecromanceZoneList, UniteList, GetOnList, BlackHole);
    clear(ReturnList, HealingCards, LastTargetCardsList, SkillSummonedCards, SummonedCards, EvolvedCards,
          DestroyedWhenDestroyCards, InHandCards, SkillDiscards, SkillBanishCards);
    DrewSkillCard = ReturnSkillCard = nullptr;
    clear(TurnPlayCards, TurnDrawCards, TurnDrawTokenCardsWithId, GamePlayCards, GameTurnPlayCards,
          GameEnhancePlayCards, GameCrystallizedPlayCards, OkCardInProcess, TurnDestroyCards, AddToDeckCardList,
          GameSummonCards, GameSummonMomentTribe, GamePlayMomentTribe, GameDrawCards, GameDrawTokenCards,
          GameAddUpdateDeckCards, GameQuickAttackCards, TurnBurialRiteCards, GameReanimatedCards, TurnWhenHealingCount,
          GameLeftCards, GameReturnedCards, GameSuperAeroLanceCards, TurnPlayCardCountInfo);
    // What isn't named in this method stays, for example FusionIngredientList, ReservedCardList,
    // UsedEpCount and CumulativeEvolutionCount. The last one decides IsSkinEvolved, so the skin
    // keeps its form. A new history has to be added here if it should be cleared too.
    TurnNecromanceCount = GameNecromanceCount = GameUsedPpCount = GameUsedWhiteRitualCount =
        LastInplayWhiteRitualStack = GameResonanceStartCount = TurnResonanceStartCount = RallyCount = DeckBanishCount =
            GameSkillDiscardCount = 0;
    clear(GameSkillReturnCardCountList, GameSkillDiscardCountList, GameSkillBuffCountList,
          GameSkillMetamorphoseCountList);
}
// Empties the zones that ClearBattleCount keeps, then calls it for the others. Turn, points and
// the link to the leader aren't touched.
void BattlePlayerBase::Clear() {
    for (auto* zone : {&HandCardList, &DeckCardList, &DeckSkillCardList, &ClassAndInPlayCardList}) zone->Clear();
    ClearBattleCount();
}
CardList BattlePlayerBase::GetLastTargetCardsList(int index) const {
    // The cast covers negative indexes with the same test: -1 becomes a huge number, which is
    // above the count, so the result is empty.
    return unsigned(index) < unsigned(LastTargetCardsList.Count()) ? CardList(LastTargetCardsList.At(index))
                                                                   : CardList();
}
}  // namespace battle
