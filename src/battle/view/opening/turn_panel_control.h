// The banner of each turn. It shows the number of the turn or, before a side can evolve, how many turns that takes. A
// panel tells when evolving becomes possible. BattlePlayerVfxCreator::CreateTurnStart waits while it can be read.
#pragma once
#include "battle/view/opening/turn_panel.h"
#include "engine/core/component.h"
#include "engine/ui/lists.h"

namespace battle {
class ShownBattle;

class TurnPanel : public engine::Component {  // the layout "Prefab/UI/TurnPanel"
public:
    void Fields(engine::Binder&) override;
    void SetUp(ShownBattle& battle) { battle_ = &battle; }
    void Initialize(bool isEvoEnableP, bool isEvoEnableE);
    void StartUI(int turn, int evo, bool isP);

private:
    static engine::Routine TurnStart(TurnPanel* self);
    static engine::Routine AnnounceEvolution(TurnPanel* self);
    void HideAll();
    void WriteTurnsLeft(int count);
    bool& CountsDown() { return isEvoEnable_[isPlayer_]; }

    engine::Ref<engine::Panel> Banner, EvoPanel, ArcanePanel;
    engine::Ref<engine::Widget> Bg;
    engine::Ref<engine::Sprite> TurnTitle, SubTurnTitle, ArcaneOut, ArcaneIn;
    engine::Ref<engine::Label> TurnTitleLabel, SubTurnLabel, SubEvoTitle, SubEvoLabel, SubEvoTurn, EvoText;
    engine::Ref<engine::Table> SubEvoTable;
    ShownBattle* battle_ = nullptr;
    int evoCnt_ = 0;
    bool isPlayer_ = true;
    bool isEvoEnable_[2] = {};  // whether the countdown is still shown; index: isPlayer
    engine::RunningRoutine _turnStartSequenceEnumerator;
};

class TurnPanelControl : public ITurnPanelControl {  // keeps working when the panel was deleted with the scene
public:
    explicit TurnPanelControl(TurnPanel& panel) : panel_(panel) {}
    void Initialize(bool isEvoEnableP, bool isEvoEnableE) override {
        if (panel_) panel_->Initialize(isEvoEnableP, isEvoEnableE);
    }
    void StartUI(int turn, int evo, bool isP) override {
        if (panel_) panel_->StartUI(turn, evo, isP);
    }
    void Hide() override {
        if (panel_) panel_->gameObject().SetActive(false);
    }

private:
    engine::Ref<TurnPanel> panel_;
};
}  // namespace battle
