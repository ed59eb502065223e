#include <fstream>
#include <set>

#include "engine/render/renderer.h"
#include "engine/ui/layout.h"
#include "framework/util/player_prefs_cache.h"
#include "framework/util/savedata_manager.h"
#include "framework/util/system_text.h"
#include "game/dialog/dialog_manager.h"
#include "game/game_components.h"
#include "game/game_world.h"
#include "masterdata/cards/card_master.h"
#include "masterdata/cards/card_rules.h"
#include "net/requests/account/load_detail.h"
#include "screens/loading/loading_card_view.h"
#include "screens/loading/loading_down_load.h"
#include "screens/loading/loading_in_scene.h"
#include "screens/loading/loading_story_view.h"
#include "screens/loading/loading_view_manager.h"
#include "screens/loading/small_resource_select_dialog.h"
#include "screens/screens.h"

namespace quivel {
struct OpenDialogs : FakeDialogs {
    bool isOpenDialog() override { return isOpen; }
};

struct Loading : GameTest {
    Loading() {
        engine::AddUiComponents();
        engine::AddRenderComponents();
        AddScreens();
        auto texts = std::make_unique<SystemText>("Eng", [](std::string_view path) {
            auto* text = engine::LoadResource<engine::TextAsset>(path);
            return text ? std::optional(text->text) : std::nullopt;
        });
        texts->Initialize();
        SystemText::SetCurrent(std::move(texts));
        auto open = std::make_unique<OpenDialogs>();
        dialogs = open.get();
        ui->UseDialogs(std::move(open));
        ui->UseLoadingViews(std::make_unique<LoadingViewManager>(*ui));
    }
    ~Loading() override { SystemText::SetCurrent(nullptr); }
    engine::GameObject* Part(std::string_view path) { return ui->GetLayer(UiHost::Layer::Loading).Find(path); }
    bool IsShown(std::string_view path) { return Part(path) && Part(path)->ActiveInHierarchy(); }
    std::string TextOf(std::string_view path) { return Part(path)->GetComponent<engine::Label>()->text; }
};

TEST_F(Loading, IndicatorsComeAndGo) {
    constexpr auto name = "lodingInScene(Clone)";
    auto const isOpen = [&] {
        Wait(1);
        return ui->isOpenLoading();
    };
    ui->createInSceneLoading({.force = true});
    ui->createInSceneLoading();
    EXPECT_TRUE(isOpen());
    EXPECT_TRUE(IsShown(std::string(name) + "/Bg"));
    EXPECT_NE(TextOf(std::string(name) + "/LoadingTextObj/tip"), "");
    ui->closeInSceneLoading();
    EXPECT_TRUE(isOpen()) << "it was forced to open";
    ui->closeInSceneLoading(true);
    EXPECT_FALSE(isOpen());

    // If it's requested again while it fades out, it stays. It can be closed several times, and still disappears in
    // time.
    ui->createInSceneLoading({.notBlack = true});
    Wait(0.2f);
    EXPECT_FALSE(IsShown(std::string(name) + "/Bg"));
    EXPECT_FALSE(IsShown(std::string(name) + "/LoadingTextObj"));
    ui->closeInSceneLoading();
    Wait(0.3f);
    ui->createInSceneLoading();
    EXPECT_TRUE(isOpen());
    for (int i = 0; i < 40; ++i) {
        ui->closeInSceneLoading();
        Wait(1 / 60.0f);
    }
    EXPECT_FALSE(ui->isOpenLoading());

    ui->LoadingViews().CreateInSceneNetworkOffline();
    EXPECT_FALSE(isOpen()) << "it must not block the player";
    EXPECT_FALSE(Part("notNetwork(Clone)")->GetComponent<engine::BoxCollider>()->Enabled());
}

TEST_F(Loading, WhatIsClosedDuringABlockingErrorGoesAfterwards) {
    ui->createInSceneCenterLoading({.notBlack = true, .force = true, .text = "Checking"});
    Wait(1);
    EXPECT_TRUE(IsShown("lodingInSceneCenter(Clone)/Bg")) << "it always has a background";
    EXPECT_EQ(TextOf("lodingInSceneCenter(Clone)/LoadingLabel"), "Checking");
    ui->SetIsNoAvailMemory(true);
    ui->closeInSceneCenterLoading(true);
    ui->LoadingViews().CreateInSceneBattle(false, false);
    Wait(1);
    EXPECT_TRUE(IsShown("lodingInSceneCenter(Clone)"));
    ui->SetIsNoAvailMemory(false);
    Wait(1);
    EXPECT_FALSE(ui->isOpenLoading());
}

TEST_F(Loading, WhileABattleLoadsACardIsShownOrATip) {
    std::ifstream file(SOURCE_DIR "/build/content/api/card_master.csv");
    std::string const csv{std::istreambuf_iterator<char>(file), {}};
    CardMaster::CreateAllCardMasterByCSV({{CardMaster::CardMasterId::Default, csv}}, CardRules());
    auto const titleShown = [&] {
        ui->LoadingViews().CreateInSceneBattle(false, false);
        Wait(0.2f);
        std::string const title = TextOf("lodingInSceneBattle(Clone)/LoadingTextObj/name");
        ui->LoadingViews().CloseInSceneBattle();
        Wait(1);
        return title;
    };
    std::set<std::string> tips, cards;
    for (int i = 1; i <= LoadingInScene::LoadingTipsIndexMax(); ++i)
        tips.emplace(SystemText::Current().Get("Load_Title000" + std::to_string(i)));
    auto const master = CardMaster::GetInstanceForBattle();
    for (auto* card : master->GetAllParameters()) cards.emplace(card->CardName());
    EXPECT_TRUE(cards.contains(titleShown()));
    Data::Load->data->LoadingExclusionCardList = master->GetAllCardIds();
    EXPECT_TRUE(tips.contains(titleShown())) << "without cards, it must show a tip";
    Data::Load.Reset();
    CardMaster::DeleteAllInstance();
}

TEST_F(Loading, ProgressIsShownAndTheOpponentAwaited) {
    struct View : LoadingBase {
        float done = 0;
        float CalculateProgress() const override { return done; }
    };
    auto& object = engine::GameObject::Create("view");
    object.SetActive(false);
    auto& view = object.AddComponent<View>();
    view.ParLabel = engine::GameObject::Create("percent", &object).AddComponent<engine::Label>();
    view.LoadTextLabel = engine::GameObject::Create("text", &object).AddComponent<engine::Label>();
    object.SetActive(true);
    auto const percent = [&](float done) {
        view.done = done;
        Wait(0.2f);
        return view.ParLabel->text;
    };
    EXPECT_EQ(percent(5), "0.0%") << "the total isn't known";
    view.setMaxAssetsNum(true, 8);
    EXPECT_EQ(percent(1), "12.5%");
    EXPECT_TRUE(view.LoadTextLabel->text.starts_with("Loading"));
    EXPECT_EQ(percent(9), "100.0%");
    view.IsOpponentWait = true;
    percent(9);
    EXPECT_FALSE(view.ParLabel->gameObject().ActiveSelf());
    EXPECT_TRUE(view.LoadTextLabel->text.starts_with("Waiting"));
    percent(3);
    EXPECT_TRUE(view.ParLabel->gameObject().ActiveSelf());
}

TEST_F(Loading, PagesOfADownloadTurnOneByOne) {
    auto const open = [&](DownloadViewType type) {
        ui->LoadingViews().CloseResourceDownload();
        Wait(0.1f);
        ui->LoadingViews().CreateResourceDownload(type);
        Wait(0.2f);
        return engine::FindComponent<LoadingDownLoad>();
    };
    Data::Load.Reset();
    auto* view = open(DownloadViewType::StoryDetail);
    EXPECT_EQ(view->Type(), DownloadViewType::CharacterDetail) << "during the tutorial";
    struct Drag {
        float way;
        int shown;
    };
    // one swipe turns one page, however long it is
    for (auto [way, shown] : {Drag{69, 1}, {70, 8}, {300, 8}, {-300, 8}}) {
        view->OnDrag({way, 0});
        EXPECT_EQ(view->SelectedCharacter(), shown) << way;
        Wait(0.3f);
    }
    view->OnDragEnd();
    view->OnDrag({-70, 0});
    EXPECT_EQ(view->SelectedCharacter(), 1);
    dialogs->isOpen = true;
    view->ChangeInfoView(LoadingDownLoad::eSide::Right);
    EXPECT_EQ(view->SelectedCharacter(), 1) << "a dialog is open";
    dialogs->isOpen = false;

    Data::Load->data->userTutorial.tutorial_step = 100;
    view = open(DownloadViewType::StoryDetail);
    auto const* story = engine::FindComponent<LoadingDownLoadStoryView>();
    std::string pages;
    for (auto side : {LoadingDownLoad::eSide::Left, LoadingDownLoad::eSide::Right, LoadingDownLoad::eSide::Right}) {
        view->ChangeInfoView(side);
        pages += std::to_string(story->CurrentIndex());
    }
    EXPECT_EQ(pages, "201");

    view = open(DownloadViewType::CardDetail);
    auto* cards = engine::FindComponent<LoadingDownLoadCardView>();
    auto* card = Part("LoadingInDownload/cardView/CardObjectTransform");
    auto const rest = card->LocalPosition();
    EXPECT_EQ(cards->CardNum(), 4);
    std::string const first = cards->CurrentCardData().CardName;
    view->ChangeInfoView(LoadingDownLoad::eSide::Left);
    Wait(0.1f);
    view->ChangeInfoView(LoadingDownLoad::eSide::Right);  // immediately, while the card is still moving
    Wait(1);
    EXPECT_EQ(cards->CurrentCardData().CardName, first);
    EXPECT_EQ(card->LocalPosition(), rest);
    EXPECT_FALSE(cards->IsAnimatingNow);
    ui->LoadingViews().CloseResourceDownload();
    Wait(0.1f);
    EXPECT_FALSE(ui->isOpenLoading());
}
TEST_F(Loading, ThePlayerChoosesBetweenNormalAndLightFiles) {
    using Prefs = PlayerPrefsWrapper;
    enum { None, Normal, Small };
    engine::SettingsStore store("");
    SavedataManager::UseStore(&store);
    AddGameComponents();
    ui->UseDialogs(std::make_unique<DialogManager>());
    std::string told;
    auto const push = [&](int button) {  // 0: a tap outside the window
        auto* dialog = ui->NowOpenDialog();
        if (!button)
            dialog->CloseNotSelect(false);
        else
            engine::UiEvents::Get().Click(button == 1 ? *dialog->Btn1GameObject() : *dialog->Btn2GameObject());
        Wait(0.6f);
    };
    struct Row {
        bool isTitle;
        int before;
        bool toggles;
        std::vector<int> buttons;
        std::string_view told;
        int after;
    };
    Row const rows[] = {
        {true, None, false, {1}, "finished", Normal},      {true, None, true, {1}, "finished", Small},
        {true, None, true, {2}, "cancelled", None},        {true, None, true, {0}, "cancelled", None},
        {false, Small, false, {1}, "finished", Small},     {false, Normal, true, {1, 1}, "finished", Small},
        {false, Normal, true, {1, 2}, "finished", Normal},
    };
    for (auto& row : rows) {
        SCOPED_TRACE(&row - rows);
        PlayerPrefsCache::Instance().SetValue(Prefs::SMALL_RESOURCE_STATUS, row.before);
        told.clear();
        SmallResourceSelectDialog::Create([&] { told += "finished"; }, [&] { told += "cancelled"; }, row.isTitle);
        Wait(0.6f);
        auto* content = ui->NowOpenDialog()->InsideObject();
        if (row.toggles) engine::UiEvents::Get().Click(*content->Find("useSmallResource"));
        for (int button : row.buttons) push(button);
        EXPECT_EQ(told, row.told);
        EXPECT_EQ(Prefs::GetValue(Prefs::SMALL_RESOURCE_STATUS), row.after);
        EXPECT_FALSE(ui->isOpenDialog());
    }
    SavedataManager::UseStore(nullptr);
}
}  // namespace quivel
