// Tells the install attribution service of three milestones of a player.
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
    std::string currency, transactionId;  // "": no purchase
};

// The service's library. This form has none: it only remembers, for whoever looks.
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
    virtual void SetCollectionEnabled(bool isEnabled) { isCollecting = isEnabled; }  // what it gathers by itself
    bool isCollecting = true;
    std::vector<std::pair<std::string, std::string>> session;
    std::vector<AttributionEvent> events;
};

// Whether the player lets the program report how it is used. While he doesn't, nothing is sent.
struct QuivelFirebase {
    static bool IsEnable();
    static void SetEnable(bool);  // stored on this device
    static void OnBootSystem() { OnChangeDataUseEnable(); }
    static void OnChangeDataUseEnable();  // tells the service
};

struct AdjustManager {
    static constexpr std::string_view _viewerIDEventToken = "pk4rzd", _tutorialEventToken = "hobm2x",
                                      _paymentEventToken = "fq3ngt";
    static void ViewerIDEvent();
    static void TutorialCompleteEvent();
    static void PaymentEvent(double price, std::string currencycode, std::string transactionId, std::string itemTitle,
                             std::string productId);

    static AttributionService& Service();
    static void SetService(std::unique_ptr<AttributionService>);  // none: the one that only remembers
};
}  // namespace quivel
