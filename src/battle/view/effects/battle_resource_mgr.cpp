/*
 * Loads, counts and hands out the materials, effect templates and shared objects that a battle
 * draws with. Most loading methods return a Vfx that does its work only when it runs, so a getter
 * called before that finds nothing. Effects are the exception: LoadEffectBattle registers an entry
 * and starts loading at once, SetTemplate then makes a hidden original, and CreateEffect copies it
 * for each use. Users of an effect are counted in its entry; UnloadEffectBattle drops entries
 * without users, while Dispose drops them whatever their count.
 */
#include "battle/view/effects/battle_resource_mgr.h"

#include "battle/view/loaded_effects.h"
#include "battle/view/manager/loading_sign.h"
#include "engine/assets/resources.h"
#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "engine/render/material.h"
#include "framework/assets/resources_manager.h"
#include "framework/toolbox.h"
#include "game/effects/effect_battle.h"
#include "game/effects/effect_mgr.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/game_obj_mgr.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_manager.h"
#include "masterdata/cards/card_master.h"

namespace battle {
using engine::GameObject, engine::Material, engine::Ref;
using quivel::AssetLoadPathType, quivel::EffectBattle, quivel::GetAssetTypePath;
using Path = IBattleResourceMgr::Path;

// One shared instance of the base class, made on the first call, so callers can hold a reference
// even where there is no real manager.
IBattleResourceMgr& IBattleResourceMgr::Null() {
    static IBattleResourceMgr none;
    return none;
}

// A game that exists but isn't ready counts as no game, so callers need just one null check.
static quivel::GameMgr* RunningGame() {
    auto* game = quivel::GameMgr::GetIns();
    return game && game->IsReady() ? game : nullptr;
}
// The two helpers differ only in the last argument: BundleOf gives the path used to load or
// release a file, ObjectOf the path used to look up the object once it is loaded.
static std::string BundleOf(Path name, AssetLoadPathType type) { return GetAssetTypePath(name, type, false); }
static std::string ObjectOf(Path name, AssetLoadPathType type) { return GetAssetTypePath(name, type, true); }
template <class T>
static T* LoadedAsset(Path path) {
    // Without a resources manager the asset comes from the engine's own resources. A missing asset
    // gives a warning and null, so callers have to check the result.
    auto* resources = quivel::Toolbox::ResourcesManager.Get();
    auto* found = resources ? resources->LoadObject<T>(path, true) : engine::LoadResource<T>(path);
    if (!found) engine::LogWarning("a battle lacks " + std::string(path));
    return found;
}

// The parent is made on first use, so it is null here if no template was ever needed.
BattleResourceMgr::~BattleResourceMgr() {
    if (originals_) originals_->Destroy();
}
// The parent is inactive, which keeps the templates under it hidden although each of them is
// active itself.
GameObject& BattleResourceMgr::Originals() {
    if (!originals_) {
        originals_ = GameObject::Create("BattleResources");
        originals_->SetActive(false);
    }
    return *originals_;
}

// ---- pictures of cards and sleeves
Vfx BattleResourceMgr::LoadSleeveMaterial(std::int64_t sleeveId, bool isPlayer) {
    return InstantVfx::Create([self = Ref(this), id = std::to_string(sleeveId), isPlayer] {
        auto* material = LoadedAsset<Material>(ObjectOf(id, AssetLoadPathType::SleeveMaterial));
        // A missing material leaves the slot as it was. A missing texture is tolerated, and the
        // material keeps the one it has.
        if (!material) return;
        if (auto* texture = LoadedAsset<engine::Texture>(ObjectOf(id, AssetLoadPathType::SleeveTexture)))
            material->SetMainTexture(texture);
        material->SetFloat("_CullMode", 2);
        material->SetFloat("_ZWriteMode", 1);
        // The bool serves as the index: slot 1 holds the player's sleeve, slot 0 the opponent's.
        self->sleeveMaterials_[isPlayer] = material;
    });
}

Vfx BattleResourceMgr::LoadAsset(Path path, AssetLoadPathType pathType, Callback action) {
    return MakeVfx<WaitLoadResourceVfx>(BundleOf(path, pathType), std::move(action));
}
Vfx BattleResourceMgr::LoadAsset(Path fullPath, Callback action) {
    return MakeVfx<WaitLoadResourceVfx>(std::string(fullPath), std::move(action));
}

// The result is also the key under which the material is stored, so loading, getting and unloading
// must pass the same CardImage values. It is empty if there is no card master or the card is
// unknown.
std::string BattleResourceMgr::CardImagePath(CardImage image) {
    auto const master = quivel::CardMaster::GetInstanceForBattle();
    auto const* card = master ? master->GetCardParameterFromId(image.cardId) : nullptr;
    if (!card) return {};
    bool const isMutation = quivel::CardMaster::IsMutationCardCheck(card->BaseCardId);
    bool isFollower = image.isFollower;
    // For a mutation card the caller's isFollower is ignored; the type of the card that supplies
    // the picture decides.
    if (isMutation) {
        auto const* shown = master->GetCardParameterFromId(card->ResourceCardId);
        isFollower = shown && shown->CharType == quivel::CharaType::NORMAL;
    }
    // With the resource id 100, an evolved card gives "1001_M" and an unevolved one "1000_M". A
    // mutation card gives "1000_M" in both cases.
    return ObjectOf(std::to_string(card->ResourceCardId) + (image.isEvolution && !isMutation ? "1_M" : "0_M"),
                    isFollower ? AssetLoadPathType::UnitCardMaterial : AssetLoadPathType::SpellCardMaterial);
}
// The path is worked out now, the material is fetched when the Vfx runs. A failed load is stored
// too, as a null material, so later requests only raise the count and don't try again.
Vfx BattleResourceMgr::LoadCardImageMaterial(CardImage image) {
    return InstantVfx::Create([self = Ref(this), path = CardImagePath(image)] {
        auto& known = self->m_cardImageMaterialInfoDictionary;
        if (auto const found = known.find(path); found != known.end())
            ++found->second.refCount;
        else
            known.emplace(path, CardImageMaterialInfo{LoadedAsset<Material>(path)});
    });
}
// Getting a material counts as a use of its own, so each successful call needs its own
// UnloadCardImageMaterial.
Material* BattleResourceMgr::GetCardImageMaterial(CardImage image) {
    auto const found = m_cardImageMaterialInfoDictionary.find(CardImagePath(image));
    if (found == m_cardImageMaterialInfoDictionary.end()) return nullptr;
    ++found->second.refCount;
    return found->second.material.Get();
}
Vfx BattleResourceMgr::UnloadCardImageMaterial(CardImage image) {
    auto const path = CardImagePath(image);
    // This is checked at the time of the call: if the Vfx that loads the picture hasn't run yet,
    // nothing is released.
    if (!m_cardImageMaterialInfoDictionary.contains(path)) return {};
    return InstantVfx::Create([self = Ref(this), path] {
        auto const found = self->m_cardImageMaterialInfoDictionary.find(path);
        // The battle's list owns the file, so the picture can be used again until the battle ends.
        if (found != self->m_cardImageMaterialInfoDictionary.end()) --found->second.refCount;
    });
}

// ---- effects of cards
namespace {
// Waits until an effect is loaded. The loading may have been started elsewhere.
class WaitEffectLoadVfx : public VfxBase {
public:
    // The flag is shared with the code that loads, which sets it to false; this class only reads
    // it.
    WaitEffectLoadVfx(std::string path, std::shared_ptr<const bool> isLoading)
        : path_(std::move(path)), isLoading_(std::move(isLoading)) {}
    bool IsEnd() const override { return !*isLoading_; }
    void Update(float, EffectVfxList&) override {
        if (*isLoading_) LoadingSign::AnEffectWaits();
    }
    std::vector<Loading> LoadingEntries() const override { return {{"WaitEffectLoadVfx", path_}}; }

private:
    std::string path_;
    std::shared_ptr<const bool> isLoading_;
};
}  // namespace

// Null means that the effect was never registered or has been dropped. An entry that is found may
// still lack its template, because the entry is made before loading ends.
BattleResourceMgr::EffectBattleInfo* BattleResourceMgr::FindEffect(Path objectPath) {
    auto const found = _effectBattleInfoDictionary.find(objectPath);
    return found == _effectBattleInfoDictionary.end() ? nullptr : &found->second;
}
void BattleResourceMgr::SetTemplate(EffectBattleInfo& info, Path objectFullPath) {
    if (info.assetObject) return void(++info.refCount);  // loaded again, so it has one more user
    if (quivel::GameAssets::Find<engine::LayoutAsset>(objectFullPath)) {
        info.assetObject = engine::MakeTemplate(objectFullPath, &Originals());
        info.assetObject->SetActive(true);  // its parent is hidden, but copies must be active
    } else {
        // The entry stays without a template, so CreateEffect reports null for it, and a later
        // SetTemplate looks for the file again.
        engine::LogWarning("the effect " + std::string(objectFullPath) + " is not there");
    }
}
// Two requests for the same path load it once and leave a count of 2. The second gets an empty
// Vfx, even if the first is still loading.
Vfx BattleResourceMgr::LoadEffectBattle(Path objectFullPath, Path objectPath, Path sePath) {
    if (auto* known = FindEffect(objectPath)) {  // perhaps still loading; LoadAndCreateEffectBattleInstance waits
        ++known->refCount;
        return {};
    }
    auto const isLoading = std::make_shared<bool>(true);
    // The entry has to exist before loading starts, because the callback finds it by path and
    // would otherwise set no template.
    _effectBattleInfoDictionary.emplace(objectPath, EffectBattleInfo{{}, std::string(sePath), 1, isLoading});
    std::vector<std::string> bundles, sound;
    // A sound named "hit" becomes "s/hit.acb".
    if (!sePath.empty()) sound.push_back("s/" + std::string(sePath) + ".acb");
    if (!objectPath.empty()) bundles.push_back(BundleOf(objectPath, AssetLoadPathType::Effect2D));
    bundles.insert(bundles.end(), sound.begin(), sound.end());
    // Loading starts now and continues even if the waiting effect is deleted.
    quivel::GameAssets::LoadGroup(
        bundles,
        [self = Ref(this), sound, isLoading, path = std::string(objectPath), full = std::string(objectFullPath)] {
            *isLoading = false;
            // sounds stay loaded until the battle ends
            if (auto* resources = quivel::Toolbox::ResourcesManager.Get()) {
                auto& ofBattle = resources->BattleListAssetPathList;
                ofBattle.insert(ofBattle.end(), sound.begin(), sound.end());
            }
            // If the effect isn't known any more, Forget has already released its file.
            if (auto* info = self ? self->FindEffect(path) : nullptr) self->SetTemplate(*info, full);
        },
        true);
    return MakeVfx<WaitEffectLoadVfx>(std::string(objectPath), isLoading);
}
// Registers an effect that is loaded elsewhere, with one user and no loading flag. Call it before
// SetEffectBattleInfoDictionary, which supplies the template and does nothing for an unknown path.
// A path that is already known keeps its entry and count.
void BattleResourceMgr::AddEffectBattleInfoDictionary(Path objectPath, Path sePath) {
    if (!_effectBattleInfoDictionary.contains(objectPath))
        _effectBattleInfoDictionary.emplace(objectPath, EffectBattleInfo{{}, std::string(sePath), 1, {}});
}
void BattleResourceMgr::SetEffectBattleInfoDictionary(Path objectPath, Path objectFullPath) {
    if (auto* known = FindEffect(objectPath)) SetTemplate(*known, objectFullPath);
}
// Only lowers the count, and not below zero. The template stays usable until UnloadEffectBattle
// runs.
Vfx BattleResourceMgr::DecrementEffectBattleRefCount(Path objectPath) {
    if (!FindEffect(objectPath)) return {};
    return InstantVfx::Create([self = Ref(this), path = std::string(objectPath)] {
        if (auto* known = self->FindEffect(path); known && known->refCount > 0) --known->refCount;
    });
}
void BattleResourceMgr::Forget(const std::string& objectPath, const EffectBattleInfo& info) {
    if (info.assetObject) info.assetObject->Destroy();
    std::string const bundle = BundleOf(objectPath, AssetLoadPathType::Effect2D);
    // An effect with an empty path was registered without a bundle, so there is none to release.
    if (!objectPath.empty()) quivel::GameAssets::RemoveGroup({&bundle, 1});
}
// An effect loaded twice and released once has a count of 1 and stays; after the second release it
// has 0 and goes.
void BattleResourceMgr::UnloadEffectBattle() {
    std::erase_if(_effectBattleInfoDictionary, [](auto& entry) {
        auto& [path, info] = entry;
        if (info.refCount >= 1) return false;
        Forget(path, info);
        return true;
    });
}
// Returns -1 for an unknown effect, to tell it from a known one with 0 users.
int BattleResourceMgr::EffectRefCount(Path objectPath) const {
    auto const found = _effectBattleInfoDictionary.find(objectPath);
    return found == _effectBattleInfoDictionary.end() ? -1 : found->second.refCount;
}

void BattleResourceMgr::CreateEffect(Path objectPath, quivel::EffectEngineType engineType, EffectLoaded loaded) {
    auto* known = FindEffect(objectPath);
    // Covers both an unknown effect and one whose template couldn't be made; the callback still
    // runs, with null.
    if (!known || !known->assetObject) return loaded(nullptr);
    auto* game = RunningGame();
    auto& object =
        engine::Instantiate(*known->assetObject, game ? game->GetEffectMgr().BattleEffectContainer() : nullptr);
    auto& effect = object.NeedComponent<EffectBattle>();
    effect.engineType = engineType;
    effect.ESoundSource = object.NeedComponent<engine::AudioSource>();
    // The sound comes from the entry, so the first registration of a path decides it; a different
    // sePath in a later request has no effect.
    effect.ESoundSource->cueName = known->sePath;
    object.SetActive(false);
    // The shader step calls back when it is done, perhaps later. Without a running game that step
    // is left out and the callback runs at once.
    if (game)
        game->GetEffectMgr().SetUIParticleShader(
            &object, [loaded = std::move(loaded), effect = Ref(effect)] { loaded(effect.Get()); }, true, false);
    else
        loaded(&effect);
}
// Puts loading and creation in one sequence, so that CreateEffect runs only after the template had
// its chance to be set.
Vfx BattleResourceMgr::LoadAndCreateEffectBattleInstance(Path objectPath, quivel::EffectEngineType engineType,
                                                         Path sePath, EffectLoaded loadEndCallback) {
    if (!loadEndCallback) loadEndCallback = [](EffectBattle*) {};
    // No entry is made and no count changes here; the callback has already run when the empty Vfx
    // is returned.
    if (objectPath.empty() || objectPath == "NONE") return loadEndCallback(nullptr), Vfx();
    Vfx loading = LoadEffectBattle(ObjectOf(objectPath, AssetLoadPathType::Effect2D), objectPath, sePath);
    // The lookup can't fail, because LoadEffectBattle either found an entry or has just added one.
    auto const& running = FindEffect(objectPath)->isLoading;
    // An empty result may mean that an earlier request is still loading. Waiting on its flag is
    // needed, or CreateEffect would find no template and report null.
    if (!loading && running && *running) loading = MakeVfx<WaitEffectLoadVfx>(std::string(objectPath), running);
    Sequence all;
    all.Add(std::move(loading));
    all.Add(InstantVfx::Create(
        [self = Ref(this), path = std::string(objectPath), engineType, loaded = std::move(loadEndCallback)] {
            try {
                // CreateEffect takes the callback by value, so the one held here can still be
                // called if it throws.
                self->CreateEffect(path, engineType, loaded);
            } catch (...) {
                loaded(nullptr);  // the caller must not wait for an effect that can't be made
                throw;
            }
        }));
    return all;
}
// Destroys just the copy. The count of the effect is lowered separately, by
// DecrementEffectBattleRefCount.
void BattleResourceMgr::DestroyEffectBattleInstance(EffectBattle& effectBattle) { effectBattle.gameObject().Destroy(); }

// ---- frames
static std::string FramePath(bool isHand, bool isSpell, int rarity) {
    // Indexed by rarity; 0 and 1 share the bronze frame. With five names here, RARITY_COUNT must
    // not be more than 5.
    static constexpr std::string_view metals[] = {"Bronze", "Bronze", "Silver", "Gold", "Legend"};
    if (rarity < 0 || rarity >= BattleResourceMgr::RARITY_COUNT) return {};
    // Spells use the same frame in the hand and in play. Rarity 3 gives "CardFrame_S_Gold" for a
    // spell, "CardFrame_SF_Gold" for another card in the hand and "CardFrame_BTL_Gold" for one in
    // play.
    std::string const name = isSpell ? "CardFrame_S_" : isHand ? "CardFrame_SF_" : "CardFrame_BTL_";
    return ObjectOf(name + std::string(metals[rarity]), AssetLoadPathType::CardFrameMaterial);
}
Vfx BattleResourceMgr::LoadRerityMaterial(bool isHand, bool isSpell, int rarity) {
    return InstantVfx::Create([self = Ref(this), isHand, isSpell, rarity] {
        // A negative rarity turns into a huge index, so at() rejects it just like one that is too
        // large.
        self->FramesOf(isHand, isSpell).at(std::size_t(rarity)) =
            LoadedAsset<Material>(FramePath(isHand, isSpell, rarity));
    });
}
// The cast is there because FramesOf isn't const; nothing is changed. The result is null until the
// matching load has run.
Material* BattleResourceMgr::GetRerityMaterial(bool isHand, bool isSpell, int rarity) const {
    return const_cast<BattleResourceMgr*>(this)->FramesOf(isHand, isSpell).at(std::size_t(rarity)).Get();
}

// ---- shared objects
static void AttachAtlases(GameObject& object) {
    if (auto* ui = quivel::UIManager::GetInstance()) ui->AttachAtlas(object, true);
}
Vfx BattleResourceMgr::LoadShardObject(Path path, bool isAddUIContainer) {
    if (m_shardObjectDictionary.contains(path)) return {};
    // Runs later, because the battle's containers may not exist yet.
    return InstantVfx::Create([self = Ref(this), path = std::string(path), isAddUIContainer] {
        // Checked again because the same path may have been requested twice before either Vfx ran.
        if (self->m_shardObjectDictionary.contains(path)) return;
        auto const& container = isAddUIContainer ? self->containers_.ui : self->containers_.subUI;
        GameObject* object = nullptr;
        if (quivel::IsTemplate(path))
            object = &engine::MakeTemplate(path, container ? container() : nullptr);
        else
            engine::LogWarning("a battle lacks " + path);
        if (object) AttachAtlases(*object);
        // A missing template is stored as null, so it is warned about once and not looked for
        // again.
        self->m_shardObjectDictionary.emplace(path, object);
    });
}
GameObject* BattleResourceMgr::GetSharedObject(Path path) const {
    auto const found = m_shardObjectDictionary.find(path);
    return found == m_shardObjectDictionary.end() ? nullptr : found->second.Get();
}
// The copy goes under the 3D container, wherever its original is. It isn't entered in the
// dictionary, so Dispose doesn't destroy it and the caller has to.
GameObject* BattleResourceMgr::InstantiateSharedObject(Path path) {
    auto const* original = GetSharedObject(path);
    if (!original) return nullptr;
    auto& copy = engine::Instantiate(*original, containers_.threeD ? containers_.threeD() : nullptr);
    AttachAtlases(copy);
    return &copy;
}

void BattleResourceMgr::Dispose() {
    // The dictionary is emptied before its entries are released, so a lookup made meanwhile, or by
    // a load that ends later, finds nothing.
    for (auto& [path, info] : std::exchange(_effectBattleInfoDictionary, {})) Forget(path, info);
    for (auto& [path, object] : std::exchange(m_shardObjectDictionary, {}))
        if (object) object->Destroy();
    frames_ = {};
}
}  // namespace battle
