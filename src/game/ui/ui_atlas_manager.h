// Loads the atlases for each screen when it opens, and releases them afterwards. Sprites in layouts only have the names
// of their pictures. They get the first atlas that contains the name.
#pragma once
#include <functional>
#include <map>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/assets/asset.h"
#include "view_scene.h"

namespace quivel {
class UIAtlasManager {
public:
    // clang-format off
    enum class AssetBundleNames {
        MypageComon, Battle, BattleLang, RoomMatch, AreaSelect, DeckEdit, Arena, Gacha, Profile, Ranking, Friend, CardFrame,
        CardFramePhantom, Tournament, Quest, Scenario, Bingo, NeutralPopularityVote, BossRush, Max
    };
    // clang-format on
    using Kinds = std::vector<AssetBundleNames>;  // without duplicates; the first atlas that contains a name is used
    using Atlases = std::vector<engine::Ref<engine::Atlas>>;

    void LoadScene(ViewScene, std::function<void()> callback = {});  // at once if the last load was complete
    static Kinds GetLoadTargetSet(ViewScene);
    // isload: returns the path of the atlas in its bundle, otherwise the bundle. singlebundlename: replaces the default
    // name.
    static std::string GetAtlasPath(AssetBundleNames, std::string_view singlebundlename, bool isload);
    void RemoveSceneAtlas(ViewScene nextScene);  // releases what the next screen doesn't need
    void OnDestroyView(ViewScene);
    void AddResidentAtlas(AssetBundleNames);  // the caller must have loaded the bundle
    void RemoveResidentAtlas(AssetBundleNames);
    Atlases GetAtlasList() const;  // resident atlases first
    // isTargetChildren: changes sprites below each object, otherwise all visible sprites.
    void AttachAtlas(std::span<engine::GameObject* const> objects, bool isTargetChildren) const;

    bool isLoadFinish = false;

private:
    void Release(const Kinds&);
    Atlases _atlasList, _residentAtlasList;
    Kinds loaded_;               // one reference for each
    std::shared_ptr<int> load_;  // the latest load; results of earlier ones are released
};
}  // namespace quivel
