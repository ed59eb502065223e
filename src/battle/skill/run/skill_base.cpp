/*
 * Answers general questions about a skill and carries its stop events. The player, battle and log
 * are reached through the owner card, and the type and conditions through the declaration. The log
 * functions decide whether and for whom something is written, and the last two functions decide
 * when two skill objects count as the same skill.
 */
#include "battle/model/battle_log.h"
#include "battle/rule_types.h"
#include "battle/skill/keywords/skill_rows.h"
#include "battle/skill/run/skill_processor.h"

namespace battle {
BattlePlayerBase& SkillBase::Self() const { return OwnerCard.Element().Self(); }
BattlePlayerBase& SkillBase::Opponent() const { return Self().Opponent(); }

const SkillTraits SkillBase::UsualTraits;
IBattleLog* SkillBase::Log() const {
    auto const& battle = GetBattle();
    // Null stands for every reason not to log, including the context's placeholder log, so callers
    // need a single test.
    if (battle.IsVirtualBattle || !IsBattleLog()) return nullptr;
    auto& log = battle.context->Log();
    return &log == &IBattleContext::NoLog() ? nullptr : &log;
}

void SkillBase::LogFault(const std::exception& fault) const {
    GetBattle().context->Trace("the skill \"" + std::string(Declaration().type) + "\" of card " +
                               std::to_string(OwnerCard->CardId()) + " failed: " + fault.what());
}
VfxWithLoading SkillBase::Stop(SkillProcessor* queue) {
    // Listeners hear of the stop before the skill's own handler runs.
    GetBattle().context->events.skill.OnSkillStopStart(*this, TargetCards, queue);
    return OnSkillStopStart(queue);
}
void SkillBase::StopEnd(SkillProcessor* queue) {
    GetBattle().context->events.skill.OnSkillStopEnd(*this, TargetCards, queue);
}
bool SkillBase::IsInductionSkill() const { return BuildInfo->Presentation->IsInductionIcon(); }
// Skills that depend on a full hand would otherwise speak each time the hand changes.
bool SkillBase::IsSkipInduction(ProcessCallType callType) const {
    if (callType != ProcessCallType::ResidentStop) return false;
    // The comparison is on the text of the condition: the right side must be exactly "9", and the
    // left need only contain the hand count.
    for (auto const& compare : Declaration().ConditionFilterCollection.VariableCompareFilter)
        if (compare.Rhs == "9" && compare.Lhs.find("me.hand.count") != std::string::npos) return true;
    return false;
}
// Hides skills of cards in the opponent's hand.
bool SkillBase::ShowSideLog() const {
    return GetBattle().context->IsAdmin() || OwnerCard->IsPlayer() || !OwnerCard->IsInHand() ||
           Declaration().FindPreprocess(ContentKeyword::open_card) ||
           ReactsTo({Timing::OnWhenReturnStart, Timing::OnWhenLeave, Timing::OnWhenGetOff});
}
SkillBase* SkillBase::GetAttachSkill() const {
    for (auto& attached : OwnerCard->SkillApplyInformation.Memory().AttachedSkillsInfo)
        if (attached.Skill.Get() == this) return attached.CreatorSkill.Get();
    return nullptr;
}
bool SkillBase::IsSameSkill(const SkillBase& other) const {
    // Declarations and cards are compared by address, so equal content in two objects isn't
    // enough.
    if (BuildInfo->Declaration != other.BuildInfo->Declaration || OwnerCard.Get() != other.OwnerCard.Get() ||
        IsAttachedSkill != other.IsAttachedSkill || IndividualId != other.IndividualId)
        return false;
    if (!IsAttachedSkill) return true;
    auto const *giver = GetAttachSkill(), *otherGiver = other.GetAttachSkill();
    // Attached skills are told apart by the card that gave them, not by the giving skill. If
    // either giver can't be found, they count as the same.
    return !giver || !otherGiver || giver->OwnerCard.Get() == otherGiver->OwnerCard.Get();
}
}  // namespace battle
