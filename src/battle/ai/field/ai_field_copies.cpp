/*
 * Makes a copied field state ready for use, boils a field down to a number for comparison, and
 * undoes simulated changes. PrepareCopy works on a state whose bytes are already in place, so it
 * only clears, recounts or rebuilds what must differ from the source. The roll back processor
 * keeps a stack of small records instead of whole fields and finds the cards again by their
 * position in AllReferableCards, so that order has to stay the same between recording and undoing.
 */
#include <algorithm>
#include <cmath>

#include "battle/ai/field/ai_virtual_field.h"

namespace battle::ai {
// Resets what a copy doesn't keep. The bytes are already copied.
void AIFieldState::PrepareCopy(bool isLatestAction) {
    auto& field = **this;
    auto& cemetery = field.VirtualCemetery;
    // The copy takes the present counts as its starting point, so what happened before the copy
    // isn't treated as a change made in it.
    std::copy(std::begin(cemetery.CurrentCemetery), std::end(cemetery.CurrentCemetery), cemetery.OriginalCemetery);
    if (field.CardListSet.ChangesSinceOrder) field.CardListSet.PutInOrder();
    bool const hasHolders = !field.CardListSet.HolderTypes.Empty();
    for (auto& card : field.CardListSet.AllReferableCards) {
        card.HasSkillNecromance = false;
        card.LastHealAmount = 0;
        if (hasHolders && !card.IsOnField && !card.HolderOf.Empty()) {  // recheck cards that aren't in play
            // The old marks are cleared first because TagClassification enters the card afresh
            // according to its current tags.
            card.HolderOf = {};
            field.CardListSet.TagClassification(card);
        }
    }
    field.AfterLeaderAttackTags.Clear();
    if (field.EvoUsedCard && !field.AllyInplayCards.Has(*field.EvoUsedCard)) field.EvoUsedCard = nullptr;

    // The rest is needed only if the copy switches between the two ways of reading the enemy hand.
    // Otherwise the existing hand cards are kept.
    if (isLatestAction == field.IsLatestActionField) return;
    // To repeat a real move of the human player, the AI reads their hand like any other cards.
    field.IsLatestActionField = isLatestAction;
    // The loop needs this separate list, since the hand itself is emptied and filled again with
    // new cards made from the same base cards.
    AICardList const before = field.EnemyHandCards;
    field.EnemyHandCards.Clear();
    for (auto& known : before) {
        auto& card =
            field.MakeCard(*known.BaseCard, isLatestAction ? AIVirtualCardKind::Full : AIVirtualCardKind::EnemyHand);
        if (isLatestAction) {
            card.InitializeEnemyHandParameter();
            AIAttachedTagCollection attached;
            // Attached tags belong to the known card and not to its base card, so they must be
            // handed over or the new card would lack them.
            attached.AllList.assign(known.Tags.AttachedTags().begin(), known.Tags.AttachedTags().end());
            card.InitializeTags(field.AI->ParamQuery, &attached, &field.AI->RemovedTagCollection);
        }
        field.EnemyHandCards.Add(card);
        field.CardListSet.AddHandCard(card);
    }
}

// ---- the hash of a field
static constexpr std::uint64_t PlayPtnPrimes[] = {15361, 15373, 15377, 15383, 15391, 15401, 15413, 15427, 15439};
static std::uint64_t Signed(int value) { return std::uint64_t(std::int64_t(value)); }
static std::uint64_t Thousandths(float value) {
    // Rounds down, also below zero: 1.2345 gives 1234 and -0.0005 gives -1.
    float const floored = std::floor(value * 1000);
    // Converting a float outside the range of the integer type is undefined, so such values give
    // 0. NaN fails both comparisons and gives 0 too.
    return floored > -9e18f && floored < 9e18f ? std::uint64_t(std::int64_t(floored)) : 0;
}
std::uint64_t AIVirtualField::GetHash() {
    std::uint64_t h = Signed(AllyPp) * 97 + Signed(AllyEvolutionCount) * 4441 + Signed(EnemyEvolutionCount) * 1567 +
                      Signed(VirtualCemetery.GetCemeteryCount(true)) * 11503 +
                      Signed(VirtualCemetery.GetCemeteryCount(false)) * 1949 + Signed(AllyDeckCount) * 13219 +
                      Signed(OpponentDeckCount) * 503 + Signed(NextTurnLeaderDamage) * 5443 +
                      Signed(EvoHandPlus) * 6869 + Thousandths(EvoBonus) * 253427 + Thousandths(EpValue) * 1215197 +
                      Thousandths(SimulationExtraBonus) * 241;
    // Each zone has its own factor, so a card that moves from the hand into play changes the hash.
    // Within a zone the hashes are just added, so the order of the cards doesn't matter.
    for (auto& card : AllyHandCards) h += card.GetHash() * 1061;
    for (auto& card : CardListSet.AllyClassAndInplayCards) h += card.GetHash() * 11299;
    for (auto& card : CardListSet.EnemyClassAndInplayCards) h += card.GetHash() * 307;
    // Also a plain sum, so two patterns with the same positions in a different order add the same
    // amount. Position 9 shares its prime with position 0.
    for (int const at : BestPlayPtn) h += PlayPtnPrimes[at % 9];
    return h;
}
std::uint64_t AIVirtualField::CalculatePlayptnHash(const PlayPtn& playPtn) {
    std::uint64_t h = 0;
    for (int const at : playPtn) {
        // One position outside the hand makes the whole pattern 0, even if the earlier ones were
        // valid.
        if (unsigned(at) >= unsigned(AllyHandCards.Count())) return 0;
        h += AllyHandCards[at].GetHash();
    }
    return h;
}

// ---- undoing changes
void AIVirtualFieldRollBackProcessor::RegisterRecord() {
    auto const& field = *_field;
    Record record{{},
                  {field.VirtualCemetery.GetCemeteryCount(false), field.VirtualCemetery.GetCemeteryCount(true)},
                  {},
                  field.IsNoInstantAttack};
    // No identity is stored with the values; the position in the list is the only link back to the
    // card.
    for (auto const& card : field.CardListSet.AllReferableCards)
        record.CardRecordList.push_back({card.Cost, card.SpellboostCount, card.WhiteRitualCount, card.IsDead});
    for (auto const& counter : field.SkillActivateCountRecorder.List) record.ActivateCounters.push_back(counter);
    _recordStack.push_back(std::move(record));
}
void AIVirtualFieldRollBackProcessor::RollBackFieldWithIteration(int iteration) {
    // Each record holds full values, so the last one taken decides: with three records and an
    // iteration of 2, the field ends up as it was at the second. Asking for more than there are
    // stops at the empty stack.
    for (; iteration > 0 && HasRecord(); --iteration) {
        auto const record = std::move(_recordStack.back());
        _recordStack.pop_back();
        std::size_t at = 0;
        for (auto& card : _field->CardListSet.AllReferableCards) {
            // Cards past the recorded number have no old values and are left as they are.
            if (at == record.CardRecordList.size()) break;
            auto const& was = record.CardRecordList[at++];
            card.Cost = was.Cost;
            card.SpellboostCount = was.SpellBoost;
            card.WhiteRitualCount = was.WhiteRitualCount;
            card.IsDead = was.IsDead;
        }
        std::copy(std::begin(record.Cemetery), std::end(record.Cemetery), _field->VirtualCemetery.CurrentCemetery);
        auto& counters = _field->SkillActivateCountRecorder.List;
        counters.Clear();
        for (auto const& counter : record.ActivateCounters) counters.Add(counter);
        _field->IsNoInstantAttack = record.IsNoInstantAttack;
    }
}
void AIVirtualFieldRollBackProcessor::ForceResetVirtualField() {
    // The records are dropped first because they describe steps of an estimate that the reset ends
    // as a whole.
    _recordStack.clear();
    _field->ResetVirtualFieldAfterEvaluation();
}
}  // namespace battle::ai
