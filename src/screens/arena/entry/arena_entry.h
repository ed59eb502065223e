// All arena modes are entered the same way: choose how to pay, confirm, send the request, continue. A player with a run
// under way continues it and pays nothing. Each mode is a row:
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
    // ---- text ids
    const char* title;             // title of the dialog
    const char* info = "";         // describes the mode
    const char* instruction = "";  // "How do you want to enter?"
    const char* name;              // in the question about the price: "Entry for …"
    const char* confirmTitle = "Arena_0005";
    const char* button = "Dia_Arena_003_Button";
    const char* resume[3] = {};  // question before a run is continued: title, text, button; null: there is none

    std::int64_t ticket = Item::ID_CHALLENGE_TICKET;
    std::function<const ArenaEntryDataBase*()> Data;  // returns null while the mode isn't offered
    std::function<TaskPtr(eARENA_PAY)> Pay;           // the request; its answer must record the entry
    std::function<void()> GoOn;                       // called after the entry, and to continue a run
    ViewScene screen;  // the screen that GoOn opens; if it's missing, the buttons are grey

    // ---- for some modes only
    WebViewHelper::WebViewType rates = WebViewHelper::WebViewType::NONE;  // the page with the odds
    std::function<void(engine::GameObject& place)> ShowDetail = {};       // fills the middle of the dialog, 700 x 150
    std::function<std::string()> PriceNote = {};  // further lines in the question about the price
    std::vector<int> maintenanceTypes = {};       // maintenance of any of these closes the mode
};

void EnterArena(const ArenaEntry&);     // continues a run, or asks how to pay for a new one
void AskHowToEnter(const ArenaEntry&);  // always asks how to pay
Price PriceOf(const ArenaEntry&, eARENA_PAY);
std::vector<eARENA_PAY> WaysToEnter(const ArenaEntryDataBase&);  // the ways that have a price
}  // namespace quivel
