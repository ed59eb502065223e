// `AITagCollectionContainer`: the tags of one card. Most cards share the list of their card data with all copies. If an
// effect changes a card's tags, the card gets its own list in its field. (ai_card_tags.cpp)
#pragma once
#include "battle/ai/data/ai_data_library.h"
#include "battle/ai/tags/ai_tag_families.h"

namespace battle::ai {
// A tag that an effect attached to a card, and the card that did it.
struct AIAttachedTagInformation {
    const AIPlayTag* Tag = nullptr;
    AIScriptTokenArgType RemoveTiming = AIScriptTokenArgType::NONE;
    AICardName Provider, Receiver;
};
struct AIRemovedTagInformation {  // a tag that a card has lost
    const AIPlayTag* Tag = nullptr;
    AICardName Card;
};
// Records of the whole battle, kept by the AI.
struct AIAttachedTagCollection {
    std::vector<AIAttachedTagInformation> AllList;
};
struct AIRemovedTagCollection {
    std::vector<AIRemovedTagInformation> AllList;
};

struct AIPuppetAttackParam {  // the puppet that an attack brings, and how many may follow it
    bool IsKnown = false;
    int Attack = 0, Life = 0, Times = 0;
};
// For a card whose tags have changed: its tags and what they have started.
struct AIOwnTags {
    AIPlayTagTypes Types;
    Vec<const AIPlayTag*> Tags;
    Vec<AIAttachedTagInformation> Attached;
    Vec<const AIPlayTag*> RemovedTagCache;  // attached tags that ended; the AI removes them from its next field, too
    Vec<int> StartedTexts;                  // hashes of the texts of tags that have started (effects/in_play.cpp)
    AIPuppetAttackParam Puppet;
};

class AITagCollectionContainer {
public:
    // Sets the tags that a card has from the start. `query` knows its data.
    void InitTags(AIVirtualCard& owner, const AIParamQuery& query);

    // ---- used very often
    bool HasTag(AIPlayTagType type) const { return IsKnown() && Types().Has(type); }
    bool HasAnyTag(const AIPlayTagTypes& types) const { return IsKnown() && Types().Meets(types); }
    bool HasAnyTag(AITagFamily family) const { return IsKnown() && Types().Meets(TypesOf(family)); }
    bool IsEmpty() const { return Tags().empty(); }
    const AIPlayTagTypes& Types() const { return own_ ? own_->Types : shared_ ? shared_->Types : NoTypes; }
    // Valid until the card's tags change. If effects run in the loop, use EachTag.
    std::span<const AIPlayTag* const> Tags() const {
        if (own_) return {own_->Tags.Elements(), std::size_t(own_->Tags.Count())};
        if (shared_) return shared_->Tags;
        return {};
    }
    // Calls `act(tag)` for each tag of the family or type, until `act` returns true. Tags may change meanwhile. Returns
    // whether it was stopped.
    template <class F>
    bool EachTag(AITagFamily family, F&& act) const {
        return HasAnyTag(family) && Walk([&](const AIPlayTag& tag) { return FamilyOf(tag.Type) == family; }, act);
    }
    template <class F>
    bool EachTag(AIPlayTagType type, F&& act) const {
        return HasTag(type) && Walk([&](const AIPlayTag& tag) { return tag.Type == type; }, act);
    }
    // Does the card have this type, and a tag of the same family whose condition holds?
    bool CheckHasTagAndPassedCondition(AIPlayTagType, AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*) const;
    std::uint64_t GetHash(const AIVirtualCard&) const;
    std::vector<int> ReferringOtherInplayIds() const;
    static const AIPlayTagTypes DISABLED_TAG_TYPES_INPLAY;

    // ---- changes; they also update the owner's HolderOf
    void AddTag(const AIPlayTag&, AIVirtualCard& owner, AISituationInfo*);
    void AttachTag(const AIAttachedTagInformation&, AIVirtualCard& owner, AISituationInfo*);
    void RemoveOneTagWithUpdatingFieldCardList(AIVirtualCard& owner, const AIPlayTag& removingTag);
    void RemoveAllTagWithUpdatingFieldCardList(AIVirtualCard& owner, AISituationInfo*);
    std::span<const AIAttachedTagInformation> AttachedTags() const {
        if (!own_) return {};
        return {own_->Attached.Elements(), std::size_t(own_->Attached.Count())};
    }
    AIOwnTags& Own(AIVirtualCard& owner);  // created when needed
    const AIOwnTags* OwnOrNone() const { return own_; }
    void Share(const AISharedTags* tags) { shared_ = tags, own_ = nullptr; }
    void CopyFrom(const AITagCollectionContainer& other, AIVirtualField& to);  // for a card of another field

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
