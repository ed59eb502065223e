// Status reports of the server about itself and both players, broken connections, and invalid messages.
#include <random>

#include "line_test.h"
#include "net/cipher/crypt_aes.h"

using namespace quivel;
using engine::Json;
using Status = RealTimeNetworkAgent::MatchingStatus;

// The server speaks, frames run, and then the tests compare what the battle, the dialogs and the
// agent show. A report can end the agent during those frames, after which agent is null, so code
// that goes on must test it first.
struct ServerReports : LineTest {
    static Json Code(int code) {
        auto message = Message("Judge", 1);
        message.Set("resultCode", code);
        return message;
    }
};

TEST_F(ServerReports, EndTheAgentOrAskTheBattle) {
    struct Case {
        int code;
        bool isMatching;
        const char* told;   // what the battle was told
        // owner is the code that OnResultCodeError must pass on, and dialog the one shown. They
        // are separate because 32104, for example, reaches the owner without a dialog.
        int dialog, owner;  // codes; 0: none
        bool isEnd;
    };
    // The same code can act differently during matching and after it. 30001 opens its dialog both
    // times, but during matching the owner hears it and the battle is told nothing, while later
    // the battle is stopped and the owner hears nothing. 30212 ends the agent during matching and
    // otherwise becomes "judge 1100 " with the agent kept.
    for (auto const& [code, isMatching, told, dialog, owner, isEnd] : {
             Case{1, false, "", 0, 0, false},
             Case{30112, true, "", 0, 0, false},
             Case{12345, false, "stopped ", 12345, 12345, true},
             Case{30001, true, "", 30001, 30001, true},
             Case{30001, false, "stopped ", 30001, 0, true},
             Case{30002, false, "nocontest stopped ", 0, 0, true},
             Case{30102, true, "", 0, 30102, true},
             Case{30201, true, "", 0, 30201, true},
             Case{30211, true, "stopped ", 30211, 30211, true},
             Case{30212, true, "", 0, 30212, true},
             Case{30212, false, "judge 1100 ", 0, 0, false},
             Case{31001, false, "judge 1200 ", 0, 0, false},
             Case{32104, false, "", 0, 32104, false},
         }) {
        SCOPED_TRACE(code);
        auto& made = MakeAgent();
        if (!isMatching) made.SetCurrentMatchingStatus(Status::Prepared);
        int heard = 0;
        made.OnResultCodeError.Add([&heard](int of) { heard = of; });
        Connect();
        battle.told.clear();
        host.dialogs.clear();
        server.Say("synchronize", PackMessage(Code(code)));
        Frames(3);
        EXPECT_EQ(battle.told, told);
        EXPECT_EQ(host.dialogs, dialog ? std::vector{dialog} : std::vector<int>());
        EXPECT_EQ(heard, owner);
        EXPECT_EQ(!agent, isEnd);
        // Rows such as 30112 leave the agent alive. It has to go before the next row, because its
        // listener refers to heard, which lives for one row.
        if (agent) agent->gameObject().DestroyNow();
    }
}

TEST_F(ServerReports, MaintenanceLeadsHomeAndAResultCountsOnce) {
    MakeAgent().SetCurrentMatchingStatus(Status::Prepared);
    Connect();
    Json list, entry = Message("Maintenance", 1), resume = Message("Resume", 0);
    // The maintenance notice isn't sent by itself but as an entry of the list in a Resume message,
    // so the agent must also act on what is nested there.
    list.Add(entry);
    resume.Set("resume", list);
    server.Say("synchronize", PackMessage(resume));
    Frames(3);
    EXPECT_FALSE(agent);
    EXPECT_EQ(host.dialogs, std::vector{5});

    // A fault of the battle server ends the battle. Its result is reported and shown, although the connection is
    // closed.
    MakeAgent().SetCurrentMatchingStatus(Status::Prepared);
    Connect();
    RealTimeNetworkAgent::Finished answer;
    int sent = 0;
    // The request is only counted and its continuation kept, so the test decides when the result
    // arrives: here after DestroyObj was called.
    RealTimeNetworkAgent::FinishTaskBase = [&](BattleLink*, RealTimeNetworkAgent::Finished then) {
        ++sent;
        answer = std::move(then);
    };
    agent->FinishBattleTask();
    agent->FinishBattleTask();
    agent->DestroyObj(RealTimeNetworkAgent::DESTROY_OBJECT_LOG::NodeError);
    Frames(3);
    EXPECT_EQ(sent, 1);
    battle.told.clear();
    answer(1);
    // The repeated answer must change nothing, so told holds one "finish 1 " and not two.
    answer(1);
    EXPECT_EQ(battle.told, "finish 1 ");
    Frames(1);
    EXPECT_FALSE(agent);
}

TEST_F(ServerReports, TheKeepAliveTellsHowBothPlayersAre) {
    using Player = NetworkStatus::Status;
    // scs describes the player and ocs the opponent, in words or digits. An opponent who is
    // WAITING counts as Disconnect while the player is ONLINE, but as None when the player is
    // OFFLINE. An unknown word such as "asleep" gives None and loses nobody.
    struct Case {
        const char *scs, *ocs;
        Player opponent;
        bool isSelfLost, isOpponentLost;
    };
    for (auto const& [scs, ocs, opponent, isSelfLost, isOpponentLost] : {
             Case{"ONLINE", "ONLINE", Player::Alive, false, false},
             Case{"ONLINE", "WAITING", Player::Disconnect, false, false},
             Case{"0", "2", Player::OffLine, false, true},
             Case{"ONLINE", "TIMEOUT", Player::TimeOut, false, true},
             Case{"OFFLINE", "WAITING", Player::None, true, false},
             Case{"ONLINE", "asleep", Player::None, false, false},
         }) {
        SCOPED_TRACE(ocs);
        server.alive = {};
        server.alive.Set("scs", scs);
        server.alive.Set("ocs", ocs);
        MakeAgent().SetCurrentMatchingStatus(Status::Prepared);
        agent->IsBattleStart = true;
        Connect();
        ASSERT_TRUE(Until([&] { return agent->PlayerNetworkStatus.IsAlive(); }));
        Frames(3);
        EXPECT_EQ(agent->OpponentNetworkStatus.Current, opponent);
        EXPECT_EQ(agent->IsReceiveSelfDisconnect(), isSelfLost);
        EXPECT_EQ(agent->IsReceiveOpponentDisconnect(), isOpponentLost);
        agent->gameObject().DestroyNow();
    }
}

TEST_F(ServerReports, TheKeepAliveIsOnTimeOnASlowMachine) {
    MakeAgent();
    Connect();
    int heard = 0;
    agent->PlayerNetworkStatus.OnAlive.Add([&heard] { ++heard; });
    // A minute passes in steps of half a second, about 120 frames. The server is brought up to the
    // new time before the world steps. The 20 messages expected below mean one every 3 seconds on
    // average.
    for (double const end = host.now + 60; host.now < end;) {
        host.now += 0.5;
        server.Update(host.now);
        world.Step(0.5f, 0.1f);
    }
    EXPECT_GE(heard, 20) << "each message must be acknowledged and answered";
}

TEST_F(ServerReports, ALineThatKeepsBreakingIsReplacedAndNothingWaitsForEver) {
    MakeAgent();
    Connect();
    EXPECT_NE(server.Line().address.url.find(
                  "wss://battle.example/socket.io/?EIO=4&transport=websocket&User-Agent=&BattleId=5&viewerId="),
              std::string::npos);
    // Counting the first connection, the two cuts account for three lines; the fourth is the
    // replacement that the check below expects.
    for (int i = 0; i < 2; ++i) {
        server.Line().Cut();
        Frames(1);
        EXPECT_FALSE(agent->IsOpen());
        ASSERT_TRUE(Until([&] { return agent->IsOpen(); }, 10));
    }
    Frames(5);
    EXPECT_TRUE(agent->IsOpen());
    EXPECT_EQ(server.sockets.lines.size(), 4u);  // the third connection within half a minute was replaced immediately
    // The server stops responding without closing the connection. Then it can't be reached.
    auto const silent = server.sockets.lines.size();
    // These 50 seconds advance the clock and the world but never call server.Update, so the agent
    // has to give up the silent line by itself.
    for (int i = 0; i < 500; ++i) host.now += 0.1, world.Step(0.1f);
    EXPECT_GT(server.sockets.lines.size(), silent);
    server.sockets.isReachable = false;
    int const before = failures;
    server.Line().Cut();
    Frames(300, 0.1);
    EXPECT_GE(failures, before + 5);
}

// Damaged texts and bytes, followed by a valid message.
TEST_F(ServerReports, DamagedMessagesAreIgnored) {
    MakeAgent().SetCurrentMatchingStatus(Status::Prepared);
    Connect();
    auto const former = engine::SetLogSink([](auto, auto) {});
    std::mt19937 random(7);
    // Gives 0 to n - 1. n must not be 0, which is why the damage loop stops at an empty string.
    auto const below = [&random](std::size_t n) { return std::size_t(random() % n); };
    // Socket.IO frames: 4 starts a message, followed by 2 for an event, 3 for an acknowledgement
    // or 4 for an error; 5 and 6 are the binary kinds, with their number of attachments before the
    // dash. A leading 0 opens the session, and 2 alone is a ping.
    std::vector<std::string> heads{"451-[\"synchronize\",{\"_placeholder\":true,\"num\":0}]",
                                   "451-[\"alive\",{}]",
                                   "451-[\"hand\",{}]",
                                   "42[\"synchronize\"]",
                                   "430[2]",
                                   "461-0[{}]",
                                   "0{\"sid\":1,\"pingInterval\":\"x\"}",
                                   "2",
                                   "451-12[7]",
                                   "44{}x"};
    // Well-formed but 5000 levels deep, so a parser that recurses without a limit could exhaust
    // the stack.
    auto const Deep = [] { return std::string(5000, '[') + std::string(5000, ']'); };
    std::vector<std::string> const texts{R"({"uri":"TurnStart","playSeq":"x"})",
                                         R"({"uri":5,"playSeq":99999999999,"resultCode":[]})",
                                         R"({"uri":"Resume","resume":[1,{"uri":"OppoDisconnect"}]})",
                                         R"({"uri":"Matched","turnState":{},"selfDeck":7,"oppoInfo":[],"bid":null})",
                                         R"([])",
                                         R"({"playSeq":1})",
                                         R"({"uri":"Ridizur","scs":[],"ocs":{},"reqResend":"x","clientPubSeq":-5})",
                                         Deep()};
    for (int i = 0; i < 100'000; ++i) {
        auto head = heads[below(heads.size())];
        auto const& text = texts[below(texts.size())];
        auto bytes = Json(below(2) ? CryptAES::encryptForNode(text) : text).ToMessagePack();
        // Head and bytes each get 0, 1 or 2 random replacements, so about one round in nine stays
        // whole at this point.
        for (auto* damaged : {&head, &bytes})
            for (auto faults = below(3); faults-- > 0 && !damaged->empty();)
                (*damaged)[below(damaged->size())] = char(random());
        if (!below(20)) bytes.resize(below(bytes.size()));
        server.Line().Say(std::move(head));
        // One head in ten goes without its bytes, so the next head can arrive where an attachment
        // is expected.
        if (below(10)) server.Line().SayBytes(std::move(bytes));
        if (i % 100 == 0) Frames(1);
        if (!agent) {  // one of the random codes has ended the agent
            MakeAgent().SetCurrentMatchingStatus(Status::Prepared);
            Connect();
        }
    }
    ASSERT_TRUE(Until([&] { return agent->IsOpen(); }));
    battle.played.clear();
    agent->StartRecovery("5", 0, agent->GetCurrentSequenceNumber());
    server.Send(Message("PlayActions", 1));
    EXPECT_TRUE(Until([&] { return battle.played == std::vector<std::string>{"PlayActions 1"}; }));
    engine::SetLogSink(former);
}
