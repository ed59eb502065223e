// A long list downwards whose items differ in height, such as a chat: only those in view exist as objects, as many as it
// takes. Items come at either end and may change their height; whatever is looked at stays where it is.
//     list->Init(makeObject, [this](GameObject& object, int index) { … show item index … });
//     list->AddItemList(heights, true);
// It stands in a scroll view, beside a widget that is as long as all items and tells the view so.
#pragma once
#include "engine/ui/scroll_view.h"

namespace quivel {
class UIWrapVariableContentVertical : public engine::Component {
public:
    using GameObject = engine::GameObject;
    struct ItemParam {
        float Position;  // of its upper edge; the first one that came is at 0, below it are lower values
        int Size;
    };
    void Init(std::function<GameObject&()> makeObject, std::function<void(GameObject&, int index)> onInitializeItem);
    void AddItemList(const std::vector<int>& sizes, bool isBottom);
    void UpdateItemSize(int index, int size);  // what lies below it stays in its place on the screen
    void ShowAgain(int index);                 // it tells something else
    const std::vector<ItemParam>& ItemParamList() const { return items_; }

    bool IsScrollEnableSize() const;  // longer than the view
    bool IsBottom() const;            // the last item is in view, or all are
    bool IsShown(int index) const;
    void ResetScrollPositionByIndex(int index);  // its lower edge to that of the view, as far as the list's ends allow
    void ResetScrollPositionBottom() { ResetScrollPositionByIndex(int(items_.size()) - 1); }
    void ResetScrollPositionBottomEasing();
    void WrapContent();  // after the view itself has changed

    void Update() override;
    void OnEnable() override;
    void Fields(engine::Binder&) override;

private:
    struct Child {
        engine::Ref<GameObject> object;
        int item;  // -1: none
    };
    struct Heard {
        Heard() = default;
        Heard(const Heard&) {}
        engine::Event<void()>::Token token;
    } heard_;
    void UpdateLength();
    float WayTo(int index) const;  // how far the content has to rise
    void Show(Child&, int item);
    engine::Ref<engine::ScrollView> scrollView_;
    engine::Ref<engine::Widget> length_;
    std::function<GameObject&()> makeObject_;
    std::function<void(GameObject&, int)> onInitializeItem_;
    std::vector<ItemParam> items_;
    std::vector<Child> children_;
    float easing_ = 0;  // seconds left on the way to the bottom
    bool isWrapping_ = false;
};
}  // namespace quivel
