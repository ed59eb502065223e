// Matchmaking, from the first request until the battle begins. It asks the game server until a battle is found,
// connects to the battle server, lets the battle load, and ends when both players are ready. Every error ends in one
// dialog that leads to another screen.
//   Matching::Begin(battle::BattleType::FreeBattle, deckId);
// Errors are implemented in matching_failures.cpp.
#pragma once
#include "battle/online/user_info.h"
#include "engine/core/component.h"
#include "net/matching/interval_actions.h"
#include "net/matching/matching_mode.h"
#include "net/realtime/links.h"

namespace quivel {
namespace Data {
// The players of the current online battle, or of the last one.
inline Slot<battle::NetworkUserInfoData, true> NetworkUserInfo;
}  // namespace Data

class Matching : public engine::Component, public MatchingLink {
public:
    // In seconds. CONNECT_ERROR_CODE: number of the text for a request without an answer.
    static constexpr int GAMESTART_MATCHING = 30, WAIT_AI_BATTLE_START = 4, LOADED_TIMEOUT_TIMER = 25,
                         CONNECT_ERROR_CODE = 12;
    static Matching& Begin(battle::BattleType, int deckId);
    static void PrepareResult(battle::BattleType);  // sets how the result of a new or resumed battle will be reported
    void QuitMatching(bool isReturnScene);          // the player cancels the search
    // an opponent was found, so the search can't be cancelled any more
    bool GetMatchingDataReady() const { return _isStartBattleLoad; }

    void UpdateMatching() override;
    void StopMatchingAction() override;
    void Update() override;
    void OnDestroy() override;

private:
    static auto& Agent() { return MatchingNetworkConnectChecker::Agent(); }
    // ---- game server
    void DoMatching(bool need_init, DoMatchingTaskParam::DO_MATCHING_LOG);
    void OnFinishedDoMatching(const DoMatchingDetail&);
    void Ask(const TaskPtr&, std::function<void()> answered);
    // ---- no opponent was found
    void AskForComputer(const std::string& battleId);
    void PrepareComputer(const AIBattleStartData&, std::function<void()> ready);
    // ---- battle server
    void StartConnect(const std::string& battleId);
    void BeginInRoom(const DoMatchingDetail&);
    void Listen();
    void MatchingInitBattle();
    void ReactionReceiveUri(NetworkBattleURI, const engine::Json& message);
    void StartBattleLoad();
    void GotoBattle();
    // ---- errors
    void OnFailed(const NetworkTask&);
    void TimeOutAction(std::string_view log, bool isIpv6Dialog = false);
    void ReceiveResultCodeError(int code);
    bool DisConnect();  // false: the search has already ended, and the player was told
    struct Way {
        std::string button;
        void (Matching::*go)();
    };
    void ErrorDialog(std::string_view title, std::string_view text, Way first, Way second = {}, bool isIpv6 = false);
    void ErrorDialogWithReturn(std::string_view title, std::string_view text, std::string_view button = "Common_0132");
    void ErrorDialogWithRetry(std::string_view title, std::string_view text, bool isIpv6Dialog = false);
    void ErrorDialogToGathering(std::string_view title, std::string_view text);
    void ErrorDialogGoToTitle(std::string_view title, std::string_view text);
    // ---- the next screen
    void ReturnScene();
    void ReturnHome();
    void ReturnToGathering();
    void Retry();
    void GoToTitle();

    const MatchingMode* mode_ = nullptr;
    int selectDeckID = 0;
    int failure_ = 0;  // the game server's error code
    TaskPtr asking_;
    MatchingIntervalAction retryDomatching_, timeChecker_, retryLoaded_, aiBattleStart_;
    MatchingNetworkConnectChecker connectChecker_;
    std::string battleId_;
    bool _isDomatchingReceiveFirstFlag = true, _isStartBattleLoad = false, _isDisconnect = false;
    bool isAgainstComputer_ = false;
    bool isMatched_ = false;                // the battle server knows this battle
    bool _goTitleOnTimeout = false;         // the opponent may be waiting
    bool _receivedMatchingTimeout = false;  // the battle server's time limit has passed
    bool IsStopNetWorkWithErrorCode = false;
};

// Copies what the battle server has sent about both players into the battle's setup.
void TakePlayers(battle::BattleSetup&, const battle::NetworkUserInfoData&);
}  // namespace quivel
