// A long press on the player's leader opens the emotes. Releasing the finger over an icon plays that emote.
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/emotes/emotion.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/notices/panel_mgr.h"
#include "battle/view/touch/touch_control.h"
#include "engine/input/picking.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"

namespace battle {
namespace {
using engine::GameObject, engine::Ref;
const quivel::InputMgr& EmoteFinger() { return quivel::GameMgr::GetIns()->GetInputMgr(); }

// Lives for one touch: Start opens the icons, Update follows the finger, and End plays what was
// last under it. It keeps references, so the battle and its PlayerEmotion have to outlive it.
class EmotionTouchProcessor final : public ITouchProcessor {
    static constexpr float SUPPORT_MESSAGE_TIME = 1;

public:
    explicit EmotionTouchProcessor(ShownBattle& battle) : battle_(battle), _emotion(*battle.PlayerEmotion) {}
    TouchKind Kind() const override { return TouchKind::Emotion; }
    bool CheckIsEnd() const override { return !EmoteFinger().IsPress(); }

    Vfx Start() override {
        Sequence all = _emotion.LoadResource();
        // Both steps are made before the first one runs. At the first touch there are no icons
        // yet, so this adds nothing, and the loading step itself shows the icons if the touch
        // still goes on.
        all.Add(_emotion.ShowButtons());
        battle_.PlayNow(std::move(all));
        return {};
    }
    Vfx Update(float dt, engine::Camera&) override {
        auto* const icon = TouchedIcon();
        _focusIconObject = icon ? Ref(*icon) : Ref<GameObject>();
        _emotion.FocusIcon(icon);
        // Waiting time counts only without an icon under the finger. After one second the hint
        // appears, but not again in this touch once an icon was reached.
        if (icon) {
            _notFocusYet = false;
            if (auto const text = _emotion.GetVoiceTextFromIconObject(icon); text != "NONE")
                battle_.PanelMgr->ShowAlert(BattleAlertType::SelectedEmotionIcon, text);
        } else if ((_focusWaitTime += dt) >= SUPPORT_MESSAGE_TIME && _notFocusYet) {
            battle_.PanelMgr->ShowAlert(BattleAlertType::NoSelectedEmotionIcon);
        } else {
            HideMessages();
        }
        return {};
    }
    Next End() override {
        auto* const chosen = battle_.TouchControl->IsTouchCancel() ? nullptr : _focusIconObject.Get();
        HideMessages();  // so that the message about the limit can be shown
        Parallel all = chosen ? _emotion.PlayEmotionFromIconObject(chosen) : Vfx();
        // Withdraws a showing that hasn't run yet. HideButtons waits for that, so the icons can't
        // appear after they were hidden.
        _emotion.CancelShowButtons();
        all.Add(_emotion.HideButtons(chosen));
        // The chosen icon fades out within 1.5 seconds, so after 3 none should be left.
        Sequence check = WaitVfx::Create(3);
        check.Add(InstantVfx::Create([emotion = &_emotion] { emotion->DebugLogNotHiddenEmoteButton(); }));
        all.Add(std::move(check));
        battle_.PlayNow(std::move(all));
        return {};
    }

private:
    // Gives none until the icons are loaded. If the finger is over several, the first in the wheel
    // wins, not the first hit.
    GameObject* TouchedIcon() const {
        auto const hits = engine::HitsAt(EmoteFinger().GetPos());
        for (auto& icon : _emotion.IconObjects())
            for (auto const& hit : hits)
                if (hit.object == icon.Get()) return icon.Get();
        return nullptr;
    }
    void HideMessages() const {
        for (auto const type : {BattleAlertType::SelectedEmotionIcon, BattleAlertType::NoSelectedEmotionIcon})
            battle_.PanelMgr->Hide(type);
    }
    ShownBattle& battle_;
    IPlayerEmotion& _emotion;
    Ref<GameObject> _focusIconObject;
    float _focusWaitTime = 0;
    bool _notFocusYet = true;
};
}  // namespace
TouchProcessorRef TouchControl::CreateEmotionTouchProcessor() {
    return std::make_shared<EmotionTouchProcessor>(_battleMgr);
}
bool TouchControl::IsEmoting() const { return _touchProcessor && _touchProcessor->Kind() == TouchKind::Emotion; }
}  // namespace battle
