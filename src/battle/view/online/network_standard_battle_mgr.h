// A battle against the player of another device, on the screen. What it knows and says is its OnlineBattle's
// (docs/online.md); here that is shown. Bodies: network_standard_battle_mgr.cpp.
#pragma once
#include "battle/online/online_context.h"
#include "battle/view/emotes/emotion.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/online/emit_hand_utility.h"
#include "battle/view/online/online_screen.h"
#include "battle/view/operate/operation_source.h"

namespace battle {
class NetworkStandardBattleMgr final : public OnlineContext<ShownBattle>, public OnlineScreen {
public:
    using OnlineContext::OnlineContext;
    void Update(float dt) override;
    int GetFirstAttack(int FirstAttack) override;
    Vfx StartBattle() override;
    void PlayRetire() override;
    void DisposeBattleGameObj() override;
    bool IsStopOperate() const override { return IsOwnLineBroken(); }

    // ---- after a break
    void GoOnWithServer();  // from now on its messages count
    void RecoveryEnd() override;

protected:
    void SetupEvent() override;

private:
    void Show(Vfx) override;
    bool IsIdle() const override;
    void PlayOpponent() override;
    void ShowEmotion(int type) override;
    Vfx TellOfEmotion(EmotionType);
    std::optional<OperationPlayer> opponent_;
    std::optional<EmitHandUtility> hand_;
    std::vector<engine::Json> early_;  // what has come before it was as it was
};
}  // namespace battle
