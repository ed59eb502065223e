/*
 * Fills the plate of one player from the battle's setup. Bind connects the fields to the layout
 * and must come before Show, which uses them without a check. Show hides the parts for which the
 * side has no value, so a plate can be filled again for another side.
 */
#include "battle/view/opening/user_plate.h"

#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "framework/device/video_hosting.h"
#include "game/game_assets.h"
#include "game/ui/ui_util.h"
#include "game/widgets/degree_helper.h"
#include "game/widgets/grouped_number.h"

namespace battle {
using quivel::AssetLoadPathType, quivel::DegreeHelper;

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

// Shows nothing if the picture is missing.
static void ShowBadge(engine::Picture& picture, std::string_view name, AssetLoadPathType type) {
    picture.mainTexture = quivel::GameAssets::Load<engine::Texture>(GetAssetTypePath(name, type, true));
    picture.gameObject().SetActive(picture.mainTexture != nullptr);
}
void UserPlate::Show(const BattleSetup& battle, bool isPlayer) {
    auto const& side = battle.Side(isPlayer);
    // The id 0 stands for no title, and InitializeDegree isn't called for it.
    Degree->gameObject().SetActive(side.DegreeId != 0);
    if (side.DegreeId) DegreeHelper::InitializeDegree(*Degree, side.DegreeId, DegreeHelper::MIDDLE);
    ShowBadge(*Emblem, std::to_string(side.EmblemId), AssetLoadPathType::Emblem_M);
    Country->gameObject().SetActive(!side.CountryCode.empty());
    if (!side.CountryCode.empty()) quivel::UIUtil::SetCountryTexture(*Country, side.CountryCode);
    RankIcon->gameObject().SetActive(side.Rank > 0);
    // ShowBadge may switch the icon off again if the rank has no picture.
    if (side.Rank > 0) ShowBadge(*RankIcon, quivel::TwoDigits(side.Rank), AssetLoadPathType::RankIcon_S);
    // Only an opponent in a network battle has the name passed through GetUserNameHidden. The
    // player's own name and opponents in other battles appear as they are.
    bool const isSomebodyElse = !isPlayer && battle.Is(BattleTraits::Network);
    UserName->ShowPlain(isSomebodyElse ? quivel::VideoHostingUtil::GetUserNameHidden(side.Name) : side.Name);
    OfficialUser->gameObject().SetActive(side.IsOfficialUser);
    // Tests for a value, not for zero, so 0 points are shown.
    Points->gameObject().SetActive(side.Points.has_value());
    if (side.Points) Points->text = quivel::GroupedNumber(*side.Points);
}
}  // namespace battle
