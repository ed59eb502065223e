// Home's first tab: the cards in its middle, and at its side the ways to what is new.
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
    void ShowCount(int count);  // nothing at 0, and no more than two digits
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
    void ShowBanner();  // what stands at its sides, after a window of the cards in the middle
    void HideBanner();
    void HideAndRepositionSubBanner(std::string_view click) { subBanner_->HideAndRepositionBanner(click); }
    void OnUpdateCustomMyPageEnable();  // a background of his own takes the place of his deck
    void ChooseBackground();
    void LeadNewcomer();      // to his gifts, and then to the shop
    bool BringButtonsBack();  // false: they are there

    void Initialize(MyPageMenu& parent) override;
    void Show(bool skipCardAnimation) override;
    void Hide() override;
    void OnMyPageInfoReceive() override;
    void Fields(engine::Binder&) override;

private:
    void ToggleUIVisible(bool);
    void TellOfGifts();
    static bool IsLedToGifts();
    void CloseEntries();  // all but the one that a newcomer is led to
    static engine::Routine CheckNotify(engine::Ref<MyPageItemHome>);
    engine::Ref<engine::GameObject> _contentsRoot, banners;
    engine::Ref<engine::Button> _bgCustomButton, _hideUIButton, _restoreUIButton;
    engine::Ref<MyPageBanner> banner_;
    engine::Ref<MyPageSubBanner> subBanner_;
    std::array<engine::Ref<HomeEntryButton>, HomeEntryButton::Count> entries_;
};
}  // namespace quivel
