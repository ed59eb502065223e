// Who plays first: the owner of a room chooses, and each player reads it from his side.
#pragma once
#include "engine/ui/controls.h"
#include "net/rooms/room_player.h"

namespace quivel::RoomMatch {
class RoomBase;

class RoomFirstTurnSelect : public engine::Component {
public:
    void Initialize(RoomBase&);
    void UpdateFirstTurnSetting(FirstTurn);  // the server says so
    void RefreshEnableFirstTurnChange();     // not while anybody is ready, nor while an answer is awaited
    void Fields(engine::Binder&) override;

private:
    void OnClickFirstTurnChange();
    engine::Ref<RoomBase> _parent;
    bool _isFirstTurnResponseWait = false, _isEnableFirstTurnButton = false;
    engine::Ref<engine::Button> _firstTurnChangeButton;
    engine::Ref<engine::Label> title_, _firstTurnLabel;
};
}  // namespace quivel::RoomMatch
