// Friends have asked the player into their rooms: home marks that, lists them, and leads him there.
#pragma once
#include "engine/ui/widget.h"

namespace quivel::RoomMatch {
// Seen as long as somebody waits for him. Beside the way into rooms, where he may wait for it.
class RoomInviteMark : public engine::Component {
public:
    void Update() override;
    void Fields(engine::Binder& b) override { b("mark", mark_); }

private:
    engine::Ref<engine::Widget> mark_;
    double asksAt_ = 0;
};

struct RoomInviteReceiveDialog {
    static bool IsInvited();
    static void Open(std::function<void()> onNoneLeft);  // onNoneLeft: nobody waits any more, as it turns out
};
}  // namespace quivel::RoomMatch
