#include "screens/people/list_or_none.h"

#include "game/widgets/center_loading.h"

namespace quivel {
void ListOrNone::Show(int count, List::InitializePlate fill, List::FilesOf filesOf, List::Then shown) {
    float const way = std::exchange(isShown_, true) ? list_->Way() : 0;
    none_->SetActive(count == 0);
    if (count == 0) {
        list_->CreateScrollView(0, std::move(fill));  // also in place of one that is on its way
        list_->SetVisiable(false);
        loading_ = nullptr;
        if (shown) shown();
        return;
    }
    loading_ = ShowCenterLoading(true);
    list_->CreateScrollView(count, std::move(fill), std::move(filesOf), [this, way, shown = std::move(shown)] {
        list_->MoveTo(way);
        list_->ScrollView().RestrictWithinBounds(true);
        loading_ = nullptr;
        if (shown) shown();
    });
}
}  // namespace quivel
