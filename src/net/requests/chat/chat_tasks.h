// Requests of all chats. Each chat uses its own paths:
//   ChatPostTask.At(GuildChatApiSettings.ApiChatPost, ChatMessageInfo::eMessageType::NORMAL, text)
#pragma once
#include <map>

#include "net/requests/chat/chat_info.h"
#include "net/requests/home/achieved_info.h"
#include "net/requests/request.h"

namespace quivel {
// One path for each request of a chat, so that guilds and gatherings can share the request
// constants below. The members have the same type and the settings fill them by position, so a
// swapped pair would compile and send requests to the wrong path.
struct IChatApiSettings {
    ApiType::Type ApiChatMessages, ApiChatPost, ApiChatAddReplay, ApiChatReplayDetail, ApiChatAddDeck,
        ApiChatDeleteDeck, ApiChatDeckLog;
};
inline constexpr IChatApiSettings GuildChatApiSettings{ApiType::GuildChatMessages,  ApiType::GuildChatPost,
                                                       ApiType::GuildChatAddReplay, ApiType::GuildChatReplayDetail,
                                                       ApiType::GuildChatAddDeck,   ApiType::GuildChatDeleteDeck,
                                                       ApiType::GuildChatDeckLog};
inline constexpr IChatApiSettings GatheringChatApiSettings{
    ApiType::GatheringChatMessages,     ApiType::GatheringChatPost,    ApiType::GatheringChatAddReplay,
    ApiType::GatheringChatReplayDetail, ApiType::GatheringChatAddDeck, ApiType::GatheringChatDeleteDeck,
    ApiType::GatheringChatDeckLog};

// The numbers go on from OLD, so NEW is 2 and BOTH is 3.
enum class ChatDirection { OLD = 1, NEW, BOTH };     // older or newer than the given message, or both
inline constexpr int LATEST_REQUEST_MESSAGE_ID = 0;  // use it with OLD to get the latest messages

ChatInfo ReadChat(const engine::Json&, const int&, const ChatDirection&, const int&);
// The guild path is the built-in one here and in the requests below; another chat has to pass its
// own through At. The quoted names belong to the parameters by position.
inline constexpr Request<ChatInfo(int, ChatDirection, int)> ChatGetMessagesTask{
    ApiType::GuildChatMessages, {"start_message_id", "direction", "wait_interval"}, ReadChat};

AchievedInfo ReadChatPost(const engine::Json&, const ChatMessageInfo::eMessageType&, const std::string&);
inline constexpr Request<AchievedInfo(ChatMessageInfo::eMessageType, std::string)> ChatPostTask{
    ApiType::GuildChatPost, {"type", "message"}, ReadChatPost};

// There is no reader, so a caller that wants to show the added deck has to request the messages or
// the deck log again.
inline constexpr Request<void(Format, int)> ChatAddDeckTask{ApiType::GuildChatAddDeck, {"deck_format", "deck_no"}};
inline constexpr Request<void(std::int64_t)> ChatAddReplayTask{ApiType::GuildChatAddReplay, {"battle_id"}};
void ReadChatReplay(const engine::Json&, const int&);  // stores it in Data::ReplayBattleInfo
// The reader gets the message_id that was sent and passes it on with the replay.
inline constexpr Request<void(int)> ChatReplayDetailTask{
    ApiType::GuildChatReplayDetail, {"message_id"}, ReadChatReplay};

// Posted decks by format. Formats that the server doesn't offer are missing.
using DeckLog = std::map<Format, std::vector<std::shared_ptr<const ChatMessageInfo::DeckLogData>>>;
DeckLog ReadDeckLog(const engine::Json&);
DeckLog ReadDeckLogWithout(const engine::Json&, const Format&, const int&);
inline constexpr Request<DeckLog()> ChatDeckLogTask{ApiType::GuildChatDeckLog, {}, ReadDeckLog};
// The answer to a deletion is read as a full deck log, just as for ChatDeckLogTask, so no second
// request is needed.
inline constexpr Request<DeckLog(Format, int)> ChatDeleteDeckTask{
    ApiType::GuildChatDeleteDeck, {"deck_format", "message_id"}, ReadDeckLogWithout};
}  // namespace quivel
