// Who this device's player is to the servers, and how it becomes known to them.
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

    // ---- the identity; all but the session outlives the program
    static const std::string& Udid();  // the device's; "" before the first sign-up
    static int ViewerId();             // 0 before it
    static void SetViewerId(int);
    static int ShortUdid();
    static void SignedUp(int viewerId, int shortUdid);
    static bool IsExistsViewerId() { return ViewerId() != 0; }
    static std::string SessionId();              // a digest: what requests carry
    static void SetSessionId(std::string_view);  // as the server gave it
    static bool IsLogined();
    static std::string GetEncodedViewerId();  // all three for the addresses of in-game web pages
    static std::string GetEncodedSessionId();
    static std::string GetEncodedShortUdid();
    static void GenerateUdid();      // unless there is one
    static void InitializeFileds();  // forgets everything

    // Signs up where needed, then signs in. Whoever asks while it runs waits for the same attempt. It may end before
    // the player is signed in, with a dialog open whose retry goes on: IsDoneGameStartCheck tells, here and in
    // BootNetwork.
    engine::RunningRoutine Login();
    static bool IsDoneGameStartCheck() { return isDone_; }
    static void SetDoneGameStartCheck(bool);
    static inline engine::Event<void()> OnGivenUp;        // the player has closed the dialog without another try
    static inline std::function<void()> OnRemoveAccount;  // the server has removed the player
    // The server has never heard of this device and its player, or no longer. retry: asks it again.
    static inline std::function<void(std::function<void()> retry)> OnUnknownPlayer;

    void Awake() override;

private:
    engine::Routine LogIn();
    engine::Routine GameStartCheckTaskExec();
    engine::RunningRoutine CheckGameStart();
    engine::RunningRoutine login_, check_;
    static inline bool isDone_ = false;
};

// What the last sign-in told.
struct GameStartCheckTask {
    static inline bool IsSocialAccountDataTransNotSetAndTutorialClear = false, IsTutorialClear = false,
                       IsSetTransitionPassword = false;
    static inline std::vector<OndriNetworkDefine::ACCOUNT_TYPE> IsSocialAccountDataTransSet;  // the linked ones
};

// The address by which another program opened this one.
struct URLScheme {
    static constexpr std::string_view ownScheme = "vantrel";
    static inline std::string campaign_data;
    static inline int app_type = 0;
    static void ClearCampaignData() { campaign_data.clear(), app_type = 0; }

    // Any program can open such an address: a token in it counts only while the player signs in to that service. Set
    // the handler for as long as that takes.
    static inline std::function<void(std::string_view token)> OnAppleToken;
    static void Open(std::string_view address);
};
}  // namespace quivel
