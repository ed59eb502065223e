// Crystals for money. Screens need not know what kind of store the device has: its own, or one that takes the points of an
// account, as on computers.
//     auto& payment = PaymentBase::GetInstance();
//     payment.ProductListSucceeded.Once([] { … payment.Products() … });
//     payment.initialize(PaymentBase::PaymentOriginalScreen::SHOP_PLUS);
#pragma once
#include "engine/core/event.h"
#include "net/payment/payment_tasks.h"

namespace quivel {
class PaymentBase : public engine::Component {
public:
    enum class PaymentOriginalScreen { SHOP_PLUS, MYPAGE };  // MYPAGE: nobody waits, and failures are not told
    static inline bool takesPoints = false;
    static inline std::string pointsPage;          // where they are sold; a path lies on the application server
    static void UseFile(const std::string& path);  // {"store": "points", "points_page"}; else it is the device's own
    static PaymentBase& GetInstance();
    static bool IsThere();  // something can be bought on this device

    virtual void initialize(PaymentOriginalScreen) = 0;  // ends with ProductListSucceeded or ProductListFailed
    virtual void finalize();                             // nobody listens any more; what was paid goes on
    virtual void purchaceStart(const std::string& productId, bool isFromAlert = false) = 0;
    const PaymentProduct* Find(std::string_view productId) const;
    const std::vector<PaymentProduct>& Products() const { return products_; }

    engine::Event<void()> ProductListSucceeded, ProductListFailed;
    engine::Event<void(const std::string& productId)> PurchaseCredited;
    std::string thankedFor;                                // a product whose buyer is thanked by who listens
    engine::Event<void(int unreadGifts)> PresentCredited;  // home hears of it, whoever else listens

protected:
    static std::string Text(std::string_view key);
    static void Tell(std::string_view titleId, std::string text);
    // The server doesn't let him buy. It may only want to know whether he means it, as he has spent much.
    static void TellOfRefusal(const TaskPtr&, int code, std::function<void()> buyAllTheSame);
    // Whose purchases were refunded is warned, and in the end can't buy any more.
    static void WarnOfRefunds(int refundWarning, std::function<void()> buy);
    std::vector<PaymentProduct> products_;
};
}  // namespace quivel
