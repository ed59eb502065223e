// Special offers for crystals, available for a limited time. Each has its own page.
#pragma once
#include "engine/ui/controls.h"
#include "framework/assets/resources_manager.h"
#include "game/widgets/page_flick.h"
#include "net/requests/shop/special_crystal.h"
#include "screens/shop/crystals/open_crystal_shop.h"

namespace quivel {
class DialogBase;

// Offers that the store sells and that haven't ended.
std::vector<SpecialCrystalInfo> SpecialCrystalsOnShow();
void TellThatOfferIsOver();  // also loads the remaining offers

class SpecialCrystalDialog : public engine::Component {  // "UI/layoutParts/Dialog/SpecialCrystal"
public:
    // openOthers: called by the second button, which leads to all other crystals. Returns false while an error dialog
    // blocks others.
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
