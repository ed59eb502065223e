// Recorded operations of a battle, played again one by one: a battle that was broken off comes back so, and a test
// plays its moves. They act through OperateMgr like everybody else. Bodies: operation_commands.cpp.
//
//     {"ope": "play", "index": "p3", "id": 101211010, "cost": 2, "skill_target": ["e4"]}
//     {"ope": "attack", "index": "p3", "target": "e0"}     also "evolve", "comp_fusion", "turn_end", "change_ai"
//
// Cards are named by their side and number. Chosen forms come first among the targets, as numbers of cards of the
// master.
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/data/json.h"

namespace battle {
class BattleCardBase;
class ShownBattle;

struct CardInfo {
    CardInfo() = default;
    explicit CardInfo(std::string_view cardName, int cardId = 0, int cost = -1);  // throws for what is no name
    explicit CardInfo(const BattleCardBase&);
    std::string Name;
    bool IsPlayer = false;
    int Index = 0, CardId = 0, Cost = -1;
};

struct OperationCommand {
    struct Row;
    std::string ToString() const;
    // False: a card isn't where the record has it. The player was told; nobody goes on with the rest.
    [[nodiscard]] bool Operation(ShownBattle&) const;

    const Row* Kind = nullptr;
    CardInfo Card, Target;               // target: of an attack
    std::vector<CardInfo> SkillTargets;  // in the order in which they were chosen, then those of later reactions
};

struct AutoTestBattleMgr {
    static std::vector<int> CreateDeckIds(const engine::Json& player);
    // What nobody knows is left out, with a line in the log.
    static std::vector<OperationCommand> CreateOperationCommands(const engine::Json& actions);
};
}  // namespace battle
