#include "data_mgr.h"

#include <algorithm>
#include <charconv>
#include <stdexcept>

#include "battle/model/battle_mode.h"
#include "battle_recovery.h"
#include "engine/core/log.h"
#include "framework/util/local_log.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/system_text.h"
#include "game/game_assets.h"
#include "player_state.h"

namespace quivel {
using BattleType = DataMgr::BattleType;

PlayerState& PlayerState::Current() {
    static PlayerState state;
    return state;
}

// ---- kinds of battles

namespace {
enum Trait : unsigned {
    Network = 1,
    Colosseum = 2,
    Draft = 4,
    FormatIcon = 8,
    QuestKind = 16,
    RoomKind = 32,
    Single = 64,
    NoFormat = 128
};
unsigned TraitsOf(BattleType type) {
    switch (type) {
        case BattleType::FreeBattle:
        case BattleType::RankBattle:
        case BattleType::Competition:
            return Network | FormatIcon;
        case BattleType::TwoPick:
            return Network | Draft | NoFormat;
        case BattleType::RoomBattle:
            return Network | FormatIcon | RoomKind;
        case BattleType::Story:
        case BattleType::Practice:
            return Single | NoFormat;
        case BattleType::RoomTwoPick:
        case BattleType::TwoPickBackdraft:
            return Network | Draft | RoomKind | NoFormat;
        case BattleType::ColosseumNormal:
            return Network | Colosseum | FormatIcon;
        case BattleType::ColosseumTwoPick:
            return Network | Colosseum | Draft | NoFormat;
        case BattleType::ColosseumHof:
        case BattleType::ColosseumWindFall:
            return Network | Colosseum | NoFormat;
        case BattleType::Sealed:
            return Network | NoFormat;
        case BattleType::Gathering:
            return Network;
        case BattleType::Quest:
        case BattleType::BossRushQuest:
            return QuestKind | Single | NoFormat;
        case BattleType::OfflineEvent:
        case BattleType::None:
            break;
    }
    return 0;
}
}  // namespace

bool DataMgr::IsNetworkBattleType(BattleType type) { return TraitsOf(type) & Network; }
bool DataMgr::IsTwoPickBattleType(BattleType type) { return TraitsOf(type) & Draft; }
bool DataMgr::IsEnableFormatIconBattleType(BattleType type) { return TraitsOf(type) & FormatIcon; }
bool DataMgr::IsQuestBattleType(BattleType type) { return TraitsOf(type) & QuestKind; }
bool DataMgr::IsSingleBattleType(BattleType type) { return TraitsOf(type) & Single; }
bool DataMgr::IsColosseumBattleType() const { return TraitsOf(m_BattleType) & Colosseum; }
bool DataMgr::IsRoomBattleType() const { return TraitsOf(m_BattleType) & RoomKind; }

bool DataMgr::IsDipslayHighRankFormat() const {
    Format const format = PlayerState::Current().CurrentFormat;
    return (TraitsOf(m_BattleType) & NoFormat) || format == Format::None || format == Format::Windfall ||
           format == Format::MyRotation;
}
bool DataMgr::IsFormatEnableBattleType() const {
    Format const format = PlayerState::Current().CurrentFormat;
    return !(TraitsOf(m_BattleType) & NoFormat) && format != Format::None && format != Format::PreRotation &&
           format != Format::Windfall && format != Format::MyRotation;
}

// ---- both sides

void DataMgr::Load() {
    if (!player_.charaId) SetPlayerCharaId(1);
    SetPlayerSleeveId(player_.sleeveId);
}
void DataMgr::LoadEnemy() {
    if (!enemy_.charaId) SetEnemyCharaId(1);
    SetEnemySleeveId(enemy_.sleeveId);
}

void DataMgr::SetCharaId(Side& side, int charaId) {
    side.charaId = charaId;
    side.subClassId = int(ClanType::NONE);
    side.myRotation = nullptr;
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

std::int64_t DataMgr::GetAbleSleeveId(std::int64_t sleeveId) {
    auto* sleeve = Master::Current()->SleeveMgr.Get(sleeveId);
    return sleeve ? sleeve->Id : Sleeve::FallbackId();
}
std::int64_t DataMgr::CheckSleeve(std::int64_t sleeveId) {
    return GameAssets::GetExistingSleeveId(GetAbleSleeveId(sleeveId));
}

int DataMgr::GetPlayerCharaId() const {
    return player_.charaId ? player_.charaId : PlayerPrefsWrapper::GetValue(PlayerPrefsWrapper::LAST_BATTLE_LEADER_ID);
}

const ClassCharacterMasterData* DataMgr::GetCharaPrmByCharaId(int charaId) {
    return std::as_const(*Master::Current()).GetCharaPrmByCharaId(charaId);
}
const ClassCharacterMasterData* DataMgr::GetCharaPrmBySkinId(int skinId) {
    return std::as_const(*Master::Current()).GetCharaPrmBySkinId(skinId);
}
const ClassCharacterMasterData* DataMgr::CharaOf(int charaId) {
    if (auto* chara = GetCharaPrmByCharaId(charaId)) return chara;
    if (charaId) engine::LogWarning("there is no leader " + std::to_string(charaId) + "; the first one stands in");
    return GetCharaPrmByCharaId(1);
}

static int ClassIdOf(const ClassCharacterMasterData* chara) {
    return chara ? int(chara->class_id) : int(ClanType::ELF);
}
int DataMgr::GetPlayerClassId() const { return ClassIdOf(GetPlayerCharaData()); }
int DataMgr::GetEnemyClassId() const {
    if (mode_.IsPuzzleQuest) return PuzzleEnemyClass;
    return m_BattleType == BattleType::Story ? StoryEnemyClassId : ClassIdOf(GetEnemyCharaData());
}

template <class T>
static T Of(const ClassCharacterMasterData* chara, T ClassCharacterMasterData::*field) {
    return chara ? chara->*field : T();
}
int DataMgr::GetPlayerBattleSkillReverse() const {
    return Of(GetPlayerCharaData(), &ClassCharacterMasterData::battle_skin_reverse);
}
int DataMgr::GetEnemyBattleSkillReverse() const {
    return Of(GetEnemyCharaData(), &ClassCharacterMasterData::battle_skin_reverse);
}
bool DataMgr::IsHighRankSkinPlayer() const { return Of(GetPlayerCharaData(), &ClassCharacterMasterData::IsHighRank); }
bool DataMgr::IsHighRankSkinEnemy() const { return Of(GetEnemyCharaData(), &ClassCharacterMasterData::IsHighRank); }
bool DataMgr::Is3DSkin(bool isPlayer) const {
    return Of(isPlayer ? GetPlayerCharaData() : GetEnemyCharaData(), &ClassCharacterMasterData::Is3d);
}
bool DataMgr::IsEvolveSkin(bool isPlayer) const {
    return Of(isPlayer ? GetPlayerCharaData() : GetEnemyCharaData(), &ClassCharacterMasterData::IsEvolveSkin);
}
int DataMgr::GetEvolutionDelayFrame(bool isPlayer) const {
    return Of(isPlayer ? GetPlayerCharaData() : GetEnemyCharaData(), &ClassCharacterMasterData::EvolutionDelayFrame);
}

std::string DataMgr::EmotionOf(const Side& side, int skinId) {
    return side.emotionId.empty() ? std::to_string(skinId) : side.emotionId;
}
const Master::Emotes& DataMgr::GetEmotionData(std::string_view id) {
    if (auto* emotes = Master::Current()->GetEmotes(id)) return *emotes;
    std::string const problem = "Not contain key given. skinId : " + std::string(id) +
                                " emotionMasterKeyCount : " + std::to_string(Master::Current()->EmoteCount());
    LocalLog::AccumulateTraceLog(problem);
    engine::LogWarning(problem);
    static const Master::Emotes none;
    return none;
}

void DataMgr::SetDeckMaxCount(int count, bool isSelf) {
    if (count != 0 && count != -1) (isSelf ? player_ : enemy_).deckMaxCardCount = count;
}
int DataMgr::GetSelectDeckId() const {
    return selectDeckId_ ? selectDeckId_ : PlayerPrefsWrapper::GetValue(PlayerPrefsWrapper::LAST_BATTLE_DECK_ID);
}
bool DataMgr::GetSelectDefDeck() const {
    return selectDeckId_ ? LastSelectDeckAttributeType == DeckAttributeType::DefaultDeck
                         : PlayerPrefsWrapper::GetBool(PlayerPrefsWrapper::LAST_BATTLE_IS_DEFDECK);
}

void DataMgr::CacheSingleRecovryData() {
    auto& records = IRecoveryRecords::Current();
    if (records.IsExistsSingleRecoveryFile()) RecoveryData = records.ReadSingleRecoveryFile();
}

// ---- special battles

static std::vector<std::string> Split(std::string_view text, char at) {
    std::vector<std::string> pieces;
    for (std::size_t from = 0, to; from <= text.size(); from = to + 1) {
        to = std::min(text.find(at, from), text.size());
        pieces.emplace_back(text.substr(from, to - from));
    }
    return pieces;
}
static int Number(const std::string& text) {
    int number = 0;
    auto const [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc() || end != text.data() + text.size() || text.empty())
        throw std::invalid_argument("\"" + text + "\" is no number");
    return number;
}

std::vector<std::string> DataMgr::SplitSpecialBattleDataText(std::string_view text) { return Split(text, ','); }

std::map<int, std::string> DataMgr::SplitSpecialBattleDataPair(std::string_view text) {
    std::map<int, std::string> pairs;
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
        int const from = Number(parts[0]), to = Number(parts[1]);
        for (int isFoil = 0; isFoil < 2; ++isFoil)  // the premium card has the next id
            if (!pairs.emplace(from + isFoil, to + isFoil).second)
                throw std::invalid_argument("card " + std::to_string(from + isFoil) + " is named twice");
    }
    return pairs;
}

void DataMgr::SetSpecialBattleSetting(SpecialBattleSetting setting, bool skipResult) {
    setting.PlayerAttachSkills = Split(setting.PlayerAttachSkillText, ',');
    setting.EnemyAttachSkills = Split(setting.EnemyAttachSkillText, ',');
    setting.BanishEffectOverRideIds = Split(setting.BanishEffectOverRideText, ',');
    setting.IdOverridePairDict = ParseIdOverrideText(setting.IdOverrideInBattleLogText);
    setting.TokenDrawOverrideEffectPair = SplitSpecialBattleDataPair(setting.TokenDrawEffectOverrideText);
    setting.SpecialTokenDrawOverrideEffectPair = SplitSpecialBattleDataPair(setting.SpecialTokenDrawEffectOverrideText);
    SpecialBattleSettingInfo = std::move(setting);
    SkipStorySpecialBatlleResult = skipResult;
}

void DataMgr::SetMissionNecessaryInformation(const engine::Json& data) {
    MissionNecessaryInformation.clear();
    for (auto& [key, value] : data.Members()) MissionNecessaryInformation[key] = value.IsText() ? value.ToText() : "";
}

std::string_view DataMgr::GetClanNameByKey(int clantype) {
    static constexpr std::string_view ids[] = {"Common_0104", "Common_0105", "Common_0106",
                                               "Common_0107", "Common_0108", "Common_0109",
                                               "Common_0110", "Common_0111", "Common_0112"};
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
