// A strip at the top of the screen that shows short messages, one after the other.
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
    // Ends when the last message has disappeared.
    static engine::Routine Exec(engine::Ref<NotificatonAnimation>, std::vector<Param> paramList);
    static engine::Routine Show(std::vector<Param>);  // creates its own strip, above everything else
    void Awake() override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::GameObject> _root;
    std::array<engine::Ref<engine::Label>, 2> _labels;  // these take turns
    engine::Vec3 _rootInitialPos{0}, _labelInitialPos{0};
};
}  // namespace quivel
