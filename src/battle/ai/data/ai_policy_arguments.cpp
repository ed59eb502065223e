/*
 * Parses and evaluates the arguments of rules whose parts have special roles. Each InitExpressions
 * lets its base class split the text, then checks the number of parts and picks out filters, types
 * or sides. The evaluating functions index the parts without checking again, so they depend on
 * that step having succeeded.
 */
#include "battle/ai/data/ai_policy_arguments.h"

#include "battle/ai/ai_console.h"
#include "battle/ai/field/ai_virtual_field.h"
#include "battle/ai/script/ai_calculator.h"

namespace battle::ai {
void AIOtherPlayBonus::InitExpressions(std::string_view text) {
    // Has to come first, because IsUseMin shifts the positions below. Without it, the value is the
    // last part and the filters stand before it; with it, both move one place forward.
    AIUseMinArgument::InitExpressions(text);
    FromEnd(2 + IsUseMin);  // throws if the filter or the value is missing
    Filters = FiltersBefore(1 + IsUseMin);
}
float AIOtherPlayBonus::GetEvaluateValue(AIVirtualCard& owner, const PlayPtn& playPtn,
                                         AISituationInfo* situation) const {
    return ValueFromEnd(1 + IsUseMin, &owner, playPtn, owner.SelfField(), situation);
}
// A target that the filters reject gets 1, the neutral factor, and the value isn't evaluated.
float AIOtherPlayBonusRate::GetBonusRate(AIVirtualCard& tagOwner, AIVirtualCard& target, const PlayPtn& playPtn,
                                         AISituationInfo* situation) const {
    return CheckMatchTargetFiltering(target, nullptr, Filters, playPtn, &tagOwner, situation)
               ? ValueFromEnd(1, &tagOwner, playPtn, tagOwner.SelfField(), situation)
               : 1;
}
void AIFirstMoveBonus::InitExpressions(std::string_view text) {
    AITagArgument::InitExpressions(text);
    FromEnd(2);
    // Looks at all parts but the last. If several are valid, the last of them wins; an invalid one
    // is logged and leaves ActionArgType as it was.
    for (int i = 0; i < Count() - 1; ++i) {
        auto const type = GetFirstTokenArgType(_exprList[std::size_t(i)]);
        if (type == AIScriptTokenArgType::ALL || type == AIScriptTokenArgType::LEAST_VALUE)
            ActionArgType = type;
        else
            LogError("AIFirstMoveBonus ArgType Expression Error!! ArgType [" + std::string(ToString(type)) +
                     "] is Ilegal!");
    }
}
void AIEmoteOnTurnTransition::InitExpressions(std::string_view text) {
    AITagArgument::InitExpressions(text);
    FromEnd(2);
    if (IsSideTokenArgType(_exprList[0], Side)) return;
    LogError("AIEmoteOnTurnTransition Side Expression Error!! SideType =" + std::string(ToString(Side)));
    // The rule stays in use with the owner's side. The reset comes after the log, so the message
    // shows the side that was read.
    Side = AIScriptTokenArgType::ALLY;
}
// Returns -1 for no emote. Side is relative to the owner: with ALLY and isOwnerTurn false, the
// turn counts as OPPONENT and the result is -1. BOTH fits either turn.
int AIEmoteOnTurnTransition::GetEmoteIdIfSideIsCorrect(AIVirtualCard& owner, bool isOwnerTurn) const {
    auto const turn = isOwnerTurn ? AIScriptTokenArgType::ALLY : AIScriptTokenArgType::OPPONENT;
    if (Side != AIScriptTokenArgType::BOTH && Side != turn) return -1;
    return _exprList[1].TokenList.empty()
               ? -1
               : ToInt(_exprList[1].EvalArg(&owner, EmptyPlayPtn, owner.SelfField(), nullptr));
}
}  // namespace battle::ai
