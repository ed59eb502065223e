// An online battle against another player, on the screen. OnlineBattle handles its rules and messages (docs/online.md).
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
    bool IsStopOperate() const override { return IsOwnConnectionBroken(); }

    // ---- after a reconnect
    void GoOnWithServer();  // starts to process the server's new messages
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
    std::vector<engine::Json> early_;  // messages that arrived before the battle was restored
};
}  // namespace battle
