// A card takes over skills of another one, or loses its own.
#pragma once
#include "battle/model/card/battle_card_base.h"

namespace battle {
struct CopySkillInfo {
    battle::Vfx Vfx;
    bool IsEvolutionSkill = false;
    SkillBase* NewCopySkill = nullptr;
    std::vector<SkillBase*> CopiedSkillList;
    std::vector<BuffInfo*> AttachBuffs;
};
// The target's skills of "when_attack", "when_destroy" or "when_fight". It keeps them if they remain.
CopySkillInfo CopySkill(BattleCardBase&, BattleCardBase& target, std::string_view copyKind, bool isRemain);
CardList GetCopiedCardList(const BattleCardBase&);  // whose skills it has taken over
Vfx LoseSkill(BattleCardBase&, SkillBase* lostSkill, SkillProcessor*);
}  // namespace battle
