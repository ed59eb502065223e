#include "battle/rules.h"

namespace battle {
int BattlePlayerBase::GetCurrentTurnPlayCount() const { NotBuilt("BattlePlayerBase::GetCurrentTurnPlayCount"); }
int BattlePlayerBase::GetCurrentTurnEvolveCount() const { NotBuilt("BattlePlayerBase::GetCurrentTurnEvolveCount"); }
int BattlePlayerBase::GetSpecificTurnPlayCount(const TurnPlayerInfo&) const {
    NotBuilt("BattlePlayerBase::GetSpecificTurnPlayCount");
}
int BattlePlayerBase::GetSpecificTurnEvolveCount(const TurnPlayerInfo&) const {
    NotBuilt("BattlePlayerBase::GetSpecificTurnEvolveCount");
}
int BattlePlayerBase::GetSpecificTurnWhenHealingCount(const TurnPlayerInfo&, bool) const {
    NotBuilt("BattlePlayerBase::GetSpecificTurnWhenHealingCount");
}
int BattlePlayerBase::GetSpecificTurnSkillReturnCardCount(const TurnPlayerInfo&) const {
    NotBuilt("BattlePlayerBase::GetSpecificTurnSkillReturnCardCount");
}
int BattlePlayerBase::GetSpecificTurnSkillDiscardCount(const TurnPlayerInfo&) const {
    NotBuilt("BattlePlayerBase::GetSpecificTurnSkillDiscardCount");
}
int BattlePlayerBase::GetSpecificTurnEnhanceCardCount(const TurnPlayerInfo&) const {
    NotBuilt("BattlePlayerBase::GetSpecificTurnEnhanceCardCount");
}
CardList BattlePlayerBase::GetSpecificTurnDestroyCards(const TurnPlayerInfo&) const {
    NotBuilt("BattlePlayerBase::GetSpecificTurnDestroyCards");
}
int BattlePlayerBase::GetAttachTurnBySkillId(std::string_view) const {
    NotBuilt("BattlePlayerBase::GetAttachTurnBySkillId");
}
int BattlePlayerBase::AddDamageByClassUseCard(std::string_view) const {
    NotBuilt("BattlePlayerBase::AddDamageByClassUseCard");
}
bool BattlePlayerBase::CheckPlayableCards() const { NotBuilt("BattlePlayerBase::CheckPlayableCards"); }
bool BattlePlayerBase::CheckAttackableCards() const { NotBuilt("BattlePlayerBase::CheckAttackableCards"); }
bool BattlePlayerBase::CheckNotConsumeEpCard(const BattleCardBase&) const {
    NotBuilt("BattlePlayerBase::CheckNotConsumeEpCard");
}
}  // namespace battle
