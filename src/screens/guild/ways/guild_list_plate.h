// Other guilds as whoever looks for one sees them, and the way into one.
#pragma once
#include <functional>

#include "engine/ui/controls.h"
#include "net/requests/guild/guild_tasks.h"

namespace quivel {
class GuildListPlate : public engine::Component {
public:
    struct Action {
        std::string text;
        std::function<void()> run;  // none: it can't be pressed
        bool isShown = true;
    };
    static constexpr float TEXT_END_ONE_BUTTON = 272, TEXT_END_TWO_BUTTON = 156;
    static std::vector<std::string> FilesOf(const GuildDetailInfo&);
    void SetGuildInfoText(const GuildDetailInfo&, const GuildInfo::GuildCommon&);
    void SetButtons(const Action& right, const Action& left = {.text = {}, .run = {}, .isShown = false});
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Picture> _textureEmblem;
    engine::Ref<engine::Label> _labelGuildName, _labelMemberNum, _labelActivityType, _labelJoinCondition,
        _labelDescription;
    engine::Ref<engine::Button> _btnRight, _btnLeft;
};

// Asks the player, then the guild. changed: what he saw of it may be no longer so; closed: he has read what came of it.
void JoinGuild(const GuildDetailInfo&, bool isInvite, std::function<void()> changed, std::function<void()> closed);
}  // namespace quivel
