/*
 * Keeps a table from stage to deck as one line of text in the player's settings. The constructor
 * parses the line, and BeginQuest and SaveDeck write all of it back when something changed. Each
 * store has its own copy of the table, so two that live side by side would overwrite each other's
 * changes. The page getter creates a new store per call and thus sees the latest saved state.
 */
#include "screens/quests/last_used_deck.h"

#include <algorithm>

#include "framework/data/numbers.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/decks/deck_groups.h"
#include "game/widgets/convert_time.h"

namespace quivel {
using Prefs = PlayerPrefsWrapper;
using Store = QuestLastUsedDeckSaveDataManager;
// Compared exactly when reading, so a new value here discards the lines already stored.
static constexpr std::string_view Version = "1";
static constexpr char DataDelimiter = ',', DeckDataDelimiter = '&';

bool Store::ExtractedDeckData::IsValid() const {
    if (!CreatedTime) return true;
    auto const& groups = DeckListUtility::DeckGroupDataBase();
    auto const group = std::ranges::find(groups, Format, &DeckGroup::DeckFormat);
    if (group == groups.end()) return false;
    auto const deck = std::ranges::find(group->DeckDataList, ID, [](const DeckPtr& one) { return one->GetDeckID(); });
    // The creation time must match as well, so an ID that now belongs to a different deck is not
    // accepted.
    return deck != group->DeckDataList.end() && !(*deck)->IsNoCard() && (*deck)->CreatedTime == CreatedTime;
}

// ---- the stored line
static std::vector<std::string> Pieces(std::string_view text, char at) {
    std::vector<std::string> pieces;
    // The <= keeps a trailing empty piece: "1&2&" gives "1", "2" and "". Even an empty text gives
    // one piece, so callers may read the first without a check.
    for (std::size_t from = 0, to; from <= text.size(); from = to + 1) {
        to = std::min(text.find(at, from), text.size());
        pieces.emplace_back(text.substr(from, to - from));
    }
    return pieces;
}
std::string Store::Serialize(const SaveData& data) {
    std::string line(Version);
    line += DataDelimiter;
    // Without a quest the second piece stays empty, so the pairs still begin at the third.
    if (data.QuestId) line += std::to_string(*data.QuestId);
    for (auto const& [stage, deck] : data.StageDeckTable) {
        line += DataDelimiter + std::to_string(stage) + DataDelimiter + std::to_string(int(deck.Format)) +
                DeckDataDelimiter + std::to_string(deck.ID) + DeckDataDelimiter;
        if (deck.CreatedTime) line += ConvertTime::Format(ToUtc(*deck.CreatedTime), "yyyy-MM-dd HH:mm:ss");
    }
    return line;
}
Store::SaveData Store::DeserializeSaveData(std::string_view line) {
    auto const pieces = Pieces(line, DataDelimiter);
    SaveData data;
    // Version, quest and pairs of stage and deck always make an even number of pieces.
    if (pieces.size() < 2 || pieces.size() % 2 || pieces[0] != Version) return data;
    data.QuestId = ParseInt(pieces[1]);
    for (std::size_t i = 2; i < pieces.size(); i += 2) {
        auto const stage = ParseInt(pieces[i]);
        auto const deck = Pieces(pieces[i + 1], DeckDataDelimiter);
        auto const format = ParseInt(deck[0]), id = deck.size() == 3 ? ParseInt(deck[1]) : std::nullopt;
        // One bad entry discards the whole line, including the quest. A deck without exactly three
        // parts has no id and ends here, before deck[2] is read.
        if (!stage || !format || !id) return {};
        data.StageDeckTable[*stage] = {Format(*format), *id, ConvertTime::GetDateTime(deck[2])};
    }
    return data;
}

// ---- storage
Store::QuestLastUsedDeckSaveDataManager()
    : data_(DeserializeSaveData(Prefs::GetValue(Prefs::QUEST_LAST_USED_DECK_INFO))) {}
void Store::Save() const { Prefs::SetValue(Prefs::QUEST_LAST_USED_DECK_INFO, Serialize(data_)); }
void Store::BeginQuest(int questId) {
    if (data_.QuestId == questId) return;
    data_ = {.QuestId = questId, .StageDeckTable = {}};
    Save();
}
void Store::SaveDeck(int stage, const DeckData& deck) {
    ExtractedDeckData const used{deck.Format, deck.GetDeckID(), deck.CreatedTime};
    if (auto const at = data_.StageDeckTable.find(stage); at != data_.StageDeckTable.end() && at->second == used)
        return;
    data_.StageDeckTable[stage] = used;
    Save();
}
std::optional<Store::ExtractedDeckData> Store::GetDeck(int stage) const {
    auto const at = data_.StageDeckTable.find(stage);
    // A deck that fails the check stays in the table until SaveDeck replaces it.
    if (at == data_.StageDeckTable.end() || !at->second.IsValid()) return std::nullopt;
    return at->second;
}

namespace DeckSelect::FirstDisplayPageIndexGetter {
int QuestFirstDisplayPageIndexGetter::DerivedGet(const std::vector<PageData>& pages, Format format,
                                                 bool canUseNonPossessionCard) const {
    if (auto const deck = Store().GetDeck(stage_))
        if (int const page = PageOf(pages, deck->Format, deck->ID); page >= 0) return page;
    return DefaultFirstDisplayPageIndexGetter().Get(pages, format, nullptr, canUseNonPossessionCard);
}
}  // namespace DeckSelect::FirstDisplayPageIndexGetter
}  // namespace quivel
