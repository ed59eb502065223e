// The public profile of a player.
#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "masterdata/player_static_data.h"

namespace engine {
class Json;
}

namespace quivel {
struct UserInfoBase {
    int ViewerId = 0;
    std::string Name;
    std::int64_t EmblemId = 0;
    std::string CountryCode;
    int Rank = 0, DegreeId = 0;
    std::optional<bool> IsFriend, IsFriendRequestSending;  // none: unknown

    UserInfoBase() = default;
    explicit UserInfoBase(const engine::Json&);
    bool IsSelf() const { return ViewerId == PlayerStaticData::UserViewerID(); }
};

// A reward from packs, arenas, exchanges or logins.
struct Reward {
    explicit Reward(const engine::Json&);
    UserGoods UserGoodsData;
    int num = 0, effectId = 0;
    std::string name;
};
}  // namespace quivel
