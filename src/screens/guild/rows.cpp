#include "screens/rows.h"

#include "screens/guild/guild_manager.h"

namespace quivel {
const engine::ComponentType& GuildChatType();
const engine::ComponentType& GuildSearchType();
const engine::ComponentType& GuildType();

ScreenRows GuildRows() {
    return {
        .components = {{"GuildManager", &engine::TypeOf<GuildManager>()}},
        .templates = {
            {"UI/Guild", &GuildType()}, {"UI/Guild/Chat", &GuildChatType()}, {"UI/Guild/Search", &GuildSearchType()}}};
}
}  // namespace quivel
