/*
 * Turns the engine's input into one touch state per frame, which other code reads through the
 * getters. Update is meant to run once a frame: it clears the state, reads the touch, judges
 * flicks from the time and distance gathered, and then handles the back key. The keyboard queries
 * ask the engine directly, so they answer even while input is turned off here.
 */
#include "input_mgr.h"

#include <algorithm>
#include <cmath>

#include "engine/core/world.h"
#include "engine/input/input.h"
#include "engine/input/picking.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/system_text.h"
#include "game/effects/effect.h"
#include "game/effects/effect_mgr.h"
#include "game/player/player_state.h"
#include "game/ui/ui_manager.h"
#include "game_mgr.h"
#include "global/places.h"

namespace quivel {
using engine::Input;
using engine::Key;

static float FrameTime() { return engine::World::Get().clock().deltaTime; }
static EffectMgr& Effects() { return GameMgr::GetIns()->GetEffectMgr(); }

InputMgr::InputMgr() = default;

void InputMgr::Update() {
    now_ = TYPE::NONE;
    isFlick_ = false;
    isAndroidBack_ = false;
    // Turned off, the touch reads as NONE, and the timers for dragging and the back key stand
    // still.
    if (!isInputEnable_) return;
    UpdateTouch();
    if (IsUp()) {
        // Time is added only in PRESS frames: five of 0.03 s make 0.15 s, and with more than 30
        // pixels sideways that is a flick. Vertical movement doesn't count.
        isFlick_ = draggingSec_ < FLICK_SEC && std::abs(nowPos_.x - firstPos_.x) > FLICK_DISTANCE;
        draggingSec_ = 0;
    } else if (IsPress()) {
        draggingSec_ += FrameTime();
    }
    CheckBackKey();
}

// ---- touches

void InputMgr::UpdateTouch() {
    auto const& input = Input::Get();
    if (input.phase == engine::TouchPhase::None) return StopDragEffect();
    auto* ui = UIManager::GetInstance();
    auto* camera = ui ? ui->UIRootLoadingCamera.Get() : nullptr;
    nowPos_ = input.position;
    if (camera) fixedPos_ = Vec2(camera->ScreenToWorldPoint({nowPos_, 0}));
    if (input.WentDown()) {
        firstPos_ = nowPos_;
        draggingSec_ = 0;
        now_ = TYPE::DOWN;
        ShowTouch();
        engine::Hit hit;
        // Hides only the start: firstPos_ is set and the touch effect handled by now, and later
        // frames report PRESS and UP as usual. The mask has a bit per layer, such as 32 = 1 << 5
        // for UI.
        if (layerMask_ && camera && engine::Raycast(camera->ScreenPointToRay(nowPos_), hit, layerMask_))
            now_ = TYPE::NONE;
    } else if (input.WentUp()) {
        endPos_ = nowPos_;
        now_ = TYPE::UP;
    } else {
        now_ = TYPE::PRESS;
        if (dragEffect_) dragEffect_->SetPosition({fixedPos_, dragEffect_->Position().z});
    }
}

void InputMgr::ShowTouch() {
    auto* ui = UIManager::GetInstance();
    if (!ui || !ui->UIRootLoadingCamera) return;
    // Empty means that nothing is shown; in a battle without battleTouch it stays so.
    std::optional<bool> met;
    if (ui->IsCurrentScene(ViewScene::Battle)) {
        if (battleTouch) met = battleTouch(nowPos_);
        if (!met) return;
    } else {
        engine::Hit hit;
        met = engine::Raycast(ui->UIRootLoadingCamera->ScreenPointToRay(nowPos_), hit);
    }
    auto const [x, y] = std::pair(fixedPos_.x, fixedPos_.y);
    // A hit and a miss get different effects, and a miss in a battle gets none. The drag effect
    // below starts in each of these cases.
    if (*met) {
        if (auto* effect = Effects().Start(EffectType::CMN_INPUT_TOUCH_2, x, y))
            effect->gameObject().SetLayer(Global::SYSTEM_UI_LAYER, true);
    } else if (!ui->IsCurrentScene(ViewScene::Battle)) {
        Effects().Start(EffectType::CMN_INPUT_TOUCH_1, x, y);
    }
    // The drag effect is made once and then reused for later touches, which is why StopDragEffect
    // keeps the reference.
    if (dragEffect_)
        Effects().FadePlay(*dragEffect_, x, y);
    else if (Effects().IsPreInEffectReady)
        if (auto* effect = Effects().StartTouchEffect(EffectType::CMN_INPUT_DRAG_1, x, y))
            dragEffect_ = effect->gameObject();
}

void InputMgr::StopDragEffect() {
    if (dragEffect_) Effects().FadeStop(*dragEffect_);
}
// The touch state itself changes only with the next Update.
void InputMgr::SetInputEnable(bool isEnable) {
    isInputEnable_ = isEnable;
    StopDragEffect();
}

// The vector points back to the start, and adding 180 makes up for that: a drag up by 10 gives (0,
// -10), so -90 + 180 = 90. A drag straight to the right gives 360, not 0, and no movement gives
// 180.
float InputMgr::GetAngle() const {
    Vec2 const way = firstPos_ - nowPos_;
    return std::atan2(way.y, way.x) * 57.29578f + 180;
}
// Counts only the way up, from exactly 40 pixels on, and records it in WentOverDrag, which this
// method never clears.
bool InputMgr::IsOverDragDistanceHandPlay(std::optional<Vec2> startPos) {
    bool const isOver = GetPos().y - startPos.value_or(firstPos_).y >= DRAG_DISTANCE;
    WentOverDrag |= isOver;
    return isOver;
}
// Takes the larger axis: 30 pixels across and 30 up aren't over the limit.
// IsOverDragDistanceMulligan measures the straight line, about 42, and returns true for them.
bool InputMgr::IsOverDragDistanceInPlay() const {
    Vec2 const way = glm::abs(GetPos() - firstPos_);
    return std::max(way.x, way.y) > DRAG_DISTANCE;
}
bool InputMgr::IsOverDragDistanceMulligan() const { return glm::length(GetPos() - firstPos_) > DRAG_DISTANCE; }
bool InputMgr::ShowDetailLeftAndRight() { return PlayerPrefsWrapper::GetBool(PlayerPrefsWrapper::MOUSE_CONTROL); }

// ---- keys

static bool WentDown(std::initializer_list<Key> keys) {
    return std::ranges::any_of(keys, [](Key key) { return Input::Get().GetKeyDown(key); });
}
bool InputMgr::IsKeyboardUpArrow() { return WentDown({Key::W, Key::Up}); }
bool InputMgr::IsKeyboardDownArrow() { return WentDown({Key::S, Key::Down}); }
bool InputMgr::IsKeyboardRightArrow() { return WentDown({Key::D, Key::Right}); }
bool InputMgr::IsKeyboardLeftArrow() { return WentDown({Key::A, Key::Left}); }
bool InputMgr::IsKeyboardEnter() { return WentDown({Key::Q, Key::Enter}); }
bool InputMgr::IsKeyboardSpace() { return WentDown({Key::Space}); }
bool InputMgr::IsKeyboardShift() { return WentDown({Key::Shift}); }
bool InputMgr::IsKeyboardCancel() { return WentDown({Key::Backspace, Key::C}); }
bool InputMgr::IsKeyboardEvolve() { return WentDown({Key::E}); }
bool InputMgr::IsKeyboardBattleLog() { return WentDown({Key::B}); }
bool InputMgr::IsKeyboardBattleMenu() { return WentDown({Key::Escape}); }
bool InputMgr::IsKeyboardDeckNextPage() { return WentDown({Key::X, Key::Period}); }
bool InputMgr::IsKeyboardDeckPrevPage() { return WentDown({Key::Z, Key::Comma}); }
bool InputMgr::IsKeyboardClassInfomation() { return Input::Get().GetKey(Key::Tab); }
bool InputMgr::IsKeyboardEmotion() {
    if (emotionWait_ <= 0) return WentDown({Key::Digit1});
    // The call that uses up the wait still returns false. With 0.1 s left and frames of 0.04 s,
    // three calls return false and the fourth checks the key.
    emotionWait_ -= FrameTime();
    return false;
}
bool InputMgr::IsKeyboardAny() {
    // Stops at the first pressed key, so this shortens the wait for the emotion key only if none
    // of the keys before it was pressed.
    return IsKeyboardUpArrow() || IsKeyboardDownArrow() || IsKeyboardRightArrow() || IsKeyboardLeftArrow() ||
           IsKeyboardEnter() || IsKeyboardSpace() || IsKeyboardShift() || IsKeyboardCancel() || IsKeyboardEvolve() ||
           IsKeyboardEmotion() || IsKeyboardBattleLog() || IsKeyboardBattleMenu() || IsKeyboardClassInfomation();
}

// ---- the back key

void InputMgr::CheckBackKey() {
    // The timer starts again with each press handled below, so further presses within 0.5 s are
    // ignored.
    bool const isPressed = backKeySec_ > BACK_KEY_SEC && WentDown({Key::Escape});
    if (isPressed)
        if (auto const used = AndroidBackKeyBeforeAction(); std::ranges::find(used, true) != used.end()) return;
    backKeySec_ += FrameTime();
    if (!isBackKeyEnable || !isPressed) return;
    backKeySec_ = 0;
    isAndroidBack_ = true;
    Back();
}

void InputMgr::Back() {
    auto* ui = UIManager::GetInstance();
    if (!ui || ui->isOpenLoading()) return;
    // Closing a dialog uses up the press, so the screen below it stays.
    if (ui->Dialogs().CloseByBackKey()) return;
    bool const isInTutorial = PlayerState::Current().IsInTutorial();
    switch (ui->GetCurrentScene()) {
        case ViewScene::Title:
            // while the title fades, the home screen would open below the dialog
            if (!ui->isFading()) ShowApplicationQuitDialog();
            return;
        case ViewScene::MyPage: {
            if (ui->homeMenu && ui->homeMenu->GoBack()) return;
            auto* footer = ui->Footer();
            // Asks about quitting only at footer index 0 or without a footer, and not while the
            // first guide is shown; otherwise the press does nothing.
            if ((!footer || footer->CurrentIndex() == 0) && !(ui->homeMenu && ui->homeMenu->IsFirstGuideShown()))
                ShowApplicationQuitDialog();
            return;
        }
        case ViewScene::Gacha:
            if (isInTutorial) return;
            break;
        default:
            break;
    }
    auto* back = ui->GetBackScene();
    if (!back) return;
    // The screen receives this function and could call it after the manager is gone, hence the
    // checked reference.
    auto const leave = [ui = engine::Ref(*ui), screen = back->screen] {
        if (ui) ui->GoBack(screen);
    };
    // On true the screen is left at once; on false nothing more happens here.
    if (back->screen->IsGetOutOfScene(leave)) leave();
}

void InputMgr::ShowApplicationQuitDialog() {
    auto const text = [](std::string_view key) { return std::string(SystemText::Current().Get(key)); };
    if (auto* ui = UIManager::GetInstance())
        ui->OpenDialog({.title = text("Title_0016"),
                        .text = text("Title_0017"),
                        .layout = DialogButtonLayout::RedBtn_CancelBtn,
                        .button1 = text("Dia_Title_002_Button"),
                        .onPushButton1 = UIManager::ApplicationQuit});
}
}  // namespace quivel
