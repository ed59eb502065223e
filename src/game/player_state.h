// What the game's managers read of the server's answers. The data store keeps it up to date.
#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string_view>

#include "masterdata/card_rules.h"
#include "masterdata/format.h"

namespace quivel {
struct PlayerState {
    static PlayerState& Current();
    static constexpr int TUTORIAL_END = 100;

    std::optional<int> tutorialStep;  // none: nobody is signed in
    bool IsInTutorial() const { return tutorialStep && *tutorialStep != TUTORIAL_END; }
    Format CurrentFormat = Format::Rotation;
    struct { bool isFinalStage = false, isSpecialMode = false; } colosseum;
    // The rules of a rotation that players put together; none for an unknown id.
    std::function<std::shared_ptr<const IMyRotationInfo>(std::string_view id)> findMyRotation;
};
}  // namespace quivel
