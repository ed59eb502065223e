/*
 * Reads the arena parts of the load answer and the home answer. Each reader parses its value at
 * once and appends a function to the draft's whenRead, which later stores the result in the shared
 * arena data. The two tables at the end tie the keys of the answers to the readers, and their
 * order matters, because some of these functions replace what others write into.
 */
#include "net/read.h"
#include "net/requests/arena/sealed_tasks.h"
#include "net/requests/load_rows.h"

namespace quivel {
using engine::Json;
using LootBox = PlayerStaticData::LootBoxType;

namespace {
// The key of the crystal price is a parameter because the modes name it differently: "cost" for
// two pick, "crystal_cost" for sealed.
ArenaEntryDataBase ReadTerms(const Json& terms, const char* crystalKey, LootBox lootBox) {
    ArenaEntryDataBase entry{terms["is_join"].ToBool(), terms[crystalKey].ToInt(), terms["rupy_cost"].ToInt(),
                             terms["ticket_cost"].ToInt()};
    if (auto* const sale = terms.Find(ShopExpirtyInfo::JSON_KEY)) entry.ExpirtyInfo = ShopExpirtyInfo(*sale);
    entry.LootBoxType = lootBox;
    return entry;
}

// This row must come first, because it deletes all other data about the arena.
template <class Draft>
void ReadModes(Draft& draft, const Json& list) {
    ArenaData arena;
    // With an empty list the default TwoPickData stays, but the arena data is still replaced.
    if (list.Size()) arena.TwoPickData = ReadTerms(list[0], "cost", LootBox::TWOPICK);
    draft.whenRead.push_back([arena] {
        SealedData::Forget();
        Data::ArenaData.Set(arena);
    });
}
template <class Draft>
void ReadFreeEntry(Draft& draft, const Json& value) {
    // Null counts as false and is stored too, so an old true doesn't survive.
    draft.whenRead.push_back(
        [isFree = !value.IsNull() && value.ToBool()] { Data::ArenaData->ColosseumData.IsFreeEntry = isFree; });
}
template <class Draft>
void ReadSealed(Draft& draft, const Json& info) {
    // Nothing is queued for null, so the sealed data stays as ReadModes has reset it.
    if (info.IsNull()) return;
    SealedMyPageResponseData sealed{ReadTerms(info, "crystal_cost", LootBox::SEALED), info["schedule_id"].ToInt(),
                                    info["deck_using_num_min"].ToInt(), ReadNumbers(info["pack_info"])};
    draft.whenRead.push_back([sealed] {
        auto& rules = CardRules::Current().sealed;
        rules.DeckCardNumMin = sealed.DeckCardNumMin;
        // The rules outlive a single answer, so the old packs go first, or they would pile up with
        // each read.
        rules.CardPackIdList.clear();
        for (int const id : sealed.CardPackIdList) rules.CardPackIdList.push_back(std::to_string(id));
        Data::ArenaData->SealedMyPageResponseData = sealed;
    });
}
void ReadColosseum(HomeDraft& draft, const Json& info) {
    if (info.IsNull()) return;
    // Parsed here and captured by value, because the function runs after info may be gone.
    ArenaColosseum colosseum;
    colosseum.ReadInfo(info);
    draft.whenRead.push_back([colosseum] { Data::ArenaData->ColosseumData = colosseum; });
}
template <class Draft>
void ReadCompetition(Draft& draft, const Json& info) {
    if (info.IsNull()) return;
    draft.whenRead.push_back(
        [competition = ArenaCompetition(info)] { Data::ArenaData->CompetitionData = competition; });
}
void ReadChallenge(HomeDraft& draft, const Json& value) {
    draft.whenRead.push_back(
        [isOn = !value.IsNull() && value.ToBool()] { Data::ArenaData->IsChallangeMissionEnable = isOn; });
}

// Also in the load answer, because an interrupted match is resumed before the home screen opens, and returns to its
// mode.
constexpr LoadRow arenaRows[] = {
    {"arena_info", false, ReadModes<LoadDraft>},
    {"sealed_info", false, ReadSealed<LoadDraft>},
    {"competition_info", false, ReadCompetition<LoadDraft>},
    {"is_available_colosseum_free_entry", false, ReadFreeEntry<LoadDraft>},
};
// The free entry must come after colosseum_info, whose function replaces the whole ColosseumData
// and would wipe the flag.
constexpr HomeRow arenaHomeRows[] = {
    {"arena_info", false, ReadModes<HomeDraft>},
    {"sealed_info", false, ReadSealed<HomeDraft>},
    {"colosseum_info", false, ReadColosseum},
    {"is_available_colosseum_free_entry", false, ReadFreeEntry<HomeDraft>},
    {"competition_info", false, ReadCompetition<HomeDraft>},
    {"is_arena_challenge_period", false, ReadChallenge},
};
}  // namespace
AnswerRows ArenaAnswerRows() { return {arenaRows, arenaHomeRows}; }
}  // namespace quivel
