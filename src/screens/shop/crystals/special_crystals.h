// Crystals that are offered for a while, one to a page.
#pragma once
#include "engine/ui/controls.h"
#include "framework/assets/resources_manager.h"
#include "game/widgets/page_flick.h"
#include "net/requests/shop/special_crystal.h"
#include "screens/shop/crystals/open_crystal_shop.h"

namespace quivel {
class DialogBase;

// Those that the store sells and that have some time left.
std::vector<SpecialCrystalInfo> SpecialCrystalsOnShow();
void TellThatOfferIsOver();  // and asks which ones are left

class SpecialCrystalDialog : public engine::Component {  // "UI/layoutParts/Dialog/SpecialCrystal"
public:
    // openOthers: his second button leads to all other crystals. False: a blocking error is up.
    static bool Create(const CrystalShopOptions&, std::function<void()> openOthers, std::function<void()> onClose);
    void Update() override;
    void Fields(engine::Binder&) override;

private:
    void Show(DialogBase&, const std::string& status);
    void ChangeSelectSpecialCrystal(int page);
    std::vector<SpecialCrystalInfo> offers_;
    int _selectIndex = 0;
    PageFlick flick_;
    AssetGroup picture_;
    engine::Ref<DialogBase> _dialog;
    engine::Ref<engine::Picture> _tipsTexture;
    engine::Ref<engine::GameObject> _dragObject;
    engine::Ref<engine::Label> _priceLabel, _timeLimitLabel, _purchaseCountLabel;
    engine::Ref<engine::Button> _arrowLeftButton, _arrowRightButton, _fundSettlementButton, _legalButton;
};
}  // namespace quivel
