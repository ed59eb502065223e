// Makes a scroll view and its bar know how long a list is of which only a few rows exist: an unseen widget of its
// length. It stands beside the list, not below it.
#pragma once
#include "engine/ui/lists.h"

namespace quivel {
class WrapContentsScrollBarSize : public engine::Component {
public:
    void ContentUpdate();  // after the number of rows has changed
    void Start() override { ContentUpdate(); }
    void Fields(engine::Binder&) override;

protected:
    engine::Ref<engine::WrapList> wrapContent;
    engine::Ref<engine::ScrollView> _scrollView;  // one that may move sideways; none: the list goes down
};
}  // namespace quivel
