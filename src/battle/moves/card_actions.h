// What one card does when it is played, put into play by a skill, fused or evolved.
#pragma once
#include <optional>

#include "battle/memory/card_list.h"
#include "battle/memory/event.h"
#include "battle/skill/run/skill_processor.h"

namespace battle {
enum class SUMMON_TYPE : std::uint8_t { TOKEN, DECK, HAND, DESTROYED };

// Pays, enters play, and answers the skills of its play for the caller to queue.
std::pair<Vfx, std::optional<ProcessInfo>> PlayCard(BattleCardBase&, SkillProcessor&,
                                                    const SkillConditionCheckerOption&, bool isInplayGeneration = false,
                                                    BattleCardBase* originalCard = nullptr);
std::optional<ProcessInfo> PlayChoiceCard(BattleCardBase&, SkillProcessor&, const SkillConditionCheckerOption&);
Vfx FinishWhenPlaySkill(BattleCardBase&);
VfxWithLoading SkillPlayCard(BattleCardBase&, SUMMON_TYPE, SkillProcessor&, SkillBase*, bool isGetoff = false,
                             bool isReanimate = false);
Vfx AddSpellChargeCount(BattleCardBase&, int num);
Vfx RecoveryAttackCount(BattleCardBase&);  // all attacks of the turn again
// While the token lives the card cannot be sent to attack. None while a battle is restored.
[[nodiscard]] Event<bool(BattleCardBase&)>::Token ForceAttackOff(BattleCardBase&);

void ResetCardParameter(BattleCardBase&);
void ResetCardParameterInHand(BattleCardBase&);
void IncrementSkillActivatedCount(BattleCardBase&);
void TurnEndSkillProcess(BattleCardBase&, SkillProcessor&);
void OpponentTurnStart(BattleCardBase&, SkillProcessor&);
// The skills that make the player choose when the card is played, evolved or fused.
// isRegister: the other player is told which.
std::vector<SkillBase*> GetSelectTypeSkill(const BattleCardBase&, bool isEvolve, bool isFusion, bool isRegister = false,
                                           bool isEvolutionSimpleProcessor = false);
std::vector<SkillBase*> GetSelectSkillsNoDuplication(const std::vector<SkillBase*>&);
}  // namespace battle
