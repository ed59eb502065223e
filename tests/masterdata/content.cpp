// The sample content must load without messages, and everything that its tables refer to must exist.
#include <gtest/gtest.h>

#include <nlohmann/json.hpp>

#include "engine/assets/container.h"
#include "engine/assets/photo.h"
#include "engine/core/files.h"
#include "framework/custom_preference.h"
#include "framework/util/utility.h"
#include "master_assets.h"
#include "masterdata/cards/card_master.h"
#include "masterdata/cards/card_rules.h"

using namespace quivel;
using Table = MasterTexts::Table;

namespace {
// The tests read the finished output of the content build, so it must have been built before they
// run.
const std::string content = SOURCE_DIR "/build/content/";

// A file that can't be read is reported by its path and gives an empty text, so the test goes on.
// Where the text is JSON, the parser then throws on it.
std::string Read(const std::string& path) {
    auto text = engine::ReadFile(path);
    EXPECT_TRUE(text) << path;
    return std::move(text).value_or("");
}

// Provides all downloadable bundles at once.
struct PackedContent : MemoryAssets {
    // Drops the tables that MemoryAssets may have brought along, so that only the built ones
    // count. The index maps each name to a hash, and the file lies on disk under its hash, not
    // under its name.
    PackedContent() {
        texts.clear();
        auto const index = nlohmann::json::parse(Read(content + "index.json"));
        for (auto& file : index.at("files")) {
            std::string const name = file.at("name");
            known.insert(name);
            if (name.ends_with(".pakrel")) Open(content + "files/" + file.at("hash").get<std::string>());
        }
    }
    // Keeps the path of each entry but the contents of texts only. For pictures it is enough here
    // that they exist; the test CanBeRead decodes them.
    void Open(const std::string& file) {
        engine::Container const bundle(file);
        for (auto& entry : bundle.Entries()) {
            objects.insert(entry.path);
            if (entry.kind == "text") texts[entry.path] = bundle.Read(entry);
        }
    }
    std::set<std::string, std::less<>> objects;
};

// Loads the whole content in one language, given by the test parameter. A failure signalled by the
// master or any logged line fails the test, so even a warning about a single row is noticed.
struct Content : testing::TestWithParam<std::string> {
    Content() {
        CustomPreference::SetTextLanguage(GetParam());
        // The returned optional always has a value, because Read has already reported a missing
        // file and replaced it by an empty text.
        SystemText::SetCurrent(std::make_unique<SystemText>(GetParam(), [](std::string_view path) {
            return std::optional(Read(content + "app/" + std::string(path) + ".json"));
        }));
        SystemText::Current().Initialize();
        Master::SetCurrent(master);
        // Must be registered before Refresh, or a table that fails during the loading would go
        // unreported.
        master->OnFailed.Add([](std::string_view what) { ADD_FAILURE() << what; });
        master->Refresh();
        cards = std::make_unique<CardMaster>(Read(content + "api/card_master.csv"), CardRules());
    }
    // Master, SystemText, the preferences and the log sink are global. They are put back here,
    // before the members go, so that the next test doesn't start with the objects or the language
    // of this one.
    ~Content() override {
        Master::SetCurrent(nullptr);
        SystemText::SetCurrent(nullptr);
        CustomPreference::Reset();
        engine::SetLogSink(former);
    }
    // The name is given without "Master/" and must match the content exactly, because an unknown
    // name makes operator[] add an empty text instead of failing.
    CsvTable Rows(std::string_view table) { return {assets->texts["Master/" + std::string(table)], true}; }
    void ExpectObject(const std::string& path) { EXPECT_TRUE(assets->objects.contains(path)) << path; }

    // Declared first, so that the sink is already in place while assets opens the bundles and
    // master is created. The previous sink is kept for the destructor.
    engine::LogSink former =
        engine::SetLogSink([](engine::LogLevel, std::string_view line) { ADD_FAILURE() << "logged: " << line; });
    // Must stay above master, whose initializer uses it.
    std::shared_ptr<PackedContent> assets = std::make_shared<PackedContent>();
    std::shared_ptr<Master> master = std::make_shared<Master>(assets);
    std::unique_ptr<CardMaster> cards;
};
// Each TEST_P below runs twice, once for each language, with a newly loaded fixture.
INSTANTIATE_TEST_SUITE_P(Languages, Content, testing::Values("Jpn", "Eng"));
}  // namespace

TEST_P(Content, EveryTextIsThere) {
    // Stops the test here, because the loops below would find nothing to complain about in lists
    // that were never filled.
    ASSERT_TRUE(master->isMasterDataLoaded);
    // Each entry says that the cells of one column are keys into one text table. Columns count
    // from 0: in a sleeve row "1,S1,one", column 1 is the key S1. A table with several text
    // columns has an entry for each.
    struct {
        std::string_view table;
        std::size_t column;
        Table texts;
    } const keys[] = {
        {"sleeve/sleeve_master", 1, Table::Sleeve},
        {"sleeve/sleeve_category_master", 1, Table::SleeveCategory},
        {"sleeve/sleeve_series_master", 1, Table::SleeveSeries},
        {"sleeve/sleeve_series_master", 2, Table::SleeveSeries},
        {"emblem/emblem_data", 2, Table::Emblem},
        {"emblem/emblem_category_master", 1, Table::EmblemCategory},
        {"degree/degree_data", 2, Table::Degree},
        {"degree/degree_data", 4, Table::DegreeAchievement},
        {"degree/degree_category_master", 1, Table::DegreeCategory},
        {"skin/leader_skin_series_master", 1, Table::LeaderSkinSeries},
        {"skin/leader_skin_series_master", 2, Table::LeaderSkinSeries},
        {"skin/leader_skin_series_master", 3, Table::LeaderSkinSeries},
        {"builddeck/build_deck_series_master", 1, Table::BuildDeckSeries},
        {"builddeck/build_deck_series_master", 2, Table::BuildDeckSeries},
        {"chara/class_chara_master", 1, Table::ClassChara},
        {"tutorial/tutorial_master", 2, Table::Tutorial},
        {"tutorial/tutorial_master", 6, Table::Tutorial},
        {"tutorial/tutorial_master", 7, Table::Tutorial},
        {"tutorial/tutorial_master", 8, Table::Tutorial},
        {"etc/mypage_custom_bg_master", 1, Table::MyPageBG},
    };
    for (auto& key : keys)
        for (CsvRow row : Rows(key.table)) {
            auto const text = row[key.column];
            // An empty cell means that the row has no such text, which is allowed.
            EXPECT_TRUE(text.empty() || master->Dic(key.texts).Has(text)) << key.table << ": " << text;
        }
    for (auto& item : master->ItemList)
        EXPECT_TRUE(master->Dic(Table::Item).Has("IT_" + std::to_string(item.UserGoodsId))) << item.UserGoodsId;
    // These descriptions and the rank names below are looked up in SystemText, not in the text
    // tables of the master.
    for (auto* lines : {&master->RotationBattleInfo, &master->UnlimitedBattleInfo, &master->ChaosBattleInfo,
                        &master->FusionBattleInfo})
        for (auto& line : *lines) EXPECT_TRUE(SystemText::Current().TextDictionary.Has(line.Desc)) << line.Desc;
    for (auto& rank : master->RankList) EXPECT_NE(SystemText::Current().Get(rank.rank_name), "") << rank.rank_name;

    for (auto* card : cards->GetAllParameters()) {
        EXPECT_TRUE(master->Dic(Table::CardName).Has(card->CardNameId)) << card->CardNameId;
        EXPECT_TRUE(master->Dic(Table::TribeName).Has(card->TribeNameId)) << card->TribeNameId;
        for (auto key : {card->SkillDescriptionId, card->EvoSkillDescriptionId})
            EXPECT_TRUE(master->Dic(Table::SkillDesc).Has(key)) << key;
        for (auto key : {card->DescriptionId, card->EvoDescriptionId})
            EXPECT_TRUE(master->Dic(Table::Flavour).Has(key)) << key;
        // Only token cards may belong to a set without a name.
        EXPECT_TRUE(master->CardSetNameMgr.Get(card->CardSetId) || card->IsTokenCard()) << card->CardSetId;
    }
}

TEST_P(Content, EveryIdIsKnown) {
    for (auto& row : master->SleeveMgr.GetList())
        EXPECT_TRUE(master->SleeveCategoryIdDic.Has(row.CategoryId)) << row.Id;
    for (auto& row : master->EmblemMgr.GetList())
        EXPECT_TRUE(master->EmblemCategoryIdDic.Has(row.CategoryId)) << row.Id;
    for (auto& row : master->DegreeMgr.GetList())
        EXPECT_TRUE(master->DegreeCategoryIdDic.Has(row.CategoryId)) << row.Id;
    EXPECT_TRUE(master->SleeveMgr.Get(0) && master->EmblemMgr.Get(0) &&
                master->DegreeMgr.Get(0));  // the defaults for missing entries

    // Takes any range of ids. Single cards are wrapped in a vector of one element, so that they
    // are reported in the same way.
    auto const expectCards = [&](std::string_view where, auto const& ids) {
        for (int id : ids) EXPECT_TRUE(cards->CardExists(id)) << where << ": " << id;
    };
    for (auto& [id, related] : master->RelationCardSortDic) expectCards("relationcardsort", related);
    for (auto* lists : {&master->GleamingGemListMaster, &master->RadiantCrystalListMaster})
        for (auto& [classId, ids] : *lists) expectCards("card list of a class", ids);
    for (auto& [id, deck] : master->BuildDeckCardListDic)
        for (auto& card : deck) expectCards("build deck", std::vector{card.CardId});
    for (auto& board : master->PuzzleBattleMasterList)
        for (auto* side : {&board.Player, &board.Enemy}) {
            // Cards in play are objects with further state, while the hand and the deck are plain
            // lists of ids.
            for (auto& card : side->Inplay) expectCards("puzzle", std::vector{card.Id});
            expectCards("puzzle", side->Hand);
            expectCards("puzzle", side->Deck);
        }
    // BattleData is null when the puzzle names a board that isn't in the battle table.
    for (auto& puzzle : master->PuzzleQuestDataList) EXPECT_TRUE(puzzle.BattleData) << puzzle.Id;
    for (auto* card : cards->GetAllParameters())
        for (int id : {card->BaseCardId, card->NormalCardId, card->FoilCardId, card->ResourceCardId})
            EXPECT_TRUE(cards->CardExists(id)) << card->CardId << " names " << id;

    std::set<std::string> tables;
    // Generic, because the setting lists have different row types. An id without an entry gives an
    // empty file name, which is how a dangling deck or style shows up.
    auto const expectOpponent = [&](auto const& row) {
        EXPECT_NE(master->AIDeckFileNameList.GetFileName(row.DeckId), "") << "deck " << row.DeckId;
        bool const hasStyle = !master->AIStyleFileNameList.GetFileName(row.StyleId).empty();
        EXPECT_TRUE(row.StyleId == 0 || hasStyle) << "style " << row.StyleId;  // 0: only the common style
    };
    for (auto& row : master->PracticeAISettingList.GetSettingDataTable()) expectOpponent(row);
    for (auto* set : {&master->StoryAISettingList, &master->QuestAISettingList})
        for (auto& row : set->GetSettingDataTable()) expectOpponent(row);
    for (auto& row : master->RankMatchAISettingList.GetSettingDataTable()) expectOpponent(row);
    // From here on the names in the lists are followed to the objects themselves, since a listed
    // file could still be absent from the bundles.
    for (auto* list : {&master->AIDeckFileNameList, &master->AIStyleFileNameList, &master->AIEmoteFileNameList})
        for (auto name : list->GetFileNameList()) ExpectObject("Master/ai/" + std::string(name));
    for (auto* list : {&master->AICommonFileNameList, &master->AIAllyCommonFileNameList})
        for (auto& name : *list) ExpectObject("Master/ai/" + name);
    // Checked by its own name, because LoadAICsv requests it without a deck or style id that leads
    // to it.
    ExpectObject("Master/ai/ai_basic");
    for (auto& skin : master->ClassCharacterList)
        EXPECT_TRUE(master->GetEmotes(std::to_string(skin.skin_id))) << skin.skin_id;
}

// Builds the object paths from the rows and looks them up among the entries of all bundles. The
// suffix repeats the folder: a path x gives S/x_s and M/x_m, and both sizes must exist.
TEST_P(Content, EveryPictureIsThere) {
    for (auto& sleeve : master->SleeveMgr.GetList()) ExpectObject("Sleeve/Textures/" + sleeve.Path);
    for (auto& emblem : master->EmblemMgr.GetList())
        for (auto size : {"S/" + emblem.Path + "_s", "M/" + emblem.Path + "_m"}) ExpectObject("Ui/Emblem/" + size);
    for (auto& degree : master->DegreeMgr.GetList())
        for (auto size : {"S/" + degree.Path + "_s", "M/" + degree.Path + "_m"}) ExpectObject("Uilang/Degree/" + size);
    for (auto& item : master->ItemList) ExpectObject("Ui/Item/" + item.thumbnail);
    for (auto& rank : master->RankList) ExpectObject("Uilang/RankIcon/S/" + rank.rank_path + "_s");
    for (auto& country : master->CountryList) ExpectObject("Ui/Country/M/country_" + country.countryId + "_m");
    for (auto& skin : master->ClassCharacterList) ExpectObject("Ui/ClassChar/Textures/Base/" + skin.path + "_base");

    for (auto* card : cards->GetAllParameters()) {
        bool const isFollower = card->CharType == CharaType::NORMAL;
        std::string const folder = isFollower ? "Card/Field/Textures/" : "Card/Spell/Textures/";
        // The digit is appended to the id as text: the resource 1234 gives 12340, and for a
        // follower also 12341. ResourceCardId is used rather than CardId, so cards may share their
        // pictures.
        ExpectObject(folder + std::to_string(card->ResourceCardId) + "0");
        if (isFollower) ExpectObject(folder + std::to_string(card->ResourceCardId) + "1");
    }
}

// Needs no master and no language, so it is a plain TEST and runs once. It opens the bundles
// itself and decodes each texture, which also finds pictures that no table refers to.
TEST(Pictures, CanBeRead) {
    auto const index = nlohmann::json::parse(Read(content + "index.json"));
    for (auto& file : index.at("files")) {
        // The index also lists files that aren't bundles, and Container is only given bundles.
        if (!file.at("name").get<std::string>().ends_with(".pakrel")) continue;
        engine::Container const bundle(content + "files/" + file.at("hash").get<std::string>());
        for (auto& entry : bundle.Entries()) {
            if (entry.kind != "texture") continue;
            EXPECT_FALSE(engine::ReadPicture(bundle.Read(entry)).pixels.empty()) << entry.path;
        }
    }
}
