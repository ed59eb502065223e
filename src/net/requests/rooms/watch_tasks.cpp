#include "net/requests/rooms/watch_tasks.h"

#include "engine/data/json.h"

namespace quivel {
using engine::Json;

static RoomBattleWatched ReadWatched(const Json& data) {
    RoomBattleWatched room{.result_reason = data["result_reason"].ToInt(),
                           .BattleParameterInstance = BattleParameter::JsonToBattleParameter(data)};
    if (room.result_reason != 0) return room;
    auto const person = [&](std::string_view key) {
        auto* const info = data.Find(key);
        return info && !info->IsNull() ? std::optional(RoomPerson(*info)) : std::nullopt;
    };
    room.owner_info = person("owner_info");
    room.visitor_info = person("visitor_info");
    room.node_server_url = data["node_server_url"].ToText();
    return room;
}
RoomBattleWatched ReadRoomWatched(const Json& data, const std::string&) { return ReadWatched(data); }
RoomBattleWatched ReadEventRoomWatched(const Json& data, const std::string&, const std::string&) {
    return ReadWatched(data);
}

static RoomScore ReadScore(const Json& data) {
    return {GetResultMap(data, "my_battle_result"), GetResultMap(data, "opponent_battle_result")};
}
RoomScore ReadRoomScore(const Json& data, const std::string&) { return ReadScore(data); }
RoomScore ReadEventRoomScore(const Json& data, const std::string&, const std::string&) { return ReadScore(data); }
}  // namespace quivel
