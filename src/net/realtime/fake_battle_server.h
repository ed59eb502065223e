// A battle server without a network, for tests. It acknowledges, numbers and resends messages like the real one. Tests
// decide how unreliable the connection is.
#pragma once
#include <algorithm>
#include <functional>
#include <random>
#include <set>

#include "engine/net/fake_socket.h"
#include "net/realtime/links.h"
#include "net/realtime/messages.h"

namespace quivel {
// The host of an agent, with a clock that the test sets.
struct FakeRealTimeHost : RealTimeHost {
    FakeRealTimeHost() { Use(this); }
    ~FakeRealTimeHost() override { Use(nullptr); }
    double now = 1000;
    bool isWatch = false, isRecovery = false;
    std::vector<int> dialogs;
    std::string log;  // everything except keep-alive entries

    std::string ServerAddress() override { return "wss://battle.example"; }
    std::string Udid() override { return "device"; }
    std::string SessionId() override { return "session"; }
    double Now() override { return now; }
    double RealNow() override { return now; }
    bool IsWatchBattle() override { return isWatch; }
    bool IsRecoveryRunning() override { return isRecovery; }
    void OpenErrorDialog(int code) override { dialogs.push_back(code); }
    void Write(Log kind, std::string_view text) override {
        if (kind != Log::KeepAlive) log += std::string(text) + "\n";
    }
};

class FakeBattleServer {
public:
    engine::FakeSockets sockets;
    struct {  // probability for each message, in both directions
        double lost = 0, twice = 0, late = 0, cut = 0;
    } faults;
    std::vector<engine::Json> received;  // numbered messages, each once and in order
    std::vector<engine::Json> others;    // other messages, as they arrived
    engine::Json alive;                  // additional members of the next keep-alive answers
    std::function<void(const engine::Json&)> onReceived;

    // Sends a numbered message, and repeats it until the player has it.
    void Send(engine::Json message) {
        message.Set("playSeq", int(sent_.size()) + 1);
        sent_.push_back(std::move(message));
        Say("synchronize", PackMessage(sent_.back()));
    }
    // Sends a message once, without a number.
    void Say(std::string event, std::string bytes) {
        Pass([this, event = std::move(event), bytes = std::move(bytes)] {
            if (!IsOpen()) return;
            Line().Say("451-[\"" + event + "\",{\"_placeholder\":true,\"num\":0}]");
            Line().SayBytes(bytes);
        });
    }
    void Update(double now) {  // call it once a frame
        now_ = now;
        for (std::size_t i = 0; i < late_.size();) {
            if (late_[i].first > now) {
                ++i;
                continue;
            }
            auto const go = std::move(late_[i].second);
            late_.erase(late_.begin() + std::ptrdiff_t(i));
            go();
        }
        if (sockets.lines.empty()) return;
        if (greeted_ != sockets.lines.size()) {
            greeted_ = sockets.lines.size();
            isOpen_ = false;
            Line().Say(R"(0{"sid":"x","pingInterval":25000,"pingTimeout":20000})");
        }
        auto const frames = std::exchange(Line().sent, {});
        for (std::size_t i = 0; i < frames.size(); ++i) {
            auto const& text = frames[i].first;
            if (!frames[i].second) continue;
            if (text.starts_with("40")) {
                isOpen_ = true;
                Line().Say(R"(40{"sid":"socket)" + std::to_string(greeted_) + "\"}");
            } else if (text.starts_with("451-") && i + 1 < frames.size()) {
                Pass([this, text, bytes = frames[i + 1].first] { Take(text.substr(4), bytes); });
            }
        }
        if (isOpen_ && Happens(faults.cut)) Line().Cut();
    }
    bool IsOpen() { return isOpen_ && Line().isOpen; }
    engine::FakeLine& Line() { return sockets.Last(); }

private:
    bool Happens(double chance) { return chance > 0 && std::uniform_real_distribution<>()(random_) < chance; }
    void Pass(std::function<void()> message) {
        if (Happens(faults.lost)) return;
        if (Happens(faults.twice)) late_.emplace_back(now_ + 0.3, message);
        if (Happens(faults.late))
            return void(late_.emplace_back(now_ + 4 * std::uniform_real_distribution<>()(random_), message));
        message();
    }
    void Take(const std::string& head, const std::string& bytes) {  // head: like 7["msg",…]
        auto const name = head.find('"') + 1;
        auto const event = head.substr(name, head.find('"', name) - name), id = head.substr(0, head.find('['));
        if (event == "hand") {
            auto const list = UnpackHandMessage(bytes);
            return Count(list, id, id.empty() ? 0 : list[3].ToInt());
        }
        auto const message = UnpackMessage(bytes);
        if (event != "alive") return Count(message, id, message.Get("pubSeq", 0));
        Acknowledge(id, 0);
        auto answer = alive.IsNull() ? engine::Json::EmptyObject() : alive;
        engine::Json whole;
        whole.Set("uri", "Ridizur");
        whole.Set("scs", "ONLINE");
        whole.Set("ocs", "ONLINE");
        whole.Set("reqResend", 1);
        whole.Set("clientPubSeq", last_);
        for (auto& [key, value] : answer.Members()) whole.Set(key, value);
        Say("alive", PackMessage(whole));
        auto const has = std::size_t(message.Get("currentSeq", 0));
        if (has >= sent_.size()) return;
        engine::Json resume;
        resume.Set("uri", "Resume");
        resume.Set("resume", engine::Json::Array(sent_.begin() + std::ptrdiff_t(has), sent_.end()));
        Say("synchronize", PackMessage(resume));
    }
    void Count(const engine::Json& message, const std::string& id, int number) {
        if (!number) return others.push_back(message);
        if (number > last_ + 1) return;  // an earlier message is missing
        if (number == last_ + 1) {
            ++last_;
            received.push_back(message);
            if (onReceived) onReceived(message);
        }
        Acknowledge(id, number);
    }
    void Acknowledge(const std::string& id, int number) {
        Pass([this, text = "43" + id + "[" + std::to_string(number) + "]"] {
            if (IsOpen()) Line().Say(text);
        });
    }

    std::mt19937 random_{1};
    std::vector<std::pair<double, std::function<void()>>> late_;
    std::vector<engine::Json> sent_;
    std::size_t greeted_ = 0;
    double now_ = 0;
    int last_ = 1;
    bool isOpen_ = false;
};
}  // namespace quivel
