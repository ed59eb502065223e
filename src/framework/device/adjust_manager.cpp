/*
 * Sends the player's milestones to one replaceable attribution service, which is reached through
 * Service(). Each milestone builds an event from a token and the viewer ID and hands it to Track,
 * which drops it when the player has turned reports off. That choice lives in the save data, and
 * OnChangeDataUseEnable passes it on to the service at boot and after each change.
 */
#include "framework/device/adjust_manager.h"

#include "framework/game_link.h"
#include "framework/util/savedata_manager.h"

namespace quivel {
static std::unique_ptr<AttributionService>& Current() {
    static std::unique_ptr<AttributionService> service;
    return service;
}
AttributionService& AdjustManager::Service() {
    // A null pointer, at the start or after SetService(nullptr), is filled here with the default
    // service. Don't keep the returned reference across SetService, which destroys the old
    // service.
    if (!Current()) Current() = std::make_unique<AttributionService>();
    return *Current();
}
void AdjustManager::SetService(std::unique_ptr<AttributionService> service) { Current() = std::move(service); }

// Without a saved choice the default 1 applies, so reports are on until they are turned off.
bool QuivelFirebase::IsEnable() { return SavedataManager().GetInt("ADJUST_ON", 1) != 0; }
void QuivelFirebase::SetEnable(bool isEnabled) {
    if (isEnabled == IsEnable()) return;
    SavedataManager().SetInt("ADJUST_ON", isEnabled);
    OnChangeDataUseEnable();
}
void QuivelFirebase::OnChangeDataUseEnable() { AdjustManager::Service().SetCollectionEnabled(IsEnable()); }

static void Track(AttributionEvent event) {
    if (QuivelFirebase::IsEnable()) AdjustManager::Service().TrackEvent(std::move(event));
}
static std::string ViewerId() { return std::to_string(GameLink::Get().viewerId()); }

void AdjustManager::ViewerIDEvent() {
    Service().AddSessionCallbackParameter("viewer_id", ViewerId());
    Track({std::string(_viewerIDEventToken), {{"viewer_id", ViewerId()}}, 0, {}, {}});
}
void AdjustManager::TutorialCompleteEvent() {
    Track({std::string(_tutorialEventToken), {{"viewer_id", ViewerId()}}, 0, {}, {}});
}
void AdjustManager::PaymentEvent(double price, std::string currencycode, std::string transactionId,
                                 std::string itemTitle, std::string productId) {
    Track({std::string(_paymentEventToken),
           {{"product_id", std::move(productId)}, {"item_title", std::move(itemTitle)}, {"viewer_id", ViewerId()}},
           price,
           std::move(currencycode),
           std::move(transactionId)});
}
}  // namespace quivel
