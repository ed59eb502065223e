// What stands beside the arena's large cards: a mode with its prices, and one of two buttons: to enter it, or to go on
// with the run that he has. A mode names its row, and adds whatever else it has to tell.
#pragma once
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "screens/arena/entry/arena_entry.h"

namespace quivel {
class CardPanelMaintenancePlate;

class ArenaEntryBase : public engine::Component {
public:
    // Whatever has to be asked before it is shown. known: comes only after a success.
    virtual void Refresh(std::function<void()> known) { known(); }
    virtual void UpdateMenu();  // home's news have come, a run has begun or ended

    void OnEnable() override { UpdateMenu(); }
    void Fields(engine::Binder&) override;  // "entryButton", "resumeButton", "costs" with its "cost"

protected:
    virtual const ArenaEntry& Entry() const = 0;
    virtual void OnEntry() { EnterArena(Entry()); }  // a free one asks nothing, for instance
    virtual void UpdateEntryResumeButton(bool isJoin);
    engine::Ref<engine::Button> ButtonEntry, ButtonResume;
    engine::Ref<engine::Grid> HeadLineObject;  // the prices: dark while a run is under way

private:
    void ShowCosts(const ArenaEntryDataBase&);
    static constexpr float GLAY_SCALE = 0.33f;
    engine::Ref<engine::GameObject> cost_;
    std::vector<engine::Ref<engine::GameObject>> costs_;
    engine::Ref<CardPanelMaintenancePlate> plates_[2];  // of the two buttons
};
}  // namespace quivel
