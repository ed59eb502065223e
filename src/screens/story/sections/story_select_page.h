// How other screens call the one of all stories.
#pragma once
#include <optional>

namespace quivel {
struct StorySelectPageParam {
    std::optional<int> SelectSectionId;  // it leads on there at once
};
}  // namespace quivel
