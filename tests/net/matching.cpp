// Matchmaking: its requests, the way into the battle, and where the player is led after a failure.
#include "net/matching/matching.h"

#include "../game/game_world.h"
#include "engine/device/fake_device.h"
#include "engine/net/fake_transport.h"
#include "framework/custom_preference.h"
#include "framework/device/device_manager.h"
#include "framework/util/savedata_manager.h"
#include "framework/util/system_text.h"
#include "framework/util/time_util.h"
#include "game/dialog/dialog_manager.h"
#include "game/game_components.h"
#include "game/global/places.h"
#include "game/player/data_mgr.h"
#include "net/account/certification.h"
#include "net/cipher/crypt_aes.h"
#include "net/engine/network_manager.h"
#include "net/real_time_game.h"
#include "net/realtime/fake_battle_server.h"
#include "net/realtime/real_time_network_agent.h"

namespace quivel {
namespace {
using engine::Json;
using Status = RealTimeNetworkAgent::MatchingStatus;

// The loader returns nullopt for a missing file, which keeps it distinct from a file with empty
// text. The texts are initialized before they become the current ones.
void LoadTexts() {
    auto texts = std::make_unique<SystemText>("Eng", [](std::string_view path) {
        auto* text = engine::LoadResource<engine::TextAsset>(path);
        return text ? std::optional(text->text) : std::nullopt;
    });
    texts->Initialize();
    SystemText::SetCurrent(std::move(texts));
}

// Runs the real matchmaking against a fake HTTP transport and a fake battle server in the same
// process. Answer queues the HTTP responses, `onReceived` plays the battle server's part, and
// Until moves the clock, the server and the frames on together. The hooks write into `way`, where
// the tests read which way the player was led.
struct MatchingTest : GameTest {
    // Hands each new agent to ToolboxGame, which is where Agent() looks for it.
    struct Host : FakeRealTimeHost {
        void OnCreated(RealTimeNetworkAgent& agent) override { ToolboxGame::SetRealTimeNetworkBattle(&agent); }
    };
    MatchingTest() {
        engine::Device::Set(std::make_unique<engine::FakeDevice>());
        SavedataManager::UseStore(&store);
        engine::SetLayerNames(Global::LayerByName);
        engine::AddUiComponents();
        AddGameComponents();
        InstallRealTimeGame();
        RealTimeHost::Use(&host);
        static const engine::TemplateRow screens[] = {{"UI/Battle", &engine::TypeOf<TestScreen>()},
                                                      {"UI/RankMatch", &engine::TypeOf<TestScreen>()}};
        engine::AddTemplateRows(screens);
        LoadTexts();
        ui->UseDialogs(std::make_unique<DialogManager>());
        Cryptographer::Use({3, "salt"});
        // The udid is the key for both directions of the HTTP traffic: Answer encrypts with it and
        // Sent decrypts with it. It therefore has to exist before a test queues a response, and
        // must stay the same until that response is read.
        Certification::GenerateUdid();
        Certification::SetViewerId(77);
        engine::SetHttpTransport(transport);
        CustomPreference::SetScemeMode(CustomPreference::eSchemeType::Https);
        CustomPreference::SetApplicationServerURL("game.example/");
        auto& object = engine::GameObject::Create("NetworkManager");
        object.AddComponent<DeviceManager>();
        object.AddComponent<NetworkManager>();
        Wait(0.1f);
        auto& hooks = MatchingHooks::Get();
        // Each hook appends its word, so a hook that runs twice leaves "decks decks " and fails
        // the comparison.
        hooks.GotoDeckSelectScene = [this](auto) { way += "decks "; };
        hooks.OnPlayersKnown = [this] { way += "begins "; };
        hooks.CardMasterHash = [] { return std::string("hash"); };
        // The script of the battle server: it responds to InitBattle with Matched and to Loaded
        // with BattleStart, unless a switch holds the response back. The texts have no opening
        // brace, because Send adds it.
        server.onReceived = [this](const Json& message) {
            auto const uri = message.Get("uri", "");
            // The deck arrives out of order, card 8 with idx 2 before card 7 with idx 1, so the
            // first test can see that it gets sorted.
            if (uri == "InitBattle" && isFound)
                Send("Matched", R"("turnState":1,"bid":"41","selfDeck":[{"idx":2,"cardId":8},{"idx":1,"cardId":7}],
                "selfInfo":{"seed":5,"fieldId":3,"classId":2,"oppoId":78},
                "oppoInfo":{"userName":"Veerle","classId":4,"charaId":4,"deckCount":40,"sleeveId":3000011}})");
            if (uri == "Loaded" && isStarted)
                Send("BattleStart",
                     R"("selfInfo":{"rank":1,"classId":2,"charaId":2},"oppoInfo":{"rank":3,"classId":5,"charaId":5}})");
        };
    }
    // This body runs before the members are destroyed. The agent goes first, while `host` and
    // `server` still exist, and the hooks are cleared because they capture this fixture.
    // SavedataManager likewise gives up its pointer to `store` before the store ends.
    ~MatchingTest() override {
        ToolboxGame::DestroyNetworkAgent();
        MatchingHooks::Get() = {};
        Data::Clear();
        Certification::InitializeFileds();
        SystemText::SetCurrent(nullptr);
        SavedataManager::UseStore(nullptr);
        engine::SetHttpTransport(nullptr);
        CustomPreference::Reset();
        engine::Device::Set(nullptr);
    }
    // `rest` must hold at least one field and the closing brace. "Matched" with "bid":"41"}
    // becomes {"uri":"Matched","bid":"41"}.
    void Send(std::string_view uri, std::string_view rest) {
        server.Send(Json::Parse("{\"uri\":\"" + std::string(uri) + "\"," + std::string(rest)));
    }
    // Queues an encrypted response to do_matching. `state` is what the matchmaking reads as its
    // progress, and `code` is the general result in the headers. The battle's id and address are
    // in each response, whatever the state, so a test can't tell from their presence that a battle
    // was found.
    void Answer(int state, int code = 1, int times = 1) {
        auto answer =
            Json::Parse(R"({"data_headers":{"servertime":1700000000},"data":{"timeout_period":60,"retry_period":3,
            "battle_id":41,"node_server_url":"battle.example","card_master_id":1}})");
        Json head = answer["data_headers"], data = answer["data"];
        head.Set("result_code", code);
        data.Set("matching_state", state);
        answer.Set("data_headers", head);
        answer.Set("data", data);
        transport->Add("do_matching", CryptAES::encrypt(answer.ToMessagePack(), Certification::Udid()));
        transport->rows.back().times = times;
    }
    // Reverses the client's encryption of request number `i`, counted from 0. An index beyond the
    // requests sent so far throws, so the first test checks their number beforehand.
    Json Sent(std::size_t i) const {
        return Json::FromMessagePack(CryptAES::DecryptRJ256Api(transport->requests.at(i).body, Certification::Udid()));
    }
    // Runs frames until `holds` returns true. Each frame takes `seconds` for matchmaking, but responses need real time.
    bool Until(const std::function<bool()>& holds, double seconds = 0.05) {
        // 4000 frames of 0.05 seconds are up to 200 seconds for matchmaking, while the real wait
        // is at least about four seconds. Cases that sit out a long timeout pass a larger
        // `seconds`.
        for (int i = 0; i < 4000; ++i) {
            if (holds()) return true;
            host.now += seconds;
            // Takes the waiting messages out of the server, so each is handled once. InitNetwork
            // gets its response here and not in `onReceived`; without it the client isn't let in.
            for (auto& other : std::exchange(server.others, {}))
                if (other.Get("uri", "") == "InitNetwork" && isAccepted)
                    server.Say("synchronize", PackMessage(Json::Parse(R"({"uri":"InitNetwork","resultCode":1})")));
            server.Update(host.now);
            Wait(1 / 60.f);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        return false;
    }
    // Joins the host's log and the engine's log, as an explanation when an expectation fails.
    std::string Diary() const {
        auto all = host.log;
        for (auto& line : log) all += line + "\n";
        return all;
    }
    DialogBase* Dialog() const { return ui->NowOpenDialog(); }
    static RealTimeNetworkAgent* Agent() { return ToolboxGame::RealTimeNetworkAgent.Get(); }

    engine::SettingsStore store;
    Host host;
    FakeBattleServer server;
    std::shared_ptr<engine::FakeTransport> transport = std::make_shared<engine::FakeTransport>();
    // Each switch, when false, silences the battle server at one step: `isAccepted` at
    // InitNetwork, `isFound` at InitBattle and `isStarted` at Loaded.
    bool isAccepted = true, isFound = true, isStarted = true;
    std::string way;
};
}  // namespace

TEST_F(MatchingTest, AsksUntilThereIsABattleAndHandsOver) {
    // The responses are used in this order. After 3003 and 3006 the client has to ask again; 3004
    // makes it take up the battle, so there are exactly three requests.
    Answer(3003);
    Answer(3006);
    Answer(3004);
    // The Ref doesn't keep the matchmaking alive. It tests as false once the object is destroyed,
    // which the end of this test relies on.
    engine::Ref const matching = Matching::Begin(battle::BattleType::FreeBattle, 12);
    ASSERT_TRUE(Until([&] { return matching->GetMatchingDataReady(); })) << Diary();
    ASSERT_EQ(transport->requests.size(), 3u);
    EXPECT_EQ(transport->requests[0].url, "https://game.example/rotation_free_battle/do_matching");
    constexpr int first = 1, again = 2;
    // `log` is 1 in the first request and 2 in each repetition. After 3006, the third request has
    // to carry the hash again.
    for (auto [i, log, hash] : {std::tuple(0, first, "hash"), {1, again, ""}, {2, again, "hash"}}) {
        auto const sent = Sent(std::size_t(i));
        EXPECT_EQ(sent["deck_no"].ToInt(), 12);
        EXPECT_EQ(sent["log"].ToInt(), log);
        // `*hash` is the text's first character, so need_init must be 1 exactly when a hash is
        // expected.
        EXPECT_EQ(sent["need_init"].ToInt(), *hash ? 1 : 0);
        EXPECT_EQ(sent.Get("card_master_hash", ""), hash);
    }
    auto const& coming = game->GetDataMgr().Coming;
    ASSERT_TRUE(coming);
    EXPECT_EQ(coming->Enemy.Name, "Veerle");
    // Sorted by idx, not in the order of arrival.
    EXPECT_EQ(coming->Player.Deck, (std::vector{7, 8}));
    // The server tells only the number of the opponent's cards, so the deck is filled up to
    // deckCount.
    EXPECT_EQ(coming->Enemy.Deck.size(), 40u);
    EXPECT_FALSE(*coming->IsPlayerFirst);
    EXPECT_EQ(*coming->Seed, 5);

    // The battle has loaded. The final data about both players comes with the start.
    BattleLink battle;
    // From here the test takes the part of the battle scene: it provides the link, marks itself as
    // loaded and tells the server, which responds with BattleStart.
    Agent()->battle = &battle;
    Agent()->SetCurrentMatchingStatus(Status::Loaded);
    Agent()->EmitMsgPack(NetworkBattleURI::Loaded);
    // Also stops when the agent is gone. That avoids using a null agent and lets the next line
    // report the failure at once.
    ASSERT_TRUE(Until([&] { return !Agent() || Agent()->GetCurrentMatchingStatus() == Status::Prepared; }));
    ASSERT_TRUE(Agent()) << Diary();
    EXPECT_EQ(way, "begins ");
    // Matched named class 4 for the opponent and BattleStart names class 5, so 5 proves that the
    // final data has replaced the first.
    EXPECT_EQ(Data::NetworkUserInfo->BattleStartInfo(false).ClassId, 5);
    Until([&] { return !matching; });
    EXPECT_FALSE(matching) << "nothing of the matchmaking may be left";
    EXPECT_FALSE(Dialog());
    // The agent points to the local `battle`, so it has to go before this function returns.
    ToolboxGame::DestroyNetworkAgent();
}

// Each failure shows one dialog, which leads on.
TEST_F(MatchingTest, EndsInOneDialogThatLeadsOn) {
    // `text` is just the beginning of the expected message. `prepare` runs after everything has
    // been reset, so a case states only how it differs from a matchmaking that succeeds. "no
    // server" queues nothing, and the request therefore finds no response.
    struct {
        const char *what, *text, *way;  // way: where the dialog's last button leads
        std::function<void()> prepare;
        // Cases that end through a timeout use longer frames: at 1 second per frame, a minute of
        // matchmaking takes 60 frames instead of 1200.
        double seconds = 0.05;  // per frame
    } const cases[] = {
        {"refused", "This deck can't be used", "decks ", [&] { Answer(3001); }},
        {"still in a battle", "Your last battle is not over", "decks ", [&] { Answer(3009); }},
        {"an unknown error", "An error occurred. (4711)", "decks ", [&] { Answer(3003, 4711); }},
        {"no server", "An error occurred. (12)", "decks ", [] {}},
        {"nobody there", "No opponent was found", "decks ", [&] { Answer(3003, 1, -1); }, 1},
        {"no line", "No opponent was found", "decks ", [&] { Answer(3004), server.sockets.isReachable = false; }, 1},
        {"not let in", "No opponent was found", "decks ", [&] { Answer(3004), isAccepted = false; }, 0.5},
        {"nobody comes", "No opponent was found", "decks ", [&] { Answer(3004), isFound = false; }, 1},
        // leads home instead of to the event's decks
        {"a format that is over", "This event is over", "", [&] { Answer(3003, 5515); }},
    };
    for (auto const& [what, text, expected, prepare, seconds] : cases) {
        SCOPED_TRACE(what);
        // Earlier cases have turned switches off and may have left responses in the queue. Both
        // are reset before `prepare`, which would otherwise lose its own changes.
        server.sockets.isReachable = isAccepted = isFound = isStarted = true;
        transport->rows.clear();
        way.clear();
        prepare();
        engine::Ref const matching = Matching::Begin(battle::BattleType::FreeBattle, 12);
        ASSERT_TRUE(Until([&] { return Dialog(); }, seconds));
        EXPECT_TRUE(Dialog()->DetailMsg->text.starts_with(text)) << Dialog()->DetailMsg->text;
        // Checked while the dialog is still open: the connection has to end with the failure and
        // not with the player's click.
        EXPECT_FALSE(Agent()) << "the connection must be closed";
        Wait(0.5f);
        // Clicks the second button if it is visible, otherwise the first, since some dialogs have
        // just one.
        engine::UiEvents::Get().Click(*(Dialog()->button2->gameObject().ActiveInHierarchy()
                                            ? Dialog()->Btn2GameObject()
                                            : Dialog()->Btn1GameObject()));
        // Waits for the matchmaking and the dialog to disappear. If a second dialog followed the
        // first, this would run out of frames and the checks below would fail.
        Until([&] { return !matching && !Dialog(); });
        EXPECT_EQ(way, expected);
        EXPECT_FALSE(matching);
        EXPECT_FALSE(Dialog()) << "one dialog is enough";
    }
}
}  // namespace quivel
