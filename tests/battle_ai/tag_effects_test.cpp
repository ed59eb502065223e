#include <gtest/gtest.h>

#include "ai_board.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
namespace {
struct Tag {
    const char *Type, *Arg, *Condition = "";
};
void Give(AIVirtualCard& card, std::initializer_list<Tag> tags) {
    for (auto const& [type, arg, condition] : tags) {
        auto const* tag = MakePlayTag({type, arg, condition});
        ASSERT_TRUE(tag) << type << " | " << arg;
        card.Tags.AddTag(*tag, card, nullptr);
        card.SelfField().CardListSet.TagClassificationWhenAttachTag(card, *tag);
    }
}
void Play(const AIBoard& ai, int hand = 0, AICardList targets = {}) {
    auto& field = ai.Field();
    auto& card = field.AllyHandCards[hand];
    AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, card));
    if (!targets.Empty())
        play.SetTarget(AISelectedTargetInfo(targets, TargetSelectType::Default), AIScriptTokenArgType::TARGET_SELECT);
    PlayCard(play, field, CreatePlaySimulationInfo(card, &play, field));
}
// "2/3 1/1 | 4/4 : 20": both rows, then the other leader.
std::string Table(const AIBoard& ai) {
    std::string text;
    for (bool const isAlly : {true, false}) {
        for (auto& card : ai.Field().InplayCards(isAlly))
            if (!card.IsDead) text += std::to_string(card.Attack()) + "/" + std::to_string(card.Life()) + " ";
        text += isAlly ? "| " : ": ";
    }
    return text + std::to_string(ai.Field().EnemyClass->Life());
}

TEST(AITagEffects, WhenPlayed) {  // a 3/3 with tags beside a 2/2, against a 1/1 and a 4/4
    int const token = TestCards::All().Add(Follower(1, 2));
    auto const twoTokens = "@" + std::to_string(token) + " ; 2";
    struct {
        std::initializer_list<Tag> Tags;
        const char* Table;
    } const cases[] = {
        {{{"fanfareDamage", "ENEMY ; FOLLOWER ; ALL_SELECT ; 2 ; 1"}}, "2/2 3/3 | 4/2 : 20"},
        {{{"fanfareDamage", "ENEMY ; ALL_SELECT ; 1 ; 2"}}, "2/2 3/3 | 4/2 : 18"},
        {{{"fanfareDamage", "ENEMY ; FOLLOWER ; ALL_SELECT ; 2 ; 1", "IS_ENEMY"}}, "2/2 3/3 | 1/1 4/4 : 20"},
        {{{"playBuff", "ALLY ; FOLLOWER ; ALL_SELECT ; 1 ; 2 ; PERM"}}, "3/4 4/5 | 1/1 4/4 : 20"},
        {{{"fanfareDestroy", "ENEMY ; FOLLOWER ; TARGET_SELECT"}}, "2/2 3/3 | 1/1 : 20"},
        {{{"fanfareToken", twoTokens.c_str()}}, "2/2 3/3 1/2 1/2 | 1/1 4/4 : 20"},
    };
    for (auto const& [tags, table] : cases) {
        AIBoard const ai(Board().Hand({Follower(3, 3)}).Mine({Follower(2, 2)}).Foes({Follower(1, 1), Follower(4, 4)}));
        Give(ai.Field().AllyHandCards[0], tags);
        Play(ai);
        EXPECT_EQ(Table(ai), table) << tags.begin()->Type;
    }
}

TEST(AITagEffects, OthersAnswerASummon) {
    AIBoard const ai(Board().Hand({Follower(3, 3)}).Mine({Follower(2, 2), Follower(1, 1)}));
    Give(ai.My(0), {{"otherSummonBuff", "ALLY ; FOLLOWER ; TRIGGER ; ALL_SELECT ; 1 ; 1 ; PERM"}});
    Give(ai.My(1), {{"otherSummonBuff", "ENEMY ; SELF ; ALL_SELECT ; 5 ; 5 ; PERM"}});
    Play(ai);
    EXPECT_EQ(Table(ai), "2/2 1/1 4/4 | : 20");
}

TEST(AITagEffects, LastWordsOutliveTheirCard) {
    auto const token = "@" + std::to_string(TestCards::All().Add(Follower(1, 2))) + " ; 1";
    AIBoard const ai(Board().Hand({Spell()}).Mine({Follower(2, 2)}));
    Give(ai.My(0), {{"lastwordToken", token.c_str()}});
    Give(ai.Field().AllyHandCards[0], {{"playDestroy", "ALLY ; FOLLOWER ; ALL_SELECT"}});
    Play(ai);
    EXPECT_EQ(Table(ai), "1/2 | : 20");
}
}  // namespace
}  // namespace battle::ai
