/*
 * Builds the messages of one chat answer. ChatInfo reads the users first, because each message
 * looks its sender, winners and tournament players up among them and then shares these objects.
 * ChatMessageInfo reads the fields that belong to its type; an attachment that is gone only sets a
 * flag. A message that throws is logged and skipped, while the rest of the answer is kept.
 */
#include "net/requests/chat/chat_info.h"

#include <algorithm>
#include <cstdlib>
#include <sstream>

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "framework/util/time_util.h"
#include "game/player/server_format.h"
#include "game/widgets/convert_time.h"
#include "net/requests/replay/replay_tasks.h"

namespace quivel {
using engine::Json;
using Kind = ChatMessageInfo::eMessageType;
using Users = ChatMessageInfo::Users;

ChatUserInfo::ChatUserInfo(const Json& told) {
    ViewerId = told["viewer_id"].ToInt();
    Name = told["name"].ToText();
    EmblemId = told["emblem_id"].ToLong();
    DegreeId = told["degree_id"].ToInt();
}
// Null means that the answer doesn't contain this user; callers have to expect it.
static ChatUserPtr Find(const Users& users, int viewerId) {
    auto const user = std::ranges::find(users, viewerId, [](auto& one) { return one->ViewerId; });
    return user == users.end() ? nullptr : *user;
}

// ids: separated by commas. Users that the answer doesn't contain are left out.
static Users ReadWinners(const std::string& ids, const Users& users) {
    Users winners;
    std::istringstream list(ids);
    for (std::string id; std::getline(list, id, ',');)
        if (auto winner = Find(users, std::atoi(id.c_str()))) winners.push_back(std::move(winner));
    return winners;
}

// ---- attachments
ChatMessageInfo::DeckLogData::DeckLogData(const Json& told)
    : DeckData(std::make_shared<quivel::DeckData>(ParseApiFormat(told["deck_format"].ToInt()),
                                                  DeckAttributeType::CustomDeck)),
      MessageId(told["message_id"].ToInt()),
      IsAbleDeleteDeck(told["delete_permission_exists"].ToBool()) {
    // The sleeve and leader are set after Initialize, so that they win over whatever the posted
    // deck brought along.
    DeckData->Initialize(told);
    DeckData->SetDeckSleeveID(quivel::DeckData::DEFAULT_SLEEVE_ID);
    DeckData->SetSkinId(DeckData->GetSkinId(true));
}
ChatMessageInfo::RoomMatchData::RoomMatchData(const Json& told)
    : RoomId(told["room_id"].ToText()), IsWatchEnabled(told.Get("is_watch_enabled", 0) == 1) {
    auto const battle = BattleParameter::JsonToBattleParameter(told);
    if (!battle) throw engine::JsonError("a room in a chat doesn't say what is played there");
    BattleParameterInstance = *battle;
}

// ---- messages
ChatMessageInfo::ChatMessageInfo(const Json& told, const Users& users)
    : ViewerId(told["viewer_id"].ToInt()),
      MessageId(told["message_id"].ToInt()),
      CreateTime(told["create_time"].ToLong()),
      UserInfo(Find(users, ViewerId)) {
    // ViewerId is declared before UserInfo, so it was ready for the lookup above. A type outside
    // the enum, such as 19, leaves MessageType at NORMAL, and the message is read as plain text.
    int const type = told["message_type"].ToInt();
    if (type >= int(Kind::INVALID_VALUE) && type < int(Kind::Count)) MessageType = Kind(type);
    // If the key is missing or null, the attachment was deleted.
    auto const read = [&](const char* key, auto make) {
        auto const* const content = told.Find(key);
        if (content && !content->IsNull())
            make(*content);
        else
            CloseContent();
    };
    switch (MessageType) {
        case Kind::NORMAL:
            Message = told["message"].ToText();
            break;
        case Kind::STAMP:
            StampId = told["message"].ToInt();
            break;
        case Kind::DECK:
            read("deck", [this](auto& deck) { DeckInfo = std::make_shared<DeckLogData>(deck); });
            break;
        case Kind::REPLAY:
            read("replay", [this](auto& replay) { ReplayInfo = std::make_shared<ReplayInfoItem>(replay); });
            break;
        case Kind::ROOM_MATCH:
            read("room", [this](auto& room) { RoomData = std::make_shared<RoomMatchData>(room); });
            break;
        case Kind::GATHERING_BATTLE_END:
            WinnerList = ReadWinners(told["message"].ToText(), users);
            break;
        case Kind::GATHERING_TOURNAMENT_ROOM: {
            int const one = told.Get("viewer_id1", 0), other = told.Get("viewer_id2", 0);
            int const own = PlayerStaticData::UserViewerID();
            // A message with a room is visible only to its two players: with 5 and 8 in the room,
            // player 3 gets a hidden message. Without a room it is visible to everyone.
            IsVisibleMessage = !told.Has("room") || own == one || own == other;
            read("room", [&](auto& room) {
                GatheringTournamentRoom = std::make_shared<GatheringTournamentRoomData>(
                    GatheringTournamentRoomData{RoomMatchData(room), Find(users, one), Find(users, other)});
            });
            break;
        }
        default:
            break;
    }
}
// Only the types grouped with NORMAL can be OWN or OTHER. The remaining ones give NO_MEMBER even
// if ViewerId is the player, so a new type that players post has to join that group.
ChatMessageInfo::eTalkerType ChatMessageInfo::TalkerType() const {
    switch (MessageType) {
        case Kind::INVALID_VALUE:
        case Kind::Count:
            return eTalkerType::INVALID;
        case Kind::NORMAL:
        case Kind::STAMP:
        case Kind::DECK:
        case Kind::REPLAY:
        case Kind::ROOM_MATCH:
            return ViewerId == PlayerStaticData::UserViewerID() ? eTalkerType::OWN : eTalkerType::OTHER;
        default:
            return eTalkerType::NO_MEMBER;
    }
}
std::string ChatMessageInfo::GetCreateTimeText() const {
    return ConvertTime::DateTimeToAgoText(TimeUtil::FromUnixTime(CreateTime));
}
// MessageType stays as it was, so code that handles a DECK or REPLAY message has to check
// IsCloseContent or the pointer before it uses the attachment.
void ChatMessageInfo::CloseContent() {
    IsCloseContent = true;
    ReplayInfo = nullptr, DeckInfo = nullptr, RoomData = nullptr, GatheringTournamentRoom = nullptr;
}

ChatInfo::ChatInfo(const Json& data) : WaitInterval(data["wait_interval"].ToInt()) {
    Users users;
    for (auto const& told : data["users"].Items()) users.push_back(std::make_shared<ChatUserInfo>(told));
    for (auto const& told : data["chat_message"].Items()) try {
            // The id is noted before the message is built, so unreadable and skipped messages
            // still count in the range. If 41, 42 and 43 arrive and 43 can't be read, the range is
            // still 41 to 43.
            NewestId = told["message_id"].ToInt();
            if (!OldestId) OldestId = NewestId;
            auto const message = std::make_shared<ChatMessageInfo>(told, users);
            bool const isOwnRoom = message->RoomData && message->TalkerType() == ChatMessageInfo::eTalkerType::OWN;
            // Name() dereferences UserInfo, so a message without a known sender can't be kept. The
            // player's own room is left out too, but only while it is open: a closed one has no
            // RoomData.
            if (!message->UserInfo || isOwnRoom) continue;
            if (message->TalkerType() == ChatMessageInfo::eTalkerType::INVALID) message->IsVisibleMessage = false;
            MessageList.push_back(message);
            if (message->IsVisibleMessage) VisibleMessageList.push_back(message);
        } catch (const std::exception& fault) {
            engine::LogError(std::string("a message of the chat can't be read: ") + fault.what());
        }
    // Skipped messages are in neither list and so don't count as invisible.
    IsIncludeInvisibleMessage = MessageList.size() != VisibleMessageList.size();
    if (auto const* room = data.Find("matched_room_id"))
        GatheringMatchedRoom = quivel::GatheringMatchedRoom{room->ToText()};
}
}  // namespace quivel
