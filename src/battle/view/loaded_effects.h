// Effects whose pictures and sounds are downloaded files. The loading begins when the effect is made, long before its
// turn comes. Whatever cannot be loaded is left out; nothing waits for it.
#pragma once
#include "battle/memory/arena.h"
#include "battle/show/vfx_blocks.h"
#include "engine/core/game_object.h"

namespace battle {
class WaitLoadResourceVfx : public VfxBase {
public:
    using Paths = std::vector<std::string>;
    using Callback = std::function<void()>;
    explicit WaitLoadResourceVfx(std::string path, Callback callback = {});        // called when it ends
    explicit WaitLoadResourceVfx(Paths paths, Callback callbackImmediately = {});  // when all are there, perhaps now
    void Update(float, EffectVfxList&) override;
    std::vector<Loading> LoadingEntries() const override;
    const Paths ResourcePaths;

private:
    void StartLoad(Callback callbackImmediately);
    std::shared_ptr<bool> m_finishedResourcesLoading = std::make_shared<bool>(false);  // it may end after this effect
    Callback m_callback;
};

class WaitLoadVoiceResourceVfx : public WaitLoadResourceVfx {  // of a card; its view then knows the cue sheet
public:
    WaitLoadVoiceResourceVfx(BattleCardBase&, const std::string& voiceFileName);
    void Update(float dt, EffectVfxList&) override;

private:
    Ptr<BattleCardBase> card_;
    std::string m_cueName;
};

// Loads an effect's object, hidden and ready to be played, and hands it over. Empty without a file name.
class WaitLoadEffectVfx : public SequentialVfxPlayer {
public:
    using SetEffectObject = std::function<void(engine::GameObject&)>;
    WaitLoadEffectVfx(std::string fileName, SetEffectObject setEffectObject);
    const std::string FileName;

private:
    void Prepare(WaitCallbackVfx& ready, const SetEffectObject&) const;
};
class WaitLoadEffectAndSetSeVfx : public WaitLoadEffectVfx {  // with its sound
public:
    WaitLoadEffectAndSetSeVfx(std::string fileName, std::string criSeName, SetEffectObject setEffectObject);
    std::vector<Loading> LoadingEntries() const override { return {{"WaitLoadEffectAndSetSeVfx", FileName}}; }
};

// Where an effect appears, and whether it goes on moving with that place.
struct EffectPlace {
    EffectPlace(engine::GameObject& target);
    EffectPlace(engine::Vec3 position) : GetPosition([position] { return position; }) {}
    EffectPlace(std::function<engine::Vec3()> getPosition) : GetPosition(std::move(getPosition)) {}
    std::function<engine::Vec3()> GetPosition;
    engine::Ref<engine::GameObject> Target;
    bool IsFollow = false, IsFollowPosition = false;  // the target; the position
    bool IsFollowAll = false;                         // the target, with its size and direction
    bool IsGone() const { return isAtTarget_ && !Target; }

private:
    bool isAtTarget_ = false;
};
// Ends at once; its particles live on in the list of visuals.
class PlayEffectVfx : public VfxBase, public IEffectVfx {
public:
    using GetEffectObject = std::function<engine::GameObject*()>;
    PlayEffectVfx(GetEffectObject getLoadedEffectObject, EffectPlace place);
    void Play() override;
    IEffectVfx* AsEffect() override { return this; }
    bool IsEffectEnd() const override { return isEffectEnd_; }
    void RemoveCheck() override;
    void DestroyEffect() override;
    void UpdateEffect() override;

protected:
    engine::Ref<engine::GameObject> _effectObject;

private:
    GetEffectObject _getLoadedEffectObject;
    std::optional<EffectPlace> place_;  // none: made while a battle was restored
    bool isEffectEnd_ = false;
};
class PlayEffectAndSeVfx : public PlayEffectVfx {
public:
    using PlayEffectVfx::PlayEffectVfx;
    void Play() override;
};

// All of it: ends some seconds after the effect has appeared.
class LoadAndPlayEffectVfx : public VfxWithLoadingSequential {
public:
    LoadAndPlayEffectVfx(const std::string& fileName, const std::string& criSeName, EffectPlace place, float waitTime);
    std::vector<Loading> LoadingEntries() const override { return {{"LoadAndPlayEffectVfx", LoadFileName}}; }
    const std::string LoadFileName;
};
}  // namespace battle
