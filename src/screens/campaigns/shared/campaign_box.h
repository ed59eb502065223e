// A chest that comes by itself, says what it is for, opens with a sound of its campaign, and goes.
#pragma once
#include <functional>
#include <string_view>

namespace engine {
class GameObject;
}

namespace quivel {
// It answers what goes with it, for whoever wants it to end earlier: then `opened` never comes. cue: a sheet of its own.
engine::GameObject& OpenCampaignBox(std::string_view caption, int grade, std::string_view cue,
                                    std::function<void()> opened);
}  // namespace quivel
