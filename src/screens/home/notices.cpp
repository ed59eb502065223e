/*
 * Shows one set of banners at a time above home: a later call destroys the object of the earlier
 * one and starts a new routine. The routine waits, plays the banners and then destroys its own
 * object, while Update ends it early if another scene opens.
 */
#include "screens/home/notices.h"

#include "game/global/places.h"
#include "game/ui/ui_manager.h"

namespace quivel {
static constexpr float WAIT_TIME = 0.5f;

void MyPageMaintenanceNotification::Show(engine::GameObject& home, Notices notices) {
    // An empty list leaves banners that are still on screen alone.
    if (notices.empty()) return;
    if (now_) now_->gameObject().Destroy();
    auto& object = engine::GameObject::Create("notices", &home);
    now_ = object.AddComponent<MyPageMaintenanceNotification>();
    now_->StartRoutine(now_->Run(std::move(notices)));
}
engine::Routine MyPageMaintenanceNotification::Run(Notices notices) {
    auto& ui = *UIManager::GetInstance();
    // The wait comes first, so the banners appear at least half a second late even without a
    // dialog.
    do co_await engine::Seconds(WAIT_TIME);
    while (ui.isFading() || ui.isOpenDialog());  // waits until the player has read the news
    auto& strip = engine::AddChild(gameObject(), ui.Template("notificationAnimation"));
    strip.SetLayer(Global::SYSTEM_UI_LAYER, true);
    strip.SetActive(true);
    _isShow = true;
    co_await NotificatonAnimation::Exec(strip.GetComponent<NotificatonAnimation>(), std::move(notices));
    gameObject().Destroy();
}
void MyPageMaintenanceNotification::Update() {
    if (_isShow && !UIManager::GetInstance()->IsCurrentScene(ViewScene::MyPage)) gameObject().Destroy();
}
}  // namespace quivel
