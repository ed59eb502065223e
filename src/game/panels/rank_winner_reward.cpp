#include "game/panels/rank_winner_reward.h"

#include "framework/util/player_prefs_wrapper.h"
#include "game/panels/treasure_box.h"

namespace quivel {
using Prefs = PlayerPrefsWrapper;

std::optional<RankWinnerReward> RankWinnerReward::Announced() {
    RankWinnerReward const reward{Prefs::GetValue(Prefs::BATTLE_WINNER_REWARD_GRADE),
                                  Prefs::GetValue(Prefs::BATTLE_WINNER_REWARD_STRING)};
    if (!reward.RewardGrade || reward.RewardString.empty()) return {};
    return reward;
}
void RankWinnerReward::SetInfomation(int grade, const std::string& message) {
    Prefs::SetValue(Prefs::BATTLE_WINNER_REWARD_GRADE, grade);
    Prefs::SetValue(Prefs::BATTLE_WINNER_REWARD_STRING, message);
}

namespace {
struct GradeLook {
    engine::Color light;
    float menuHeight;
};
const GradeLook& LookOf(int grade) {
    static constexpr GradeLook looks[] = {{{0.5f, 1, 0.75f}, 4.3f},   {{1, 0.85f, 0.25f}, 6.8f},
                                          {{1, 0.5f, 0.2f}, 10.9f},   {{1, 0.25f, 0.25f}, 10.9f},
                                          {{0.75f, 0.35f, 1}, 11.9f}, {{1, 1, 1}, 27.14f}};
    return looks[grade >= 1 && grade <= 6 ? grade - 1 : 5];
}
}  // namespace
std::string RankWinnerReward::GetBoxSpriteName() const { return TreasureBox::SpriteName(RewardGrade - 1); }
engine::Color RankWinnerReward::GetGradeColor() const { return LookOf(RewardGrade).light; }
engine::Vec3 RankWinnerReward::GetBattleMenuBoxPosition() const { return {0, LookOf(RewardGrade).menuHeight, 0}; }
}  // namespace quivel
