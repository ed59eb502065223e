// The lines of the battle log. They never name a card that the reader may not know.
#include <set>

#include "battle/duel/players.h"
#include "battle/log/battle_log_manager.h"
#include "battle/skill_board.h"
#include "seeds.h"

namespace battle {
namespace {
// Stands in for the game's text lookup. It drops the ten characters of "BattleLog_" and appends
// each value after a blank, so "BattleLog_0221" with the value 5 becomes "0221 5". An id shorter
// than ten characters would make substr throw.
std::string TextOf(std::string_view id, quivel::TextValues values) {
    // These two ids give only their first value, without a number in front, so the expected lines
    // stay short.
    if (id == "BattleLog_0024" || id == "BattleLog_0025") return quivel::FillText("{0}", values);
    std::string text(id.substr(10));
    // A value that has no text still adds its blank, so a missing value shows up as a mismatch in
    // the expected string.
    for (auto const& value : values) text += " " + value.Text().value_or("");
    return text;
}
// The stack count is written into the skill's option, so StackedRitual(5) carries
// "white_ritual_stack=5".
TestCard StackedRitual(int stacks) {
    auto card =
        Amulet().Skill(S("stack_white_ritual", "when_play", "none", "white_ritual_stack=" + std::to_string(stacks)));
    // The tribe has to match the "destroy_tribe=white_ritual" cost in the table below, which looks
    // for its cards by tribe.
    card.row.Tribe = {quivel::TribeType::WHITE_RITUAL};
    return card;
}
// This log hides the list of trace lines with the same name in TestContext. Trace still writes to
// that list, because it was compiled against the base's member.
struct LoggedContext : TestContext {
    // Follow runs in the constructor's body, when both the base's events and the log member exist.
    LoggedContext() { log.Follow(*this); }
    IBattleLog& Log() override { return log; }
    BattleLogManager log{TextOf};
};
// Joins the lines of all blocks in their order and adds only the line breaks. The indentation in
// the expected strings therefore comes from InWords, and a changed indent there breaks every case.
std::string Told(const BattleLogManager& log) {
    std::string all;
    for (auto const& block : log.Blocks())
        for (auto const& line : block.Lines) all += InWords(line) + "\n";
    return all;
}
// Logs a battle with card names, because the board's cards only have numbers.
struct LoggedBoard {
    // The board arrives with a TestContext of its own. The battle's context pointer is swapped
    // here, so only what happens after this point can reach the log, not the setup of the board.
    explicit LoggedBoard(Board b) : board(std::move(b)) {
        before = board.Me().GetBattle().context;
        board.Me().GetBattle().context = &context;
    }
    // Board is a handle, and the table of cases holds another one to the same battle. That battle
    // outlives this object, so it must get its old context back before the member context is
    // destroyed. A destructor's body runs before its members go, which makes this the right place.
    ~LoggedBoard() { board.Me().GetBattle().context = before; }
    Board board;
    LoggedContext context;
    IBattleContext* before;
};
}  // namespace

// Each case is a prepared board, an action on it and the exact text of the log afterwards. All
// boards of the table are built before the first case runs.
TEST(BattleLog, ListsWhatHappened) {
    struct Case {
        const char* name;
        Board board;
        std::function<void(const Board&)> act;
        const char* told;
    } const cases[] = {
        {"a fight shows both cards as they were before it",
         Board().Mine({Named(Follower(2, 3), "A")}).Foes({Named(Follower(1, 2), "B")}).Deck(3),
         [](const Board& b) { PlayToEnd(ActionProcessor(b.Me()).Attack(b.My(0), b.Their(0))); },
         "    own A -1\n    enemy B [destroy] [fight]\n"},
        {"an attack on a leader", Board().Mine({Named(Follower(2, 3), "A")}).Deck(3),
         [](const Board& b) { PlayToEnd(ActionProcessor(b.Me()).Attack(b.My(0), b.Foe().Class())); },
         "    own A\n    0004 [fight] -2\n"},
        {"an attack on the own leader with Drain", Board().Mine({Named(Follower(2, 3), "A")}).Deck(3),
         [](const Board& b) {
             // Drain heals the attacker's own leader, which is also the target here. The log must
             // therefore show -2 and +2 for the same leader as two lines, not cancel them out.
             Give(b.My(0), Ability::Drain);
             DamageLife(b.Me().Class(), 9);
             PlayToEnd(ActionProcessor(b.Me()).Attack(b.My(0), b.Me().Class()));
         },
         "    own A\n    0003 [fight] -2\n    0003 +2\n"},
        {"a leader is revived between two fights", Board().Mine({Named(Follower(2, 3), "A")}).Deck(3),
         [](const Board& b) {
             // The revival summons a card by this fixed id, so a card with that id must be
             // registered before the leader's life reaches zero.
             TestCards::All().Add(Named(Follower(7, 7).Id(104741020), "B"));
             // The revival removes other cards from play. Independent keeps A there, which the
             // second attack needs.
             Give(b.My(0), Ability::Independent);
             // A attacks twice in the same turn, so it needs two attacks.
             b.My(0).AttackableCount = 2;
             Give(b.Foe().Class(), Ability::LifeZeroActivateZadeSkill);
             // This leaves the leader with so little life that A's 2 damage uses it up and starts
             // the revival. Its steps must come in a block between the two fights.
             DamageLife(b.Foe().Class(), 19);
             PlayToEnd(ActionProcessor(b.Me()).Attack(b.My(0), b.Foe().Class()));
             // By now the only card beside the leader is the summoned 7/7. A has 3 life and is
             // destroyed, while B loses 2.
             PlayToEnd(ActionProcessor(b.Me()).Attack(b.My(0), b.Their(0)));
         },
         "    own A\n    0004 [fight] -2\n  0004\n    0004 [buff]\n    0004 [buff] +10\n    enemy B [summon]\n"
         "    own A [destroy]\n    enemy B [fight] -2\n"},
        {"damage to one card is added up, below the card that deals it",
         Board()
             .Foes({Named(Follower(1, 9), "B")})
             .Deck(3)
             .Hand({Named(Follower(1, 1), "A")
                        .Skill(S("damage", "when_play", "op.inplay.unit", "damage=2"))
                        .Skill(S("damage", "when_play", "op.inplay.unit", "damage=3"))}),
         [](const Board& b) { Play(b); }, "    own A [play]\n  own A [play]\n    enemy B [debuff] -5\n"},
        {"after several hits, a card is marked by how it left play",
         Board()
             .Foes({Named(Follower(1, 5), "B"), Named(Follower(1, 5), "C")})
             .Deck(3)
             .Hand({Named(Spell(), "A")
                        .Skill(S("damage", "when_play", "op.inplay.unit", "damage=2"))
                        .Skill(S("damage", "when_play", "op.inplay.unit", "damage=3"))}),
         [](const Board& b) {
             // Both enemies have 5 life and take 2 + 3 damage. Only B is banished instead of
             // destroyed, so the two lines differ just in their last mark.
             Give(b.Their(0), Ability::DestroyByBanish);
             Play(b);
         },
         "    own A [play]\n    enemy B [debuff] [banish]\n    enemy C [debuff] [destroy]\n"},
        {"a card that returns has no mark, and its first picture",
         Board()
             .Mine({Named(Follower(1, 2), "B")})
             .Deck(3)
             .Hand(
                 {Named(Spell(), "A")
                      .Skill(S("destroy", "when_play", "me.inplay.unit"))
                      .Skill(S("summon_card", "when_play", "character=me&target=destroyed_card_list&card_type=unit"))}),
         [](const Board& b) {
             // B is evolved before it is destroyed. The copy that comes back must be shown
             // unevolved, which the loop over the Summon lines below checks.
             b.My(0).IsEvolution = true, b.My(0).Refold();
             Play(b);
         },
         "    own A [play]\n    own B [debuff] [destroy]\n    own B [summon]\n"},
        {"a card that damage destroys is marked",
         Board()
             .Foes({Named(Follower(1, 2), "B"), Named(Follower(1, 3), "C")})
             .Deck(3)
             .Hand({Named(Spell(), "A").Skill(S("damage", "when_play", "op.inplay.unit", "damage=2"))}),
         [](const Board& b) { Play(b); },
         "    own A [play]\n    enemy B [debuff] [destroy]\n    enemy C [debuff] -2\n"},
        {"a spell's line comes before its effects",
         Board()
             .Foes({Named(Follower(1, 2), "B")})
             .Deck(3)
             .Hand({Named(Spell(), "A").Skill(S("destroy", "when_play", "op.inplay.unit"))}),
         [](const Board& b) { Play(b); }, "    own A [play]\n    enemy B [debuff] [destroy]\n"},
        {"reduced life",
         Board()
             .Foes({Named(Follower(1, 2), "B"), Named(Follower(1, 3), "C")})
             .Deck(3)
             .Hand({Named(Spell(), "A").Skill(S("power_modifier", "when_play", "op.inplay.unit", "gain_life=2"))}),
         [](const Board& b) { Play(b); },
         "    own A [play]\n    enemy C [debuff] -0/-2\n    enemy B [debuff] [destroy]\n"},
        {"rituals that are used up are destroyed, others lose stacks",
         Board()
             .Mine({Named(StackedRitual(1), "B"), Named(StackedRitual(5), "C")})
             .Deck(3)
             .Hand({Named(Spell(), "A")
                        .Skill(S("draw", "when_play", "none", "none", "(preprocess:destroy_tribe=white_ritual:3)"))}),
         [](const Board& b) { Play(b); }, "    own A [play]\n    own B [debuff] [destroy]\n    own C [debuff] -2\n"},
    };
    for (auto const& each : cases) {
        SCOPED_TRACE(each.name);
        // Copying the board copies only the handle, so the action changes the table's own board.
        // That is fine as long as each case runs once.
        LoggedBoard logged(each.board);
        each.act(logged.board);
        EXPECT_EQ(Told(logged.context.log), each.told);
        // This holds for the summons of all cases, not just for the one with the returning card,
        // because the text from InWords is compared without looking at the picture.
        for (auto const& block : logged.context.log.Blocks())
            for (auto const& line : block.Lines) EXPECT_FALSE(line.Type == LogType::Summon && line.Picture.IsEvolved);
    }
}

// Calls the log directly and never lets it follow a battle. With these constructor arguments both
// sides get neutral names, where the default used above gives 0003 and 0004.
TEST(BattleLog, NamesBothLeadersForSpectators) {
    auto const board = Board();
    BattleLogManager log(TextOf, false, true);
    log.AddLogHeal(board.Me().Class(), 1);
    log.AddLogHeal(board.Foe().Class(), 2);
    // The 5 in the last expected line is the turn that Board's constructor sets for both sides.
    log.AddLogTurn(board.Me());
    EXPECT_EQ(Told(log), "    HostLeader +1\n    GuestLeader +2\n0221 5\n");
}

// Three cards of the other hand cover the three answers FaceOf can give: another card's row, the
// card's own row, or null. For null, the line shows the leader's name in place of the card's.
TEST(BattleLog, NamesKnownCardsOfTheOtherHand) {
    auto const card = [](const char* name) { return Named(Follower(1, 1), name); };
    auto const board = Board().Hand({card("Told")}).FoesHand({card("Dummy"), card("Known"), card("Dummy")});
    CardList const hand = board.Foe().HandCardList;
    BattleLogManager log(TextOf, true, true);
    // Two of the cards are called Dummy, so they are told apart by address. The first is shown
    // with the row of "Told" from the own hand, and the third stays unknown. FaceOf has to be set
    // before the lines are added.
    log.FaceOf = [&](const BattleCardBase& one) -> const quivel::CardParameter* {
        return &one == &hand[0]   ? CardList(board.Me().HandCardList)[0].BaseParameter
               : &one == &hand[1] ? one.BaseParameter
                                  : nullptr;
    };
    log.AddLogOverDraw(hand);
    log.AddLogTurn(board.Me());
    EXPECT_EQ(Told(log), "    enemy Told [overdraw]\n    enemy Known [overdraw]\n    GuestLeader [overdraw]\n0221 5\n");
}

// Both lists get the same five cards in the same order, so the differences between the two results
// come only from the kind of list.
TEST(BattleLog, ListsPlayedAndLostCardsByCost) {
    LoggedCards played, lost;
    auto const board =
        Board().Hand({Follower(1, 1, 2).Id(100014010), Follower(1, 1, 2).Id(100011010), Follower(1, 1, 1).Id(100012010),
                      Follower(1, 1, 2).Id(100014010), Follower(1, 1, 31)});
    for (auto& card : board.Me().HandCardList) {
        played.Add(card, BattleLogList::PlayCardLog);
        lost.Add(card, BattleLogList::Destruction);
    }
    // The last four digits are enough to tell the cards apart: 100014010 becomes 4010. A row reads
    // as cost, id and count, such as "2:4010x2".
    auto const told = [](const LoggedCards& cards) {
        std::string all;
        for (auto const& row : cards.Rows())
            all +=
                std::to_string(row.Cost) + ":" + std::to_string(row.Id % 10000) + "x" + std::to_string(row.Count) + " ";
        return all;
    };
    // The two copies of 4010 share one row, and the card that costs 31 gets no row at all. Within
    // cost 2, played cards are sorted by id.
    EXPECT_EQ(told(played), "1:2010x1 2:1010x1 2:4010x2 ");
    // Here 4010 stays ahead of 1010 at the same cost, although its id is higher.
    EXPECT_EQ(told(lost), "1:2010x1 2:4010x2 2:1010x1 ");
    // Four different ids were added, so the card that costs 31 is still kept in Cards even though
    // Rows leaves it out.
    EXPECT_EQ(played.Cards.size(), 4u);
}

// Plays whole battles. No line of the log may name a card of the opponent's that was never revealed.
TEST(BattleLog, KeepsHiddenCardsHidden) {
    // Static, so the cards are loaded once. They are read from the build directory, which must
    // contain the content before this test runs.
    static SampleCards const sample(SOURCE_DIR "/build/content");
    int const decks = int(sample.Decks.size());
    for (int const seed : SeedsOr(0, 64)) {
        LoggedContext context;
        // Holds the indices of the opponent's cards that the reader has seen so far. Cards are
        // only ever added, so one that was seen in play and then goes back to the deck still
        // counts as known.
        std::set<int> shown;
        auto const see = [&](const BattleCardBase& card) { shown.insert(card.Index); };
        auto& events = context.events.player;
        events.OnOpenCard.On([&](BattlePlayerBase& side, BattleCardBase& card) {
            if (!side.IsPlayer) see(card);
        });
        // A card that comes back from the field was visible there, so the reader knows it even if
        // it isn't shown on its way to the hand.
        events.OnAddHandCardEvent.On(
            [&](BattlePlayerBase& side, BattleCardBase& card, NetworkCardPlaceState from, bool isOpen, SkillBase*) {
                if (!side.IsPlayer && (isOpen || from == NetworkCardPlaceState::Field)) see(card);
            });
        context.events.action.OnBeforeFusion.On([&](BattleCardBase& card, const CardList&) { see(card); });
        int last = -1;
        // The log reports changes, not new blocks, so the block's number is remembered. Each block
        // is looked at once, when it first appears as the last one.
        context.log.OnChange = [&] {
            auto const& blocks = context.log.Blocks();
            if (blocks.empty() || blocks.back().Number == last) return;
            last = blocks.back().Number;
            // A block needs at least one line here, because front() on an empty list is undefined.
            // A block whose first line has no card is skipped as a whole.
            auto const* const first = blocks.back().Lines.front().Card;
            if (!first) return;
            // The battle is reached through the card, because the Duel is created only after this
            // callback is set.
            auto& side = *first->GetBattle().BattleEnemy;
            // These zones are open to both players. They are read before the lines are checked, so
            // a card that has just been played or destroyed counts as seen.
            for (auto* zone : {&side.ClassAndInPlayCardList, &side.CemeteryList, &side.BanishList})
                for (auto& card : *zone) see(card);
            for (auto const& line : blocks.back().Lines) {
                if (line.Type == LogType::DrawToken || line.Type == LogType::ChangeDeck)
                    continue;  // the skill's text already names these cards
                // Only the opponent's cards that are in the hand or deck at this moment can be
                // secret. Lines about other cards need no check.
                if (!line.Card || line.Card->IsPlayer() || !(line.Card->IsInHand() || line.Card->IsInDeck())) continue;
                // The seed in the message is enough to repeat the battle, since it also chooses
                // the decks.
                EXPECT_TRUE(shown.contains(line.Card->Index)) << "seed " << seed << ": " << InWords(line);
            }
        };
        // The seed picks both decks like two digits of a number. With 5 decks, seed 7 gives decks
        // 2 and 1, and seeds 0 to 24 go through every pairing once. The context is declared
        // earlier, so it outlives the duel that uses it.
        Duel fight(sample.Cards, context, sample.Decks[std::size_t(seed % decks)],
                   sample.Decks[std::size_t(seed / decks % decks)], seed, MakeRandomPlayer, MakeRandomPlayer);
        while (fight.GoesOn()) fight.Turn();
    }
}
}  // namespace battle
