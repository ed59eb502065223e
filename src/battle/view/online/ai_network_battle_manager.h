// A match in which the AI replaces a human opponent, because matchmaking found none. It is played on this device. The
// connection to the battle server only shows that the player is still there. Turn timer, lost connections and the
// result work as in other matches.
#pragma once
#include "battle/online/limits/battle_limits.h"
#include "battle/view/manager/single_battle_mgr.h"
#include "battle/view/online/online_screen.h"
#include "framework/toolbox.h"
#include "net/realtime/real_time_network_agent.h"

namespace battle {
class AINetworkBattleManager final : public SingleBattleMgr, public OnlineScreen {
public:
    explicit AINetworkBattleManager(BattleContents);
    void Update(float dt) override;
    void StartOpening(int FirstAttack) override;
    Vfx StartBattle() override;
    void RecoveryEnd() override;
    void InitiateGameEndSequence(Battle&, bool hasWon) override;  // reports the result to the server first
    void DisposeBattleGameObj() override;
    bool IsStopOperate() const override { return IsOwnConnectionBroken(); }

protected:
    void SetupEvent() override;

private:
    void Show(Vfx vfx) override { VfxMgr->RegisterSequentialVfx(std::move(vfx)); }
    static quivel::RealTimeNetworkAgent* Agent() { return quivel::ToolboxGame::RealTimeNetworkAgent.Get(); }
    void CheckOwnConnection();
    void LimitOpponentTurn();  // ends the AI's turn when its time is up
    void TellResult();
    void ShowResult();

    struct Link final : quivel::BattleLink {
        explicit Link(AINetworkBattleManager& battle) : battle_(battle) {}
        void PlayFinish(int, bool) override { battle_.ShowResult(); }

    private:
        AINetworkBattleManager& battle_;
    } link_{*this};
    OwnConnection connection_;
    engine::Event<void()>::Token alive_;
    std::optional<double> opponentSince_;  // when the AI's turn began
    std::optional<bool> hasWon_;           // set when the rules have ended the battle
    enum class Report { None, Sent, Done } report_ = Report::None;
};
}  // namespace battle
