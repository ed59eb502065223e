// Receives messages of the store and passes them to the listener.
#pragma once
#include <string>
#include <vector>

#include "engine/core/component.h"

namespace quivel {
struct GooglePurchase {  // a paid purchase that the store keeps until it is consumed
    std::string orderId, productId, signature;
    std::string originalJson;  // the signed text
};
struct PaymentSkuInfo {  // a product, as the store describes it
    std::string productId, price, formattedPrice, currencyCode;
};

class IPaymentCommonCallback {
public:
    virtual ~IPaymentCommonCallback() = default;
    virtual void OnInitializeSucceeded() = 0;
    virtual void OnInitializeFailed(const std::string& message) = 0;
    virtual void OnPurchaseSucceeded(const GooglePurchase&) = 0;
    virtual void OnPurchaseFailed(const std::string& error) = 0;  // an error code of the store, or a text
    virtual void OnPurchaseCancelled() = 0;
    virtual void OnGetProductListSucceeded(std::vector<PaymentSkuInfo>) = 0;
    virtual void OnGetProductListFailed(const std::string& message) = 0;
    virtual void OnConsumePurchaseSucceeded() = 0;
    virtual void OnConsumePurchaseFailed(const std::string& message) = 0;
    // called directly after the product list
    virtual void OnUnfinishPurchaseExist(const std::vector<GooglePurchase>&) = 0;
};

class IABManager : public engine::Component {
public:
    static IABManager& Instance();
    IPaymentCommonCallback* CommonCallback = nullptr;
    std::span<const Call> Calls() const override;
};
}  // namespace quivel
