#include "battle/view/opening/user_plate.h"

#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_util.h"
#include "game/widgets/degree_helper.h"
#include "masterdata/class_character.h"
#include "masterdata/player_static_data.h"
#include "masterdata/single_player.h"

namespace battle {
using quivel::AssetLoadPathType, quivel::DataMgr, quivel::DegreeHelper, quivel::PlayerStaticData;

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
static bool IsRanked() {
    return quivel::GameMgr::GetIns()->GetDataMgr().m_BattleType == DataMgr::BattleType::RankBattle;
}

void UserPlate::ShowPlayer() {
    auto const& data = quivel::GameMgr::GetIns()->GetDataMgr();
    DegreeHelper::InitializeDegree(*Degree, PlayerStaticData::UserDegreeID(), DegreeHelper::MIDDLE);
    ShowBadge(*Emblem, std::to_string(PlayerStaticData::UserEmblemID()), AssetLoadPathType::Emblem_M);
    quivel::UIUtil::SetCountryTexture(*Country, PlayerStaticData::UserCountryCode());
    auto const format =
        data.IsDipslayHighRankFormat() ? PlayerStaticData::HighRankFormat() : data.GetSelectDeckFormat();
    ShowBadge(*RankIcon, quivel::TwoDigits(PlayerStaticData::UserRank(format)), AssetLoadPathType::RankIcon_S);
    UserName->ShowPlain(PlayerStaticData::UserName());
    OfficialUser->gameObject().SetActive(PlayerStaticData::IsOfficialUserDisplay);
    Points->gameObject().SetActive(IsRanked());
    if (IsRanked())
        Points->text =
            std::to_string(PlayerStaticData::IsMasterRank(format) ? PlayerStaticData::UserMasterPoint(format)
                                                                  : PlayerStaticData::UserBattlePointEachRank(format));
}
void UserPlate::ShowEnemy() {
    auto const& data = quivel::GameMgr::GetIns()->GetDataMgr();
    std::int64_t emblem = 100000000;
    int degree = -1;
    if (data.m_BattleType == DataMgr::BattleType::Practice) degree = data.PracticeDifficultyDegreeId;
    if (data.m_BattleType == DataMgr::BattleType::Quest && data.QuestBattleData)
        emblem = data.QuestBattleData->EmblemId, degree = data.QuestBattleData->DegreeId;
    if (data.m_BattleType == DataMgr::BattleType::BossRushQuest && data.BossRushBattleData)
        emblem = data.BossRushBattleData->EmblemId, degree = data.BossRushBattleData->DegreeId;
    ShowBadge(*Emblem, std::to_string(emblem), AssetLoadPathType::Emblem_M);
    Degree->gameObject().SetActive(degree != -1);
    if (degree != -1) DegreeHelper::InitializeDegree(*Degree, degree, DegreeHelper::MIDDLE);
    Country->gameObject().SetActive(false);
    RankIcon->gameObject().SetActive(false);
    OfficialUser->gameObject().SetActive(false);
    Points->gameObject().SetActive(IsRanked());
    if (IsRanked()) Points->text = "0";
    if (auto const* chara = data.GetEnemyCharaData()) UserName->text = chara->chara_name;
}
}  // namespace battle
