// Home: seven tabs under one top bar, and the footer that leads to them. Each tab has its own template (tabPaths) and
// is created again for every visit. Its root component derives from MyPageItem. If a template is missing, all buttons
// that lead to the tab are grey.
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
    static MyPageMenu* GetInstance();  // null before the first visit and after the game was closed
    static ChangeViewSceneParam CreateMyPageChangeParam(int index, bool isCutCard);

    void ChangeMenu(int index, bool isCutCardMotion);
    int CurrentIndex() const { return _currentIndex; }
    MyPageItem* Item(int index) const;  // null if home is closed or the tab doesn't exist
    // True while the current tab shows a sub-menu. Its own footer button then leads back to its top.
    bool IsEnableFooterCurrentMenu() const;

    // ---- the top bar: the player's name, or a back button in sub-menus
    void SetBackButtonEnable();
    void SetNameBarEnable();
    void SetDefaultBackButtonHandler();                // leads back to the top of the tab
    void SetBackButtonHandler(std::function<void()>);  // for sub-menus with their own way back
    void SetTitle(const std::string&);
    void SetBarsVisible(bool);  // hides or shows the top bar and footer, so that the player can view the background

    void FollowGuide();  // disables crystals and the back button during the tutorial
    void UpdateCrystalCount();
    void UpdateRupyCount();
    void ReloadCardCircle();                                     // call this if the cards in the middle have changed
    static void SetEnableReloadCard() { isCardUpdate_ = true; }  // reloads the cards on the next visit to home
    MyPageHomeStatic* HomeStatic() const { return _homeStatic.Get(); }
    void ShowBanner();  // shows them again, after a window has covered them
    void HideBanner();

    // ---- called by UIManager
    engine::Routine OnMyPageOpen(ChangeViewSceneParam) override;
    bool IsVisible() const override;
    bool IsFirstGuideShown() const override;
    bool GoBack() override;

    void Awake() override;
    void onFirstStart() override;
    void onOpen() override;
    void onClose() override;
    void OnDestroy() override;
    void OnApplicationFocus(bool focused) override;
    // Asks in the background whether there are invitations, or an opponent in a tournament, because messages about them
    // may get lost.
    static void LookForInvitations(std::function<void()> told = {});
    void Fields(engine::Binder&) override;

private:
    // Runs a tab's code. Errors are logged and don't stop home or other tabs.
    static void Try(std::string_view what, const std::function<void()>& run);
    void CreateMyPageItem();
    void DestroyMyPageItem();
    void HideNameWindow();
    void LeadNewcomer();
    void FinishTutorialMode();
    engine::Routine Setup();  // the steps in which home opens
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
    bool isLed_ = false;  // in the tutorial
    bool _isSetupFinish = false, _isFirstLoad = true, _isFirstChangeMenuCall = true;
    // These are reset at each visit.
    bool isMyPageRequestEnd_ = false, _changeMenuCalled = false, areDecksThere_ = false, isBattleFinished_ = false;
};
}  // namespace quivel
