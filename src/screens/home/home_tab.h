// Home's first tab: the cards in its middle, and around them what is new.
#pragma once
#include "screens/home/my_page_item.h"

namespace quivel {
class MyPageItemHome : public MyPageItem {
public:
    void ShowBanner();  // what stands at the sides, after a window of the cards in the middle
    void HideBanner();

    void Show(bool skipCardAnimation) override;
    void Hide() override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::GameObject> banners;
};
}  // namespace quivel
