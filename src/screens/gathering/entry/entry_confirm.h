// A gathering that the player may join: what it is, and the way in, with his decks where they are asked for.
#pragma once
#include "net/requests/gathering/gathering_tasks.h"

namespace quivel {
struct GatheringEntryConfirm {
    static void StartConfirm(const GatheringPtr&);                                    // one that he has found
    static void ShowInvitation(const GatheringPtr&, std::function<void()> onReject);  // one to which he is invited
    static void Join(const GatheringPtr&);  // asks for decks first, if need be
};
}  // namespace quivel
