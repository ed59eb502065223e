// Buys crystals with the points of an account, as on computers. One request pays and credits them. Each order is
// credited once, however often it is sent.
#pragma once
#include "net/payment/payment_base.h"

namespace quivel {
class PaymentPC : public PaymentBase {
public:
    static PaymentPC& GetInstance();
    void initialize(PaymentOriginalScreen) override;
    void purchaceStart(const std::string& productId, bool isFromAlert = false) override;

private:
    void PurchaseConfirm(const std::string& productId, int price, int points);
    void purchaceFinish(const std::string& productId);
    void Credited(const std::string& productId, int totalCrystals);
};
}  // namespace quivel
