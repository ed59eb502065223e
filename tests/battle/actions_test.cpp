// Plays, attacks, evolutions and fusions: what they refuse, and what nobody should have asked of them.
#include <gtest/gtest.h>

#include "battle/board.h"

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
        board.Context().log.clear();
        EXPECT_FALSE(move()) << name;
        EXPECT_EQ(board.Context().log.size(), 1u) << name;
        EXPECT_EQ(StateHash::Of(*board), before) << name;
    }
}

// Selections and ids as a broken peer or a bad card row might send them: whatever comes of it, the battle goes on and
// each card lies in one place.
TEST(Actions, SurviveAnySelection) {
    auto const select = [](const char* skill, const char* timing, const char* count) {
        return "(skill:" + std::string(skill) + ")(timing:" + timing +
               ")(target:character=both&target=inplay&card_type=all&select_count=" + count + ")(option:damage=1)";
    };
    std::vector<int> kinds;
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
        kinds.push_back(TestCards::All().Add(card));
    int const ids[] = {-1, 0, 5, 77, 910'000'000, 2147483647, -2147483648, kinds[0]};
    for (int seed = 1; seed <= 60; ++seed) {
        Board board(seed);
        SubtractiveRandom chance(seed);
        auto const below = [&](int count) { return count ? chance.Step() % count : 0; };
        for (auto* side : {&board.Me(), &board.Foe()}) {
            auto const put = [&](CardZone& zone, int count) {
                for (; count > 0; --count)
                    zone.Add(*CreateNextIndexCard(*side, kinds[std::size_t(below(int(kinds.size())))]));
            };
            put(side->DeckCardList, 12);
            put(side->HandCardList, 6);
            put(side->ClassAndInPlayCardList, 2);
        }
        for (int move = 0; move < 40 && !board->IsBattleEnd(); ++move) {
            auto& side = board->TurnPlayer();
            CardList all = side.AllCardsWithSkillIngredient();
            all.AddAll(side.Opponent().AllCardsWithSkillIngredient());
            all.Add(board->GetDummyInstance());
            auto const one = [&](const CardList& cards) -> BattleCardBase& { return cards[below(cards.Count())]; };
            auto const pick = [&](const CardZone& likely) -> BattleCardBase& {
                return below(4) && !likely.Empty() ? one(likely) : one(all);
            };
            CardList selected;
            std::vector<int> chosen;
            for (int i = below(5); i > 0; --i) selected.Add(pick(side.Opponent().ClassAndInPlayCardList));
            for (int i = below(4); i > 0; --i) chosen.push_back(ids[below(int(std::size(ids)))]);
            ActionProcessor actions(side);
            switch (below(6)) {
                case 0:
                    PlayToEnd(actions.Attack(pick(side.ClassAndInPlayCardList), one(all)));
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
            for (auto* each : {&side, &side.Opponent()}) {
                auto const cards = each->AllCardsWithSkillIngredient();
                for (auto& card : cards)
                    ASSERT_TRUE(card.IsNull() || cards.CountOf([&](auto& c) { return c.Index == card.Index; }) == 1)
                        << "seed " << seed << ", move " << move << ": " << GetName(card);
            }
        }
    }
}
}  // namespace
}  // namespace battle
