// The phases of a battle on this device. Bodies: phases.cpp; the exchange of first cards: view/mulligan.
#pragma once
#include "battle/show/phase.h"

namespace battle {
class ShownBattle;

class LoadingPhase : public IPhase {  // until StartOpening
public:
    explicit LoadingPhase(ShownBattle& battle) : _battleMgr(battle) {}
    std::string_view Name() const override { return "LoadingPhase"; }
    Vfx Teardown() override;  // the table is uncovered

protected:
    ShownBattle& _battleMgr;
};

class OpeningPhase : public IPhase {  // for one update: what it shows goes on while the next phase prepares itself
public:
    explicit OpeningPhase(ShownBattle& battle) : _battleMgr(battle) {}
    std::string_view Name() const override { return "OpeningPhase"; }
    Vfx Setup() override;
    VfxWith<PhaseRef> Update(float dt) override;

protected:
    ShownBattle& _battleMgr;
};

class MainPhase : public IPhase, public std::enable_shared_from_this<MainPhase> {  // the battle is played
public:
    explicit MainPhase(ShownBattle& battle) : _battleManager(battle) {}
    std::string_view Name() const override { return "MainPhase"; }
    Vfx Setup() override;
    VfxWith<PhaseRef> Update(float dt) override;
    Vfx Teardown() override;
    void Pause() override;

protected:
    virtual void ResetInput();
    virtual bool HasMenu() const { return true; }  // from its beginning on
    ShownBattle& _battleManager;

private:
    bool _enableTouch = false;
};

class ResultPhase : public IResultPhase, public std::enable_shared_from_this<ResultPhase> {  // the last one
public:
    ResultPhase(ShownBattle& battle, bool winnerIsPlayer) : _battleMgr(battle), _winnerIsPlayer(winnerIsPlayer) {}
    std::string_view Name() const override { return "ResultPhase"; }
    Vfx Setup() override;

protected:
    virtual void StartUI();  // the result screen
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
