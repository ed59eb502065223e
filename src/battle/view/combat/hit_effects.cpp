#include "battle/view/combat/hit_effects.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <limits>

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/cards/standing_figure.h"
#include "battle/view/combat/bystanders.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/combat/free_figure.h"
#include "battle/view/combat/hit_sun.h"
#include "battle/view/combat/leap.h"
#include "battle/view/combat/motion_effects.h"
#include "battle/view/combat/struck_figure.h"
#include "battle/view/effects/effect_playback.h"
#include "battle/view/leaders/leader_character.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/moves/in_play_view.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/table/edge_of_screen.h"
#include "battle/view/table/field.h"
#include "battle/view/table/field_camera.h"
#include "engine/core/random.h"
#include "engine/core/world.h"
#include "engine/render/particles.h"
#include "engine/ui/widget.h"
#include "game/effects/effect.h"
#include "game/effects/effect_mgr.h"
#include "game/effects/motion_utils.h"
#include "game/player/side_leader.h"

namespace battle {
namespace {
using engine::GameObject, engine::Ref, engine::Vec2, engine::Vec3;
constexpr float unit = EffectPlay::TableUnit;
float FrameSeconds() { return engine::World::Get().clock().deltaTime; }

// ---- the number: one child object for each digit, from the right. Damage also has a paper star behind its digits.
struct ShownNumber : engine::Component {
    static constexpr float DAMAGE_ANIMATION_LENGTH = 2.5f, DAMAGE_TEXT_MARGIN = 0.26f;
    static constexpr int MAX_VALUE = 9999, ABOVE_HITS = 40;
    // Without a fight, numbers on cards are smaller, so that they don't cover the neighbours.
    static float SizeOnCard(const BattleCardView& view) { return IsInFight(view) ? 1.1f : 0.9f; }
    static float HalfStar(const BattleCardView& view) { return 66 * SizeOnCard(view); }  // half of its width
    Ref<BattleCardView> Leader, Follower;                                                // who was hit

    // The part of a follower's figure between two heights, from its stand, after it has swollen.
    static Corners PartOfFigure(const BattleCardView& view, Vec2 heights, Vec2 swelling) {
        Vec2 const from = view.CardWrapObject().Position() + FigureFromStand(view);
        auto const part = FigureBetween(view, from.y + heights).value_or(Corners{from, from});
        return {(part.low - from) * swelling, (part.high - from) * swelling};
    }
    // Away from the attacker, or else from the middle of the row.
    static Vec3 BesideFigure(const BattleCardView& view, Vec2 swelling) {
        static constexpr float least = 104, most = 250, covers = 14;
        float const halfStar = HalfStar(view), up = view.IsPlayer() ? 58 : 70;
        int const rival = SideOfRival(view);
        bool const isAtRight =
            rival != 0 ? rival < 0 : view.CardWrapObject().Position().x + FigureFromStand(view).x > 1;
        auto const body = PartOfFigure(view, {up - halfStar, up + halfStar}, swelling);
        float const aside = std::clamp((isAtRight ? body.high.x : -body.low.x) + halfStar - covers, least, most);
        return {isAtRight ? aside : -aside, up, 0};
    }
    static Vec3 StandInRow(const BattleCardView& view) {
        auto const& card = *view.GameObject;
        return card.Parent()->TransformPoint({card.LocalPosition().x, 0, 0});
    }
    // In the row, it would rather lie on the figure than on a neighbour, who would seem to be hit.
    static Vec3 PlaceInRow(const BattleCardView& view) {
        Vec3 place = BesideFigure(view, SwellingOfHit(view, false));
        float const stand = StandInRow(view).x;
        for (auto const* other : view.Battle().SideView(view.IsPlayer()).InPlayView().Cards()) {
            float const apart = other->GameObject ? StandInRow(*other).x - stand : 0;
            if (apart * place.x > 0 && std::abs(apart) < 2 * std::abs(place.x)) place.x = apart / 2;
        }
        return place;
    }
    // The number moves with its follower. It would rather lie on the figure than be cut off, or lie on what is at the right
    // edge of the screen: the button that ends the turn, or the opponent's life. Fights hide both. inFight: from 0 to 1
    static Vec3 InsideScreen(const BattleCardView& view, Vec3 place, float inFight, float size) {
        static constexpr float rises = 36;  // its pictures move up while they are shown
        float const taken = (1 - inFight) * (view.IsPlayer() ? 196 : 280);
        auto const& camera = *view.Battle().Scene.BattleCamera;
        float const halfStar = HalfStar(view) * size;
        Vec3 const half(halfStar, halfStar, 0);
        Vec2 const low(camera.WorldToScreenPoint(place - half)), high(camera.WorldToScreenPoint(place + half));
        Vec2 const pixels =
            glm::clamp(Vec2(0), -low, engine::ScreenSize() - Vec2(taken, rises) * PixelsOfUnit() - high);
        return place + Vec3(pixels * 2.0f * halfStar / (high - low), 0);
    }
    void Show(int value, int order) {
        int left = std::min(int(std::abs(std::int64_t(value))), MAX_VALUE);
        int const digits = quivel::MotionUtils::GetDigit(left);
        int const starOrder = ABOVE_HITS + 2 * order, digitOrder = starOrder + 1;
        int place = 0;
        for (auto* child : gameObject().Children()) {
            auto* const picture = child->GetComponent<engine::ParticleSystem>();
            if (!picture) continue;
            if (child->name == "ef_wound") {
                LayPicture(*picture, 0, starOrder);
                continue;
            }
            LayPicture(*picture, (float(digits - 1) * 0.5f - float(place)) * DAMAGE_TEXT_MARGIN, digitOrder);
            picture->startFrame = left % 10;
            left /= 10;
            child->SetActive(place++ < digits);
        }
        gameObject().SetActive(true);
    }
    void Update() override {
        if ((age_ += FrameSeconds()) >= DAMAGE_ANIMATION_LENGTH) return gameObject().Destroy();
        if (Follower) StayOnCard();
        if (!Leader || !Leader->GameObject) return;
        Vec3 at = gameObject().Position();
        at.y = Leader->CardWrapObject().Position().y + unit * (Leader->IsPlayer() ? 0.4f : -0.3f);
        gameObject().SetPosition(at);
    }

    // The number moves with the figure, back to the row. A card that leaves the row does so without its number.
    void StayOnCard() {
        static constexpr float shakes = 100;   // a blow moves a figure less if it stands in its row
        static constexpr float floats = 0.2f;  // part of the way at which it is back, but still floats above the table
        if (!Follower->GameObject || Follower->GetForm() != BattleCardView::Form::InPlay) return;
        Vec3 const card = Follower->CardWrapObject().Position(), figure = card + FigureFromStand(*Follower);
        float const away = glm::distance(Vec2(figure), Vec2(StandInRow(*Follower)));
        if (farthest_ == 0) {
            farthest_ = IsInFight(*Follower) ? std::max(away, shakes) : std::numeric_limits<float>::max();
            apart_ = gameObject().Position() - card;
            inRow_ = apart_ + PlaceInRow(*Follower);
            auto const* const standing = Follower->FigureInPlay();
            inFight_ = apart_ + BesideFigure(*Follower, standing ? standing->Swelling() : Vec2(1));
            usualSize_ = gameObject().LocalScale();
        }
        if (auto const place = PlaceOfNumberOn(*Follower)) {
            inFight_ = apart_ + *place - figure;
            grows_ = 1.4f;
        }
        float const inFight = glm::smoothstep(floats, 1.0f, away / farthest_), size = glm::mix(1.0f, grows_, inFight);
        gameObject().SetLocalScale(usualSize_ * size);
        // The button at the right edge returns before the figure does.
        gameObject().SetPosition(InsideScreen(*Follower, figure + glm::mix(inRow_, inFight_, inFight),
                                              std::min(inFight, ShadeOfFight(Follower->Battle())), size));
    }

private:
    void LayPicture(engine::ParticleSystem& picture, float aside, int order) const {
        auto& object = picture.gameObject();
        object.SetLocalPosition(FromMiddle() + Vec3(aside, 0, object.LocalPosition().z));
        picture.sortingOrder = order;
    }
    // On a leader, the number is at the right of the face. In a fight, the player's is hit from there, so it is above.
    Vec3 FromMiddle() const {
        if (!Leader) return Vec3(0);
        if (!Leader->IsPlayer()) return {0.3f, 0.1f, 0};
        return SideOfRival(*Leader) ? Vec3(0, 0.25f, 0) : Vec3(0.34f, 0.16f, 0);
    }
    Vec3 apart_{0};               // from another number that appears at the same time
    Vec3 inRow_{0}, inFight_{0};  // places from the figure's stand
    Vec3 usualSize_{1};
    float grows_ = 1;     // in the fight, by this factor
    float farthest_ = 0;  // how far the figure was from its row when it was hit
    float age_ = 0;
};

// ---- the hit: the card dips and turns red for a moment; a second hit starts from the resting position
struct Knockback : engine::Component {
    static constexpr float MOVE_TIME = 0.15f, RED_TIME = 0.1f, FADE_TIME = 0.2f;
    void Begin(float dip) {
        Settle();
        rest_ = gameObject().LocalPosition().y;
        dip_ = dip;
        age_ = 0;
        for (auto* widget : gameObject().GetComponentsInChildren<engine::Picture>())
            colours_.emplace_back(widget, widget->color);
    }
    void Update() override {
        if (age_ < 0) return;
        age_ += FrameSeconds();
        if (age_ < MOVE_TIME)
            SetHeight(rest_ - dip_ * std::sin(age_ / MOVE_TIME * 3.1415927f));
        else
            SetHeight(rest_);
        float const white = std::clamp((age_ - RED_TIME) / FADE_TIME, 0.0f, 1.0f);
        for (auto& [widget, colour] : colours_)
            if (widget) widget->color = colour * engine::Color{1, 0.82f + 0.18f * white, 0.76f + 0.24f * white};
        if (white == 1) Settle();
    }
    void OnDisable() override { Settle(); }

private:
    void SetHeight(float y) const {
        Vec3 const at = gameObject().LocalPosition();
        gameObject().SetLocalPosition({at.x, y, at.z});
    }
    void Settle() {
        if (age_ < 0) return;
        age_ = -1;
        SetHeight(rest_);
        for (auto& [widget, colour] : std::exchange(colours_, {}))
            if (widget) widget->color = colour;
    }
    std::vector<std::pair<Ref<engine::Picture>, engine::Color>> colours_;
    float rest_ = 0, dip_ = 0, age_ = -1;  // below 0: not moving
};

float AwayFromTheMiddle(const BattleCardView& view) { return view.IsPlayer() ? 1.0f : -1.0f; }

// The picture is loaded when the effect is made, not when it is played.
Vfx NumberOver(BattleCardView& view, const char* effectName, int value, float offsetY, std::function<void()> shown) {
    if (BattleManagerBase::IsRecovering()) return {};
    auto const number = std::make_shared<KeptEffect>();
    Sequence all = MakeVfx<WaitLoadEffectVfx>(effectName, [number](GameObject& object) { number->object = object; });
    all.Add(InstantVfx::Create([number, view = Ref(view), value, offsetY, shown = std::move(shown)] {
        if (!view || !view->GameObject) return;
        if (shown) shown();
        static int order = 0;  // newer numbers are drawn above older ones
        if (number->object) {
            auto& object = *number->object;
            object.SetPosition(view->CardWrapObject().Position() + Vec3(0, offsetY, 0));
            auto& animation = object.NeedComponent<ShownNumber>();
            if (view->Card().IsClass()) {
                animation.Leader = view;
            } else {
                animation.Follower = view;
                object.SetLocalScale(object.LocalScale() * ShownNumber::SizeOnCard(*view));
                animation.StayOnCard();
            }
            animation.Show(value, order = (order + 1) % 1000);
        }
    }));
    return all;
}
}  // namespace

// Lets a hit leader cry out. Other effects don't wait for it.
static void CryOut(BattleCardView& view, int damage) {
    using Emotion = quivel::ClassCharaPrm::EmotionType;
    auto* const leader = view.ClassCharacter();
    if (!leader) return;
    bool const isEvolved = view.Card().Self().IsSkinEvolved(), isStrong = damage >= HitEffects::STRONG_DAMAGE_VALUE;
    auto const& emotes = view.Battle().Leader(view.IsPlayer()).Emotions();
    auto const voiceOf = [&](int emotion) {
        auto const* line = emotes.Find(emotion);
        return line ? line->GetVoiceId(isEvolved) : std::string();
    };
    int const first = int(isStrong ? Emotion::DAMAGE_L_1 : Emotion::DAMAGE_S_1), lines = isStrong ? 2 : 3;
    std::string voice = voiceOf(first + std::min(int(engine::RandomUnit() * float(lines)), lines - 1));
    if (voice.empty()) voice = voiceOf(first);
    Sequence all = voice.empty() ? Vfx() : leader->CreateLoadVoiceResource(voice);
    all.Add(InstantVfx::Create([view = Ref(view), isEvolved] {
        if (!view) return;
        using Motion = IClassCharacter::MotionType;
        view->ClassCharacter()->PlayMotion(isEvolved ? Motion::z_damage : Motion::damage);
        view->ClassCharacter()->ChangeFace(IClassCharacter::FaceType::skin_02);
    }));
    if (!voice.empty()) all.Add(leader->PlayVoice(voice, false));
    view.Battle().PlayNow(std::move(all));
}

static void Swell(const BattleCardView& hit) {
    if (auto* const figure = hit.FigureInPlay()) figure->Swell(SwellingOfHit(hit, IsInFight(hit)), 0.6f);
}
// The leader of a hit follower is shocked, unless something else moves the leader already.
static void Shock(const BattleCardView& hit) {
    using Motion = IClassCharacter::MotionType;
    auto* const leader = hit.Battle().CardView(hit.Card().Self().Class()).ClassCharacter();
    auto const* const figure = dynamic_cast<const ClassCharacterBase*>(leader);
    if (figure && figure->GetCurrentClipIsName(Motion::idle)) leader->PlayMotion(Motion::shock);
}

static void ShakeTable(ShownBattle& battle, int strength) {
    if (!battle._battleCamera) return;
    float const part = float(std::clamp(strength, 0, 10)), time = part * 0.05f + 0.2f;
    Sequence shake = battle._battleCamera->ShakeCamera(Vec3(part * 0.02f * unit), time, 0);
    shake.Add(WaitVfx::Create(time));
    shake.Add(battle._battleCamera->ShakeComplete());
    battle.PlayNow(std::move(shake));
}

// The Ward shield of a destroyed follower breaks first.
static void BreakWard(GameObject& card) {
    using enum quivel::EffectType;
    auto& effects = ShownBattle::Effects();
    if (!effects.CheckPlayBuff(STT_LOOP_GUARD_1, &card)) return;
    effects.StopBuff(STT_LOOP_GUARD_1, &card);
    effects.Start(STT_ACT_GUARD_1, card.Position());
}

Vfx HitEffects::Damage(BattleCardView& view, int damage, bool isReflected) {
    float const away = AwayFromTheMiddle(view);
    auto const sun = std::make_shared<HitSun>();
    auto const hit = [view = Ref(view), sun, damage, away, falls = view.Card().Life() <= 0] {
        auto& battle = view->Battle();
        battle.PlayerView().UpdateHandCardsPlayability(false);
        auto& wrap = view->CardWrapObject();
        wrap.NeedComponent<Knockback>().Begin(0.1f * unit * away / std::max(wrap.LossyScale().y, 0.01f));
        sun->Burst(*view);
        float const force = 1 + 0.15f * float(std::min(damage, STRONG_DAMAGE_VALUE));
        ThrowCard(*view, {.up = -3 * away * force,       // only a little, so that it covers no leader
                          .degrees = -7 * away * force,  // its defense, on the right, turns away from the blow
                          .shakes = 4 * force,
                          .there = 0.07f,
                          .stay = 0.24f,
                          .back = 0.35f});
        bool const isStrong = damage >= STRONG_DAMAGE_VALUE;
        if (isStrong)
            ShakeScreen(battle, damage);
        else
            ShakeTable(battle, damage);
        using enum quivel::EffectType;
        bool const isLeader = view->Card().IsClass();
        auto const weapon = WeaponAt(*view);
        auto* const blow = ShownBattle::Effects().Start(
            isStrong ? CMN_CARD_DAMAGE_3 : CMN_CARD_DAMAGE_1,
            weapon ? weapon->place
                   : wrap.Position() + FigureFromStand(*view) + ContactWith(*view) * (isLeader ? 0.75f : 1),
            engine::FromEuler({0, 0, away > 0 ? 180.0f : 0.0f}));
        if (blow) blow->GetGameObjIns().SetLocalScale(Vec3(isLeader ? 0.7f : 1));  // the face stays visible
        if (isLeader)
            CryOut(*view, damage);
        else
            Swell(*view), KnockOver(*view, falls), KnockBack(*view), Shock(*view);
        if (falls) BreakWard(wrap);
    };
    if (BattleManagerBase::IsRecovering()) return {};
    Sequence all = HitSun::Load(sun);
    all.Add(NumberOver(view, "cmn_battle_damage_1", damage, isReflected ? -0.25f * unit * away : 0, hit));
    return all;
}
Vfx HitEffects::Healing(BattleCardView& view, int amount) {
    return NumberOver(view, "cmn_battle_heal_1", amount, 0, {});
}

void HitEffects::HideNumbers() {
    for (auto* number : engine::FindComponents<ShownNumber>()) number->gameObject().Destroy();
}
void HitEffects::ShakeScreen(ShownBattle& battle, int strength) {
    ShakeTable(battle, strength);
    if (battle._backGround) battle._backGround->StartFieldShake();
}
}  // namespace battle
