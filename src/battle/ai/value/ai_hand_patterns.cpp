/*
 * Values the playable plans for the hand, keeping the best one for each number of followers that
 * die to make room, and a plan whose damage may finish the enemy leader. Run takes the recorded
 * plans one by one; Evaluate values their cards in play order, then Place fits cards and tokens
 * into the free places and passes complete plans to KeepIfBest. Both change the one virtual field
 * as if the cards were played, and undo it afterwards. Place reads handValues_, suicides_ and
 * planBonus_, so Evaluate has to fill them first.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/moves/ai_target_choice.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/value/ai_evaluation.h"

namespace battle::ai {
namespace {
constexpr int Sacrifices = MaxInplayCards + 1;  // how many followers can die to make room: none to all

// Being broken and leaving the field are valued separately, and a card that dies does both, so the
// two are added.
float WorthOfEnd(AIVirtualCard& card, const PlayPtn& playPtn, bool useIgnoreInBattle) {
    return EvaluateBreakValue(card, playPtn, useIgnoreInBattle) +
           EvaluateLeaveValue(card, playPtn, useIgnoreInBattle, nullptr);
}
// An id without a token model is worth 0. The token's end is scaled by BREAKBONUS_RATE_IN_HAND,
// since the token is valued as standing on the field and not as dying now.
float TokenValue(AIContext& ai, int id, TokenType type, const PlayPtn& playPtn, bool isAlly, bool isPlagueCity) {
    auto* model = ai.tokenManager->GetTokenFromId(id, isAlly);
    if (!model) return 0;
    if (isPlagueCity && model->IsUnit())
        if (auto* zombie = ai.tokenManager->GetZombieToken(true)) model = zombie;
    auto& token = ai.ParamQuery.processToken(*model, *ai.CurrentVirtualField);
    float const value = EvaluateValueOnField(token, playPtn, nullptr, {.useIgnoreInBattle = true}) +
                        AIContext::BREAKBONUS_RATE_IN_HAND * WorthOfEnd(token, playPtn, false);
    return type == TokenType::ReanimateToken ? value + GetReanimateBonus(token, playPtn) : value;
}

// Values every plan for the hand. Followers that die in attacks make room for it.
class HandPatterns {
public:
    // rollBack_ is built from field_, so field_ has to stay declared before it. lifeCosts_ gets
    // one entry for each hand card, even for one without a BaseCard, because CanBePlayed looks
    // costs up by hand index.
    explicit HandPatterns(AIContext& ai) : ai_(ai), field_(*ai.CurrentVirtualField), rollBack_(field_) {
        best_.PlayPtnsWithToken.resize(Sacrifices);
        std::fill(std::begin(maxValues_), std::end(maxValues_), LowestValue);
        for (auto& card : field_.AllyHandCards)
            lifeCosts_.push_back(card.BaseCard ? GetLifePenaltyOnPlay(*card.BaseCard, ai) : 0);
        // Looked up once here; without such a tag ValueOfPlay can skip copying the card.
        hasStatsRates_ = AICardList(field_.CardListSet.BothClassAndInplayCards).CountOf([](const AIVirtualCard& card) {
            return card.Tags.HasTag(AIPlayTagType::PlayptnBaseStatsRate);
        }) > 0;
    }
    // Moves best_ out at the end, so an object is good for one run. The time check comes after the
    // work, so the first playable plan is valued even when time is already up.
    AIBestHandPatterns Run() {
        int mostDamage = 0;
        AISinglePlayptnRecord* playOut = nullptr;
        for (auto* record : ai_.PlayPtnRecorder->ValidPlayPtnList()) {
            if (!CanBePlayed(*record)) continue;
            // With one free place, a plan that needs 2 gives missing = 1. It is still valued,
            // because followers may die for it, but it can't become the play-out plan.
            int const missing =
                field_.CalculateHandPtnRequiredSpace(*record) + field_.AllyInplayCards.Count() - MaxInplayCards;
            Evaluate(*record);
            if (rollBack_.HasRecord()) rollBack_.ForceResetVirtualField();
            if (missing <= 0) {
                int const damage = CalculatePlayOutDamageProspected(field_, *record);
                // mostDamage starts at 0, so a plan without damage is never chosen. On equal
                // damage the plan with fewer cards wins.
                if (damage > mostDamage ||
                    (playOut && damage == mostDamage && record->PlayPtn.Count() < playOut->PlayPtn.Count()))
                    mostDamage = damage, playOut = record;
            }
            if (ai_.IsTimeUp()) break;
        }
        if (playOut && mostDamage >= field_.EnemyClass->Life()) best_.PlayOutPlan = playOut;
        return std::move(best_);
    }

private:
    // The life paid has to leave at least 1 point: with 3 life, a total cost of 2 passes and 3
    // does not. The hand indices in PlayPtn must match the order of lifeCosts_.
    bool CanBePlayed(AISinglePlayptnRecord& record) {
        int cost = 0, draws = 0;
        for (int const at : record.PlayPtn) cost += lifeCosts_[std::size_t(at)];
        for (auto const& info : record.PlayedCardList) draws += info.DrawCount;
        if (draws > std::max(0, field_.AllyDeckCount)) return false;  // drawing from an empty deck loses
        return cost < field_.AllyClass->Life() && field_.IsPlayableHandList(record, ai_.AllySuicideList);
    }

    // ---- the cards themselves
    float ValueOfPlay(AIVirtualCard& handCard, AISinglePlayptnRecord& record, AISituationInfo& play) {
        auto const& playPtn = record.PlayPtn;
        auto* card = &handCard;
        // The order within the plan matters: the card that switches isPlagueCity_ on is still
        // valued as itself, and only units after it are valued as the zombie token.
        if (isPlagueCity_ && card->IsUnit) {
            if (auto* zombie = ai_.tokenManager->GetZombieToken(true))
                card = &ai_.ParamQuery.processToken(*zombie, field_);
        } else if (!isPlagueCity_ && IsPlagueCity(*card, playPtn))
            isPlagueCity_ = true;
        if (hasStatsRates_) {
            // The rates go onto a copy, so that the hand card keeps its own stats for the next
            // plans.
            card = &field_.CopyCard(*card);
            ApplyPlayptnBaseStatsRate(field_.CardListSet.AllyClassAndInplayCards, {card}, EmptyPlayPtn);
            ApplyPlayptnBaseStatsRate(field_.CardListSet.EnemyClassAndInplayCards, {card}, EmptyPlayPtn);
        }
        return EvaluateHandValue(*card, playPtn, play, &record);
    }
    // Takes the best single evolution among the plan's followers, not their sum. It starts from 0,
    // so a harmful evolution never lowers the plan.
    float EvolutionValue(AISinglePlayptnRecord& record, int handCount) {
        if (!ai_.ALLY->IsEvolve()) return 0;
        float most = 0;
        int const places = MaxInplayCards - field_.AllyInplayCards.Count();
        for (auto& card : field_.GetPlayptnCards(record.PlayPtn)) {
            if (!card.IsFollower(record.PlayPtn)) continue;
            AISituationInfo evolve(AIVirtualActionInfo::Of(AIOperationType::EVOLVE, card));
            int const tokens = GetEvoTokenCount(card, record.PlayPtn, evolve);
            // An evolution without tokens passes even on a full field. One with 2 tokens needs 2
            // free places, counted before the plan's own cards take any.
            if (tokens > 0 && tokens > places) continue;
            // One place in the hand stays free for the next draw.
            int const over =
                std::max(GetEvoHandPlusCount(card, record.PlayPtn, &evolve) + handCount - (MaxHandCards - 1), 0);
            // Each card too many costs 2 points. If handCount is MaxHandCards - 1 and the
            // evolution adds 2 cards, over is 2 and the bonus drops by 4.
            most = std::max(most, EvaluateAllEvoBonus(card, record.PlayPtn, evolve) - 2.f * float(over));
        }
        return most;
    }
    void Evaluate(AISinglePlayptnRecord& record) {
        auto const& playPtn = record.PlayPtn;
        isPlagueCity_ = ai_.IsPlagueCityTagged;
        // handValues_ runs parallel to PlayedCardList; Place reads it with the same index.
        handValues_.clear();
        for (auto& info : record.PlayedCardList) {
            AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, *info.Card));
            if (info.DiscardInfo) play.DiscardInfo = *info.DiscardInfo;
            ExecuteRecordingToPlayedCardInfo(info, *info.Card, field_, play, true);
            handValues_.push_back(ValueOfPlay(*info.Card, record, play));
            // This follows the valuation, so a card is valued before its own play shows on the
            // field, while later cards already see it.
            field_.UpdateVirtualFieldWhenEvaluation(*info.Card, play);
        }
        // The bonuses below and Place start from the field without the plan, so the updates above
        // have to be undone first.
        if (!playPtn.Empty()) field_.ResetVirtualFieldAfterEvaluation();

        int handCount = field_.AllyHandCards.Count();
        float planBonus = -ai_.ParamQuery.CalcHandCardOverflowPenalty(field_, playPtn, 2, handCount);
        planBonus += EvolutionValue(record, handCount);
        planBonus += GetAllPlayPtnBonus(field_, playPtn) + ai_.StyleQuery.GetPlayptnBonus(field_, playPtn);
        // An empty plan needs no room, so it only competes for slot 0 and never reaches Place.
        if (playPtn.Empty()) {
            if (planBonus > maxValues_[0]) {
                maxValues_[0] = planBonus;
                best_.PlayPtnsWithToken[0] = {playPtn, &record, {}, planBonus};
            }
            return;
        }
        planBonus_ = planBonus;
        // Running sums, starting with 0 for no deaths. A follower worth 5 on the field, with an
        // end worth 1 and 2 attack, adds -(5 - 1 - 2) = -2; its attack counts as gained because it
        // dies attacking.
        suicides_.assign(1, 0);
        for (auto& card : ai_.AllySuicideList)
            suicides_.push_back(suicides_.back() -
                                (EvaluateValueOnField(card, playPtn, nullptr, {.useIgnoreInBattle = true}) -
                                 WorthOfEnd(card, playPtn, true) - float(card.Attack())));
        placed_.clear();
        Place(record, 0, 0, MaxInplayCards - field_.AllyInplayCards.Count(), 0);
    }

    // ---- the room that cards and their tokens need
    struct Tokens {
        std::vector<std::pair<TokenType, int>> Own;
        float OfOther = 0;  // the enemy's tokens
        int Space = 0, LastwordTokens = 0;
        bool IsBroken = false;  // it dies at once, and tokens from its last words take its place
        // Limit is the least gain at which the card may be played; Place drops the plan below it.
        float Bonus = 0, Limit = LowestValue;
    };
    // Plays the card on the field and leaves it there, so that the next card's tokens are found on
    // the changed field. Each call registers one rollback record, which Place has to undo.
    Tokens TokensOf(AISinglePlayptnRecord& record, PlayedCardInfo& info) {
        auto const& playPtn = record.PlayPtn;
        auto& card = *info.Card;
        auto& actor = info.TransformCard ? *info.TransformCard : card;
        AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, actor, &card));
        if (info.DiscardInfo) play.DiscardInfo = *info.DiscardInfo;
        rollBack_.RegisterRecord();
        ExecuteRecordingToPlayedCardInfo(info, card, field_, play, true);
        Tokens tokens;
        tokens.Space = field_.GetPlaySpaceRequired(actor, playPtn, play, false);
        auto const made = GetBothSideTokenIdsOfPlaySituation(field_, actor, playPtn, play);
        auto const add = [&](const std::vector<int>& ids, TokenType type) {
            for (int const id : ids) tokens.Own.push_back({type, id});
        };
        add(made.AllyTokenIdList, TokenType::DefaultToken);
        add(GetAllDiscardedTokenIds(play.DiscardInfo, field_, playPtn, &play), TokenType::DefaultToken);
        add(GetWhenPlayReanimateTokenIds(actor, playPtn, &play).AllyTokenIdList, TokenType::ReanimateToken);
        for (int const id : made.OpponentTokenIdList)
            tokens.OfOther += TokenValue(ai_, id, TokenType::DefaultToken, playPtn, false, isPlagueCity_);
        // The tokens were found with the transformed card as actor, if there is one; the field
        // update gets the hand card itself.
        play.Actor = &card;
        field_.UpdateVirtualFieldWhenEvaluation(card, play);
        tokens.IsBroken = ai_.StyleQuery.IsPlayBreak(card, playPtn, &play);
        if (tokens.IsBroken) tokens.LastwordTokens = GetAllyLastwordTokenCount(card, playPtn);
        tokens.Bonus = CalcAllDiscardedBonus(field_, play, playPtn);
        tokens.Limit = GetPlayLimit(card, playPtn);
        return tokens;
    }
    // Only the first placedCount tokens count, but the enemy's tokens are subtracted in full even
    // if none of the own ones finds a place.
    float ValueOfTokens(const Tokens& tokens, int placedCount, const PlayPtn& playPtn) {
        float value = -tokens.OfOther;
        for (int i = 0; i < placedCount; ++i) {
            auto const& [type, id] = tokens.Own[std::size_t(i)];
            value += TokenValue(ai_, id, type, playPtn, true, isPlagueCity_);
        }
        return value;
    }
    // The first plan for a slot is taken whatever its value. Later ones must at least equal it, so
    // a tie goes to the newer plan.
    void KeepIfBest(AISinglePlayptnRecord& record, std::size_t suicides, float value) {
        float const whole = value + suicides_[suicides] + planBonus_;
        auto& best = best_.PlayPtnsWithToken[suicides];
        if (best.Record && whole < maxValues_[suicides]) return;
        best = {record.PlayPtn, &record, placed_, whole};
        maxValues_[suicides] = whole;
    }
    // Puts the planned cards from `from` on, and their tokens, into the free places. If these don't suffice, it tries
    // to let more of the AI's followers die first (`suicides`), and calls itself for the remaining cards. Keeps the
    // best plan for each number of such followers.
    void Place(AISinglePlayptnRecord& record, std::size_t from, std::size_t suicides, int space, float value) {
        auto const& playPtn = record.PlayPtn;
        std::size_t const placedBefore = placed_.size();
        int used = 0, records = 0;
        bool isWhole = true;
        for (std::size_t i = from; i < record.PlayedCardList.size() && isWhole; ++i) {
            auto& info = record.PlayedCardList[i];
            auto const tokens = TokensOf(record, info);
            ++records;
            int const all = int(tokens.Own.size());
            // `used` is part of the sum, so need is a running total. With 3 free places, a
            // follower of Space 1 with one token gives 2, and a second one without tokens gives 3,
            // which still fits.
            int const need = all + (tokens.IsBroken ? tokens.LastwordTokens : tokens.Space) + used;
            if (need <= space) {
                float const ofTokens = ValueOfTokens(tokens, all, playPtn),
                            gain = ofTokens + handValues_[i] + tokens.Bonus;
                // One card below its limit rules out the whole plan, not just that card.
                if (gain < tokens.Limit)
                    isWhole = false;
                else {
                    placed_.push_back({info.HandIndex, ofTokens, tokens.Own});
                    value += gain;
                    used = need;
                }
                continue;
            }
            // This call can no longer finish the plan; the calls below do so, once for each number
            // of deaths tried.
            isWhole = false;
            for (std::size_t more = suicides; more < suicides_.size(); ++more) {
                // The card itself must fit, its tokens need not. With space 1, nothing used and a
                // Space 1 card with 2 tokens, no death gives room 0 and no token, one death gives
                // one token, and two deaths place both.
                int const room = space + int(more - suicides) - used - tokens.Space;
                if (room < 0) continue;
                int const count = std::min(room, all);
                int left = room - count;
                bool fits = room >= all;
                // The dying card gives its places back before its last-word tokens arrive. With
                // left 0, Space 1 and 2 such tokens, left becomes 1, fits turns false, and after
                // one token left is 0.
                if (tokens.IsBroken) {
                    left += tokens.Space;
                    fits = fits && left >= tokens.LastwordTokens;
                    left -= std::min(left, tokens.LastwordTokens);
                }
                float const ofTokens = ValueOfTokens(tokens, count, playPtn),
                            gain = ofTokens + handValues_[i] + tokens.Bonus;
                if (gain < tokens.Limit) continue;
                std::size_t const before = placed_.size();
                placed_.push_back({info.HandIndex, ofTokens, {tokens.Own.begin(), tokens.Own.begin() + count}});
                Place(record, i + 1, more, left, value + gain);
                placed_.resize(before);
                // With everything placed, further deaths bring this card nothing. If a later card
                // needs them, the nested call tries them itself.
                if (fits) break;
            }
        }
        // suicides_ grows with AllySuicideList, while the result has only Sacrifices slots.
        if (isWhole && suicides < Sacrifices) KeepIfBest(record, suicides, value);
        placed_.resize(placedBefore);
        // Nested calls have undone their own records, so only those of this call remain.
        rollBack_.RollBackFieldWithIteration(records);
    }

    AIContext& ai_;
    AIVirtualField& field_;
    AIVirtualFieldRollBackProcessor rollBack_;
    AIBestHandPatterns best_;
    float maxValues_[Sacrifices];
    std::vector<int> lifeCosts_;
    std::vector<float> handValues_, suicides_;  // suicides_[n]: what the deaths of the first n followers add or cost
    // Used like a stack: Place pushes a card before going deeper and cuts the list back
    // afterwards.
    std::vector<TokenPlayPattern> placed_;
    float planBonus_ = 0;  // what the plan is worth apart from its single cards
    bool isPlagueCity_ = false, hasStatsRates_ = false;
};
}  // namespace

// The value of the play itself counts for every card that gets past the first check. What stays on
// the field is added only if the card is no spell and is neither accelerated nor crystallized. A
// card that breaks at once counts its end in full instead of its field value, and the bonus rate
// scales the whole sum.
float EvaluateHandValue(AIVirtualCard& card, const PlayPtn& handList, AISituationInfo& play,
                        AISinglePlayptnRecord* record) {
    if (IsOnlyIgnoreTarget(card, card.SelfField(), handList, record)) return 0;
    auto const& style = card.AI().StyleQuery;
    float value = EvaluatePlayValue(&card, handList, &play);
    if (!card.IsSpell && !IsAccelerated(&card, handList, &play) && !IsCrystalize(&card, handList, &play))
        value += style.IsPlayBreak(card, handList, &play)
                     ? WorthOfEnd(card, handList, true)
                     : EvaluateValueOnField(card, handList, nullptr) +
                           AIContext::BREAKBONUS_RATE_IN_HAND * WorthOfEnd(card, handList, false);
    return value * style.GetAllyPlayBonusRate(card, handList, &play);
}
AIBestHandPatterns CalcMostValuableHandPtn(AIContext& ai) { return HandPatterns(ai).Run(); }
}  // namespace battle::ai
