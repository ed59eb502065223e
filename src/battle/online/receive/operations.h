// What each message does in a battle. Other kinds of battle can have their own table.
#pragma once
#include <array>

#include "battle/online/receive/receive_data.h"

namespace battle {
class OnlineBattle;

struct HandledMessage {  // the message that is being handled
    OnlineBattle& Online;
    ReceiveData& Received;
    bool IsPlayer = false;  // it is about the player's own side
};
using OperationCollection =
    std::array<void (*)(const HandledMessage&), quivel::NetworkURINames.size()>;  // null: ignored
const OperationCollection& NetworkOperationCollection();

void StartOperate(const OperationCollection&, const HandledMessage&);
}  // namespace battle
