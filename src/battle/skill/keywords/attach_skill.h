// Skills put on cards by hand: what a battle's set-up gives to leaders.
#pragma once
#include <string_view>

#include "battle/skill/run/skill_base.h"

namespace battle {
struct AttachInfo {  // an ability that a leader will get, and the skill that will give it
    BattleCardBase& Leader;
    SkillBase& Skill;
    SkillBuildInfo& BuildInfo;
    std::string_view myRotationBonusId;
};
// The leader gets a skill that gives such a skill. `text` as in the option "skill" of "attach_skill"; none for an empty
// one.
std::optional<AttachInfo> AddAttachSkillToClass(BattlePlayerBase&, std::string_view text,
                                                std::string_view myRotationBonusId = {});
// Gives it, without a run of `original`. None: refused.
SkillBase* CreateAndAttachSkill(BattleCardBase& target, SkillBase& original, SkillBuildInfo&);

// A card's random slots that were picked where nobody here could see it: its skills won't pick them again.
void TakeAsPicked(BattleCardBase&, const std::vector<int>& slots);
}  // namespace battle
