// The settings of a chat. They are all that a chat knows about its guild or gathering.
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
    PlayerPrefsWrapper::IntEntry PlayerPrefsKeyLatestReadChatMessageId;  // the last message that was read
    IChatApiSettings ApiSettings;
    ViewScene ReplayBackScene;  // the screen to return to after a replay
    ChangeViewSceneParam ReplayBackSceneParam{};
    std::function<void(engine::GameObject& joinButton)> OnSetChatLogRoomInfoViewJoinButton;  // may hide the button
    std::function<void(const std::string&roomId)> OnClickBtnJoinRoomVisitor, OnClickBtnJoinRoomWatcher;

    // ---- for gatherings only
    std::string_view battleEndTextId = "";  // title above the winners
    std::function<void()> joinOwnMatch;     // opens the room of the player's match
};
using ChatSettingsPtr = std::shared_ptr<const IChatSettings>;

// A further action beside a chat's input: a component on a button in the chat's layout.
class IChatActionUI {
public:
    virtual ~IChatActionUI() = default;
    virtual void Init(const ChatSettingsPtr&, ChatConnectController&, ChatLogUI&,
                      std::function<void()> addNewChatLogAfterSendChat) = 0;
};

// Shared by all plates of a log.
struct PartsForPlate {
    ChatSettingsPtr settings;
    engine::Ref<ChatConnectController> connection;
    std::function<void(const ChatMessageInfo::DeckLogData&)> showDeck;
};
}  // namespace quivel
