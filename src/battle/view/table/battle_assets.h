// Which downloaded files a battle's table needs. Most are known before it is loaded; the opponent's looks and emotes,
// and the player's if he has changed them meanwhile, only when it starts. Only names that the manifest knows count:
// some come from the other player. Bodies: battle_assets.cpp.
#pragma once
#include <string>
#include <vector>

namespace battle {
using AssetPaths = std::vector<std::string>;

AssetPaths TableAssets();  // with the names and badges of both sides
AssetPaths GetDelayMaterialPath(int loadedSkinId);
// The set of emotes that a side has chosen beside its leader's own. "": none.
struct EmoteSet {
    std::string id, asset;
    std::vector<std::string> tables;
    void Read() const;  // once its file is there
};
EmoteSet ChosenEmotes(bool isPlayer);
}  // namespace battle
