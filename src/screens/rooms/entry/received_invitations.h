// Invitations to friends' rooms. Home shows a mark, lists them, and lets the player join.
#pragma once
#include "engine/ui/widget.h"

namespace quivel::RoomMatch {
// Visible while there is an invitation. It also checks for new ones, because it stands in the menu of rooms, where
// players may wait.
class RoomInviteMark : public engine::Component {
public:
    void Update() override;
    void Fields(engine::Binder& b) override { b("mark", mark_); }

private:
    engine::Ref<engine::Widget> mark_;
    double nextRequestAt_ = 0;
};

struct RoomInviteReceiveDialog {
    static bool IsInvited();
    static void Open(std::function<void()> onNoneLeft);  // onNoneLeft: called if there are no invitations any more
};
}  // namespace quivel::RoomMatch
