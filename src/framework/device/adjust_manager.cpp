#include "framework/device/adjust_manager.h"

#include "framework/game_link.h"

namespace quivel {
static std::unique_ptr<AttributionService>& Current() {
    static std::unique_ptr<AttributionService> service;
    return service;
}
AttributionService& AdjustManager::Service() {
    if (!Current()) Current() = std::make_unique<AttributionService>();
    return *Current();
}
void AdjustManager::SetService(std::unique_ptr<AttributionService> service) { Current() = std::move(service); }

static std::string ViewerId() { return std::to_string(GameLink::Get().viewerId()); }

void AdjustManager::ViewerIDEvent() {
    Service().AddSessionCallbackParameter("viewer_id", ViewerId());
    Service().TrackEvent({std::string(_viewerIDEventToken), {{"viewer_id", ViewerId()}}, 0, {}, {}});
}
void AdjustManager::TutorialCompleteEvent() {
    Service().TrackEvent({std::string(_tutorialEventToken), {{"viewer_id", ViewerId()}}, 0, {}, {}});
}
void AdjustManager::PaymentEvent(double price, std::string currencycode, std::string transactionId, std::string itemTitle,
                                 std::string productId) {
    Service().TrackEvent({std::string(_paymentEventToken),
                          {{"product_id", std::move(productId)}, {"item_title", std::move(itemTitle)}, {"viewer_id", ViewerId()}},
                          price,
                          std::move(currencycode),
                          std::move(transactionId)});
}
}  // namespace quivel
