/*
 * Keeps the records of what happened during an operation, in the order they were added, and turns
 * each into JSON for the message. Code that records an event calls Add and may complete the stored
 * record through the returned pointer, or find it later with Get. Clear prepares the manager for
 * the next operation and ends the life of all these records.
 */
#include "battle/online/send/register_action.h"

#include <algorithm>

#include "battle/rule_types.h"

namespace battle {
using engine::Json;

// The enum value is the index, so this order has to match OrderListParameter. A new kind needs its
// name at the same position, or all names after it shift.
std::string_view ToText(OrderListParameter kind) {
    static constexpr std::string_view names[] = {"add",
                                                 "move",
                                                 "metamorphose",
                                                 "alter",
                                                 "trigger",
                                                 "target",
                                                 "playerParam",
                                                 "exTurn",
                                                 "specialWin",
                                                 "deckOut",
                                                 "validate",
                                                 "evolution",
                                                 "skillConditionCheck",
                                                 "scan",
                                                 "playEnhance",
                                                 "reverseDeckOut",
                                                 "playCount",
                                                 "extract",
                                                 "count",
                                                 "openMyCards",
                                                 "fusion"};
    return names[std::size_t(kind)];
}

Json RegisterActionBase::MakeSendData() const {
    // This kind is sent exactly as its Data stands, without "idx" or "isSelf".
    if (Kind == OrderListParameter::skillConditionCheck) return Data;
    Json data;
    // A private group takes precedence over the index list and is sent even if NotNeedIndex is
    // set.
    if (!PrivateGroupIndexMsg.empty())
        data.Set("idx", PrivateGroupIndexMsg);
    else if (!NotNeedIndex && !IndexList.empty())
        data.Set("idx", IndexList);
    if (!NotNeedSide) data.Set("isSelf", int(IsSelf));
    if (Kind == OrderListParameter::move) {
        data.Set("from", int(FromPlaceState));
        data.Set("to", int(ToPlaceState));
        if (!OpenCardIndexList.empty()) data.Set("is_open", OpenCardIndexList);
        if (!SkillTargetList.empty()) data.Set("skillTarget", SkillTargetList);
        if (IsFlood) data.Set("isFlood", 1);
        if (!HasGuardList.empty()) data.Set("hasGuard", HasGuardList);
    } else if (Kind == OrderListParameter::add) {
        Json card;
        // A new card is described in one of three ways: candidates come first, then the card that
        // it copies, and its id if neither is set. A CopyCardIndex or RepeatCount of -1 means not
        // set, so 0 is a real value.
        if (!ChoiceCandidates.empty()) {
            card.Set("candidates", ChoiceCandidates);
            if (RepeatCount != -1) card.Set("repeat", RepeatCount);
        } else if (CopyCardIndex != -1) {
            card.Set("baseIdx", CopyCardIndex);
            card.Set("isPremium", int(IsPremium));
        } else {
            card.Set("cardId", CardId);
        }
        data.Set("card", std::move(card));
        // Text here but a number for metamorphose, so merging the two lines would change the
        // message.
        if (IsChoice) data.Set("isChoice", "1");
    } else if (Kind == OrderListParameter::metamorphose) {
        data.Set("after", Member("cardId", CardId));
        if (IsChoice) data.Set("isChoice", 1);
        if (IsFirstOnly) data.Set("isFirstOnly", 1);
    }
    // Kinds without a branch above get their specific fields from here alone.
    for (auto const& [key, value] : Data.Members()) data.Set(key, value);
    return data;
}

// Returns null while recording is stopped or the battle is virtual, so callers have to check
// before they complete the record.
RegisterActionBase* RegisterActionManager::Add(RegisterActionBase record) {
    if (isStopAdd_ || battle_.IsVirtualBattle) return nullptr;
    // While a movement is set, it replaces the value that the record came with; at -1 the record
    // keeps its own.
    if (nowEffectMovementCount_ != -1) record.EffectSkillMovement = nowEffectMovementCount_;
    return &RegisterDataList.emplace_back(std::move(record));
}
// Returns the earliest record that passes the check, or null if none does.
RegisterActionBase* RegisterActionManager::Get(const Check& check) {
    auto const at = std::ranges::find_if(RegisterDataList, check);
    return at == RegisterDataList.end() ? nullptr : &*at;
}
// Compares addresses, not contents: pass the stored record itself, as from Get. A copy removes
// nothing, and an equal record stays. The reference is dead afterwards.
void RegisterActionManager::Remove(const RegisterActionBase& record) {
    RegisterDataList.remove_if([&](auto& other) { return &other == &record; });
}
// Pointers from Add and Get are invalid after this. The group numbers start again at 0, and a
// movement still set would otherwise mark the records of the next operation.
void RegisterActionManager::Clear() {
    TargetGroupNum = 0;
    RegisterDataList.clear();
    PlayActionCardBase = {};
    nowEffectMovementCount_ = -1;
    isStopAdd_ = false;  // a skill that stopped recording may never have ended
}
}  // namespace battle
