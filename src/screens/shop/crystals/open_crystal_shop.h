// The one way to more crystals: from the top bar, from home, and from wherever there were too few.
#pragma once
#include <functional>
#include <string>

namespace quivel {
struct CrystalShopOptions {
    bool isPlaySe = true;  // as a button does
    std::string scrollToProductId = {};
    std::string offerStatus = {};    // of the special offer that he wants to see
    bool onlyInputBirthday = false;  // asks for that, and closes
    std::function<void()> onCancel, onFinish = {};
};
bool IsCrystalShopThere();  // false: buttons that lead to it are hidden or grey
void OpenCrystalShop(CrystalShopOptions = {});
}  // namespace quivel
