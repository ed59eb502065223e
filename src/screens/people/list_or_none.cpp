/*
 * Switches between a filled list and the line for an empty one, and carries the scroll offset over
 * from one filling to the next.
 */
#include "screens/people/list_or_none.h"

#include "game/widgets/center_loading.h"

namespace quivel {
void ListOrNone::Show(int count, List::InitializePlate fill, List::FilesOf filesOf, List::Then shown) {
    auto const height = [this] { return list_->ScrollView().gameObject().LocalPosition().y; };
    // Distance scrolled since the last filling, 0 the first time. Example: a list that began at
    // 100 and now stands at 340 is moved by 240 after the rebuild.
    float const way = top_ ? height() - *top_ : 0;
    none_->SetActive(count == 0);
    if (count == 0) {
        list_->CreateScrollView(0, std::move(fill));  // also cancels a list that is still loading
        list_->SetVisiable(false);
        loading_ = nullptr;
        if (shown) shown();
        return;
    }
    loading_ = ShowCenterLoading(true);
    list_->CreateScrollView(count, std::move(fill), std::move(filesOf), [this, height, way, shown = std::move(shown)] {
        top_ = height();
        list_->ScrollView().MoveRelative({0, way});
        // The new list may be shorter than the old offset.
        list_->ScrollView().RestrictWithinBounds(true);
        loading_ = nullptr;
        if (shown) shown();
    });
}
}  // namespace quivel
