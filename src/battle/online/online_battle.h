// An online battle without its screen. Both the screen's NetworkStandardBattleMgr and the console player use it. It
// follows the battle's events and reports the player's moves to the server. It is also the IOperationSource for the
// opponent's moves. How it works: docs/online.md. Implementation: online_battle.cpp; effects of each message:
// receive/operations.cpp.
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

// The screen or console where the battle is played.
struct IOnlineTable {
    virtual ~IOnlineTable() = default;
    virtual void Show(Vfx) = 0;                   // after the current effects
    virtual bool IsIdle() const { return true; }  // no effect is playing, and no operation is waiting
    virtual void PlayOpponent() {}                // the opponent's turn starts: from now on, call OnlineBattle::Next
    virtual void ShowEmotion(int /*type*/) {}     // the opponent's emote
    virtual void OnJudged() {}                    // the server has decided, see OnlineBattle::Judge
    virtual void PlayFinish() {}                  // the game server knows the result: show it

    // ---- connections. Each of these may be called repeatedly.
    virtual void ShowOwnConnection(bool /*isBroken*/) {}     // the player can't do anything meanwhile
    virtual void ShowOpponentWaiting(bool /*isWaiting*/) {}  // the opponent's connection is broken
    virtual void ShowOpponentRecovery(bool /*isComingBack*/) {}
    virtual void ShowFinishWait(std::optional<int> /*secondsLeft*/) {}  // for the opponent's last message
    virtual void OnLost(bool /*isError*/) {}                            // no result will come: back to the title
};

// State that outlives single messages.
struct NetworkBattleData {
    NetworkBattleURI nowReceiveUri = NetworkBattleURI::None;  // the last message that was handled
    bool isReceiveTurnEndAction = false;                      // this client has finished the opponent's turn
    bool isOppoMulliganEnd = false, isPlayerMulliganEnd = false;
    bool isEchoWait = false;  // an operation arrived and isn't finished; other messages wait
};

class OnlineBattle final : public quivel::BattleLink, public IOperationSource {
public:
    // The battle's context must be an OnlineContext.
    OnlineBattle(Battle&, quivel::RealTimeNetworkAgent&, IOnlineTable&);
    ~OnlineBattle() override;
    OnlineBattle(const OnlineBattle&) = delete;
    void Update();      // once per frame
    Vfx StartBattle();  // starts the player's first turn; the opponent's turn starts with a message
    void PlayRetire();
    void Leave();                  // the player leaves the battle
    void ClearRegisterCardList();  // after sending the records

    Battle& GetBattle() const { return battle_; }
    ReceiveData& Received() { return Execution.receiveData; }
    quivel::RealTimeNetworkAgent& Agent() const { return *agent_; }  // valid until the battle is over
    IOnlineTable& Table() const { return table_; }
    double Now() const;
    void After(double seconds, std::function<void()>);  // in game time; cancelled when the battle ends
    void Trace(const std::string&) const;  // for the log of the last turns; never log the content of messages

    // ---- its parts
    NetworkExecutionInfoCreator Execution;  // IBattleContext::Execution
    NetworkBattleData Data;
    RegisterActionManager RegisterActions;
    std::vector<RegisterUnapproved> Unapproved;  // hidden cards that the player's skills found
    SendKeyActionDataManager KeyActions;
    std::vector<int> SelectTypeSkills;  // IBattleContext::AddRegisterSelectTypeSkillIndexList
    std::vector<int> SelectSkillsOf(const BattleCardBase&) const;  // skills for which the opponent chose targets
    struct ValidateSkillData {  // a skill that chose a card, which the opponent's client can't check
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

    // ---- opening hands, as card numbers from left to right
    using Hand = std::vector<int>;
    engine::Event<void(const Hand& own, const Hand& others)> OnReceiveDeal;
    engine::Event<void(const Hand&)> OnReceivePlayerMulligan, OnReceiveOpponentMulligan;
    engine::Event<void()> OnEndMulligan;
    void AskForDeal();              // call it when OnReceiveDeal has a listener; an earlier deal is kept until then
    std::optional<Hand> GivenBack;  // the player's choice before the program was closed
    void Deal(Hand own, Hand others);

    // ---- turns, and the opponent's moves
    std::optional<Operation> Next() override;
    Vfx Introduce(const Operation&) override;
    void Refused(const Operation&) override;
    void Take(Operation);                  // a message contains this operation
    void WhenDone(std::function<void()>);  // runs it after the current operation, or at once if there is none
    void WhenSent(std::function<void()>);  // runs it when the server has received all messages
    void BeginTurn(bool isPlayer);         // a message starts this turn; ignored if it isn't this side's turn

    // ---- BattleLink
    bool IsRecovering() override;
    bool HasEffectQueueEnded() override { return table_.IsIdle(); }
    bool IsWaitingForEcho() override { return Data.isEchoWait; }
    void Receive(NetworkBattleURI, bool isNumbered, const engine::Json& message) override;
    void OnSent(NetworkBattleURI uri) override { Limits.OnAcknowledged(uri); }
    void SendJudgeResult(quivel::JUDGE_RESULT_STATUS status) override { Judge.FinishBattleSend(status); }
    void RestartDisconnectCheckers() override { Limits.RestartDisconnectCheckers(); }
    // For watched battles and replays: repeats a message that the player's client sent (isOwn) or received. This client
    // then knows exactly as much as that client, gets the same results, and sends nothing.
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
    std::optional<SentOperation> outgoing_;  // the player's current move
    std::optional<Operation> incoming_;      // received, but not yet taken by Next()
    bool isOperationRunning_ = false, isIncomingOwn_ = false;
    BattlePlayerBase* ended_ = nullptr;  // the side whose turn was last; null before the first turn
    std::optional<std::pair<Hand, Hand>> dealt_;
};
}  // namespace battle
