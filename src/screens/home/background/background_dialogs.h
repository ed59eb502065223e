// What home shows behind its menus: the player's deck, a background of his choice, or one of several by chance.
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "net/requests/home/my_page_tasks.h"

namespace quivel {
using BackgroundChosen = std::function<void(BGType, std::string id, std::vector<std::string> randomIds)>;

struct MyPageBGCustomDialog {
    static void Create(BackgroundChosen onDecide);  // once the server has taken it
};
struct MyPageBGRandomSelectDialog {
    static void Create(const std::vector<std::string>& currentSelectIdList, int panelDepth,
                       std::function<void(std::vector<std::string>)> onDecide);
};
// One of them by chance; "": none of them exists any more.
std::string DecideRandomBG(const std::vector<std::string>& randomIdList);
}  // namespace quivel
