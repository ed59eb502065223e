// Buys crystals with the sample server and its store.
#include <random>

#include "engine/core/game_object.h"
#include "masterdata/player_records.h"
#include "net/payment/payment_impl.h"
#include "net/payment/sample_store.h"
#include "with_server.h"

namespace quivel {
using engine::Json;

// Lets the real payment code buy from the sample store. The tests compare what the store has sold
// with what the server has credited, using the server's admin pages.
struct Payments : WithServer {
    // The sign-in needs the running server, so the base comes first. If it fails here, the test
    // body doesn't run.
    void SetUp() override {
        WithServer::SetUp();
        engine::Store::Set(std::make_unique<SampleStore>());
        ASSERT_TRUE(SignIn());
    }
    ~Payments() override {
        engine::Store::Set(nullptr);
        PlayerRecords::Current() = {};
    }
    // As after the program was killed: later responses reach nobody.
    static void Kill() {
        // Either object may be absent, for example when two kills follow each other. What the
        // server and the store have recorded stays.
        for (auto const* name : {"PaymentImpl", "IABManager"})
            if (auto* const object = engine::FindObject(name)) object->DestroyNow();
    }
    bool OpenShop() {
        // Has three states: empty while nothing is known, then true or false. That separates a
        // list that failed from one that never came.
        std::optional<bool> isThere;
        auto& payment = PaymentImpl::GetInstance();
        payment.finalize();
        payment.ProductListSucceeded.Once([&] { isThere = true; });
        payment.ProductListFailed.Once([&] { isThere = false; });
        payment.initialize(PaymentImpl::PaymentOriginalScreen::SHOP_PLUS);
        bool const hasEnded = Until([&] { return isThere.has_value(); });
        payment.finalize();
        // The first operand protects the second: without a result there is no value to read. Both
        // a timeout and a failure count as a shop that didn't open.
        return hasEnded && *isThere;
    }
    // Makes a plain call out of an asynchronous request by running frames until the body is there.
    // The payment therefore goes on meanwhile, which the loops below make use of.
    Json Ask(const std::string& path) {
        std::optional<std::string> body;
        engine::SendHttp({.url = server->Address() + "admin/" + path},
                         [&](engine::HttpAnswer answer) { body = answer.body; });
        EXPECT_TRUE(Until([&] { return body.has_value(); }));
        return Json::Parse(*body);
    }
    // The orders that the store has sold. areHeld: whether any of them hasn't been completed.
    std::vector<std::string> Sold(bool& areHeld) {
        std::vector<std::string> orders;
        areHeld = false;
        auto const purchases = Ask("store");
        for (auto const& one : purchases.Items()) {
            orders.push_back(one["order"].ToText());
            // A single order in another state than "consumed" is enough to set the flag, and later
            // orders can't clear it.
            areHeld |= one["state"].ToText() != "consumed";
        }
        // Sorted because the store and the server may list the same orders differently.
        std::ranges::sort(orders);
        return orders;
    }
};

// Buys 40 times while calls fail, the program is killed and the server restarts. Then everything
// gets a quiet chance to finish, and the two lists of orders must agree.
TEST_F(Payments, EachPaidOrderIsCreditedOnceWhateverBreaksOff) {
    // The fixed seed gives the same series of numbers in each run. below(n) returns 0 to n - 1, so
    // below(5) == 0 holds about once in five times.
    std::mt19937 chance(7);
    auto const below = [&](unsigned most) { return int(chance() % most); };
    constexpr const char *calls[] = {"store/purchase", "payment/finish", "store/consume", "store/query"},
                         *kinds[] = {"drop", "cut"};
    for (int i = 0; i < 40; ++i) {
        if (OpenShop()) {
            // In about half of these rounds one call breaks, with a text such as {"match":
            // "payment/finish", "kind": "cut"}. It is set after the shop has opened, so it is
            // there for the purchase.
            if (below(2))
                Admin("faults",
                      std::string(R"({"match": ")") + calls[below(4)] + R"(", "kind": ")" + kinds[below(2)] + "\"}");
            if (below(5) == 0) Admin("store", R"({"answers": "never"})");
            // so that two orders of the same product may be open
            if (below(5) == 0) Admin("store", R"({"does": "pending", "seconds": 1})");
            PaymentImpl::GetInstance().purchaceStart(below(2) ? "crystals_60" : "crystals_250", true);
            // Each Until runs exactly one frame: its condition is false at the first check and
            // true at the second. The 0 to 39 frames let the kill fall at different points of the
            // purchase.
            for (int frames = below(40); frames > 0; --frames) Until([waits = 1]() mutable { return waits-- <= 0; });
        }
        if (below(2)) Kill();
        if (i % 10 == 9) {  // the server is restarted, too
            // The old server is released before the new one starts on the same folder. No new
            // sign-in follows, so the orders and the session have to survive in that folder.
            server = nullptr;
            server = SampleServer::Start(root + "server/main.mjs", root + "build/content", folder);
            ASSERT_TRUE(server);
            CustomPreference::SetApplicationServerURL(server->Address().substr(7) + "vantrel/");
        }
    }
    Admin("calm", "{}");
    // Five seconds are more than the one second for which purchases are made pending.
    Admin("clock", R"({"seconds": 5})");
    // The recovery has to start from what the store and the server know, not from what this
    // process remembers.
    Kill();
    bool areHeld = true;
    std::vector<std::string> sold;
    for (int tries = 0; tries < 3 && areHeld; ++tries) {
        EXPECT_TRUE(OpenShop());
        // The comma stores the new list first and then tests `areHeld`, which Sold has just set.
        // The loop needs no body, since asking already runs the frames in which open orders are
        // completed.
        for (int i = 0; i < 50 && (sold = Sold(areHeld), areHeld); ++i) {}
    }
    EXPECT_FALSE(areHeld);
    std::vector<std::string> credited;
    auto const orders = Ask("orders");
    for (auto const& one : orders.Items()) credited.push_back(one["order"].ToText());
    std::ranges::sort(credited);
    // Guards the next comparison, which two empty lists would pass as well.
    EXPECT_GT(sold.size(), 10u);
    // An order credited twice would appear twice in `credited`, and a lost one would be absent.
    // Either makes the lists differ.
    EXPECT_EQ(credited, sold);
}

// If the store doesn't respond, the player can continue. Late responses still count.
TEST_F(Payments, ThePlayerCanContinueIfTheStoreIsSilent) {
    // Notes each call and reports nothing back. The test sends the store's answers itself through
    // Device::Answer, at the moment it chooses. The list is a reference because the engine owns
    // the store.
    struct Silent : engine::Store {
        explicit Silent(std::vector<std::string>& told) : asked(told) {}
        void Init() override { asked.push_back("init"); }
        void QueryInventory(const std::vector<std::string>&) override { asked.push_back("query"); }
        void PurchaseProduct(const std::string& product) override { asked.push_back(product); }
        void ConsumeProduct(const std::string& product, const std::string&) override { asked.push_back(product); }
        std::vector<std::string>& asked;
    };
    std::vector<std::string> asked;
    engine::Store::Set(std::make_unique<Silent>(asked));
    // Waits for exactly this number of calls. If there are more, the condition doesn't hold and
    // the wait fails.
    auto const waits = [&](std::size_t calls) { return Until([&] { return asked.size() == calls; }); };
    auto& payment = PaymentImpl::GetInstance();
    int lists = 0, failures = 0;
    payment.ProductListSucceeded.Add([&] { ++lists; });
    payment.ProductListFailed.Add([&] { ++failures; });
    payment.initialize(PaymentImpl::PaymentOriginalScreen::SHOP_PLUS);
    ASSERT_TRUE(waits(1));
    // A single long frame passes the timeout without any real waiting.
    world.Step(PaymentImpl::StoreTimeout + 1);
    EXPECT_EQ(failures, 1);

    // The shop has already reported its failure. The late answer must still lead on to the query,
    // the second call.
    engine::Device::Answer("IABManager", "BillingSupported", "");
    ASSERT_TRUE(waits(2));
    engine::Device::Answer(
        "IABManager", "QueryInventorySucceeded",
        R"({"skus": [{"productId": "crystals_60", "price": "¥160", "price_amount_micros": 1200000}]})");
    ASSERT_TRUE(Until([&] { return lists == 1; }));
    // The price is worked out from the micros, 1200000 / 1000000 = 1.2, and not taken from the
    // text "¥160".
    EXPECT_EQ(payment.Find("crystals_60")->sku.price, "1.2");
    EXPECT_FALSE(payment.Find("crystals_250")->IsOnSale()) << "the store doesn't know this product";

    // Two calls in the same frame must reach the store as one purchase, so the store has heard
    // three calls and not four.
    payment.purchaceStart("crystals_60");
    payment.purchaceStart("crystals_60");  // the player tapped twice
    ASSERT_TRUE(waits(3));
    // After the timeout the first purchase no longer blocks a new one for the same product.
    world.Step(PaymentImpl::StoreTimeout + 1);
    payment.purchaceStart("crystals_60");
    EXPECT_TRUE(waits(4));
    EXPECT_EQ(asked, (std::vector<std::string>{"init", "query", "crystals_60", "crystals_60"}));

    // Counts in the server's own log, so it shows what has arrived there and not merely what the
    // client meant to send.
    auto const cancelled = [&] {
        auto const requests = Ask("log");
        return std::ranges::count_if(requests.Items(),
                                     [](auto& one) { return one["path"].ToText().ends_with("payment/cancel"); });
    };
    // The timeout above may already have caused such requests, so only the increase counts.
    auto const before = cancelled();
    // The second purchase runs into its timeout as well, so the answers below come late. Two
    // reports of the same cancellation must lead to one request.
    world.Step(PaymentImpl::StoreTimeout + 1);
    for (int i = 0; i < 2; ++i) engine::Device::Answer("IABManager", "PurchaseCancelled", "");  // reported twice
    EXPECT_TRUE(Until([&] { return cancelled() > before; })) << "the server must hear of late answers, too";
    EXPECT_EQ(cancelled(), before + 1);
}
}  // namespace quivel
