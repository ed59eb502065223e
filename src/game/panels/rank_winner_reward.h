// A reward box for the winner of a ranked battle, if one was announced. It is stored in the settings until the next
// match, so that a battle that is resumed after a restart still has it.
#pragma once
#include <optional>
#include <string>

#include "engine/core/values.h"
#include "game/sound/se_type.h"

namespace quivel {
struct RankWinnerReward {
    int RewardGrade = 0;       // 1 to 6; higher grades are better
    std::string RewardString;  // name of the reward
    static std::optional<RankWinnerReward> Announced();
    static void SetInfomation(int grade, const std::string& message);  // 0 and "": no reward

    std::string GetBoxSpriteName() const;
    engine::Color GetGradeColor() const;            // of the light around the box
    engine::Vec3 GetBattleMenuBoxPosition() const;  // boxes of higher grades are larger
    SeType OpeningSE() const {
        return RewardGrade == 6 ? SeType::SE_SYS_WIN_REWARD_BOX_BIG : SeType::SE_SYS_WIN_REWARD_BOX_SMALL;
    }
};
}  // namespace quivel
