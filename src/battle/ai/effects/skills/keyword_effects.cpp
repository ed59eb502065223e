/*
 * Simulates effects that give or take keywords and that limit or restore attacks, mostly by
 * setting flags on the virtual cards. The functions for targets pass FindTargets a rule and apply
 * their change to the cards that come back. Where the rule has a pick, it ranks candidates by
 * figures such as attack and life, so that predictions get the best cards and random effects the
 * worst. Where it has none, random effects and effects without a chosen target change nothing.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/effects/skills/effect_targets.h"
#include "battle/ai/field/ai_virtual_field.h"

namespace battle::ai {
// ---- keywords
void GiveSkill(AIVirtualCard& card, AIScriptTokenArgType skill) {
    using enum AIScriptTokenArgType;
    switch (skill) {
        case KILLER:
            card.IsKiller = true;
            break;
        case SNEAK:
            card.IsSneak = true;
            break;
        case MEDUSA:
            card.IsDestroyWhenAttack = true;
            break;
        case QUICK:
            // Summon drunkenness ends only when the keyword is new; a card that already has it
            // keeps its state. A card with only RUSH still gains QUICK.
            if (!card.IsQuick) card.IsQuick = true, card.IsSummonDrunkenness = false;
            break;
        case RUSH:
            // A card with QUICK is left alone, so IsRush stays false on it.
            if (!card.IsRush && !card.IsQuick) card.IsRush = true, card.IsSummonDrunkenness = false;
            break;
        case DRAIN:
            card.IsDrain = true;
            break;
        case GUARD:
            card.IsGuard = true;
            break;
        case UNTOUCHABLE:
            card.IsUntouchable = true;
            break;
        case FORCE_TARGETING:
            card.IsForceTargeting = true;
            break;
        case UNBANISHABLE:
            card.IsUnbanishable = true;
            break;
        case IGNORE_GUARD:
            card.IsIgnoreGuard = true;
            break;
        // Any other type changes nothing on the card and is only logged.
        default:
            LogError("ivnalid skill : tag_ClashSkill");
    }
}
bool IsFollowerOnlySkillType(AIScriptTokenArgType skill) {
    using enum AIScriptTokenArgType;
    // False for MEDUSA, UNTOUCHABLE, FORCE_TARGETING and UNBANISHABLE, although GiveSkill accepts
    // them too.
    return skill == KILLER || skill == SNEAK || skill == QUICK || skill == RUSH || skill == DRAIN || skill == GUARD ||
           skill == IGNORE_GUARD;
}
// How useful a keyword is for a card. nullopt: the keyword has no ranking.
static std::optional<std::pair<int, int>> RankFor(AIScriptTokenArgType skill, const AIVirtualCard& card) {
    using enum AIScriptTokenArgType;
    // Pairs compare by their first number, then by the second. For SNEAK a 3/2 card beats a 3/1
    // card. KILLER negates the attack, so low attack wins: 1/2 gives (-1, 2) and beats 4/5 with
    // (-4, 5).
    switch (skill) {
        case QUICK:
        case RUSH:
        case IGNORE_GUARD:
            return {{card.Attack(), 0}};
        case GUARD:
            return {{card.Life(), 0}};
        case SNEAK:
            return {{card.Attack(), card.Life()}};
        case KILLER:
            return {{-card.Attack(), card.Life()}};
        default:
            return {};
    }
}
static AIVirtualCard* SelectSingleBasicSkillTarget(const AICardList& candidates, AIScriptTokenArgType skill,
                                                   AISelectTargetPattern pattern) {
    bool const isBest = pattern == AISelectTargetPattern::Best;
    bool const isForAttacks = skill == AIScriptTokenArgType::QUICK || skill == AIScriptTokenArgType::RUSH;
    AIVirtualCard* chosen = nullptr;
    for (auto& card : candidates) {
        if (!card.IsUnit || card.IsDead) continue;
        auto const rank = RankFor(skill, card);
        // Whether a rank exists depends on the keyword alone, so one missing rank means that no
        // card has one. DRAIN, for example, ends here without a target. It also allows the
        // unchecked dereference below.
        if (!rank) return nullptr;
        // Only a strictly better rank replaces the chosen card, so the earlier one wins a tie. For
        // the best target of QUICK or RUSH, the better card must also be summon drunk and
        // otherwise able to attack, because ending the drunkenness is what these keywords bring.
        if (!chosen)
            chosen = &card;
        else if (auto const now = *RankFor(skill, *chosen); isBest ? *rank > now : *rank < now)
            if (!isBest || !isForAttacks || (card.IsSummonDrunkenness && !card.IsCantAttack(EmptyPlayPtn, nullptr)))
                chosen = &card;
    }
    return chosen;
}
void GiveSkillToTargets(const AIEffectCall& c, AIScriptTokenArgType skill) {
    auto const pick = [&](const AICardList& cards, AISelectTargetPattern pattern) {
        // The limit to one card concerns picks only: targets that the move has already chosen
        // don't pass through here and can be several.
        if (c.SelectCount <= 1) return ListOf(SelectSingleBasicSkillTarget(cards, skill, pattern));
        LogError(
            std::string(pattern == AISelectTargetPattern::Best ? "GiveSkillToTargetPrediction" : "GiveSkillRandom") +
            "(): 複数選択のキーワード能力付与は未実装です");
        return AICardList();
    };
    // The predicted choice is noted, so a later effect of the move with the same select type can
    // find this card.
    for (auto& card : FindTargets(c, {.Name = "GiveSkillToTarget", .Pick = pick, .IsChoiceNoted = true}))
        GiveSkill(card, skill);
}
void RemoveKeywordSkillOfTargets(const AIEffectCall& c, AIScriptTokenArgType skill) {
    // GUARD is the only keyword that can be taken away alone; others are logged and leave the
    // targets unchanged.
    if (skill != AIScriptTokenArgType::GUARD)
        return LogError("AISkillSimulationUtility.RemoveKeywordSkill(): Invalid skill type. type:" +
                        std::string(ToString(skill)));
    for (auto& card : FindTargets(c, {.Name = nullptr, .Pick = nullptr})) card.IsGuard = false;
}
void RemoveSkillsOfTargets(const AIEffectCall& c) {
    auto const pick = [](const AICardList& cards, AISelectTargetPattern) {  // the card whose skills are worth least
        // The score is attack plus life minus Value: a 4/4 card with Value 9 gets -1, a 2/2 card
        // with Value 7 gets -3, so the first is picked. Only random effects get here, as the rule
        // forbids predictions.
        return ListOf(
            Greatest(cards, [](const AIVirtualCard& card) { return float(card.Attack() + card.Life()) - card.Value; }));
    };
    AITargetRule const rule{.Name = nullptr, .Pick = pick, .IsPredicted = false, .IsAnyTargetTaken = true};
    for (auto& card : FindTargets(c, rule)) card.RemoveAllSkills(c.Situation);
}

// ---- attacks
// Returns the `count` cards with the highest or lowest score.
static AICardList Foremost(AICardList cards, int count, AISelectTargetPattern pattern, auto&& score) {
    bool const isBest = pattern == AISelectTargetPattern::Best;
    cards.Sort([&](const AIVirtualCard& a, const AIVirtualCard& b) {
        return isBest ? score(a) > score(b) : score(a) < score(b);
    });
    // At least one card is asked for, even if the count is 0.
    cards.Cut(std::max(1, count));
    return cards;
}
void BanAttackOfTargets(const AIEffectCall& c, AIBanAttackType ban) {
    auto const pick = [&c](const AICardList& cards, AISelectTargetPattern pattern) {
        return Foremost(cards, c.SelectCount, pattern, [](const AIVirtualCard& card) { return card.Attack(); });
    };
    for (auto& card : FindTargets(c, {.Name = nullptr, .Pick = pick, .IsAnyTargetTaken = true})) {
        if (card.IsIndependent) continue;
        // With |= a ban is only ever added, so bans of different types add up on a card and none
        // is lifted here.
        card.IsCantAttackAll |= ban == AIBanAttackType::All;
        card.IsSkillCantAttackClass |= ban == AIBanAttackType::Class;
        card.IsSkillCantAtkUnitNotHasGuard |= ban == AIBanAttackType::NotHasGuard;
        card.IsSkillCantAttackUnit |= ban == AIBanAttackType::Unit;
    }
}
void GiveNotBeAttackedToTargets(const AIEffectCall& c) {
    // Having no pick, this reaches only candidates of non-random effects and targets that the move
    // chose. An empty choice is logged, as the rule has a name.
    for (auto& card :
         FindTargets(c, {.Name = "GiveNotBeAttackedToTargeted", .Pick = nullptr, .IsAnyTargetTaken = true}))
        if (!card.IsIndependent) card.IsSkillCantUnderAnyAttack = card._isCantUnderAttack = true;
}
void ChangeAttackableCountOfTargets(const AIEffectCall& c, int count) {
    for (auto& card : FindTargets(c, {.Name = nullptr, .Pick = nullptr, .IsAnyTargetTaken = true}))
        if (!card.IsIndependent && !card.IsDead) card.GiveAttackableCount(count);
}
void RecoverAttackableCountOfTargets(const AIEffectCall& c) {
    auto const pick = [&c](AICardList cards, AISelectTargetPattern pattern) {
        // Cards that still have an attack, or can't attack at all, would waste the effect. This
        // filter holds for picks only; chosen targets and ALL_SELECT recover without it.
        cards.Keep(
            [](const AIVirtualCard& card) { return card.IsUnit && card.AttackableCount < 1 && !card.IsCantAttackAll; });
        // Ranks by the damage of a full round of attacks: attack 3 with two attacks gives 6 and
        // beats attack 5 with one.
        return Foremost(cards, c.SelectCount, pattern,
                        [](const AIVirtualCard& card) { return card.Attack() * card.MaxAttackableCount(); });
    };
    for (auto& card : FindTargets(c, {.Name = nullptr, .Pick = pick, .IsAnyTargetTaken = true}))
        card.RecoverAttackableCount();
}
void GiveBarrierToTargets(const AIEffectCall& c, const AIBarrierText& text) {
    // Chosen targets needn't be candidates, but an empty choice is logged under this name.
    AITargetRule const rule{.Name = "AddMultipleStopTimingShieldToTarget", .Pick = nullptr, .IsAnyTargetTaken = true};
    AddBarrier(FindTargets(c, rule), c.Owner, text);
}
}  // namespace battle::ai
