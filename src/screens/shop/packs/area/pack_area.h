// Shows a pack: its picture, description, prices and points, and buttons for its odds, pictures and rewards. It doesn't
// handle purchases.
#pragma once
#include "engine/ui/lists.h"
#include "framework/assets/resources_manager.h"
#include "game/ui/ui_gauge.h"
#include "screens/shop/packs/pack_offers.h"
#include "screens/shop/shared/layout_effect.h"

namespace quivel {
class GachaLayoutPurchaseButton : public engine::Component {  // one way to pay
public:
    void Show(const PackConfig&, const PackOffer&, std::function<void()> onClick);
    engine::GameObject* FreeButton() const { return glow->ActiveSelf() ? &button->gameObject() : nullptr; }
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Button> button;
    engine::Ref<engine::Label> buyLabel, costLabel, appealLabel, heldLabel, soldOutLabel, ribbonLabel;
    engine::Ref<engine::Picture> icon;
    engine::Ref<engine::Sprite> ribbon;
    engine::Ref<engine::GameObject> glow, anniversaryIcon;
    AssetGroup icon_;
};

class GachaPackAreaLayout : public engine::Component {
public:
    void ShowPackLayout(PackPtr);
    std::function<void(PackPtr, const PackChildGachaInfo&)> OnClickPurchaseButton;
    std::function<void(PackPtr)> OnClickExchangePackPoint;
    static std::string ReplaceDetailString(const PackConfig&);  // the description with the remaining time
    engine::Button& RateButton() const { return *rateButton; }
    void Fields(engine::Binder&) override;

private:
    void ShowOffers();
    void ShowPoints();
    void ShowRewards();
    void OpenPackBannerDialog();
    static engine::Routine UpdateDetailString(engine::Ref<GachaPackAreaLayout>);
    PackPtr pack_;
    engine::Ref<engine::Picture> poster, bonusPoster;
    engine::Ref<engine::Label> nameLabel, descriptionLabel, pointsNameLabel, pointsLabel;
    engine::Ref<engine::Grid> offersGrid;
    engine::Ref<engine::GameObject> offerOriginal, pointsRoot;
    engine::Ref<UIGauge> pointsGauge;
    engine::Ref<GachaLayoutEffect> freeEffect;
    engine::Ref<engine::Button> posterButton, descriptionButton, rateButton, rewardsButton, exchangeButton;
    std::vector<engine::Ref<engine::GameObject>> offers_;
    engine::RunningRoutine detail_;
    AssetGroup banners_;
};
}  // namespace quivel
