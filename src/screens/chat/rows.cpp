#include "screens/rows.h"

#include "screens/chat/chat.h"
#include "screens/chat/log/chat_log_ui.h"
#include "screens/chat/log/contents.h"
#include "screens/chat/send/composers.h"
#include "screens/chat/send/decks.h"
#include "screens/chat/send/replays.h"

namespace quivel {
ScreenRows ChatRows() {
    using engine::TypeOf;
    return {.components = {{"Chat", &TypeOf<Chat>()},
                           {"ChatConnectController", &TypeOf<ChatConnectController>()},
                           {"ChatLogContentInfomation", &TypeOf<ChatLogContentInfomation>()},
                           {"ChatLogContentNormalMessage", &TypeOf<ChatLogContentNormalMessage>()},
                           {"ChatLogContentDeck", &TypeOf<ChatLogContentDeck>()},
                           {"ChatLogContentInfoGatheringTournamentRoom",
                            &TypeOf<ChatLogContentInfoGatheringTournamentRoom>()},
                           {"ChatLogContentInfomationUserTable", &TypeOf<ChatLogContentInfomationUserTable>()},
                           {"ChatLogContentReplay", &TypeOf<ChatLogContentReplay>()},
                           {"ChatLogContentRoom", &TypeOf<ChatLogContentRoom>()},
                           {"ChatLogContentStamp", &TypeOf<ChatLogContentStamp>()},
                           {"ChatLogUI", &TypeOf<ChatLogUI>()},
                           {"ChatOpenCloseAnimation", &TypeOf<ChatOpenCloseAnimation>()},
                           {"ChatSendDeckUI", &TypeOf<ChatSendDeckUI>()},
                           {"ChatSendReplayUI", &TypeOf<ChatSendReplayUI>()},
                           {"ChatSendStampUI", &TypeOf<ChatSendStampUI>()},
                           {"ChatSendTextUI", &TypeOf<ChatSendTextUI>()},
                           {"ChatShareDeckUI", &TypeOf<ChatShareDeckUI>()}},
            .templates = {{"UI/Chat/Deck", &TypeOf<ChatLogContentDeck>()},
                          {"UI/Chat/MatchRoom", &TypeOf<ChatLogContentInfoGatheringTournamentRoom>()},
                          {"UI/Chat/Notice", &TypeOf<ChatLogContentInfomation>()},
                          {"UI/Chat/Plate", &TypeOf<ChatLogPlate>()},
                          {"UI/Chat/Replay", &TypeOf<ChatLogContentReplay>()},
                          {"UI/Chat/Room", &TypeOf<ChatLogContentRoom>()},
                          {"UI/Chat/Stamp", &TypeOf<ChatLogContentStamp>()},
                          {"UI/Chat/Text", &TypeOf<ChatLogContentNormalMessage>()},
                          {"UI/Chat/Winners", &TypeOf<ChatLogContentInfomationUserTable>()}}};
}
}  // namespace quivel
