/*
 * Turns the records of a battle into a folder of JSON files. ReplayInfoOf describes the setup and
 * also reads the stored records, so it has to run before they are moved into WriteReplay.
 * WriteReplay passes the rest to RecordFiles, where old replays are deleted first and the files
 * are then written to a temporary folder. Only the final rename gives that folder the battle's id,
 * so a folder with an id is a complete one.
 */
#include "battle/view/recorder/replay_files.h"

#include <algorithm>
#include <chrono>
#include <filesystem>

#include "battle/model/battle_setup.h"
#include "battle/online/receive/receive_data.h"
#include "battle/view/recorder/record_files.h"
#include "engine/core/log.h"
#include "engine/data/json.h"
#include "framework/toolbox.h"
#include "game/player/server_format.h"
#include "game/player/side_leader.h"
#include "masterdata/cards/card_master.h"
#include "net/requests/data.h"

namespace battle {
namespace fs = std::filesystem;
using engine::Json;

// ---- the battle's setup
static Json DeckOf(const SideSetup& side) {
    auto cards = side.Deck;
    // Fills the deck up with dummies to the stated count, and never shortens it: 3 known cards and
    // a count of 40 give 37 dummies. A negative count is taken as 0.
    cards.resize(std::max(cards.size(), std::size_t(std::max(side.DeckCount, 0))), DUMMY_CARD_ID);
    Json::Array deck;
    for (std::size_t i = 0; i < cards.size(); ++i) {
        auto card = Json::EmptyObject();
        card.Set("idx", int(i));
        card.Set("cardId", cards[i]);
        deck.push_back(std::move(card));
    }
    return deck;
}
static void AddSide(Json& info, const SideSetup& side, int viewerId, const Json& told, const std::string& number) {
    // The number is appended to each key, so "vid" becomes "vid1" for the player and "vid2" for
    // the opponent. A Clan of 0 means that it isn't set, and the class is then taken from the
    // leader.
    auto const set = [&](const char* key, Json value) { info.Set(key + number, std::move(value)); };
    set("vid", viewerId);
    set("name", side.Name);
    set("charaId", side.CharaId);
    set("classId", side.Clan ? side.Clan : quivel::SideLeader(side).ClassId());
    set("subclassId", side.SubClassId);
    set("emblemId", side.EmblemId);
    set("degreeId", side.DegreeId);
    set("countryCode", side.CountryCode);
    set("sleeveId", side.SleeveId);
    set("battlePoint", side.Points.value_or(0));
    set("masterPoint", told.Get("masterPoint", 0));
    set("rank", side.Rank);
    set("isOfficial", side.IsOfficialUser);
    set("chaosId", side.ChaosId);
    set("rotationId", side.RotationId);
}
Json ReplayInfoOf(const BattleSetup& setup, const ReplayBattleInfo& battle, const StoredReplay& files) {
    auto info = Json::EmptyObject();
    // Units of 100 ns since the year 1.
    constexpr std::int64_t epoch = 62135596800, second = 10'000'000;
    // A start time of 0 gives 621355968000000000. It is written as text because numbers of this
    // size are beyond 2^53, up to which a double holds every integer.
    info.Set("battle_start_time", std::to_string((battle.StartTime + epoch) * second));
    info.Set("deck1", DeckOf(setup.Player));
    info.Set("deck2", DeckOf(setup.Enemy));
    // Counts the padded list, so deck2 must be set before.
    info.Set("oppoDeckCount", int(info["deck2"].Items().size()));
    info.Set("card_master_id", int(quivel::CardMaster::BatttleCardMasterId()));
    info.Set("battleId", std::to_string(battle.BattleId));
    info.Set("seed", -1);
    info.Set("fieldId", battle.StageId);
    // The value is the viewer id of the side that begins, not a flag.
    info.Set("firstTurn", battle.IsPlayerFirst ? battle.ViewerId : battle.OpponentViewerId);
    info.Set("deck_format", quivel::FormatConvertApi(quivel::Data::CurrentFormat()));
    AddSide(info, setup.Player, battle.ViewerId, battle.Told[true], "1");
    AddSide(info, setup.Enemy, battle.OpponentViewerId, battle.Told[false], "2");
    // A result that was never set is written as a loss.
    info.Set("is_win", int(files.IsWin.value_or(false)));
    info.Set("turn_start_index_list", files.TurnStartIndexList);
    info.Set("pre_load_resource_list", files.PreLoadResources);
    return info;
}

// ---- folders
std::string ReplayFolder() { return quivel::AppFolders::persistentData + "/" + ReplayFiles::Folder; }
constexpr std::size_t LongestId = 13;  // longer names belong to folders that were never completed
// Deletes old replays. Returns a time for the next one that is later than all others, even if the device's clock was
// wrong before.
static fs::file_time_type MakeRoom(const fs::path& root) {
    std::vector<std::pair<fs::file_time_type, fs::path>> kept;
    for (auto const& entry : fs::directory_iterator(root)) {
        if (!entry.is_directory()) continue;
        // The name "unfinished_replay" has 17 characters, so a folder left by an interrupted write
        // is removed here and the new replay starts with an empty one.
        if (entry.path().filename().string().size() > LongestId)
            fs::remove_all(entry.path());
        else
            kept.emplace_back(entry.last_write_time(), entry.path());
    }
    std::ranges::sort(kept);
    // The oldest come first after sorting. One place is left for the new replay: with 30 kept
    // folders one is deleted and 29 remain.
    for (std::size_t i = 0; i + REPLAY_MAX <= kept.size(); ++i) fs::remove_all(kept[i].second);
    auto const now = fs::file_time_type::clock::now();
    // If the newest folder is dated in the future, the new one gets a time one second later, so
    // that the order by time stays the order of the battles.
    return kept.empty() ? now : std::max(now, kept.back().first + std::chrono::seconds(1));
}
void WriteReplay(std::int64_t battleId, Json info, StoredReplay files) {
    auto const id = std::to_string(battleId);
    // A longer id would look like an unfinished folder to MakeRoom, and the next write would
    // delete it.
    if (battleId <= 0 || id.size() > LongestId) return engine::LogWarning("no replay of a battle without an id: " + id);
    // The task owns copies or moved values of everything it needs, because the caller's objects
    // may be gone when it runs.
    RecordFiles::Behind([id, root = fs::path(ReplayFolder()), info = std::move(info), files = std::move(files)] {
        auto const unfinished = root / "unfinished_replay", folder = root / id;
        fs::create_directories(root);
        // This must come after the root exists, since it is listed, and before the first write,
        // since it deletes the unfinished folder.
        auto const time = MakeRoom(root);
        auto const write = [&](const char* name, const Json& json) {
            RecordFiles::WriteNow((unfinished / name).string(), json);
        };
        write(ReplayFiles::Info, info);
        write(ReplayFiles::Network, ToJson(files.Groups));
        write(ReplayFiles::TurnStart, ToJson(files.TurnStarts));
        write(ReplayFiles::BattleLog, ToJson(files.Log));
        std::error_code ignored;  // some network drives don't allow setting the time
        // Set after the files are written, because adding files changes the folder's time.
        fs::last_write_time(unfinished, time, ignored);
        // A rename can't replace a folder that has contents, so an earlier replay with the same id
        // is removed first.
        fs::remove_all(folder);
        fs::rename(unfinished, folder);
    });
}
}  // namespace battle
