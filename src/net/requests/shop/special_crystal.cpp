/*
 * Reads the crystal offers into Data::SpecialCrystals, which is replaced as a whole and never
 * merged. The remaining time of an offer is based on the server's time at the moment of reading.
 * SpecialCrystals then tells from the list whether something can still be bought and which offer
 * ends first.
 */
#include "net/requests/shop/special_crystal.h"

#include <algorithm>

#include "engine/data/json.h"
#include "masterdata/player_static_data.h"

namespace quivel {
using engine::Json;

SpecialCrystalInfo::SpecialCrystalInfo(const Json& offer)
    : ProductId(offer["product_id"].ToText()),
      AvailablePurchaseCount(offer["available_purchase_num"].ToInt()),
      RemainTime(offer["end_time"].ToText(), double(PlayerStaticData::UserTime.serverTime)),
      DialogTitle(offer["dialog_top_title"].ToText()),
      DialogBGImageFileName(offer["dialog_top_img"].ToText()),
      EnableExtraResult(offer.Has("ex_dialog_img")),
      Status(offer["status_id"].ToText()) {
    // Without a picture for the extra dialog, its other keys aren't read and
    // ExtraResultPurchaseCount keeps its -1.
    if (!EnableExtraResult) return;
    ExtraResultDialogBGImageFileName = offer["ex_dialog_img"].ToText();
    ExtraResultPurchaseCount = offer["ex_dialog_condtion_available_purchase_num"].ToInt();
    ResultDialogNextSceneClick = offer.Get("ex_dialog_click", "");
    ResultDialogNextSceneStatus = offer.Get("ex_dialog_status", "");
}

bool SpecialCrystals::NeedNewIcon() const {
    return std::ranges::any_of(offers, [](auto& offer) { return offer.AvailablePurchaseCount > 0; });
}
const RemainTime* SpecialCrystals::GetCloseTimeLimit() const {
    // If several end at the same time, the first in the list wins. The result points into offers,
    // so it mustn't be kept once that list changes or is replaced.
    auto const next = std::ranges::min_element(offers, {}, [](auto& offer) { return offer.RemainTime.Second(); });
    return next == offers.end() ? nullptr : &next->RemainTime;
}

SpecialCrystals ReadSpecialCrystals(const Json& list) {
    SpecialCrystals crystals;
    for (auto& offer : list.Items()) crystals.offers.emplace_back(offer);
    return crystals;
}
void ParseSpecialCrystal(const Json& data) {
    auto* const list = data.Find("special_crystal_info");
    // An answer without the key clears the offers instead of keeping the old ones.
    Data::SpecialCrystals.Set(list ? ReadSpecialCrystals(*list) : SpecialCrystals());
}
}  // namespace quivel
