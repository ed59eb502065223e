// What happens to a card when it is played, put into play by a skill, fused or evolved.
#pragma once
#include <optional>

#include "battle/memory/card_list.h"
#include "battle/memory/event.h"
#include "battle/skill/run/skill_processor.h"

namespace battle {
enum class SUMMON_TYPE : std::uint8_t { TOKEN, DECK, HAND, DESTROYED };

// Pays for the card and puts it into play. Returns its skills, which the caller must queue. originalCard: the card in
// the hand, before it changed form.
std::pair<Vfx, std::optional<ProcessInfo>> PlayCard(BattleCardBase&, const Happened&, BattleCardBase& originalCard);
std::optional<ProcessInfo> PlayChoiceCard(BattleCardBase&, const Happened&);
Vfx FinishWhenPlaySkill(BattleCardBase&);
struct SummonOptions {
    SkillBase* skill = nullptr;
    bool isGetoff = false, isReanimate = false;  // it leaves the card that it rode on; it comes back from the cemetery
};
VfxWithLoading SkillPlayCard(BattleCardBase&, SUMMON_TYPE, SkillProcessor&, const SummonOptions& = {});
Vfx AddSpellChargeCount(BattleCardBase&, int num);
Vfx RecoveryAttackCount(BattleCardBase&);  // the card can attack again in this turn, as often as usual
// While the token exists, the player can't select this card for an attack, or as the target of one if it is an enemy.
// Has no effect while a battle is being restored.
[[nodiscard]] Event<bool(BattleCardBase&)>::Token ForceAttackOff(BattleCardBase&);

void ResetCardParameter(BattleCardBase&);
void ResetCardParameterInHand(BattleCardBase&);
void IncrementSkillActivatedCount(BattleCardBase&);
void TurnEndSkillProcess(BattleCardBase&, SkillProcessor&);
void OpponentTurnStart(BattleCardBase&, SkillProcessor&);
// Finds the skills that need a choice when a card is played, evolved or fused.
struct SelectQuestion {
    bool isEvolve = false, isFusion = false;  // neither: played
    bool isRegister = false;                  // also put them into the message to the opponent's client
    bool isEvolutionSimpleProcessor = false;  // ignore the opponent's message
};
std::vector<SkillBase*> GetSelectTypeSkill(const BattleCardBase&, const SelectQuestion& = {});
std::vector<SkillBase*> GetSelectSkillsNoDuplication(const std::vector<SkillBase*>&);
}  // namespace battle
