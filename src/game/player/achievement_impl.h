// What the player has achieved is achieved at the device's games service, too. Without a service nothing happens.
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "masterdata/cards/card_base_prm.h"

namespace quivel {
class IGamesService {
public:
    virtual ~IGamesService() = default;
    virtual void SignIn(std::function<void(bool isSignedIn)>) = 0;
    virtual void SignOut(std::function<void()>) = 0;
    virtual void ShowAchievements() = 0;
    virtual void Release(const std::string& achievement) = 0;  // by the service's own name for it
};

struct AchievementImpl {
    enum Level { First, Second, Third };  // a class at 10, 25 and 40
    enum Rank { RANK_D, RANK_C, RANK_B, RANK_A };
    // Their names at the service, as they are registered there. What the server reports brings its own.
    struct Names {
        std::string levels[ClassCount][3], ranks[4];
    };
    static void UseService(std::shared_ptr<IGamesService>, Names);  // none: there is none on this device

    using Answer = std::function<void(bool)>;
    static void SignIn(Answer = {});
    static void ShowAchievements(Answer = {});
    static void SignOut(std::function<void()> = {});
    static void ReleaseAchievement(const std::string& name);  // and all that he has earned
    static std::vector<std::string> Earned();                 // by his classes and ranks
    static bool IsThere() { return bool(service_); }
    static bool IsSignedIn() { return isSignedIn_; }

private:
    static void OnSignIn(bool isSignedIn);
    static inline std::shared_ptr<IGamesService> service_;
    static inline Names names_;
    static inline bool isSignedIn_ = false;
};
}  // namespace quivel
