// An interrupted battle: data in its files, and how to resume it. The code that records battles derives from these
// classes. The defaults have no battle.
#pragma once
#include <functional>
#include <memory>

#include "engine/core/routine.h"
#include "game/player/data_mgr.h"

namespace quivel {
struct BattleConditionEnemyInfo {  // the computer opponent
    int ClassId = 0, AIDifficulty = 0, AILevel = 0, AIDeckId = -1, AIStyleId = -1, AIEmoteId = -1;
};

// A battle on this device. Created when the player has chosen to resume it.
struct ISingleBattleRecovery {
    virtual ~ISingleBattleRecovery() = default;
    virtual BattleConditionEnemyInfo Enemy() const = 0;
    // restores the player's choices; ends when the server has sent the rest
    virtual engine::Routine RecoverStory() = 0;
    // Creates the battle for the next battle screen. Returns false if it can't be resumed; then the player was informed
    // and starts a new one.
    virtual bool CreateBattleMgr() = 0;
};

struct IRecoveryRecords {
    using BattleType = DataMgr::BattleType;
    virtual ~IRecoveryRecords() = default;
    virtual bool IsExistsSingleRecoveryFile() { return false; }     // for a battle on this device
    virtual bool IsExistsAINetworkRecoveryFile() { return false; }  // for an online match against the computer opponent
    virtual bool IsNetworkBattleResumable() { return false; }       // an online battle that had started on this device
    virtual std::shared_ptr<const engine::Json> ReadSingleRecoveryFile() { return nullptr; }
    virtual std::shared_ptr<const engine::Json> ReadAINetworkRecoveryFile() { return nullptr; }
    virtual BattleConditionEnemyInfo ReadAINetworkEnemy() { return {}; }
    // for a match against the computer opponent, also sets IsAINetwork in DataMgr::Next
    virtual BattleType GetRecoveryBattleType() { return BattleType::None; }
    virtual void DeleteRecoveryFile() {}  // deletes all files
    // Connects to the server, and calls back when the next battle screen can show the battle. Failures are handled
    // here.
    virtual void ResumeNetworkBattle(std::function<void()> /*onBattle*/) {}

    static IRecoveryRecords& Current() {
        static IRecoveryRecords none;
        return now_ ? *now_ : none;
    }
    static void Use(IRecoveryRecords* records) { now_ = records; }

private:
    static inline IRecoveryRecords* now_ = nullptr;
};
}  // namespace quivel
