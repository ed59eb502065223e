/*
 * Handles the large cards of a tab: their maintenance plates, ribbons and pictures, and their
 * movement as a group. The animation gets a list of panels and remembers where each one rests.
 * StartCardPanelAnimation sets the state to Start, and Update leads it through Move and Color to
 * End, where the cards sway until the next start. A click only sets a timer and an index, from
 * which Sway turns one card, so the spin is seen in End alone.
 */
#include "screens/home/tabs/card_panel.h"

#include <algorithm>
#include <cmath>
#include <random>
#include <utility>

#include "engine/core/templates.h"
#include "engine/core/world.h"
#include "engine/tween/tween.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/game_assets.h"
#include "game/ui/ui_manager.h"
#include "net/requests/data.h"

namespace quivel {
using engine::Vec3;
namespace tween = engine::tween;

// ---- maintenance

CardPanelMaintenancePlate& CardPanelMaintenancePlate::Make(engine::GameObject& above) {
    auto* const place = above.Find("maintenancePlace");  // small buttons have one beside them
    auto& object = engine::MakeTemplate("Prefab/UI/Menu/CardPanelMaintenancePlate", place ? place : &above);
    object.SetLayer(above.layer, true);
    return *object.GetComponent<CardPanelMaintenancePlate>();
}
void CardPanelMaintenancePlate::SetMaintenanceVisible(bool isMaintenance, engine::Button& button,
                                                      engine::Ref<CardPanelMaintenancePlate>& plate,
                                                      int buttonLabelDepth) {
    // The plate is made when it is first needed and then kept, so later calls only show or hide
    // it. The menus of formats pass 5 as the caption's depth, which gives the plate 6.
    if (isMaintenance && !plate) {
        plate = Make(button.gameObject());
        plate->SetDepth(buttonLabelDepth + 1);
    }
    if (plate) plate->gameObject().SetActive(isMaintenance);
    UIManager::SetObjectToGrey(button.gameObject(), isMaintenance);
    // The plate hangs below the button and keeps its own colours, so this has to follow the call
    // that turns the button grey.
    if (isMaintenance) UIManager::SetObjectToGrey(plate->gameObject(), false);
    button.SetEnabled(!isMaintenance);
}

// ---- one panel

void CardRibbon::LateUpdate() {
    constexpr int ends = 44, hem = 12;
    auto& ribbon = gameObject().NeedComponent<engine::Sprite>();
    auto const text = glm::ceil(label_->PrintedSize());
    ribbon.alpha = label_->text.empty() ? 0 : 1;
    // The size follows the text in each frame. A text of 100.2 by 20 is rounded up to 101 by 20,
    // which makes the ribbon 145 by 32.
    ribbon.SetSize(int(text.x) + ends, int(text.y) + hem);
}

std::string MyPageCardPanel::GetResourcePath(bool isFetch) const {
    return _filePath.empty() ? "" : GetAssetTypePath(_filePath, AssetLoadPathType::CardMenu, isFetch);
}
void MyPageCardPanel::AttachCardPanelTexture() {
    _texture->mainTexture = GameAssets::Load<engine::Texture>(GetResourcePath(true));
}
void MyPageCardPanel::RestartEffect() {
    _effect->SetActive(false);
    _effect->SetActive(true);
}
void MyPageCardPanel::CheckMaintenanceType() {
    // With "3,4" in the list, both must be under maintenance to close the panel, while the single
    // maintenanceType is enough by itself. An empty list closes nothing, which is why the flag
    // starts as false for it.
    bool isEachClosed = !maintenanceTypeList_.empty();
    ForEachPiece(maintenanceTypeList_, ",", [&](std::string_view code) {
        isEachClosed = isEachClosed && Data::IsMaintenance(ParseInt(code).value_or(NetworkDefine::INVALID_VALUE));
    });
    bool const isClosed = maintenanceType != NetworkDefine::INVALID_VALUE && Data::IsMaintenance(maintenanceType);
    SetMaintenance(isClosed || isEachClosed);
}
void MyPageCardPanel::SetMaintenance(bool isClosed) {
    // The exchange stores the new state and yields the old one. Only a panel that was open and
    // stays open returns here; one that stays closed gets its plate and its grey again.
    if (!std::exchange(isClosed_, isClosed) && !isClosed) return;  // the panel keeps its own colours
    if (isClosed && !_maintenancePlate) _maintenancePlate = CardPanelMaintenancePlate::Make(gameObject());
    if (_maintenancePlate) _maintenancePlate->gameObject().SetActive(isClosed);
    UIManager::SetObjectToGrey(gameObject(), isClosed);
    if (isClosed) UIManager::SetObjectToGrey(_maintenancePlate->gameObject(), false);
}
void MyPageCardPanel::Fields(engine::Binder& b) {
    b("texture", _texture), b("titleLabel", _titleLabel), b("effect", _effect);
    b("filePath", _filePath), b("maintenanceType", maintenanceType);
    b("maintenanceTypeList", maintenanceTypeList_);
}

// ---- all panels of a tab

static constexpr float RANDOM_TIMER_RANGE = 0.3f, ORIGINAL_POS_X = -22100, COLOR_TIME = 0.6f, START_WAIT_TIMER = 0.05f,
                       CARD_ORIGINAL_POS_X = -1000, CARD_DELAY_FACTOR = 0.03f, CARD_TIME_MOTION = 0.0001f,
                       CARD_TIME_BASE = 0.2f, CARD_TIME_FACTOR = 0.03f, RANDOM_FACTOR = 5, ALPHA_FACTOR = 4;

float MyPageCardPanelAnimation::RestingTilt(int index, int count) {
    constexpr float angles[][3] = {{0}, {5, -5}, {5, 0, -5}};
    // The row depends on the number of cards, so the middle one of three stands straight. An index
    // out of range takes the nearest card's angle, and with no cards or more than three there is
    // no tilt.
    return count >= 1 && count <= 3 ? angles[count - 1][std::clamp(index, 0, count - 1)] : 0;
}
void MyPageCardPanelAnimation::SetCardPanelList(const std::vector<engine::Ref<MyPageCardPanel>>& panels) {
    cards_.clear();
    for (auto const& panel : panels) {
        // OnClicked expects this index, so it has to match the place in cards_. The panel's
        // present position is stored as its resting place, so the panels must be laid out before
        // this call.
        panel->Index = int(cards_.size());
        cards_.push_back({panel, panel->gameObject().LocalPosition()});
    }
    InitializeSway();
}
void MyPageCardPanelAnimation::UpdateCardPanelDefaultPosition(std::vector<Vec3> positions) {
    // If the lists differ in length, the surplus is ignored, and cards without a new position keep
    // their old one.
    for (std::size_t i = 0; i < std::min(positions.size(), cards_.size()); ++i)
        cards_[i].defaultPosition = positions[i];
}
// Uses its own random generator, because battles depend on the program's.
void MyPageCardPanelAnimation::InitializeSway() {
    static std::minstd_rand chance;
    for (auto& card : cards_) {
        card.swayWay = chance() % 2 ? 1 : -1;
        // The clock starts between -0.297 and 0 seconds. Sway leaves a card alone until its clock
        // reaches zero, so the cards don't all begin together.
        card.swayClock = -RANDOM_TIMER_RANGE * float(chance() % 100) / 100;
    }
}
void MyPageCardPanelAnimation::SetAlpha(float alpha) const {
    for (auto const& card : cards_) card.panel->gameObject().NeedComponent<engine::Panel>().alpha = alpha;
}
void MyPageCardPanelAnimation::StartCardPanelAnimation(bool isCutCardMotion) {
    _state = State::Start;
    _timer = 0;
    _isCutCardMotion = isCutCardMotion;
    for (auto const& card : cards_) {
        auto& object = card.panel->gameObject();
        // A tween that is still running would go on moving the card after it has been put aside.
        tween::Stop(object);
        auto at = object.LocalPosition();
        at.x = ORIGINAL_POS_X;
        object.SetLocalPosition(at);
    }
}
void MyPageCardPanelAnimation::StopMove() {
    _state = State::End;
    for (auto const& card : cards_) tween::Stop(card.panel->gameObject());
    InitializeSway();
    // Color may not have finished, or even begun, so the cards could still be transparent.
    SetAlpha(1);
}
void MyPageCardPanelAnimation::OnClicked(int i, bool isPlaySe) {
    ClickRotateTimeTotal = ClickRotateTime = 1;
    ClickIndex = i;
    if (isPlaySe) UiHost::Get().PlaySe(SeType::SYS_MENU_CARD);
}

void MyPageCardPanelAnimation::Update() {
    if (cards_.empty()) return;
    float const seconds = engine::World::Get().clock().deltaTime;
    _timer += seconds;
    switch (_state) {
        case State::Start:
            // Drops a spin that is left from before the cards come in.
            ClickRotateTime = 0;
            for (std::size_t i = 0; i < cards_.size(); ++i) {
                auto& object = cards_[i].panel->gameObject();
                // The height is set to its resting value here, because FlyIn only moves the cards
                // sideways.
                object.SetLocalPosition({CARD_ORIGINAL_POS_X, cards_[i].defaultPosition.y, object.LocalPosition().z});
                object.SetLocalEuler({0, 0, RestingTilt(int(i), int(cards_.size()))});
            }
            SetAlpha(0);
            if (_timer >= START_WAIT_TIMER) _state = State::Move;
            return;
        case State::Move:
            FlyIn();
            _state = State::Color;
            _timer = 0;
            return;
        case State::Color:
            for (auto const& card : cards_) {
                float& alpha = card.panel->gameObject().NeedComponent<engine::Panel>().alpha;
                // A card is opaque after 1 / 4 = 0.25 seconds, but the state lasts 0.6. That
                // leaves time for the flight: the third card has a delay of 0.06 and flies for
                // 0.26, so it lands after 0.32 seconds.
                alpha = std::min(1.f, alpha + ALPHA_FACTOR * seconds);
            }
            if (_timer < COLOR_TIME) return;
            SetAlpha(1);
            _state = State::End;
            return InitializeSway();
        case State::End:
            return Sway(seconds);
    }
}
void MyPageCardPanelAnimation::FlyIn() {
    // Each card starts 0.03 seconds after the one before it and flies 0.03 seconds longer. If the
    // motion is cut, the flight shrinks to almost nothing and makes no sound, but the delays stay.
    for (std::size_t i = 0; i < cards_.size(); ++i)
        tween::MoveTo(cards_[i].panel->gameObject(),
                      {.vector = {cards_[i].defaultPosition.x, engine::Keep, engine::Keep},
                       .time = _isCutCardMotion ? CARD_TIME_MOTION : CARD_TIME_BASE + CARD_TIME_FACTOR * float(i),
                       .delay = CARD_DELAY_FACTOR * float(i),
                       .isLocal = true});
    if (!_isCutCardMotion) UiHost::Get().PlaySe(SeType::SYS_SWITCH_MENU_CARD);
}
void MyPageCardPanelAnimation::Sway(float seconds) {
    float spin = 0;
    if (ClickRotateTime > 0) {
        ClickRotateTime = std::max(0.f, ClickRotateTime - seconds);
        // u runs from -1 to 0, so the spin is fast at first and then slows down. Halfway, u = -0.5
        // gives 720 * (1 - 0.0625) = 675 degrees. It ends at 720, two full turns, so the card
        // doesn't jump when the spin goes back to 0.
        float const u = (ClickRotateTimeTotal - ClickRotateTime) / ClickRotateTimeTotal - 1;
        spin = -720 * (u * u * u * u - 1);
    }
    for (std::size_t i = 0; i < cards_.size(); ++i) {
        auto& card = cards_[i];
        float const t = card.swayClock += seconds;
        if (t < 0) continue;
        auto const way = float(card.swayWay);
        // The card sways by up to 5 degrees around y and 1 degree around z. Both sines are 0 when
        // the clock is 0, so the movement grows out of the resting tilt.
        card.panel->gameObject().SetLocalEuler(
            {0, (int(i) == ClickIndex ? spin : 0) + way * RANDOM_FACTOR * std::sin(0.5f * t),
             RestingTilt(int(i), int(cards_.size())) + way * std::sin(t)});
    }
}
}  // namespace quivel
