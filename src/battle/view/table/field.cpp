/*
 * Runs the field behind a battle from its FieldRow, which holds the effects, the step lists and
 * the names of idle animators. Openings, shakes and reactions to touch are step lists that Run
 * starts as routines. StartFieldOpening also starts the music and the clock of the idle
 * animations, which UpdateFieldRandom counts down until Dispose stops it. Sounds and effects are
 * skipped while the game isn't ready.
 */
#include "field.h"

#include <cctype>
#include <charconv>
#include <random>

#include "battle/view/manager/shown_battle.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/input/picking.h"
#include "engine/render/animator.h"
#include "engine/render/particles.h"
#include "field_rows.h"
#include "game/effects/effect_mgr.h"
#include "game/game_mgr.h"
#include "game/sound/sound_mgr.h"

namespace battle {
using engine::Routine;
static constexpr float LEAST_REST = 20;  // seconds between two idle animations

// Returns a number from 0 to 1, both included. The generator has its default seed, so each start
// of the program gives the same sequence.
float FieldChance() {
    static std::minstd_rand chance;
    return float(chance() - chance.min()) / float(chance.max() - chance.min());
}

static quivel::GameMgr* GameOfField() {
    auto* game = quivel::GameMgr::GetIns();
    return game && game->IsReady() ? game : nullptr;
}

std::string BackGroundBase::GetFieldIdString(int id) {
    std::string const digits = std::to_string(id);
    // Ids below 100 get two digits and others at least four: 5 becomes 05, 42 stays, 100 becomes
    // 0100 and 12345 stays.
    std::size_t const least = id < 100 ? 2 : 4;
    return std::string(digits.size() < least ? least - digits.size() : 0, '0') + digits;
}
std::string BackGroundBase::GetFieldIdString(std::string_view id) {
    int value = 0;
    auto const [end, error] = std::from_chars(id.data(), id.data() + id.size(), value);
    // Only text that is a number as a whole is padded: 7 becomes 07, while 7a, or a number too big
    // for an int, stays as it is.
    return error == std::errc() && end == id.data() + id.size() ? GetFieldIdString(value) : std::string(id);
}

// A music id may come from another device and becomes part of a file name, so only letters, digits and _ are allowed.
static std::string SafeMusic(std::string_view id) {
    // The cast is needed because isalnum is undefined for negative values, which char can have. A
    // single bad character rejects the whole id, and the field's own music plays instead.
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
// Keeps a pointer to the row, so the row must outlive this object. A field with HasOwnMusic
// ignores bgmId, even a valid one.
BackGroundBase::BackGroundBase(const FieldRow& row, std::string_view bgmId)
    : row_(&row), _bgmId(row.HasOwnMusic ? std::string(OWN_BGM) : SafeMusic(bgmId)) {}
BackGroundBase::~BackGroundBase() { Dispose(); }

int BackGroundBase::FieldId() const { return row_->FieldId; }
int BackGroundBase::FieldEffectId() const { return row_->FieldEffectId; }
std::string BackGroundBase::MusicName() const {
    // Own music goes by the effect id, not the field id: effect id 3 gives bgm_field_03.
    return "bgm_field_" + (_bgmId == OWN_BGM ? GetFieldIdString(FieldEffectId()) : GetFieldIdString(_bgmId));
}

// The destructor calls this too, so it has to work a second time.
void BackGroundBase::Dispose() {
    alive_ = std::make_shared<int>();
    // The routines go first, because their steps may still use the field and the dictionaries.
    if (routines_) routines_->gameObject().DestroyNow();
    if (field_) field_->DestroyNow();
    _fieldObjDictionary.Clear(), m_FieldAnimatorDictionary.Clear(), _fieldParticleSystemDictionary.Clear();
    IsFieldRandom = false;
}

// ---- during the battle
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
    // The first idle animation comes no sooner than 20 seconds after the opening starts.
    m_RandomActionTime = LEAST_REST;
    Run(RunSteps(&row_->Opening, {}));
}
void BackGroundBase::StartFieldSetEffect(Vec3 pos) {
    if (auto* game = GameOfField()) game->GetEffectMgr().Start(row_->Set, pos);
}
void BackGroundBase::Touch(engine::Vec2 screenPoint) {
    auto const hits = engine::HitsAt(screenPoint);
    if (hits.empty()) return;
    // Only the first hit counts; whatever else is under the finger gets nothing.
    auto& [object, collider, distance, point] = hits[0];
    if (object->tag.starts_with("FieldGimic"))
        StartFieldGimic(*object);
    else if (object->tag.starts_with("TapEffectArea"))
        StartFieldTapEffect(object->tag.ends_with('2') ? 2 : 1, point);
}
void BackGroundBase::StartFieldTapEffect(int areaId, Vec3 pos) {
    // Area 2 uses the second list of effects, and any other number uses the first.
    if (auto* game = GameOfField())
        for (auto tap : row_->Taps[areaId == 2]) game->GetEffectMgr().Start(tap, pos);
}
void BackGroundBase::StartFieldGimic(Object& obj) {
    auto const* battle = ShownBattle::GetIns();
    // Replays don't react to touch. Without a shown battle, isTouchable alone decides.
    if (!(battle && battle->GetBattle().IsReplayBattle) && isTouchable()) Run(RunSteps(&row_->Gimic, obj.tag));
}
void BackGroundBase::StartFieldShake() { Run(RunSteps(&row_->Shake, {})); }
void BackGroundBase::Run(Routine routine) {
    // Without routines_ the routine is dropped.
    if (routines_) routines_->StartRoutine(std::move(routine));
}

void BackGroundBase::UpdateFieldRandom() {
    if (!IsFieldRandom || row_->Whims.empty()) return;
    // Subtracts one frame's time, so it must be called once a frame.
    m_RandomActionTime -= engine::World::Get().clock().deltaTime;
    if (m_RandomActionTime > 0) return;
    // The next rest lasts 20 to 40 seconds; a chance of 0.5 gives 30. All whims that have an
    // animator are then triggered together.
    m_RandomActionTime = LEAST_REST * (1 + FieldChance());
    for (auto& whim : row_->Whims)
        if (auto* animator = m_FieldAnimatorDictionary.Find(whim)) animator->SetTrigger("LoopRandom");
}
}  // namespace battle
