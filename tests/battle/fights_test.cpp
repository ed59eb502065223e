// Values, damage and abilities on small boards, without the skill queue.
#include <gtest/gtest.h>

#include "battle/board.h"
#include "battle/flow/action_processor.h"
#include "battle/moves/damage.h"

namespace battle {
namespace {
// Creates an object that belongs to the battle. The tests pass on only its address, so a local
// variable could be gone while the card still refers to it.
template <class M, class... A>
M& Made(const Board& board, A... a) {
    return (*board).Make<M>(a...);
}

// A card has an ability until every card that gave it has taken it back.
TEST(Abilities, AreCountedPerGiver) {
    auto board = Board().Mine({Follower(2, 3)});
    auto& card = board.My(0);
    auto& store = card.SkillApplyInformation;
    auto &first = Made<GuardInfo>(board), &second = Made<GuardInfo>(board);
    Give(card, Ability::Guard, &first);
    Give(card, Ability::Guard, &second);
    Deprive(card, Ability::Guard, &first);
    EXPECT_TRUE(store.Has(Ability::Guard));
    Deprive(card, Ability::Guard, &first);  // this giver's ability is already gone
    EXPECT_TRUE(store.Has(Ability::Guard));
    // Takes no giver: it removes what the second one still gives, together with the stored infos.
    ForceDeprive(card, Ability::Guard);
    EXPECT_FALSE(store.Has(Ability::Guard));
    EXPECT_TRUE(store.GrantInfos.Empty());

    Deprive(card, Ability::Drain);  // taken away before it was given, so the next gift only cancels that out
    Give(card, Ability::Drain);
    EXPECT_FALSE(store.Has(Ability::Drain));

    Give(card, Ability::CantActivateFanfareUnit);  // has an effect on leaders only
    EXPECT_EQ(store.Count(Ability::CantActivateFanfareUnit), 0);
}

// A card that loses its skills keeps its changed attack and life. Only a full reset removes these, too.
TEST(Abilities, LosingSkillsKeepsAttackAndLife) {
    // The card gets one of each kind: a buff, a protection, a shield and a changed attack. The
    // first reset keeps 2 + 2 = 4 attack, and the full one goes back to the printed 2.
    auto board = Board().Mine({Follower(2, 3)});
    auto& card = board.My(0);
    Give(card, Ability::Buff);
    Give(card, Ability::UntouchableBySpell);
    Give(card, Ability::ShieldAll, &Made<ShieldInfo>(board));
    card.AddOffenseModifier(Made<OffenseAddModifier>(board, 2));
    InitializeInformationWithoutLifeOffenseModifier(card, false);
    auto& store = card.SkillApplyInformation;
    EXPECT_TRUE(store.Has(Ability::Buff));
    EXPECT_FALSE(store.Has(Ability::UntouchableBySpell));
    EXPECT_FALSE(store.IsDamageCutProtection());
    EXPECT_EQ(card.Atk(), 4);
    InitializeInformation(card, false);
    EXPECT_EQ(card.Atk(), 2);
}

// Skills can store numbers on a card, by place or by name. Places that don't exist are ignored.
TEST(Abilities, StoredNumbersCanBeChanged) {
    auto board = Board().Mine({Follower(2, 3)});
    auto& card = board.My(0);
    auto const& memory = card.SkillApplyInformation.Remember();
    int const values[] = {1, 2};
    // No numbers are stored yet, so even place 0 doesn't exist and the 9 must leave no trace.
    AddSkillGenericValue(card, 9, 0);
    SetSkillGenericArray(card, values);
    // Of these places, only 1 lies inside the two stored numbers, so 2 becomes 7. Places -1 and 2
    // test both ends.
    for (int const index : {-1, 1, 2}) AddSkillGenericValue(card, 5, index);
    EXPECT_EQ(memory.SkillGenericValueArray[0], 1);
    EXPECT_EQ(memory.SkillGenericValueArray[1], 7);
    // Storing under a name that is already there replaces the number. One entry with the value 4
    // remains.
    for (int const value : {3, 4}) SetSkillGenericKeyAndValue(card, "moon", value);
    ASSERT_EQ(memory.SkillGenericKeyAndValue.Count(), 1);
    EXPECT_EQ(memory.SkillGenericKeyAndValue[0].Value, 4);
}

// In a replay, the recorded marks around a card tell which abilities it has.
TEST(Abilities, AreSetFromTheMarksOfAReplay) {
    using enum InplaySkillEffect;
    auto board = Board().Mine({Follower(2, 3)});
    auto& card = board.My(0);
    auto& store = card.SkillApplyInformation;
    Give(card, Ability::Guard, &Made<GuardInfo>(board));
    Give(card, Ability::ShieldSpell, &Made<ShieldInfo>(board));
    // The marks don't map one to one to abilities: SkillCantAtkAll turns on both the class and the
    // unit ability, while Killer turns on none. Guard and ShieldSpell have no mark in the list, so
    // they are switched off although they were given.
    UpdateAllSkillEffectInReplay(card, {Sneak, SkillCantAtkAll, ReflectionClass, Killer});
    for (auto a : {Ability::Sneak, Ability::SkillCantAtkClass, Ability::SkillCantAtkUnit, Ability::ReflectionClass})
        EXPECT_TRUE(store.Has(a)) << int(a);
    for (auto a : {Ability::Guard, Ability::ShieldSpell, Ability::Killer}) EXPECT_FALSE(store.Has(a)) << int(a);
    EXPECT_EQ(store.Count(Ability::Guard), 1);  // the count of givers is kept
    // A new list replaces the earlier one instead of adding to it, so the reflection ends here.
    UpdateAllSkillEffectInReplay(card, {DamageCutProtection});
    EXPECT_TRUE(store.IsDamageCutProtection());
    EXPECT_FALSE(store.Has(Ability::ReflectionClass));
}

TEST(Damage, ShieldsComeBeforeCutsAndLimits) {
    using Type = DamageCutInfo::DamageType;
    // For clip and lowerLimit, -1 means that the card has none, because 0 would be a real limit. A
    // cut of 0 means no cut.
    struct Case {
        const char* name;
        Ability shield;  // Count means no shield
        int cut;
        Type cutOf;
        int clip, lowerLimit;
        int damage;
        bool isSkill, isSpell;
        int expected;
    };
    Case const cases[] = {
        {"plain", Ability::Count, 0, {}, -1, -1, 5, false, false, 5},
        {"cut and clipped", Ability::Count, 2, Type::ALL, 1, -1, 5, false, false, 1},
        {"cut away", Ability::Count, 7, Type::ALL, -1, -1, 5, false, false, 0},
        {"cut of skills only", Ability::Count, 2, Type::SKILL, -1, -1, 5, false, false, 5},
        {"cut of skills", Ability::Count, 2, Type::SKILL, -1, -1, 5, true, false, 3},
        {"shield against attacks", Ability::ShieldAttack, 0, {}, -1, -1, 5, true, false, 5},
        {"shield against spells", Ability::ShieldSpell, 0, {}, -1, -1, 5, true, true, 0},
        {"keeps one life", Ability::Count, 0, {}, -1, 1, 7, false, false, 4},
    };
    for (auto& c : cases) {
        auto board = Board().Mine({Follower(1, 5)});
        auto& card = board.My(0);
        if (c.shield != Ability::Count) Give(card, c.shield, &Made<ShieldInfo>(board));
        if (c.cut) {
            auto& cut = Made<DamageCutInfo>(board);
            cut.CutAmount = c.cut;
            cut.Type = c.cutOf;
            Give(card, Ability::DamageCut, &cut);
        }
        if (c.clip >= 0 || c.lowerLimit >= 0) {
            auto& clip = Made<DamageClippingInfo>(board);
            // With only a lower limit, ClippingMax keeps its default, so the limit is tested
            // without a cap.
            if (c.clip >= 0) clip.ClippingMax = c.clip;
            clip.LifeLowerLimit = c.lowerLimit;
            Give(card, Ability::DamageMaxClipping, &clip);
        }
        // Some results by hand: 5 - 2 = 3 is then capped to 1, and a cut of 7 stops at 0 instead
        // of healing. A follower with 5 life and a lower limit of 1 takes only 4 of 7 damage.
        EXPECT_EQ(CalculateFinalDamageAmount(card, c.damage, c.isSkill, c.isSpell), c.expected) << c.name;
    }
}

// The modifiers are given in the order 2, 1, 3 on purpose, so the test fails if they are applied
// as they were given instead of by OrderCount.
TEST(Damage, ModifiersApplyInTheOrderTheyWerePublished) {
    auto board = Board().Mine({Follower(3, 3)});
    auto& card = board.My(0);
    auto modifier = [&](BattleCardBase& on, int order, bool isSet, int damage, const char* type, bool isUseClass) {
        auto& m = Made<DamageModifier>(board);
        m.DamageType = type;
        m.IsUseClass = isUseClass;
        m.IsSet = isSet;
        m.OrderCount = order;
        m.Damage = damage;
        Give(on, Ability::AddDamage, &m);
    };
    modifier(card, 2, false, 1, "spell", false);  // the card's own modifiers apply to all kinds of damage
    modifier(card, 1, true, 4, "_OPT_NULL_", false);
    modifier(board.Me().Class(), 3, false, 10, "spell_and_field", true);
    // The attack of 3 is first set to 4 and then raised by 1. The leader's modifier is limited to
    // spells and fields, so it doesn't count here.
    EXPECT_EQ(DamageCalculationAtkTypeAttack(card).Damage, 5);
    // Damage from a field starts at 0 and goes 4, 5, 15, because now the leader's +10 applies as
    // well.
    EXPECT_EQ(DamageParam::Of(0, card, "field").Damage, 15);
}

// The damage is thrown back once and must then stay where it lands, although that leader reflects
// damage, too.
TEST(Damage, TwoReflectingLeadersCauseNoEndlessLoop) {
    auto board = Board();
    for (auto* side : {&board.Me(), &board.Foe()})
        Give(side->Class(), Ability::ReflectionClass, &Made<ReflectionInfo>(board));
    auto& mine = board.Me().Class();
    auto const result = mine.ApplyDamage({3, &board.Foe().Class()}, {});
    EXPECT_TRUE(result.IsReflectedDamage);
    // The two leaders start with 40 life together. A sum of 37 shows that the 3 damage was dealt
    // exactly once, whichever leader took it.
    EXPECT_EQ(mine.Life() + board.Foe().Class().Life(), 37);
}

TEST(Leaders, CanSurviveOnce) {
    // The revival summons a follower by this id, so it has to be registered first.
    TestCards::All().Add(Follower(7, 7).Id(104'741'020));
    for (bool const isDestroyed : {false, true}) {
        auto board = Board().Mine({Follower(1, 1), Follower(2, 2)}).Foes({Follower(3, 3)});
        auto& leader = board.Foe().Class();
        Give(leader, Ability::LifeZeroActivateZadeSkill);
        Give(board.My(0), Ability::Independent);
        // The damage is more than the leader's life, but the ability holds back its death until
        // the revival is resolved below.
        DamageLife(leader, 23);
        EXPECT_FALSE(leader.IsDead());
        // A leader that a skill has destroyed can't be saved: the ability is used up all the same,
        // but the leader stays dead.
        leader.IsDestroyedBySkill = isDestroyed;
        LifeZeroActivateZadeSkill(leader);
        EXPECT_FALSE(leader.SkillApplyInformation.Has(Ability::LifeZeroActivateZadeSkill));
        EXPECT_EQ(leader.IsDead(), isDestroyed);
        if (isDestroyed) continue;
        EXPECT_EQ(leader.Life(), 10);
        EXPECT_EQ(leader.MaxLife(), 10);
        // Of the own two followers, only the Independent one is left. The enemy's 3/3 is gone as
        // well, and the summoned 7/7 has taken its place.
        EXPECT_EQ(board.Me().InPlayCards().Count(), 1);
        ASSERT_EQ(board.Foe().InPlayCards().Count(), 1);
        EXPECT_EQ(board.Their(0).Atk(), 7);
    }
}

TEST(Attacks, AreAllowedByTheRules) {
    // Each value is one bit, so a case can combine several, such as First | Rush for a follower
    // with rush that has just arrived.
    enum : unsigned { Quick = 1, Rush = 2, First = 4, Guarded = 8, Ignores = 16, SneakingGuard = 32, Tired = 64 };
    struct Case {
        const char* name;
        unsigned state;
        bool leader, follower;
    } const cases[] = {
        {"since an earlier turn", 0, true, true},
        {"just arrived", First, false, false},
        {"storm", First | Quick, true, true},
        {"rush", First | Rush, false, true},
        {"a guard in the way", Guarded, false, false},
        {"past the guard", Guarded | Ignores, true, true},
        {"a hidden guard", Guarded | SneakingGuard, true, true},
        {"has attacked", Tired, false, false},
    };
    for (auto& c : cases) {
        auto board = Board().Mine({Follower(2, 2)}).Foes({Follower(1, 1), Follower(1, 1)});
        auto& card = board.My(0);
        // Board makes cards ready to attack, so a card that has just arrived needs both marks set
        // again.
        if (c.state & First) card.IsFirstTurn = card.IsSummonDrunkenness = true;
        if (c.state & Quick) Give(card, Ability::Quick);
        if (c.state & Rush) Give(card, Ability::Rush, &Made<RushInfo>(board));
        if (c.state & Ignores) Give(card, Ability::IgnoreGuard);
        if (c.state & Tired) card.AttackableCount = 0;
        // The guard is the second enemy follower, while the attack below aims at the first. This
        // shows that a guard protects the other followers as well as the leader.
        if (c.state & Guarded) Give(board.Their(1), Ability::Guard, &Made<GuardInfo>(board));
        // A guard that can't be attacked itself must not block the way, so both targets are open
        // again.
        if (c.state & SneakingGuard) Give(board.Their(1), Ability::Sneak);
        EXPECT_EQ(CanCardAttackTarget(card, board.Foe().Class()), c.leader) << c.name;
        EXPECT_EQ(CanCardAttackTarget(card, board.Their(0)), c.follower) << c.name;
    }
}
}  // namespace
}  // namespace battle
