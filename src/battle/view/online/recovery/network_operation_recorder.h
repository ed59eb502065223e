// Records the player's own moves in an online battle, with their message numbers. The server stores the moves that it
// receives. If the program ends while the connection is lost, the others are repeated from this file.
#pragma once
#include <optional>
#include <utility>
#include <vector>

#include "battle/flow/operation.h"
#include "battle/view/manager/battle_contents.h"
#include "engine/data/json.h"

namespace battle {
class NetworkBattleOperationRecorder : public IRecordManager {
public:
    void SetupRecording(ShownBattle&) override;
    void RecordMulligan(const std::vector<int>& givenBack);  // the indexes of the replaced cards

    // After a reconnect, only repeated moves may be missing on the server. They are recorded again, because their
    // messages have new numbers.
    void Forget() { _operationJsonDataList.clear(); }
    void RecordAgain(const Battle& battle, const Operation& operation) { Begin(battle, operation), Accept(); }

private:
    void Begin(const Battle&, const Operation&);
    void Accept();  // the rules have allowed the move that Begin has noted
    void WriteJsonData() const;
    engine::Json _begun;
    engine::Json::Array _operationJsonDataList;
};
// Moves by message number. Unreadable ones are logged and skipped.
std::vector<std::pair<int, Operation>> ReadNetworkOperations();
std::optional<std::vector<int>> ReadNetworkMulligan();  // none if the player had not chosen yet
}  // namespace battle
