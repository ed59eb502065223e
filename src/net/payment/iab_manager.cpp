#include "net/payment/iab_manager.h"

#include <any>
#include <charconv>

#include "engine/core/game_object.h"
#include "engine/core/log.h"
#include "engine/data/json.h"

namespace quivel {
using engine::Json;

IABManager& IABManager::Instance() {
    if (auto* const there = engine::FindComponent<IABManager>(true)) return *there;
    auto& object = engine::GameObject::Create("IABManager");
    object.SurviveSceneLoads();
    return object.AddComponent<IABManager>();
}

static GooglePurchase ReadPurchase(const Json& one) {
    return {one.Get("orderId", ""), one.Get("productId", ""), one.Get("signature", ""), one.Get("originalJson", "")};
}
static std::string PriceText(double micros) {
    char text[32];
    return {text, std::to_chars(text, std::end(text), micros / 1e6, std::chars_format::fixed).ptr};
}
static void ReadInventory(IPaymentCommonCallback& told, const std::string& text) {
    auto const info = Json::Parse(text);
    std::vector<GooglePurchase> purchases;
    std::vector<PaymentSkuInfo> skus;
    if (auto* const list = info.Find("purchases"))
        for (auto const& one : list->Items()) purchases.push_back(ReadPurchase(one));
    if (auto* const list = info.Find("skus"))
        for (auto const& one : list->Items())
            skus.push_back({one.Get("productId", ""), PriceText(one.Get("price_amount_micros", 0.0)),
                            one.Get("price", ""), one.Get("price_currency_code", "")});
    told.OnGetProductListSucceeded(std::move(skus));
    if (!purchases.empty()) told.OnUnfinishPurchaseExist(purchases);
}
static void ReadFailure(IPaymentCommonCallback& told, const std::string& text) {
    auto const info = Json::TryParse(text);
    told.OnPurchaseFailed(info && info->IsObject() ? info->Get("response", "") : text);
}

template <auto hear>
static void Hear(engine::Component& self, const std::any& argument) {
    auto* const told = static_cast<IABManager&>(self).CommonCallback;
    if (!told) return;
    try {
        hear(*told, std::any_cast<const std::string&>(argument));
    } catch (const engine::JsonError& e) { engine::LogError(std::string("the store's message: ") + e.what()); }
}
std::span<const engine::Component::Call> IABManager::Calls() const {
    using To = IPaymentCommonCallback;
    using Text = std::string;
    static constexpr Call calls[] = {
        {"BillingSupported", Hear<[](To& to, const Text&) { to.OnInitializeSucceeded(); }>},
        {"BillingNotSupported", Hear<[](To& to, const Text& text) { to.OnInitializeFailed(text); }>},
        {"QueryInventorySucceeded", Hear<ReadInventory>},
        {"QueryInventoryFailed", Hear<[](To& to, const Text& text) { to.OnGetProductListFailed(text); }>},
        {"PurchaseSucceeded",
         Hear<[](To& to, const Text& text) { to.OnPurchaseSucceeded(ReadPurchase(Json::Parse(text))); }>},
        {"PurchaseCancelled", Hear<[](To& to, const Text&) { to.OnPurchaseCancelled(); }>},
        {"PurchaseFailed", Hear<ReadFailure>},
        {"ConsumePurchaseSucceeded", Hear<[](To& to, const Text&) { to.OnConsumePurchaseSucceeded(); }>},
        {"ConsumePurchaseFailed", Hear<[](To& to, const Text& text) { to.OnConsumePurchaseFailed(text); }>}};
    return calls;
}
}  // namespace quivel
