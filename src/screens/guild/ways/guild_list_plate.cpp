/*
 * Fills the plate of one guild with its emblem, texts and up to two buttons, and carries out
 * joining or applying. SetGuildInfoText and SetButtons can be called again for another guild, as
 * they overwrite what was there. JoinGuild is independent of the plate: it asks the player, sends
 * the request and reports the outcome through its two callbacks.
 */
#include "screens/guild/ways/guild_list_plate.h"

#include "framework/assets/asset_paths.h"
#include "game/dialog/error_dialog.h"
#include "game/game_assets.h"
#include "game/ui/ui_manager.h"
#include "screens/people/deed.h"
#include "screens/shared/texts.h"

namespace quivel {
using Type = AssetLoadPathType;

// Names the emblem that SetGuildInfoText loads, so a change to the path there is needed here as
// well.
std::vector<std::string> GuildListPlate::FilesOf(const GuildDetailInfo& guild) {
    return {GetAssetTypePath(std::to_string(guild.GuildEmblemId), Type::Emblem_S, false)};
}
void GuildListPlate::SetGuildInfoText(const GuildDetailInfo& guild, const GuildInfo::GuildCommon& common) {
    auto const emblem = GetAssetTypePath(std::to_string(guild.GuildEmblemId), Type::Emblem_S, true);
    _textureEmblem->mainTexture = GameAssets::Load<engine::Texture>(emblem);
    // Without a texture, the emblem is made invisible instead of showing an empty area.
    _textureEmblem->alpha = _textureEmblem->mainTexture ? 1 : 0;
    _labelGuildName->ShowPlain(guild.GuildName);
    _labelMemberNum->text = Text("Guild_0005", {guild.MemberNum, common.MaxMemberNum});
    _labelActivityType->text = GuildDetailInfo::GetActivityText(guild.Activity);
    _labelJoinCondition->text = GuildDetailInfo::GetJoinConditionText(guild.JoinCondition);
    if (_labelDescription) _labelDescription->ShowPlain(guild.Description);
}
void GuildListPlate::SetButtons(const Action& right, const Action& left) {
    for (auto const& label : {_labelMemberNum, _labelJoinCondition}) {  // these texts end where the buttons begin
        auto place = label->gameObject().LocalPosition();
        // The left button takes up room of its own, so its visibility alone decides where the
        // texts end.
        place.x = left.isShown ? TEXT_END_TWO_BUTTON : TEXT_END_ONE_BUTTON;
        label->gameObject().SetLocalPosition(place);
    }
    for (auto const& [button, action] : {std::pair(_btnRight, &right), std::pair(_btnLeft, &left)}) {
        auto& object = button->gameObject();
        object.SetActive(action->isShown);
        object.GetComponentInChildren<engine::Label>(true)->text = action->text;
        // An action without run still shows its button if isShown is set, but grey, and a click
        // then does nothing, not even play the sound.
        UIManager::SetObjectToGrey(object, !action->run);
        // Set replaces the handler of the guild shown before. run is copied, since the actions are
        // only references for the length of this call.
        button->onClick.Set([run = action->run] {
            if (!run) return;
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            run();
        });
    }
}
void GuildListPlate::Fields(engine::Binder& b) {
    b("textureEmblem", _textureEmblem), b("labelGuildName", _labelGuildName), b("labelMemberNum", _labelMemberNum);
    b("labelActivityType", _labelActivityType), b("labelJoinCondition", _labelJoinCondition);
    // Some layouts have no description, so SetGuildInfoText tests this label before using it.
    b.Optional("labelDescription", _labelDescription), b("btnRight", _btnRight), b("btnLeft", _btnLeft);
}

// An invitation, or a guild that is free to join, leads to the question about joining; otherwise
// the player is asked about applying. The request is the same in both cases.
void JoinGuild(const GuildDetailInfo& guild, bool isInvite, std::function<void()> changed,
               std::function<void()> closed) {
    static constexpr Deed Join{"Guild_Find_List_0017", "Guild_Find_List_0018", "Guild_Find_List_0019", "",
                               GuildInfo::IN_ONE_ALREADY},
        Apply{"Guild_Find_List_0020", "Guild_Find_List_0021", "Guild_Find_List_0022", "", GuildInfo::IN_ONE_ALREADY};
    bool const isAtOnce = isInvite || guild.JoinCondition == GuildJoinCondition::FREE;
    auto const task = GuildJoinTask(guild.GuildId, isInvite);
    // closed waits until the player has dismissed the error, but is called directly if no dialog
    // could be created, so the caller hears of it either way.
    auto const takenIn = [closed](int code) {  // the guild to which the player has applied has accepted in the meantime
        auto* const dialog = ErrorDialog::Dialog::Create(code);
        if (dialog)
            dialog->OnClose.Add(closed);
        else
            closed();
    };
    AskAndDo(isAtOnce ? Join : Apply, {.task = task,
                                       .name = guild.GuildName,
                                       .done = std::move(changed),
                                       .noticed = std::move(closed),
                                       .notice = [task = task.get()]() -> std::string_view {
                                           // The message follows the server's answer and not
                                           // isAtOnce, so it tells what really happened: the
                                           // player is in the guild, or has only applied.
                                           bool const isIn = task->answer == GuildInfo::eGUILD_STATUS::JOINING;
                                           return isIn ? "Guild_Find_List_0025" : "Guild_Find_List_0026";
                                       },
                                       .settled = takenIn});
}
}  // namespace quivel
