// What banners and announcements do when they are tapped: a word, and an argument.
#pragma once
#include <functional>
#include <string>
#include <string_view>

namespace quivel {
struct BannerAction {
    std::string_view word;
    void (*go)(const std::string& status);
    bool isSilent = false;  // it has a sound of its own, or none
};
// A new one is a row of banner_actions.cpp; the words of SceneTransition count, too. False: nobody knows the word.
bool SceneChangeBySetting(std::string_view click, const std::string& status);
}  // namespace quivel
