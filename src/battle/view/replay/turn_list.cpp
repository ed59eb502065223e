/*
 * Lets the viewer of a replay jump between turns, with a button bar, a window that lists the turns
 * and a cover shown during the jump. AddReplayParts registers the component names and prefab
 * paths, and the Fields methods tie the members to named parts of those prefabs. The window is
 * opened with SetActive and scrolled to the current turn with AdjustScrollPosition. The cover
 * needs SetUp first, which hides it and loads its effect; after that Run fades it in and End fades
 * it out.
 */
#include "battle/view/replay/turn_list.h"

#include <algorithm>

#include "battle/view/loaded_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/panel_steps.h"
#include "engine/core/templates.h"
#include "game/effects/effect_mgr.h"
#include "game/sound/sound_mgr.h"

namespace battle {
static void SoundOnClick(std::initializer_list<engine::Button*> buttons) {
    for (auto* button : buttons)
        button->onClick.Set([] { ShownBattle::Sound().PlaySe(quivel::SeType::SYS_BTN_DECIDE); });
}

// ---- the bar and the list
void ReplayMoveTurnButton::Fields(engine::Binder& b) {
    b("BackButton", BackButton), b("MenuButton", MenuButton), b("ForwardButton", ForwardButton);
    b("StopReplayButton", StopReplayButton), b("ForwardReplayButton", ForwardReplayButton), b("Label", Label);
}
void ReplayMoveTurnButton::Awake() { SoundOnClick({BackButton.Get(), MenuButton.Get(), ForwardButton.Get()}); }
void ReplayMoveTurnItem::Fields(engine::Binder& b) { b("Label", Label), b("Button", Button); }
void ReplayMoveTurnItem::Awake() { SoundOnClick({Button.Get()}); }
void ReplayMoveTurnPanel::Fields(engine::Binder& b) { b("ScrollView", ScrollView), b("LogGrid", LogGrid); }
void ReplayMoveTurnWindow::Fields(engine::Binder& b) {
    b("mainPanel", _mainPanel), b("InnerPanel", InnerPanel), b("bg", _bg);
}
void ReplayMoveTurnWindow::SetActive(bool isActive) {
    auto& panel = _mainPanel->gameObject();
    // A tween stopped halfway leaves the panel off its place. The resting place is therefore
    // stored on the first call and restored on each one; reading it again every time would let the
    // panel drift when it is reopened quickly.
    engine::tween::Stop(panel);
    if (!place_) place_ = panel.LocalPosition();
    panel.SetLocalPosition(*place_);
    gameObject().SetActive(isActive);
    if (!isActive) return;
    _mainPanel->alpha = 0;
    engine::tween::AlphaTo(panel, {.to = 1, .time = 0.3f});
    // The panel starts 5 units lower and slides up to its stored place while it fades in.
    engine::tween::MoveFrom(panel, {.vector = *place_ - engine::Vec3(0, 5, 0), .time = 0.3f, .isLocal = true});
}
float ReplayMoveTurnWindow::ScrollPosition(int currentTurn, int allTurn) {
    // The list shows seven rows and tries to keep the current turn in the middle. With 20 turns,
    // turn 3 gives 0, turn 10 gives 6 / 13, about 0.46, and turn 18 gives 1.
    constexpr int shown = 7;
    if (allTurn <= shown || currentTurn <= 3) return 0;
    return currentTurn > allTurn - 3 ? 1 : std::clamp(float(currentTurn - 4) / float(allTurn - shown), 0.0f, 1.0f);
}
void ReplayMoveTurnWindow::AdjustScrollPosition(int currentTurn, int allTurn) {
    // The reset brings the list to its start, so a position of 0 needs no drag.
    InnerPanel->ScrollView->ResetPosition();
    if (float const at = ScrollPosition(currentTurn, allTurn); at > 0) InnerPanel->ScrollView->SetDragAmount(0, at);
}

// ---- the cover during a jump
void ReplaySkipAnimation::Fields(engine::Binder& b) {
    b("TitleSkip", TitleSkip), b("Bg", Bg), b("FieldHideBg", FieldHideBg), b("MainPanel", MainPanel);
    b("ArcaneIn", ArcaneIn), b("ArcaneOut", ArcaneOut);
}
void ReplaySkipAnimation::SetUp() {
    Hide();
    auto const load = MakeVfx<WaitLoadEffectVfx>("cmn_replay_skipping_1", [self = engine::Ref(*this)](auto& object) {
        // Loading may finish after this component is gone; the loaded object then has no parent
        // and is destroyed.
        if (!self) return object.Destroy();
        object.SetParent(&self->gameObject());
        object.SetLocalPosition(engine::Vec3(0));
        object.SetLayer(self->gameObject().layer, true);
        // Kept off until Run switches it on. If Run comes before loading is done, the cover
        // appears without this effect.
        object.SetActive(false);
        self->_effectObject = object;
    });
    ShownBattle::GetIns()->PlayNow(load);
}
void ReplaySkipAnimation::Fade(const engine::Ref<engine::Widget>& part, float to) { FadePart(*part, to, FADE_TIME); }
void ReplaySkipAnimation::Run() {
    constexpr engine::Color tint{0, 102 / 255.0f, 153 / 255.0f, 1};
    for (auto* part : {&TitleSkip, &Bg, &FieldHideBg, &ArcaneIn, &ArcaneOut}) {
        // A fade still going from End would pull the part back to 0, so it is stopped before the
        // new one starts.
        engine::tween::Stop((*part)->gameObject());
        (*part)->alpha = 0;
        (*part)->gameObject().SetActive(true);
    }
    Bg->color = tint;
    // The tint carries an alpha of 1, so the alpha is set to 0 again for the fade to start from
    // nothing.
    Bg->alpha = 0;
    MainPanel->alpha = 1;
    if (_effectObject) _effectObject->SetActive(true);
    Fade(TitleSkip, 1), Fade(Bg, 0.25f), Fade(FieldHideBg, 1), Fade(ArcaneIn, 0.75f), Fade(ArcaneOut, 1);
    ShownBattle::Sound().PlaySe(quivel::SeType::SYS_REPLAY_TURN_SKIPPING);
}
void ReplaySkipAnimation::End() {
    for (auto* part : {&TitleSkip, &Bg, &FieldHideBg, &ArcaneIn, &ArcaneOut}) Fade(*part, 0);
    // The loaded effect goes off at once while the other parts are still fading.
    if (_effectObject) _effectObject->SetActive(false);
}
void ReplaySkipAnimation::Hide() {
    for (auto* part : {&TitleSkip, &Bg, &FieldHideBg, &ArcaneIn, &ArcaneOut}) (*part)->gameObject().SetActive(false);
}

void AddReplayParts() {
    using engine::TypeOf;
    static const engine::ComponentRow parts[] = {
        {"ReplayMoveTurnButton", &TypeOf<ReplayMoveTurnButton>()},
        {"ReplayMoveTurnItem", &TypeOf<ReplayMoveTurnItem>()},
        {"ReplayMoveTurnPanel", &TypeOf<ReplayMoveTurnPanel>()},
        {"ReplayMoveTurnWindow", &TypeOf<ReplayMoveTurnWindow>()},
        {"ReplaySkipAnimation", &TypeOf<ReplaySkipAnimation>()},
    };
    engine::AddComponentRows(parts);
    // ReplayMoveTurnPanel has a component row but no prefab path of its own here, and the window
    // is registered under the path that ends in ReplayMoveTurnDialog.
    static const engine::TemplateRow layouts[] = {
        {"Prefab/UI/Replay/ReplayMoveTurnButton", &TypeOf<ReplayMoveTurnButton>()},
        {"Prefab/UI/Replay/ReplayMoveTurnItem", &TypeOf<ReplayMoveTurnItem>()},
        {"Prefab/UI/Replay/ReplayMoveTurnDialog", &TypeOf<ReplayMoveTurnWindow>()},
        {"Prefab/UI/Replay/ReplaySkipAnimation", &TypeOf<ReplaySkipAnimation>()},
    };
    engine::AddTemplateRows(layouts);
}
}  // namespace battle
