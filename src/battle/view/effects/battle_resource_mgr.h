// Loads what a battle needs besides the cards' own views: sleeves, card pictures, frames, effects of cards with their
// sounds, and shared objects. Load functions return an effect that ends when loading is complete. Get functions return
// at once.
#pragma once
#include <array>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "battle/model/vfx.h"
#include "engine/core/game_object.h"
#include "framework/assets/asset_paths.h"
#include "masterdata/cards/effect_types.h"

namespace engine {
class Material;
}
namespace quivel {
class EffectBattle;
struct CardParameter;
}  // namespace quivel

namespace battle {
// The base class is used in battles without a screen and loads nothing.
class IBattleResourceMgr : public engine::Referable {
public:
    using Callback = std::function<void()>;
    using EffectLoaded = std::function<void(quivel::EffectBattle*)>;  // called with none if there is nothing to show
    using Path = std::string_view;
    ~IBattleResourceMgr() override = default;
    static IBattleResourceMgr& Null();

    virtual Vfx LoadSleeveMaterial(std::int64_t /*sleeveId*/, bool /*isPlayer*/) { return {}; }
    virtual engine::Material* GetSleeveMaterial(bool /*isPlayer*/) const { return nullptr; }

    virtual Vfx LoadAsset(Path /*path*/, quivel::AssetLoadPathType, Callback) { return {}; }
    virtual Vfx LoadAsset(Path /*fullPath*/, Callback) { return {}; }

    struct CardImage {
        int cardId = 0;
        bool isEvolution = false, isFollower = true;
    };
    virtual Vfx LoadCardImageMaterial(CardImage) { return {}; }
    virtual engine::Material* GetCardImageMaterial(CardImage) { return nullptr; }  // counts as one more user
    virtual Vfx UnloadCardImageMaterial(CardImage) { return {}; }

    // ---- effects of cards, by short object name; the sound's name may be empty
    virtual Vfx LoadEffectBattle(Path /*objectFullPath*/, Path /*objectPath*/, Path /*sePath*/) { return {}; }
    // for effects that are loaded with others
    virtual void AddEffectBattleInfoDictionary(Path /*objectPath*/, Path /*sePath*/) {}
    virtual void SetEffectBattleInfoDictionary(Path /*objectPath*/, Path /*objectFullPath*/) {}
    virtual Vfx DecrementEffectBattleRefCount(Path /*objectPath*/) { return {}; }
    virtual void UnloadEffectBattle() {}  // unloads effects that aren't used
    // Always calls the callback, perhaps before it returns. The caller of the callback passes on ownership of the
    // effect.
    virtual Vfx LoadAndCreateEffectBattleInstance(Path /*objectPath*/, quivel::EffectEngineType, Path /*sePath*/,
                                                  EffectLoaded loadEndCallback) {
        if (loadEndCallback) loadEndCallback(nullptr);
        return {};
    }
    virtual void DestroyEffectBattleInstance(quivel::EffectBattle&) {}

    virtual Vfx LoadRerityMaterial(bool /*isHand*/, bool /*isSpell*/, int /*rarity*/) { return {}; }
    virtual engine::Material* GetRerityMaterial(bool /*isHand*/, bool /*isSpell*/, int /*rarity*/) const {
        return nullptr;
    }

    // ---- shared objects: one hidden original each, which users copy
    virtual Vfx LoadShardObject(Path, bool /*isAddUIContainer*/) { return {}; }
    virtual engine::GameObject* GetSharedObject(Path) const { return nullptr; }
    virtual engine::GameObject* InstantiateSharedObject(Path) { return nullptr; }  // returns an inactive copy

    virtual void Dispose() {}
};

class BattleResourceMgr : public IBattleResourceMgr {
public:
    static constexpr int RARITY_COUNT = 5;
    // The parents of shared objects. None: the top of the scene.
    struct Containers {
        std::function<engine::GameObject*()> ui, subUI, threeD;
    };
    explicit BattleResourceMgr(Containers containers = {}) : containers_(std::move(containers)) {}
    ~BattleResourceMgr() override;

    Vfx LoadSleeveMaterial(std::int64_t sleeveId, bool isPlayer) override;
    engine::Material* GetSleeveMaterial(bool isPlayer) const override { return sleeveMaterials_[isPlayer].Get(); }
    Vfx LoadAsset(Path path, quivel::AssetLoadPathType pathType, Callback action) override;
    Vfx LoadAsset(Path fullPath, Callback action) override;
    Vfx LoadCardImageMaterial(CardImage) override;
    engine::Material* GetCardImageMaterial(CardImage) override;
    Vfx UnloadCardImageMaterial(CardImage) override;
    Vfx LoadEffectBattle(Path objectFullPath, Path objectPath, Path sePath) override;
    void AddEffectBattleInfoDictionary(Path objectPath, Path sePath) override;
    void SetEffectBattleInfoDictionary(Path objectPath, Path objectFullPath) override;
    Vfx DecrementEffectBattleRefCount(Path objectPath) override;
    void UnloadEffectBattle() override;
    Vfx LoadAndCreateEffectBattleInstance(Path objectPath, quivel::EffectEngineType, Path sePath,
                                          EffectLoaded loadEndCallback) override;
    void DestroyEffectBattleInstance(quivel::EffectBattle&) override;
    Vfx LoadRerityMaterial(bool isHand, bool isSpell, int rarity) override;
    engine::Material* GetRerityMaterial(bool isHand, bool isSpell, int rarity) const override;
    Vfx LoadShardObject(Path, bool isAddUIContainer) override;
    engine::GameObject* GetSharedObject(Path) const override;
    engine::GameObject* InstantiateSharedObject(Path) override;
    void Dispose() override;

    int EffectRefCount(Path objectPath) const;  // -1: unknown effect
    static std::string CardImagePath(CardImage);

private:
    struct EffectBattleInfo {
        engine::Ref<engine::GameObject> assetObject;  // the hidden original
        std::string sePath;
        int refCount = 1;
        std::shared_ptr<bool> isLoading;  // none: it is loaded with others
    };
    struct CardImageMaterialInfo {
        engine::Ref<engine::Material> material;
        int refCount = 1;
    };
    using Frames = std::array<engine::Ref<engine::Material>, RARITY_COUNT>;
    Frames& FramesOf(bool isHand, bool isSpell) { return frames_[isSpell ? 0 : isHand ? 1 : 2]; }
    EffectBattleInfo* FindEffect(Path objectPath);
    void SetTemplate(EffectBattleInfo&, Path objectFullPath);
    void CreateEffect(Path objectPath, quivel::EffectEngineType, EffectLoaded loaded);
    static void Forget(const std::string& objectPath, const EffectBattleInfo&);
    engine::GameObject& Originals();  // the hidden parent of all originals

    Containers containers_;
    std::array<engine::Ref<engine::Material>, 2> sleeveMaterials_;
    std::array<Frames, 3> frames_;
    std::map<std::string, CardImageMaterialInfo, std::less<>> m_cardImageMaterialInfoDictionary;
    std::map<std::string, EffectBattleInfo, std::less<>> _effectBattleInfoDictionary;
    std::map<std::string, engine::Ref<engine::GameObject>, std::less<>> m_shardObjectDictionary;
    engine::Ref<engine::GameObject> originals_;
};
}  // namespace battle
