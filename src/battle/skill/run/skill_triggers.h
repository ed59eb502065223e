// Something has happened: who reacts? Each finds its listeners and queues their skills; the queue's owner runs them.
#pragma once
#include "battle/skill/run/skill_processor.h"

namespace battle {
Vfx StartSkillWhenChangeInplay(BattlePlayerBase&, const CardList* inHandCards, const CardList* inPlayCards,
                               SkillProcessor&, bool isSummonCheck = true, const TimingMask& inplayCheck = {},
                               const SkillConditionCheckerOption* = nullptr, bool isReplace = false);
void StartSkillWhenChangeInplaySelfHand(BattlePlayerBase&, const CardList& inHandCards, SkillProcessor&);
void StartSkillWhenSummonOther(BattlePlayerBase&, BattleCardBase& summonedCard, SkillProcessor&,
                               bool isReanimate = false, const CardList& ignoreCheckCard = {});
void StartSkillWhenDestroyOther(BattlePlayerBase&, BattleCardBase& destroyCard, SkillProcessor&);
void StartSkillWhenBanishOther(BattlePlayerBase&, BattleCardBase& banishedCard, SkillProcessor&, bool isInplay);
void StartSkillWhenReturnOther(BattlePlayerBase&, BattleCardBase& returnedCard, SkillProcessor&);
void StartSkillWhenReturnSkillActivate(BattlePlayerBase&, const CardList& returnedCards, SkillProcessor&);
void StartSkillWhenAddToHand(BattlePlayerBase&, SkillProcessor&, const SkillConditionCheckerOption&);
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
