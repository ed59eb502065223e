/*
 * Turns the setup of a battle into the JSON of its recovery file and back, and prepares the game
 * to start from what was read. The Walk templates pair JSON keys with members, and Writing and
 * Reading visit the same pairs in opposite directions. WriteSetup builds the JSON for a new
 * battle, the constructor of RecoveryOperationInfo parses a whole document, and TakeUp passes the
 * parsed setup through the shared DataMgr.
 */
#include "battle/view/recovery/recovery_operation_info.h"

#include <algorithm>
#include <ctime>

#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/recorded_operations.h"
#include "battle/view/recorder/json_read.h"
#include "framework/toolbox.h"
#include "game/formats/format_behavior.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "masterdata/cards/card_master.h"
#include "masterdata/cards/card_parameter.h"
#include "masterdata/single_player.h"
#include "net/requests/data.h"
#include "net/requests/story/story_recovery.h"

namespace battle {
using engine::Json;
using quivel::DeckAttributeType;

// ---- the setup's members, listed once for reading and writing
namespace {
struct Writing {
    Json& to;
    template <class T>
    void operator()(std::string_view key, const T& value) const {
        to.Set(key, value);
    }
};
// When OrNull yields nothing for a key, the member keeps the value it already had. An absent entry
// is therefore no error here; the defaults of the setup structures stand in for it.
struct Reading {
    const Json& from;
    template <class T>
    void operator()(std::string_view key, T& value) const {
        if (auto read = JsonReadExtention::OrNull<T>(from, key)) value = std::move(*read);
    }
};
// Side is deduced as const for Writing and as mutable for Reading, so one list serves both.
// Renaming a key changes both directions at once, and files stored with the old key then leave the
// member at its default.
template <class Way, class Side>
void WalkSide(const Way& way, Side& side) {
    way("clan_type", side.Clan);
    way("sub_class_type", side.SubClassId);
    way("my_rotation_id", side.RotationId);
    way("chara_id", side.CharaId);
    way("sleeve_id", side.SleeveId);
    way("emotion_id", side.EmotionId);
}
template <class Way, class Opponent>
void WalkOpponent(const Way& way, Opponent& ai) {
    way("ai_difficulty", ai.difficulty);
    way("ai_logic_level", ai.logicLevel);
    way("ai_max_life", ai.maxLife);
    way("ai_deck_id", ai.deckId);
    way("ai_style_id", ai.styleId);
    way("ai_emote_id", ai.emoteId);
    way("ai_use_inner_emote", ai.useInnerEmote);
    way("ai_id", ai.enemyAiID);
}
// The enemy's degree goes through two keys. In a quest the file holds both, and in reading
// quest_enemy_degree_id is visited last and wins. The test for quests must come out the same in
// both directions, otherwise the quest keys are written but not read.
template <class Way, class Setup>
void WalkSetup(const Way& way, Setup& setup) {
    way("background_id", setup.StageId);
    way("bgm_id", setup.BgmId);
    way("practice_difficulty_degree_id", setup.Enemy.DegreeId);
    if (!setup.Is(BattleTraits::Quests)) return;
    way("quest_stage_id", setup.QuestStageId);
    // The same member as ai_id in the enemy's object. The constructor walks the opponent first, so
    // in a quest the value read here is the one that stays.
    way("quest_enemy_ai_id", setup.Opponent.enemyAiID);
    way("quest_enemy_emblem_id", setup.Enemy.EmblemId);
    way("quest_enemy_degree_id", setup.Enemy.DegreeId);
    way("quest_is_extra", setup.IsExtraQuest);
    way("quest_is_mock_battle", setup.IsMockBattle);
    way("quest_extra_deck_schedule_id", setup.ExtraDeckScheduleId);
}
template <class Way, class Special>
void WalkSpecial(const Way& way, Special& special) {
    way("story_special_battle_player_attach_skill", special.PlayerAttachSkillText);
    way("story_special_battle_enemy_attach_skill", special.EnemyAttachSkillText);
    way("story_special_battle_player_start_pp", special.PlayerStartPp);
    way("story_special_battle_enemy_start_pp", special.EnemyStartPp);
    // The key current_life holds PlayerStartLife and start_life holds PlayerStartMaxLife. A player
    // who starts with 12 of 20 is written as 12 here and as 20 in the next line.
    way("story_special_battle_player_current_life", special.PlayerStartLife);
    way("story_special_battle_player_start_life", special.PlayerStartMaxLife);
    way("story_special_battle_enemy_start_life", special.EnemyStartMaxLife);
    way("story_special_battle_id_override_in_battle_log", special.IdOverrideInBattleLogText);
    way("story_special_battle_banish_effect_override", special.BanishEffectOverRideText);
    way("story_special_battle_token_draw_effect_override", special.TokenDrawEffectOverrideText);
    way("story_special_battle_special_token_draw_effect_override", special.SpecialTokenDrawEffectOverrideText);
}
template <class Way, class Quest>
void WalkBossRush(const Way& way, Quest& quest) {
    way("recovery_point", quest.RecoveryPointWhenFinish);
    way("quest_max_battle_count", quest.MaxBattleCount);
    way("quest_current_win_count", quest.CurrentWinCount);
}
template <class Way, class Skill>
void WalkSkill(const Way& way, Skill& skill) {
    way("original_card_id", skill.OriginalCardId);
    way("name", skill.Name);
    way("skill_text", skill.SkillText);
    way("skill_desc_text", skill.SkillDescText);
    way("is_foil", skill.IsFoil);
}

// ---- writing
template <class T, class Walk>
Json Written(const T& record, Walk walk) {
    auto json = Json::EmptyObject();
    walk(Writing{json}, record);
    return json;
}
// Names each card by its side and its place in the deck, counted from 1: the first card is made
// while the array is empty and gets 0 + 1 = 1, the fortieth gets 39 + 1 = 40. The order of the
// deck therefore has to be kept.
Json WriteDeck(const std::vector<int>& deck, bool isPlayer) {
    auto const master = quivel::CardMaster::GetInstanceForBattle();
    Json::Array cards;
    for (int const id : deck) {
        auto card = Json::EmptyObject();
        card.Set("index", NamedCard{isPlayer, int(cards.size()) + 1}.ToString());
        card.Set("id", id);
        auto const* const known = master ? master->GetCardParameterFromId(id) : nullptr;
        card.Set("name", known ? std::string(known->CardName()) : "");
        cards.push_back(std::move(card));
    }
    return cards;
}
void WriteBossRush(Json& json, const quivel::BossRushBattleData& quest) {
    auto const write = [](const quivel::BossRushSpecialSkill& skill) {
        return Written(skill, [](auto way, auto& s) { WalkSkill(way, s); });
    };
    Json::Array skills;
    for (auto const& skill : quest.PlayerSkillList) skills.push_back(write(skill));
    json.Set("quest_player_skill_list", std::move(skills));
    if (quest.EnemySkill) json.Set("quest_enemy_skill", write(*quest.EnemySkill));
    WalkBossRush(Writing{json}, quest);
}
// Puts the members of the story data directly into the setup, so that the setup as a whole can be
// given to StoryRecoveryData again. SelectedStoryInfo must be set by then; without StoryInfo both
// deck flags are false.
void WriteStory(Json& json) {
    auto const story = quivel::StoryRecoveryData(*quivel::Data::SelectedStoryInfo).ToJsonData();
    for (auto const& [key, value] : story.Members()) json.Set(key, value);
    json.Set("scenario_deck_is_pre_build", quivel::Data::StoryInfo && quivel::Data::StoryInfo->IsPreBuildDeck);
    json.Set("scenario_deck_is_trial", quivel::Data::StoryInfo && quivel::Data::StoryInfo->IsTrialDeck);
}
}  // namespace

// Works on a copy, so that the background, the music and the leaders' classes that are really in
// use can replace the configured ones without touching the battle.
Json RecoveryOperationInfo::WriteSetup(const ShownBattle& battle) {
    auto const& data = quivel::GameMgr::GetIns()->GetDataMgr();
    auto setup = battle.SetUp();
    setup.StageId = battle.BackgroundId;
    setup.BgmId = battle.BgmId;
    auto json = Json::EmptyObject();
    for (bool const isPlayer : {true, false}) {
        auto& side = setup.Side(isPlayer);
        side.Clan = battle.Leader(isPlayer).ClassId();
        auto written = Written(side, [](auto way, auto& s) { WalkSide(way, s); });
        written.Set("deck", WriteDeck(side.Deck, isPlayer));
        if (!isPlayer) WalkOpponent(Writing{written}, setup.Opponent);
        json.Set(isPlayer ? "player" : "enemy", std::move(written));
    }
    if (setup.Special) {
        WalkSpecial(Writing{json}, *setup.Special);
        json.Set("story_special_battle_skip_result", setup.SkipsResult);
    }
    json.Set("random_seed", setup.Seed.value_or(0));
    WalkSetup(Writing{json}, setup);
    // Asks the battle again, because StageId in the copy was replaced above: background_id holds
    // the stage in use, this key the one that the setup named.
    if (setup.Kind == BattleType::Practice) json.Set("practice_3d_field_id", battle.SetUp().StageId);
    // The emotion ids become numbers here. Text that ParseInt32 can't read is written as 0, while
    // emotion_id in the side's object keeps the text.
    for (bool const isPlayer : {true, false})  // also written here, because the server reads it
        if (setup.Is(BattleTraits::Quests))
            json.Set(isPlayer ? "quest_player_emotion_override" : "quest_enemy_emotion_override",
                     ParseInt32(setup.Side(isPlayer).EmotionId).value_or(0));
    json.Set("is_prebuild_deck", data.IsLastSelectDeckAttributeType(DeckAttributeType::BuildDeck));
    json.Set("is_trial_deck", data.IsLastSelectDeckAttributeType(DeckAttributeType::TrialDeck));
    json.Set("is_default_deck", data.GetSelectDefDeck());
    auto missions = Json::EmptyObject();
    for (auto const& [name, text] : setup.Missions) missions.Set(name, text);
    json.Set("mission_necessary_information", std::move(missions));
    if (setup.BossRush) WriteBossRush(json, *setup.BossRush);
    if (setup.Kind == BattleType::Story) WriteStory(json);
    return json;
}

// ---- reading
namespace {
// Refuses an empty deck as well as an oversized one: 200 cards pass, 201 throw, and the whole file
// is refused with them.
std::vector<int> ReadDeck(const Json& side) {
    constexpr std::size_t most = 200;  // more than any real deck has
    auto deck = AutoTestBattleMgr::CreateDeckIds(side);
    if (deck.empty() || deck.size() > most) throw engine::JsonError("a deck of " + std::to_string(deck.size()));
    return deck;
}
// Needs a setup that WalkSetup has already filled, since QuestStageId is taken from it and not
// from the JSON.
std::shared_ptr<const quivel::BossRushBattleData> ReadBossRush(const Json& setup, const BattleSetup& known) {
    auto quest = std::make_shared<quivel::BossRushBattleData>();
    WalkBossRush(Reading{setup}, *quest);
    auto const read = [](const Json& json) {
        quivel::BossRushSpecialSkill skill;
        WalkSkill(Reading{json}, skill);
        return skill;
    };
    if (auto const* const skills = setup.Find("quest_player_skill_list"))
        for (auto const& skill : skills->Items()) quest->PlayerSkillList.push_back(read(skill));
    quest->EnemySkill = read(setup["quest_enemy_skill"]);
    quest->QuestStageId = known.QuestStageId;
    return quest;
}
}  // namespace
// Drops the first character of each name and parses the rest as the index, so "p12" gives 12. The
// character itself isn't checked.
std::vector<int> ParseJsonDataIndexes(const Json& setup, std::string_view key) {
    std::vector<int> indexes;
    if (auto const* const names = setup.Find(key))
        for (auto const& name : names->Items()) {
            auto const text = name.ToText();
            // For an empty text min gives 0, because substr(1) would throw std::out_of_range there
            // instead of the JsonError below.
            auto const index = ParseInt32(std::string_view(text).substr(std::min<std::size_t>(text.size(), 1)));
            if (!index) throw engine::JsonError("no card is called \"" + text.substr(0, 40) + "\"");
            indexes.push_back(*index);
        }
    return indexes;
}

// The order matters: Kind is set before WalkSetup asks what kind of battle it is, and ReadBossRush
// needs the result of WalkSetup. The body reads from Document, because the parameter has already
// been moved from.
RecoveryOperationInfo::RecoveryOperationInfo(Json document) : Document(std::move(document)) {
    SetUp.Kind = BattleType(JsonReadExtention::OrDefault(Document, "battle_type", int(BattleType::None)));
    auto const& setup = Document["setup"];
    for (bool const isPlayer : {true, false}) {
        auto const& side = setup[isPlayer ? "player" : "enemy"];
        WalkSide(Reading{side}, SetUp.Side(isPlayer));
        SetUp.Side(isPlayer).Deck = ReadDeck(side);
        if (!isPlayer) WalkOpponent(Reading{side}, SetUp.Opponent);
    }
    SetUp.Opponent.classID = SetUp.Enemy.Clan;
    // WriteSetup writes this key whenever there is a Special, so its presence decides whether one
    // is created.
    if (setup.Has("story_special_battle_player_attach_skill")) {
        WalkSpecial(Reading{setup}, SetUp.Special.emplace());
        Reading{setup}("story_special_battle_skip_result", SetUp.SkipsResult);
    }
    SetUp.Seed = JsonReadExtention::OrDefault(setup, "random_seed", 0);
    WalkSetup(Reading{setup}, SetUp);
    SetUp.IsPlayerFirst = JsonReadExtention::OrDefault(setup, "player_start_turn", true);
    Reading{setup}("is_prebuild_deck", IsPrebuildDeck);
    Reading{setup}("is_trial_deck", IsTrialDeck);
    Reading{setup}("is_default_deck", IsDefaultDeck);
    if (auto const* const missions = setup.Find("mission_necessary_information"))
        for (auto const& [name, text] : missions->Members()) SetUp.Missions[name] = text.IsText() ? text.ToText() : "";
    if (SetUp.Kind == BattleType::BossRushQuest) {
        SetUp.BossRush = ReadBossRush(setup, SetUp);
        auto& known = SetUp.Opponent.specialAbilityIdList.emplace();  // the AI takes them into account
        for (auto const& skill : SetUp.BossRush->PlayerSkillList) known.push_back(skill.OriginalCardId);
    }
    // WriteSetup doesn't write this key, so a file that holds only the first setup leads back to
    // the mulligan. An empty array still counts as a completed mulligan, one in which no card was
    // replaced.
    HasMulliganInfo = setup.Has("player_mulligan_abandon");
    if (HasMulliganInfo) {
        MulliganReplaceCards[true] = ParseJsonDataIndexes(setup, "player_mulligan_abandon");
        MulliganReplaceCards[false] = ParseJsonDataIndexes(setup, "enemy_mulligan_abandon");
    }
    if (auto const* const operations = Document.Find("operations"))
        ActionCommands = AutoTestBattleMgr::CreateOperationCommands(*operations);
}

// Changes the shared state of the game although it is const: the format, the card master, the
// selected deck and the next battle. Format and card master are set before Load and LoadEnemy run,
// and TakeNext comes last, after all changes to Next.
BattleSetup RecoveryOperationInfo::TakeUp(quivel::Format format) const {
    auto& data = quivel::GameMgr::GetIns()->GetDataMgr();
    data.SetSelectDeckFormat(format);
    quivel::Data::SetCurrentFormat(format);
    quivel::CardMaster::SetBattleCardMasterId(
        quivel::FormatBehaviorManager::GetDefaultBehaviour(format).CardMasterId());
    // If several flags are set, the first in this chain wins: trial and default together give
    // TrialDeck.
    data.LastSelectDeckAttributeType = IsTrialDeck      ? DeckAttributeType::TrialDeck
                                       : IsPrebuildDeck ? DeckAttributeType::BuildDeck
                                       : IsDefaultDeck  ? DeckAttributeType::DefaultDeck
                                                        : DeckAttributeType::CustomDeck;
    data.Next = SetUp;
    if (SetUp.Special) data.SetSpecialBattleSetting(*SetUp.Special, SetUp.SkipsResult);
    // An id of 0 or more names a deck of the AI. With a negative one the enemy gets the recorded
    // cards as a custom deck.
    if (SetUp.Opponent.deckId >= 0)
        data.SetCurrentEnemyDeckDataFromAIDeck(SetUp.Opponent);
    else
        data.SetEnemyAIDeckFromCustomDeck(SetUp.Enemy.Deck, SetUp.Opponent);
    data.Next.Enemy.Deck = SetUp.Enemy.Deck;  // must be unchanged, because the cards are numbered by it
    data.Load();
    data.LoadEnemy();
    return data.TakeNext();
}

// Breaks the time down to the local calendar and reads that back as if it were UTC, so the result
// is shifted by the offset of the time zone. Nine hours east of UTC, the moment 0 gives 32400.
// Compare it only with times made in the same way.
std::int64_t LocalSeconds() {
    std::time_t const now = std::time(nullptr);
    std::tm shown{};
    localtime_r(&now, &shown);
    return timegm(&shown);
}
// Picks the start that fits how far the battle came: the turn after a completed mulligan,
// otherwise the mulligan, and the opening if that time is missing or 0. With no start at all it
// returns 0.
float RecoveryOperationInfo::SecondsGone() const {
    auto const read = JsonReadExtention::OrDefault<std::int64_t>;
    auto const& setup = Document["setup"];
    auto began = HasMulliganInfo ? read(Document, "turn_start_time", 0) : read(setup, "start_mulligan_time", 0);
    if (!began) began = read(setup, "opening_start_time", 0);
    // Subtracts as integers before the conversion, since a float near 1.7 billion moves in steps
    // of 128. A start that lies in the future gives 0: 1000 - 1030 = -30 is raised to 0.
    return began ? float(std::max<std::int64_t>(0, LocalSeconds() - began)) : 0;
}

// ---- files
std::string RecoveryFiles::Path(std::string_view name) {
    return quivel::AppFolders::persistentData + "/recovery/" + std::string(name);
}
}  // namespace battle
