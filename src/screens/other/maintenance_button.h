// Greys out its button while the feature behind it is under maintenance.
#pragma once
#include "game/ui/ui_manager.h"
#include "net/requests/data.h"

namespace quivel {
class MaintenanceButton : public engine::Component {
public:
    int _type = 0;  // the server's maintenance code
    void Start() override { Refresh(); }
    void OnEnable() override { Refresh(); }
    void Fields(engine::Binder& b) override { b("_type", _type); }

private:
    void Refresh() const {
        if (Data::IsMaintenance(_type)) UIManager::SetObjectToGrey(gameObject(), true);
    }
};
}  // namespace quivel
