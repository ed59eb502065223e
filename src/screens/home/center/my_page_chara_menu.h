// Turns home's ring of cards with the player's finger. It always stops with one card at the front, and stores which.
// The button below it shows a follower's evolved side.
#pragma once
#include <vector>

#include "engine/ui/controls.h"

namespace quivel {
class MyPageCenterCard;

class MyPageCharaMenu : public engine::Component {
public:
    static constexpr int Slots = 40;
    static constexpr float SCROLL_X_SIZE = 100;  // distance between two slots
    static int SlotAt(float x);                  // the slot at the front when the row is at position x
    static constexpr float AngleAt(float x) { return x * -0.09f; }

    // Speed of the ring after the finger has left it. 0 if the finger was too slow.
    struct DragInfo {
        double time;
        float posX;
    };
    static float FlingSpeed(const std::vector<DragInfo>&);

    void SaveCenterCardIndex() const;
    void ScrollCenterOn(int index, float springStrength);
    engine::GameObject& EvolutionButton() const { return sinkaButton->gameObject(); }

    void Awake() override;
    void OnEnable() override;
    void Update() override;
    void Fields(engine::Binder&) override;

private:
    void Drag(float pixels);
    void EndDrag();
    void Rest();
    void Fling(float seconds);
    void Face(int index);
    void ChangeStateSinkaButton();
    void ChangeSide();
    engine::Ref<engine::Button> sinkaButton;
    engine::Ref<engine::Label> labelSinkaButton;
    engine::Ref<engine::GameObject> scrollColliderObj, CardMainObj;
    engine::Ref<MyPageCenterCard> cardManager;
    std::vector<DragInfo> _dragInfoList;
    float x_ = 0, target_ = 0, strength_ = 0, touchX_ = 0;  // strength_ 0: no slot attracts the ring
    float _currentSpeed = 0, _currentDeceleration = 0, _soundTimer = 0, _beforeCircleAngle = -1;
    int _currentIndex = 0, _oldIndex = -1;
    bool _isClockwise = false, _isFirstUpdate = true;
};
}  // namespace quivel
