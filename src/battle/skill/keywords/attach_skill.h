// Gives skills to leaders when a battle is set up.
#pragma once
#include <string_view>

#include "battle/skill/run/skill_base.h"

namespace battle {
struct AttachInfo {  // an ability for a leader, and the skill that will give it
    BattleCardBase& Leader;
    SkillBase& Skill;
    SkillBuildInfo& BuildInfo;
    std::string_view myRotationBonusId;
};
// Adds a skill to the leader that later gives the ability in `text`, written like the option "skill" of "attach_skill".
// Returns nothing if the text is empty.
std::optional<AttachInfo> AddAttachSkillToClass(BattlePlayerBase&, std::string_view text,
                                                std::string_view myRotationBonusId = {});
// Gives the ability without running `original`. Returns null if the target refuses it.
SkillBase* CreateAndAttachSkill(BattleCardBase& target, SkillBase& original, SkillBuildInfo&);

// Marks random slots as used, after another client has chosen them while this one couldn't see the card.
void TakeAsPicked(BattleCardBase&, const std::vector<int>& slots);
}  // namespace battle
