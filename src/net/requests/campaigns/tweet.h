// What a player may tell others of a campaign. Asking for it brings him the reward for telling.
#pragma once
#include <optional>
#include <string>

#include "net/requests/request.h"

namespace quivel {
struct TweetData {
    std::string Text, Tag, Url, Image;  // the picture: a path at the application's server, perhaps none
};
std::optional<TweetData> ReadTweet(const engine::Json&);
using TweetRequest = Request<std::optional<TweetData>()>;
inline constexpr TweetRequest LotteryReceiveTweetDataTask{ApiType::LotteryReceiveTweetData, {}, ReadTweet};
inline constexpr TweetRequest BingoReceiveTweetDataTask{ApiType::BingoReceiveTweetData, {}, ReadTweet};
}  // namespace quivel
