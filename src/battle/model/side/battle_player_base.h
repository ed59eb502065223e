// One side of a battle: points, zones and histories. Moves are free functions in the folder moves (turn_flow.h,
// drawing.h, card_movements.h, summoning.h). Skills that react to them: skill/run/skill_triggers.h.
#pragma once
#include "battle/memory/card_list.h"
#include "battle/memory/rule_event.h"
#include "battle/memory/state_hash.h"

namespace battle {
struct CardAndId {
    Link<BattleCardBase> Card;
    int Id;
    void Fields(StateHash& h) const { h(Card, Id); }
};
struct CardAndTribe {
    Link<BattleCardBase> Card;
    Vec<int> Tribes;
    void Fields(StateHash& h) const { h(Card, Tribes); }
};
// A bonus of the player's rotation, and how much of it is left. The screen shows the flags; the rules use the counters.
struct MyRotationBonusCondition {
    Text AbilityId;
    int IncreaseAddPptotalAmount = 0, RemainingIncreaseAddPptotalTurn = 0, RemainingSkillCount = 0;
    bool IsRemainIncreaseAddPptotalTurn = false, IsRemainSkill = false;
    bool GetAndReduceAddPpTurn() {
        if (RemainingIncreaseAddPptotalTurn < 1) return false;
        --RemainingIncreaseAddPptotalTurn;
        return true;
    }
    void UseUpAddPpTotalBonus() { IsRemainIncreaseAddPptotalTurn = RemainingIncreaseAddPptotalTurn > 0; }
    void ReduceSkillCount() { --RemainingSkillCount; }
    void UseUpSkill() { IsRemainSkill = RemainingSkillCount > 0; }
    void SetConditionInReplay(int remainingTurns, bool isRemainTurn, int remainingSkills, bool isRemainSkill) {
        RemainingIncreaseAddPptotalTurn = remainingTurns;
        IsRemainIncreaseAddPptotalTurn = isRemainTurn;
        RemainingSkillCount = remainingSkills;
        IsRemainSkill = isRemainSkill;
    }
    void Fields(StateHash& h) const {
        h(AbilityId, IncreaseAddPptotalAmount, RemainingIncreaseAddPptotalTurn, RemainingSkillCount,
          IsRemainIncreaseAddPptotalTurn, IsRemainSkill);
    }
};

class BattlePlayerBase {
public:
    static constexpr int MAX_PP = 10, MAX_NUM_HAND_CARDS = 9, MAX_NUM_IN_PLAY_CARDS = 5,
                         MAX_NUM_IN_PLAY_CARDS_WITH_CLASS = 6;

    explicit BattlePlayerBase(bool isPlayer) : IsPlayer(isPlayer) {}

    // ---- reading
    BattlePlayerBase& Opponent() const { return OpponentBattlePlayer.Element(); }
    BattleCardBase& Class() const { return _class.Element(); }
    Battle& GetBattle() const { return Arena::Root<Battle>(this); }
    bool IsGameFirst() const;
    int NextOwnTurn() const;  // the current turn, or the next one if this side can't act in the current one any more
    bool IsEvolve() const { return NowTurnEvol && CurrentEpCount > 0 && EvolveWaitTurnCount < 1; }
    bool IsExceptionEvolve() const;  // evolving without points, thanks to a card
    bool IsExtraTurn() const { return extraTurnCount > 0; }
    bool IsShortageDeckWin() const;
    bool IsChangeShortageDeck() const;
    bool IsSkinEvolved() const;             // the leader's skin shows its evolved form
    BattleCardBase* Find(int index) const;  // finds a card by its number, in any zone

    CardList InPlayCards() const;  // without the leader
    CardList AllCards() const;     // hand, board with leader, and deck
    CardList AllCardsWithCemeteryAndBanish() const;
    CardList AllCardsWithSkillIngredient() const;

    // ---- the past (player_history.cpp)
    int GetCurrentTurnPlayCount() const;
    int GetCurrentTurnEvolveCount() const;
    int GetSpecificTurnPlayCount(const TurnPlayerInfo&) const;
    int GetSpecificTurnEvolveCount(const TurnPlayerInfo&) const;
    int GetSpecificTurnWhenHealingCount(const TurnPlayerInfo&, bool isTextKeyword = false) const;
    int GetSpecificTurnSkillReturnCardCount(const TurnPlayerInfo&) const;
    int GetSpecificTurnSkillDiscardCount(const TurnPlayerInfo&) const;
    int GetSpecificTurnEnhanceCardCount(const TurnPlayerInfo&) const;
    CardList GetSpecificTurnDestroyCards(const TurnPlayerInfo&) const;
    int GetAttachTurnBySkillId(std::string_view id) const;
    int AddDamageByClassUseCard(std::string_view damageType) const;
    bool CheckPlayableCards() const;
    bool CheckAttackableCards() const;
    bool CheckNotConsumeEpCard(const BattleCardBase&) const;

    // ---- more of the past, clearing (battle_player_base.cpp)
    CardList GetLastTargetCardsList(int index) const;  // empty if the index is too high
    // Clears most histories, the cemetery and other zones, but keeps hand, deck and board. puzzle_rules.cpp clears the
    // rest.
    void ClearBattleCount();
    void Clear();
    void Fields(StateHash&) const;  // (memory/state_hash.cpp)

    // ---- points and turns
    Link<BattlePlayerBase> OpponentBattlePlayer;
    Link<BattleCardBase> _class;
    bool IsPlayer, IsSelfTurn = false, NowTurnEvol = true, IsEpEvolveThisTurn = false, IsShortageDeck = false,
                   IsShortageDeckLose = false;
    int Turn = 0, Pp = 0, PpTotal = 0, EpTotal = 0, CurrentEpCount = 0, EvolveWaitTurnCount = 0, extraTurnCount = 0,
        cardTotalNum = 0;

    // ---- zones
    CardZone HandCardList, DeckCardList, DeckSkillCardList, ClassAndInPlayCardList;
    CardZone CemeteryList, BanishList, FusionIngredientList, NecromanceZoneList, ReservedCardList, UniteList, GetOnList,
        BlackHole;

    // ---- cleared after every move
    Cards ReturnList, InHandCards, HealingCards, SkillSummonedCards, SummonedCards, SkillDiscards, SkillBanishCards,
        OkCardInProcess;             // the cards that act from the deck in this move
    Vec<Cards> LastTargetCardsList;  // newest first
    Link<BattleCardBase> DrewSkillCard, ReturnSkillCard, CardOnPlay;
    int LastInplayWhiteRitualStack = 0;

    // ---- this turn
    Cards TurnPlayCards, TurnDrawCards, TurnBurialRiteCards;
    Vec<CardAndId> TurnDrawTokenCardsWithId;
    int TurnNecromanceCount = 0, TurnResonanceStartCount = 0;

    // ---- this game. Lists named Turn... tell the turn of each entry. They aren't cleared when it ends.
    Cards SelfDiscardList, DiscardedCardList, EvolvedCards, DestroyedWhenDestroyCards, GameDrawCards,
        GameDrawTokenCards, GameAddUpdateDeckCards, GamePlayCards, GameCrystallizedPlayCards, GameLeftCards,
        GameSuperAeroLanceCards, GameInplayMetamorphoseCards, GameBurialRiteCards, GameQuickAttackCards,
        AddToDeckCardList;
    Vec<TurnAndCard> GameSummonCards, GameTurnPlayCards, GameEnhancePlayCards, GameReturnedCards, GameReanimatedCards,
        TurnDestroyCards;
    Vec<CardAndTribe> GameSummonMomentTribe, GamePlayMomentTribe;
    Vec<TurnAndIntValue> TurnPlayCardCountInfo, TurnEvolveCardCountInfo, TurnWhenHealingCount, TurnStartLifeList,
        GameSkillReturnCardCountList, GameSkillDiscardCountList, GameSkillBuffCountList, GameSkillMetamorphoseCountList;
    int GameNecromanceCount = 0, GameUsedPpCount = 0, UsedEpCount = 0, CumulativeEvolutionCount = 0, RallyCount = 0,
        DeckBanishCount = 0, GameResonanceStartCount = 0, GameUsedWhiteRitualCount = 0, GameSkillDiscardCount = 0;
    Vec<MyRotationBonusCondition> BonusConditionList;

    // ---- what a preview of a move shows
    Cards PredictionCemeteryRandomCards, PredictionDamageRandomCards, PredictionBanishRandomCards,
        PredictionWarningCards;

    // Events for the rules themselves. Code outside the rules uses the context's (events.player).
    RuleEvent<SkillProcessor&> OnTurnStartBeforeDraw, OnTurnStartSkillAfter, OnTurnEnd, OnTurnEndSkillAfter;
    RuleEvent<SkillProcessor&, const CardList&> OnAfterSummonCardEvent;
    RuleEvent<> OnEndOneSkillProcess;
    RuleEvent<BattleCardBase&> StartBattleHandCard, StopBattleHandCard;  // a card enters or leaves the hand
};
inline bool IsHandFull(const BattlePlayerBase& side) {
    return side.HandCardList.Count() >= BattlePlayerBase::MAX_NUM_HAND_CARDS;
}
}  // namespace battle
