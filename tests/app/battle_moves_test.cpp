// How cards move during a battle: out of the hand, into the play queue, into the row in play.
#include "battle/model/card/card_creator.h"
#include "battle/moves/summoning.h"
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/combat/parameter_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view.h"
#include "engine/core/random.h"
#include "game/global/colours.h"
#include "played_game.h"

namespace quivel {
using battle::BattleCardView;
using battle::ShownBattle;

namespace {
// The steps share one battle and the two cards that Begin picks. The first two steps put their
// cards back into the hand, because the next one measures from the same resting place. The step
// with the row leaves the first card out of both checks that follow.
struct MovingCards : Played {
    using Played::Played;
    bool Begin() {
        // Set before the battle starts, so that chance gives the same cards in each run.
        engine::SeedRandom(4);
        EXPECT_EQ(Play(FirstBattle + "battle 9 4"), "");
        Frames(60);
        auto const& hand = Player().HandView().Cards();
        // The steps use two cards of the hand and the first card in the row. Without them, the
        // pointers below would be missing or an index would be out of range.
        if (hand.size() < 3 || Player().InPlayView().Cards().empty()) return false;
        first = hand[0], second = hand[1];
        // Local to the hand, and read only after the 60 frames above, which give the cards time to
        // come to rest.
        rest = Place(*first);
        return true;
    }
    static ShownBattle& Battle() { return *ShownBattle::GetIns(); }
    static battle::BattlePlayerView& Player() { return Battle().PlayerView(); }
    static engine::Vec3 Place(BattleCardView& view) { return view.GameObject->LocalPosition(); }

    void ACardThatIsTakenBackReturnsToTheHand() {
        Battle().PlayNow(Player().PlayQueueView().AddCardToViewVfx(*first, false, false));
        // Five frames are enough for the card to be on its way, but the call below still comes
        // early. So the test takes back a card whose animation has begun.
        Frames(5);
        EXPECT_TRUE(first->_hasCardEnteredPlayQueue);
        EXPECT_GT(glm::distance(Place(*first), rest), 50);
        Player().CancelPlayCard(first->Card());
        Frames(60);
        EXPECT_LT(glm::distance(Place(*first), rest), 1);
        EXPECT_FALSE(first->_isCardQueuedToBePlayed) << "its animation continues without the card";
    }
    // They form a column at the left edge, and the next one to play is at the top.
    void QueuedCardsWaitAtTheEdge() {
        auto& queue = Player().PlayQueueView();
        for (auto* view : {first, second}) Battle().PlayNow(queue.AddCardToViewVfx(*view, true, false));
        // The count grows as soon as a card is added, while the flag below waits for the
        // animation. No frame may pass between adding the cards and these two checks.
        EXPECT_EQ(queue.QueueCount(), 2);
        EXPECT_FALSE(first->_isCardQueuedToBePlayed) << "true only when the card has arrived";
        Frames(60);
        EXPECT_TRUE(first->_isCardQueuedToBePlayed);
        // World coordinates, unlike Place, because the queue and the hand have different parents.
        // The second card must be at least 150 lower than the first.
        EXPECT_LT(first->GameObject->Position().x, -300);
        EXPECT_LT(second->GameObject->Position().y, first->GameObject->Position().y - 150);
        // Takes the later card first. A queue that could only give up its front card would still
        // count two here.
        Player().CancelPlayCard(second->Card());
        Frames(2);
        EXPECT_EQ(queue.QueueCount(), 1) << "even if another card is in front of it";
        Player().CancelPlayCard(first->Card());
        Frames(60);
        EXPECT_EQ(queue.QueueCount(), 0);
        EXPECT_LT(glm::distance(Place(*first), rest), 1);
    }
    void ACardThatAnEffectHidesKeepsItsPlaceInTheRow() {
        auto& row = Player().InPlayView();
        int const count = int(row.Cards().size());
        // The hidden card must still count when places are given out. In a row of one, the new
        // card is expected at CalcPosition(2, 1, true), the second of two places, and not in the
        // middle as if it were alone.
        row.Cards()[0]->isHiddenFromInPlayView = true;
        row.AddCardToView(*first, 0);
        // Adding the same card again must change nothing, which the count below proves.
        row.AddCardToView(*first, 0);
        ASSERT_EQ(int(row.Cards().size()), count + 1) << "once";
        EXPECT_FLOAT_EQ(Place(*first).x, battle::InPlayCardControl::CalcPosition(count + 1, count, true).x);
        row.RemoveCardFromView(*first, 0);
        // Called after the added card is gone. It also ends the hiding of the first card, as the
        // next line expects.
        row.Settle();
        EXPECT_FALSE(row.Cards()[0]->isHiddenFromInPlayView);
    }
    void ANewAmuletShowsItsCountdown() {
        auto& battle = Battle();
        auto& side = *battle.GetBattle().BattlePlayer;
        battle::SummonInfo info{.SummonType = battle::SUMMON_TYPE::TOKEN};
        auto& amulet = *CreateNextIndexCard(side, 100713010);
        info.SummonedCards.summonedCards.Add(amulet);
        battle::SkillProcessor processes(battle.GetBattle());
        // Registered with the manager and not played at once, so the frames have to run until the
        // queue is empty before the view can be examined.
        battle.VfxMgr->RegisterSequentialVfx(SummonCardManagement(side, info, processes, nullptr).main);
        Until([&] { return battle.VfxMgr->IsEnd(); }, 20);
        Frames(10);
        auto const* icon = battle.CardView(amulet).GetChild("ChantCountIcon");
        // Looks at the parents as well: an icon that is switched on below a hidden object can't be
        // seen.
        ASSERT_TRUE(icon && icon->ActiveInHierarchy());
        EXPECT_EQ(icon->GetComponentInChildren<engine::Label>()->text, "2");
    }

private:
    // Belong to the battle and not to this test. Both stay null until Begin has succeeded, so no
    // step may run before it.
    BattleCardView *first = nullptr, *second = nullptr;
    engine::Vec3 rest{0};
};
}  // namespace

TEST(BattleMoves, LoseNoCardOnItsWay) {
    FullDevice const device;
    MovingCards game(device.path);
    ASSERT_TRUE(game.Begin()) << "try another seed";
    game.ACardThatIsTakenBackReturnsToTheHand();
    game.QueuedCardsWaitAtTheEdge();
    game.ACardThatAnEffectHidesKeepsItsPlaceInTheRow();
    game.ANewAmuletShowsItsCountdown();
}

TEST(BattleMoves, NumbersTellWhatHasChangedThem) {
    using Colors = battle::ParameterColors;
    // The order of the fields matters, because the rows below fill them by position.
    struct Case {
        int printed, now, most;
        engine::Color text, frame;
    };
    // Only the first row names its type, and the others follow from it. The last row shows why
    // three numbers are needed: 3 is above the printed 2 but below the most, 4, so the frame tells
    // of damage although the value is higher than printed.
    for (auto const& [printed, now, most, text, frame] :
         {Case{2, 2, 2, Global::CARD_DEFAULT_COLOR, Global::CARD_LABEL_FRAME_HEALTH_COLOR},
          {2, 3, 3, Global::CARD_BLESS_EFFECT_COLOR, Global::CARD_LABEL_FRAME_HEALTH_COLOR},
          {2, 1, 1, Global::CARD_POWERDOWN_EFFECT_COLOR, Global::CARD_LABEL_FRAME_LESS_THAN_BASE_COLOR},
          {2, 3, 4, Global::CARD_PASSIVE_COLOR, Global::CARD_LABEL_FRAME_LESS_THAN_MAX_COLOR}}) {
        EXPECT_TRUE(Colors::Text(printed, now, most) == text) << now;
        EXPECT_TRUE(Colors::HealthFrame(printed, now, most) == frame) << now;
    }
}
}  // namespace quivel
