// Crystal offers for a limited time.
#pragma once
#include "game/widgets/convert_time.h"
#include "net/requests/data.h"
#include "net/requests/request.h"

namespace quivel {
struct SpecialCrystalInfo {
    SpecialCrystalInfo() = default;
    explicit SpecialCrystalInfo(const engine::Json& offer);
    std::string ProductId;
    int AvailablePurchaseCount = 0;
    quivel::RemainTime RemainTime;
    std::string DialogTitle, DialogBGImageFileName;
    bool EnableExtraResult = false;     // opens a special dialog after the purchase …
    int ExtraResultPurchaseCount = -1;  // … that leaves this many
    std::string ExtraResultDialogBGImageFileName, ResultDialogNextSceneClick, ResultDialogNextSceneStatus, Status;
};
struct SpecialCrystals {
    std::vector<SpecialCrystalInfo> offers;
    bool EnableSpecialCrystal() const { return !offers.empty(); }
    bool NeedNewIcon() const;                     // some can still be bought
    const RemainTime* GetCloseTimeLimit() const;  // the offer that ends first; null: no offers
};
namespace Data {
inline Slot<quivel::SpecialCrystals> SpecialCrystals;
}
SpecialCrystals ReadSpecialCrystals(const engine::Json& list);
void ParseSpecialCrystal(const engine::Json& data);  // replaces all offers
inline constexpr Request<void()> SpecialCrystalTaskInfo{ApiType::SpecialCrystalInfo, {}, ParseSpecialCrystal};
}  // namespace quivel
