// Strips over home that tell of a maintenance to come, or of an opponent who was found.
#pragma once
#include <vector>

#include "game/panels/notificaton_animation.h"

namespace quivel {
class MyPageMaintenanceNotification : public engine::Component {
public:
    using Notices = std::vector<NotificatonAnimation::Param>;
    // In place of those that it still shows. They go with the home screen, and before anything else is to be seen.
    static void Show(engine::GameObject& home, Notices);
    void Update() override;
    void OnDisable() override { gameObject().Destroy(); }

private:
    engine::Routine Run(Notices);
    static inline engine::Ref<MyPageMaintenanceNotification> now_;
    bool _isShow = false;
};
}  // namespace quivel
