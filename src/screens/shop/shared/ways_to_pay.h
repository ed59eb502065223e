// Everything that the player can pay with: how much they own, and its name. To add a way to pay, add a row. The goods'
// own picture is used (ShowRewardIcon).
#pragma once
#include <functional>
#include <string>

#include "masterdata/items.h"
#include "masterdata/player_static_data.h"

namespace quivel {
struct Price {
    UserGoods::Type type = UserGoods::Type::Rupy;
    int number = 0;
    std::int64_t id = 0;  // for items
    int Held() const { return PlayerStaticData::GetHaveUserGoods(type, id); }
    bool IsAffordable() const { return Held() >= number; }
    Price operator*(int times) const { return {type, number * times, id}; }
};

struct WayToPay {
    UserGoods::Type type;
    Item::Type item;     // for items
    const char* button;  // sprite of the button, without "_off"
    // Text ids for: its name, "Use 100 rupies", "100 rupies", "100 rupies a pack", "Your rupies".
    const char *name, *use, *cost = "", *perPack = "", *held = "";
    static const WayToPay& Of(const Price&);
};

// Returns whether the player can pay. If not, it shows the reason, and for crystals it offers to buy more. lootBox: the
// type of random contents, which some countries don't allow to be sold for crystals. onLeave: called when the player
// goes to buy crystals.
bool CanPay(const Price&, PlayerStaticData::LootBoxType lootBox = PlayerStaticData::LootBoxType::MAX,
            const std::function<void()>& onLeave = {});
}  // namespace quivel
