// The data, deck and style of the computer opponent for the next battle.
#include <limits>

#include "battle/ai/data/ai_data_library.h"
#include "engine/core/log.h"
#include "game/dialog/error_dialog.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"

namespace quivel {
namespace ai = battle::ai;

// The library exists from the start and is refilled in place, so AIData() can be called before any
// table is registered.
DataMgr::DataMgr() : m_AIDataLibrary(std::make_shared<ai::AIDataLibrary>()) {}

// Copies the tables of the current master into the library. Call it again after more tables were
// loaded, because the library does not see them by itself.
void DataMgr::RegisterAllAIData() {
    auto const& master = *Master::Current();
    auto& library = *m_AIDataLibrary;
    auto const everyCard = [](const std::vector<AITable>& tables, auto&& add) {
        for (auto const& table : tables)
            for (auto const& card : ai::ReadCardDataRows(*table)) add(card);
    };
    // A master loads the tables of all cards once. With thousands of cards, reading them for each battle would take long.
    auto const basic = master.AIBasicDataList.empty() ? nullptr : master.AIBasicDataList[0];
    // The first basic table stands for the whole set. If it is the one registered last time, the
    // card data is still right and is not read again. A different master, or one without basic
    // tables, clears the library first.
    if (!basic || basic != library.basicTable) {
        library.Clear();
        library.basicTable = basic;
        everyCard(master.AIBasicDataList, [&](auto& card) { library.RegisterBasicData(card); });
        everyCard(master.AICommonDataList, [&](auto& card) { library.RegisterCommonData(card); });
        everyCard(master.AIAllyCommonDataList, [&](auto& card) { library.RegisterAllyCommonData(card); });
        if (master.AIStyleCommonDataList)
            library.RegisterCommonStyle(ai::ReadPolicyRows(*master.AIStyleCommonDataList));
    }
    // Decks, styles and emotes are outside the check above and are registered on each call, since
    // tables for single opponents can be loaded later than the basic ones.
    for (auto& [name, table] : master.AIDeckDic) library.RegisterDeckToDeckDic(name, ai::ReadCardDataRows(*table));
    for (auto& [name, table] : master.AIStyleDic) library.RegisterDeckStyle(name, ai::ReadPolicyRows(*table));
    auto const textOf = [&](std::string_view key) { return std::string(master.GetEmoteWordText(key)); };
    for (auto& [name, table] : master.AIEmoteDic) library.RegisterEmoteSet(name, ai::ReadEmoteRows(*table, textOf));
}

// Stores the opponent twice: in Next for the battle setup, and in the library for the AI. Both
// must describe the same opponent, so change them together here.
void DataMgr::SaveAISetUp(const EnemyAISetUp& enemy, int classID, std::string deckName) {
    Next.Opponent = enemy;
    Next.Enemy.MaxLife = enemy.maxLife;
    auto const& master = *Master::Current();
    auto const fileOf = [](const AIFileNameList& files, int id) { return "ai/" + std::string(files.GetFileName(id)); };
    ai::AISetUpData setUp;
    setUp.classID = classID;
    // Every level other than 0 and 1 is STRONG, so 2 and 7 act alike.
    setUp.logicLv = enemy.logicLevel == 0   ? ai::AI_LOGIC_LV::WEAK
                    : enemy.logicLevel == 1 ? ai::AI_LOGIC_LV::MIDDLE
                                            : ai::AI_LOGIC_LV::STRONG;
    setUp.deckName = std::move(deckName);
    setUp.styleName = fileOf(master.AIStyleFileNameList, enemy.styleId);
    setUp.emoteName = fileOf(master.AIEmoteFileNameList, enemy.emoteId);
    setUp.doesUseEmote = true;
    setUp.useInnerEmote = enemy.useInnerEmote;
    setUp.enemyAiID = enemy.enemyAiID;
    setUp.specialAbilityList = enemy.specialAbilityIdList;
    // The new data replaces the buffer as a whole, so nothing of the previous opponent is left in
    // it.
    m_AIDataLibrary->setupInfoBuf = std::move(setUp);
}
void DataMgr::SetCurrentEnemyDeckDataFromAIDeck(const EnemyAISetUp& enemy) {
    auto const deckName = "ai/" + std::string(Master::Current()->AIDeckFileNameList.GetFileName(enemy.deckId));
    // Class 0 means that none was given, and NEMESIS takes its place. Only the AI data gets this
    // value; Next.Opponent keeps the 0.
    SaveAISetUp(enemy, enemy.classID ? enemy.classID : int(ClanType::NEMESIS), deckName);
    SetCurrentEnemyDeckDataFromAIDeck(deckName);
}
void DataMgr::SetCurrentEnemyDeckDataFromAIDeck(const std::string& deckName) {
    // The search comes first so that an unknown name leaves the previous deck in place. By then
    // the overload above has already saved the new opponent's other settings.
    if (m_AIDataLibrary->SearchDeckData(deckName)) Next.Enemy.Deck = m_AIDataLibrary->GetAIDeckCardList(deckName);
}
void DataMgr::SetEnemyAIDeckFromCustomDeck(std::vector<int> deck, EnemyAISetUp enemy) {
    // The deck comes from the caller, so the id gets a value that names no table deck, and the
    // deck name below stays empty. Special abilities are dropped too. Unlike with a table deck,
    // class 0 is passed on unchanged.
    enemy.deckId = std::numeric_limits<int>::min();
    enemy.specialAbilityIdList.reset();
    SaveAISetUp(enemy, enemy.classID, "");
    Next.Enemy.Deck = std::move(deck);
}

// The result is always false, so that callers can report the problem and fail in one return
// statement. Without a UIManager there is only the log entry.
bool DataMgr::TellUnknownOpponent(const std::string& id) {
    engine::LogError("the computer opponent " + id + " has no setting");
    if (UIManager::GetInstance()) ErrorDialog::Dialog::Create("OPPONENT_UNKNOWN", id);
    return false;
}
// Shared by stories and quests. Their settings give no difficulty, life or special abilities here,
// so these keep the defaults of OpponentSetup.
static DataMgr::EnemyAISetUp SetUpOf(const StoryAISettingData& setting, int classId) {
    return {.classID = classId,
            .logicLevel = setting.LogicLevel,
            .deckId = setting.DeckId,
            .styleId = setting.StyleId,
            .emoteId = setting.EmoteId,
            .useInnerEmote = setting.UseInnerEmote,
            .enemyAiID = setting.EnemyAiId};
}
// True means only that the opponent is known and loading was requested. Next changes in the
// callback, so use the opponent from onReady on, not right after the call.
bool DataMgr::PreparePracticeOpponent(int classId, int difficulty, std::function<void()> onReady) {
    auto const master = Master::Current();
    auto const* setting = master->PracticeAISettingList.GetSettingData(classId, difficulty);
    if (!setting) return TellUnknownOpponent(std::to_string(classId) + "/" + std::to_string(difficulty));
    EnemyAISetUp const enemy{.classID = classId,
                             .difficulty = setting->Difficulty,
                             .logicLevel = setting->LogicLevel,
                             .maxLife = setting->MaxLife,
                             .deckId = setting->DeckId,
                             .styleId = setting->StyleId,
                             .emoteId = setting->EmoteId,
                             .useInnerEmote = true};
    // The callback owns copies of the opponent and onReady, because it may run after this method
    // has returned.
    master->LoadAICsv({enemy.deckId, enemy.styleId, enemy.emoteId}, [enemy, onReady = std::move(onReady)] {
        auto& data = GameMgr::GetIns()->GetDataMgr();
        data.SetCurrentEnemyDeckDataFromAIDeck(enemy);
        // This gives the opponent a leader if it has none and checks its sleeve. It must be done
        // before onReady, which may start the battle.
        data.LoadEnemy();
        onReady();
    });
    return true;
}
bool DataMgr::SetStoryAILogicAndDeckData(int classId, int enemyAiId) {
    auto const* setting = Master::Current()->StoryAISettingList.GetSettingData(enemyAiId);
    if (!setting) return TellUnknownOpponent(std::to_string(enemyAiId));
    // Loads no tables, unlike PreparePracticeOpponent. The deck must already be registered in the
    // library, or the opponent keeps its previous one.
    SetCurrentEnemyDeckDataFromAIDeck(SetUpOf(*setting, classId));
    return true;
}
bool DataMgr::SetQuestAILogicAndDeckData(int classId, int enemyAiId) {
    auto const* setting = Master::Current()->QuestAISettingList.GetSettingData(enemyAiId);
    if (!setting) return TellUnknownOpponent(std::to_string(enemyAiId));
    SetCurrentEnemyDeckDataFromAIDeck(SetUpOf(*setting, classId));
    return true;
}
bool DataMgr::SetRankMatchAILogicAndDeckData(int enemyAiId) {
    auto const* setting = Master::Current()->RankMatchAISettingList.GetSettingData(enemyAiId);
    if (!setting) return TellUnknownOpponent(std::to_string(enemyAiId));
    // The class comes from the setting and not from the caller. Logic level, life and emotes keep
    // their defaults.
    SetCurrentEnemyDeckDataFromAIDeck(
        {.classID = setting->ClassId, .deckId = setting->DeckId, .styleId = setting->StyleId});
    return true;
}
}  // namespace quivel
