// A battle against the player of another device, without its screen: all that both the screen's
// NetworkStandardBattleMgr and a console player need. It follows the battle's events and tells the server what the own
// player does; what the other one does it answers as an IOperationSource. How it works: docs/online.md. Bodies:
// online_battle.cpp; what each message does: receive/operations.cpp.
#pragma once
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "battle/flow/operation_source.h"
#include "battle/online/limits/battle_judge.h"
#include "battle/online/limits/battle_limits.h"
#include "battle/online/questions/network_execution.h"
#include "battle/online/receive/network_battle_receiver.h"
#include "battle/online/send/key_actions.h"
#include "battle/online/send/network_battle_sender.h"
#include "battle/online/send/register_action.h"
#include "engine/core/event.h"
#include "engine/core/ref.h"
#include "net/realtime/links.h"

namespace battle {
class NetworkUserInfoData;

// Where it is played: a screen, or a console.
struct IOnlineTable {
    virtual ~IOnlineTable() = default;
    virtual void Show(Vfx) = 0;                   // behind all that is being shown
    virtual bool IsIdle() const { return true; }  // nothing is being shown, and no operation waits to be
    virtual void PlayOpponent() {}                // his turn has begun: from now on ask OnlineBattle::Next
    virtual void ShowEmotion(int /*type*/) {}     // what the other leader says
    virtual void OnJudged() {}                    // the server has decided; the judge knows how
    virtual void PlayFinish() {}                  // and the game's server has heard of it: now it is shown

    // ---- lines. Each may be told again and again.
    virtual void ShowOwnLine(bool /*isBroken*/) {}           // nothing can be done meanwhile
    virtual void ShowOpponentWaiting(bool /*isWaiting*/) {}  // his line is broken
    virtual void ShowOpponentRecovery(bool /*isComingBack*/) {}
    virtual void ShowFinishWait(std::optional<int> /*secondsLeft*/) {}  // for his last word; none: no longer
    virtual void OnLost(bool /*isError*/) {}                            // the result will never come: back to the title
};

// What outlives single messages.
struct NetworkBattleData {
    NetworkBattleURI nowReceiveUri = NetworkBattleURI::None;  // of the last message that has been dealt with
    bool isReceiveTurnEndAction = false;                      // the other player's turn has run to its end here
    bool isOppoMulliganEnd = false, isPlayerMulliganEnd = false;
    bool isEchoWait = false;  // an operation has come and isn't done yet: nothing else is taken
};

class OnlineBattle final : public quivel::BattleLink, public IOperationSource {
public:
    // The battle's context must answer with `Execution`, and hand on what its comments name.
    OnlineBattle(Battle&, quivel::RealTimeNetworkAgent&, IOnlineTable&);
    ~OnlineBattle() override;
    OnlineBattle(const OnlineBattle&) = delete;
    void Update();      // once a frame
    Vfx StartBattle();  // the first turn, if it is this player's; the other one's begins with his message
    void PlayRetire();
    void Leave();                  // the player goes elsewhere
    void ClearRegisterCardList();  // what was recorded has been sent

    Battle& GetBattle() const { return battle_; }
    ReceiveData& Received() { return Execution.receiveData; }
    quivel::RealTimeNetworkAgent& Agent() const { return *agent_; }  // until the battle is over
    IOnlineTable& Table() const { return table_; }
    double Now() const;
    void After(double seconds, std::function<void()>);  // of the game's clock; not, if the battle is over by then
    void Trace(const std::string&) const;               // into the diary of the last turns: never what a message says

    // ---- its parts
    NetworkExecutionInfoCreator Execution;  // IBattleContext::Execution
    NetworkBattleData Data;
    RegisterActionManager RegisterActions;
    std::vector<RegisterUnapproved> Unapproved;
    SendKeyActionDataManager KeyActions;
    std::vector<int> SelectTypeSkills;  // IBattleContext::AddRegisterSelectTypeSkillIndexList
    std::vector<int> SelectSkillsOf(const BattleCardBase&) const;  // for which the other player has chosen targets
    struct ValidateSkillData {
        int CardIndex;
        bool isPlayer;
        int SkillIndex;
    };
    std::vector<ValidateSkillData> ValidateSkills;
    NetworkBattleReceiver Receiver;
    NetworkBattleSender Sender;
    BattleLimits Limits;
    BattleJudge Judge;  // IBattleContext::JudgeBattleResult, PlaySpecialWin, OnShortageDeck
    bool IsNetworkBattleEnd = false;

    // ---- the exchange of first cards; numbers of cards from left to right
    using Hand = std::vector<int>;
    engine::Event<void(const Hand& own, const Hand& others)> OnReceiveDeal;
    engine::Event<void(const Hand&)> OnReceivePlayerMulligan, OnReceiveOpponentMulligan;
    engine::Event<void()> OnEndMulligan;
    void AskForDeal();              // whoever deals is there; what has come before waits for him
    std::optional<Hand> GivenBack;  // what he had chosen before a break
    void Deal(Hand own, Hand others);

    // ---- turns, and the other player's operations
    std::optional<Operation> Next() override;
    Vfx Introduce(const Operation&) override;
    void Refused(const Operation&) override;
    void Take(Operation);                  // a message has brought it
    void WhenDone(std::function<void()>);  // it has been shown to its end; at once, if none is under way
    void WhenSent(std::function<void()>);  // the server has everything
    void BeginTurn(bool isPlayer);         // a message says so. Nothing, if somebody else is next

    // ---- BattleLink
    bool IsRecovering() override;
    bool HasEffectQueueEnded() override { return table_.IsIdle(); }
    bool IsWaitingForEcho() override { return Data.isEchoWait; }
    void Receive(NetworkBattleURI, bool isNumbered, const engine::Json& message) override;
    void OnSent(NetworkBattleURI uri) override { Limits.OnAcknowledged(uri); }
    void SendJudgeResult(quivel::JUDGE_RESULT_STATUS status) override { Judge.FinishBattleSend(status); }
    void RestartDisconnectCheckers() override { Limits.RestartDisconnectCheckers(); }
    // A battle that is watched or played again: what the device of this side's player has said (isOwn) or heard, in
    // order. Whoever repeats it hears no more than that device, and comes to the same; he himself says nothing.
    void Repeat(const engine::Json& message, bool isOwn);
    void StopNetworkBattle() override;
    RESULT_CODE JudgeResult() override { return Judge.JudgeResultReceiveCode; }
    void NodeErrorToNocontest() override { Judge.NodeErrorToNocontest(); }
    void PlayFinish(int /*result*/, bool /*isSpecial*/) override { table_.PlayFinish(); }

private:
    void FollowOperations();
    void FollowTurns();
    void Begin(const BattleCardBase&, PlayActionType, const CardList& selected);
    void Send(const BattlePlayerBase&);
    void Done();
    Battle& battle_;
    engine::Ref<quivel::RealTimeNetworkAgent> agent_;
    IOnlineTable& table_;
    struct Due {
        double time;
        std::function<void()> run;
    };
    std::vector<Due> due_;
    std::vector<std::function<void()>> whenDone_, whenSent_;
    std::optional<SentOperation> own_;  // goes on
    std::optional<Operation> told_;     // has come, and nobody has asked for it yet
    bool isDoing_ = false, isOwnTold_ = false;
    BattlePlayerBase* ended_ = nullptr;  // whose turn was the last one; none before the first
    std::optional<std::pair<Hand, Hand>> dealt_;
};
}  // namespace battle
