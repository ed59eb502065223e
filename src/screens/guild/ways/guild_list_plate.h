// Shows guilds to players who are looking for one, and lets them join.
#pragma once
#include <functional>

#include "engine/ui/controls.h"
#include "net/requests/guild/guild_tasks.h"

namespace quivel {
class GuildListPlate : public engine::Component {
public:
    struct Action {
        std::string text;
        std::function<void()> run;  // if empty, the button is disabled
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

// Asks for confirmation, then sends the request. changed: called if the displayed data may be outdated. closed: called
// when the player has closed the result.
void JoinGuild(const GuildDetailInfo&, bool isInvite, std::function<void()> changed, std::function<void()> closed);
}  // namespace quivel
