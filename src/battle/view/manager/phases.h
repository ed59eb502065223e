// The phases of a battle on this device. The mulligan phase is in view/mulligan.
#pragma once
#include "battle/show/phase.h"

namespace battle {
class ShownBattle;

class LoadingPhase : public IPhase {  // lasts until StartOpening
public:
    explicit LoadingPhase(ShownBattle& battle) : _battleMgr(battle) {}
    std::string_view Name() const override { return "LoadingPhase"; }
    Vfx Teardown() override;  // uncovers the table

protected:
    ShownBattle& _battleMgr;
};

class OpeningPhase : public IPhase {  // lasts one update; its effects go on while the next phase starts
public:
    explicit OpeningPhase(ShownBattle& battle) : _battleMgr(battle) {}
    std::string_view Name() const override { return "OpeningPhase"; }
    Vfx Setup() override;
    VfxWith<PhaseRef> Update(float dt) override;

protected:
    ShownBattle& _battleMgr;
};

class MainPhase : public IPhase, public std::enable_shared_from_this<MainPhase> {  // the turns are played
public:
    explicit MainPhase(ShownBattle& battle) : _battleManager(battle) {}
    std::string_view Name() const override { return "MainPhase"; }
    Vfx Setup() override;
    VfxWith<PhaseRef> Update(float dt) override;
    Vfx Teardown() override;
    void Pause() override;

protected:
    virtual void ResetInput();
    virtual bool HasMenu() const { return true; }  // whether the menu can be opened
    ShownBattle& _battleManager;

private:
    bool _enableTouch = false;
};

class ResultPhase : public IResultPhase, public std::enable_shared_from_this<ResultPhase> {  // the last phase
public:
    ResultPhase(ShownBattle& battle, bool winnerIsPlayer) : _battleMgr(battle), _winnerIsPlayer(winnerIsPlayer) {}
    std::string_view Name() const override { return "ResultPhase"; }
    Vfx Setup() override;

protected:
    virtual void StartUI();  // opens the result screen
    ShownBattle& _battleMgr;
    bool _winnerIsPlayer;

private:
    Vfx SettleBossRush();
    void EndSetup();
};

PhaseRef MakeMulliganPhase(ShownBattle&);  // view/mulligan/mulligan_phase.cpp
PhaseRef MakeNetworkMulliganPhase(ShownBattle&);
PhaseRef MakeWatchMulliganPhase(ShownBattle&);
}  // namespace battle
