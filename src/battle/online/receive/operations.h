// What each message does in a battle. Another kind of battle (watched, resumed, played again) has another table.
#pragma once
#include <array>

#include "battle/online/receive/receive_data.h"

namespace battle {
class OnlineBattle;

struct Conducting {  // a message that is being dealt with
    OnlineBattle& Online;
    ReceiveData& Received;
    bool IsPlayer = false;  // it is the own player's
};
using OperationCollection = std::array<void (*)(const Conducting&), quivel::NetworkURINames.size()>;  // by URI; none
const OperationCollection& NetworkOperationCollection();

void StartOperate(const OperationCollection&, const Conducting&);
}  // namespace battle
