#include "screens/chat/send/replays.h"

#include "game/ui/ui_host.h"
#include "net/requests/replay/replay_tasks.h"
#include "screens/chat/chat_connect_controller.h"
#include "screens/replay/replay_dialog.h"
#include "screens/shared/texts.h"

namespace quivel {
void ChatSendReplayUI::Init(const ChatSettingsPtr& settings, ChatConnectController& controller, ChatLogUI&,
                            std::function<void()> sent) {
    engine::Ref<ChatConnectController> const connection(controller);
    auto const post = [settings, connection, sent = std::move(sent)](std::int64_t battleId) {
        auto const path = settings->ApiSettings.ApiChatAddReplay;
        if (connection) connection->StartConnectCommon(ChatAddReplayTask.At(path, battleId), sent);
    };
    auto const confirm = [post](const ReplayInfoItem& replay) {
        ConfirmReplay(Text("Guild_Chat_0003"), Text("Guild_Chat_0026"), replay,
                      [post, id = replay.BattleId] { post(id); });
    };
    gameObject().GetComponent<engine::Button>()->onClick.Set([connection, confirm] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        connection->StartConnectCommon(ReplayInfoTask(), [confirm] {
            ChooseReplay(Text("OtherTop_0033"), Text("Guild_Chat_0026"), Data::ReplayInfo->Items, confirm);
        });
    });
}
}  // namespace quivel
