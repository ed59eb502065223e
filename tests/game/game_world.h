// A world with the game's managers and test screens, without a server.
#pragma once
#include <gtest/gtest.h>

#include "engine/assets/loader.h"
#include "engine/assets/resources.h"
#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "engine/core/world.h"
#include "engine/input/input.h"
#include "engine/render/camera.h"
#include "engine/render/renderer.h"
#include "engine/ui/events.h"
#include "game/game_mgr.h"
#include "game/player/player_state.h"
#include "game/ui/ui_manager.h"

namespace quivel {
// Records which dialogs were opened.
struct FakeDialogs : IDialogManager {
    // Kept in the order of opening, so that tests can look at the specs.
    std::vector<DialogSpec> opened;
    DialogBase* Open(const DialogSpec& spec) override {
        opened.push_back(spec);
        return reinterpret_cast<DialogBase*>(this);  // callers only check that it isn't null
    }
    // Closes the dialog if isOpen was set and reports that the key was used. A second call returns
    // false.
    bool CloseByBackKey() override { return isOpen && (isOpen = false, true); }
    // Forgets the record only. isOpen keeps its value.
    void dialogAllClear() override { opened.clear(); }
    bool isOpen = false;
};

// Each entry is a sign and the object's name: plus for opened, minus for closed, an exclamation
// mark for destroyed. The order of entries shows the order of the callbacks.
inline std::string diary;  // callbacks that the screens received
struct TestScreen : UIBase {
    // A test sets this to false to decide for itself when a screen reports that it is ready. It is
    // shared by all screens.
    static inline bool isReadyAtOnce = true;
    void onFirstStart() override {
        UIBase::onFirstStart();
        if (isReadyAtOnce) UIManager::GetInstance()->OnReadyViewScene();
    }
    void onOpen() override { diary += "+" + gameObject().name; }
    void onClose() override { diary += "-" + gameObject().name; }
    void OnDestroy() override { diary += "!" + gameObject().name; }
};

struct GameTest : testing::Test {
    GameTest() {
        // Collects warnings and errors for the tests. The sink points to this object, so the
        // destructor has to put the former one back.
        former = engine::SetLogSink([this](engine::LogLevel level, std::string_view text) {
            if (level != engine::LogLevel::Info) log.emplace_back(text);
        });
        engine::arePicturesSeen = false;  // reading them takes real time, which Wait() doesn't give them
        engine::SetScreenSize(1280, 720);
        engine::SetResourceFolder(SOURCE_DIR "/build/content/app");
        engine::ConnectTemplatesToAssets();
        engine::AddRenderComponents();
        static const engine::TemplateRow screens[] = {{"UI/Title", &engine::TypeOf<TestScreen>()},
                                                      {"UI/MyPage", &engine::TypeOf<TestScreen>()},
                                                      {"UI/DeckList", &engine::TypeOf<TestScreen>()},
                                                      {"UI/Profile", &engine::TypeOf<TestScreen>()}};
        engine::AddTemplateRows(screens);
        engine::UiEvents::Get().Install(world);
        ui = &engine::GameObject::Create("_UIManager").AddComponent<UIManager>();
        auto fake = std::make_unique<FakeDialogs>();
        // Taken before the move, which leaves fake empty. The UIManager owns the dialogs from then
        // on.
        dialogs = fake.get();
        ui->UseDialogs(std::move(fake));
        game = &GameMgr::CreateIns();
        game->CreateMgrIns(engine::GameObject::Create("_Game"));
        // These outlive a single test, so each test starts by resetting them.
        PlayerState::Current() = {};
        TestScreen::isReadyAtOnce = true;
        diary.clear();
    }
    ~GameTest() override {
        // The managers go while the world still exists, since members are destroyed only after
        // this body.
        GameMgr::Destroy();
        engine::SetLogSink(former);
        engine::arePicturesSeen = true;
    }
    // Runs simulated frames of 1/60 s, rounded to the nearest count: 0.1 s makes 6 frames. In each
    // frame, the world moves before the game does.
    void Wait(float seconds) {
        for (int frames = int(seconds * 60 + 0.5f); frames > 0; --frames) {
            world.Step(1 / 60.0f);
            game->Update();
        }
    }
    std::vector<std::string> log;
    engine::LogSink former;
    // Exists before the constructor's body, which creates objects in it.
    engine::World world;
    UIManager* ui;
    FakeDialogs* dialogs;
    GameMgr* game;
};
}  // namespace quivel
