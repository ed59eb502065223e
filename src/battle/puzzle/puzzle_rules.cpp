/*
 * Turns a running battle into a puzzle, checks the puzzle's win condition and writes the board as
 * text. The old board is removed and both leaders are reset before any new card appears. Cards in
 * play are then really played, so that their skills take hold, and hands, decks and counters are
 * filled last, which overwrites what those skills did to the points and the cemetery. Only then
 * does the player's turn start.
 */
#include "battle/puzzle/puzzle_rules.h"

#include <algorithm>

#include "battle/flow/battle_flow.h"
#include "battle/model/card/card_creator.h"
#include "battle/moves/card_movements.h"
#include "battle/moves/copying_skills.h"
#include "battle/moves/drawing.h"
#include "battle/moves/leaving_play.h"
#include "battle/moves/turn_flow.h"
#include "battle/rule_types.h"
#include "battle/skill/filters/skill_filters.h"
#include "battle/skill/run/skill_triggers.h"

namespace battle {
using Board = quivel::PuzzleBattleMasterData;
static constexpr int MaxLeaderLife = 20, DeckFiller = 100011040;

// ---- removing the old board
static Vfx ClearInPlayAndHand(BattlePlayerBase& side) {
    // The cards leave the lists at once. Only the effects that stop their display are collected,
    // for the caller to play later.
    Parallel all;
    for (auto& card : side.InPlayCards()) {
        all.Add(AllSkillEffectStop(card));
        side.ClassAndInPlayCardList.Remove(card);
    }
    for (auto& card : side.HandCardList) all.Add(AllSkillEffectStop(card));
    side.HandCardList.Clear();
    return all;
}
// Clears a side's history and all its pending events.
static void ForgetPast(BattlePlayerBase& side) {
    side.ClearBattleCount();
    // Calls Clear on each argument, so lists and events of different types can share one call.
    auto const clear = [](auto&... lists) { (lists.Clear(), ...); };
    clear(side.DeckCardList, side.DeckSkillCardList, side.FusionIngredientList, side.ReservedCardList);
    clear(side.SelfDiscardList, side.DiscardedCardList, side.GameBurialRiteCards, side.GameInplayMetamorphoseCards,
          side.TurnStartLifeList, side.TurnEvolveCardCountInfo, side.BonusConditionList);
    clear(side.OnTurnStartBeforeDraw, side.OnTurnStartSkillAfter, side.OnTurnEnd, side.OnTurnEndSkillAfter,
          side.OnAfterSummonCardEvent, side.OnEndOneSkillProcess, side.StartBattleHandCard, side.StopBattleHandCard);
    side.CardOnPlay = nullptr;
    side.UsedEpCount = side.CumulativeEvolutionCount = side.extraTurnCount = side.EvolveWaitTurnCount = side.Turn = 0;
    side.IsShortageDeck = side.IsShortageDeckLose = side.IsEpEvolveThisTurn = false;
    side.NowTurnEvol = true;
}
// The leader loses the skills that it got. IsSkillLost stays as it was.
static void RestoreLeader(BattlePlayerBase& side, int life) {
    // LoseSkill is played at once, so its changes are complete before the fields below are reset.
    // The modifiers go before the life is set, or they would still count towards it.
    auto& leader = static_cast<ClassBattleCardBase&>(side.Class());
    bool const isSkillLost = leader.IsSkillLost;
    side.GetBattle().context->PlayNow(LoseSkill(leader, nullptr, nullptr));
    leader.IsSkillLost = isSkillLost;
    leader.AttackableCount = 0;
    leader.DamagedCounter = {};
    ForceDeprive(leader, Ability::ForceWrath);
    ResetFlagCardAsDestroyed(leader);
    leader.DeathTypeInfo = {};
    leader.BuffInfoList.Clear();
    for (auto* event : {&leader.OnDamageAfter, &leader.OnGiveDamage, &leader.OnReflectionAfter}) event->Clear();
    for (auto* event : {&leader.OnAfterAddDamage, &leader.OnResetCardParameter, &leader.OnTurnStart}) event->Clear();
    ClearParameterModifier(leader);
    leader.SkillApplyInformation.LifeModifierList.Clear();
    // A puzzle can start below the usual maximum, which is shown as damage. A life of 12 gives a
    // maximum of 20 and a damage of 8. A life of 30 raises the maximum to 30 and needs no damage.
    leader._baseMaxLife = std::max(MaxLeaderLife, life);
    leader.Refold();
    if (life < MaxLeaderLife)
        leader.AddLifeModifier(side.GetBattle().Make<DamageCardParameterModifier>(
            TurnAndIntValue{MaxLeaderLife - life, TurnAndIntValue::NONE_TURN, false}));
    CardList const only{&leader};
    side.ClassAndInPlayCardList.Assign(only);
}

// ---- the new board
// Plays the card from the hand with all its skills, but without showing it.
static void FieldGenSetCard(BattlePlayerBase& side, const quivel::CardPrm& entry) {
    auto& battle = side.GetBattle();
    // The destructor puts the flag back on every way out, including the early return for a card
    // that can't be created.
    struct Unseen {
        bool& flag;
        bool before = std::exchange(flag, true);
        ~Unseen() { flag = before; }
    } const unseen{battle.IsRecovery};
    auto* card = CreateNextIndexCard(side, entry.Id);
    if (!card) return;
    side.HandCardList.Add(*card);
    Happened event;
    event.PlayedCard = event.SummonedCard = card;
    CardList const summoned{card};
    SkillProcessor queue(battle);
    // The card must be in the hand by now, since it's played from there. Its own skills are queued
    // before those that react to the change in play, and then the queue is run to its end.
    auto [shown, whenPlay] = PlayCard(*card, event, *card);
    queue.Register(std::move(whenPlay));
    StartSkillWhenChangeInplay(side, queue, {.inPlay = &summoned, .isSummon = false, .event = &event});
    queue.Process(side);
    // The evolution gets a queue of its own, after the first is finished, so its skills meet a
    // card that is completely in play.
    if (entry.IsEvolve) {
        SkillProcessor evolving(battle);
        card->Evolution(true, evolving, event);
        evolving.Process(side);
    }
    // -1 means that the puzzle doesn't set a count, so the card keeps its own.
    if (entry.ChantCount != -1) GiveChantCount(*card, battle.Make<ICardChantCountModifier>(entry.ChantCount, true));
    battle.context->PlayNow(battle.context->View(*card).InitializeBattleCardIcon(*card));
}
// Runs after all cards in play are set up. The points are set again here, because skills may have
// changed them in the meantime.
static void LayOutSide(BattlePlayerBase& side, const Board::Side& told) {
    auto const addToDeck = [&](int id) {
        if (auto* card = CreateNextIndexCard(side, id)) AddToDeck(side, *card, {.isReported = false});
    };
    for (int const id : told.Hand)
        if (auto* card = CreateNextIndexCard(side, id)) side.HandCardList.Add(*card);
    for (int const id : told.Deck) addToDeck(id);
    side.Pp = side.PpTotal = told.PPCount;
    side.CurrentEpCount = told.EPCount;
    side.CemeteryList.Clear();  // cards that died while the board was set up
    for (int i = 0; i < told.GraveCount; ++i) DummyCardToCemetery(side, side.GetBattle().GetDummyInstance(), nullptr);
    // The listed cards come first and fillers make up the rest: with 3 listed cards and a count of
    // 10, 7 are added. If the count is not above the list, none are.
    for (int i = int(told.Deck.size()); i < told.DeckCount; ++i) addToDeck(DeckFiller);
}

Vfx LayOutPuzzle(Battle& battle, const Board& board) {
    battle.BeginMove();
    struct Seat {
        BattlePlayerBase& side;
        const Board::Side& told;
    };
    // Each stage goes through both seats before the next one begins, so no new card is played
    // while the other side still has its old board.
    Seat const seats[] = {{*battle.BattlePlayer, board.Player}, {*battle.BattleEnemy, board.Enemy}};
    Parallel gone;
    for (auto const& seat : seats) gone.Add(ClearInPlayAndHand(seat.side));
    for (auto const& seat : seats) ForgetPast(seat.side);
    battle.OnBeforeAttack.Clear();
    for (auto const& seat : seats) {
        RestoreLeader(seat.side, seat.told.Life);
        seat.side.CurrentEpCount = seat.told.EPCount;
        seat.side.PpTotal = seat.told.PPCount;
    }
    for (auto const& [side, told] : seats)
        for (auto const& entry : told.Inplay) {
            // Each card starts with the full points, whatever the one before it used or changed.
            side.Pp = told.PPCount;
            FieldGenSetCard(side, entry);
        }
    for (auto const& seat : seats) LayOutSide(seat.side, seat.told);
    // Setting up evolved cards leaves traces in these lists, which would otherwise count as
    // evolutions made in the puzzle.
    for (auto const& [side, told] : seats) {
        side.EvolvedCards.Clear();
        side.TurnEvolveCardCountInfo.Clear();
    }
    return gone;
}

// The text is wrapped so that the parser for skills can read it, and the filters are then applied
// with the player's leader as the owner. An empty condition is never met.
bool CheckWinCondition(const Battle& battle, std::string_view condition) {
    if (condition.empty()) return false;
    auto const& declaration = SkillDeclaration::Of("(condition:" + std::string(condition) + ")");
    if (!declaration.Problems.empty()) return false;  // a partly unreadable condition could be true at once
    auto& leader = battle.BattlePlayer->Class();
    return declaration.ConditionFilterCollection.Filtering(SkillFilterVariable(leader.Self(), leader, NothingHappened));
}

void StartPuzzle(Battle& battle, const Board& board) {
    battle.IsPuzzleQuest = battle.IsMulliganEnd = true;
    for (auto* side : {battle.BattlePlayer.Get(), battle.BattleEnemy.Get()})
        side->cardTotalNum = std::max(side->cardTotalNum, 1);  // 0 is the leader's number
    // The layout has to be finished before the turn starts, because the start of the turn acts on
    // the new board.
    PlayToEnd(LayOutPuzzle(battle, board));
    PlayToEnd(StartTurnControl(*battle.BattlePlayer));
}

// ---- description
static void Describe(std::string& text, const BattleCardBase& card) {
    text += ' ' + std::to_string(card.CardId()) + ':';
    for (int const value :
         {card.Cost(), card.Atk(), card.Life(), card.MaxLife(), card.ChantCount(), card.AttackableCount,
          card.SpellChargeCount, int(card.IsEvolution), int(card.Attackable()), int(card.IsCantAttackClass())})
        text += std::to_string(value) + ',';
    // Abilities are written by their number in the enum, so reordering it changes the text for the
    // same board.
    for (int i = 0; i < int(Ability::Count); ++i)
        if (card.SkillApplyInformation.Has(Ability(i))) text += 'a' + std::to_string(i);
}
// Writes one line per side, the player first: the side's counters, then the leader and cards in
// play after one bar and the hand after another. Cards are in list order, so the same cards in
// another order give another text.
std::string DescribeBoard(const Battle& battle) {
    std::string text;
    for (auto const* side : {battle.BattlePlayer.Get(), battle.BattleEnemy.Get()}) {
        for (int const value : {side->Pp, side->PpTotal, side->CurrentEpCount, int(side->IsEvolve()),
                                int(side->IsSelfTurn), side->CemeteryList.Count(), side->DeckCardList.Count(),
                                side->TurnPlayCards.Count(), side->GamePlayCards.Count(), side->extraTurnCount})
            text += std::to_string(value) + ' ';
        for (auto const* zone : {&side->ClassAndInPlayCardList, &side->HandCardList}) {
            text += '|';
            for (auto const& card : *zone) Describe(text, card);
        }
        text += '\n';
    }
    return text;
}
}  // namespace battle
