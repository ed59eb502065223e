/*
 * Answers questions about a virtual field: the highest, lowest or summed attack, life, cost or
 * value of some cards, the worth of returning cards to the hand, and whether planned plays fit on
 * the board. Many methods choose a card list and pass it with a condition and a getter to
 * MostAmong or SumAmong, which give 0 when nothing fits. A play pattern holds indexes into the
 * allied hand, which GetPlayptnCards turns into cards, so planned cards are added for the allied
 * side alone. The methods about room walk the plan through EachPlay, in the order of play.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/moves/ai_target_choice.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/value/ai_evaluation.h"

namespace battle::ai {
namespace {
template <class Cards, class Fits, class Value>
int MostAmong(const Cards& cards, Fits&& fits, Value&& value) {  // 0 if there are none
    // Starting at 0 also means that the result can't be negative: attacks of -1 and -3 give 0.
    int most = 0;
    for (auto& card : cards)
        if (fits(card)) most = std::max(most, int(value(card)));
    return most;
}
// Negative values lower this sum, whereas MostAmong ignores them.
template <class Cards, class Fits, class Value>
int SumAmong(const Cards& cards, Fits&& fits, Value&& value) {
    int sum = 0;
    for (auto& card : cards)
        if (fits(card)) sum += value(card);
    return sum;
}
bool IsFollowerCard(const AIVirtualCard& card) { return card.IsUnit; }
bool IsLivingFollower(const AIVirtualCard& card) { return card.IsUnit && !card.IsDead; }
int AttackOf(const AIVirtualCard& card) { return card.Attack(); }
int LifeOf(const AIVirtualCard& card) { return card.Life(); }
// Both sides of EvalForcedExchangeVirtual are valued with this setting, so that their difference
// compares like with like.
constexpr AIValuing ForExchange{.doesUseLostLife = false};
}  // namespace

// ---- attack and life
int AIVirtualField::GetInplayAttackSumToLeader(bool isAlly) {
    return SumAmong(
        InplayCards(isAlly),
        [&](AIVirtualCard& card) {
            // The sides are counted differently: ours need to be followers that can attack the
            // enemy leader now, while on the other side it's enough not to be dead.
            return isAlly ? card.IsUnit && IsAttackPossible(*this, card, *EnemyClass) : !card.IsDead;
        },
        AttackOf);
}
float AIVirtualField::GetInplayFollowerTotalValue(const PlayPtn& playPtn, bool isAlly) {
    float sum = 0;
    for (auto& card : InplayCards(isAlly))
        if (card.IsUnit) sum += EvaluateValueOnField(card, playPtn, nullptr);
    return sum;
}
float AIVirtualField::GetInplayTotalValue() {
    // Above 0 if our followers are worth more. Both sides are valued with the empty pattern, so
    // planned plays have no influence.
    return GetInplayFollowerTotalValue(EmptyPlayPtn, true) - GetInplayFollowerTotalValue(EmptyPlayPtn, false);
}
// The result is a life, not an attack: the highest life among the side's cards that can attack.
int AIVirtualField::GetAllyMaxAttackableLife(bool isAlly) {
    return MostAmong(
        InplayCards(isAlly), [](AIVirtualCard& card) { return card.IsAttackable(EmptyPlayPtn); }, LifeOf);
}
int AIVirtualField::GetMemberMaxAttack(AIVirtualCard* tagOwner, AITokens filters, const PlayPtn& playPtn,
                                       AISituationInfo* situation) {
    if (!tagOwner) return 0;
    auto const fits = [&](AIVirtualCard& card) {
        return card.IsUnit && CheckMatchTargetFiltering(card, nullptr, filters, playPtn, tagOwner, situation);
    };
    int most = 0;
    // Planned cards count up to and including the tag owner, since later ones aren't played yet
    // when it acts. With planned attacks of 2, 5 (the owner) and 7 and a 3 in play, the result is
    // 5. If the owner isn't in the plan, all its cards are looked at.
    if (tagOwner->IsAlly)
        for (auto& card : GetPlayptnCards(playPtn)) {
            if (fits(card)) most = std::max(most, card.Attack());
            if (card.IsSameCard(*tagOwner)) break;
        }
    return std::max(most, MostAmong(
                              InplayCards(tagOwner->IsAlly),
                              [&](AIVirtualCard& card) { return !card.IsDead && fits(card); }, AttackOf));
}
int AIVirtualField::GetMemberMaxLife(const PlayPtn& playPtn, bool isAlly) {
    int const inPlay = MostAmong(InplayCards(isAlly), IsFollowerCard, LifeOf);
    return isAlly ? std::max(inPlay, MostAmong(GetPlayptnCards(playPtn), IsFollowerCard, LifeOf)) : inPlay;
}
int AIVirtualField::GetEnemyInPlayMinAttack() {
    // -1 means that no living follower was found yet, which keeps "none" apart from a real attack
    // of 0 during the loop. Attacks of 4, 2 and 3 take it from -1 to 4, then 2, and it stays 2.
    // The last line turns a remaining -1 into 0.
    int least = -1;
    for (auto& card : EnemyInplayCards)
        if (IsLivingFollower(card)) least = least < 0 ? std::max(card.Attack(), 0) : std::min(least, card.Attack());
    return std::max(least, 0);
}
int AIVirtualField::GetEnemyInPlayMaxAttack() { return MostAmong(EnemyInplayCards, IsLivingFollower, AttackOf); }
int AIVirtualField::GetAllyInplayMaxAttack() { return MostAmong(AllyInplayCards, IsLivingFollower, AttackOf); }
int AIVirtualField::GetMaxAllyAttackableUnitAttack(const PlayPtn& playPtn, bool isAlly) {
    return MostAmong(
        InplayCards(isAlly), [&](AIVirtualCard& card) { return card.IsUnit && card.IsAttackable(playPtn); }, AttackOf);
}
int AIVirtualField::GetMaxAllyNonAttackableUnitAttack(const PlayPtn& playPtn) {
    return MostAmong(
        AllyInplayCards,
        [&](AIVirtualCard& card) {
            // A follower that merely used up its attacks is left out: with a count of 0 and a
            // maximum of 1 neither condition holds. One whose maximum is 0 counts.
            return card.IsUnit && !card.IsAttackable(playPtn) &&
                   (card.AttackableCount > 0 || card.MaxAttackableCount() < 1);
        },
        AttackOf);
}
int AIVirtualField::GetAttackTargetMaxAtk(AIVirtualCard& tagOwner) {
    auto const canBeAttacked = [&](AIVirtualCard& card) {
        return card.IsUnit && !card.IsDead && !card.IsCantUnderAttack(tagOwner, BestPlayPtn);
    };
    auto& others = InplayCards(!tagOwner.IsAlly);
    bool hasGuard = false;
    // A guard protects the others only if it can be attacked itself; one that can't be must not
    // hide the rest.
    for (auto& card : others) hasGuard = hasGuard || (card.IsGuard && canBeAttacked(card));
    // With a guard of attack 2 and another follower of attack 6 the result is 2, or 6 if the tag
    // owner ignores guards.
    bool const onlyGuards = hasGuard && !tagOwner.IsIgnoreGuard;
    return MostAmong(
        others, [&](AIVirtualCard& card) { return (card.IsGuard || !onlyGuards) && canBeAttacked(card); }, AttackOf);
}
static int SumOfMembers(AIVirtualField& field, const PlayPtn& playPtn, bool isAlly,
                        int (*value)(const AIVirtualCard&)) {
    int const inPlay = SumAmong(field.InplayCards(isAlly), IsLivingFollower, value);
    // Only cards in play are tested for being dead; planned cards are still in the hand and just
    // need to be followers.
    return isAlly ? inPlay + SumAmong(field.GetPlayptnCards(playPtn), IsFollowerCard, value) : inPlay;
}
int AIVirtualField::GetMemberAtkSum(const PlayPtn& playPtn, bool isAlly) {
    return SumOfMembers(*this, playPtn, isAlly, AttackOf);
}
int AIVirtualField::GetMemberLifeSum(const PlayPtn& playPtn, bool isAlly) {
    return SumOfMembers(*this, playPtn, isAlly, LifeOf);
}
// Adds up the life that the matching cards and leaders of both sides have lost. A leader at 15 of
// 20 and a follower at 3 of 5 give 7. The filters have already made the choice, so the condition
// accepts each card.
int AIVirtualField::GetTotalDamage(AITokens filters, AIVirtualCard* tagOwner, AISituationInfo* situation) {
    return SumAmong(
        MultipleFiltering(CardListSet.BothClassAndInplayCards, filters, tagOwner, BestPlayPtn, situation, true),
        [](const AIVirtualCard&) { return true; },
        [](const AIVirtualCard& card) { return card.MaxLife() - card.Life(); });
}
int AIVirtualField::GetSummonDrunkenAtkMax(AIVirtualCard& tagOwner) {
    return MostAmong(
        InplayCards(tagOwner.IsAlly), [](const AIVirtualCard& card) { return card.IsSummonDrunkenness; }, AttackOf);
}

// ---- values
template <class Better>
static float ExtremeValue(AIVirtualField& field, const PlayPtn& playPtn, bool isAlly, Better&& better) {
    float best = 0;
    // Needed because `best` starts at 0: without it the minimum of 3 and 5 would be 0, as would
    // the maximum of -3 and -5. An empty side still gives 0.
    bool isAny = false;
    for (auto& card : field.InplayCards(isAlly)) {
        // The pattern's indexes belong to the allied hand, so enemy cards are valued with the
        // empty one.
        float const value = EvaluateValueOnField(card, isAlly ? playPtn : EmptyPlayPtn, nullptr);
        if (!isAny || better(value, best)) best = value;
        isAny = true;
    }
    return best;
}
float AIVirtualField::CalcMinEvaluateValue(const PlayPtn& playPtn, bool isAlly) {
    return ExtremeValue(*this, playPtn, isAlly, std::less<float>());
}
float AIVirtualField::CalcMaxEvaluateValue(const PlayPtn& playPtn, bool isAlly) {
    return ExtremeValue(*this, playPtn, isAlly, std::greater<float>());
}
// Pairs our least valuable follower that can attack, has at least the required attack and isn't a
// killer with the enemy's most valuable card. The result is what we gain in value, or 0 if there
// is no such pair. On equal values the first card found stays.
float AIVirtualField::EvalForcedExchangeVirtual(int attackLimit, const PlayPtn& playPtn) {
    AIVirtualCard *ours = nullptr, *theirs = nullptr;
    float least = 0, most = 0;
    for (auto& card : AllyInplayCards) {
        if (!card.IsUnit || card.IsKiller || card.Attack() < attackLimit || !card.IsAttackable(EmptyPlayPtn)) continue;
        float const value = EvaluateValueOnField(card, playPtn, nullptr, ForExchange);
        if (!ours || value < least) ours = &card, least = value;
    }
    if (!ours) return 0;
    for (auto& card : EnemyInplayCards) {
        float const value = EvaluateValueOnField(card, playPtn, nullptr, ForExchange);
        if (!theirs || value > most) theirs = &card, most = value;
    }
    // The enemy card has to outlive both our attack and the limit. With our value 2 and attack 3,
    // a limit of 2 and an enemy of value 7 and life 5, the result is 5; with life 3 it is 0. The
    // card was chosen by value alone, so no other enemy is tried if it fails here.
    return theirs && theirs->Life() > ours->Attack() && theirs->Life() > attackLimit ? most - least : 0;
}
// What happens when a card leaves play is good for its own side, so the bonus is added for our
// cards and subtracted for the enemy's.
static float ValueOfBounce(AIVirtualCard& card, const PlayPtn& playPtn, int restPp) {
    float const leave = GetAllLeaveBonus(card, playPtn, false, nullptr);
    return EvaluateBounceValue(card, playPtn, restPp, true) + (card.IsAlly ? leave : -leave);
}
float AIVirtualField::EvalRandomBounce(AITokens filters, AIVirtualCard& tagOwner, const PlayPtn& playPtn, int count) {
    auto const candidates = MultipleFiltering(CardListSet.BothInplayCards, filters, &tagOwner, playPtn, nullptr, true);
    if (count <= 0 || candidates.Empty()) return 0;
    int const restPp = AI->PlayPtnRecorder->GetRestPp(playPtn, *this);
    float sum = 0;
    // Enough picks to take every candidate: nothing is left to chance, so the values are added
    // without averaging.
    if (count >= candidates.Count()) {
        for (auto& card : candidates)
            if (!card.IsIndependent && !card.IsIndestructible) sum += ValueOfBounce(card, playPtn, restPp);
        return sum;
    }
    // Each card is chosen equally often.
    for (auto& card : candidates)
        if (!card.IsIndependent) sum += ValueOfBounce(card, playPtn, restPp);
    // The expected value: 2 picks among 4 candidates worth 10 together give 5. Independent cards
    // add nothing to the sum but stay in the divisor, because a pick can still fall on them.
    return sum * float(count) / float(candidates.Count());
}
float AIVirtualField::EvalTargetingBounce(AITokens filters, AIVirtualCard& tagOwner, const PlayPtn& playPtn) {
    auto candidates = MultipleFiltering(CardListSet.BothInplayCards, filters, &tagOwner, playPtn, nullptr, true);
    if (candidates.Empty()) return 0;
    // Forced targeting narrows the list before the checks below, so a card that it rules out can't
    // win by its value.
    candidates = SelectCandidatesWithForceTargeting(candidates, tagOwner, playPtn);
    int const restPp = AI->PlayPtnRecorder->GetRestPp(playPtn, *this);
    // This stays the result if there were candidates but none may be bounced, which differs from
    // the 0 for no candidates at all. Starting from 0 would hide that the best choice has a
    // negative value.
    float most = LowestValue;
    for (auto& card : candidates)
        if (!card.IsDead && card.IsOnField && !card.IsIndependent &&
            (card.IsAlly == tagOwner.IsAlly || !card.CantBeFocusedSkill()))
            most = std::max(most, ValueOfBounce(card, playPtn, card.IsAlly ? restPp : 0));
    return most;
}
// Nothing is chosen here, so the values of all matching cards are simply added; independent cards
// and those off the field are skipped.
float AIVirtualField::EvalAllBounce(AITokens filters, AIVirtualCard& tagOwner, const PlayPtn& playPtn) {
    int const restPp = AI->PlayPtnRecorder->GetRestPp(playPtn, *this);
    float sum = 0;
    for (auto& card : MultipleFiltering(CardListSet.BothInplayCards, filters, &tagOwner, playPtn, nullptr, true))
        if (card.IsOnField && !card.IsIndependent) sum += ValueOfBounce(card, playPtn, restPp);
    return sum;
}

// ---- hands, evolutions
int AIVirtualField::GetHandMinCost(AIVirtualCard* tagOwner) {
    if (AllyHandCards.Empty() || (tagOwner && !tagOwner->IsAlly)) return 0;
    // The result is this start value if the tag owner is the only card in hand, because a card
    // isn't compared with itself.
    int least = 2147483647;
    for (auto& card : AllyHandCards)
        if (!tagOwner || !card.IsSameCard(*tagOwner)) least = std::min(least, card.Cost);
    return least;
}
int AIVirtualField::GetHandMaxCost(AIVirtualCard& tagOwner) {
    if (!tagOwner.IsAlly) return 0;
    // Reads BaseCost, where GetHandMinCost reads Cost, so the two results aren't the ends of one
    // range.
    return MostAmong(
        AllyHandCards, [&](const AIVirtualCard& card) { return !card.IsSameCard(tagOwner); },
        [](const AIVirtualCard& card) { return card.BaseCost; });
}
int AIVirtualField::GetEvolutionCountInGame(AIVirtualCard& tagOwner, AIScriptTokenArgType side) {
    using enum AIScriptTokenArgType;
    // Sides are seen from the tag owner: for an enemy card, ALLY means the enemy player. With 2
    // evolved cards of its own and 1 of the other side, BOTH gives 3; a side that is none of the
    // three gives 0.
    int const own = BattlePlayer(tagOwner.IsAlly).EvolvedCards.Count(),
              other = BattlePlayer(!tagOwner.IsAlly).EvolvedCards.Count();
    return side == ALLY ? own : side == OPPONENT ? other : side == BOTH ? own + other : 0;
}
int AIVirtualField::GetEvolutionCountInPreviosTurn(AIVirtualCard& tagOwner, AIScriptTokenArgType side) {
    using enum AIScriptTokenArgType;
    if (side != ALLY && side != OPPONENT) return 0;
    // The comparison turns the owner's view into a player: an enemy card asking for OPPONENT
    // compares false with false, which is true and selects our player.
    return BattlePlayer(tagOwner.IsAlly == (side == ALLY))
        .GetSpecificTurnEvolveCount({TurnPlayerInfo::Player::Me, false, 1});
}

// ---- room for planned plays
int AIVirtualField::GetPlaySpaceRequired(AIVirtualCard& tagOwner, const PlayPtn& playPtn, AISituationInfo& situation,
                                         bool needsTokenCount) {
    // The condition becomes 0 or 1: spells and accelerated plays take no place themselves. With
    // tokens counted, a follower that brings two needs 3 places and a spell that brings two needs
    // 2.
    int space = !tagOwner.IsSpell && !IsAccelerated(&tagOwner, playPtn, &situation);
    if (needsTokenCount) space += int(GetAllySideTokenIdsOfPlaySituation(*this, tagOwner, playPtn, situation).size());
    return space;
}
// Calls `act` for the planned cards in order until it returns false. The actor comes from the
// record and need not be the hand card, which is why callers measure space with `play.Actor`. The
// situation lives for one call only, so `act` must not keep a reference to it.
template <class F>
static void EachPlay(AIVirtualField& field, AISinglePlayptnRecord& record, F&& act) {
    for (auto& card : field.GetPlayptnCards(record.PlayPtn)) {
        AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, record.FindRealActor(card), &card));
        if (!act(card, play)) return;
    }
}
int AIVirtualField::CalculateHandPtnRequiredSpace(AISinglePlayptnRecord& record) {
    int space = 0;
    EachPlay(*this, record, [&](AIVirtualCard&, AISituationInfo& play) {
        space += GetPlaySpaceRequired(*play.Actor, record.PlayPtn, play, true);
        return true;
    });
    return space;
}
bool AIVirtualField::IsPlayableHandList(AISinglePlayptnRecord& record, const AICardList& allySuicideList) {
    // `free` is the number of empty places and `spare` the number of our cards that could make
    // room. With 1 of each, a first follower without tokens takes the empty place, a second uses
    // up the spare card, and a third brings `spare` to -1, so the hand isn't playable.
    int free = MaxInplayCards - AllyInplayCards.Count(), spare = allySuicideList.Count();
    EachPlay(*this, record, [&](AIVirtualCard& card, AISituationInfo& play) {
        int const need = GetPlaySpaceRequired(*play.Actor, record.PlayPtn, play, false);
        int const tokens = int(GetAllySideTokenIdsOfPlaySituation(*this, *play.Actor, record.PlayPtn, play).size());
        free -= need;
        if (free < 0) {
            // `free` is negative here, so this takes the missing places from the spare cards.
            spare += free;
            free = 0;
        }
        bool const isBroken = AI->StyleQuery.IsPlayBreak(card, record.PlayPtn, &play);
        // A card that breaks on play gives its place back before its tokens arrive. Tokens can
        // fill the board but don't use up spare cards: 1 free place and 3 tokens leave 0, not -2.
        free = std::max(free + (isBroken ? need : 0) - tokens, 0);
        return spare >= 0;
    });
    return spare >= 0;
}
AICardList AIVirtualField::GetPlayptnCards(const PlayPtn& playPtn) {
    AICardList cards;
    // The result keeps the order of the plan. Indexes past the end of the hand are skipped;
    // negative ones aren't checked, so a pattern must not contain any.
    for (int const at : playPtn)
        if (at < AllyHandCards.Count()) cards.Add(AllyHandCards[at]);
    return cards;
}
AICardList AIVirtualField::GetMemberCardList(const PlayPtn& playPtn) {
    AICardList cards = CardListSet.AllyClassAndInplayCards;
    cards.AddAll(GetPlayptnCards(playPtn));
    return cards;
}
// Unlike GetMemberCardList this leaves out the leader, which takes no place on the field.
AICardList AIVirtualField::GetFieldCountCardList(const PlayPtn& playPtn) {
    AICardList cards = AllyInplayCards;
    cards.AddAll(GetPlayptnCards(playPtn));
    return cards;
}

// ---- flags
template <class Cards, class Fits>
static bool AnyOf(const Cards& cards, Fits&& fits) {
    for (auto& card : cards)
        if (fits(card)) return true;
    return false;
}
bool AIVirtualField::IsPlagueCity() {
    // The namespace is needed: inside the class the bare name would find this method, not the free
    // function. The same goes for IsEnableIgnoreFanfareBonus below.
    return AnyOf(CardListSet.BothClassAndInplayCards,
                 [&](AIVirtualCard& card) { return battle::ai::IsPlagueCity(card, BestPlayPtn); });
}
bool AIVirtualField::IsNoSkipAttackInPlayPtn() {
    return AnyOf(GetPlayptnCards(BestPlayPtn), [&](AIVirtualCard& card) { return IsNoSkipAttack(card, BestPlayPtn); });
}
bool AIVirtualField::IsEnableIgnoreFanfareBonus(const PlayPtn& playPtn) {
    return AnyOf(CardListSet.BothClassAndInplayCards, [&](AIVirtualCard& card) {
        return !card.IsDead && battle::ai::IsEnableIgnoreFanfareBonus(card, playPtn);
    });
}
bool AIVirtualField::IsEnemyHasGuard() {
    return AnyOf(EnemyInplayCards, [](const AIVirtualCard& card) {
        // A guard that is hidden, dead or can't be attacked by anyone doesn't stand in the way, so
        // it doesn't count.
        return card.IsGuard && !card.IsSneak && !card.IsCantUnderAnyAttack() && !card.IsDead;
    });
}
}  // namespace battle::ai
