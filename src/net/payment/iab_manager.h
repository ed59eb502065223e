// Hears the store's messages, reads them, and tells the one listener.
#pragma once
#include <string>
#include <vector>

#include "engine/core/component.h"

namespace quivel {
struct GooglePurchase {  // paid, and held by the store until it is consumed
    std::string orderId, productId, signature;
    std::string originalJson;  // what was signed
};
struct PaymentSkuInfo {  // a product as the store sells it
    std::string productId, price, formattedPrice, currencyCode;
};

class IPaymentCommonCallback {
public:
    virtual ~IPaymentCommonCallback() = default;
    virtual void OnInitializeSucceeded() = 0;
    virtual void OnInitializeFailed(const std::string& message) = 0;
    virtual void OnPurchaseSucceeded(const GooglePurchase&) = 0;
    virtual void OnPurchaseFailed(const std::string& error) = 0;  // the store's code, or a text
    virtual void OnPurchaseCancelled() = 0;
    virtual void OnGetProductListSucceeded(std::vector<PaymentSkuInfo>) = 0;
    virtual void OnGetProductListFailed(const std::string& message) = 0;
    virtual void OnConsumePurchaseSucceeded() = 0;
    virtual void OnConsumePurchaseFailed(const std::string& message) = 0;
    virtual void OnUnfinishPurchaseExist(const std::vector<GooglePurchase>&) = 0;  // right after the product list
};

class IABManager : public engine::Component {
public:
    static IABManager& Instance();
    IPaymentCommonCallback* CommonCallback = nullptr;
    std::span<const Call> Calls() const override;
};
}  // namespace quivel
