// How cards move between hand, deck, play, cemetery and other zones.
#include <gtest/gtest.h>

#include "battle/board.h"
#include "battle/flow/action_processor.h"
#include "battle/flow/battle_flow.h"
#include "battle/model/card/card_creator.h"
#include "battle/moves/card_movements.h"
#include "battle/moves/damage.h"
#include "battle/moves/drawing.h"
#include "battle/moves/summoning.h"
#include "battle/moves/turn_flow.h"
#include "battle/skill/run/skill_processor.h"

namespace battle {
namespace {
// The numbers are copied, so the result still shows the old order after the zone has changed.
// Tests take it before a shuffle or a payment and compare it afterwards.
std::vector<int> Indices(const CardZone& zone) {
    std::vector<int> all;
    for (auto& card : zone) all.push_back(card.Index);
    return all;
}
// Joins the names of the zones that hold the card, each with its trailing space. A card in two
// zones gives both names, such as "play hand ", so comparing with a single name also proves that
// the card has left the other zones listed here. A card in none of them gives an empty string.
std::string Where(const BattleCardBase& card) {
    auto& side = card.Self();
    std::string at;
    // The braced list compiles only if all pairs have the same type, so each zone must be of the
    // same class. The zones are passed by pointer, which avoids copying them.
    for (auto [name, zone] : {std::pair{"play ", &side.ClassAndInPlayCardList},
                              {"hand ", &side.HandCardList},
                              {"deck ", &side.DeckCardList},
                              {"cemetery ", &side.CemeteryList},
                              {"spent ", &side.NecromanceZoneList},
                              {"banished ", &side.BanishList},
                              {"ridden ", &side.GetOnList},
                              {"united ", &side.UniteList}})
        if (zone->Has(card)) at += name;
    return at;
}
// Runs one removal with a skill queue of its own and plays its effects to the end, so that callers
// check the final state. The effects are also returned, because an empty result shows that nothing
// happened.
Vfx Manage(BattleCardBase& card, CARD_MANAGEMENT how) {
    SkillProcessor queue(card.GetBattle());
    Vfx shown = CardManagement(card, queue, how);
    PlayToEnd(shown);
    return shown;
}

// Some abilities replace one kind of removal by another. For example, a card is banished instead of destroyed.
TEST(Zones, AbilitiesReplaceKindsOfRemoval) {
    using enum CARD_MANAGEMENT;
    using A = Ability;
    struct Case {
        CARD_MANAGEMENT request;
        std::vector<Ability> abilities;
        std::string place;
        bool isAlive = false;  // true: no skill has destroyed the card before the request
    };
    // Replacements can form a chain. RETURN with ReturnByBanish and BanishByDestroy turns into a
    // banishment, then into a destruction, and ends in the cemetery. If Indestructible blocks the
    // end of that chain, the card isn't kept in play: the return that was asked for takes place,
    // so the last row expects the hand.
    for (auto const& [request, abilities, place, isAlive] :
         std::vector<Case>{{DESTROY, {}, "cemetery "},
                           {DESTROY, {A::DestroyByBanish}, "banished "},
                           {DESTROY, {A::DestroyByBanish, A::Indestructible}, "play "},
                           {DESTROY, {A::DestroyByBanish, A::BanishByDestroy}, "cemetery "},
                           {DESTROY, {A::Indestructible}, "play "},
                           {BANISH, {}, "banished "},
                           {BANISH, {A::BanishByDestroy}, "cemetery "},
                           {RETURN, {}, "hand ", true},
                           {RETURN, {A::ReturnByBanish}, "banished ", true},
                           {RETURN, {A::ReturnByBanish, A::BanishByDestroy}, "cemetery ", true},
                           {RETURN, {A::ReturnByBanish, A::BanishByDestroy, A::Indestructible}, "hand ", true}}) {
        auto board = Board().Mine({Follower(2, 3)});
        auto& card = board.My(0);
        for (auto ability : abilities) Give(card, ability);
        // The rows for DESTROY and BANISH act on a card that a skill has already marked as
        // destroyed. The rows for RETURN act on an unmarked one.
        if (!isAlive) card.FlagCardAsDestroyedBySkill();
        Manage(card, request);
        EXPECT_EQ(Where(card), place) << int(request) << " with " << abilities.size() << " abilities";
        // This list goes by the request and not by the outcome. A return that ends in a banishment
        // or in the cemetery still counts as one returned card.
        EXPECT_EQ(board.Me().GameReturnedCards.Count(), request == RETURN);
        // A card that survives must lose the mark set above and leave no trace in the list of this
        // turn's destroyed cards. Otherwise, later steps would take it for a dead card.
        if (place == "play ") {
            EXPECT_FALSE(card.IsDestroyedBySkill);
            EXPECT_TRUE(board.Me().TurnDestroyCards.Empty());
        }
    }
}
TEST(Zones, IndestructibleCardsCanStillRunOut) {
    // The tribe can only be set after the amulet has been made. Calling the lambda at once does
    // this and still leaves the result const.
    auto const ritual = [] {
        auto card = Amulet();
        card.row.Tribe = {quivel::TribeType::WHITE_RITUAL};
        return card;
    }();
    // The function in before brings the card into its final state after it has become
    // indestructible and just before it is destroyed.
    struct Case {
        TestCard kind;
        std::function<void(BattleCardBase&)> before;
        bool dies;
    };
    // Indestructible doesn't help a card that has nothing left. A follower with 1 life that takes
    // 1 damage is at 0 and dies. A countdown of 0 dies while a countdown of 1 stays, and the
    // ritual amulet dies only once its count is 0.
    for (auto const& [kind, before, dies] :
         std::vector<Case>{{Follower(1, 1), [](auto& c) { DamageLife(c, 1); }, true},
                           {Follower(1, 1), [](auto& c) { c.DeathTypeInfo.MysteriesDestroy = true; }, true},
                           {Countdown(0), [](auto&) {}, true},
                           {Countdown(1), [](auto&) {}, false},
                           {ritual, [](auto&) {}, false},
                           {ritual, [](auto& c) { c.SkillApplyInformation.WhiteRitualCount = 0; }, true}}) {
        auto board = Board().Mine({kind});
        auto& card = board.My(0);
        // All rows get the ability, so a row that dies shows that the card's own state outweighs
        // it.
        Give(card, Ability::Indestructible);
        before(card);
        card.FlagCardAsDestroyedBySkill();
        Manage(card, CARD_MANAGEMENT::DESTROY);
        EXPECT_EQ(Where(card), dies ? "cemetery " : "play ");
    }
}
TEST(Zones, DestructionIsRemembered) {
    auto board = Board().Mine({Follower(2, 3)}).Foes({Follower(1, 1)});
    auto& card = board.Their(0);
    card.FlagCardAsDestroyedBySkill();
    Manage(card, CARD_MANAGEMENT::DESTROY);
    // The test board stands in turn 5. Cards that are drawn on it get 5 as their DrawTurn, too.
    EXPECT_EQ(card.DestroyedTurn, 5);
    EXPECT_TRUE(card.IsDestroySelfTurn);  // the turn of this device's player
    ASSERT_EQ(board.Foe().TurnDestroyCards.Count(), 1);
    EXPECT_TRUE(board.Foe().TurnDestroyCards[0].IsSelfTurn);
    // The addresses are compared because a destroyed card is listed itself. A returned card leaves
    // a copy in this list instead.
    EXPECT_EQ(&board.Foe().GameLeftCards[0], &card);
    EXPECT_EQ(Manage(card, CARD_MANAGEMENT::DESTROY).operator bool(), false);  // it's already destroyed
    EXPECT_EQ(board.Foe().CemeteryList.Count(), 1);
}

TEST(Zones, ReturnedCardsAreReset) {
    auto board =
        Board().Mine({Follower(2, 3, 4).Skill("(skill:guard)(timing:when_play)(target:character=me&target=self)")});
    auto& card = board.My(0);
    // From here on, the card is changed in many ways, so that each check after the return has
    // something to undo.
    card.IsEvolution = card.IsReanimate = card.IsSkillLost = true;
    card.Refold();
    // With the skills gone, the count of 1 after the return can only come from building them again
    // from the card's data.
    card.NormalSkills.Clear();
    // The modifiers take 3 off the cost of 4 and add 5 to the life of 3. The return must drop
    // both, which gives 4 and 3 again.
    card.AddCostModifier(board->Make<CostAddModifier>(-3));
    card.AddLifeModifier(board->Make<LifeAddModifier>(5));
    Give(card, Ability::Guard, &board->Make<GuardInfo>());
    // The opponent's turn is on when the card returns. This is why its DrawTurn becomes 6 and not
    // the current 5.
    board.Me().IsSelfTurn = false;
    board.Foe().IsSelfTurn = true;
    Manage(card, CARD_MANAGEMENT::RETURN);
    EXPECT_EQ(Where(card), "hand ");
    EXPECT_EQ(card.Cost(), 4);
    EXPECT_EQ(card.Life(), 3);
    EXPECT_EQ(card.Skills().Count(), 1);
    EXPECT_FALSE(card.IsEvolution || card.IsReanimate || card.IsSkillLost);
    EXPECT_FALSE(card.SkillApplyInformation.Has(Ability::Guard));
    EXPECT_EQ(card.DrawTurn, 6);  // counts as drawn in its owner's next turn
    ASSERT_EQ(board.Me().GameLeftCards.Count(), 1);
    // The list must hold a copy, as the card itself has just been reset and would no longer show
    // how it looked in play.
    EXPECT_NE(&board.Me().GameLeftCards[0], &card);
    EXPECT_TRUE(board.Me().GameLeftCards[0].IsEvolution);  // stored as it was when it left

    // With the returned card, these 8 make 9 cards, which is the most that a hand can hold.
    for (int i = 0; i < 8; ++i) board.Hand({Follower(1, 1)});
    // The follower has left play, so the amulet is now at position 0.
    board.Mine({Countdown(2)});
    auto& amulet = board.My(0);
    Manage(amulet, CARD_MANAGEMENT::RETURN);
    EXPECT_EQ(Where(amulet), "cemetery ");  // because the hand is full
    // A card that never reaches the hand doesn't count as drawn, so it keeps the value -1.
    EXPECT_EQ(amulet.DrawTurn, -1);
    EXPECT_EQ(amulet.Skills().Count(), 1);  // only one countdown
}

TEST(Zones, PlayHasRoomForFiveTokens) {
    // Four of the five places are taken. The first token gets the last one, and the second finds
    // none.
    auto board = Board().Mine({Follower(1, 1), Follower(1, 1), Follower(1, 1), Follower(1, 1)});
    auto& side = board.Me();
    int const id = TestCards::All().Add(Follower(1, 1));
    // Creating a card gives it the next number of its side but doesn't put it into play. That
    // takes a separate call, which can fail.
    auto &fits = *CreateNextIndexCard(side, id), &surplus = *CreateNextIndexCard(side, id);
    EXPECT_EQ(surplus.Index, fits.Index + 1);
    EXPECT_TRUE(TokenToField(fits, {.isReanimate = true}));
    EXPECT_FALSE(TokenToField(surplus));
    // Only the token that found room is counted. Because of isReanimate, it is in the list of
    // reanimated cards as well.
    EXPECT_EQ(side.GameSummonCards.Count(), 1);
    EXPECT_EQ(side.GameReanimatedCards.Count(), 1);
    // For the surplus token, TokenToField only returns false, but these two moves throw.
    EXPECT_THROW(HandCardToField(surplus), std::invalid_argument);
    EXPECT_THROW(DestroyedToField(surplus), std::invalid_argument);
    EXPECT_EQ(CreateNextIndexCard(side, 7), nullptr);  // an unknown card is refused and logged
    EXPECT_EQ(board.Context().log.size(), 1u);
}
TEST(Zones, SummonedTokensThatDoNotFitOnlyCount) {
    auto board = Board();
    auto& side = board.Me();
    int const id = TestCards::All().Add(Follower(1, 1));
    SummonInfo info;
    // The caller decides which cards fit. The first two go to the summoned cards and the third to
    // the overflow, although play is empty here and would have room for it.
    for (int i = 0; i < 3; ++i)
        (i < 2 ? info.SummonedCards.summonedCards : info.SummonedCards.overflowCards)
            .Add(*CreateNextIndexCard(side, id));
    SkillProcessor queue(*board);
    SummonCardManagement(side, info, queue, nullptr);
    EXPECT_EQ(side.SkillSummonedCards.Count(), 2);
    // Only this list includes the overflow card. It adds nothing to RallyCount and doesn't enter
    // play, so the other counts are 2.
    EXPECT_EQ(side.SummonedCards.Count(), 3);
    EXPECT_EQ(side.RallyCount, 2);
    EXPECT_EQ(side.InPlayCards().Count(), 2);
}

TEST(Zones, CardsJoinOthers) {
    auto board = Board()
                     .Mine({Follower(1, 1), Follower(2, 2), Amulet()})
                     .Hand({Follower(3, 3).Skill("(skill:fusion)(timing:when_fusion)(target:character=me&"
                                                 "target=hand_other_self&card_type=all&select_count=2)"),
                            Follower(1, 1), Spell()});
    auto& side = board.Me();
    // All references are taken before the first move, because positions shift as soon as a card
    // leaves play.
    auto &rider = board.My(0), &absorbed = board.My(1), &vehicle = board.My(2);
    SkillProcessor queue(*board);
    GetOnCardManagement(rider, vehicle, queue, nullptr);
    UniteCard(absorbed, queue, nullptr);
    EXPECT_EQ(Where(rider), "ridden ");
    EXPECT_EQ(Where(absorbed), "united ");
    // The vehicle remembers the very card that got on, not a copy of it.
    EXPECT_EQ(&vehicle.SkillApplyInformation.Memory().GetOnCards[0], &rider);
    // What gets off is a new card with the same id. The first of the two lists below holds the
    // cards that find room, and the second, the overflow, is empty.
    auto& off = *CreateNextIndexCard(side, rider.CardId());
    GetOffCardManagement(side, {.SummonedCards = {{&off}, {}}}, vehicle, queue, nullptr);
    EXPECT_TRUE(off.IsInplay());
    EXPECT_TRUE(side.GameSummonCards.Empty());  // getting off doesn't count as summoning
    EXPECT_EQ(&vehicle.GetOffCards[0], &off);

    auto &fusionCard = board.InHand(0), &ingredient = board.InHand(1);
    // It has no fusion skill, so it can serve as an ingredient but can't start a fusion itself.
    EXPECT_FALSE(ingredient.IsFusionable());
    ASSERT_TRUE(fusionCard.IsFusionable());
    FusionManagement(fusionCard, {&ingredient}, queue);
    // Of the 3 cards in the hand, only the ingredient leaves. It is then listed twice, for its
    // side and for the card that took it in.
    EXPECT_EQ(side.HandCardList.Count(), 2);
    EXPECT_TRUE(side.FusionIngredientList.Has(ingredient));
    EXPECT_TRUE(fusionCard.FusionIngredients().Has(ingredient));
    EXPECT_FALSE(fusionCard.IsFusionable());  // only one fusion per turn is allowed
}

TEST(Drawing, FullHandSendsDrawnCardsToTheCemetery) {
    auto board = Board().Deck(4);
    // This leaves one free place in the hand. Of the two cards drawn below, the first takes it and
    // the second goes to the cemetery.
    for (int i = 0; i < 8; ++i) board.Hand({Follower(1, 1)});
    auto& side = board.Me();
    board->IsRandomDraw = false;
    SkillProcessor queue(*board);
    auto const drawn = RandomCardDraw(side, 2, queue);
    ASSERT_EQ(drawn.Cards.Count(), 2);
    EXPECT_EQ(Where(drawn.Cards[0]), "hand ");
    EXPECT_EQ(Where(drawn.Cards[1]), "cemetery ");
    // Both cards count as drawn, even the one that never reached the hand. Only its DrawTurn tells
    // the difference.
    EXPECT_EQ(side.TurnDrawCards.Count(), 2);
    EXPECT_EQ(drawn.Cards[0].DrawTurn, 5);
    EXPECT_EQ(drawn.Cards[1].DrawTurn, -1);
    EXPECT_EQ(side.GameResonanceStartCount, 0);  // the deck goes from 4 to 2 cards

    // A draw of the mulligan takes a card from the deck, from 2 to 1, but isn't counted among the
    // cards drawn this turn.
    DrawCards(side, {&side.DeckCardList[0]}, queue, {.isMulligan = true});
    EXPECT_EQ(side.TurnDrawCards.Count(), 2);
    DrawCards(side, {&side.DeckCardList[0]}, queue);
    // The deck was even at 4 and at 2, odd at 1, and has now become even again. Staying even, as
    // in the first draw, doesn't count.
    EXPECT_EQ(side.GameResonanceStartCount, 1);  // the deck goes from 1 to 0 cards
}
TEST(Drawing, CardsOfTheDeckCanBeRevealed) {
    auto acting = [](std::string target) {
        return "(skill:powerup)(timing:when_play)(target:character=me&target=" + target + ")(option:add_offense=1)";
    };
    auto const spell = TestCards::All().Add(Spell(7).Skill(acting("inplay")));
    auto board = Board().Deck({Spell(1), Follower(1, 1)}).Mine({Follower(1, 1)});
    auto& side = board.Me();
    // The card is changed in place, so this reference stays valid and shows the new id, cost and
    // skills afterwards.
    auto& hidden = side.DeckCardList[0];
    EXPECT_TRUE(ReplaceParameterAndSkillOnDeck(hidden, spell));
    EXPECT_EQ(hidden.CardId(), spell);
    EXPECT_EQ(hidden.Cost(), 7);
    EXPECT_EQ(hidden.Skills().Count(), 2);  // the Spellboost counter that all spells have comes first
    EXPECT_EQ(hidden.Skills()[0].Declaration().Keyword, SkillKeyword::spell_charge);
    // A refused replacement must change nothing, so the id is checked once more below.
    EXPECT_FALSE(ReplaceParameterAndSkillOnDeck(hidden, 7));  // unknown cards are refused
    EXPECT_EQ(hidden.CardId(), spell);
}
TEST(Drawing, EmptyDeckLosesTheGame) {
    auto board = Board().Deck(2);
    SkillProcessor queue(*board);
    // A draw is all or nothing. If 3 cards are asked for and the deck has 2, none is drawn and
    // both stay in the deck.
    EXPECT_TRUE(RandomCardDraw(board.Me(), 3, queue).Cards.Empty());
    EXPECT_EQ(board.Me().DeckCardList.Count(), 2);
    EXPECT_TRUE(board.Me().IsShortageDeck && board.Me().IsShortageDeckLose);
}
TEST(Drawing, CardsAddedToADeckAreShuffledIn) {
    auto board = Board().Deck(6);
    auto& side = board.Me();
    // Fixed seeds make the shuffle repeatable. The last check needs this, since another shuffle
    // could happen to leave the new cards where they were.
    board->CreateXorShift(11, 12);
    for (int i = 0; i < 3; ++i)
        AddToDeck(side, *CreateNextIndexCard(side, TestCards::All().Add(Follower(1, 1))), {.isReported = false});
    // The deck had 6 cards, so the three new ones are at positions 6 to 8 until the shuffle.
    auto const before = Indices(side.DeckCardList);
    // A copy of the list is needed because the shuffle empties the original. It still refers to
    // the same cards and so shows their new numbers later.
    CardList const added(side.AddToDeckCardList);
    ASSERT_EQ(added.Count(), 3);

    IBattleContext silent;
    // The trial has its own twin of each card. It must run before the real shuffle, because its
    // twin is compared with the number that the original has now.
    BattleState trial(board.State(), silent);
    AddToDeckCardIndexChange(*trial->BattlePlayer);  // copies don't shuffle and draw no random numbers
    EXPECT_EQ(trial.Twin(added[0]).Index, added[0].Index);

    std::vector<int> moved;
    AddToDeckCardIndexChange(side);
    EXPECT_EQ(Indices(side.DeckCardList), before);  // the same numbers in the same order
    EXPECT_TRUE(side.AddToDeckCardList.Empty());
    // The deck still lists the same numbers by position, but the new cards no longer have the last
    // three of them. So the numbers have been dealt out anew among the cards.
    EXPECT_NE(std::vector<int>({added[0].Index, added[1].Index, added[2].Index}),
              std::vector<int>({before[6], before[7], before[8]}));
}

TEST(Zones, CountsAreReset) {
    auto board = Board().Mine({Follower(1, 1)}).Hand({Follower(1, 1), Spell()}).Deck(3);
    auto& side = board.Me();
    // Playing the spell fills the cemetery and the counts of plays, so that there is something to
    // clear.
    ActionProcessor(side).PlayCard(board.InHand(1));
    // Unlike the counts of plays, this one must outlast ClearBattleCount.
    AddCurrentEvolvePlayCount(side, 1);
    side.ClearBattleCount();
    EXPECT_TRUE(side.CemeteryList.Empty() && side.GamePlayCards.Empty() && side.TurnPlayCardCountInfo.Empty());
    EXPECT_EQ(side.GameUsedPpCount, 0);
    EXPECT_EQ(side.AllCards().Count(), 6);
    EXPECT_EQ(side.GetCurrentTurnEvolveCount(), 1);
    // This goes further than ClearBattleCount, which empties the cemetery but leaves cards in
    // other zones. Here, no card remains at all.
    side.Clear();
    EXPECT_TRUE(side.AllCards().Empty());
}

TEST(Cemetery, IsSpentOldestFirst) {
    auto board = Board().Mine({Follower(1, 1)});
    auto& side = board.Me();
    SkillProcessor queue(*board);
    // The cards are put straight into the zone, without being destroyed, so no other count
    // changes.
    for (int i = 0; i < 5; ++i) side.CemeteryList.Add(*CreateNextIndexCard(side, TestCards::All().Add(Follower(1, 1))));
    auto const all = Indices(side.CemeteryList);
    // If the cemetery is too small, nothing is paid. With 5 cards and a price of 6, the call fails
    // and all 5 are still there for the next one.
    EXPECT_FALSE(CemeteryConsumption(side, 6, board.My(0), queue));
    EXPECT_TRUE(CemeteryConsumption(side, 3, board.My(0), queue));
    // A price of -1 succeeds without taking a card, as the check of the spent cards shows.
    EXPECT_TRUE(CemeteryConsumption(side, -1, board.My(0), queue));
    EXPECT_EQ(Indices(side.NecromanceZoneList), std::vector(all.begin(), all.begin() + 3));
    // This matches the two calls that succeeded, while the count for the whole game matches the
    // three cards that were spent.
    EXPECT_EQ(side.TurnNecromanceCount, 2);
    EXPECT_EQ(side.GameNecromanceCount, 3);
    ClearDestroyedCardList(side, nullptr);
    // These are the 3 spent cards and the 2 that were left in the cemetery.
    EXPECT_EQ(side.BlackHole.Count(), 5);
    EXPECT_EQ(side.CemeteryList.Count(), 2);  // only the count remains, not the cards
    EXPECT_TRUE(side.CemeteryList[0].IsNull());
    GainCemetery(side, 4);
    EXPECT_TRUE(side.CemeteryList.Empty());
}

// Plays and attacks at random. Each card of a deck must stay in exactly one zone, and no zone may hold too many cards.
TEST(Zones, LoseNoCard) {
    std::vector<int> kinds;
    auto const kind = [&](const TestCard& card) { kinds.push_back(TestCards::All().Add(card)); };
    for (int i = 1; i <= 6; ++i) kind(Follower(i, i, i));
    for (auto* skill : {"banish", "return_card", "destroy"})
        kind(Follower(2, 2, 2).Skill("(skill:" + std::string(skill) +
                                     ")(timing:when_play)(target:character=op&target=inplay&card_type=unit&"
                                     "random_count=1)"));
    // This skill makes decks shrink during fights as well, and it can draw in the middle of a
    // removal.
    kind(Follower(2, 1, 2).Skill("(skill:draw)(timing:when_destroy)(target:character=me&target=deck&random_count=1)"));
    kind(Countdown(2, 2));
    kind(Spell(1));
    // The seed fixes the decks, the battle and the choice of moves, so a failure can be repeated
    // from the seed in its message.
    for (int seed = 1; seed <= 40; ++seed) {
        TestContext context;
        BattleState state(seed, TestCards::All(), context);
        auto& battle = *state;
        SubtractiveRandom choices(seed);
        // The list must not be empty, as the remainder would then divide by zero. The callers
        // below check this first.
        auto const one = [&](const CardList& cards) -> BattleCardBase& {
            return cards[choices.Step() % cards.Count()];
        };
        SideSetup deck;
        for (int i = 0; i < 40; ++i) deck.Deck.push_back(kinds[std::size_t(choices.Step()) % kinds.size()]);
        LoadDecks(battle, deck, deck);
        SetupInitialGameState(battle, seed % 2);
        PlayToEnd(StartOpening(battle));
        PlayToEnd(DealFirstHands(battle));
        PlayToEnd(StartBattle(battle));
        // The limit only keeps an endless battle from hanging the test. The check after the loop
        // reports such a battle as a failure.
        for (int move = 0; move < 1000 && !battle.IsBattleEnd(); ++move) {
            auto& side = battle.TurnPlayer();
            // These are copies of the zones. Keep removes cards from them, which must not touch
            // the real hand or the cards in play.
            CardList playable = side.HandCardList, attackers = side.ClassAndInPlayCardList, targets;
            playable.Keep([](const BattleCardBase& card) { return card.Movable(); });
            attackers.Keep([](const BattleCardBase& card) { return card.Attackable(); });
            // About one move in eight ends the turn. Otherwise, a card is played about half the
            // time if possible, and in the other cases a card attacks. A move may also do nothing
            // if there is no attacker or no target.
            if (choices.Step() % 8 == 0) {
                PlayToEnd(EndTurn(battle));
            } else if (!playable.Empty() && choices.Step() % 2) {
                PlayToEnd(ActionProcessor(side).PlayCard(one(playable)));
            } else if (!attackers.Empty()) {
                auto& attacker = one(attackers);
                // The list includes the opposing leader, so attacks can end the battle.
                targets = side.Opponent().ClassAndInPlayCardList;
                targets.Keep([&](const BattleCardBase& card) { return CanCardAttackTarget(attacker, card); });
                if (!targets.Empty()) PlayToEnd(ActionProcessor(side).Attack(attacker, one(targets)));
            }
            // Both sides are checked after each move, because a move can also change the zones of
            // the side that isn't acting.
            for (auto* each : {&side, &side.Opponent()}) {
                ASSERT_LE(each->HandCardList.Count(), 9);
                ASSERT_LE(each->InPlayCards().Count(), 5);
                auto all = each->AllCardsWithSkillIngredient();
                // The leader isn't part of the deck and would make the count 41.
                all.Keep([](const BattleCardBase& card) { return !card.IsClass(); });
                // A lost card gives less than 40, and a card listed twice gives more. The test
                // stops at the first wrong count, close to the move that caused it.
                ASSERT_EQ(all.Count(), 40) << "seed " << seed << ", move " << move;
            }
        }
        EXPECT_TRUE(battle.IsBattleEnd()) << seed;
    }
}

TEST(Cards, SpellNeedsSomebodyToAimAt) {
    auto const aimed = Spell().Skill(
        "(skill:damage)(timing:when_play)(target:character=op&target=inplay&card_type=unit&select_count=1)"
        "(option:damage=1)");
    // A spell without a target can be played on an empty board. The aimed one can't be until the
    // opponent has a follower to select.
    for (auto const& [spell, hasFoe, isPlayable] : {std::tuple{Spell(), false, true},
                                                    {aimed, false, false},
                                                    {aimed, true, true},
                                                    {aimed.Id(800624030), true, true}}) {
        auto board = Board().Hand({spell, Follower(1, 1)});
        if (hasFoe) board.Foes({Follower(1, 1)});
        auto& card = board.InHand(0);
        EXPECT_EQ(card.Movable(), isPlayable);
        if (!isPlayable) continue;
        // The target is passed only if there is one. The plain spell is played with an empty list.
        ActionProcessor(board.Me()).PlayCard(card, hasFoe ? CardList{&board.Their(0)} : CardList{});
        EXPECT_EQ(Where(card), "cemetery ");
    }
}
// A skill with is_individual is counted for each play of its card. The number of that play survives a return to the
// hand.
TEST(Cards, SkillsCountedOneByOneKeepTheNumberOfTheirLastPlay) {
    auto board = Board().Hand({Follower(1, 1).Skill("(skill:guard)(timing:when_play)(option:is_individual=true)")});
    auto& card = board.InHand(0);
    // Two different numbers show that the value is really kept and isn't just the one that a reset
    // would produce.
    for (int const number : {5, 9}) {
        card.NormalSkills[0].IndividualId = number;
        // The reset of a return is called directly, so the number isn't affected by anything else
        // that happens on the way to the hand.
        card.InitSkillApplyInformationOnWhenReturn();
        EXPECT_EQ(card.NormalSkills[0].IndividualId, number);
    }
}
// A card that has evolved into a chosen form turns back when it leaves play.
TEST(Cards, ChosenFormIsGivenUpOutsidePlay) {
    TestCards::All().Add(Follower(2, 2).Id(120'011'010).Skill("(skill:guard)(timing:when_play)"));
    auto chosen = Follower(5, 5).Id(910'000'010);
    // This link tells the chosen form which card it turns back into.
    chosen.row.BaseCardId = 120'011'010;
    TestCards::All().Add(chosen);
    for (auto how : {CARD_MANAGEMENT::RETURN, CARD_MANAGEMENT::DESTROY, CARD_MANAGEMENT::BANISH}) {
        // This id is neither the chosen form nor its base. It makes it visible below where the
        // card's final id comes from.
        auto board = Board().Mine({Follower(2, 2).Id(120'011'020)});
        auto& card = board.My(0);
        // No card has the id 5, so the change is refused and the card stays as it is for the next
        // call.
        EXPECT_FALSE(UpdateBuildInfoAndSkillCollection(card, 5));
        ASSERT_TRUE(UpdateBuildInfoAndSkillCollection(card, 910'000'010));
        EXPECT_TRUE(card.IsChoiceEvolutionCard());
        EXPECT_EQ(card.Life(), 5);
        if (how == CARD_MANAGEMENT::DESTROY) card.FlagCardAsDestroyedBySkill();
        Manage(card, how);
        // The card doesn't get back the id it began with, which ended in 020. It becomes the base
        // card that the chosen form names.
        EXPECT_EQ(card.CardId(), 120'011'010);
        // Neither the first card nor the chosen form has a skill, so this one shows that the
        // skills come from the base card as well.
        EXPECT_EQ(card.Skills().Count(), 1);
    }
}
}  // namespace
}  // namespace battle
