#include "screens/arena/entry/arena_entry_base.h"

#include <algorithm>

#include "game/prefab_mgr.h"
#include "game/ui/ui_manager.h"
#include "screens/home/tabs/card_panel.h"
#include "screens/shop/shared/product_parts.h"

namespace quivel {
void ArenaEntryBase::UpdateMenu() {
    auto const& entry = Entry();
    auto const* const data = entry.Data();
    ButtonEntry->onClick.Set([this] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        OnEntry();
    });
    ButtonResume->onClick.Set([this] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
        EnterArena(Entry());
    });
    ShowCosts(data ? *data : ArenaEntryDataBase());
    bool const isJoin = data && data->isJoin;
    UpdateEntryResumeButton(isJoin);
    auto& shown = isJoin ? *ButtonResume : *ButtonEntry;
    bool const isClosed = std::ranges::any_of(entry.maintenanceTypes, Data::IsMaintenance);
    CardPanelMaintenancePlate::SetMaintenanceVisible(isClosed, shown, plates_[isJoin], 10);
    bool const isThere = data && IsTemplate("UI/" + std::string(ViewSceneName(entry.screen)));
    if (!isThere && !isClosed) UIManager::SetObjectToGrey(shown.gameObject(), true);
}
void ArenaEntryBase::UpdateEntryResumeButton(bool isJoin) {
    ButtonEntry->gameObject().SetActive(!isJoin);
    ButtonResume->gameObject().SetActive(isJoin);
    if (!isJoin) return;
    for (auto* const widget : HeadLineObject->gameObject().GetComponentsInChildren<engine::Widget>(true))
        widget->color = {widget->color.r * GLAY_SCALE, widget->color.g * GLAY_SCALE, widget->color.b * GLAY_SCALE, 1};
}
void ArenaEntryBase::ShowCosts(const ArenaEntryDataBase& data) {
    for (auto const& old : std::exchange(costs_, {})) old->Destroy();
    for (auto const way : WaysToEnter(data)) {
        auto& object = engine::AddChild(HeadLineObject->gameObject(), *cost_);
        object.SetActive(true);
        object.NeedComponent<PriceTag>().Show(PriceOf(Entry(), way));
        costs_.emplace_back(object);
    }
    HeadLineObject->Reposition();
}
void ArenaEntryBase::Fields(engine::Binder& b) {
    b("entryButton", ButtonEntry), b("resumeButton", ButtonResume), b("costs", HeadLineObject),
        b.Template("cost", cost_);
}
}  // namespace quivel
