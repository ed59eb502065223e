#include "screens/home/center/my_page_card_detail.h"

#include <algorithm>
#include <cmath>

#include "engine/render/camera.h"
#include "engine/tween/tween.h"
#include "engine/ui/events.h"
#include "game/global/places.h"

namespace quivel {
using engine::GameObject;
using engine::Vec2;
using engine::Vec3;

Vec3 MyPageCardDetail::TiltFor(Vec2 way) {
    return {std::clamp(way.y * CARD_ROTATION, CARD_ROTATION_MIN_X, CARD_ROTATION_MAX_X),
            std::clamp(-way.x * CARD_ROTATION, CARD_ROTATION_MIN_Y, CARD_ROTATION_MAX_Y), 0};
}
void MyPageCardDetail::Awake() {
    auto& touch = engine::EventListener::Get(*touch_);
    touch.onClick.Add([this](GameObject&) { Tap(); });
    touch.onDragStart.Add([this](GameObject&) {
        engine::tween::Stop(*m_CardObj);
        IsCardObjRotateTween = false;
        dragged_ = Vec2(0);
    });
    touch.onDrag.Add([this](GameObject&, Vec2 pixels) {
        dragged_ += pixels / engine::ScreenSize();
        m_CardObj->SetLocalEuler(TiltFor(dragged_));
    });
    touch.onDragEnd.Add([this](GameObject&) {
        IsCardObjRotateTween = true;
        engine::tween::RotateTo(*m_CardObj, {.time = 0.5f, .isLocal = true});
    });
    for (auto const& beside : {_touchColliderBG, ringTouch})
        engine::EventListener::Get(*beside).onClick.Add([this](GameObject&) { HideWindow(); });
    _touchColliderBG->SetActive(false);
}
void MyPageCardDetail::Update() {
    if (!IsCardObjRotateTween) return;
    Vec3 const angles = m_CardObj->LocalEuler();
    auto const away = [](float angle) { return std::abs(std::remainder(angle, 360.f)); };
    if (away(angles.x) + away(angles.y) + away(angles.z) < 3) ResetAngleCardObj();
}
void MyPageCardDetail::ResetAngleCardObj() {
    if (!m_CardObj) return;
    engine::tween::Stop(*m_CardObj);
    m_CardObj->SetLocalEuler(Vec3(0));
    IsCardObjRotateTween = false;
}
void MyPageCardDetail::UpdateCardData(int cardId) {
    _cardId = cardId;
    if (CardDetailWindow && CardDetailWindow->IsVisible())
        CardDetailWindow->ChangeDetail(cardId, CardMaster::CardMasterId::Default);
}

// ---- the card's details
void MyPageCardDetail::Tap() {
    if (HideWindow()) return;
    if (!CardDetailWindow) {
        CardDetailWindow = SimpleCardDetail::Make(gameObject());
        if (!CardDetailWindow) return;
        CardDetailWindow->SetLocalOffset({0, POSITION_Y, 0});
        CardDetailWindow->StandAside();
        CardDetailWindow->gameObject().SetLayer(Global::LayerByName("MyPage"), true);  // in front of the ring of cards
    }
    CardDetailWindow->ChangeDetail(_cardId, CardMaster::CardMasterId::Default);
    _touchColliderBG->SetActive(true);
    UIManager::GetInstance()->PlaySe(SeType::SYS_CARD_INFO_SMALL);
    if (MyPageMenuClass) MyPageMenuClass->HideBanner();
}
bool MyPageCardDetail::HideWindow() {
    _touchColliderBG->SetActive(false);
    if (!CardDetailWindow || !CardDetailWindow->IsVisible()) return false;
    CardDetailWindow->HideDetail();
    UIManager::GetInstance()->PlaySe(SeType::SYS_CARD_INFO_CANCEL);
    if (MyPageMenuClass) MyPageMenuClass->ShowBanner();
    return true;
}
void MyPageCardDetail::OnDisable() {
    if (CardDetailWindow && CardDetailWindow->IsVisible()) CardDetailWindow->HideDetail();
    if (_touchColliderBG) _touchColliderBG->SetActive(false);
    ResetAngleCardObj();
}

void MyPageCardDetail::Fields(engine::Binder& b) {
    b("tilt", m_CardObj), b("cardTouch", touch_), b("behindWindow", _touchColliderBG), b("ringTouch", ringTouch);
}
}  // namespace quivel
