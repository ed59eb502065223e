#include "net/payment/sample_store.h"

#include "engine/data/json.h"
#include "engine/device/device.h"
#include "engine/net/http.h"
#include "framework/custom_preference.h"
#include "net/account/certification.h"

namespace quivel {
using engine::Json;

static std::string StoreAddress() {
    auto const url = CustomPreference::GetApplicationServerURL();
    auto const host = url.find("//");
    return host == url.npos ? "" : url.substr(0, url.find('/', host + 2)) + "/store/";
}
// failure: the message to send if the connection fails
static void Ask(const char* call, std::initializer_list<Json::Member> what, const char* failure) {
    Json body;
    for (auto const& [name, value] : what) body.Set(name, value);
    body.Set("account", std::to_string(Certification::ViewerId()));
    body.Set("session", Certification::SessionId());
    engine::SendHttp({.url = StoreAddress() + call, .post = true, .body = body.Dump()},
                     [failure](const engine::HttpAnswer& answer) {
                         auto const told = answer ? Json::TryParse(answer.body) : std::nullopt;
                         if (told && told->Has("message"))
                             engine::Device::Answer("IABManager", told->Get("message", ""), told->Get("text", ""));
                         else
                             engine::Device::Answer("IABManager", failure, R"({"response": "-1"})");
                     });
}

void SampleStore::Init() { Ask("init", {}, "BillingNotSupported"); }
void SampleStore::QueryInventory(const std::vector<std::string>& products) {
    Ask("query", {{"products", products}}, "QueryInventoryFailed");
}
void SampleStore::PurchaseProduct(const std::string& product) {
    Ask("purchase", {{"product", product}}, "PurchaseFailed");
}
void SampleStore::ConsumeProduct(const std::string& product, const std::string& order) {
    Ask("consume", {{"product", product}, {"order", order}}, "ConsumePurchaseFailed");
}
}  // namespace quivel
