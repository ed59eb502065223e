// A box that waits for the winner of a ranked battle, where one was announced. The settings keep it until the next match:
// a battle that goes on after a restart still knows it.
#pragma once
#include <optional>
#include <string>

#include "engine/core/values.h"
#include "game/sound/se_type.h"

namespace quivel {
struct RankWinnerReward {
    int RewardGrade = 0;       // from 1 to 6: the higher, the finer
    std::string RewardString;  // what it is called
    static std::optional<RankWinnerReward> Announced();
    static void SetInfomation(int grade, const std::string& message);  // 0 and "": there is none

    std::string GetBoxSpriteName() const;
    engine::Color GetGradeColor() const;            // of the light around it
    engine::Vec3 GetBattleMenuBoxPosition() const;  // finer ones are larger
    SeType OpeningSE() const {
        return RewardGrade == 6 ? SeType::SE_SYS_WIN_REWARD_BOX_BIG : SeType::SE_SYS_WIN_REWARD_BOX_SMALL;
    }
};
}  // namespace quivel
