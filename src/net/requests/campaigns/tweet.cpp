/*
 * Turns the answer of either tweet request into its four texts; an answer that isn't an object
 * gives no value.
 */
#include "net/requests/campaigns/tweet.h"

#include "engine/data/json.h"
#include "game/panels/lottery_apply.h"

namespace quivel {
std::optional<TweetData> ReadTweet(const engine::Json& data) {
    if (!data.IsObject()) return {};
    return TweetData{LotteryApplyData::ParseString(data["tweet_text"].ToText()), data["tweet_tag"].ToText(),
                     data["tweet_url"].ToText(), data["tweet_image"].ToText()};
}
}  // namespace quivel
