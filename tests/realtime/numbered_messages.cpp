// Numbered messages arrive once and in order, whatever happens to the connection.
#include "line_test.h"

using namespace quivel;
using engine::Json;
using Status = RealTimeNetworkAgent::MatchingStatus;

// Sends numbered messages in both directions between the agent and the fake server, then compares
// what arrived and in which order. The fixture makes an agent, sets its status and connects it
// before each test. The tests cover faulty lines, a battle that is busy, repeated data, and
// numbering after a recovery.
struct NumberedMessages : LineTest {
    void SetUp() override {
        MakeAgent().SetCurrentMatchingStatus(Status::Prepared);
        Connect();
    }
};

TEST_F(NumberedMessages, ArriveOnceAndInOrderOnEveryKindOfLine) {
    struct Case {
        const char* name;
        double lost, twice, late, cut;
    };
    int sent = 0;
    // Members left out of a Case are zero, so "lossy" loses messages but has no other fault. All
    // cases share one agent and one connection.
    for (auto const& [name, lost, twice, late, cut] :
         {Case{"good"}, Case{"lossy", 0.1}, Case{"doubling", 0, 0.3}, Case{"late and out of order", 0, 0, 0.3},
          Case{"cut", 0, 0, 0, 0.05}, Case{"all of it", 0.05, 0.1, 0.1, 0.003}}) {
        SCOPED_TRACE(name);
        server.faults = {lost, twice, late, cut};
        server.received.clear();
        battle.played.clear();
        // `sent` keeps counting across the cases, so the second case starts at 40 and expects the
        // numbers 40 to 79.
        int const first = sent;
        for (int i = 0; i < 40; ++i) {
            agent->EmitMsgPack(NetworkBattleURI::PlayActions, Message("", sent));
            server.Send(Message("PlayActions", sent++));
            // Runs zero to three frames, so some messages leave back to back and others up to 0.15
            // seconds apart.
            Frames(i % 4);
        }
        EXPECT_TRUE(Until([&] { return server.received.size() == 40 && battle.played.size() == 40; }, 3600))
            << server.received.size() << " " << battle.played.size() << host.log.substr(host.log.size() - 2000);
        server.faults = {};
        // These 20 simulated seconds also let late doubles arrive, which would push the counts
        // below past 40.
        Frames(400);  // delivers messages that were still on their way
        ASSERT_EQ(server.received.size(), 40u);
        ASSERT_EQ(battle.played.size(), 40u);
        for (int i = 0; i < 40; ++i) {
            EXPECT_EQ(server.received[std::size_t(i)].Get("n", -1), first + i);
            EXPECT_EQ(battle.played[std::size_t(i)], "PlayActions " + std::to_string(first + i));
        }
        EXPECT_EQ(agent->StockEmitCount(), 0);
        EXPECT_EQ(agent->StockReceiveCount(), 0);
    }
}

TEST_F(NumberedMessages, WaitForTheBattleAndForEachOther) {
    // While this is set, HasEffectQueueEnded returns false and the agent must hold back what it
    // receives.
    battle.isBusy = true;
    server.Send(Message("TurnStart", 1));
    Frames(3);
    EXPECT_TRUE(battle.played.empty());
    battle.isBusy = false;
    server.Send(Message("NothingWeKnow", 2));  // counts as handled
    server.Send(Message("TurnEnd", 3));
    Frames(5);
    EXPECT_EQ(battle.played, (std::vector<std::string>{"TurnStart 1", "TurnEnd 3"}));

    // Only one message is sent at a time, numbered from 2 on. Each sent message is reported once.
    int drained = 0;
    agent->EmitMsgPack(NetworkBattleURI::TurnStart, {}, {.onFinishedSend = [&] { ++drained; }});
    agent->EmitHandData(Json::Array{Json("1"), Json("7")}, HAND_URI_TYPE::SLIDE_OBJECT_URI);
    agent->EmitHandData(Json::Array{Json("1"), Json("7")}, HAND_URI_TYPE::SLIDE_OBJECT_URI);  // the same data again
    agent->EmitHandData(Json::Array{Json(4), Json(1)}, HAND_URI_TYPE::TOUCH_URI);  // needs no acknowledgement
    // The repeated slide data isn't stocked, and neither is the touch data. TurnStart and the
    // first slide remain.
    EXPECT_EQ(agent->StockEmitCount(), 2);
    Frames(10);
    ASSERT_EQ(server.received.size(), 2u);
    EXPECT_EQ(server.received[0].Get("pubSeq", 0), 2);
    EXPECT_EQ(server.received[0].Get("try", 0), 1);
    // The slide message carries its number, 3, ahead of its data "1" and "7". The touch message
    // below has just its data, 4 and 1, after "device".
    EXPECT_EQ(server.received[1].Dump(), R"([5,77,"device",3,"1","7"])");
    EXPECT_EQ(server.others.back().Dump(), R"([1,77,"device",4,1])");
    EXPECT_EQ(drained, 1);

    agent->StopNetworkBattle(false);
    agent->EmitMsgPack(NetworkBattleURI::PlayActions);
    EXPECT_EQ(agent->StockEmitCount(), 0);  // the battle is over
}

TEST_F(NumberedMessages, GoOnAfterABreakWhereTheServerSays) {
    // The last argument is the number sent last, so the next message gets 13. The 7 comes back as
    // maxSequenceNumber.
    agent->StartRecovery("99", 7, 12);
    agent->EmitMsgPack(NetworkBattleURI::Echo);
    EXPECT_EQ(agent->LastEmitSeqNumber, 13);
    EXPECT_EQ(agent->GetRecoveryInfo().maxSequenceNumber, 7);
    EXPECT_EQ(agent->GetBattleId(), 99);
    host.isRecovery = true;  // the recovery hasn't finished, so it has failed
    agent->EndRecovery();
    agent->EmitMsgPack(NetworkBattleURI::Echo);
    // Still 13, because the message emitted after the failed recovery took no number.
    EXPECT_EQ(agent->LastEmitSeqNumber, 13);
}
