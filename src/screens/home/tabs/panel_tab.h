// A tab of large cards. Each opens a screen or a sub-menu. For a sub-menu, the card moves to the left, the others fade
// out, and the menu slides in from the right. The top bar then leads back.
#pragma once
#include "framework/assets/resources_manager.h"
#include "screens/home/my_page_item.h"
#include "screens/home/my_page_menu.h"
#include "screens/home/tabs/card_panel.h"

namespace quivel {
class MyPagePanelItem : public MyPageItem {
public:
    void Initialize(MyPageMenu& parent) override;
    void OnMyPageInfoReceive() override;
    void Fields(engine::Binder&) override;  // "cardMove", "cardPanels"

protected:
    static constexpr float CARD_PANEL_LEFT_X = -328;
    bool IsCardMoving() const { return _cardMove->IsCardMoving(); }
    MyPageCardPanelAnimation& CardAnimation() const { return *_cardMove; }
    void LoadPictures();  // call this again if a panel has another picture
    void ShowCardPanels(const std::vector<engine::Ref<MyPageCardPanel>>&);  // replaces the panels without animation
    void RestoreCardPanelPosition();
    void StartCardPanelAppearAnimation(bool isCut) { _cardMove->StartCardPanelAnimation(isCut); }
    void ShowMenu(MyPageCardPanel& selected, engine::GameObject& menuRoot, std::string_view titleKey);
    std::vector<engine::Ref<MyPageCardPanel>> _cardPanelList;

private:
    static void FadeOutCardPanel(MyPageCardPanel&);
    engine::Ref<MyPageCardPanelAnimation> _cardMove;
    AssetGroup pictures_;
};

// Opens home at a tab and its sub-menu.
template <class Tab, class... Which>
ChangeViewSceneParam IntoMenu(int tabIndex, void (Tab::*openMenu)(Which...), std::type_identity_t<Which>... which) {
    auto param = MyPageMenu::CreateMyPageChangeParam(tabIndex, true);
    param.OnChange = [tabIndex, openMenu, which...] {
        auto* const home = MyPageMenu::GetInstance();
        if (auto* const tab = home ? dynamic_cast<Tab*>(home->Item(tabIndex)) : nullptr) (tab->*openMenu)(which...);
    };
    return param;
}
}  // namespace quivel
