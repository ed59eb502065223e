// A battle between others, seen from the side of one of them: what his device says and hears is repeated here
// (WatchDataHandler), and the same rules make the same battle of it. Nobody acts here, and nothing is sent.
// Bodies: network_watch_battle_mgr.cpp; replays: network_replay_battle_mgr.cpp.
#pragma once
#include "battle/online/online_context.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/online/online_screen.h"
#include "battle/view/operate/operation_source.h"
#include "battle/view/watch/replay_controls.h"
#include "battle/view/watch/slide_object_receive_control.h"
#include "battle/view/watch/watch_data_handler.h"
#include "battle/view/watch/watched_battle.h"
#include "battle/view/watch/watched_gestures.h"
#include "battle/view/watch/watched_selection.h"

namespace battle {
class NetworkWatchBattleMgr : public OnlineContext<ShownBattle>, public OnlineScreen, public WatchedBattle {
public:
    explicit NetworkWatchBattleMgr(BattleContents);  // its setup has the messages
    void Init() override;
    void Update(float dt) override;
    int GetFirstAttack(int) override { return !SetUp().IsPlayerFirst.value_or(true); }
    void StartOpening(int FirstAttack) override;
    Vfx StartBattle() override;
    void PlayRetire() override { LeaveWatchedBattle(*this); }  // he has seen enough
    // Nobody touches cards here: one that waits to be played may be, and whatever else is on its way.
    bool CheckMovable(const BattleCardBase&, bool, bool, bool) const override { return true; }
    WatchDataHandler& Messages() const { return *messages_; }
    bool IsJoining() const { return isJoining_; }  // in its midst (watch_phases.cpp)
    void OnJoined() { isJoining_ = false; }

protected:
    void SetupEvent() override;
    virtual bool MayPlay(const engine::Json& /*next*/, bool /*isOwn*/) { return true; }  // false: not in this frame
    virtual void PlayNothing() {}                                                        // and none has come

private:
    void Play(const engine::Json& message);
    bool PlayGesture(const engine::Json& message, bool isOwn);  // false: it is none
    void Show(Vfx) override;
    bool IsIdle() const override;
    void Speak(bool isPlayer, int emotionType);
    void OnJudged() override;
    void OnLost(bool /*isError*/) override {}  // the line tells it (watch_line.h)
    std::shared_ptr<WatchDataHandler> messages_;
    std::optional<OperationPlayer> player_;
    std::optional<SlideObjectReceiveControl> slide_;
    std::optional<WatchedSelection> selection_;
    std::optional<WatchedGestures> gestures_;
    bool isOpen_ = false, isJoining_ = false;
};

// The server has kept the messages: a replay. The player pauses, goes on step by step, or to the end of a turn.
class NetworkReplayBattleMgr final : public NetworkWatchBattleMgr {
public:
    explicit NetworkReplayBattleMgr(BattleContents);
    ~NetworkReplayBattleMgr() override;
    void StartOpening(int FirstAttack) override;
    void FinishBattle() override;
    void DisposeBattleGameObj() override;

private:
    bool MayPlay(const engine::Json& next, bool isOwn) override;
    void PlayNothing() override;
    std::unique_ptr<ReplayControls> controls_;
    double waitsSince_ = -1;  // the next step of a choice: the one before it must be seen
};
}  // namespace battle
