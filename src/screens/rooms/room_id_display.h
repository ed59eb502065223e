// The room's number, with buttons to copy it and to share an invitation.
#pragma once
#include "engine/ui/controls.h"

namespace quivel {
class TreasureBoxCpButton;
}
namespace quivel::RoomMatch {
class RoomBase;

class RoomIdDisplay : public engine::Component {
public:
    void Show(RoomBase&);
    void Fields(engine::Binder&) override;

private:
    void OnClickRoomIdCopy();
    void OnClickTwitterInviteButton();
    engine::Ref<RoomBase> room_;
    engine::Ref<engine::Label> m_labelRoomID;
    engine::Ref<engine::Button> _roomIdCopyButton, _inviteTwitterButton;
    engine::Ref<TreasureBoxCpButton> treasureButton_;
};
}  // namespace quivel::RoomMatch
