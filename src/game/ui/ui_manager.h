// Shows one screen at a time: opens and closes screens, and manages everything above them. All screens, dialogs and
// battles use it.
#pragma once
#include <array>
#include <map>
#include <memory>
#include <optional>
#include <span>

#include "engine/core/component.h"
#include "engine/ui/layout.h"
#include "framework/player_question.h"
#include "ui_atlas_manager.h"
#include "ui_base.h"
#include "ui_host.h"

namespace quivel {
class FadeManager;

// Parts from other folders. The manager finds these interfaces on the templates named below. If a template doesn't
// exist, the part is left out.
class IFooter {  // "prefabFooter"
public:
    virtual ~IFooter() = default;
    virtual void ShowFooterMenu(bool) = 0;
    virtual void UpdateCurrentIndex(int index) = 0;  // 0 home, 1 story, 2 battle, 3 arena, 4 cards, 5 shop, 6 other
    virtual int CurrentIndex() const = 0;
};
class ITopBar {  // "OriginalTopBar"
public:
    virtual ~ITopBar() = default;
    virtual void Init(std::string_view titleMsg, bool isMoneyDrawn) = 0;
    virtual engine::Label* CrystalLabel() = 0;  // null: it doesn't show money
    virtual engine::Label* RupyLabel() = 0;
    virtual void SetBackButtonEvent(std::function<void()>) = 0;
};
class IFirstTips {  // "FirstTipsPrefab"
public:
    virtual ~IFirstTips() = default;
    virtual bool IsFirstTipsOpen(int type) const = 0;  // true if the player hasn't seen it yet; called on the original
    virtual void CreateTips(const std::vector<int>& types, std::function<void()> onFinish) = 0;
};
// The menu of the home screen. It stays when the home screen closes.
class IHomeMenu {
public:
    virtual ~IHomeMenu() = default;
    virtual engine::Routine OnMyPageOpen(ChangeViewSceneParam) = 0;
    virtual bool IsVisible() const = 0;
    virtual bool IsFirstGuideShown() const = 0;
    // the device's back key; returns false at the top of the menu, from which the player can leave the game
    virtual bool GoBack() = 0;
};

class UIManager : public engine::Component, public UiHost, private IAskPlayer {
public:
    using ViewScene = quivel::ViewScene;
    using ChangeViewSceneParam = quivel::ChangeViewSceneParam;
    static constexpr float CHANGEVIEWSCENE_WAITTIME = 0.5f;
    static UIManager* GetInstance();  // null before the screens exist
    UIManager();
    ~UIManager() override;

    // ---- changing the screen. The new screen calls OnReadyViewScene when it is ready. Until then it stays covered.
    void ChangeViewScene(ViewScene nextScene, ChangeViewSceneParam param = {}, std::any sceneParam = {}) override;
    void OnReadyViewScene(bool isFadein = true, std::function<void()> onFinishChangeView = {},
                          std::function<void()> onFinishFadeIn = {});
    // Additional locks delay the end of a change. If a lock may be released after the next change, pass the number from
    // Increment.
    int Increment_LockCountChangeView();
    void Decrement_LockCountChangeView() { Decrement_LockCountChangeView(change_); }
    void Decrement_LockCountChangeView(int lock);
    bool IsLocked() const { return lockCount_ > 0; }

    // ---- existing screens, visible or hidden
    ViewScene GetCurrentScene() const override { return nowScene_; }
    bool IsCurrentScene(ViewScene scene) const { return nowScene_ == scene; }
    void SetCurrentScene(ViewScene scene) { nowScene_ = scene; }
    using BeforeOpening = std::function<void(engine::GameObject&)>;
    UIBase* ViewOpen(ViewScene openScene, const BeforeOpening& beforeOpening = {});  // null: there is no such screen
    UIBase* CreateView(ViewScene scene, const BeforeOpening& beforeOpening = {});
    void DestroyView(ViewScene);
    void DestroyView(const std::vector<ViewScene>& scenes);
    void DestroyViewAll();
    void OffView(ViewScene);
    void OffView(const std::vector<ViewScene>& scenes);
    void OffViewAll() { OffViewAllOutside(ViewScene::None); }
    void OffViewAllOutside(ViewScene kept);
    bool isViewOpen(ViewScene) const;
    bool IsShowMyPageSubOther() const { return homeMenu && homeMenu->IsVisible(); }
    UIBase* GetUIBase(ViewScene) const;
    UIBase* GetUiBaseOfCurrentScene() const { return GetUIBase(nowScene_); }
    static ViewScene GetFileResidentInMenu() { return ViewScene::MyPage; }

    // ---- parameters of a screen
    void OverrideSceneParam(ViewScene scene, std::any param) { sceneParam_[scene] = std::move(param); }
    std::any GetLastSceneChangeParam(ViewScene scene) const;
    template <class T>
    const T* GetSceneParam(ViewScene scene) const {  // null if it has none or another type
        auto const at = sceneParam_.find(scene);
        return at == sceneParam_.end() ? nullptr : std::any_cast<T>(&at->second);
    }
    template <class T>
    const T* GetCurrentSceneParam() const {
        return GetSceneParam<T>(nowScene_);
    }

    // ---- dialogs
    DialogBase* CreateDialogClose(bool isSystem = false, bool dontChangeLabelColor = false) override;
    DialogBase* OpenDialog(const DialogSpec&) override;
    DialogBase* CreateConfirmationDialog(std::string message);
    IDialogManager& Dialogs() override { return *dialogs_; }
    void UseDialogs(std::unique_ptr<IDialogManager>);  // sets the real dialogs; from now on the game can ask the player
    void UseLoadingViews(std::unique_ptr<ILoadingViewManager> views) { loadingViews_ = std::move(views); }
    DialogBase* NowOpenDialog() { return dialogs_->NowOpenDialog(); }
    bool IsNowOpenActiveDialog() { return dialogs_->IsNowOpenActiveDialog(); }
    bool isOpenDialog() { return dialogs_->isOpenDialog(); }
    // These do nothing while a blocking question is open, because code waits for its answer.
    void dialogAllClear() {
        if (!IsNoAvailMemory()) dialogs_->dialogAllClear();
    }
    void CloseNotLatestDialogAll() {
        if (!IsNoAvailMemory()) dialogs_->CloseNotLatestDialogAll();
    }
    bool CloseLatestDialog() { return !IsNoAvailMemory() && dialogs_->CloseLatestDialog(); }
    void ActiveChangeDialogAll(bool active) { dialogs_->ActiveChangeDialogAll(active); }
    void CreateAssetFileErrorDialog();  // delayed if it would disturb a battle
    void SetIsAssetErrorDialogUse(bool isUse) { isAssetErrorDialogUse_ = isUse; }
    bool IsAssetFileErrorDialogDispScene() const;
    static void ShowDialogUrl(std::string title, std::string url,  // asks before it opens the browser
                              const std::function<void(DialogBase&)>& onDialogOpening = {});

    // ---- indicators
    ILoadingViewManager& LoadingViews() override { return *loadingViews_; }
    void createInSceneLoading(const LoadingOptions& how = {}) {
        if (!IsNoAvailMemory()) loadingViews_->CreateInScene(how);
    }
    void closeInSceneLoading(bool force = false) { loadingViews_->CloseInScene(force); }
    void createInSceneCenterLoading(const LoadingOptions& how = {}) {
        if (!IsNoAvailMemory()) loadingViews_->CreateInSceneCenter(how);
    }
    void closeInSceneCenterLoading(bool force = false, bool disableCollider = false) {
        loadingViews_->CloseInSceneCenter(force, disableCollider);
    }
    bool isOpenLoading() { return loadingViews_->IsOpenAny(); }

    // ---- covers and fades
    void OpenNotTouch();  // blocks touches on the screen
    void offNotTouch();
    bool IsTouchable() const { return !notTouch_ || !notTouch_->ActiveSelf(); }
    void CreatFadeClose(std::function<void()> finished = {});
    void CreatFadeOpen(std::function<void()> finished = {});
    void CreatFadeBlack();
    FadeManager& CreatFadeObj();
    bool isFading() const;

    // ---- the way back: the previous screen, for each screen
    struct BackScene {
        engine::Ref<UIBase> screen;
        std::optional<ChangeViewSceneParam> param;  // the first value is kept
    };
    ITopBar* CreateTopBar(engine::GameObject& obj, std::string_view titleMsg, ViewScene backScene,
                          bool MoneyDraw = true, std::optional<ChangeViewSceneParam> Param = {});
    void setBackScene(engine::GameObject& obj, ViewScene backScene);
    void SetBackButtonParameter(std::optional<ChangeViewSceneParam>);
    void RemoveNowSceneBackButtonParameter();
    const BackScene* GetBackScene() const;  // for the current screen; null if there is none
    void PushBackButton();                  // the back button of the top bar
    void GoBack(engine::Ref<UIBase> from);  // does nothing if something prevents it
    void UpDateCrystalNum();
    void UpDateRupyNum();
    void UpdateLastRupyNum(int num);

    // ---- footer, tips and other services
    IFooter* Footer();  // null: there is no such template
    void ShowFooterMenu(bool isShown);
    void DisposeFooterMenu();
    void UpdateFooterMenuTexture(ViewScene);
    bool CheckFirstTips(int type);  // returns true if it is shown now
    void StartFirstTips(std::vector<int> types, std::function<void()> onFinish = {});
    bool IsActiveFirstTips() const { return firstTips_ && firstTips_->ActiveSelf(); }
    static void SetObjectToGrey(engine::GameObject& o, bool isGrey, std::optional<engine::Color> enableTextColor = {});
    static void SetLayerRecursive(engine::GameObject& o, int layer) { o.SetLayer(layer, true); }
    void DelayExecute(float delayTime, std::function<void()> func);
    void SetDeviceOrientation();
    static bool ApplicationHasFocus();
    static void ApplicationQuit();

    UIAtlasManager& AtlasManager() { return atlases_; }
    void AttachAtlas(engine::GameObject& object, bool isTargetChildren);
    std::vector<engine::Ref<engine::Atlas>> GetAtlasList() override { return atlases_.GetAtlasList(); }

    // ---- parents for objects
    engine::GameObject& Object() override { return gameObject(); }
    engine::GameObject& GetLayer(Layer layer) override { return *layers_[int(layer)]; }
    engine::GameObject& Template(std::string_view name) override;
    engine::GameObject& Add(Layer, const engine::GameObject& original) override;
    engine::RunningRoutine Run(engine::Routine routine) override { return StartRoutine(std::move(routine)); }
    void PlaySe(SeType) override;
    engine::Ref<engine::UiRoot> UIManagerRoot, UIRootLoading;
    engine::Ref<engine::Camera> frontCamera, UIRootLoadingCamera;
    engine::Ref<engine::GameObject> MyPageUICameraObj;

    // ---- set by other parts
    IHomeMenu* homeMenu = nullptr;
    std::function<bool()> isBattleReady;                       // a battle runs, and isn't being restored
    std::function<void(engine::GameObject&)> recolorForQuest;  // changes the colours of texts on the quest screen
    engine::Event<void()> onClearScreen;                       // the old screen is about to be destroyed
    bool IsCrystalDialogExe = false, isBattleRecovery = false, IsRoomRecovery = false, IsAutoCacheClearAfter = false;

    // Limits for the player's texts, and types of keyboards.
    static constexpr std::string_view YELLOW_COLOR = "[ffca45]", WHITE_COLOR = "[ffffff]";
    static constexpr int CHARALIMIT_INPUT_USERNAME = 24, CHARALIMIT_INPUT_DECKNAME = 30,
                         CHARALIMIT_INPUT_TRANSITIONCODE = 16, CHARALIMIT_INPUT_ACCOUNT = 0,
                         CHARALIMIT_INPUT_DECKCODE = 16, CHARALIMIT_FIX_USERNAME = 12, CHARALIMIT_FIX_DECKNAME = 24,
                         CHARALIMIT_FIX_TRANSITIONCODE = 16, CHARALIMIT_FIX_ACCOUNT = 0, CHARALIMIT_FIX_DECKCODE = 16;
    static constexpr int KEYBOARD_USERNAME = 0, KEYBOARD_DECKNAME = 0, KEYBOARD_DECKCODE = 7,
                         KEYBOARD_TRANSITIONCODE = 7, KEYBOARD_ACCOUNT = 7;
    static constexpr int FLICK_LOWER_LIMIT_X = 50;
    static constexpr float FLICK_THRESHOLD = 50, TOUCH_INVALID_TIME = 1;

    void Awake() override;
    void Update() override;
    void OnDestroy() override;
    void OnApplicationPause(bool paused) override;

private:
    using Param = std::shared_ptr<const ChangeViewSceneParam>;
    engine::Routine CleanUp(int change, ViewScene next, Param);
    engine::Routine Switch(int change, ViewScene next, Param);
    engine::Routine ShowTips();
    engine::Routine LockOrientation();
    void FinishChange();
    void BuildLayers();
    bool Ask(const PlayerQuestion&, std::function<void(PlayerAnswer)>) override;
    void ShowNumber(std::vector<engine::Ref<engine::Label>>& labels, int number);

    std::array<engine::Ref<engine::GameObject>, int(Layer::Count)> layers_;
    std::map<std::string, engine::Ref<engine::GameObject>, std::less<>> templates_;
    engine::Ref<engine::GameObject> originals_, notTouch_, firstTips_, footer_;
    engine::Ref<FadeManager> nowFadeObj_;

    ViewScene nowScene_ = ViewScene::None;
    std::map<ViewScene, engine::Ref<UIBase>> views_;
    std::map<ViewScene, std::any> sceneParam_;
    std::map<ViewScene, BackScene> back_;
    int change_ = 0, lockCount_ = 0;
    bool isNewViewThere_ = true;  // until this is true, OnReadyViewScene can only come from an old screen
    std::vector<std::function<void()>> onFinishChangeView_;

    UIAtlasManager atlases_;
    std::unique_ptr<IDialogManager> dialogs_;
    std::unique_ptr<ILoadingViewManager> loadingViews_;
    std::vector<engine::Ref<engine::Label>> crystalLabels_, rupyLabels_;
    engine::Ref<engine::GameObject> assetFileErrorDialog_;
    bool isAssetErrorDialogUse_ = true;
};
}  // namespace quivel
