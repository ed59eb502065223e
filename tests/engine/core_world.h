// A world, its log, and a component that records its callbacks.
#pragma once
#include <gtest/gtest.h>

#include "engine/core/log.h"
#include "engine/core/world.h"

namespace engine {
struct WorldTest : testing::Test {
    WorldTest() {
        former = SetLogSink([this](LogLevel level, std::string_view text) {
            if (level != LogLevel::Info) log.emplace_back(text);
        });
    }
    ~WorldTest() override { SetLogSink(former); }
    void Frames(int count, float seconds = 1 / 60.0f) {
        while (count-- > 0) world.Step(seconds);
    }
    std::vector<std::string> log;
    LogSink former;
    World world;
};

inline std::string life;  // callbacks of all components, such as "awake enable start update …"
struct Diary : Component {
    std::string word;
    Ref<GameObject> child;
    int updates = 0;
    void Note(std::string_view what) { life += (life.empty() ? "" : " ") + word + std::string(what); }
    void Awake() override { Note("awake"); }
    void OnEnable() override { Note("enable"); }
    void Start() override { Note("start"); }
    void Update() override {
        if (!updates++) Note("update");
    }
    void OnDisable() override { Note("disable"); }
    void OnDestroy() override { Note("destroy"); }
    void Fields(Binder& b) override { b.Optional("child", child); }
};
}  // namespace engine
