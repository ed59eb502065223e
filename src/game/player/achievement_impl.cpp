/*
 * Passes sign-in, sign-out and earned achievements on to the games service, all through static
 * state shared by the whole program. UseService has to come first, as the other calls to the
 * service return early without one. The service answers through callbacks, and OnSignIn records
 * each answer in memory and in the preferences.
 */
#include "game/player/achievement_impl.h"

#include <algorithm>

#include "framework/util/player_prefs_wrapper.h"
#include "game/player/player_holdings.h"
#include "masterdata/player_records.h"
#include "masterdata/player_static_data.h"

namespace quivel {
void AchievementImpl::UseService(std::shared_ptr<IGamesService> service, Names names) {
    service_ = std::move(service);
    names_ = std::move(names);
    isSignedIn_ = false;
}
void AchievementImpl::OnSignIn(bool isSignedIn) {
    isSignedIn_ = isSignedIn;
    PlayerPrefsWrapper::SetValue(PlayerPrefsWrapper::SOCIAL_ACHIEVEMENT_SIGNIN, int(isSignedIn));
}
void AchievementImpl::SignIn(Answer answer) {
    if (!service_) return;
    service_->SignIn([answer](bool isSignedIn) {
        OnSignIn(isSignedIn);
        if (answer) answer(isSignedIn);
    });
}
void AchievementImpl::ShowAchievements(Answer answer) {
    SignIn([answer](bool isSignedIn) {
        if (isSignedIn) {
            for (auto const& name : Earned()) service_->Release(name);
            service_->ShowAchievements();
        }
        if (answer) answer(isSignedIn);
    });
}
void AchievementImpl::SignOut(std::function<void()> done) {
    if (!service_) return;
    // Cleared before the service answers, so ReleaseAchievement stops reporting at once; the
    // preference changes only when the answer arrives.
    isSignedIn_ = false;
    service_->SignOut([done] {
        OnSignIn(false);
        if (done) done();
    });
}
void AchievementImpl::ReleaseAchievement(const std::string& name) {
    if (!service_ || !isSignedIn_) return;
    service_->Release(name);
    // Nothing here remembers what was sent, so the service gets the same names again on each call.
    for (auto const& earned : Earned()) service_->Release(earned);
}
std::vector<std::string> AchievementImpl::Earned() {
    constexpr int levels[] = {10, 25, 40}, ranks[] = {5, 9, 13, 17};
    std::vector<std::string> earned;
    // Class ids start at 1, hence id - 1. Level 27 passes 10 and 25 but not 40, so it adds the
    // first two names.
    for (auto const& [id, mine] : PlayerHoldings::Current().GetClassPrmDictionary())
        for (int i = 0; i < 3 && CardBasePrm::ClanTypeIsUseable(ClanType(id)); ++i)
            if (mine.ClassCharaLv >= levels[i]) earned.push_back(names_.levels[id - 1][i]);
    // The better of the two formats counts: ranks 6 and 13 give 13, which earns the first three
    // names.
    int const best = std::max(PlayerStaticData::RankRecord(Format::Rotation).rank,
                              PlayerStaticData::RankRecord(Format::Unlimited).rank);
    for (int i = 0; i < 4; ++i)
        if (best >= ranks[i]) earned.push_back(names_.ranks[i]);
    return earned;
}
}  // namespace quivel
