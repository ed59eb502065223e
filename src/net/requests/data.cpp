/*
 * Lists the filled data slots, resets the player's data and holds the codes under maintenance. A
 * slot is listed with its own function for emptying when it is first filled, so Clear can empty
 * slots of different types without knowing them. Changes to the maintenance codes go on to the
 * tutorial once Load is there.
 */
#include "net/requests/data.h"

#include <algorithm>
#include <optional>

#include "engine/data/json.h"
#include "game/decks/deck_edit.h"
#include "game/decks/deck_groups.h"
#include "game/decks/my_rotation.h"
#include "game/player/player_holdings.h"
#include "game/player/player_state.h"
#include "masterdata/cards/card_master.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/master.h"
#include "masterdata/player_records.h"
#include "masterdata/player_static_data.h"
#include "net/engine/network_manager.h"
#include "net/requests/account/load_detail.h"

namespace quivel::Data {
namespace {
struct Listed {
    SlotBase* slot;
    void (*empty)(SlotBase&);
};
// A static inside the function exists from the first call on, so slots can be listed whatever the
// order of initialization.
std::vector<Listed>& Slots() {
    static std::vector<Listed> slots;
    return slots;
}
// No value means that there is no list yet; an empty list means that nothing is under maintenance.
std::optional<std::vector<int>> maintenance;

// The tutorial may end early if its next feature is closed.
void TellTutorial() {
    if (Load) UpdateTutorial({});
}
}  // namespace

void SlotBase::Fill(void (*empty)(SlotBase&)) {
    // A slot stays listed after Clear, so a refill doesn't add it twice. Its address is kept, so
    // the slot has to live as long as Clear may be called.
    if (!std::exchange(isListed_, true)) Slots().push_back({this, empty});
}

void Clear() {
    // Comes first, so that requests don't go on working with data that is being deleted.
    NetworkManager::StopAll();
    for (auto& [slot, empty] : Slots()) empty(*slot);
    Master::SetCurrent(nullptr);
    CardMaster::DeleteAllInstance();
    CardRules::Current() = {};
    PlayerStaticData::Clear();
    PlayerRecords::Current() = {};
    PlayerHoldings::Current() = {};
    MyRotationAllInfo::Current() = {};
    DeckListUtility::DeckGroupDataBase().clear();
    DeckListUtility::CurrentDeckListParamData() = {};
    DeckEdit::Current() = {};  // the slot of the edited deck may be used by now
    PlayerState::Current() = {.CurrentFormat = Format::None};
    IsDisplayStoryFirstTips = false;
    maintenance.reset();
}

Format CurrentFormat() { return PlayerState::Current().CurrentFormat; }
void SetCurrentFormat(Format format) { PlayerState::Current().SetCurrentFormat(format); }

const std::vector<int>* MaintenanceCodeList() { return maintenance ? &*maintenance : nullptr; }
bool IsMaintenance(int code) {
    return maintenance && std::find(maintenance->begin(), maintenance->end(), code) != maintenance->end();
}
void ParseMaintenance(const engine::Json& list) {
    maintenance.emplace();
    for (auto& code : list.Items()) maintenance->push_back(code.ToInt());
    TellTutorial();
}
// Only codes in checkList change. With {1, 4} known, checkList {4, 7} and maintenanceList {7}, the
// result is {1, 7}. Erasing before adding keeps a known code from being listed twice.
void UpdateMaintenance(const std::vector<int>& checkList, const std::vector<int>& maintenanceList) {
    if (!maintenance) maintenance.emplace();
    for (int const code : checkList) {
        auto const known = std::find(maintenance->begin(), maintenance->end(), code);
        if (known != maintenance->end()) maintenance->erase(known);
        if (std::find(maintenanceList.begin(), maintenanceList.end(), code) != maintenanceList.end())
            maintenance->push_back(code);
    }
    TellTutorial();
}
}  // namespace quivel::Data
