// Reports the player's achievements to the device's games service. Does nothing if there is none.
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
    virtual void Release(const std::string& achievement) = 0;  // by its name at the service
};

struct AchievementImpl {
    enum Level { First, Second, Third };  // when a class reaches level 10, 25 and 40
    enum Rank { RANK_D, RANK_C, RANK_B, RANK_A };
    // Names of the achievements at the service. Achievements that the server reports contain their own names.
    struct Names {
        std::string levels[ClassCount][3], ranks[4];
    };
    static void UseService(std::shared_ptr<IGamesService>, Names);  // null: the device has no service

    using Answer = std::function<void(bool)>;
    static void SignIn(Answer = {});
    static void ShowAchievements(Answer = {});
    static void SignOut(std::function<void()> = {});
    static void ReleaseAchievement(const std::string& name);  // also reports all that the player has earned earlier
    static std::vector<std::string> Earned();                 // those for classes and ranks
    static bool IsThere() { return bool(service_); }
    static bool IsSignedIn() { return isSignedIn_; }

private:
    static void OnSignIn(bool isSignedIn);
    static inline std::shared_ptr<IGamesService> service_;
    static inline Names names_;
    static inline bool isSignedIn_ = false;
};
}  // namespace quivel
