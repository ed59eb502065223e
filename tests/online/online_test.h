// A board whose other side is played on another device. The server between them needs no network.
#pragma once
#include <gtest/gtest.h>

#include "battle/board.h"
#include "battle/online/online_battle.h"
#include "engine/core/world.h"
#include "engine/data/json.h"
#include "net/realtime/fake_battle_server.h"
#include "net/realtime/real_time_network_agent.h"

namespace battle {
struct OnlineTest : testing::Test, IOnlineTable {
    // The agent must exist before the battle, and the battle before its Execution can enter the
    // context. The five frames at the end, 0.25 seconds, give the server time to react to the
    // connection.
    void Use(const Board& made) {
        board = made;
        auto& created = engine::GameObject::Create("agent").AddComponent<quivel::RealTimeNetworkBattleAgent>();
        agent = &created;
        created.SetCurrentMatchingStatus(quivel::RealTimeNetworkAgent::MatchingStatus::Prepared);
        online = std::make_unique<OnlineBattle>(*board, created, *this);
        board.Context().execution = &online->Execution;
        created.Connect(77, "5", {}, nullptr, true);
        Frames(5);
    }
    // The battle refers to the agent, the board and this fixture, so it goes first, while they
    // still exist.
    void TearDown() override { online.reset(); }
    // The server moves before the world and the battle, so its messages can arrive in the same
    // frame.
    void Frames(int count, double seconds = 0.05) {
        while (count-- > 0) {
            host.now += seconds;
            server.Update(host.now);
            world.Step(float(seconds));
            if (online) online->Update();
        }
    }
    void Show(Vfx vfx) override { PlayToEnd(std::move(vfx)); }
    // fromEnd counts from 1: 2 is the message before the last. With fewer messages, the result is
    // "nothing".
    std::string Sent(std::size_t fromEnd = 1) const {  // the last message without the members that all messages have
        if (server.received.size() < fromEnd) return "nothing";
        auto message = server.received[server.received.size() - fromEnd];
        for (auto const* key : {"uri", "viewerId", "uuid", "try", "cat", "pubSeq", "bid"}) message.Remove(key);
        return message.Dump();
    }

    quivel::FakeRealTimeHost host;
    quivel::FakeBattleServer server;
    engine::World world;
    Board board;
    engine::Ref<quivel::RealTimeNetworkAgent> agent;
    std::unique_ptr<OnlineBattle> online;
};
}  // namespace battle
