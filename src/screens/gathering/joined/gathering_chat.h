// The chat of a gathering, and at its foot what can be done there now: before the battles, during them, and afterwards.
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

// One of the buttons at its foot.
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

// Into a room of the gathering, with everything that leads there. Whoever can't enter goes on talking.
void JoinGatheringRoom(RoomMatch::RoomConnectController::InitializeParameter, engine::Ref<ChatConnectController> = {});

// The server finds him a room, or the one of his match.
class GatheringChatAutoJoinRoomMatch : public GatheringChatAction {
public:
    static constexpr int RETRY_COUNT_MAX = 5;
    void SetViewTournamentRoomMatch(const std::optional<GatheringMatchedRoom>&);  // grey while he has no opponent
    void EnterAutoJoinRoomMatch();

private:
    std::string_view TextId() const override {
        return Info().Rule.IsTournament() ? "Gathering_Chat_0022" : "Gathering_Chat_0002";
    }
    void OnClick() override { EnterAutoJoinRoomMatch(); }
    bool isMatched_ = false;
};
}  // namespace quivel
