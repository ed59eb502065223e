/*
 * Describes one move in a simulation: its actor, its targets and the chain of skill processes it
 * sets off. Callers register processes and fill in their actions, then ExecuteAllSkillProcess runs
 * them in order, including those that actions add on the way. Preprocess entries wait in a list of
 * their own and take part only after CombinePreprocessToProcessQueue. While an action runs, the
 * free functions at the end read or extend the record of the current process, and they accept a
 * null situation.
 */
#include "battle/ai/cards/ai_situation.h"

#include "battle/ai/ai_console.h"
#include "battle/ai/field/ai_virtual_field.h"

namespace battle::ai {
// ---- targets
static int SlotOf(AIScriptTokenArgType whichTarget) {  // -1: no slot
    return whichTarget == AIScriptTokenArgType::TARGET_SELECT          ? 0
           : whichTarget == AIScriptTokenArgType::SECOND_TARGET_SELECT ? 1
                                                                       : -1;
}
// A null target leaves its slot empty, and a second target goes to slot 1 even when there is no
// first.
AISituationInfo::AISituationInfo(AIVirtualCard* actor, AIVirtualCard* target, AIVirtualCard* secondTarget,
                                 AIOperationType type)
    : AIVirtualActionInfo{type, actor, actor} {
    if (target) SelectedTargets.Set(AISelectedTargetInfo({target}, TargetSelectType::Default), 0);
    if (secondTarget) SelectedTargets.Set(AISelectedTargetInfo({secondTarget}, TargetSelectType::Default), 1);
}
void AISituationInfo::SetTarget(AITargetSlot info, AIScriptTokenArgType whichTarget) {
    SelectedTargets.Set(std::move(info), SlotOf(whichTarget));
}
void AISituationInfo::SetSingleTargetInInfo(AIVirtualCard* card, TargetSelectType type,
                                            AIScriptTokenArgType whichTarget) {
    // A null card becomes an empty slot, not a selection that holds null.
    SetTarget(card ? AITargetSlot(AISelectedTargetInfo({card}, type)) : AITargetSlot(), whichTarget);
}
// An empty list still makes a selection with its type and removal type, whereas
// SetChoicedMultipleTargetInInfo turns an empty list into an empty slot.
void AISituationInfo::SetMultipleTargetsInInfo(const AICardList& cards, TargetSelectType type,
                                               AIRemovalType removalType, AIScriptTokenArgType whichTarget) {
    SetTarget(AISelectedTargetInfo(cards, type, removalType), whichTarget);
}
void AISituationInfo::SetChoicedMultipleTargetInInfo(const AICardList& cards) {
    SelectedTargets.ChoiceTarget =
        cards.Empty() ? AITargetSlot() : AITargetSlot(AISelectedTargetInfo(cards, TargetSelectType::Choice));
}
const AISelectedTargetInfo* AISituationInfo::GetSituationTarget(AIScriptTokenArgType whichTarget) const {
    // A choice has no slot number, and it may sit in a selection slot, so GetChoiceInfo looks for
    // it.
    return whichTarget == AIScriptTokenArgType::CHOICED_TARGET ? SelectedTargets.GetChoiceInfo()
                                                               : SelectedTargets.Get(SlotOf(whichTarget));
}
const AISelectedTargetInfo* AISituationInfo::GetBurialRiteTarget() const {
    auto const& rite = SelectedTargets.PreprocessTarget;
    // The preprocess slot can hold other kinds of target, so the type is checked too.
    return rite && rite->Type == TargetSelectType::BurialRite ? &*rite : nullptr;
}
bool AISituationInfo::IsTargetExists(AIScriptTokenArgType whichTarget) const {
    return SelectedTargets.IsTargetExist(SlotOf(whichTarget));
}
// Entries without an owner are skipped, and the first match wins.
const RealSkillTargetAIVirtualInformation* AISituationInfo::GetRealTargetInfo(const AIVirtualCard& owner) const {
    for (auto const& info : RealTargetInformationList)
        if (info.Owner && info.Owner->IsSameCard(owner)) return &info;
    return nullptr;
}

// ---- what the move triggers
static AISkillProcessInformation& AddProcess(std::list<AISkillProcessInformation>& list, AIVirtualCard* triggerCard,
                                             TriggerType type) {
    // A std::list keeps its elements in place, so the returned reference stays valid while later
    // processes are added or this one is spliced into another list.
    auto& process = list.emplace_back();
    process.TriggerInfo = {triggerCard, type};
    return process;
}
AISkillProcessInformation& AISituationInfo::RegisterNewProcessInfo(AIVirtualCard* triggerCard, TriggerType type) {
    return AddProcess(_waiting, triggerCard, type);
}
AISkillProcessInformation& AISituationInfo::RegisterNewPreprocessProcessInfo(AIVirtualCard* triggerCard,
                                                                             TriggerType type) {
    return AddProcess(_tempPreprocessList, triggerCard, type);
}
// The splice puts the preprocess entries behind those already waiting and leaves the temporary
// list empty, so a second call adds nothing twice.
void AISituationInfo::CombinePreprocessToProcessQueue() { _waiting.splice(_waiting.end(), _tempPreprocessList); }
// Runs waiting processes first in, first out. An action may register more, which join the end of
// the queue and run in this same call. CurrentSkillProcessInfo is not reset afterwards: it still
// points to the last process run, which stays alive in _begun.
void AISituationInfo::ExecuteAllSkillProcess() {
    for (int steps = 0; !_waiting.empty(); ++steps) {
        // The process leaves the queue before it runs, so the queue holds just what is still to
        // do. Splicing moves the node without copying, and keeps its address.
        _begun.splice(_begun.end(), _waiting, _waiting.begin());
        auto& process = _begun.back();
        // A process without actions never becomes the current one, but it still counts as a step.
        if (process.Actions.empty()) continue;
        if (steps >= MaxProcesses) {  // reactions that trigger each other forever
            LogError("too many reactions to one move of " + std::string(Actor ? Actor->CardName() : ""));
            // The rest, with the process just taken, ends up in _begun without being run. This
            // empties the queue, so a later call doesn't resume the endless chain.
            _begun.splice(_begun.end(), _waiting);
            return;
        }
        CurrentSkillProcessInfo = &process;
        // The size is read again on each pass, so actions added to this process while it runs are
        // also run. An index stays usable when the container grows, where an iterator might not.
        for (std::size_t i = 0; i < process.Actions.size(); ++i) {
            auto const action = process.Actions[i];  // a copy, because Run may add actions
            if (action.Run) action.Run(action, *this);
        }
    }
}
// The same event goes to the recorder of the card's field and, if one is set, to the optional
// recorder.
void AISituationInfo::CountActivation(AIPlayTagType type, AIVirtualCard& card, const PlayPtn& playPtn) {
    card.SelfField().SkillActivateCountRecorder.Increment(type, &card, playPtn, this);
    if (auto* inBattle = OptionalSkillActivateCountRecorder) inBattle->Increment(type, &card, playPtn, this);
}
void AISimulationPreprocessRecorder::AddRecord(const AISinglePreprocessRecord& record) {
    RecordList.push_back(record);
    // A negative count adds nothing to the total but stays in the stored record: counts of 2, -1
    // and 1 give a total of 3.
    TotalBurialCount += std::max(0, record.BurialRiteCount);
}

// ---- the current process
static AISkillProcessInformation* CurrentProcess(const AISituationInfo* situation) {
    return situation ? situation->CurrentSkillProcessInfo : nullptr;
}
AIVirtualCard* GetCurrentTriggerCard(const AISituationInfo* situation) {
    auto* const process = CurrentProcess(situation);
    return process ? process->TriggerInfo.TriggerCard : nullptr;
}
bool IsSameCurrentTriggerCard(const AISituationInfo* situation, const AIVirtualCard& card) {
    auto* const process = CurrentProcess(situation);
    return process && process->TriggerInfo.IsTriggerCard(card);
}
bool IsSameCurrentTriggerCardAndTriggerType(const AISituationInfo* situation, const AIVirtualCard& card,
                                            TriggerType type) {
    // The first test proves that there is a current process, so its type can be read without
    // another check.
    return IsSameCurrentTriggerCard(situation, card) && CurrentProcess(situation)->TriggerInfo.Type == type;
}
bool IsBanishTrigger(const AISituationInfo* situation) {
    // A Banish process without a trigger card gives false.
    return GetCurrentTriggerCard(situation) && CurrentProcess(situation)->TriggerInfo.Type == TriggerType::Banish;
}
const AIOwnSkillProcessRecord* CurrentProcessRecord(const AISituationInfo* situation) {
    auto* const process = CurrentProcess(situation);
    return process ? &process->OwnProcessRecord : nullptr;
}
bool IsOwnSummonedCard(const AISituationInfo* situation, const AIVirtualCard& card) {
    auto const* record = CurrentProcessRecord(situation);
    return record && card.IsSameCardIncluded(record->OwnSummonedCards);
}
// Returns -1 when there is no current process, which keeps that case apart from a default damage
// of 0.
int GetCurrentProcessDefaultDamage(const AISituationInfo* situation) {
    auto const* record = CurrentProcessRecord(situation);
    return record ? record->DefaultDamage : -1;
}
void RegisterOwnDestroyedCard(AISituationInfo* situation, AIVirtualCard& card) {
    if (auto* process = CurrentProcess(situation)) process->OwnProcessRecord.OwnDestroyedCards.Add(card);
}
void RegisterOwnBanishedCard(AISituationInfo* situation, AIVirtualCard& card) {
    if (auto* process = CurrentProcess(situation)) process->OwnProcessRecord.OwnBanishedCards.Add(card);
}
// Outside a process the card is not recorded. Inside one, IsOwnSummonedCard finds it until another
// process becomes current, because each process has its own record.
void RegisterOwnSummonedCard(AISituationInfo* situation, AIVirtualCard& card) {
    if (auto* process = CurrentProcess(situation)) process->OwnProcessRecord.OwnSummonedCards.Add(card);
}
}  // namespace battle::ai
