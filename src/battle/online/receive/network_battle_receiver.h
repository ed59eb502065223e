// Reads messages from the battle server.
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
    // Reads a message into OnlineBattle::Received(). A numbered message replaces the previous one. Returns false if a
    // part is unreadable; the rest is then missing. Random numbers to skip ("spin") always count.
    bool ConvertReceiveDataToMakeData(NetworkBattleURI, bool isNumbered, const engine::Json& message, bool isPlayer);
    void ReceiveStop() { receiveStop = true; }
    bool receiveStop = false;  // ignores all further messages

private:
    std::vector<CardDataModel> MakeReceiveCardDataList(const engine::Json& entries);
    std::vector<CardDataModel> MakeReceiveCardData(const engine::Json& entry) const;
    void ReadKeyActions(const engine::Json& entries);
    std::vector<TargetData> CreateTargetList(const engine::Json& entries);
    void Read(NetworkParameter, const engine::Json& value, bool isPlayer);
    OnlineBattle& online_;
};
}  // namespace battle
