/*
 * Reads the parts of the load and home answers that concern cards: the player's cards, card rules,
 * the coming card set and rotations. Two tables tie each key to the code that reads its value, and
 * DeckAnswerRows hands them out. Load rows write into a draft; changes to shared objects outside
 * it are queued in whenRead. After loading, the home answer keeps the coming set's state up to
 * date through UpdatePrerelease.
 */
#include "framework/data/numbers.h"
#include "framework/util/time_util.h"
#include "game/decks/my_rotation.h"
#include "net/read.h"
#include "net/requests/load_rows.h"

namespace quivel {
using engine::Json;

namespace {
void ReadCards(LoadDraft& draft, const Json& list) {
    // Both lists are built aside and then replace the old ones, so cards missing from the answer
    // disappear. If an id occurs twice, the last number counts.
    CardCounts cards;
    std::vector<int> favourites;
    for (auto& row : list.Items()) {
        int const id = row["card_id"].ToInt();
        cards[id] = row["number"].ToInt();
        if (row.Get("is_protected", 0) != 0) favourites.push_back(id);
    }
    draft.holdings.SetUserOwnCardData(std::move(cards));
    draft.holdings.FavoriteCardList = std::move(favourites);
}

void ReadRedEther(LoadDraft& draft, const Json& list) {
    // Emptied first, so that a card without a row loses its earlier special values. Each row may
    // set one of the two values or both.
    draft.rules.OverwriteGetRedEtherDict.clear();
    draft.rules.OverwriteUseRedEtherDict.clear();
    for (auto& row : list.Items()) {
        int const id = row["card_id"].ToInt();
        if (auto* const get = row.Find("get_red_ether")) draft.rules.OverwriteGetRedEtherDict[id] = get->ToInt();
        if (auto* const use = row.Find("use_red_ether")) draft.rules.OverwriteUseRedEtherDict[id] = use->ToInt();
    }
}

void ReadPrerelease(LoadDraft& draft, const Json& info) {
    constexpr int none = 0, preRotation = 1;
    int const status = info["pre_release_status"].ToInt();
    // Without a coming set the draft's prerelease is left as it is.
    if (status == none) return;
    CardRules::Prerelease next;
    next.isPreRotation = status == preRotation;
    next.NextCardSetId = info["next_card_set_id"].ToInt();
    auto const time = [&](const char* key) {
        auto const* const value = info.Find(key);
        // A missing time becomes 0 instead of an error.
        return value ? TimeUtil::ToUnixTime(value->ToText()) : 0;
    };
    next.endTime = time("end_time"), next.displayEndTime = time("display_end_time");
    next.IsEnableFreeMatch = info.Get("is_pre_rotation_free_match_term", 0) == 1;
    auto const master = info.Get("card_master_id", "");  // a name or a number
    // The two names stand for 1 and 2. Other text is read as a number, so "7" gives 7, and text
    // that is no number gives 0.
    next.CardMasterId = master == "Default" ? 1 : master == "NextCardMaster" ? 2 : ParseInt(master).value_or(0);
    next.RotationCardSetList = ReadNumbers(info["rotation_card_set_id_list"]);
    next.ReprintedBaseCardIds = ReadNumbers(info["reprinted_base_card_ids"]);
    next.LatestReprintedBaseCardIds = ReadNumbers(info["latest_reprinted_base_card_ids"]);
    // Stored only after everything was read, so an exception on the way leaves no half-filled
    // record.
    draft.rules.prerelease = std::move(next);
}

constexpr LoadRow deckRows[] = {
    {"maintenance_card_list", true, [](LoadDraft& d, const Json& v) { d.holdings.SetMaintenanceCardIds(v); }},
    {"unlimited_restricted_base_card_id_list", true,
     [](LoadDraft& d, const Json& v) {
         // Here the base card ids are the keys of an object. Keys that aren't numbers are skipped.
         d.rules.UnlimitedRestrictedCardList.clear();
         for (auto& [id, count] : v.Members())
             if (auto const baseCardId = ParseInt(id))
                 d.rules.UnlimitedRestrictedCardList.push_back({*baseCardId, count.ToInt()});
     }},
    {"rotation_card_set_id_list", true,
     [](LoadDraft& d, const Json& v) {
         d.rules.RotationCardSetList.clear();
         for (auto& row : v.Items()) d.rules.RotationCardSetList.push_back(row["card_set_id"].ToInt());
     }},
    {"red_ether_overwrite_list", true, ReadRedEther},
    {"user_card_list", true, ReadCards},
    {"reprinted_base_card_ids", true,
     [](LoadDraft& d, const Json& v) { d.rules.ReprintedBaseCardIds = ReadNumbers(v); }},
    {"spot_cards", false, [](LoadDraft& d, const Json& v) { d.holdings.SpotCardData.SetSpotCardData(v); }},
    {"card_master_hash", false,
     [](LoadDraft& d, const Json& v) {
         // The presence of a hash is enough to request an update; it isn't compared with the local
         // one here.
         d.detail.CardMasterUpdateInfo = {.NeedUpdateLocalCardMaster = true, .NewCardMasterHash = v.ToText()};
     }},
    {"pre_release_info", false, ReadPrerelease},
    {"my_rotation_info", false,
     [](LoadDraft& d, const Json& v) {
         MyRotationAllInfo rotations;
         rotations.Parse(v);
         // Parsed now, but put into the shared object later. The lambda holds its own copy because
         // the local one is gone by then.
         d.whenRead.push_back([rotations] { MyRotationAllInfo::Current() = rotations; });
     }},
};

// Called when the time before a new card set begins or ends while the program runs. When the set is released, the
// coming rotation becomes the current one, as after a restart.
void UpdatePrerelease(int status) {
    enum { None, PreRotation, DisplayDeckOnly };
    auto& rules = CardRules::Current();
    auto& prerelease = rules.prerelease;
    // A status alone can't create the record; it must have come with the load answer.
    if (!prerelease) return;
    // True only on the step out of PreRotation: from 1 to 0 or 2. A repeated 2 gives false,
    // because isPreRotation was cleared the first time, so the rotation isn't applied again.
    bool const isOut = prerelease->isPreRotation && status != PreRotation;
    // An empty list would wipe out the current rotation, so it is ignored.
    if (isOut && !prerelease->RotationCardSetList.empty()) {
        // Copied, not moved, because the record lives on if the status is DisplayDeckOnly.
        rules.RotationCardSetList = prerelease->RotationCardSetList;
        rules.ReprintedBaseCardIds = prerelease->ReprintedBaseCardIds;
    }
    prerelease->isPreRotation = status == PreRotation;
    // Must come last, since the lines above still use the record.
    if (status == None) prerelease.reset();
}
constexpr HomeRow deckHomeRows[] = {
    {"pre_release_status", false,
     [](HomeDraft& d, const Json& v) {
         // Null means no news and changes nothing. The update is queued because it changes the
         // current rules directly, not the draft.
         if (!v.IsNull()) d.whenRead.push_back([status = v.ToInt()] { UpdatePrerelease(status); });
     }},
};
}  // namespace

AnswerRows DeckAnswerRows() { return {deckRows, deckHomeRows}; }
}  // namespace quivel
