/*
 * Checks how the master turns its tables into lists, dictionaries and lookups, above all for rows
 * that are invalid, repeated or incomplete. A test puts texts into the assets, sets the player's
 * records where they matter, calls Refresh and then looks at the result. The tables must be in
 * place before Refresh, but some answers depend on the language or the records at the time of the
 * question. Master, SystemText, PlayerRecords, the preferences and the log sink are global, so the
 * fixture resets them around each test.
 */
#include "masterdata/master.h"

#include <gtest/gtest.h>

#include "framework/custom_preference.h"
#include "master_assets.h"
#include "masterdata/player_records.h"
#include "masterdata/player_static_data.h"

using namespace quivel;

namespace {
// Unlike a failure, a log line is only collected, because many tables here contain bad rows on
// purpose. SystemText::Current() can still be used after SetCurrent(nullptr), and some tests add
// their texts to it.
struct Masters : testing::Test {
    Masters() {
        SystemText::SetCurrent(nullptr);
        PlayerRecords::Current() = {};
        Master::SetCurrent(master);
        master->OnFailed.Add([&](std::string_view what) { failed = what; });
    }
    ~Masters() override {
        Master::SetCurrent(nullptr);
        SystemText::SetCurrent(nullptr);
        PlayerRecords::Current() = {};
        CustomPreference::Reset();
        engine::SetLogSink(former);
    }
    // Must stay above former, because the sink writes into it as soon as it is set.
    std::vector<std::string> log;
    engine::LogSink former =
        engine::SetLogSink([this](engine::LogLevel, std::string_view line) { log.emplace_back(line); });
    std::shared_ptr<MemoryAssets> assets = std::make_shared<MemoryAssets>();
    std::shared_ptr<Master> master = std::make_shared<Master>(assets);
    std::string failed;
};
// Ends of rows: whether the item is shown, for each language.
constexpr auto shown = ",1,1,1,1,1,1,1,1,1\n";
// The first flag belongs to Japanese. A row with this end disappears when the language is switched
// to English.
constexpr auto onlyJapanese = ",1,0,0,0,0,0,0,0,0\n";
}  // namespace

TEST_F(Masters, LoadInOneGoAndReleaseTheirBundles) {
    // Holds back the answers until Answer is called, so that the states in between can be checked.
    assets->isWaiting = true;
    master->Refresh();
    // The number of paths in the first request. It has to change together with the set of tables
    // that the master loads.
    EXPECT_EQ(master->Paths.size(), 92u);
    EXPECT_FALSE(master->isMasterDataLoaded);
    assets->Answer();
    // The tables alone don't complete the loading: the emote tables are requested only in a second
    // round, after the first has been answered.
    EXPECT_FALSE(master->isMasterDataLoaded);
    assets->Answer();  // loads the emotes
    EXPECT_TRUE(master->isMasterDataLoaded);
    // Each bundle that was opened has been released again.
    EXPECT_TRUE(assets->open.empty());
    EXPECT_EQ(failed, "");
}

TEST_F(Masters, InvalidTablesEndTheLoading) {
    struct {
        std::string_view table;
        std::optional<std::string> text;
        bool isFailure;
    } const cases[] = {
        {"rank/rank_data", std::nullopt, true},                       // the table is missing
        {"rank/rank_data", "a,b,c\nx,1,2\n", true},                   // no valid row is left
        {"rank/rank_data", "a,b,c\nx,1,2\n1,a,b\n2,short\n", false},  // the valid rows are used
        {"battle/puzzle_data", std::nullopt, false},                  // this table may be missing
        {"battle/puzzle_data", "a,b,c\nx,1,2\n", false},              // all its rows may be missing, too
    };
    for (auto& c : cases) {
        // Each case gets its own assets and master, so that a failed loading can't influence the
        // next case.
        auto const tables = std::make_shared<MemoryAssets>();
        // A table without an entry is missing, which differs from an empty one. So nullopt erases
        // the entry that operator[] may just have made, and the reference must not be used after
        // that.
        auto& text = tables->texts["Master/" + std::string(c.table)];
        if (c.text)
            text = *c.text;
        else
            tables->texts.erase("Master/" + std::string(c.table));
        auto const fresh = std::make_shared<Master>(tables);
        std::string what;
        fresh->OnFailed.Add([&](std::string_view table) { what = table; });
        fresh->Refresh();
        EXPECT_EQ(fresh->isMasterDataLoaded, !c.isFailure);
        // The failure names the table. In the cases that succeed, what stays empty and find
        // returns npos.
        EXPECT_EQ(what.find(c.table) != what.npos, c.isFailure) << what;
        // The bundles must be released after a failed loading, too.
        EXPECT_TRUE(tables->open.empty());
    }
}

TEST_F(Masters, CosmeticsFallBack) {
    assets->Texts("sleevenametext", R"("S1": "One")");
    // The rows given to Add have no header line. Sleeve 3000011 is the default, sleeve 1 is shown
    // only in Japanese, and id 2 appears twice.
    assets->Add("sleeve/sleeve_master", std::string("3000011,S0,default,1,0") + shown + "1,S1,one,1,1" + onlyJapanese +
                                            "2,S2,two,1,0" + shown + "2,again,x,1,0" + shown);
    assets->Add("degree/degree_data", std::string("300003,0,D,degree,,1,0") + shown);
    PlayerRecords::Current().acquiredSleeveList = {1, 2};
    master->Refresh();
    auto& sleeves = master->SleeveMgr;
    EXPECT_EQ(sleeves.Get(1)->Name, "One");
    // S2 has no text, so the key itself becomes the name. It also shows that the first row with an
    // id wins over the later one, named "again".
    EXPECT_EQ(sleeves.Get(2)->Name, "S2");
    // An unknown id gets the path of the default sleeve.
    EXPECT_EQ(sleeves.GetResourcePath(77), "default");
    EXPECT_EQ(sleeves.GetAcquiredList().size(), 2u);
    // Degree 5 doesn't exist, so the mask is that of the default degree 300003.
    EXPECT_EQ(master->DegreeMgr.GetMaskTexturePath(5), "degree_mask_300003");
    EXPECT_EQ(master->EmblemMgr.Get(5), nullptr);  // not even the default exists

    // Sleeve 1 was already owned, so it doesn't become new. Sleeve 3000011 wasn't, so acquiring it
    // also marks it as new.
    sleeves.Acquired(1);
    EXPECT_FALSE(sleeves.Get(1)->IsNew);
    sleeves.Acquired(3000011);
    EXPECT_TRUE(sleeves.Get(3000011)->IsNew && sleeves.Get(3000011)->IsAcquired());
    // No Refresh follows: the language is taken into account at each lookup. Sleeve 1 is now
    // hidden and falls back to the default, though the master still contains it.
    CustomPreference::SetTextLanguage("Eng");
    EXPECT_EQ(sleeves.GetResourcePath(1), "default");
    EXPECT_TRUE(sleeves.IsContainsInMaster(1));
    // Three sleeves are acquired by now (1, 2 and 3000011), but sleeve 1 is hidden, which leaves
    // two.
    EXPECT_EQ(sleeves.GetAcquiredList().size(), 2u);
}

TEST_F(Masters, BattleTables) {
    assets->Add("battle/battle_info_rotation", "a,,,,3\nb,,,,-1\nc,,,,1,2|3\nd,,,,2\ne,,,,2\nf,,,,\n");
    assets->Add("battle/fusion_info", "a,,,,-1\nb,,,,-1\n");
    assets->Add("battle/crossover_class_info_list", "3|5,3|5|1\n");
    assets->Add("battle/gleaming_gem_list", "1,10:11\nx,1\n1,12\n");
    assets->Add("battle/puzzle_battle_data",
                "7,1,,,,,100_1,,,,2,5,,,,\"100,200|3\",,,,,,\n7,1,1,,,,,,,,2,,,,,,,,,,,\n");
    assets->Add("battle/puzzle_data", "1,Q,1,,1,,,2,,,7\n2,Q,1,,1,5,6,2,1,2,8\n");
    master->Refresh();
    ASSERT_EQ(master->RotationBattleInfo.size(), 2u);
    // Row c comes first although it is third in the table, because its fifth column is 1.
    EXPECT_EQ(master->RotationBattleInfo[0].Id, "c");
    EXPECT_EQ(master->RotationBattleInfo[0].ClanIdList.size(), 2u);
    // A row without a list of clans allows all eight.
    EXPECT_EQ(master->RotationBattleInfo[1].ClanIdList.size(), 8u);
    // Both fusion rows are kept in spite of their -1.
    EXPECT_EQ(master->FusionBattleInfo.size(), 2u);
    using Kind = Master::BattleInfoKind;
    // Compares addresses, because the lookup returns one of the master's own lists. The kind of
    // battle goes before the format: single player uses the unlimited list even for Rotation, and
    // sealed uses the rotation list even for Unlimited.
    EXPECT_EQ(&master->GetBattleInfo(Kind::SinglePlayer, Format::Rotation, false), &master->UnlimitedBattleInfo);
    EXPECT_EQ(&master->GetBattleInfo(Kind::Sealed, Format::Unlimited, false), &master->RotationBattleInfo);
    EXPECT_EQ(&master->GetBattleInfo(Kind::TwoPickChaos, Format::TwoPick, true), &master->ChaosBattleInfo);
    EXPECT_EQ(master->GetCrossOverClassInfoListOrNull(3, 5), (std::vector{3, 5, 1}));
    // The order of the two classes matters: the table has 3|5, so 5 and 3 find nothing.
    EXPECT_FALSE(master->GetCrossOverClassInfoListOrNull(5, 3));
    // Class 1 has two valid rows, and the later one replaces the list 10:11. This is the opposite
    // of the sleeves, where the first row wins.
    EXPECT_EQ(*master->GetGleamingGemList(1), std::vector{12});
    EXPECT_EQ(master->GetGleamingGemList(2), nullptr);

    auto& puzzle = master->PuzzleQuestDataList[0];
    ASSERT_TRUE(puzzle.BattleData);
    // The life is empty in the table, and 20 is used instead.
    EXPECT_EQ(puzzle.BattleData->Player.Life, 20);
    // The cell "100_1" means card 100, evolved. On the enemy's side "100,200|3" means two cards,
    // the second with a count of 3.
    EXPECT_TRUE(puzzle.BattleData->Player.Inplay.at(0).IsEvolve);
    EXPECT_EQ(puzzle.BattleData->Enemy.Inplay.at(1).ChantCount, 3);
    EXPECT_EQ(puzzle.BattleData->WinCondition, PuzzleBattleMasterData::DEFAULT_WIN_CONDITION);
    EXPECT_EQ(puzzle.EnemyEmblemId, 100000000);
    // Set after Refresh on purpose: a puzzle without a player emblem asks for the player's
    // selected one on each call. The second puzzle names emblem 5 and keeps it.
    PlayerRecords::Current().userInfo.selected_emblem_id = 42;
    EXPECT_EQ(puzzle.PlayerEmblemId(), 42);
    EXPECT_EQ(master->PuzzleQuestDataList[1].PlayerEmblemId(), 5);
    // The second puzzle refers to board 8, which no row defines. The puzzle stays in the list
    // without battle data.
    EXPECT_EQ(master->PuzzleQuestDataList[1].BattleData, nullptr);
}

TEST_F(Masters, TextsInTheirSpecialForms) {
    assets->Texts("battlekeyword", R"("Battle_keyword_Title_1": "Ward", "Battle_keyword_Title_2": "WARD",
                                      "Battle_keyword_1": "first", "Battle_keyword_2": "second",
                                      "Battle_keyword_Title_3": "late", "Battle_keyword_3": "third")");
    assets->Texts("battlekeywordreplace", R"("1": "a,b,c", "2": "", "3": "x")");
    assets->Texts("cardsetnametext", R"("10001_long": "Long", "10001_short": "Short", "100_long": "L", "100_short": "S",
                                        "10000_long": "Basic", "10000_short": "B", "Other": "text")");
    assets->Texts("masterrankingseasontext", R"(" 3 ": "Spring", "x": "")");
    assets->Texts("tutorialtext", R"("T": "Title")");
    assets->Texts("skilldesctext", R"("SD_of_the_first_card": "Draw")");
    assets->Add("tutorial/tutorial_master", "1,5,T,1,,\"1,2\",,a,b\n");
    assets->Add("tutorial/story_tutorial_master", "2,5,,1,x,y,T,,\n");
    master->Refresh();
    // Titles are found regardless of case, so Ward and WARD collide, and the first one keeps its
    // description.
    EXPECT_EQ(*master->BattleKeyWordDic.Find("wARD"), "first");
    // This title stands after the first descriptions in the text and isn't found.
    EXPECT_EQ(master->BattleKeyWordDic.Find("late"), nullptr);
    EXPECT_EQ(master->BattleKeywordReplaceDic.Get("a"), "b");
    // The empty text and the one without a comma give no replacement, which leaves only a to b.
    EXPECT_EQ(master->BattleKeywordReplaceDic.size(), 1u);
    // Sorted by ID, since the text names 10001 first. The _long and _short keys of an ID form one
    // entry.
    EXPECT_EQ(master->CardSetNameMgr.GetList()[0].ID, "100");
    EXPECT_EQ(master->CardSetNameMgr.GetListBasicAndPack().size(), 2u);
    EXPECT_EQ(master->CardSetNameMgr.Get("10001")->ShortName, "Short");
    // A key that isn't the name of a set ends up in SystemText.
    EXPECT_EQ(SystemText::Current().Get("Other"), "text");
    // The spaces around the number in the key " 3 " are ignored. A season without a text is shown
    // as its number, as the next line expects for 4.
    EXPECT_EQ(master->GetMasterRankingSeasonText(3), "Spring");
    EXPECT_EQ(master->GetMasterRankingSeasonText(4), "4");
    MasterTexts::SetSkillDescConverter([](std::string_view text) { return std::string(text) + "!"; });
    // the second call uses the stored text, because the key was removed
    for (int cardMaster = 0; cardMaster < 2; ++cardMaster)
        EXPECT_EQ(master->GetConvertedSkillDesc(std::string("SD_of_the_first_card")), "Draw!");
    // The converter is static and would otherwise stay in place for the tests that follow.
    MasterTexts::SetSkillDescConverter(nullptr);
    auto& tutorial = *master->TutorialDictionary.Find(5);
    // Both tutorial tables feed the same dictionary, so id 5 collects one page from each, the one
    // from tutorial_master first.
    ASSERT_EQ(tutorial.size(), 2u);
    EXPECT_EQ(tutorial[0].popup_title, "Title");
    EXPECT_EQ(tutorial[0].effect_position.size(), 2u);
    EXPECT_EQ(tutorial[1].popup_title, "");
    EXPECT_EQ(tutorial[1].text1, "Title");
}

TEST_F(Masters, LeadersAndTheirEmotes) {
    std::string const rest = ",0,0,0.5,0,1,1,0,0,0,7";
    // Four leaders: the first is marked as unusable by the 0 in its seventh column, and the third
    // has x in place of its class and is dropped. The first two share skin 10.
    assets->Add("chara/class_chara_master", "1,C1,,p,3,,0,10,0" + rest + "\n2,C2,,p,3,,1,10,5" + rest +
                                                ",1\n3,C3,,p,x,,1,11,0" + rest + "\n4,C4,,p,1,,1,12,0" + rest + "\n");
    assets->Texts("emotetext", R"("HI": "Hello")");
    assets->texts["Master/chara/emote_chara_10"] = "t,,,,\n1,,,v1:v2,HI\n1,2,2,,\n2,3,4,v,\n";
    assets->texts["Master/chara/emote_chara_A_1"] = "t,,,,\n3,,,,\n";
    assets->known = {"master_emote_chara_10.pakrel"};
    assets->texts["Master/chara/high_rank_effect"] =
        R"({"class_10": [{"effect": "fire", "delay": 3, "layer": 1, "bone": "hand"}]})";
    PlayerRecords::Current().AcquiredSkinList = {10};
    master->Refresh();
    ASSERT_EQ(master->ClassCharacterList.size(), 3u);
    auto* const skin = master->GetCharaPrmBySkinId(10);
    // Character 1 has the same skin and stays in the list, but the lookup by skin passes over it.
    EXPECT_EQ(skin->chara_id, 2);  // the first usable character
    EXPECT_TRUE(skin->IsAcquired && !skin->IsNew && skin->IsEvolveSkin);
    // The leader belongs to class 3, but the 5 in its ninth column replaces the colour. Character
    // 1 has 0 there and keeps the colour of its own class.
    EXPECT_EQ(skin->ClassColorId, ClanType::NECRO);
    EXPECT_EQ(master->ClassCharacterList[0].ClassColorId, ClanType::WITCH);
    // The emote table has two rows for id 1, and the first is kept: the second would give motion
    // 2, while the empty cell of the first gives the default 1.
    auto& hello = *master->GetEmotes("10")->Find(1);
    EXPECT_EQ(hello.GetText(true), "Hello");
    // The cell "v1:v2" holds two voices, and the argument chooses between them.
    EXPECT_EQ(hello.GetVoiceId(false) + hello.GetVoiceId(true), "v1v2");
    EXPECT_EQ(hello.motion_id, 1);
    EXPECT_EQ(master->GetEmotes("12"), nullptr);
    auto& effect = master->HighRankEffect.Find("class_10")->at(0);
    EXPECT_EQ(effect.Prefab + effect.TargetBoneName, "firehand");
    EXPECT_TRUE(effect.IsEffectMotion("extra_1_a") && !effect.IsEffectMotion("positive"));

    std::vector<std::string> names;
    // The name of the bundle is in lower case, while the table inside keeps the spelling A_1. No
    // leader uses these emotes, so they are loaded separately, with names passed on from this call
    // to the next.
    EXPECT_EQ(Master::GetEmotionTypePath("A_1", names), "master_emote_chara_a_1.pakrel");
    master->DynamicLoadEmoteData(names, {"A_1"});
    EXPECT_TRUE(master->GetEmotes("A_1")->Has(3));
}

TEST_F(Masters, TablesOfTheComputerOpponent) {
    assets->Add("ai/ai_common_list", "ai_common\n");
    assets->Add("ai/ai_deck_filelist", "3,deck_elf\n");
    assets->Add("ai/ai_style_filelist", "3,style_bold\n");
    assets->Add("ai/story_ai_setting", "5,1,2,3,,1\n5,9,9,9,9,9\n");
    for (auto name : {"ai_common", "deck_elf", "style_bold"})
        assets->texts["Master/ai/" + std::string(name)] = "t\n1\n2\n";
    // Asks for deck 3, style 4 and, with -1, nothing for the third id. Style 4 isn't in the list,
    // yet the loading completes and merely leaves AIStyleDic empty.
    master->Refresh(AICsvLoadingInfo{3, 4, -1});  // as before an interrupted battle continues
    EXPECT_TRUE(master->isMasterDataLoaded);
    // The first line of the table is its header, so three lines give two rows.
    EXPECT_EQ(master->AIDeckDic.Find("ai/deck_elf")->get()->size(), 2u);
    EXPECT_TRUE(master->AIStyleDic.empty());

    int calls = 0, registered = 0;
    master->OnAIDataLoaded.Add([&] { ++registered; });
    master->LoadAICsv({-1, 3, -1}, [&] { ++calls; });
    // The last request names the basic table and the style, but no deck, because its id is -1.
    EXPECT_EQ(assets->groups.back(), (std::vector<std::string>{"master_ai_basic.pakrel", "master_style_bold.pakrel"}));
    master->LoadAICsv({77, 3, -1}, [&] { ++calls; });  // an unknown deck is logged, and the callback still runs
    EXPECT_EQ(assets->groups.back().size(), 1u);
    // Each of the two calls runs its own callback and the registered one, so 2 + 2 = 4.
    EXPECT_EQ(calls + registered, 4);
    EXPECT_TRUE(assets->open.empty());
    // Id 5 has two rows, and the first one counts; the second would give deck 9.
    EXPECT_EQ(master->StoryAISettingList.GetSettingData(5)->DeckId, 1);
    EXPECT_EQ(master->StoryAISettingList.GetSettingData(6), nullptr);
    EXPECT_EQ(master->PracticeAISettingList.GetSettingData(1, 2), nullptr);
}

TEST_F(Masters, ItemsGiftsAndColours) {
    assets->Texts("itemtext", R"("IT_0001": "Ticket")");
    assets->Add("item/item_master", "0001,1,thumb\n1000,3,orb\n9,0,none\n");
    assets->Add("item/gift_transition", "1,4,x,,,\n2,4,7,T1,shop,2,T2,home,x\n3,4,7,T1,shop\n");
    // Covers the forms that a line may have: a space in front, either line ending, an unknown
    // name, which is skipped, and colours with three or eight digits.
    assets->texts["Master/etc/color_code"] =
        " QuestPeriodColor:#ff000080\r\nunknown:#fff\nCLASS_ELF_OUTLINE:#0f0\nCLASS_ELF_OUTLINE:#00f\n";
    // Colours are static and may differ from their defaults by now, so the value is taken before
    // Refresh and compared afterwards.
    auto const before = ColorCode::Get(ColorCode::eColorCodeId::CLASS_ROYAL_OUTLINE);
    master->Refresh();
    // The text key uses the id as it is written in the table, IT_0001, while the lookup takes the
    // number 1.
    EXPECT_EQ(Item::GetItemData(4, 1)->name, "Ticket");
    EXPECT_FALSE(Item::GetItemData(4, 9)->unit);
    // Item 5 isn't in the table, and its type is 0.
    EXPECT_EQ(int(Item::GetItemType(4, 5)), 0);
    // Tries the edges of the rule: 10001 and 99999 are in no table and still count as tickets,
    // while 100000 doesn't. Item 1000 is listed with type 3, which isn't a ticket.
    for (auto [id, isTicket] : {std::pair{1, true}, {1000, false}, {10001, true}, {99999, true}, {100000, false}})
        EXPECT_EQ(Item::IsTicket(4, id), isTicket) << id;
    ASSERT_EQ(master->GiftTransitionList.size(), 3u);
    EXPECT_TRUE(master->GiftTransitionList[0].buttons.empty());
    EXPECT_EQ(master->GiftTransitionList[1].buttons.at(0).Status, 2);
    // A button takes three cells: text, target and status. A status that isn't a number leaves the
    // button without one, but a missing cell, as in the third row, drops the button.
    EXPECT_FALSE(master->GiftTransitionList[1].buttons.at(1).Status);
    EXPECT_TRUE(master->GiftTransitionList[2].buttons.empty());
    // The last two digits are the opacity: 0x80 / 255 is about 0.502, hence the tolerance.
    EXPECT_NEAR(ColorCode::Get(ColorCode::eColorCodeId::QuestPeriodColor).a, 0.5f, 0.01f);
    // Unlike most tables here, a repeated name takes the last value, #00f.
    EXPECT_EQ(ColorCode::Get(ColorCode::eColorCodeId::CLASS_ELF_OUTLINE), (ColorCode::Value{0, 0, 1, 1}));
    EXPECT_EQ(ColorCode::Get(ColorCode::eColorCodeId::CLASS_ROYAL_OUTLINE), before);
}

TEST_F(Masters, PracticeAndQuestOpponents) {
    // The prefix for campaign practice and the notice of the quest come from SystemText, the other
    // practice texts from the master.
    SystemText::Current().TextDictionary.Add("Mission_0080", "[C]");
    SystemText::Current().TextDictionary.Add("N", "notice");
    assets->Texts("practicetext", R"("P": "Easy", "Practice_Maintenance": "[closed]")");
    master->Refresh();
    // Created after Refresh, because it looks up its texts in the current master. The class id is
    // a string here, and numbers in quotes are accepted.
    PracticeDataMgr const practice(
        R"([{"practice_id": 1, "text_id": "P", "class_id": "2", "chara_id": 2, "degree_id": 3,
        "ai_deck_level": 1, "ai_logic_level": 1, "ai_max_life": 20, "is_campaign_practice": true, "battle3dfield_id": "",
        "is_maintenance": true}])");
    // The text is put together from the campaign prefix, the name, two spaces and the maintenance
    // note.
    EXPECT_EQ(practice.GetClassDataList(2).at(0)->Text, "[C]Easy  [closed]");
    EXPECT_EQ(practice.CampaignClassIdList, std::vector{2});

    std::string const quest = R"({"name": "Q", "difficulty_name": "", "clear_num": 0, "total_mission_num": 1,
        "bonus_deck_format": [1], "bonus_class_id": [], "notice_text_id": "N", "quest_stage_id": 4, "is_extra": 1,
        "is_mock_battle": false, "extra_deck_schedule_id": 0, "battle3dfield_id": 1, "bgm_id": "", "texture_id": 1,
        "enemy_class": 1, "enemy_ai_id": 1, "enemy_emblem_id": 1, "enemy_degree_id": 1, "player_emotion_override": 0,
        "enemy_emotion_override": 0})";
    // The caller supplies the conversion from the numbers in the data to Format; here they are
    // simply cast.
    auto const opponent = ParseQuestOpponentData(quest, [](int format) { return Format(format); });
    EXPECT_TRUE(opponent.IsPlayable && !opponent.IsEnableWinBonusPoint() && opponent.BattleData.IsExtra);
    // An empty bgm_id becomes the name NONE rather than staying empty.
    EXPECT_EQ(opponent.BattleData.BgmId, "NONE");
    EXPECT_EQ(opponent.NoticeText, "notice");
    // Missing fields aren't replaced by defaults: an object without them throws, here and for the
    // practice data.
    EXPECT_ANY_THROW(ParseQuestOpponentData("{}", nullptr));
    EXPECT_ANY_THROW(PracticeDataMgr("[{}]"));
}
