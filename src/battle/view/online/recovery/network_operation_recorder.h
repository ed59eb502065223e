// What the player himself does in an online battle, each with the number that its message gets. The server keeps all
// that it has heard; the rest is done again from here, if the program ends while the line is broken.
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
    void RecordMulligan(const std::vector<int>& givenBack);  // of the first cards, by their numbers

    // After a break: only what is done again may be missing once more, and its messages get new numbers.
    void Forget() { _operationJsonDataList.clear(); }
    void RecordAgain(const Battle& battle, const Operation& operation) { Begin(battle, operation), Accept(); }

private:
    void Begin(const Battle&, const Operation&);
    void Accept();  // the rules allow what has begun
    void WriteJsonData() const;
    engine::Json _begun;
    engine::Json::Array _operationJsonDataList;
};
// By their numbers. What can't be read is logged and left out.
std::vector<std::pair<int, Operation>> ReadNetworkOperations();
std::optional<std::vector<int>> ReadNetworkMulligan();  // none: he hadn't chosen yet
}  // namespace battle
