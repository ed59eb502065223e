// The large cards at home, and decks that can't be used in a battle.
#include "game/decks/deck_edit.h"
#include "game/decks/deck_groups.h"
#include "masterdata/network_define.h"
#include "net/requests/home/my_page_tasks.h"
#include "net/requests/shop/shop_notification.h"
#include "screens/cards/simple_card_detail.h"
#include "screens/decks/confirm/deck_decide_dialogs.h"
#include "screens/home/center/my_page_center_card.h"
#include "screens/home/my_page_menu.h"
#include "screens/home/tabs/card_panel.h"
#include "screens/other/first_tips.h"
#include "way_home.h"

namespace quivel {
static float PlaceOf(std::string_view name) {
    for (auto* panel : engine::FindComponents<MyPageCardPanel>())
        if (panel->gameObject().name == name) return panel->gameObject().LocalPosition().x;
    return 0;
}

TEST(HomeTabs, MakeRoomForAQuestAndCloseOnlyWhatIsClosed) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    Data::MyPageNotifications->QuestOpenInfo = {};
    ASSERT_EQ(game.Play("tap footer1\npause 1.5"), "");
    EXPECT_FLOAT_EQ(PlaceOf("story"), -203);
    EXPECT_FLOAT_EQ(PlaceOf("practice"), 203);

    Data::MyPageNotifications->QuestOpenInfo = {.IsOpen = true, .QuestPanelBandText = "Lanterns of Winter"};
    Data::UpdateMaintenance({NetworkDefine::PRACTICE_PUZZLE}, {NetworkDefine::PRACTICE_PUZZLE});
    ASSERT_EQ(game.Play("tap footer0\npause 0.5\ntap footer1\nsee Lanterns of Winter\npause 1.5"), "");
    EXPECT_FLOAT_EQ(PlaceOf("story"), -367);
    EXPECT_NEAR(PlaceOf("quest"), 0, 0.01);
    EXPECT_FLOAT_EQ(PlaceOf("practice"), 367);
    EXPECT_EQ(game.Play("tap practice\npause 0.7\nsee Closed for maintenance\ntap battle\nsee Choose a Deck\npause "
                        "0.7\nkey back\npause 0.7\nkey back\n"
                        "pause 1.5\ntap practice\npause 0.7\nsee Any class"),
              "")
        << "the menu can be closed and opened again";
}

// The story was locked at the first visit, and opens while the player looks at the puzzles.
TEST(HomeTabs, TheStoryCanBeOpenedOnceItIsUnlocked) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    PlayerPrefsWrapper::SetValue(PlayerPrefsWrapper::FIRST_TIPS,
                                 std::to_string(((std::int64_t{1} << 35) - 1) & ~(1 << FirstTips::SoroPlay)));
    Data::UpdateMaintenance({NetworkDefine::STORY_MAINTENANCE}, {NetworkDefine::STORY_MAINTENANCE});
    ASSERT_EQ(game.Play("tap footer1\npause 1.5\ntap practice\npause 1\ntap puzzles\nwait PracticePuzzle\npause 1"),
              "");
    Data::UpdateMaintenance({}, {});
    EXPECT_EQ(
        game.Play("tap BackButton\nwait MyPage\npause 2\ntap touchArea\npause 1.5\ntap story\nwait StorySelectPage\n"),
        "");
}

TEST(HomeTabs, TheCountdownOfASaleRuns) {
    FullDevice const device;
    WayHome game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    Data::ShopNotification->AppealSleeve.RemainTime.emplace(TimeUtil::FromUnixTime(130), 0);
    EXPECT_EQ(game.Play("tap footer5\nsee 3 min left\nsee 2 min left"), "");
    // When that offer has ended, the panel, which both shops share, shows the other shop's offer.
    Data::ShopNotification->AppealLeaderSkin.RemainTime.emplace(TimeUtil::FromUnixTime(7 * 60 - 1), 0);
    Data::ShopNotification->AppealSleeve.RemainTime.emplace(TimeUtil::FromUnixTime(0), 0);
    EXPECT_EQ(game.Play("see 7 min left"), "");
}

TEST(HomeTabs, ADeckThatLacksCardsLeadsToTheEditor) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    DeckPtr whole;
    for (auto& group : DeckListUtility::DeckGroupDataBase())
        for (auto& deck : group.DeckDataList)
            if (!whole && group.AttributeType == DeckAttributeType::CustomDeck && !deck->IsNoCard()) whole = deck;
    ASSERT_TRUE(whole);
    auto const deck = std::make_shared<DeckData>(whole->Clone());
    auto cards = *whole->GetCardIdList();
    cards.pop_back();
    deck->SetCardIdList(std::make_shared<DeckData::CardIds>(cards));
    deck->SetDeckIsComplete(false);
    InCompleteDeckDecideDialog::Create({}, deck, nullptr, false);
    ASSERT_EQ(game.Play("see fewer than 40 cards\npause 0.5\ntap button1\nwait DeckCardEdit"), "");
    EXPECT_EQ(DeckEdit::Current().CurrentDeckId, deck->GetDeckID());
}

TEST(HomeTabs, ANewDeckCanBeMadeWhereABattleAsksForOne) {
    FullDevice const device;
    Played game(device.path);
    EXPECT_EQ(game.Play(std::string(FirstWayHome) +
                        "tap footer1\npause 1\ntap practice\npause 0.7\ntap battle\nsee Choose a Deck\npause 0.5\n"
                        "tap btnUnlimited\nsee New Deck\npause 0.5\ntap deck8\npause 0.5\ntap btnCreateNew\n"
                        "wait ClassSelectionPage"),
              "");
}

TEST(HomeTabs, TheCardInFrontIsReadWhileTheRingTurns) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) +
                        "tap backgroundButton\nsee Home Background\npause 0.7\ntap picture0\npause 0.5\ntap button1\n"),
              "");
    auto const isShown = [] {
        auto const rings = engine::FindComponents<MyPageCenterCard>();
        return !rings.empty() && rings[0]->IsFinished() && rings[0]->GetDetailCardCount() == 1;
    };
    ASSERT_TRUE(game.Until(isShown, 30));
    ASSERT_EQ(game.Play("pause 1.5\ntap cardTouch\npause 0.5"), "");
    auto const windows = engine::FindComponents<SimpleCardDetail>();
    ASSERT_EQ(windows.size(), 1u);
    auto& window = *windows[0];
    int const first = window.CardID();
    EXPECT_TRUE(window.IsVisible());
    EXPECT_EQ(game.Play("drag 900 520 to 400 520\npause 2"), "");
    EXPECT_TRUE(window.IsVisible());
    EXPECT_NE(window.CardID(), first);
    EXPECT_EQ(game.Play("tap 60 560\npause 0.5"), "");
    EXPECT_FALSE(window.IsVisible());
    EXPECT_EQ(game.Play("tap cardTouch\npause 0.5\nkey back\npause 0.5"), "");
    EXPECT_FALSE(window.IsVisible());
    EXPECT_FALSE(UIManager::GetInstance()->isOpenDialog());

    MyPageMenu::GetInstance()->ReloadCardCircle();  // reloads the ring while the player stays at home
    EXPECT_FALSE(isShown());
    EXPECT_TRUE(game.Until(isShown, 10));
}

// Each request on the way to a practice battle fails once.
TEST(HomeTabs, LeadIntoABattleAfterFailures) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    constexpr const char* steps[][2] = {
        {"practice/deck_list", "tap footer1\npause 1\ntap practice\npause 0.7\ntap battle"},
        {"practice/info", "see Choose a Deck\ntap deck0\nsee Take this deck\ntap button1"},
        {"practice/start", "wait ClassSelectionPage\ntap decideButton\nsee Opponent's Strength\ntap button1"}};
    for (auto& [request, way] : steps) {
        game.Admin("faults", "{\"match\": \"" + std::string(request) + "\", \"kind\": \"status\", \"status\": 500}");
        ASSERT_EQ(game.Play(way + std::string("\nsee Connection Error\npause 0.5\ntap button1")), "") << request;
    }
    EXPECT_EQ(game.Play("see Choosing cards"), "");
}
}  // namespace quivel
