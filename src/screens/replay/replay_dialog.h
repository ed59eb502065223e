// The player's latest online battles, to watch or to select. The functions are in replay_dialog.cpp.
#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace quivel {
struct ReplayInfoItem;
struct ReplayDetailInfo;
struct WayBack;

// The format's name and icon in lists. Some formats have no icon.
struct ReplayFormat {
    std::string name;
    std::string_view icon;
};
ReplayFormat FormatOf(const ReplayInfoItem&);

void OpenReplays();  // requests the list first

// Lets the player select one of these battles, and asks whether it's the right one. The list stays open until the player
// confirms. buttonText: on the button that selects, and on the one that confirms.
void ChooseReplay(std::vector<ReplayInfoItem>, std::string question, std::string buttonText,
                  std::function<void(const ReplayInfoItem&)> onConfirmed);

// Plays the replay stored on the server. Returns false if it is no longer available.
bool StartPlayReplay(const ReplayInfoItem&, const ReplayDetailInfo&, WayBack);
}  // namespace quivel
