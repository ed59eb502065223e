#include "ui_atlas_manager.h"

#include <algorithm>

#include "engine/assets/resources.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/text/unicode.h"
#include "engine/ui/widget.h"
#include "game/game_assets.h"
#include "game/player/player_state.h"

namespace quivel {
using Kind = UIAtlasManager::AssetBundleNames;
using Kinds = UIAtlasManager::Kinds;

namespace {
struct AtlasRow {
    std::string_view name, folder;
};
constexpr AtlasRow atlasRows[] = {{"MypageComon", "Ui/TextureAtlas/MyPageSubTextureAtlas/"},
                                  {"Battle", "Ui/TextureAtlas/BattleTextureAtlas/"},
                                  {"BattleLang", "Uilang/TextureAtlas/BattleLangTextureAtlas/"},
                                  {"RoomMatch", "Ui/TextureAtlas/RoomMatchAtlas/"},
                                  {"AreaSelect", "Ui/TextureAtlas/AreaSelectTextureAtlas/"},
                                  {"DeckEdit", "Ui/TextureAtlas/DeckEditTextureAtlas/"},
                                  {"Arena", "Ui/TextureAtlas/ArenaTextureAtlas/"},
                                  {"Gacha", "Ui/TextureAtlas/GachaTextureAtlas/"},
                                  {"Profile", "Ui/TextureAtlas/Profile/"},
                                  {"Ranking", "Ui/TextureAtlas/Ranking/"},
                                  {"Friend", "Ui/TextureAtlas/Friend/"},
                                  {"CardFrame", "Ui/TextureAtlas/CardFrame/"},
                                  {"CardFramePhantom", "Ui/TextureAtlas/CardFramePhantom/"},
                                  {"Tournament", "Ui/TextureAtlas/Tournament/"},
                                  {"Quest", "Ui/TextureAtlas/Quest/"},
                                  {"Scenario", "Ui/TextureAtlas/Scenario/"},
                                  {"Bingo", "Ui/TextureAtlas/BingoTextureAtlas/"},
                                  {"NeutralPopularityVote", "Ui/TextureAtlas/PopularityVote/"},
                                  {"BossRush", "Ui/TextureAtlas/BossRush/"}};
static_assert(std::size(atlasRows) == std::size_t(Kind::Max));

// Large pictures that are part of the application, but that few screens show: the starts of their paths.
std::span<const std::string_view> OwnPictures(ViewScene scene) {
    static constexpr std::string_view title[] = {"Atlas/Title", "Ui/Title/"},
                                      battle[] = {"Images/Stage/", "Images/Results/", "Gacha/"}, packs[] = {"Gacha/"},
                                      decks[] = {"Images/DeckEditor/", "Atlas/DeckCards", "Atlas/DeckCarriers",
                                                 "Atlas/StockCards"};
    switch (scene) {
        case ViewScene::Title:
            return title;
        case ViewScene::Battle:
            return battle;
        case ViewScene::Gacha:
        case ViewScene::SealedCardPackOpen:
            return packs;
        case ViewScene::DeckCardEdit:
        case ViewScene::CardDestruct:
        case ViewScene::SealedDeckEdit:
            return decks;
        default:
            return {};
    }
}

// Screens that need much memory themselves free what home and lists of cards have shown.
std::span<const std::string_view> PicturesOfOthers(ViewScene scene) {
    static constexpr std::string_view others[] = {"Atlas/Home", "Atlas/CardTiles", "Atlas/Options"};
    using enum ViewScene;
    bool const needsMuch = scene == Battle || scene == DeckCardEdit || scene == SealedDeckEdit;
    return needsMuch ? std::span<const std::string_view>(others) : std::span<const std::string_view>();
}
void Free(std::span<const std::string_view> pictures) {
    for (auto const start : pictures) engine::ReleaseResources(start);
}

std::vector<std::string> BundlesOf(const Kinds& kinds) {
    std::vector<std::string> names;
    for (auto kind : kinds) names.push_back(UIAtlasManager::GetAtlasPath(kind, {}, false));
    return names;
}
bool Has(const Kinds& kinds, Kind kind) { return std::ranges::find(kinds, kind) != kinds.end(); }
}  // namespace

Kinds UIAtlasManager::GetLoadTargetSet(ViewScene scene) {
    using enum UIAtlasManager::AssetBundleNames;
    auto const of = [](auto... kinds) { return Kinds{kinds...}; };
    switch (scene) {
#define SCREEN(name, atlases, music, footer) \
    case ViewScene::name:                    \
        return of atlases;
#include "view_scenes.inc"
        case ViewScene::Max:
            break;
    }
    return {};
}

std::string UIAtlasManager::GetAtlasPath(Kind kind, std::string_view singlebundlename, bool isload) {
    auto const* row = std::size_t(kind) < std::size(atlasRows) ? &atlasRows[int(kind)] : nullptr;
    std::string const name(!singlebundlename.empty() ? singlebundlename : row ? row->name : std::string_view());
    if (!isload) {
        auto const lower = engine::ToLowerCase(name);
        return (lower.find("battlelang") != lower.npos ? "uilang_" : "ui_") + lower + ".pakrel";
    }
    bool const isWhole = kind == Kind::DeckEdit || kind == Kind::CardFrame || kind == Kind::CardFramePhantom;
    return !row || (isWhole && !singlebundlename.empty()) ? std::string() : std::string(row->folder) + name;
}

void UIAtlasManager::LoadScene(ViewScene scene, std::function<void()> callback) {
    if (isLoadFinish && callback) return callback();
    _atlasList.clear();
    Kinds kinds = GetLoadTargetSet(scene);
    if (PlayerState::Current().IsInTutorial())
        for (auto kind : {Kind::AreaSelect, Kind::Battle})
            if (!Has(kinds, kind)) kinds.push_back(kind);
    Free(PicturesOfOthers(scene));
    load_ = std::make_shared<int>();
    GameAssets::LoadGroup(BundlesOf(kinds), [this, kinds, callback, self = std::weak_ptr(load_)] {
        if (self.expired()) return GameAssets::RemoveGroup(BundlesOf(kinds));
        for (auto kind : kinds) {
            if (auto* atlas = GameAssets::Load<engine::Atlas>(GetAtlasPath(kind, {}, true)))
                _atlasList.push_back(atlas);
            if (Has(loaded_, kind))
                GameAssets::RemoveGroup(BundlesOf({kind}));
            else
                loaded_.push_back(kind);
        }
        isLoadFinish = true;
        if (callback) callback();
    });
}

void UIAtlasManager::Release(const Kinds& kinds) {
    for (auto kind : kinds)
        if (std::erase(loaded_, kind)) GameAssets::RemoveGroup(BundlesOf({kind}));
}
void UIAtlasManager::RemoveSceneAtlas(ViewScene nextScene) {
    Kinds leaving = loaded_;
    std::erase_if(leaving, [kept = GetLoadTargetSet(nextScene)](Kind kind) { return Has(kept, kind); });
    Release(leaving);
}
void UIAtlasManager::OnDestroyView(ViewScene scene) {
    Release(GetLoadTargetSet(scene));
    Free(OwnPictures(scene));
}

void UIAtlasManager::AddResidentAtlas(Kind kind) {
    if (auto* atlas = GameAssets::Load<engine::Atlas>(GetAtlasPath(kind, {}, true)))
        _residentAtlasList.push_back(atlas);
}
void UIAtlasManager::RemoveResidentAtlas(Kind kind) {
    std::string_view const name = std::size_t(kind) < std::size(atlasRows) ? atlasRows[int(kind)].name : "Max";
    auto const at =
        std::ranges::find_if(_residentAtlasList, [&](auto& atlas) { return atlas && atlas->Name() == name; });
    if (at != _residentAtlasList.end())
        _residentAtlasList.erase(at);
    else
        engine::LogError("not found in resident atlas list : " + std::string(name));
}

UIAtlasManager::Atlases UIAtlasManager::GetAtlasList() const {
    Atlases all;
    for (auto* list : {&_residentAtlasList, &_atlasList})
        for (auto& atlas : *list)
            if (atlas && std::ranges::find(all, atlas) == all.end()) all.push_back(atlas);
    return all;
}

void UIAtlasManager::AttachAtlas(std::span<engine::GameObject* const> objects, bool isTargetChildren) const {
    // If several atlases contain a sprite, the first one is used.
    auto atlases = GetAtlasList();
    atlases.push_back(engine::LoadResource<engine::Atlas>("Atlas/Common"));  // part of the application
    auto const attach = [&](engine::Sprite& sprite) {
        if (sprite.atlas || sprite.spriteName.empty() || sprite.spriteName == "collider") return;
        for (auto& atlas : atlases)
            if (atlas && atlas->Find(sprite.spriteName)) {
                sprite.atlas = atlas;
                sprite.MarkAsChanged();
                return;
            }
    };
    if (!isTargetChildren) {
        for (auto* sprite : engine::FindComponents<engine::Sprite>()) attach(*sprite);
        return;
    }
    for (auto* object : objects)
        for (auto* sprite : object->GetComponentsInChildren<engine::Sprite>(true)) attach(*sprite);
}
}  // namespace quivel
