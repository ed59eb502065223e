// How the AI simulates what happens to a single card: damage, removal, buffs and reactions.
#include <gtest/gtest.h>

#include "ai_board.h"
#include "battle/ai/moves/ai_moves.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
namespace {
using Word = AIScriptTokenArgType;
using enum AIBarrierType;

TEST(AICards, BarriersActInTheOrderTheyCame) {
    // The order decides because the second barrier ignores damage up to 3 but lets more through.
    // If 5 is first cut by 2, the remaining 3 is ignored. The other way round, 5 passes and is
    // then cut to 3.
    AIBarrierText const cut{DamageCut, Word::ALL_DAMAGE, {}, 2}, clip{DamageClipping, Word::ALL_DAMAGE, {}, 0, 3};
    // The rows with a shield show which sources it covers. One against skills also stops spells,
    // but one against spells doesn't stop other skills.
    struct {
        std::vector<AIBarrierText> barriers;
        AIDamageBy by;
        int damage, left;
    } const cases[] = {
        {{cut, clip}, AIDamageBy::Attack, 5, 0},
        {{clip, cut}, AIDamageBy::Attack, 5, 3},
        {{{Shield, Word::SKILL_DAMAGE}}, AIDamageBy::Spell, 4, 0},
        {{{Shield, Word::SPELL_DAMAGE}}, AIDamageBy::Skill, 4, 4},
        {{{Shield, Word::ATTACK_DAMAGE}}, AIDamageBy::Skill, 4, 4},
        {{{DamageClippingLifeLowerLimit}}, AIDamageBy::Attack, 9, 3},
    };
    for (auto const& [barriers, by, damage, left] : cases) {
        // The life of 4 matters for the last row. Its barrier lets 3 of 9 damage through, so that
        // 1 life would be left.
        AIBoard const ai(Board().Mine({Follower(1, 4)}));
        for (auto const& barrier : barriers) AddBarrier({&ai.My(0)}, ai.My(0), barrier);
        EXPECT_EQ(ai.My(0).SimulateDamageAmount(damage, by), left) << damage << " by " << int(by);
    }
}

TEST(AICards, AShieldEndsWithTheFirstHit) {
    AIBoard const ai(Board().Mine({Follower(1, 4)}));
    AddBarrier({&ai.My(0)}, ai.My(0), {Shield, Word::ALL_DAMAGE, {Word::WHEN_DAMAGED}});
    AISituationInfo hit(&ai.My(0), nullptr, nullptr, AIOperationType::UNKNOWN);
    // The first hit is stopped and uses up the shield. The second one does its full 3 damage,
    // which leaves 1 of 4 life.
    EXPECT_EQ(ai.My(0).AddDamage(hit, 3, true), 0);
    EXPECT_EQ(ai.My(0).AddDamage(hit, 3, true), 3);
    EXPECT_EQ(ai.My(0).Life(), 1);
}

// Some effects replace one kind of removal by another, as in the rules.
TEST(AICards, EffectsReplaceKindsOfRemoval) {
    enum End { Stays, Destroyed, Banished, Returned };
    // An indestructible card resists only destruction by a skill. Without a skill, it is
    // destroyed, or banished if that replaces destruction. In the last row, the return would
    // become a banishment and then a destruction, which is blocked, so the card returns after all.
    struct {
        AIRemovalType type;
        // banishes: other kinds of removal banish the card instead
        bool isFromSkill, banishes, destroys, isIndestructible;
        End end;
    } const cases[] = {
        {AIRemovalType::Destroy, true, false, false, false, Destroyed},
        {AIRemovalType::Destroy, true, false, false, true, Stays},
        {AIRemovalType::Destroy, false, false, false, true, Destroyed},
        {AIRemovalType::Destroy, false, true, false, true, Banished},
        {AIRemovalType::Destroy, true, true, false, true, Stays},
        {AIRemovalType::Destroy, true, true, true, false, Destroyed},
        {AIRemovalType::Banish, true, false, true, false, Destroyed},
        {AIRemovalType::Bounce, true, true, false, false, Banished},
        {AIRemovalType::Bounce, true, true, true, true, Returned},
    };
    for (auto const& c : cases) {
        AIBoard const ai(Board().Foes({Follower(1, 1)}));
        auto& card = ai.Their(0);
        if (c.banishes) card.GiveRemoveByBanish();
        if (c.destroys) card.GiveRemoveByDestroy();
        card.IsIndestructible = c.isIndestructible;
        AISituationInfo move(&card, nullptr, nullptr, AIOperationType::UNKNOWN);
        card.RemoveCard(&move, c.type, c.isFromSkill);
        auto const& lists = ai.Field().CardListSet;
        // A returned card is noted in the move, while destroyed and banished ones are in lists of
        // the field. If none of them has the card, it stayed. A failure prints the number of its
        // row.
        EXPECT_EQ(!lists.EnemyDestroyedCards().Empty() ? Destroyed
                  : !lists.BanishedCards().Empty()     ? Banished
                  : !move.BounceCardList.Empty()       ? Returned
                                                       : Stays,
                  c.end)
            << &c - cases;
        // Only a destroyed card adds to the cemetery, and it adds exactly one. The argument false
        // asks for the enemy's side, where the card was.
        EXPECT_EQ(ai.Field().VirtualCemetery.GetCemeteryCount(false), c.end == Destroyed);
    }
}

// At the end of the turn, a buff for one turn ends, and a permanent one stays.
TEST(AICards, BuffsForOneTurnEndWithIt) {
    AIBoard const ai(Board().Mine({Follower(2, 3)}));
    AISituationInfo turnEnd(ai.Field().AllyClass.Get(), nullptr, nullptr, AIOperationType::TURNEND);
    ai.My(0).GiveBuff(&turnEnd, {2, 2}, true);
    ai.My(0).GiveBuff(&turnEnd, {1, 1}, false);
    // Packs both values into one number: attack 2 + 2 + 1 = 5 and life 3 + 2 + 1 = 6 give 56.
    // Without the buff for one turn, 3 and 4 remain, which give 34.
    EXPECT_EQ(ai.My(0).Attack() * 10 + ai.My(0).Life(), 56);
    ai.Field().TagPreprocessContainer.SimulateAllTurnEndInfo(true, turnEnd);
    EXPECT_EQ(ai.My(0).Attack() * 10 + ai.My(0).Life(), 34);
}

// If a follower may attack more or less often in a turn, the attacks that it has left change with that.
TEST(AICards, AttacksLeftChangeWithTheirMaximum) {
    // The attacks left change by as much as the maximum does. With none of 1 left, a new maximum
    // of 2 gives 0 + 1 = 1, so the attack already made still counts.
    for (auto const& [before, left, after, expected] : {std::array{1, 1, 2, 2}, {2, 2, 1, 1}, {1, 0, 2, 1}}) {
        AIBoard const ai(Board().Mine({Follower(2, 3)}));
        ai.My(0).CardParameter().MaxAttackableCount = std::int16_t(before);
        ai.My(0).AttackableCount = std::int16_t(left);
        ai.My(0).GiveAttackableCount(after);
        EXPECT_EQ(ai.My(0).AttackableCount, expected) << before << left << after;
    }
}

// A tag can count how often something happens in a turn, up to a maximum.
TEST(AICards, ActivationsAreCountedUpToAMaximumPerTurn) {
    AIBoard const ai(Board().Mine({Follower(1, 1), Follower(2, 2)}).Foes({Follower(3, 3)}));
    auto& holder = ai.My(0);
    // The filters accept cards of the own side with more than 1 attack, which excludes the holder
    // itself. The 2 is the maximum per turn, and @77 is the key under which the count is read
    // below.
    holder.Tags.AddTag(*MakePlayTag({"healActivateCount", "ALLY ; ATK_INF ; 1 ; 2 ; ALLY ; @77 ; 1", ""}), holder,
                       nullptr);
    auto& recorder = ai.Field().SkillActivateCountRecorder;
    // The recorder reads the tags from the field, so this has to come after the tag was added.
    recorder.UpdateFromVirtualField(ai.Field());
    auto const heal = [&](AIVirtualCard& card) {
        recorder.Increment(AIPlayTagType::HealActivateCount, &card, EmptyPlayPtn, nullptr);
    };
    // Asks through the script language, as the tables do. The second value becomes true only when
    // the count has reached its maximum.
    auto const told = [&] {
        auto const value = [&](const char* text) {
            return AIPolishConvertedExpression(text).EvalArg(&holder, EmptyPlayPtn, ai.Field(), nullptr);
        };
        return std::pair(int(value("SKILL_ACTIVATE_COUNT ( ALLY , @77 , 1 )")),
                         value("IS_SKILL_OCCURRED ( ALLY , @77 , 1 )") > 0);
    };
    heal(ai.My(0)), heal(ai.Their(0)), heal(ai.My(1));  // only the last one matches the filters
    EXPECT_EQ(told(), std::pair(1, false));
    // This makes three matching heals in total, but the count stops at 2.
    heal(ai.My(1)), heal(ai.My(1));
    EXPECT_EQ(told(), std::pair(2, true));
    // This reset leaves the count of the own card alone. Only the one with true clears it.
    recorder.ResetOnTurnStart(false);
    EXPECT_EQ(told(), std::pair(2, true));
    recorder.ResetOnTurnStart(true);
    EXPECT_EQ(told(), std::pair(0, false));
}

// Reactions run one after the other, and an endless chain is cut off.
TEST(AICards, ReactionsRunInOrderAndEnd) {
    AIBoard const ai(Board().Mine({Follower(1, 1)}));
    // A static variable can be used in the lambda without capturing it. It also keeps its value
    // between runs, so it has to be cleared first.
    static std::string order;
    order.clear();
    AISituationInfo move(&ai.My(0), nullptr, nullptr, AIOperationType::PLAY);
    // Each kind of step adds its own letter. The first one queues a third step while the second is
    // still waiting, so "acb" would mean that the new step had jumped the queue.
    auto const say = [](const AIExecutingAction& action, AISituationInfo& s) {
        order += action.IsStart ? 'a' : action.HasPattern ? 'b' : 'c';
        if (action.IsStart)  // the new step runs after those that are already queued
            s.RegisterNewProcessInfo(nullptr, TriggerType::Undefined).AddExecutingAction({.Run = action.Run});
    };
    move.RegisterNewProcessInfo(nullptr, TriggerType::Undefined).AddExecutingAction({.Run = say, .IsStart = true});
    move.RegisterNewProcessInfo(nullptr, TriggerType::Undefined).AddExecutingAction({.Run = say, .HasPattern = true});
    move.ExecuteAllSkillProcess();
    EXPECT_EQ(order, "abc");

    static int echoes;
    echoes = 0;
    // Each run queues the next one, so this chain never ends by itself.
    auto const echo = [](const AIExecutingAction& action, AISituationInfo& s) {
        ++echoes;
        s.RegisterNewProcessInfo(nullptr, TriggerType::Undefined).AddExecutingAction({action.Run});
    };
    move.RegisterNewProcessInfo(nullptr, TriggerType::Undefined).AddExecutingAction({echo});
    move.ExecuteAllSkillProcess();
    // The three steps that the same move ran before don't use up the limit. It applies to each
    // call of ExecuteAllSkillProcess anew.
    EXPECT_EQ(echoes, AISituationInfo::MaxProcesses);
}
}  // namespace
}  // namespace battle::ai
