// One move on a field. `AIVirtualActionInfo` is a planned move: a small value that searches copy and keep.
// `AISituationInfo` is a move that is running: its targets, and a queue of what it triggers. (ai_situation.cpp,
// ai_selected_targets.cpp)
#pragma once
#include <list>
#include <optional>

#include "battle/ai/field/ai_virtual_card.h"

namespace battle::ai {
struct AISelectedTargetInfo {  // one choice
    AISelectedTargetInfo() = default;
    AISelectedTargetInfo(AICardList targets, TargetSelectType type, AIRemovalType removalType = AIRemovalType::None)
        : Targets(std::move(targets)), Type(type), RemovalType(removalType) {}
    void AddTarget(AIVirtualCard*);  // refuses and logs null
    AIVirtualCard* FirstTarget() const { return HasTarget() ? &Targets[0] : nullptr; }
    bool HasTarget() const { return !Targets.Empty(); }
    bool ContainsTarget(const AIVirtualCard&) const;
    bool IsSelectedSameTarget(const AISelectedTargetInfo&) const;
    bool IsDuplicate(const AISelectedTargetInfo&) const;
    AISelectedTargetInfo GetSimilarTargetInfo(AIVirtualField&) const;
    std::vector<int> GetTargetIdList() const;

    AICardList Targets;
    TargetSelectType Type = TargetSelectType::Default;
    AIRemovalType RemovalType = AIRemovalType::None;
};
using AITargetSlot = std::optional<AISelectedTargetInfo>;  // nullopt is not the same as a choice without cards

struct AISelectedTargetInfoSet {
    static constexpr int LENGTH = 2;
    const AISelectedTargetInfo* Get(int index) const {
        return unsigned(index) < LENGTH && _set[index] ? &*_set[index] : nullptr;
    }
    void Set(AITargetSlot info, int index) {
        if (unsigned(index) < LENGTH) _set[index] = std::move(info);
    }
    bool HasChoiceTarget() const { return ChoiceTarget && ChoiceTarget->HasTarget(); }
    bool IsTargetExist(int index) const { return Get(index); }
    bool IsAnyTargetExists() const;
    const AISelectedTargetInfo* GetChoiceInfo() const;
    AISelectedTargetInfoSet GetSimilarTargetInfoSet(AIVirtualField&) const;
    bool IsDuplicate(const AISelectedTargetInfoSet&) const;
    std::vector<int> GetTargetIdList(AIScriptTokenArgType selectType) const;
    void UpdateRemovalType(AIScriptTokenArgType whichTarget, AIRemovalType);

    AITargetSlot _set[LENGTH], PreprocessTarget, ChoiceTarget;
};

// A planned move. (`AIVirtualActionInfo` and its subclasses: ActionType tells which.)
struct AIVirtualActionInfo {
    static AIVirtualActionInfo AttackOn(AIVirtualCard& attacker, AIVirtualCard& target) {
        return {AIOperationType::ATTACK, &attacker, &attacker, &target, {}, true};
    }
    // An attack whose target is chosen when its turn comes.
    static AIVirtualActionInfo AttackLater(AIVirtualCard& attacker, bool isAttackFollower) {
        return {AIOperationType::ATTACK, &attacker, &attacker, nullptr, {}, isAttackFollower};
    }
    static AIVirtualActionInfo Of(AIOperationType type, AIVirtualCard& actor, AIVirtualCard* original = nullptr,
                                  std::shared_ptr<const AISelectedTargetInfoSet> targets = {}) {
        return {type, &actor, original ? original : &actor, nullptr, std::move(targets)};
    }
    std::uint64_t GetHash() const;  // (moves/ai_actions.cpp)
    bool IsAttack() const { return ActionType == AIOperationType::ATTACK; }

    AIOperationType ActionType = AIOperationType::UNKNOWN;
    AIVirtualCard* Actor = nullptr;         // changes if the card transforms or a choice replaces it
    AIVirtualCard* OriginalCard = nullptr;  // the card at the start of the move
    AIVirtualCard* AttackTarget = nullptr;
    std::shared_ptr<const AISelectedTargetInfoSet> PlannedTargets;
    bool IsAttackFollower = false, IsBreakTarget = false, IsAttackSuccessed = false, IsAlreadyUsed = false;
    bool IsFollowUp = false;  // the attack of a card that another action put into play
};

// ---- what a move triggers
struct AISituationTriggerInformation {
    AIVirtualCard* TriggerCard = nullptr;
    TriggerType Type = TriggerType::Undefined;
    bool IsTriggerCard(const AIVirtualCard& card) const { return TriggerCard && TriggerCard->IsSameCard(card); }
};
struct AIOwnSkillProcessRecord {
    AICardList OwnDestroyedCards, OwnBanishedCards, OwnSummonedCards;
    int DefaultDamage = -1;
};
// A queued step: a function and its arguments. It refers to cards and tags, never to positions in a list.
struct AIExecutingAction {
    void (*Run)(const AIExecutingAction&, AISituationInfo&) = nullptr;
    AIVirtualCard* Owner = nullptr;
    AIVirtualCard* Trigger = nullptr;
    const AIPlayTag* Tag = nullptr;  // Run checks whether the owner still has it, if that matters
    bool HasPattern = false;         // use the field's best pattern; otherwise an empty one
    bool IsStart = false;            // for lasting effects: starts the effect; otherwise ends it
};
struct AISkillProcessInformation {
    void AddExecutingAction(const AIExecutingAction& action) { Actions.push_back(action); }
    AISituationTriggerInformation TriggerInfo;
    AIOwnSkillProcessRecord OwnProcessRecord;
    std::vector<AIExecutingAction> Actions;
};
struct AISinglePreprocessRecord {
    AIVirtualCard* RealActor = nullptr;
    AIVirtualCard* OriginalCard = nullptr;
    AIScriptTokenArgType Timing = AIScriptTokenArgType::NONE;
    int EarthRiteCount = 0, NecromanceCount = 0, BurialRiteCount = 0;
};
struct AISimulationPreprocessRecorder {
    bool HasRecord() const { return !RecordList.empty(); }
    void AddRecord(const AISinglePreprocessRecord&);
    std::vector<AISinglePreprocessRecord> RecordList;
    int TotalBurialCount = 0;
};
struct AIDiscardInfo {
    AIVirtualCard* Owner = nullptr;
    AICardList TargetList;
    bool IsSuccess = false, IsNGByAI = false;
    bool IsValuable() const { return IsSuccess && !IsNGByAI && !TargetList.Empty(); }
};
struct RealSkillTargetAIVirtualInformation {
    AIVirtualCard* Owner;
    AICardList TargetList;
};

struct AISituationInfo : AIVirtualActionInfo {
    static constexpr int MaxProcesses = 500;  // in one run of the queue; the rest is dropped and logged
    explicit AISituationInfo(const AIVirtualActionInfo& action) : AIVirtualActionInfo(action) {
        if (PlannedTargets) SelectedTargets = *PlannedTargets;
    }
    AISituationInfo(AIVirtualCard* actor, AIVirtualCard* target, AIVirtualCard* secondTarget, AIOperationType);
    AISituationInfo(const AISituationInfo&) = delete;  // queued steps point to it

    AIVirtualCard* ActionTarget() const { return Target(0); }
    AIVirtualCard* SecondActionTarget() const { return Target(1); }
    void SetTarget(AITargetSlot, AIScriptTokenArgType whichTarget);
    void SetSingleTargetInInfo(AIVirtualCard*, TargetSelectType, AIScriptTokenArgType whichTarget);
    void SetMultipleTargetsInInfo(const AICardList&, TargetSelectType, AIRemovalType, AIScriptTokenArgType whichTarget);
    void SetChoicedMultipleTargetInInfo(const AICardList&);  // an empty list: no choice
    const AISelectedTargetInfo* GetSituationTarget(AIScriptTokenArgType whichTarget) const;
    const AISelectedTargetInfo* GetBurialRiteTarget() const;
    bool IsFirstTarget(const AIVirtualCard& card) const { return Is(ActionTarget(), card); }
    bool IsSecondTarget(const AIVirtualCard& card) const { return Is(SecondActionTarget(), card); }
    bool IsTargetExists(AIScriptTokenArgType whichTarget) const;

    AISkillProcessInformation& RegisterNewProcessInfo(AIVirtualCard* triggerCard, TriggerType);
    AISkillProcessInformation& RegisterNewPreprocessProcessInfo(AIVirtualCard* triggerCard, TriggerType);
    void CombinePreprocessToProcessQueue();
    void ClearTempPreprocessList() { _tempPreprocessList.clear(); }
    void ExecuteAllSkillProcess();  // first in, first out
    // Counts an event for tags of this type, on the card's field and, for real moves, in the battle's records.
    void CountActivation(AIPlayTagType, AIVirtualCard&, const PlayPtn&);
    const RealSkillTargetAIVirtualInformation* GetRealTargetInfo(const AIVirtualCard& owner) const;

    AISelectedTargetInfoSet SelectedTargets;
    AICardList BounceCardList;
    AIVirtualCard* CurrentCheckCard = nullptr;  // the card that a filter is checking
    AIDiscardInfo DiscardInfo;
    AISimulationPreprocessRecorder PreprocessRecorder;
    AISkillProcessInformation* CurrentSkillProcessInfo = nullptr;
    std::optional<AIAttackPreCheckInformation> PreCheckInformation;
    std::vector<RealSkillTargetAIVirtualInformation> RealTargetInformationList;
    // Set while a real move is repeated: the battle's records, which are updated, too.
    AIAttachedTagCollection* OptionalAttachedTagCollection = nullptr;
    AIRemovedTagCollection* OptionalRemoveTagCollection = nullptr;
    AISkillActivateCountRecorder* OptionalSkillActivateCountRecorder = nullptr;

private:
    static bool Is(const AIVirtualCard* one, const AIVirtualCard& other) { return one && one->IsSameCard(other); }
    AIVirtualCard* Target(int slot) const {
        auto const* info = SelectedTargets.Get(slot);
        return info ? info->FirstTarget() : nullptr;
    }
    // Reactions to costs wait in _tempPreprocessList until the move itself is queued. Processes that have run stay in
    // _begun, because CurrentSkillProcessInfo still points to the last one.
    std::list<AISkillProcessInformation> _tempPreprocessList, _waiting, _begun;
};

// ---- `AISituationCurrentProcessAccessExtension`: the situation may be null
AIVirtualCard* GetCurrentTriggerCard(const AISituationInfo*);
bool IsSameCurrentTriggerCard(const AISituationInfo*, const AIVirtualCard&);
bool IsSameCurrentTriggerCardAndTriggerType(const AISituationInfo*, const AIVirtualCard&, TriggerType);
bool IsBanishTrigger(const AISituationInfo*);
bool IsOwnSummonedCard(const AISituationInfo*, const AIVirtualCard&);
const AIOwnSkillProcessRecord* CurrentProcessRecord(const AISituationInfo*);  // null without a process
int GetCurrentProcessDefaultDamage(const AISituationInfo*);
void RegisterOwnDestroyedCard(AISituationInfo*, AIVirtualCard&);
void RegisterOwnBanishedCard(AISituationInfo*, AIVirtualCard&);
void RegisterOwnSummonedCard(AISituationInfo*, AIVirtualCard&);

// One choice that a skill needs.
struct AIVirtualTargetSelectInfo {
    int Count = 1;
    AICardList Candidates;
    TargetSelectType Type = TargetSelectType::Default;
    bool IsForbiddenSelectedTarget = false;  // the card of the move's other choice can't be taken
    AIRemovalType RemovalType = AIRemovalType::None;
    const AIPlayTag* SelectRule = nullptr;  // if a rule makes the choice
};
using AITargetSelects = std::vector<AIVirtualTargetSelectInfo>;
}  // namespace battle::ai
