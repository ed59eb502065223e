#include "engine/core/templates.h"
#include "game/prefab_mgr.h"
#include "screens/cards/filter/filter_controller.h"
#include "screens/cards/simple_card_detail.h"

namespace quivel {
template <class Panel> static Panel* MakePanel(std::string_view path, engine::GameObject& parent) {
    if (!IsTemplate(path)) return nullptr;
    auto& object = engine::MakeTemplate(path, &parent);
    object.SetLayer(parent.layer, true);
    object.SetLocalPosition(engine::Vec3(0));
    return object.GetComponent<Panel>();
}
FilterController* FilterController::Make(engine::GameObject& parent) { return MakePanel<FilterController>("UI/layoutParts/CardFilter", parent); }
SimpleCardDetail* SimpleCardDetail::Make(engine::GameObject& parent) { return MakePanel<SimpleCardDetail>("UI/layoutParts/SimpleCardDetail", parent); }

void FilterController::SetMyRotationFilterParam(FilterParameter& filter, MyRotationFilterType type, const MyRotationInfo& info) {
    if (type == MyRotationFilterType::CARD_POOL_SELECT_ONLY) filter.CardSetIdList2 = info.CardPadkIdList;
    if (type == MyRotationFilterType::DECK) filter.CardSetIdList2.clear();
}
}  // namespace quivel
