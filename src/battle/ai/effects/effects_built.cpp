/*
 * Tells whether the simulation has something that acts on a tag type. The table of tag rows is
 * asked first; a type without a row is judged by itself or by its family, against a fixed list.
 * Nothing is run or changed here, and a family that isn't listed counts as not built.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
bool IsEffectBuilt(AIPlayTagType type) {
    // A row decides alone: if FindTagEffect finds nothing for it, the answer is no, even when the
    // type's family is listed below.
    if (auto const* row = FindTagRow(type)) return FindTagEffect(row->Effect);
    // Accepted by its exact type before the family is looked up, so other types of the same family
    // gain nothing from this line.
    if (type == AIPlayTagType::AllyDiscardBonus) return true;
    switch (FamilyOf(type)) {
        using enum AITagFamily;
        // Bonuses and rules that are answered from the card's own tags.
        case PlayBonus:
        case PlayBonusRate:
        case FanfareBonus:
        case IgnoreFanfareBonus:
        case PlayPtnBonus:
        case Priority:
        case CostBonus:
        case PlayLimit:
        case FirstEvo:
        case NoNormalEvo:
        case ReanimateEvo:
        case EvolveToOther:
        case OneMoreLastword:
        case RemoveByDestroy:
        case PlayDraw:
        case PlayoutNextTurn:
        case PlayPlus:
        case HandPlus:
        case HandBonus:
        case EvoBonus:
        case EvoHandPlus:
        case ClashBonus:
        case AttackBonus:
        case BattleBonus:
        case BattleBonusRate:
        case BreakBonus:
        case BanishBonus:
        case BounceBonus:
        case ReanimateBonus:
        case FusionBonus:
        case BuffBonus:
        case LeaveBonus:
        case DiscardedBonus:
        case PlayoutBonus:
        case CantAttack:
        case CantBeAttacked:
        case ForceAttackUnit:
        case ForceBerserk:
        case NoSkipAttack:
        case NoInstantAttack:
        case AttackByLife:
        case AttackableClass:
        case TurnStartAttack:
        case IgnoreBreak:
        case PlagueCity:
        case ReincarnationSimulation:
        case ActivateCount:
        case Target:
        case IgnoreTarget:
        case CannotPlay:
        case FixedCost:
        case PlaySkip:
        case PlayoutTarget:
        case AddCardToPlayoutPlayPtn:
        case MetamorphoseToken:
        case SetAITribe:
        case AddDeck:
            return true;
        // Rare mechanics.
        case Preprocess:
        case Choice:
        case CondChoice:
        case Fusion:
        case FusionDraw:
        case GetOn:
        case PuppetAttack:
        case Generate:
            return true;
        // What it gives to other cards.
        case AllyPlayBonus:
        case EnemyPlayBonus:
        case MemberEvoBonus:
        case EnemyEvoBonus:
        case MemberBattleBonus:
        case EnemyBattleBonus:
        case MemberBattleBonusRate:
        case EnemyBattleBonusRate:
        case OtherBreakBonus:
        case OtherBanishBonus:
        case OtherLeaveBonus:
        case OtherPlayoutBonus:
        case MoveFirstBonus:
        case RallyCountPlus:
        // This group has no return of its own and falls through to the next one's. A different
        // return placed here would change the answer for the whole group, back to AllyPlayBonus.
        case PlayptnBaseStatsRate:
        // What a card has: keywords, other tags, changed numbers.
        case BreakFirst:
        case BreakLast:
        case BreakBeforePlay:
        case GiveSkill:
        case RemoveSkill:
        case RemoveTag:
        case ModifyDamage:
        case ModifyHeal:
            return true;
        // A family without rows ends here until it gets a case above.
        default:
            return false;
    }
}
}  // namespace battle::ai
