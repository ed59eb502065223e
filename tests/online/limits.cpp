// The time limits of an online battle, and what the client reports to the server when they are exceeded. Time is
// measured by the device's clock.
#include "../realtime/line_test.h"
#include "battle/board.h"
#include "battle/online/online_context.h"

namespace battle {
namespace {
using Uri = NetworkBattleURI;
using Limits = BattleLimits;

struct NotedTable : IOnlineTable {
    std::string told;
    bool isBusy = false;
    void Tell(std::string_view what) { told += std::string(what) + " "; }
    void Show(Vfx) override {}
    bool IsIdle() const override { return !isBusy; }
    void ShowOwnConnection(bool isBroken) override {
        if (std::exchange(isBroken_, isBroken) != isBroken) Tell(isBroken ? "cut" : "back");
    }
    void ShowOpponentWaiting(bool isWaiting) override { Tell(isWaiting ? "waiting" : "there"); }
    void ShowFinishWait(std::optional<int> left) override { secondsLeft = left; }
    void OnLost(bool isError) override { Tell(isError ? "error" : "lost"); }
    void OnJudged() override { Tell("judged"); }
    std::optional<int> secondsLeft;

private:
    bool isBroken_ = false;
};

struct LimitsTest : quivel::LineTest {
    LimitsTest() {
        MakeAgent();
        Connect();
        agent->SetCurrentMatchingStatus(quivel::RealTimeNetworkAgent::MatchingStatus::Prepared);
        board = Board();
        online.emplace(*board, *agent, table);
        Pass(0.2);
    }
    void Pass(double seconds) {  // keep-alive messages continue
        for (double const end = host.now + seconds - 1e-6; host.now < end;) {
            Frames(1, 0.1);
            online->Update();
        }
    }
    std::string Claims() {  // what the client has reported since the last call
        std::string all;
        for (auto& message : std::exchange(server.others, {}))
            if (message.Get("uri", "") == "JudgeResult") all += std::to_string(message.Get("log", 0)) + " ";
        return all;
    }
    void Receive(NetworkBattleURI uri) {
        ReceiveData received;
        received.dataUri = uri;
        online->Limits.ReceiveDataCheck(received, false);
    }
    void CutLine() {
        server.sockets.isReachable = false;
        server.Line().Cut();
    }
    Board board;
    NotedTable table;
    std::optional<OnlineBattle> online;
};
}  // namespace

TEST_F(LimitsTest, ReportWhichPlayerWasLate) {
    auto& limits = online->Limits;
    struct {
        const char* what;
        std::function<void()> begin;
        int seconds;
        const char* claim;
        std::function<void()> end = {};  // if this happens in time, nothing is reported
    } const cases[] = {
        {"the opponent doesn't begin", [&] { limits.SendDataCheck(Uri::TurnEnd); }, 75, "400 ",
         [&] { Receive(Uri::TurnStart); }},
        {"the opponent doesn't end", [&] { Receive(Uri::TurnStart); }, 125, "500 ", [&] { Receive(Uri::TurnEnd); }},
        {"the opponent doesn't end after a break",
         [&] {
             Receive(Uri::TurnStart);
             Receive(Uri::RecoveryStart);
         },
         150, "500 ",
         [&] {
             Receive(Uri::RecoveryEnd);
             Receive(Uri::TurnEnd);
         }},
        {"the player doesn't begin", [&] { limits.OnTurnEndStart(false); }, 75, "401 ",
         [&] { limits.OnTurnStartComplete(false); }},
        {"the player doesn't end", [&] { limits.OnTurnStartComplete(true); }, 125, "501 ",
         [&] { limits.SendDataCheck(Uri::TurnEnd); }},
        {"the player chooses no first hand", [&] { limits.OnMulliganStart(); }, 95, "601 ",
         [&] { Receive(Uri::Ready); }},
        {"the opponent chooses no first hand",
         [&] {
             limits.OnMulliganStart();
             limits.SendDataCheck(Uri::Swap);
         },
         95, "600 ", [&] { Receive(Uri::Ready); }},
    };
    auto const quiet = [&] {
        for (int i = 0; i < Limits::Count; ++i) limits.Stop(Limits::Limit(i));
        Claims();
    };
    for (auto const& [what, begin, seconds, claim, end] : cases) {
        SCOPED_TRACE(what);
        for (bool const isInTime : {true, false}) {
            quiet();
            begin();
            limits.Stop(Limits::battleStop);
            Pass(seconds - 0.5);
            EXPECT_EQ(Claims(), "");
            if (isInTime) {
                end();
                quiet();
            }
            Pass(1);
            EXPECT_EQ(Claims(), isInTime ? "" : claim);
        }
    }
}

TEST_F(LimitsTest, ABrokenConnectionIsShownAndFinallyLoses) {
    auto& limits = online->Limits;
    limits.SendDataCheck(Uri::TurnEnd);
    limits.Stop(Limits::battleStop);
    CutLine();
    Pass(25);
    EXPECT_EQ(table.told, "cut ");
    Pass(55);
    EXPECT_EQ(Claims(), "") << "without a connection, the client can't report a late opponent";
    server.sockets.isReachable = true;
    ASSERT_TRUE(Until([&] {
        online->Update();
        return table.told == "cut back ";
    }));
    Pass(1);
    EXPECT_EQ(Claims(), "302 400 ") << "the client reports its pause and the late opponent";

    table.told.clear();
    CutLine();
    Pass(130);
    EXPECT_EQ(table.told, "cut back lost ");
}

TEST_F(LimitsTest, TheOpponentsConnectionIsShown) {
    auto const say = [&](const char* status) {
        server.alive = engine::Json();
        server.alive.Set("ocs", status);
        Pass(6);
    };
    say("WAITING");
    say("ONLINE");
    EXPECT_EQ(table.told, "waiting there ");
    EXPECT_EQ(Claims(), "");
    agent->IsBattleStart = true;
    say("OFFLINE");
    EXPECT_EQ(Claims().substr(0, 4), "300 ");
}

TEST_F(LimitsTest, ALostConnectionEndsTheBattle) {
    agent->DestroyObj(quivel::RealTimeNetworkAgent::DESTROY_OBJECT_LOG::ResultCode);
    Pass(0.3);
    EXPECT_EQ(table.told, "error ");
}
TEST_F(LimitsTest, NoticesEndWithTheBattle) {
    online->Limits.StartBattleFinishWait();
    CutLine();
    Pass(12);
    EXPECT_EQ(table.told, "cut ");
    online->Judge.JudgeResultReceive(RESULT_CODE::LifeWin);
    EXPECT_EQ(table.told, "cut back judged ");
}

// The battle is over on this client. Until the other client confirms that, the player sees why they are waiting.
TEST_F(LimitsTest, TheWaitForTheResultIsLimited) {
    table.isBusy = true;
    online->Limits.StartBattleFinishWait();
    Pass(20);
    EXPECT_FALSE(table.secondsLeft) << "the player still watches the ending";
    table.isBusy = false;
    Pass(8.5);
    EXPECT_EQ(table.secondsLeft, 90);
    Pass(95);
    EXPECT_EQ(table.secondsLeft, 0);
    EXPECT_EQ(Claims(), "");
    Pass(26);
    EXPECT_EQ(Claims(), "300 ");

    // If the battle is undecided, the client asks again, up to five times.
    for (int i = 0; i < BattleJudge::NOTFINISH_RETRYNUM; ++i) {
        online->Judge.JudgeResultReceive(RESULT_CODE::NotFinish);
        Pass(6);
        EXPECT_EQ(Claims(), i + 1 < BattleJudge::NOTFINISH_RETRYNUM ? "200 " : "");
    }
    Pass(35);
    EXPECT_EQ(Claims(), "201 ");
    online->Judge.JudgeResultReceive(RESULT_CODE::DisconnectWin);
    online->Judge.JudgeResultReceive(RESULT_CODE::LifeLose);
    EXPECT_EQ(table.told, "judged ");
    EXPECT_EQ(online->Judge.Winner(), 1);
    EXPECT_EQ(online->Judge.ResultText(), "Battle_0420");
}
// The server has already decided while the winner still watches the ending. The client must still wait for the game
// server's result.
TEST_F(LimitsTest, ASpecialWinWaitsForTheGameServer) {
    struct Ending : IBattleContext {
        bool hasEnded = false;
        void InitiateGameEndSequence(Battle&, bool) override { hasEnded = true; }
    };
    online.reset();
    OnlineContext<Ending> context;
    board->context = &context;
    context.online = std::make_unique<OnlineBattle>(*board, *agent, table);
    auto const shown = context.PlaySpecialWin(board.Me());
    context.online->Judge.JudgeResultReceive(RESULT_CODE::SpecialWin);
    PlayToEnd(shown);
    EXPECT_TRUE(board.Foe().Class().IsDead());
    EXPECT_FALSE(context.hasEnded);
    board->context = &board.Context();
}
TEST_F(LimitsTest, ALostResultIsRequestedAgain) {
    board.Foe().Class().AddLifeModifier(board->Make<LifeAddModifier>(-20));
    online->Judge.JudgeBattleResult();
    online->Judge.FinishBattleSend(quivel::JUDGE_RESULT_STATUS::OppoDisconnectVictory);
    Pass(BattleJudge::ANSWER_INTERVAL * 2 + 1);
    EXPECT_EQ(Claims(), "300 200 200 ");
    online->Judge.JudgeResultReceive(RESULT_CODE::LifeWin);
    Pass(BattleJudge::ANSWER_INTERVAL * 2);
    EXPECT_EQ(Claims(), "");
}
}  // namespace battle
