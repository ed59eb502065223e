// Whatever the player can pay with: how much he has of it, and what it is called. A new way to pay is a row. Its
// picture is that of the goods (ShowRewardIcon).
#pragma once
#include <functional>
#include <string>

#include "masterdata/items.h"
#include "masterdata/player_static_data.h"

namespace quivel {
struct Price {
    UserGoods::Type type = UserGoods::Type::Rupy;
    int number = 0;
    std::int64_t id = 0;  // of an item
    int Held() const { return PlayerStaticData::GetHaveUserGoods(type, id); }
    bool IsAffordable() const { return Held() >= number; }
    Price operator*(int times) const { return {type, number * times, id}; }
};

struct WayToPay {
    UserGoods::Type type;
    Item::Type item;     // of an item
    const char* button;  // sprite of a button that pays with it, without "_off"
    // Keys of texts: its name, "Use 100 rupies", "100 rupies", "100 rupies a pack", "Your rupies".
    const char *name, *use, *cost = "", *perPack = "", *held = "";
    static const WayToPay& Of(const Price&);
};

// Whether he can pay. If not, he is told why, and too few crystals lead to more of them. lootBox: what is bought is
// left to chance, which some countries forbid to sell for crystals. onLeave: he goes for more crystals.
bool CanPay(const Price&, PlayerStaticData::LootBoxType lootBox = PlayerStaticData::LootBoxType::MAX,
            const std::function<void()>& onLeave = {});
}  // namespace quivel
