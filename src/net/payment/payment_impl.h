// Buys crystals in the device's store. First the game server is asked. Then the store takes the money and keeps the
// purchase until the server has credited it. If this is interrupted, the next query of the shop or the home screen
// finds the purchase and continues. Each order is credited once, however often it is sent.
#pragma once
#include <memory>
#include <set>

#include "net/payment/payment_base.h"

namespace quivel {
class PaymentImpl : public PaymentBase, public IPaymentCommonCallback {
public:
    static constexpr float StoreTimeout = 30;  // seconds to wait for the store
    static PaymentImpl& GetInstance();
    static void ForgetRequests();  // called when the game restarts: ignores the results of running requests

    void initialize(PaymentOriginalScreen) override;
    void finalize() override;
    void purchaceStart(const std::string& productId, bool isFromAlert = false) override;

    void Update() override;
    void OnInitializeSucceeded() override;
    void OnInitializeFailed(const std::string& message) override;
    void OnPurchaseSucceeded(const GooglePurchase&) override;
    void OnPurchaseFailed(const std::string& error) override;
    void OnPurchaseCancelled() override;
    void OnGetProductListSucceeded(std::vector<PaymentSkuInfo>) override;
    void OnGetProductListFailed(const std::string& message) override;
    void OnConsumePurchaseSucceeded() override {}
    void OnConsumePurchaseFailed(const std::string& message) override;
    void OnUnfinishPurchaseExist(const std::vector<GooglePurchase>&) override;

private:
    enum class Awaited { Nothing, ProductList, Purchase };
    void Await(Awaited);
    void Query(const std::vector<std::string>& more = {});
    void FailList(std::string_view why);
    void AskStore(const std::string& productId, int refundWarning);
    void Cancel(std::string_view error, std::string_view text);
    static engine::Routine TellUnlessPaid(engine::Ref<PaymentImpl>, std::string text, int before);
    void Finish(const GooglePurchase&);
    void Credited(const GooglePurchase&, const FinishedPayment&);
    static engine::Routine TellWhenIdle(std::string titleId, std::string message);
    void TellOfRevenue(const GooglePurchase&, const std::string& name) const;

    std::vector<PaymentSkuInfo> skuInfos;  // includes products that aren't sold any more
    // asked_: products of the last query; finishing_: orders that are being sent to the server
    std::set<std::string> asked_, finishing_;
    std::string selectedStoreProductId;
    bool inProcessingPurchaseTransaction = false, isSilent_ = false;
    bool isStoreBuying_ = false;  // the store hasn't answered yet, perhaps for longer than the player waited
    // an answer may have been lost, so the player is told about the next repeated one
    bool ShowBuyResultPopUpSecond = true;
    Awaited awaited_ = Awaited::Nothing;
    float timer = 0;
    int attempts_ = 0;  // attempts to buy
    int paid_ = 0;      // purchases that were sent to the server
    std::shared_ptr<void> loading_;
};
}  // namespace quivel
