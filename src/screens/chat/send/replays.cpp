/*
 * Posts a replay to a chat in two requests. A click first fetches the player's replays and opens a
 * chooser when they have arrived; the chosen one is then sent by its battle id, and the caller's
 * callback is passed along with that request.
 */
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
    auto const post = [settings, connection, sent = std::move(sent)](const ReplayInfoItem& replay) {
        auto const path = settings->ApiSettings.ApiChatAddReplay;
        // The chooser can stay open for long, so the connection is tested again before posting.
        if (connection) connection->StartConnectCommon(ChatAddReplayTask.At(path, replay.BattleId), sent);
    };
    gameObject().GetComponent<engine::Button>()->onClick.Set([connection, post] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        connection->StartConnectCommon(ReplayInfoTask(), [post] {
            // The items are read from the shared Data::ReplayInfo inside the callback, once the
            // request is done.
            ChooseReplay(Data::ReplayInfo->Items, Text("Guild_Chat_0003"), Text("Guild_Chat_0026"), post);
        });
    });
}
}  // namespace quivel
