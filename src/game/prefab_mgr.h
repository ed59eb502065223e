// Originals that are copied often, and other built-in things, read once and kept by their path.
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

    void Load(const std::string& str);          // what isn't there is remembered too: it isn't looked for again
    engine::Routine LoadAync(std::string str);  // the same, ready in a later frame
    void UnLoad(const std::string& str);
    void AllUnLoad();

    // None for a path that isn't loaded, or that led to nothing. Those of one kind throw for any other.
    engine::GameObject* CreateIns(const std::string& str);
    engine::GameObject* Get(const std::string& str) const;  // the original: copies of it are active
    engine::Texture* GetTexture(const std::string& str) const { return As<engine::Texture>(str); }
    engine::SpriteAsset* GetSprite(const std::string& str) const { return As<engine::SpriteAsset>(str); }
    engine::SoundAsset* GetAudio(const std::string& str) const { return As<engine::SoundAsset>(str); }
    engine::Referable* GetObj(const std::string& str) const;  // of any kind

    struct Prefab {
        engine::Ref<engine::GameObject> object;
        engine::Ref<engine::Asset> asset;
    };
    const std::map<std::string, Prefab, std::less<>>& GetPrefabData() const { return m_PrefabData; }

    // Copies that go all together when a battle ends. None where there is no original.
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
    engine::GameObject& Holder();  // never shown

    std::map<std::string, Prefab, std::less<>> m_PrefabData;
    std::vector<engine::Ref<engine::GameObject>> m_AddedGameObj;
    engine::Ref<engine::GameObject> holder_;
};

bool IsTemplate(std::string_view path);  // somebody has laid it out, or named its component
// What stands on the layer of no camera takes this one.
void TakeLayer(engine::GameObject&, int layer);
// An original made from a template, kept below an object that is never shown, so that copies of it are active.
engine::GameObject* MakeOriginal(std::string_view path, engine::GameObject& holder);  // none: there is no such template
}  // namespace quivel
