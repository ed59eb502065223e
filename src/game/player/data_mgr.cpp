/*
 * Builds the setup of the next battle step by step in DataMgr::Next and hands it over when the
 * battle starts. Prepare clears Next except for the player's own choices, so the leader, deck,
 * quest and special battle setters must run after it. TakeNext copies the result, clears Next
 * again and completes the copy from the player's profile. StartBattle then keeps that copy in
 * Coming, where the battle screen and Now() find it. The rest turns comma-separated master texts
 * into lists and maps, and ids into names.
 */
#include "data_mgr.h"

#include <algorithm>
#include <charconv>
#include <stdexcept>

#include "battle_recovery.h"
#include "engine/core/log.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/system_text.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/ui/ui_host.h"
#include "masterdata/player_records.h"
#include "masterdata/player_static_data.h"
#include "masterdata/single_player.h"
#include "player_state.h"

namespace quivel {
PlayerState& PlayerState::Current() {
    static PlayerState state;
    return state;
}

// ---- the next battle
using Traits = battle::BattleTraits;

// PreRotation is absent from this list but excluded in IsFormatEnableBattleType, so for that
// format both methods can return false. They are not opposites.
bool DataMgr::IsDipslayHighRankFormat() const {
    Format const format = PlayerState::Current().CurrentFormat;
    return Next.Is(Traits::NoFormat) || format == Format::None || format == Format::Windfall ||
           format == Format::MyRotation;
}
bool DataMgr::IsFormatEnableBattleType() const {
    Format const format = PlayerState::Current().CurrentFormat;
    return !Next.Is(Traits::NoFormat) && format != Format::None && format != Format::PreRotation &&
           format != Format::Windfall && format != Format::MyRotation;
}

// The sub class and rotation are kept along with the leader. The opponent, quest, missions and
// special setting fall back to their defaults.
void DataMgr::Prepare(BattleType kind) {
    // This refers into Next itself. That works because the whole new setup is built from it before
    // the assignment overwrites Next.
    auto const& mine = Next.Player;
    Next = {.Kind = kind,
            .Player = {.Deck = mine.Deck,
                       .CharaId = mine.CharaId,
                       .SubClassId = mine.SubClassId,
                       .RotationId = mine.RotationId,
                       .SleeveId = mine.SleeveId}};
}
battle::BattleSetup DataMgr::TakeNext() {
    using Me = PlayerStaticData;
    // The copy must come before Prepare, which wipes the opponent and everything else that belongs
    // to this battle only.
    auto taken = Next;
    Prepare(Next.Kind);
    auto& player = taken.Player;
    // Prepare kept the leader in Next, so this gives the chosen one, or the stored one if the id
    // is still 0.
    player.CharaId = GetPlayerCharaId();
    player.Name = Me::UserName();
    player.CountryCode = Me::UserCountryCode();
    player.IsOfficialUser = Me::IsOfficialUserDisplay;
    // An emblem or title that was set for this battle wins. Only 0 is replaced by the one in the
    // profile.
    if (!player.EmblemId) player.EmblemId = Me::UserEmblemID();
    if (!player.DegreeId) player.DegreeId = Me::UserDegreeID();
    if (auto const& ranks = PlayerRecords::Current().userRank; !ranks.empty()) {
        // Without rank data, rank and points stay as they were in the setup.
        auto const format = IsDipslayHighRankFormat() ? Me::HighRankFormat() : selectDeckFormat_;
        // PreRotation has no entry of its own here, so the check uses Rotation's. UserRank still
        // gets the original format.
        if (ranks.contains(format == Format::PreRotation ? Format::Rotation : format))
            player.Rank = Me::UserRank(format);  // some formats have no ranks
        // Points need a rank and a ranked battle. Master ranks count master points, all others the
        // battle points of the format.
        if (player.Rank && taken.Is(Traits::Ranked))
            player.Points =
                Me::IsMasterRank(format) ? Me::UserMasterPoint(format) : Me::UserBattlePointEachRank(format);
    }
    constexpr std::int64_t emblemOfNobody = 100000000;
    auto& enemy = taken.Enemy;
    if (!enemy.EmblemId) enemy.EmblemId = emblemOfNobody;
    // A name that is already set stays. Otherwise the opponent is called after its leader, if that
    // leader is known.
    if (auto const* chara = SideLeader(enemy).Chara(); chara && enemy.Name.empty()) enemy.Name = chara->chara_name;
    return taken;
}
void StartBattle(battle::BattleSetup setup, ChangeViewSceneParam how) {
    // Coming must be set before the scene changes, because the battle screen takes its setup from
    // there.
    GameMgr::GetIns()->GetDataMgr().Coming = std::move(setup);
    UiHost::Get().ChangeViewScene(ViewScene::Battle, std::move(how));
}

// ---- both sides
void DataMgr::Load() {
    // This tests the id in Next, not GetPlayerCharaId, so the stored leader is not used here.
    // Setting leader 1 also clears sub class and rotation.
    if (!Next.Player.CharaId) SetPlayerCharaId(1);
    // Setting the same sleeve again looks pointless, but it sends the id through CheckSleeve.
    SetPlayerSleeveId(Next.Player.SleeveId);
}
void DataMgr::LoadEnemy() {
    if (!Next.Enemy.CharaId) SetEnemyCharaId(1);
    SetEnemySleeveId(Next.Enemy.SleeveId);
}
// The reset happens even if the leader stays the same, so set sub class and rotation after the
// leader.
void DataMgr::SetCharaId(battle::SideSetup& side, int charaId) {
    side.CharaId = charaId;
    side.Clan = side.SubClassId = 0;
    side.RotationId.clear();
}
void DataMgr::SetPlayerCharaIdByClassId(int classId, bool isCurrentChara) {
    auto* chara = Holdings().GetCharaPrmByClassId(classId, isCurrentChara);
    if (!chara) engine::LogWarning("class " + std::to_string(classId) + " has no leader; the first one stands in");
    SetPlayerCharaId(chara ? chara->chara_id : 1);
}
void DataMgr::SetPlayerCharaIdBySkinId(int skinId) {
    auto* chara = GetCharaPrmBySkinId(skinId);
    if (!chara)
        engine::LogWarning("there is no leader with skin " + std::to_string(skinId) + "; the first one stands in");
    SetPlayerCharaId(chara ? chara->chara_id : 1);
}
std::int64_t DataMgr::CheckSleeve(std::int64_t sleeveId) {
    // The temporary side holds nothing but the sleeve, so the result does not depend on what
    // either real side has set.
    return GameAssets::GetExistingSleeveId(SideLeader({.SleeveId = sleeveId}).SleeveId());
}
int DataMgr::GetPlayerCharaId() const {
    return Next.Player.CharaId ? Next.Player.CharaId
                               : PlayerPrefsWrapper::GetValue(PlayerPrefsWrapper::LAST_BATTLE_LEADER_ID);
}
const ClassCharacterMasterData* DataMgr::GetCharaPrmByCharaId(int charaId) {
    return std::as_const(*Master::Current()).GetCharaPrmByCharaId(charaId);
}
const ClassCharacterMasterData* DataMgr::GetCharaPrmBySkinId(int skinId) {
    return std::as_const(*Master::Current()).GetCharaPrmBySkinId(skinId);
}

// ---- the selected deck
int DataMgr::GetSelectDeckId() const {
    // Only 0 falls back to the stored deck. The empty deck, -1, counts as a selection and is
    // returned as it is.
    return selectDeckId_ ? selectDeckId_ : PlayerPrefsWrapper::GetValue(PlayerPrefsWrapper::LAST_BATTLE_DECK_ID);
}
bool DataMgr::GetSelectDefDeck() const {
    // This tests the same id as GetSelectDeckId, so the deck id and its kind both come from the
    // selection or both from the stored values.
    return selectDeckId_ ? LastSelectDeckAttributeType == DeckAttributeType::DefaultDeck
                         : PlayerPrefsWrapper::GetBool(PlayerPrefsWrapper::LAST_BATTLE_IS_DEFDECK);
}

void DataMgr::CacheSingleRecovryData() {
    auto& records = IRecoveryRecords::Current();
    // The single player file wins if both exist. If there is neither, RecoveryData keeps its
    // earlier value.
    if (records.IsExistsSingleRecoveryFile())
        RecoveryData = records.ReadSingleRecoveryFile();
    else if (records.IsExistsAINetworkRecoveryFile())
        RecoveryData = records.ReadAINetworkRecoveryFile();
}

// ---- special battles

static std::vector<std::string> Split(std::string_view text, char at) {
    std::vector<std::string> pieces;
    // With <= the loop also runs for an empty rest, so "a," gives "a" and "". For "1,2" the pieces
    // start at 0 and 2. The last search finds nothing and is cut to the size 3, so from becomes 4
    // and the loop ends.
    for (std::size_t from = 0, to; from <= text.size(); from = to + 1) {
        to = std::min(text.find(at, from), text.size());
        pieces.emplace_back(text.substr(from, to - from));
    }
    return pieces;
}
static int Number(const std::string& text) {
    int number = 0;
    auto const [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    // The whole text must be a number that fits into int. "12a" and " 12" throw, "-5" is fine.
    if (error != std::errc() || end != text.data() + text.size() || text.empty())
        throw std::invalid_argument("\"" + text + "\" is no number");
    return number;
}

std::vector<std::string> DataMgr::SplitSpecialBattleDataText(std::string_view text) { return Split(text, ','); }

std::map<int, std::string> DataMgr::SplitSpecialBattleDataPair(std::string_view text) {
    std::map<int, std::string> pairs;
    // Items without exactly one '=' are skipped, and a later item replaces an earlier one with the
    // same key: "3=a,x,3=b" gives only 3 -> "b". A key that is no number throws.
    for (auto& item : Split(text, ','))
        if (auto const parts = Split(item, '='); parts.size() == 2) pairs[Number(parts[0])] = parts[1];
    return pairs;
}

std::optional<std::map<int, int>> DataMgr::ParseIdOverrideText(std::string_view idOverrideText) {
    if (idOverrideText.empty()) return std::nullopt;
    std::map<int, int> pairs;
    for (auto& item : Split(idOverrideText, ',')) {
        auto const parts = Split(item, '=');
        if (parts.size() < 2) throw std::invalid_argument("\"" + item + "\" names no card to show instead");
        // "100=200" gives 100 -> 200 and 101 -> 201. A following "101=300" throws, because 101 is
        // already taken as the premium version of 100.
        int const from = Number(parts[0]), to = Number(parts[1]);
        for (int isFoil = 0; isFoil < 2; ++isFoil)  // the premium version has the next id
            if (!pairs.emplace(from + isFoil, to + isFoil).second)
                throw std::invalid_argument("card " + std::to_string(from + isFoil) + " is named twice");
    }
    return pairs;
}

// Takes stage, music, and the opponent's leader, emblem and title. Quests can give both leaders other emotes.
template <class Quest>
static void TakeFromQuest(battle::BattleSetup& next, const Quest& quest) {
    next.StageId = quest.Battle3dFieldID;
    next.BgmId = quest.BgmId;
    // Written directly and not through SetEnemyCharaId, so the opponent's sub class, clan and
    // rotation stay.
    next.Enemy.CharaId = quest.CharaId;
    next.Enemy.EmblemId = quest.EmblemId;
    next.Enemy.DegreeId = quest.DegreeId;
    // An override of 0 means none and becomes an empty text, which also clears an earlier
    // override.
    auto const words = [](int id) { return id ? std::to_string(id) : ""; };
    next.Player.EmotionId = words(quest.PlayerEmotionOverride);
    next.Enemy.EmotionId = words(quest.EnemyEmotionOverride);
}
void DataMgr::SetSpecialBattleSetting(SpecialBattleSetting setting, bool skipResult) {
    setting.PlayerAttachSkills = Split(setting.PlayerAttachSkillText, ',');
    setting.EnemyAttachSkills = Split(setting.EnemyAttachSkillText, ',');
    setting.BanishEffectOverRideIds = Split(setting.BanishEffectOverRideText, ',');
    setting.IdOverridePairDict = ParseIdOverrideText(setting.IdOverrideInBattleLogText);
    setting.TokenDrawOverrideEffectPair = SplitSpecialBattleDataPair(setting.TokenDrawEffectOverrideText);
    setting.SpecialTokenDrawOverrideEffectPair = SplitSpecialBattleDataPair(setting.SpecialTokenDrawEffectOverrideText);
    // Next is touched only after the last text has been read. An exception from the parsers above
    // therefore leaves the old setting complete.
    Next.Special = std::move(setting);
    Next.SkipsResult = skipResult;
}
void DataMgr::PrepareQuest(const QuestBattleData& quest) {
    Next.QuestStageId = quest.QuestStageId;
    Next.ExtraDeckScheduleId = quest.ExtraDeckScheduleId;
    Next.IsExtraQuest = quest.IsExtra;
    Next.IsMockBattle = quest.IsMockBattle;
    TakeFromQuest(Next, quest);
}
void DataMgr::PrepareBossRush(std::shared_ptr<const BossRushBattleData> quest) {
    Next.QuestStageId = quest->QuestStageId;
    TakeFromQuest(Next, *quest);
    // The move comes last, because the lines above still read from quest.
    Next.BossRush = std::move(quest);
}

void DataMgr::SetMissionNecessaryInformation(const engine::Json& data) {
    Next.Missions.clear();
    // A value that is not a text keeps its key but becomes empty.
    for (auto& [key, value] : data.Members()) Next.Missions[key] = value.IsText() ? value.ToText() : "";
}

std::string_view DataMgr::GetClanNameByKey(int clantype) {
    static constexpr std::string_view ids[] = {"Common_0104", "Common_0105", "Common_0106",
                                               "Common_0107", "Common_0108", "Common_0109",
                                               "Common_0110", "Common_0111", "Common_0112"};
    // The cast turns a negative id into a huge number, so one comparison covers both ends. Ids 0
    // to 8 have a name, others give an empty view.
    return std::size_t(clantype) < std::size(ids) ? SystemText::Current().Get(ids[clantype]) : std::string_view();
}

std::string_view DataMgr::GetTribeNameByKey(int tribeType) {
    static constexpr std::string_view ids[] = {
        "TN_ALL",      "TN_指揮官", "TN_兵士",   "TN_土の印",     "TN_テサロ", "TN_アーティファクト",
        "TN_財宝",     "TN_機械",   "TN_料理",   "TN_レヴィオン", "TN_自然",   "TN_宴楽",
        "TN_ヒーロー", "TN_武装",   "TN_チェス", "TN_八獄",       "TN_学園"};
    return std::size_t(tribeType) < std::size(ids) ? Master::Current()->GetTribeNameText(ids[tribeType])
                                                   : std::string_view();
}
}  // namespace quivel
