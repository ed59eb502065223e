// How the AI plays the sample's cards.
#include <gtest/gtest.h>

#include <fstream>
#include <sstream>

#include "battle/ai/field/ai_virtual_card.h"
#include "battle/ai/field/ai_virtual_field.h"
#include "battle/ai/player/ai_memory.h"
#include "battle/ai/player/ai_player.h"
#include "battle/sample_board.h"
#include "engine/assets/container.h"
#include "engine/data/json.h"

namespace battle::ai {
namespace {
AIDataLibrary PackedTables() {
    std::string const content = SOURCE_DIR "/build/content";
    std::stringstream text;
    text << std::ifstream(content + "/index.json").rdbuf();
    auto const index = engine::Json::Parse(text.str());
    AIDataLibrary tables;
    LoadAIData(tables, [&](const std::string& name) -> std::optional<std::string> {
        auto const bundle = "master_" + name.substr(name.find('/') + 1) + ".pakrel";
        for (auto const& entry : index["files"].Items()) {
            if (entry["name"].ToText() != bundle) continue;
            engine::Container const packed(content + "/files/" + entry["hash"].ToText());
            if (auto const* table = packed.Find("Master/" + name)) return packed.Read(*table);
        }
        return {};
    });
    return tables;
}
constexpr int Plank = 100011020, Giant = 100011050, Cog = 900811060, Cart = 101811090, Boar = 101411030,
              Fox = 101811070, HalfAColossus = 101811020, WrongInstructions = 101814010, Seraline = 101741010,
              Duelist = 101611020, SnuffOut = 101714010, Spirit = 900711010, Ringer = 100711020, Scribe = 100311020,
              Golem = 100311030, ThunderRehearsal = 101414020, GlassGolem = 101311020, DecisiveOrder = 101224010,
              Marshal = 101231010, ClosedSociety = 101612010, Hostess = 101611070, Seams = 101811060,
              TwoBoxes = 101811030, HeavyNoon = 101414040, Thief = 101521020, Widow = 100511010, Hourglass = 101723010,
              OneGlass = 101614030, Refusal = 101614020, UnwrittenEnding = 101334010, FoldAndRelease = 101314010,
              SafeConduct = 101524010, Mountain = 101411070, Lancer = 100211030, Shadow = 100211050, Opener = 100521020;

struct SampleOpponent : EnemyAI {
    SampleOpponent() : EnemyAI(Tables(), SetUp(), true, 2) {}
    static const AIDataLibrary& Tables() {
        static auto const tables = PackedTables();
        return tables;
    }
    static AISetUpData SetUp() {
        AISetUpData setUp;
        setUp.deckName = "ai/ai_deck_1";
        setUp.styleName = "ai/ai_style_sample";
        return setUp;
    }
};
struct OpponentsBoard : SampleBoard {
    OpponentsBoard(const std::vector<int>& hand, const std::vector<int>& mine, const std::vector<int>& theirs) {
        Put(me, me.HandCardList, hand);
        Put(me, me.ClassAndInPlayCardList, mine);
        Put(me.Opponent(), me.Opponent().ClassAndInPlayCardList, theirs);
        for (auto& card : me.InPlayCards()) {
            card.IsSummonDrunkenness = card.IsFirstTurn = false;
            card.AttackableCount = card.MaxAttackableCount();
        }
    }
    void Leave(BattlePlayerBase& side, int life) {
        auto& leader = side.Class();
        leader.AddLifeModifier(state->Make<DamageCardParameterModifier>(state->Stamp(leader.Life() - life)));
    }
    void LeaveFoe(int life) { Leave(me.Opponent(), life); }
    void PlayTurn() {
        while (!state->IsBattleEnd() && me.IsSelfTurn) ASSERT_TRUE(RunOperation(*state, thinker.Think(state)));
    }
    SampleOpponent thinker;
};

// In each case, the AI has two copies of the spell, but only one has a useful target.
TEST(SampleOpponents, NoSpellIsWastedOnAUselessTarget) {
    struct {
        int spell;
        std::vector<int> mine, theirs;
    } const cases[] = {
        {101414030, {}, {Boar, Plank}},  // Headwind
        {101114030, {}, {Boar, Plank}},  // The Wood Forgets
        {DecisiveOrder, {}, {Boar, Giant}},
        {DecisiveOrder, {}, {Boar, Shadow}},  // the follower's Ambush has ended
        {WrongInstructions, {}, {Boar, Plank}},
        {WrongInstructions, {}, {Cog, Giant}},
        {101414040, {}, {Fox}},       // Heavy Noon
        {101524010, {Plank}, {Fox}},  // Safe Conduct
        {FoldAndRelease, {Plank, Plank, Plank, Plank}, {}},
        {100214010, {Plank, Plank, Plank, Plank}, {}},  // Rally
        {100514020, {Plank, Plank, Plank, Plank}, {}},  // Night of Small Lights
    };
    for (auto const& [spell, mine, theirs] : cases) {
        OpponentsBoard board({spell, spell}, mine, theirs);
        board.PlayTurn();
        EXPECT_EQ(board.me.HandCardList.Count(), 1) << spell;
    }
}

TEST(SampleOpponents, ThunderRehearsalCountsItsOwnThunder) {  // it deals three damage, not two
    OpponentsBoard board({ThunderRehearsal}, {}, {GlassGolem});
    board.PlayTurn();
    EXPECT_TRUE(board.me.HandCardList.Empty());
}

TEST(SampleOpponents, APlanSkipsForbiddenCards) {  // spells can't be played while Closed Society is in play
    OpponentsBoard board({DecisiveOrder, Plank, Marshal}, {}, {Hostess});
    auto& foe = board.me.Opponent();
    board.Put(foe, foe.HandCardList, {ClosedSociety});
    AIMemory const memory(board.thinker, board.state);
    auto const society = NameOf(foe.HandCardList[0]);
    for (Operation const& move :
         {EndOfTurn(true), Operation{.Type = OperationType::PLAY, .Card = society}, EndOfTurn(false)})
        ASSERT_TRUE(RunOperation(*board.state, move));
    board.me.Pp = 7;
    board.PlayTurn();
    EXPECT_EQ(board.me.Pp, 1);  // enough play points were left for the Marshal
}

TEST(SampleOpponents, SeralineIsKeptIfSheWouldHitMostlyAllies) {
    for (bool const isWorthIt : {false, true}) {
        OpponentsBoard board({Seraline}, {isWorthIt ? Plank : Giant}, {isWorthIt ? Giant : Plank});
        board.PlayTurn();
        EXPECT_EQ(board.me.HandCardList.Empty(), isWorthIt);
    }
}

TEST(SampleOpponents, TheDuelistOnlyEvolvesForADuel) {
    for (bool const hasFoe : {false, true}) {
        OpponentsBoard board({Duelist}, {}, hasFoe ? std::vector{Plank} : std::vector<int>{});
        board.me.CurrentEpCount = 1;
        board.PlayTurn();
        EXPECT_EQ(board.me.CurrentEpCount, hasFoe ? 0 : 1);
    }
}

// if another follower attracts all effects, the damaged Giant can't be hit
TEST(SampleOpponents, HeavyNoonKnowsItsForcedTarget) {
    for (bool const isAttracted : {false, true}) {
        OpponentsBoard board({HeavyNoon, Plank}, {}, {Giant, Plank});
        auto const& foes = board.me.Opponent().InPlayCards();
        foes[0].AddLifeModifier(board.state->Make<DamageCardParameterModifier>(board.state->Stamp(4)));
        if (isAttracted) Give(foes[1], Ability::ForceSkillTarget);
        board.me.Pp = 2;
        board.PlayTurn();
        EXPECT_EQ(board.me.HandCardList[0].CardId(), isAttracted ? HeavyNoon : Plank);
    }
}

TEST(SampleOpponents, HeavyNoonWaitsForAStrongTarget) {
    for (int const foe : {Cog, Plank}) {
        OpponentsBoard board({HeavyNoon}, {}, {foe});
        board.PlayTurn();
        EXPECT_EQ(board.me.HandCardList.Empty(), foe == Plank);
    }
}

TEST(SampleOpponents, TheThiefTakesLastWordsFromACardThatHasThem) {
    OpponentsBoard board({Thief}, {}, {Plank, Widow, Giant});
    board.PlayTurn();
    EXPECT_TRUE(board.me.InPlayCards()[0].Skills().ReactsTo(Timing::OnWhenDestroyStart));
}

TEST(SampleOpponents, AFollowerWithALargerSuccessorIsNotDestroyed) {
    OpponentsBoard board({}, {Giant}, {Opener, Lancer});
    board.PlayTurn();
    auto const foes = board.me.Opponent().InPlayCards();
    ASSERT_EQ(foes.Count(), 1);
    EXPECT_EQ(foes[0].CardId(), Opener);
}

TEST(SampleOpponents, NoFollowerIsPlayedUnderAnHourglass) {
    for (int const left : {1, 2}) {
        OpponentsBoard board({Plank}, {}, {Hourglass});
        board.me.Pp = 2;
        GiveChantCount(board.me.Opponent().InPlayCards()[0], board.state->Make<ICardChantCountModifier>(left, true));
        board.PlayTurn();
        EXPECT_EQ(board.me.HandCardList.Empty(), left > 1);
    }
}

TEST(SampleOpponents, OnlyStrongFollowersAreKeptFromAttacking) {
    struct {
        std::vector<int> theirs;
        bool mustFirstBeChosen;
        int rest;  // how many of the two spells stay in the hand
        int life = 20;
    } const cases[] = {
        {{Giant, Giant}, false, 0},
        {{Giant, Giant}, true, 1},
        {{Plank, Giant}, false, 1},
        {{Plank, Plank}, false, 2},
        // with little life left, the AI can't wait for larger followers
        {{Lancer, Lancer}, false, 1},
        {{Lancer, Lancer}, false, 0, 10},
    };
    for (auto const& [theirs, mustFirstBeChosen, rest, life] : cases) {
        OpponentsBoard board({OneGlass, Refusal}, {}, theirs);
        board.Leave(board.me, life);
        if (mustFirstBeChosen) Give(board.me.Opponent().InPlayCards()[0], Ability::ForceSkillTarget);
        board.PlayTurn();
        EXPECT_EQ(board.me.HandCardList.Count(), rest)
            << theirs[0] << ' ' << theirs[1] << ' ' << mustFirstBeChosen << ' ' << life;
    }
}

TEST(SampleOpponents, ALargeFoeGoesBeforeSmallFollowersCome) {
    OpponentsBoard board({FoldAndRelease, UnwrittenEnding}, {}, {Mountain});
    board.me.Pp = 6;
    board.PlayTurn();
    EXPECT_TRUE(board.me.Opponent().InPlayCards().Empty());
}

TEST(SampleOpponents, TheSecondBoxIsWorthItsPrice) {  // it's better than a larger card together with a Loose Cog
    OpponentsBoard board({HalfAColossus, Seams, TwoBoxes}, {}, {});
    board.me.Pp = 9;
    board.PlayTurn();
    EXPECT_EQ(board.me.Pp, 0);
}

TEST(SampleOpponents, AnEvolutionWaitsForAFoe) {  // two more damage to the leader aren't worth an evolution
    enum { Nobody, Hidden, Open };
    for (int const foe : {Nobody, Hidden, Open}) {
        OpponentsBoard board({}, {Plank}, foe == Nobody ? std::vector<int>{} : std::vector{Plank});
        if (foe == Hidden) Give(board.me.Opponent().InPlayCards()[0], Ability::Sneak);
        board.me.CurrentEpCount = 1;
        board.PlayTurn();
        EXPECT_EQ(board.me.CurrentEpCount, foe == Open ? 0 : 1);
    }
}

TEST(SampleOpponents, SafeConductIsForAFighter) {
    for (int const own : {Cog, Giant}) {
        OpponentsBoard board({SafeConduct}, {own}, {Giant});
        board.PlayTurn();
        EXPECT_EQ(board.me.HandCardList.Empty(), own == Giant);
    }
}

TEST(SampleOpponents, TheCartsRiderMayWin) {
    OpponentsBoard board({Cog, Cart}, {Plank}, {});
    board.LeaveFoe(4);
    board.PlayTurn();
    EXPECT_TRUE(board.me.Opponent().Class().IsDead());
}

TEST(SampleOpponents, ASpellBetweenTwoAttacksMayWin) {  // the spell can only remove a damaged Ward
    OpponentsBoard board({SnuffOut}, {Seraline, Spirit, Ringer, Ringer}, {Scribe, Golem, Golem});
    board.LeaveFoe(4);
    board.PlayTurn();
    EXPECT_TRUE(board.me.Opponent().Class().IsDead());
}

// these battles once damaged the card after it had evolved
TEST(SampleOpponents, ACardThatEvolvedIntoAnotherHasItsRealValues) {
    for (int const seed : {248, 1809}) {
        IBattleContext silent;
        BattleState state(seed, Sample().Cards, silent);
        StartBattle(*state, Sample().DeckOf(8), Sample().DeckOf(1 + seed % 8), seed);
        SampleOpponent opponent;
        AIMemory const memory(opponent, state);
        Chance chance{std::uint64_t(seed)};
        while (!state->IsBattleEnd()) {
            PlayOn(*state, chance);
            if (state->IsBattleEnd()) break;
            for (bool const isNew : {false, true})  // checks both the remembered field and a new one
                for (auto& card : (isNew ? opponent.LookAt(state) : *opponent.CurrentVirtualField).AllyInplayCards) {
                    auto const& p = card.CardParameter();
                    auto const& real = *card.BaseCard;
                    if (!card.IsUnit) continue;
                    ASSERT_EQ(std::tuple(p.Attack, p.Life, p.DefLife), std::tuple(real.Atk(), real.Life(), real.Life()))
                        << seed << " " << isNew << " " << card.CardName();
                }
        }
    }
}

TEST(SampleOpponents, ACardCanTurnIntoAnotherOneTwice) {
    OpponentsBoard board({WrongInstructions}, {}, {HalfAColossus});
    auto& foe = board.me.Opponent();
    foe.CurrentEpCount = 1;
    AIMemory const memory(board.thinker, board.state);
    auto const spell = NameOf(board.me.HandCardList[0]), half = NameOf(foe.InPlayCards()[0]);
    auto const sees = [&] { return board.thinker.LookAt(board.state).EnemyInplayCards[0].Attack(); };
    for (Operation const& move :
         {EndOfTurn(true), Operation{.Type = OperationType::EVOLVE, .Card = half}, EndOfTurn(false)})
        ASSERT_TRUE(RunOperation(*board.state, move));
    EXPECT_EQ(sees(), 6);
    ASSERT_TRUE(RunOperation(*board.state, {.Type = OperationType::PLAY, .Card = spell, .Selected = {half}}));
    EXPECT_EQ(sees(), 1);
}

TEST(SampleOpponents, TheSpellThatSurelyStopsAnAttackerIsBetter) {
    OpponentsBoard board({OneGlass, Refusal}, {}, {Mountain});
    board.Leave(board.me, 1);
    board.me.Pp = 4;
    board.PlayTurn();
    EXPECT_EQ(board.me.HandCardList[0].CardId(), OneGlass);
}
}  // namespace
}  // namespace battle::ai
