/*
 * Builds the table that links the chat's component names and template layouts to their C++ types.
 * Nothing is created here; ChatRows returns only names and type references.
 */
#include "screens/rows.h"

#include "screens/chat/chat.h"
#include "screens/chat/log/chat_log_ui.h"
#include "screens/chat/log/contents.h"
#include "screens/chat/send/composers.h"

namespace quivel {
ScreenRows ChatRows() {
    using engine::TypeOf;
    // Components are keyed by class name, templates by layout path. The path for ChatLogPlate must
    // stay equal to ChatLogPlate::Layout, which MakePlate uses to create rows.
    return {.components = {{"Chat", &TypeOf<Chat>()},
                           {"ChatConnectController", &TypeOf<ChatConnectController>()},
                           {"ChatLogContentInfomation", &TypeOf<ChatLogContentInfomation>()},
                           {"ChatLogContentNormalMessage", &TypeOf<ChatLogContentNormalMessage>()},
                           {"ChatLogUI", &TypeOf<ChatLogUI>()},
                           {"ChatOpenCloseAnimation", &TypeOf<ChatOpenCloseAnimation>()},
                           {"ChatSendStampUI", &TypeOf<ChatSendStampUI>()},
                           {"ChatSendTextUI", &TypeOf<ChatSendTextUI>()}},
            .templates = {{Chat::Layout, &TypeOf<Chat>()},
                          {"UI/Chat/Notice", &TypeOf<ChatLogContentInfomation>()},
                          {"UI/Chat/Plate", &TypeOf<ChatLogPlate>()},
                          {"UI/Chat/Text", &TypeOf<ChatLogContentNormalMessage>()}}};
}
}  // namespace quivel
