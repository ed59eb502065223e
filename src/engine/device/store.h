// The store that takes money for goods of the program. Each call is answered later by one message, as the device answers:
// a call by name at the scene object "IABManager".
#pragma once
#include <memory>
#include <string>
#include <vector>

namespace engine {
class Store {
public:
    static Store* Current() { return current_.get(); }  // none: nothing can be bought on this device
    static void Set(std::unique_ptr<Store> store) { current_ = std::move(store); }
    virtual ~Store() = default;

    virtual void Init() = 0;                                                    // BillingSupported, BillingNotSupported
    virtual void QueryInventory(const std::vector<std::string>& products) = 0;  // QueryInventorySucceeded, …Failed
    virtual void PurchaseProduct(const std::string& product) = 0;  // PurchaseSucceeded, …Cancelled, …Failed
    // The store holds each purchase, and tells of it, until this is said. ConsumePurchaseSucceeded, …Failed
    virtual void ConsumeProduct(const std::string& product, const std::string& order) = 0;

private:
    static inline std::unique_ptr<Store> current_;
};
}  // namespace engine
