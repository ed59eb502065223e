/*
 * Turns the lines of the start-up tables into entries of a Master. All() returns a constant list
 * that pairs each path with a function that reads one line; small templates filled in with member
 * pointers supply many of these functions, and lambdas supply the rest. A reader takes its cells
 * from left to right, so the order of its calls on CsvColumns is the column order of the table. A
 * reader refuses a line by throwing, for example on a repeated id. Some readers turn text keys
 * into names at once, so the texts must be loaded before these rows run.
 */
#include "masterdata/master_tables.h"

#include <algorithm>

namespace quivel {
namespace {
// Builds a row from its cells.
template <class Row>
Row Make(const Master& m, CsvColumns& c) {
    // A Master is also a MasterTexts, so it can be handed to row constructors that want texts. A
    // row type opts in just by having such a constructor; nothing has to change here.
    if constexpr (std::is_constructible_v<Row, CsvColumns&, const MasterTexts&>)
        return Row(c, m);
    else
        return Row(c);
}
// The row type comes from the vector's value_type, so a plain table needs only a member pointer.
// Rows keep the order of the file, repeated ids are not checked, and if the constructor throws,
// the list stays as it was.
template <auto list>
void Append(Master& m, CsvColumns& c) {
    using Row = typename std::remove_reference_t<decltype(m.*list)>::value_type;
    (m.*list).push_back(Make<Row>(m, c));
}
// Row has to be named, since it isn't derived from the manager's type. The manager's Add reports a
// repeated id by returning false, which becomes an error so that the line is logged.
template <auto manager, class Row>
void AddTo(Master& m, CsvColumns& c) {
    if (!(m.*manager).Add(Make<Row>(m, c))) throw FormatError("a repeated id");
}
template <auto list>
void FirstCell(Master& m, CsvColumns& c) {
    (m.*list).push_back(c.Text());
}

// For tables in which an id may occur only once. Tables that gather several lines under one id use
// operator[] instead.
template <class Map, class Key, class Value>
void AddNew(Map& map, Key key, Value value) {
    if (!map.Add(std::move(key), std::move(value))) throw FormatError("a repeated id");
}

using TextOf = std::string_view (MasterTexts::*)(std::string_view) const;
// The name is copied into a string because the getter returns a view. If the text is missing, that
// view is the key itself, so the key becomes the name.
template <auto map, TextOf text>
void Category(Master& m, CsvColumns& c) {
    // Read in its own statement because C++ doesn't fix the order in which function arguments are
    // evaluated; inside the call, the second cell could be taken first.
    int const id = c.Int();
    AddNew(m.*map, id, CosmeticCategory{id, std::string((m.*text)(c.NextValue()))});
}
// Reads id, name, introduction, title path and drumroll path. Leader skins have two more cells: a
// set name after the name, and a flag for the large image at the end.
template <auto map, TextOf text>
void Series(Master& m, CsvColumns& c) {
    // Find is only named inside decltype and never runs; it yields the map's value type, so one
    // template serves each kind of series.
    typename std::remove_reference_t<decltype(*(m.*map).Find(0))> series;
    constexpr bool isSkin = std::is_same_v<decltype(series), LeaderSkinSeries>;
    auto const next = [&] { return std::string((m.*text)(c.NextValue())); };
    series.Id = c.Int();
    series.Name = next();
    if constexpr (isSkin) series.SetName = next();
    series.Introduction = next();
    series.TitlePath = c.Text();
    series.DrumrollPath = c.Text();
    if constexpr (isSkin) series.IsLargeImage = c.IsOne();
    int const id = series.Id;
    AddNew(m.*map, id, std::move(series));
}

// Splits at colons and keeps the order: "101:102" becomes {101, 102}.
std::vector<int> Numbers(std::string_view cell) {
    std::vector<int> numbers;
    ForEachPiece(cell, ":", [&](std::string_view piece) { numbers.push_back(ToNumber(piece)); });
    return numbers;
}
// Reads card ids by class. A later line replaces an earlier one.
template <auto map>
void CardsOfClass(Master& m, CsvColumns& c) {
    // A line whose first cell isn't a number is passed over without an error. The right side of
    // the assignment is evaluated first, so if Numbers throws, no empty entry is left for the
    // class.
    if (auto const classId = ParseInt(c.NextValue())) (m.*map)[*classId] = Numbers(c.NextValue());
}

// Serves both tutorial tables, so rows with the same tutorial_id end up in one list, in the order
// in which the tables and their lines are read.
void Tutorial(Master& m, CsvColumns& c) {
    TutorialData row(c, m);
    m.TutorialDictionary[row.tutorial_id].push_back(std::move(row));
}
template <auto list>
void AIFile(Master& m, CsvColumns& c) {
    (m.*list).Add(c);
}
// Row is named because the story and quest settings are separate sets that are filled from the
// same row type.
template <auto set, class Row>
void AISetting(Master& m, CsvColumns& c) {
    (m.*set).AddData(Row(c));
}

using M = Master;
using T = MasterTexts;
constexpr bool required = true, optional = false;
}  // namespace

// The array is static, so the span stays valid. The readers are plain function pointers and can't
// capture anything; whatever they keep must go into the Master. MasterTables is a friend of
// Master, which is why lambdas written here may use its private members, while the templates above
// can't name them.
std::span<const MasterTables::Row> MasterTables::All() {
    static constexpr Row rows[] = {
        {"tutorial/tutorial_master", required, Tutorial},
        {"tutorial/tutorial_areaselect_master", required, Append<&M::TutorialAreaSelectList>},
        {"tutorial/story_tutorial_master", required, Tutorial},
        {"card/card_detail_voice_ignore_master", required, FirstCell<&M::CardDetailVoiceIgnoreList>},
        {"card/relationcardsort", required,
         [](Master& m, CsvColumns& c) {
             int const id = c.Int();
             AddNew(m.RelationCardSortDic, id, Numbers(c.NextValue()));
         }},
        {"chara/class_chara_master", required, Append<&M::ClassCharacterList>},
        {"pack/pack_rarity_effect_override", required,
         [](Master& m, CsvColumns& c) {
             // With cells "100,2", reading both inside the call could store 100 under the key 2.
             int const id = c.Int();
             AddNew(m.PackRarityEffectOverrideDic, id, c.Int());
         }},
        {"pack/gacha_mask_dark", required,
         [](Master& m, CsvColumns& c) {
             GachaMaskDark mask;
             int const id = c.Int();
             // Reads eight cells after the id: x, y, width, height, then red, green, blue, alpha.
             // A braced list keeps this order.
             for (auto* values : {&mask.UvRect, &mask.Color})
                 for (float& value : *values) value = c.Float();
             AddNew(m.GachaMaskDarkDic, id, mask);
         }},
        {"builddeck/build_deck_package_master", required,
         [](Master& m, CsvColumns& c) {
             BuildDeckCard card;
             for (int* value : {&card.Id, &card.CardId, &card.Number}) *value = c.Int();
             card.IsSpotCard = c.Flag();
             // The id repeats on purpose here: operator[] creates the list at the first card, and
             // later lines with the same id add to it.
             m.BuildDeckCardListDic[card.Id].push_back(card);
         }},
        {"builddeck/build_deck_series_master", required, Series<&M::BuildDeckSeriesIdDic, &T::GetBuildDeckSeriesText>},
        {Sleeve::table, required, AddTo<&M::SleeveMgr, Sleeve>},
        {"sleeve/sleeve_series_master", required, Series<&M::SleeveSeriesIdDic, &T::GetSleeveSeriesText>},
        {"sleeve/sleeve_category_master", required, Category<&M::SleeveCategoryIdDic, &T::GetSleeveCategoryText>},
        {"skin/leader_skin_series_master", required, Series<&M::LeaderSkinSeriesIdDic, &T::GetLeaderSkinSeriesText>},
        {Emblem::table, required, AddTo<&M::EmblemMgr, Emblem>},
        {"emblem/emblem_category_master", required, Category<&M::EmblemCategoryIdDic, &T::GetEmblemCategoryText>},
        {Degree::table, required, AddTo<&M::DegreeMgr, Degree>},
        {"degree/degree_category_master", required, Category<&M::DegreeCategoryIdDic, &T::GetDegreeCategoryText>},
        {"etc/country_data", required,
         [](Master& m, CsvColumns& c) { m.CountryList.emplace_back(c, m.countryTexts_); }},
        {"rank/rank_data", required,
         [](Master& m, CsvColumns& c) {
             Rank rank;
             rank.rank_id = c.Int();
             rank.rank_name = c.Text();
             rank.rank_path = c.Text();
             m.RankList.push_back(std::move(rank));
         }},
        {"item/item_master", required, Append<&M::ItemList>},
        {"item/gift_transition", optional, Append<&M::GiftTransitionList>},
        {"battle/battle_info_unlimited", optional, Append<&M::UnlimitedBattleInfo>},
        {"battle/battle_info_rotation", optional, Append<&M::RotationBattleInfo>},
        {"battle/battle_info_chaos", optional, Append<&M::ChaosBattleInfo>},
        {"battle/class_info_list", optional,
         [](Master& m, CsvColumns& c) {
             // An id that isn't a number counts as 0. Only one line can have the id 0, so a second
             // one is refused as repeated.
             int const id = ParseInt(c.NextValue()).value_or(0);
             AddNew(m.ClassInfomationOrder, id, c.Text());
         }},
        {"battle/crossover_class_info_list", optional,
         [](Master& m, CsvColumns& c) {
             // Taken before the call for the same reason as the ids above: the key must be the
             // first cell.
             auto key = c.Text();
             AddNew(m.crossOverClassInfomationOrder_, std::move(key), c.Text());
         }},
        {"battle/fusion_info", optional, Append<&M::FusionBattleInfo>},
        {"battle/when_play_effect_keyword_master", required, FirstCell<&M::WhenPlayEffectKeywordMaster>},
        {"battle/puzzle_data", optional, Append<&M::PuzzleQuestDataList>},
        {"battle/puzzle_battle_data", optional, Append<&M::PuzzleBattleMasterList>},
        {"card/card_filter_keyword_master", required,
         [](Master& m, CsvColumns& c) {
             auto const keyword = c.NextValue();
             m.CardFilterKeyWord.Add(keyword, c.NextValue());
         }},
        {"ai/practice_ai_setting", required, AISetting<&M::PracticeAISettingList, PracticeAISettingData>},
        {"ai/story_ai_setting", required, AISetting<&M::StoryAISettingList, StoryAISettingData>},
        {"ai/quest_ai_setting", required, AISetting<&M::QuestAISettingList, StoryAISettingData>},
        {"ai/rm_ai_setting", required, AISetting<&M::RankMatchAISettingList, RankMatchAISettingData>},
        {"etc/mypage_custom_bg_master", required,
         [](Master& m, CsvColumns& c) {
             MyPageCustomBGMasterData row(c);
             // Copied because the row is moved in the same call; a key taken from the row there
             // might already be empty.
             auto id = row.Id;
             AddNew(m.MyPageCustomBGMaster, std::move(id), std::move(row));
         }},
        {"ai/ai_common_list", required, FirstCell<&M::AICommonFileNameList>},
        {"ai/ai_ally_common_list", required, FirstCell<&M::AIAllyCommonFileNameList>},
        {"ai/ai_deck_filelist", required, AIFile<&M::AIDeckFileNameList>},
        {"ai/ai_style_filelist", required, AIFile<&M::AIStyleFileNameList>},
        {"ai/ai_emote_filelist", required, AIFile<&M::AIEmoteFileNameList>},
        {"battle/gleaming_gem_list", optional, CardsOfClass<&M::GleamingGemListMaster>},
        {"battle/radiant_crystal_list", optional, CardsOfClass<&M::RadiantCrystalListMaster>},
    };
    return rows;
}
}  // namespace quivel
