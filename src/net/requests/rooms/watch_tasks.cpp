/*
 * Fills in the requests for watching a private room and reads their answers. Entering yields a
 * RoomBattleWatched with the persons, the node server and the battle parameters; watching a battle
 * then yields the watcher's rights and perhaps the guest's deck; a third answer gives the series
 * score. Reading a watched battle also changes shared state, namely the card master used for
 * battles.
 */
#include "net/requests/rooms/watch_tasks.h"

#include "engine/data/json.h"
#include "framework/util/player_prefs_wrapper.h"
#include "masterdata/cards/card_master.h"
#include "masterdata/player_records.h"

namespace quivel {
using engine::Json;
using Prefs = PlayerPrefsWrapper;

void WatchedRoom::Write(NetworkTask& task) const {
    task.SetText("room_id", room_id);
    if (!tournament_id.empty()) task.SetText("tournament_id", tournament_id);
}
void WatchedRoomEntry::Write(NetworkTask& task) const {
    // This Write hides the inherited one, so the room and tournament ids are sent only because of
    // this call.
    WatchedRoom::Write(task);
    task.SetNumbers("excluded_field_id_list",
                    Prefs::CreateServerSendStageOffList(PlayerRecords::Current().OpenBattleFieldIdList));
    task.SetNumber("use_stage_select", Prefs::GetValue(Prefs::USE_OFF_STAGE));
}

RoomBattleWatched ReadRoomWatched(const Json& data, const WatchedRoomEntry&) {
    RoomBattleWatched room{.result_reason = data["result_reason"].ToInt(),
                           .BattleParameterInstance = BattleParameter::JsonToBattleParameter(data)};
    // A refusal ends the reading here: the persons, the convention and the server URL stay empty,
    // and the sleeve keeps its default.
    if (room.result_reason != 0) return room;
    auto const person = [&](std::string_view key) {
        auto* const info = data.Find(key);
        return info && !info->IsNull() ? std::optional(RoomPerson(*info)) : std::nullopt;
    };
    room.owner_info = person("owner_info");
    room.visitor_info = person("visitor_info");
    if (auto* const owner = data.Find("owner_info"); owner && !owner->IsNull())
        room.OwnerSleeveIdForTwoPick = owner->Get("sleeveId", room.OwnerSleeveIdForTwoPick);
    room.node_server_url = data["node_server_url"].ToText();
    if (auto* const event = data.Find("tournament")) room.Convention = ConventionInfo(*event);
    return room;
}
WatchedBattle ReadWatchedBattle(const Json& data, const WatchedRoom&) {
    // A side effect beyond the returned value: it selects the card master for the battle.
    CardMaster::SetBattleCardMasterId(data["card_master_id"].ToInt());
    WatchedBattle battle;
    battle.HasAuthAdmin = data.Get("is_admin", false);
    // Both players must show their hands: flags 1 and 1 make IsAdmin true, 1 and 0 don't, unless
    // is_admin is set.
    battle.IsAdmin =
        battle.HasAuthAdmin || (data.Get("is_open_hand_owner", 0) == 1 && data.Get("is_open_hand_guest", 0) == 1);
    // Without IsAdmin the deck is ignored even if the answer has one. If an idx occurs twice, the
    // first card stays.
    if (auto* const deck = data.Find("guest_deck"); deck && battle.IsAdmin)
        for (auto& card : deck->Items()) battle.GuestDeck.emplace(card["idx"].ToInt(), card["cardId"].ToInt());
    return battle;
}
RoomScore ReadRoomScore(const Json& data, const WatchedRoom&) {
    return {GetResultMap(data, "my_battle_result"), GetResultMap(data, "opponent_battle_result")};
}
}  // namespace quivel
