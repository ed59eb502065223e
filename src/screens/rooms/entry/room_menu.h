// Home's menu of private rooms: create one, or join one by its number.
#pragma once
#include "engine/ui/controls.h"
#include "net/rooms/room_connect_controller.h"
#include "screens/home/tabs/card_panel.h"

namespace quivel {
class MyPageMenu;
}
namespace quivel::RoomMatch {
class RoomMenu : public engine::Component {  // in the battle tab
public:
    void Open(MyPageMenu& home);  // opens the top of the menu
    void Fields(engine::Binder&) override;

private:
    void OnPushRoomCreateButton();
    void OnPushRoomJoinButton();
    void ShowSubMenu(engine::GameObject&);
    void OpenRules(bool is2pick);
    struct Entry {
        engine::Ref<engine::Button> button;
        engine::Ref<CardPanelMaintenancePlate> plate;
        void Set(std::initializer_list<int> maintenance, std::function<void()> onClick);
    };
    Entry create_, join_, watch_, normal_, twoPick_, number_, invitations_;
    engine::Ref<engine::GameObject> _roomActionRoot, _roomCreateTypeRoot, _roomInviteMenuRoot;
    engine::Ref<engine::Label> _roomCampaignEndTime;
    engine::Ref<MyPageMenu> home_;
};

std::string RoomCampaignText();  // remaining time in which rooms allow cards that players don't own; or ""

// Joins a room and opens its screen. If that fails, the player sees the reason and stays on the current screen.
// onRefused: called after a failure.
void JoinRoom(RoomConnectController::InitializeParameter,
              std::function<void(const RoomConnectController&)> onRefused = {});
// Asks for a room's number and joins it. of: the official event to which the room belongs.
void EnterByNumber(std::shared_ptr<const ConventionInfo> of = nullptr, PositionMode as = PositionMode::VISITOR);
}  // namespace quivel::RoomMatch
