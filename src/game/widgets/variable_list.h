// A long vertical list with items of different heights, such as a chat. Only visible items exist as objects. Items can
// be added at both ends and can change their height, while the visible part stays in place.
//     list->Init(makeObject, [this](GameObject& object, int index) { … show item index … });
//     list->AddItemList(heights, true);
// It must be in a scroll view. A widget below it is as long as all items, so that the scroll view knows the length.
#pragma once
#include "engine/ui/scroll_view.h"

namespace quivel {
class UIWrapVariableContentVertical : public engine::Component {
public:
    using GameObject = engine::GameObject;
    struct ItemParam {
        float Position;  // upper edge; 0 for the first item that was added, lower values below it
        int Size;
    };
    void Init(std::function<GameObject&()> makeObject, std::function<void(GameObject&, int index)> onInitializeItem);
    void AddItemList(const std::vector<int>& sizes, bool isBottom);
    void UpdateItemSize(int index, int size);  // items below it keep their position on the screen
    void ShowAgain(int index);                 // when its content has changed
    const std::vector<ItemParam>& ItemParamList() const { return items_; }

    bool IsScrollEnableSize() const;  // true if it is longer than the view
    bool IsBottom() const;            // true if the last item is visible
    bool IsShown(int index) const;
    void ResetScrollPositionByIndex(int index);  // moves it to the middle of the view, if the ends of the list allow it
    void ResetScrollPositionBottom();
    void ResetScrollPositionBottomEasing();
    void WrapContent();  // call it after the view has changed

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
    // distance that the content must rise to have y at the bottom of the view, limited by the ends of the list
    float WayTo(float y) const;
    void MoveTo(float y);
    void Show(Child&, int item);
    engine::Ref<engine::ScrollView> scrollView_;
    engine::Ref<engine::Widget> length_;
    std::function<GameObject&()> makeObject_;
    std::function<void(GameObject&, int)> onInitializeItem_;
    std::vector<ItemParam> items_;
    std::vector<Child> children_;
    float easing_ = 0;  // remaining seconds of the movement to the bottom
    bool isWrapping_ = false;
};
}  // namespace quivel
