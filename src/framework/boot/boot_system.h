// From the first scene to the splash: waits for the managers, one after the other, and tells where it hangs.
#pragma once
#include <string>

#include "engine/core/component.h"

namespace quivel {
// How far the start has come; written to the log for inquiries if it takes more than 5 seconds.
class BootProgress {
public:
    void Watch(engine::Component&, std::string_view who);
    void Add(std::string_view text) { *message_ += text; }
    void End() { watch_.Stop(); }

private:
    std::shared_ptr<std::string> message_ = std::make_shared<std::string>();
    engine::RunningRoutine watch_;
};

class BootSystem : public engine::Component {
public:
    bool _dontVsync = false;  // frames come as _maxFramerate tells
    int _maxFramerate = 60;
    static inline bool isRootBootCamera = false;  // a copy of the camera has stayed over a new start

    void Awake() override;
    void Start() override;
    void Fields(engine::Binder&) override;
    void VisibleBootCamera(bool enable);
    static void OnTokenReceived(std::string_view token);  // from the cloud's messages, for the attribution service

private:
    static engine::Routine Boot(engine::Ref<BootSystem>);
    static void bootAdjust();
    BootProgress progress_;
};

class BootApp : public engine::Component {
public:
    static inline std::string BootScene;  // where to go after the start; "": the splash
    void Start() override;

private:
    static engine::Routine Boot(engine::Ref<BootApp>);
    BootProgress progress_;
};

class BootNetwork : public engine::Component {
public:
    bool _autoSetup = false;
    static inline bool IsDoneLanguageSetting = false;
    bool IsDoneGameStartCheck = false;  // the server has let the game start

    void Awake() override;
    void Start() override;
    void Fields(engine::Binder&) override;
    void SetupNetwork();  // signs in
    void SetupNetworkLanguage();
    engine::Routine SetupNetworkCertification();  // signs in, then reads the manifests

private:
    static engine::Routine Boot(engine::Ref<BootNetwork>);
    static engine::Routine Login(engine::Ref<BootNetwork>);
};

// Brings an additive scene in unless its root object is there already.
class SceneSeed : public engine::Component {
public:
    std::string scene;
    void Start() override;
    void Fields(engine::Binder&) override;
};

class SplashController : public engine::Component {
public:
    void Start() override;
};
class GameTitleController : public engine::Component {
public:
    void Start() override;
};
class GameSystem : public engine::Component {
public:
    void Awake() override;
};
}  // namespace quivel
