// Remembers with what the player goes into battle: home, the choice of a deck and a battle that was broken off offer it
// again.
#pragma once
namespace quivel {
struct BattleSceneChangeUtility {
    static void OnChangeSceneBattle();  // before the battle's screen opens
    static void SaveLastBattleInfoWithoutMyPageDisplay();
};
}  // namespace quivel
