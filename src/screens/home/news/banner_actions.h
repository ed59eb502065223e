// The actions of banners and announcements. Each has a keyword and an argument.
#pragma once
#include <functional>
#include <string>
#include <string_view>

namespace quivel {
struct BannerAction {
    std::string_view word;
    void (*go)(const std::string& status);
    bool isSilent = false;  // the action plays its own sound, or none
};
// To add an action, add a row in banner_actions.cpp. Keywords of SceneTransition work, too. Returns false if the
// keyword is unknown.
bool SceneChangeBySetting(std::string_view click, const std::string& status);
}  // namespace quivel
