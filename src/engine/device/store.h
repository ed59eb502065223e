// The store where the player buys goods of the program for money. It answers each call later, with a message to the
// scene object "IABManager".
#pragma once
#include <memory>
#include <string>
#include <vector>

namespace engine {
class Store {
public:
    static Store* Current() { return current_.get(); }  // null: this device has no store
    static void Set(std::unique_ptr<Store> store) { current_ = std::move(store); }
    virtual ~Store() = default;

    virtual void Init() = 0;  // answers BillingSupported or BillingNotSupported
    // answers QueryInventorySucceeded or …Failed
    virtual void QueryInventory(const std::vector<std::string>& products) = 0;
    virtual void PurchaseProduct(const std::string& product) = 0;  // answers PurchaseSucceeded, …Cancelled or …Failed
    // The store reports a purchase again and again until it is consumed. Answers ConsumePurchaseSucceeded or …Failed.
    virtual void ConsumeProduct(const std::string& product, const std::string& order) = 0;

private:
    static inline std::unique_ptr<Store> current_;
};
}  // namespace engine
