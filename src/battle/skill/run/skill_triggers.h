// Something has happened: who reacts? Each finds its listeners and queues their skills; the queue's owner runs them.
#pragma once
#include "battle/skill/run/skill_processor.h"

namespace battle {
// Cards have entered or left play. Without options: some have left.
struct ChangeInplayOptions {
    const CardList *inHand = nullptr, *inPlay = nullptr;  // who is new there
    bool isSummon = true;                                 // the new ones in play were summoned
    bool isReplace = false;                               // they took the places of others
    TimingMask more = {};                                 // what the cards in play answer besides
    const Happened* event = nullptr;
};
Vfx StartSkillWhenChangeInplay(BattlePlayerBase&, SkillProcessor&, const ChangeInplayOptions& = {});
void StartSkillWhenChangeInplaySelfHand(BattlePlayerBase&, const CardList& inHandCards, SkillProcessor&);
struct SummonOtherOptions {
    bool isReanimate = false;
    const CardList* notListening = nullptr;
};
void StartSkillWhenSummonOther(BattlePlayerBase&, BattleCardBase& summonedCard, SkillProcessor&,
                               const SummonOtherOptions& = {});
void StartSkillWhenDestroyOther(BattlePlayerBase&, BattleCardBase& destroyCard, SkillProcessor&);
void StartSkillWhenBanishOther(BattlePlayerBase&, BattleCardBase& banishedCard, SkillProcessor&, bool isInplay);
void StartSkillWhenReturnOther(BattlePlayerBase&, BattleCardBase& returnedCard, SkillProcessor&);
void StartSkillWhenReturnSkillActivate(BattlePlayerBase&, const CardList& returnedCards, SkillProcessor&);
void StartSkillWhenAddToHand(BattlePlayerBase&, SkillProcessor&, const Happened&);
void StartSkillWhenShortageDeck(BattlePlayerBase&, SkillProcessor&);
void StartSkillWhenChangeClassLife(BattlePlayerBase&, SkillProcessor&);
void StartSkillWhenChangePPTotal(BattlePlayerBase&, SkillProcessor&);
void StartSkillWhenPpHealing(BattlePlayerBase&, SkillProcessor&);
Vfx StartSkillWhenBattleStart(BattlePlayerBase&, SkillProcessor&);  // and runs them
Vfx StartSkillWhenPlayOtherEnhanceAndAccelerateAndCrystallize(BattlePlayerBase&, BattleCardBase& playedCard,
                                                              bool isEnhance, SkillProcessor&);
void StartSkillWhenFusionOther(BattlePlayerBase&, const CardList& fusionIngredientCards, SkillProcessor&);
void StartSkillWhenHealingSelfAndOther(BattlePlayerBase&, const CardList& healingCards, SkillProcessor&);
void StartSkillWhenDamageSelfAndOther(BattlePlayerBase&, SkillBase*, const CardList& damageCards, SkillProcessor&,
                                      int defDamage, int fixedDamage);
void StartSkillWhenBurialRiteOther(BattlePlayerBase&, BattleCardBase& burialRiteCard, SkillProcessor&);
void StartSkillWhenResonanceStart(BattlePlayerBase&, SkillProcessor&, const CardList& SummonCardList);
void StartSkillWhenBuffDebuffSelfAndOther(BattlePlayerBase&, const CardList& targets, const CardList& inplay,
                                          SkillProcessor&);
void StartSkillWhenBuffSelfAndOther(BattlePlayerBase&, const CardList& buffed, const CardList& inplay, SkillProcessor&);
void StartSkillWhenDebuffSelfAndOther(BattlePlayerBase&, const CardList& debuffed, const CardList& inplay,
                                      SkillProcessor&);
void Necromance(BattlePlayerBase&, BattleCardBase& necromanceCard, SkillProcessor&, int necromanceCount);

void GetTurnEndSkillProcess(BattlePlayerBase&, SkillProcessor&);  // what all cards do at a turn's end
void SkillsEndProcess(BattlePlayerBase&);                         // the lists of one procedure are emptied
void OnCallOneSkillProcess(BattlePlayerBase&);
}  // namespace battle
