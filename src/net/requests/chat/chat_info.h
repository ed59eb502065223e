// Users and messages of a chat. Guilds and gatherings use the same format.
#pragma once
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "game/decks/deck_data.h"
#include "game/player/battle_parameter.h"
#include "net/requests/account/user_info_base.h"

namespace quivel {
struct ReplayInfoItem;

struct ChatUserInfo : UserInfoBase {  // without country and rank
    ChatUserInfo() = default;
    explicit ChatUserInfo(const engine::Json&);
    bool IsMyself() const { return IsSelf(); }
};
using ChatUserPtr = std::shared_ptr<const ChatUserInfo>;

// The room that a gathering's server has assigned to the player.
struct GatheringMatchedRoom {
    static constexpr std::string_view NO_MATCHED_ROOM_ID = "0";
    std::string RoomId;
    bool IsMatched() const { return RoomId != NO_MATCHED_ROOM_ID; }
};

struct ChatMessageInfo {
    // clang-format off
    enum class eMessageType {
        INVALID_VALUE = -1, NORMAL, STAMP, DECK, JOIN, LEAVE, REPLAY, CHANGE_LEADER, CHANGE_SUB_LEADER, CREATE_GUILD,
        REMOVE, ROOM_MATCH, DESCRIPTION, GATHERING_CREATE, GATHERING_JOIN, GATHERING_LEAVE, GATHERING_REMOVE,
        GATHERING_BATTLE_START, GATHERING_BATTLE_END, GATHERING_TOURNAMENT_ROOM, Count
    };
    // clang-format on
    enum class eTalkerType { INVALID, NO_MEMBER, OWN, OTHER };
    struct DeckLogData {
        explicit DeckLogData(const engine::Json&);
        DeckPtr DeckData;  // always with the default sleeve and leader
        int MessageId = 0;
        bool IsAbleDeleteDeck = false;
    };
    struct RoomMatchData {
        explicit RoomMatchData(const engine::Json&);
        std::string RoomId;
        BattleParameter BattleParameterInstance;
        bool IsWatchEnabled = false;
    };
    struct GatheringTournamentRoomData {
        RoomMatchData RoomData;
        ChatUserPtr User1, User2;  // none: unknown
        bool IsMyselfMathcedRoom() const { return (User1 && User1->IsSelf()) || (User2 && User2->IsSelf()); }
    };
    using Users = std::vector<ChatUserPtr>;

    ChatMessageInfo() = default;
    ChatMessageInfo(const engine::Json&, const Users&);
    eTalkerType TalkerType() const;
    std::string GetCreateTimeText() const;  // like "5 minutes ago"
    void CloseContent();                    // the attachment was deleted
    const std::string& Name() const { return UserInfo->Name; }

    bool IsVisibleMessage = true, IsCloseContent = false;
    int ViewerId = 0, MessageId = 0, StampId = 0;
    std::int64_t CreateTime = 0;  // seconds since 1970
    ChatUserPtr UserInfo;
    eMessageType MessageType = eMessageType::NORMAL;
    std::string Message;
    std::shared_ptr<const ReplayInfoItem> ReplayInfo;
    std::shared_ptr<const DeckLogData> DeckInfo;
    std::shared_ptr<const RoomMatchData> RoomData;
    std::shared_ptr<const GatheringTournamentRoomData> GatheringTournamentRoom;
    Users WinnerList;  // winners of a gathering
};
using ChatMessagePtr = std::shared_ptr<ChatMessageInfo>;
using ChatMessages = std::vector<ChatMessagePtr>;

struct ChatInfo {
    ChatInfo() = default;
    explicit ChatInfo(const engine::Json& data);
    ChatMessages MessageList, VisibleMessageList;  // oldest first
    bool IsIncludeInvisibleMessage = false;
    int WaitInterval = 0;  // seconds until the next request; below 1: no further request
    std::optional<quivel::GatheringMatchedRoom> GatheringMatchedRoom;
    // Range of all received messages, including hidden ones. 0: there was none.
    int OldestId = 0, NewestId = 0;
};
}  // namespace quivel
