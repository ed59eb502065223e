// Remembers the deck and kind of the last battle, for the home screen, the deck selection and interrupted battles.
#pragma once
namespace battle {
struct BattleSetup;
}
namespace quivel {
struct BattleSceneChangeUtility {
    static void OnChangeSceneBattle(const battle::BattleSetup&);  // called when a battle begins
    static void SaveLastBattleInfoWithoutMyPageDisplay();
};
}  // namespace quivel
