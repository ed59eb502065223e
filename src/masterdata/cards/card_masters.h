// Reads card masters on another thread, and puts them into use on the main thread.
#pragma once
#include "masterdata/cards/card_master.h"

namespace quivel {
using CardMasters = std::map<CardMaster::CardMasterId, std::shared_ptr<CardMaster>>;
CardMasters ReadCardMasters(const CardMaster::CsvTexts&, const CardRules&);  // throws if one of them fails
void UseCardMasters(CardMasters);                                            // replaces the existing ones
}  // namespace quivel
