// Opening card packs: a box, cards that the player turns over, and a way out at each step. Nothing is left behind.
#include <set>

#include "left_behind.h"
#include "net/requests/shop/pack_config.h"
#include "screens/shop/opening/card_pack_manager.h"
#include "screens/shop/opening/card_places.h"
#include "screens/shop/opening/pack_result.h"

namespace quivel {
namespace {
// Plays the opening of card packs in the whole program and checks what the player sees, hears and
// can leave. Open starts an opening behind a fade, the script in PlayToEnd acts as the player, and
// onEnd stores in isSkipped how it ended. So Open must come before PlayToEnd, and each Open clears
// the result of the one before. Nine cards are one more than the eight of the first page, so there
// is a second page with a single card. 101041010 comes twice: as packCard3 of the first page and
// as that single card.
const std::vector<int> NineCards{100011020, 101021010, 101331010, 101041010, 101011010,
                                 101024010, 101012010, 100014010, 101041010};

struct PackOpeningTest : testing::Test {
    FullDevice const device;
    Played game{device.path};
    std::optional<bool> isSkipped;  // set when the animation has ended

    void SetUp() override { ASSERT_EQ(game.Play(FirstWayHome), ""); }
    // Resets isSkipped first, because onEnd takes any value that is already there, even `false`,
    // as a sign of a second call. The fade's callback copies `show`, since it may run after this
    // method has returned. `onEnd` holds `this`, so the fixture must outlive the opening.
    void Open(const std::vector<int>& cards, bool isAuto = false) {
        isSkipped.reset();
        auto pack = std::make_shared<PackConfig>();
        pack->PackId = 10001;
        PackShow show{.pack = std::move(pack), .isAutoOpen = isAuto, .onEnd = [this](bool skipped) {
                          EXPECT_FALSE(isSkipped) << "onEnd must be called once";
                          isSkipped = skipped;
                          UIManager::GetInstance()->CreatFadeOpen();
                      }};
        for (int const id : cards) show.opened.pack_list.push_back({.card_id = id});
        UIManager::GetInstance()->CreatFadeClose([show] { CardPackManager::Start(show); });
    }
    // Waits for the fade as well as for onEnd, since onEnd itself starts the fade that shows the
    // screen again. If the script fails, its problem is returned without waiting.
    std::string PlayToEnd(const std::string& lines) {
        auto const problem = game.Play(lines);
        if (!problem.empty()) return problem;
        return game.Until([this] { return isSkipped && !UIManager::GetInstance()->isFading(); }) ? ""
                                                                                                 : "it doesn't end";
    }
};
// One drag from the first to the last of the eight cards turns them all. The text ends with a line
// break, so that further steps can be appended directly.
const std::string FirstPage = "see Tap to open\ntap 640 360\nsee 1/2\ndrag packCard0 to packCard7\n";
}  // namespace

TEST_F(PackOpeningTest, ASwipeTurnsAllCardsAndThenTheNextPageComes) {
    auto const isPlaying = [](BgmType music) { return GameMgr::GetIns()->GetSoundMgr().IsPlayBGM(music); };
    Open(NineCards);
    EXPECT_EQ(game.Play("see Tap to open\n"), "");
    EXPECT_TRUE(isPlaying(BgmType::SEALED)) << "the box is never silent";
    EXPECT_EQ(PlayToEnd(FirstPage + "tap OkBtn\nsee 2/2\ntap packCard0\ntap OkBtn"), "");
    // An empty optional isn't equal to `false` either, so this also fails if onEnd wasn't called.
    EXPECT_EQ(isSkipped, false);
    EXPECT_TRUE(isPlaying(BgmType::HOME)) << "the screen's own music returns";
    Open(NineCards, true);
    EXPECT_EQ(PlayToEnd("see Tap to open\ntap 640 360\ntap OkBtn\nsee 2/2\ntap OkBtn"), "")
        << "the cards turn over by themselves";
    EXPECT_EQ(isSkipped, false);
    Open({1, 2});
    EXPECT_EQ(PlayToEnd(""), "") << "unknown cards";
    GachaResultBuyCardPack::Create({.pack_list = {{.card_id = 1}, {.card_id = 2}}});
    EXPECT_EQ(game.Play("see You got 2 new cards"), "");
}
TEST_F(PackOpeningTest, ManyCardsOfOneRarityFillBothShelves) {
    PackOpenDetail opened;
    // The objects in the result are named by card id, so each id may occur only once. The set
    // keeps eight ids of the nine cards, and two more make ten, all with rarity 1.
    std::set<int> ids{NineCards.begin(), NineCards.end()};
    ids.insert({107011010, 107011020});
    for (int const id : ids) opened.pack_list.push_back({.card_id = id, .rarity = 1});
    GachaResultBuyCardPack::Create(opened);
    ASSERT_EQ(game.Play("see Bronze\npause 1\n"), "");
    int onShelf[2] = {};
    for (int const id : ids)
        for (int row : {0, 1}) {
            auto const *card = engine::FindObject("card" + std::to_string(id)),
                       *shelf = engine::FindObject(row ? "row2" : "row1");
            onShelf[row] += std::abs(card->Position().y - shelf->Position().y) < 0.01f;
        }
    EXPECT_EQ(onShelf[0], GachaResultBuyCardPack::MAX_COLUMN_RARELITY);
    // The second shelf takes exactly the rest: a card at the height of neither shelf would be
    // missing from this sum.
    EXPECT_EQ(onShelf[0] + onShelf[1], int(ids.size()));
}
TEST_F(PackOpeningTest, ACardCanBeLookedAtInTheResult) {
    Open(NineCards);
    EXPECT_EQ(
        PlayToEnd(FirstPage + "tap OkBtn\nsee 2/2\ntap packCard0\npause 3.5\ntap packCard0\nsee Whale of the Night "
                              "Sky\npause 1\nkey back\npause 1\nkey back\npause 1\ntap OkBtn"),
        "");
    EXPECT_EQ(isSkipped, false) << "the back key only closes the card's details";
}
TEST_F(PackOpeningTest, ALegendaryCardIsAloneUntilTheNextTouchAndStaysTheLargest) {
    auto const isLargest = [](int best) {
        auto const size = [](int card) {
            return engine::FindObject("packCard" + std::to_string(card))->LocalScale().x;
        };
        for (int other = 0; other < 8; ++other)
            if (other != best && size(other) >= size(best)) return false;
        return true;
    };
    auto const x = [](int card) { return engine::FindObject("packCard" + std::to_string(card))->LocalPosition().x; };
    auto const y = [](int card) { return engine::FindObject("packCard" + std::to_string(card))->LocalPosition().y; };
    constexpr int whale = 3;  // the only legendary card among the first eight
    Open(NineCards);
    ASSERT_EQ(game.Play(FirstPage + "see Legendary\npause 4.5\n"), "") << "its rarity is told while it is in front";
    EXPECT_TRUE(isLargest(whale));
    // The pointer is kept over the next tap, so the later checks are about this same figure and
    // not about a new one.
    auto* const giant = engine::FindObject("giant");
    EXPECT_TRUE(giant && giant->ActiveInHierarchy()) << "its figure has left it";
    auto const* const values = engine::FindObject("values");
    ASSERT_TRUE(values) << "the figure reaches over the card, but not over its values";
    EXPECT_EQ(values->Position(), engine::FindObject("packCard3")->Position());
    for (int card = 0; card < 8; ++card) EXPECT_FLOAT_EQ(x(card), x(whale)) << "it hides the others";
    ASSERT_EQ(game.Play("tap 640 360\npause 1.5\n"), "");
    EXPECT_TRUE(isLargest(whale));
    EXPECT_TRUE(giant->ActiveInHierarchy()) << "it stays";
    EXPECT_EQ(values->Position(), engine::FindObject("packCard3")->Position()) << "they stay in front of the figure";
    EXPECT_TRUE(values->Find("tag(Clone)")) << "so does the card's name";
    for (int card = 0; card < 8; ++card) EXPECT_TRUE(card == whale || y(card) < y(whale)) << "the others lie below";
    // LossyScale includes the scales of the parents, unlike the LocalScale used above, so it also
    // shows a change made further up.
    auto const size = [](const engine::GameObject& object) { return object.LossyScale().x; };
    auto const& card = *engine::FindObject("packCard0");
    float const giantBefore = size(*giant), cardBefore = size(card);
    // Narrower but higher than before: a size that follows the width becomes 1024 / 1280 = 0.8 of
    // the old one, below the limit of 0.9, while one that follows the height wouldn't shrink.
    engine::SetScreenSize(1024, 768);
    game.Frames(2);
    EXPECT_LT(size(card), 0.9f * cardBefore) << "a narrow window";
    EXPECT_NEAR(size(card) / cardBefore, size(*giant) / giantBefore, 0.001f);
    engine::SetScreenSize(1280, 720);
    EXPECT_EQ(PlayToEnd("tap SkipBtn"), "");
}
TEST_F(PackOpeningTest, CanBeSkippedAtAnyStepAndLeavesNothingBehind) {
    std::string const steps[] = {"",
                                 "see Tap to open\n",
                                 "see Tap to open\ntap 640 360\npause 0.5\n",
                                 "see Tap to open\ntap 640 360\npause 3\n",
                                 "see Tap to open\ntap 640 360\npause 5.5\n",
                                 "see Tap to open\ntap 640 360\nsee 1/2\ntap packCard3\npause 0.3\n",
                                 FirstPage + "pause 1.8\n",
                                 FirstPage + "tap OkBtn\n",
                                 FirstPage + "tap OkBtn\npause 1\n"};
    std::optional<std::pair<std::size_t, std::size_t>> after;
    // Nine steps in twenty rounds: each is skipped at least twice, and rounds 18 and 19 repeat the
    // first two.
    for (int round = 0; round < 20; ++round) {
        auto const& step = steps[std::size_t(round) % std::size(steps)];
        Open(NineCards);
        ASSERT_EQ(PlayToEnd(step + "tap SkipBtn"), "") << step;
        EXPECT_EQ(isSkipped, true) << step;
        game.Play("pause 1");
        // The first round sets the measure, because a first opening may load things that then stay
        // for good. From the second round on, the counts must not change.
        if (!after) after = ObjectsAndFiles();
        EXPECT_EQ(ObjectsAndFiles(), *after) << "round " << round << ": " << step;
    }
}
}  // namespace quivel
