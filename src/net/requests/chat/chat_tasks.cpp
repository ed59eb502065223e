/*
 * Reads the answers of the chat requests. The readers get the answer first and then the parameters
 * that were sent, which only ReadChatReplay uses. Cards under maintenance can come along with
 * messages and deck logs; they go to PlayerHoldings after the chat data has been read.
 */
#include "net/requests/chat/chat_tasks.h"

#include <cstdlib>

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "game/player/player_holdings.h"
#include "net/requests/replay/replay_tasks.h"

namespace quivel {
using engine::Json;

// An answer without the list leaves the known maintenance cards unchanged.
static void ReadMaintenance(const Json& data) {
    if (auto const* cards = data.Find("maintenance_card_list")) PlayerHoldings::Current().SetMaintenanceCardIds(*cards);
}
ChatInfo ReadChat(const Json& data, const int&, const ChatDirection&, const int&) {
    ChatInfo chat(data);
    ReadMaintenance(data);
    return chat;
}
AchievedInfo ReadChatPost(const Json& data, const ChatMessageInfo::eMessageType&, const std::string&) {
    auto const* const achieved = data.Find("achieved_info");
    AchievedInfo info = achieved ? AchievedInfo(*achieved) : AchievedInfo();
    return info;
}
void ReadChatReplay(const Json& data, const int& messageId) { ReadReplayDetail(data, messageId, 0); }

DeckLog ReadDeckLog(const Json& data) {
    DeckLog log;
    for (auto const& [format, decks] : data["deck_log"].Members()) {
        // Creates the entry even if no deck follows, so an offered format without posted decks has
        // an empty list instead of being missing.
        auto& list = log[ParseApiFormat(std::atoi(format.c_str()))];
        for (auto const& told : decks.Items()) try {
                list.push_back(std::make_shared<ChatMessageInfo::DeckLogData>(told));
            } catch (const std::exception& fault) {
                engine::LogError(std::string("a deck of the chat can't be read: ") + fault.what());
            }
    }
    ReadMaintenance(data);
    return log;
}
DeckLog ReadDeckLogWithout(const Json& data, const Format&, const int&) { return ReadDeckLog(data); }
}  // namespace quivel
