// The player's latest battles over the net, to be seen again or to be chosen from. Bodies: replay_dialog.cpp.
#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace quivel {
struct ReplayInfoItem;
struct ReplayDetailInfo;
struct WayBack;

// How it was played, as lists name it; some have no sign.
struct ReplayFormat {
    std::string name;
    std::string_view icon;
};
ReplayFormat FormatOf(const ReplayInfoItem&);

void OpenReplays();  // asks the server for them first

// Of these the player chooses one: it takes the button's text, and closes the list. One alone is shown, to be confirmed.
void ChooseReplay(std::string title, std::string buttonText, std::vector<ReplayInfoItem>,
                  std::function<void(const ReplayInfoItem&)> onChosen);
void ConfirmReplay(std::string title, std::string buttonText, const ReplayInfoItem&, std::function<void()> onConfirmed);

// As the server has kept it. False: it can't be seen any more.
bool StartPlayReplay(const ReplayInfoItem&, const ReplayDetailInfo&, WayBack);
}  // namespace quivel
