// The player looks through decks and cards.
#include <gtest/gtest.h>

#include "engine/assets/png.h"
#include "engine/core/files.h"
#include "game/decks/deck_groups.h"
#include "game/player/player_holdings.h"
#include "played_game.h"
#include "screens/cards/card_detail.h"
#include "screens/cards/card_image_helper.h"
#include "screens/cards/sharing.h"
#include "screens/cards/ui_card_list.h"

namespace quivel {
TEST(Cards, CanBeReadAndShared) {
    FullDevice const device;
    Played game(device.path);
    EXPECT_EQ(game.Play(std::string(FirstWayHome) + R"(tap footer4
pause 1
tap deckPanel
pause 0.7
tap decks
wait DeckList
pause 1
tap 1
pause 1
tap button3
pause 1
tap showQRCodeButton
pause 0.3
tap qrCodeSmallTexture
see QR Code of
pause 0.5
key back
pause 0.7
tap 1152 180
see About This Card
pause 0.5
tap CardIntroductionButton
see Card Set
tap CardIntroductionButton
pause 0.2
tap QuestionMark
see Keywords
pause 0.5
key back
pause 0.7
key back
pause 0.5
tap shareButton
see external page
)"),
              "");
    auto const picture = engine::ReadFile(Twitter::GetImagePath());
    ASSERT_TRUE(picture);
    EXPECT_GT(engine::ReadPng(*picture).height, 100);
}

TEST(Cards, AreMadeForAnyScreen) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    auto const cards = *DeckListUtility::DeckGroupDataBase().at(0).DeckDataList.at(0)->GetCardIdList();
    int const first = cards.front(), last = cards.back(), unknown = 12345;
    auto const opened = Toolbox::AssetManager->assetbundleOpenCount();
    auto& maker = engine::GameObject::Create("cards", &UiHost::Get().GetLayer(UiHost::Layer::Front))
                      .AddComponent<CardImageHelpder>();
    int customized = 0;
    auto const load = [&](std::vector<int> ids) {
        bool isThere = false;
        maker.Load(
            std::move(ids), 0.5f, 10, [&](auto&) { ++customized; }, [&] { isThere = true; });
        return game.Until([&] { return isThere; });
    };
    ASSERT_TRUE(load({first, unknown, last}));
    EXPECT_EQ(maker.GetCardObjData(0).GetId(), first);
    EXPECT_EQ(maker.GetCardObjData(2).GetId(), last) << "a missing card keeps its place";
    EXPECT_FALSE(maker.GetCardObjData(1).gameObject().ActiveSelf());
    EXPECT_EQ(customized, 2);
    ASSERT_TRUE(load({last}));
    game.Frames(2);
    EXPECT_EQ(maker.GetCardObjData(0).GetId(), last);
    EXPECT_EQ(maker.gameObject().Children().size(), 1u) << "replaces the previous cards";
    maker.Load({first}, 1, 0, {}, [] { ADD_FAILURE() << "called after the object was destroyed"; });
    maker.gameObject().Destroy();
    game.Frames(60);
    EXPECT_EQ(Toolbox::AssetManager->assetbundleOpenCount(), opened);
}

// A quick second tap beside the window must not press the back button that is under it.
TEST(Cards, AreClosedByADoubleTapAndNoMore) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + "tap footer4\npause 1\ntap cards\nwait CardAllList\npause 1\n"
                                                    "tap card100011010\npause 1\ntap 40 38\ntap 40 38\npause 1\n"),
              "");
    EXPECT_TRUE(engine::FindComponents<CardDetailUI>().empty());
    EXPECT_EQ(UIManager::GetInstance()->GetCurrentScene(), ViewScene::CardAllList);
    EXPECT_EQ(game.Play("tap 40 38\nwait MyPage\n"), "");
}

// All texts fit on the sheet without scrolling, and leave room for the fox above it. Short ones have larger letters than
// long ones, and a lower sheet.
TEST(Cards, HaveAPageForTextsOfAnyLength) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    auto cards = CardMaster::GetInstance(CardMaster::CardMasterId::Default)->GetAllParameters();
    std::erase_if(cards, [](auto* card) { return card->ConvertedSkillDescription().empty(); });
    std::ranges::stable_sort(cards, {}, [](auto* card) {
        return card->ConvertedSkillDescription().size() + card->ConvertedEvoSkillDescription().size();
    });
    struct Page {
        int letters = 0, sheet = 0;
    };
    auto const open = [&](const CardParameter& card, Page& shown) {
        engine::Ref<CardDetailUI> const detail =
            CardDetailUI::Open({.cardIds = {card.CardId}, .cardId = card.CardId, .IsPopularityVote = true});
        ASSERT_TRUE(detail);
        ASSERT_TRUE(game.Until([&] { return detail->IsEnableShowDetail(); }));
        game.Frames(2);
        auto const& page = detail->gameObject();
        auto const name = std::string(card.CardName());
        auto const& rules = *page.Find("page/rules/textView")->GetComponent<engine::ScrollView>();
        EXPECT_FALSE(rules.ShouldMove()) << name;
        EXPECT_TRUE(page.Find("page/host")->ActiveSelf()) << name;
        auto const* const texts = CardBasePrm::IsFollowerCard(card.CharType) ? "UnitCardEvoSkill" : "UnitCardSkill";
        for (auto* label : page.GetComponentsInChildren<engine::Label>(true))
            if (label->gameObject().name == texts) {
                shown.letters = label->fontSize;
                auto const size = label->PrintedSize();
                EXPECT_GE(size.x, size.y) << name << " has a word on each line";
            }
        shown.sheet = page.Find("page/board")->GetComponent<engine::Sprite>()->height;
        detail->CloseDefault(false);
        game.Frames(2);
    };
    Page shortest, longest;
    open(*cards.front(), shortest);
    for (auto* card : std::span(cards).last(6)) open(*card, longest);
    EXPECT_GT(shortest.letters, longest.letters);
    EXPECT_LT(shortest.sheet, longest.sheet);
}

// Rules that both forms of a follower share are there once, below the numbers of both.
TEST(Cards, TellCommonRulesOnce) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    struct Case {
        int card;
        int texts, numbers;
    };
    constexpr Case cases[] = {{101811050, 2, 2}, {101111050, 1, 2}, {101114010, 1, 0}};  // the last one is a spell
    std::vector<int> ids;
    for (auto const& each : cases) ids.push_back(each.card);
    auto* const detail = CardDetailUI::Open({.cardIds = ids, .cardId = ids.front()});
    ASSERT_TRUE(detail);
    for (auto const& [card, texts, numbers] : cases) {
        if (card != ids.front()) game.Play("tap RightButton\n");
        game.Play("pause 1\n");
        auto const count = [&](std::initializer_list<std::string_view> names) {
            return std::ranges::count_if(
                detail->gameObject().GetComponentsInChildren<engine::Label>(),
                [&](auto* label) { return std::ranges::count(names, label->gameObject().name) > 0; });
        };
        EXPECT_EQ(count({"UnitCardSkill", "UnitCardEvoSkill"}), texts) << card;
        EXPECT_EQ(count({"UnitCardAtkRight", "UnitCardEvoAtkRight"}), numbers) << card;
    }
}

// A deck's viewer counts the deck's copies, even of cards that the player doesn't own.
TEST(Cards, SayWhoseCopiesAreCounted) {
    constexpr int highwayman = 102621010, lanternling = 100011010;
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    auto* const detail =
        CardDetailUI::Open({.cardIds = {highwayman, lanternling}, .cardId = highwayman, .numbers = {{highwayman, 3}}});
    ASSERT_TRUE(detail);
    EXPECT_EQ(game.Play("see In Deck\npause 1\ntap RightButton\nsee Owned\n"), "");
}

// Windows may be closed in any way, even while they load.
TEST(Cards, LeaveNothingBehind) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    auto const deck = DeckListUtility::DeckGroupDataBase().at(0).DeckDataList.at(0);
    auto const counts = [&] {
        game.Frames(60);
        return std::pair(engine::FindComponents<engine::Component>(true).size(),
                         Toolbox::AssetManager->assetbundleOpenCount());
    };
    auto const closeViewer = [&] {
        if (auto* const viewer = engine::FindComponent<UICardList>()) viewer->Close();
    };
    auto const openAndClose = [&](int i) {
        auto* const viewer = UICardList::Open(deck);
        ASSERT_TRUE(viewer);
        if (i % 2) {
            game.Frames(i % 5);
            return closeViewer();
        }
        ASSERT_TRUE(game.Until([&] { return viewer->getCardNum() == 40; }));
        engine::Ref<CardDetailUI> const detail =
            CardDetailUI::Open({.cardIds = *deck->GetCardIdList(), .cardId = deck->GetCardIdList()->front()});
        ASSERT_TRUE(detail);
        if (i % 4) {
            ASSERT_TRUE(game.Until([&] { return detail->IsEnableShowDetail(); }));
        }
        while (detail) {  // it refuses to close while it opens
            detail->CloseDefault(false);
            game.Frames(1);
        }
        closeViewer();
        game.Frames(2);
    };
    openAndClose(0);  // the first time creates objects that are kept for later
    auto const before = counts();
    for (int i = 0; i < 20; ++i) openAndClose(i);  // tries each way to open and close it
    EXPECT_EQ(counts(), before);
    EXPECT_FALSE(UIManager::GetInstance()->isOpenLoading());
    EXPECT_FALSE(UIManager::GetInstance()->isOpenDialog());
}
}  // namespace quivel
