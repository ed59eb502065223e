// Effects that are created in advance from lists such as "Json/EffectData", and used again and again: for touches,
// cards and results. Start returns the effect, or null if all of its type are in use. Materials are implemented in
// effect_materials.cpp.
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
    bool isBattle = false;        // is destroyed with the battle
    bool isField = false;         // for a stage; stays visible
    bool isBattleEffect = false;  // for the battle's own screens
};

class EffectMgr {
public:
    using EffectType = quivel::EffectType;
    using MoveType = EffectMoveType;
    using EngineType = EffectEngineType;
    using TargetType = EffectTargetType;
    using Object = engine::GameObject;
    using Vec3 = engine::Vec3;
    using Names = std::shared_ptr<std::vector<std::string>>;  // names of asset groups; the list may grow after the call
    using Callback = std::function<void()>;

    EffectMgr();
    ~EffectMgr();
    EffectMgr(const EffectMgr&) = delete;

    // ---- lists. The callback runs when everything was created, even if a list or an effect is missing.
    void InitTouchEffect();
    using ListUse = EffectListUse;
    Names InitCommonEffect(std::string_view filePath, ListUse = {}, Callback callback = {});
    void Initialize() { IsPreInEffectReady = true; }
    void Update();  // call it once a frame; frees effects whose particles are gone

    // ---- playing. These return the effect, or null if none was free or playing.
    Effect* Start(EffectType, Vec3 pos, engine::Quat rot, int layer = -1);  // layer -1: the effect's own
    Effect* Start(EffectType, Vec3 pos, Object* obj = nullptr);             // follows obj, starting in the next frame
    Effect* Start(EffectType, float posX, float posY);  // at the finger; if all are busy, restarts the first one
    Effect* Start(EffectType);                          // at its current position
    Effect* StartTouchEffect(EffectType, float posX, float posY);
    Effect* FadePlay(const Object& obj, float posX, float posY);  // obj: the effect's object
    Effect* FadeStop(const Object& obj);                          // fades out, then the effect is free
    Effect* FadeStop(EffectType);
    Effect* Stop(EffectType);
    void ClearLastCacheEffect();

    // Permanent effects that follow an object. They end when it is destroyed.
    Effect* StartBuff(EffectType, Object& obj);
    Effect* StartBuffLookAt(EffectType, Object& fromObject, Object& toObject);
    Effect* StartBuffLookAtCamera(EffectType, Object& fromObject, engine::Camera* toCamera);
    Effect* StopBuff(EffectType, const Object* obj);
    Effect* CheckPlayBuff(EffectType, const Object* obj) const;  // returns the playing effect

    // ---- effects for battles
    void InitBattleEffect() { ResetBattleEffects(_playerBattleEffect, IsPlayerBattleEffectReady); }
    void InitEnemyBattleEffect() { ResetBattleEffects(_enemyBattleEffect, IsEnemyBattleEffectReady); }
    EffectBattle* GetEffectBattle(std::string_view key) const { return Find(_playerBattleEffect, key); }
    EffectBattle* GetEnemyEffectBattle(std::string_view key) const { return Find(_enemyBattleEffect, key); }
    void SetupEffectContainer();
    void DestroyBattleEffectContainer();
    void ImmediateDestroyBattleEffectContainer();
    Object* BattleEffectContainer() const { return _battleEffectContainer.Get(); }
    Object* EffectContainer() const { return _effectContainer.Get(); }

    void ClearBattleFeildEffect();  // destroys everything from the battle's lists
    void RestUnneededEffect();      // destroys effects in the container that aren't in the list
    void RemoveEffectList(const Effect&);
    void DisposeLatestMadeEffects();  // of the latest list that wasn't for a battle

    bool IsPreInEffectReady = false, IsFieldEffectReady = false, IsBattleUIEffectReady = false;
    bool IsPlayerBattleEffectReady = false, IsEnemyBattleEffectReady = false;

    // ---- materials. The name of a renderer tells its material: "ef_…", "sp_…" or "img_…", with "&" and another name
    // for trails. The name of an animation "md_…" tells its model. Afterwards the object is inactive, unless it belongs
    // to a battle's stage. The result lists the asset groups to release with the screen.
    Names SetUIParticleShader(Object* effectObj, Callback callback = {}, bool isBattle = false, bool isField = false);
    Names SetUIParticleShader(std::vector<engine::Ref<Object>> effectObjList, Callback callback = {},
                              bool isBattle = false, bool isField = false);
    Names LoadUIParticleShader(Object* effectObj, Callback callback = {}, bool isBattle = false);  // only loads them
    // for groups that are already loaded
    Names SetOnlyUIParticleShader(Object* effectObj, bool isBattle = false, bool isField = false);
    static void SetParticleShader(Object& effectObj);  // for built-in effects, which have their materials
    // only shows the effect where the stencil has this value
    static void ChangeMaskShader(const Object& effectObj, int stencil);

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
    std::vector<engine::Ref<Effect>> _effectList;  // in the order of their creation, which is also the search order
    BattleEffects _playerBattleEffect, _enemyBattleEffect;
    std::vector<engine::Ref<Object>> _battleFieldEffectList;
    std::vector<engine::Ref<Effect>> _latestEffectObjList;
    engine::Ref<Effect> _lastCacheEffect;
    std::shared_ptr<int> alive_ = std::make_shared<int>();  // loads may end after this object was destroyed
};
}  // namespace quivel
