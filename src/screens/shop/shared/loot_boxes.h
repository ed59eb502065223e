// In some countries, products with random contents can't be sold for crystals.
#pragma once
#include <functional>
#include <string>

#include "masterdata/player_static_data.h"

namespace quivel {
// Explains why this product can't be bought. Does nothing for MAX.
void CreateLootBoxRegulationDialog(PlayerStaticData::LootBoxType);
// Before a purchase of crystals, this says what they can't be used for.
void CreatePurchaseNotificationLootBoxDialog(std::string titleLabel, const std::string& itemText,
                                             std::function<void()> onClickPayment, std::function<void()> onClickCancel);
}  // namespace quivel
