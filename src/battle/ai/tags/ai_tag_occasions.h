// When tags act. Their conditions are checked at once. Their effects are queued with the move and run later. Each
// family with its own rules has a row. (ai_tag_occasions.cpp)
#pragma once
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
struct AITagOccasion {
    AITagFamily Family;
    TriggerType Trigger = TriggerType::Undefined;
    bool IsDeadOwnerActing = false;               // effects run even if the owner has died meanwhile
    bool IsConditionBlind = false;                // conditions can't refer to the move
    bool NeedsTag = false;                        // no effect if the tag is gone
    bool EndsWithLeader = false;                  // no effect if a leader has died
    bool EndsWithTrigger = false;                 // no effect if the trigger has died
    bool IsHolderTrigger = false;                 // later reactions see the holder as the trigger
    AIPlayTagType Counter = AIPlayTagType::None;  // the tag type that counts these events
};
const AITagOccasion& OccasionOf(AITagFamily);

// What triggered the tags, and which of them act.
struct AITagTrigger {
    AIVirtualCard* Card = nullptr;                           // the card that triggered them
    AISkillProcessInformation* Process = nullptr;            // null: creates one if a tag acts
    const AIPlayTagTypes* Only = nullptr;                    // null: all types of the family
    AIScriptTokenArgType Turn = AIScriptTokenArgType::NONE;  // only tags for this turn, or for both
};
AIExecutingAction ActionOf(const AIPlayTag&, AIVirtualCard& holder, AIVirtualCard* trigger, const PlayPtn&);
// Queues the effects of the holder's tags of this family. Returns their process, or null if no tag acts.
AISkillProcessInformation* RegisterTags(AITagFamily, AIVirtualCard& holder, const AITagTrigger&, const PlayPtn&,
                                        AISituationInfo&);
// Returns the choice of the first matching tag in the family. `which` is TARGET_SELECT or SECOND_TARGET_SELECT.
std::optional<AIVirtualTargetSelectInfo> GetSelectInfo(AITagFamily, AIVirtualCard& owner, const PlayPtn&,
                                                       AISituationInfo&, AIScriptTokenArgType which);
}  // namespace battle::ai
