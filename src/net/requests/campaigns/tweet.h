// Text and picture for sharing a campaign. The request also gives the player the reward for sharing.
#pragma once
#include <optional>
#include <string>

#include "net/requests/request.h"

namespace quivel {
struct TweetData {
    std::string Text, Tag, Url, Image;  // Image: a path on the application server; may be empty
};
std::optional<TweetData> ReadTweet(const engine::Json&);
using TweetRequest = Request<std::optional<TweetData>()>;
inline constexpr TweetRequest LotteryReceiveTweetDataTask{ApiType::LotteryReceiveTweetData, {}, ReadTweet};
inline constexpr TweetRequest BingoReceiveTweetDataTask{ApiType::BingoReceiveTweetData, {}, ReadTweet};
}  // namespace quivel
