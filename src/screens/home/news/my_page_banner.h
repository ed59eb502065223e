// Home's banners: large ones that change, and a list of small ones.
#pragma once
#include "engine/ui/controls.h"
#include "framework/assets/resources_manager.h"
#include "net/requests/home/offers.h"

namespace quivel {
class MyPageBannerBase : public engine::Component {
public:
    void CreateMyPageBanner();  // call this once, when home's data has arrived
    void Show() { SetActive(true); }
    void Hide() { SetActive(false); }
    void SetActive(bool);  // stays hidden if there are no banners
    bool IsCreateEnd() const { return _isCreateEnd; }
    bool IsEnableBanner() const { return !_bannerList.empty(); }
    void Fields(engine::Binder&) override;

protected:
    virtual std::vector<BannerInfo> TakeBanners() const = 0;
    virtual void CreateBannerImage() = 0;  // called when the pictures are loaded
    void InitializeEventHandler(engine::GameObject& banner, const BannerInfo&);
    engine::Ref<engine::GameObject> _bannerImagePrefab;
    std::vector<BannerInfo> _bannerList;

private:
    AssetGroup files_;
    bool _isActive = true, _isCreate = false, _isCreateEnd = false;
};

class MyPageBanner : public MyPageBannerBase {
public:
    enum class MoveSide { Left, Right };
    void SlideStartSetting(MoveSide);
    void Awake() override;
    void Update() override;
    void OnDisable() override;
    void Fields(engine::Binder&) override;

protected:
    std::vector<BannerInfo> TakeBanners() const override;
    void CreateBannerImage() override;

private:
    static constexpr float SLIDE_LIMIT_VALUE = 30;  // in pixels
    static constexpr float SLIDE_TIME = 0.4f;
    void UpdatePager();
    void Slide();
    void OnDragged(engine::Vec2 pixels);
    engine::Ref<engine::Button> _buttonLeftObject, _buttonRightObject;
    engine::Ref<engine::GameObject> _buttonBase, _pagerBaseObject, place_;
    engine::Ref<engine::Sprite> _pagerPrefab;
    engine::Ref<engine::GameObject> front_, other_;  // they take turns
    std::vector<engine::Ref<engine::Sprite>> _pagerSpriteList;
    int _bannerNo = 0;
    float _updateTimer = 0, dragged_ = 0, way_ = 0, slide_ = 1;
    bool _isAnimation = false, _isLeftButtonPressed = false, _isRightButtonPressed = false;
};

class MyPageSubBanner : public MyPageBannerBase {
public:
    // Hides banners for something that the player has bought or done.
    void HideAndRepositionBanner(std::string_view click);
    void Fields(engine::Binder&) override;

protected:
    std::vector<BannerInfo> TakeBanners() const override;
    void CreateBannerImage() override;

private:
    static constexpr float BANNER_VERTICAL_SPACING = 73;
    void Reposition();
    engine::Ref<engine::GameObject> _bannerRoot, _roomCampaignBadge;
    std::vector<engine::Ref<engine::GameObject>> objects_;  // one for each banner
};
}  // namespace quivel
