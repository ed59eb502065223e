// Requests to the game server about purchases: before paying, after paying, and after cancelling.
#pragma once
#include "game/widgets/convert_time.h"
#include "net/payment/iab_manager.h"
#include "net/requests/request.h"

namespace quivel {
// A request whose path is in OndriNetworkDefine, not in ApiType. Account transfers use it, too.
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
    std::string id, productId, name, image;  // id: the server's; productId: the store's
    bool isSpecialShop = false;
    int limit = 0, bought = 0;                                    // 0: no limit
    std::optional<quivel::RemainTime> RemainTime;                 // end of the sale
    PaymentSkuInfo sku;                                           // empty until the store has answered
    bool IsLeft() const { return limit == 0 || bought < limit; }  // whether this player can still buy it
    bool IsOnSale() const { return !sku.formattedPrice.empty() && IsLeft(); }
};
struct FinishedPayment {
    bool isFirstTime = false;
    std::string rewardMessage;         // of a present
    std::optional<int> totalCrystals;  // after a purchase
    std::optional<int> unreadGifts;    // presents may be among the gifts
};

// isSilent: nobody is waiting, and errors aren't shown.
PaymentTaskPtr<std::vector<PaymentProduct>> PaymentItemListTask(bool isSilent);
PaymentTaskPtr<int> PaymentStartTask(const PaymentSkuInfo&, bool isAlertAgree, bool isAlertActive);
PaymentTaskPtr<void> PaymentCancelTask(const PaymentSkuInfo&, std::string_view error);
PaymentTaskPtr<FinishedPayment> PaymentFinishTask(const GooglePurchase&, const PaymentSkuInfo&, bool isSilent);
PaymentTaskPtr<void> UpdateBirthTask(std::string_view yearAndMonth);
}  // namespace quivel
