// Home's first tab: the cards in its middle, and at its side the ways to what is new.
#pragma once
#include <array>

#include "engine/ui/controls.h"
#include "screens/home/my_page_item.h"

namespace quivel {
class MyPageItemHome : public MyPageItem {
public:
    void OnMyPageFadeOpen();  // home is about to be seen
    void ShowBanner();        // what stands at its sides, after a window of the cards in the middle
    void HideBanner();
    void SetUnreadGiftCount(int count);
    void UpdateMissionNumber();
    void OnReadGift();

    void Initialize(MyPageMenu& parent) override;
    void Show(bool skipCardAnimation) override;
    void Hide() override;
    void OnMyPageInfoReceive() override;
    void Fields(engine::Binder&) override;

private:
    enum Entry { Gift, Mission, Guild, BattlePass, Count };
    void Push(Entry);
    void UpdateMaintenance();
    static engine::Routine CheckNotify(engine::Ref<MyPageItemHome>);
    void ShowNumber(Entry, int count);
    engine::Ref<engine::GameObject> _contentsRoot, banners;
    std::array<engine::Ref<engine::Button>, Count> buttons_;
    std::array<engine::Ref<engine::Label>, Count> captions_, numbers_;
    std::array<engine::Ref<engine::GameObject>, Count> badges_;
    int _giftCount = 0;
};
}  // namespace quivel
