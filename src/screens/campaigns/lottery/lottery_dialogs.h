// What a lottery tells in dialogs.
#pragma once
#include <functional>
#include <string>

namespace quivel {
struct LotteryInfoData;
struct LotteryRewardData;

void ShowLotteryReward(const LotteryRewardData&, std::function<void()> closed);  // what was in a box
void ShowLotteryMissions(const LotteryInfoData&);                                // what brings one
// He may tell others that he takes part. Rooms offer it after a battle.
void ShowLotteryTweet(std::string_view bannerName);
}  // namespace quivel
