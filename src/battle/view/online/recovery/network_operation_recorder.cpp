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
        quivel::IRecoveryRecords::Current().DeleteRecoveryFile();  // of an older battle
    battle.OperateMgr->OnOperate.Add([this, &battle, agent](const Operation& operation) {
        if (!operation.Card.IsPlayer || battle.IsUnseen) return;
        auto& record = _operationJsonDataList.emplace_back(Json::EmptyObject());
        auto const told = operation.ToJson(battle.GetBattle());
        record.Set("operation", told["ope"]);
        record.Set("seq", agent ? agent->GetCurrentSequenceNumber() + 1 : 0);
        for (auto const& [key, value] : told.Members())
            if (key != "ope") record.Set(key, value);
        WriteJsonData();
    });
    WriteJsonData();
}
void NetworkBattleOperationRecorder::WriteJsonData() const {
    auto document = Json::EmptyObject();
    document.Set("operations", _operationJsonDataList);
    RecordFiles::Write(Path(), std::move(document));
}

std::vector<std::pair<int, Operation>> ReadNetworkOperations() {
    std::vector<std::pair<int, Operation>> all;
    for (auto record : ReadOperations()) try {
            record.Set("ope", record["operation"]);
            if (auto operation = Operation::FromJson(record))
                all.emplace_back(record["seq"].ToInt(), std::move(*operation));
        } catch (const std::exception& fault) {
            engine::LogWarning(std::string("a recorded operation is damaged: ") + fault.what());
        }
    return all;
}
}  // namespace battle
