#include "ui_manager.h"

#include "engine/assets/resources.h"
#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "engine/core/world.h"
#include "fade_manager.h"
#include "focus_mgr.h"
#include "framework/toolbox.h"
#include "framework/util/local_log.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/game_mgr.h"
#include "game/global/places.h"
#include "game/global/texts.h"
#include "game/prefab_mgr.h"
#include "game/sound/bgm_manager.h"
#include "game/sound/sound_mgr.h"
#include "game/widgets/all_label_color_changer.h"
#include "window_resize.h"

namespace quivel {
using engine::GameObject;
using engine::Ref;

UIManager* UIManager::GetInstance() { return ToolboxGame::UIManager.Get(); }

UIManager::UIManager()
    : dialogs_(std::make_unique<IDialogManager>()), loadingViews_(std::make_unique<ILoadingViewManager>()) {}
UIManager::~UIManager() = default;

void UIManager::Awake() {
    BuildLayers();
    if (!engine::FindComponent<FocusMgr>()) GameObject::Create("FocusMgr").AddComponent<FocusMgr>();
    Global::GAME_FONT.clear();
    Global::GAME_FONT_NAME = Global::BASE_GAME_FONT_NAME;
    ToolboxGame::UIManager = *this;
    now_ = this;
    ToolboxGame::DestroyNetworkAgent();  // from a battle before a restart
    SetDeviceOrientation();
    recolorForQuest = [](GameObject& shown) { AllLabelColorChanger::ChangeAllLabel(shown); };
}

void UIManager::Update() { WindowResize::Update(); }

void UIManager::UseDialogs(std::unique_ptr<IDialogManager> dialogs) {
    dialogs_ = std::move(dialogs);
    IAskPlayer::Set(this);
    SetAssetFileErrorDialog([] {
        if (auto* ui = GetInstance()) ui->CreateAssetFileErrorDialog();
    });
}

void UIManager::OnDestroy() {
    if (now_ == this) now_ = nullptr;
}

// Each layer has its own camera, so that an upper layer is always above a lower one, whatever the depths are.
void UIManager::BuildLayers() {
    struct Row {
        const char *root, *camera, *content;
        int layer;
        float depth;
    };
    static constexpr Row rows[] = {{"UIRoot", "CameraUI", nullptr, 5, 0},
                                   {"UIRootMyPage", "CameraMyPage", nullptr, 16, 5},
                                   {"UIRootFront", "CameraFront", "FrontLayer", Global::FRONT_UI_LAYER, 10},
                                   {"UIRootLoading", "CameraLoading", "LoadingLayer", 17, 15},
                                   {"UIRootSystem", "CameraSystem", "SystemLayer", Global::SYSTEM_UI_LAYER, 20}};
    Ref<engine::Camera> cameras[5];
    Ref<GameObject> contents[5];
    Ref<engine::UiRoot> roots[5];
    for (int i = 0; i < 5; ++i) {
        auto const& row = rows[i];
        auto& root = GameObject::Create(row.root, &gameObject());
        root.layer = row.layer;
        auto& eye = GameObject::Create(row.camera, &root);
        auto& camera = eye.AddComponent<engine::Camera>();
        camera.orthographic = true, camera.orthographicSize = 1, camera.depth = row.depth;
        camera.nearClipPlane = -100, camera.farClipPlane = 100;
        camera.cullingMask = 1 << row.layer;
        auto& aspect = eye.AddComponent<AspectCamera>();
        aspect.aspect = {16, 9};
        roots[i] = root.AddComponent<engine::UiRoot>();
        roots[i]->camera = camera;
        auto& content = row.content ? GameObject::Create(row.content, &eye) : eye;
        content.AddComponent<engine::Panel>();
        cameras[i] = camera, contents[i] = content;
    }
    layers_ = {contents[0], contents[2], contents[4], contents[3]};
    MyPageUICameraObj = contents[1];
    UIManagerRoot = roots[0], UIRootLoading = roots[3];
    frontCamera = cameras[2], UIRootLoadingCamera = cameras[3];
    originals_ = GameObject::Create("Originals", &gameObject());
    originals_->SetActive(false);
}

// ---- changing the screen

void UIManager::ChangeViewScene(ViewScene nextScene, ChangeViewSceneParam param, std::any sceneParam) {
    sceneParam_[nextScene] = std::move(sceneParam);
    if (nextScene != ViewScene::MyPage) LocalLog::InitRoomCreateLog();
    LocalLog::AddRoomCreateLog("ChangeViewScene " + std::string(ViewSceneName(nextScene)));

    int const change = ++change_;
    lockCount_ = 0;
    auto& music = BGMManager::Instance();
    music.OnChangeSceneStart();
    onFinishChangeView_.clear();
    if (nextScene == ViewScene::None) return;
    isNewViewThere_ = false;
    if (param.OnFinishChangeView) onFinishChangeView_.push_back(param.OnFinishChangeView);
    auto const kept = std::make_shared<const ChangeViewSceneParam>(std::move(param));
    if (kept->IsSimpleChange) {
        StartRoutine(Switch(change, nextScene, kept));
        return;
    }
    Increment_LockCountChangeView();
    if (kept->IsFadeout) CreatFadeClose();
    music.RegistBgmByScene(nowScene_, nextScene);
    Increment_LockCountChangeView();
    StartRoutine(CleanUp(change, nextScene, kept));
}

engine::Routine UIManager::CleanUp(int change, ViewScene next, Param param) {
    co_await engine::Seconds(param->WaitTime);
    if (change != change_) co_return;
    if (param->IsInactive_AllView) {
        OffViewAll();
    } else {
        if (param->IsInactive_CurrentView) OffView(nowScene_);
        OffView(param->InactiveViewList);
    }
    onClearScreen();
    if (param->IsDestroy_CurrentView) {
        if (nowScene_ != ViewScene::MyPage) DestroyView(nowScene_);
        atlases_.RemoveSceneAtlas(next);
    }
    if (param->IsDestroy_AllDialog) dialogAllClear();
    if (param->IsShow_CardIntroduction)
        loadingViews_->CreateInSceneBattle(false, false);
    else if (param->IsShow_LoadingIcon)
        createInSceneLoading({.force = true});
    if (param->OnBeforeChange) param->OnBeforeChange();
    if (change != change_) co_return;
    co_await Switch(change, next, param);
    if (change != change_) co_return;
    if (param->OnChange) param->OnChange();
    Decrement_LockCountChangeView(change);
}

engine::Routine UIManager::Switch(int change, ViewScene next, Param param) {
    LocalLog::AddRoomCreateLog("ChangeViewScene_Main ");
    nowScene_ = next;
    LocalLog::SetSceneName(ViewSceneName(next));
    atlases_.isLoadFinish = false;
    atlases_.LoadScene(next);
    std::vector<std::string> freed;  // by a battle
    if (next == ViewScene::MyPage) freed = {"Atlas/Home_image"};
    auto const reading = StartRoutine(engine::LoadPicturesAhead(std::move(freed)));
    std::function<bool()> const isReady = [this, change, reading] {
        return (atlases_.isLoadFinish && reading.IsDone()) || change != change_;
    };
    co_await engine::Until(isReady);
    if (change != change_) co_return;

    if (IsAssetFileErrorDialogDispScene() && PlayerPrefsWrapper::GetBool(PlayerPrefsWrapper::ASSET_FILE_ERROR_LATE))
        CreateAssetFileErrorDialog();
    isNewViewThere_ = true;
    if (next == ViewScene::MyPage) {
        ViewOpen(ViewScene::CommonBackGround);
        ViewOpen(ViewScene::MyPage);
        if (homeMenu) co_await homeMenu->OnMyPageOpen(*param);
        if (change != change_) co_return;
    } else if (param->IsUpdateFooterMenuTexture) {
        UpdateFooterMenuTexture(next);
    }
    auto* view = ViewOpen(next, param->BeforeOpening);
    if (change != change_) co_return;
    if (!view) {  // nothing will call OnReadyViewScene
        if (next == ViewScene::MyPage)
            OnReadyViewScene();
        else
            ChangeViewScene(ViewScene::MyPage);
        co_return;
    }
    if (view->IsUseCommonBackground()) ViewOpen(ViewScene::CommonBackGround);
    co_await engine::NextFrame();
}

void UIManager::OnReadyViewScene(bool isFadein, std::function<void()> onFinishChangeView,
                                 std::function<void()> onFinishFadeIn) {
    if (!isNewViewThere_) return;
    if (isFadein) onFinishChangeView_.push_back([this, shown = std::move(onFinishFadeIn)] { CreatFadeOpen(shown); });
    if (onFinishChangeView) onFinishChangeView_.push_back(std::move(onFinishChangeView));
    Decrement_LockCountChangeView();
}

int UIManager::Increment_LockCountChangeView() {
    ++lockCount_;
    return change_;
}
void UIManager::Decrement_LockCountChangeView(int lock) {
    if (lock == change_ && --lockCount_ <= 0) FinishChange();
}

void UIManager::FinishChange() {
    // A callback may start the next change. The remaining ones belong to the old screen then.
    int const change = change_;
    for (auto& finished : std::exchange(onFinishChangeView_, {})) {
        finished();
        if (change != change_) return;
    }
    closeInSceneLoading(true);
    if (isBattleReady && isBattleReady()) loadingViews_->CloseInSceneBattle();
    BGMManager::Instance().OnUnLockUIManager();
}

// ---- screens that exist

UIBase* UIManager::GetUIBase(ViewScene scene) const {
    auto const at = views_.find(scene);
    return at == views_.end() ? nullptr : at->second.Get();
}

UIBase* UIManager::ViewOpen(ViewScene openScene, const BeforeOpening& beforeOpening) {
    Ref<UIBase> const view = GetUIBase(openScene);
    if (!view) return CreateView(openScene, beforeOpening);
    view->gameObject().SetActive(true);
    if (beforeOpening) beforeOpening(view->gameObject());
    if (view) view->Open();
    return view.Get();
}

UIBase* UIManager::CreateView(ViewScene scene, const BeforeOpening& beforeOpening) {
    std::string const name(ViewSceneName(scene));
    auto* object = IsTemplate("UI/" + name) ? &engine::MakeTemplate("UI/" + name, layers_[0].Get()) : nullptr;
    Ref<UIBase> const view = object ? object->GetComponent<UIBase>() : nullptr;
    if (!view) {
        engine::LogError(name + " そのようなUIシーンプレハブは存在しません ");
        if (object) object->Destroy();
        return nullptr;
    }
    object->name = name;
    object->SetLocalPosition(engine::Vec3(0));
    object->SetLocalScale(engine::Vec3(1));
    TakeLayer(*object, layers_[0]->layer);
    views_[scene] = view;
    if (beforeOpening) beforeOpening(*object);
    if (view) object->SetActive(true);
    return view.Get();
}

void UIManager::DestroyView(ViewScene scene) {
    auto const at = views_.find(scene);
    if (at == views_.end()) return;
    Ref<UIBase> const view = at->second;
    views_.erase(at);
    if (view) view->deleteAction();
    if (view) view->Close();
    if (view) view->gameObject().Destroy();
    atlases_.OnDestroyView(scene);
}
void UIManager::DestroyView(const std::vector<ViewScene>& scenes) {
    for (auto scene : scenes) DestroyView(scene);
}
void UIManager::DestroyViewAll() {
    for (auto& [scene, view] : std::map(views_)) DestroyView(scene);
}

void UIManager::OffView(ViewScene scene) {
    Ref<UIBase> const view = GetUIBase(scene);
    if (view) view->Close();
    if (view && GetUIBase(scene) == view.Get()) view->gameObject().SetActive(false);
}
void UIManager::OffView(const std::vector<ViewScene>& scenes) {
    for (auto scene : scenes) OffView(scene);
}
void UIManager::OffViewAllOutside(ViewScene kept) {
    for (auto& [scene, view] : std::map(views_))
        if (scene != kept) OffView(scene);
}

bool UIManager::isViewOpen(ViewScene scene) const {
    auto* view = GetUIBase(scene);
    if (!view) return false;
    return scene == ViewScene::MyPage && homeMenu ? homeMenu->IsVisible() : view->gameObject().ActiveSelf();
}

std::any UIManager::GetLastSceneChangeParam(ViewScene scene) const {
    auto const at = sceneParam_.find(scene);
    return at == sceneParam_.end() ? std::any() : at->second;
}

// ---- parents for objects

GameObject& UIManager::Template(std::string_view name) {
    auto const at = templates_.find(name);
    if (at != templates_.end() && at->second) return *at->second;
    auto& original = engine::MakeTemplate("UI/Common/" + std::string(name), originals_.Get());
    original.SetActive(true);  // its parent is inactive, but copies of it will be active
    templates_[std::string(name)] = original;
    return original;
}

GameObject& UIManager::Add(Layer layer, const GameObject& original) {
    auto& copy = engine::AddChild(GetLayer(layer), original);
    copy.SetLayer(GetLayer(layer).layer, true);
    return copy;
}

void UIManager::AttachAtlas(GameObject& object, bool isTargetChildren) {
    GameObject* const objects[] = {&object};
    atlases_.AttachAtlas(objects, isTargetChildren);
}

void UIManager::PlaySe(SeType type) {
    if (auto* game = GameMgr::GetIns()) game->GetSoundMgr().PlaySe(type);
}
}  // namespace quivel
