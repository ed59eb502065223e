#include "screens/home/next_match.h"

#include "engine/core/world.h"
#include "game/panels/notificaton_animation.h"
#include "game/ui/ui_manager.h"
#include "net/engine/network_host.h"
#include "net/engine/network_manager.h"
#include "net/requests/gathering/gathering_info.h"
#include "net/requests/gathering/home_news.h"
#include "net/requests/home/my_page_tasks.h"
#include "screens/home/my_page_menu.h"

namespace quivel {
static constexpr double LookEvery = 20, TellEvery = 60;  // seconds

static double Time() { return engine::World::Get().clock().unscaledTime; }

NextMatchNotice& NextMatchNotice::Get() {
    return UIManager::GetInstance()->gameObject().NeedComponent<NextMatchNotice>();
}
void NextMatchNotice::Await() {
    auto& own = Get();
    own.looksAt_ = Time() + LookEvery;
    if (!Data::MyPageNotifications->GatheringMatching.empty()) own.tellsAt_ = Time() + TellEvery;
}
void NextMatchNotice::Await(const GatheringInfo& gathering) {
    auto& known = *Data::GatheringMyPageInfo;
    known.IsEntry = gathering.IsIn(), known.IsBattleFinish = gathering.State == GatheringInfo::eState::AFTER_BATTLE;
    Get();  // creates the notice, whose Update does the rest
}
void NextMatchNotice::AwaitWithoutHome() {
    Data::GatheringMyPageInfo->IsEntry = true;  // unknown, so the server is asked
    Get();
}
void NextMatchNotice::LookNow() {
    if (UIManager::GetInstance()) Get().looksAt_ = 0;  // it doesn't exist while the game restarts
}

void NextMatchNotice::Update() {
    auto const& gathering = *Data::GatheringMyPageInfo;
    if (Time() < looksAt_ || !gathering.IsEntry || gathering.IsBattleFinish) return;
    if (UIBase::Ui().IsLocked() || INetworkHost::Current().IsNormalNetworkBattle()) return;
    if (NetworkManager::isConnect()) return;
    looksAt_ = Time() + LookEvery;
    MyPageMenu::LookForInvitations([self = engine::Ref(*this)] {
        if (self) self->Tell();
    });
}
void NextMatchNotice::Tell() {
    auto const& text = Data::MyPageNotifications->GatheringMatching;
    if (text.empty() || Time() < tellsAt_) return;
    tellsAt_ = Time() + TellEvery;
    UIBase::Ui().Run(NotificatonAnimation::Show({{NotificatonAnimation::Param::GatheringMatching, text}}));
}
}  // namespace quivel
