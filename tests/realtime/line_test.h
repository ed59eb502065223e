// An agent on a fake connection. Its frames take no real time.
#pragma once
#include <gtest/gtest.h>

#include "engine/core/log.h"
#include "engine/core/world.h"
#include "net/realtime/fake_battle_server.h"
#include "net/realtime/real_time_network_agent.h"

namespace quivel {
// Lets a test drive a network agent frame by frame against a fake server, while FakeBattle records
// as text what the agent hands to the battle. MakeAgent must come first, because Connect uses the
// agent it stores. Simulated time moves only in Frames, which Connect and Until also use.
struct FakeBattle : BattleLink {
    bool isBusy = false;
    std::vector<std::string> played;  // each as "URI number"
    std::string told;
    bool HasEffectQueueEnded() override { return !isBusy; }
    void Receive(NetworkBattleURI uri, bool, const engine::Json& message) override {
        played.push_back(std::string(ToText(uri)) + " " + std::to_string(message.Get("n", 0)));
    }
    void SendJudgeResult(JUDGE_RESULT_STATUS status) override { told += "judge " + std::to_string(int(status)) + " "; }
    void NodeErrorToNocontest() override { told += "nocontest "; }
    void StopNetworkBattle() override { told += "stopped "; }
    void PlayFinish(int result, bool) override { told += "finish " + std::to_string(result) + " "; }
};

struct LineTest : testing::Test {
    // A test may choose another agent type, as long as it has a `battle` member that can point to
    // the fixture's FakeBattle.
    template <class Agent = RealTimeNetworkBattleAgent>
    RealTimeNetworkAgent& MakeAgent() {
        auto& made = engine::GameObject::Create("agent").AddComponent<Agent>();
        agent = &made;
        made.battle = &battle;
        return made;
    }
    void Connect() {
        agent->Connect(
            77, "5", [this] { ++failures; }, nullptr, true);
        Frames(5);
    }
    void Frames(int count, double seconds = 0.05) {
        while (count-- > 0) {
            // The clock moves first, so the server's update already works with the new time.
            host.now += seconds;
            server.Update(host.now);
            world.Step(float(seconds));
        }
    }
    // Runs frames until `holds` returns true. Returns false after some simulated minutes.
    bool Until(const std::function<bool()>& holds, double seconds = 600) {
        // The condition is checked before each frame, so one that already holds costs no time. The
        // default of 600 seconds allows about 12,000 frames of 0.05.
        for (double const end = host.now + seconds; host.now < end;) {
            if (holds()) return true;
            Frames(1);
        }
        return false;
    }
    static engine::Json Message(std::string_view uri, int n) {
        engine::Json message;
        if (!uri.empty()) message.Set("uri", uri);
        message.Set("n", n);
        return message;
    }
    FakeRealTimeHost host;
    FakeBattleServer server;
    FakeBattle battle;
    engine::World world;
    engine::Ref<RealTimeNetworkAgent> agent;
    int failures = 0;
};
}  // namespace quivel
