#include "battle/view/opening/battle_start_control.h"

#include "battle/view/manager/shown_battle.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/formats/class_info.h"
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

void BattleStartControl::Fields(engine::Binder& b) {
    b("MainPanel", MainPanel);
    b("BgBlack", BgBlack);
    b("VsArcane", VsArcane);
    b("VsLine", VsLine);
    b("VsTitle", VsTitle);
    b("TurnLabel", TurnLabel);
    for (auto* side : {&P, &E}) {
        std::string const end = side == &P ? "P" : "E";
        auto const bind = [&](const char* name, auto& field) { b(name + end, field); };
        bind("Char", side->Char);
        bind("ClassInfo", side->ClassInfo);
        bind("ClassName", side->ClassName);
        bind("CharaName", side->CharaName);
        bind("UserPanel", side->UserPanel);
        bind("Degree", side->Degree);
        bind("Emblem", side->Emblem);
        bind("Country", side->Country);
        bind("RankIcon", side->RankIcon);
        bind("UserName", side->UserName);
        bind("Points", side->Points);
        bind("OfficialUser", side->OfficialUser);
        bind("Card", side->Card);
        bind("CardLabel", side->CardLabel);
    }
}

void BattleStartControl::SetUp(ShownBattle& battle) {
    battle_ = &battle;
    MainPanel->alpha = 0;
    InitPlayerPanel();
    InitEnemyPanel();
    for (auto* side : {&P, &E})
        for (engine::Component* part :
             std::initializer_list<engine::Component*>{side->UserPanel.Get(), side->Char.Get(), side->ClassName.Get(),
                                                       side->CharaName.Get(), side->Card.Get()})
            Rest(*part);
    Rest(*TurnLabel);
    gameObject().SetActive(false);
    IsReady = true;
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
    if (auto* const title = ribbon.gameObject().GetComponentInChildren<engine::Label>(true)) title->text = degree ? degree->Name : "";
}

void BattleStartControl::InitPlayerPanel() {
    auto const& data = quivel::GameMgr::GetIns()->GetDataMgr();
    ShowDegree(*P.Degree, int(PlayerStaticData::UserDegreeID()));
    ShowBadge(*P.Emblem, std::to_string(PlayerStaticData::UserEmblemID()), AssetLoadPathType::Emblem_M);
    quivel::UIUtil::SetCountryTexture(*P.Country, PlayerStaticData::UserCountryCode());
    auto const format = data.IsDipslayHighRankFormat() ? PlayerStaticData::HighRankFormat() : data.GetSelectDeckFormat();
    ShowBadge(*P.RankIcon, quivel::TwoDigits(PlayerStaticData::UserRank(format)), AssetLoadPathType::RankIcon_S);
    P.UserName->text = PlayerStaticData::UserName();
    P.OfficialUser->gameObject().SetActive(PlayerStaticData::IsOfficialUserDisplay);
    bool const isRanked = data.m_BattleType == DataMgr::BattleType::RankBattle;
    for (auto* side : {&P, &E}) side->Points->gameObject().SetActive(isRanked);
    if (!isRanked) return;
    P.Points->text = std::to_string(PlayerStaticData::IsMasterRank(format) ? PlayerStaticData::UserMasterPoint(format)
                                                                           : PlayerStaticData::UserBattlePointEachRank(format));
    E.Points->text = "0";
}
void BattleStartControl::InitEnemyPanel() {
    auto const& data = quivel::GameMgr::GetIns()->GetDataMgr();
    std::int64_t emblem = 100000000;
    int degree = -1;
    if (data.m_BattleType == DataMgr::BattleType::Practice) degree = data.PracticeDifficultyDegreeId;
    if (data.m_BattleType == DataMgr::BattleType::Quest && data.QuestBattleData)
        emblem = data.QuestBattleData->EmblemId, degree = data.QuestBattleData->DegreeId;
    if (data.m_BattleType == DataMgr::BattleType::BossRushQuest && data.BossRushBattleData)
        emblem = data.BossRushBattleData->EmblemId, degree = data.BossRushBattleData->DegreeId;
    ShowBadge(*E.Emblem, std::to_string(emblem), AssetLoadPathType::Emblem_M);
    if (degree != -1) ShowDegree(*E.Degree, degree);
    else E.Degree->gameObject().SetActive(false);
    E.Country->gameObject().SetActive(false);
    E.RankIcon->gameObject().SetActive(false);
    E.OfficialUser->gameObject().SetActive(false);
    if (auto const* chara = data.GetEnemyCharaData()) E.UserName->text = chara->chara_name;
}
}  // namespace battle
