/*
 * Connects the mulligan screen to the messages of OnlineBattle. MulliganStartDraw asks for the
 * cards, Deal shows them, and Submit sends the cards given back. The new hands are applied as soon
 * as their messages arrive, but only the player's exchange is queued for display at once; the
 * opponent's waits in theirs_ until the mulligan ends. A timer runs during each wait for the
 * server's answer to the player.
 */
#include "battle/view/online/network_mulligan_mgr.h"

#include "battle/rule_types.h"
#include "battle/view/manager/battle_coroutine.h"
#include "battle/view/notices/panel_mgr.h"
#include "battle/view/online/network_standard_battle_mgr.h"
#include "battle/view/online/recovery/network_operation_recorder.h"
#include "net/realtime/real_time_network_agent.h"

namespace battle {
// The battle must be a NetworkStandardBattleMgr, or the cast throws, and its SetupEvent must have
// created online already.
NetworkMulliganMgr::NetworkMulliganMgr(ShownBattle& battle)
    : MulliganMgr(battle), online_(dynamic_cast<NetworkStandardBattleMgr&>(battle)) {
    auto& online = *online_.online;
    online.Limits.OnMulliganStart();
    auto& shown = *battle.VfxMgr;
    deal_ = online.OnReceiveDeal.Follow([this](const Hand& own, const Hand& others) { Deal(own, others); });
    own_ = online.OnReceivePlayerMulligan.Follow([this, &shown](const Hand& hand) {
        StopTimeout();
        shown.RegisterSequentialVfx(ShowOwnExchange(TakeNewHand(*battle_.GetBattle().BattlePlayer, hand)));
    });
    others_ = online.OnReceiveOpponentMulligan.Follow(
        [this](const Hand& hand) { theirs_ = ShowTheirExchange(TakeNewHand(*battle_.GetBattle().BattleEnemy, hand)); });
    end_ = online.OnEndMulligan.Follow([this, &battle, &shown] {
        Sequence all = std::exchange(theirs_, {});
        all.Add(battle.StartBattle());  // starts the next phase, which deletes this object
        // Uses the captured reference and a local sequence, because the members are gone by now.
        shown.RegisterSequentialVfx(std::move(all));
    });
}
// Otherwise the alert about a slow connection could still appear after the mulligan.
NetworkMulliganMgr::~NetworkMulliganMgr() { timeout_.Stop(); }

// ---- dealing
Vfx NetworkMulliganMgr::MulliganStartDraw() {
    // Asks when the screen is open, because after a reconnect the cards arrive at once.
    return InstantVfx::Create([this] {
        StartTimeout();
        online_.online->AskForDeal();
    });
}
void NetworkMulliganMgr::Deal(const Hand& own, const Hand& others) {
    StopTimeout();
    TakeDeal(own, others);
    battle_.VfxMgr->RegisterSequentialVfx(ShowDeal());
    battle_.VfxMgr->RegisterSequentialVfx(InstantVfx::Create([this] { GoOnAfterBreak(); }));
}

void NetworkMulliganMgr::GoOnAfterBreak() {
    auto& online = *online_.online;
    if (online.IsNetworkBattleEnd) return;  // a player has given up while the cards were dealt
    online.Agent().IsNotPlayReceivingData = false;
    auto const chosen = std::exchange(online.GivenBack, {});
    // No value means that no choice had been made, so the player goes on choosing. An empty list
    // is a choice too: no card is marked, and the hand is submitted as it is.
    if (!chosen) return;
    GetMulliganInfo()->LetGo();  // the player may have touched a card already
    for (int const number : *chosen)
        if (auto* const card = battle_.GetBattle().BattlePlayer->HandCardList.Find(number)) RegisterAbandonCard(*card);
    battle_.MulliganSubmit();
}

// ---- replacing cards
Vfx NetworkMulliganMgr::Submit() {
    OnSubmit();
    battle_.PlayNow(GetMulliganInfo()->OnMulliganSubmit());
    std::vector<int> givenBack;
    for (auto& card : AbandonList()) givenBack.push_back(card.Index);
    StartTimeout();
    auto* const recorder = dynamic_cast<NetworkBattleOperationRecorder*>(battle_.Contents.RecoveryRecordManager.get());
    // The choice is recorded before it is sent. An empty list is recorded and sent as well, since
    // keeping all cards also needs an answer.
    if (recorder) recorder->RecordMulligan(givenBack);
    online_.online->Sender.SendSwapInfo(givenBack);
    // Nothing to show yet: the exchange is queued when the player's new hand arrives.
    return {};
}

// ---- slow connection
static engine::Routine TellOfSlowLine(PanelMgr* panels, float seconds) {
    co_await engine::Seconds(seconds);
    panels->ShowAlert(BattleAlertType::DisconnectInfomationMulligan);
}
void NetworkMulliganMgr::StartTimeout() {
    StopTimeout();
    timeout_ = BattleCoroutine::StartCoroutine(TellOfSlowLine(battle_.PanelMgr.get(), MULLIGAN_LIMIT_TIME));
}
void NetworkMulliganMgr::StopTimeout() {
    timeout_.Stop();
    battle_.PanelMgr->Hide(BattleAlertType::DisconnectInfomationMulligan);
}
}  // namespace battle
