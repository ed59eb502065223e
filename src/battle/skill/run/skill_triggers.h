// Each function reports one event: it finds the cards that react and queues their skills. The caller runs the queue.
#pragma once
#include "battle/skill/run/skill_processor.h"

namespace battle {
// Cards entered or left the board. Without options, cards left it.
struct ChangeInplayOptions {
    const CardList *inHand = nullptr, *inPlay = nullptr;  // the new cards
    bool isSummon = true;                                 // false: the new cards on the board weren't summoned
    bool isReplace = false;                               // they replaced other cards
    TimingMask more = {};                                 // other events that cards on the board also react to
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
Vfx StartSkillWhenBattleStart(BattlePlayerBase&, SkillProcessor&);  // also runs them
void StartSkillWhenPlayOtherEnhanceAndAccelerateAndCrystallize(BattlePlayerBase&, BattleCardBase& playedCard,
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

void GetTurnEndSkillProcess(BattlePlayerBase&, SkillProcessor&);  // what all cards do at the end of a turn
void SkillsEndProcess(BattlePlayerBase&);                         // clears the lists that are valid for one move
void OnCallOneSkillProcess(BattlePlayerBase&);                    // raises OnEndOneSkillProcess
}  // namespace battle
