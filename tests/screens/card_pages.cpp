// The cards' screen on the sample content, downloaded from the sample server.
#include <fstream>
#include <sstream>

#include "engine/core/templates.h"
#include "engine/render/renderer.h"
#include "engine/ui/controls.h"
#include "framework/booted_game.h"
#include "game/game_components.h"
#include "game/game_mgr.h"
#include "game/player/downloaded_tables.h"
#include "game/ui/ui_manager.h"
#include "masterdata/cards/card_master.h"
#include "masterdata/cards/card_rules.h"
#include "screens/cards/card_detail.h"
#include "screens/screens.h"

namespace quivel {
namespace {
// A minimal home page for the way back. It has nothing of its own to load, so it reports itself
// ready as soon as the base class has started.
struct Home : UIBase {
    void onFirstStart() override {
        UIBase::onFirstStart();
        UIManager::GetInstance()->OnReadyViewScene();
    }
};
// Reads from the built sample content under SOURCE_DIR. A file that can't be opened gives an empty
// text, not an error.
std::string ReadContent(const std::string& name) {
    std::ostringstream text;
    text << std::ifstream(SOURCE_DIR "/build/content/" + name).rdbuf();
    return text.str();
}
}  // namespace

TEST(CardPages, ShowEveryCardAndLeadHome) {
    Folder const folder;
    Game game(folder.path);
    engine::ConnectTemplatesToAssets();
    engine::AddUiComponents();
    engine::AddRenderComponents();
    AddGameComponents();
    AddScreens();
    static const engine::TemplateRow home[] = {{"UI/MyPage", &engine::TypeOf<Home>()},
                                               {"UI/CommonBackGround", &engine::TypeOf<UIAtlasSet>()}};
    engine::AddTemplateRows(home);
    ASSERT_TRUE(game.StartManagers() && game.ReadManifests());
    std::vector<std::string> files;
    auto const index = engine::Json::Parse(ReadContent("index.json"));
    // Takes the files whose names start with one of the prefixes. No prefix begins with another,
    // so a name is added at most once and can be moved out of its local copy.
    for (auto& file : index["files"].Items())
        for (auto start : {"master_", "card_", "ui_cardframe", "ui_deckedit", "ui_mypagecomon"})
            if (auto name = file["name"].ToText(); name.starts_with(start)) files.push_back(std::move(name));
    ASSERT_TRUE(game.Run(Toolbox::ResourcesManager->DownloadAssetGroup(files)));
    Master::SetCurrent(std::make_shared<Master>(std::make_shared<DownloadedTables>()));
    // Listening has to start before Refresh, or a failure during loading would show only as a wait
    // that never succeeds.
    Master::Current()->OnFailed.Add([](std::string_view what) { ADD_FAILURE() << what; });
    Master::Current()->Refresh();
    ASSERT_TRUE(game.Until([] { return Master::Current()->isMasterDataLoaded; }));
    using Id = CardMaster::CardMasterId;
    CardMaster::CreateAllCardMasterByCSV({{Id::Default, ReadContent("api/card_master.csv")}}, CardRules());

    auto& ui = engine::GameObject::Create("_UIManager").AddComponent<UIManager>();
    GameMgr::CreateIns().CreateMgrIns(engine::GameObject::Create("_Game"));
    // The current scene alone isn't enough: the change counts as finished only when the manager is
    // neither locked nor fading, so the clicks come after that.
    auto const isUp = [&](ViewScene scene) {
        return game.Until([&] { return ui.GetCurrentScene() == scene && !ui.IsLocked() && !ui.isFading(); });
    };
    ui.ChangeViewScene(ViewScene::CardAllList);
    ASSERT_TRUE(isUp(ViewScene::CardAllList));
    auto const find = [&](std::string_view name) -> engine::GameObject& {
        return ui.GetUIBase(ViewScene::CardAllList)->gameObject().Need(name);
    };
    auto const text = [&](std::string_view name) { return find(name).GetComponent<engine::Label>()->text; };
    auto const click = [&](std::string_view name) { EXPECT_TRUE(engine::UiEvents::Get().Click(find(name))) << name; };

    // The screen is expected to list no premium cards, so they are dropped to make the positions
    // match. At least two cards must remain, as last and last - 1 are both used.
    auto cards = CardMaster::GetInstance(Id::Default)->GetAllParameters();
    std::erase_if(cards, [](auto* card) { return card->IsFoil; });
    std::size_t const last = cards.size() - 1;
    // Eight cards fill a page. With 17 cards last is 16, which gives 16 / 8 + 1 = 3 pages and slot
    // 16 % 8 = 0 on the last one. With 16 cards last is 15, so there are 2 pages and the slot is
    // 7.
    std::string const pages = " / " + std::to_string(last / 8 + 1);
    EXPECT_EQ(text("page"), "1" + pages);
    click("previous");  // round to the last page
    ASSERT_TRUE(game.Until([&] { return text("page") == std::to_string(last / 8 + 1) + pages; }));
    std::string const place = "cells/card" + std::to_string(last % 8);
    EXPECT_EQ(text(place + "/costLabel"), std::to_string(cards[last]->Cost));
    EXPECT_TRUE(find(place + "/cardTexture").GetComponent<engine::Picture>()->mainTexture);

    // A tap shows the card in full, with the texts of both its forms; from there the others are a flick away.
    click(place + "/frameSprite");
    auto* const detail = engine::FindComponent<CardDetailUI>();
    ASSERT_TRUE(detail);
    auto const shows = [&](const CardParameter* card) {
        return game.Until([&] { return detail->IsEnableShowDetail() && detail->CardId() == card->CardId; });
    };
    auto const part = [&](std::string_view name) -> engine::GameObject& { return *engine::FindComponent<CardDetailUI>()->gameObject().Find(name); };
    ASSERT_TRUE(shows(cards[last]));
    EXPECT_EQ(part("nameLabel").GetComponent<engine::Label>()->text, cards[last]->CardName());
    EXPECT_EQ(part("textView/textTable/UnitCardStatusObj/UnitCardSkill").GetComponent<engine::Label>()->text, cards[last]->ConvertedSkillDescription());
    // LeftButton must lead to the card before, so the detail follows the same order as the pages.
    engine::UiEvents::Get().Click(part("LeftButton"));
    ASSERT_TRUE(shows(cards[last - 1]));
    detail->CloseDefault(true);

    click("next");
    // From the last page the first click leads round to page 1 and the second to page 2. If the
    // second were lost during loading, the page would stay at 1.
    click("next");  // before the pictures of the first one are there
    ASSERT_TRUE(game.Until([&] { return text("page") == "2" + pages; }));

    click("corner/back");
    EXPECT_TRUE(isUp(ViewScene::MyPage));
    EXPECT_TRUE(game.log.empty()) << game.log[0];
    // These objects are global and would outlive the test, so they are removed while game still
    // exists.
    GameMgr::Destroy();
    CardMaster::DeleteAllInstance();
    Master::SetCurrent(nullptr);
}
}  // namespace quivel
