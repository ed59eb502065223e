#include "battle/view/online/recovery/network_operation_recorder.h"

#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/recorder/record_files.h"
#include "battle/view/recovery/recovery_operation_info.h"
#include "engine/core/log.h"
#include "framework/toolbox.h"
#include "game/player/battle_recovery.h"
#include "net/realtime/real_time_network_agent.h"

namespace battle {
using engine::Json;

static constexpr const char* Mulligan = "mulligan";
static bool IsMulligan(const Json& record) { return record["operation"].ToText() == Mulligan; }
static std::string Path() { return RecoveryFiles::Path(RecoveryFiles::Network); }
static Json::Array ReadOperations() {
    auto const document = RecordFiles::Read(Path());
    auto const* const operations = document ? document->Find("operations") : nullptr;
    if (!operations) engine::LogWarning("operations key is not found in recovery file");
    return operations ? Json::Array(operations->Items().begin(), operations->Items().end()) : Json::Array();
}

void NetworkBattleOperationRecorder::SetupRecording(ShownBattle& battle) {
    auto const agent = quivel::ToolboxGame::RealTimeNetworkAgent;
    if (agent && agent->IsRecovery)
        _operationJsonDataList = ReadOperations();
    else
        quivel::IRecoveryRecords::Current().DeleteRecoveryFile();  // it belongs to an older battle
    battle.OperateMgr->OnOperate.Add([this, &battle](const Operation& operation) {
        _begun = {};
        if (!operation.Card.IsPlayer || battle.IsUnseen) return;
        Begin(battle.GetBattle(), operation);
        if (operation.Type == OperationType::ATTACK || operation.Type == OperationType::TURNEND) Accept();
    });
    auto& actions = battle.events.action;
    actions.OnBeforePlayCard.On([this](auto&...) { Accept(); });
    actions.OnBeforeEvolution.On([this](auto&...) { Accept(); });
    actions.OnBeforeFusion.On([this](auto&...) { Accept(); });
    WriteJsonData();
}
void NetworkBattleOperationRecorder::Begin(const Battle& battle, const Operation& operation) {
    auto const agent = quivel::ToolboxGame::RealTimeNetworkAgent;
    auto const told = operation.ToJson(battle);
    _begun = {};
    _begun.Set("operation", told["ope"]);
    _begun.Set("seq", agent ? agent->GetCurrentSequenceNumber() + 1 : 0);
    for (auto const& [key, value] : told.Members())
        if (key != "ope") _begun.Set(key, value);
}
void NetworkBattleOperationRecorder::Accept() {
    if (_begun.IsNull()) return;
    _operationJsonDataList.push_back(std::exchange(_begun, {}));
    WriteJsonData();
}
void NetworkBattleOperationRecorder::RecordMulligan(const std::vector<int>& givenBack) {
    auto const agent = quivel::ToolboxGame::RealTimeNetworkAgent;
    std::erase_if(_operationJsonDataList, IsMulligan);  // after a reconnect it is recorded again
    Json::Array names;
    for (int const number : givenBack) names.push_back(NamedCard{true, number}.ToString());
    auto& record = _operationJsonDataList.emplace_back();
    record.Set("operation", Mulligan);
    record.Set("seq", agent ? agent->GetCurrentSequenceNumber() + 1 : 0);
    record.Set("abandoned_cards", std::move(names));
    WriteJsonData();
}
void NetworkBattleOperationRecorder::WriteJsonData() const {
    auto document = Json::EmptyObject();
    document.Set("operations", _operationJsonDataList);
    RecordFiles::Write(Path(), std::move(document));
}

std::optional<std::vector<int>> ReadNetworkMulligan() {
    for (auto const& record : ReadOperations()) {
        try {
            if (IsMulligan(record)) return ParseJsonDataIndexes(record, "abandoned_cards");
        } catch (const std::exception& fault) {
            engine::LogWarning(std::string("the recorded exchange is damaged: ") + fault.what());
        }
    }
    return {};
}
std::vector<std::pair<int, Operation>> ReadNetworkOperations() {
    std::vector<std::pair<int, Operation>> all;
    for (auto record : ReadOperations()) {
        try {
            record.Set("ope", record["operation"]);
            if (auto operation = Operation::FromJson(record))
                all.emplace_back(record["seq"].ToInt(), std::move(*operation));
        } catch (const std::exception& fault) {
            engine::LogWarning(std::string("a recorded operation is damaged: ") + fault.what());
        }
    }
    return all;
}
}  // namespace battle
