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
int GetViewPackId(const PackWish&);    // also stores that the pack was shown; -1: any pack
void RememberPack(const PackConfig&);  // call this after a purchase
}  // namespace quivel
