// Which downloaded files a battle's table needs. Most are known before loading. The opponent's looks and emotes, and
// the player's if they have changed meanwhile, are known only when the battle starts. Names that the manifest doesn't
// list are ignored, because some come from the other player.
#pragma once
#include <string>
#include <vector>

namespace battle {
using AssetPaths = std::vector<std::string>;

AssetPaths TableAssets();  // includes emblems, titles and ranks of both sides
// What TableAssets couldn't know. loadedSkinId: the player's skin that it has listed.
AssetPaths GetDelayMaterialPath(int loadedSkinId);
// The emotes that a player has chosen in addition to the leader's own. Empty id: none.
struct EmoteSet {
    std::string id, asset;
    std::vector<std::string> tables;
    void Read() const;  // call it after the file is loaded
};
EmoteSet ChosenEmotes(bool isPlayer);
}  // namespace battle
