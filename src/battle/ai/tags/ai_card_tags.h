// `AITagCollectionContainer`: the play tags of one card. Most cards keep the list of their data, which all cards and
// all copies share; a card whose tags an effect has changed gets a list of its own in its field. (ai_card_tags.cpp)
#pragma once
#include "battle/ai/data/ai_data_library.h"
#include "battle/ai/tags/ai_tag_families.h"

namespace battle::ai {
// One tag that an effect has attached to a card, and who has done it.
struct AIAttachedTagInformation {
    const AIPlayTag* Tag = nullptr;
    AIScriptTokenArgType RemoveTiming = AIScriptTokenArgType::NONE;
    AICardName Provider, Receiver;
};
struct AIRemovedTagInformation {  // one tag that a card has lost
    const AIPlayTag* Tag = nullptr;
    AICardName Card;
};
// The records of a whole battle, kept by the opponent.
struct AIAttachedTagCollection {
    std::vector<AIAttachedTagInformation> AllList;
};
struct AIRemovedTagCollection {
    std::vector<AIRemovedTagInformation> AllList;
};

struct AIPuppetAttackParam {  // the puppet that an attack brings, and how many may still follow it
    bool IsKnown = false;
    int Attack = 0, Life = 0, Times = 0;
};
// In a field: the changed tags of one card, and what they have set going.
struct AIOwnTags {
    AIPlayTagTypes Types;
    Vec<const AIPlayTag*> Tags;
    Vec<AIAttachedTagInformation> Attached;
    Vec<const AIPlayTag*> RemovedTagCache;  // attachments that are over: the field this one updates drops them, too
    Vec<int> StartedTexts;                  // of tags that hold while the card is in play: the hashes of their texts
    AIPuppetAttackParam Puppet;
};

class AITagCollectionContainer {
public:
    // What a card knows from the start; `query` answers for its data.
    void InitTags(AIVirtualCard& owner, const AIParamQuery& query);

    // ---- asked all the time
    bool HasTag(AIPlayTagType type) const { return IsKnown() && Types().Has(type); }
    bool HasAnyTag(const AIPlayTagTypes& types) const { return IsKnown() && Types().Meets(types); }
    bool HasAnyTag(AITagFamily family) const { return IsKnown() && Types().Meets(TypesOf(family)); }
    bool IsEmpty() const { return Tags().empty(); }
    const AIPlayTagTypes& Types() const { return own_ ? own_->Types : shared_ ? shared_->Types : NoTypes; }
    // Until the card's tags change: whoever runs effects in between walks with EachTag.
    std::span<const AIPlayTag* const> Tags() const {
        if (own_) return {own_->Tags.Elements(), std::size_t(own_->Tags.Count())};
        if (shared_) return shared_->Tags;
        return {};
    }
    // Calls `act(tag)` for each tag of the family or type that the card holds when its turn comes; `act` may answer
    // true to stop. Answers whether it was stopped.
    template <class F>
    bool EachTag(AITagFamily family, F&& act) const {
        return HasAnyTag(family) && Walk([&](const AIPlayTag& tag) { return FamilyOf(tag.Type) == family; }, act);
    }
    template <class F>
    bool EachTag(AIPlayTagType type, F&& act) const {
        return HasTag(type) && Walk([&](const AIPlayTag& tag) { return tag.Type == type; }, act);
    }
    // Does it hold the type, and some tag of that family whose condition holds?
    bool CheckHasTagAndPassedCondition(AIPlayTagType, AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*) const;
    std::uint64_t GetHash(const AIVirtualCard&) const;
    std::vector<int> ReferringOtherInplayIds() const;
    static const AIPlayTagTypes DISABLED_TAG_TYPES_INPLAY;

    // ---- changes: the owner's family lists follow
    void AddTag(const AIPlayTag&, AIVirtualCard& owner, AISituationInfo*);
    void AttachTag(const AIAttachedTagInformation&, AIVirtualCard& owner, AISituationInfo*);
    void RemoveOneTagWithUpdatingFieldCardList(AIVirtualCard& owner, const AIPlayTag& removingTag);
    void RemoveAllTagWithUpdatingFieldCardList(AIVirtualCard& owner, AISituationInfo*);
    std::span<const AIAttachedTagInformation> AttachedTags() const {
        if (!own_) return {};
        return {own_->Attached.Elements(), std::size_t(own_->Attached.Count())};
    }
    AIOwnTags& Own(AIVirtualCard& owner);  // made on first need
    const AIOwnTags* OwnOrNone() const { return own_; }
    void Share(const AISharedTags* tags) { shared_ = tags, own_ = nullptr; }
    void CopyFrom(const AITagCollectionContainer& other, AIVirtualField& to);  // of a card of another field

private:
    template <class Fits, class F>
    bool Walk(Fits&& fits, F& act) const {
        for (std::size_t i = 0; i < Tags().size(); ++i) {
            const AIPlayTag& tag = *Tags()[i];
            if (!fits(tag)) continue;
            if constexpr (std::is_void_v<decltype(act(tag))>)
                act(tag);
            else if (act(tag))
                return true;
        }
        return false;
    }
    bool IsKnown() const { return shared_ || own_; }
    static const AIPlayTagTypes NoTypes;
    const AISharedTags* shared_ = nullptr;
    Link<AIOwnTags> own_;
};
}  // namespace battle::ai
