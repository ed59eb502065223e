#include "battle/view/combat/motion_effects.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <limits>

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/standing_figure.h"
#include "battle/view/combat/bystanders.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/combat/free_figure.h"
#include "battle/view/combat/hidden_auras.h"
#include "battle/view/combat/leap.h"
#include "battle/view/effects/effect_playback.h"
#include "battle/view/moves/in_play_view.h"
#include "battle/view/sides/battle_player_view.h"
#include "engine/core/random.h"
#include "engine/core/world.h"
#include "engine/render/camera.h"
#include "engine/tween/tween.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/sound/sound_mgr.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using engine::Ease, engine::GameObject, engine::Ref, engine::Vec2, engine::Vec3;
namespace tween = engine::tween;
static constexpr float tableUnit = EffectPlay::TableUnit;

// ---- landing
Vfx FallToGroundVfx(GameObject& card) {
    if (BattleManagerBase::IsRecovering()) return {};
    return InstantVfx::Create([card = Ref(card)] {
        if (!card) return;
        tween::MoveTo(
            *card, {.vector = {engine::Keep, engine::Keep, 0}, .time = 0.5f, .ease = Ease::OutBounce, .isLocal = true});
        tween::Stop(*card, engine::TweenKind::Rotate);
        float const x = 40 * engine::RandomUnit() - 20, y = 40 * engine::RandomUnit() - 20;
        tween::RotateTo(*card, {.vector = {x, y, 0}, .time = 0.2f, .ease = Ease::InQuad, .isLocal = true});
        tween::RotateTo(*card,
                        {.vector = Vec3(0), .time = 0.5f, .delay = 0.2f, .ease = Ease::OutElastic, .isLocal = true});
    });
}

// ---- attacks: cards are thrown forward and back
static constexpr int BELOW_SHADE = 95, ABOVE_SHADE = 123, ABOVE_HANDS = 125;  // sorting orders
static int IndexInRow(const BattleCardView& view) {
    return view.Battle().SideView(view.IsPlayer()).InPlayView().GetViewIndex(view);
}
struct ThrownCard : engine::Component {
    void Begin(BattleCardView& view, const Throw& way) {
        float const stays = row_ ? way_.there + way_.stay - age_ : 0;  // seconds until it returns
        // The card's own attack isn't interrupted by a weaker movement. A card that is hit strikes back from its place.
        bool const isWeaker = std::abs(way_.up - outside_.y) > std::abs(way.up),
                   strikesBack = way_.shakes > 0 && way.grows > 0, isHit = way.shakes > 0;
        if (stays > 0 && (isWeaker || strikesBack)) return;
        bool const staysInRow = way.aside == 0 && way.up == 0 && way.grows == 0;
        // Anything but a hit begins a new fight, maybe before the card is back from the last one.
        if (!row_ || !isHit) order_ = way.order.value_or(staysInRow ? ABOVE_SHADE : ABOVE_HANDS);
        if (isHit) order_ = std::max(order_, ABOVE_SHADE);  // its numbers change
        view_ = view, row_ = *gameObject().Parent();
        auras_.Hide([&](const GameObject& wrap) { return &wrap == &view.CardWrapObject(); });
        if (way.grows > 0) auras_.HideInRows(view.Battle());
        way_ = way, from_ = now_, age_ = 0;
        if (!isHit || stays <= 0) outside_ = isHit || way.grows > 0 ? Vec2(0) : Vec2(way.aside, way.up);
        LetHeadBeTouched(outside_ == Vec2(0));
        if (outside_ == Vec2(0) || !isHit) return;
        way_.aside += outside_.x, way_.up += outside_.y;
        way_.stay = std::max(way_.stay, stays - way_.there);
    }
    void Update() override {
        if (!row_) return;
        age_ += engine::World::Get().clock().deltaTime;
        float const there = std::min(age_ / way_.there, 1.0f);
        float const back = std::clamp((age_ - way_.there - way_.stay) / way_.back, 0.0f, 1.0f);
        Vec3 const farthest(way_.aside, way_.up, way_.degrees);
        // below 0 at first, because an attacker draws back before it strikes
        float const far = way_.grows > 0 ? there * there * (3.2f * there - 2.2f) : there * there;
        if (back == 1 || !IsInRow()) return End();
        view_->SetSortingOrder(order_);  // the row may have been laid out again
        float const stays = 1 - back * back * (3 - 2 * back);
        float const shaken = way_.shakes * std::sin(age_ * 55) * stays * stays;
        Show((from_ + (farthest - from_) * far) * stays + Vec3(0, 0, shaken));
        Grow(1 + way_.grows * there * stays);
    }
    void LateUpdate() override {  // touches must find the card at its place in the row, wherever it is drawn
        if (!row_ || !view_) return;
        auto& touched = view_->CardTemplate().Collider->gameObject();
        touched.SetPosition(row_->TransformPoint({gameObject().LocalPosition().x, 0, 0}));
        touched.SetRotation(row_->Rotation());
    }
    void OnDisable() override { End(); }

private:
    bool IsInRow() const {  // otherwise something else moves the card now
        return row_ && gameObject().Parent() == row_.Get() && view_ && view_->GetForm() == BattleCardView::Form::InPlay;
    }
    // Height and tilt are set on the card, but x on the wrapped object, because the row controls the card's x.
    void Show(Vec3 now) {
        now_ = now;
        gameObject().SetLocalPosition({gameObject().LocalPosition().x, now.y, 0});
        gameObject().SetLocalEuler({0, 0, now.z});
        ShowAside(now.x);
    }
    void ShowAside(float x) {
        auto& wrap = view_->CardWrapObject();
        wrap.SetLocalPosition({x, wrap.LocalPosition().y, wrap.LocalPosition().z});
    }
    void LetHeadBeTouched(bool isInRow) {
        auto const& parts = view_->CardTemplate();
        for (auto const& figure : {parts.FigureField, parts.FigureEvolve})
            if (figure) figure->SetHeadTouchable(isInRow);
    }
    void Grow(float size) { view_->CardWrapObject().SetLocalScale(Vec3(size * view_->SizeInForm())); }
    void End() {
        auras_.Show();
        if (row_ && view_ && view_->GameObject) {
            Grow(1);
            LetHeadBeTouched(true);
            if (IsInRow()) {
                Show(Vec3(0));
                view_->SetSortingOrder(InPlayCardControl::OrderOf(std::max(IndexInRow(*view_), 0), view_->IsPlayer()));
            } else {
                ShowAside(0);
            }
            auto& touched = view_->CardTemplate().Collider->gameObject();
            touched.SetLocalPosition(Vec3(0));
            touched.SetLocalRotation({1, 0, 0, 0});
        }
        row_ = {};
        now_ = Vec3(0);
    }
    Ref<BattleCardView> view_;
    Ref<GameObject> row_;  // none: the card isn't moving
    HiddenAuras auras_;
    Throw way_{};
    Vec3 from_{0}, now_{0};  // aside, up, degrees
    Vec2 outside_{0};        // where it stands outside its row. A hit only shakes it there
    float age_ = 0;
    int order_ = 0;
};
void ThrowCard(BattleCardView& view, const Throw& way) {
    if (IndexInRow(view) >= 0 && !view.isHiddenFromInPlayView && view.GetForm() == BattleCardView::Form::InPlay)
        view.GameObject->NeedComponent<ThrownCard>().Begin(view, way);
}
// Where an attacker touches its target. A leaping figure stands beside a follower, and a whole card meets its edge. A
// leader is hit at the edge of the portrait, so that face, life and damage stay visible.
Vec3 ContactWith(const BattleCardView& view) {
    static constexpr float besideFigure = 124;
    if (view.Card().IsClass()) return view.IsPlayer() ? Vec3(40, 150, 0) : Vec3(-130, -40, 0);
    if (int const side = SideOfRival(view)) return {besideFigure * float(side), 50, 0};
    return view.IsPlayer() ? Vec3(0, 82, 0) : Vec3(-20, -78, 0);
}
// How far a whole card moves to its target. It stops in front of a leader. From below, it covers a follower's foot, but
// not the defense on the right. From above, it stops before the face.
static Vec3 WayTo(const BattleCardView& target, Vec3 way) {
    static constexpr float fromBelow = 226, fromAbove = 250, nearestToLeader = 155, aside = 52;
    if (!target.Card().IsClass()) return {way.x - aside, way.y + (way.y > 0 ? -fromBelow : fromAbove), 0};
    way += ContactWith(target);
    return way * std::max(1 - nearestToLeader / std::max(std::hypot(way.x, way.y), 1.0f), 0.0f);
}
static float SizeOnTable(const BattleCardView& view) { return std::max(view.GameObject->LossyScale().y, 0.01f); }
// A follower that is attacked comes forward, so that its figure is in the middle of the screen. Returns how far.
static Vec3 StepOut(const BattleCardView& target) {
    static constexpr float fromOwnRow = 110, fromOpponentsRow = 540;
    static constexpr float towardsMiddle = 0.6f;  // part of the way
    static constexpr float roomAtLeft = 190;      // from there, the player's figures strike
    if (IndexInRow(target) < 0) return Vec3(0);
    float const aside = -towardsMiddle * target.GameObject->Position().x;
    return target.IsPlayer() ? Vec3(aside, -fromOwnRow, 0) : Vec3(aside + roomAtLeft, -fromOpponentsRow, 0);
}
// Returns where it stands when it is struck.
static Vec3 PlaceOfFight(const BattleCardView& target) {
    auto const& wrap = target.CardWrapObject();
    if (IndexInRow(target) < 0) return wrap.Position();
    auto const& card = *target.GameObject;
    Vec3 const inRow = card.Parent()->TransformPoint({card.LocalPosition().x, 0, 0}),
               now = card.TransformPoint({wrap.LocalPosition().x, 0, 0});  // an earlier fight may have moved it
    return wrap.Position() + inRow - now + StepOut(target);
}
static constexpr float contactTime = 0.4f, returnTime = 0.3f;
// Seconds until the blow lands. Its effects begin one after the other, each in a new frame, so on a slow machine the fighters
// must wait for them.
static float StrikeTime() {
    static constexpr float usual = 0.4f, frames = 10, usualFrame = 1 / 60.0f;
    return usual + frames * std::max(engine::World::Get().clock().smoothDeltaTime - usualFrame, 0.0f);
}
// Where and how a figure strikes, from the attacker's card, in units of the table.
struct Blow {
    Vec3 place;     // of the figure's middle
    float side;     // where it strikes from: -1 for left, 1 for right
    float degrees;  // how far it leans towards its target
    float grows;    // by this factor
    Vec3 back;      // where the figure ends, away from its target
};
// The player's figures strike from the left, the opponent's from the right, unless the button that ends the turn is there.
static float SideOfBlow(const BattleCardView& target) {
    static constexpr float middle = 40;
    return target.IsPlayer() && PlaceOfFight(target).x < middle ? 1 : -1;
}
// How far the screen's edges are from a card, at the left or right and above.
static Vec2 RoomAround(const BattleCardView& view, float side) {
    auto const& camera = *view.Battle().Scene.BattleCamera;
    Vec3 const middle = PlaceOfFight(view), at = camera.WorldToScreenPoint(middle);
    Vec3 const corner =
        camera.ScreenToWorldPoint({side < 0 ? 0 : engine::ScreenSize().x, engine::ScreenSize().y, at.z});
    return {std::abs(corner.x - middle.x), corner.y - middle.y};
}
// The figure bends over its target from the side, and is as large as the screen allows. extent: its usual size
static Blow BlowOn(const BattleCardView& target, Vec3 apart, Vec2 extent) {
    static constexpr float mostGrowth = 2.1f, curtain = 40;  // curtain: stays free at the screen's edge
    // How far the figure's edge is from the target's middle: beside the opponent's leader, beside the player's, and as a
    // part of a follower's width.
    static constexpr float besideFace = 120, besideNumber = 200, partOfFigure = 0.38f;
    // The middle of the target's figure above that of its card, and how much higher a figure is that strikes it
    static constexpr float ofFollower = 380, ofLeader = 50, higher = 30;
    // Room around the target's middle: above the player's side and above the opponent's row, and below these
    static constexpr float aboveOwn = 460, aboveRow = 620, belowOwn = 130, belowRow = 250, belowLeader = 330;
    bool const isLong = extent.x > extent.y, isLeader = target.Card().IsClass();
    bool const isHigh = isLeader && !target.IsPlayer();  // nobody can stand above the opponent's leader
    float const side = SideOfBlow(target), degrees = isHigh ? -9 : isLong ? 3 : 12;
    float const c = std::cos(glm::radians(degrees)), s = std::sin(glm::radians(degrees));
    // half of the width and height of the bent figure, as if it were an ellipse
    Vec2 half = 0.5f * Vec2(std::hypot(extent.y * s, extent.x * c), std::hypot(extent.y * c, extent.x * s));
    Vec2 const room = RoomAround(target, side);
    float const above = std::min(room.y - curtain, target.IsPlayer() ? aboveOwn
                                                   : isLeader        ? room.y
                                                                     : aboveRow),
                below = target.IsPlayer() ? belowOwn
                        : isLeader        ? belowLeader
                                          : belowRow;
    auto const* const hit = target.FigureInPlay();
    float const beside = isLeader ? (target.IsPlayer() ? besideNumber : besideFace)
                         : hit    ? partOfFigure * hit->Extent().x * SwellingOfHit(target, true).x
                                  : 0;
    float const grows =
        std::clamp(std::min((above + below) / half.y, (room.x - beside - curtain) / half.x) / 2, 1.0f, mostGrowth);
    half *= grows;
    float const height = std::clamp((isLeader ? ofLeader : ofFollower) + 0.5f * extent.x * grows * s + higher,
                                    half.y - below, std::max(half.y - below, above - half.y));
    Vec3 const place = apart + Vec3(side * (half.x + beside), height, 0);
    return {place, side, degrees, grows, place + Vec3(side * half.x, 0, 0)};
}
// Returns which place in a card's row players see at a place of the screen.
static float PlaceInRow(const BattleCardView& view, Vec2 onScreen) {
    auto const& camera = *view.Battle().Scene.BattleCamera;
    float const depth = camera.WorldToScreenPoint(view.GameObject->Position()).z;
    return view.GameObject->Parent()->InverseTransformPoint(camera.ScreenToWorldPoint({onScreen, depth})).x;
}
// Leaders are further away than the rows. Returns where in a card's row something seems to be.
static float SeenInRow(const BattleCardView& view, Vec3 place) {
    return PlaceInRow(view, view.Battle().Scene.BattleCamera->WorldToScreenPoint(place));
}
static float LeftOfScreen(const BattleCardView& view) {
    return PlaceInRow(view, {0, view.Battle().Scene.BattleCamera->WorldToScreenPoint(view.GameObject->Position()).y});
}
static void Startle(BattleCardView& view, float aside) {
    static constexpr float leans = 5;
    ThrowCard(view, {.aside = aside,
                     .degrees = aside > 0 ? -leans : leans,
                     .there = StrikeTime(),
                     .stay = contactTime,
                     .back = returnTime,
                     .order = InPlayCardControl::OrderOf(IndexInRow(view), view.IsPlayer())});
    if (auto* const figure = view.FigureInPlay()) figure->Hop(StrikeTime() / 2);
}
// The followers beside a target are frightened and jump aside, so that the attacker hides nobody. Where the opponent's
// row would reach the deck, the outermost flees from the stage. side: where the attacker is
static void JumpAside(const BattleCardView& target, float side, Vec3 backOfAttacker) {
    static constexpr float halfStand = 60, narrowest = 186;    // narrowest: distance between two followers
    static constexpr float startles = 60;                      // how far the others jump
    static constexpr float deck = -660, rightEdge = 510;       // places in the row
    static constexpr float leadersPanel = 430, closest = 170;  // where the last one beside that panel is; as narrowest
    auto const placeOf = [](const BattleCardView* view) { return view->GameObject->LocalPosition().x; };
    bool const isInFront = target.IsPlayer() && target.Card().IsUnit();  // the fight is behind their numbers
    std::vector<BattleCardView*> behindAttacker, others;
    float back = 0;
    for (auto* view : target.Battle().SideView(target.IsPlayer()).InPlayView().Cards()) {
        if (view == &target || !view->GameObject) continue;
        back = SeenInRow(*view, backOfAttacker);
        bool const isBehind = side * (placeOf(view) - SeenInRow(*view, PlaceOfFight(target))) > 0;
        (isBehind && !isInFront ? behindAttacker : others).push_back(view);
    }
    // The opponent's row ends before the panel of their leader.
    std::ranges::sort(others, std::greater(), placeOf);
    float free = target.IsPlayer() ? std::numeric_limits<float>::max() : leadersPanel;
    for (auto* view : others) {
        float const at = placeOf(view), goal = std::min(at - side * startles, std::max(at, free));
        Startle(*view, goal - at);
        free = goal - closest;
    }
    std::ranges::sort(behindAttacker, {}, [&](auto* view) { return side * placeOf(view); });
    for (std::size_t i = 0; i < behindAttacker.size(); ++i) {
        auto& view = *behindAttacker[i];
        float const at = placeOf(&view), free = back + side * (halfStand + narrowest * float(i)),
                    last = rightEdge - narrowest * float(behindAttacker.size() - 1 - i);
        bool const flees = side < 0 && free < deck && !target.IsPlayer();
        float const goal = flees      ? LeftOfScreen(view) - narrowest
                           : side > 0 ? std::min(std::max(free, at), last)
                                      : std::min(free, at);
        Startle(view, goal - at);
    }
}
// The attacker's figure leaps at its target. Its stand stays in its place, where its numbers can be read. Returns false
// if it has no figure.
static bool LeapAt(BattleCardView& attacker, BattleCardView& target, Vec3 apart) {
    auto* const figure = attacker.FigureInPlay();
    if (!figure) return false;
    float const size = SizeOnTable(attacker);
    Blow const blow = BlowOn(target, apart, ExtentOfBlow(attacker) * (attacker.SizeInForm() * size));
    figure->LookTo(apart.x > blow.place.x);
    if (!LeapOut(
            attacker, target,
            {.place = attacker.GameObject->InverseTransformPoint(attacker.CardWrapObject().Position() + blow.place),
             .side = blow.side,
             .degrees = blow.degrees,
             .grows = blow.grows,
             .there = StrikeTime(),
             .stay = contactTime,
             .back = returnTime,
             .order = target.Card().IsClass() ? ABOVE_HANDS + 1 : AboveLeadersLife}))
        return false;
    JumpAside(target, apart.x > blow.place.x ? -1.0f : 1.0f, attacker.CardWrapObject().Position() + blow.back);
    // Its stand stays in the row, in the shade until its numbers change.
    ThrowCard(attacker, {.degrees = 0,
                         .there = StrikeTime(),
                         .stay = contactTime,
                         .back = returnTime,
                         .order = InPlayCardControl::OrderOf(IndexInRow(attacker), attacker.IsPlayer())});
    return true;
}
// Moves the whole card of an attacker without a figure. It is tilted, so that the nearer edge comes first.
static void Lunge(BattleCardView& attacker, const BattleCardView& target, Vec3 apart) {
    static constexpr float degrees = 8;
    Vec3 const way = WayTo(target, apart) / SizeOnTable(attacker);
    float const up = apart.y > 0 ? 1.0f : -1.0f,
                aside = std::abs(apart.x) > 30 ? apart.x : -attacker.CardWrapObject().Position().x;
    ThrowCard(attacker, {.aside = way.x,
                         .up = way.y,
                         .degrees = degrees * up * (aside > 0 ? -1.0f : 1.0f),
                         .there = StrikeTime(),
                         .stay = contactTime,
                         .back = returnTime,
                         .grows = 0.26f,
                         .order = target.Card().IsClass() ? ABOVE_HANDS : AboveLeadersLife});
}
// Draws a leader above the shade, or below it, as usual. The life is usually above everything, and only the shade of a fight
// may cover it.
static void LiftLeader(const ShownBattle& battle, bool isPlayer, bool isAbove, bool isLifeDark = false) {
    static constexpr int usualLife = AboveLeadersLife - 1, darkLife = BELOW_SHADE;
    auto* const leader = battle.FindCardView(battle.SideView(isPlayer).Side().Class());
    if (!leader || !leader->GameObject) return;
    leader->SetSortingOrder(isAbove ? ABOVE_SHADE : 0);
    auto const& life = leader->CardTemplate().LifeIconRoot;
    auto* const panel = life ? life->GetComponent<engine::Panel>() : nullptr;
    if (panel && (panel->depth == usualLife || panel->depth == darkLife))  // otherwise an evolution has raised it
        panel->depth = isLifeDark ? darkLife : usualLife;
}
GameObject* ShadeBehindFighters(const ShownBattle& battle) {
    auto const& table = battle.Scene.BtlContainer;
    return table ? table->Find("ShadeBehindFighters") : nullptr;
}
float ShadeOfFight(const ShownBattle& battle) {
    auto const* const shade = ShadeBehindFighters(battle);
    return shade ? shade->GetComponent<engine::Panel>()->alpha : 0;
}
bool IsFightShown(const ShownBattle& battle) { return ShadeOfFight(battle) > 0.5f; }
Vfx WaitOutsideFightsVfx(const ShownBattle& battle, float seconds) {
    return WaitEventVfx::Create([&battle, left = seconds]() mutable {
        return (left -= engine::World::Get().clock().deltaTime * (1 - ShadeOfFight(battle))) <= 0;
    });
}
// Darkens the stage, and lets everybody on it fade away except the two who fight and a leader who is hit.
static void DimAround(const BattleCardView& attacker, BattleCardView& target, Vec3 stepsOut) {
    auto& battle = target.Battle();
    auto* const shade = ShadeBehindFighters(battle);
    if (!shade) return;
    FadeBystanders(*shade, attacker, target);
    tween::Stop(*shade);
    tween::AlphaTo(*shade, {.to = 1, .time = StrikeTime() / 2, .ease = Ease::Linear});
    tween::AlphaTo(
        *shade, {.to = 0, .time = 0.25f, .delay = StrikeTime() + contactTime, .ease = Ease::Linear, .onComplete = [] {
                     auto const* const battle = ShownBattle::GetIns();
                     if (battle) LiftLeader(*battle, true, false), LiftLeader(*battle, false, false);
                 }});
    for (bool isPlayer : {true, false}) {
        bool const isHit = target.Card().IsClass() && target.IsPlayer() == isPlayer;
        LiftLeader(battle, isPlayer, isHit, !isHit);
    }
    stepsOut /= SizeOnTable(target);
    static constexpr float waits = 0.12f;  // seconds until it is struck
    ThrowCard(target, {.aside = stepsOut.x,
                       .up = stepsOut.y,
                       .degrees = 0,
                       .there = StrikeTime() - waits,
                       .stay = contactTime + waits,
                       .back = returnTime,
                       .order = ABOVE_SHADE + 1});
}

// ---- the attack's effect
struct AttackEffect {
    std::string path, se;
    quivel::EffectEngineType engineType;
    quivel::EffectMoveType moveType;
    float time;
};
static AttackEffect EffectOf(const BattleCardBase& attacker) {
    using Prefs = quivel::PlayerPrefsWrapper;
    auto const& own = attacker.BaseParameter->AtkEffectParameter;
    bool const isEvolved = attacker.IsEvolution;
    if (Prefs::GetBool(Prefs::SHOW_BATTLE_EFFECT) || own.GetEffectPath(isEvolved).empty())  // the common effect
        return {"btl_common_attack_1", "se_btl_common_attack_1", quivel::EffectEngineType::SHURIKEN,
                quivel::EffectMoveType::DIRECT, 0.1f};
    return {std::string(own.GetEffectPath(isEvolved)), std::string(own.GetSe(isEvolved)),
            own.GetEffectEnginType(isEvolved), own.GetMoveType(isEvolved), own.GetTime(isEvolved)};
}
static EffectPlay::Position WrapPosition(BattleCardView& view) {
    return [view = Ref(view)] {
        return view && view->GameObject ? view->CardWrapObject().Position() + FigureFromStand(*view) : Vec3(0);
    };
}
// The flash must end before the target hits back. At that moment, Knockback (hit_effects.cpp) stores the attacker's
// colours, which it restores later.
static void PlayAttackColorFlash(const BattleCardView& view) {
    for (auto const* figure : view.CardWrapObject().GetComponentsInChildren<StandingFigure>()) {
        auto& object = figure->Figure().gameObject();
        tween::ColorTo(object, {.color = {1, 0.92f, 0.8f}, .time = 0});  // tweens only store one colour for each object
        tween::ColorTo(object, {.color = {}, .time = 0.2f, .delay = 0.1f});
    }
}
static void TurnAround(BattleCardView& view) {
    static constexpr float ROTATION_TIME = 0.5f, ROTATION_DELAY = 0.1f;
    auto& wrap = view.CardWrapObject();
    tween::Stop(wrap, engine::TweenKind::Rotate);
    Vec3 const now = wrap.LocalEuler();
    wrap.SetLocalEuler({now.x, 0, now.z});
    tween::RotateBy(wrap, {.vector = {0, 360, 0}, .time = ROTATION_TIME, .delay = ROTATION_DELAY});
}
Vfx AttackVfx(BattleCardView& attacker, BattleCardView& target) {
    if (BattleManagerBase::IsRecovering()) return {};
    Sequence all = CardStep(attacker, [target = Ref(target)](BattleCardView& card, auto&) {
        StartAtCard(quivel::EffectType::CMN_CARD_ATTACK_1, card);
        if (!target || !target->GameObject) return TurnAround(card);
        // A card that strikes back does so from its place, because the attacker's figure stands beside it. It is hit at the
        // same time, so it neither flashes nor turns around, which would only show its edge. The shade doesn't begin anew,
        // or it would outlast the fight and cover the card that is back in its row.
        if (IsLeaping(*target)) return;
        PlayAttackColorFlash(card);
        Vec3 const apart = PlaceOfFight(*target) - card.CardWrapObject().Position();
        DimAround(card, *target, StepOut(*target));
        if (!LeapAt(card, *target, apart)) Lunge(card, *target, apart);
        TurnAround(card);
    });
    auto& battle = attacker.Battle();
    auto const effect = EffectOf(attacker.Card());
    auto const play = [&battle, start = WrapPosition(attacker), end = WrapPosition(target), effect,
                       isPlayer = attacker.IsPlayer(),
                       isTargetOfPlayer = target.IsPlayer()](quivel::EffectBattle* made) {
        return MakeVfx<SkillEffectBattleVfx>(EffectPlay{.Effect = made,
                                                        .ResourceMgr = battle.BattleResourceMgr.get(),
                                                        .StartPosition = [at = start()] { return at; },
                                                        .GetTargetPosition = end,
                                                        .AnimationTime = effect.time,
                                                        .IsPlayer = isPlayer,
                                                        .MoveType = effect.moveType,
                                                        .IsTargetOfPlayer = isTargetOfPlayer});
    };
    all.Add(
        MakeVfx<BattleEffectPlaybackVfx>(*battle.BattleResourceMgr, effect.path, effect.engineType, effect.se, play));
    return all;
}

// ---- under the finger
void CardMove(BattleCardView& view, Vec3 position) {
    static constexpr float mostDegrees = 15, byUnit = 100;
    auto& object = *view.GameObject;
    Vec3 const way = (position - object.Position()) / tableUnit;
    auto const tilt = [](float part) { return std::clamp(part * byUnit, -mostDegrees, mostDegrees); };
    object.SetRotation(engine::FromEuler({tilt(way.y), tilt(-way.x), 0}));
    object.SetPosition(object.Position() + (position - object.Position()) * 0.5f);
    auto const& sparks = view.Battle().PlayerView().CardMoveEffect;
    if (!sparks) return;
    Vec3 const slid = (position - sparks->Position()) / tableUnit;
    sparks->SetPosition(position + Vec3(0, 0, 0.025f * tableUnit));
    ShownBattle::Sound().SetCueControl(quivel::SeType::SYS_DRAG_SLIDE, "Speed",
                                       std::min(1.0f, 10 * std::hypot(slid.x, slid.y)));
}
}  // namespace battle
