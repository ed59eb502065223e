/*
 * Builds the login bonus from the stored load answer. ReadLoginBonus goes through the regular
 * card, the extra rewards and the campaign cards in that order, and reads each part under its own
 * guard, so that a damaged part doesn't cost the others.
 */
#include "net/requests/missions/login_bonus.h"

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "net/requests/account/load_detail.h"

namespace quivel {
using engine::Json;
using Card = LoginBonus::Card;

// The index wraps at the end: with 7 rewards, index 2 leads to 3, but index 6 leads to 0, which
// counts only if another lap exists. The list must not be empty, which ReadCard ensures.
const Reward* Card::Next() const {
    auto const next = (ThisTimeRewardIndex + 1) % RewardList.size();
    return IsExistNextTimeReward && (next || IsExistNextLap) ? &RewardList[next] : nullptr;
}

static std::vector<Reward> ReadRewards(const Json& list) {
    std::vector<Reward> rewards;
    for (auto& row : list.Items()) rewards.emplace_back(row);
    return rewards;
}
static Card ReadCard(const Json& data, bool isSpecial) {
    Card card{.Title = data["name"].ToText(),
              .BgImageName = isSpecial ? data["img"].ToText() : "bg_shop",
              .RewardList = ReadRewards(data["reward"]),
              .IsExistNextTimeReward = isSpecial || data["is_next_reward"].ToBool(),
              .IsExistNextLap = !isSpecial};
    // The server counts from 1, so 3 becomes index 2. An empty list fails this check with any
    // number, and the exception makes ReadLoginBonus leave the card out.
    int const now = data["now_count"].ToInt();
    if (now < 1 || now > int(card.RewardList.size()))
        throw std::runtime_error("there is no reward " + std::to_string(now));
    card.ThisTimeRewardIndex = std::size_t(now - 1);
    if (isSpecial)
        card.period = {TimeUtil::ParseServerTime(data["start_date"].ToText()),
                       TimeUtil::ParseServerTime(data["end_date"].ToText())};
    return card;
}

LoginBonus ReadLoginBonus() {
    LoginBonus bonus;
    auto const answer = Data::Load->data->responseData;
    auto const* const told = answer ? (*answer)["data"].Find("daily_login_bonus") : nullptr;
    if (!told) return bonus;
    auto const take = [&](const Json* part, auto read) {
        if (!part || part->IsNull() || part->Size() == 0) return;
        try {
            read(*part);
        } catch (const std::exception& e) { engine::LogError(std::string("a login bonus is left out: ") + e.what()); }
    };
    take(told->Find("normal"), [&](const Json& card) { bonus.cards.push_back(ReadCard(card, false)); });
    take(told->Find("total"), [&](const Json& total) { bonus.continuous = ReadRewards(total["reward"]); });
    take(told->Find("campaign"), [&](const Json& list) {
        // The nested guard drops a single damaged card and keeps the rest of the campaign.
        for (auto& one : list.Items())
            take(&one, [&](const Json& card) { bonus.cards.push_back(ReadCard(card, true)); });
    });
    return bonus;
}
}  // namespace quivel
