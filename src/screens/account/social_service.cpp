/*
 * Starts a platform sign-in and waits for it in a routine, which hands the account, or nullopt
 * after a timeout, to the caller's callback. Wait and the service's callback share one Answer, so
 * a reply after the timeout still has a place to write to but is no longer read. running blocks a
 * second sign-in while the first one waits, and known keeps the last account for reuse.
 */
#include "screens/account/social_service.h"

#include "framework/util/time_util.h"
#include "game/ui/ui_host.h"
#include "net/engine/network_manager.h"
#include "net/engine/network_ui.h"

namespace quivel {
namespace {
struct Answer {
    bool isThere = false;
    std::optional<SocialAccount> account;
};
struct Known {
    SocialAccount account;
    double since = 0;
};
std::optional<Known> known;
engine::RunningRoutine running;

engine::Routine Wait(std::shared_ptr<const Answer> answer, SocialService::Done done) {
    auto* const ui = NetworkManager::UI();
    if (ui) ui->StartLoading("");
    std::function<bool()> isOver = [answer, end = TimeUtil::Uptime() + SocialServiceUtility::SignInTimeout] {
        return answer->isThere || TimeUtil::Uptime() > end;
    };
    co_await engine::Until(std::move(isOver));
    if (ui) ui->StopLoading();
    if (ui && !answer->isThere) ui->OpenSocialServiceNoResponseErrorPopup();
    if (answer->account) known = Known{*answer->account, TimeUtil::Uptime()};
    done(answer->account);
}
}  // namespace

void SocialServiceUtility::SignIn(SocialService::Type type, SocialService::Done done) {
    if (!SocialService::Now || !running.IsDone()) return;
    // A recent sign-in of the same type is reused: after 600 seconds done runs at once, after 1801
    // the service is asked again.
    if (known && known->account.type == type && TimeUtil::Uptime() - known->since <= ID_TOKEN_TIMEOUT)
        return done(known->account);
    auto const answer = std::make_shared<Answer>();
    running = UiHost::Get().Run(Wait(answer, std::move(done)));
    SocialService::Now->SignIn(type, [answer](std::optional<SocialAccount> account) {
        answer->account = std::move(account);
        answer->isThere = true;
    });
}
void SocialServiceUtility::SignOut(SocialService::Type type) {
    known.reset();
    if (SocialService::Now) SocialService::Now->SignOut(type);
}
}  // namespace quivel
