/*
 * Makes the filter panel and the small card detail from their templates, and holds the filter code
 * that needs no particular panel. Make returns null if the template doesn't exist, and
 * ConnectButton accepts that null by greying out the button.
 */
#include <algorithm>

#include "engine/core/templates.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_manager.h"
#include "screens/cards/filter/filter_controller.h"
#include "screens/cards/simple_card_detail.h"

namespace quivel {
template <class Panel>
static Panel* MakePanel(std::string_view path, engine::GameObject& parent) {
    if (!IsTemplate(path)) return nullptr;
    auto& object = engine::MakeTemplate(path, &parent);
    object.SetLayer(parent.layer, true);
    object.SetLocalPosition(engine::Vec3(0));
    return object.GetComponent<Panel>();
}
void FilterController::ConnectButton(engine::Button& button, FilterController* panel) {
    UIManager::SetObjectToGrey(button.gameObject(), !panel);
    if (!panel) return;
    FilterParameter all;
    // The filter as it is now becomes the standard for "nothing chosen", so connect the button
    // while the panel is unrestricted. Each OnValidate compares the current filter with this copy
    // and switches the sprite.
    panel->GetFilterParameter(all);
    panel->OnValidate.Add([panel, all = std::move(all), button = engine::Ref(button)] {
        FilterParameter now;
        panel->GetFilterParameter(now);
        if (button) button->SetNormalSprite(now == all ? "btn_common_01_s_off" : "btn_common_03_s_off");
    });
}
FilterController* FilterController::Make(engine::GameObject& parent) {
    return MakePanel<FilterController>("UI/layoutParts/CardFilter", parent);
}
SimpleCardDetail* SimpleCardDetail::Make(engine::GameObject& parent) {
    return MakePanel<SimpleCardDetail>("UI/layoutParts/SimpleCardDetail", parent);
}

void FilterController::SetMyRotationFilterParam(FilterParameter& filter, MyRotationFilterType type,
                                                const MyRotationInfo& info) {
    auto const& hidden = MyRotationAllInfo::Current().DisableCardPackIdList;
    if (type != MyRotationFilterType::DECK) filter.DisableCardSetidList = hidden;
    // The loop below appends, so without clearing, a repeated call would double the sets. DECK
    // ends with no rotation sets and leaves DisableCardSetidList as it was, while
    // CARD_POOL_ALL_PACK gets every available set that isn't hidden.
    if (type == MyRotationFilterType::DECK || type == MyRotationFilterType::CARD_POOL_ALL_PACK)
        filter.CardSetIdList2.clear();
    if (type == MyRotationFilterType::CARD_POOL_SELECT_ONLY) filter.CardSetIdList2 = info.CardPadkIdList;
    if (type == MyRotationFilterType::CARD_POOL_ALL_PACK)
        for (auto const* const set :
             FormatBehaviorManager::GetDefaultBehaviour(Format::MyRotation).AvailableCardSetNameList())
            if (!std::ranges::count(hidden, set->ID)) filter.CardSetIdList2.push_back(set->ID);
}
}  // namespace quivel
