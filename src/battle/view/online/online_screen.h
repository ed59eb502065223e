// What the player sees of an online battle besides the battle: his time, lines that are broken, and how the server has
// decided. Bodies: online_screen.cpp.
#pragma once
#include "battle/online/online_battle.h"
#include "battle/view/online/turn_end_time_controller.h"
#include "engine/device/device.h"

namespace quivel {
class DialogBase;
}

namespace battle {
class OnlineScreen : public IOnlineTable {
public:
    void ShowOwnLine(bool isBroken) override;
    void ShowOpponentWaiting(bool isWaiting) override;
    void ShowOpponentRecovery(bool isComingBack) override;
    void ShowFinishWait(std::optional<int> secondsLeft) override;
    void OnLost(bool isError) override;
    void OnJudged() override;
    void PlayFinish() override;
    TurnTime turnTime;

protected:
    // online: none against the computer, who takes somebody's place. Then the battle says itself how it has ended.
    void Follow(ShownBattle& battle, OnlineBattle* online) { shown_ = &battle, online_ = online; }
    void BeginTime() { time_.emplace(*shown_, online_, turnTime); }  // before the first turn
    void UpdateTime() {                                              // once a frame
        if (time_) time_->Update();
    }
    bool IsOwnLineBroken() const { return bool(lock_); }

    void LockTable();  // it is decided
    struct End {
        int winner;             // 1: the player, 0: the other one, -1: nobody
        std::string_view text;  // its key; "": it speaks for itself
        bool isByRules;         // whoever has lost may still stand: he falls first
        bool isRetired, doBothFall = false;
    };
    void ShowEnd(const End&);
    void ExplainEnd(int winner, std::string_view text);  // by the result's screen, once it comes

private:
    ShownBattle* shown_ = nullptr;
    OnlineBattle* online_ = nullptr;
    std::optional<TurnEndTimeController> time_;
    std::optional<TouchLock> lock_, over_;  // while the own line is broken; once the server has decided
    std::optional<engine::StayAwake> awake_{std::in_place};  // also while the other player thinks
    engine::Ref<quivel::DialogBase> wait_;
};
}  // namespace battle
