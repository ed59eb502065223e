// The player's latest battles over the net, to be seen again. Bodies: replay_dialog.cpp.
#pragma once

namespace quivel {
void OpenReplays();  // asks the server for them first
}
