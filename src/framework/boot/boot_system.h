// The start, from the first scene to the splash screen. Waits for the managers one by one, and logs where it hangs.
#pragma once
#include <string>

#include "engine/core/component.h"

namespace quivel {
// Records the progress of the start. If it takes more than 5 seconds, it goes to the log for inquiries.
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
    bool _dontVsync = false;  // _maxFramerate sets the frame rate
    int _maxFramerate = 60;
    static inline bool isRootBootCamera = false;  // a copy of the camera has survived a restart

    void Awake() override;
    void Start() override;
    void Fields(engine::Binder&) override;
    void VisibleBootCamera(bool enable);
    static void OnTokenReceived(std::string_view token);  // from push messages, for the attribution service

private:
    static engine::Routine Boot(engine::Ref<BootSystem>);
    static void bootAdjust();
    BootProgress progress_;
};

class BootApp : public engine::Component {
public:
    static inline std::string BootScene;  // scene after the start; "": the splash screen
    void Start() override;

private:
    static engine::Routine Boot(engine::Ref<BootApp>);
    BootProgress progress_;
};

class BootNetwork : public engine::Component {
public:
    bool _autoSetup = false;
    static inline bool IsDoneLanguageSetting = false;
    bool IsDoneGameStartCheck = false;  // the server has allowed the game to start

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

// Loads another scene in addition, unless its root object exists.
class SceneSeed : public engine::Component {
public:
    std::string scene;
    void Start() override;
    void Fields(engine::Binder&) override;
};

// The scene "_Splash" shows nothing. It leads on to the scene "GameTitle".
class SplashController : public engine::Component {
public:
    void Start() override;
};
// Opens the game's first screen, which shows the maker's logo.
class GameTitleController : public engine::Component {
public:
    void Start() override;
};
class GameSystem : public engine::Component {
public:
    void Awake() override;
};
}  // namespace quivel
