// What a chat's server tells: people and messages of every kind. Guilds and gatherings talk in the same words.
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

struct ChatUserInfo : UserInfoBase {  // country and rank aren't told
    ChatUserInfo() = default;
    explicit ChatUserInfo(const engine::Json&);
    bool IsMyself() const { return IsSelf(); }
};
using ChatUserPtr = std::shared_ptr<const ChatUserInfo>;

// Where a gathering's server has placed the player.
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
        DeckPtr DeckData;  // with a plain sleeve and leader, whatever its owner uses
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
        ChatUserPtr User1, User2;  // none: the server didn't say who that is
        bool IsMyselfMathcedRoom() const { return (User1 && User1->IsSelf()) || (User2 && User2->IsSelf()); }
    };
    using Users = std::vector<ChatUserPtr>;

    ChatMessageInfo() = default;
    ChatMessageInfo(const engine::Json&, const Users&);
    eTalkerType TalkerType() const;
    std::string GetCreateTimeText() const;  // how long ago
    void CloseContent();                    // what came with it has been withdrawn
    const std::string& Name() const { return UserInfo->Name; }

    bool IsVisibleMessage = true, IsCloseContent = false;
    int ViewerId = 0, MessageId = 0, StampId = 0;
    std::int64_t CreateTime = 0;  // in seconds since 1970
    ChatUserPtr UserInfo;
    eMessageType MessageType = eMessageType::NORMAL;
    std::string Message;
    std::shared_ptr<const ReplayInfoItem> ReplayInfo;
    std::shared_ptr<const DeckLogData> DeckInfo;
    std::shared_ptr<const RoomMatchData> RoomData;
    std::shared_ptr<const GatheringTournamentRoomData> GatheringTournamentRoom;
    Users WinnerList;  // of a gathering
};
using ChatMessagePtr = std::shared_ptr<ChatMessageInfo>;
using ChatMessages = std::vector<ChatMessagePtr>;

struct ChatInfo {
    ChatInfo() = default;
    explicit ChatInfo(const engine::Json& data);
    ChatMessages MessageList, VisibleMessageList;  // oldest first
    bool IsIncludeInvisibleMessage = false;
    int WaitInterval = 0;  // seconds until the next question; below 1: none
    std::optional<quivel::GatheringMatchedRoom> GatheringMatchedRoom;
    // Of all that was sent, with those that nobody is shown. 0: there was nothing
    int OldestId = 0, NewestId = 0;
};
}  // namespace quivel
