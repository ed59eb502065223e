// The current touch and keys, for screens and battles, and the function of the back key.
#pragma once
#include <functional>
#include <optional>

#include "engine/core/event.h"
#include "engine/core/ref.h"
#include "engine/core/values.h"

namespace engine {
class GameObject;
enum class Key;
}  // namespace engine

namespace quivel {
class InputMgr {
public:
    using Vec2 = engine::Vec2;
    enum class TYPE { NONE, PRESS, DOWN, UP, STAY, MAX };
    enum class LAYER_TYPE { NONE = 0, UI = 32, PARTICLE = 256, GAME = 512, ALL = 65535 };
    static constexpr float FLICK_SEC = 0.2f, FLICK_DISTANCE = 30, BACK_KEY_SEC = 0.5f, DRAG_DISTANCE = 40;
    static constexpr Vec2 m_NonePos{-10000, -10000};  // position while nothing is touched
    static inline bool KeyboardControl = false, KeyboardControlSpace = false, KeyboardControlEvolution = false;
    InputMgr();
    void Update();

    // ---- touches. Positions are in pixels, with y up.
    bool IsNone() const { return now_ == TYPE::NONE; }
    bool IsPress() const { return now_ == TYPE::PRESS; }
    bool IsDown() const { return now_ == TYPE::DOWN; }
    bool IsUp() const { return now_ == TYPE::UP; }
    Vec2 GetPos() const { return IsNone() ? m_NonePos : nowPos_; }
    Vec2 GetFixedPos() const { return IsNone() ? m_NonePos : fixedPos_; }  // in world coordinates of the topmost layer
    Vec2 GetFirstPos() const { return firstPos_; }
    Vec2 GetEndPos() const { return endPos_; }
    Vec2 GetVec() const { return nowPos_ - firstPos_; }
    Vec2 GetFlickVec() const { return GetVec(); }
    float GetAngle() const;  // in degrees, counter-clockwise from the right
    bool IsFlick() const { return isFlick_; }
    bool IsOverDragDistanceHandPlay(std::optional<Vec2> startPos = {});
    bool IsOverDragDistanceInPlay() const;
    bool IsOverDragDistanceMulligan() const;
    bool WentOverDrag = false;  // stays true until the battle resets it
    bool IsAnyMouse() const { return !IsNone(); }
    static bool ShowDetailLeftAndRight();  // true if the player uses a mouse

    void SetInputEnable(bool isEnable);
    void StopDragEffect();
    // the start of a touch on these layers isn't reported
    void SetLayerMask(LAYER_TYPE mask) { layerMask_ = int(mask); }
    void InitLayerMask() { layerMask_ = 0; }
    // In a battle: what the touch has hit. None: don't show the touch. Otherwise: whether it hit something that can be
    // touched.
    std::function<std::optional<bool>(Vec2 position)> battleTouch;

    // ---- keys that were pressed in this frame
    static bool IsKeyboardUpArrow();
    static bool IsKeyboardDownArrow();
    static bool IsKeyboardRightArrow();
    static bool IsKeyboardLeftArrow();
    static bool IsKeyboardEnter();
    static bool IsKeyboardSpace();
    static bool IsKeyboardShift();
    static bool IsKeyboardCancel();
    static bool IsKeyboardEvolve();
    static bool IsKeyboardBattleLog();
    static bool IsKeyboardBattleMenu();
    static bool IsKeyboardDeckNextPage();
    static bool IsKeyboardDeckPrevPage();
    static bool IsKeyboardClassInfomation();  // also while the key is held
    bool IsKeyboardEmotion();                 // only after the waiting time; each call shortens that by a frame
    void SetKeyboardEmotionWaitTime(float wait) { emotionWait_ = wait; }
    bool IsKeyboardAny();

    // ---- the back key: closes a dialog, leaves a screen, or asks whether to quit
    bool isBackKeyEnable = true;
    bool IsAndroidBack() const { return isAndroidBack_; }
    // For screens with their own use for the key. If a subscriber returns true, nothing else happens.
    engine::Event<bool()> AndroidBackKeyBeforeAction;
    static void ShowApplicationQuitDialog();

private:
    void UpdateTouch();
    void ShowTouch();
    void CheckBackKey();
    void Back();
    TYPE now_ = TYPE::NONE;
    Vec2 firstPos_ = m_NonePos, nowPos_ = m_NonePos, fixedPos_ = m_NonePos, endPos_ = m_NonePos;
    float draggingSec_ = 0, backKeySec_ = 0, emotionWait_ = 0;
    bool isFlick_ = false, isAndroidBack_ = false, isInputEnable_ = true;
    int layerMask_ = 0;
    engine::Ref<engine::GameObject> dragEffect_;
};
}  // namespace quivel
