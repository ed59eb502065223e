// Home: seven tabs under one top bar, with the footer that leads to them. Each tab is a template of its own (tabPaths),
// made anew for every visit; whatever leads to a tab without one is grey. Its root component derives from MyPageItem.
#pragma once
#include <array>
#include <functional>
#include <string>

#include "game/ui/ui_manager.h"

namespace quivel {
class MyPageItem;
class MyPageHomeStatic;
class TopBar;

class MyPageMenu : public UIBase, public IHomeMenu {
public:
    static constexpr int HOME_INDEX = 0, STORY_INDEX = 1, BATTLE_INDEX = 2, ARENA_INDEX = 3, DECK_INDEX = 4,
                         SHOP_INDEX = 5, OTHER_INDEX = 6, MYPAGE_ITEM_MAX = 7;
    static constexpr std::array<std::string_view, MYPAGE_ITEM_MAX> tabPaths{
        "UI/MyPage/Home", "UI/MyPage/SoroPlay", "UI/MyPage/Battle", "UI/MyPage/Arena",
        "UI/MyPage/Card", "UI/MyPage/Shop",     "UI/MyPage/Other"};
    static bool IsTab(int index);
    static MyPageMenu* GetInstance();  // none before the first home, and after the last
    static ChangeViewSceneParam CreateMyPageChangeParam(int index, bool isCutCard);

    void ChangeMenu(int index, bool isCutCardMotion);
    int CurrentIndex() const { return _currentIndex; }
    MyPageItem* Item(int index) const;  // none: home is closed, or there is no such tab
    // The shown tab is in a sub-menu: its own footer button leads back to its top.
    bool IsEnableFooterCurrentMenu() const;

    // ---- the top bar: the player's name, or a way back from a tab's sub-menu
    void SetBackButtonEnable();
    void SetNameBarEnable();
    void SetDefaultBackButtonHandler();                // back to the tab's top
    void SetBackButtonHandler(std::function<void()>);  // a sub-menu's own way back
    void SetTitle(const std::string&);
    void SetBarsVisible(bool);  // this one and the footer, so that the background can be seen whole

    void FollowGuide();  // while a newcomer is led, neither the crystals nor the way back can be touched
    void UpdateCrystalCount();
    void UpdateRupyCount();
    void ReloadCardCircle();                                     // the cards in the middle have changed
    static void SetEnableReloadCard() { isCardUpdate_ = true; }  // they may have, when home is seen again
    MyPageHomeStatic* HomeStatic() const { return _homeStatic.Get(); }
    void ShowBanner();  // again, after a window that stood in their place
    void HideBanner();

    // ---- the screens' manager asks
    engine::Routine OnMyPageOpen(const ChangeViewSceneParam&) override;
    bool IsVisible() const override;
    bool IsFirstGuideShown() const override;
    bool GoBack() override;

    void Awake() override;
    void onFirstStart() override;
    void onOpen() override;
    void onClose() override;
    void OnDestroy() override;
    void OnApplicationFocus(bool focused) override;
    // Quietly: no message may have told of them, or that his opponent in a tournament waits.
    static void LookForInvitations(std::function<void()> told = {});
    void Fields(engine::Binder&) override;

private:
    // What a tab throws keeps neither home nor the other tabs closed.
    static void Try(std::string_view what, const std::function<void()>& run);
    void CreateMyPageItem();
    void DestroyMyPageItem();
    void HideNameWindow();
    void LeadNewcomer();
    void FinishTutorialMode();
    engine::Routine Setup();  // the arrival
    engine::Routine GetMyPageInfo();
    engine::Routine FinishBattle();
    void OnRequestMyPageLoad();
    void ShowRank();
    void OnClickNameWindow();

    static inline engine::Ref<MyPageMenu> _instance;
    static inline bool isCardUpdate_ = false;
    engine::Ref<engine::GameObject> _myPageLayerRoot;
    engine::Ref<MyPageHomeStatic> _homeStatic;
    engine::Ref<TopBar> topBar_;
    std::array<engine::Ref<MyPageItem>, MYPAGE_ITEM_MAX> _pageItem;
    float _nameWindowDefaultX = 0;
    int _currentIndex = 0;
    bool isLed_ = false;  // as a newcomer
    bool _isSetupFinish = false, _isFirstLoad = true, _isFirstChangeMenuCall = true;
    bool isMyPageRequestEnd_ = false, _changeMenuCalled = false, areDecksThere_ = false,
         isBattleFinished_ = false;  // of this arrival
};
}  // namespace quivel
