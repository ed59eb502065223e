// Remembers with what the player goes into battle: home, the choice of a deck and a battle that was broken off offer it
// again.
#pragma once
namespace battle {
struct BattleSetup;
}
namespace quivel {
struct BattleSceneChangeUtility {
    static void OnChangeSceneBattle(const battle::BattleSetup&);  // it begins
    static void SaveLastBattleInfoWithoutMyPageDisplay();
};
}  // namespace quivel
