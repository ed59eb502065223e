// A card copies skills of another card, or loses its own.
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
// copyKind: "when_attack", "when_destroy" or "when_fight". If isRemain is false, the target loses the skills.
CopySkillInfo CopySkill(BattleCardBase&, BattleCardBase& target, std::string_view copyKind, bool isRemain);
CardList GetCopiedCardList(const BattleCardBase&);  // the cards whose skills it copied
Vfx LoseSkill(BattleCardBase&, SkillBase* lostSkill, SkillProcessor*);
}  // namespace battle
