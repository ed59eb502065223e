// The lowest level: one move at a time, based on the values of single cards. It doesn't try moves in advance.
#include "battle/ai/effects/effects.h"
#include "battle/ai/player/ai_mind.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/moves/damage.h"
#include "battle/rule_types.h"

namespace battle::ai {
namespace {
// Marks a card that can't attack or be attacked. The later checks test for a value below 0, so a
// card whose own evaluation is negative is mostly treated the same way.
constexpr float TakesNoPart = -1;
using Values = std::vector<float>;
// On an empty range `max_element` returns the end iterator, which must not be dereferenced, so an
// empty side gives `LowestValue` instead.
float Most(const Values& values) { return values.empty() ? LowestValue : *std::ranges::max_element(values); }

struct Targets {
    // Holds one entry per card in field order, including cards that can't be attacked, so an index
    // here is also the index in `Side()`.
    Values values;
    bool hasGuard = false;
    int best = -1;  // the most valuable card that may be attacked
};

struct WeakLogic {
    AIVirtualField& field;
    const PlayPtn& bestPlayPtn;
    AICards& Side(bool isAlly) const { return field.InplayCards(isAlly); }

    // The value of each card of a side as an attacker.
    Values Attackers(bool isAlly) const {
        Values values;
        for (auto& card : Side(isAlly)) {
            // Allies must be able to attack right now, and their target must not be random.
            // Enemies are judged for their next turn, so being a follower is enough.
            bool const takesPart = isAlly ? card.IsAttackable(EmptyPlayPtn) && !HasRandomAttack(card) : card.IsUnit;
            values.push_back(takesPart ? EvaluateValueOnField(card, bestPlayPtn, nullptr) : TakesNoPart);
        }
        return values;
    }
    // A non-empty `threat` must have one entry per card of the same side in the same order,
    // because it is indexed without a check.
    Targets TargetsOf(bool isAlly, const Values& threat = {}) const {
        Targets targets;
        float bestGuard = LowestValue, bestOther = LowestValue;
        int guard = -1, other = -1, i = 0;
        for (auto& card : Side(isAlly)) {
            float value = TakesNoPart;
            if (card.IsUnit && !card.IsCantUnderAnyAttack()) {
                value = EvaluateValueOnField(card, EmptyPlayPtn, nullptr);
                // Only a positive threat raises the value: a card worth 3 with a threat of 2.5
                // counts as 5.5, while a negative threat leaves it at 3.
                if (!threat.empty()) value += std::max(0.f, threat[std::size_t(i)]);
                targets.hasGuard |= card.IsGuard;
                auto& most = card.IsGuard ? bestGuard : bestOther;
                // A guard may become the best target even with a negative value, because it stands
                // in the way; other cards need at least 0. The strict comparison keeps the first
                // of equal cards.
                if (value > most && (card.IsGuard || value >= 0)) most = value, (card.IsGuard ? guard : other) = i;
            }
            targets.values.push_back(value);
            ++i;
        }
        // Guards come first whatever the values are: a guard worth 1 is chosen over another card
        // worth 6.
        targets.best = targets.hasGuard ? guard : other;
        return targets;
    }

    // How much each enemy follower could gain next turn, alone or together with others.
    Values Threat() const {
        auto& attackers = Side(false);
        Values threat(std::size_t(attackers.Count()), LowestValue);
        Values const values = Attackers(false);
        if (Most(values) < 0) return threat;
        Targets const targets = TargetsOf(true);
        // Each pattern is a set of attackers, with the highest bit for card 0: of three cards, 4
        // (100) is card 0 alone and 3 (011) is cards 1 and 2. EvaluatePattern must read the bits
        // in the same order. Each further card doubles the work.
        for (int pattern = 0; pattern < 1 << attackers.Count(); ++pattern)
            for (int j = 0; j < Side(true).Count(); ++j) {
                // Every member of the pattern is credited with the whole advantage, not a share of
                // it, and keeps the best result over all patterns and targets.
                float const advantage = EvaluatePattern(pattern, j, targets, values);
                for (int i = 0; i < attackers.Count(); ++i)
                    if (pattern >> (attackers.Count() - 1 - i) & 1)
                        threat[std::size_t(i)] = std::max(threat[std::size_t(i)], advantage);
            }
        return threat;
    }
    float EvaluatePattern(int pattern, int j, const Targets& targets, const Values& attackerValues) const {
        auto& attackers = Side(false);
        auto& target = Side(true)[j];
        float const worth = targets.values[std::size_t(j)];
        if (worth < 0) return worth;
        bool isBlocked = false;
        for (auto& card : attackers) isBlocked |= !card.IsIgnoreGuard || card.IsSkillCantAttackUnit;
        if (targets.hasGuard && !target.IsGuard && isBlocked) return TakesNoPart;
        float cost = 0;
        int damage = 0;
        bool isKilled = false;
        for (int i = 0; i < attackers.Count(); ++i) {
            if (!(pattern >> (attackers.Count() - 1 - i) & 1)) continue;
            auto const& attacker = attackers[i];
            float const value = attackerValues[std::size_t(i)];
            // One card that takes no part spoils the whole pattern. Nothing is lost, since the
            // same set without it is a pattern of its own.
            if (value < 0) return TakesNoPart;
            damage += attacker.Attack();
            isKilled |= attacker.IsKiller;
            // A surviving attacker costs the damage it takes, a dying one its full value. Against
            // a target with attack 3 that is no killer, life 5 costs 3 and life 3 costs
            // everything.
            cost += target.IsKiller || attacker.Life() <= target.Attack() ? value : float(target.Attack());
        }
        // Two attackers with attack 2 and life 3 kill a target with attack 2, life 4 and worth 6:
        // damage is 4, cost is 2 + 2, so the result is 2.
        return isKilled || damage >= target.Life() ? worth - cost : TakesNoPart;
    }

    // One attacker against one target, with the rules of the real battle.
    float EvaluateDuel(int i, int j, const Values& allies, const Targets& targets) const {
        auto const &ally = Side(true)[i], &enemy = Side(false)[j];
        float const allyValue = allies[std::size_t(i)], enemyValue = targets.values[std::size_t(j)];
        if (allyValue < 0 || enemyValue < 0 || ally.IsSkillCantAttackUnit) return TakesNoPart;
        if (targets.hasGuard && !enemy.IsGuard && !ally.IsIgnoreGuard) return TakesNoPart;
        // Without a `BaseCard` the damage can't be calculated, so such a card dies only to a
        // killer.
        auto const dies = [](const AIVirtualCard& card, const AIVirtualCard& by) {
            return by.IsKiller || (card.BaseCard && CalculateFinalDamageAmount(*card.BaseCard, by.Attack(), false,
                                                                               false) >= card.Life());
        };
        // Trading an ally worth 3 for an enemy worth 5 gives 2. If neither dies the result is 0,
        // which AttackWeak doesn't count as a loss.
        return (dies(enemy, ally) ? enemyValue : 0) - (dies(ally, enemy) ? allyValue : 0);
    }
    // Returns the index of the least valuable ally that takes part, may attack the class and has
    // attack above 0, the first one on a tie, or -1 if there is none.
    int CalcMinClassAttackableAlly(const Values& allies) const {
        int least = -1;
        for (int i = 0; i < Side(true).Count(); ++i) {
            auto const& card = Side(true)[i];
            if (allies[std::size_t(i)] >= 0 && !card.IsCantAttackClass() && card.Attack() > 0 &&
                (least < 0 || allies[std::size_t(i)] < allies[std::size_t(least)]))
                least = i;
        }
        return least;
    }
};
}  // namespace

AIAnswer EnemyAI::Mind::AttackWeak() {
    WeakLogic const weak{**field, BestPlayPtn()};
    Values const allies = weak.Attackers(true);
    if (Most(allies) < 0) return {};
    Targets const targets = weak.TargetsOf(false, weak.Threat());
    if (targets.best < 0) return {};
    float best = LowestValue;
    int attacker = 0, target = 0;
    for (int i = 0; i < weak.Side(true).Count(); ++i)
        for (int j = 0; j < weak.Side(false).Count(); ++j)
            if (float const gain = weak.EvaluateDuel(i, j, allies, targets); gain > best)
                best = gain, attacker = i, target = j;
    if (best < 0) {  // every attack loses something; half of the time it attacks anyway
        // This number is drawn only when no duel reaches 0, so the random sequence depends on the
        // state of the field.
        if (stableRandom() % 100 < 50) return {};
        attacker = weak.CalcMinClassAttackableAlly(allies);
        target = targets.best;
        if (attacker < 0) return {};
    }
    auto const action = AIVirtualActionInfo::AttackOn(weak.Side(true)[attacker], weak.Side(false)[target]);
    // The fallback pair was chosen without regard to its duel result and may be one that
    // EvaluateDuel rejected, for example because of a guard, so the rules are checked once more.
    if (!IsAttackPossible(**field, *action.Actor, *action.AttackTarget)) return {};
    auto operation = Attack(action);
    operation.Value = best;
    operation.Plan = Describe({&action, 1});
    return operation;
}

AIAnswer EnemyAI::Mind::EvoWeak() {
    constexpr float FarBehind = -8;
    if (!ai.ALLY->IsEvolve()) return {};
    stableRandom();  // the number isn't needed, but later random decisions depend on this draw
    // Evolving is considered only at an advantage of -8 or lower. The draw above comes first, so
    // that both outcomes use up one number.
    if (ai.FieldAdvantage > FarBehind) return {};
    WeakLogic const weak{**field, BestPlayPtn()};
    Targets const targets = weak.TargetsOf(false, weak.Threat());
    float best = 0;
    AIVirtualCard* chosen = nullptr;
    for (auto& card : weak.Side(true)) {
        if (!card.IsAbleEvolution() || !card.IsFirstTurn || (card.IsQuick && !card.IsAttackable(EmptyPlayPtn)) ||
            !card.BaseCard || IsNoNormalEvo(card, EmptyPlayPtn))
            continue;
        int const attack = card.BaseCard->EvoAtk, life = card.BaseCard->EvoLife;
        float const worth =
            GetBattleBonusRate(card, BestPlayPtn()) * float(attack + life) + GetFieldBonus(card, BestPlayPtn());
        float gain = TakesNoPart;
        for (int j = 0; j < weak.Side(false).Count(); ++j) {
            auto const& enemy = weak.Side(false)[j];
            float const value = targets.values[std::size_t(j)];
            // Only enemies that the evolved attack kills in one hit count, so a card without such
            // a target keeps a negative gain and isn't chosen.
            if (value <= 0 || attack < enemy.Life()) continue;
            // The card's own worth is subtracted if the enemy would kill it in return: value 5 and
            // worth 4 leave 1. A negative worth is cut to 0, or losing the card would raise the
            // gain.
            gain = std::max(gain, value - (enemy.Attack() >= life ? std::max(0.f, worth) : 0));
        }
        // As `best` starts at 0, an even trade is accepted. On a tie the later card wins, unlike
        // in AttackWeak.
        if (gain >= best) best = gain, chosen = &card;
    }
    if (!chosen) return {};
    auto operation = Evolve(*chosen);
    operation.Plan = std::string(chosen->CardName()) + " evolves";
    return operation;
}
}  // namespace battle::ai
