// The large card at home: a finger tilts it, a tap tells more about it.
#pragma once
#include "screens/cards/simple_card_detail.h"
#include "screens/home/my_page_menu.h"

namespace quivel {
class MyPageCardDetail : public engine::Component {
public:
    static constexpr float POSITION_Y = -88, CARD_ROTATION = 100, CARD_ROTATION_MIN_X = -65, CARD_ROTATION_MAX_X = 35,
                           CARD_ROTATION_MIN_Y = -50, CARD_ROTATION_MAX_Y = 50;
    static engine::Vec3 TiltFor(engine::Vec2 way);  // of the finger, in parts of the screen

    engine::Ref<MyPageMenu> MyPageMenuClass;
    void UpdateCardData(int cardId);
    void ResetAngleCardObj();
    bool HideWindow();                  // false: none is open
    bool IsCardObjRotateTween = false;  // it springs back

    void Awake() override;
    void Update() override;
    void OnDisable() override;
    void OnApplicationPause(bool paused) override {
        if (!paused) ResetAngleCardObj();
    }
    void Fields(engine::Binder&) override;

private:
    void Tap();
    engine::Ref<engine::GameObject> m_CardObj, touch_, _touchColliderBG, ringTouch;
    engine::Ref<SimpleCardDetail> CardDetailWindow;  // none: there is no such panel
    engine::Vec2 dragged_{0};
    int _cardId = 0;
};
}  // namespace quivel
