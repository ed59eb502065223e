// Two players on a real server, over connections that fail in every way.
#include "net/realtime/messages.h"
#include "net/realtime/real_time_network_agent.h"
#include "with_server.h"

using namespace quivel;
using engine::Json;

namespace {
// Each Player is the host that its own agent asks for address, identity and time. SignIn fills in
// those values and Connect then creates the agent from them, so SignIn has to come first.
struct RealLines : WithServer {
    struct Player : RealTimeHost {
        // The agent belongs to the engine's world, and its callbacks refer to this player. It is
        // destroyed here, while `battle` and the other members still exist. The check covers tests
        // that have already destroyed it.
        ~Player() override {
            if (agent) agent->gameObject().DestroyNow();
        }
        BattleLink battle;
        std::string server, udid, session;
        int viewerId = 0, failures = 0;
        engine::Ref<RealTimeNetworkAgent> agent;
        std::vector<int> played;
        std::string ServerAddress() override { return server; }
        std::string Udid() override { return udid; }
        std::string SessionId() override { return session; }
        double Now() override { return 1000 + engine::World::Get().clock().time; }  // faster than real time
    };
    // The variable is set just around the base's set-up, so later suites in this process don't
    // inherit it. The path starts at the current directory, so the tests have to run from the
    // folder that contains `tests/net`.
    static void SetUpTestSuite() {
        setenv("QUIVEL_SUBJECT", (std::filesystem::current_path() / "tests/net/relay.mjs").c_str(), 1);
        WithServer::SetUpTestSuite();
        unsetenv("QUIVEL_SUBJECT");
    }
    // Certification holds one identity for the whole process. The values are copied into the
    // player before the next sign-in replaces them, which lets two players exist side by side.
    void SignIn(Player& player) {
        Certification::InitializeFileds();
        Certification::GenerateUdid();
        ASSERT_TRUE(WithServer::SignIn()) << log;
        player.server = "ws" + server->Address().substr(4);
        player.udid = Certification::Udid();
        player.session = Certification::SessionId();
        player.viewerId = Certification::ViewerId();
    }
    void Connect(Player& player, const std::string& battleId) {
        // The agent picks up its host while it is being created. Setting the global host just for
        // this line gives each agent its own player.
        RealTimeHost::Use(&player);
        player.agent = engine::GameObject::Create("agent").AddComponent<RealTimeNetworkBattleAgent>();
        RealTimeHost::Use(nullptr);
        player.agent->battle = &player.battle;
        // Records the numbers the tests put into "n" and passes over whatever else arrives. The
        // player is captured by reference, so it must stay where it is while the agent lives.
        player.agent->OnReceivedEvent.Add([&player](const Json& message) {
            if (message.Has("n")) player.played.push_back(message["n"].ToInt());
        });
        player.agent->Connect(
            player.viewerId, battleId, [&player] { ++player.failures; }, nullptr, true);
    }
    // Counts the entries of a folder; the empty braces make the end iterator. For `/proc/self/fd`
    // the count includes the descriptor that reads the folder, but that is so each time, so
    // comparisons hold.
    static std::ptrdiff_t Count(const char* folder) {
        return std::distance(std::filesystem::directory_iterator(folder), {});
    }
};

// Both players join the same battle and send the numbers 0 to 39 over a disturbed line. Each must
// have received one complete series.
TEST_F(RealLines, CarryEachMessageOnceAndInOrder) {
    using Status = RealTimeNetworkAgent::MatchingStatus;
    constexpr int messages = 40;
    Player players[2];
    for (auto& player : players) {
        SignIn(player);
        Connect(player, "41");
        player.agent->OnMatchingReceiveUri.Add([&player](NetworkBattleURI uri, const Json&) {
            if (uri == NetworkBattleURI::Matched) player.agent->SetCurrentMatchingStatus(Status::Prepared);
        });
        player.agent->EmitMsgPack(NetworkBattleURI::ReplayFinish);
    }
    auto const areBoth = [&players](auto holds) { return holds(players[0]) && holds(players[1]); };
    // Both players have to be prepared before the faults begin, so the disturbances hit the
    // numbered messages and not the matching.
    ASSERT_TRUE(Until(
        [&] { return areBoth([](auto& p) { return p.agent->GetCurrentMatchingStatus() == Status::Prepared; }); }));
    EXPECT_EQ(players[0].agent->GetBattleId(), 41);

    // Each fragment completes the object begun below. The first one gives
    // {"match":"line/","times":"always","kind":"lose","chance":0.03}.
    for (std::string const fault : {R"("lose","chance":0.03)", R"("double","chance":0.1)", R"("swap","chance":0.1)",
                                    R"("delay","seconds":0.3,"chance":0.1)", R"("cut","chance":0.01)"})
        Admin("faults", R"({"match":"line/","times":"always","kind":)" + fault + "}");
    for (int i = 0; i < messages; ++i)
        for (auto& player : players) {
            Json message;
            message.Set("n", i);
            player.agent->EmitMsgPack(NetworkBattleURI::BattleFinish, std::move(message));
        }
    // Compares with >= so that a message played twice also ends the wait. The comparison at the
    // end then reports it.
    auto const isDone = [&] { return areBoth([](auto& p) { return p.played.size() >= std::size_t(messages); }); };
    // One call of Until may be too short on such a line, so up to ten follow each other. The
    // result isn't checked here, because the final comparison shows what is absent.
    for (int round = 0; round < 10 && !Until(isDone); ++round) {}
    Admin("calm", "{}");
    std::vector<int> all(messages);
    for (int i = 0; i < messages; ++i) all[std::size_t(i)] = i;
    // One comparison covers loss, repetition and order: 0, 2, 1 fails just as 0, 1, 1 does.
    for (auto& player : players) EXPECT_EQ(player.played, all);
}

TEST_F(RealLines, AreOnlyForPlayersWhoProveThemselvesAndLeaveNothingBehind) {
    Player player;
    SignIn(player);
    Player forged;
    // Everything but the session is genuine, so the refusal can only be due to the session.
    forged.server = player.server, forged.udid = player.udid, forged.viewerId = player.viewerId;
    forged.session = "guessed";
    Connect(forged, "42");
    EXPECT_TRUE(Until([&] { return forged.failures > 0; }));
    EXPECT_FALSE(forged.agent->IsOpen());
    forged.agent->gameObject().DestroyNow();

    std::ptrdiff_t threads = 0, files = 0;
    for (int i = 0; i < 20; ++i) {
        Connect(player, "42");
        ASSERT_TRUE(Until([&] { return player.agent->IsOpen(); }));
        player.agent->DestroyObj(RealTimeNetworkAgent::DESTROY_OBJECT_LOG::Debug);
        // The agent is gone after the next frame, not directly after DestroyObj. The reference
        // then tests as false.
        world.Step(0.01f);
        EXPECT_FALSE(player.agent);
        // The counts are taken after the first round, so whatever one connection sets up and keeps
        // is already in them. The pause lets threads that are ending finish. The other 19 rounds
        // must add nothing.
        if (i == 0) {
            std::this_thread::sleep_for(std::chrono::milliseconds(300));
            threads = Count("/proc/self/task"), files = Count("/proc/self/fd");
        }
    }
    // Threads and descriptors may take a moment to disappear, hence the wait. Fewer than at the
    // first count is fine, too.
    EXPECT_TRUE(Until([&] { return Count("/proc/self/fd") <= files && Count("/proc/self/task") <= threads; }));

    // A player's client may send anything, and the server must go on.
    Json proof;
    proof.Set("sid", player.session);
    // Uses the bare line without an agent, since the test wants to send messages that an agent
    // wouldn't build.
    SocketIo line({player.server,
                   {{"BattleId", "43"}, {"viewerId", CryptAES::encryptForNode(std::to_string(player.viewerId))}},
                   std::move(proof)});
    std::vector<std::string> heard;
    // Update both drives the line and returns its new events. The names are kept, so an event that
    // came during an earlier call is still found.
    auto const hears = [&](std::string_view what) {
        for (auto& event : line.Update(player.RealNow())) heard.push_back(event.name);
        return std::find(heard.begin(), heard.end(), what) != heard.end();
    };
    ASSERT_TRUE(Until([&] { return hears("connect_socket"); }));
    for (int i = 0; i < 2000; ++i) {
        auto const said = std::array{
            "5", "null", "[]", "{\"uri\":\"toString\"}", "{\"uri\":{},\"pubSeq\":1e99}", "[3]"}[std::size_t(i % 6)];
        auto bytes = PackMessage(Json::Parse(said));
        // Changes one byte in the middle of each seventh message. The value lies between 1 and
        // 255, so the byte really differs; for i = 7 it is 8.
        if (i % 7 == 0) bytes[bytes.size() / 2] ^= char(1 + i % 255);
        // Event name, packing and last argument follow different remainders, so they also meet in
        // combinations that don't belong together. For i = 0, "msg" goes out with the packing for
        // "hand".
        line.Emit(std::array{"msg", "hand", "alive", "what"}[std::size_t(i % 4)],
                  i % 3 ? bytes : PackHandMessage(Json::Parse(said)), i % 2);
    }
    line.Emit("alive", PackMessage(Json::EmptyObject()), false);
    EXPECT_TRUE(Until([&] { return hears("alive"); }));
    EXPECT_TRUE(line.IsOpen());
    Admin("calm", "{}");
}
}  // namespace
