#include "battle/view/opening/user_plate.h"

#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_util.h"
#include "masterdata/class_character.h"
#include "masterdata/master.h"
#include "masterdata/player_static_data.h"
#include "masterdata/single_player.h"

namespace battle {
using quivel::AssetLoadPathType, quivel::DataMgr, quivel::PlayerStaticData;

void UserPlate::Bind(engine::Binder& b, const std::string& end) {
    b("UserPanel" + end, UserPanel);
    b("Degree" + end, Degree);
    b("Emblem" + end, Emblem);
    b("Country" + end, Country);
    b("RankIcon" + end, RankIcon);
    b("UserName" + end, UserName);
    b("Points" + end, Points);
    b("OfficialUser" + end, OfficialUser);
}

// A missing picture leaves its place empty.
static void ShowBadge(engine::Picture& picture, std::string_view name, AssetLoadPathType type) {
    picture.mainTexture = quivel::GameAssets::Load<engine::Texture>(GetAssetTypePath(name, type, true));
    picture.gameObject().SetActive(picture.mainTexture != nullptr);
}
// A ribbon with the title's words on it.
static void ShowDegree(engine::Picture& ribbon, int id) {
    ShowBadge(ribbon, std::to_string(id), AssetLoadPathType::Degree_M);
    auto const master = quivel::Master::Current();
    auto const* const degree = master ? master->DegreeMgr.Get(id) : nullptr;
    if (auto* const title = ribbon.gameObject().GetComponentInChildren<engine::Label>(true))
        title->text = degree ? degree->Name : "";
}
void UserPlate::Show(const SideSetup& side) {
    if (side.DegreeId)
        ShowDegree(*Degree, side.DegreeId);
    else
        Degree->gameObject().SetActive(false);
    ShowBadge(*Emblem, std::to_string(side.EmblemId), AssetLoadPathType::Emblem_M);
    Country->gameObject().SetActive(!side.CountryCode.empty());
    if (!side.CountryCode.empty()) quivel::UIUtil::SetCountryTexture(*Country, side.CountryCode);
    RankIcon->gameObject().SetActive(side.Rank > 0);
    if (side.Rank > 0) ShowBadge(*RankIcon, quivel::TwoDigits(side.Rank), AssetLoadPathType::RankIcon_S);
    UserName->text = side.Name;
    OfficialUser->gameObject().SetActive(side.IsOfficialUser);
    Points->gameObject().SetActive(side.Points.has_value());
    if (side.Points) Points->text = std::to_string(*side.Points);
}
}  // namespace battle
