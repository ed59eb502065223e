// Reports three milestones of a player to the service that measures installs.
#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace quivel {
struct AttributionEvent {
    std::string token;
    std::vector<std::pair<std::string, std::string>> parameters;
    double revenue = 0;
    std::string currency, transactionId;  // "": not a purchase
};

// The service's library. This default has none and only stores the events.
class AttributionService {
public:
    virtual ~AttributionService() = default;
    virtual void AddSessionCallbackParameter(std::string_view key, std::string_view value) {
        session.emplace_back(key, value);
    }
    virtual void SetDeviceToken(std::string_view /*token*/) {}
    virtual void TrackEvent(AttributionEvent event) {
        events.push_back(std::move(event));
        if (events.size() > 100) events.erase(events.begin());
    }
    virtual void SetCollectionEnabled(bool isEnabled) { isCollecting = isEnabled; }  // data that it collects by itself
    bool isCollecting = true;
    std::vector<std::pair<std::string, std::string>> session;
    std::vector<AttributionEvent> events;
};

// Whether the player allows reports about how the program is used. If not, nothing is sent.
struct QuivelFirebase {
    static bool IsEnable();
    static void SetEnable(bool);  // stored on this device
    static void OnBootSystem() { OnChangeDataUseEnable(); }
    static void OnChangeDataUseEnable();  // informs the service
};

struct AdjustManager {
    static constexpr std::string_view _viewerIDEventToken = "pk4rzd", _tutorialEventToken = "hobm2x",
                                      _paymentEventToken = "fq3ngt";
    static void ViewerIDEvent();
    static void TutorialCompleteEvent();
    static void PaymentEvent(double price, std::string currencycode, std::string transactionId, std::string itemTitle,
                             std::string productId);

    static AttributionService& Service();
    static void SetService(std::unique_ptr<AttributionService>);  // null restores the default
};
}  // namespace quivel
