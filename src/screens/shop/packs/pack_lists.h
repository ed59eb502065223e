// Which packs stand under which tab, and which of them is seen first.
#pragma once
#include "net/requests/shop/pack_tasks.h"

namespace quivel {
bool IsUnlimitedCardPackId(int packId);  // an ordinary set that has left the rotation
PackPtr GetAdditionalPackByBasePackId(int basePackId);
// isOpened: some were opened since the screen was called. Then a starter pack that is sold out stays.
std::vector<PackPtr> GetPackList(bool isRotation, bool isStarterOpened = false);

struct PackWish {
    bool isInTutorial = false, isTutorialEnd = false, isOpened = false;
    std::optional<int> packId;  // that another screen asked for
};
int GetViewPackId(const PackWish&);    // and remembers what it has shown; -1: any
void RememberPack(const PackConfig&);  // it was bought
}  // namespace quivel
