// Who plays first. The owner of the room chooses, and both players see it from their own side.
#pragma once
#include "engine/ui/controls.h"
#include "net/rooms/room_player.h"

namespace quivel::RoomMatch {
class RoomBase;

class RoomFirstTurnSelect : public engine::Component {
public:
    void Initialize(RoomBase&);
    void UpdateFirstTurnSetting(FirstTurn);  // the value from the server
    void RefreshEnableFirstTurnChange();     // disabled while a player is ready or a request is under way
    void Fields(engine::Binder&) override;

private:
    void OnClickFirstTurnChange();
    engine::Ref<RoomBase> _parent;
    bool _isFirstTurnResponseWait = false, _isEnableFirstTurnButton = false;
    engine::Ref<engine::Button> _firstTurnChangeButton;
    engine::Ref<engine::Label> title_, _firstTurnLabel;
};
}  // namespace quivel::RoomMatch
