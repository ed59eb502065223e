// The AI knows from tags what a card does. These tests simulate tags when cards are played, attack, evolve or are
// destroyed, and when turns end.
#include <gtest/gtest.h>

#include "ai_board.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
namespace {
// Gives tags to cards on small fields, simulates an event and compares what is left as text. Give
// enters tags on the card and in the field's lists, Play simulates playing a card from the hand,
// and Table prints the outcome. Many tag arguments chain filters, a way of selecting and numbers
// such as an amount and a repeat count. Simulations change the field in place, so the loops over
// cases build a new one for each case.
struct Tag {
    const char *Type, *Arg, *Condition = "";
};
void Give(AIVirtualCard& card, std::initializer_list<Tag> tags) {
    for (auto const& [type, arg, condition] : tags) {
        auto const* tag = MakePlayTag({type, arg, condition});
        // A failed ASSERT_TRUE leaves just this function, before the null tag is dereferenced
        // below. The calling test goes on without the remaining tags.
        ASSERT_TRUE(tag) << type << " | " << arg;
        card.Tags.AddTag(*tag, card, nullptr);
        // The field also sorts its cards by their tags, so a tag added after the field was built
        // must be entered there as well.
        card.SelfField().CardListSet.TagClassificationWhenAttachTag(card, *tag);
    }
}
// The card is named by its place in the hand. Playing removes it, so a second call with place 0
// plays the next card. If no targets are passed, the simulation chooses them itself: in the cases
// below, a TARGET_SELECT destroy takes the 4/4 and leaves the 1/1.
void Play(const AIBoard& ai, int hand = 0, AICardList targets = {}) {
    auto& field = ai.Field();
    auto& card = field.AllyHandCards[hand];
    AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, card));
    // The target has to be set before the simulation info is created, because that call receives
    // the situation.
    if (!targets.Empty())
        play.SetTarget(AISelectedTargetInfo(targets, TargetSelectType::Default), AIScriptTokenArgType::TARGET_SELECT);
    PlayCard(play, field, CreatePlaySimulationInfo(card, &play, field));
}
// Returns both sides' followers and the opponent's life, such as "2/3 1/1 | 4/4 : 20".
std::string Table(const AIBoard& ai) {
    std::string text;
    for (bool const isAlly : {true, false}) {
        // Amulets are listed too and print as "0/0", which the tests with countdowns rely on.
        for (auto& card : ai.Field().InplayCards(isAlly))
            if (!card.IsDead) text += std::to_string(card.Attack()) + "/" + std::to_string(card.Life()) + " ";
        text += isAlly ? "| " : ": ";
    }
    return text + std::to_string(ai.Field().EnemyClass->Life());
}

TEST(AITagEffects, WhenPlayed) {  // a 3/3 with tags is played beside a 2/2, against a 1/1 and a 4/4
    int const token = TestCards::All().Add(Follower(1, 2));
    // Names the token by its id, followed by how many to make. The string needs a variable of its
    // own, because the cases keep just the pointer from c_str().
    auto const twoTokens = "@" + std::to_string(token) + " ; 2";
    // The last two numbers of fanfareDamage are the amount and the repeats: "2 ; 1" deals 2 once,
    // and "1 ; 2" deals 1 twice. Both turn the 4/4 into a 4/2 and destroy the 1/1, but the second
    // text has no FOLLOWER filter, so the leader drops to 18 as well. The IS_ENEMY condition is
    // false for one's own card, so that tag does nothing. playBuff includes the played card
    // itself, which becomes a 4/5.
    struct {
        std::initializer_list<Tag> Tags;
        const char* Table;
    } const cases[] = {
        {{{"fanfareDamage", "ENEMY ; FOLLOWER ; ALL_SELECT ; 2 ; 1"}}, "2/2 3/3 | 4/2 : 20"},
        {{{"fanfareDamage", "ENEMY ; ALL_SELECT ; 1 ; 2"}}, "2/2 3/3 | 4/2 : 18"},
        {{{"fanfareDamage", "ENEMY ; FOLLOWER ; ALL_SELECT ; 2 ; 1", "IS_ENEMY"}}, "2/2 3/3 | 1/1 4/4 : 20"},
        {{{"playBuff", "ALLY ; FOLLOWER ; ALL_SELECT ; 1 ; 2 ; PERM"}}, "3/4 4/5 | 1/1 4/4 : 20"},
        {{{"fanfareDestroy", "ENEMY ; FOLLOWER ; TARGET_SELECT"}}, "2/2 3/3 | 1/1 : 20"},
        {{{"summonDamage", "ENEMY ; FOLLOWER ; 2"}}, "2/2 3/3 | 4/2 : 20"},  // hits all, because it names no selection
        {{{"fanfareToken", twoTokens.c_str()}}, "2/2 3/3 1/2 1/2 | 1/1 4/4 : 20"},
    };
    for (auto const& [tags, table] : cases) {
        AIBoard const ai(Board().Hand({Follower(3, 3)}).Mine({Follower(2, 2)}).Foes({Follower(1, 1), Follower(4, 4)}));
        Give(ai.Field().AllyHandCards[0], tags);
        Play(ai);
        EXPECT_EQ(Table(ai), table) << tags.begin()->Type;
    }
}
TEST(AITagEffects, TokensCountForRally) {
    auto const token = "@" + std::to_string(TestCards::All().Add(Follower(1, 2))) + " ; 2";
    AIBoard const ai(Board().Hand({Spell(), Spell(), Follower(1, 1)}));
    auto& field = ai.Field();
    Give(field.AllyHandCards[0], {{"playTokenDraw", token.c_str()}});
    Give(field.AllyHandCards[1], {{"playToken", token.c_str()}});
    Play(ai);
    // Three cards, minus the spell played, plus two drawn tokens.
    EXPECT_EQ(field.AllyHandCards.Count(), 4);
    Play(ai);
    EXPECT_EQ(Table(ai), "1/2 1/2 | : 20");
    // The two tokens put into play count, while the two drawn into the hand before did not.
    EXPECT_EQ(field.AllyRallyCount, 2);
    Give(ai.My(0), {{"playToken", token.c_str()}});  // the tag only counts when its own card is played
    // Both spells are gone, so place 0 now holds the 1/1, which has no tag.
    auto& other = field.AllyHandCards[0];
    AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, other));
    EXPECT_TRUE(GetAllySideTokenIdsOfPlaySituation(field, other, {0}, play).empty());
}
// a 3/3 beside a 2/2 attacks the first enemy or the leader, against a 1/3 and a 4/4
TEST(AITagEffects, WhenAttacking) {
    auto const token = "@" + std::to_string(TestCards::All().Add(Follower(1, 2))) + " ; 1";
    // Own and Beside are places on the AI's side. Foe isn't a place there: it selects the first
    // enemy when the tag is given.
    constexpr int None = -1, Own = 0, Beside = 1, Foe = 2;
    // Without a tag, the 3/3 destroys the 1/3 and takes 1, or brings the leader to 17. attackBuff
    // comes before the damage, so the leader falls to 16. Clash tags also act first: clashDestroy
    // spares the attacker the hit back, and the enemy's clashDamage of 3 destroys the attacker
    // before it strikes. They do nothing when the leader is attacked. The enemy's attackDamage
    // stays idle because its holder isn't the attacker, and attackBreakDamage needs a destroyed
    // target.
    struct {
        int Holder;
        Tag Gift;
        const char *AfterFight, *AfterLeader;
    } const cases[] = {
        {None, {}, "3/2 2/2 | 4/4 : 20", "3/3 2/2 | 1/3 4/4 : 17"},
        {Own, {"attackDamage", "ENEMY ; FOLLOWER ; ALL_SELECT ; 1"}, "3/2 2/2 | 4/3 : 20", "3/3 2/2 | 1/2 4/3 : 17"},
        {Own, {"attackBuff", "SELF ; ALL_SELECT ; 1 ; 0 ; PERM"}, "4/2 2/2 | 4/4 : 20", "4/3 2/2 | 1/3 4/4 : 16"},
        {Own, {"clashDestroy", "CLASH_TARGET"}, "3/3 2/2 | 4/4 : 20", "3/3 2/2 | 1/3 4/4 : 17"},
        {Foe, {"clashDamage", "CLASH_TARGET ; ALL_SELECT ; 3"}, "2/2 | 1/3 4/4 : 20", "3/3 2/2 | 1/3 4/4 : 17"},
        {Foe, {"attackDamage", "ENEMY ; ALL_SELECT ; 9"}, "3/2 2/2 | 4/4 : 20", "3/3 2/2 | 1/3 4/4 : 17"},
        {Own, {"attackToken", token.c_str()}, "3/2 2/2 1/2 | 4/4 : 20", "3/3 2/2 1/2 | 1/3 4/4 : 17"},
        {Beside,
         {"otherAttackBuff", "ATTACKER ; ALL_SELECT ; 2 ; 2 ; PERM"},
         "3/2 4/4 | 4/4 : 20",
         "3/3 4/4 | 1/3 4/4 : 17"},
        {Own, {"attackBreakAttackTwice", ""}, "3/2 2/2 | 4/4 : 20", "3/3 2/2 | 1/3 4/4 : 17"},
        {Own, {"attackBreakDamage", "ENEMY ; CLASS ; ALL_SELECT ; 2"}, "3/2 2/2 | 4/4 : 18", "3/3 2/2 | 1/3 4/4 : 17"},
        {Own, {"afterAttackHeal", "SELF ; 5"}, "3/3 2/2 | 4/4 : 20", "3/3 2/2 | 1/3 4/4 : 17"},
        {Foe, {"afterClashHeal", "ALLY ; CLASS ; ALL_SELECT ; 1"}, "3/2 2/2 | 4/4 : 20", "3/3 2/2 | 1/3 4/4 : 17"},
    };
    for (bool const isOnLeader : {false, true})
        for (auto const& [holder, tag, afterFight, afterLeader] : cases) {
            AIBoard const ai(Board().Mine({Follower(3, 3), Follower(2, 2)}).Foes({Follower(1, 3), Follower(4, 4)}));
            if (holder >= 0) Give(holder == Foe ? ai.Their(0) : ai.My(holder), {tag});
            AISituationInfo attack(
                AIVirtualActionInfo::AttackOn(ai.My(0), isOnLeader ? *ai.Field().EnemyClass : ai.Their(0)));
            bool isUsedUp;
            EXPECT_TRUE(SimulateAttackIfValuable(attack, ai.Field(), false, isUsedUp)) << tag.Type;
            EXPECT_EQ(Table(ai), isOnLeader ? afterLeader : afterFight) << (tag.Type ? tag.Type : "");
            // The row without a tag has a null type, which must not reach the string_view.
            if (tag.Type && std::string_view(tag.Type) == "attackBreakAttackTwice") {
                // The attack is used up either way, and destroying the target gives one back.
                EXPECT_EQ(ai.My(0).AttackableCount, isOnLeader ? 0 : 1);
            }
        }
}

TEST(AITagEffects, AttacksArePredicted) {
    AIBoard const ai(Board().Mine({Follower(3, 3)}).Foes({Follower(1, 3), Follower(4, 4)}));
    auto& attacker = ai.My(0);
    // Both tags hit the attacked card, 2 + 1 = 3, but only the first one reaches the 4/4. The 3
    // equals the 1/3's life, so it counts as destroyed, and the 4/4 survives with 2 left. The
    // attacker's own strike isn't part of these numbers.
    Give(attacker,
         {{"attackDamage", "ENEMY ; FOLLOWER ; ALL_SELECT ; 2"}, {"clashDamage", "CLASH_TARGET ; ALL_SELECT ; 1"}});
    Give(ai.Their(0), {{"clashShield", "SELF ; ALL_SELECT ; WHEN_LEAVE"}});
    AISituationInfo attack(AIVirtualActionInfo::AttackOn(attacker, ai.Their(0)));
    EXPECT_EQ(GetAttackDamageToCertainCard(ai.Field(), attack, ai.Their(0)), 3);
    EXPECT_EQ(GetAttackDamageToCertainCard(ai.Field(), attack, ai.Their(1)), 2);
    EXPECT_TRUE(WillTargetDestroyByAttackTags(attack, ai.Field(), EmptyPlayPtn, ai.Their(0)));
    EXPECT_FALSE(WillTargetDestroyByAttackTags(attack, ai.Field(), EmptyPlayPtn, ai.Their(1)));
    // Predicting must leave the field as it was.
    EXPECT_EQ(Table(ai), "3/3 | 1/3 4/4 : 20");
}

TEST(AITagEffects, OthersReactToASummon) {
    AIBoard const ai(Board().Hand({Follower(3, 3)}).Mine({Follower(2, 2), Follower(1, 1)}));
    // The first filters say whose summon counts, and TRIGGER makes the new card the target. The
    // 3/3 becomes a 4/4 while the holder stays a 2/2.
    Give(ai.My(0), {{"otherSummonBuff", "ALLY ; FOLLOWER ; TRIGGER ; ALL_SELECT ; 1 ; 1 ; PERM"}});
    // Waits for a summon on the enemy's side, so the 1/1 must not grow here.
    Give(ai.My(1), {{"otherSummonBuff", "ENEMY ; SELF ; ALL_SELECT ; 5 ; 5 ; PERM"}});
    Play(ai);
    EXPECT_EQ(Table(ai), "2/2 1/1 4/4 | : 20");
}

TEST(AITagEffects, WhenEvolving) {  // a 2/2 evolves beside a 1/1, against a 1/3 and a 4/4
    // Evolving itself adds 2/2, so the 2/2 becomes a 4/4. With evoEvo the 1/1 evolves too and
    // becomes a 3/3. In otherEvoBuff the filters describe who evolves; no target follows them, so
    // the buff goes to the holder. It does nothing if the holder is the one evolving, whereas
    // selfAndOtherEvoDamage counts that as well.
    struct {
        int Holder;
        Tag Gift;
        const char* Table;
    } const cases[] = {
        {0, {"evoDamage", "ENEMY ; FOLLOWER ; ALL_SELECT ; 1 ; 2"}, "4/4 1/1 | 1/1 4/2 : 20"},
        {0, {"evoDestroy", "ENEMY ; FOLLOWER ; TARGET_SELECT"}, "4/4 1/1 | 1/3 : 20"},
        {0, {"evoBuff", "SELF ; ALL_SELECT ; 1 ; 0 ; PERM"}, "5/4 1/1 | 1/3 4/4 : 20"},
        {0, {"evoEvo", "ALLY ; FOLLOWER ; ALL_SELECT"}, "4/4 3/3 | 1/3 4/4 : 20"},
        {1, {"otherEvoBuff", "ALLY ; FOLLOWER ; ALL_SELECT ; 1 ; 1 ; PERM"}, "4/4 2/2 | 1/3 4/4 : 20"},
        {0, {"otherEvoBuff", "ALLY ; FOLLOWER ; ALL_SELECT ; 1 ; 1 ; PERM"}, "4/4 1/1 | 1/3 4/4 : 20"},
        {0,
         {"selfAndOtherEvoDamage", "ALLY ; FOLLOWER ; ENEMY ; CLASS ; ALL_SELECT ; 2 ; 1"},
         "4/4 1/1 | 1/3 4/4 : 18"},
    };
    for (auto const& [holder, tag, table] : cases) {
        AIBoard const ai(Board().Mine({Follower(2, 2), Follower(1, 1)}).Foes({Follower(1, 3), Follower(4, 4)}));
        Give(ai.My(holder), {tag});
        AISituationInfo evolution(AIVirtualActionInfo::Of(AIOperationType::EVOLVE, ai.My(0)));
        ManualEvolve(evolution, ai.Field());
        EXPECT_EQ(Table(ai), table) << tag.Type;
    }
    AIBoard const ai(Board().Mine({Follower(2, 2)}).Foes({Follower(1, 3), Follower(4, 4)}));
    Give(ai.My(0), {{"evoDamage", "ENEMY ; FOLLOWER ; ALL_SELECT ; 3 ; 1"}, {"evolvedAttackableCount", "2"}});
    AISituationInfo evolution(AIVirtualActionInfo::Of(AIOperationType::EVOLVE, ai.My(0)));
    // Asked before the evolution, because ManualEvolve deals the damage for real on this field.
    // Three damage destroys the 1/3 but not the 4/4.
    EXPECT_TRUE(ai.Field().CheckDestroyByEvoTags(evolution, ai.Their(0)));
    EXPECT_FALSE(ai.Field().CheckDestroyByEvoTags(evolution, ai.Their(1)));
    ManualEvolve(evolution, ai.Field());
    EXPECT_EQ(ai.My(0).MaxAttackableCount(), 2);
}

TEST(AITagEffects, WhenTurnsEndAndStart) {  // a 2/2 beside an amulet with a countdown, against a 1/3
    auto const token = "@" + std::to_string(TestCards::All().Add(Follower(1, 2))) + " ; 1 ; ALLY ; ALLY";
    // The last word of the damage and buff tags names the side whose turn must end or start, seen
    // from the holder. With ALLY, turnEndDamage deals 1 twice after the own turn and nothing after
    // the other's.
    struct {
        Tag Gift;
        const char *AfterOwn, *AfterOther;
    } const cases[] = {
        {{"turnEndDamage", "ENEMY ; ALL_SELECT ; 1 ; 2 ; ALLY"}, "2/2 0/0 | 1/1 : 18", "2/2 0/0 | 1/3 : 20"},
        {{"turnEndBuff", "SELF ; ALL_SELECT ; 1 ; 1 ; ENEMY"}, "2/2 0/0 | 1/3 : 20", "3/3 0/0 | 1/3 : 20"},
        {{"turnEndToken", token.c_str()}, "2/2 0/0 1/2 | 1/3 : 20", "2/2 0/0 | 1/3 : 20"},
        {{"turnStartDamage", "ENEMY ; FOLLOWER ; ALL_SELECT ; 1 ; 1 ; ENEMY"},
         "2/2 0/0 | 1/2 : 20",
         "2/2 0/0 | 1/3 : 20"},
    };
    for (bool const isOwn : {true, false})
        for (auto const& [tag, afterOwn, afterOther] : cases) {
            AIBoard const ai(Board().Mine({Follower(2, 2), Countdown(2)}).Foes({Follower(1, 3)}));
            Give(ai.My(0), {tag});
            auto& field = ai.Field();
            // The end of one side's turn is followed by the start of the other's. That is why
            // turnStartDamage with ENEMY shows up in the results after the own turn.
            AISituationInfo end(AIVirtualActionInfo::Of(AIOperationType::TURNEND, field.Leader(isOwn)));
            TurnEnd(end, field);
            AISituationInfo start(AIVirtualActionInfo::Of(AIOperationType::TURNSTART, field.Leader(!isOwn)));
            TurnStart(start, field);
            EXPECT_EQ(Table(ai), isOwn ? afterOwn : afterOther) << tag.Type << isOwn;
            // A countdown falls when its owner's turn starts, which happens here after the
            // opponent's turn ends.
            EXPECT_EQ(ai.My(1).ChantCount, isOwn ? 2 : 1) << tag.Type;
        }
}

TEST(AITagEffects, ATurnsEndReducesAllCountdowns) {
    AIBoard const ai(Board().Mine({Follower(2, 2), Countdown(3), Countdown(4)}));
    // The text says RANDOM_SELECT and 1, yet both amulets lose 1. No turn start is simulated, so
    // the loss comes from this tag alone.
    Give(ai.My(0), {{"turnEndSubtractCountdown", "ALLY ; RANDOM_SELECT ; 1 ; ALLY"}});
    AISituationInfo end(AIVirtualActionInfo::Of(AIOperationType::TURNEND, *ai.Field().AllyClass));
    TurnEnd(end, ai.Field());
    EXPECT_EQ(ai.My(1).ChantCount, 2);
    EXPECT_EQ(ai.My(2).ChantCount, 3);
}

TEST(AITagEffects, LastWordsRunAfterTheirCardIsDestroyed) {
    auto const token = "@" + std::to_string(TestCards::All().Add(Follower(1, 2))) + " ; 1";
    AIBoard const ai(Board().Hand({Spell()}).Mine({Follower(2, 2)}));
    Give(ai.My(0), {{"lastwordToken", token.c_str()}});
    Give(ai.Field().AllyHandCards[0], {{"playDestroy", "ALLY ; FOLLOWER ; ALL_SELECT"}});
    Play(ai);
    // The destroyed 2/2 is skipped in the text, which leaves the token that its last words put
    // into play.
    EXPECT_EQ(Table(ai), "1/2 | : 20");
}

TEST(AITagEffects, CardsDestroyedLastActAfterAttacksOnTheLeader) {
    AIBoard const ai(Board().Hand({Spell()}).Mine({Follower(2, 2)}).Foes({Follower(1, 1)}));
    // ENEMY is seen from the tag's holder, so the damage is aimed at the AI's 2/2. breakLast
    // postpones it: the 2/2 is unharmed after the spell and falls in the call below.
    Give(ai.Their(0), {{"lastwordDamage", "ENEMY ; FOLLOWER ; ALL_SELECT ; 2"}, {"breakLast", ""}});
    Give(ai.Field().AllyHandCards[0], {{"playDestroy", "ENEMY ; FOLLOWER ; ALL_SELECT"}});
    Play(ai);
    EXPECT_EQ(Table(ai), "2/2 | : 20");
    AISituationInfo attack(AIVirtualActionInfo::Of(AIOperationType::ATTACK, ai.My(0)));
    ai.Field().CallAfterLeaderAttackSimulation(attack);
    EXPECT_EQ(Table(ai), "| : 20");
}
}  // namespace
}  // namespace battle::ai
