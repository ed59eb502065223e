// Animations of new, returned and drawn cards, the end of the deck, and the forecast of an attack.
#include <algorithm>
#include <limits>

#include "battle/memory/state_hash.h"
#include "battle/moves/damage.h"
#include "battle/view/recovery/recovery_manager.h"
#include "battle/view/table/field_camera.h"
#include "battle/view/tokens/prediction.h"
#include "battle/view/tokens/return_effects.h"
#include "battle/view/tokens/spread_effects.h"
#include "game/player/data_mgr.h"
#include "touched_battle.h"

namespace quivel {
using battle::Prediction, battle::ForecastIcon;
using engine::Vec3;

// The expected heights follow a parabola: a card lies at -5 minus 45 times the square of its share
// of the way from the middle to the end. Halfway that is 45 * 0.25 = 11.25, which gives -16.25,
// and at the end it gives -50. The x values are 175 apart.
TEST(Tokens, FanOutInAnArc) {
    auto const fan = battle::GetSortTransforms(5, true, 12);
    float const x[] = {-350, -175, 0, 175, 350}, y[] = {-50, -16.25f, -5, -16.25f, -50};
    for (std::size_t i = 0; i < 5; ++i) {
        EXPECT_NEAR(fan[i].sortPosition.x, x[i], 0.01f) << i;
        EXPECT_NEAR(fan[i].sortPosition.y, y[i], 0.01f) << i;
    }
    // The same count and the same last argument for both sides, so that only the side can make the
    // difference: the tilt changes its sign, and the hidden hand is turned by 180 degrees.
    auto const three = battle::GetSortTransforms(3, true, 12), hidden = battle::GetSortTransforms(3, false, 12);
    EXPECT_FLOAT_EQ(three[0].sortRotation.z, 4.5f);
    EXPECT_FLOAT_EQ(hidden[0].sortRotation.z, -4.5f);
    EXPECT_FLOAT_EQ(hidden[0].sortRotation.y, 180) << "the opponent's cards stay face down";
    // A single card has no gaps to spread over. It must still get an exact place, in the middle at
    // x = 0, but at the height of a row's end (-50) rather than of its middle (-5).
    EXPECT_EQ(battle::GetSortTransforms(1, true, 0)[0].sortPosition, Vec3(0, -50, -330));
    // Three samples hold the curve: still opaque at 3, only just paler at 4, and down to 0.3 at
    // 50, so that it never jumps at the start of the fade.
    EXPECT_FLOAT_EQ(battle::GetSparkAlpha(3), 1);
    EXPECT_NEAR(battle::GetSparkAlpha(4), 0.99f, 0.01f);
    EXPECT_FLOAT_EQ(battle::GetSparkAlpha(50), 0.3f);
    // Returned cards of one side are in the middle. If both sides return cards, each has a row, and all faces are seen.
    static constexpr float heightOfCard = 260;
    // With one side returning cards, its row may be off the middle by at most a third of a card,
    // about 87, whichever side it is.
    for (bool const isPlayer : {true, false})
        EXPECT_NEAR(battle::GetLineUpPosition(0, 1, isPlayer, false).y, 0, heightOfCard / 3) << isPlayer;
    // The first of two own cards is at -100 and the first of three opposing ones at +200. Both fit
    // a spacing of 200 centred on 0, with the opponent's row counted from the other end.
    auto const own = battle::GetLineUpPosition(0, 2, true, true), foe = battle::GetLineUpPosition(0, 3, false, true);
    EXPECT_GT(foe.y - own.y, heightOfCard);
    EXPECT_EQ(own.x, -100);
    EXPECT_EQ(foe.x, 200);
}

// Each step goes on in the same battle, because starting one takes longest.
static void NewAndReturnedCardsJoinHandAndDeck(TouchedBattle& game) {
    auto &side = game.Side(true), &foes = game.Side(false);
    // The points are filled up before each card, so that the cost of an earlier one can't stop the
    // next. The lambda returns without a rest after the play, which leaves the caller free to
    // choose a target first.
    auto const play = [&](int id) {
        side.Pp = side.PpTotal = 10;
        auto& card = game.Draw(id);
        game.Rest();
        game.PlayCard(card);
        return &card;
    };
    // The form alone isn't enough: a view can have the right form and still be switched off, so
    // its object must be active as well.
    auto const lies = [&](const BattleCardBase& card, bool isSeen) {
        auto const& view = game.Battle().CardView(card);
        EXPECT_EQ(view.GetForm(), isSeen ? battle::BattleCardView::Form::Hand : battle::BattleCardView::Form::Back)
            << card.CardId();
        EXPECT_TRUE(view.GameObject->ActiveInHierarchy()) << card.CardId();
    };
    // Two new cards are added to the hand.
    int const hand = side.HandCardList.Count();
    // The played card itself joins the hand and leaves it again. The two new ones therefore take
    // the indices hand and hand + 1, and the count grows by exactly 2.
    play(101814020);
    game.Rest();
    ASSERT_EQ(side.HandCardList.Count(), hand + 2);
    for (int i : {hand, hand + 1}) lies(side.HandCardList[i], true);
    EXPECT_FALSE(side.HandCardList[hand].IsOnDraw) << "the card must be playable";
    // Three are added to the deck.
    int const deck = side.DeckCardList.Count();
    play(101814040);
    game.Rest();
    EXPECT_EQ(side.DeckCardList.Count(), deck + 2) << "three were added and one was drawn";
    // A follower returns to the opponent's hand, face down.
    auto& foe = game.Summon(false);
    game.Rest();
    play(101414030);
    // The tap chooses the follower as the card's target, so it has to come before the rest.
    game.Tap(foe);
    game.Rest();
    // The check of the view below makes sense only for a card in the hand, so the step stops here
    // if the follower went elsewhere.
    ASSERT_TRUE(foes.HandCardList.Has(foe));
    lies(foe, false);
}
static void AForecastChangesNothing(TouchedBattle& game) {
    // The forecast shows only certain effects and changes nothing.
    auto &weak = game.Summon(false), &strong = game.Summon(true, 101811080);
    game.Rest();
    // The hash is taken before the first forecast and compared twice: after the calculation alone,
    // and after the forecast has been shown while aiming.
    auto const before = battle::StateHash::Of(game.Battle().GetBattle());
    auto const forecast = Prediction::OfAttack(game.Battle().State(), strong, weak);
    // Finds the mark by the card's address. A card without a mark gives -1 and 0, so a missing
    // mark fails the comparisons below instead of ending the test.
    auto const marked = [&](const BattleCardBase& card) {
        for (auto& mark : forecast.Marks)
            if (mark.Card.Get() == &card) return std::pair(int(mark.Icon), mark.Damage);
        return std::pair(-1, 0);
    };
    // The follower that would die is marked with its death and a damage of 0. The survivor is
    // marked with the damage it takes back, which is the other's attack.
    EXPECT_EQ(marked(weak), std::pair(int(ForecastIcon::Death), 0));
    EXPECT_EQ(marked(strong), std::pair(int(ForecastIcon::Damage), weak.Atk()));
    EXPECT_EQ(battle::StateHash::Of(game.Battle().GetBattle()), before);
    EXPECT_FALSE(Prediction::IsEnabled()) << "the game never switches forecasts on";
    // The flag is static and outlives this battle, so it is switched off again below. Otherwise
    // the steps that follow would run with forecasts.
    Prediction::_isFeatureEnabled = true;
    Prefs::SetBool(Prefs::SHOW_PREDICTION_ICONS, true);
    game.Aim(strong, weak);
    game.Battle().Prediction->TurnEnd();
    game.Battle().Prediction->Clear();
    EXPECT_EQ(battle::StateHash::Of(game.Battle().GetBattle()), before);
    // Lifts the finger that is still down from aiming, at a fixed point rather than at the target.
    game.Point(Event::Type::Up, {640, 700});
    Prediction::_isFeatureEnabled = false;
    game.Rest();
}
// Nothing is summoned here. The first place of the overflow list is projected onto the screen and
// taken as a share of its width: on 1280 pixels, x must lie between 0 and 960.
static void AFollowerWithoutRoomIsSeen(const TouchedBattle& game) {
    auto const& battle = game.Battle();
    for (bool const isPlayer : {true, false}) {
        auto const place = battle.SideView(isPlayer).InPlayView().GetPositionInOverflowList(0);
        float const x = battle.Scene.BattleCamera->WorldToScreenPoint(place).x / engine::ScreenSize().x;
        EXPECT_TRUE(x > 0 && x < 0.75f) << "the buttons at the right would hide it: " << x;
    }
}
static void ASurvivingLeadersFollowerIsSeenToArrive(TouchedBattle& game) {
    auto& foes = game.Side(false);
    // A leader who survives once gets a follower. It appears like all other new cards.
    game.Battle().VfxMgr->RegisterSequentialVfx(LifeZeroActivateZadeSkill(foes.Class()));
    // No frame has run since the effect was queued, so the follower is already part of the
    // battle's state while its picture has yet to arrive.
    ASSERT_EQ(foes.InPlayCards().Count(), 1);
    auto const& helper = game.Battle().CardView(foes.InPlayCards()[0]);
    EXPECT_TRUE(game.Until([&] { return helper.GetForm() == battle::BattleCardView::Form::InPlay; }, 20));
    EXPECT_FALSE(game.Battle().VfxMgr->IsEnd()) << "the arrival itself must be visible";
    game.Rest();
}
// Follows the card through its whole way: off the pile, larger, and back. It must be called before
// the effects have come to rest, because the size and place at the start are read from the card
// while it still lies on the pile.
static void TheLastCardIsSeenUntilItIsBack(TouchedBattle& game) {
    auto& battle = game.Battle();
    auto const& deck = *battle.Scene.CardHolder;
    auto const& last = *battle.GetCardParameterListInfo(true).HolderCards.back();
    auto const size = last.LossyScale().x;
    auto const home = last.Position();
    EXPECT_TRUE(game.Until([&] { return last.Parent() != &deck; }, 20));
    EXPECT_TRUE(game.Until([&] { return last.LossyScale().x > 1.3f * size; }, 2)) << "cards of the pile are tiny";
    float palest = 1;
    // The condition also gathers data: each check keeps the lowest alpha so far, so even a short
    // fade on the way is noticed after the card is back.
    EXPECT_TRUE(game.Until(
        [&] {
            palest = std::min(palest, last.GetComponent<engine::Picture>()->FinalAlpha());
            return last.Parent() == &deck && glm::distance(last.Position(), home) < 1;
        },
        20));
    EXPECT_GT(palest, 0.9f) << "piles at rest are hidden";
    EXPECT_NEAR(last.LossyScale().x, size, 0.01f);
}
static void AnEmptyDeckLosesUnlessACardSaysOtherwise(TouchedBattle& game) {
    // Without a card to draw, the player loses, unless a card's effect says otherwise.
    EXPECT_EQ(Prefs::GetValue(Prefs::LAST_BATTLE_DECK_ID), GameMgr::GetIns()->GetDataMgr().GetSelectDeckId());
    // The winning battle comes first, and a new one is started for the losing round. The side is
    // therefore fetched again in each round, because a reference from the first battle would be
    // stale.
    for (bool const wins : {true, false}) {
        auto& mine = game.Side(true);
        if (wins) {
            mine.Pp = mine.PpTotal = 10;
            auto& hostess = game.Draw(101611070);
            game.Rest();
            // No rest follows, because the next step has to see the last card leave the pile.
            game.LetGo(hostess, 2);
            TheLastCardIsSeenUntilItIsBack(game);
            game.Rest();
            // With four others in play, this card wins the battle. Here, only the effect of that is played.
            auto const& camera = game.Battle()._battleCamera->Camera->gameObject();
            // A copy of the place before the effect. The camera has to move more than 10 away from
            // it at some moment; where it is after the rest doesn't matter.
            Vec3 const still = camera.Position();
            game.Battle().PlayNow(game.Battle().VfxCreator(hostess).CreateSpecialEnd(*hostess.NormalSkills.begin()));
            EXPECT_TRUE(game.Until([&] { return glm::distance(camera.Position(), still) > 10; }, 5));
            game.Rest();
            // The deck's last card has another picture, also after a restart.
            auto& last = *game.Battle().GetCardParameterListInfo(true).HolderCards.back();
            // Reads the path anew with each call, so the same lambda serves before the change,
            // after it and after the restoration.
            auto const picture = [&] { return last.NeedComponent<engine::Picture>().mainTexture->path; };
            auto const golden = picture();
            battle::DeckPile::LookEmpty(last, true);
            EXPECT_NE(picture(), golden);
            game.Battle().VfxMgr->RegisterSequentialVfx(RestoreUI(game.Battle()));
            game.Rest();
            EXPECT_EQ(picture(), golden);
        }
        EXPECT_EQ(mine.IsShortageDeckWin(), wins);
        // The deck is emptied directly, without playing it down, so that the next draw finds no
        // card.
        mine.DeckCardList.Clear();
        EXPECT_EQ(game.Play("tap TurnEndButtonButton\npause 1"), "");
        if (!wins) {
            // The card disappears at the end of its flight. The reference then tests as false,
            // which ends the wait and keeps the distance from being measured on an object that is
            // gone.
            engine::Ref const last(*game.Battle().GetCardParameterListInfo(true).HolderCards.back());
            auto const& leader = *game.Battle().CardView(mine.Class()).GameObject;
            float nearest = std::numeric_limits<float>::max();
            EXPECT_TRUE(game.Until(
                [&] {
                    if (last) nearest = std::min(nearest, glm::distance(last->Position(), leader.Position()));
                    return !last;
                },
                30));
            EXPECT_LT(nearest, 100) << "the last card beats somebody else";
        }
        if (game.Play("see " + std::string(wins ? "Victory" : "Defeat")) != "")
            ADD_FAILURE() << "an empty deck wins: " << wins;
        EXPECT_EQ(game.Play("tap HomeBtn\nwait MyPage"), "");
        if (!wins) break;
        EXPECT_EQ(game.Play(IntoBattle() + "battle 9 2"), "");
    }
}

// The device is declared first because the game runs on its path, and so it is also destroyed
// last. The step with the empty deck must stay at the end: it finishes the shared battle and
// leaves it.
TEST(Tokens, JoinTheHandTheDeckAndTheTable) {
    FullDevice const device;
    TouchedBattle game(device.path);
    NewAndReturnedCardsJoinHandAndDeck(game);
    AForecastChangesNothing(game);
    AFollowerWithoutRoomIsSeen(game);
    ASurvivingLeadersFollowerIsSeenToArrive(game);
    AnEmptyDeckLosesUnlessACardSaysOtherwise(game);
}
}  // namespace quivel
