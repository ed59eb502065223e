/*
 * Shows the player's rank in one format: its icon, the points and a gauge towards the next rank.
 * Init reads everything from the stored player data, sets the texts at once and reveals the icon
 * when its file has loaded.
 */
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/formats/format_behavior.h"
#include "game/game_assets.h"
#include "game/widgets/grouped_number.h"
#include "masterdata/player_static_data.h"
#include "screens/profile/profile.h"
#include "screens/shared/texts.h"

namespace quivel {
using Player = PlayerStaticData;

static std::string RankPicture(int rank, bool isFetch) {
    return GetAssetTypePath(TwoDigits(rank), AssetLoadPathType::RankIcon_L, isFetch);
}
void FormatMenu::Init(Format format) {
    bool const isMaster = Player::IsMasterRank(format);
    formatName->text = FormatBehaviorManager::GetFormatName(format);
    pointName->text = Text(isMaster ? "Profile_0020" : "Profile_0010");
    pointValue->text = GroupedNumber(isMaster ? Player::UserMasterPoint(format) : Player::UserBattlePoint(format));
    int const gained = Player::UserBattlePointEachRank(format), needed = Player::UserNextRankExp(format);
    // The gauge and the row for the next rank have separate conditions, so one can be visible
    // without the other.
    gaugeRoot->SetActive(!Player::IsGrandMasterRank(format));
    // The gauge is the share already gained: 30 gained and 70 needed give 30 / 100 = 0.3. If both
    // are 0 it shows 0 instead of dividing by zero.
    gauge->SetValue(gained + needed > 0 ? float(gained) / float(gained + needed) : 0);
    nextRoot->SetActive(!Player::IsMaxRank(format));
    pointNextValue->text = GroupedNumber(needed);
    int const rank = Player::UserRank(format);
    rankIcon->alpha = 0;
    icon_.Load({RankPicture(rank, false)}, [this, rank] {
        rankIcon->mainTexture = GameAssets::Load<engine::Texture>(RankPicture(rank, true));
        // The icon was hidden before the load, and it stays hidden if no texture is found.
        rankIcon->alpha = rankIcon->mainTexture ? 1 : 0;
    });
}
void FormatMenu::Fields(engine::Binder& b) {
    b("rankIcon", rankIcon), b("formatName", formatName), b("pointName", pointName), b("pointValue", pointValue);
    b("pointNextValue", pointNextValue), b("nextRoot", nextRoot), b("gaugeRoot", gaugeRoot), b("gauge", gauge);
}
}  // namespace quivel
