/*
 * Values the plans for the hand again after a series of actions was simulated, and picks the best
 * one that still holds. A plan is legal if its hash on the field still equals the one given for
 * it. ValueOfPattern then plays its cards and tokens on the virtual field, adds up their worth and
 * resets the field, so that the next plan starts from the same state.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
static constexpr int NoDeadAction = 2147483647;

// A pattern without a record gets 0 instead of being left out, so that hashes and patterns share
// their indices.
std::vector<std::uint64_t> CalculatePlayptnWithTokenHashs(AIVirtualField& field,
                                                          std::span<const PlayPtnWithToken> patterns) {
    std::vector<std::uint64_t> hashes;
    for (auto const& pattern : patterns)
        hashes.push_back(pattern.Record ? field.CalculatePlayptnHash(pattern.PlayPtn) : 0);
    return hashes;
}

static float EndInHand(AIVirtualCard& card, const PlayPtn& playPtn) {
    return GetAllBreakBonus(card, playPtn, false) + GetAllLeaveBonus(card, playPtn, false, nullptr);
}
static float EvolutionOf(AIVirtualCard& card, const PlayPtn& playPtn) {
    AISituationInfo evolve(AIVirtualActionInfo::Of(AIOperationType::EVOLVE, card));
    return EvaluateAllEvoBonus(card, playPtn, evolve);
}
// The value of still playing these cards. They are played on this field, which is restored afterwards.
static float ValueOfPattern(AIVirtualField& field, const PlayPtnWithToken& pattern) {
    auto& ai = *field.AI;
    auto const& playPtn = pattern.PlayPtn;
    float evolution = LowestValue, value = 0;
    // The best evolution already possible on the field is the mark that the plan's first card has
    // to beat. Without such a follower it stays at LowestValue.
    for (auto& card : field.AllyInplayCards)
        if (card.IsUnit && !card.IsDead && card.IsAbleEvolution())
            evolution = std::max(evolution, EvolutionOf(card, playPtn));
    auto const cards = field.GetPlayptnCards(playPtn);
    for (int i = 0; i < cards.Count(); ++i) {
        auto& card = cards[i];
        AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, card));
        SimulatePreprocess(card, play, field, AIScriptTokenArgType::WHEN_PLAY, true);
        // Decided before the field update below. A card that breaks at once has no field value,
        // but its end counts in full.
        bool const isBroken = ai.StyleQuery.IsPlayBreak(card, playPtn, &play);
        if (!isBroken && !IsAccelerated(&card, playPtn, nullptr)) value += EvaluateValueOnField(card, playPtn, nullptr);
        float const played = EvaluatePlayValue(&card, playPtn, &play), end = EndInHand(card, playPtn);
        // The play and the end are valued first, on the field without this card; later cards see
        // it as played.
        field.UpdateVirtualFieldWhenEvaluation(card, play);
        value += played + end * (isBroken ? 1 : AIContext::BREAKBONUS_RATE_IN_HAND);
        // TokenPtn is read with the card's index, so it needs an entry for each card; the caller
        // checks the sizes beforehand.
        for (auto const& [type, id] : pattern.TokenPtn[std::size_t(i)].TokenInfoPairList) {
            auto* const model = ai.tokenManager->GetTokenFromId(id, card.IsAlly);
            if (!model) continue;
            auto& token = ai.ParamQuery.processToken(*model, field);
            value += EvaluateValueOnField(token, playPtn, nullptr) +
                     EndInHand(token, playPtn) * AIContext::BREAKBONUS_RATE_IN_HAND;
            if (type == TokenType::ReanimateToken) value += GetReanimateBonus(token, playPtn);
        }
        // Only the first card may claim the evolution. With 3 as the best on the field, a gain of
        // 4 is added whole and a gain of 2 not at all.
        if (i == 0 && card.IsFollower(playPtn) && card.IsAbleEvolution())
            if (float const gain = EvolutionOf(card, playPtn); gain > evolution) value += gain;
    }
    if (!cards.Empty()) field.ResetVirtualFieldAfterEvaluation();
    return value + GetAllPlayPtnBonus(field, playPtn) + ai.StyleQuery.GetPlayptnBonus(field, playPtn);
}

// defaultPlayptnHashs needs an entry for each pattern. The result points into `patterns`, which
// therefore has to outlive it.
AIPatternAfterSimulation EvaluateLegalPlayPtnAfterSimulation(AIVirtualField& field,
                                                             std::span<const AIVirtualActionInfo> actions,
                                                             std::span<const PlayPtnWithToken> patterns, int openCount,
                                                             std::span<const std::uint64_t> defaultPlayptnHashs) {
    constexpr float ILLEGAL_PLAYPTN_VALUE = -1000;
    AIPatternAfterSimulation best{LowestValue, nullptr, NoDeadAction};
    auto const hashes = CalculatePlayptnWithTokenHashs(field, patterns);
    auto const isLegal = [&](std::size_t i) { return patterns[i].Record && hashes[i] == defaultPlayptnHashs[i]; };
    bool isAnyLegal = false;
    for (std::size_t i = 0; i < patterns.size(); ++i) isAnyLegal = isAnyLegal || isLegal(i);
    // Without a legal pattern the value is -1000. If there are legal ones but none gets valued,
    // LowestValue and a null pattern come back instead.
    if (!isAnyLegal) return {ILLEGAL_PLAYPTN_VALUE, nullptr, NoDeadAction};

    // The index of the first action whose actor is dead now, or NoDeadAction if none is.
    int firstDead = NoDeadAction;
    for (std::size_t i = 0; i < actions.size() && firstDead == NoDeadAction; ++i)
        if (actions[i].Actor && actions[i].Actor->IsDead) firstDead = int(i);
    // Starts at openCount or the last pattern, whichever is lower, and goes down to 0; a negative
    // openCount tries nothing. firstDead is the same for every pattern, so among equal values the
    // one tried first, with the higher index, stays.
    for (int i = std::min(openCount, int(patterns.size()) - 1); i >= 0; --i) {
        auto const& pattern = patterns[std::size_t(i)];
        if (!isLegal(std::size_t(i)) || std::size_t(pattern.PlayPtn.Count()) != pattern.TokenPtn.size()) continue;
        float const value = ValueOfPattern(field, pattern);
        if (IsLargerThan(value, best.Value) ||
            (IsSameValue(value, best.Value) && firstDead < best.BestFirstDeadActionIndex))
            best = {value, &pattern, firstDead};
    }
    return best;
}
}  // namespace battle::ai
