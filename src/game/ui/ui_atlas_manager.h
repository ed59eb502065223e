// Which atlases each screen needs. They are loaded when it comes and given back when it goes; sprites of a layout name
// their pictures only and get the first atlas that has them.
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
    using Kinds = std::vector<AssetBundleNames>;  // each once; the first atlas with a name wins
    using Atlases = std::vector<engine::Ref<engine::Atlas>>;

    void LoadScene(ViewScene, std::function<void()> callback = {});  // at once if the last load has been waited for
    static Kinds GetLoadTargetSet(ViewScene);
    // isload: the atlas inside its bundle; else the bundle. singlebundlename stands in for the kind's own name.
    static std::string GetAtlasPath(AssetBundleNames, std::string_view singlebundlename, bool isload);
    void RemoveSceneAtlas(ViewScene nextScene);  // what the next screen doesn't need
    void OnDestroyView(ViewScene);
    void AddResidentAtlas(AssetBundleNames);  // whose bundle the caller has loaded
    void RemoveResidentAtlas(AssetBundleNames);
    Atlases GetAtlasList() const;  // the resident ones first
    // isTargetChildren: the sprites below each object; else all that are shown anywhere.
    void AttachAtlas(std::span<engine::GameObject* const> objects, bool isTargetChildren) const;

    bool isLoadFinish = false;

private:
    void Release(const Kinds&);
    Atlases _atlasList, _residentAtlasList;
    Kinds loaded_;               // one reference of each
    std::shared_ptr<int> load_;  // the latest; earlier ones that end after it are given back
};
}  // namespace quivel
