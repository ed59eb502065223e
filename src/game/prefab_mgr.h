// Loads originals for copies, and other built-in assets, and keeps them by path.
#pragma once
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/assets/asset.h"
#include "engine/core/game_object.h"

namespace quivel {
class PrefabMgr {
public:
    PrefabMgr() = default;
    ~PrefabMgr();
    PrefabMgr(const PrefabMgr&) = delete;

    void Load(const std::string& str);          // also remembers missing paths, so that it doesn't search again
    engine::Routine LoadAync(std::string str);  // the same, but ready in a later frame
    void UnLoad(const std::string& str);
    void AllUnLoad();

    // These return null if the path isn't loaded or doesn't exist. Functions for one type throw for other types.
    engine::GameObject* CreateIns(const std::string& str);
    engine::GameObject* Get(const std::string& str) const;  // the original; its copies are active
    engine::Texture* GetTexture(const std::string& str) const { return As<engine::Texture>(str); }
    engine::SpriteAsset* GetSprite(const std::string& str) const { return As<engine::SpriteAsset>(str); }
    engine::SoundAsset* GetAudio(const std::string& str) const { return As<engine::SoundAsset>(str); }
    engine::Referable* GetObj(const std::string& str) const;  // of any type

    struct Prefab {
        engine::Ref<engine::GameObject> object;
        engine::Ref<engine::Asset> asset;
    };
    const std::map<std::string, Prefab, std::less<>>& GetPrefabData() const { return m_PrefabData; }

    // Copies that are destroyed together at the end of a battle. Null if there is no original.
    engine::GameObject* CloneObjectToParent(const std::string& str, engine::GameObject& parentObject);
    engine::GameObject* CloneObjectToParent(const engine::GameObject& gobj, engine::GameObject& parentObject);
    void DisposeAllClonedObject();

private:
    template <class T>
    T* As(const std::string& str) const {
        auto const at = m_PrefabData.find(str);
        if (at == m_PrefabData.end() || (!at->second.object && !at->second.asset)) return nullptr;
        auto* found = dynamic_cast<T*>(at->second.asset.Get());
        if (!found) ThrowWrongKind(str);
        return found;
    }
    [[noreturn]] static void ThrowWrongKind(const std::string& str);
    engine::GameObject& Holder();  // never visible

    std::map<std::string, Prefab, std::less<>> m_PrefabData;
    std::vector<engine::Ref<engine::GameObject>> m_AddedGameObj;
    engine::Ref<engine::GameObject> holder_;
};

bool IsTemplate(std::string_view path);  // true if the path has a layout or a registered component
// Sets the layer of all objects whose layer no camera shows.
void TakeLayer(engine::GameObject&, int layer);
// Creates an original from a template. Its parent is never visible, but the original is active, so that copies are
// active, too.
// null if there is no such template
engine::GameObject* MakeOriginal(std::string_view path, engine::GameObject& holder);
}  // namespace quivel
