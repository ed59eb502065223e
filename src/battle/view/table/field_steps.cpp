// The steps of stages. Each verb is a row of the table at the end.
#include <algorithm>

#include "battle/view/effects/effect_playback.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/opening/stage_flight.h"
#include "engine/render/animator.h"
#include "engine/render/particles.h"
#include "engine/tween/tween.h"
#include "field.h"
#include "field_camera.h"
#include "field_rows.h"
#include "game/effects/motion_utils.h"
#include "game/game_mgr.h"
#include "game/global/colours.h"
#include "game/player/side_leader.h"
#include "game/sound/sound_mgr.h"

namespace battle {
using engine::GameObject, engine::ParticleSystem, engine::Vec3;

// The state of one running list of steps.
struct FieldRun {
    // A run lives in the frame of RunSteps, so its draw and touches last across waits and aren't
    // shared with other lists that run at the same time. The touch counters are shared, since they
    // belong to the stage.
    BackGroundBase& field;
    std::string gimic;  // the tag of the touched part
    int drawn = 0;
    int touches = 0;  // number of touches before this one
    bool isOver = false;

    GameObject* Eye() const {
        auto* const camera = field._battleCamera ? field._battleCamera->Get3DCamera() : nullptr;
        return camera ? &camera->gameObject() : nullptr;
    }
    BattleCamera& Camera() const { return *field._battleCamera; }  // call it only if Eye() returns a camera
    void Also(engine::Routine other) const { field.Run(std::move(other)); }
    // Objects come first, so if a particle system has the same key, steps such as "show", "hide",
    // "put" and "move" act on the object.
    GameObject* Object(std::string_view key) const {
        if (auto* object = field._fieldObjDictionary.Find(key)) return object;
        if (auto* system = field._fieldParticleSystemDictionary.Find(key)) return &system->gameObject();
        return nullptr;
    }
    ParticleSystem* System(std::string_view key) const { return field._fieldParticleSystemDictionary.Find(key); }
    engine::Animator* Animator(std::string_view key) const { return field.m_FieldAnimatorDictionary.Find(key); }
    // Replaces "?" in a name by the drawn number.
    std::string Name(std::string_view name) const {
        std::string text(name);
        if (auto const at = text.find('?'); at != std::string::npos) text.replace(at, 1, std::to_string(drawn));
        return text;
    }
    int* Counter() const {  // only the first touchable part has one
        auto const found = field._gimicCntDictionary.find(gimic);
        return gimic == "FieldGimic1" && found != field._gimicCntDictionary.end() ? &found->second : nullptr;
    }
    // Counts this touch. It draws 2 if `limit` touches came before it, and 1 if there were fewer, so that steps can
    // differ ("1: ...", "2: ..."). Later touches do nothing until the step "free".
    void Count(int limit) {
        // With limit 2, four touches find the counter at 0, 1, 2 and 3: the first two draw 1, the
        // third draws 2, and the fourth ends the run, leaving the counter at 3. With limit 0, as
        // in "once", the first touch already draws 2.
        int* const counter = Counter();
        if (!counter || *counter > limit) {
            isOver = true;
            return;
        }
        touches = (*counter)++;
        drawn = touches < limit ? 1 : 2;
    }
    void BeginFlight() const {
        if (!Eye() || !field.Field()) return;
        BeginStageFlight(*field.Field(), *Camera().Get3DCamera(), Camera().PlaceAtRest(), Camera().BattleCameraRot);
    }
    void Se(std::string_view name) const {
        field.PlayFieldSe("se_field_" + BackGroundBase::GetFieldIdString(field.FieldEffectId()) + "_" + Name(name));
    }
    void Audio(std::size_t index) const {
        if (index < field.GimicAudioList.size()) field.PlayFieldSe(field.GimicAudioList[index]);
    }
};

namespace {
using Step = const FieldStep&;
quivel::GameMgr* GameOfSteps() {
    auto* game = quivel::GameMgr::GetIns();
    return game && game->IsReady() ? game : nullptr;
}

// "fly TIME EASE DELAY X Y Z" moves in a straight line. One or two more points before the target make a curve.
void Fly(FieldRun& run, Step step) {
    auto* const eye = run.Eye();
    if (!eye) return;
    // A curve starts where the camera is now, not where it will be after the delay or after an
    // earlier flight, so flights that follow each other need a "wait" between them.
    Vec3 const from = eye->LocalPosition();
    // Integer division hides the two leading numbers: 5 numbers make 1 point, 8 make 2 and 11 make
    // 3. The target is the last three, so at least five numbers are needed.
    std::size_t const points = step.Numbers.size() / 3;  // time and delay come first and don't add a point
    Vec3 const to = step.Vector(step.Numbers.size() - 3);
    engine::TweenArgs way{
        .vector = to, .time = step.Number(0), .delay = step.Number(1), .ease = step.Easing, .isLocal = true};
    if (points == 2) way.path = quivel::MotionUtils::GetBezierQuad(from, step.Vector(2), to, 10);
    if (points == 3) way.path = quivel::MotionUtils::GetBezierCubic(from, step.Vector(2), step.Vector(5), to, 10);
    engine::tween::MoveTo(*eye, std::move(way));
}
void Turn(FieldRun& run, Step step) {
    if (auto* eye = run.Eye())
        engine::tween::RotateTo(*eye, {.vector = step.Vector(2),
                                       .time = step.Number(0),
                                       .delay = step.Number(1),
                                       .ease = step.Easing,
                                       .isLocal = true});
}
// Moves the camera back to the table. Nothing waits for this.
void Rest(FieldRun& run, Step step) {
    auto* const eye = run.Eye();
    if (!eye) return;
    engine::TweenArgs way{.vector = run.Camera().BattleCameraPos,
                          .time = step.Number(0),
                          .delay = step.Number(1),
                          .ease = step.Easing,
                          .isLocal = true};
    engine::tween::MoveTo(*eye, way);
    way.vector = run.Camera().BattleCameraRot;
    engine::tween::RotateTo(*eye, std::move(way));
}
void Place(FieldRun& run, Step step) {
    if (auto* eye = run.Eye()) eye->SetLocalPosition(step.Vector(0)), eye->SetLocalEuler(step.Vector(3));
}
// It takes the camera, not the run, because RunSteps may have ended during the wait and its run
// with it.
engine::Routine EndQuake(BattleCamera* camera, float seconds) {
    co_await engine::Seconds(seconds);
    // The camera may have been disposed of during the wait, which gives an empty effect. Otherwise
    // this also cuts off a flight still under way and returns the camera to rest.
    if (auto const end = camera->ShakeComplete()) end->Play();
}
void Quake(FieldRun& run, Step step) {
    if (!run.Eye()) return;
    // The numbers are the time, then the strength in units of the table. Eye() has shown that
    // there is a camera, so the effect isn't empty.
    run.Camera().ShakeCamera(Vec3(step.Number(1) * EffectPlay::TableUnit), step.Number(0), 0)->Play();
    run.Also(EndQuake(&run.Camera(), step.Number(0)));
}

template <class F>
void EachChild(FieldRun& run, std::string_view key, F f) {
    auto* const system = run.System(key);
    if (!system) return;
    // Children without a particle system aren't passed on and so don't count when "next" picks by
    // number.
    for (auto* child : system->gameObject().Children())
        if (auto* particles = child->GetComponent<ParticleSystem>()) f(*particles);
}

// The colour of the player's leader. Some skins have their own, the others use that of their class.
engine::Color LeaderColor() {
    struct Own {
        int skin, r, g, b;
    };
    static constexpr Own own[] = {
        {2001, 125, 229, 72},  {2002, 248, 116, 171}, {2003, 96, 110, 178}, {2004, 238, 185, 39}, {2005, 171, 202, 233},
        {2006, 218, 25, 132},  {2007, 239, 75, 129},  {2008, 255, 209, 0},  {2018, 64, 234, 255}, {3101, 156, 219, 217},
        {3102, 246, 117, 153}, {3103, 225, 6, 0},     {3104, 255, 184, 28}, {3105, 200, 0, 161},  {3106, 166, 10, 61},
        {3107, 229, 155, 220}, {3108, 126, 147, 167}, {3111, 0, 156, 222}};
    using namespace quivel::Global;
    // The order is that of the class ids, starting at 1: id 3 gets EFFECT_COLOR_WITCH_2, while 0
    // or 9 fall outside and get the elf's colour.
    static constexpr engine::Color classes[] = {EFFECT_COLOR_ELF,    EFFECT_COLOR_ROYAL,       EFFECT_COLOR_WITCH_2,
                                                EFFECT_COLOR_DRAGON, EFFECT_COLOR_NECROMANCER, EFFECT_COLOR_VANPIRE,
                                                EFFECT_COLOR_BISHOP, EFFECT_COLOR_NEMESIS};
    if (!GameOfSteps()) return EFFECT_COLOR_ELF;
    auto const leader = ShownBattle::LeaderNow(true);
    for (auto& row : own)
        if (row.skin == leader.SkinId()) return {float(row.r) / 255, float(row.g) / 255, float(row.b) / 255, 1};
    int const clan = leader.ClassId();
    return clan >= 1 && clan <= int(std::size(classes)) ? classes[clan - 1] : EFFECT_COLOR_ELF;
}

// Reading and running both use this table, so a new verb needs just its row. A row without a
// function must be handled in RunSteps before the lookup, as "wait" is.
constexpr struct {
    std::string_view verb;
    void (*run)(FieldRun&, Step);
} VERBS[] = {
    {"wait", nullptr},  // handled in RunSteps
    // ---- sounds: "se" is from the stage's sheet, "audio" is listed in the layout, "zoom" is a system sound
    {"se", [](FieldRun& run, Step step) { run.Se(step.Word(0)); }},
    {"audio", [](FieldRun& run, Step step) { run.Audio(std::size_t(step.Number(0))); }},
    {"zoom",
     [](FieldRun&, Step) {
         if (auto* game = GameOfSteps()) game->GetSoundMgr().PlaySe(quivel::SeType::SYS_CAMERA_ZOOM_OUT);
     }},
    // ---- parts
    {"play",
     [](FieldRun& run, Step step) {
         if (auto* system = run.System(run.Name(step.Word(0)))) system->Play();
     }},
    {"stop",
     [](FieldRun& run, Step step) {
         if (auto* system = run.System(step.Word(0))) system->Stop();
     }},
    {"clear",
     [](FieldRun& run, Step step) {
         if (auto* system = run.System(step.Word(0))) system->Clear(), system->Stop();
     }},
    {"next",
     [](FieldRun& run, Step step) {  // plays the next child in turn
         // The index to play is touches, set by "count": on the third touch it is 2 and the third
         // child plays. Beyond the last child nothing does, and without a "count" it stays 0.
         int index = 0;
         EachChild(run, step.Word(0), [&](ParticleSystem& child) {
             if (index++ == run.touches) child.Play();
         });
     }},
    {"color",
     [](FieldRun& run, Step step) {
         EachChild(run, step.Word(0), [&](auto& child) {
             child.startColor = {step.Number(0), step.Number(1), step.Number(2), step.Number(3)};
         });
     }},
    {"leader", [](FieldRun& run,
                  Step step) { EachChild(run, step.Word(0), [](auto& child) { child.startColor = LeaderColor(); }); }},
    {"trigger",
     [](FieldRun& run, Step step) {
         if (auto* animator = run.Animator(step.Word(0))) animator->SetTrigger(run.Name(step.Word(1)));
     }},
    {"speed",
     [](FieldRun& run, Step step) {  // a random speed between the two numbers
         // "speed gate 0.5 1.5" with a chance of 0.25 gives 0.5 + 1 * 0.25 = 0.75. Both numbers
         // are needed, because a missing second one is 0.
         if (auto* animator = run.Animator(step.Word(0)))
             animator->speed = step.Number(0) + (step.Number(1) - step.Number(0)) * FieldChance();
     }},
    {"show",
     [](FieldRun& run, Step step) {
         if (auto* object = run.Object(step.Word(0))) object->SetActive(true);
     }},
    {"hide",
     [](FieldRun& run, Step step) {
         if (auto* object = run.Object(step.Word(0))) object->SetActive(false);
     }},
    {"put",
     [](FieldRun& run, Step step) {
         if (auto* object = run.Object(step.Word(0))) object->SetLocalPosition(step.Vector(0));
     }},
    {"move",
     [](FieldRun& run, Step step) {
         if (auto* object = run.Object(step.Word(0)))
             engine::tween::MoveTo(*object, {.vector = step.Vector(2),
                                             .time = step.Number(0),
                                             .delay = step.Number(1),
                                             .ease = step.Easing,
                                             .isLocal = true});
     }},
    {"still",
     [](FieldRun& run, Step step) {
         if (auto* object = run.Object(step.Word(0))) engine::tween::Stop(*object);
     }},
    {"tremble",
     [](FieldRun& run, Step step) {  // stronger with each touch
         // On the third touch, "tremble gate 0.5 2 0 0" shakes for 0.5 seconds by (6, 0, 0),
         // provided that a "count" ran before.
         if (auto* object = run.Object(step.Word(0)))
             engine::tween::ShakePosition(
                 *object, {.vector = step.Vector(1) * float(run.touches + 1), .time = step.Number(0), .isLocal = true});
     }},
    // ---- the camera
    {"eye", Place},
    {"fly", Fly},
    {"turn", Turn},
    {"rest", Rest},
    {"quake", Quake},
    // ---- touches
    {"once", [](FieldRun& run, Step) { run.Count(0); }},
    {"count", [](FieldRun& run, Step step) { run.Count(int(step.Number(0))); }},
    {"free",
     [](FieldRun& run, Step) {
         // The next touch then counts as the first. A list that ends without this step leaves the
         // part spent once its limit is passed.
         if (int* counter = run.Counter()) *counter = 0;
     }},
    {"draw", [](FieldRun& run,
                Step step) { run.drawn = 1 + std::min(int(step.Number(0) * FieldChance()), int(step.Number(0)) - 1); }},
};
}  // namespace

bool IsFieldVerb(std::string_view verb) {
    return std::ranges::any_of(VERBS, [&](auto& row) { return row.verb == verb; });
}

// The tag is taken by value and the steps by pointer: the coroutine keeps the tag in its frame,
// but the list must outlive it, as those of a row do.
engine::Routine BackGroundBase::RunSteps(const FieldSteps* steps, std::string gimic) {
    FieldRun run{*this, std::move(gimic)};
    // The address decides, not the content, so the flight begins for the row's own opening list
    // alone.
    if (steps == &row_->Opening) run.BeginFlight();
    for (auto& step : *steps) {
        // "draw 3" with a chance of 0.5 gives 1 + min(1, 2) = 2, so "2:" steps run and "1:" and
        // "3:" steps don't. A chance of exactly 1 is capped at 3.
        if (step.Draw && step.Draw != run.drawn) continue;
        // The counter is read anew for each such step and includes this touch once "count" has
        // run: the fourth touch makes it 4, so "below 4" is skipped. The entry is looked up
        // without a check and must stay in the dictionary.
        if (step.Below && _gimicCntDictionary.find("FieldGimic1")->second >= step.Below) continue;
        if (step.Verb == "wait")
            co_await engine::Seconds(step.Number(0));
        else
            std::ranges::find(VERBS, step.Verb, [](auto& row) { return row.verb; })->run(run, step);
        // This stops the steps after "once" or "count"; those before it run even on a touch that
        // no longer counts.
        if (run.isOver) co_return;
    }
}
}  // namespace battle
