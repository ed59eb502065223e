#include "battle/view/sides/hand_control.h"

#include <algorithm>
#include <cmath>

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/table/field_camera.h"
#include "engine/render/camera.h"
#include "engine/tween/tween.h"
#include "framework/util/player_prefs_wrapper.h"

namespace battle {
using engine::Ease, engine::Vec3;

// ---- the places
float HandTRSCalculator::CalHandAllWidth(int handMax) {
    return std::min(float(handMax - 1) * CARD_WIDTH, HAND_ALL_WIDTH);
}
static float EaseOut(float t) { return 1 - (1 - t) * (1 - t); }

// How high a card stands in the fan: 1 in the player's middle, where the opponent's hand has 0.
static float HeightInFan(float rate, bool isPlayer) {
    float const second = 2 * rate - 1;
    float const t =
        rate < 0.5f ? 0.5f * EaseOut(2 * rate) : 0.5f + 0.5f * (isPlayer ? EaseOut(second) : second * second);
    float const fromMiddle = 2 * std::abs(t - 0.5f);
    return isPlayer ? 1 - fromMiddle : fromMiddle;
}
HandSlot HandTRSCalculator::CalcTRS(HandState state, int n, int index) const {
    static constexpr Vec3 HIDE_SCALE(0.7f);
    float const width = CalHandAllWidth(n);
    float const part = n < 2 ? 0 : float(index) / float(n - 1);
    float const rate = n < 2 || isPlayer ? part : 1 - part;  // the opponent counts from the right
    float const at = rate - 0.5f;
    bool const isOpen = !isPlayer && isFlat && IsOpenCard;
    Vec3 const rotation = isPlayer ? Vec3(0, -5, 0) : isOpen ? Vec3(0, -3, 0) : Vec3(0, 183, 0);
    if (state == HandState::Unfocus) {
        float const y = isPlayer ? (isFlat && isWatch ? 23.0f : 40.0f) : isOpen ? -47.5f : -7.5f;
        return {{_handPos.x + HIDE_SCALE.x * width * at, y, 0}, rotation, HIDE_SCALE};
    }
    if (isFlat) {
        float const x = width * (1 + 0.05f * float(n)) * at;
        if (!isPlayer) return {{x - 80, -130, -35}, rotation, Vec3(1.1f)};
        return {{x + 65, isWatch ? 64.0f : 115.0f, -30}, rotation, Vec3(isWatch ? 1.1f : 1.2f)};
    }
    float const tilt = 1.5f * float(n) * -at, height = 40 * HeightInFan(rate, isPlayer);
    if (!isPlayer) return {{width * at, height - 20, -35}, {0, 183, -tilt}, Vec3(1.1f)};
    return {{width * (1 + 0.04f * float(n)) * at + 130, height + 40, -30}, {cameraRotX, -5, tilt}, Vec3(1.2f)};
}

// ---- the hand
HandControl::HandControl(ShownBattle& battle, engine::GameObject& hand, bool isPlayer)
    : HandTransform(hand), battle_(battle), isPlayer_(isPlayer) {
    SetHandPosition();
    using Prefs = quivel::PlayerPrefsWrapper;
    CreateHandCardTRSCalculator(Prefs::GetBool(Prefs::FIXEDUSE_COST_INFO) ? ArrangeType::Flat : ArrangeType::Fan);
}
void HandControl::CreateHandCardTRSCalculator(ArrangeType type) {
    bool const isWatch = battle_.GetBattle().IsWatchBattle;
    _TRSCalculator = {._handPos = BaseHandPos(),
                      .isPlayer = isPlayer_,
                      .isFlat = isWatch || type == ArrangeType::Flat,
                      .isWatch = isWatch,
                      .IsOpenCard = battle_.IsAdminWatch()};
}
HandControl::Slot HandControl::GetSlot(int index, int count) const {
    auto calculator = _TRSCalculator;
    if (battle_._battleCamera) calculator.cameraRotX = battle_._battleCamera->BattleCameraRot.x;
    auto slot = calculator.CalcTRS(_handState, count, index);
    if (isPlayer_ && _handState == HandState::Unfocus && !calculator.isWatch) LayAtRest(slot, index, count);
    return slot;
}
void HandControl::LayAtRest(Slot& slot, int index, int count) const {
    constexpr float whole = HandTRSCalculator::CARD_WIDTH, usual = 165, most = 188;
    float const width = count > 7 ? whole * slot.Scale.x : std::clamp(REST_ROOM / float(count), usual, most);
    float const part = count > 1 ? float(index) / float(count - 1) - 0.5f : 0;
    float const between = std::min(1.02f * width * float(count - 1), REST_ROOM - width);
    slot.Position = Vec3(_TRSCalculator._handPos.x + between * part, slot.Position.y, slot.Position.z) + REST_SHIFT;
    slot.Position.y += 0.66f * std::max(0.0f, width - usual);  // their feet stay where they are
    slot.Scale = Vec3(width / whole);
    // On a narrow screen the play points lie below the last card.
    auto const screen = engine::ScreenSize();
    slot.Position.y += REST_NARROW * std::clamp((1.75f - screen.x / std::max(screen.y, 1.0f)) / 0.4f, 0.0f, 1.0f);
    if (!_TRSCalculator.isFlat) slot.Rotation.z -= REST_FAN * part;
}
HandControl::Views HandControl::RecalculateTRS(const Views& views) {
    Views laid;
    for (auto* view : views)
        if (view->GameObject && !view->_hasCardEnteredPlayQueue && !view->isHiddenFromHandView &&
            laid.size() < slots_.size())
            laid.push_back(view);
    for (std::size_t i = 0; i < laid.size(); ++i) slots_[i] = GetSlot(int(i), int(laid.size()));
    return laid;
}
void HandControl::Place(BattleCardView& view, const Slot& slot) const {
    view.GameObject->SetLocalPosition(slot.Position);
    view.GameObject->SetLocalEuler(slot.Rotation);
    view.GameObject->SetLocalScale(slot.Scale);
}
void HandControl::Move(BattleCardView& view, const Slot& slot, float time) const {
    Ease const ease = isPlayer_ ? Ease::OutQuad : Ease::InOutQuad;
    auto& object = *view.GameObject;
    engine::tween::MoveTo(object, {.vector = slot.Position, .time = time, .ease = ease, .isLocal = true});
    engine::tween::RotateTo(object, {.vector = slot.Rotation, .time = time, .ease = ease, .isLocal = true});
    engine::tween::ScaleTo(object, {.vector = slot.Scale, .time = time, .ease = isPlayer_ ? ease : Ease::InExpo});
}
void HandControl::RearrangeHand(float time, const Views& views, bool isNewReplayMoveTurn) {
    auto const laid = RecalculateTRS(views);
    // Each card leaves the left edge of the next one free, where its price stands. The opponent's count from the right.
    bool const isFirstOnTop = !isPlayer_ && _TRSCalculator.IsOpenCard;
    int index = 0;
    for (auto* view : laid) {
        auto const& slot = slots_[std::size_t(index)];
        view->SetSortingOrder(100 + (isFirstOnTop ? int(laid.size()) - 1 - index : index));
        ++index;
        if (isPlayer_ && view->Card().IsOnMove) continue;  // under a finger
        engine::tween::Stop(*view->GameObject);
        if (isPlayer_ ? isNewReplayMoveTurn : time <= 0)
            Place(*view, slot);
        else
            Move(*view, slot, time);
    }
}
void HandControl::ChangeArrangeType(ArrangeType type, float time, const Views& views) {
    CreateHandCardTRSCalculator(type);
    RearrangeHand(time, views);
}
void HandControl::AttachCardView(BattleCardView& view) {
    if (view.GameObject) view.GameObject->SetParent(HandTransform.Get(), true);
}
}  // namespace battle
