// The game's font is downloaded from the sample server, and found again at the next start.
#include "engine/ui/widget.h"
#include "framework/booted_game.h"
#include "game/global/texts.h"
#include "screens/loading/font_changer.h"

namespace quivel {
TEST(Fonts, AreFetchedOnceAndFoundAgain) {
    std::string const name(Global::BASE_GAME_FONT_NAME);
    Folder const folder;
    {
        Game game(folder.path);
        ASSERT_TRUE(game.StartManagers());
        EXPECT_TRUE(game.Run(FontChanger::FontTryChangePersistant()));
        EXPECT_EQ(Global::GAME_FONT, "") << "nothing is stored yet";
        ASSERT_TRUE(game.ReadManifests());
        ASSERT_TRUE(game.Run(Toolbox::ResourcesManager->DownloadAssetGroup({"font_a-otf-kaimintustd-bold.pakrel"})));
        bool isTold = false;
        EXPECT_TRUE(game.Run(FontChanger::FontChange([&] { isTold = true; })));
        EXPECT_TRUE(isTold);
        EXPECT_EQ(Global::GAME_FONT, name);
        FontChanger::FontReset();
        EXPECT_EQ(Global::GAME_FONT, "");
        EXPECT_TRUE(game.log.empty()) << game.log[0];
    }
    Game game(folder.path);
    ASSERT_TRUE(game.StartManagers());
    EXPECT_TRUE(game.Run(FontChanger::FontTryChangePersistant()));
    EXPECT_EQ(Global::GAME_FONT, name);
    ASSERT_TRUE(game.ReadManifests());
    EXPECT_TRUE(game.Run(FontChanger::FontChange()));
    EXPECT_EQ(Global::GAME_FONT, name) << "the manifests must list it, too";

    auto& label = engine::GameObject::Create("text").AddComponent<engine::Label>();
    label.gameObject().AddComponent<StaticTextForUILabel>().Set("System_0001");
    game.Frames(2);
    EXPECT_EQ(label.text, "Loading");
    FontChanger::FontReset();
    EXPECT_TRUE(game.log.empty()) << game.log[0];
}
}  // namespace quivel
