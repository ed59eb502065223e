// Decides which packs each tab shows, and which one is selected first.
#pragma once
#include "net/requests/shop/pack_tasks.h"

namespace quivel {
bool IsUnlimitedCardPackId(int packId);  // a normal set that is no longer in the rotation
PackPtr GetAdditionalPackByBasePackId(int basePackId);
// isStarterOpened: the player has opened starter packs since the screen was opened. Then sold-out starter packs stay in
// the list.
std::vector<PackPtr> GetPackList(bool isRotation, bool isStarterOpened = false);

struct PackWish {
    bool isInTutorial = false, isTutorialEnd = false, isOpened = false;
    std::optional<int> packId;  // requested by another screen
};
// Returns the pack to show first, or -1 for any. By priority:
// - during the tutorial: its free pack, and right after it the newest one
// - after an opening: the pack that was bought
// - the requested pack, or its additional pack if the player last bought or was shown that one
// - a newly announced pack, which then counts as the last purchase
// - the last purchase
int GetViewPackId(const PackWish&);
void RememberPack(const PackConfig&);  // call this after a purchase
}  // namespace quivel
