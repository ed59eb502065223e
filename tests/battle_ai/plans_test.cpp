// Which cards the AI plans to play in a turn, and whole turns of the AI.
#include <gtest/gtest.h>

#include <fstream>
#include <sstream>

#include "ai_board.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/player/ai_duel_check.h"
#include "battle/ai/player/ai_player.h"
#include "battle/ai/search/ai_simulation.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/skill_board.h"
#include "framework/data/csv.h"

namespace battle::ai {
namespace {
void Tag(AIVirtualCard& card, const char* type, const std::string& arg, const char* condition = "") {
    auto const* tag = MakePlayTag({type, arg, condition});
    ASSERT_TRUE(tag) << type << " | " << arg;
    card.Tags.AddTag(*tag, card, nullptr);
    card.SelfField().CardListSet.TagClassificationWhenAttachTag(card, *tag);
}

// ---- bonuses that cards give each other
TEST(AIPlans, CardsGiveBonusesToOthers) {
    AIBoard const ai(Board().Hand({Follower(1, 1)}).Mine({Follower(2, 2), Follower(3, 3)}).Foes({Follower(4, 4)}));
    auto& hand = ai.Field().AllyHandCards[0];
    auto& mine = ai.My(0);
    PlayPtn const none;
    for (auto const& [holder, arg] : {std::pair{&mine, "FOLLOWER_CARD_TYPE ; 2"},
                                      {&mine, "FOLLOWER_CARD_TYPE ; 3 ; USE_MIN"},
                                      {&ai.My(1), "FOLLOWER_CARD_TYPE ; 5 ; USE_MIN"},
                                      {&ai.My(1), "SPELL ; 100"}})
        Tag(*holder, "allyPlayB", arg);
    EXPECT_EQ(GetAllyPlayBonus(hand, none, nullptr), 5);  // of the bonuses with USE_MIN, only the smallest counts
    Tag(ai.Their(0), "enemyPlayBonus", "FOLLOWER_CARD_TYPE ; OWN_ATK");
    EXPECT_EQ(GetEnemyPlayBonus(hand, none, nullptr), 1);  // the attack of the played card

    Tag(mine, "memBattleB", "OWN_ATK");
    Tag(mine, "enemyBattleB", "OWN_ATK");
    EXPECT_EQ(GetOtherBattleBonus(ai.My(1), none), 2);     // the attack of the card that has the tag
    EXPECT_EQ(GetOtherBattleBonus(ai.Their(0), none), 4);  // the attack of the card that gets the bonus
    EXPECT_EQ(GetOtherBattleBonus(mine, none), 0);
    Tag(mine, "memberBattleBonusRate", "ALLY ; 1.5 ; IGNORE_IN_BATTLE");
    Tag(mine, "memberBattleBonusRate", "ALLY ; 2");
    EXPECT_EQ(GetOtherBattleBonusRate(ai.My(1), none, false, nullptr), 3);
    EXPECT_EQ(GetOtherBattleBonusRate(ai.My(1), none, true, nullptr), 2);
    Tag(mine, "otherBreakBonus", "ENEMY ; 4");
    EXPECT_EQ(GetOtherBreakBonus(ai.Their(0), none, false), 4);
    EXPECT_EQ(GetOtherBreakBonus(ai.My(1), none, false), 0);
    mine.IsDead = true;
    EXPECT_EQ(GetOtherBreakBonus(ai.Their(0), none, false), 0);

    Tag(ai.My(1), "playptnBaseStatsRate", "FOLLOWER_CARD_TYPE ; 2.9");
    auto& copy = ai.Field().CopyCard(hand);
    ApplyPlayptnBaseStatsRate(ai.Field().CardListSet.AllyClassAndInplayCards, {&copy}, none);
    EXPECT_EQ(copy.Attack(), 2);
    EXPECT_EQ(hand.Attack(), 1);
}

TEST(AIPlans, CardsArePlayedAtTheHighestAffordableCost) {
    struct {
        const char *Type, *Arg, *Condition;
        int Points, Cost;
        PlaySimulationType Way;
    } const cases[] = {
        {"enhance", "6 ; 9", "", 10, 9, PlaySimulationType::Enhance},
        {"enhance", "6 ; 9", "", 7, 6, PlaySimulationType::Enhance},
        {"enhance", "6 ; 9", "", 5, 4, PlaySimulationType::Normal},
        {"accelerate", "1 ; @100000010 ; 3", "", 3, 1, PlaySimulationType::Accelerate},
        {"accelerate", "1 ; @100000010", "IS_ENEMY", 3, -1, PlaySimulationType::Undefined},
        {"accelerate", "1 ; @100000010", "", 4, 4, PlaySimulationType::Normal},
    };
    for (auto const& [type, arg, condition, points, cost, way] : cases) {
        AIBoard const ai(Board().Hand({Follower(1, 1, 4)}));
        auto& card = ai.Field().AllyHandCards[0];
        Tag(card, type, arg, condition);
        PlaySimulationType found;
        EXPECT_EQ(card.GetUseCost(points, EmptyPlayPtn, nullptr, found), cost) << type << " " << points;
        EXPECT_EQ(found, way);
    }
}

TEST(AIPlans, ForbiddenCardsAreNotPlanned) {
    AIBoard const ai(Board().Hand({Follower(1, 1), Spell()}).Foes({Follower(1, 1)}));
    Tag(ai.Their(0), "cannotPlay", "SPELL");
    auto const isBanned = [&](int at) {
        AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, ai.Field().AllyHandCards[at]));
        return IsCannotPlayByTag(ai.Field(), play, EmptyPlayPtn);
    };
    EXPECT_FALSE(isBanned(0));
    EXPECT_TRUE(isBanned(1));
    ai.Their(0).IsDead = true;
    EXPECT_FALSE(isBanned(1));
}

// ---- which targets the AI tries
// Each pair names two targets by their attack. "-" means that this target isn't chosen.
TEST(AIPlans, TwoChoicesAreNotTriedInEveryPair) {
    AIBoard const ai(Board().Hand({Spell()}).Foes({Follower(1, 1), Follower(2, 2), Follower(3, 3)}));
    AICardList const foes = ai.Field().EnemyInplayCards;
    for (bool const isForbidden : {false, true}) {
        AITargetSelects selects(2);
        for (auto& select : selects) select.Candidates = foes;
        selects[1].IsForbiddenSelectedTarget = isForbidden;
        AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, ai.Field().AllyHandCards[0]));
        std::string pairs;
        for (auto const& set : GetAllTargetSelectSimulationPattern(selects, play, ai.Field(), nullptr)) {
            for (int slot = 0; slot < 2; ++slot)
                pairs += set.Get(slot) ? char('0' + set.Get(slot)->Targets[0].Attack()) : '-';
            pairs += ' ';
        }
        EXPECT_EQ(pairs, isForbidden ? "21 31 -2 12 -3 13 " : "11 21 31 -2 -3 ");
    }
}

// ---- whole turns of an AI that knows its cards
struct KnownCard {
    TestCard Card;
    std::vector<AIPlayTagAsset> Tags;
};
struct Turn {
    std::string Moves;  // P: a play, A: an attack, E: an evolution
    PlannedOperation First;
};
Turn PlayTurn(const Board& board, std::initializer_list<KnownCard> known, AISetUpData setUp = {}) {
    AIDataLibrary library;
    for (auto const& [card, tags] : known)
        library.RegisterAllyCommonData({card.row.CardId, false, "", 1, "", "", "", tags});
    EnemyAI thinker(library, setUp, true, 2);
    Turn turn;
    while (!board->IsBattleEnd() && board.Me().IsSelfTurn && turn.Moves.size() < 15) {
        auto const answer = thinker.Think(board.State());
        if (turn.Moves.empty()) turn.First = answer;
        turn.Moves += "AEPF-"[std::min(int(answer.Type), 4)];
        EXPECT_TRUE(RunOperation(*board, answer));
    }
    EXPECT_EQ(thinker.Refused, 0);
    return turn;
}
// A card that damages one or all enemy followers, and says so both in its text and in its AI tag.
KnownCard Hits(const TestCard& card, int id, int damage, bool isAll) {
    auto const amount = std::to_string(damage);
    return {card.Id(id).Skill("(skill:damage)(timing:when_play)(condition:character=me)(target:character=op&target="
                              "inplay&card_type=unit" +
                              std::string(isAll ? "" : "&select_count=1") + ")(option:damage=" + amount + ")"),
            {{card.row.CharType == quivel::CharaType::SPELL ? "playDamage" : "fanfareDamage",
              std::string("ENEMY ; FOLLOWER ; ") + (isAll ? "ALL" : "TARGET") + "_SELECT ; " + amount + " ; 1", ""}}};
}

TEST(AIPlans, DamageToAllComesBeforeTheAttacksThatNeedIt) {
    auto const whale = Hits(Follower(7, 7, 8), 210'000'010, 3, true);
    auto const board = Leaders(Board()
                                   .Mine({Follower(2, 2), Follower(2, 2)})
                                   .Foes({Follower(4, 5), Follower(4, 5)})
                                   .Hand({whale.Card})
                                   .Deck(9));
    auto const turn = PlayTurn(board, {whale});
    EXPECT_EQ(turn.Moves[0], 'P');
    EXPECT_EQ(board.Foe().InPlayCards().Count(), 0);
}

TEST(AIPlans, AWinThatNeedsASpellOnTheWardFirst) {
    for (bool const isAll : {false, true}) {
        auto const spell = Hits(Spell(), isAll ? 210'000'020 : 210'000'030, 3, isAll);
        auto const board = Leaders(
            Board().Mine({Follower(5, 5)}).Foes({Follower(9, 3), Follower(1, 3)}).Hand({spell.Card}).Deck(9), 5);
        Give(board.Their(1), Ability::Guard);
        auto const turn = PlayTurn(board, {spell});
        EXPECT_EQ(turn.Moves, "PA");
        EXPECT_TRUE(!isAll || turn.First.Plan.starts_with("wins:"))
            << turn.First.Plan;  // decided before the target is chosen
        EXPECT_TRUE(board.Foe().Class().IsDead());
    }
}

// A new follower's attack or two spells must remove the Ward first, although another card looks better.
TEST(AIPlans, AWinThatNeedsTheHandOnAWardFirst) {
    KnownCard const runner{
        Follower(3, 3, 2)
            .Id(210'000'130)
            .Skill("(skill:rush)(timing:when_change_inplay)(condition:character=me)(target:character=me)(option:none)"),
        {{"giveSkill", "RUSH", ""}}};
    auto const spell = Hits(Spell(), 210'000'140, 3, false);
    for (auto const& [known, life] : {std::pair{runner, 3}, {spell, 5}}) {
        auto const board = Leaders(Board()
                                       .Mine({Follower(5, 5)})
                                       .Foes({Follower(9, 9), Follower(1, life)})
                                       .Hand({known.Card, known.Card, Follower(9, 9, 9)})
                                       .Deck(9),
                                   5);
        board.Me().CurrentEpCount = 0;
        Give(board.Their(1), Ability::Guard);
        PlayTurn(board, {known});
        EXPECT_TRUE(board.Foe().Class().IsDead()) << life;
    }
}

TEST(AIPlans, TwoSpellsChooseTheirTargetsTogether) {
    auto const three = Hits(Spell(), 210'000'040, 3, false), two = Hits(Spell(), 210'000'050, 2, false);
    auto const board = Leaders(Board().Foes({Follower(1, 3), Follower(7, 5)}).Hand({three.Card, two.Card}).Deck(9));
    EXPECT_EQ(PlayTurn(board, {three, two}).Moves, "PP-");
    ASSERT_EQ(board.Foe().InPlayCards().Count(), 1);
    EXPECT_EQ(board.Their(0).Life(), 3);
}

// A spell that hits its target twice needs only one target.
TEST(AIPlans, SeveralHitsNeedOneTarget) {
    auto spell = Hits(Spell(), 210'000'060, 2, false);
    spell.Tags = {{"playDamage", "ENEMY ; FOLLOWER ; TARGET_SELECT ; 1 ; 2", ""}};
    for (int const others : {0, 1}) {
        auto board = Board().Foes({Follower(5, 2)}).Hand({spell.Card}).Deck(9);
        if (others) board.Foes({Follower(1, 9)});
        EXPECT_EQ(PlayTurn(Leaders(board), {spell}).Moves, "P-");
        EXPECT_EQ(board.Foe().InPlayCards().Count(), others);
    }
}

// The AI doesn't play a card that would empty its own deck.
TEST(AIPlans, TheLastCardOfTheDeckIsNotDrawn) {
    KnownCard const trader{
        Follower(3, 4, 2).Id(210'000'070).Skill(S("draw", "when_play", "character=me&target=deck&random_count=2")),
        {{"playDraw", "2", ""}}};
    for (int const deck : {1, 2, 3}) {
        auto const board = Leaders(Board().Hand({trader.Card}).Deck(deck));
        EXPECT_EQ(PlayTurn(board, {trader}).Moves[0], deck < 3 ? '-' : 'P');
    }
}

std::string BurnsTheirLeader(std::string_view when) {
    return S("damage", when, "character=op&target=inplay&card_type=class", "damage=5");
}
// From now on, the opponent's leader reflects damage by skills.
void GuardTheirLeader(const Board& board, int ownLife) {
    board.Me().Class().AddLifeModifier(board->Make<DamageCardParameterModifier>(board->Stamp(20 - ownLife)));
    auto& guard = board->Make<ReflectionInfo>();
    guard.Type = ReflectionInfo::DamageType::SKILL;
    Give(board.Foe().Class(), Ability::ReflectionClass, &guard);
}
TEST(AIPlans, NoMoveDefeatsItsOwnLeader) {  // the AI's tables don't mention the danger
    struct {
        const char* what;
        int evolutions;
        std::initializer_list<TestCard> mine, hand;
        std::string moves;  // harmless moves must still be made
    } const cases[] = {
        {"a fanfare", 0, {}, {Follower(8, 8).Skill(BurnsTheirLeader("when_play")), Follower(1, 1)}, "P-"},
        {"an evolution", 2, {Follower(2, 2).EvolveSkill(BurnsTheirLeader("when_evolve"))}, {}, "A-"},
        {"a strike",
         0,
         {Follower(4, 4).Skill(BurnsTheirLeader("when_attack")), Follower(1, 1)},
         {Follower(1, 1)},
         "PA-"},
    };
    for (auto const& [what, evolutions, mine, hand, moves] : cases) {
        auto const board = Leaders(Board().Mine(mine).Hand(hand).Deck(9));
        GuardTheirLeader(board, 4);
        board.Me().CurrentEpCount = evolutions;
        EXPECT_EQ(PlayTurn(board, {}).Moves, moves) << what;
        EXPECT_EQ(board.Me().Class().Life(), 4) << what;
    }
}
// If both leaders fall, the side whose turn it is loses. So that is no win, and the AI chooses another target.
TEST(AIPlans, TheFallOfBothLeadersIsNoWin) {
    auto const bomb =
        Follower(9, 3).Skill(S("damage", "when_destroy", "character=both&target=inplay&card_type=class", "damage=5"));
    auto const thrower = Hits(Follower(2, 2), 210'000'150, 3, false).Card;  // no tag tells the AI about its targets
    auto const board = Leaders(Board().Foes({bomb, Follower(2, 2)}).Hand({thrower}).Deck(9), 4);
    board.Me().Class().AddLifeModifier(board->Make<DamageCardParameterModifier>(board->Stamp(16)));
    board.Me().CurrentEpCount = 0;
    EXPECT_EQ(PlayTurn(board, {}).Moves, "P-");
    EXPECT_FALSE(board->IsBattleEnd());
}
TEST(AIPlans, ReflectedDamageIsNoGain) {
    KnownCard const spell{Spell().Id(210'000'080).Skill(BurnsTheirLeader("when_play")),
                          {{"playDamage", "ENEMY_CLASS ; ALL_SELECT ; 5 ; 1", ""},
                           {"playBonus", "EVAL_LEADER_DAMAGE ( ENEMY_CLASS , 5 )", ""}}};
    for (bool const isGuarded : {false, true}) {
        auto const board = Leaders(Board().Hand({spell.Card}).Deck(9));
        if (isGuarded) GuardTheirLeader(board, 15);
        EXPECT_EQ(PlayTurn(board, {spell}).Moves, isGuarded ? "-" : "P-");
    }
}
TEST(AIPlans, ARandomAttackerLeavesTheWinToOthers) {
    for (int seed = 1; seed < 9; ++seed) {
        auto const board =
            Leaders(Board(seed).Mine({Follower(3, 9), Follower(3, 3)}).Foes({Follower(1, 1)}).Deck(9), 3);
        Give(board.My(0), Ability::RandomAttack);
        EXPECT_EQ(PlayTurn(board, {}).Moves, "A") << seed;
        EXPECT_TRUE(board.Foe().Class().IsDead()) << seed;
    }
}
TEST(AIPlans, ARandomAttackerAttacksIfTheGainIsLikely) {
    struct {
        const char* what;
        int ownLife, theirLife;
        std::initializer_list<TestCard> mine, foes;
        bool doesStrike;
    } const cases[] = {
        {"it may win", 20, 3, {Follower(3, 9)}, {}, true},
        {"either leader may fall", 3, 3, {Follower(3, 9)}, {}, false},
        {"nearly all are foes", 20, 20, {Follower(3, 9)}, {Follower(1, 3), Follower(1, 3), Follower(1, 3)}, true},
        {"nearly all are its own", 20, 20, {Follower(3, 9), Amulet(), Follower(0, 3), Follower(0, 3)}, {}, false},
    };
    for (auto const level : {AI_LOGIC_LV::WEAK, AI_LOGIC_LV::MIDDLE, AI_LOGIC_LV::STRONG})
        for (auto const& [what, ownLife, theirLife, mine, foes, doesStrike] : cases) {
            auto const board = Leaders(Board().Mine(mine).Foes(foes).Deck(9), theirLife);
            board.Me().Class().AddLifeModifier(board->Make<DamageCardParameterModifier>(board->Stamp(20 - ownLife)));
            board.Me().CurrentEpCount = 0;
            Give(board.My(0), Ability::RandomAttack);
            EXPECT_EQ(PlayTurn(board, {}, {.logicLv = level}).Moves[0], doesStrike ? 'A' : '-')
                << what << ", level " << int(level);
        }
}

// The first follower attacks random targets. It could destroy its own weak leader, so only the second one may attack.
TEST(AIPlans, OthersAttackAlthoughARandomAttackerMustStay) {
    auto const board = Leaders(Board().Mine({Follower(9, 9), Follower(3, 3)}).Foes({Follower(3, 3)}).Deck(9), 20);
    board.Me().Class().AddLifeModifier(board->Make<DamageCardParameterModifier>(board->Stamp(17)));  // it might fall
    board.Me().CurrentEpCount = 0;
    Give(board.My(0), Ability::RandomAttack);
    EXPECT_EQ(PlayTurn(board, {}, {.logicLv = AI_LOGIC_LV::WEAK}).Moves, "A-");
    EXPECT_EQ(board.Foe().InPlayCards().Count(), 0);
}

// The AI tags of the sample's cards must match what the cards do.
TEST(AIPlans, SimulationsMatchTheBattle) {
    SampleCards const sample(SOURCE_DIR "/build/content", [](int, std::string_view, std::string_view) {});
    std::vector<SampleDeck> decks;
    for (int const clan : {2, 3, 7}) decks.push_back(sample.DeckOf(clan));
    auto library = std::make_shared<AIDataLibrary>();
    for (char const clan : {'0', '2', '3', '7'}) {
        std::ifstream file(SOURCE_DIR "/content/cards/cards_" + std::string(1, clan) + ".csv");
        std::stringstream text;
        text << file.rdbuf();
        for (auto const row : quivel::CsvTable(text.str(), true)) {
            AICardDataAsset card{ParseInt(row[0]), false, "", 1, "", "", "", {}};
            std::string_view rest = row.size() > 23 ? row[23] : "";
            while (!rest.empty()) {
                auto const tag = rest.substr(0, rest.find(" && "));
                auto const split = tag.find(" | ");
                card.TagList.push_back({std::string(tag.substr(0, split)), std::string(tag.substr(split + 3)), ""});
                rest.remove_prefix(std::min(rest.size(), tag.size() + 4));
            }
            library->RegisterCommonData(card);
            library->RegisterAllyCommonData(card);
        }
    }
    auto const report = CheckSimulation(sample.Cards, decks, library, 400, 5, 300);
    EXPECT_GE(report.Operations, 400);
    for (auto const& [reason, difference] : report.Differences)
        ADD_FAILURE() << difference.Count << " " << reason << "\n" << difference.Example;
}
}  // namespace
}  // namespace battle::ai
