// Requests of gatherings. Ids of gatherings are texts of six digits, invitations have numbers.
#pragma once
#include <map>

#include "game/decks/deck_groups.h"
#include "net/requests/gathering/gathering_info.h"
#include "net/requests/gathering/tournament_data.h"
#include "net/requests/request.h"
#include "net/requests/rooms/room_tasks.h"

namespace quivel {
// ---- creating and joining
struct GatheringCreateParam {  // the rule decides whether it is a tournament
    // Its type also selects the fields that Write sends: battle_hours and is_deck_entry for free
    // battles, is_reset for tournaments.
    GatheringRule rule;
    // Their ids are sent as deck_no, so they must be numbered beforehand, as GatheringEntrySetting
    // does.
    std::vector<DeckPtr> decks;  // decks that the owner registers
    void Write(NetworkTask&) const;
};
// There is no reader, so the new gathering's data has to be fetched separately, for example with
// GatheringGetSelfInfoTask.
inline constexpr Request<void(GatheringCreateParam)> GatheringCreateTask{ApiType::GatheringCreate, {""}};

// Readers take the JSON first and then the request's arguments, whether they use them or not. They
// must be declared before the constant that refers to them.
GatheringPtr ReadGathering(const engine::Json&, const std::string&);
inline constexpr Request<GatheringPtr(std::string)> GatheringGetInfoTask{
    ApiType::GatheringGetInfo, {"gathering_id"}, ReadGathering};

struct GatheringEntryParam {
    std::string id;
    // An absent list and an empty one are written differently, so one can't replace the other.
    std::optional<std::vector<DeckPtr>> decks;  // none: the gathering needs no decks
    void Write(NetworkTask&) const;
};
void ReadGatheringEntry(const engine::Json&, const GatheringEntryParam&);
inline constexpr Request<void(GatheringEntryParam)> GatheringEntryTask{
    ApiType::GatheringEntry, {""}, ReadGatheringEntry};

// ---- the player's gathering
struct GatheringSelf {
    // Not null by default or after reading, so IsIn can be asked without a check.
    GatheringPtr Info = std::make_shared<const GatheringInfo>();
    bool HasInvite = false;
    // After reading it has as many empty decks as the rule demands, and without a gathering it has
    // none.
    GatheringEntrySetting EntrySetting;
    // This and HashTags stay empty if the player is in no gathering.
    std::vector<int> ChatStampList;
    std::string HashTags;
};
GatheringSelf ReadGatheringSelf(const engine::Json&);
// Both requests share one reader, which returns a wholly new value. Replacing an old GatheringSelf
// with it also drops the decks that were put into its EntrySetting.
inline constexpr Request<GatheringSelf()> GatheringGetSelfInfoTask{ApiType::GatheringSelfInfo, {}, ReadGatheringSelf},
    GatheringRefreshTask{ApiType::GatheringInfoDependJoin, {}, ReadGatheringSelf};  // used while in the gathering
inline constexpr Request<void()> GatheringLeaveTask{ApiType::GatheringLeave},
    GatheringInterruptTask{ApiType::GatheringInterrupt};  // the owner ends it
inline constexpr Request<void(std::string)> GatheringUpdateDescriptionTask{ApiType::GatheringUpdateDescription,
                                                                           {"description"}};
// The viewer id goes out as text here, although the readers handle it as a number.
inline constexpr Request<void(std::string, int)> GatheringKickTask{ApiType::GatheringKick,
                                                                   {"target_viewer_id", "is_restrict"}};

struct GatheringRankingUserInfo {
    GatheringUserInfo User;
    // Order comes from the key rank and WinCount from score.
    int Order = 0, WinCount = 0;
};
std::vector<GatheringRankingUserInfo> ReadGatheringRanking(const engine::Json&);
inline constexpr Request<std::vector<GatheringRankingUserInfo>()> GatheringRankingTask{
    ApiType::GatheringRanking, {}, ReadGatheringRanking};
// The result is null if there is no data, no bracket, or a bracket whose matches don't fit
// together, so it has to be checked before use.
inline constexpr Request<TournamentPtr()> GatheringTournamentInfoTask{
    ApiType::GatheringTournamentInfo, {}, ReadTournament};

// ---- sent invitations
inline constexpr Request<void(std::string)> GatheringInviteTask{ApiType::GatheringInvite, {"target_viewer_id"}},
    GatheringInviteCancelTask{ApiType::GatheringInviteCancel, {"invite_id"}},
    GatheringInviteRejectTask{ApiType::GatheringInviteReject, {"invite_id"}};
struct GatheringFriend {
    GatheringUserInfo User;
    bool IsJoinGathering = false, IsInvited = false;
};
std::vector<GatheringFriend> ReadGatheringFriends(const engine::Json&);
inline constexpr Request<std::vector<GatheringFriend>()> GatheringFriendListTask{
    ApiType::GatheringFriendList, {}, ReadGatheringFriends};
struct GatheringInvited {
    // A number here, while GatheringInviteCancelTask takes the invite_id as text, so it must be
    // converted.
    int InviteId = 0;
    GatheringUserInfo User;
};
std::vector<GatheringInvited> ReadGatheringInvited(const engine::Json&, const int&, const int&);
inline constexpr Request<std::vector<GatheringInvited>(int, int)> GatheringInviteUserListTask{
    ApiType::GatheringInviteUserList, {"page", "oldest_time"}, ReadGatheringInvited};  // the arguments are always 0, 0

// ---- received invitations
struct GatheringReceivedInvite {
    // Identifies the invitation, which GatheringInviteRejectTask wants as text. Entering goes by
    // GatheringId instead.
    int InviteId = 0;
    std::string GatheringId;
    GatheringUserInfo Owner;
};
// Also updates IsInviteGathering, so fetching the list is enough to refresh that flag.
std::vector<GatheringReceivedInvite> ReadGatheringInvites(const engine::Json&);
inline constexpr Request<std::vector<GatheringReceivedInvite>()> GatheringGetReceiveInviteTask{
    ApiType::GatheringGetReceiveInvite, {}, ReadGatheringInvites};

// ---- decks: which ones can be used, and changes of registered ones
struct GatheringDecks {
    // The format of deck_list; the trial and sample groups can have a different one.
    Format DeckFormat = Format::Rotation;
    DeckGroupListData Groups;
};
// Gives custom, trial and default decks and, if told, Crossover samples, whereas ReadEnteredDecks
// gives the deck_list group alone. Both first pass on the cards under maintenance if the answer
// has them.
GatheringDecks ReadGatheringDecks(const engine::Json&);
GatheringDecks ReadEnteredDecks(const engine::Json&);
inline constexpr Request<GatheringDecks()> GatheringDeckListTask{ApiType::GatheringDeckList, {}, ReadGatheringDecks},
    GatheringConfirmDeckListTask{ApiType::GatheringConfirmDeckList, {}, ReadEnteredDecks};
// In this and the following requests deck_no is the deck's id, which counts from 1 in
// GatheringEntrySetting.
inline constexpr Request<void(int, std::string)> GatheringUpdateDeckName{ApiType::GatheringUpdateDeckName,
                                                                         {"deck_no", "deck_name"}};
// Sleeve ids need 64 bits, while skin ids are ints.
inline constexpr Request<void(int, std::int64_t)> GatheringUpdateDeckSleeve{ApiType::GatheringUpdateDeckSleeve,
                                                                            {"deck_no", "sleeve_id"}};
inline constexpr Request<void(int, int)> GatheringUpdateDeckLeaderSkin{ApiType::GatheringUpdateDeckLeaderSkin,
                                                                       {"deck_no", "leader_skin_id"}};
int ReadGatheringRandomSkin(const engine::Json&, const int&, const std::vector<int>&);
// The list has the candidates, and the result is the leader_skin_id of the deck in the answer.
inline constexpr Request<int(int, std::vector<int>)> GatheringUpdateDeckRandomLeaderSkinTask{
    // returns the random skin
    ApiType::GatheringUpdateDeckRandomLeaderSkin,
    {"deck_no", "leader_skin_id_list"},
    ReadGatheringRandomSkin};

// ---- rooms: the requests of room_tasks.h with other paths, and two requests that let the server find a room
struct GatheringAutoJoinTaskInfo {
    bool IsOwner = false;      // the player must open the room
    // True if the reason is 12, unless the player is an owner for whom the reason doesn't count.
    // Entered is empty then.
    bool NeedsRetry = false;   // there is no room yet
    // Stays false if the answer has no is_owner, even with an opponent in it.
    bool IsEntryRoom = false;  // the opponent is already there
    // Read only if the answer has both is_owner and room_id; otherwise it is a default value.
    RoomMade Room;
    // Also set for a positive reason other than 12 without any opponent, so a value alone doesn't
    // prove that somebody is there.
    std::optional<RoomEntered> Entered;  // the opponent
};
// The two readers differ for an owner whose opponent is there: this one ignores result_reason,
// while ReadTournamentRoom takes it into account and may ask for a retry.
GatheringAutoJoinTaskInfo ReadVacancyRoom(const engine::Json&);
GatheringAutoJoinTaskInfo ReadTournamentRoom(const engine::Json&);
inline constexpr Request<GatheringAutoJoinTaskInfo()> GatheringRoomEnterVacancyRoomTask{
    ApiType::GatheringRoomEnterVacancyRoom, {}, ReadVacancyRoom},
    GatheringRoomEnterTournamentRoomTask{ApiType::GatheringRoomEnterRoomForTournament, {}, ReadTournamentRoom};
// Forwards to ReadMadeRoom, which also reads the room in the two answers above.
RoomMade ReadGatheringRoomMade(const engine::Json&);
inline constexpr Request<RoomMade()> GatheringRoomCreateRoomTask{
    ApiType::GatheringRoomCreateRoom, {}, ReadGatheringRoomMade};
inline constexpr Request<void(std::vector<int>)> GatheringRoomDeckEntryTask{ApiType::GatheringRoomDeckEntry,
                                                                            {"deck_no_list"}};
}  // namespace quivel
