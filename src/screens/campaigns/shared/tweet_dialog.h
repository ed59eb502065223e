// Invites the player to post about a campaign, for a reward.
#pragma once
#include <string_view>

#include "framework/assets/asset_paths.h"
#include "net/requests/campaigns/tweet.h"

namespace quivel {
void ShowTweetDialog(const TweetRequest&, AssetLoadPathType bannerType, std::string_view bannerName);
}
