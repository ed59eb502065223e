// Writes a battle against the AI to a file while it is played, so that it can be resumed after the program was closed.
// A resumed battle continues the same file.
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
    void FollowMatch(ShownBattle&);  // what only a match over the server needs: times, emotes, random targets
    void FollowOpening();
    void FollowOperations();
    void FollowSkillTargets();
    void RecordMulligan(const BattlePlayerBase&, const CardList& abandoned, const std::vector<int>& complete);
    void Record(const Operation&);
    void Accept();  // the rules have allowed the move that Record has noted
    void WriteJsonData();
    bool IsRecording() const;

    // The match is played over the server, although against an AI. It has a turn timer, so timestamps are recorded.
    bool IsOnline() const { return name_ != RecoveryFiles::Single; }
    std::string_view name_;
    std::int64_t _turnStartTime = 0;
    int emotes_ = 0;  // emotes that the player has used in this turn
    ShownBattle* _battleMgr = nullptr;
    engine::Json _setupJsonData, _begun;
    // _skillTargetList: random targets in the order in which they were drawn
    engine::Json::Array _operationJsonDataList, _skillTargetList;
};
}  // namespace battle
