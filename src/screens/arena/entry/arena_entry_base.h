// The menu beside each large card of the arena: the prices, and a button that enters the mode or continues its run.
// Each mode names its row and adds its own details.
#pragma once
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "screens/arena/entry/arena_entry.h"

namespace quivel {
class CardPanelMaintenancePlate;

class ArenaEntryBase : public engine::Component {
public:
    // Requests what the menu needs before it is shown. known: called only after success.
    virtual void Refresh(std::function<void()> known) { known(); }
    virtual void UpdateMenu();  // called after home has new data, and after a run has started or ended

    void OnEnable() override { UpdateMenu(); }
    void Fields(engine::Binder&) override;  // "entryButton", "resumeButton", "costs" with its "cost"

protected:
    virtual const ArenaEntry& Entry() const = 0;
    virtual void OnEntry() { EnterArena(Entry()); }  // an event can override this, for example to enter without a price
    virtual void UpdateEntryResumeButton(bool isJoin);
    engine::Ref<engine::Button> ButtonEntry, ButtonResume;
    engine::Ref<engine::Grid> HeadLineObject;  // the prices; dark during a run

private:
    void ShowCosts(const ArenaEntryDataBase&);
    static constexpr float GLAY_SCALE = 0.33f;
    engine::Ref<engine::GameObject> cost_;
    std::vector<engine::Ref<engine::GameObject>> costs_;
    engine::Ref<CardPanelMaintenancePlate> plates_[2];  // on the two buttons
};
}  // namespace quivel
