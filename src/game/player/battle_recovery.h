// A battle that broke off, as the next start meets it: what its files tell, and how it goes on. The code that records
// battles derives from these; this form knows of none.
#pragma once
#include <functional>
#include <memory>

#include "engine/core/routine.h"
#include "game/player/data_mgr.h"

namespace quivel {
struct BattleConditionEnemyInfo {  // the computer opponent
    int ClassId = 0, AIDifficulty = 0, AILevel = 0, AIDeckId = -1, AIStyleId = -1, AIEmoteId = -1;
};

// Of a battle on this device. Made where the player has chosen to go on with it.
struct ISingleBattleRecovery {
    virtual ~ISingleBattleRecovery() = default;
    virtual BattleConditionEnemyInfo Enemy() const = 0;
    virtual engine::Routine RecoverStory() = 0;  // what the player had chosen; ends once the server has told the rest
    // The battle that the next battle screen shows. False: it can't go on. The player was told, and begins anew.
    virtual bool CreateBattleMgr() = 0;
};

struct IRecoveryRecords {
    using BattleType = DataMgr::BattleType;
    virtual ~IRecoveryRecords() = default;
    virtual bool IsExistsSingleRecoveryFile() { return false; }     // of a battle on this device
    virtual bool IsExistsAINetworkRecoveryFile() { return false; }  // matched by the server, against the computer
    virtual bool IsNetworkBattleResumable() { return false; }       // it had opened, on this device
    virtual std::shared_ptr<const engine::Json> ReadSingleRecoveryFile() { return nullptr; }
    virtual std::shared_ptr<const engine::Json> ReadAINetworkRecoveryFile() { return nullptr; }
    virtual BattleConditionEnemyInfo ReadAINetworkEnemy() { return {}; }
    virtual BattleType GetRecoveryBattleType() { return BattleType::None; }  // notes in DataMgr::Next if it IsAINetwork
    virtual void DeleteRecoveryFile() {}                                     // all of them
    // Connects. Calls back when the next battle screen can show it; what fails leads on by itself.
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
