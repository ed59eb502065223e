/*
 * Builds the table that connects names and template paths with the component types of the
 * gathering screens. Types declared in the included headers are taken directly with TypeOf. The
 * others live inside their source files and are reached through functions named after them, which
 * the macros below declare. A new component needs an entry in the table and, if its class isn't in
 * a header, a name in TYPES and a function that returns its type.
 */
#include "screens/rows.h"

#include "screens/gathering/bracket/tournament_controller.h"
#include "screens/gathering/joined/gathering_chat.h"
#include "screens/gathering/rule/rule_dialogs.h"
#include "screens/people/user_list_view.h"

namespace quivel {
// Each name must match a function defined in one of the source files. The compiler accepts a wrong
// name here, and the linker reports it once the table uses it.
#define TYPES(use)                                                                                                   \
    use(Gathering) use(GatheringChat) use(GatheringChatDeckList) use(GatheringChatInterruptOrLeave)                  \
        use(GatheringChatSendRoomMatchUI) use(GatheringCreateDialog) use(GatheringFriendPlate) use(GatheringIDInput) \
            use(GatheringInvite) use(GatheringJoiningInfo) use(GatheringKickConfirm) use(GatheringMemberList)        \
                use(GatheringMemberPlate) use(GatheringRanking) use(GatheringRankingPlate)                           \
                    use(GatheringReceiveInviteList) use(GatheringSetting) use(GatheringStartTime)                    \
                        use(GatheringTournament)
// Adds "Type" to the name: GatheringInvite becomes the declaration of GatheringInviteType().
#define DECLARE(name) const engine::ComponentType& name##Type();
TYPES(DECLARE)

ScreenRows GatheringRows() {
    using engine::TypeOf;
    // Components are listed by name, templates by path. The paths are repeated as strings where
    // dialogs are created, such as "UI/Gathering/Kick" in the member list, so both places must
    // change together. The table stores addresses of the returned references, so the types must
    // outlive it.
    return {.components = {{"GatheringChatAutoJoinRoomMatch", &TypeOf<GatheringChatAutoJoinRoomMatch>()},
                           {"GatheringChatDeckList", &GatheringChatDeckListType()},
                           {"GatheringChatInterruptOrLeave", &GatheringChatInterruptOrLeaveType()},
                           {"GatheringChatSendRoomMatchUI", &GatheringChatSendRoomMatchUIType()},
                           {"GatheringFriendInviteListPlate", &GatheringFriendPlateType()},
                           {"GatheringJoining", &TypeOf<GatheringJoining>()},
                           {"GatheringMemberPlate", &GatheringMemberPlateType()},
                           {"GatheringRankingPlate", &GatheringRankingPlateType()},
                           {"GatheringRuleView", &TypeOf<GatheringRuleView>()},
                           {"TournamentCell", &TypeOf<TournamentCell>()},
                           {"TournamentDrag", &TypeOf<TournamentDrag>()}},
            .templates = {{"UI/Gathering", &GatheringType()},
                          {"UI/Gathering/Bracket", &TypeOf<TournamentController>()},
                          {"UI/Gathering/Chat", &GatheringChatType()},
                          {"UI/Gathering/Create", &GatheringCreateDialogType()},
                          {"UI/Gathering/Friends", &TypeOf<UserListView>()},
                          {"UI/Gathering/IdInput", &GatheringIDInputType()},
                          {"UI/Gathering/Information", &GatheringJoiningInfoType()},
                          {"UI/Gathering/Invitations", &GatheringReceiveInviteListType()},
                          {"UI/Gathering/Invite", &GatheringInviteType()},
                          {"UI/Gathering/Kick", &GatheringKickConfirmType()},
                          {"UI/Gathering/Members", &GatheringMemberListType()},
                          {"UI/Gathering/Ranking", &GatheringRankingType()},
                          {"UI/Gathering/Rule", &TypeOf<GatheringRuleView>()},
                          {"UI/Gathering/Settings", &GatheringSettingType()},
                          {"UI/Gathering/StartTime", &GatheringStartTimeType()},
                          {"UI/Gathering/Tournament", &GatheringTournamentType()}}};
}
}  // namespace quivel
