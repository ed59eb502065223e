// Plays, attacks, evolutions and fusions: what they refuse, and how they handle invalid requests.
#include <gtest/gtest.h>

#include "battle/board.h"
#include "battle/flow/action_processor.h"
#include "battle/flow/battle_flow.h"
#include "battle/model/card/card_creator.h"
#include "battle/moves/card_actions.h"
#include "battle/moves/damage.h"
#include "battle/moves/turn_flow.h"
#include "battle/skill/run/skill_triggers.h"

namespace battle {
namespace {
TestCard Fusing() {
    return Follower(3, 3).Skill(
        "(skill:fusion)(timing:when_fusion)(target:character=me&target=hand_other_self&card_type=all&select_count=2)");
}

TEST(Actions, RefuseCardsThatAreNotThere) {
    auto board = Board()
                     .Mine({Follower(2, 2)})
                     .Foes({Follower(2, 2)})
                     .Hand({Fusing(), Follower(1, 1)})
                     .FoesHand({Follower(1, 1)})
                     .Deck(2);
    auto &me = board.Me(), &foe = board.Foe();
    auto &mine = board.My(0), &theirs = board.Their(0), &inHand = board.InHand(0);
    ActionProcessor actions(me);
    std::pair<const char*, std::function<Vfx()>> const moves[] = {
        {"plays from play", [&] { return actions.PlayCard(mine); }},
        {"plays from the deck", [&] { return actions.PlayCard(me.DeckCardList[0]); }},
        {"plays the other's card", [&] { return actions.PlayCard(foe.HandCardList[0]); }},
        {"attacks from the hand", [&] { return actions.Attack(inHand, theirs); }},
        {"attacks with a leader", [&] { return actions.Attack(me.Class(), theirs); }},
        {"attacks with the other's card", [&] { return actions.Attack(theirs, mine); }},
        {"attacks a hand", [&] { return actions.Attack(mine, foe.HandCardList[0]); }},
        {"evolves in the hand", [&] { return actions.Evolution(inHand); }},
        {"evolves a leader", [&] { return actions.Evolution(me.Class()); }},
        {"fuses in play", [&] { return actions.Fusion(mine, {&inHand}); }},
        {"fuses with what is in play", [&] { return actions.Fusion(inHand, {&mine}); }},
        {"fuses with the other's card", [&] { return actions.Fusion(inHand, {&foe.HandCardList[0]}); }},
    };
    auto const before = StateHash::Of(*board);
    for (auto const& [name, move] : moves) {
        // Cleared for each move, so that the size of 1 below means that this very refusal was
        // logged, exactly once. The empty Vfx and the equal hash show that it gave no effects and
        // changed nothing.
        board.Context().log.clear();
        EXPECT_FALSE(move()) << name;
        EXPECT_EQ(board.Context().log.size(), 1u) << name;
        EXPECT_EQ(StateHash::Of(*board), before) << name;
    }
}

// Registers cards whose plays and evolutions depend on selections or ids: targets, choices,
// fusion, burial rite, cheaper forms and evolving into another card. The id 77 in their options is
// also one of the ids that RandomMoves sends.
std::vector<int> CardsThatNeedSelections() {
    auto const select = [](const char* skill, const char* timing, const char* count) {
        return "(skill:" + std::string(skill) + ")(timing:" + timing +
               ")(target:character=both&target=inplay&card_type=all&select_count=" + count + ")(option:damage=1)";
    };
    std::vector<int> ids;
    for (auto const& card :
         {Follower(2, 2).Skill(select("damage", "when_play", "2")).EvolveSkill(select("banish", "when_evolve", "1")),
          Spell().Skill(select("destroy", "when_play", "1")), Countdown(1), Fusing(),
          Follower(1, 1, 9)
              .Skill("(skill:pp_fixeduse)(timing:when_play)(condition:character=me)(option:fixeduse=1)")
              .Skill("(skill:transform)(timing:when_accelerate)(condition:character=me)(option:card_id=77)"),
          Follower(1, 1)
              .Skill("(skill:choice)(timing:when_play)(target:character=me)(option:card_id=77:78)")
              .Skill("(skill:transform)(timing:when_choice_play)(target:character=me&target=chosen_cards)"),
          Follower(1, 1).EvolveSkill("(skill:evolve_to_other)(timing:when_evolve_before)(option:card_id=77)"),
          Follower(1, 3).Skill("(skill:damage)(timing:when_play)(target:character=op&target=inplay&card_type=unit&"
                               "select_count=1)(option:damage=1)(preprocess:burial_rite=1)")})
        ids.push_back(TestCards::All().Add(card));
    return ids;
}
// Makes random moves with selections and ids that are often invalid.
struct RandomMoves {
    Board board;
    // A reference, so the vector passed in must outlive this object. It must not be empty, as Put
    // and Move read from it.
    const std::vector<int>& kinds;
    SubtractiveRandom chance;

    // The seed goes to both the board and the choice of moves, so that the seed and move number in
    // a failure message are enough to find the case again.
    RandomMoves(int seed, const std::vector<int>& cards) : board(seed), kinds(cards), chance(seed) {
        for (auto* side : {&board.Me(), &board.Foe()}) {
            Put(*side, side->DeckCardList, 12);
            Put(*side, side->HandCardList, 6);
            Put(*side, side->ClassAndInPlayCardList, 2);
        }
    }
    // Gives 0 for a count of 0, which avoids a division by zero but isn't a valid index then: One
    // needs a list with at least one card.
    int Below(int count) { return count ? chance.Step() % count : 0; }
    void Put(BattlePlayerBase& side, CardZone& zone, int count) {
        for (; count > 0; --count) zone.Add(*CreateNextIndexCard(side, kinds[std::size_t(Below(int(kinds.size())))]));
    }
    BattleCardBase& One(const CardList& cards) { return cards[Below(cards.Count())]; }
    void Move() {
        int const ids[] = {-1, 0, 5, 77, 910'000'000, 2147483647, -2147483648, kinds[0]};
        auto& side = board->TurnPlayer();
        CardList all = side.AllCardsWithSkillIngredient();
        all.AddAll(side.Opponent().AllCardsWithSkillIngredient());
        // The dummy instance joins the pool so that it gets selected too, and so that the pool is
        // never empty, which One needs.
        all.Add(board->GetDummyInstance());
        // Below(4) is nonzero about three times out of four, and then the card comes from the
        // likely zone, so that many moves get past the first checks. Otherwise, or if that zone is
        // empty, it can be any card of both sides.
        auto const pick = [&](const CardZone& likely) -> BattleCardBase& {
            return Below(4) && !likely.Empty() ? One(likely) : One(all);
        };
        CardList selected;
        std::vector<int> chosen;
        for (int i = Below(5); i > 0; --i) selected.Add(pick(side.Opponent().ClassAndInPlayCardList));
        for (int i = Below(4); i > 0; --i) chosen.push_back(ids[Below(int(std::size(ids)))]);
        ActionProcessor actions(side);
        switch (Below(6)) {
            case 0:
                PlayToEnd(actions.Attack(pick(side.ClassAndInPlayCardList), One(all)));
                break;
            case 1:
                PlayToEnd(actions.Evolution(pick(side.ClassAndInPlayCardList), selected, chosen));
                break;
            case 2:
                PlayToEnd(actions.Fusion(pick(side.HandCardList), side.HandCardList));
                break;
            case 3:
                PlayToEnd(EndTurn(*board));
                break;
            default:
                PlayToEnd(actions.PlayCard(pick(side.HandCardList), selected, chosen));
        }
    }
};
// Invalid selections and ids, as from a faulty opponent's client or a faulty card table. The battle must go on, and
// each card must be in exactly one zone.
TEST(Actions, SurviveAnySelection) {
    auto const kinds = CardsThatNeedSelections();
    for (int seed = 1; seed <= 60; ++seed) {
        RandomMoves moves(seed, kinds);
        auto const& board = moves.board;
        for (int move = 0; move < 40 && !board->IsBattleEnd(); ++move) {
            moves.Move();
            for (auto* side : {&board.Me(), &board.Foe()}) {
                auto const cards = side->AllCardsWithSkillIngredient();
                // Indexes are compared within one side. A card that was put into a new zone
                // without leaving its old one would be counted twice here.
                for (auto& card : cards)
                    ASSERT_TRUE(card.IsNull() || cards.CountOf([&](auto& c) { return c.Index == card.Index; }) == 1)
                        << "seed " << seed << ", move " << move << ": " << GetName(card);
            }
        }
    }
}

// An endless chain that is cut off by its limit may create one or two cards per step. A battle needs room for hundreds
// of them.
TEST(Actions, ManyEndlessChainsFitIntoMemory) {
    Board board;
    int const kind = TestCards::All().Add(
        Follower(1, 1).Skill("(skill:guard)(timing:when_play)").Skill("(skill:draw)(timing:when_destroy)"));
    // BeginMove starts a new chain. Step then allows one step after another until the limit is
    // reached, when it gives false and ends the loop. Each step creates one card.
    for (int chain = 0; chain < 100; ++chain)
        for (board->BeginMove(); board->Step();) ASSERT_TRUE(CreateNextIndexCard(board.Me(), kind));
    // If 100 full chains take less than a quarter of the arena, about 400 of them fit. The log has
    // one line for each chain that was cut off.
    EXPECT_LT(Arena::Of(&*board).used, Arena::Span / 4);
    EXPECT_EQ(board.Context().log.size(), 100u);
}

// ---- costs
std::string Price(int pp, const char* condition = "character=me") {
    // Writes a skill that offers the card at a fixed price of pp instead of its own cost. The
    // condition decides whether the price can be paid, not whether it is listed, as the row with
    // pp_count>=9 below shows.
    return "(skill:pp_fixeduse)(timing:when_play)(condition:" + std::string(condition) +
           ")(option:fixeduse=" + std::to_string(pp) + ")";
}
TEST(Actions, ACardIsPlayedAtTheBestAffordableCost) {
    struct Case {
        int cost;
        std::vector<std::string> prices;
        int pp;
        std::vector<int> shown;
        int paid;  // -1: can't be played
        // Set if the fixed price is above the card's own cost, as 7 is above 5. In the rows where
        // a card that costs 6 is played for 2 or 4, it stays -1.
        int paidFixed = -1;
    };
    auto const enhance = Price(7, "character=me&pp_count>=7");
    // If several fixed prices can be paid, the last one on the card wins, be it higher or lower:
    // with 5 points, prices 2 and 4 give 4, while 4 and 2 give 2. With 3 points, 4 is out of
    // reach, so 2 is paid. A card without a payable fixed price falls back on its own cost, such
    // as 5 with 6 points.
    for (auto const& [cost, prices, pp, shown, paid, paidFixed] : std::vector<Case>{
             {5, {enhance}, 3, {5, 7}, -1},
             {5, {enhance}, 6, {5, 7}, 5},
             {5, {enhance}, 7, {7, 5}, 7, 7},
             {5, {Price(7, "character=me&pp_count>=9")}, 7, {7, 5}, 5},
             {6, {Price(2), Price(4)}, 5, {4, 2, 6}, 4},
             {6, {Price(2), Price(4)}, 3, {2, 4, 6}, 2},
             {6, {Price(4), Price(2)}, 5, {2, 4, 6}, 2},
             {6, {Price(2), Price(4)}, 1, {2, 4, 6}, -1},
         }) {
        auto card = Follower(1, 1, cost);
        for (auto const& price : prices) card = card.Skill(price);
        auto board = Board().Hand({card});
        auto& side = board.Me();
        auto& played = board.InHand(0);
        side.Pp = pp;
        EXPECT_EQ(played.UseCostList(), shown) << pp;
        ASSERT_EQ(played.Movable(), paid != -1) << pp;
        if (paid == -1) continue;
        ActionProcessor(side).PlayCard(played);
        EXPECT_EQ(side.Pp, pp - paid);
        EXPECT_EQ(played.PlayedCost, paid);
        EXPECT_EQ(played.GetPaidFixedCost(), paidFixed);
        EXPECT_EQ(side.RallyCount, 1);
    }
}
TEST(Actions, ACheaperFormIsPlayedIfTheCardIsTooExpensive) {
    int const form = TestCards::All().Add(
        Spell(2).Skill("(skill:none)(timing:when_play)(preprocess:turn_start_skill=(me&me_turn_start_count=1))"));
    // Costs 7 and can be played as the form for 2 points while its owner has fewer than 7. The
    // price skill gives the cost of the form, the transform skill its card id.
    auto const card = Follower(5, 5, 7)
                          .Skill(Price(2, "character=me&pp_count<7"))
                          .Skill("(skill:transform)(timing:when_accelerate)(condition:character=me)(option:card_id=" +
                                 std::to_string(form) + ")");
    struct Case {
        int pp, others;  // others: number of cards in play
        bool isPlayable, isForm;
        int cost = 7;
    };
    // The form is used only if the card can't be paid at its current cost. At cost 6, 5 points
    // give the form but 6 points the follower, though pp_count<7 still holds. At cost 1, 3 points
    // pay 1 and not 2. Five others fill the area in play, which stops the follower but not the
    // form, a spell: 6 points with 5 others work, 7 with 5 don't.
    for (auto const& [pp, others, isPlayable, isForm, cost] : std::vector<Case>{
             {1, 0, false, false},
             {2, 0, true, true},
             {6, 5, true, true},
             {7, 0, true, false},
             {7, 5, false, false},
             {5, 0, true, true, 6},
             {6, 0, true, false, 6},
             {3, 0, true, false, 1},
         }) {
        auto board = Board().Hand({card, card});
        board.InHand(0).AddCostModifier(board->Make<CostAddModifier>(cost - 7));
        for (int i = 0; i < others; ++i) board.Mine({Follower(1, 1)});
        auto& side = board.Me();
        auto& original = board.InHand(0);
        side.Pp = pp;
        auto const state = StateHash::Of(*board);
        for (int const asked : {1, 0, 1}) board.InHand(asked).Movable();
        EXPECT_EQ(StateHash::Of(*board), state);  // asking must not change the battle
        side.HandCardList.Remove(board.InHand(1));
        EXPECT_EQ(original.IsMutationPlayPp(pp), isForm);
        ASSERT_EQ(original.Movable(), isPlayable) << pp << " points, " << others << " others";
        if (!isPlayable) continue;
        ActionProcessor(side).PlayCard(original);
        EXPECT_TRUE(side.HandCardList.Empty());
        EXPECT_EQ(original.IsInplay(), !isForm);
        EXPECT_EQ(side.Pp, pp - (isForm ? 2 : cost));
        if (!isForm) continue;
        // The form has taken over the index of the original, so a search by index finds the form
        // where the original would have been. The original itself never came into play but is
        // listed as accelerated.
        auto const& played = side.CemeteryList[0];
        EXPECT_EQ(played.CardId(), form);
        EXPECT_EQ(played.Index, original.Index);
        auto const accelerated =
            GetSpecificTurnAcceleratedCardList(side.Class(), {TurnPlayerInfo::Player::Me, false, 0});
        EXPECT_TRUE(accelerated.Has(original));
    }
}

TEST(Actions, ACheaperFormIsShownWhenItIsPlayed) {
    struct Screen : IBattleContext, ICardVfxCreator {
        using IBattleContext::VfxCreator;
        ICardVfxCreator& VfxCreator(const BattleCardBase&) override { return *this; }
        Vfx CreateTransform(const Card&, const Card&, bool isMutation) override {
            // Sets the flag when the effect is played, not when it is created. The checks below
            // can thus tell that PlayCard has merely returned the effect and that PlayToEnd has
            // run it.
            return InstantVfx::Create([this, isMutation] { isSeen = isMutation; });
        }
        bool isSeen = false;
    } screen;
    auto const form = std::to_string(TestCards::All().Add(Spell()));
    auto board = Board().Hand({Follower(1, 1, 20).Skill(Price(2)).Skill(
        "(skill:transform)(timing:when_accelerate)(condition:character=me)(option:card_id=" + form + ")")});
    board->context = &screen;
    Vfx const play = ActionProcessor(board.Me()).PlayCard(board.InHand(0));
    EXPECT_FALSE(screen.isSeen);
    PlayToEnd(play);
    EXPECT_TRUE(screen.isSeen);
}

TEST(Cards, CanBePlayedOnlyWhenTheScreenAllowsIt) {
    struct Screen : IBattleContext {
        bool isAdmin = false;
        // Recording passes whatever else is set. Otherwise the selection must be skipped and the
        // card must not be on draw, so the results below show which arguments of Movable arrive
        // here.
        bool CheckMovable(const BattleCardBase&, bool isOnDraw, bool isSkipSelecting, bool isRecording) const override {
            return isRecording || (isSkipSelecting && !isOnDraw);
        }
        bool IsAdminWatch() const override { return isAdmin; }
    } screen;
    auto board = Board().Hand({Follower(1, 1)}).FoesHand({Follower(1, 1)});
    board->context = &screen;
    auto& card = board.InHand(0);
    card.IsOnDraw = true;
    EXPECT_FALSE(card.Movable());
    // The card's IsOnDraw is still true, but with false as the first argument it doesn't count.
    // With true, as in the next check, it does.
    EXPECT_TRUE(card.Movable(false, true));
    EXPECT_FALSE(card.Movable(true, true));
    EXPECT_TRUE(card.Movable(true, true, MutationSkillType::NONE, true));
    EXPECT_FALSE(card.GetIsMovableOnView());

    auto const lesson = screen.events.card.OnCheckCanPlay.Follow([](BattleCardBase&) { return false; });
    EXPECT_TRUE(card.Movable(false, true));  // the rules would allow it, but the lesson forbids it
    EXPECT_FALSE(card.AreCanPlayConditionsFulfilled());

    auto& other = board.Foe().HandCardList[0];
    board.Me().IsSelfTurn = false;
    board.Foe().IsSelfTurn = other.IsOnDraw = true;
    EXPECT_TRUE(other.Movable(true, true, MutationSkillType::NONE, true));
    screen.isAdmin = true;
    EXPECT_FALSE(other.Movable(true, true, MutationSkillType::NONE, true));
    board->context = &board.Context();
}
// Online, the opponent's client tells for which skills its player has chosen targets. Numbers without a skill are left
// out.
TEST(Actions, TheMessageNamesTheSkillsWithChosenTargets) {
    struct Peer : TestContext {
        std::vector<int> named, registered;
        std::vector<int> SelectSkillIndexList(const BattleCardBase&) const override { return named; }
        void AddRegisterSelectTypeSkillIndexList(int index) override { registered.push_back(index); }
    } peer;
    auto const choosing = [](const char* whom) {
        return "(skill:damage)(timing:when_play)(target:character=" + std::string(whom) +
               "&target=inplay&card_type=unit&select_count=1)(option:damage=1)";
    };
    auto board =
        Board()
            .Hand({Follower(1, 1).Skill("(skill:guard)(timing:when_play)").Skill(choosing("op")).Skill(choosing("me"))})
            .Foes({Follower(1, 1)});
    auto& card = board.InHand(0);
    board->context = &peer;
    board->IsNetworkBattle = true;
    auto const skills = [&](bool isRegister = false) { return GetSelectTypeSkill(card, {.isRegister = isRegister}); };
    EXPECT_EQ(skills(true), (std::vector{&card.Skills()[1], &card.Skills()[2]}));
    EXPECT_EQ(peer.registered, std::vector{1}) << "the other skill has no target";
    // 0 is named twice but returned once. 7 and -1 match none of the three skills and are dropped,
    // with two lines in the log. Skill 0 has no target to choose, so a named number is followed
    // without regard to the kind of its skill.
    peer.named = {0, 7, 0, -1};
    EXPECT_EQ(skills(), std::vector{&card.Skills()[0]});
    EXPECT_EQ(peer.log.size(), 2u);
    board->context = &board.Context();
}
// Each skill may ask for a glow while its condition is true. The most important one is shown. Replays don't record
// glows that would reveal the deck.
TEST(Cards, GlowForTheirMostImportantTrueSkill) {
    using enum quivel::HandCardFrameEffectType;
    struct Asked {
        quivel::HandCardFrameEffectType frame;
        const char* condition;
        // Makes the skill a fixed price instead of a guard, which changes the rank of its glow:
        // yellow loses to light blue if it comes from a guard, but wins if it comes from a price.
        bool isPrice = false;
    };
    auto const deck = "character=me&target=deck&card_type=all", never = "character=me&{me.hand.count}>9",
               always = "character=me";
    struct Case {
        std::vector<Asked> skills;
        quivel::HandCardFrameEffectType seen, watched;  // watched: as recorded for replays
    };
    for (auto const& [skills, seen, watched] : std::vector<Case>{
             {{}, NONE, NONE},
             {{{YELLOW, always}, {SELECTABLE, always}, {YELLOW, always}}, SELECTABLE, SELECTABLE},
             {{{YELLOW, always}, {SELECTABLE, never}}, YELLOW, YELLOW},
             {{{LIGHT_BLUE, always}, {YELLOW, always}}, LIGHT_BLUE, LIGHT_BLUE},
             {{{LIGHT_BLUE, always}, {YELLOW, always, true}}, YELLOW, YELLOW},
             {{{YELLOW, deck}}, YELLOW, NONE},
             {{{YELLOW, "character=me&{me.deck.unit.count}>0"}}, YELLOW, NONE},
             {{{YELLOW, "character=me&{me.deck.count}>0"}}, YELLOW, YELLOW},  // the size of the deck isn't secret
         }) {
        auto card = Follower(1, 1);
        for (auto const& skill : skills)
            card = card.Skill("(skill:" + std::string(skill.isPrice ? "pp_fixeduse" : "guard") +
                              ")(timing:when_play)(condition:" + skill.condition + ")(option:fixeduse=1)");
        auto board = Board().Hand({card}).Deck(1);
        // Sized before the loop because each skill keeps a pointer to its element. Growing the
        // vector later could move the elements and leave those pointers dangling.
        std::vector<SkillPresentation> shown(skills.size());
        for (std::size_t i = 0; i < skills.size(); ++i) {
            shown[i].handCardFrameEffectType = skills[i].frame;
            board.InHand(0).Skills()[int(i)].BuildInfo->Presentation = &shown[i];
        }
        EXPECT_EQ(board.InHand(0).GetHandCardFrameEffectType(), seen);
        EXPECT_EQ(board.InHand(0).GetHandCardFrameEffectType(true), watched);
    }
}

// ---- attacks and evolutions
TEST(Actions, AnAttackCountsEvenIfItsTargetIsGone) {
    auto board = Board()
                     .Mine({Follower(3, 3).Skill("(skill:damage)(timing:when_attack)(target:character=op&target=inplay&"
                                                 "card_type=unit&random_count=1)(option:damage=5)")})
                     .Foes({Follower(2, 2)});
    auto& attacker = board.My(0);
    Give(attacker, Ability::Sneak);
    std::vector<bool> took;
    board.Context().events.action.OnAfterAttack.On([&](BattleCardBase&, BattleCardBase&, bool tookPlace) {
        took.push_back(tookPlace);
        return Vfx();
    });
    // The skill deals 5 to the lone foe with 2 life before the blow, so the target is gone. The
    // listener is still called, with false, and the attacker takes no damage. The attack is used
    // up all the same, and Sneak ends with it.
    ActionProcessor(board.Me()).Attack(attacker, board.Their(0));
    EXPECT_EQ(took, std::vector{false});
    EXPECT_TRUE(board.Foe().InPlayCards().Empty());
    EXPECT_EQ(attacker.Life(), 3);
    EXPECT_EQ(attacker.AttackableCount, 0);
    EXPECT_FALSE(attacker.SkillApplyInformation.Has(Ability::Sneak));
}
// An effect that lasts "until it attacks" ends before the attack reads any values.
TEST(Actions, EffectsUntilAnAttackEndBeforeIt) {
    // The follower attacks with 2, or with 7 while the effect lasts. Its skill for the attack asks
    // for more than 2, so the foe's leader loses life if the effect ends too late.
    auto board = Board()
                     .Mine({Follower(2, 9)
                                .Skill("(skill:powerup)(timing:when_pp_healing)(target:me.inplay_self)"
                                       "(option:add_offense=5)(preprocess:unit_attack_stop=me)")
                                .Skill("(skill:damage)(timing:when_attack)(condition:{self.offense}>2)"
                                       "(target:op.inplay.class)(option:damage=1)")})
                     .Foes({Follower(1, 9)});
    SkillProcessor queue(*board);
    StartSkillWhenPpHealing(board.Me(), queue);
    PlayToEnd(queue.Process(board.Me()));
    ASSERT_EQ(board.My(0).Atk(), 7);
    PlayToEnd(ActionProcessor(board.Me()).Attack(board.My(0), board.Their(0)));
    // 9 - 2 = 7, so the effect was gone before the blow; with it, 9 - 7 = 2 would be left. The
    // leader keeps all 20 because the condition saw an attack of 2 as well.
    EXPECT_EQ(board.Their(0).Life(), 7);
    EXPECT_EQ(board.Foe().Class().Life(), 20);
}
TEST(Actions, DrainHealsByTheWholeDamage) {
    auto board = Board().Mine({Follower(5, 1)}).Foes({Follower(1, 1)});
    auto& side = board.Me();
    Give(board.My(0), Ability::Drain);
    DamageLife(side.Class(), 10);
    ActionProcessor(side).Attack(board.My(0), board.Their(0));
    // 20 - 10 + 5 = 15: the full 5 are healed, though the target had just 1 life to lose. The
    // attacker dies in the same attack, which doesn't stop the healing.
    EXPECT_EQ(side.Class().Life(), 15);
    EXPECT_EQ(side.CemeteryList.Count() + board.Foe().CemeteryList.Count(), 2);
}
TEST(Actions, EvolvingCostsAPointAndLetsAFreshFollowerAttackFollowers) {
    auto board = Board().Hand({Follower(1, 1)}).Mine({Follower(2, 2)}).Foes({Follower(1, 1)});
    auto& side = board.Me();
    auto& card = board.InHand(0);
    ActionProcessor(side).PlayCard(card);
    EXPECT_FALSE(card.Attackable());
    ActionProcessor(side).Evolution(card);
    EXPECT_EQ(card.Atk(), 3);
    EXPECT_EQ(side.CurrentEpCount, 1);
    EXPECT_EQ(side.UsedEpCount, 1);
    EXPECT_TRUE(CanCardAttackTarget(card, board.Their(0)));
    EXPECT_FALSE(CanCardAttackTarget(card, board.Foe().Class()));
    ActionProcessor(side).Evolution(board.My(0));  // only one evolution per turn is allowed
    EXPECT_FALSE(board.My(0).IsEvolution);
}

// ---- turns
TEST(Turns, BringPointsCardsAndEvolution) {
    auto board = Board().Deck(30);
    auto &me = board.Me(), &foe = board.Foe();
    SetupInitialGameState(*board, {.EvolCount = 2, .EvolWaitTurnCount = 5}, {.EvolCount = 3, .EvolWaitTurnCount = 4},
                          true, true, 0);
    // StartBattle begins the first turn itself, so the turn that the board already has must be
    // taken back before.
    me.IsSelfTurn = false;
    PlayToEnd(StartBattle(*board));
    for (int turn = 1; turn <= 12; ++turn)
        for (auto* side : {&me, &foe}) {
            bool const isFirst = side == &me;
            ASSERT_TRUE(side->IsSelfTurn && !side->Opponent().IsSelfTurn);
            EXPECT_EQ(side->Turn, turn);
            EXPECT_EQ(side->Pp, std::min(turn, 10));
            // The second player has one card more from its first turn on, when its deck is down to
            // 28 and the other one to 29. At nine cards the hand is full, yet the deck goes on
            // shrinking by one per turn, so these draws don't reach the hand.
            EXPECT_EQ(side->HandCardList.Count(), std::min(turn + !isFirst, 9));
            EXPECT_EQ(side->DeckCardList.Count(), 30 - turn - !isFirst);
            EXPECT_EQ(side->IsEvolve(), turn >= (isFirst ? 5 : 4));
            PlayToEnd(EndTurn(*board));
        }
    // The foe has just ended its turn 12, so turn 13 of this side is running. The extra turn makes
    // it 14 while the foe stays at 12. IsExtraTurn is false again once that turn has begun.
    me.extraTurnCount = 1;
    PlayToEnd(EndTurn(*board));
    EXPECT_EQ(me.Turn, 14);
    EXPECT_EQ(foe.Turn, 12);
    EXPECT_FALSE(me.IsExtraTurn());
}
TEST(Turns, RotationBonusesGiveTheLeaderAbilities) {
    auto board = Board().Mine({Follower(1, 1)});
    SetupInitialGameState(*board, true, true, 20, 20,
                          {{.AbilityId = "7",
                            .AttachAbilities = {"(skill:powerup)(timing:when_pp_healing)(condition:character=me)"
                                                "(target:me.inplay.unit)(option:add_offense=1)"
                                                "(preprocess:remove_after_action=(count=2))",
                                                ""}}});
    auto const& bonus = board.Me().BonusConditionList[0];
    std::string seen;
    for (int i = 0; i < 3; ++i) {
        SkillProcessor queue(*board);
        StartSkillWhenPpHealing(board.Me(), queue);
        PlayToEnd(queue.Process(board.Me()));
        seen += std::to_string(board.My(0).Atk()) + "/" + std::to_string(bonus.RemainingSkillCount) + " ";
    }
    // The skill works twice, as its count=2 says: the attack goes from 1 to 2 and 3, and the third
    // run adds nothing. RemainingSkillCount reads 2 after the first run and 1 after the second,
    // and stays there.
    EXPECT_EQ(seen, "2/2 3/1 3/1 ");
}
TEST(Turns, TheMulliganUsesCardsDrawnBefore) {
    auto board = Board().Deck(8);
    FirstHands hands;
    DealFirstHands(*board, &hands);
    EXPECT_EQ(board->stableRandomCount, 12);  // six per side, however many cards are replaced
    auto& side = board.Me();
    auto& hand = hands.Of(true);
    auto& kept = side.HandCardList[1];
    // Both lists are copied before the exchange, as it changes the hand and the checks need the
    // cards as they were. The given cards are named as 2, then 0, so that the order of giving
    // differs from the order in the hand.
    CardList const given{&side.HandCardList[2], &side.HandCardList[0]}, stock = hand.Stock;
    auto const taken = ExchangeFirstHand(side, hand, given);
    EXPECT_EQ(taken.Count(), 2);
    // New cards fill the gaps in the order of giving: the card at 2 was given first, so the first
    // card of the stock takes its place. The kept card doesn't move.
    EXPECT_EQ(&side.HandCardList[2], &stock[0]);
    EXPECT_EQ(&side.HandCardList[1], &kept);
    EXPECT_EQ(&side.HandCardList[0], &stock[1]);
    // The deck of 8 is short of the three cards in the hand, and the exchange is one for one. The
    // card that was given last is now the last of the five.
    EXPECT_EQ(side.DeckCardList.Count(), 5);
    EXPECT_EQ(&side.DeckCardList[4], &given[1]);
}
TEST(Turns, AbilitiesOfTheLeaderChangeThePlayPoints) {
    Board board;
    auto& side = board.Me();
    auto& leader = side.Class();
    side.PpTotal = 6;
    // The reductions add up: 6 - 2 = 4 in the first round, then 6 - 2 - 5 would be below zero and
    // stops at 0.
    for (int const value : {2, 5}) {
        auto& info = board->Make<DecreaseTurnStartPPInfo>();
        info.Value = value;
        Give(leader, Ability::DecreaseTurnStartPP, &info);
        AddPpTotal(side, 0, {.isUpdatePp = true});
        EXPECT_EQ(side.Pp, value == 2 ? 4 : 0);
    }
    side.Pp = 3;
    // Without isUpdatePp, a higher total leaves the points alone. A lower one still caps them: the
    // total goes from 8 to 2, so 3 points become 2.
    AddPpTotal(side, 2);
    EXPECT_EQ(side.PpTotal, 8);
    EXPECT_EQ(side.Pp, 3);
    AddPpTotal(side, -6);
    EXPECT_EQ(side.Pp, 2);
    // From here on, a loss of total points is ignored: the total stays 2, where -1 would have made
    // it 1.
    Give(leader, Ability::NotDecreasePP);
    AddPpTotal(side, -1, {.isUpdatePp = true});
    EXPECT_EQ(side.PpTotal, 2);
}
}  // namespace
}  // namespace battle
