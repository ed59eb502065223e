/*
 * Gives cards their tags and keeps everything derived from them in step. `InitTags` picks a list
 * from the card data, and later changes go through `Own`, which copies that list first. Beside
 * each list stands a set of its types; the questions check this set before they walk the tags, so
 * a change must update both or tags are overlooked. Adding and removing also update the field's
 * tag holders or held types, and rebuild the owner's fixed costs where such tags are involved.
 */
#include "battle/ai/tags/ai_card_tags.h"

#include "battle/ai/effects/effects.h"

namespace battle::ai {
const AIPlayTagTypes AITagCollectionContainer::NoTypes;

// Tags that don't matter any more once a card is in play.
// clang-format off
const AIPlayTagTypes AITagCollectionContainer::DISABLED_TAG_TYPES_INPLAY = [] {
    using enum AIPlayTagType;
    AIPlayTagTypes types{HandPlus, CostBonus, Priority, PlayLimit, PlayPlus, PlayBonus, FanfareBonus, EmoteOnPlay,
        AddCardToPlayoutPlayPtn, PlayoutNextTurn, PlayDraw, Fusion, HandBonus, FusionBonus, FusionDraw, CondChoice,
        PlayoutTarget};
    // Both families are added whole and the loop below takes single types out again, so it has to
    // come after these lines.
    types |= TypesOf(AITagFamily::Play);
    types |= TypesOf(AITagFamily::Fanfare);
    // These don't matter either, but the hash must include them. Without them, the AI would play differently with some
    // tables.
    for (auto const kept : {PlayRecoverPP, PlayAttachTag, PlayCopyTag, PlayTokenDraw, PlayDiscard, PlayShield,
                            PlayDamageCut, PlayDamageClip, FanfareRecoverPp, FanfareAttachTag, FanfareCopyTag,
                            FanfareTokenDraw, FanfareDiscard, FanfareShield, FanfareDamageCut, FanfareDamageClip,
                            FanfareAttachStyle, FanfareReanimate})
        types.Remove(kept);
    return types;
}();
// clang-format on

void AITagCollectionContainer::InitTags(AIVirtualCard& owner, const AIParamQuery& query) {
    // Built at the first call and then used by all cards. It stays empty if there is no countdown
    // tag to add.
    static const AISharedTags CountdownOnly = [] {
        AISharedTags tags;
        if (auto const* tag = CreateTurnStartSubtractCountdownTagForCountdownAmulet()) tags.Add(*tag);
        return tags;
    }();
    if (owner.IsLeader || owner.IsSkillLost) return;
    bool const isEnemyHand = owner.Kind == AIVirtualCardKind::EnemyHand;
    auto const* data = owner.AIData ? owner.AIData : query.SearchAICardData(owner);
    // The first case that fits wins. A countdown amulet with a robbed lastword therefore gets the
    // view without lastwords, not the amulet view, and needs the extra step further down.
    auto const view = isEnemyHand               ? AITagView::EnemyHand
                      : owner.IsRobbedLastword  ? AITagView::WithoutLastwords
                      : owner.IsCountdownAmulet ? AITagView::CountdownAmulet
                                                : AITagView::All;
    // Without card data, an amulet still gets the bare countdown list. Other cards get no list,
    // and `HasTag` is false for them.
    Share(data ? &data->TagsFor(view) : view == AITagView::CountdownAmulet ? &CountdownOnly : nullptr);
    if (owner.IsRobbedLastword && owner.IsCountdownAmulet && !isEnemyHand) {  // it still counts down, first of all
        auto& own = Own(owner);
        for (auto const* tag : CountdownOnly.Tags) own.Tags.InsertAt(0, tag), own.Types.Add(tag->Type);
    }
    owner.SelfField().CardListSet.HeldTypes |= Types();
    EachTag(AITagFamily::GiveSkill, [&](const AIPlayTag& tag) { ExecuteWhenAddTag(owner, tag, nullptr); });
    if (HasAnyTag(AITagFamily::FixedCost)) CreateFixedUseCostLists(owner);
}

AIOwnTags& AITagCollectionContainer::Own(AIVirtualCard& owner) {
    if (!own_) {
        auto& own = Arena::MakeBeside<AIOwnTags>(&owner);
        // `own_` is still empty here, so `Types()` and `Tags()` read the shared list. If `own_`
        // were set before the copying, they would read the new, empty list and the card would lose
        // its tags.
        own.Types = Types();
        for (auto const* tag : Tags()) own.Tags.Add(tag);
        own_ = &own;
    }
    return *own_;
}

void AITagCollectionContainer::CopyFrom(const AITagCollectionContainer& other, AIVirtualField& to) {
    shared_ = other.shared_;
    // The own list is copied so that later changes on one field don't show up on the other; for
    // the shared list, the pointer is enough.
    own_ = other.own_ ? &Arena::MakeBeside<AIOwnTags>(&to, *other.own_) : nullptr;
    to.CardListSet.HeldTypes |= Types();
}

// ---- questions
bool AITagCollectionContainer::CheckHasTagAndPassedCondition(AIPlayTagType type, AIVirtualCard& tagOwner,
                                                             const PlayPtn& playPtn, AISituationInfo* situation) const {
    // The tag that passes may be of another type than the one asked for. If a card has types A and
    // B of one family and only B's condition holds, asking for A still gives true.
    return HasTag(type) && EachTag(FamilyOf(type), [&](const AIPlayTag& tag) {
               return tag.CheckCondition(&tagOwner, playPtn, tagOwner.SelfField(), situation);
           });
}
std::uint64_t AITagCollectionContainer::GetHash(const AIVirtualCard& card) const {
    static constexpr std::uint64_t Primes[] = {23,   479, 811, 1447, 3541, 383, 281,  733,   71, 1201,
                                               2293, 991, 59,  1931, 251,  673, 1613, 12491, 5,  2699};
    std::uint64_t hash = 0;
    std::size_t counted = 0;
    // The order of the tags counts: hashes 1 and 2 give 1 * 23 + 2 * 479 = 981, swapped they give
    // 525. `counted` skips the ignored tags, so these don't shift the primes of the others. After
    // 20 tags the primes start again.
    for (auto const* tag : Tags())
        if (!card.IsOnField || !DISABLED_TAG_TYPES_INPLAY.Has(tag->Type))
            hash += tag->Hash * Primes[counted++ % std::size(Primes)];
    return hash;
}
std::vector<int> AITagCollectionContainer::ReferringOtherInplayIds() const {
    std::vector<int> ids;
    for (auto const* tag : Tags()) {
        if (DISABLED_TAG_TYPES_INPLAY.Has(tag->Type)) continue;
        // An id named by several tags, or by both argument and condition, appears several times in
        // the result.
        auto const named = tag->ArgumentExpressions->GetReferringOtherInplayIds();
        ids.insert(ids.end(), named.begin(), named.end());
        auto const& conditions = tag->ConditionExpressions.ReferringIds;
        ids.insert(ids.end(), conditions.begin(), conditions.end());
    }
    return ids;
}

// ---- changes
void AITagCollectionContainer::AddTag(const AIPlayTag& tag, AIVirtualCard& owner, AISituationInfo* situation) {
    if (FamilyOf(tag.Type) == AITagFamily::None) return;
    // The tag is in the list before `ExecuteWhenAddTag` runs, so whatever that starts can already
    // find it. Adding the same tag twice makes the card hold it twice.
    auto& own = Own(owner);
    own.Tags.Add(&tag);
    own.Types.Add(tag.Type);
    owner.SelfField().CardListSet.HeldTypes.Add(tag.Type);
    ExecuteWhenAddTag(owner, tag, situation);
    if (FamilyOf(tag.Type) == AITagFamily::FixedCost) CreateFixedUseCostLists(owner);
}
void AITagCollectionContainer::AttachTag(const AIAttachedTagInformation& info, AIVirtualCard& owner,
                                         AISituationInfo* situation) {
    // Entered before `AddTag`, so the record exists when the tag's effects start.
    Own(owner).Attached.Add(info);
    AddTag(*info.Tag, owner, situation);
    owner.SelfField().CardListSet.TagClassificationWhenAttachTag(owner, *info.Tag);
}
void AITagCollectionContainer::RemoveOneTagWithUpdatingFieldCardList(AIVirtualCard& owner,
                                                                     const AIPlayTag& removingTag) {
    if (!HasTag(removingTag.Type)) return;
    auto const type = removingTag.Type;
    if (FamilyOf(type) == AITagFamily::ChangeInplay) StopChangeInplayTag(owner, removingTag, nullptr);
    auto& own = Own(owner);
    // Compares hashes, not pointers, and removes just one tag even if several are equal.
    if (!own.Tags.RemoveFirst([&](const AIPlayTag* tag) { return tag->Hash == removingTag.Hash; })) return;
    // With two tags of one type, removing one keeps both the type and the card's place among the
    // holders. The type must go before the family check below, because `HasAnyTag` reads only the
    // type set.
    if (!EachTag(type, [](const AIPlayTag&) { return true; })) own.Types.Remove(type);
    if (!HasAnyTag(FamilyOf(type))) owner.SelfField().CardListSet.RemoveCardFromTagHolder(owner, removingTag);
    if (FamilyOf(type) == AITagFamily::FixedCost) CreateFixedUseCostLists(owner);
}
void AITagCollectionContainer::RemoveAllTagWithUpdatingFieldCardList(AIVirtualCard& owner, AISituationInfo* situation) {
    EachTag(AITagFamily::ChangeInplay, [&](const AIPlayTag& tag) { StopChangeInplayTag(owner, tag, situation); });
    if (!IsEmpty()) {
        auto& own = Own(owner);
        auto const puppet = AIPlayTagType::PuppetAttack;  // no effect removes this tag
        // Must be read before `Types` is emptied; otherwise the kept puppet tags would stay in the
        // list but no question would find them.
        bool const isPuppet = own.Types.Has(puppet);
        for (auto const* tag : own.Tags)
            if (tag->Type != puppet) owner.SelfField().CardListSet.RemoveCardFromTagHolder(owner, *tag);
        own.Tags.RemoveAll([&](const AIPlayTag* tag) { return tag->Type != puppet; });
        own.Types = {};
        if (isPuppet) own.Types.Add(puppet);
        owner.FixedCosts.Clear();
    }
    if (!own_) return;
    for (auto const& info : own_->Attached) {
        // Without a battle record in `situation`, the tag is neither erased there nor put in
        // `RemovedTagCache`. It still leaves `Attached` below.
        if (!situation || !situation->OptionalAttachedTagCollection) continue;
        std::erase_if(situation->OptionalAttachedTagCollection->AllList, [&](const AIAttachedTagInformation& known) {
            // The same tag may be attached to several cards, so the receiver's side and index must
            // fit as well as the hash.
            return known.Receiver.IsAlly == info.Receiver.IsAlly &&
                   known.Receiver.CardIndex == info.Receiver.CardIndex && known.Tag->Hash == info.Tag->Hash;
        });
        own_->RemovedTagCache.Add(info.Tag);
    }
    own_->Attached.Clear();
}
}  // namespace battle::ai
