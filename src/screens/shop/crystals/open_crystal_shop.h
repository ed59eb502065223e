// Opens the shop for crystals. The top bar, home, and all places where the player may have too few crystals use this.
#pragma once
#include <functional>
#include <string>

namespace quivel {
struct CrystalShopOptions {
    bool isPlaySe = true;  // plays the sound of a button
    std::string scrollToProductId = {};
    std::string offerStatus = {};    // the special offer to show first
    bool onlyInputBirthday = false;  // only asks for the date of birth
    std::function<void()> onCancel, onFinish = {};
};
bool IsCrystalShopThere();  // if false, buttons that lead to the shop are hidden or grey
void OpenCrystalShop(CrystalShopOptions = {});
}  // namespace quivel
