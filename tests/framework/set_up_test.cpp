// How the game starts on top of the framework, with its dialogs and the way to quit.
#include "framework/boot/set_up.h"

#include "booted_game.h"
#include "engine/input/input.h"
#include "framework/boot/application_finish_manager.h"
#include "framework/boot/scene_manager.h"
#include "framework/game_link.h"

namespace quivel {
// Replacements for the game's own classes.
class UIManager : public engine::Component {};
class NetworkManager : public engine::Component {};

namespace {
// Stands in for the game above the framework and notes calls in told, so that one string shows
// which of them came and in which order. The destructor also clears GameLink, because the
// functions a test puts there may refer to its local variables.
struct Start : IGameStart {
    std::string told;
    std::vector<Deck> decks;
    std::map<int, int> owned;
    Start() { IGameStart::Set(this); }
    ~Start() override {
        IGameStart::Set(nullptr);
        GameLink::Get() = {};
    }
    void ConnectNetwork() override { told += "network "; }
    void CreateDataStore() override { told += "data "; }
    void LoadDialogTable() override { told += "dialogs "; }
    void CreateManagers(engine::GameObject&) override { told += "managers "; }
    // Card 1 comes twice, with 3 and then 9, to show which count is passed on.
    std::vector<Card> UserCards() override { return {{1, 3}, {2, 1}, {1, 9}}; }
    void SetUserOwnCardData(std::map<int, int> counts) override { owned = std::move(counts); }
    // Answers at once, so the choice is already made when BuildFirstScene returns.
    void RequestDecks(std::function<void(std::vector<Deck>)> success) override { success(decks); }
    void SetPlayerCharaIdBySkinId(std::int64_t id) override { told += "skin" + std::to_string(id) + " "; }
    void SetPlayerCharaIdByClassId(int id) override { told += "class" + std::to_string(id) + " "; }
    void SetPlayerCharaId(int id) override { told += "character" + std::to_string(id) + " "; }
    void SetCurrentDeck(std::vector<int> ids) override { told += "cards" + std::to_string(ids.size()) + " "; }
    void OnLoadComplete() override { told += "complete"; }
};

TEST(GameStart, GoesOnOnceTheScreensAreThere) {
    Folder const folder;
    // Declared before the game so that it's registered first and removed last.
    Start start;
    Game game(folder.path);
    game.world.LoadScene("_Boot");
    ASSERT_TRUE(game.Until([&] { return start.told == "network data dialogs "; }));
    EXPECT_EQ(CustomPreference::GetTextLanguage(), "Jpn");
    EXPECT_FALSE(Toolbox::SceneManager->SceneChangeParameter.KeepAssets);
    // The start waits for this pointer: until it's set, told ends with the dialogs and no managers
    // are made.
    ToolboxGame::UIManager = engine::FindObject("_Game")->AddComponent<UIManager>();
    game.Frames(2);
    EXPECT_TRUE(start.told.ends_with("managers "));
    EXPECT_TRUE(Toolbox::SceneManager->SceneChangeParameter.KeepAssets);

    // The network's managers sign in and store the languages.
    Toolbox::AssetManager->SaveLocalDatahash("ui/x.pakrel", "aa");
    // Grants the login without a server. The coroutine keeps its own copy of answer, as it's a
    // parameter by value.
    GameLink::Get().login = [](std::function<void(bool)> answer) -> engine::Routine {
        answer(true);
        co_return;
    };
    auto& network = *engine::FindObject("_Network");
    Toolbox::NetworkManager = network.AddComponent<NetworkManager>();
    ASSERT_TRUE(game.Until([] { return Toolbox::isFrameWorkLoaded(); }));
    ASSERT_TRUE(game.Until([] { return BootNetwork::IsDoneLanguageSetting; }));
    EXPECT_EQ(game.store.GetString("LANG_SETTING"), "Jpn");
    EXPECT_EQ(game.store.GetString("LANG_SOUND_SETTING"), "Jpn");
    EXPECT_EQ(Toolbox::AssetManager->GetLocalDatahash("ui/x.pakrel"), "aa");
    Toolbox::BootNetwork->SetupNetwork();
    EXPECT_TRUE(Toolbox::BootNetwork->IsDoneGameStartCheck);
    // Files in another language are deleted.
    game.store.SetString("LANG_SETTING", "Kor");
    Toolbox::BootNetwork->SetupNetworkLanguage();
    EXPECT_EQ(Toolbox::AssetManager->GetLocalDatahash("ui/x.pakrel"), "");
    EXPECT_EQ(game.store.GetString("LANG_SETTING"), "Jpn");
}

TEST(GameStart, ChoosesTheDeckOfTheFirstScreen) {
    using Deck = IGameStart::Deck;
    std::vector<int> const cards(40, 1);
    struct Row {
        bool isTutorialEnd;
        std::vector<Deck> decks;
        std::string told;
    };
    // A deck here is a flag, a skin, a class and its cards. In the first row flagged deck 7 has no
    // cards, so flagged deck 8 wins, even over the unflagged one before it. In the second no
    // flagged deck has cards, so the unflagged one gives its class 3. Without decks nothing is
    // chosen, and before the end of the tutorial the decks are ignored for a fixed character.
    for (auto& row :
         {Row{true, {{false, 0, 3, cards}, {true, 7, 1, {}}, {true, 8, 2, cards}}, "skin8 cards40 complete"},
          Row{true, {{true, 7, 1, {}}, {false, 0, 3, cards}}, "class3 cards40 complete"}, Row{true, {}, "complete"},
          Row{false, {{true, 8, 2, cards}}, "character500008 complete"}}) {
        Start start;
        start.decks = row.decks;
        GameLink::Get().isTutorialEnd = [&row] { return row.isTutorialEnd; };
        engine::World world;
        engine::GameObject::Create("x").AddComponent<quivel::SetUp>().BuildFirstScene();
        EXPECT_EQ(start.told, row.told);
        EXPECT_EQ(start.owned, (std::map<int, int>{{1, 3}, {2, 1}}));  // the first entry counts
    }
}

TEST(Questions, GoToTheNewestReceiver) {
    engine::World world;
    struct Asker : IAskPlayer {
        int count = 0;
        bool Ask(const PlayerQuestion&, std::function<void(PlayerAnswer)>) override { return ++count; }
    } first;
    IAskPlayer::Set(&first);
    {
        Asker second;
        IAskPlayer::Set(&second);
        auto const reply = AskPlayer({});
        EXPECT_EQ(AskPlayer({}), reply);  // all callers share one dialog
        EXPECT_EQ(second.count, 1);
    }
    // second is gone, so first is the newest again, and the question left unanswered there must
    // not hold this one back.
    AskPlayer({});
    EXPECT_EQ(first.count, 1);
}

struct Dialogs : IExitDialogs {
    bool isFree = true, isOpen = false;
    std::function<void()> closed;
    bool IsBackKeyFree() override { return isFree; }
    bool isOpenDialog() override { return isOpen; }
    std::function<void()> OpenExitDialog(const std::string&, std::function<void()> whenClosed) override {
        isOpen = true;
        closed = std::move(whenClosed);
        // Lets the manager close the dialog itself. This doesn't call closed, which the test uses
        // for a button of the dialog.
        return [this] { isOpen = false; };
    }
};

TEST(BackKey, OpensAndClosesTheExitDialog) {
    engine::World world;
    Dialogs dialogs;
    ApplicationFinishManager manager(dialogs);
    auto& input = engine::Input::Get();
    auto const press = [&] {
        for (auto const type : {engine::InputEvent::Type::KeyDown, engine::InputEvent::Type::KeyUp}) {
            engine::InputEvent event;
            event.type = type;
            event.key = engine::Key::Escape;
            input.Push(event);
        }
        // The manager is asked in three frames per press, yet one press must switch the dialog
        // just once.
        for (int i = 0; i < 3; ++i) {
            input.Step();
            manager.HandleEscapeDialog();
        }
    };
    dialogs.isFree = false;
    press();
    EXPECT_FALSE(dialogs.isOpen);
    dialogs.isFree = true;
    press();
    EXPECT_TRUE(dialogs.isOpen);
    press();
    EXPECT_FALSE(dialogs.isOpen);
    press();
    // The manager must drop its closing function now, or the next press would set isOpen to false.
    dialogs.closed();  // a button has closed it, and another dialog is open
    press();
    EXPECT_TRUE(dialogs.isOpen);
    // The input is shared by the whole program, so nothing of these presses may remain for other
    // tests.
    input.Reset();
}
}  // namespace
}  // namespace quivel
