// Home's menu of private rooms: make one, or enter one by its number.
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
    void Open(MyPageMenu& home);  // its top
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

std::string RoomCampaignText();  // how long rooms still take cards that the player doesn't have; "": they don't

// Into a room, with everything that leads there. Whoever can't enter is told why, and stays where he is.
// onRefused: hears of that.
void JoinRoom(RoomConnectController::InitializeParameter,
              std::function<void(const RoomConnectController&)> onRefused = {});
// By the room's number, which is asked for. of: the official event whose room it is.
void EnterByNumber(std::shared_ptr<const ConventionInfo> of = nullptr, PositionMode as = PositionMode::VISITOR);
}  // namespace quivel::RoomMatch
