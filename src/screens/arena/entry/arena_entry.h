// All modes of the arena are entered alike: how does he want to pay, is he sure, the request, and on. Who has a run goes
// on with it, and pays nothing. A mode is a row:
//     static const ArenaEntry sealed{.title = "Sealed_Entry_0001", …, .Data = …, .Pay = …, .GoOn = …};
//     EnterArena(sealed);
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "game/ui/view_scene.h"
#include "masterdata/items.h"
#include "net/engine/network_task.h"
#include "net/requests/arena/arena_data.h"
#include "screens/other/web_pages.h"
#include "screens/shop/shared/ways_to_pay.h"

namespace engine {
class GameObject;
}

namespace quivel {
struct ArenaEntry {
    // ---- keys of texts
    const char* title;             // of the dialog
    const char* info = "";         // what the mode is
    const char* instruction = "";  // "How do you want to enter?"
    const char* name;              // in the question about the price: "Entry for …"
    const char* confirmTitle = "Arena_0005";
    const char* button = "Dia_Arena_003_Button";
    const char* resume[3] = {};  // asks before a run goes on: title, text, button; none: it goes on at once

    std::int64_t ticket = Item::ID_CHALLENGE_TICKET;
    std::function<const ArenaEntryDataBase*()> Data;  // none: the mode isn't offered just now
    std::function<TaskPtr(eARENA_PAY)> Pay;           // the request; its answer has to say that he is in
    std::function<void()> GoOn;                       // after it, and to go on with a run
    ViewScene screen;                                 // where that leads; without it the buttons are grey

    // ---- what only some have
    WebViewHelper::WebViewType rates = WebViewHelper::WebViewType::NONE;  // the page of what is left to chance
    std::function<void(engine::GameObject& place)> ShowDetail = {};       // fills the dialog's middle, 700 x 150
    std::function<std::string()> PriceNote = {};                          // more lines in the question about the price
    std::vector<int> maintenanceTypes = {};                               // any of them closes it
};

void EnterArena(const ArenaEntry&);     // goes on with a run, or asks how to pay for a new one
void AskHowToEnter(const ArenaEntry&);  // only that
Price PriceOf(const ArenaEntry&, eARENA_PAY);
std::vector<eARENA_PAY> WaysToEnter(const ArenaEntryDataBase&);  // those that have a price
}  // namespace quivel
