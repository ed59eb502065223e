#include "battle/online/console/console_player.h"

#include "battle/flow/battle_flow.h"
#include "battle/online/moves/moves.h"
#include "battle/online/recovery/recovery_data_handler.h"
#include "battle/rule_types.h"
#include "engine/core/game_object.h"

namespace battle {
using Status = quivel::RealTimeNetworkAgent::MatchingStatus;

ConsolePlayer::ConsolePlayer(Host& host, const ICardSource& cards, int seed)
    : cards_(cards), chance_(std::uint64_t(seed)) {
    quivel::RealTimeHost::Use(&host);
    auto& agent = engine::GameObject::Create("line").AddComponent<quivel::RealTimeNetworkBattleAgent>();
    quivel::RealTimeHost::Use(nullptr);
    agent_ = &agent;
    agent.battleStart = &info_;
    agent.OnMatchingReceiveUri.Add([this](NetworkBattleURI uri, const engine::Json&) { React(uri); });
    agent.OnResultCodeError.Add([this](int) { Result = RESULT_CODE::NoContest; });  // the opponent never connected
    agent.Connect(host.seat.viewerId, host.seat.battleId, {}, nullptr, true);
    agent.SetCurrentMatchingStatus(Status::Connect);
    agent.EmitMsgPack(NetworkBattleURI::InitBattle);
}
ConsolePlayer::~ConsolePlayer() {
    context_.online.reset();
    if (agent_) agent_->DestroyObj(quivel::RealTimeNetworkAgent::DESTROY_OBJECT_LOG::BattleResult);
}

// ---- joining the battle
void ConsolePlayer::React(NetworkBattleURI uri) {
    using enum NetworkBattleURI;
    if (uri == Matched) {
        if (state_) return;  // already started
        Load();
        agent_->SetCurrentMatchingStatus(Status::Loaded);
        agent_->EmitMsgPack(Loaded);
    } else if (uri == BattleStart) {
        agent_->SetCurrentMatchingStatus(Status::Prepared);
        Begin();
    }
}
void ConsolePlayer::Load() {
    auto& battle = *state_.emplace(info_.GetRandomSeed(), cards_, context_);
    context_.online = std::make_unique<OnlineBattle>(battle, *agent_, *this);
    auto const setupOf = [&](bool isSelf) {
        auto const& info = info_.Info(isSelf);
        return SideSetup{.Clan = info.Get("classId", 0),
                         .Deck = isSelf ? info_.GetSelfDeck() : info_.GetOpponentDeck(),
                         .CharaId = info.Get("charaId", 0),
                         .SubClassId = info.Get("subclassId", 0)};
    };
    LoadDecks(battle, setupOf(true), setupOf(false));
}
void ConsolePlayer::Begin() {
    auto& battle = **state_;
    auto& online = *context_.online;
    SetupInitialGameState(battle, info_.TurnState == 0);
    PlayToEnd(StartOpening(battle));
    online.OnReceiveDeal.Add([this](auto& own, auto& others) {
        auto& battle = **state_;
        for (bool const isPlayer : {battle.IsFirst, !battle.IsFirst})
            PlayToEnd(DealFirstHand(battle.GetBattlePlayer(isPlayer), isPlayer ? own : others));
        std::vector<int> givenBack;
        for (int const card : own)
            if (chance_.Below(2)) givenBack.push_back(card);
        context_.online->Sender.SendSwapInfo(givenBack);
    });
    online.OnReceivePlayerMulligan.Add([this](auto& hand) { ExchangeFirstHand(*(*state_)->BattlePlayer, hand); });
    online.OnReceiveOpponentMulligan.Add([this](auto& hand) { ExchangeFirstHand(*(*state_)->BattleEnemy, hand); });
    online.OnEndMulligan.Add([this] { PlayToEnd(context_.online->StartBattle()); });
    online.AskForDeal();
}

// ---- playing
void ConsolePlayer::Act() {
    auto& battle = **state_;
    if (!RunNext(*context_.online)) {
        if (!battle.BattlePlayer->IsSelfTurn || battle.IsBattleEnd()) return;
        RunOnline(battle, ChooseNext(battle, chance_));
    }
    if (OnTurnEnd && !battle.BattlePlayer->IsSelfTurn && !battle.BattleEnemy->IsSelfTurn) OnTurnEnd(battle);
}
void ConsolePlayer::Update() {
    if (!context_.online || Result) return;
    Act();
    context_.online->Update();
}
}  // namespace battle
