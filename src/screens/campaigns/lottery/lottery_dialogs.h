// Dialogs of a lottery.
#pragma once
#include <functional>
#include <string>

namespace quivel {
struct LotteryInfoData;
struct LotteryRewardData;

void ShowLotteryReward(const LotteryRewardData&, std::function<void()> closed);  // what was in a box
void ShowLotteryMissions(const LotteryInfoData&);                                // how to earn boxes
// Invites the player to post about the lottery. Rooms offer this after a battle.
void ShowLotteryTweet(std::string_view bannerName);
}  // namespace quivel
