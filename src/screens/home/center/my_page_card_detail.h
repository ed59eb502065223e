// The large card at home: a drag tilts it, and a tap shows its details.
#pragma once
#include "screens/cards/simple_card_detail.h"
#include "screens/home/my_page_menu.h"

namespace quivel {
class MyPageCardDetail : public engine::Component {
public:
    static constexpr float POSITION_Y = -88, CARD_ROTATION = 100, CARD_ROTATION_MIN_X = -65, CARD_ROTATION_MAX_X = 35,
                           CARD_ROTATION_MIN_Y = -50, CARD_ROTATION_MAX_Y = 50;
    static engine::Vec3 TiltFor(engine::Vec2 way);  // way: of the finger, as a fraction of the screen

    engine::Ref<MyPageMenu> MyPageMenuClass;
    void UpdateCardData(int cardId);
    void ResetAngleCardObj();
    bool HideWindow();                  // returns false if none is open
    bool IsCardObjRotateTween = false;  // while it springs back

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
    engine::Ref<SimpleCardDetail> CardDetailWindow;  // null if the template is missing
    engine::Vec2 dragged_{0};
    int _cardId = 0;
};
}  // namespace quivel
