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

// Lets the player select one of these battles. The button has this text, and closes the list. A single battle is only
// shown for confirmation.
void ChooseReplay(std::string title, std::string buttonText, std::vector<ReplayInfoItem>,
                  std::function<void(const ReplayInfoItem&)> onChosen);
void ConfirmReplay(std::string title, std::string buttonText, const ReplayInfoItem&, std::function<void()> onConfirmed);

// Plays the replay stored on the server. Returns false if it is no longer available.
bool StartPlayReplay(const ReplayInfoItem&, const ReplayDetailInfo&, WayBack);
}  // namespace quivel
