#include "screens/home/news/my_page_banner.h"

#include "engine/core/world.h"
#include "engine/tween/tween.h"
#include "engine/ui/lists.h"
#include "game/dialog/dialog_base.h"
#include "game/game_assets.h"
#include "game/panels/banner_dialog.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_manager.h"
#include "net/requests/home/my_page_tasks.h"
#include "screens/home/news/banner_actions.h"
#include "screens/home/news/banner_vote.h"
#include "screens/shared/scene_transition.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
using engine::GameObject;
using engine::Ref;
using engine::Vec3;

// ---- shared by both kinds

static std::string PicturePath(const std::string& name, bool isFetch,
                               AssetLoadPathType type = AssetLoadPathType::UiDownLoad) {
    return ResourcesManager::GetAssetTypePath(name, type, isFetch);
}

void MyPageBannerBase::CreateMyPageBanner() {
    if (std::exchange(_isCreate, true)) return;
    _bannerList = TakeBanners();
    if (_bannerList.empty()) {
        _isCreateEnd = true;
        return SetActive(false);
    }
    std::vector<std::string> paths;
    for (auto const& banner : _bannerList) paths.push_back(PicturePath(banner.ImageName, false));
    files_.Load(paths, [self = Ref(this)] {
        if (!self) return;
        self->CreateBannerImage();
        self->_isCreateEnd = true;
        self->SetActive(self->_isActive);
    });
}
void MyPageBannerBase::SetActive(bool isActive) {
    _isActive = isActive;
    gameObject().SetActive(isActive && _isCreateEnd && IsEnableBanner());
}

static void OpenPictures(const BannerInfo& info) {
    auto const files = std::make_shared<AssetGroup>();
    std::vector<std::string> paths;
    for (auto const& path : info.ImagePaths)
        paths.push_back(PicturePath(path, false, AssetLoadPathType::UiDownLoadInfo));
    UiHost::Get().LoadingViews().CreateInSceneCenter({.notBlack = true, .force = true});
    files->Load(paths, [files, names = info.ImagePaths] {
        auto* const host = UiHost::Find();
        if (!host) return;
        host->LoadingViews().CloseInSceneCenter(true, false);
        auto* const dialog = host->OpenDialog(
            {.size = DialogSize::M, .title = Text("Common_0036"), .onClose = [files] { files->Release(); }});
        if (!dialog) return files->Release();
        BannerDialog::Textures textures;
        for (auto const& name : names)
            textures.push_back(
                GameAssets::Load<engine::Texture>(PicturePath(name, true, AssetLoadPathType::UiDownLoadInfo)));
        FillDialog<BannerDialog>(*dialog, "UI/Common/bannerDialog").Init(std::move(textures));
    });
}
void MyPageBannerBase::InitializeEventHandler(GameObject& banner, const BannerInfo& info) {
    if (auto* const picture = banner.GetComponent<engine::Picture>())
        picture->mainTexture = GameAssets::Load<engine::Texture>(PicturePath(info.ImageName, true));
    banner.name = info.Click;
    banner.NeedComponent<engine::Button>().onClick.Set([info] {
        if (info.Click == "dialog_info" || info.Click == "dialog") UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        if (info.Click == "dialog_info")
            OpenPictures(info);
        else if (info.Click == "dialog")
            OpenBannerVote(info.Status);
        else
            SceneChangeBySetting(info.Click, info.Status);
    });
}
void MyPageBannerBase::Fields(engine::Binder& b) { b("bannerImagePrefab", _bannerImagePrefab); }

// ---- large banners

std::vector<BannerInfo> MyPageBanner::TakeBanners() const { return Data::MyPage->_bannerList; }

void MyPageBanner::Awake() {
    auto const hold = [](engine::Button& button, bool& isPressed) {
        engine::EventListener::Get(button.gameObject()).onPress.Add([&isPressed](GameObject&, bool pressed) {
            isPressed = pressed;
        });
    };
    hold(*_buttonLeftObject, _isLeftButtonPressed), hold(*_buttonRightObject, _isRightButtonPressed);
}
void MyPageBanner::CreateBannerImage() {
    _bannerImagePrefab->SetActive(false);
    auto const make = [this] {
        auto& banner = engine::AddChild(*place_, *_bannerImagePrefab);
        auto& finger = engine::EventListener::Get(banner);
        finger.onDragStart.Add([this](GameObject&) { dragged_ = 0; });
        finger.onDrag.Add([this](GameObject&, engine::Vec2 pixels) { OnDragged(pixels); });
        return Ref<GameObject>(banner);
    };
    front_ = make();
    front_->SetActive(true);
    InitializeEventHandler(*front_, _bannerList[0]);
    bool const areMany = _bannerList.size() > 1;
    _buttonBase->SetActive(areMany);
    _pagerBaseObject->SetActive(areMany);
    _pagerPrefab->gameObject().SetActive(false);
    if (!areMany) return;
    other_ = make();
    for (std::size_t i = 0; i < _bannerList.size(); ++i) {
        auto& dot = engine::AddChild(*_pagerBaseObject, _pagerPrefab->gameObject());
        dot.SetActive(true);
        _pagerSpriteList.emplace_back(dot.GetComponent<engine::Sprite>());
    }
    if (auto* const grid = _pagerBaseObject->GetComponent<engine::Grid>()) grid->Reposition();
    UpdatePager();
}
void MyPageBanner::UpdatePager() {
    for (std::size_t i = 0; i < _pagerSpriteList.size(); ++i)
        _pagerSpriteList[i]->spriteName = int(i) == _bannerNo ? "carousel_marker_on" : "carousel_marker_off";
}

// Places the next banner on the side that the player has chosen, even if there are only two.
void MyPageBanner::SlideStartSetting(MoveSide side) {
    int const count = int(_bannerList.size());
    if (count < 2 || _isAnimation) return;
    _isAnimation = true;
    _updateTimer = dragged_ = 0;
    int const step = side == MoveSide::Right ? 1 : -1;
    _bannerNo = (_bannerNo + step + count) % count;
    InitializeEventHandler(*other_, _bannerList[std::size_t(_bannerNo)]);
    float const way = float(step * front_->NeedComponent<engine::Widget>().width);
    other_->SetLocalPosition({way, 0, 0});
    other_->SetActive(true);
    std::swap(front_, other_);
    way_ = way, slide_ = 0;
    UpdatePager();
}
void MyPageBanner::OnDragged(engine::Vec2 pixels) {
    dragged_ += pixels.x;
    if (_isAnimation || std::abs(dragged_) <= SLIDE_LIMIT_VALUE) return;
    UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
    SlideStartSetting(dragged_ < 0 ? MoveSide::Right : MoveSide::Left);
}
void MyPageBanner::Slide() {
    slide_ = std::min(1.0f, slide_ + engine::World::Get().clock().deltaTime / SLIDE_TIME);
    float const left = way_ * (1 - Evaluate(engine::Ease::OutCubic, slide_));
    front_->SetLocalPosition({left, 0, 0});
    other_->SetLocalPosition({left - way_, 0, 0});
    if (slide_ < 1) return;
    _isAnimation = false;
    other_->SetActive(false);
}
void MyPageBanner::Update() {
    if (!IsCreateEnd() || !other_) return;
    if (_isAnimation) return Slide();
    _updateTimer += engine::World::Get().clock().deltaTime;
    if (_isLeftButtonPressed || _isRightButtonPressed) {
        UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
        SlideStartSetting(_isLeftButtonPressed ? MoveSide::Left : MoveSide::Right);
    } else if (_updateTimer >= _bannerList[std::size_t(_bannerNo)].changeTime) {
        SlideStartSetting(MoveSide::Right);
    }
}
// Hiding the object stops its animation, so the banners return to their start positions.
void MyPageBanner::OnDisable() {
    _isAnimation = _isLeftButtonPressed = _isRightButtonPressed = false;
    if (front_) front_->SetLocalPosition(Vec3(0));
    if (other_) other_->SetActive(false);
}
void MyPageBanner::Fields(engine::Binder& b) {
    MyPageBannerBase::Fields(b);
    b("place", place_), b("buttonBase", _buttonBase), b("buttonLeft", _buttonLeftObject),
        b("buttonRight", _buttonRightObject);
    b("pagerBase", _pagerBaseObject), b("pager", _pagerPrefab);
}

// ---- small banners

std::vector<BannerInfo> MyPageSubBanner::TakeBanners() const { return Data::MyPageNotifications->_subBannerInfoList; }

void MyPageSubBanner::CreateBannerImage() {
    _bannerImagePrefab->SetActive(false);
    _roomCampaignBadge->SetActive(false);
    for (auto const& info : _bannerList) {
        auto& banner = engine::AddChild(*_bannerRoot, *_bannerImagePrefab);
        banner.SetActive(true);
        InitializeEventHandler(banner, info);
        auto const* const place = SceneTransition::Find(info.Click);
        if (auto* const caption = banner.GetComponentInChildren<engine::Label>(true))
            caption->text = place && place->textId ? Text(place->textId) : "";
        if (info.NeedBadge) engine::Instantiate(*_roomCampaignBadge, &banner).SetActive(true);  // in the corner
        objects_.emplace_back(banner);
    }
    Reposition();
}
void MyPageSubBanner::Reposition() {
    int place = 0;
    for (auto const& banner : objects_)
        if (banner && banner->ActiveSelf()) banner->SetLocalPosition({0, -BANNER_VERTICAL_SPACING * float(place++), 0});
    constexpr float Room = 4.6f;        // this many fit above the footer; more are scaled down
    constexpr Vec3 Corner{-87, 37, 0};  // of the first one; it stays where it is
    // More than two would cover the face of the animal in home's picture.
    float const scale = std::min(place > 2 ? 0.72f : 1, Room / float(std::max(place, 1)));
    _bannerRoot->SetLocalScale({scale, scale, 1});
    _bannerRoot->SetLocalPosition(Corner * (1 - scale));
    auto const* const original = _bannerImagePrefab->GetComponentInChildren<engine::Label>(true);
    for (auto const& banner : objects_)  // captions stay as large as their width allows
        if (auto* const caption = banner ? banner->GetComponentInChildren<engine::Label>(true) : nullptr)
            caption->fontSize = int(float(original->fontSize) / scale);
}
void MyPageSubBanner::HideAndRepositionBanner(std::string_view click) {
    for (std::size_t i = 0; i < objects_.size(); ++i)
        if (objects_[i] && _bannerList[i].Click == click) objects_[i]->SetActive(false);
    Reposition();
}
void MyPageSubBanner::Fields(engine::Binder& b) {
    MyPageBannerBase::Fields(b);
    b("bannerRoot", _bannerRoot), b("badge", _roomCampaignBadge);
}
}  // namespace quivel
