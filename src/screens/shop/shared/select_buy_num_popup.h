// Asks how many pieces to buy, with buttons for one more, one less and the maximum. They repeat while they are held.
//     SelectBuyNumPopupBase::Open({.title = …, .text = …, .price = {UserGoods::Type::Rupy, 100}, .most = 10,
//                                  .onPurchase = [](int number) { … PurchaseConfirm … }});
#pragma once
#include "engine/ui/controls.h"
#include "framework/assets/resources_manager.h"
#include "screens/shop/shared/ways_to_pay.h"

namespace quivel {
class DialogBase;

struct BuyNumQuestion {
    std::string title, text;
    Price price;  // for one piece
    int most = 1;
    std::function<void(int number)> onPurchase;
    engine::Ref<engine::Texture> logo = {};
    std::string_view numberTextId = "Shop_0046";  // for example "{0} packs"
    const WayToPay* way = nullptr;                // has its own texts; null uses those of the price
    std::optional<int> held = {};                 // how much the player owns, if the server has just sent it
};

class SelectBuyNumPopupBase : public engine::Component {  // "UI/layoutParts/Dialog/SelectBuyNumPopup"
public:
    static constexpr float PRESS_TIME_FOR_CHANGE_NUM = 0.4f;
    static DialogBase* Open(BuyNumQuestion);                  // null while an error dialog blocks others
    static DialogBase* MakeDialog(const std::string& title);  // for popups with more parts; null after an error
    void Update() override;
    void Fields(engine::Binder&) override;

protected:
    void Show(DialogBase&, BuyNumQuestion);

private:
    const WayToPay& Way() const { return question_.way ? *question_.way : WayToPay::Of(question_.price); }
    void Press(int way, bool isPressed);
    void Change(int by);
    void UpdateBuyNumDisplays();
    BuyNumQuestion question_;
    int _buyNum = 1;
    bool isPlusHeld_ = false, isMinusHeld_ = false, _isChangedNum = false;
    float pressed_ = 0;  // seconds since the last step
    engine::Ref<engine::Picture> _PackLogo, icon;
    engine::Ref<engine::Label> _buyPackLabel, _labelHaveItemName, _labelHaveNumItems, _labelCostPerPack, _labelBuyNum,
        _labelBuyNumPurchaseBtn, _labelCostNumPurchaseBtn;
    engine::Ref<engine::Button> _buttonPlus, _buttonMinus, _buttonMax, _buttonPurchase;
    AssetGroup icon_;
};
}  // namespace quivel
