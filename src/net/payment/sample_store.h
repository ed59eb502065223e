// The store of the sample server.
#pragma once
#include "engine/device/store.h"

namespace quivel {
class SampleStore : public engine::Store {
public:
    void Init() override;
    void QueryInventory(const std::vector<std::string>& products) override;
    void PurchaseProduct(const std::string& product) override;
    void ConsumeProduct(const std::string& product, const std::string& order) override;
};
}  // namespace quivel
