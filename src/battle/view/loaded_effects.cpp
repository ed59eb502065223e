/*
 * Loads files for battle effects and then plays the objects made from them. A load starts in the
 * constructor and sets a shared flag, which Update checks until the effect can end.
 * WaitLoadEffectVfx builds on this: it loads the file, creates the object and waits until its
 * shader is set. LoadAndPlayEffectVfx joins loading and playing through a shared holder, which the
 * first part fills and the second reads. While a battle is being restored, effect objects are
 * neither loaded nor played.
 */
#include "battle/view/loaded_effects.h"

#include "battle/model/card/battle_card_base.h"
#include "battle/show/battle_manager_base.h"
#include "battle/view/manager/loading_sign.h"
#include "engine/audio/audio_source.h"
#include "engine/render/particles.h"
#include "engine/ui/widget.h"
#include "framework/assets/resources_manager.h"
#include "framework/toolbox.h"
#include "game/effects/effect_mgr.h"
#include "game/game_mgr.h"
#include "game/sound/sound_mgr.h"

namespace battle {
using engine::GameObject;
using quivel::GetAssetTypePath, quivel::AssetLoadPathType;
static constexpr auto IsRecovering = &BattleManagerBase::IsRecovering;
// Gives null until the game manager is ready, so callers must handle a missing game.
static quivel::GameMgr* Game() {
    auto* game = quivel::GameMgr::GetIns();
    return game && game->IsReady() ? game : nullptr;
}

// ---- files
WaitLoadResourceVfx::WaitLoadResourceVfx(std::string path, Callback callback)
    : ResourcePaths{std::move(path)}, m_callback(std::move(callback)) {
    // This callback stays in m_callback and is called by Update, unlike the one in the constructor
    // below, which the load itself calls.
    StartLoad({});
}
WaitLoadResourceVfx::WaitLoadResourceVfx(Paths paths, Callback callbackImmediately) : ResourcePaths(std::move(paths)) {
    StartLoad(std::move(callbackImmediately));
}
void WaitLoadResourceVfx::StartLoad(Callback callbackImmediately) {
    // Holds copies of the paths and only a weak pointer to the flag, so it may run after this
    // effect is gone. The callback is then skipped, but the paths are still recorded for release.
    auto loaded = [paths = ResourcePaths, callbackImmediately, done = std::weak_ptr(m_finishedResourcesLoading)] {
        if (auto const waits = done.lock()) {
            *waits = true;
            if (callbackImmediately) callbackImmediately();
        }
        if (auto* resources = quivel::Toolbox::ResourcesManager.Get()) {  // they are released with the battle
            auto& ofBattle = resources->BattleListAssetPathList;
            ofBattle.insert(ofBattle.end(), paths.begin(), paths.end());
        }
    };
    // Without a resources manager nothing is loaded and the flag is set at once, so the effect
    // ends at its next update instead of waiting forever.
    if (auto* resources = quivel::Toolbox::ResourcesManager.Get())
        resources->StartCoroutine_LoadAssetGroupAsync(ResourcePaths, std::move(loaded), true);
    else
        loaded();
}
void WaitLoadResourceVfx::Update(float, EffectVfxList&) {
    // Reports the wait on every update until the flag is set.
    if (!*m_finishedResourcesLoading) return LoadingSign::AnEffectWaits();
    end_ = true;
    if (m_callback) m_callback();
}
std::vector<VfxBase::Loading> WaitLoadResourceVfx::LoadingEntries() const {
    std::vector<Loading> all;
    for (auto const& path : ResourcePaths) all.push_back({"WaitLoadResourceVfx", path});
    return all;
}

// The name "12" gives the file "v/vo_12.acb" and the cue name "vo_12".
WaitLoadVoiceResourceVfx::WaitLoadVoiceResourceVfx(BattleCardBase& card, const std::string& voiceFileName)
    : WaitLoadResourceVfx("v/vo_" + voiceFileName + ".acb"), card_(card), m_cueName("vo_" + voiceFileName) {}
void WaitLoadVoiceResourceVfx::Update(float dt, EffectVfxList& effects) {
    WaitLoadResourceVfx::Update(dt, effects);
    // The base update sets end_ once the sheet is loaded, so the view isn't given the cue name
    // before that.
    if (end_) card_->GetBattle().context->View(*card_).SetVoiceFileCueName(m_cueName);
}

// ---- effects
WaitLoadEffectVfx::WaitLoadEffectVfx(std::string fileName, SetEffectObject setEffectObject)
    : FileName(std::move(fileName)) {
    // Nothing is registered in these cases, and setEffectObject is never called.
    if (IsRecovering() || FileName.empty()) return;
    auto* ready = new WaitCallbackVfx;
    // Owns the new effect from the start, because the lambda below holds only a plain pointer to
    // it.
    Vfx const owner(ready);
    Register(MakeVfx<WaitLoadResourceVfx>(GetAssetTypePath(FileName, AssetLoadPathType::Effect2D, false)));
    // this object owns all three effects, so the pointers stay valid
    Register(InstantVfx::Create([this, ready, set = std::move(setEffectObject)] { Prepare(*ready, set); }));
    // Registered last: the sequence loads, then prepares, then stays here until Prepare's callback
    // releases it.
    Register(owner);
}
void WaitLoadEffectVfx::Prepare(WaitCallbackVfx& ready, const SetEffectObject& setEffectObject) const {
    // Keeps its own reference to the waiting effect, since the shader may be finished long after
    // this call.
    auto const callback = [ready = Vfx(&ready)] { static_cast<WaitCallbackVfx*>(ready.Get())->Callback(); };
    try {
        auto* game = Game();
        auto* effects = game ? &game->GetEffectMgr() : nullptr;
        auto& object = engine::MakeEffect(GetAssetTypePath(FileName, AssetLoadPathType::Effect2D, true),
                                          effects ? effects->BattleEffectContainer() : nullptr);
        if (effects)
            effects->SetUIParticleShader(&object, callback, true, false);
        else
            callback();
        // Doesn't wait for the shader, so the receiver may get the object before its shader is
        // set.
        if (setEffectObject) setEffectObject(object);
    } catch (...) {
        callback();  // the caller must not wait for an effect that can't be made
        throw;
    }
}
WaitLoadEffectAndSetSeVfx::WaitLoadEffectAndSetSeVfx(std::string fileName, std::string criSeName,
                                                     SetEffectObject setEffectObject)
    : WaitLoadEffectVfx(std::move(fileName),
                        [criSeName = std::move(criSeName), set = std::move(setEffectObject)](GameObject& object) {
                            // Checked again because loading takes time and the state may have
                            // changed since. If sounds are rejected, the whole object is destroyed
                            // and the receiver never gets it, so the effect isn't seen either.
                            auto* game = Game();
                            if (IsRecovering() || (game && game->GetSoundMgr().IsRejectNewSound()))
                                return object.Destroy();
                            if (!criSeName.empty()) object.NeedComponent<engine::AudioSource>().cueName = criSeName;
                            if (set) set(object);
                        }) {}

// If several particle systems have a material, the last one wins: with A before B, every picture
// ends up with B's texture.
void LendTexture(const GameObject& effect, const GameObject& pictures) {
    for (auto const* particles : effect.GetComponentsInChildren<engine::ParticleSystem>(true))
        if (particles->sharedMaterial)
            for (auto* picture : pictures.GetComponentsInChildren<engine::Picture>(true))
                picture->mainTexture = particles->sharedMaterial->MainTexture();
}

// Only this constructor sets isAtTarget_, so places given as a position are never gone.
// GetPosition uses the target unchecked, so test IsGone first.
EffectPlace::EffectPlace(GameObject& target)
    : GetPosition([target = engine::Ref(&target)] { return target->Position(); }), Target(&target), isAtTarget_(true) {}

PlayEffectVfx::PlayEffectVfx(GetEffectObject getLoadedEffectObject, EffectPlace place) {
    // Leaves place_ unset, which makes Play end without touching the missing getter.
    if (IsRecovering()) return;
    _getLoadedEffectObject = std::move(getLoadedEffectObject);
    place_ = std::move(place);
}
void PlayEffectVfx::Play() {
    if (!IsRecovering() && place_) {
        // The getter may return null if loading failed. The check for a lost target must come
        // before GetPosition, which would use the destroyed object.
        _effectObject = _getLoadedEffectObject();
        // its target was destroyed, so nothing else would end it
        if (_effectObject && place_->IsGone()) DestroyEffect();
        if (_effectObject) {
            _effectObject->SetActive(true);
            _effectObject->SetPosition(place_->GetPosition());
            _effectObject->NeedComponent<engine::ParticleSystem>().Play();
        }
    }
    end_ = true;
}
void PlayEffectVfx::UpdateEffect() {
    // Also covers an effect that never got an object, so it leaves the list of visible effects.
    if (!_effectObject) {
        isEffectEnd_ = true;
        return;
    }
    auto& object = *_effectObject;
    auto const* target = place_->Target.Get();
    if (place_->IsFollow && target) object.SetPosition(target->Position());
    if (place_->IsFollowPosition) object.SetPosition(place_->GetPosition());
    // Applied last, so it overrides both flags above. A target scale of 1.2 gives the effect a
    // scale of 1, and 0.6 gives 0.5.
    if (place_->IsFollowAll && target) {
        object.SetPosition(target->Position());
        // Effects are drawn for cards of the raised hand, whose scale is 1.2.
        object.SetLocalScale(target->LocalScale() / 1.2f);
        object.SetRotation(target->Rotation());
    }
    // Must stay last, because it may destroy the object used above.
    RemoveCheck();
}
// Needs a valid _effectObject. An object without particles is destroyed at the first check, and
// paused particles keep theirs alive.
void PlayEffectVfx::RemoveCheck() {
    auto* particles = _effectObject->GetComponent<engine::ParticleSystem>();
    if (!particles || !(particles->IsPlaying() || particles->IsPaused() || particles->IsAlive())) DestroyEffect();
}
void PlayEffectVfx::DestroyEffect() {
    if (_effectObject) _effectObject->Destroy();
    _effectObject = {};
    isEffectEnd_ = true;
}
void PlayEffectAndSeVfx::Play() {
    // The base class fetches the object, so it must run first. The object is still null if nothing
    // was loaded or the target is gone.
    PlayEffectVfx::Play();
    if (!_effectObject) return;
    if (auto* sound = _effectObject->GetComponent<engine::AudioSource>()) sound->Play();
}

LoadAndPlayEffectVfx::LoadAndPlayEffectVfx(const std::string& fileName, const std::string& criSeName, EffectPlace place,
                                           float waitTime)
    : LoadFileName(fileName + " " + criSeName) {
    if (IsRecovering()) return;
    // Shared by the loading and the playing part, and deleted with the last of them. Play
    // activates the object, so one that is still inactive was never shown and has no other owner
    // to remove it.
    struct Kept {
        engine::Ref<GameObject> object;
        ~Kept() {
            if (object && !object->ActiveSelf()) object->Destroy();  // it was loaded but never played
        }
    };
    auto const kept = std::make_shared<Kept>();
    RegisterToLoadingVfx(MakeVfx<WaitLoadEffectAndSetSeVfx>(fileName, criSeName,
                                                            [kept](GameObject& object) { kept->object = &object; }));
    // The object is fetched when playing starts, not now, because it doesn't exist yet.
    Parallel shown = MakeVfx<PlayEffectAndSeVfx>([kept] { return kept->object.Get(); }, std::move(place));
    // Playing ends at once, so this wait alone sets how long the main part lasts.
    shown.Add(WaitVfx::Create(waitTime));
    RegisterToMainVfx(std::move(shown));
}
}  // namespace battle
