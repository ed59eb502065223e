// Writes a battle against the computer to its file while it is played, so that it can go on after the program was
// ended. A battle that has gone on already goes on in the same file, which stands until the next operation is in it.
// Bodies: operation_recorder.cpp.
#pragma once
#include "battle/view/manager/battle_contents.h"
#include "battle/view/recovery/recovery_operation_info.h"
#include "engine/data/json.h"

namespace battle {
struct Operation;

class SingleBattleOperationRecorder : public IRecordManager {
public:
    explicit SingleBattleOperationRecorder(std::string_view name = RecoveryFiles::Single) : name_(name) {}
    void SetupRecording(ShownBattle&) override;

private:
    void FollowOpening();
    void FollowOperations();
    void FollowSkillTargets();
    void RecordMulligan(const BattlePlayerBase&, const CardList& abandoned, const std::vector<int>& complete);
    void Record(const Operation&);
    void Accept();
    void WriteJsonData();
    bool IsRecording() const;

    bool IsOnline() const { return name_ != RecoveryFiles::Single; }  // then time counts
    std::string_view name_;
    std::int64_t _turnStartTime = 0;
    int emotes_ = 0;  // in his turn
    ShownBattle* _battleMgr = nullptr;
    engine::Json _setupJsonData, _begun;
    engine::Json::Array _operationJsonDataList, _skillTargetList;  // these were drawn, in this order
};
}  // namespace battle
