// The whole start without a server. Managers and screens are created, destroyed at a restart, and created again.
#include <gtest/gtest.h>

#include <filesystem>

#include "engine/assets/loader.h"
#include "engine/assets/resources.h"
#include "engine/core/world.h"
#include "engine/render/camera.h"
#include "engine/ui/events.h"
#include "framework/boot/software_reset.h"
#include "framework/framework.h"
#include "framework/toolbox.h"
#include "game/game_mgr.h"
#include "game/game_start.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"

namespace quivel {
TEST(Start, BringsTheManagersAgainAfterEachReset) {
    // The process id keeps test runs that go on at the same time out of each other's folder.
    auto const folder = std::filesystem::temp_directory_path() / ("quivel-game-" + std::to_string(getpid()));
    std::filesystem::create_directories(folder);
    {
        // This inner block ends before the folder is deleted, so start and world are destroyed
        // while their files still exist.
        engine::World world;
        engine::SetScreenSize(1280, 720);
        engine::SetResourceFolder(SOURCE_DIR "/build/content/app");
        engine::ConnectTemplatesToAssets();
        engine::UiEvents::Get().Install(world);
        Framework::Begin(world, folder.string(), SOURCE_DIR "/build/content/package");
        GameStart start;
        start.Install(world);
        world.LoadScene("_Boot");
        // Steps up to 600 frames, ten seconds of game time, and stops at the first one where both
        // managers are there and no reset is going on.
        auto const isUp = [&] {
            for (int i = 0; i < 600; ++i) {
                world.Step(1 / 60.0f);
                auto* game = GameMgr::GetIns();
                if (game && game->IsReady() && UIManager::GetInstance() && !SoftwareResetBase::IsSoftwareReset())
                    return true;
            }
            return false;
        };
        ASSERT_TRUE(isUp());
        for (int i = 0; i < 2; ++i) {
            // The reference turns false once its object is destroyed, which proves below that the
            // restart made a new UIManager.
            engine::Ref<UIManager> const old = UIManager::GetInstance();
            // Any scene but None will do. The new manager must not take it over.
            UIManager::GetInstance()->SetCurrentScene(ViewScene::MyPage);
            SoftwareReset::exec();
            // Gives the restart two seconds of game time before the managers are looked for again.
            for (int frame = 0; frame < 120; ++frame) world.Step(1 / 60.0f);
            ASSERT_TRUE(isUp());
            EXPECT_FALSE(old);
            EXPECT_EQ(UIManager::GetInstance()->GetCurrentScene(), ViewScene::None);
            GameMgr::GetIns()->GetSoundMgr().PlayBGM(BgmType::TITLE);
            EXPECT_TRUE(GameMgr::GetIns()->GetSoundMgr().IsPlayBGM(BgmType::TITLE));
        }
        GameMgr::Destroy();
        IGameStart::Set(nullptr);
    }
    std::filesystem::remove_all(folder);
}
}  // namespace quivel
