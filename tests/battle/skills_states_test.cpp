// Skills that give states, forbid actions or end a battle, cards that change their form, and tokens for the hand.
#include <set>

#include "battle/moves/card_movements.h"
#include "battle/skill_board.h"

namespace battle {
namespace {
std::string const units = "character=me&target=inplay&card_type=unit",
                  enemies = "character=op&target=inplay&card_type=unit";
std::string const leader = "character=me&target=inplay&card_type=class",
                  theirLeader = "character=op&target=inplay&card_type=class";
int Token(int atk, int life) { return TestCards::All().Add(Follower(atk, life)); }
std::string Id(int id) { return std::to_string(id); }
int MyCards(const Board& board) { return board.Me().InPlayCards().Count(); }
// Builds a reading for the table from an ability. It copies its arguments, because the returned
// function is called long after this one has ended. The answer is turned into 0 or 1, since the
// rows compare numbers. The leader is not among the cards that My counts, so it needs a switch of
// its own.
auto Holds(Ability ability, bool isLeader = false) {
    return [=](const Board& board) {
        auto& card = isLeader ? board.Me().Class() : board.My(0);
        return int(card.SkillApplyInformation.Has(ability));
    };
}
// Used as the later action of a row: the first follower strikes the first enemy, and the fight is
// finished before the value is read.
void Attack(const Board& board) { PlayToEnd(ActionProcessor(board.Me()).Attack(board.My(0), board.Their(0))); }

TEST(StateSkills, ChangeStates) {
    int const token = Token(5, 6);
    // Most of these rows check that a flag goes from 0 to 1. Others show what the option does:
    // attack_count=2 sets the maximum to 2, while add_attack_count=2 turns 1 available attack into
    // 3. With riders the count stays 1, because the played card arrives as the other gets on. One
    // token leaves the hand at 2, since the played card has gone, and three tokens make it 2 - 1 +
    // 3 = 4. Turned into a 5/6 token, an enemy with 3 life has 6.
    EachDoes({
        {"berserk", S("force_berserk", "when_play", leader), Holds(Ability::ForceBerserk, true), 0, 1},
        {"avarice", S("force_avarice", "when_play", leader), Holds(Ability::ForceAvarice, true), 0, 1},
        {"wrath", S("force_wrath", "when_play", leader), Holds(Ability::ForceWrath, true), 0, 1},
        {"must be chosen", S("force_skill_target", "when_play", units), Holds(Ability::ForceSkillTarget), 0, 1},
        {"attracts skills", S("attract_skill_target", "when_play", units), Holds(Ability::AttractSkillTarget), 0, 1},
        {"two attacks", S("attack_count", "when_play", units, "attack_count=2"),
         [](const Board& board) { return board.My(0).MaxAttackableCount(); }, 1, 2},
        {"one attack more", S("attack_count", "when_play", units, "add_attack_count=2"),
         [](const Board& board) { return board.My(0).AttackableCount; }, 1, 3},
        {"attacks again", S("attack_count", "when_play", units, "attack_count=recovery"),
         [](const Board& board) { return board.My(0).AttackableCount; }, 0, 1,
         [](Board& board) { board.My(0).AttackableCount = 0; }},
        {"strikes with its life", S("attack_by_life", "when_play", units, "type=attack"),
         [](const Board& board) { return board.Their(0).Life(); }, 3, 1, [](Board& board) { board.Mine({}); }, Attack},
        {"sends damage back", S("reflection", "when_play", leader, "target=damage_owner"),
         Holds(Ability::ReflectionDamageOwner, true), 0, 1},
        {"banished instead of destroyed",
         S("remove_by_banish", "when_play", enemies),
         [](const Board& board) { return board.Foe().BanishList.Count(); },
         0,
         1,
         {},
         [](const Board& board) {
             SkillProcessor queue(*board);
             // The card is marked as destroyed by a skill before the destruction is asked for, so
             // that it looks like a skill's work. It should still arrive among the banished cards.
             board.Their(0).FlagCardAsDestroyedBySkill();
             CardManagement(board.Their(0), queue, CARD_MANAGEMENT::DESTROY);
         }},
        {"destroyed instead of banished",
         S("remove_by_destroy", "when_play", enemies),
         [](const Board& board) { return board.Foe().CemeteryList.Count(); },
         0,
         1,
         {},
         [](const Board& board) {
             // The opposite case: banishing is asked for, yet the card has to turn up in the
             // cemetery.
             SkillProcessor queue(*board);
             CardManagement(board.Their(0), queue, CARD_MANAGEMENT::BANISH);
         }},
        {"spares the leader", S("cant_attack", "when_play", units, "cant_attack=class"),
         [](const Board& board) { return int(CanCardAttackTarget(board.My(0), board.Foe().Class())); }, 1, 0},
        {"stays as it is", S("cant_evolution", "when_play", units, "type=ep_use"),
         [](const Board& board) { return int(board.My(0).CanEvolution(false)); }, 1, 0,
         [](Board& board) { board.Me().NowTurnEvol = true; }},
        {"no followers", S("cant_play", "when_play", leader, "card_type=unit"),
         [](const Board& board) { return int(board.InHand(MyHand(board) - 1).Movable()); }, 1, 0},
        {"no summons from the deck", S("cant_summon", "when_play", leader, "cant_summon=deck_self"),
         Holds(Ability::CantSummon, true), 0, 1},
        {"no fanfares", S("cant_activate_fanfare", "when_play", leader, "type=unit"),
         Holds(Ability::CantActivateFanfareUnit, true), 0, 1},
        {"wild blows", S("random_attack", "when_play", units), Holds(Ability::RandomAttack), 0, 1},
        {"lives on", S("life_zero_activate_zade_skill", "when_play", leader),
         Holds(Ability::LifeZeroActivateZadeSkill, true), 0, 1},
        {"of another class", S("change_affiliation", "when_play", units, "clan=witch"),
         [](const Board& board) { return int(board.My(0).Clan()); }, 0, 3},
        {"loses its skills", S("lose", "when_play", units), Holds(Ability::Guard), 1, 0,
         [](Board& board) { Give(board.My(0), Ability::Guard); }},
        {"another turn", S("extra_turn", "when_play", leader, "add=1"),
         [](const Board& board) { return board.Me().extraTurnCount; }, 0, 1},
        {"wins", S("special_win", "when_play", leader),
         [](const Board& board) { return int(board.Foe().Class().IsDead()); }, 0, 1},
        {"loses", S("special_lose", "when_play", leader),
         [](const Board& board) { return int(board.Me().Class().IsDead()); }, 0, 1},
        {"wins by its last card", S("shortage_deck_win", "when_play", leader),
         [](const Board& board) { return int(board.Me().IsShortageDeckWin()); }, 0, 1},
        {"evolves others", S("evolve", "when_play", units), [](const Board& board) { return board.My(0).Atk(); }, 2, 4},
        {"turns enemies into others", S("metamorphose", "when_play", enemies, "metamorphose=" + Id(token)),
         [](const Board& board) { return board.Their(0).Life(); }, 3, 6},
        {"takes riders", S("geton", "when_play", "character=me&target=inplay_other_self&card_type=unit"), MyCards, 1,
         1},
        {"a token", S("token_draw", "when_play", "none", "token_draw=" + Id(token)), MyHand, 2, 2},
        {"a token, three times", S("token_draw", "when_play", "none", "token_draw=" + Id(token) + "&repeat_count=3"),
         MyHand, 2, 4},
        {"a token in disguise",
         S("special_token_draw", "when_play", "none",
           "before_transform_token_draw=" + Id(token) + "&after_transform_token_draw=" + Id(token)),
         MyHand, 2, 2},
        {"a token for the other side",
         S("token_draw", "when_play", "none", "token_draw=" + Id(token) + "&player_side=op"),
         [](const Board& board) { return board.Foe().HandCardList.Count(); }, 1, 2},
    });
}
TEST(StateSkills, TwoCardsAreUnitedIntoOne) {
    int const part = Token(1, 1), whole = Token(7, 7);
    // Only the first follower carries the id that the skill names as its base. The 2/2 has another
    // id and has to stay out of the union.
    auto board = Board().Mine({Follower(1, 1).Id(part), Follower(2, 2)}).Deck(5);
    board.Hand({Follower(1, 1).Skill(
        S("unite", "when_play", units, "summon_token=" + Id(whole) + "&base_card_id=" + Id(part)))});
    Play(board);
    // The part in play and the card that was played have both gone, and the 7/7 token stands in
    // their place. The order shows that it was added after the follower that stayed.
    EXPECT_EQ(MyPlay(board), "2/2 7/7");
    // The cards that went into the union are kept in a list of their own, where they must no
    // longer act through their skills.
    for (auto& card : board.Me().UniteList) EXPECT_TRUE(card.IsSkillLost);
}
TEST(StateSkills, TheNumberOfTokensCanBeMultiplied) {
    int const token = Token(1, 1);
    // The first spell leaves its modifier on the leader, where it outlasts the spell. The second
    // asks for one token and gets 1 * 2.
    auto board = Board().Deck(5).Hand(
        {Spell().Skill(S("token_draw_modifier", "when_play", leader, "card_id=" + Id(token) + "&multiply_count=2")),
         Spell().Skill(S("token_draw", "when_play", "none", "token_draw=" + Id(token)))});
    Play(board), Play(board);
    // Both spells have left the hand, so the two cards in it are the tokens.
    EXPECT_EQ(MyHand(board), 2);
}
TEST(StateSkills, SkillsAfterADrawAffectTheDrawnTokens) {
    auto const token = Id(Token(1, 1));
    // The same check runs for plain tokens and for tokens in disguise, because both kinds of draw
    // must tell the following skill which cards were drawn.
    for (auto const& draw : {S("token_draw", "when_play", "none", "token_draw=" + token),
                             S("special_token_draw", "when_play", "none",
                               "before_transform_token_draw=" + token + "&after_transform_token_draw=" + token)}) {
        auto board = Board().Deck(5).Hand(
            {Spell().Skill(draw).Skill(S("powerup", "when_play", "target=skill_drew_card", "add_offense=2"))});
        int known = 0;  // what the log and the server know before the skill acts
        // The value is overwritten at each skill start, so after the play it holds what the last
        // skill to start has seen. That is the power-up, which comes after the draw.
        board.Context().events.skill.OnSkillStart.On([&](const SkillBase& skill, const CardList&, const Happened&) {
            known = skill.GetDrewCardInHand().Count();
        });
        Play(board);
        EXPECT_EQ(known, 1);
        // The token began as 1/1, and the 2 attack can only have reached it through the target
        // that refers to drawn cards.
        EXPECT_EQ(Values(board.Me().HandCardList), "3/1");
    }
}
// Three skills on one card each draw a single token out of the same three. To be distinct, each
// draw has to take into account what the earlier ones have taken, although the skills are
// separate.
TEST(StateSkills, PremiumCardsDrawEachTokenOnce) {
    std::string tokens;
    for (int i = 0; i < 3; ++i) {
        int const plain = Token(1, 1);
        auto premium = Follower(1, 1).Id(plain);
        // The card table hands out its entries as constant, so the link from a plain card to its
        // premium twin can only be set through a cast. The twin must be registered under exactly
        // this number, one above the plain card.
        const_cast<CardParameter*>(TestCards::All().GetCardParameterFromId(plain))->FoilCardId = plain + 1;
        // The plain id was given first, then only the card id is moved on. This way the twin
        // differs in its own number but still refers to the plain card as its base.
        premium.row.CardId = plain + 1;
        TestCards::All().Add(premium);
        tokens += Id(plain) + ":";
    }
    // The part after the question mark asks for one card from the list, so the three copies of
    // this skill together can use up the list exactly.
    auto const draw = S("token_draw", "when_play", "none", "token_draw=" + tokens + "?1&is_random_distinct=true");
    // The draws are random, and three different tokens could turn up by luck. Eight seeds make a
    // repeated token much more likely to be noticed.
    for (int seed = 1; seed < 9; ++seed) {
        auto owner = Follower(1, 1).Skill(draw).Skill(draw).Skill(draw);
        // The owner is premium as well, which is what makes the drawn tokens premium.
        owner.row.IsFoil = true;
        auto board = Board(seed).Deck(5).Hand({owner});
        Play(board);
        std::set<int> drawn;
        for (auto& card : board.Me().HandCardList) drawn.insert(card.CardId());
        // The owner was the only card in hand and has been played, so the hand holds just the
        // drawn tokens. A token drawn twice would make the set smaller than 3.
        EXPECT_EQ(drawn.size(), 3u) << seed;
        // For a premium card the two ids differ, as the base id is that of the plain card. If they
        // were equal, the plain token would have been drawn.
        EXPECT_TRUE(board.InHand(0).BaseParameter->CardId != board.InHand(0).BaseCardId());
    }
}
TEST(StateSkills, TheOtherLeaderIsRevivedOnce) {
    // The follower has 30 attack, enough to bring down a leader in one blow.
    auto board = Board().Mine({Follower(30, 30)}).Deck(5);
    Give(board.Foe().Class(), Ability::LifeZeroActivateZadeSkill);
    PlayToEnd(ActionProcessor(board.Me()).Attack(board.My(0), board.Foe().Class()));
    EXPECT_FALSE(board->IsBattleEnd());
    EXPECT_GT(board.Foe().Class().Life(), 0);
    // The ability is used up by the rescue, so a second fatal blow would not be stopped by it.
    EXPECT_FALSE(board.Foe().Class().SkillApplyInformation.Has(Ability::LifeZeroActivateZadeSkill));
}
TEST(StateSkills, TheBattleEndsOnceWhenBothLeadersFall) {
    // Writes down each announced end instead of acting on it. Keeping a list rather than a single
    // value makes a second announcement visible.
    struct Ending : TestContext {
        std::vector<bool> told;
        void InitiateGameEndSequence(Battle&, bool hasWon) override { told.push_back(hasWon); }
    };
    // One spell strikes both leaders with the same 30 damage, so they fall together and the rules
    // have to decide who has won.
    auto const strike =
        Spell().Skill(S("damage", "when_play", "character=both&target=inplay&card_type=class", "damage=30"));
    struct {
        bool isMyTurn, wouldBeRevived, hasWon;
    } const cases[] = {{true, false, false}, {false, false, true}, {true, true, false}, {false, true, false}};
    for (auto const& c : cases) {
        Ending ending;
        auto board = Board().Hand({strike}).FoesHand({strike}).Deck(5);
        // The recorder has to be in place before the spell is played, as the end is announced
        // during that play. It is created ahead of the board and so outlives it.
        board->context = &ending;
        if (c.wouldBeRevived) Give(board.Foe().Class(), Ability::LifeZeroActivateZadeSkill);
        auto& acting = c.isMyTurn ? board.Me() : board.Foe();
        // Both flags are set by hand and must be opposites. The opponent then counts as the side
        // on turn when it plays its own copy of the spell.
        board.Me().IsSelfTurn = c.isMyTurn;
        board.Foe().IsSelfTurn = !c.isMyTurn;
        PlayToEnd(ActionProcessor(acting).PlayCard(acting.HandCardList[0]));
        // The comparison is with a list of one entry, so it fails if the end was announced twice
        // or not at all, as well as for the wrong winner.
        EXPECT_EQ(ending.told, std::vector{c.hasWon}) << c.isMyTurn << c.wouldBeRevived;
        // The board gets its own context back, so it no longer points to the recorder when both
        // are destroyed at the end of the round.
        board->context = &board.Context();
    }
}
}  // namespace
}  // namespace battle
