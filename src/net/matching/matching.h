// The search for an opponent, from the first question to the battle: it asks the game's server until that names a
// battle, opens the line to the battle server, has the battle loaded, and hands over once both players are ready.
// Whatever fails ends in one dialog that leads on. An object of its own, which ends with the search.
//     Matching::Begin(battle::BattleType::FreeBattle, deckId);
// Bodies: matching.cpp; how it ends otherwise: matching_failures.cpp.
#pragma once
#include "battle/online/user_info.h"
#include "engine/core/component.h"
#include "net/matching/interval_actions.h"
#include "net/matching/matching_mode.h"
#include "net/realtime/links.h"

namespace quivel {
namespace Data {
// Of the online battle that comes or runs, or of the last one.
inline Slot<battle::NetworkUserInfoData, true> NetworkUserInfo;
}  // namespace Data

class Matching : public engine::Component, public MatchingLink {
public:
    static constexpr int GAMESTART_MATCHING = 30, WAIT_AI_BATTLE_START = 4, LOADED_TIMEOUT_TIMER = 25,
                         CONNECT_ERROR_CODE = 12;
    static Matching& Begin(battle::BattleType, int deckId);
    static void PrepareResult(battle::BattleType);  // of a battle that begins, or goes on: how it will be told
    void QuitMatching(bool isReturnScene);          // the player no longer wants to
    bool GetMatchingDataReady() const { return _isStartBattleLoad; }  // somebody has been found: there is no way back

    void UpdateMatching() override;
    void StopMatchingAction() override;
    void Update() override;
    void OnDestroy() override;

private:
    static auto& Agent() { return MatchingNetworkConnectChecker::Agent(); }
    // ---- the game's server
    void DoMatching(bool need_init, DoMatchingTaskParam::DO_MATCHING_LOG);
    void OnFinishedDoMatching(const DoMatchingDetail&);
    void Ask(const TaskPtr&, std::function<void()> answered);
    // ---- nobody was found
    void AskForComputer(const std::string& battleId);
    void PrepareComputer(const AIBattleStartData&, std::function<void()> ready);
    // ---- the battle server
    void StartConnect(const std::string& battleId);
    void BeginInRoom(const DoMatchingDetail&);
    void Listen();
    void MatchingInitBattle();
    void ReactionReceiveUri(NetworkBattleURI, const engine::Json& message);
    void StartBattleLoad();
    void GotoBattle();
    // ---- what goes wrong
    void OnFailed(const NetworkTask&);
    void TimeOutAction(std::string_view log, bool isIpv6Dialog = false);
    void ReceiveResultCodeError(int code);
    bool DisConnect();  // false: it has ended before, and the player knows
    struct Way {
        std::string button;
        void (Matching::*go)();
    };
    void ErrorDialog(std::string_view title, std::string_view text, Way first, Way second = {}, bool isIpv6 = false);
    void ErrorDialogWithReturn(std::string_view title, std::string_view text, std::string_view button = "Common_0132");
    void ErrorDialogWithRetry(std::string_view title, std::string_view text, bool isIpv6Dialog = false);
    void ErrorDialogToGathering(std::string_view title, std::string_view text);
    void ErrorDialogGoToTitle(std::string_view title, std::string_view text);
    // ---- the ways on
    void ReturnScene();
    void ReturnHome();
    void ReturnToGathering();
    void Retry();
    void GoToTitle();

    const MatchingMode* mode_ = nullptr;
    int selectDeckID = 0;
    int failure_ = 0;  // what the game's server has answered
    TaskPtr asking_;
    MatchingIntervalAction retryDomatching_, timeChecker_, retryLoaded_, aiBattleStart_;
    MatchingNetworkConnectChecker connectChecker_;
    std::string battleId_;
    bool _isDomatchingReceiveFirstFlag = true, _isStartBattleLoad = false, _isDisconnect = false;
    bool isAgainstComputer_ = false;
    bool isMatched_ = false;                // the battle server knows this battle
    bool _goTitleOnTimeout = false;         // the other player may wait for us
    bool _receivedMatchingTimeout = false;  // the battle server has given up
    bool IsStopNetWorkWithErrorCode = false;
};

// What the battle server tells of both players, in the form of all battles.
void TakePlayers(battle::BattleSetup&, const battle::NetworkUserInfoData&);
}  // namespace quivel
