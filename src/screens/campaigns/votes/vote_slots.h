// The places of a vote, and how taps on candidates fill them. Each class has one place, so a new card replaces the old
// one. Ranks are filled from the top, and removing a card leaves a gap.
#pragma once
#include "net/requests/campaigns/vote_tasks.h"

namespace quivel::PopularityVote {
class VoteSlotInfoManager {
public:
    enum class Change { None, Inserted, Ejected };
    VoteSlotInfoManager() = default;
    VoteSlotInfoManager(const SceneInfo&, bool isRanked);
    const std::vector<Choice>& SlotInfos() const { return _slotInfos; }
    bool IsFull() const { return !FindSlotIndex(nullptr); }
    std::optional<int> FindSlotIndex(const CardPtr&) const;  // for null, the first empty place
    std::optional<int> FocusedSlotIndex() const;  // the place for the next card; nullopt if all ranks are taken
    void Focus(int slot) { focus_ = slot; }       // slot: the place of a class
    Change Choose(const CardPtr&);

private:
    std::vector<Choice> _slotInfos;
    bool isRanked_ = false;
    int focus_ = 0;
};
}  // namespace quivel::PopularityVote
