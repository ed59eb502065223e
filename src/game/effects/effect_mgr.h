// Effects that are made in advance from lists ("Json/EffectData" …) and used again and again: touches, landings, auras
// around cards, titles of results. Whoever starts one gets it, or none if all of its kind are in use.
// Bodies: lists, starting and stopping in effect_mgr.cpp, materials in effect_materials.cpp.
#pragma once
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "effect_type.h"
#include "engine/core/game_object.h"
#include "masterdata/cards/effect_types.h"

namespace engine {
class Camera;
class SceneRenderer;
}  // namespace engine

namespace quivel {
class Effect;
class EffectBattle;

struct EffectListUse {
    bool isBattle = false;        // goes with the battle
    bool isField = false;         // of a stage: stays visible
    bool isBattleEffect = false;  // of the battle's own screens
};

class EffectMgr {
public:
    using EffectType = quivel::EffectType;
    using MoveType = EffectMoveType;
    using EngineType = EffectEngineType;
    using TargetType = EffectTargetType;
    using Object = engine::GameObject;
    using Vec3 = engine::Vec3;
    using Names = std::shared_ptr<std::vector<std::string>>;  // of asset groups; it may grow after the call
    using Callback = std::function<void()>;

    EffectMgr();
    ~EffectMgr();
    EffectMgr(const EffectMgr&) = delete;

    // ---- lists. The callback comes when all is made, also where a list or an effect is missing.
    void InitTouchEffect();
    using ListUse = EffectListUse;
    Names InitCommonEffect(std::string_view filePath, ListUse = {}, Callback callback = {});
    void Initialize() { IsPreInEffectReady = true; }
    void Update();  // once a frame: effects whose particles have gone are free again

    // ---- play. All answer the effect, or none: nothing of that kind was free, or played.
    Effect* Start(EffectType, Vec3 pos, engine::Quat rot, int layer = -1);  // layer -1: its own
    Effect* Start(EffectType, Vec3 pos, Object* obj = nullptr);             // follows obj from the next frame on
    Effect* Start(EffectType, float posX, float posY);  // under a finger: the first of them begins anew if all are busy
    Effect* Start(EffectType);                          // where it is
    Effect* StartTouchEffect(EffectType, float posX, float posY);
    Effect* FadePlay(const Object& obj, float posX, float posY);  // the effect that obj is
    Effect* FadeStop(const Object& obj);                          // fades away, and is free then
    Effect* FadeStop(EffectType);
    Effect* Stop(EffectType);
    void ClearLastCacheEffect();

    // Effects that last, and follow an object. They end by themselves when it is gone.
    Effect* StartBuff(EffectType, Object& obj);
    Effect* StartBuffLookAt(EffectType, Object& fromObject, Object& toObject);
    Effect* StartBuffLookAtCamera(EffectType, Object& fromObject, engine::Camera* toCamera);
    Effect* StopBuff(EffectType, const Object* obj);
    Effect* CheckPlayBuff(EffectType, const Object* obj) const;  // the one that plays

    // ---- of battles
    void InitBattleEffect() { ResetBattleEffects(_playerBattleEffect, IsPlayerBattleEffectReady); }
    void InitEnemyBattleEffect() { ResetBattleEffects(_enemyBattleEffect, IsEnemyBattleEffectReady); }
    EffectBattle* GetEffectBattle(std::string_view key) const { return Find(_playerBattleEffect, key); }
    EffectBattle* GetEnemyEffectBattle(std::string_view key) const { return Find(_enemyBattleEffect, key); }
    void SetupEffectContainer();
    void DestroyBattleEffectContainer();
    void ImmediateDestroyBattleEffectContainer();
    Object* BattleEffectContainer() const { return _battleEffectContainer.Get(); }
    Object* EffectContainer() const { return _effectContainer.Get(); }

    void ClearBattleFeildEffect();  // all that the battle's lists have made
    void RestUnneededEffect();      // what lies in the container and belongs to nobody
    void RemoveEffectList(const Effect&);
    void DisposeLatestMadeEffects();  // of the latest list that was not a battle's

    bool IsPreInEffectReady = false, IsFieldEffectReady = false, IsBattleUIEffectReady = false;
    bool IsPlayerBattleEffectReady = false, IsEnemyBattleEffectReady = false;

    // ---- materials. Renderers are named after what they need: "ef_…", "sp_…" and "img_…" after their material, with
    // "&" and another one for trails; animations "md_…" after their model. The object ends inactive, unless it is part
    // of a battle's stage. The answer lists the groups to be released with the screen.
    Names SetUIParticleShader(Object* effectObj, Callback callback = {}, bool isBattle = false, bool isField = false);
    Names SetUIParticleShader(std::vector<engine::Ref<Object>> effectObjList, Callback callback = {},
                              bool isBattle = false, bool isField = false);
    Names LoadUIParticleShader(Object* effectObj, Callback callback = {}, bool isBattle = false);   // without attaching
    Names SetOnlyUIParticleShader(Object* effectObj, bool isBattle = false, bool isField = false);  // of loaded groups
    static void SetParticleShader(Object& effectObj);  // of built-in effects: they have their materials
    static void ChangeMaskShader(const Object& effectObj, int stencil);  // shown only where that stencil is

private:
    using BattleEffects = std::map<std::string, engine::Ref<EffectBattle>, std::less<>>;
    struct EffectDetail;
    struct List;
    static void ResetBattleEffects(BattleEffects&, bool& isReady);
    static EffectBattle* Find(const BattleEffects&, std::string_view key);
    Effect* FirstFree(EffectType) const;
    Effect* FirstInUse(EffectType) const;
    Effect* ByObject(const Object&) const;
    Effect& Add(Object&, const EffectDetail&);
    void MakeFirstOnes(const std::shared_ptr<List>&);
    void MakeCopies(const List&);
    void Finish(const List&);
    Object* NewContainer(const char* path) const;

    engine::Ref<Object> _effectContainer, _battleEffectContainer;
    std::vector<engine::Ref<Effect>> _effectList;  // in the order in which they were made; searched in it
    BattleEffects _playerBattleEffect, _enemyBattleEffect;
    std::vector<engine::Ref<Object>> _battleFieldEffectList;
    std::vector<engine::Ref<Effect>> _latestEffectObjList;
    engine::Ref<Effect> _lastCacheEffect;
    std::shared_ptr<int> alive_ = std::make_shared<int>();  // loads may end after this manager
};
}  // namespace quivel
