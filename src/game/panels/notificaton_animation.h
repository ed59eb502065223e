// A strip that comes down from the top of the screen and shows short messages, one after the other.
#pragma once
#include <string>
#include <vector>

#include "engine/core/routine.h"
#include "engine/ui/widget.h"

namespace quivel {
class NotificatonAnimation : public engine::Component {
public:
    struct Param {
        // clang-format off
        enum Type { Result, MaintenanceOnHome, MaintenanceOnResult, GatheringMatching, GachaResult, TemporaryDeckResult, MissionCleared };
        // clang-format on
        Type _type = Result;
        std::string _text;
    };
    // Ends after the last one has gone.
    static engine::Routine Exec(engine::Ref<NotificatonAnimation>, std::vector<Param> paramList);
    static engine::Routine Show(std::vector<Param>);  // on a strip of its own, above whatever is there
    void Awake() override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::GameObject> _root;
    std::array<engine::Ref<engine::Label>, 2> _labels;  // they take turns
    engine::Vec3 _rootInitialPos{0}, _labelInitialPos{0};
};
}  // namespace quivel
