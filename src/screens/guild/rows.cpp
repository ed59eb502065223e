/*
 * Builds the table that links names of guild components and paths of templates to component types.
 * The types come from small functions declared here by macro, so classes that are local to their
 * own source files can be listed without a header.
 */
#include "screens/rows.h"

#include "screens/guild/guild_manager.h"
#include "screens/guild/ways/guild_list_plate.h"

namespace quivel {
// A new name here needs a function of that name plus "Type" in namespace quivel, or linking fails
// once the table uses it.
#define GUILD_TYPES(T)             \
    T(Guild)                       \
    T(GuildApply)                  \
    T(GuildChat)                   \
    T(GuildChatSendRoomMatchUI)    \
    T(GuildForm)                   \
    T(GuildIdSearch)               \
    T(GuildInfomation)             \
    T(GuildInputDescriptionDialog) \
    T(GuildInvite) T(GuildManageMemberDialog) T(GuildMember) T(GuildReceiveInvitation) T(GuildRequested) T(GuildSearch)
// Guild becomes the declaration of GuildType(), and GuildForm that of GuildFormType().
#define DECLARE(Name) const engine::ComponentType& Name##Type();
GUILD_TYPES(DECLARE)
#undef DECLARE
#undef GUILD_TYPES

ScreenRows GuildRows() {
    // The table stores addresses, so the functions must return references to lasting objects. The
    // paths must match those used when opening, such as "UI/Guild/ManageMember" in
    // ShowManageMemberDialog.
    return {.components = {{"GuildChatSendRoomMatchUI", &GuildChatSendRoomMatchUIType()},
                           {"GuildListPlate", &engine::TypeOf<GuildListPlate>()},
                           {"GuildManager", &engine::TypeOf<GuildManager>()}},
            .templates = {{"UI/Guild", &GuildType()},
                          {"UI/Guild/Chat", &GuildChatType()},
                          {"UI/Guild/Information", &GuildInfomationType()},
                          {"UI/Guild/Members", &GuildMemberType()},
                          {"UI/Guild/Search", &GuildSearchType()},
                          {"UI/Guild/IdSearch", &GuildIdSearchType()},
                          {"UI/Guild/Requested", &GuildRequestedType()},
                          {"UI/Guild/Apply", &GuildApplyType()},
                          {"UI/Guild/Invite", &GuildInviteType()},
                          {"UI/Guild/ReceiveInvitation", &GuildReceiveInvitationType()},
                          {"UI/Guild/Description", &GuildInputDescriptionDialogType()},
                          {"UI/Guild/ManageMember", &GuildManageMemberDialogType()},
                          {"UI/layoutParts/Guild/GuildSettingDialog", &GuildFormType()}}};
}
}  // namespace quivel
