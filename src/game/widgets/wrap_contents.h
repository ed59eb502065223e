// Tells a scroll view and its bar the length of a list of which only a few rows exist. It uses an invisible widget with
// that length, beside the list, not below it.
#pragma once
#include "engine/ui/lists.h"

namespace quivel {
class WrapContentsScrollBarSize : public engine::Component {
public:
    void ContentUpdate();  // call it after the number of rows has changed
    void Start() override { ContentUpdate(); }
    void Fields(engine::Binder&) override;

protected:
    engine::Ref<engine::WrapList> wrapContent;
    engine::Ref<engine::ScrollView> _scrollView;  // set if the view can scroll horizontally; null: the list is vertical
};
}  // namespace quivel
