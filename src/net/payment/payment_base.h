// Buys crystals for money. Screens don't need to know the kind of store: the device's own, or one that takes points of
// an account, as on computers.
//   auto& payment = PaymentBase::GetInstance();
//   payment.ProductListSucceeded.Once([] { … payment.Products() … });
//   payment.initialize(PaymentBase::PaymentOriginalScreen::SHOP_PLUS);
#pragma once
#include "engine/core/event.h"
#include "net/payment/payment_tasks.h"

namespace quivel {
class PaymentBase : public engine::Component {
public:
    enum class PaymentOriginalScreen { SHOP_PLUS, MYPAGE };  // MYPAGE: nobody is waiting, so errors aren't shown
    static inline bool takesPoints = false;
    static inline std::string pointsPage;  // page that sells points; a path refers to the application server
    // file: {"store": "points", "points_page"}; otherwise the device's own store is used
    static void UseFile(const std::string& path);
    static PaymentBase& GetInstance();
    static bool IsThere();  // whether anything can be bought on this device

    virtual void initialize(PaymentOriginalScreen) = 0;  // ends with ProductListSucceeded or ProductListFailed
    virtual void finalize();                             // removes the listeners; paid purchases are still completed
    virtual void purchaceStart(const std::string& productId, bool isFromAlert = false) = 0;
    const PaymentProduct* Find(std::string_view productId) const;
    const std::vector<PaymentProduct>& Products() const { return products_; }

    engine::Event<void()> ProductListSucceeded, ProductListFailed;
    engine::Event<void(const std::string& productId)> PurchaseCredited;
    std::string thankedFor;                                // for this product, a listener thanks the buyer
    engine::Event<void(int unreadGifts)> PresentCredited;  // always for the home screen, also if others listen

protected:
    static std::string Text(std::string_view key);
    static void Tell(std::string_view titleId, std::string text);
    // Shows why the server refuses a purchase. It may only ask for a confirmation, because the player has spent much.
    static void TellOfRefusal(const TaskPtr&, int code, std::function<void()> buyAllTheSame);
    // Warns players whose purchases were refunded. After too many refunds they can't buy any more.
    static void WarnOfRefunds(int refundWarning, std::function<void()> buy);
    std::vector<PaymentProduct> products_;
};
}  // namespace quivel
