/*
 * Keeps a list of records that say when a temporary buff, a barrier or an attached tag ends, and
 * ends it when that moment comes. Append checks a record before storing it. The Simulate methods
 * each select records for one moment and hand them to RunAndDrop, which removes a record and then
 * lets End undo its effect on the target card. PseudoLeave only tries the barrier part on trial
 * data, and TakeOver carries the records to another field, pointing them to that field's cards.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"

namespace battle::ai {
static AIBarrierStopTiming BarrierTimingOf(AIStopEvent event) {
    switch (event) {
        case AIStopEvent::AllyTurnEnd:
            return AIBarrierStopTiming::AllyTurnEnd;
        case AIStopEvent::OpponentTurnEnd:
            return AIBarrierStopTiming::OpponentTurnEnd;
        case AIStopEvent::AllyTurnStart:
            return AIBarrierStopTiming::AllyTurnStart;
        case AIStopEvent::OpponentTurnStart:
            return AIBarrierStopTiming::OpponentTurnStart;
        case AIStopEvent::Leave:
            return AIBarrierStopTiming::WhenLeaveStop;
        case AIStopEvent::AfterDamage:
            return AIBarrierStopTiming::AfterDamage;
    }
    return AIBarrierStopTiming::None;
}
// Append refuses records without a target card, so the card is dereferenced unchecked. The
// situation may be null and matters only when an attached tag is removed.
static void End(const AIStopRecord& record, AISituationInfo* situation) {
    auto& card = *record.TargetCard;
    switch (record.Type) {
        case AITagPreprocessInfoType::STATUS_CHANGE_STOP:
            card.RemoveTempBuff();
            break;
        case AITagPreprocessInfoType::BARRIER_STOP:
            card.BarrierInfoCollection.DepriveCertainBarrier(record.BarrierHash, BarrierTimingOf(record.Event));
            break;
        case AITagPreprocessInfoType::REMOVE_ATTACHED_TAG:
            RemoveTemporaryAttachedTag(card, *record.TargetTag, situation);
            break;
        case AITagPreprocessInfoType::NONE:
            break;
    }
}

// Looks at the event alone: a turn-end record counts even if its TurnEndDecrement still has turns
// to run.
bool AITagPreprocessCollectionContainer::HasInfo(AIStopEvent event) const {
    for (auto const& record : List)
        if (record.Event == event) return true;
    return false;
}
void AITagPreprocessCollectionContainer::Append(const AIStopRecord& record) {
    bool const isTurnEnd = record.Event == AIStopEvent::AllyTurnEnd || record.Event == AIStopEvent::OpponentTurnEnd;
    // Barriers can end at any event, temporary buffs only at a turn end, and attached tags at
    // anything but damage. A record of type NONE fails all three tests and is logged.
    bool const canEndSo =
        record.Type == AITagPreprocessInfoType::BARRIER_STOP ||
        (record.Type == AITagPreprocessInfoType::STATUS_CHANGE_STOP && isTurnEnd) ||
        (record.Type == AITagPreprocessInfoType::REMOVE_ATTACHED_TAG && record.Event != AIStopEvent::AfterDamage);
    if (!record.TargetCard)
        LogError("AITurnEndStopInfoContainer-CreateInfo(): Target card is null");
    else if (!canEndSo)
        LogError("AITurnEndStopInfoContainer-CreateInfo(): Missing TurnEndInfo type");
    else
        List.Add(record);
}

// Runs the matching records and removes them. Running them may add others.
template <class Fits>
static void RunAndDrop(Vec<AIStopRecord>& list, AISituationInfo* situation, Fits&& fits) {
    // The count is fixed at the start, so records that End appends lie behind it and wait for a
    // later call.
    for (int i = 0, count = list.Count(); i < count;) {
        // The copy is needed because RemoveAt takes the entry out of the list before End reads it.
        // The test gets the entry itself, since it may count down in place.
        auto const record = list[i];
        if (!fits(list[i])) {
            ++i;
            continue;
        }
        list.RemoveAt(i);
        --count;
        End(record, situation);
    }
}
void AITagPreprocessCollectionContainer::SimulateAllTurnEndInfo(bool isAlly, AISituationInfo& situation) {
    auto const event = isAlly ? AIStopEvent::AllyTurnEnd : AIStopEvent::OpponentTurnEnd;
    // The decrement happens only for the matching event. With TurnEndDecrement 1, the first such
    // turn end fails the test (1 < 1) and leaves 0; the second passes (0 < 1) and ends the effect.
    RunAndDrop(List, &situation,
               [&](AIStopRecord& record) { return record.Event == event && record.TurnEndDecrement-- < 1; });
}
void AITagPreprocessCollectionContainer::SimulateAllTurnStartInfo(bool isAlly, AISituationInfo& situation) {
    auto const event = isAlly ? AIStopEvent::AllyTurnStart : AIStopEvent::OpponentTurnStart;
    RunAndDrop(List, &situation, [&](AIStopRecord& record) { return record.Event == event; });
}
void AITagPreprocessCollectionContainer::SimulateWhenLeaveInfo(AIVirtualCard& leaveCard, AISituationInfo* situation) {
    // Matches the provider, not the target: an effect ends when the card that gave it leaves.
    // Records without a provider stay.
    RunAndDrop(List, situation, [&](AIStopRecord& record) {
        return record.Event == AIStopEvent::Leave && record.Provider && record.Provider->IsSameCard(leaveCard);
    });
}
void AITagPreprocessCollectionContainer::SimulateAfterDamageInfo(AIVirtualCard& damagedCard) {
    // No situation is needed here, because Append lets only barrier records through for
    // AfterDamage and ending a barrier doesn't use it.
    RunAndDrop(List, nullptr, [&](AIStopRecord& record) {
        return record.Event == AIStopEvent::AfterDamage && record.TargetCard->IsSameCard(damagedCard);
    });
}
void AITagPreprocessCollectionContainer::PseudoLeave(std::span<AIBarrierPseudoSimulationInfo> trials,
                                                     const AIVirtualCard& leaveCard) const {
    // The list and the real cards stay unchanged; only the trials lose barriers. A trial is
    // matched by the address of its owner, so its cards must be the same objects that the records
    // refer to.
    for (auto const& record : List)
        if (record.Event == AIStopEvent::Leave && record.Type == AITagPreprocessInfoType::BARRIER_STOP &&
            record.Provider && record.Provider->IsSameCard(leaveCard))
            for (auto& trial : trials)
                if (trial.Owner == record.TargetCard.Get())
                    trial.DepriveCertainBarrier(AIBarrierStopTiming::WhenLeaveStop, record.BarrierHash);
}
void AITagPreprocessCollectionContainer::TakeOver(const AITagPreprocessCollectionContainer& other, AIVirtualField&,
                                                  AIVirtualField& to) {
    auto const find = [&](const AIVirtualCard* card) -> AIVirtualCard* {
        if (card)
            for (auto& twin : to.CardListSet.AllReferableCards)
                if (twin.IsSameCard(*card)) return &twin;
        return nullptr;
    };
    for (auto const& record : other.List) {
        auto* const target = find(record.TargetCard);
        auto* const provider = find(record.Provider);
        // Without its target a record has nothing to end, and a Leave record without its provider
        // could never match. For other events a missing provider is fine and stays null.
        if (!target || (record.Event == AIStopEvent::Leave && !provider)) continue;
        // The remaining turn count goes along, so an effect that has already run for a turn
        // doesn't start again on the new field.
        List.Add(record.Event, record.Type, *target, provider, record.BarrierHash, record.TargetTag,
                 record.TurnEndDecrement);
    }
}
}  // namespace battle::ai
