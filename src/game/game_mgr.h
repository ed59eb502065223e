// Owns the managers that all screens and battles use. A restart at the title destroys it and creates a new one.
#pragma once
#include <chrono>
#include <functional>
#include <memory>

#include "engine/core/ref.h"

namespace engine {
class GameObject;
}

namespace battle {
class BattleManagerBase;
}

namespace quivel {
class DataMgr;
class EffectMgr;
class GameObjMgr;
class InputMgr;
class PrefabMgr;
class SoundMgr;

class GameMgr final : public engine::Referable {
public:
    static GameMgr& CreateIns();
    static GameMgr* GetIns();  // null before the game's set-up
    static void Destroy();
    ~GameMgr() override;

    void CreateMgrIns(engine::GameObject& gameobj);  // gameobj: the parent of the containers for the UI
    void Init(std::function<void()> ready = {});     // loads the effects that all screens share
    void Update();                                   // call it once a frame
    void InitTouchEffect();
    void BuildDeckData();
    void ChangeAspectRatio(float newAspectRatio) { ScreenAspect = newAspectRatio; }

    // These throw before CreateMgrIns.
    SoundMgr& GetSoundMgr() const { return Need(soundMgr_); }
    DataMgr& GetDataMgr() const { return Need(dataMgr_); }
    GameObjMgr& GetGameObjMgr() const { return Need(gameObjMgr_); }
    PrefabMgr& GetPrefabMgr() const { return Need(prefabMgr_); }
    InputMgr& GetInputMgr() const { return Need(inputMgr_); }
    EffectMgr& GetEffectMgr() const { return Need(effectMgr_); }
    bool IsReady() const { return effectMgr_ != nullptr; }

    // The battle that is prepared or running. The game owns it until DestroyBattleManagements.
    void SetBattleMgr(std::unique_ptr<battle::BattleManagerBase> battleMgr);
    battle::BattleManagerBase* GetBattleMgr() const { return battleMgr_.get(); }
    void DestroyBattleManagements();

    void SetViewerID(int viewerid) { viewerId_ = viewerid; }
    int GetViewerID() const { return viewerId_; }
    float ScreenAspect = 1.777f;                           // width divided by height
    std::chrono::system_clock::time_point AnnounceTime{};  // time of the latest news that the player has seen

private:
    GameMgr() = default;
    template <class T>
    static T& Need(const std::unique_ptr<T>& manager) {
        if (!manager) engine::ThrowNone();
        return *manager;
    }
    std::unique_ptr<PrefabMgr> prefabMgr_;  // declared first, because others use it until they are destroyed
    std::unique_ptr<GameObjMgr> gameObjMgr_;
    std::unique_ptr<DataMgr> dataMgr_;
    std::unique_ptr<SoundMgr> soundMgr_;
    std::unique_ptr<InputMgr> inputMgr_;
    std::unique_ptr<EffectMgr> effectMgr_;
    std::unique_ptr<battle::BattleManagerBase> battleMgr_;
    int viewerId_ = 0;
};
}  // namespace quivel
