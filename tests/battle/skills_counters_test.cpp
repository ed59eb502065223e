// Skills that change counters: those of cards and sides, white rituals, random arrays, stored values.
#include "battle/model/card/card_creator.h"
#include "battle/skill_board.h"

namespace battle {
namespace {
// An empty skill text means a plain ritual: the amulet is returned as it is, and Skill is not
// called with an empty string.
TestCard Ritual(std::string skill = {}) {
    auto card = Amulet();
    card.row.Tribe = {quivel::TribeType::WHITE_RITUAL};
    return skill.empty() ? card : card.Skill(std::move(skill));
}
// Counts of 1, 0 and 2 give 102. Each count must stay below 10, or it would spill into the digit
// before it. A card without a stored array gives 0, the same as an array of zeros.
int Slots(const Board& board) {  // returns 3 slots as a number with 3 digits
    auto const& memory = board.My(0).SkillApplyInformation.Memory();
    int all = 0;
    if (memory.HasSkillRandomArray)
        for (int const count : memory.SkillRandomArray) all = all * 10 + count;
    return all;
}
// Adds up the digits that Slots has packed: 102 gives 1 + 0 + 2 = 3. The hundreds are not reduced,
// so the number may have three digits at most.
int Sum(int digits) { return digits / 100 + digits / 10 % 10 + digits % 10; }
// The counts are kept per turn. Without an entry for the current turn nothing has been counted
// yet, which is read as 0.
int PlayCount(const Board& board) {
    for (auto& info : board.Me().TurnPlayCardCountInfo)
        if (info.Turn == board.Me().Turn) return info.Value;
    return 0;
}

TEST(CounterSkills, ChangeTheirNumbers) {
    std::string const mine = "character=me&target=inplay&card_type=unit";
    auto const amulet = [](Board& board) { board.Mine({Countdown(3)}); };
    // The amulet from the setup is the second card in play. The check on the count keeps the
    // reading valid when fewer than two cards are left, which matters because an amulet leaves
    // play once its countdown runs out.
    auto const countdown = [](const Board& board) {
        return board.Me().InPlayCards().Count() > 1 ? board.My(1).ChantCount() : 0;
    };
    auto const charge = [](const Board& board) {
        return board.InHand(board.Me().HandCardList.Count() - 1).SpellChargeCount;
    };
    // Adds up the stacks of all cards in play, so a row sees the total no matter which ritual has
    // paid.
    auto const stacks = [](const Board& board) {
        int all = 0;
        for (auto& card : board.Me().InPlayCards()) all += card.SkillApplyInformation.WhiteRitualCount;
        return all;
    };
    // The second ritual holds 3 stacks and the first holds 1, which makes the 4 that the ritual
    // rows start from.
    auto const rituals = [](Board& board) {
        board.Mine({Ritual(), Ritual(S("stack_white_ritual", "when_play", "none", "white_ritual_stack=3"))});
    };
    std::string const fields = "character=me&target=inplay&card_type=field";
    // Where set_chant and gain_chant are both given, the set value wins: 7, not 6. diff_charge=5
    // raises 2 charges to 5, whereas add_charge would add to them. Taking 5 stacks empties the
    // newest ritual of its 3 and leaves the older one its 1, so the rest is not carried over. The
    // play itself counts as well: 2 + 1 = 3 cards played and 5 + 1 = 6 for rally. With max=1,
    // three slots can take only 3 of the 5 draws, hence 111.
    EachDoes({
        {"less countdown",
         S("chant_count_change", "when_play", "character=me&target=inplay&card_type=chant_field", "gain_chant=2"),
         countdown, 3, 1, amulet},
        {"more countdown",
         S("chant_count_change", "when_play", "character=me&target=inplay&card_type=chant_field", "add_chant=2"),
         countdown, 3, 5, amulet},
        {"a countdown is set",
         S("chant_count_change", "when_play", "character=me&target=inplay&card_type=chant_field",
           "set_chant=7&gain_chant=1"),
         countdown, 3, 7, amulet},
        {"a countdown runs out",
         S("chant_count_change", "when_play", "character=me&target=inplay&card_type=chant_field", "gain_chant=3"),
         countdown, 3, 0, amulet},
        {"charges", S("spell_charge", "when_play", "character=me&target=hand&card_type=all", "add_charge=12"), charge,
         0, 12},
        {"charges up to", S("spell_charge", "when_play", "character=me&target=hand&card_type=all", "diff_charge=5"),
         charge, 2, 5, [](Board& board) { board.InHand(1).SpellChargeCount = 2; }},
        {"flares", S("change_troupe_flare_count", "when_play", mine, "gain_troupe_flare_count=4"),
         [](const Board& board) { return board.My(0).TroupeFlareCount(); }, 10, 6},
        {"lances", S("change_aero_lance_count", "when_play", mine, "gain_aero_lance_count=2"),
         [](const Board& board) { return board.My(0).AeroLanceCount(); }, 10, 8},
        {"super lances grow without a number", S("change_super_aero_lance_count", "when_play", mine),
         [](const Board& board) { return board.My(0).SuperAeroLanceCount(); }, 15, 16},
        {"the newest ritual loses a stack", S("change_white_ritual_stack", "when_play", "none"), stacks, 4, 3, rituals},
        {"a ritual runs out", S("change_white_ritual_stack", "when_play", "none", "add=-5"), stacks, 4, 1, rituals},
        {"cards played",
         S("play_count_change", "when_play", "character=me&target=inplay&card_type=class", "add_count=2"), PlayCount, 0,
         3},
        {"rally",
         S("change_rally_count", "when_play", "character=me&target=inplay&card_type=class", "add_rally_count=5"),
         [](const Board& board) { return board.Me().RallyCount; }, 0, 6},
        {"a larger cemetery", S("change_cemetery", "when_play", "none", "add_count=3"),
         [](const Board& board) { return board.Me().CemeteryList.Count(); }, 0, 3},
        {"a spent cemetery", S("change_cemetery", "when_play", "none", "gain_count=5"),
         [](const Board& board) { return board.Me().CemeteryList.Count(); }, 2, 0,
         [](Board& board) {
             // Only two cards are there to spend while the skill asks for five, so the row shows
             // that the count stops at 0.
             for (int i = 0; i < 2; ++i) board.Me().CemeteryList.Add(board->GetDummyInstance());
         }},
        {"as many draws as asked for", S("random_array", "when_play", mine, "random_range=3&sum=5"),
         [](const Board& board) { return Sum(Slots(board)); }, 0, 5},
        {"each slot once", S("random_array", "when_play", mine, "random_range=3&sum=5&max=1"), Slots, 0, 111},
        {"no slot twice", S("no_duplication_random_array", "when_play", mine, "random_range=3&sum=9"), Slots, 0, 111},
        {"stored values", S("generic_value_modifier", "when_play", mine, "set=4:5"),
         [](const Board& board) {
             // The flag tells whether values were stored at all and is checked before the array is
             // read. The values 4 and 5 are then packed into 45, so one number checks both values
             // and their order.
             auto const& memory = board.My(0).SkillApplyInformation.Memory();
             return memory.HasSkillGenericValueArray
                        ? memory.SkillGenericValueArray[0] * 10 + memory.SkillGenericValueArray[1]
                        : 0;
         },
         0, 45},
    });
}
TEST(CounterSkills, OneRitualGathersTheStacksOfAll) {
    auto board = Board().Mine({Ritual(), Ritual()}).Deck(5);
    // The stacks are written directly so that the two rituals differ. The expected 6 is 2 + 3 plus
    // the 1 that the played ritual brings, as its skill names no number.
    board.My(0).SkillApplyInformation.WhiteRitualCount = 2;
    board.My(1).SkillApplyInformation.WhiteRitualCount = 3;
    board.Hand({Ritual(S("stack_white_ritual", "when_play", "none"))});
    Play(board);
    // This has to stop the test on failure, because the next line reads the first card in play.
    ASSERT_EQ(board.Me().InPlayCards().Count(), 1);
    EXPECT_EQ(board.My(0).SkillApplyInformation.WhiteRitualCount, 6);
}
// Distinct arrays draw a different slot each time, until all are used up or the card loses its skills.
TEST(CounterSkills, DistinctArraysDrawAnotherSlotEachTime) {
    auto board = Board()
                     .Mine({Follower(1, 1).Skill(S("random_array", "self_turn_end", "character=me&target=inplay_self",
                                                   "random_range=3&sum=1&max=1&is_random_distinct=true"))})
                     .Deck(20);
    int seen = 0;
    // Each round covers the player's turn and the opponent's. The skill acts when the player's
    // turn ends, so the slots are read between the two turn ends. There are four rounds for three
    // slots, so that the last one finds none left.
    for (int i = 0; i < 4; ++i) {
        PlayToEnd(EndTurn(*board));
        int const slots = Slots(board);
        // The comparison counts as 1 in the first three rounds and as 0 in the fourth, which is
        // just the number of draws expected.
        EXPECT_EQ(Sum(slots), i < 3);
        seen += slots;
        PlayToEnd(EndTurn(*board));
    }
    // Different slots add up to 100 + 10 + 1 = 111 in whatever order they come. A slot drawn twice
    // would give another sum, such as 210.
    EXPECT_EQ(seen, 111);
}
TEST(CounterSkills, AClearedCemeteryKeepsItsSize) {
    auto board = Board().Mine({Follower(1, 1)}).Deck(5);
    // Each pass registers a new follower and creates a card from its id, so the three cards do not
    // share one entry in the card table.
    for (int i = 0; i < 3; ++i)
        board.Me().CemeteryList.Add(*CreateNextIndexCard(board.Me(), TestCards::All().Add(Follower(1, 1))));
    // The card itself is remembered before the spell is played. Reading index 0 afterwards would
    // give whatever the list holds by then.
    auto& first = board.Me().CemeteryList[0];
    board.Hand(
        {Spell().Skill(S("clear_destroyed_card_list", "when_play", "character=me&target=inplay&card_type=class"))});
    Play(board);
    EXPECT_FALSE(board.Me().CemeteryList.Has(first));
    EXPECT_EQ(board.Me().CemeteryList.Count(), 4);  // including the spell
}
}  // namespace
}  // namespace battle
