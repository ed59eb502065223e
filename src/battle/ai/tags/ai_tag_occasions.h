// When tags act: their conditions are asked at once, what they do is queued on the move and runs later. What differs
// from family to family is a row. (ai_tag_occasions.cpp)
#pragma once
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
struct AITagOccasion {
    AITagFamily Family;
    TriggerType Trigger = TriggerType::Undefined;
    bool IsDeadOwnerActing = false;               // its effects run though it has fallen meanwhile
    bool IsConditionBlind = false;                // conditions may not ask about the move
    bool IsTagKept = false;                       // the effect is lost with the tag
    bool EndsWithLeader = false;                  // nothing happens once a leader has fallen
    bool EndsWithTrigger = false;                 // nor once the card has whose event it was
    bool IsHolderTrigger = false;                 // it is the holder's event for whatever its effects set off
    AIPlayTagType Counter = AIPlayTagType::None;  // that counts such events
};
const AITagOccasion& OccasionOf(AITagFamily);

// Queues what the holder's tags of the family do: in a process of its own, or in the one given.
struct AITagTrigger {
    AIVirtualCard* Card = nullptr;                           // whose event it is
    AISkillProcessInformation* Process = nullptr;            // none: a new one, if any tag acts
    const AIPlayTagTypes* Only = nullptr;                    // none: all types of the family
    AIScriptTokenArgType Turn = AIScriptTokenArgType::NONE;  // only those that name this turn, or both
};
AIExecutingAction ActionOf(const AIPlayTag&, AIVirtualCard& holder, AIVirtualCard* trigger, const PlayPtn&);
// Answers the process; none: no tag acts.
AISkillProcessInformation* RegisterTags(AITagFamily, AIVirtualCard& holder, const AITagTrigger&, const PlayPtn&,
                                        AISituationInfo&);
// The choice that the first fitting tag of the family offers: TARGET_SELECT or SECOND_TARGET_SELECT.
std::optional<AIVirtualTargetSelectInfo> GetSelectInfo(AITagFamily, AIVirtualCard& owner, const PlayPtn&,
                                                       AISituationInfo&, AIScriptTokenArgType which);
}  // namespace battle::ai
