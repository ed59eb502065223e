/*
 * Builds effects ahead of time from JSON lists and lends them out by type. A list passes through
 * InitCommonEffect, which loads the effects' assets, MakeFirstOnes, which creates one object per
 * row and has its materials set, and MakeCopies, which multiplies that object and reports ready.
 * Start and its relatives search _effectList for an effect that isn't on, and Update switches
 * effects off when their particles are gone. InitTouchEffect creates the container in which
 * effects are placed. Loads can end late, so their callbacks share the List and check alive_
 * before using the manager.
 */
#include "effect_mgr.h"

#include <algorithm>

#include "effect.h"
#include "effect_battle.h"
#include "engine/assets/resources.h"
#include "engine/core/log.h"
#include "engine/data/json.h"
#include "engine/render/particles.h"
#include "framework/assets/resources_manager.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/game_obj_mgr.h"
#include "game/prefab_mgr.h"
#include "motion_utils.h"

namespace quivel {
using engine::Ref, engine::Vec3, engine::Quat;
using Object = EffectMgr::Object;

// ---- names
static constexpr std::string_view typeNames[] = {
#define QUIVEL_ROW(name) #name,
    QUIVEL_EFFECT_TYPES(QUIVEL_ROW)
#undef QUIVEL_ROW
};
// The position in typeNames serves as the enum value, so names and values must keep the same
// order. Unknown names give NONE.
EffectType ToStrType(std::string_view name) {
    auto const* found = std::ranges::find(typeNames, name);
    return found == std::end(typeNames) ? EffectType::NONE : EffectType(found - typeNames);
}

// ---- lists
struct EffectMgr::EffectDetail {
    EffectType Type = EffectType::NONE;
    std::string Path, SePath;
    int Number = 0;
    bool IsFollowScale = false;
    // The object that MakeCopies copies. It stays null if the asset is missing, and then no copies
    // are made.
    Ref<Object> first;
};
// What the stages of a load hand on. groups is the vector that InitCommonEffect returns, so later
// additions reach its caller.
struct EffectMgr::List {
    std::vector<EffectDetail> details;
    ListUse use;
    Names groups;
    Callback callback;
};

// Unreadable rows and lists are left out.
template <class Detail>
static std::vector<Detail> ReadList(std::string_view filePath) {
    std::vector<Detail> details;
    auto const* file = engine::LoadResource<engine::TextAsset>(filePath);
    auto const rows = file ? engine::Json::TryParse(file->text) : std::nullopt;
    if (!rows || !rows->IsArray()) {
        engine::LogWarning("the effect list " + std::string(filePath) + " can't be read");
        return details;
    }
    // Declared outside the loop because a value holds for the rows below it too: with "1", no
    // entry and "0" in three rows, the result is true, true, false.
    bool isFollowScale = false;
    for (auto const& row : rows->Items()) {
        auto const text = [&row](std::string_view key) {
            auto const* value = row.Find(key);
            return value ? value->ToText() : std::string();
        };
        if (row.Has("SCALE_FOLLOW")) isFollowScale = text("SCALE_FOLLOW") == "1";
        // A row without NUM has 0: InitTouchEffect then creates nothing, while MakeFirstOnes still
        // creates one object.
        Detail detail{.Type = ToStrType(text("TYPE")),
                      .Path = text("PATH"),
                      .SePath = text("SEPATH"),
                      .Number = row.Has("NUM") ? row["NUM"].ToInt() : 0,
                      .IsFollowScale = isFollowScale,
                      .first = {}};
        if (detail.Path.empty())
            engine::LogWarning(std::string(filePath) + ": an effect without a path");
        else
            details.push_back(std::move(detail));
    }
    return details;
}

EffectMgr::EffectMgr() = default;
EffectMgr::~EffectMgr() {
    for (auto& container : {_effectContainer, _battleEffectContainer})
        if (container) container->Destroy();
}

// Null without a game. If the prefab can't be created, an empty object takes its place, so effects
// still have a parent.
Object* EffectMgr::NewContainer(const char* path) const {
    auto* game = GameMgr::GetIns();
    if (!game) return nullptr;
    auto& prefabs = game->GetPrefabMgr();
    prefabs.Load(path);
    Object* made = prefabs.CreateIns(path);
    prefabs.UnLoad(path);
    std::string_view const name(path);
    // rfind gives 16 for "Prefab/Container/_EffectContainer", so the name is "_EffectContainer".
    // Without a slash, npos + 1 is 0 and the whole path is the name.
    if (!made) made = &Object::Create(name.substr(name.rfind('/') + 1));
    made->SetParent(game->GetGameObjMgr().GetGameObj(), false);
    return made;
}

// Init also resets what a copy took over from its original, so a new entry is free. Appending
// keeps older effects first in the search.
Effect& EffectMgr::Add(Object& object, const EffectDetail& detail) {
    object.SetParent(_effectContainer.Get(), false);
    auto& effect = object.NeedComponent<Effect>();
    effect.Init(detail.Type, detail.SePath, detail.IsFollowScale);
    _effectList.push_back(effect);
    return effect;
}

void EffectMgr::InitTouchEffect() {
    _effectContainer = NewContainer("Prefab/Container/_EffectContainer");
    for (auto const& detail : ReadList<EffectDetail>("Json/TouchEffectData")) {
        auto& prefabs = GameMgr::GetIns()->GetPrefabMgr();
        prefabs.Load(detail.Path);
        for (int i = 0; i < detail.Number; ++i) {
            Object* object = prefabs.CreateIns(detail.Path);
            if (!object) break;
            SetParticleShader(*object);
            Add(*object, detail);
        }
    }
    IsPreInEffectReady = true;
}

// Readiness flags drop here and rise in MakeCopies, so others can wait for them. A list that isn't
// for a battle also replaces the previous one in _latestEffectObjList; the older effects stay in
// _effectList.
EffectMgr::Names EffectMgr::InitCommonEffect(std::string_view filePath, ListUse use, Callback callback) {
    if (use.isBattle)
        IsFieldEffectReady = false;
    else
        _latestEffectObjList.clear();
    if (use.isBattleEffect) IsBattleUIEffectReady = false;

    auto const list = std::make_shared<List>(
        List{ReadList<EffectDetail>(filePath), use, std::make_shared<std::vector<std::string>>(), std::move(callback)});
    for (auto const& detail : list->details)
        list->groups->push_back(GetAssetTypePath(detail.Path, AssetLoadPathType::Effect2D, false));
    GameAssets::LoadGroup(
        *list->groups,
        [this, alive = std::weak_ptr(alive_), list] {
            if (alive.lock()) MakeFirstOnes(list);
        },
        true);
    return list->groups;
}

// Creates one object per row and has its materials set before anything is copied, so that the
// copies take them over and the names are searched once.
void EffectMgr::MakeFirstOnes(const std::shared_ptr<List>& list) {
    auto* resources = Toolbox::ResourcesManager.Get();
    if (list->use.isBattle && resources) {
        auto& ofBattle = resources->BattleListAssetPathList;
        ofBattle.insert(ofBattle.end(), list->groups->begin(), list->groups->end());
    }
    std::vector<Ref<Object>> made;
    for (auto& detail : list->details) {
        auto const path = GetAssetTypePath(detail.Path, AssetLoadPathType::Effect2D, true);
        if (!GameAssets::Find<engine::LayoutAsset>(path)) {
            engine::LogWarning("the effect " + detail.Path + " is not there");
            // detail.first stays null, which makes MakeCopies skip the row.
            continue;
        }
        auto& object = engine::MakeEffect(path, _effectContainer.Get());
        auto& effect = Add(object, detail);
        detail.first = object;
        made.emplace_back(object);
        // Decides what destroys the effect later: ClearBattleFeildEffect or
        // DisposeLatestMadeEffects.
        if (list->use.isBattle)
            _battleFieldEffectList.emplace_back(object);
        else
            _latestEffectObjList.emplace_back(effect);
    }
    auto const more = SetUIParticleShader(
        std::move(made),
        [this, alive = std::weak_ptr(alive_), list] {
            if (alive.lock()) MakeCopies(*list);
        },
        list->use.isBattle, list->use.isField);
    // The caller already holds this vector, and so also gets the material groups to release.
    list->groups->insert(list->groups->end(), more->begin(), more->end());
}

void EffectMgr::MakeCopies(const List& list) {
    // The same condition as in HideUnlessField, so that copies match their first object.
    bool const staysActive = list.use.isBattle && list.use.isField;
    for (auto const& detail : list.details) {
        // Starts at 1 because the first object counts: with Number 3, i is 1 and 2, which makes
        // three objects. first is checked too, as it may have been destroyed during the load.
        for (int i = 1; i < detail.Number && detail.first; ++i) {
            auto& object = engine::Instantiate(*detail.first, _effectContainer.Get());
            auto& effect = Add(object, detail);
            if (!staysActive) object.SetActive(false);  // the first one may already be playing
            if (list.use.isBattle)
                _battleFieldEffectList.emplace_back(object);
            else
                _latestEffectObjList.emplace_back(effect);
        }
    }
    // The flags are set before the callback, which may want to start the new effects.
    if (list.use.isBattle) IsFieldEffectReady = true;
    if (list.use.isBattleEffect) IsBattleUIEffectReady = true;
    if (list.callback) list.callback();
}

void EffectMgr::Update() {
    for (std::size_t i = 0; i < _effectList.size(); ++i) {
        auto* effect = _effectList[i].Get();
        // The drag effect stays in use even without particles, until something such as Stop or Off
        // ends its use. Effects that were destroyed are null here.
        if (!effect || !effect->IsOn() || effect->GetEffectType() == EffectType::CMN_INPUT_DRAG_1 || effect->IsPlay())
            continue;
        effect->Off();
        effect->gameObject().SetActive(false);
    }
}

// ---- playing
Effect* EffectMgr::FirstFree(EffectType type) const {
    for (auto const& effect : _effectList)
        if (effect && effect->GetEffectType() == type && !effect->IsOn()) return effect.Get();
    return nullptr;
}
Effect* EffectMgr::FirstInUse(EffectType type) const {
    for (auto const& effect : _effectList)
        if (effect && effect->GetEffectType() == type && effect->IsOn()) return effect.Get();
    return nullptr;
}
Effect* EffectMgr::ByObject(const Object& obj) const {
    for (auto const& effect : _effectList)
        if (effect && &effect->gameObject() == &obj) return effect.Get();
    return nullptr;
}

Effect* EffectMgr::Start(EffectType type, Vec3 pos, Quat rot, int layer) {
    auto* effect = FirstFree(type);
    if (!effect) return nullptr;
    if (layer != -1) MotionUtils::SetLayerAll(effect->gameObject(), layer);
    effect->Play(pos, rot);
    return effect;
}
Effect* EffectMgr::Start(EffectType type, Vec3 pos, Object* obj) {
    auto* effect = FirstFree(type);
    if (effect) effect->Play(pos, obj);
    return effect;
}
Effect* EffectMgr::Start(EffectType type, float posX, float posY) {
    auto* effect = FirstFree(type);
    // Remembers the effect if it had to be taken from use, for ClearLastCacheEffect; finding a
    // free one resets this to null. With two busy effects of the type, the one created first is
    // restarted.
    _lastCacheEffect = effect ? nullptr : FirstInUse(type);
    if (_lastCacheEffect) {
        effect = _lastCacheEffect.Get();
        effect->Stop();
    }
    if (effect) effect->Play(Vec3(posX, posY, 0));
    return effect;
}
Effect* EffectMgr::Start(EffectType type) {
    auto* effect = FirstFree(type);
    if (effect) effect->Play();
    return effect;
}
static Effect* PlayFadingIn(Effect* effect, float posX, float posY) {
    if (effect) {
        // Play then places the effect, shows its object and starts the sound, which FadeIn alone
        // doesn't.
        effect->FadeIn();
        effect->Play(Vec3(posX, posY, 0));
    }
    return effect;
}
Effect* EffectMgr::StartTouchEffect(EffectType type, float posX, float posY) {
    return PlayFadingIn(FirstFree(type), posX, posY);
}
Effect* EffectMgr::FadePlay(const Object& obj, float posX, float posY) {
    return PlayFadingIn(ByObject(obj), posX, posY);
}
Effect* EffectMgr::FadeStop(const Object& obj) {
    auto* effect = ByObject(obj);
    if (effect) effect->FadeOut();
    return effect;
}
Effect* EffectMgr::FadeStop(EffectType type) {
    auto* effect = FirstInUse(type);
    if (effect) effect->FadeOut();
    return effect;
}
Effect* EffectMgr::Stop(EffectType type) {
    auto* effect = FirstInUse(type);
    if (effect) effect->Stop();
    return effect;
}
void EffectMgr::ClearLastCacheEffect() {
    if (_lastCacheEffect) _lastCacheEffect->Stop();
    _lastCacheEffect = nullptr;
}

Effect* EffectMgr::StartBuff(EffectType type, Object& obj) {
    auto* effect = FirstFree(type);
    if (effect) effect->PlayBuff(obj);
    return effect;
}
Effect* EffectMgr::StartBuffLookAt(EffectType type, Object& fromObject, Object& toObject) {
    auto* effect = FirstFree(type);
    if (effect) effect->StartLookAtEffect(fromObject, toObject);
    return effect;
}
Effect* EffectMgr::StartBuffLookAtCamera(EffectType type, Object& fromObject, engine::Camera* toCamera) {
    auto* effect = FirstFree(type);
    if (effect) effect->StartLookAtCameraEffect(fromObject, toCamera);
    return effect;
}
// A null obj finds an effect in use that follows nothing.
Effect* EffectMgr::CheckPlayBuff(EffectType type, const Object* obj) const {
    for (auto const& effect : _effectList)
        if (effect && effect->GetEffectType() == type && effect->IsOn() && effect->GetChaseObjIns() == obj)
            return effect.Get();
    return nullptr;
}
Effect* EffectMgr::StopBuff(EffectType type, const Object* obj) {
    auto* effect = CheckPlayBuff(type, obj);
    if (effect) effect->StopBuff();
    return effect;
}

// ---- effects for battles
void EffectMgr::ResetBattleEffects(BattleEffects& effects, bool& isReady) {
    // Nothing is loaded, so the map is ready as soon as it is empty.
    isReady = false;
    effects.clear();
    isReady = true;
}
// Null both for an unknown key and for an effect that was destroyed.
EffectBattle* EffectMgr::Find(const BattleEffects& effects, std::string_view key) {
    auto const found = effects.find(key);
    return found == effects.end() ? nullptr : found->second.Get();
}
void EffectMgr::SetupEffectContainer() {
    if (!_battleEffectContainer) _battleEffectContainer = NewContainer("Prefab/Container/_BattleEffectContainer");
}
void EffectMgr::DestroyBattleEffectContainer() {
    if (_battleEffectContainer) _battleEffectContainer->Destroy();
    // Lets SetupEffectContainer create a new one right away, even if the old object goes later.
    _battleEffectContainer = nullptr;
}
void EffectMgr::ImmediateDestroyBattleEffectContainer() {
    if (_battleEffectContainer) _battleEffectContainer->DestroyNow();
    _battleEffectContainer = nullptr;
}

void EffectMgr::ClearBattleFeildEffect() {
    // Takes the list over and leaves the member empty in one step. Objects that are already gone
    // are skipped.
    for (auto const& object : std::exchange(_battleFieldEffectList, {})) {
        if (!object) continue;
        if (auto const* effect = object->GetComponent<Effect>()) RemoveEffectList(*effect);
        object->Destroy();
    }
    std::erase_if(_effectList, [](auto const& effect) { return !effect; });
}
void EffectMgr::RestUnneededEffect() {
    if (!_effectContainer) return;
    // Compares the container with _effectList, so an effect that should survive has to be in the
    // list before this runs.
    for (auto* effect : _effectContainer->GetComponentsInChildren<Effect>(true))
        if (std::ranges::find(_effectList, Ref(effect)) == _effectList.end()) effect->gameObject().Destroy();
}
// Erasing in place keeps the order of the rest, which decides what FirstFree finds. The object
// itself lives on.
void EffectMgr::RemoveEffectList(const Effect& effect) {
    auto const found = std::ranges::find_if(_effectList, [&](auto const& one) { return one.Get() == &effect; });
    if (found != _effectList.end()) _effectList.erase(found);
}
void EffectMgr::DisposeLatestMadeEffects() {
    for (auto const& effect : std::exchange(_latestEffectObjList, {})) {
        if (!effect) continue;
        effect->Stop();
        // Taken out before Destroy, so that FirstFree can't hand it out again.
        RemoveEffectList(*effect);
        effect->gameObject().Destroy();
    }
}
}  // namespace quivel
