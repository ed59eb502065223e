#include "battle/ai/data/ai_policy_arguments.h"
#include "battle/ai/effects/skills/grant_arguments.h"
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
template <class Argument>
static std::shared_ptr<AIScriptArgumentExpressions> New() {
    return std::make_shared<Argument>();
}
// Creates the argument object for a tag type.
static std::shared_ptr<AIScriptArgumentExpressions> NewArgument(AIPlayTagType type) {
    using enum AIPlayTagType;
    if (auto const* row = FindTagRow(type)) return std::make_shared<AIEffectArgument>(*row);
    switch (type) {
        case Target:
        case IgnoreTarget:
        case PlayoutTarget:
        case AttackByLife:
        case FirstEvo:
        case EvolveToOther:
        case RemoveByDestroy:
        case ForceAttackUnit:
        case RallyCountPlus:
        case GetOn:
        case PlaySkipWithEvo:
        case PlaySkipIfEvo:
        case CannotPlay:
            return New<AIFiltersArgument>();
        case AllyPlayBonus:
        case EnemyPlayBonus:
            return New<AIOtherPlayBonus>();
        case MemberBattleBonusRate:
        case EnemyBattleBonusRate:
        case OtherBreakBonus:
        case OtherBanishBonus:
        case OtherLeaveBonus:
        case AllyPlayoutDamageBonus:
        case MoveFirstBonus:
        case PlayptnBaseStatsRate:
            return New<AIBonusForOthers>();
        case HandBonus:
        case LeaveBonus:
        case DiscardedBonus:
            return New<AIBonusArgumentWithIgnoreInBattle>();
        case PlayActivateCount:
        case AttackActivateCount:
        case BreakActivateCount:
        case BanishActivateCount:
        case DamagedActivateCount:
        case BuffActivateCounnt:
        case HealActivateCount:
        case NecromanceActivateCount:
        case EvoActivateCount:
        case SummonActivateCount:
            return New<AIFilteringActivateCountArgument>();
        case TurnEndActivateCount:
            return New<AIActivateCountTagArgument>();
        case AllyDiscardBonus:
            return New<AIAllyDiscardBonus>();
        case EmoteOnTurnEnd:
            return New<AIEmoteOnTurnTransition>();
        case RemoveTag:
            return New<AIRemoveTag>();
        case Fusion:
            return New<AIFusion>();
        case GenerateTag:
            return New<AIGenerateTag>();
        case ModifyDamage:
        case ModifyHeal:
            return New<AIModifyValue>();
        default:
            return New<AIScriptArgumentExpressions>();
    }
}
AIArgument MakeArgument(AIPlayTagType type, std::string_view text) {
    auto argument = NewArgument(type);
    argument->Init(text);
    return argument;
}
}  // namespace battle::ai
