// What the game's server hears of a purchase at the store: before it, when it was paid, and when nothing came of it.
#pragma once
#include "game/widgets/convert_time.h"
#include "net/payment/iab_manager.h"
#include "net/requests/request.h"

namespace quivel {
template <class Answer>
class PaymentTask : public AnsweredTask<Answer> {
public:
    explicit PaymentTask(OndriNetworkDefine::ApiType type, bool isSilent = false)
        : PaymentTask(type, RequestTraits{.isSilent = isSilent}) {}
    PaymentTask(OndriNetworkDefine::ApiType type, const RequestTraits& traits)
        : AnsweredTask<Answer>(ApiType::Load, traits), apiType(type) {}
    std::string_view Path() const override { return OndriNetworkDefine::ApiUrlList(apiType); }
    OndriNetworkDefine::ApiType apiType;
};
template <class Answer>
using PaymentTaskPtr = std::shared_ptr<PaymentTask<Answer>>;

struct PaymentProduct {
    std::string id, productId, name, image;  // the server's id, and the store's
    bool isSpecialShop = false;
    int limit = 0, bought = 0;                                    // 0: no limit
    std::optional<quivel::RemainTime> RemainTime;                 // of its sale
    PaymentSkuInfo sku;                                           // empty until the store has told it
    bool IsLeft() const { return limit == 0 || bought < limit; }  // for him
    bool IsOnSale() const { return !sku.formattedPrice.empty() && IsLeft(); }
};
struct FinishedPayment {
    bool isFirstTime = false;
    std::string rewardMessage;         // of a present
    std::optional<int> totalCrystals;  // of a purchase
    std::optional<int> unreadGifts;    // a present may be among them
};

// Silent: nobody waits for it, and no dialog tells that it failed.
PaymentTaskPtr<std::vector<PaymentProduct>> PaymentItemListTask(bool isSilent);
PaymentTaskPtr<int> PaymentStartTask(const PaymentSkuInfo&, bool isAlertAgree, bool isAlertActive);
PaymentTaskPtr<void> PaymentCancelTask(const PaymentSkuInfo&, std::string_view error);
PaymentTaskPtr<FinishedPayment> PaymentFinishTask(const GooglePurchase&, const PaymentSkuInfo&, bool isSilent);
PaymentTaskPtr<void> UpdateBirthTask(std::string_view yearAndMonth);
}  // namespace quivel
