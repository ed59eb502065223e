// A watched battle between other players, seen from one player's side. Everything that this player's device sends and
// receives is repeated here (WatchDataHandler), so the same rules lead to the same battle. Spectators send nothing.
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
    explicit NetworkWatchBattleMgr(BattleContents);  // the setup contains the messages
    void Init() override;
    void Update(float dt) override;
    int GetFirstAttack(int) override { return !SetUp().IsPlayerFirst.value_or(true); }
    void StartOpening(int FirstAttack) override;
    Vfx StartBattle() override;
    void PlayRetire() override { LeaveWatchedBattle(*this); }  // the spectator leaves
    // True even for cards that are still moving, because spectators can't touch cards.
    bool CheckMovable(const BattleCardBase&, bool, bool, bool) const override { return true; }
    WatchDataHandler& Messages() const { return *messages_; }
    bool IsJoining() const { return isJoining_; }  // the spectator joins a running battle (watch_phases.cpp)
    void OnJoined() { isJoining_ = false; }

protected:
    void SetupEvent() override;
    // false: wait for a later frame
    virtual bool MayPlay(const engine::Json& /*next*/, bool /*isOwn*/) { return true; }
    virtual void PlayNothing() {}  // called when no message is left

private:
    void Play(const engine::Json& message);
    bool PlayGesture(const engine::Json& message, bool isOwn);  // returns false if the message is no gesture
    void Show(Vfx) override;
    bool IsIdle() const override;
    void Speak(bool isPlayer, int emotionType);
    void OnJudged() override;
    void OnLost(bool /*isError*/) override {}  // WatchLine reports it (watch_line.h)
    std::shared_ptr<WatchDataHandler> messages_;
    std::optional<OperationPlayer> moves_;  // shows the moves of both players
    std::optional<SlideObjectReceiveControl> slide_;
    std::optional<WatchedSelection> selection_;
    std::optional<WatchedGestures> gestures_;
    bool isOpen_ = false;     // the table is shown, so messages can be played
    bool isJoining_ = false;  // the battle so far is repeated behind the loading view
};

// A replay from messages that the server has stored. The player can pause, take single steps, and skip to the end of a
// turn.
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
    double waitsSince_ = -1;  // when the wait before the next step of a choice began
};
}  // namespace battle
