#include "net/requests/account/user_info_base.h"

#include "engine/data/json.h"

namespace quivel {
UserInfoBase::UserInfoBase(const engine::Json& row)
    : ViewerId(row["viewer_id"].ToInt()),
      Name(row["name"].ToText()),
      EmblemId(row["emblem_id"].ToLong()),
      CountryCode(row["country_code"].ToText()),
      Rank(row["rank"].ToInt()),
      DegreeId(row["degree_id"].ToInt()) {
    if (auto* const is = row.Find("is_friend")) IsFriend = is->ToBool();
    if (auto* const is = row.Find("is_friend_apply")) IsFriendRequestSending = is->ToBool();
}

Reward::Reward(const engine::Json& row)
    : UserGoodsData(UserGoods::Type(row["reward_type"].ToInt()), row["reward_detail_id"].ToLong()),
      num(row["reward_number"].ToInt()),
      effectId(row.Get("effect_id", 0)),
      name(row.Get("name", "")) {}
}  // namespace quivel
