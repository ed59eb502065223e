// Parameters for opening the screen of all stories.
#pragma once
#include <optional>

namespace quivel {
struct StorySelectPageParam {
    std::optional<int> SelectSectionId;  // opens this section at once
};
}  // namespace quivel
