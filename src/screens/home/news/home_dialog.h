// An announcement from the server, with a picture and up to three buttons. It is shown at home and after battles.
#pragma once
#include <functional>

#include "net/requests/home/offers.h"

namespace quivel {
// Shows the announcement once: closing it clears the data. `done` is always called.
void OpenHomeDialog(MyPageHomeDialogData&, std::function<void()> done = {});
void AnnounceAfterBattles();  // the result screens show announcements, too
}  // namespace quivel
