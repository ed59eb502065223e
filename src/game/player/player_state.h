// Data from the server for the game's managers. The data store keeps it up to date.
#pragma once
#include <optional>

#include "masterdata/cards/format.h"

namespace quivel {
struct PlayerState {
    static PlayerState& Current();
    static constexpr int TUTORIAL_END = 100;

    std::optional<int> tutorialStep;  // none: nobody is signed in
    bool IsInTutorial() const { return tutorialStep && *tutorialStep != TUTORIAL_END; }
    Format CurrentFormat = Format::Rotation;
    void SetCurrentFormat(Format format) { CurrentFormat = format == Format::Hof ? Format::None : format; }
    struct {
        bool isFinalStage = false, isSpecialMode = false;
    } colosseum;
};
}  // namespace quivel
