// Reads messages of the battle server. Bodies: network_battle_receiver.cpp.
#pragma once
#include "battle/online/receive/receive_data.h"

namespace engine {
class Json;
}
namespace battle {
class OnlineBattle;

class NetworkBattleReceiver {
public:
    explicit NetworkBattleReceiver(OnlineBattle& online) : online_(online) {}
    // Into the battle's record; a numbered message begins a new one. False: a part of it couldn't be read, and what
    // comes behind that is missing. Draws ("spin") are always counted.
    bool ConvertReceiveDataToMakeData(NetworkBattleURI, bool isNumbered, const engine::Json& message, bool isPlayer);
    void ReceiveStop() { receiveStop = true; }
    bool receiveStop = false;  // nothing that comes has any effect

private:
    std::vector<CardDataModel> MakeReceiveCardDataList(const engine::Json& entries);
    std::vector<CardDataModel> MakeReceiveCardData(const engine::Json& entry) const;
    void ReadKeyActions(const engine::Json& entries);
    std::vector<TargetData> CreateTargetList(const engine::Json& entries);
    void Read(NetworkParameter, const engine::Json& value, bool isPlayer);
    OnlineBattle& online_;
};
}  // namespace battle
