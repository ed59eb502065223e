// The chat of a guild, and the rooms that members open for each other.
#include "game/dialog/error_dialog.h"
#include "game/ui/ui_host.h"
#include "net/requests/data.h"
#include "screens/chat/chat.h"
#include "screens/guild/guild_manager.h"
#include "screens/rooms/entry/room_menu.h"
#include "screens/rooms/entry/rule_dialog.h"

namespace quivel {
using RoomMatch::PositionMode;
using Prefs = PlayerPrefsWrapper;

// Connects the general chat to a guild and lets members enter or open rooms from it. GuildChat
// gives Chat its settings and the guild's stamps, and JoinAs makes the two callbacks that enter a
// room by its id, as visitor or as watcher. GuildChatSendRoomMatchUI takes the other direction: it
// checks for maintenance, asks for the rules and joins as owner, with the room marked for posting
// in the guild chat.
static std::function<void(const std::string&)> JoinAs(PositionMode position) {
    return [position](const std::string& roomId) {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        RoomMatch::JoinRoom({.PositionModeType = position,
                             .BattleParameterInstance = RoomMatch::RoomRuleSetting().BattleParameterInstance,
                             .RoomId = roomId});
    };
}

class GuildChatSendRoomMatchUI : public engine::Component, public IChatActionUI {
public:
    void Init(const ChatSettingsPtr&, ChatConnectController&, ChatLogUI&, std::function<void()>) override {
        // Needs a Button on the same object. Open is static, so the handler keeps no pointer to
        // this component.
        gameObject().GetComponent<engine::Button>()->onClick.Set(Open);
    }

private:
    static void Open() {
        using enum NetworkDefine::MAINTENANCE_TYPE;
        UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
        bool const isBuiltClosed = Data::IsMaintenance(ROOM_BATTLE_MAINTENANCE),
                   isDraftClosed = Data::IsMaintenance(ROOM_TWOPICK_MAINTENANCE);
        // Two separate closures count as a full one, because the rule dialog would have no kind of
        // room left to offer.
        if (Data::IsMaintenance(ROOM_ALL_MAINTENANCE) || (isBuiltClosed && isDraftClosed)) {
            ErrorDialog::Dialog::Create(ROOM_ALL_MAINTENANCE);
            return;
        }
        bool const wasDraft = Prefs::GetValue(Prefs::LAST_ROOM_MATCH_BASE_RULE) == 1;
        RoomMatch::RoomRuleSelect::Open(
            isBuiltClosed || (!isDraftClosed && wasDraft), true, [](const RoomMatch::RoomRuleSetting& setting) {
                RoomMatch::JoinRoom({.PositionModeType = PositionMode::OWNER,
                                     .BattleParameterInstance = setting.BattleParameterInstance,
                                     .IsPermitFriendWatch = setting.EnableFriendWatch,
                                     .IsPermitGuildWatch = setting.EnableGuildWatch,
                                     .IsGuildChatPost = true});
            });
    }
};

class GuildChat : public GuildCategoryBase {
public:
    void OpenCategory(Opened opened) override {
        // Shared and const, so the settings can outlive this call but can't be changed through
        // this pointer.
        auto const settings = std::make_shared<const IChatSettings>(
            IChatSettings{.PlayerPrefsKeyLatestReadChatMessageId = Prefs::READ_LATEST_GUILD_CHAT_MESSAGE_ID,
                          .ApiSettings = GuildChatApiSettings,
                          .ReplayBackScene = ViewScene::Guild,
                          .OnClickBtnJoinRoomVisitor = JoinAs(PositionMode::VISITOR),
                          .OnClickBtnJoinRoomWatcher = JoinAs(PositionMode::WATCHER)});
        // The stamps come from the manager's current guild, so that must be set before this
        // category opens.
        chat_->Init(settings, Manager().GuildInfo()->StampList, std::move(opened));
    }
    void CloseCategory() override { chat_->ReadyClose(); }
    void Fields(engine::Binder& b) override { b("chat", chat_); }

private:
    engine::Ref<Chat> chat_;
};
const engine::ComponentType& GuildChatType() { return engine::TypeOf<GuildChat>(); }
const engine::ComponentType& GuildChatSendRoomMatchUIType() { return engine::TypeOf<GuildChatSendRoomMatchUI>(); }
}  // namespace quivel
