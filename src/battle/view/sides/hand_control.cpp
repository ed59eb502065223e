#include "battle/view/sides/hand_control.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view_base.h"
#include "battle/view/sides/hand_plate.h"
#include "battle/view/sides/hand_view.h"
#include "battle/view/table/edge_of_screen.h"
#include "engine/render/camera.h"
#include "engine/tween/tween.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/global/places.h"

namespace battle {
using engine::Ease, engine::Vec3;

// ---- positions
float HandTRSCalculator::CalHandAllWidth(int handMax) {
    return std::min(float(handMax - 1) * CARD_WIDTH, HAND_ALL_WIDTH);
}
static float EaseOut(float t) { return 1 - (1 - t) * (1 - t); }

// How high a card lies in the fan, from 0 to 1. The player's hand is highest in the middle, the opponent's at its ends.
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
    float const rate = n < 2 || isPlayer ? part : 1 - part;  // the opponent's cards are counted from the right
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
// Sizes are in the hand's units. Narrow screens see the cards from further away. Screens narrower than 4:3 show the same
// width as 4:3, and more above and below.
static constexpr float SEEN_HEIGHT = 1028;  // on a 16:9 screen
static float HalfScreen() {
    auto const screen = engine::ScreenSize();
    return SEEN_HEIGHT * 0.5f * std::max(screen.x / std::max(screen.y, 1.0f), 4.0f / 3);
}
// The height that a camera sees, relative to a 16:9 screen.
static float SeenHeight(float fieldOfView) {
    auto const half = [](float degrees) { return std::tan(std::numbers::pi_v<float> / 360 * degrees); };
    return half(fieldOfView) / half(quivel::Global::NormalFieldOfView);
}
static float SeenHeight(const ShownBattle& battle) {
    auto const& camera = battle.Scene.BattleCamera;
    return camera ? SeenHeight(camera->fieldOfView) : 1;
}
// How far away the cards are, relative to a 16:9 screen.
static float CardDistance(const ShownBattle& battle) {
    return std::min(SeenHeight(battle), SeenHeight(quivel::Global::WideFieldOfView));
}
// On a 16:9 screen, the distance is 1 with a rounding error.
static bool IsNarrow(const ShownBattle& battle) { return CardDistance(battle) > 1.01f; }
struct FreeWidth {  // in the hand's units, from the middle of the screen
    float left, right;
};
// The room between the leader on the left and the points on the right. The hand doesn't use all of it on wide screens.
static FreeWidth RoomForHand(const ShownBattle& battle) {
    // In units of the interface, of which at least 1138 x 640 are visible. leader, furthest: from the middle of the screen.
    static constexpr float leader = 284, points = 220, furthest = 440, leastHalf = 569, halfHeight = 320;
    auto const screen = engine::ScreenSize();
    float const half = std::max(leastHalf, halfHeight * screen.x / std::max(screen.y, 1.0f));
    float const unit = HalfScreen() * CardDistance(battle) / half;
    return {-leader * unit, std::min(half - points, furthest) * unit};
}
// Opens a raised hand as far as the leader and the points leave room. Many cards are smaller, so that the middle of each can
// be touched.
static void OpenRaisedHand(HandSlot& slot, const HandTRSCalculator& places, int count, FreeWidth room) {
    static constexpr float halfWithGap = 104, most = 1.2f;
    if (count < 2) return;
    // At this size, neighbours are half a card apart. The outer halves of the first and the last card are added.
    float const largest = (room.right - room.left) / (halfWithGap * float(count + 1));
    slot.Scale = Vec3(std::min(slot.Scale.x, largest));
    float const halfCard = halfWithGap * slot.Scale.x;
    auto const at = [&](int index) { return places.CalcTRS(HandState::Focus, count, index).Position.x; };
    float const first = at(0), last = at(count - 1), usualWidth = last - first, usualMiddle = (first + last) / 2;
    // Where the first and the last card may lie at most.
    float const hand = (HandControl::HAND_POS_PLAYER + HandControl::PLACE_PLAYER).x, left = room.left + halfCard - hand,
                right = room.right - halfCard - hand;
    float const width = std::min(most * usualWidth, right - left);
    float const middle = std::min(std::max(usualMiddle, left + width / 2), right - width / 2);
    slot.Position.x = middle + (slot.Position.x - usualMiddle) * width / usualWidth;
}
// How far a hand moves down to stay at the lower edge of screens that show more below the table.
static float DropToEdge(const engine::GameObject& hand, const ShownBattle& battle) {
    float const seen = SeenHeight(battle), distance = CardDistance(battle);
    float drop = 560 * (distance - 1);
    if (seen <= distance) return drop;
    auto const& camera = *battle.Scene.BattleCamera;
    auto const screen = engine::ScreenSize();
    auto const heightAt = [&](float y) {  // of a place on the screen, in the hand's plane
        auto const ray = camera.ScreenPointToRay({screen.x / 2, y});
        float const far = (hand.Position().z - ray.origin.z) / ray.direction.z;
        return hand.InverseTransformPoint(ray.origin + ray.direction * far).y;
    };
    drop += heightAt(screen.y / 2 * (1 - distance / seen)) - heightAt(0);
    return drop;
}
HandControl::Slot HandControl::GetSlot(int index, int count) {
    CameraAtRest const rest(battle_._battleCamera.get());
    if (!isPlayer_) return IsHeldByLeader() ? HeldByLeader(index, count) : OpenForSpectators(index, count);
    if (battle_._battleCamera) _TRSCalculator.cameraRotX = battle_._battleCamera->BattleCameraRot.x;
    auto slot = _TRSCalculator.CalcTRS(_handState, count, index);
    if (IsAtRest()) {
        LayAtRest(slot, index, count);
    } else {
        static constexpr float flat = 64, middleOfFan = 70;     // the followers' numbers stay free above these
        float const wholeCards = IsNarrow(battle_) ? 122 : 90;  // above the lower edge of the screen
        slot.Position.y = std::min(slot.Position.y, _TRSCalculator.isFlat ? flat : middleOfFan);
        slot.Position.y += wholeCards - DropToEdge(*HandTransform, battle_);
        OpenRaisedHand(slot, _TRSCalculator, count, RoomForHand(battle_));
    }
    return slot;
}
void HandControl::LayAtRest(Slot& slot, int index, int count) const {
    static constexpr float arc = 7500, halfHeight = 0.66f;  // halfHeight: relative to the width
    static constexpr float middleOfScreen = 87, towardsPoints = 0.42f;
    float const foot = IsNarrow(battle_) ? 6 : 34;
    auto const [left, right] = RoomForHand(battle_);
    float const room = right - left;
    float const widest = 194 - 2.4f * float(std::min(count, 5));  // more cards make a higher fan
    // Fewer cards are shown larger and cover less of each other. The middle of each card can always be touched.
    float const apart = std::clamp(0.66f - 0.05f * float(count - 5), 0.56f, 0.66f);
    float const width = std::min(widest, room / (1 + apart * float(count - 1)));
    float const between = std::min(1.08f * width * float(count - 1), room - width);
    // A small hand lies closer to the leader than to the points.
    float const middle = middleOfScreen + left + 0.5f * (width + between) + towardsPoints * (room - width - between);
    float const at = count > 1 ? between * (float(index) / float(count - 1) - 0.5f) : 0;
    bool const isFlat = _TRSCalculator.isFlat;
    float const angle = isFlat ? 0 : at / arc, lastAngle = isFlat ? 0 : 0.5f * between / arc;
    // The lowest corners of the fan are those of its outer cards. They are visible, too.
    float const rise = arc * (std::cos(angle) - std::cos(lastAngle)) + 0.5f * width * std::sin(lastAngle);
    float const drop = DropToEdge(*HandTransform, battle_);
    slot.Position = {middle + (isFlat ? at : arc * std::sin(angle)), halfHeight * width - foot + rise - drop, 0};
    slot.Rotation = {_TRSCalculator.cameraRotX, -5, -angle * 180 / std::numbers::pi_v<float>};
    slot.Scale = Vec3(width / HandTRSCalculator::CARD_WIDTH);
}
static bool HasBrokenWord(const engine::Label& name) {
    return name.text.find(' ') == std::string::npos && name.ProcessedText().find('\n') != std::string::npos;
}
// All names in a hand have the same font size and width of letters. Only a name that is still too long is drawn narrower.
static constexpr int TITLE_SIZE = 20, LEAST_TITLE_SIZE = 15;
static void EvenTitles(const std::vector<engine::Label*>& names) {
    int size = TITLE_SIZE;
    for (auto* name : names) size = std::min(size, std::max(name->PrintedFontSize(), LEAST_TITLE_SIZE));
    for (auto* name : names) {
        name->fontSize = size;
        int const width = name->width;
        for (int percent = 95; percent >= 70 && (name->PrintedFontSize() < size || HasBrokenWord(*name));
             percent -= 5) {
            name->width = width * 100 / percent;
            name->gameObject().SetLocalScale({float(percent) / 100, 1, 1});
        }
    }
}
NamePlace HandControl::PlaceOfNames(const Views& laid) const {
    static constexpr float leastSpace = 105, spaceForHead = 150;  // in the hand's units, and in the card's
    if (laid.size() < 2) return NamePlace::Head;
    float const apart = std::abs(slots_[1].Position.x - slots_[0].Position.x);
    if (apart / slots_[0].Scale.x > spaceForHead) return NamePlace::Head;
    return IsAtRest() && apart < leastSpace ? NamePlace::None : NamePlace::Foot;
}
static constexpr float WHOLE_CARD = 1000;  // more than any name needs
// Fits a name into the space before the next card. free: the width that the next card leaves visible
static void FitTitle(const BattleCardView& view, float free, NamePlace place) {
    // Names end `edge` from the card's middle. halfNextCard includes a gap.
    static constexpr float edge = 86, behindCost = -50, halfNextCard = 106, spaceForClass = 165;
    static constexpr float head = 100, foot = -60;
    auto const& parts = view.CardTemplate();
    parts.PlaceName(place);
    // The defense of a covered card is where the sign of its class would be.
    if (parts.ClassIcon) parts.ClassIcon->gameObject().SetActive(free > spaceForClass);
    if (!parts.NormalNameLabelTemp) return;
    bool const isAtHead = place == NamePlace::Head;
    float const left = isAtHead ? behindCost : -edge, right = std::clamp(free - halfNextCard, 0.0f, edge);
    auto& name = parts.NormalNameLabelTemp->gameObject();
    name.SetLocalScale(Vec3(1));
    name.SetLocalPosition({(left + right) / 2, isAtHead ? head : foot, 0});
    parts.NormalNameLabelTemp->fontSize = TITLE_SIZE;
    parts.NormalNameLabelTemp->width = int(right - left);
}
void HandControl::LayTitle(const BattleCardView& view) { FitTitle(view, WHOLE_CARD, NamePlace::Head); }
float HandControl::FreeWidth(int index, int count) {
    int const next = index + (isPlayer_ ? 1 : -1);  // the opponent's cards are counted from the right
    if (next < 0 || next >= count) return WHOLE_CARD;
    auto const slot = GetSlot(index, count);
    return (GetSlot(next, count).Position.x - slot.Position.x) / slot.Scale.x;
}
static bool HasPlace(const BattleCardView& view) {
    return view.GameObject && !view._hasCardEnteredPlayQueue && !view.isHiddenFromHandView;
}
void PlacePlate(const BattleCardView& view) {
    static constexpr Vec3 life(74, -107, 0);
    static constexpr float halfCard = 100, halfIcon = 24;
    auto* const plate = view.HandParam();
    if (!plate) return;
    plate->InitIconPos(HandParameter::GetCurrentIconLayout());
    auto const& side = view.Battle().SideView(view.IsPlayer());
    if (!side.IsReady()) return;
    auto& hand = side.HandView().GetHandControl();
    if (hand.IsHeldByLeader()) return;
    int index = -1, count = 0;
    for (auto const* each : side.HandView().Cards()) {
        if (!HasPlace(*each)) continue;
        if (each == &view) index = count;
        ++count;
    }
    if (index < 0 || count > HandControl::MAX_CARDS) return;
    Vec3 seen = life;
    seen.x = std::min(seen.x, hand.FreeWidth(index, count) - halfCard - halfIcon);
    Vec3 const origin(engine::Vec2(plate->gameObject().LocalPosition()), 0);
    plate->_attackIcon->SetLocalPosition(Vec3(-life.x, seen.y, 0) - origin);
    plate->_lifeIcon->SetLocalPosition(seen - origin);
}
HandControl::Views HandControl::RecalculateTRS(const Views& views) {
    Views laid;
    for (auto* view : views)
        if (HasPlace(*view) && laid.size() < slots_.size()) laid.push_back(view);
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
    // Each card leaves the left edge of the next one visible, because the cost is printed there. The opponent's cards
    // are counted from the right.
    bool const isFirstOnTop = !isPlayer_ && _TRSCalculator.IsOpenCard;
    int index = 0;
    std::vector<engine::Label*> names;
    auto const placeOfNames = PlaceOfNames(laid);
    for (auto* view : laid) {
        auto const& slot = slots_[std::size_t(index)];
        bool const isUnderFinger = isPlayer_ && view->Card().IsOnMove;
        if (!IsHeldByLeader() && !isUnderFinger) {
            view->SetSortingOrder(100 + (isFirstOnTop ? int(laid.size()) - 1 - index : index));
            FitTitle(*view, FreeWidth(index, int(laid.size())), placeOfNames);
            PlacePlate(*view);
            if (auto const& name = view->CardTemplate().NormalNameLabelTemp) names.push_back(name.Get());
        }
        ++index;
        if (isUnderFinger) continue;
        engine::tween::Stop(*view->GameObject);
        if (isPlayer_ ? isNewReplayMoveTurn : time <= 0)  // for 0 seconds, Move does the same
            Place(*view, slot);
        else
            Move(*view, slot, time);
        if (IsHeldByLeader()) LayBehindLeader(*view, index, time);
    }
    EvenTitles(names);
}
void HandControl::ChangeArrangeType(ArrangeType type, float time, const Views& views) {
    CreateHandCardTRSCalculator(type);
    RearrangeHand(time, views);
}
void HandControl::AttachCardView(BattleCardView& view) {
    if (view.GameObject) view.GameObject->SetParent(HandTransform.Get(), true);
}
}  // namespace battle
