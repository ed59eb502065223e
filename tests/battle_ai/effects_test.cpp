// How the AI simulates effects: their targets, their damage, and the cards that they move.
#include "battle/ai/effects/effects.h"

#include <gtest/gtest.h>

#include "ai_board.h"
#include "battle/ai/ai_console.h"
#include "battle/ai/effects/skills/skill_effects.h"
#include "battle/ai/tags/ai_tag_arguments.h"

namespace battle::ai {
namespace {
using enum AIScriptTokenArgType;
using Select = AIScriptTokenArgType;

// A card that "my" side plays. Its effects hit the opponent's side, unless a test says otherwise.
struct Effects : AIBoard {
    explicit Effects(const Board& seen) : AIBoard(seen) {}
    // The effect is called in the name of my leader, so it counts as its source. The call points
    // to the one play of this object, so a target that an effect stores there is still known to
    // the next effect.
    AIEffectCall On(AICardList candidates, Select select = ALL_SELECT, int count = 1) {
        return {*Field().AllyClass, Field(), EmptyPlayPtn, &play, std::move(candidates), select, count};
    }
    AIEffectCall OnFoes(Select select = ALL_SELECT, int count = 1) {
        return On(Field().EnemyInplayCards, select, count);
    }
    std::vector<int> Lives(bool isAlly = false) const {  // 0 for destroyed followers
        std::vector<int> lives;
        for (auto const& card : Field().InplayCards(isAlly)) lives.push_back(card.IsDead ? 0 : card.Life());
        return lives;
    }
    // A failed ASSERT leaves just this helper, not the test that called it. The card is named as
    // the source of its own tag, and the tag has no timing (NONE), so it doesn't expire at the end
    // of a turn.
    void Give(AIVirtualCard& card, const char* type, const std::string& text) {
        auto const* tag = MakePlayTag({type, text, ""});
        ASSERT_TRUE(tag) << type << " | " << text;
        card.Tags.AttachTag({tag, NONE, card.Name(), card.Name()}, card, nullptr);
    }
    // The base class is constructed before this member, so Field() can already be used here.
    AISituationInfo play{Field().AllyClass.Get(), nullptr, nullptr, AIOperationType::PLAY};
};
using Lives = std::vector<int>;

// The foes are a 1/2, a 4/3 and a 1/5. OLDEST_SELECT deals its damage as one pool from left to
// right: 4 damage kills the first (2), and the remaining 2 leave the second at 1. With 8, the pool
// is spent as 2, 3 and 3, so the third keeps 2.
TEST(AIEffects, TheSelectionDecidesWhichCardsAreHit) {
    struct {
        Select select;
        int count, damage, times;
        Lives left;
    } const cases[] = {
        {ALL_SELECT, 1, 3, 1, {0, 0, 2}},          {ALL_SELECT, 1, 1, 2, {0, 1, 3}},
        {RANDOM_SELECT, 1, 3, 1, {2, 3, 2}},        // assumes the worst target: the follower that survives the damage
        {RANDOM_MULTI_SELECT, 9, 2, 1, {0, 1, 3}},  // hits each follower at most once
        {TARGET_SELECT, 1, 3, 1, {2, 0, 5}},        // the AI would choose the strongest
        {OLDEST_SELECT, 1, 4, 1, {0, 1, 5}},       {OLDEST_SELECT, 1, 8, 1, {0, 0, 2}},
    };
    for (auto const& [select, count, damage, times, left] : cases) {
        // The board is built anew for each case, because the effects change the field.
        Effects ai(Board().Foes({Follower(1, 2), Follower(4, 3), Follower(1, 5)}));
        DamageTargets(ai.OnFoes(select, count), damage, times);
        EXPECT_EQ(ai.Lives(), left) << ToString(select) << ' ' << damage;
    }
}

// The 5/4 is chosen first and goes from 4 to 3 life. The buff of -1 life then finds it in the play
// and leaves 2, while the 1/4 is untouched.
TEST(AIEffects, TheChosenTargetStays) {
    Effects ai(Board().Foes({Follower(1, 4), Follower(5, 4)}));
    DamageTargets(ai.OnFoes(TARGET_SELECT), 1);  // the choice is stored, and the next effect hits the same target
    BuffTargets(ai.OnFoes(TARGET_SELECT), {0, -1}, false);
    EXPECT_EQ(ai.Lives(), (Lives{4, 2}));
    // The second target has its own place in the play, so it can differ from the first. Three hits
    // of 1 damage take this follower from 4 life to 1.
    ai.play.SetSingleTargetInInfo(&ai.Their(0), TargetSelectType::Default, SECOND_TARGET_SELECT);
    DamageTargets(ai.OnFoes(SECOND_TARGET_SELECT), 1, 3);
    EXPECT_EQ(ai.Lives(), (Lives{1, 2}));
    // A stored target isn't replaced by a candidate. The effect wants the first follower but is
    // offered the second, so it destroys nothing.
    DestroyTargets(ai.On({&ai.Their(1)}, SECOND_TARGET_SELECT));  // the stored target isn't among the candidates
    EXPECT_EQ(ai.Lives(), (Lives{1, 2}));
}

TEST(AIEffects, RemainingDamageHitsTheLeader) {
    Effects ai(Board().Foes({Follower(1, 2), Follower(1, 2)}));
    auto& leader = *ai.Field().EnemyClass;
    ai.Their(1).IsIndestructible = true;  // doesn't protect against damage
    // The leader comes first among the candidates and still gets just what the followers leave
    // over: 5 - 2 - 2 = 1, so 20 becomes 19.
    DamageTargets(ai.On({&leader, &ai.Their(0), &ai.Their(1)}, OLDEST_SELECT), 5);
    EXPECT_EQ(ai.Lives(), (Lives{0, 0}));
    EXPECT_FALSE(ai.Their(1).IsOnField);
    EXPECT_EQ(leader.Life(), 19);
}

// The damage returns to the side that caused it. That is my leader, whom On() names as the source:
// 20 - 3 = 17.
TEST(AIEffects, ALeaderReflectsDamage) {
    Board const board;
    // The ability must be given before the AI's field is made from the board, or the field
    // wouldn't know it.
    battle::Give(board.Foe().Class(), Ability::ReflectionClass);
    Effects ai(board);
    DamageTargets(ai.On({&*ai.Field().EnemyClass}), 3);
    EXPECT_EQ(ai.Field().EnemyClass->Life(), 20);
    EXPECT_EQ(ai.Field().AllyClass->Life(), 17);
}

// Each row pairs an effect with a flag that stops it. The first follower has no flag and shows
// that the effect does work. Banished and bounced cards also count as 0 lives: they are marked
// dead and keep their place in the list, like destroyed ones.
TEST(AIEffects, ProtectedCardsStay) {
    struct {
        void (*effect)(const AIEffectCall&);
        bool AIVirtualCard::*shield;
    } const cases[] = {
        {DestroyTargets, &AIVirtualCard::IsIndestructible}, {DestroyTargets, &AIVirtualCard::IsIndependent},
        {BanishTargets, &AIVirtualCard::IsUnbanishable},    {BanishTargets, &AIVirtualCard::IsIndependent},
        {BounceTargets, &AIVirtualCard::IsIndependent},
    };
    for (auto const& [effect, shield] : cases) {
        Effects ai(Board().Foes({Follower(1, 1), Follower(2, 2)}));
        ai.Their(1).*shield = true;
        effect(ai.OnFoes());
        EXPECT_EQ(ai.Lives(), (Lives{0, 2}));
    }
}

TEST(AIEffects, ATransformedCardKeepsItsPlace) {
    // The token must be registered first, because the effect receives nothing but its id.
    int const token = TestCards::All().Add(Follower(1, 1));
    Effects ai(Board().Foes({Follower(2, 2), Follower(6, 6), Follower(3, 3)}));
    // This reference keeps pointing to the old card after the change, while Their(1) then returns
    // the card that took its place.
    auto& before = ai.Their(1);
    // TARGET_SELECT picks the strongest, the 6/6 in the middle. So the 1/1 must appear between the
    // neighbours, not at the end of the list, and it takes over the old card's index.
    MetamorphoseTargets(ai.OnFoes(TARGET_SELECT), token);
    EXPECT_EQ(ai.Lives(), (Lives{2, 1, 3}));
    EXPECT_TRUE(before.IsMetamorphosed);
    EXPECT_EQ(ai.Their(1).CardIndex, before.CardIndex);
    // The field keeps further lists of the same cards. They must be updated together with the
    // side's own list, or later searches would miss the new card.
    EXPECT_TRUE(ai.Field().CardListSet.BothInplayCards.Has(ai.Their(1)));
    ASSERT_EQ(ai.Field().EnemyTokenQueue.Count(), 1);  // plans that target the old card continue with the new one
}

// Rush or quick wakes a card that has just entered play, and quick does so even if the card
// already has rush. Rush adds nothing to a card that has quick, so that one stays tired, and a
// keyword such as drain has no influence.
TEST(AIEffects, RushAndStormLetNewFollowersAttack) {
    struct {
        bool hasRush, hasQuick;
        Select given;
        bool isTired;
    } const cases[] = {{false, false, RUSH, false},
                       {false, false, QUICK, false},
                       {true, false, QUICK, false},
                       {false, true, RUSH, true},
                       {false, false, DRAIN, true}};
    for (auto const& [hasRush, hasQuick, given, isTired] : cases) {
        Effects ai(Board().Mine({Follower(1, 1)}));
        auto& card = ai.My(0);
        // The flags are set by hand to get a card that is still tired, whatever keywords it has.
        card.IsRush = hasRush, card.IsQuick = hasQuick, card.IsSummonDrunkenness = true;
        GiveSkillToTargets(ai.On({&card}), given);
        EXPECT_EQ(card.IsSummonDrunkenness, isTired) << ToString(given);
    }
}

TEST(AIEffects, AnUndecidedChoiceIsNoError) {  // no target is better than another for that keyword
    std::string told;
    // The console function refers to a local variable, so the former one must be put back before
    // the test ends.
    auto const before = SetAIConsole([&](const std::string& line) { told += line; });
    Effects ai(Board().Mine({Follower(1, 1)}));
    GiveSkillToTargets(ai.On({&ai.My(0)}, TARGET_SELECT), UNTOUCHABLE);
    SetAIConsole(before);
    EXPECT_EQ(told, "");
}

// Three of the four followers are alive, and a side has room for five. So two of the three
// requested tokens arrive. The dead follower takes up no room but stays in the list, which is why
// the tokens are at places 4 and 5.
TEST(AIEffects, TokensNeedRoom) {
    int const token = TestCards::All().Add(Follower(2, 2));
    Effects ai(Board().Mine({Follower(1, 1), Follower(1, 1), Follower(1, 1), Follower(1, 1)}));
    ai.My(0).IsDead = true;  // leaves room
    AITokenList const ids{AIScriptToken::CardId(token)};
    SummonTokens(ai.On({}), ids, ALLY, 3);
    EXPECT_EQ(ai.Lives(true), (Lives{0, 1, 1, 1, 2, 2}));
    auto& summoned = ai.My(4);
    EXPECT_TRUE(summoned.IsOnField && !summoned.IsAttackable(EmptyPlayPtn));
    // Both tokens have the same id, so their index is what tells them apart.
    EXPECT_NE(summoned.CardIndex, ai.My(5).CardIndex);
    SummonTokens(ai.On({}), ids, OPPONENT, 1);
    EXPECT_EQ(ai.Lives(), Lives{2});
    // The hand starts empty. Twelve cards are asked for, and the surplus is dropped at the limit.
    DrawTokens(ai.On({}), ids, ALLY, 12);
    EXPECT_EQ(ai.Field().AllyHandCards.Count(), MaxHandCards);
}

TEST(AIEffects, ReanimationAssumesTheLikeliestCard) {
    auto const two = Follower(2, 2, 2), four = Follower(1, 1, 4), other = Follower(5, 5, 4), six = Follower(6, 6, 6);
    int const id = TestCards::All().Add(four);
    // Both copies share one id, so they count as the same card. It died twice, while the other
    // follower of cost 4 died once.
    Effects ai(Board().Mine({two, four.Id(id), other, four.Id(id), six}));
    DestroyTargets(ai.On(ai.Field().AllyInplayCards));
    ReanimateFollower(ai.On({}), 5, true);
    // The five destroyed followers still fill places 0 to 4, so the revived one is at 5. It is the
    // 1/1 that died more often, although the 5/5 would be stronger.
    EXPECT_EQ(ai.My(5).BaseId(), id);
}

TEST(AIEffects, ADiscardedCardLeavesThePlan) {
    Effects ai(Board().Hand({Spell(), Spell(), Spell(), Spell()}));
    auto& field = ai.Field();
    field.BestPlayPtn = {3, 2, 0};
    // The plan loses the discarded place 2, and the later place moves down, so {3, 2, 0} becomes
    // {2, 0}. The order of the remaining plays is kept.
    DiscardTargets(ai.On({&field.AllyHandCards[2]}));
    EXPECT_EQ(field.BestPlayPtn, (PlayPtn{2, 0}));
    EXPECT_TRUE(ai.play.DiscardInfo.IsValuable());
}

// WHEN_NEXT_TURNEND depends on whose turn it is. Attached in the owner's turn, the tag outlives
// the end of that turn and goes at the following one. Attached in the other turn, it goes at the
// owner's first turn end.
TEST(AIEffects, AttachedTagsEndAtTheirTiming) {
    auto const* const tag = MakePlayTag({"battleBonus", "1", ""});
    struct {
        Select timing;
        bool isOwnTurn;
        int turnEnds;  // how many ends of the owner's turns the effect survives; -1: all
    } const cases[] = {{WHEN_ALLY_TURNEND, true, 0},
                       {WHEN_NEXT_TURNEND, true, 1},
                       {WHEN_NEXT_TURNEND, false, 0},
                       {WHEN_OPPONENT_TURNEND, true, -1},
                       {NONE, true, -1}};
    for (auto const& [timing, isOwnTurn, turnEnds] : cases) {
        Effects ai(Board().Mine({Follower(1, 1)}));
        // The turn must be set before the tag is attached.
        ai.Field().AllyClass->IsSelfTurn = isOwnTurn;
        AttachTagToTargets(ai.On({&ai.My(0)}), *tag, timing);
        int survived = 0;
        // Tags that last would keep this loop running, so it stops after five turn ends. These are
        // ends of the owner's turns, so a tag that waits for the opponent's turn end survives
        // them.
        while (survived < 5 && ai.My(0).Tags.HasTag(tag->Type)) {
            ai.Field().TagPreprocessContainer.SimulateAllTurnEndInfo(true, ai.play);
            survived += ai.My(0).Tags.HasTag(tag->Type);
        }
        EXPECT_EQ(survived, turnEnds < 0 ? 5 : turnEnds) << ToString(timing) << isOwnTurn;
    }
}

TEST(AIEffects, TagsThatChangeTheirCard) {
    Effects ai(Board().Mine({Follower(1, 1)}));
    auto& card = ai.My(0);
    ai.Give(card, "giveSkill", "GUARD");
    // The keyword works as soon as the tag is attached; no event is needed.
    EXPECT_TRUE(card.IsGuard);
    ai.Give(card, "modifyDamage", "SELF ; 7");
    EXPECT_EQ(CalcDamageModifier(ai.Field(), card, EmptyPlayPtn, &ai.play, 2), 7);
    // The three pairs of braces hold the type, argument and condition of the tag to remove. They
    // repeat the text of the modifyDamage tag above, which has no condition.
    ai.Give(card, "removeTag", "SELF ; WHEN_ATTACK ; { modifyDamage } ; { SELF ; 7 } ; {  }");
    // Another timing leaves both tags in place. At the right one, the removal takes away the named
    // tag and then itself.
    ExecuteRemoveTag(card, WHEN_CLASH, card, ai.play);
    EXPECT_TRUE(card.Tags.HasTag(AIPlayTagType::ModifyDamage));
    ExecuteRemoveTag(card, WHEN_ATTACK, card, ai.play);
    EXPECT_FALSE(card.Tags.HasTag(AIPlayTagType::ModifyDamage) || card.Tags.HasTag(AIPlayTagType::RemoveTag));
    EXPECT_FALSE(MakePlayTag({"removeTag", "SELF ; WHEN_ATTACK", ""}));  // the text names no tags
}

// The first follower holds the tag in each case, and the first words of most texts say whose event
// it reacts to. An example: the hit takes the holder from 3 life to 2, and "0 ; 3" then adds 3
// life, which makes 5.
TEST(AIEffects, CardsReactToEvents) {  // a 1/5 with 3 life left and a 2/2, against a 3/4
    auto const hurt = [](Effects& ai) { DamageTargets(ai.On({&ai.My(0)}), 1); };
    auto const heal = [](Effects& ai) { HealTargets(ai.On({&ai.My(0)}), 1); };
    auto const buff = [](Effects& ai) { BuffTargets(ai.On({&ai.My(0)}), {1, 0}, false); };
    auto const kill = [](Effects& ai) { DestroyTargets(ai.On({&ai.My(1)})); };
    auto const bounce = [](Effects& ai) { BounceTargets(ai.On({&ai.My(1)})); };
    struct {
        void (*event)(Effects&);
        const char *type, *text;
        Lives mine, theirs;
    } const cases[] = {
        {hurt, "damagedDamage", "ENEMY ; FOLLOWER ; ALL_SELECT ; 1 ; 2", {2, 2}, {2}},
        {hurt, "damagedBuff", "0 ; 3", {5, 2}, {4}},
        {hurt, "otherDamagedHeal", "ALLY ; FOLLOWER ; ALLY ; FOLLOWER ; ALL_SELECT ; 2", {4, 2}, {4}},
        {heal, "healDamage", "SELF ; ENEMY ; FOLLOWER ; RANDOM_SELECT ; 3", {4, 2}, {1}},
        // without a word for the selection, all are hit
        {heal, "healDamage", "SELF ; ENEMY ; FOLLOWER ; 3", {4, 2}, {1}},
        {heal, "healBuff", "ENEMY ; SELF ; ALL_SELECT ; 1 ; 1", {4, 2}, {4}},  // reacts to another event
        {buff, "buffHeal", "SELF ; SELF ; ALL_SELECT ; 1", {4, 2}, {4}},
        {kill, "breakDamage", "ALLY ; FOLLOWER ; ENEMY ; FOLLOWER ; ALL_SELECT ; 2", {3, 0}, {2}},
        {kill, "breakHeal", "ENEMY ; SELF ; ALL_SELECT ; 2", {3, 0}, {4}},
        {bounce, "bounceDamage", "ALLY ; FOLLOWER ; ENEMY ; FOLLOWER ; ALL_SELECT ; 3", {3, 0}, {1}},
        {buff, "buffDestroy", "SELF ; ENEMY ; FOLLOWER ; ALL_SELECT", {3, 2}, {0}},
    };
    for (auto const& [event, type, text, mine, theirs] : cases) {
        Effects ai(Board().Mine({Follower(1, 5), Follower(2, 2)}).Foes({Follower(3, 4)}));
        // The life is set directly, so that no damage event happens before the tested one. It also
        // leaves room for healing, since the follower's full life is 5.
        ai.My(0).CardParameter().Life = 3;
        ai.Give(ai.My(0), type, text);
        event(ai);
        // The event and the reactions to it are separate steps: this call runs the reactions that
        // the play has gathered.
        ai.play.ExecuteAllSkillProcess();
        EXPECT_EQ(ai.Lives(true), mine) << type;
        EXPECT_EQ(ai.Lives(), theirs) << type;
    }
}

// Each tag sets off its own event again, so the simulation must cut the chain. The buff adds 1
// attack per round to a follower that starts with 1, so more than 100 attack means that about a
// hundred rounds were allowed first.
TEST(AIEffects, EndlessReactionsEnd) {
    int lines = 0;
    auto const before = SetAIConsole([&](const std::string&) { ++lines; });
    Effects ai(Board().Mine({Follower(1, 9)}));
    ai.Give(ai.My(0), "healHeal", "SELF ; SELF ; ALL_SELECT ; 1");
    ai.Give(ai.My(0), "buffBuff", "SELF ; SELF ; ALL_SELECT ; 1 ; 0 ; PERM");
    HealTargets(ai.On({&ai.My(0)}), 1);
    ai.play.ExecuteAllSkillProcess();
    BuffTargets(ai.On({&ai.My(0)}), {1, 0}, false);
    ai.play.ExecuteAllSkillProcess();
    SetAIConsole(before);
    EXPECT_EQ(lines, 1);  // a repeated problem is reported once
    EXPECT_GT(ai.My(0).Attack(), 100);
}

// An effect counts when it is sure to hit the card in question. One random hit among two followers
// may miss it, but two hits reach both. A chosen target may be the other follower, so it doesn't
// count either.
TEST(AIEffects, PredictionsCountOnlyCertainEffects) {
    Effects ai(Board().Foes({Follower(1, 5), Follower(1, 5)}));
    AITokenList const foes{AIScriptToken::Argument(OPPONENT)};
    struct {
        Select select;
        int count, life;
    } const cases[] = {{ALL_SELECT, 1, 0}, {RANDOM_SELECT, 1, 5}, {RANDOM_SELECT, 2, 0}, {TARGET_SELECT, 1, 5}};
    for (auto const& [select, count, left] : cases) {
        LifeRecord life{5, 5};
        PredictRemoval(ai.OnFoes(select, count), foes, AIRemovalType::Destroy, ai.Their(0), life);
        EXPECT_EQ(life.CurrentLife, left) << ToString(select) << count;
    }
    LifeRecord life{5, 5};
    // Two hits of 2 damage leave 5 - 4 = 1 life.
    PredictDamage(ai.OnFoes(), foes, 2, 2, ai.Their(0), life);
    EXPECT_EQ(life.CurrentLife, 1);
    // Predictions write to the life record alone, so the followers on the field keep their life.
    EXPECT_EQ(ai.Lives(), (Lives{5, 5}));
}
}  // namespace
}  // namespace battle::ai
