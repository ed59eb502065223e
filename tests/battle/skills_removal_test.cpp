// Skills that destroy, banish, return and discard cards, heal, and change damage.
#include "battle/skill_board.h"

namespace battle {
namespace {
int TheirHand(const Board& board) { return board.Foe().HandCardList.Count(); }
int Cemetery(const Board& board) { return board.Foe().CemeteryList.Count(); }
// The first follower in play is named as the source, so the player needs one there. The leader's
// life then shows what the damage skills let through.
void Hit(const Board& board, BattleCardBase& card, int damage) {  // damage from an attack
    card.ApplyDamage({damage, &board.My(0)}, {});
}

TEST(RemovalSkills, TakeCardsAway) {
    std::string const enemies = "character=op&target=inplay&card_type=unit";
    std::string const leader = "character=me&target=inplay&card_type=class";
    // The banish reading packs two counts into one number: 20 means two cards banished and none in
    // the cemetery, so a card that went to both would show. Of 5 damage, a cut of 2 lets 3 through
    // and life drops to 7, while clipping lets only 1 through. The lower limit keeps 1 life even
    // against 50 damage.
    EachDoes({
        {"destroys", S("destroy", "when_play", enemies), Cemetery, 0, 2},
        {"banishes", S("banish", "when_play", enemies),
         [](const Board& board) { return board.Foe().BanishList.Count() * 10 + Cemetery(board); }, 0, 20},
        {"banishes from the deck", S("banish", "when_play", "character=op&target=deck&card_type=all"),
         [](const Board& board) { return board.Foe().DeckCardList.Count(); }, 10, 0},
        {"returns", S("return_card", "when_play", enemies), TheirHand, 1, 3},
        {"discards the own hand", S("discard", "when_play", "character=me&target=hand&card_type=all"), MyHand, 2, 0},
        {"discards the other hand", S("discard", "when_play", "character=op&target=hand&card_type=all"), TheirHand, 1,
         0},
        {"heals", S("heal", "when_play", leader, "healing=3"), MyLife, 10, 13},
        {"heals more",
         S("heal_modifier", "when_play", leader, "add_healing=2"),
         MyLife,
         10,
         15,
         {},
         [](const Board& board) {
             // The leader heals itself directly, without a second skill. The 3 points become 5
             // through the modifier, so life goes from 10 to 15.
             auto& me = board.Me().Class();
             me.ApplyHealing(HealParam::Of(3, me, me), nullptr);
         }},
        {"cuts damage",
         S("damage_cut", "when_play", leader, "cut_amount=2"),
         MyLife,
         10,
         7,
         {},
         [](const Board& board) { Hit(board, board.Me().Class(), 5); }},
        {"caps damage",
         S("damage_cut", "when_play", leader, "cut_clipping=1"),
         MyLife,
         10,
         9,
         {},
         [](const Board& board) { Hit(board, board.Me().Class(), 5); }},
        {"leaves one life",
         S("damage_cut", "when_play", leader, "life_lower_limit=1"),
         MyLife,
         10,
         1,
         {},
         [](const Board& board) { Hit(board, board.Me().Class(), 50); }},
        {"more damage by skills", S("damage_modifier", "when_play", leader, "add_damage=2"), TheirLife, 10, 5,
         [](Board& board) {
             // The spell joins the hand before the modifier is played and is cast afterwards as
             // the last card. Its 3 damage and the added 2 bring the other leader from 10 to 5.
             board.Hand(
                 {Spell().Skill(S("damage", "when_play", "character=op&target=inplay&card_type=class", "damage=3"))});
         },
         [](const Board& board) { Play(board, board.Me().HandCardList.Count() - 1); }},
    });
}
}  // namespace
}  // namespace battle
