/*
 * Models barriers that reduce or stop damage to a card. AddBarrier turns a tag's text into a
 * barrier, stores it with each target and files a record for each event that ends it; the record
 * carries the barrier's hash, which is how a single barrier is found again for removal.
 * CalcDamageAmount sends damage through the barriers one after another.
 * AIBarrierPseudoSimulationInfo does the same on its own copy of the list, so trying out hits and
 * removals leaves the card unchanged.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/field/ai_virtual_field.h"

namespace battle::ai {
using StopAt = AIBarrierStopTiming;

// ---- one barrier
bool AIBarrierInfo::IsMatchingStopTiming(AIBarrierStopTiming timing) const {
    // A barrier without timings matches None and nothing else.
    if (!StopTimingCount) return timing == StopAt::None;
    return std::find(StopTimingList, StopTimingList + StopTimingCount, timing) != StopTimingList + StopTimingCount;
}
// Must run after all other fields are set. Barriers with equal contents get equal hashes, so a
// hash names a kind of barrier rather than one instance. The amount and range enter just for the
// types that use them. Timings are weighted by their position, so the same timings in another
// order give another hash.
void AIBarrierInfo::UpdateHash() {
    static constexpr std::uint64_t TimingWeights[] = {907, 911, 919, 929, 937};
    Hash = std::uint64_t(DamageType) * 199 + std::uint64_t(Type) * 223;
    for (int i = 0; i < StopTimingCount; ++i) Hash += std::uint64_t(StopTimingList[i]) * TimingWeights[i];
    if (Type == AIBarrierType::DamageCut || Type == AIBarrierType::DamageClipping)
        Hash += std::uint64_t(std::int64_t(BarrierAmount)) * 137;
    if (Type == AIBarrierType::DamageClipping) Hash += std::uint64_t(std::int64_t(ClipRange)) * 1109;
}
// Damage from a spell is also skill damage: barriers of type All, Skill and Spell act on it.
// Damage from other skills isn't touched by Spell barriers.
static bool ActsOn(AIDamageType type, AIDamageBy by) {
    switch (type) {
        case AIDamageType::All:
            return true;
        case AIDamageType::Attack:
            return by == AIDamageBy::Attack;
        case AIDamageType::Skill:
            return by != AIDamageBy::Attack;
        case AIDamageType::Spell:
            return by == AIDamageBy::Spell;
    }
    return false;
}
// The order matters, because each barrier sees what the previous one left. Damage 5 through a cut
// of 2 gives 3, and a clip with range 4 and amount 1 then makes it 1. With the clip first, 5 is
// beyond its range and passes, and the cut leaves 3.
int CalcDamageAmount(std::span<const AIBarrierInfo> barriers, const AIVirtualCard& owner, int damage, AIDamageBy by) {
    for (auto const& barrier : barriers) {  // oldest first
        if (!ActsOn(barrier.DamageType, by)) continue;
        switch (barrier.Type) {
            case AIBarrierType::DamageCut:
                damage = std::max(0, damage - barrier.BarrierAmount);
                break;
            case AIBarrierType::DamageClipping:
                // Damage above ClipRange passes in full. The minimum keeps the clip from raising
                // damage that is already below the amount.
                if (damage <= barrier.ClipRange) damage = std::min(damage, barrier.BarrierAmount);
                break;
            case AIBarrierType::DamageClippingLifeLowerLimit:
                // Leaves the card at 1 life: with 3 life, damage 10 becomes 2. With 0 life this
                // gives -1, which is why the SimulateDamageAmount functions clamp the result at 0.
                damage = std::min(damage, owner.Life() - 1);
                break;
            case AIBarrierType::Shield:
                damage = 0;
                break;
            case AIBarrierType::None:
                break;
        }
    }
    return damage;
}

// ---- a card's barriers
static bool IsShield(const AIBarrierInfo& barrier) {  // also true for a clip that reduces all damage to 0
    return barrier.Type == AIBarrierType::Shield ||
           (barrier.Type == AIBarrierType::DamageClipping && barrier.ClipRange == AIBarrierInfo::EveryDamage &&
            barrier.BarrierAmount < 1);
}
// The type must match exactly, so a shield against all damage shows up in HasShieldAll but not in
// the narrower questions.
static bool HasShield(const Vec<AIBarrierInfo>& list, AIDamageType type) {
    for (auto const& barrier : list)
        if (barrier.DamageType == type && IsShield(barrier)) return true;
    return false;
}
bool AIBarrierInfoCollection::HasShieldAll() const { return HasShield(List, AIDamageType::All); }
bool AIBarrierInfoCollection::HasShieldAttack() const { return HasShield(List, AIDamageType::Attack); }
bool AIBarrierInfoCollection::HasShieldSkill() const { return HasShield(List, AIDamageType::Skill); }
bool AIBarrierInfoCollection::HasShieldSpell() const {
    // Skill shields stop spells too, as in ActsOn.
    return HasShieldSkill() || HasShield(List, AIDamageType::Spell);
}
// Removes at most one barrier, the newest match, because equal barriers share a hash and another
// copy may still be in force.
void AIBarrierInfoCollection::DepriveCertainBarrier(std::uint64_t hash, AIBarrierStopTiming timing) {
    for (int i = List.Count() - 1; i >= 0; --i)
        if (List[i].Hash == hash && List[i].IsMatchingStopTiming(timing)) return List.RemoveAt(i);
}
std::uint64_t AIBarrierInfoCollection::GetHash() const {
    std::uint64_t sum = 0;
    // A sum, so the order in which the barriers were added doesn't change the hash.
    for (auto const& barrier : List) sum += barrier.Hash;
    return sum;
}

// The barriers are copied but the owner is kept as a pointer. It must outlive this object, and its
// life is read anew at each simulated hit.
AIBarrierPseudoSimulationInfo::AIBarrierPseudoSimulationInfo(AIVirtualCard& owner) : Owner(&owner) {
    auto const barriers = owner.BarrierInfoCollection.Barriers();
    List.assign(barriers.begin(), barriers.end());
}
int AIBarrierPseudoSimulationInfo::SimulateDamageAmount(int damage, AIDamageBy by) const {
    return List.empty() ? std::max(0, damage) : std::max(0, CalcDamageAmount(List, *Owner, damage, by));
}
// Unlike DepriveCertainBarrier, removes every barrier that ends at this timing.
void AIBarrierPseudoSimulationInfo::DepriveBarrier(AIBarrierStopTiming timing) {
    std::erase_if(List, [&](const AIBarrierInfo& barrier) { return barrier.IsMatchingStopTiming(timing); });
}
void AIBarrierPseudoSimulationInfo::DepriveCertainBarrier(AIBarrierStopTiming timing, std::uint64_t hash) {
    auto const last = std::find_if(List.rbegin(), List.rend(), [&](const AIBarrierInfo& barrier) {
        return barrier.Hash == hash && barrier.IsMatchingStopTiming(timing);
    });
    // The base of a reverse iterator points one element further, so `std::next(last).base()` is
    // the found element itself.
    if (last != List.rend()) List.erase(std::next(last).base());
}

// ---- what a tag gives
static AIDamageType DamageTypeOf(AIScriptTokenArgType word) {
    switch (word) {
        case AIScriptTokenArgType::ALL_DAMAGE:
            return AIDamageType::All;
        case AIScriptTokenArgType::ATTACK_DAMAGE:
            return AIDamageType::Attack;
        case AIScriptTokenArgType::SPELL_DAMAGE:
            return AIDamageType::Spell;
        case AIScriptTokenArgType::SKILL_DAMAGE:
            return AIDamageType::Skill;
        default:
            // An unknown word is reported, and the barrier then acts on all damage.
            LogError("AIBarrierSimulationUtility.GetDamageTypeFromArgType() error!! argument " +
                     std::string(ToString(word)) + " is illegal!!!!!");
            return AIDamageType::All;
    }
}
static AIBarrierStopTiming TimingOf(AIScriptTokenArgType word, bool isAlly) {  // words are seen from the owner's side
    switch (word) {
        case AIScriptTokenArgType::NONE:
            return StopAt::None;
        case AIScriptTokenArgType::WHEN_DAMAGED:
            return StopAt::AfterDamage;
        case AIScriptTokenArgType::WHEN_LEAVE:
            return StopAt::WhenLeaveStop;
        // The result is seen from the AI's side. On an enemy card, WHEN_ALLY_TURNEND means the end
        // of the human player's turn and so gives OpponentTurnEnd.
        case AIScriptTokenArgType::WHEN_ALLY_TURNEND:
            return isAlly ? StopAt::AllyTurnEnd : StopAt::OpponentTurnEnd;
        case AIScriptTokenArgType::WHEN_OPPONENT_TURNEND:
            return isAlly ? StopAt::OpponentTurnEnd : StopAt::AllyTurnEnd;
        case AIScriptTokenArgType::WHEN_ALLY_TURNSTART:
            return isAlly ? StopAt::AllyTurnStart : StopAt::OpponentTurnStart;
        case AIScriptTokenArgType::WHEN_OPPONENT_TURNSTART:
            return isAlly ? StopAt::OpponentTurnStart : StopAt::AllyTurnStart;
        default:
            LogError("AIBarrierSimulationUtility.GetBarrierStopTimingFromArgType() error!! argument " +
                     std::string(ToString(word)) + " is illegal!!!!!");
            return StopAt::None;
    }
}
AIBarrierInfo MakeBarrier(const AIBarrierText& text, const AIVirtualCard& tagOwner) {
    AIBarrierInfo barrier;
    barrier.Type = text.Type;
    barrier.DamageType = DamageTypeOf(text.DamageType);
    barrier.BarrierAmount = text.Amount;
    barrier.ClipRange = text.ClipRange;
    // NONE adds nothing, so a text with just NONE leaves the count at 0, which
    // IsMatchingStopTiming reads as no end. Timings that don't fit in the array are left out.
    for (auto const word : text.StopTimings)
        if (auto const timing = TimingOf(word, tagOwner.IsAlly);
            timing != StopAt::None && barrier.StopTimingCount < std::size(barrier.StopTimingList))
            barrier.StopTimingList[barrier.StopTimingCount++] = timing;
    barrier.UpdateHash();
    return barrier;
}
// The tag owner's side decides what "ally" and "opponent" mean in the timings, even for targets on
// the other side.
void AddBarrier(const AICardList& targets, AIVirtualCard& tagOwner, const AIBarrierText& text) {
    auto const barrier = MakeBarrier(text, tagOwner);
    // In the order of AIBarrierStopTiming.
    static constexpr AIStopEvent Events[] = {{},
                                             AIStopEvent::AllyTurnEnd,
                                             AIStopEvent::OpponentTurnEnd,
                                             AIStopEvent::Leave,
                                             AIStopEvent::AfterDamage,
                                             AIStopEvent::AllyTurnStart,
                                             AIStopEvent::OpponentTurnStart};
    for (auto& target : targets) {
        target.BarrierInfoCollection.AddBarrierInfo(barrier);
        for (int i = 0; i < barrier.StopTimingCount; ++i) {
            // MakeBarrier never stores None, so the empty first entry of Events isn't used.
            AIStopRecord end{Events[std::size_t(barrier.StopTimingList[i])], AITagPreprocessInfoType::BARRIER_STOP};
            end.TargetCard = target;
            end.BarrierHash = barrier.Hash;
            // A barrier that ends by leaving is tied to the card that gave it, so the record names
            // that card as well as the target.
            if (end.Event == AIStopEvent::Leave) end.Provider = tagOwner;
            target.SelfField().TagPreprocessContainer.Append(end);
        }
    }
}
}  // namespace battle::ai
