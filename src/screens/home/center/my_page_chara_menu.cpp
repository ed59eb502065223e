/*
 * Keeps the turn of the ring as one number, x_, which the finger, the fling and the spring all
 * change. Touch events run Drag() and EndDrag(), after which either a fling runs down or
 * ScrollCenterOn() sets a slot that pulls the ring. Update() applies both, derives the front slot
 * and the angle from x_, and tells the card manager when either has changed. x_ isn't wrapped
 * after a full round, so SlotAt() must be used to get a slot from it.
 */
#include "screens/home/center/my_page_chara_menu.h"

#include <cmath>

#include "engine/core/world.h"
#include "engine/render/camera.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/effects/effect_mgr.h"
#include "game/game_mgr.h"
#include "game/ui/ui_manager.h"
#include "screens/home/center/my_page_card_detail.h"
#include "screens/home/center/my_page_center_card.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::GameObject;
using engine::Vec2;
using engine::Vec3;
using Prefs = PlayerPrefsWrapper;

static constexpr float Round = MyPageCharaMenu::Slots * MyPageCharaMenu::SCROLL_X_SIZE;
static constexpr float InitialSpeed = 22, DecelerationBase = 3.5f, DecelerationAdd = 10, DragSpeed = 2.1f,
                       DragSpeed2 = 0.1f;
static constexpr float WayPerSpeed = 120;  // movement of the slots per second at speed 1
static constexpr float OwnStrength = 8;    // force that pulls the nearest slot to the middle

// Each slot reaches 50 units to both sides of its centre, hence the half slot: x = 0 gives 0.5 and
// slot 0, x = -100 gives 1.5 and slot 1, x = 100 gives 39.5 and slot 39.
int MyPageCharaMenu::SlotAt(float x) {
    float at = std::fmod(x - SCROLL_X_SIZE / 2, Round);
    if (at >= 0) at -= Round;
    // At exactly -Round the quotient is 40, which the modulo turns into slot 0.
    return int(-at / SCROLL_X_SIZE) % Slots;
}
// Distances are in halves of the screen's height, so DragSpeed is just over one screen height per
// second. An even drag of 0.5 in 0.1 seconds has speed 5 and returns 5 * 22 * 0.1 = 11.
float MyPageCharaMenu::FlingSpeed(const std::vector<DragInfo>& drag) {
    if (drag.size() < 2) return 0;
    auto const speed = [&drag](std::size_t from) {
        float const time = float(std::abs(drag.back().time - drag[from].time)),
                    way = std::abs(drag.back().posX - drag[from].posX);
        return time > 0 && way > 0 ? way / time : 0;
    };
    float v = speed(0);
    if (v < DragSpeed) return 0;
    // The finger may have stopped before it was lifted, so the last movements decide.
    if (drag.size() >= 3 && (v = speed(drag.size() - 3)) < DragSpeed2) return 0;
    return v * InitialSpeed * 0.1f;
}

void MyPageCharaMenu::Awake() {
    _currentIndex = std::clamp(Prefs::GetValue(Prefs::HOME_CENTER_CARD_INDEX), 0, Slots - 1);
    sinkaButton->onClick.Set([this] { ChangeSide(); });
    auto& touch = engine::EventListener::Get(*scrollColliderObj);
    touch.onClick.Add([this](GameObject&) { Rest(); });
    touch.onDragStart.Add([this](GameObject&) {
        _dragInfoList.clear();
        touchX_ = 0;
        Drag(0);
    });
    touch.onDrag.Add([this](GameObject&, Vec2 way) { Drag(way.x); });
    touch.onDragEnd.Add([this](GameObject&) { EndDrag(); });
}
void MyPageCharaMenu::Rest() {
    _currentSpeed = 0;
    ScrollCenterOn(SlotAt(x_), OwnStrength);
}
void MyPageCharaMenu::OnEnable() {
    Rest();
    _oldIndex = -1;  // updates the card at the front and its button
}
void MyPageCharaMenu::SaveCenterCardIndex() const { Prefs::SetValue(Prefs::HOME_CENTER_CARD_INDEX, _currentIndex); }

// ---- dragging
void MyPageCharaMenu::Drag(float pixels) {
    float const way = pixels * 2 / engine::ScreenSize().y;  // in the camera's units
    strength_ = 0;
    // FlingSpeed() sees distances without their sign, so the samples must all belong to one
    // direction. Turning back starts a new list.
    if (pixels != 0 && (pixels < 0) != _isClockwise) {  // the direction has changed
        _currentSpeed = 0;
        _isClockwise = !_isClockwise;
        _dragInfoList.clear();
    }
    touchX_ += way;
    x_ += way / std::max(1e-6f, gameObject().LossyScale().x);
    _dragInfoList.push_back({engine::World::Get().clock().unscaledTime, touchX_});
}
void MyPageCharaMenu::EndDrag() {
    // Adds a sample at the moment of lifting, so that a pause before it lowers the measured speed.
    Drag(0);
    _currentSpeed = FlingSpeed(_dragInfoList);
    _currentDeceleration = DecelerationBase;
    if (_currentSpeed <= 0) ScrollCenterOn(SlotAt(x_), OwnStrength);
}
// The target is moved by whole rounds until it is the copy of the slot nearest to x_. With x_ =
// 100 and slot 39, -3900 becomes 100, and the ring needn't turn at all.
void MyPageCharaMenu::ScrollCenterOn(int index, float springStrength) {
    target_ = float(-index) * SCROLL_X_SIZE;
    target_ += std::round((x_ - target_) / Round) * Round;  // the shorter way around the ring
    strength_ = springStrength;
}
// The deceleration grows too, so the ring first runs freely and then stops quickly. A speed of 11
// starts with about 13 slots per second and is used up after roughly 1.2 seconds.
void MyPageCharaMenu::Fling(float seconds) {
    if (_currentSpeed <= 0) return;
    _currentDeceleration += seconds * DecelerationAdd;
    _currentSpeed -= seconds * _currentDeceleration;
    if (_currentSpeed > 0)
        x_ += (_isClockwise ? -1.f : 1.f) * seconds * _currentSpeed * WayPerSpeed;
    else
        ScrollCenterOn(SlotAt(x_), 1);
}

// ---- every frame
void MyPageCharaMenu::Update() {
    if (!cardManager->IsFinished()) {
        _oldIndex = -1;  // the cards are being replaced
        return;
    }
    float const seconds = engine::World::Get().clock().deltaTime;
    // Puts the stored card at the front without a turn. This also replaces the target that Rest()
    // has set in OnEnable(), when x_ was still 0.
    if (std::exchange(_isFirstUpdate, false)) x_ = target_ = float(-_currentIndex) * SCROLL_X_SIZE;
    _soundTimer -= seconds;
    Fling(seconds);
    if (strength_ > 0) {
        // The exponential keeps the pull independent of the frame rate: at strength 8, a frame of
        // 1/60 second covers about 12 % of the remaining way. It would only creep towards the
        // target, so the last 0.05 units are skipped.
        x_ += (target_ - x_) * std::min(1.f, 1 - std::exp(-strength_ * seconds));
        if (std::abs(target_ - x_) < 0.05f) x_ = target_, strength_ = 0;
    }
    if (int const index = SlotAt(x_); index != _oldIndex) Face(index);
    if (float const angle = AngleAt(x_); angle != _beforeCircleAngle) {
        _beforeCircleAngle = angle;
        CardMainObj->SetLocalEuler({0, angle, 0});
        cardManager->SetCardTransform();
    }
}
void MyPageCharaMenu::Face(int index) {
    auto& ui = *UIManager::GetInstance();
    if (_oldIndex >= 0 && _soundTimer <= 0 && !ui.isFading()) {
        ui.PlaySe(SeType::SYS_CARD_SCROLL);
        _soundTimer = 0.1f;
    }
    _currentIndex = _oldIndex = index;
    // The card must be selected before the button is updated, because the button asks the card
    // manager about its state.
    cardManager->UpdateSelectCard(index);
    ChangeStateSinkaButton();
    GameMgr::GetIns()->GetEffectMgr().Stop(EffectType::CMN_MYPAGE_EVO_1);
}

// ---- the evolved side of a follower
void MyPageCharaMenu::ChangeStateSinkaButton() {
    sinkaButton->gameObject().SetActive(cardManager->isEvo(_currentIndex));
    labelSinkaButton->text = Text(cardManager->IsAfterEvolution() ? "Card_0067" : "Card_0030");
}
void MyPageCharaMenu::ChangeSide() {
    if (cardManager->IsTilted()) return;
    cardManager->ChangeEvoDisplay(_currentIndex);
    cardManager->PlayCardRotationAnime(cardManager->IsAfterEvolution());
    UIManager::GetInstance()->PlaySe(SeType::SYS_MYPAGE_EVOLVE);
    auto& effects = GameMgr::GetIns()->GetEffectMgr();
    effects.Stop(EffectType::CMN_MYPAGE_EVO_1);
    effects.Start(EffectType::CMN_MYPAGE_EVO_1, Vec3(0, 0.3f, 0));
    ChangeStateSinkaButton();
}

void MyPageCharaMenu::Fields(engine::Binder& b) {
    b("evolve", sinkaButton), b("evolveCaption", labelSinkaButton), b("ringTouch", scrollColliderObj);
    b("CardOyaObj", CardMainObj), b("centerCard", cardManager);
}
}  // namespace quivel
