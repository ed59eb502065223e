#include "net/payment/payment_tasks.h"

#include "engine/data/base64.h"
#include "engine/data/json.h"
#include "masterdata/player_static_data.h"

namespace quivel {
using engine::Json;
using Api = OndriNetworkDefine::ApiType;

static PaymentProduct ReadProduct(const Json& one) {
    auto const end = ConvertTime::GetDateTime(one["end_time"].ToText());
    return {.id = one["id"].ToText(),
            .productId = one["store_product_id"].ToText(),
            .name = one["name"].ToText(),
            .image = one["image_name"].ToText(),
            .isSpecialShop = one["special_shop_flag"].ToInt() != 0,
            .limit = one["purchase_limit"].ToInt(),
            .bought = one.Get("number_of_product_purchased", 0),
            .RemainTime =
                end ? std::optional(RemainTime(*end, double(PlayerStaticData::UserTime.serverTime))) : std::nullopt};
}
PaymentTaskPtr<std::vector<PaymentProduct>> PaymentItemListTask(bool isSilent) {
    auto task = std::make_shared<PaymentTask<std::vector<PaymentProduct>>>(Api::PaymentItemList, isSilent);
    task->read = [](const Json& data) {
        std::vector<PaymentProduct> products;
        for (auto const& one : data.Items()) products.push_back(ReadProduct(one));
        return products;
    };
    return task;
}

static Json Record(std::initializer_list<Json::Member> members) {
    Json record;
    for (auto const& [name, value] : members) record.Set(name, value);
    return record;
}
static void SetProduct(NetworkTask& task, const PaymentSkuInfo& sku, bool isAlertAgree, bool isAlertActive,
                       std::string_view error) {
    task.SetJson("payment", Record({{"product_id", sku.productId},
                                    {"price", sku.price},
                                    {"currency_code", sku.currencyCode},
                                    {"isalertagree", int(isAlertAgree)},
                                    {"isalertactive", int(isAlertActive)}}));
    task.SetJson("error", Record({{"message", error}}));
}
PaymentTaskPtr<int> PaymentStartTask(const PaymentSkuInfo& sku, bool isAlertAgree, bool isAlertActive) {
    auto task = std::make_shared<PaymentTask<int>>(Api::PaymentStart);
    SetProduct(*task, sku, isAlertAgree, isAlertActive, "");
    task->SkipAllOndriResultCodeCheckErrorPopup();
    task->read = [](const Json& data) { return data.Get("refund_penalty_type", 0); };
    return task;
}
PaymentTaskPtr<void> PaymentCancelTask(const PaymentSkuInfo& sku, std::string_view error) {
    auto task = std::make_shared<PaymentTask<void>>(Api::PaymentCancel, true);
    SetProduct(*task, sku, false, false, error);
    return task;
}

static FinishedPayment ReadFinished(const Json& data) {
    FinishedPayment finished{data.Get("first_time", false), data.Get("google_reward_get_message", ""), {}, {}};
    if (data.Has("after_crystal"))
        finished.totalCrystals = data["after_crystal"].ToInt() + data["after_free_crystal"].ToInt();
    if (data.Has("unread_present_count")) finished.unreadGifts = data["unread_present_count"].ToInt();
    return finished;
}
PaymentTaskPtr<FinishedPayment> PaymentFinishTask(const GooglePurchase& purchase, const PaymentSkuInfo& sku,
                                                  bool isSilent) {
    auto task = std::make_shared<PaymentTask<FinishedPayment>>(Api::PaymentFinish, isSilent);
    task->SetJson("payment", Record({{"agegroup", 0},
                                     {"signature", purchase.signature},
                                     {"original_receipt", engine::EncodeBase64(purchase.originalJson)},
                                     {"currency_code", sku.currencyCode},
                                     {"country_code", ""},
                                     {"price", sku.price},
                                     {"order_id", purchase.orderId}}));
    task->read = ReadFinished;
    return task;
}
PaymentTaskPtr<void> UpdateBirthTask(std::string_view yearAndMonth) {
    auto task = std::make_shared<PaymentTask<void>>(Api::BirthUpdate);
    task->SetText("birth", yearAndMonth);
    return task;
}
}  // namespace quivel
