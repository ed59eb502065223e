// Loads a stage: sounds, template, further files, then its parts by name.
#include <sstream>

#include "battle/view/scene/stage_tint.h"
#include "engine/assets/loader.h"
#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "engine/core/world.h"
#include "engine/render/animator.h"
#include "engine/render/particles.h"
#include "engine/render/scene_renderer.h"
#include "field.h"
#include "field_camera.h"
#include "field_rows.h"
#include "framework/assets/resources_manager.h"
#include "framework/toolbox.h"
#include "game/effects/effect_mgr.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/game_obj_mgr.h"
#include "game/prefab_mgr.h"

namespace battle {
using engine::GameObject, engine::Routine, engine::Until;
using Files = std::vector<std::string>;
static constexpr float MOST_WAIT = 15;  // seconds to wait for effects that don't get ready

namespace {
struct FieldRoutines : engine::Component {};

// A component of the stage's layout that lists its sounds.
struct AudioList : engine::Component {
    void Fields(engine::Binder& b) override { b("names", names); }
    std::string names;  // cue names, separated by blanks
};
}  // namespace

void AddFieldComponents() {
    static const engine::ComponentRow rows[] = {{"AudioList", &engine::TypeOf<AudioList>()}};
    engine::AddComponentRows(rows);
}

void BackGroundBase::CreateField(BattleCamera& battleCamera, Object& battle3DContainer, Object* cutInContainer) {
    _battleCamera = &battleCamera;
    // Without a camera in the container SetUp is skipped, and the resting pose stays as it was.
    if (auto* camera = battle3DContainer.GetComponentInChildren<engine::Camera>(true)) {
        auto* ground = camera->gameObject().Find("Camera 3DGround");
        auto* cutIn = cutInContainer ? cutInContainer->Find("Camera") : nullptr;
        battleCamera.SetUp(*camera, cutIn ? cutIn->GetComponent<engine::Camera>() : nullptr,
                           ground ? ground->GetComponent<engine::Camera>() : nullptr);
    }
    // The routines need an owner that exists before the stage does, because LoadField is itself a
    // routine and makes the stage only after its files have arrived.
    routines_ = GameObject::Create("FieldRoutines", &battle3DContainer).AddComponent<FieldRoutines>();
    IsLoadDone = HasFailed = false;
    routines_->StartRoutine(LoadField());
}

void BackGroundBase::Dim(bool isDark) {
    auto* const tint = field_ ? field_->GetComponentInChildren<SetShaderGlobalColorBG>(true) : nullptr;
    if (!tint) return;
    // Fading out is tied to IsFadeIn, so Dim(false) without a fade-in before it leaves the colours
    // alone.
    if (isDark)
        tint->ChangeGlobalShaderColorFadeIn();
    else if (tint->IsFadeIn)
        tint->ChangeGlobalShaderColorFadeOut();
}

// The files are released with the battle, even if they arrive after the stage was deleted.
static Routine LoadFieldFiles(Files files) {
    if (files.empty()) co_return;
    // The flag and the list of files are held by the callback itself. It may run after this
    // routine has been dropped with its stage, when the routine's own variables are gone.
    auto const isLoaded = std::make_shared<bool>(false);
    auto const loaded = [files, isLoaded] {
        *isLoaded = true;
        if (auto* resources = quivel::Toolbox::ResourcesManager.Get()) {
            auto& ofBattle = resources->BattleListAssetPathList;
            ofBattle.insert(ofBattle.end(), files.begin(), files.end());
        }
    };
    quivel::GameAssets::LoadGroup(files, loaded, true);
    auto const isDone = [isLoaded] { return *isLoaded; };
    co_await Until(isDone);
}

static std::string FieldName(int id) { return "3DField" + BackGroundBase::GetFieldIdString(id); }
// isFetch is false for the path given to LoadGroup and true for the path under which the loaded
// asset is looked up; the two must not be swapped.
static std::string FieldPath(int id, bool isFetch) {
    return quivel::GetAssetTypePath(FieldName(id), quivel::AssetLoadPathType::Field3D, isFetch);
}

// Runs as one sequence: sounds, scenery, template, effects, parts. A missing template either
// restarts it with the simple stage or sets HasFailed; IsLoadDone is set later, at the end of
// BattleFieldBuild.
Routine BackGroundBase::LoadField() {
    std::string const number = GetFieldIdString(FieldEffectId());
    auto* const game = quivel::GameMgr::GetIns();
    auto* const effects = game && game->IsReady() ? &game->GetEffectMgr() : nullptr;
    // the files are really called "FIeld"
    if (effects) effects->InitCommonEffect("Json/FIeld" + number + "EffectData", {.isBattle = true});
    // Sounds go by the effect stage, scenery by the stage's own id: a variant whose effects belong
    // to stage 5 loads s/se_field_05.acb but its own layout.
    Files const sounds{"s/se_field_" + number + ".acb", "b/" + MusicName() + ".acb", "b/" + MusicName() + ".awb"};
    Files scenery{FieldPath(FieldId(), false)};
    if (row_->Scenery) scenery.push_back(FieldPath(row_->Scenery, false));
    if (!row_->Picture.empty())
        scenery.push_back(quivel::GetAssetTypePath(row_->Picture, quivel::AssetLoadPathType::Uilang3DField, false));
    co_await LoadFieldFiles(sounds);
    co_await LoadFieldFiles(scenery);

    auto const layout = FieldPath(FieldId(), true);
    if (!engine::FindAsset<engine::LayoutAsset>(layout) && !quivel::IsTemplate(layout)) {
        engine::LogError("the stage " + layout + " is missing");
        // The simple stage is the last resort. If stage 12 is missing, row_ switches to stage 9
        // and the load starts over; if that is missing as well, this check ends it instead of
        // trying forever.
        if (FieldId() == SIMPLE_STAGE_ID) {
            HasFailed = true;
            co_return;
        }
        row_ = &FieldRowOf(SIMPLE_STAGE_ID);  // try again with the simple stage
        Run(LoadField());
        co_return;
    }
    auto& field = engine::MakeTemplate(layout);
    field.name = FieldName(FieldId());
    field_ = field;
    if (game && game->IsReady()) field.SetParent(game->GetGameObjMgr().GetGameObj());
    field.SetActive(true);
    if (effects) {
        // Late effects don't block the battle. With the clock at 40, the wait ends just after 55
        // at the latest and the stage is built anyway.
        auto const end = engine::World::Get().clock().time + MOST_WAIT;
        auto const isReady = [effects, end] {
            return (effects->IsFieldEffectReady && effects->IsBattleUIEffectReady) ||
                   engine::World::Get().clock().time > end;
        };
        co_await Until(isReady);
        if (!effects->IsFieldEffectReady || !effects->IsBattleUIEffectReady)
            engine::LogWarning(field_->name + ": its effects were not ready in time");
    }
    BattleFieldBuild();
}

// Shows the picture for the player's language. Without one the part keeps its own.
void BackGroundBase::ShowPicture(Object& part) {
    auto const path = quivel::GetAssetTypePath(row_->Picture, quivel::AssetLoadPathType::Uilang3DField, true);
    auto* const picture = engine::FindAsset<engine::Texture>(path);
    if (auto* surface = part.GetComponent<engine::SpriteRenderer>(); surface && picture)
        surface->atlas = nullptr, surface->sprite = *picture;
}

// Collects the stage's parts. Parts that the layout lacks are logged and skipped.
void BackGroundBase::BattleFieldBuild() {
    auto& field = *field_;
    if (auto* audio = field.GetComponent<AudioList>()) {
        // The order of the names matters, because the step "audio 0" plays the first of them.
        std::istringstream names(audio->names);
        for (std::string cue; names >> cue;) GimicAudioList.push_back(cue);
    }
    std::string missing;
    // An empty path means that the row names no such part, which isn't logged. A missing parent
    // counts as a missing part, so a layout without its model lists everything below the model
    // too.
    auto const part = [&missing](GameObject* parent, std::string_view path) -> GameObject* {
        if (path.empty()) return nullptr;
        auto* found = parent ? parent->Find(path) : nullptr;
        if (!found) missing += " " + std::string(path);
        return found;
    };
    auto* model = part(&field, row_->Model);
    auto* particles = part(model, row_->Particles);
    model_ = model, particles_ = particles;
    for (auto& [key, path] : row_->Objects) {
        auto* object = part(model, path);
        // Add drops null, so a missing object gets no entry. The animator shares the object's key
        // and is dropped likewise if there is none.
        _fieldObjDictionary.Add(key, object);
        if (object) m_FieldAnimatorDictionary.Add(key, object->GetComponent<engine::Animator>());
    }
    for (auto& [key, path] : row_->ParticleSystems)
        if (auto* object = part(path.find('/') == std::string::npos ? particles : model, path))
            _fieldParticleSystemDictionary.Add(key, object->GetComponent<engine::ParticleSystem>());
    for (auto& path : row_->Shows)
        if (auto* object = part(model, path)) ShowPicture(*object);
    if (!missing.empty()) engine::LogWarning(field.name + " lacks" + missing);

    // This may be called after the stage was deleted, so it holds a weak pointer and uses the
    // stage only once that proves it is still there.
    auto const finish = [this, alive = std::weak_ptr(alive_)] {
        if (!alive.lock()) return;
        // Set before the build steps start: those after a "wait" run when the stage already counts
        // as loaded.
        IsLoadDone = true;
        Run(RunSteps(&row_->Build, {}));
    };
    auto* const game = quivel::GameMgr::GetIns();
    // Without a ready game there is no effect manager to adjust the shaders, so the stage is
    // finished at once.
    if (!game || !game->IsReady()) return finish();
    std::vector<engine::Ref<GameObject>> objects;
    for (auto& [key, object] : _fieldObjDictionary.All()) objects.push_back(object);
    game->GetEffectMgr().SetUIParticleShader(std::move(objects), finish, true, true);
}
}  // namespace battle
