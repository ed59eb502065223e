// A battle against the AI on this device.
#pragma once
#include "battle/view/manager/shown_battle.h"

namespace battle {
class SingleBattleMgr : public ShownBattle {
public:
    using ShownBattle::ShownBattle;
    void SetupEnemyAI() override;
    Vfx HandOverTurn(BattlePlayerBase& ended) override;
    void FinishBattle() override;
    void PlayRetire() override;
    int GetFirstAttack(int FirstAttack) override;
    void SetupInitialGameState(bool doesPlayerGoFirst, bool areCardsRandomlyDrawn, int playerMaxLife,
                               int enemyMaxLife) override;
    void DelayLoadCompleteOpponentResources() override;
    void SingleBattleFirstRecoverySetting();  // called after loading; starts the recovery file
    // Raised by PlayRetire once the base class has handled the retirement, and before a recovery
    // file that isn't kept gets deleted.
    engine::Event<void()> OnBattleRetire;

protected:
    void SetupEvent() override;
    // Empty on purpose: recording starts in SingleBattleFirstRecoverySetting, which logs a failure
    // and lets the battle go on.
    void FirstRecoverySetting() override {}

private:
    // Null unless a story or quest brings special settings, so test the result before use.
    const SpecialBattleSetting* SpecialSetting() const;
    void SetUpStoryEmotes();
};
std::unique_ptr<ShownBattle> MakeSingleBattle(BattleContents);
}  // namespace battle
