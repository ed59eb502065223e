// The places of a vote, and how taps on candidates fill them. A class has one place; its cards take each other's. Ranks
// are filled from the top, and a card that is taken out leaves a gap.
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
    std::optional<int> FindSlotIndex(const CardPtr&) const;  // none: the first empty one
    std::optional<int> FocusedSlotIndex() const;             // that the next card fills; none: all ranks are taken
    void Focus(int slot) { focus_ = slot; }                  // a class
    Change Choose(const CardPtr&);

private:
    std::vector<Choice> _slotInfos;
    bool isRanked_ = false;
    int focus_ = 0;
};
}  // namespace quivel::PopularityVote
