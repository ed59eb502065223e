/*
 * Keeps a fixed list of places and turns each chosen card into a change of it: a card already held
 * is taken out, any other goes to the focused place.
 */
#include "screens/campaigns/votes/vote_slots.h"

#include <algorithm>

namespace quivel::PopularityVote {
VoteSlotInfoManager::VoteSlotInfoManager(const SceneInfo& vote, bool isRanked) : isRanked_(isRanked) {
    // Without ranks, Candidates needs at least VoteCardNum entries.
    for (int i = 0; i < vote.VoteCardNum; ++i)
        _slotInfos.push_back({isRanked ? 0 : vote.Candidates[std::size_t(i)].ClassId, nullptr});
}
std::optional<int> VoteSlotInfoManager::FindSlotIndex(const CardPtr& card) const {
    auto const slot = std::ranges::find(_slotInfos, card, &Choice::Card);
    return slot == _slotInfos.end() ? std::nullopt : std::optional(int(slot - _slotInfos.begin()));
}
std::optional<int> VoteSlotInfoManager::FocusedSlotIndex() const {
    return isRanked_ ? FindSlotIndex(nullptr) : std::optional(focus_);
}
VoteSlotInfoManager::Change VoteSlotInfoManager::Choose(const CardPtr& card) {
    // The card must not be null, because null would match an empty place and count as held.
    if (auto const held = FindSlotIndex(card)) {
        _slotInfos[std::size_t(*held)].Card = nullptr;
        return Change::Ejected;
    }
    auto const slot = FocusedSlotIndex();
    if (!slot) return Change::None;
    _slotInfos[std::size_t(*slot)].Card = card;
    return Change::Inserted;
}
}  // namespace quivel::PopularityVote
