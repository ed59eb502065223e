/*
 * Plays hand patterns card by card on a virtual field and keeps what each play would cost, draw
 * and leave over. Register fills a record, and Process simulates its plays, starting from the
 * results of the longest beginning that is already known. Afterwards the field is reset, so one
 * field serves for many patterns. The later questions about costs and play types look for the card
 * in the plan's record first and ask the card itself only if it isn't there. Records belong to one
 * state of one field, and a flag keeps lookups during a simulation from starting another one.
 */
#include "battle/ai/value/ai_play_ptn_recorder.h"

#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/value/ai_evaluation.h"

namespace battle::ai {
// ---- one pattern
AIVirtualCard& AISinglePlayptnRecord::FindRealActor(AIVirtualCard& card) {
    // Process stores the form that a card takes when it is played. A card outside the plan, or one
    // that keeps its form, stands for itself.
    auto const* info = FindPlayedCardInfo(card);
    return info && info->TransformCard ? *info->TransformCard : card;
}
bool AISinglePlayptnRecord::IsMatchedPattern(const battle::ai::PlayPtn& other) const {
    // This pattern must be the beginning of the other: {2, 0} matches {2, 0, 3} but not {0, 2},
    // and an empty one matches every pattern. The counts are compared first because std::equal
    // reads as many positions from the other pattern as this one has.
    return PlayPtn.Count() <= other.Count() && std::equal(PlayPtn.begin(), PlayPtn.end(), other.begin());
}
PlayedCardInfo* AISinglePlayptnRecord::FindPlayedCardInfo(const AIVirtualCard& card) {
    // The result points into PlayedCardList, so it holds only until that list grows.
    for (auto& info : PlayedCardList)
        if (info.Card->IsSameCard(card)) return &info;
    return nullptr;
}
bool AISinglePlayptnRecord::IsAllTargetsUsableHandCard(const AICardList& targets) const {
    return std::all_of(targets.begin(), targets.end(), [&](auto const& card) { return UsableHandCardList.Has(card); });
}
void AISinglePlayptnRecord::CheckRegisteredDiscardInfo(const AIDiscardInfo& discard) {
    // A discard that the AI rejects spoils the whole plan. One that merely doesn't succeed changes
    // nothing.
    if (discard.IsNGByAI) IsValid = false;
    if (discard.IsNGByAI || !discard.IsSuccess) return;
    for (auto& card : discard.TargetList) {
        UsableHandCardList.Remove(card);
        RestHandCardList.Remove(card);
        AllDiscardedCardList.Add(card);
    }
}
// Chooses followers to bury that the pattern doesn't play. If planned cards would have to be buried, the pattern is
// invalid.
void AISinglePlayptnRecord::RegisterPreprocess(PlayedCardInfo& info, AISituationInfo& play, AIVirtualField& field) {
    info.PreprocessRecorder = play.PreprocessRecorder;
    int const count = info.PreprocessRecorder.TotalBurialCount;
    if (count < 1) return;
    // The usable cards are those outside the pattern that no earlier step has used up. The rest
    // also contains planned cards that are still waiting for their turn.
    AICardList followers = UsableHandCardList, rest = RestHandCardList;
    followers.Keep([](const AIVirtualCard& card) { return card.IsUnit; });
    if (followers.Count() >= count) {
        AIVirtualTargetSelectInfo select;
        select.Count = count;
        select.Candidates = followers;
        select.Type = TargetSelectType::BurialRite;
        if (auto buried = GetBurialSelectTargets(play, field, select, PlayPtn); buried && buried->HasTarget()) {
            // Buried cards leave both lists, so that a later play of the same plan can't use them
            // again. This has to happen before the pointer to the targets is moved away.
            for (auto& card : buried->Targets) UsableHandCardList.Remove(card), RestHandCardList.Remove(card);
            info.PreDecided().PreprocessTarget = std::move(buried);
            return;
        }
    }
    // We get here if the unplanned followers are too few or no targets were chosen. For 2 burials
    // with one unplanned and one planned follower left, the rest is 2, so the plan would eat its
    // own card and becomes invalid. With only one follower left, no burial is possible at all, and
    // the play goes on with a burial count of 0.
    rest.Keep([&](const AIVirtualCard& card) { return card.IsUnit && !card.IsSameCard(*info.Card); });
    if (rest.Count() < count)
        info.PreprocessRecorder.TotalBurialCount = 0;
    else
        IsValid = false;
}
AISelectedTargetInfoSet& PlayedCardInfo::PreDecided() {
    // Burial and discard write to the same set, whichever comes first. Copies of a PlayedCardInfo
    // made after this point share it too.
    if (!PreDecidedSelectTargets) PreDecidedSelectTargets = std::make_shared<AISelectedTargetInfoSet>();
    return *PreDecidedSelectTargets;
}
void PlayedCardInfo::SetDiscardInfo(const AIDiscardInfo& discard, AIScriptTokenArgType selectType) {
    DiscardInfo = discard;
    // Other kinds of selection keep the discard in DiscardInfo but decide no targets in advance.
    bool const isSecond = selectType == AIScriptTokenArgType::SECOND_TARGET_SELECT;
    if (discard.IsValuable() && (isSecond || selectType == AIScriptTokenArgType::TARGET_SELECT))
        PreDecided().Set(AISelectedTargetInfo(discard.TargetList, TargetSelectType::NormalRuleBase), isSecond);
}
bool PlaySkipInformation::IsEvoCardLegal(const AIVirtualCard* evoCard) const {
    // Without a tag that permits evolution, the skip holds only if nothing evolves. With one, no
    // evolution at all is fine for PlaySkipWithEvo but not for PlaySkipIfEvo, and a card that
    // evolves must be on the permitted list.
    if (!IsEvolutionPermittedTag()) return !evoCard;
    if (!evoCard) return TagType == AIPlayTagType::PlaySkipWithEvo;
    return evoCard->IsSameCardIncluded(EvolutionPermittedCards);
}

// ---- making records
std::size_t AIPlayptnRecorder::KeyHash::operator()(const Key& key) const {
    std::uint64_t hash = key.FieldHash + key.FieldLife;
    // The order counts, and the + 1 lets position 0 leave a trace: from a start of 0, {0, 1} gives
    // 33 and {1, 0} gives 63. The last step mixes high bits into the low ones.
    for (int const at : key.Pattern) hash = hash * 31 + std::uint64_t(at) + 1;
    return hash ^ hash >> 29;
}
AISinglePlayptnRecord& AIPlayptnRecorder::Register(const Key& key, AIVirtualField& field) {
    // The map holds pointers, so a record keeps its address while more records are added.
    // References to it and the entries of valid_ rely on this.
    auto& record = *(records_[key] = std::make_unique<AISinglePlayptnRecord>());
    record.PlayPtn = key.Pattern;
    record.PlayPtnHash = CalculatePlayPtnHash(field, key.Pattern);
    record.LastRestPp = field.AllyPp;
    auto& hand = field.AllyHandCards;
    for (int i = 0; i < hand.Count(); ++i) {
        record.RestHandCardList.Add(hand[i]);
        if (!key.Pattern.Has(i)) record.UsableHandCardList.Add(hand[i]);
    }
    // Positions beyond the hand are left out. The list must be complete before Process runs,
    // because references to its elements are held there while the plays are simulated.
    for (int const at : key.Pattern)
        if (at < hand.Count()) {
            auto& info = record.PlayedCardList.emplace_back();
            info.HandIndex = at;
            info.Card = &hand[at];
        }
    if (!record.PlayedCardList.empty())
        record.FirstPlayCardPriority = GetPriority(record.PlayedCardList[0].Card, key.Pattern);
    Process(record, key, field);
    return record;
}

// Simulates how a play affects the plays after it.
static void PseudoPlay(AISinglePlayptnRecord& record, PlayedCardInfo& info, AISituationInfo& play,
                       AIVirtualField& field) {
    auto& card = *info.Card;
    record.TotalDrawCount += info.DrawCount;
    // These values are stored even if the play turns out to be impossible. The points left can
    // then be negative, which GetRestPp reports as 0.
    record.LastRestPp = info.RestPp;
    record.IsValid = info.IsPlayable();
    record.RestHandCardList.Remove(card);
    info.IsProcessed = true;
    if (!record.IsValid) return;
    // From here on the field itself changes, so that later plays of the pattern meet the results
    // of this one. Process resets the field after the last play.
    SimulatePreprocess(card, play, field, AIScriptTokenArgType::WHEN_PLAY, true);
    record.RegisterPreprocess(info, play, field);
    if (card.IsSpell || info.PlayType == PlaySimulationType::Accelerate) UpdateFieldWhenEvaluateSpellCard(card, field);
    PseudoExecuteWhenPlayTags(*play.Actor, field, record, info, play);
    field.SkillActivateCountRecorder.Increment(AIPlayTagType::PlayActivateCount, &card, record.PlayPtn, &play);
    field.IsNoInstantAttackRecheck();
}
void AIPlayptnRecorder::Process(AISinglePlayptnRecord& record, const Key& key, AIVirtualField& field) {
    // Start with the results of a shorter pattern with the same beginning.
    AISinglePlayptnRecord* known = nullptr;
    // Cuts off the last position until a record turns up: for {2, 0, 3} it looks for {2, 0}, then
    // {2}, then the empty pattern. The first hit is therefore the longest known beginning.
    for (Key shorter = key; !known && !shorter.Pattern.Empty();) {
        shorter.Pattern.RemoveAt(shorter.Pattern.Count() - 1);
        if (auto const found = records_.find(shorter); found != records_.end()) known = found->second.get();
    }
    // If a play fails in the beginning, it fails here too. Nothing has been simulated yet, so the
    // field needs no reset.
    if (known && !known->IsValid) {
        record.IsValid = false;
        return;
    }
    std::size_t const knownCount = known ? known->PlayedCardList.size() : 0;
    auto const isLeft = [&left = field.AI->LeftInHand](const AIVirtualCard& card) {
        return std::find(left.begin(), left.end(), card.CardIndex) != left.end();
    };
    PlayPtn soFar;
    for (std::size_t i = 0; i < record.PlayedCardList.size() && record.IsValid; ++i) {
        auto& info = record.PlayedCardList[i];
        auto& card = *info.Card;
        soFar.Add(info.HandIndex);
        AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, card));
        // Known results are copied instead of being worked out again. PseudoPlay still runs for
        // these cards, because the field and the lists of this record must reach the same state
        // before the first new card.
        if (i < knownCount) {
            auto const& before = known->PlayedCardList[i];
            info.DrawCount = before.DrawCount;
            info.UsedCost = before.UsedCost;
            info.RestPp = before.RestPp;
            info.PlayType = before.PlayType;
            info.IsPassedPlayCondition = before.IsPassedPlayCondition;
            info.TransformCard = before.TransformCard;
            if (info.TransformCard) play.Actor = info.TransformCard;
        } else {
            // soFar ends with the card itself, so the cost is asked for the plan up to this play
            // and not for what follows. A negative cost means that the card can't be played.
            info.UsedCost = card.GetUseCost(record.LastRestPp, soFar, &play, info.PlayType);
            // Earlier plays may bring play points and targets. So only the first card must be playable right now.
            info.IsPassedPlayCondition = (i > 0 || !card.BaseCard || card.BaseCard->BaseMovable()) && !isLeft(card) &&
                                         !IsCannotPlayByTag(field, play, soFar);
            if (info.UsedCost >= 0) {
                // With 5 points left, a cost of 3 and 1 point recovered, 3 are left for the next
                // card.
                info.RestPp = record.LastRestPp + GetTotalRecoverPp(card, record.PlayPtn, &play) - info.UsedCost;
                info.DrawCount = GetPlayDrawCount(card, soFar, &play);
                if (!card.FixedCosts.Empty() && SetRealActorToPlaySituation(play, field, info.UsedCost, info.PlayType))
                    info.TransformCard = play.Actor;
            }
        }
        PseudoPlay(record, info, play, field);
    }
    // This also runs after a failed play, since the plays before it have already changed the
    // field.
    if (!record.PlayedCardList.empty()) field.ResetVirtualFieldAfterEvaluation();
}

void AIPlayptnRecorder::CreateValidPlayPtnList(AIVirtualField& field) {
    // While this is set, FindMatchedPlayPtnRecord answers null for unknown patterns instead of
    // starting a second simulation on a field that is in the middle of one.
    _isRegisteringPlayPtn = true;
    std::uint32_t const life = Arena::Of(&field).life;
    auto const hash = field.GetHash();
    std::unordered_map<std::uint64_t, bool> seen;
    for (auto const& [index, pattern] : CreateSortedPlayPtnList(*field.AI)) {
        auto& record = Register({life, hash, pattern}, field);
        // Of several valid patterns with the same hash, the first one enters the list. The others
        // stay in the map and can still be looked up.
        if (record.IsValid && !std::exchange(seen[record.PlayPtnHash], true)) valid_.push_back(&record);
    }
    _isRegisteringPlayPtn = false;
}
AISinglePlayptnRecord* AIPlayptnRecorder::FindMatchedPlayPtnRecord(const PlayPtn& playPtn, AIVirtualField& field) {
    Key const key{Arena::Of(&field).life, field.GetHash(), playPtn.IsNone() ? PlayPtn() : playPtn};
    if (auto const found = records_.find(key); found != records_.end()) return found->second.get();
    if (_isRegisteringPlayPtn) return nullptr;
    _isRegisteringPlayPtn = true;
    // Only patterns registered on demand stand in this queue. Such a record is deleted when 2000
    // more have been made, so callers can't keep the pointer for good.
    if (later_.size() == MaxLaterRecords) {
        records_.erase(later_.front());
        later_.pop_front();
    }
    later_.push_back(key);
    auto& record = Register(key, field);
    _isRegisteringPlayPtn = false;
    return &record;
}

// ---- answers
int AIPlayptnRecorder::GetRestPp(const PlayPtn& playPtn, AIVirtualField& field) {
    // An empty plan spends nothing. The points of the field are also the answer if a simulation is
    // running and the pattern is still unknown.
    auto const* record = playPtn.Empty() ? nullptr : FindMatchedPlayPtnRecord(playPtn, field);
    return record ? std::max(0, record->LastRestPp) : field.AllyPp;
}
int AIPlayptnRecorder::GetCardPlayPtnIndex(const AIVirtualCard& card, AIVirtualField& field, const PlayPtn& playPtn) {
    for (int i = 0; i < playPtn.Count(); ++i)
        if (playPtn[i] < field.AllyHandCards.Count() && field.AllyHandCards[playPtn[i]].IsSameCard(card)) return i;
    return -1;
}
// Returns null if the card isn't in a plan, or nothing is known about it.
const PlayedCardInfo* AIPlayptnRecorder::FindInPlan(AIVirtualCard& card, AIVirtualField& field,
                                                    const PlayPtn& playPtn) {
    if (!card.IsAlly || playPtn.Empty()) return nullptr;
    int const at = GetCardPlayPtnIndex(card, field, playPtn);
    auto const* record = at < 0 ? nullptr : FindMatchedPlayPtnRecord(playPtn, field);
    return record && std::size_t(at) < record->PlayedCardList.size() ? &record->PlayedCardList[std::size_t(at)]
                                                                     : nullptr;
}
static int PointsOf(const AIVirtualCard& card, const AIVirtualField& field) {
    return card.IsAlly ? field.AllyPp : field.EnemyPp;
}
int AIPlayptnRecorder::GetFixedCostWithCheckingPlayType(AIVirtualCard& card, AIVirtualField& field,
                                                        const PlayPtn& playPtn, PlaySimulationType& playType) {
    // If the plan fails before it reaches this card, the stored cost is still the initial -1, the
    // same answer as for a card that can't be played.
    if (auto const* info = FindInPlan(card, field, playPtn)) {
        playType = info->PlayType;
        return info->UsedCost;
    }
    AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, card));
    return card.GetUseCost(PointsOf(card, field), playPtn, &play, playType);
}
bool AIPlayptnRecorder::IsCardPlayingSimulationType(AIVirtualCard& card, AIVirtualField& field, const PlayPtn& playPtn,
                                                    AISituationInfo* situation, PlaySimulationType type) {
    auto const* info = FindInPlan(card, field, playPtn);
    return info ? info->PlayType == type
                : card.IsPlayingSimulationType(PointsOf(card, field), playPtn, situation, type);
}
int AIPlayptnRecorder::GetCardPlaySimulationTypeCost(AIVirtualCard& card, AIVirtualField& field, const PlayPtn& playPtn,
                                                     AISituationInfo* situation, PlaySimulationType type) {
    // A planned card is played in just one way, so any other type gets -1.
    if (auto const* info = FindInPlan(card, field, playPtn)) return info->PlayType == type ? info->UsedCost : -1;
    return card.GetPlaySimulationTypeCost(PointsOf(card, field), playPtn, situation, type);
}
// The empty pattern is registered first and has no play that could fail, so it stands at the front
// of the list.
AISinglePlayptnRecord* AIPlayptnRecorder::GetEmptyPlayPtnRecord() { return valid_.empty() ? nullptr : valid_.front(); }
AISinglePlayptnRecord* AIPlayptnRecorder::CreateRecordForNextPlayTargetSelectSimulation(
    AISituationInfo& action, AISinglePlayptnRecord& previousRecord, AIVirtualField& field) {
    PlayPtn left;
    // If the action was a play, the first planned card has been used and is skipped. After the
    // first play of {2, 0, 3}, the cards from positions 0 and 3 are looked up in the new field. If
    // only the played card has left the hand, they now stand at 0 and 2, which gives {0, 2}.
    for (std::size_t i = action.ActionType == AIOperationType::PLAY; i < previousRecord.PlayedCardList.size(); ++i) {
        auto const* card = field.SearchVirtualCard(*previousRecord.PlayedCardList[i].Card);
        if (!card)
            LogError(
                "AIPlayptnRecorder.CreateRecordForNextPlayTargetSelectSimulation() error!! "
                "Cannot find play card!!!!!");
        else if (card->IsInHand)
            for (int at = 0; at < field.AllyHandCards.Count(); ++at)
                if (field.AllyHandCards[at].IsSameCard(*card)) left.Add(at);
    }
    return FindMatchedPlayPtnRecord(left, field);
}
}  // namespace battle::ai
