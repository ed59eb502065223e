// Shows a gathering that the player may join, and lets them join it, with a choice of decks if needed.
#pragma once
#include "net/requests/gathering/gathering_tasks.h"

namespace quivel {
struct GatheringEntryConfirm {
    static void StartConfirm(const GatheringPtr&);  // for a gathering that the player has found
    static void ShowInvitation(const GatheringPtr&, std::function<void()> onReject);  // for an invitation
    static void Join(const GatheringPtr&);  // asks for decks first if they are needed
};
}  // namespace quivel
