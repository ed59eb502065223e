// A list, or a line that says why it is empty. If it is filled again, the scroll position stays.
#pragma once
#include "game/widgets/simple_scroll_view.h"

namespace quivel {
class ListOrNone : public engine::Component {
public:
    using List = SimpleScrollViewUI;
    void Show(int count, List::InitializePlate, List::FilesOf, List::Then shown = {});
    List& Rows() const { return *list_; }
    void Fields(engine::Binder& b) override { b("list", list_), b("none", none_); }

private:
    engine::Ref<List> list_;
    engine::Ref<engine::GameObject> none_;
    std::shared_ptr<void> loading_;  // shows the indicator until the first rows are visible
    std::optional<float> top_;       // position of the list before any scrolling
};
}  // namespace quivel
