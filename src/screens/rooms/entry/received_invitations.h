// Friends have asked the player into their rooms: home marks that, lists them, and leads him there.
#pragma once
#include "engine/ui/widget.h"

namespace quivel::RoomMatch {
// Seen as long as somebody waits for him.
class RoomInviteMark : public engine::Component {
public:
    void Update() override;
    void Fields(engine::Binder& b) override { b("mark", mark_); }

private:
    engine::Ref<engine::Widget> mark_;
};

struct RoomInviteReceiveDialog {
    static bool IsInvited();
    static void Open(std::function<void()> onNoneLeft);  // onNoneLeft: nobody waits any more, as it turns out
};
}  // namespace quivel::RoomMatch
