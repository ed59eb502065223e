// What the screen of an online battle shows in addition: the turn timer, lost connections, and the result that the
// server has decided.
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
    void ShowOwnConnection(bool isBroken) override;
    void ShowOpponentWaiting(bool isWaiting) override;
    void ShowOpponentRecovery(bool isComingBack) override;
    void ShowFinishWait(std::optional<int> secondsLeft) override;
    void OnLost(bool isError) override;
    void OnJudged() override;
    void PlayFinish() override;
    TurnTime turnTime;

protected:
    // online: none in matches against the AI. Then the battle calls ShowEnd itself.
    void Follow(ShownBattle& battle, OnlineBattle* online) { shown_ = &battle, online_ = online; }
    void BeginTime() { time_.emplace(*shown_, online_, turnTime); }  // call it before the first turn
    void UpdateTime() {                                              // call it once a frame
        if (time_) time_->Update();
    }
    bool IsOwnConnectionBroken() const { return bool(disconnectLock_); }

    void LockTable();  // call it when the match is decided
    struct End {
        int winner;             // 1: the player, 0: the opponent, -1: nobody
        std::string_view text;  // id of the text that explains the result; empty: none needed
        bool isRetired, doBothFall = false;
    };
    void ShowEnd(const End&);
    void ExplainEnd(int winner, std::string_view text);  // sets the text that the result screen will show

private:
    ShownBattle* shown_ = nullptr;
    OnlineBattle* online_ = nullptr;
    std::optional<TurnEndTimeController> time_;
    std::optional<TouchLock> disconnectLock_;                // exists while the player's connection is lost
    std::optional<TouchLock> endLock_;                       // exists when the match is decided
    std::optional<engine::StayAwake> awake_{std::in_place};  // keeps the screen on, also in the opponent's turn
    engine::Ref<quivel::DialogBase> wait_;
};
}  // namespace battle
