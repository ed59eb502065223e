// One move on a field. `AIVirtualActionInfo` plans it: a small value that searches copy and keep. `AISituationInfo` is
// the move while it runs: its targets, and the queue of what it sets off. (ai_situation.cpp, ai_selected_targets.cpp)
#pragma once
#include <list>
#include <optional>

#include "battle/ai/field/ai_virtual_card.h"

namespace battle::ai {
struct AISelectedTargetInfo {  // one choice
    AISelectedTargetInfo() = default;
    AISelectedTargetInfo(AICardList targets, TargetSelectType type, AIRemovalType removalType = AIRemovalType::None)
        : Targets(std::move(targets)), Type(type), RemovalType(removalType) {}
    void AddTarget(AIVirtualCard*);  // none is refused and logged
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
using AITargetSlot = std::optional<AISelectedTargetInfo>;  // none differs from one without cards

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

// A planned move (`AIVirtualActionInfo` and its kinds: ActionType tells which).
struct AIVirtualActionInfo {
    static AIVirtualActionInfo AttackOn(AIVirtualCard& attacker, AIVirtualCard& target) {
        return {AIOperationType::ATTACK, &attacker, &attacker, &target, {}, true};
    }
    static AIVirtualActionInfo AttackLater(AIVirtualCard& attacker,
                                           bool isAttackFollower) {  // its target is found then
        return {AIOperationType::ATTACK, &attacker, &attacker, nullptr, {}, isAttackFollower};
    }
    static AIVirtualActionInfo Of(AIOperationType type, AIVirtualCard& actor, AIVirtualCard* original = nullptr,
                                  std::shared_ptr<const AISelectedTargetInfoSet> targets = {}) {
        return {type, &actor, original ? original : &actor, nullptr, std::move(targets)};
    }
    std::uint64_t GetHash() const;  // (moves/ai_actions.cpp)
    bool IsAttack() const { return ActionType == AIOperationType::ATTACK; }

    AIOperationType ActionType = AIOperationType::UNKNOWN;
    AIVirtualCard* Actor = nullptr;         // may change while it runs: a transformed or chosen card
    AIVirtualCard* OriginalCard = nullptr;  // as the move began
    AIVirtualCard* AttackTarget = nullptr;
    std::shared_ptr<const AISelectedTargetInfoSet> PlannedTargets;
    bool IsAttackFollower = false, IsBreakTarget = false, IsAttackSuccessed = false, IsAlreadyUsed = false;
    bool IsFollowUp = false;  // of a card that another action has brought
};

// ---- what a move sets off
struct AISituationTriggerInformation {
    AIVirtualCard* TriggerCard = nullptr;
    TriggerType Type = TriggerType::Undefined;
    bool IsTriggerCard(const AIVirtualCard& card) const { return TriggerCard && TriggerCard->IsSameCard(card); }
};
struct AIOwnSkillProcessRecord {
    AICardList OwnDestroyedCards, OwnBanishedCards, OwnSummonedCards;
    int DefaultDamage = -1;
};
// A queued step: a function of its family and what it needs. Cards and tags, never a position in a list.
struct AIExecutingAction {
    void (*Run)(const AIExecutingAction&, AISituationInfo&) = nullptr;
    AIVirtualCard* Owner = nullptr;
    AIVirtualCard* Trigger = nullptr;
    const AIPlayTag* Tag = nullptr;  // Run asks whether the owner still holds it, where that matters
    int Amount = 0;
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
    static constexpr int MaxProcesses = 500;  // of one run of the queue; what is left is dropped and logged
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
    void SetChoicedMultipleTargetInInfo(const AICardList&);  // none: no choice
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
    const RealSkillTargetAIVirtualInformation* GetRealTargetInfo(const AIVirtualCard& owner) const;

    AISelectedTargetInfoSet SelectedTargets;
    AICardList BounceCardList;
    AIVirtualCard* CurrentCheckCard = nullptr;  // that a filter is looking at
    AIDiscardInfo DiscardInfo;
    AISimulationPreprocessRecorder PreprocessRecorder;
    AISkillProcessInformation* CurrentSkillProcessInfo = nullptr;
    std::optional<AIAttackPreCheckInformation> PreCheckInformation;
    std::vector<RealSkillTargetAIVirtualInformation> RealTargetInformationList;
    // While a real move is repeated: the battle's records, which learn of it, too.
    AIAttachedTagCollection* OptionalAttachedTagCollection = nullptr;
    AIRemovedTagCollection* OptionalRemoveTagCollection = nullptr;
    AISkillActivateCountRecorder* OptionalSkillActivateCountRecorder = nullptr;
    // Of a fusion.
    AITokens FusionRange;
    const AIPolishConvertedExpression* FusionPriorityExpression = nullptr;
    float FusionPriority = 0;

private:
    static bool Is(const AIVirtualCard* one, const AIVirtualCard& other) { return one && one->IsSameCard(other); }
    AIVirtualCard* Target(int slot) const {
        auto const* info = SelectedTargets.Get(slot);
        return info ? info->FirstTarget() : nullptr;
    }
    std::list<AISkillProcessInformation> _tempPreprocessList, _waiting, _begun;  // (begun ones may still be asked for)
};

// ---- `AISituationCurrentProcessAccessExtension`: a situation may be absent
AIVirtualCard* GetCurrentTriggerCard(const AISituationInfo*);
bool IsSameCurrentTriggerCard(const AISituationInfo*, const AIVirtualCard&);
bool IsSameCurrentTriggerCardAndTriggerType(const AISituationInfo*, const AIVirtualCard&, TriggerType);
bool IsBanishTrigger(const AISituationInfo*);
bool IsOwnSummonedCard(const AISituationInfo*, const AIVirtualCard&);
const AIOwnSkillProcessRecord* CurrentProcessRecord(const AISituationInfo*);  // none without a process
int GetCurrentProcessDefaultDamage(const AISituationInfo*);
void RegisterOwnDestroyedCard(AISituationInfo*, AIVirtualCard&);
void RegisterOwnBanishedCard(AISituationInfo*, AIVirtualCard&);
void RegisterOwnSummonedCard(AISituationInfo*, AIVirtualCard&);

// One choice that a skill asks for.
struct AIVirtualTargetSelectInfo {
    int Count = 1;
    AICardList Candidates;
    TargetSelectType Type = TargetSelectType::Default;
    bool IsForbiddenSelectedTarget = false;  // not a card that the move's other choice has taken
    AIRemovalType RemovalType = AIRemovalType::None;
    const AIPlayTag* SelectRule = nullptr;  // of a choice by rule
};
using AITargetSelects = std::vector<AIVirtualTargetSelectInfo>;
}  // namespace battle::ai
