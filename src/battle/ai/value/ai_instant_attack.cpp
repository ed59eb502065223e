/*
 * Estimates what a follower gains by attacking as soon as it comes into play, and what effects
 * gain that remove cards under the targeting rules of attacks. Both put a temporary attacker on
 * the virtual field, because the simulation and the target checks need a real card there.
 * EvalInstantAttack answers from a memo if it can; otherwise EvaluateNow tries the sets of
 * targets, guards first, then the others and the leader. InstantAttack does the arithmetic on a
 * Strength value, and no target card's life is changed by it.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/moves/ai_target_choice.h"
#include "battle/ai/script/ai_calculator.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/value/ai_evaluation.h"

namespace battle::ai {
namespace {
constexpr int MostAttacks = 50;  // a limit, because counts come from data

// A follower that is on the field only while it is being valued.
class DummyAttacker {
public:
    // Copies the owner and overwrites whatever would make the copy differ from a fresh follower
    // with the given stats. The copy joins both the in-play list and CardListSet, and the
    // destructor must take it out of both.
    DummyAttacker(AIVirtualField& field, AIVirtualCard& owner, int attack, int life, int count, bool isRush)
        : field_(field), card_(field.CopyCard(owner)) {
        card_.OtherEvolveParameter = nullptr;
        auto& p = card_.BaseParameter;
        p.Attack = p.DefaultAttack = attack;
        p.Life = p.DefaultLife = p.MaxLife = p.DefLife = p.LastLife = life;
        // The count is narrowed to 16 bits, so callers have to keep it small; EvalInstantAttack
        // caps it at MostAttacks.
        p.MaxAttackableCount = p.DefaultMaxAttackableCount = card_.AttackableCount = std::int16_t(count);
        card_.IsUnit = card_.IsOnField = card_.IsDummy = true;
        card_.IsSpell = card_.IsAmulet = card_.IsCountdownAmulet = card_.IsInHand = card_.IsDead = false;
        card_.IsRush = isRush;
        card_.IsQuick = !isRush;
        // It has just come into play, and nothing stops it from attacking.
        card_.IsFirstTurn = true;
        card_.IsSummonDrunkenness = card_.IsCantAttackAll = card_.IsSkillCantAttackUnit = card_.IsSkillCantAttackClass =
            card_.IsSkillCantAtkUnitNotHasGuard = false;
        card_.BarrierInfoCollection.List.Clear();
        field_.InplayCards(card_.IsAlly).Add(card_);
        field_.CardListSet.AddInplayCard(card_);
    }
    ~DummyAttacker() {
        field_.InplayCards(card_.IsAlly).Remove(card_);
        card_.IsAlly ? field_.CardListSet.RemoveAllyInplayCard(card_) : field_.CardListSet.RemoveEnemyInplayCard(card_);
    }
    // A copied object would remove the same card from the field a second time.
    DummyAttacker(const DummyAttacker&) = delete;
    AIVirtualCard& operator*() const { return card_; }
    AIVirtualCard* operator->() const { return &card_; }

private:
    AIVirtualField& field_;
    AIVirtualCard& card_;
};

struct Strength {  // the attacker's current values
    int Count, Attack, Life;
    // An attacker without attacks left or without life ends the loops over the targets.
    bool CanHit() const { return Count > 0 && Life >= 1; }
};
struct Target {
    AIVirtualCard* Card;
    float Worth;  // the gain from destroying it
};

class InstantAttack {
public:
    InstantAttack(AIVirtualField& field, const PlayPtn& playPtn, AIVirtualCard& dummy)
        : field_(field), playPtn_(playPtn), dummy_(dummy) {}

    // Attacks the chosen targets one after the other. `isLastBroken`: even the last one was destroyed.
    float HitChosen(const std::vector<Target>& targets, int chosen, Strength& us, bool& isLastBroken) {
        // `us` is changed in place, so the caller can go on with the attacks and life that remain.
        float value = 0;
        int const count = int(targets.size());
        for (int i = 0; i < count && us.CanHit(); ++i) {
            // The first target has the highest bit: with 3 targets, chosen = 5 (binary 101) means
            // the first and the third.
            if (!(chosen >> (count - 1 - i) & 1)) continue;
            auto const& target = targets[std::size_t(i)];
            // Simulated once for each target, with the strength at that moment; the repeated
            // attacks below reuse the result.
            auto const hit = HitOn(*target.Card, us);
            if (hit.KillsAttacker) continue;
            int life = target.Card->Life();
            // Attacker with 5 life and 2 attacks, OwnLife -2, TheirLife -3, target with 4 life:
            // after the first attack 3 and 1 are left, after the second 1 and -2, so the target
            // falls.
            while (life >= 1 && us.Count > 0) {
                us.Life += hit.OwnLife;
                // An attack that the attacker doesn't survive is not counted as a hit. Its life
                // stays below 1, which also ends the outer loop.
                if (us.Life < 1) break;
                life += hit.TheirLife;
                --us.Count;
            }
            if (life > 0) continue;
            value += target.Worth;
            // The mask keeps the bits of the targets after this one; 0 means that no chosen target
            // follows.
            isLastBroken = (chosen & ((1 << (count - 1 - i)) - 1)) == 0;
        }
        return value;
    }
    // If no target can be destroyed: the most damage that the attacks do to one of them.
    float Scratch(const std::vector<Target>& targets, Strength us) {
        int most = 0;
        for (auto const& target : targets) {
            if (!us.CanHit()) break;
            auto const hit = HitOn(*target.Card, us);
            if (hit.KillsAttacker) continue;
            int sum = 0;
            for (int k = 1; us.Count > 0; ++k) {
                us.Life += hit.OwnLife;
                if (us.Life < 1) break;
                --us.Count;
                sum += hit.Damage - k * hit.TargetBuff;
            }
            most = std::max(most, sum);
        }
        return float(most);
    }
    // Takes the strength by value, so the caller's is untouched. The leader's present life serves
    // as the default life: bringing an enemy leader from 20 to 17 yields 0.55 + 0.627 + 0.704 =
    // 1.881 for an ally attacker.
    float HitLeader(Strength us) {
        if (!us.CanHit()) return 0;
        auto& leader = field_.Leader(!dummy_.IsAlly);
        auto const hit = HitOn(leader, us);
        int life = leader.Life();
        for (; us.Count > 0 && life >= 1; --us.Count) {
            us.Life += hit.OwnLife;
            if (us.Life < 1) break;
            life += hit.TheirLife;
        }
        return EvaluateLeaderLife(life, leader.Life(), leader.IsAlly, dummy_.IsAlly);
    }

private:
    struct Hit {
        int OwnLife, TheirLife, Damage, TargetBuff;
        bool KillsAttacker;
    };
    Hit HitOn(AIVirtualCard& target, const Strength& us) {
        // The simulation reads the stats from the card, so the current strength is written into
        // the dummy before each one.
        dummy_.BaseParameter.Attack = us.Attack;
        dummy_.BaseParameter.Life = us.Life;
        AISituationInfo attack(AIVirtualActionInfo::AttackOn(dummy_, target));
        EvalInstantAttackInformation info(attack);
        PseudoSimulateForEvalInstantAttack(attack, field_, playPtn_, info);
        // The target's shield reduces the damage first, and its barriers take what is left.
        int const damage = info.TargetBarrierInfo.SimulateDamageAmount(
            target.SimulateDamageShield(us.Attack + info.AttackerAttackBuff, AIDamageBy::Attack), AIDamageBy::Attack);
        return {info.AttackerLifeBuff - info.AttackerTotalDamage, info.TargetLifeBuff - damage, damage,
                info.TargetLifeBuff, info.IsAttackerDestroyWhenAttack};
    }
    AIVirtualField& field_;
    const PlayPtn& playPtn_;
    AIVirtualCard& dummy_;
};

float EvaluateNow(int attack, int life, int count, const PlayPtn& playPtn, AIVirtualCard& owner,
                  AISituationInfo* situation, bool isRush) {
    auto& field = owner.SelfField();
    std::vector<Target> guards, others;
    // Runs before the dummy is added, so the worths are those of the field without it. What the
    // enemy gets from a card's breaking and leaving is taken off the gain of destroying it.
    for (auto& card : field.EnemyInplayCards)
        if (card.IsUnit && !card.IsCantUnderAnyAttack() && !card.IsDead) {
            float const worth = EvaluateValueOnField(card, playPtn, situation) -
                                EvaluateBreakValue(card, EmptyPlayPtn, true) -
                                EvaluateLeaveValue(card, EmptyPlayPtn, true, nullptr);
            (card.IsGuard ? guards : others).push_back({&card, worth});
        }
    DummyAttacker dummy(field, owner, attack, life, count, isRush);
    InstantAttack attacks(field, playPtn, *dummy);
    Strength const fresh{count, attack, life};
    Strength left = fresh;
    float base = 0;
    if (!guards.empty()) {
        bool areAllBroken = false;
        int const all = (1 << guards.size()) - 1;
        // Guards have to fall before anything else can be attacked, so all of them are tried
        // first, and `left` keeps what remains for the rest.
        base = attacks.HitChosen(guards, all, left, areAllBroken);
        if (!areAllBroken) {  // no attack gets past them
            float most = 0;
            // The other targets are out of reach, so the best smaller set of guards decides. Each
            // set starts from the fresh strength, and set 0 is worth 0.
            for (int chosen = all - 1; chosen >= 0; --chosen) {
                auto us = fresh;
                most = std::max(most, attacks.HitChosen(guards, chosen, us, areAllBroken));
            }
            return most == 0 ? attacks.Scratch(guards, fresh) : most;
        }
    }
    if (left.Count < 1) return base;
    float most = 0;
    // Goes through all 2^n sets, 8 for 3 followers. Set 0 spares all of them and saves the attacks
    // for the leader, whom a rush attacker can't hit.
    for (int chosen = 0; chosen < 1 << others.size(); ++chosen) {
        auto us = left;
        bool isBroken = false;
        float const value = attacks.HitChosen(others, chosen, us, isBroken);
        most = std::max(most, isRush ? value : value + attacks.HitLeader(us));
    }
    return base + most;
}
// Depends only on how many cards the plan has: 3 cards give 251 + 311 + 379 = 941. Beyond 11 cards
// the factors repeat.
std::uint64_t LengthHash(const PlayPtn& playPtn) {
    static constexpr std::uint64_t Factors[] = {251, 311, 379, 283, 113, 523, 269, 463, 911, 661, 541};
    std::uint64_t hash = 0;
    for (int i = 0; i < playPtn.Count(); ++i) hash += Factors[std::size_t(i) % std::size(Factors)];
    return hash;
}
}  // namespace

float EvalInstantAttack(int attack, int life, int count, const PlayPtn& playPtn, AIVirtualCard& owner,
                        AISituationInfo* situation, bool isRush) {
    auto& field = owner.SelfField();
    if (field.IsNoInstantAttack || !owner.IsAlly) return 0;
    // Capped before the key is built, so counts of 50 and 60 share one memo entry.
    count = std::min(count, MostAttacks);
    auto const function = isRush ? AIScriptTokenFuncType::EVAL_RUSH : AIScriptTokenFuncType::EVAL_INSTANT_ATTACK;
    // Life 2, attack 3 and count 1 add 6 + 159 + 313 = 478 to the hashes. Rush is not part of the
    // key, because it already selects `function`.
    auto const key = std::uint64_t(std::int64_t(life) * 3 + std::int64_t(attack) * 53 + std::int64_t(count) * 313) +
                     owner.GetHash() + field.GetHash() + LengthHash(playPtn);
    auto& memo = field.AI->FuncResultContainer;
    if (auto const* known = memo.Find(function, key)) return *known;
    float const value = EvaluateNow(attack, life, count, playPtn, owner, situation, isRush);
    memo.AddRecord(function, key, value);
    return value;
}

// ---- removals with the same targets as an attack
static AIRemovalType RemovalOf(AIScriptTokenArgType type) {
    if (type == AIScriptTokenArgType::BANISH) return AIRemovalType::Banish;
    if (type == AIScriptTokenArgType::DESTROY) return AIRemovalType::Destroy;
    LogError("AIEvalAttackRemoveUtility.CalculateSingleRemoveValue() error!! Not implemented removeType = " +
             std::string(ToString(type)));
    return AIRemovalType::None;
}
// The last argument is the number of removals and the one before it the kind. Too few arguments, a
// count below 1 or an unknown kind give 0.
float EvalAttackRemove(AIVirtualCard& tagOwner, AIVirtualField& field, const PlayPtn& playPtn,
                       AISituationInfo* /*situation*/, AITokens args) {
    if (args.size() < 2) return 0;
    int const count = std::min(ToInt(args.back().Value), MostAttacks);
    auto const removal = RemovalOf(args[args.size() - 2].ArgumentType());
    if (count <= 0 || removal == AIRemovalType::None) return 0;
    // The removals are played out on this list alone, so the field keeps its cards.
    AICardList standing = field.InplayCards(!tagOwner.IsAlly);
    standing.Keep([](const AIVirtualCard& card) { return card.IsUnit && !card.IsCantUnderAnyAttack(); });
    DummyAttacker dummy(field, tagOwner, 1, 1, 1, true);
    float sum = 0;
    for (int i = 0; i < count; ++i) {
        // Checked anew each round, because removing the last guard opens up the other followers.
        bool const hasGuard = standing.CountOf([](const AIVirtualCard& card) { return card.IsGuard; }) > 0;
        AIVirtualCard* best = nullptr;
        float most = LowestValue;
        bool isBestRemoved = false;
        for (auto& card : standing) {
            if (card.IsGuard != hasGuard || !IsAttackPossible(field, *dummy, card, &standing)) continue;
            bool const isStopped =
                card.IsIndependent || (removal == AIRemovalType::Banish ? card.IsUnbanishable : card.IsIndestructible);
            AISituationInfo attack(AIVirtualActionInfo::AttackOn(*dummy, card));
            float const value = isStopped ? 0 : CalculateRemovalValue(card, field, playPtn, &attack, removal, nullptr);
            // The first possible target is taken whatever its value, so a round with only bad
            // targets lowers the sum. A card that resists counts 0.
            if (!best || value > most) best = &card, most = value, isBestRemoved = !isStopped;
        }
        if (!best) break;
        // A card that resists stays in the list, and as a guard it goes on covering the others.
        if (isBestRemoved) standing.Remove(*best);
        sum += most;
    }
    return sum;
}
}  // namespace battle::ai
