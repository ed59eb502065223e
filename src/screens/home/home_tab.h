// Home's first tab: the ring of cards in the middle, and side buttons that lead to news.
#pragma once
#include <array>

#include "screens/home/my_page_item.h"
#include "screens/home/news/my_page_banner.h"
#include "screens/home/transition_button.h"

namespace quivel {
class HomeEntryButton : public MyPageTransitionButton {
public:
    enum Kind { Gift, Mission, Guild, BattlePass, Count };
    void Initialize(Kind);
    void ShowBadge(bool isShown, std::string_view text);
    void ShowCount(int count);  // hidden at 0; shows at most two digits
    void Fields(engine::Binder&) override;

protected:
    void ButtonClickCallback() override;
    bool IsOffered() const override;

private:
    Kind kind_ = Gift;
    engine::Ref<engine::Label> caption, number;
    engine::Ref<engine::GameObject> badge;
};

class MyPageItemHome : public MyPageItem {
public:
    void ShowBanner();  // shows the banners again, after a window has covered the cards in the middle
    void HideBanner();
    void HideAndRepositionSubBanner(std::string_view click) { subBanner_->HideAndRepositionBanner(click); }
    void OnUpdateCustomMyPageEnable();  // call this after a change between the deck and a custom background
    void ChooseBackground();
    void LeadNewcomer();      // leads to the gifts, and then to the shop
    bool BringButtonsBack();  // returns false if they are already visible

    void Initialize(MyPageMenu& parent) override;
    void Show(bool skipCardAnimation) override;
    void Hide() override;
    void OnMyPageInfoReceive() override;
    void Fields(engine::Binder&) override;

private:
    void ToggleUIVisible(bool);
    void PointAtGifts();
    static bool IsLedToGifts();
    void CloseEntries();  // disables all buttons except the one that the tutorial needs
    static engine::Routine CheckNotify(engine::Ref<MyPageItemHome>);
    engine::Ref<engine::GameObject> _contentsRoot, banners;
    engine::Ref<engine::Button> _bgCustomButton, _hideUIButton, _restoreUIButton;
    engine::Ref<MyPageBanner> banner_;
    engine::Ref<MyPageSubBanner> subBanner_;
    std::array<engine::Ref<HomeEntryButton>, HomeEntryButton::Count> entries_;
};
}  // namespace quivel
