#include "field.h"

#include <cctype>
#include <charconv>

#include "engine/core/log.h"
#include "engine/input/picking.h"
#include "engine/render/particles.h"
#include "engine/tween/tween.h"
#include "field_camera.h"
#include "field_rows.h"
#include "game/effects/effect_mgr.h"
#include "game/effects/motion_utils.h"
#include "game/game_mgr.h"
#include "game/sound/sound_mgr.h"

namespace battle {
using engine::Routine, engine::Seconds;

static quivel::GameMgr* GameOfField() {
    auto* game = quivel::GameMgr::GetIns();
    return game && game->IsReady() ? game : nullptr;
}

std::string BackGroundBase::GetFieldIdString(int id) {
    std::string const digits = std::to_string(id);
    std::size_t const least = id < 100 ? 2 : 4;
    return std::string(digits.size() < least ? least - digits.size() : 0, '0') + digits;
}
std::string BackGroundBase::GetFieldIdString(std::string_view id) {
    int value = 0;
    auto const [end, error] = std::from_chars(id.data(), id.data() + id.size(), value);
    return error == std::errc() && end == id.data() + id.size() ? GetFieldIdString(value) : std::string(id);
}

// A music's id may come from outside and becomes part of a file's name.
static std::string SafeMusic(std::string_view id) {
    for (char c : id)
        if (!std::isalnum(static_cast<unsigned char>(c)) && c != '_') {
            engine::LogWarning("no music is called " + std::string(id));
            return std::string(BackGroundBase::OWN_BGM);
        }
    return std::string(id.empty() ? BackGroundBase::OWN_BGM : id);
}

std::unique_ptr<BackGroundBase> BackGroundBase::Make(int fieldId, std::string_view bgmId) {
    return std::make_unique<BackGroundBase>(FieldRowOf(fieldId), bgmId);
}
BackGroundBase::BackGroundBase(const FieldRow& row, std::string_view bgmId) : row_(row), _bgmId(SafeMusic(bgmId)) {}
BackGroundBase::~BackGroundBase() { Dispose(); }

int BackGroundBase::FieldId() const { return row_.FieldId; }
int BackGroundBase::FieldEffectId() const { return row_.FieldEffectId; }
std::string BackGroundBase::MusicName() const {
    return "bgm_field_" + (_bgmId == OWN_BGM ? GetFieldIdString(FieldEffectId()) : GetFieldIdString(_bgmId));
}

void BackGroundBase::Dispose() {
    alive_ = std::make_shared<int>();
    if (routines_) routines_->gameObject().DestroyNow();
    if (field_) field_->DestroyNow();
    _fieldObjDictionary.Clear(), m_FieldAnimatorDictionary.Clear(), _fieldParticleSystemDictionary.Clear();
    IsFieldRandom = false;
}

// ---- played
void BackGroundBase::PlayBgm() {
    if (auto* game = GameOfField()) game->GetSoundMgr().PlayBGM(MusicName());
}
void BackGroundBase::PlayFieldSe(std::string_view cue) const {
    if (auto* game = GameOfField())
        game->GetSoundMgr().PlaySeByStr(cue, "se_field_" + GetFieldIdString(FieldEffectId()));
}
void BackGroundBase::StartFieldOpening() {
    PlayBgm();
    IsFieldRandom = true;
    Run(RunFieldOpening());
}
void BackGroundBase::StartFieldSetEffect(Vec3 pos) {
    if (auto* game = GameOfField()) game->GetEffectMgr().Start(row_.Set, pos);
}
void BackGroundBase::Touch(engine::Vec2 screenPoint) {
    auto const hits = engine::HitsAt(screenPoint);
    if (hits.empty()) return;
    auto& [object, collider, distance, point] = hits[0];
    if (object->tag.starts_with("FieldGimic")) StartFieldGimic(*object);
    else if (object->tag.starts_with("TapEffectArea")) StartFieldTapEffect(object->tag.ends_with('2') ? 2 : 1, point);
}
void BackGroundBase::StartFieldTapEffect(int areaId, Vec3 pos) {
    if (auto* game = GameOfField()) game->GetEffectMgr().Start(row_.Tap[areaId == 2], pos);
}
void BackGroundBase::StartFieldGimic(Object& obj) {
    auto const* game = quivel::GameMgr::GetIns();
    if (!(game && game->IsReplayBattle) && isTouchable()) Run(RunFieldGimic(obj));
}
void BackGroundBase::StartFieldShake() { Run(RunFieldShake()); }
void BackGroundBase::Run(Routine routine) {
    if (routines_) routines_->StartRoutine(std::move(routine));
}

Routine BackGroundBase::RunFieldGimic(engine::Ref<Object>) { co_await Seconds(0); }
Routine BackGroundBase::RunFieldShake() { co_await Seconds(0); }

// Along the stage's own way first, then to where the camera rests. Nobody waits for the last movement.
Routine BackGroundBase::RunFieldOpening() {
    auto const& flight = row_.Opening;
    auto* const camera = _battleCamera ? _battleCamera->Get3DCamera() : nullptr;
    PlayFieldSe("se_field_" + GetFieldIdString(FieldEffectId()) + "_appear_1");
    if (auto* particles = _fieldParticleSystemDictionary.Find(row_.OpeningParticles)) particles->Play();
    if (!camera) co_return;
    auto& eye = camera->gameObject();
    eye.SetLocalPosition(flight.Start);
    eye.SetLocalEuler(flight.StartRot);
    engine::TweenArgs way{.vector = flight.Curve.back(), .time = flight.Time, .ease = flight.Easing, .isLocal = true};
    if (flight.Curve.size() == 3)
        way.path = quivel::MotionUtils::GetBezierCubic(flight.Start, flight.Curve[0], flight.Curve[1], flight.Curve[2], 10);
    engine::tween::MoveTo(eye, std::move(way));
    engine::tween::RotateTo(eye, {.vector = flight.EndRot, .time = flight.Time - flight.TurnDelay, .delay = flight.TurnDelay,
                                  .ease = flight.Easing, .isLocal = true});
    co_await Seconds(flight.Time);
    if (!_battleCamera->Get3DCamera()) co_return;
    if (auto* game = GameOfField(); game && flight.HasZoomOutSe)
        game->GetSoundMgr().PlaySe(quivel::SeType::SYS_CAMERA_ZOOM_OUT);
    engine::TweenArgs rest{.vector = _battleCamera->BattleCameraPos, .time = 2, .ease = engine::Ease::InOutExpo, .isLocal = true};
    engine::tween::MoveTo(_battleCamera->Get3DCamera()->gameObject(), rest);
    rest.vector = _battleCamera->BattleCameraRot;
    engine::tween::RotateTo(_battleCamera->Get3DCamera()->gameObject(), std::move(rest));
    co_await Seconds(0);
}
}  // namespace battle
