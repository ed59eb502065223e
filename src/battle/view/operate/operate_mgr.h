// The one way in which anybody acts in a battle: the player's touches, the opponent's program, the network, a replay.
// The model has changed when a call returns; what it answers is played by the caller. Bodies: operate_mgr.cpp.
#pragma once
#include <vector>

#include "battle/memory/card_list.h"
#include "battle/model/vfx.h"
#include "engine/core/event.h"

namespace battle {
class ShownBattle;

struct SetCardOptions {
    bool isSelect = false;  // targets or forms are chosen next
    bool isRecovery = false, isChoiceSelect = false, isAccelerateSelect = false, isFusionWait = false;
    bool registerDirectlyToVfxManager = false;
};

class OperateMgr {
public:
    using Card = BattleCardBase;
    using Ids = std::vector<int>;
    explicit OperateMgr(ShownBattle& battle) : _battleMgr(battle) {}
    virtual ~OperateMgr() = default;

    virtual Vfx InitSetCard(Card&, bool isPlayer, SetCardOptions = {});  // it leaves the hand for the queue
    virtual Vfx PlayCard(Card&, bool isPlayer, const CardList& selectCards = {}, const Ids& selectChoiceId = {});
    virtual Vfx Attack(Card& attackCard, Card& targetCard, bool isPlayer);
    virtual Vfx EvolutionCard(Card&, bool isPlayer, const CardList& selectCards = {}, const Ids& selectChoiceId = {});
    virtual Vfx FusionCard(Card&, bool isPlayer, const CardList& selectCards);
    void SelectCancel(Card& actCard, bool isPlayer, bool isPlay);  // a card that was set goes back

    virtual Vfx PlayerTurnEnd(bool isAuto);           // by the button, or by the clock
    virtual Vfx TurnEndOperation(bool isPlayer);      // of either side
    void AllClearBattleView();                        // arrows, alerts, dialogs of the own side

    engine::Event<void(Card&)> OnBeforeSetCard, OnSetCard;
    engine::Event<void()> OnTurnEnd, OnBeforePlayerTurnEnd;
    engine::Event<void(bool isPlayer)> OnOperated;  // any of them has changed the battle

protected:
    ShownBattle& _battleMgr;
};
}  // namespace battle
