// Home: seven tabs under one top bar, with the footer that leads to them.
#pragma once
#include <array>
#include <functional>
#include <string>

#include "game/ui/ui_manager.h"

namespace quivel {
class MyPageItem;
class MyPageHomeStatic;

class MyPageMenu : public UIBase, public IHomeMenu {
public:
    static constexpr int HOME_INDEX = 0, STORY_INDEX = 1, BATTLE_INDEX = 2, ARENA_INDEX = 3, DECK_INDEX = 4,
                         SHOP_INDEX = 5, OTHER_INDEX = 6, MYPAGE_ITEM_MAX = 7;
    static MyPageMenu* GetInstance();  // none before the first home, and after the last
    static ChangeViewSceneParam CreateMyPageChangeParam(int index, bool isCutCard);

    void ChangeMenu(int index, bool isCutCardMotion);
    int CurrentIndex() const;
    MyPageItem* Item(int index) const;  // none: home is closed, or the tab has no template

    // ---- the top bar: the player's name, or a way back from a tab's sub-menu
    void SetBackButtonEnable();
    void SetNameBarEnable();
    void SetDefaultBackButtonHandler();                // back to the tab's top
    void SetBackButtonHandler(std::function<void()>);  // a sub-menu's own way back
    void SetTitle(const std::string&);

    void UpdateCrystalCount();
    void UpdateRupyCount();
    void ReloadCardCircle();            // the cards in the middle have changed
    static void SetEnableReloadCard();  // they will have, when home is seen again
    MyPageHomeStatic* HomeStatic() const;
};
}  // namespace quivel
