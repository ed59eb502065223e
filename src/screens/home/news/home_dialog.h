// An announcement of the server: a picture and up to three ways on. At home, and after battles.
#pragma once
#include <functional>

#include "net/requests/home/offers.h"

namespace quivel {
// Shows it once: when it is closed, its data are cleared. done comes in any case.
void OpenHomeDialog(MyPageHomeDialogData&, std::function<void()> done = {});
void AnnounceAfterBattles();  // results show them, too
}  // namespace quivel
