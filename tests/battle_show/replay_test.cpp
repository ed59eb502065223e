// How a replay applies its records to a battle.
#include <gtest/gtest.h>

#include "battle/board.h"
#include "battle/model/card/card_creator.h"
#include "battle/record/replay_sides.h"

namespace battle {
namespace {
// Notes a word when its effect is played, not when it is created, so an effect that is returned
// but never run leaves no trace.
struct Screen : IBattlePlayerView {
    std::vector<std::string> log;
    Vfx Say(std::string word) {
        return InstantVfx::Create([this, word] { log.push_back(word); });
    }
    Vfx AddCardToPlayQueue(const Card&, bool, bool) override { return Say("into the queue"); }
    // Empties the log as well, so each check sees only what its own call has shown.
    std::vector<std::string> Shown(const Vfx& vfx) {
        PlayToEnd(vfx);
        return std::exchange(log, {});
    }
};
using Log = std::vector<std::string>;
// Remembers whether the last transformation was asked to load its resources.
struct Record : IReplayBattle {
    Vfx SetupTransformCard(Card&, Card&, bool, bool loadsResources) override {
        hasLoadedForm = loadsResources;
        return {};
    }
    bool hasLoadedForm = false;
};

struct Replay : testing::Test {
    Board board =
        Board().Hand({Follower(1, 1), Spell(2), Follower(2, 2)}).Mine({Follower(3, 3)}).FoesHand({Spell()}).Deck(4);
    Record record;
    Screen screen;
    // Both sides keep working with the board, the record and the screen, which therefore have to
    // be declared before them.
    ReplayBattleSide me{board.Me(), record, screen}, foe{board.Foe(), record, screen};
    Replay() { board->IsReplayBattle = board->IsNewReplayBattle = true; }
};
}  // namespace

TEST_F(Replay, NothingHappensThatWasNotRecorded) {
    auto& side = board.Me();
    int const pp = side.PpTotal = 7, turn = side.Turn;
    PlayToEnd(foe.StartTurnControl());
    EXPECT_FALSE(side.IsSelfTurn);
    PlayToEnd(me.StartTurnControl());
    EXPECT_TRUE(side.IsSelfTurn);
    EXPECT_FALSE(board.Foe().IsSelfTurn);
    EXPECT_EQ(side.Turn, turn + 1);
    // A normal turn would add a play point and draw a card. Here the start only switches sides and
    // counts the turn.
    EXPECT_EQ(side.PpTotal, pp);
    EXPECT_EQ(side.HandCardList.Count(), 3);

    while (side.HandCardList.Count() < 8) side.HandCardList.Add(*CreateNextIndexCard(side, side.Find(1)->CardId()));
    // Collected before the draw, because the places in the deck shift once cards leave it. The
    // hand holds eight cards, so the first becomes the ninth and the second finds no room.
    CardList const drawn{&side.DeckCardList[0], &side.DeckCardList[1]};
    PlayToEnd(me.DrawCard(drawn, {}, false).main);
    EXPECT_TRUE(side.HandCardList.Has(drawn[0]));
    EXPECT_FALSE(drawn[0].IsOnDraw);
    EXPECT_TRUE(side.CemeteryList.Has(drawn[1]));  // a tenth card doesn't fit into the hand

    EXPECT_FALSE(board.My(0).Attackable());  // the record decides, not the rules
    PlayToEnd(me.Evolve(board.My(0), true, 0, {.Attackable = true}));
    EXPECT_TRUE(board.My(0).Attackable());
    EXPECT_EQ(board.My(0).Atk(), 5);
    EXPECT_EQ(side.CurrentEpCount, 1);
}

TEST_F(Replay, CardsArePlayedAsTheyWere) {
    auto& side = board.Me();
    // These references are taken up front, since each play moves the remaining cards to other
    // places in the hand.
    auto &follower = board.InHand(0), &spell = board.InHand(1), &costly = board.InHand(2);
    EXPECT_EQ(screen.Shown(me.PlayCard(follower, {.Cost = 1})), (Log{"into the queue"}));
    int const left = board.Me().Pp;
    EXPECT_EQ(screen.Shown(me.PlayCard(follower, {.Cost = 1})), Log());  // the card has already left the hand
    EXPECT_EQ(board.Me().Pp, left);
    EXPECT_TRUE(follower.IsInplay());
    PlayToEnd(me.PlayCard(spell, {.Cost = 2}));
    EXPECT_TRUE(side.CemeteryList.Has(spell));

    int const amulet = TestCards::All().Add(Amulet());
    PlayToEnd(me.PlayCard(costly, {.Cost = 3, .TransformCardId = amulet, .Type = TransformType::Crystallize}));
    auto& now = CardList(side.ClassAndInPlayCardList).Last();
    EXPECT_EQ(now.CardId(), amulet);
    // The form is a new card in play that still refers to the card from the hand.
    EXPECT_EQ(now.TransformInfo.OriginalCard.Get(), &costly);
    // The recorded costs 1 + 2 + 3 were paid; the repeated play of the follower added nothing.
    EXPECT_EQ(side.Pp, side.MAX_PP - 6);
    EXPECT_TRUE(side.HandCardList.Empty());

    EXPECT_FALSE(record.hasLoadedForm);  // the player's hand has already loaded the forms
    auto& hidden = board.Foe().HandCardList[0];
    // The opponent's form has not been loaded ahead, so this play has to ask for it.
    PlayToEnd(foe.PlayCard(hidden, {.TransformCardId = amulet, .Type = TransformType::Accelerate}));
    EXPECT_TRUE(record.hasLoadedForm);
}
}  // namespace battle
