/*
 * Collects the paths of downloaded files in two rounds. TableAssets gathers what is known before
 * loading: the player's leader, both sides' badges and sleeves, the frames, sounds and effects of
 * the table, and the player's chosen emotes. GetDelayMaterialPath later adds leaders whose skin
 * wasn't in the first round, and the opponent's emotes. Both fill an AssetList, which filters
 * every path on its way in, so the code that names files can offer candidates freely. ChosenEmotes
 * gives both rounds their emote file, and EmoteSet::Read uses the same set once that file is
 * there.
 */
#include "battle/view/table/battle_assets.h"

#include <algorithm>

#include "battle/view/manager/shown_battle.h"
#include "battle/view/table/deck_pile.h"
#include "framework/assets/asset_manager.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "framework/toolbox.h"
#include "game/game_mgr.h"
#include "game/global/rules.h"
#include "game/player/side_leader.h"
#include "game/ui/ui_atlas_manager.h"
#include "game/widgets/degree_helper.h"
#include "masterdata/class_character.h"
#include "masterdata/cosmetics.h"
#include "masterdata/master.h"
#include "masterdata/player_records.h"
#include "masterdata/player_static_data.h"
#include "masterdata/single_player.h"

namespace battle {
namespace {
using Type = quivel::AssetLoadPathType;

// Gathers paths without duplicates, in the order in which they were added. The other Add functions
// turn a name or id into a path and end in AddPath, the one place that checks it.
class AssetList {
public:
    void Add(std::string_view name, Type type) { AddPath(quivel::GetAssetTypePath(name, type, false)); }
    void Add(std::int64_t id, Type type) { Add(std::to_string(id), type); }
    void AddPath(std::string path) {
        auto* assets = quivel::Toolbox::AssetManager.Get();
        // Without an asset manager nothing is added at all. A path that both sides share, such as
        // the same sleeve, is kept once.
        if (assets && assets->IsEnableAssetName(path) && std::ranges::find(paths_, path) == paths_.end())
            paths_.push_back(std::move(path));
    }
    void AddDegree(int id) {
        using quivel::DegreeHelper;
        for (auto const size : {DegreeHelper::MIDDLE, DegreeHelper::SMALL})
            for (auto& path : DegreeHelper::GetDegreeResourceList(id, size)) AddPath(std::move(path));
    }
    // Moves the paths out, so call it last; the list isn't meant to be filled again afterwards.
    AssetPaths Take() { return std::move(paths_); }

    // The frame around a leader, if the skin or its family has one of its own.
    void AddEncampment(const std::string& family) {
        // Tries all five names of a family, such as mt_Encampment_drav_Frame. Those that aren't
        // enabled drop out in AddPath, so callers needn't know which of them exist.
        Add("mt_Encampment_" + family + "_Frame", Type::ClassCharaMaterial);
        Add("tx_Encampment_" + family + "_Frame", Type::ClassCharaFrameTexture);
        Add("tx_Encampment_" + family + "_mask", Type::ClassCharaTexture);
        Add("md_Encampment_" + family + "_Base", Type::ClassCharaMesh);
        Add("md_Encampment_" + family + "_Outside", Type::ClassCharaMesh);
    }
    void AddLeader(bool isPlayer) {
        auto const leader = ShownBattle::LeaderNow(isPlayer);
        int const skin = leader.SkinId();
        auto const* chara = leader.Chara();
        if (leader.Is3DSkin()) {
            Add(skin, Type::ClassChara3D);
            AddEncampment("ketz");
        } else {
            Add(skin, Type::ClassCharaSpine);
            if (quivel::Global::IsDravCollabSkin(skin)) AddEncampment("drav");
        }
        // A leader may have no character record. Then the class mesh and the encampment are left
        // out, but the skin's own files stay in the list.
        if (chara) {
            Add(chara->path, Type::ClassCharaMesh);
            Add(quivel::TwoDigits(int(chara->ClassColorId)), Type::ClassCharaEncampment);
        }
        // High rank skins use their number as the name of the family: skin 1234 looks up the
        // effects of class_1234 and tries mt_Encampment_1234_Frame.
        if (!leader.IsHighRankSkin()) return;
        if (auto const* effects = quivel::Master::Current()->HighRankEffect.Find("class_" + std::to_string(skin)))
            for (auto const& effect : *effects) Add(effect.Prefab, Type::Effect2D);
        AddEncampment(std::to_string(skin));
    }

private:
    AssetPaths paths_;
};

void AddBadges(AssetList& list) {
    for (bool isPlayer : {true, false}) {
        auto const& side = ShownBattle::SetUpNow().Side(isPlayer);
        list.Add(side.EmblemId, Type::Emblem_M);
        // A title of 0, an empty country and a rank of 0 or less mean that the side shows none.
        if (side.DegreeId) list.AddDegree(side.DegreeId);
        if (!side.CountryCode.empty()) list.Add(side.CountryCode, Type::Country_M);
        if (side.Rank > 0) list.Add(quivel::TwoDigits(side.Rank), Type::RankIcon_S);
    }
}
void AddRankIcons(AssetList& list) {  // the ranks next to the player's
    int const rank = quivel::PlayerStaticData::UserRankHighAllFormat();
    // Rank 1 has no rank below it, and the rank whose number equals the length of the list has
    // none above it. With 20 entries, rank 1 adds only 2, rank 8 adds 7 and 9, and rank 20 adds
    // only 19.
    if (rank >= 2) list.Add(quivel::TwoDigits(rank - 1), Type::RankIcon_L);
    auto const& ranks = quivel::PlayerRecords::Current().RankInfoList;
    if (rank < int(ranks.size())) list.Add(quivel::TwoDigits(rank + 1), Type::RankIcon_L);
}
}  // namespace

AssetPaths TableAssets() {
    AssetList list;
    // Only the player's leader; the opponent's comes with GetDelayMaterialPath.
    list.AddLeader(true);
    list.Add(quivel::TwoDigits(ShownBattle::LeaderNow(true).ClassId()), Type::ClassCharaIconLevel);
    AddRankIcons(list);
    AddBadges(list);
    for (auto const* frame :
         {"mt_Encampment_Frame", "mt_Encampment_Shield", "mt_Encampment_Chara_1", "mt_Encampment_Chara_1_Rev"})
        list.Add(frame, Type::ClassCharaMaterial);
    list.AddPath("s/se_battle.acb");
    for (bool isPlayer : {true, false}) {
        list.AddPath(DeckPile::SleevePath(isPlayer, false));
        list.Add(ShownBattle::LeaderNow(isPlayer).SleeveId(), Type::SleeveMaterial);
    }
    for (auto const* effect : {"cmn_frame_char_1", "cmn_frame_char_2", "cmn_frame_field_1", "cmn_frame_card_1",
                               "cmn_frame_card_2", "cmn_frame_card_3", "cmn_frame_class_1", "stt_loop_spellcharge_1"})
        list.Add(effect, Type::Effect2D);
    for (auto const* picture : {"sleeve_deckout", "sleeve_deckout_win"}) list.Add(picture, Type::BattleTexture);
    list.AddPath(ChosenEmotes(true).asset);
    // Taken out before the card frames are added, because AddPath would apply its check to them.
    auto paths = list.Take();
    // Added without a check, because no card can be shown without frames. The loader reports an error if the file is
    // missing.
    paths.push_back(
        quivel::UIAtlasManager::GetAtlasPath(quivel::UIAtlasManager::AssetBundleNames::CardFrame, {}, false));
    return paths;
}
AssetPaths GetDelayMaterialPath(int loadedSkinId) {
    AssetList list;
    // A leader with the loaded skin is skipped, because its files are in the first list. If skin
    // 10 was loaded and the player now has 12 against an opponent with 10, only the player's
    // leader is added.
    if (ShownBattle::LeaderNow(true).SkinId() != loadedSkinId) list.AddLeader(true);
    if (ShownBattle::LeaderNow(false).SkinId() != loadedSkinId) list.AddLeader(false);
    list.AddPath(ChosenEmotes(false).asset);
    return list.Take();
}

EmoteSet ChosenEmotes(bool isPlayer) {
    EmoteSet set{.id = ShownBattle::LeaderNow(isPlayer).EmotionId()};
    // Only an id with an underscore names a chosen set. Any other gives an empty EmoteSet, which
    // Read ignores.
    if (set.id.find('_') == set.id.npos) return {};
    set.asset = quivel::Master::GetEmotionTypePath(set.id, set.tables);
    return set;
}
void EmoteSet::Read() const {
    if (!id.empty()) quivel::Master::Current()->DynamicLoadEmoteData(tables, {id});
}
}  // namespace battle
