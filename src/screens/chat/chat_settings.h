// What a chat is told by whoever opens it. A chat knows neither guilds nor gatherings.
#pragma once
#include <functional>
#include <memory>

#include "engine/core/ref.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/ui/view_scene.h"
#include "net/requests/chat/chat_tasks.h"

namespace engine {
class GameObject;
}

namespace quivel {
class ChatConnectController;
class ChatLogUI;

struct IChatSettings {
    PlayerPrefsWrapper::IntEntry PlayerPrefsKeyLatestReadChatMessageId;  // the last message that he has seen
    IChatApiSettings ApiSettings;
    ViewScene ReplayBackScene;  // after a battle that was watched from here
    ChangeViewSceneParam ReplayBackSceneParam{};
    std::function<void(engine::GameObject& joinButton)> OnSetChatLogRoomInfoViewJoinButton;  // may hide it; may be none
    std::function<void(const std::string&roomId)> OnClickBtnJoinRoomVisitor, OnClickBtnJoinRoomWatcher;

    // ---- only of gatherings
    std::string_view battleEndTextId = "";  // above the winners
    std::function<void()> joinOwnMatch;     // into the room of his match
};
using ChatSettingsPtr = std::shared_ptr<const IChatSettings>;

// More that can be done beside a chat's input: a component on one of its buttons, in the chat's layout.
class IChatActionUI {
public:
    virtual ~IChatActionUI() = default;
    virtual void Init(const ChatSettingsPtr&, ChatConnectController&, ChatLogUI&,
                      std::function<void()> addNewChatLogAfterSendChat) = 0;
};

// What the plates of a log share.
struct PartsForPlate {
    ChatSettingsPtr settings;
    engine::Ref<ChatConnectController> connection;
    std::function<void(const ChatMessageInfo::DeckLogData&)> showDeck;
};
}  // namespace quivel
