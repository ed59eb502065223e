/*
 * Runs home as a whole: it creates the tabs from templates, switches between them and keeps the
 * top bar, footer and background in step with the tab in front. onOpen builds the tabs once per
 * visit and starts Setup; onClose destroys them and clears _isSetupFinish, so the next visit
 * builds them anew. ChangeMenu does the switching, and the _currentIndex it stores tells the back
 * button and GoBack which tab is meant. A tab without a template isn't created, so code here must
 * expect Item to return null.
 */
#include "screens/home/my_page_menu.h"

#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "engine/tween/tween.h"
#include "framework/util/local_log.h"
#include "game/game_mgr.h"
#include "game/global/places.h"
#include "game/input_mgr.h"
#include "game/prefab_mgr.h"
#include "screens/home/background/home_background.h"
#include "screens/home/center/my_page_home_static.h"
#include "screens/home/first_guide.h"
#include "screens/home/footer.h"
#include "screens/home/home_tab.h"
#include "screens/other/top_bar.h"
#include "screens/shared/common_background.h"

namespace quivel {
using engine::GameObject;
using engine::Ref;
using engine::Vec3;
namespace tween = engine::tween;

static constexpr float TWEEN_DISTANCE_X_MOVE_NAME_FRAME = 450, TWEEN_DISTANCE_Y_BACK_BUTTON = 500,
                       TWEEN_DELAY_BACK_BUTTON = 0.1f, TWEEN_TIME_TOP_BAR = 0.3f;
static int HomeLayer() { return Global::LayerByName("MyPage"); }

MyPageMenu* MyPageMenu::GetInstance() { return _instance.Get(); }
// The index isn't checked here, in contrast to Item, so the caller must pass a valid one.
bool MyPageMenu::IsTab(int index) { return IsTemplate(tabPaths[std::size_t(index)]); }
ChangeViewSceneParam MyPageMenu::CreateMyPageChangeParam(int index, bool isCutCard) {
    ChangeViewSceneParam param;
    param.MyPageMenuIndex = index, param.IsCutCardMotion = isCutCard, param.IsUpdateFooterMenuTexture = true;
    return param;
}

void MyPageMenu::Awake() {
    _instance = this;
    Ui().homeMenu = this;
    topBar_ = dynamic_cast<TopBar*>(Ui().CreateTopBar(gameObject(), "", ViewScene::None));
    topBar_->gameObject().SetParent(_myPageLayerRoot.Get(), false);
    // The layer is set after the top bar has moved under this root, so that the bar is among the
    // objects it can reach.
    _myPageLayerRoot->SetLayer(HomeLayer(), true);
    topBar_->NameWindowBg->onClick.Set([this] { OnClickNameWindow(); });
    // Read before the window first slides. Both slides compute their target from this value, so a
    // position taken in mid-movement would shift the window for good.
    _nameWindowDefaultX = topBar_->NameWindowObject->LocalPosition().x;
    if (_homeStatic) _homeStatic->Initialize(*this);
}
void MyPageMenu::onFirstStart() {
    IsShowFooterMenu = true;
    UIBase::onFirstStart();
}

void MyPageMenu::onOpen() {
    UIBase::onOpen();
    LocalLog::AddRoomCreateLog("onOpen ");
    _myPageLayerRoot->SetActive(true);
    // onOpen can run again without an onClose in between. The flag keeps that from resetting the
    // visit and starting a second Setup.
    if (!_isSetupFinish) {
        _isSetupFinish = true;
        isMyPageRequestEnd_ = _changeMenuCalled = false;
        topBar_->gameObject().SetActive(true);  // an announcement may have hidden it on the last visit
        FirstGuide::Get()->LeadToStory(false);  // the player has returned without opening the story
        FirstGuide::Get()->LeadToDecks(false);
        CreateMyPageItem();
        StartRoutine(Setup());
        if (auto* const background = CommonBackGround::Instance()) background->ChangeMyPageBG();
    }
}
void MyPageMenu::onClose() {
    UIBase::onClose();
    _myPageLayerRoot->SetActive(false);
    DestroyMyPageItem();
    if (auto* const own = HomeBackground::Get()) own->Release();
    if (auto* const background = CommonBackGround::Instance()) background->SetEffectVisible(true);
    _isSetupFinish = false;
}
void MyPageMenu::OnDestroy() {
    UIBase::OnDestroy();
    // Does nothing if onClose has already run, because the slots are then empty.
    DestroyMyPageItem();
    // The manager may be gone before this screen. The pointer is cleared only if it still names
    // this menu, so that another menu that has registered since stays registered.
    if (auto* const ui = UIManager::GetInstance(); ui && ui->homeMenu == this) ui->homeMenu = nullptr;
}

// ---- the tabs

void MyPageMenu::Try(std::string_view what, const std::function<void()>& run) {
    // A tab that throws is logged and skipped, so the other tabs and the rest of a switch still go
    // on. Only exceptions derived from std::exception are held back here.
    try {
        run();
    } catch (const std::exception& e) { engine::LogError("home: " + std::string(what) + ": " + e.what()); }
}
void MyPageMenu::CreateMyPageItem() {
    for (std::size_t i = 0; i < _pageItem.size(); ++i) {
        // Passes over tabs that exist already as well as those without a template, so a repeated
        // call creates no second copy.
        if (_pageItem[i] || !IsTab(int(i))) continue;
        auto& object = engine::MakeTemplate(tabPaths[i], _myPageLayerRoot.Get());
        object.SetLocalPosition(Vec3(0));
        object.SetLayer(HomeLayer(), true);
        _pageItem[i] = object.GetComponent<MyPageItem>();
        Try(tabPaths[i], [&] { _pageItem[i]->Initialize(*this); });
        // Each new tab waits inactive until ChangeMenu shows it.
        object.SetActive(false);
        Ui().AttachAtlas(object, true);
    }
}
void MyPageMenu::DestroyMyPageItem() {
    for (auto& item : _pageItem) {
        if (item) item->OnClose();
        // Tested again because OnClose may have destroyed the tab itself.
        if (item) item->gameObject().Destroy();
        item = nullptr;
    }
}
// Returns null for an index out of range, such as -1, and also for a tab that wasn't created.
MyPageItem* MyPageMenu::Item(int index) const {
    return index >= 0 && index < MYPAGE_ITEM_MAX ? _pageItem[std::size_t(index)].Get() : nullptr;
}
bool MyPageMenu::IsEnableFooterCurrentMenu() const {
    auto* const item = Item(_currentIndex);
    return item && item->IsEnableFooterCurrentMenu;
}

void MyPageMenu::ChangeMenu(int index, bool isCutCardMotion) {
    // A tab that doesn't exist is replaced by home. This comes first, so that the footer and
    // everything below get the corrected index.
    if (!Item(index)) index = HOME_INDEX;
    if (auto* const footer = Ui().Footer()) footer->UpdateCurrentIndex(index);
    SetNameBarEnable();
    // The tab before may have set a handler of its own, which must not act on the new one.
    SetDefaultBackButtonHandler();
    // At the first call no tab has been shown yet, so there is none to hide. If the current tab is
    // chosen again, it's hidden and shown, which returns it to its top.
    if (auto* const before = Item(_currentIndex); before && !_isFirstChangeMenuCall) before->Hide();
    // The cards are visible from the start, so this hides them if home opens at another tab.
    if (_homeStatic && index != HOME_INDEX) _homeStatic->Hide();
    // Set before Show runs, so that code called from there already sees the new tab as the current
    // one.
    _currentIndex = index;
    _changeMenuCalled = true;
    _isFirstChangeMenuCall = false;
    if (auto* const item = Item(index)) Try(tabPaths[std::size_t(index)], [&] { item->Show(isCutCardMotion); });
    if (auto* const background = CommonBackGround::Instance()) background->SetMagicCircle(index != HOME_INDEX);
    if (auto* const own = HomeBackground::Get()) own->Follow(index == HOME_INDEX);
}

// ---- the top bar

void MyPageMenu::SetBarsVisible(bool isVisible) {
    topBar_->gameObject().SetActive(isVisible);
    Ui().ShowFooterMenu(isVisible);
}

// The target is counted from the default place and not from the present one, so repeated calls
// don't push the window further. From a default of 100 it goes to -350.
void MyPageMenu::HideNameWindow() {
    auto& window = *topBar_->NameWindowObject;
    tween::Stop(window);
    tween::MoveTo(window,
                  {.vector = {_nameWindowDefaultX - TWEEN_DISTANCE_X_MOVE_NAME_FRAME, engine::Keep, engine::Keep},
                   .time = TWEEN_TIME_TOP_BAR,
                   .isLocal = true});
}
void MyPageMenu::SetNameBarEnable() {
    auto& window = *topBar_->NameWindowObject;
    topBar_->ChangeNameWindowMode();
    tween::Stop(window);
    tween::MoveTo(
        window,
        {.vector = {_nameWindowDefaultX, engine::Keep, engine::Keep}, .time = TWEEN_TIME_TOP_BAR, .isLocal = true});
}
void MyPageMenu::SetBackButtonEnable() {
    topBar_->SetBackButtonActive(true);
    GameObject* const dropping[] = {topBar_->TitleObject.Get(), &topBar_->BackButton->gameObject()};
    for (auto* const part : dropping) tween::Stop(*part);
    // The order matters here. The drop below ends where each part stands when it begins, so an
    // earlier drop must be stopped and its parts put back first, or they would come to rest too
    // high.
    topBar_->RestorePosition();
    HideNameWindow();
    for (auto* const part : dropping)
        tween::MoveFrom(*part, {.vector = part->LocalPosition() + Vec3(0, TWEEN_DISTANCE_Y_BACK_BUTTON, 0),
                                .time = TWEEN_TIME_TOP_BAR,
                                .delay = TWEEN_DELAY_BACK_BUTTON,
                                .isLocal = true});
}
// The handler reads _currentIndex when it's pressed and not when it's set. It shows the tab's top
// again and brings the name back in place of the button.
void MyPageMenu::SetDefaultBackButtonHandler() {
    SetBackButtonHandler([this] {
        if (auto* const item = Item(_currentIndex)) item->Show(false);
        SetNameBarEnable();
        Ui().PlaySe(SeType::SYS_SWITCH_MENU);
    });
}
void MyPageMenu::SetBackButtonHandler(std::function<void()> handler) {
    topBar_->SetBackButtonEvent(std::move(handler));
}
void MyPageMenu::SetTitle(const std::string& title) { topBar_->SetTitleLabel(title); }

void MyPageMenu::OnClickNameWindow() {
    // While the name slides in, a tap was probably meant for the back button, which was there before.
    if (IsFirstGuideShown() || tween::Count(*topBar_->NameWindowObject) > 0) return;
    Ui().PlaySe(SeType::SYS_BTN_DECIDE);
    ChangeViewSceneParam param;
    param.IsUpdateFooterMenuTexture = true;
    param.OnChange = [] {
        if (auto* const background = CommonBackGround::Instance()) background->SetMagicCircle(true);
    };
    Ui().ChangeViewScene(ViewScene::Profile, std::move(param));
}
// True while any part of the guide leads the player: the tutorial, the tips about the story or the
// way to the decks. Without a guide it's false.
bool MyPageMenu::IsFirstGuideShown() const {
    auto const* const guide = FirstGuide::Get();
    return guide && (FirstGuide::IsFirstGuid() || guide->IsStoryFirstTips || guide->isLedToDecks);
}
// Returns true if the press has been dealt with. During a fade, tips or the guide it's swallowed
// without effect. False is possible only at the home tab, when there is nothing left to close.
bool MyPageMenu::GoBack() {
    auto& ui = Ui();
    if (ui.isFading() || ui.IsActiveFirstTips() || IsFirstGuideShown()) return true;
    if (topBar_->BackButton->gameObject().ActiveInHierarchy()) {
        // Runs the same handler as a tap, so a sub-menu with its own way back is respected.
        topBar_->BackButton->onClick();
        return true;
    }
    if (_currentIndex == HOME_INDEX) {
        auto* const home = dynamic_cast<MyPageItemHome*>(Item(HOME_INDEX));
        // One press undoes one thing: if a card's details were open, the hidden buttons wait for
        // the next press.
        return (_homeStatic && _homeStatic->HideCardDetail()) || (home && home->BringButtonsBack());
    }
    ChangeMenu(HOME_INDEX, false);
    ui.PlaySe(SeType::SYS_SWITCH_MENU);
    return true;
}

// Sets both parts from the present state, so it has to be called when the guide starts as well as
// when it ends.
void MyPageMenu::FollowGuide() {
    topBar_->ShowCrystalShop(!IsFirstGuideShown());
    UIManager::SetObjectToGrey(topBar_->BackButton->gameObject(), IsFirstGuideShown());
}
void MyPageMenu::UpdateCrystalCount() { Ui().UpDateCrystalNum(); }
void MyPageMenu::UpdateRupyCount() { Ui().UpDateRupyNum(); }
void MyPageMenu::ReloadCardCircle() {
    if (_homeStatic) _homeStatic->ReloadCardCircle();
}
void MyPageMenu::ShowBanner() {
    // The cast gives null both for a missing tab and for one of another type, and then nothing
    // happens.
    if (auto* const home = dynamic_cast<MyPageItemHome*>(Item(HOME_INDEX))) home->ShowBanner();
}
void MyPageMenu::HideBanner() {
    if (auto* const home = dynamic_cast<MyPageItemHome*>(Item(HOME_INDEX))) home->HideBanner();
}
bool MyPageMenu::IsVisible() const { return _myPageLayerRoot && _myPageLayerRoot->ActiveInHierarchy(); }

void MyPageMenu::Fields(engine::Binder& b) {
    b("myPageLayerRoot", _myPageLayerRoot);
    // Home can do without the cards, which is why each use of _homeStatic tests it first.
    b.Optional("homeStatic", _homeStatic);
}
}  // namespace quivel
