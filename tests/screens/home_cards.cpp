// The ring of cards at home: which card is in front, how it follows the finger, and which deck it shows.
#include <gtest/gtest.h>

#include "framework/util/player_prefs_wrapper.h"
#include "game/player/player_holdings.h"
#include "screens/home/center/my_page_card_detail.h"
#include "screens/home/center/my_page_center_card.h"
#include "screens/home/center/my_page_chara_menu.h"

namespace quivel {
using Prefs = PlayerPrefsWrapper;

TEST(HomeCards, TheNearestSlotIsInFront) {
    struct {
        float x;
        int slot;
    } const cases[] = {{0, 0}, {-100, 1}, {100, 39}, {-3900, 39}, {50, 0}, {-4100, 1}, {8000, 0}};
    for (auto const& c : cases) EXPECT_EQ(MyPageCharaMenu::SlotAt(c.x), c.slot) << c.x;
}
TEST(HomeCards, GoOnTurningWhenTheFingerWasFastToTheEnd) {
    using Drag = std::vector<MyPageCharaMenu::DragInfo>;
    struct {
        const char* what;
        Drag drag;
        float speed;
    } const cases[] = {{"slow", {{0, 0}, {1, 2}}, 0},
                       {"fast", {{0, 0}, {1, 3}}, 6.6f},
                       {"fast, but held at the end", {{0, 0}, {0.5f, 3}, {0.6f, 3.001f}, {0.7f, 3.002f}}, 0},
                       {"at once", {{1, 0}, {1, 3}}, 0},
                       {"a tap", {{1, 0}}, 0}};
    for (auto const& c : cases) EXPECT_NEAR(MyPageCharaMenu::FlingSpeed(c.drag), c.speed, 1e-4f) << c.what;
}
TEST(HomeCards, TheLargeOneTiltsOnlySoFar) {
    struct {
        engine::Vec2 way;
        engine::Vec3 tilt;
    } const cases[] = {
        {{0, 0.5f}, {35, 0, 0}}, {{0, -0.9f}, {-65, 0, 0}}, {{0.7f, 0}, {0, -50, 0}}, {{-0.1f, 0.1f}, {10, 10, 0}}};
    for (auto const& c : cases) {
        auto const tilt = MyPageCardDetail::TiltFor(c.way);
        EXPECT_NEAR(tilt.x, c.tilt.x, 1e-3f);
        EXPECT_NEAR(tilt.y, c.tilt.y, 1e-3f);
    }
}

TEST(HomeCards, AreThoseOfTheLastBattlesDeck) {
    auto const deck = [](int id, Format format, DeckAttributeType type, int cards = 40) {
        auto made = std::make_shared<DeckData>(format, type);
        made->SetDeckID(id);
        made->SetDeckClassID(1);
        made->SetDeckIsComplete(cards == 40);
        made->SetCardIdList(std::make_shared<std::vector<int>>(cards, 1));
        return made;
    };
    PlayerHoldings::Current().SetUserOwnCardData({{1, 40}});
    using enum DeckAttributeType;
    DeckGroupListData const decks(
        DeckGroups{DeckGroup({deck(3, Format::Unlimited, CustomDeck), deck(4, Format::Unlimited, CustomDeck)},
                             Format::Unlimited, CustomDeck),
                   DeckGroup({deck(91, Format::Unlimited, DefaultDeck), deck(92, Format::Unlimited, DefaultDeck)},
                             Format::Unlimited, DefaultDeck)});
    struct {
        bool isDefault;
        int id;
        Format format;
        int shown;
    } const cases[] = {{true, 1, Format::None, 91},  // a new player
                       {true, 92, Format::None, 92},    {false, 4, Format::Unlimited, 4},
                       {false, 4, Format::Hof, 4},      {false, 9, Format::Unlimited, 3},  // the deck no longer exists
                       {false, 9, Format::Rotation, 91}};
    for (auto const& c : cases) {
        Prefs::SetBool(Prefs::LAST_BATTLE_IS_DEFAULT_DECK_FOR_MYPAGE, c.isDefault);
        Prefs::SetValue(Prefs::LAST_BATTLE_DECK_ID_FOR_MYPAGE, c.id);
        Prefs::SetValue(Prefs::LAST_BATTLE_DECK_FORMAT_FOR_MYPAGE, int(c.format));
        auto const shown = ChooseHomeDeck(decks);
        ASSERT_TRUE(shown);
        EXPECT_EQ(shown->GetDeckID(), c.shown) << c.id;
    }
    EXPECT_FALSE(ChooseHomeDeck({}));
}
}  // namespace quivel
