// Dialogs for home's background: the player's deck, a chosen background, or a random one from a list.
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "net/requests/home/my_page_tasks.h"

namespace quivel {
using BackgroundChosen = std::function<void(BGType, std::string id, std::vector<std::string> randomIds)>;

struct MyPageBGCustomDialog {
    static void Create(BackgroundChosen onDecide);  // onDecide: called when the server has accepted the choice
};
struct MyPageBGRandomSelectDialog {
    static void Create(const std::vector<std::string>& currentSelectIdList,
                       std::function<void(std::vector<std::string>)> onDecide);
};
// Picks a random one; returns "" if none of them exists any more.
std::string DecideRandomBG(const std::vector<std::string>& randomIdList);
}  // namespace quivel
