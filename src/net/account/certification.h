// The player's identity for the servers, sign-up and sign-in.
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/component.h"
#include "engine/core/event.h"
#include "net/engine/api_type.h"

namespace quivel {
class Certification : public engine::Component {
public:
    static constexpr int ERROR_CODE_ACCOUNT_REMOVED = 5607;

    // ---- identity; everything except the session is stored on the device
    static const std::string& Udid();  // the device's id; empty before the first sign-up
    static int ViewerId();             // 0 before the first sign-up
    static void SetViewerId(int);
    static int ShortUdid();
    static void SignedUp(int viewerId, int shortUdid);
    static bool IsExistsViewerId() { return ViewerId() != 0; }
    static std::string SessionId();              // a digest, as requests contain it
    static void SetSessionId(std::string_view);  // as received from the server
    static bool IsLogined();
    static std::string GetEncodedViewerId();  // these three are for the addresses of web pages in the game
    static std::string GetEncodedSessionId();
    static std::string GetEncodedShortUdid();
    static void GenerateUdid();      // does nothing if there is one
    static void InitializeFileds();  // deletes the whole identity

    // Signs up if necessary, then signs in. Calls during an attempt wait for the same attempt. The routine may end
    // before the player is signed in, while a dialog offers a retry. IsDoneGameStartCheck tells whether it has
    // succeeded, here and in BootNetwork.
    engine::RunningRoutine Login();
    static bool IsDoneGameStartCheck() { return isDone_; }
    static void SetDoneGameStartCheck(bool);
    static inline engine::Event<void()> OnGivenUp;        // the player has closed the dialog without a retry
    static inline std::function<void()> OnRemoveAccount;  // the server has deleted the player
    // The server doesn't know this device or player (any more). retry: repeats the request.
    static inline std::function<void(std::function<void()> retry)> OnUnknownPlayer;

    void Awake() override;

private:
    engine::Routine LogIn();
    engine::Routine GameStartCheckTaskExec();
    engine::RunningRoutine CheckGameStart();
    engine::RunningRoutine login_, check_;
    static inline bool isDone_ = false;
};

// Data from the last sign-in.
struct GameStartCheckTask {
    static inline bool IsSocialAccountDataTransNotSetAndTutorialClear = false, IsTutorialClear = false,
                       IsSetTransitionPassword = false;
    static inline std::vector<OndriNetworkDefine::ACCOUNT_TYPE> IsSocialAccountDataTransSet;  // the linked accounts
};

// The address with which another program has opened this one.
struct URLScheme {
    static constexpr std::string_view ownScheme = "vantrel";
    static inline std::string campaign_data;
    static inline int app_type = 0;
    static void ClearCampaignData() { campaign_data.clear(), app_type = 0; }

    // Any program can open such an address. So a token in it only counts while the player signs in to that service. Set
    // this handler only during the sign-in.
    static inline std::function<void(std::string_view token)> OnAppleToken;
    static void Open(std::string_view address);
};
}  // namespace quivel
