// Banners above home that announce maintenance, or an opponent who was found.
#pragma once
#include <vector>

#include "game/panels/notificaton_animation.h"

namespace quivel {
class MyPageMaintenanceNotification : public engine::Component {
public:
    using Notices = std::vector<NotificatonAnimation::Param>;
    // Replaces notices that are still shown. They disappear when another screen opens.
    static void Show(engine::GameObject& home, Notices);
    void Update() override;
    void OnDisable() override { gameObject().Destroy(); }

private:
    engine::Routine Run(Notices);
    static inline engine::Ref<MyPageMaintenanceNotification> now_;
    bool _isShow = false;
};
}  // namespace quivel
