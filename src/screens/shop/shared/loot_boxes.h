// In some countries what is left to chance may not be sold for crystals.
#pragma once
#include <functional>
#include <string>

#include "masterdata/player_static_data.h"

namespace quivel {
// Why this can't be bought. Nothing for MAX.
void CreateLootBoxRegulationDialog(PlayerStaticData::LootBoxType);
// Before crystals are bought: what they can't be spent on.
void CreatePurchaseNotificationLootBoxDialog(std::string titleLabel, const std::string& itemText,
                                             std::function<void()> onClickPayment, std::function<void()> onClickCancel);
}  // namespace quivel
