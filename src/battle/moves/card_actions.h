// What one card does when it is played, put into play by a skill, fused or evolved.
#pragma once
#include <optional>

#include "battle/memory/card_list.h"
#include "battle/memory/event.h"
#include "battle/skill/run/skill_processor.h"

namespace battle {
enum class SUMMON_TYPE : std::uint8_t { TOKEN, DECK, HAND, DESTROYED };

// Pays, enters play, and answers the skills of its play for the caller to queue.
// originalCard: the card of the hand that it was played as.
std::pair<Vfx, std::optional<ProcessInfo>> PlayCard(BattleCardBase&, const Happened&, BattleCardBase& originalCard);
std::optional<ProcessInfo> PlayChoiceCard(BattleCardBase&, const Happened&);
Vfx FinishWhenPlaySkill(BattleCardBase&);
struct SummonOptions {
    SkillBase* skill = nullptr;
    bool isGetoff = false, isReanimate = false;  // it gets off another card; it comes back from the cemetery
};
VfxWithLoading SkillPlayCard(BattleCardBase&, SUMMON_TYPE, SkillProcessor&, const SummonOptions& = {});
Vfx AddSpellChargeCount(BattleCardBase&, int num);
Vfx RecoveryAttackCount(BattleCardBase&);  // all attacks of the turn again
// While the token lives no finger sends the card to attack, or aims at it if it is an enemy. None while a battle is
// restored.
[[nodiscard]] Event<bool(BattleCardBase&)>::Token ForceAttackOff(BattleCardBase&);

void ResetCardParameter(BattleCardBase&);
void ResetCardParameterInHand(BattleCardBase&);
void IncrementSkillActivatedCount(BattleCardBase&);
void TurnEndSkillProcess(BattleCardBase&, SkillProcessor&);
void OpponentTurnStart(BattleCardBase&, SkillProcessor&);
// The skills that make the player choose when the card is played, evolved or fused.
struct SelectQuestion {
    bool isEvolve = false, isFusion = false;  // neither: it is played
    bool isRegister = false;                  // the other player is told which
    bool isEvolutionSimpleProcessor = false;  // by the rules alone, whatever a message has told
};
std::vector<SkillBase*> GetSelectTypeSkill(const BattleCardBase&, const SelectQuestion& = {});
std::vector<SkillBase*> GetSelectSkillsNoDuplication(const std::vector<SkillBase*>&);
}  // namespace battle
