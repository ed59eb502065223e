/*
 * Maps table columns to the asset structs by position and fills a library from the tables in one
 * pass. The readers touch no shared state and take missing cells as empty text, so short rows
 * still give an asset. LoadAIData fetches each table through `read` and hands the assets to the
 * library in the order its merging needs. It registers no emote sets.
 */
#include "battle/ai/data/ai_data_library.h"
#include "framework/data/csv.h"

namespace battle::ai {
// The view points into the table's text, so the table must outlive it. TextCell makes a copy for
// the values that are kept.
static std::string_view Cell(quivel::CsvRow row, std::size_t at) {
    return at < row.size() ? row[at] : std::string_view();
}
static std::string TextCell(quivel::CsvRow row, std::size_t at) { return std::string(Cell(row, at)); }

std::vector<AICardDataAsset> ReadCardDataRows(const quivel::CsvTable& table) {
    std::vector<AICardDataAsset> cards;
    constexpr std::size_t FirstTag = 7, TagWords = 3;
    // The last column only marks the end of the table. It belongs to no tag.
    std::size_t const end = table.Width() > FirstTag ? table.Width() - 1 : 0;
    for (auto const row : table) {
        // The cells follow the order of the fields in AICardDataAsset, so changing that order
        // would move values into other fields. UseCommon is true only for an exact "〇".
        AICardDataAsset card{ParseInt(Cell(row, 0)), Cell(row, 1) == "〇", TextCell(row, 2), ParseInt(Cell(row, 3)),
                             TextCell(row, 4),       TextCell(row, 5),     TextCell(row, 6), {}};
        // With a width of 14, `end` is 13, so tags are read at columns 7 and 10. An empty type
        // cell skips only its own group; later groups are still read.
        for (std::size_t at = FirstTag; at + TagWords <= end; at += TagWords)
            if (!Cell(row, at).empty())
                card.TagList.push_back({TextCell(row, at), TextCell(row, at + 1), TextCell(row, at + 2)});
        cards.push_back(std::move(card));
    }
    return cards;
}
std::vector<AIPolicyDataAsset> ReadPolicyRows(const quivel::CsvTable& table) {
    std::vector<AIPolicyDataAsset> policies;
    for (auto const row : table)
        policies.push_back({ParseInt(Cell(row, 0)), TextCell(row, 1), ParseInt(Cell(row, 2)), TextCell(row, 3),
                            TextCell(row, 4), TextCell(row, 5)});
    return policies;
}
AIEmoteSet ReadEmoteRows(const quivel::CsvTable& table, const std::function<std::string(std::string_view)>& textOf) {
    AIEmoteSet emotes;
    // `textOf` is called only for a key that isn't empty.
    for (auto const row : table)
        emotes.push_back({ParseInt(Cell(row, 0)), ParseInt(Cell(row, 1)), ParseInt(Cell(row, 2)),
                          ParseInt(Cell(row, 3)), TextCell(row, 4),
                          Cell(row, 5).empty() ? std::string() : textOf(Cell(row, 5))});
    return emotes;
}

void LoadAIData(AIDataLibrary& library,
                const std::function<std::optional<std::string>(const std::string& name)>& read) {
    auto const table = [&](const std::string& name) {
        // A missing table becomes an empty one, so its loop does nothing and the other tables
        // still load.
        auto text = read(name);
        return text ? quivel::CsvTable::Tolerant(std::move(*text), true, name) : quivel::CsvTable();
    };
    // The name comes from column 0 in the two common lists and from column 1 in the lists of decks
    // and styles.
    auto const files = [&](const std::string& list, std::size_t column) {
        std::vector<std::string> names;
        for (auto const row : table(list)) names.push_back("ai/" + TextCell(row, column));
        return names;
    };
    library.Clear();
    for (auto const& card : ReadCardDataRows(table("ai/ai_basic"))) library.RegisterBasicData(card);
    for (auto const& file : files("ai/ai_common_list", 0))
        for (auto const& card : ReadCardDataRows(table(file))) library.RegisterCommonData(card);
    for (auto const& file : files("ai/ai_ally_common_list", 0))
        for (auto const& card : ReadCardDataRows(table(file))) library.RegisterAllyCommonData(card);
    library.RegisterCommonStyle(ReadPolicyRows(table("ai/ai_style_common")));
    // The name with "ai/" is both the file to read and the key of the deck, the same form as
    // AISetUpData::deckName.
    for (auto const& file : files("ai/ai_deck_filelist", 1))
        library.RegisterDeckToDeckDic(file, ReadCardDataRows(table(file)));
    for (auto const& file : files("ai/ai_style_filelist", 1))
        library.RegisterDeckStyle(file, ReadPolicyRows(table(file)));
}
}  // namespace battle::ai
