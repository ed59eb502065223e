/*
 * Holds the targets picked for a move and compares them or carries them over to another field. A
 * set has four optional slots: preprocess, choice, and a first and second selection. Cards are
 * matched with IsSameCard rather than by address, since the same card is a different object in
 * each field. The set's methods work slot by slot and leave the card work to AISelectedTargetInfo.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/cards/ai_situation.h"
#include "battle/ai/field/ai_virtual_field.h"

namespace battle::ai {
void AISelectedTargetInfo::AddTarget(AIVirtualCard* card) {
    if (card)
        Targets.Add(*card);
    else
        LogError("AISelectedTargetInfo.AddTarget error!! Trying to add null into target list!!!!!");
}
bool AISelectedTargetInfo::ContainsTarget(const AIVirtualCard& card) const { return card.IsSameCardIncluded(Targets); }
// One shared card is enough, and an empty list on either side gives false.
bool AISelectedTargetInfo::IsSelectedSameTarget(const AISelectedTargetInfo& other) const {
    return std::any_of(Targets.begin(), Targets.end(), [&](auto const& card) { return other.ContainsTarget(card); });
}
// Order matters: A, B is no duplicate of B, A. Lists of different length differ, and RemovalType
// is not compared.
bool AISelectedTargetInfo::IsDuplicate(const AISelectedTargetInfo& other) const {
    return Type == other.Type && std::equal(Targets.begin(), Targets.end(), other.Targets.begin(), other.Targets.end(),
                                            [](auto const& a, auto const& b) { return a.IsSameCard(b); });
}
// Builds the same selection from the cards of another field. Choice options keep pointing to the
// same cards. When the search gives null, AddTarget logs it and leaves the card out, so the result
// can be shorter than the source.
AISelectedTargetInfo AISelectedTargetInfo::GetSimilarTargetInfo(AIVirtualField& field) const {
    AISelectedTargetInfo similar({}, Type, RemovalType);
    for (auto& card : Targets)  // options are not in any field
        similar.AddTarget(
            Type == TargetSelectType::Choice ? &card : field.SearchVirtualCard(card, {.IsSearchFromDeck = false}));
    return similar;
}
// Ids keep the order of the targets, and two targets with one base id give that id twice.
std::vector<int> AISelectedTargetInfo::GetTargetIdList() const {
    std::vector<int> ids;
    for (auto const& card : Targets) ids.push_back(card.BaseId());
    return ids;
}

bool AISelectedTargetInfoSet::IsAnyTargetExists() const {
    auto const has = [](const AITargetSlot& slot) { return slot && slot->HasTarget(); };
    return has(PreprocessTarget) || has(ChoiceTarget) || has(_set[0]) || has(_set[1]);
}
// The choice slot wins; otherwise the first selection slot of type Choice is used. The result
// points into this set, so it must not outlive the set or a change to that slot.
const AISelectedTargetInfo* AISelectedTargetInfoSet::GetChoiceInfo() const {
    if (HasChoiceTarget()) return &*ChoiceTarget;
    for (auto const& slot : _set)
        if (slot && slot->Type == TargetSelectType::Choice) return &*slot;
    return nullptr;
}
// Empty slots stay empty and filled ones keep their position, so first and second selection still
// mean the same in the new field.
AISelectedTargetInfoSet AISelectedTargetInfoSet::GetSimilarTargetInfoSet(AIVirtualField& field) const {
    auto const similar = [&](const AITargetSlot& slot) {
        return slot ? AITargetSlot(slot->GetSimilarTargetInfo(field)) : AITargetSlot();
    };
    return {{similar(_set[0]), similar(_set[1])}, similar(PreprocessTarget), similar(ChoiceTarget)};
}
bool AISelectedTargetInfoSet::IsDuplicate(const AISelectedTargetInfoSet& other) const {
    auto const alike = [](const AITargetSlot& a, const AITargetSlot& b) {
        // Two empty slots match, but an empty one never matches a filled one.
        return a && b ? a->IsDuplicate(*b) : a.has_value() == b.has_value();
    };
    return alike(PreprocessTarget, other.PreprocessTarget) && alike(ChoiceTarget, other.ChoiceTarget) &&
           alike(_set[0], other._set[0]) && alike(_set[1], other._set[1]);
}
// An empty slot and an unsupported word both give an empty list, but the word is also logged. A
// choice is read from ChoiceTarget alone, without the fallback of GetChoiceInfo.
std::vector<int> AISelectedTargetInfoSet::GetTargetIdList(AIScriptTokenArgType selectType) const {
    auto const ids = [](const AITargetSlot& slot) { return slot ? slot->GetTargetIdList() : std::vector<int>(); };
    if (selectType == AIScriptTokenArgType::SELECTED_TARGET) return ids(_set[0]);
    if (selectType == AIScriptTokenArgType::SECOND_SELECTED_TARGET) return ids(_set[1]);
    if (selectType == AIScriptTokenArgType::CHOICED_TARGET) return ids(ChoiceTarget);
    LogError("AISelectedTargetInfoSet.GetTargetIdList() error!! selectType = " + std::string(ToString(selectType)));
    return {};
}
void AISelectedTargetInfoSet::UpdateRemovalType(AIScriptTokenArgType whichTarget, AIRemovalType type) {
    // The flag doubles as the index: false is slot 0, true is slot 1. An empty slot is skipped
    // without a log entry.
    bool const isSecond = whichTarget == AIScriptTokenArgType::SECOND_TARGET_SELECT;
    if (!isSecond && whichTarget != AIScriptTokenArgType::TARGET_SELECT)
        LogError("whichTarget==" + std::string(ToString(whichTarget)) + " is invalid!!");
    else if (_set[isSecond])
        _set[isSecond]->RemovalType = type;
}
}  // namespace battle::ai
