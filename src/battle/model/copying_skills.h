// A card takes over skills of another one, or loses its own.
#pragma once
#include "battle/model/battle_card_base.h"

namespace battle {
struct CopySkillInfo {
    battle::Vfx Vfx;
    bool IsEvolutionSkill = false;
    SkillBase* NewCopySkill = nullptr;
    std::vector<SkillBase*> CopiedSkillList;
    std::vector<BuffInfo*> AttachBuffs;
};
CopySkillInfo CopySkill(BattleCardBase&, BattleCardBase& target, std::string_view copyKind, bool isRemain);
Vfx LoseSkill(BattleCardBase&, SkillBase* lostSkill, SkillProcessor*);
}  // namespace battle
