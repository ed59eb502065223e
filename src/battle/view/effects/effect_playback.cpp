/*
 * Runs one effect through fixed steps: a delay, showing it with its sound while its movement
 * starts, a wait for the animation time, and a last correction of its rotation. The movement comes
 * from a table with one row for each EffectMoveType, which Flight turns into a rotation, a
 * position and a tween when the step runs. EffectVfx is the visible part: it can outlast the
 * sequence and then gives the effect back. BattleEffectPlaybackVfx loads the effect and appends
 * what its callback makes of it to the same sequence.
 */
#include "battle/view/effects/effect_playback.h"

#include "battle/show/vfx_blocks.h"
#include "engine/core/random.h"
#include "engine/core/world.h"
#include "engine/render/particles.h"
#include "engine/tween/tween.h"
#include "game/effects/effect_battle.h"
#include "game/effects/motion_utils.h"
#include "game/game_mgr.h"
#include "game/sound/sound_mgr.h"

namespace battle {
using engine::GameObject, engine::Ref, engine::Vec2, engine::Vec3;
using quivel::EffectBattle, quivel::EffectEngineType, quivel::EffectMoveType, quivel::EffectTargetType;
using quivel::MotionUtils;

// ---- movements
namespace {
// clang-format off
enum class Place : std::uint8_t {
    Start, Target, Center, Deck, OwnHand, OtherHand, OwnLeader, EvolutionIcon,
    AffectedDeck,  // of the side that the effect acts on
    StartRow, TargetRow,  // in the middle of the table, at the height of the start or target
    OwnHalf, OtherHalf  // in the middle of that side's cards
};
// clang-format on
enum class Turn : std::uint8_t { Keep, Mirror, ToTarget, ToLeader, Leader, MirroredLeader };
// The curved ways, from Parabola on, end at To() and ignore the row's own destination; Straight
// and Jump use it.
enum class Way : std::uint8_t { None, Straight, Jump, Parabola, Homing, Arc, ArcLook, ArcUpwards };
// With an AnimationTime of 2 seconds, LINEAR_WAIT_75 rests for 1.5 seconds and flies for 0.5. In
// no row do time and delay add up to more than 1, so a movement is due to end within the wait for
// AnimationTime.
struct MoveRow {
    Place from;
    Turn turn = Turn::Keep;
    Way way = Way::None;
    Place to = Place::Target;
    float time = 1, delay = 0;  // fractions of the effect's time
};
using enum Place;
constexpr auto Straight = Way::Straight, Jump = Way::Jump;
// The value of EffectMoveType is the index, so the rows must stay in the order of the enum. Jumps
// have a time of 0: the effect rests for the delay and is then at its destination at once.
constexpr MoveRow moveRows[] = {
    /* NONE */ {Start},
    /* NONE_REF */ {Start, Turn::Mirror},
    /* LINEAR */ {Start, Turn::Keep, Straight},
    /* LINEAR_REF */ {Start, Turn::Mirror, Straight},
    /* LINEAR_LOOK */ {Start, Turn::ToTarget, Straight},
    /* LINEAR_WAIT_75 */ {Start, Turn::Keep, Straight, Target, 0.25f, 0.75f},
    /* LINEAR_FROM_DECK */ {Deck, Turn::Keep, Straight},
    /* REVERSE */ {Target, Turn::Keep, Straight, Start},
    /* REVERSE_CLASS */ {Target, Turn::Keep, Straight, OwnLeader},
    /* SKIP */ {Start, Turn::Keep, Jump, Target, 0, 1},
    /* SKIP_CENTER_50 */ {Start, Turn::Keep, Jump, Center, 0, 0.5f},
    /* SKIP_LOOK */ {Start, Turn::ToTarget, Jump, Target, 0, 1},
    /* SKIP_LOOK_ZERO */ {Start, Turn::ToTarget, Jump, Target, 0, 1},
    /* SKIP_WAIT_75 */ {Start, Turn::Keep, Jump, Target, 0, 0.75f},
    /* SKIP_WAIT_75_FROM_DECK */ {Deck, Turn::Keep, Jump, Target, 0, 0.75f},
    /* SKIP_TO_DECK */ {Start, Turn::Keep, Jump, Deck, 0, 1},
    /* DIRECT */ {Target},
    /* DIRECT_REF */ {Target, Turn::Mirror},
    /* DIRECT_LOOK */ {Target, Turn::ToTarget},
    /* DIRECT_LOOK_SELF_LEADER */ {Target, Turn::ToLeader},
    /* DIRECT_HAND */ {OtherHand},
    /* DIRECT_SELF_HAND */ {OwnHand},
    /* DIRECT_DECK */ {AffectedDeck},
    /* DIRECT_LEADER */ {Target, Turn::Leader},
    /* DIRECT_LEADER_REF */ {Target, Turn::MirroredLeader},
    /* LOOK */ {Start, Turn::ToTarget},
    /* PARABOLA */ {Start, Turn::Keep, Way::Parabola},
    /* HOMING */ {Start, Turn::Keep, Way::Homing},
    /* HOMING_WAIT */ {Start, Turn::Keep, Way::Homing, Target, 0.5f, 0.5f},
    /* ARC */ {Start, Turn::Keep, Way::Arc},
    /* ARC_LOOK */ {Start, Turn::Keep, Way::ArcLook},
    /* ARC_UPWARDS */ {Start, Turn::Keep, Way::ArcUpwards},
    /* CENTER */ {Center},
    /* CENTER_SELF */ {StartRow},
    /* CENTER_SELF_REF */ {StartRow, Turn::Mirror},
    /* CENTER_TARGET */ {TargetRow},
    /* CENTER_TARGET_REF */ {TargetRow, Turn::Mirror},
    /* CENTER_SELF_ALL */ {OwnHalf},
    /* CENTER_SELF_ALL_REF */ {OwnHalf, Turn::Mirror},
    /* CENTER_TARGET_ALL */ {OtherHalf},
    /* CENTER_TARGET_ALL_REF */ {OtherHalf, Turn::Mirror},
    /* CENTER_SKIP */ {Center, Turn::Keep, Jump, Target, 0, 1},
    /* CENTER_SKIP_50 */ {Center, Turn::Keep, Jump, Target, 0, 0.5f},
    /* DIRECT_EPPANEL_SELF */ {EvolutionIcon},
    /* DIRECT_CENTER_DIRECT */ {Center, Turn::Keep, Jump, Target, 0, 1},
    /* NONE_CENTER_TARGET_ALL */ {OtherHalf},
};
static_assert(std::size(moveRows) == std::size_t(EffectMoveType::NONE_CENTER_TARGET_ALL) + 1);

// The movement of one effect.
struct Flight {
    static constexpr float unit = EffectPlay::TableUnit;
    const EffectPlay& play;
    GameObject& object;
    MoveRow row;

    // Where the effect starts and ends. Both may move, so each call asks again.
    Vec3 From() const { return play.StartPosition ? play.StartPosition() : object.Position(); }
    // Without a target function the target is the start, so a straight movement goes nowhere.
    Vec3 To() const { return play.GetTargetPosition ? play.GetTargetPosition() : From(); }
    // No value means that the scene has no such place; callers then leave the position or rotation
    // as it is.
    std::optional<Vec3> Anchor(EffectAnchor anchor, bool isPlayer, Vec3 offset = Vec3(0)) const {
        auto const at = play.Anchors ? play.Anchors(anchor, isPlayer) : std::nullopt;
        return at ? std::optional(*at + offset) : std::nullopt;
    }
    std::optional<Vec3> Hand(bool isPlayer) const {  // where the lowered hand is
        return Anchor(EffectAnchor::Hand, isPlayer, unit * (isPlayer ? Vec3(1.85f, 0.15f, 0) : Vec3(-1.85f, 0, 0)));
    }
    std::optional<Vec3> At(Place place) const {
        Vec3 const beside(-0.1f * unit, 0, 0);
        switch (place) {
            case Start:
                return From();
            case Target:
                return To();
            case Center:
                return Vec3(0);
            case Deck:
                return Anchor(EffectAnchor::Deck, play.IsPlayer, beside);
            case AffectedDeck:
                // AREA_OPPONENT flips the side: the player's effect then takes the opponent's
                // deck, and the opponent's effect takes the player's. Other target types keep the
                // side that plays.
                return Anchor(EffectAnchor::Deck, play.IsPlayer != (play.TargetType == EffectTargetType::AREA_OPPONENT),
                              beside);
            case OwnHand:
                return Hand(play.IsPlayer);
            case OtherHand:
                return Hand(!play.IsPlayer);
            case OwnLeader:
                return Anchor(EffectAnchor::Leader, play.IsPlayer);
            case EvolutionIcon:
                return Anchor(EffectAnchor::EvolutionIcon, play.IsPlayer);
            case StartRow:
                return Vec3(0, From().y, 0);
            case TargetRow:
                return Vec3(0, To().y, 0);
            case OwnHalf:
                // Half a unit is 135, so the player's own half is at y -135 and the opponent's at
                // y 135.
                return Vec3(0, unit * (play.IsPlayer ? -0.5f : 0.5f), 0);
            case OtherHalf:
                return Vec3(0, unit * (play.IsPlayer ? 0.5f : -0.5f), 0);
        }
        return {};
    }

    void Aim(Vec3 from, Vec3 to) const { object.SetRotation(engine::FromEuler({0, 0, MotionUtils::GetAim(from, to)})); }
    void TurnIt() const {
        auto const turnTo = [this](Vec3 degrees) { object.SetRotation(engine::FromEuler(degrees)); };
        Vec3 const none(0), turned(0, 0, 180), tilted(30, 0, 0);
        switch (row.turn) {
            case Turn::Keep:
                return;
            case Turn::Mirror:
                return turnTo(play.IsPlayer ? none : turned);
            case Turn::ToTarget:
                return Aim(From(), To());
            case Turn::ToLeader:
                if (auto const leader = At(OwnLeader)) Aim(To(), *leader);
                return;
            case Turn::Leader:
                // IsTargetOfPlayer has three states: a player's card tilts the effect by 30
                // degrees, an opponent's card sets it straight, and no target card changes
                // nothing.
                if (play.IsTargetOfPlayer) turnTo(*play.IsTargetOfPlayer ? tilted : none);
                return;
            case Turn::MirroredLeader:
                if (play.IsTargetOfPlayer) turnTo(*play.IsTargetOfPlayer ? tilted : turned);
                return;
        }
    }

    engine::TweenArgs Args(engine::Ease ease) const {
        return {.time = row.time * play.AnimationTime, .delay = row.delay * play.AnimationTime, .ease = ease};
    }
    // The ends of the curve are read once, when the movement starts, so a target that moves later
    // isn't followed. The tween's destination is the path's last point, which keeps the two in
    // agreement.
    void Follow(Vec3 control) const {
        auto args = Args(engine::Ease::InQuad);
        args.path = MotionUtils::GetBezierQuad(From(), control, To(), 10);
        args.vector = args.path.back();
        engine::tween::MoveTo(object, std::move(args));
    }
    static Vec3 AngleVector(float degrees) { return unit * Vec3(MotionUtils::GetPositionByAngle(degrees), 0); }
    void Move() const {
        switch (row.way) {
            case Way::None:
                return;
            case Way::Straight:
            case Way::Jump:
                if (auto const to = At(row.to)) {
                    auto args = Args(row.way == Way::Jump ? engine::Ease::Linear : engine::Ease::InQuad);
                    args.vector = *to;
                    engine::tween::MoveTo(object, std::move(args));
                }
                return;
            case Way::Parabola:
                // The control point is midway, moved by -540 along z. A quadratic curve goes only
                // half of the way towards it: from (0, 0, 0) to (200, 100, 0) its middle is (100,
                // 50, -270).
                return Follow(From() + 0.5f * (To() - From()) + Vec3(0, 0, -2 * unit));
            case Way::Homing:
                // The control point lies 270 from the start in a random direction and -270 along
                // z, so effects with the same ends fan out before they meet at the target.
                return Follow(From() + AngleVector(engine::RandomUnit() * 360) + Vec3(0, 0, -unit));
            case Way::ArcUpwards:
                return Follow(AngleVector(90));  // a fixed point above the middle, wherever the effect starts
            case Way::Arc:
            case Way::ArcLook: {
                Vec3 const from = From(), to = To(),
                           control = from + 0.5f * (to - from) + AngleVector(MotionUtils::GetAim(from, to));
                Follow(control);
                if (row.way == Way::Arc) return;
                // A quadratic curve leaves its start towards the control point and reaches its end
                // coming from there. The effect is aimed along the first direction and turned to
                // the second with the same time, delay and easing as the movement.
                Aim(from, control);
                auto args = Args(engine::Ease::InQuad);
                args.vector = Vec3(0, 0, MotionUtils::GetAim(control, to));
                engine::tween::RotateTo(object, std::move(args));
            }
        }
    }
    // The order matters. Without a StartPosition, From() is the object's present position, so
    // DIRECT_LOOK has to aim before the effect is put on its target; afterwards both points would
    // be the same. An earlier tween is stopped first, since it would compete with the new
    // position.
    void Begin() const {
        engine::tween::Stop(object);
        TurnIt();
        if (auto const from = At(row.from)) object.SetPosition(*from);
        Move();
    }
};
}  // namespace

// ---- steps
EffectBattleVfxBase::EffectBattleVfxBase(EffectPlay play) : play_(std::move(play)), _effect(play_.Effect) {}

static void ShowEffect(EffectBattle& effect) {
    auto& object = effect.gameObject();
    object.SetActive(false);  // restarts its particles
    object.SetActive(true);
    auto* game = quivel::GameMgr::GetIns();
    if (effect.ESoundSource && !effect.ESoundSource->cueName.empty() && game && game->IsReady())
        game->GetSoundMgr().PlaySeByStr(effect.ESoundSource->cueName);
    if (effect.engineType != EffectEngineType::SOLID) return;
    if (!effect.AnimationObj) effect.AnimationObj = object.GetComponentInChildren<engine::Animation>(true);
    if (!effect.AnimationObj) return;
    // PlayConfirmation switches this object off when the animation has ended, so a second showing
    // has to switch it on.
    effect.AnimationObj->gameObject().SetActive(true);
    effect.AnimationObj->Play();
}
Vfx EffectBattleVfxBase::CreatePlayVfx() const {
    auto const show = [effect = _effect] {
        if (effect) ShowEffect(*effect);
    };
    return MakeVfx<EffectVfx>(show, _effect.Get(), play_.ResourceMgr);
}
Vfx EffectBattleVfxBase::CreateStartTweenVfx() const {
    auto const type = std::size_t(play_.MoveType);
    if (type >= std::size(moveRows)) return {};
    // The step keeps its own copy of the play data, which Flight refers to. Positions are asked
    // for when the step runs, thus after the delay.
    return InstantVfx::Create([play = play_, effect = _effect, type] {
        if (effect) Flight{play, effect->gameObject(), moveRows[type]}.Begin();
    });
}
// SKIP_LOOK_ZERO differs from SKIP_LOOK only in this: the effect stands upright again when it has arrived.
Vfx EffectBattleVfxBase::CreateAnimationAfterVfx() const {
    if (play_.MoveType != EffectMoveType::SKIP_LOOK_ZERO) return {};
    return InstantVfx::Create([effect = _effect] {
        if (effect) effect->gameObject().SetRotation({1, 0, 0, 0});
    });
}
// With a Delay of 0.5 and an AnimationTime of 1, the effect appears after 0.5 seconds and the
// sequence ends after 1.5. Particles that live longer are left to EffectVfx.
void EffectBattleVfxBase::RegisterSteps() {
    Register(WaitVfx::Create(play_.Delay));
    Parallel shown = CreatePlayVfx();
    shown.Add(CreateStartTweenVfx());
    Register(std::move(shown));
    Register(WaitVfx::Create(play_.AnimationTime));
    Register(CreateAnimationAfterVfx());
}

SkillEffectBattleVfx::SkillEffectBattleVfx(EffectPlay play) : EffectBattleVfxBase(std::move(play)) {
    // No steps are registered, so what follows isn't delayed.
    if (!_effect && !play_.WaitsWithoutEffect) return;
    RegisterSteps();
    if (_effect && !(play_.Color == engine::Color{0, 0, 0, 0}))
        for (auto* particles : _effect->gameObject().GetComponentsInChildren<engine::ParticleSystem>(true))
            particles->startColor = play_.Color;  // it is still hidden, so no particle has started
}

// ---- the visible effect
EffectVfx::EffectVfx(std::function<void()> action, EffectBattle* effect, IBattleResourceMgr* resourceMgr)
    : m_action(std::move(action)), m_effect(effect), m_resourceMgr(resourceMgr) {}
EffectVfx::~EffectVfx() {
    if (!isEffectEnd_) DestroyEffect();  // it was never played, or the battle has ended
}
void EffectVfx::Play() {
    effectStartTime = engine::World::Get().clock().time;
    // Set at the start, not when the particles have gone; isEffectEnd_ tells that. RemoveCheck
    // also reads it to know that Play has run.
    end_ = true;
    m_action();
}
// An effect that waits for its turn has no living particles and would look finished, so nothing is
// released before Play.
void EffectVfx::RemoveCheck() {
    if (end_ && (!m_effect || PlayConfirmation())) DestroyEffect();
}
// A second call finds no effect and does nothing more. Without a manager the object is destroyed
// directly.
void EffectVfx::DestroyEffect() {
    isEffectEnd_ = true;
    if (!m_effect) return;
    if (m_resourceMgr)
        m_resourceMgr->DestroyEffectBattleInstance(*m_effect);
    else
        m_effect->gameObject().Destroy();
    m_effect = nullptr;
}
// Needs m_effect to be set, which RemoveCheck tests first. The time limit ends effects whose
// particles or animation loop.
bool EffectVfx::PlayConfirmation() const {
    if (engine::World::Get().clock().time - effectStartTime > maxEffectLength) return true;
    if (auto* animation = m_effect->AnimationObj.Get()) {
        if (animation->IsPlaying()) return false;
        animation->gameObject().SetActive(false);
    }
    for (auto* part : m_effect->gameObject().Children())
        if (auto const* particles = part->GetComponent<engine::ParticleSystem>(); particles && particles->IsAlive())
            return false;
    return true;
}

// ---- loading and playing
BattleEffectPlaybackVfx::BattleEffectPlaybackVfx(IBattleResourceMgr& resources, std::string_view effectPath,
                                                 EffectEngineType engineType, std::string_view sePath,
                                                 MakeEffectVfx loadEndCallback) {
    // The callback uses the raw pointer, so owner has to hold the step from before loading starts
    // until this sequence takes it over.
    auto* wait = new WaitCallbackVfx;
    Vfx const owner(wait);
    alive_ = std::make_shared<BattleEffectPlaybackVfx*>(this);
    // The callback may already run here, inside this constructor.
    Vfx loading = resources.LoadAndCreateEffectBattleInstance(
        effectPath, engineType, sePath,
        [alive = std::weak_ptr(alive_), wait, make = std::move(loadEndCallback)](EffectBattle* effect) {
            // The lock fails once this sequence was deleted. Nobody else would then take the
            // effect, so it is destroyed here.
            auto const player = alive.lock();
            if (!player) {
                if (effect) effect->gameObject().Destroy();
                return;
            }
            // Ends the wait and appends the new step in the same call. If that happens within the
            // constructor, the new step comes ahead of the loading and wait steps; otherwise it
            // follows them.
            wait->Callback();
            if (make) (*player)->Register(make(effect));
        });
    Register(std::move(loading));
    Register(owner);
}
}  // namespace battle
