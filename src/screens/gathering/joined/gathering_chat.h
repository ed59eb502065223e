// The chat of a gathering. Its buttons depend on whether the battles haven't begun yet, are running, or are over.
#pragma once
#include "net/rooms/room_connect_controller.h"
#include "screens/chat/chat.h"
#include "screens/gathering/gathering_screen.h"

namespace quivel {
class GatheringChatAutoJoinRoomMatch;

class GatheringChat : public GatheringCategoryBase {
public:
    void OpenCategory(Opened) override;
    void CloseCategory() override { chat_->ReadyClose(); }
    const GatheringPtr& Info() const { return info_; }
    void Fields(engine::Binder&) override;

private:
    void ShowActions();
    void OnAddNewChatMessage(const ChatInfo&);
    engine::Ref<Chat> chat_;
    engine::Ref<engine::GameObject> enteredDecks_, openRoom_, deck_, replay_, decks_, end_;
    engine::Ref<GatheringChatAutoJoinRoomMatch> match_;
    GatheringPtr info_;
};

// A button below the chat.
class GatheringChatAction : public engine::Component, public IChatActionUI {
public:
    void Init(const ChatSettingsPtr&, ChatConnectController&, ChatLogUI&, std::function<void()>) final;

protected:
    virtual std::string_view TextId() const = 0;
    virtual void OnClick() = 0;
    virtual void OnInit(engine::Button&) {}
    const GatheringInfo& Info() const { return *gameObject().GetComponentInParent<GatheringChat>()->Info(); }
    engine::Ref<ChatConnectController> connection_;
};

// Enters a room of the gathering. If that fails, the player stays in the chat.
void JoinGatheringRoom(RoomMatch::RoomConnectController::InitializeParameter, engine::Ref<ChatConnectController> = {});

// Lets the server find a room, or the room of the player's match.
class GatheringChatAutoJoinRoomMatch : public GatheringChatAction {
public:
    static constexpr int RETRY_COUNT_MAX = 5;
    void SetViewTournamentRoomMatch(const std::optional<GatheringMatchedRoom>&);  // grey without an opponent
    void EnterAutoJoinRoomMatch();

private:
    std::string_view TextId() const override {
        return Info().Rule.IsTournament() ? "Gathering_Chat_0022" : "Gathering_Chat_0002";
    }
    void OnClick() override { EnterAutoJoinRoomMatch(); }
    bool isMatched_ = false;
};
}  // namespace quivel
