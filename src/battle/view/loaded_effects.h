// Effects that need downloaded pictures and sounds. Loading starts when the effect is made, long before it is played.
// Missing files are skipped.
#pragma once
#include "battle/memory/arena.h"
#include "battle/show/vfx_blocks.h"
#include "engine/core/game_object.h"

namespace battle {
class WaitLoadResourceVfx : public VfxBase {
public:
    using Paths = std::vector<std::string>;
    using Callback = std::function<void()>;
    explicit WaitLoadResourceVfx(std::string path, Callback callback = {});  // callback: called when the effect ends
    // callbackImmediately: called as soon as everything is loaded, perhaps during this call
    explicit WaitLoadResourceVfx(Paths paths, Callback callbackImmediately = {});
    void Update(float, EffectVfxList&) override;
    std::vector<Loading> LoadingEntries() const override;
    const Paths ResourcePaths;

private:
    void StartLoad(Callback callbackImmediately);
    // shared, because loading may end after this effect was deleted
    std::shared_ptr<bool> m_finishedResourcesLoading = std::make_shared<bool>(false);
    Callback m_callback;
};

class WaitLoadVoiceResourceVfx : public WaitLoadResourceVfx {  // the voice sheet of a card
public:
    WaitLoadVoiceResourceVfx(BattleCardBase&, const std::string& voiceFileName);
    void Update(float dt, EffectVfxList&) override;

private:
    Ptr<BattleCardBase> card_;
    std::string m_cueName;
};

// Loads an effect's object, hidden, and passes it to setEffectObject. Does nothing without a file name.
class WaitLoadEffectVfx : public SequentialVfxPlayer {
public:
    using SetEffectObject = std::function<void(engine::GameObject&)>;
    WaitLoadEffectVfx(std::string fileName, SetEffectObject setEffectObject);
    const std::string FileName;

private:
    void Prepare(WaitCallbackVfx& ready, const SetEffectObject&) const;
};
class WaitLoadEffectAndSetSeVfx : public WaitLoadEffectVfx {  // also loads its sound
public:
    WaitLoadEffectAndSetSeVfx(std::string fileName, std::string criSeName, SetEffectObject setEffectObject);
    std::vector<Loading> LoadingEntries() const override { return {{"WaitLoadEffectAndSetSeVfx", FileName}}; }
};

// Gives pictures in an effect the texture of its particles, because only those load theirs.
void LendTexture(const engine::GameObject& effect, const engine::GameObject& pictures);

// Where an effect appears, and whether it follows that place.
struct EffectPlace {
    EffectPlace(engine::GameObject& target);
    EffectPlace(engine::Vec3 position) : GetPosition([position] { return position; }) {}
    EffectPlace(std::function<engine::Vec3()> getPosition) : GetPosition(std::move(getPosition)) {}
    std::function<engine::Vec3()> GetPosition;
    engine::Ref<engine::GameObject> Target;
    bool IsFollow = false, IsFollowPosition = false;  // follows the target; follows the position
    bool IsFollowAll = false;                         // follows the target's position, size and rotation
    bool IsGone() const { return isAtTarget_ && !Target; }

private:
    bool isAtTarget_ = false;
};
// Ends at once. Its particles continue in the list of visible effects.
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
    std::optional<EffectPlace> place_;  // not set if it was made while a battle is restored
    bool isEffectEnd_ = false;
};
class PlayEffectAndSeVfx : public PlayEffectVfx {
public:
    using PlayEffectVfx::PlayEffectVfx;
    void Play() override;
};

// Loads and plays an effect. Ends waitTime seconds after it has appeared.
class LoadAndPlayEffectVfx : public VfxWithLoadingSequential {
public:
    LoadAndPlayEffectVfx(const std::string& fileName, const std::string& criSeName, EffectPlace place, float waitTime);
    std::vector<Loading> LoadingEntries() const override { return {{"LoadAndPlayEffectVfx", LoadFileName}}; }
    const std::string LoadFileName;
};
}  // namespace battle
