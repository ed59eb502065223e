// The AI knows from tags what a card does and is worth. Here: where tags come from, and how their values are combined.
#include <gtest/gtest.h>

#include "ai_board.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
namespace {
void Attach(AIVirtualCard& card, const char* type, const char* arg, const char* condition = "") {
    card.Tags.AddTag(*MakePlayTag({type, arg, condition}), card, nullptr);
}

TEST(AITags, BonusesAddUpAndRatesMultiply) {
    AIBoard const ai(Board().Hand({Follower(1, 1)}).Mine({Follower(2, 2)}));
    auto& card = ai.Field().AllyHandCards[0];
    EXPECT_EQ(GetPlayBonusRate(card, EmptyPlayPtn, nullptr), 1);
    EXPECT_EQ(GetPlayLimit(card, EmptyPlayPtn), LowestValue);
    Attach(card, "playBonus", "2");
    Attach(card, "playBonus", "5", "IS_ENEMY");
    Attach(card, "playBonusRate", "1.5");
    Attach(card, "playBonusRate", "2");
    Attach(card, "costBonus", "0.6");
    Attach(card, "costBonus", "0.6");
    Attach(card, "handBonus", "0.4 ; IGNORE_IN_FUSION");
    EXPECT_EQ(GetPlayBonus(card, EmptyPlayPtn, nullptr), 2);
    EXPECT_EQ(GetPlayBonusRate(card, EmptyPlayPtn, nullptr), 3);
    EXPECT_EQ(GetCostBonus(card, EmptyPlayPtn, nullptr), 0);
    EXPECT_EQ(GetHandBonus(card, EmptyPlayPtn, nullptr), 0.5f);
    EXPECT_EQ(GetHandBonus(card, EmptyPlayPtn, nullptr, true), 0.1f);
    EXPECT_EQ(EvaluatePlayValue(&card, EmptyPlayPtn, nullptr), 6);
}

TEST(AITags, KnownTagsHaveAFamily) {  // cards ignore tags without a family
    for (int i = 0; i < int(AIPlayTagType::None); ++i) {
        auto const type = AIPlayTagType(i);
        EXPECT_TRUE(!FindTagRow(type) || FamilyOf(type) != AITagFamily::None) << ToString(type);
    }
}

TEST(AITags, CopiesHaveTheirOwnTags) {
    AIBoard const ai(Board().Mine({Follower(2, 2)}));
    Attach(ai.My(0), "battleBonus", "1");
    AIFieldState const copy(*ai.field);
    auto& there = copy->AllyInplayCards[0];
    Attach(there, "battleBonus", "2");
    Attach(there, "puppetAttack", "1");
    EXPECT_EQ(GetBattleBonus(ai.My(0), EmptyPlayPtn), 1);
    EXPECT_EQ(GetBattleBonus(there, EmptyPlayPtn), 3);
    there.Tags.RemoveAllTagWithUpdatingFieldCardList(there, nullptr);
    EXPECT_EQ(GetBattleBonus(there, EmptyPlayPtn), 0);
    EXPECT_TRUE(there.Tags.HasTag(AIPlayTagType::PuppetAttack));  // no effect removes this tag
    EXPECT_TRUE(ai.My(0).Tags.HasTag(AIPlayTagType::BattleBonus));
}

// A deck's row can take a card's values and tags from the common table. Tags of the basic table always count.
TEST(AITags, DecksUseTheCommonTable) {
    AIDataLibrary library;
    auto const row = [](bool isCommon, const char* play, const char* priority, const char* tagArg) {
        return AICardDataAsset{7, isCommon, "", 2, "", play, priority, {{"playBonus", tagArg, ""}}};
    };
    library.RegisterBasicData(row(false, "", "", "1"));
    library.RegisterAllyCommonData(row(false, "4", "8", "2"));
    library.RegisterDeckToDeckDic("common", {row(true, "9", "", "3")});
    library.RegisterDeckToDeckDic("own", {row(false, "9", "", "3")});
    auto const tagsOf = [&](const char* deck) {
        std::string args;
        for (auto const* tag : library.SearchDeckData(deck)->SearchCardData(7)->TagList) args += tag->Arg;
        return args;
    };
    auto const& common = *library.SearchDeckData("common")->SearchCardData(7);
    EXPECT_EQ(common.PlayBonus + common.Priority, "48");
    EXPECT_EQ(tagsOf("common"), "123");
    EXPECT_EQ(tagsOf("own"), "13");
    EXPECT_EQ(library.GetAIDeckCardList("own"), (std::vector<int>{7, 7}));
}

// Only the policies with the highest priority count, whether they are common or a deck's own.
TEST(AITags, OnlyPoliciesWithTheHighestPriorityCount) {
    AIDataLibrary library;
    library.RegisterCommonStyle({{1, "All", 1, "epValue", "3", ""}, {2, "Elf", 0, "unitBonus", "1", ""}});
    for (auto const& [priority, kept] : {std::pair{0, 1}, {1, 2}, {2, 1}}) {
        AIStyleData own;
        own.CreateFromAsset({{1, "All", priority, "epValue", "5", ""}});
        auto const policies = library.CreateStyle(2, &own).ConvertToPolicyList();  // against class 2
        EXPECT_EQ(int(policies.size()), kept);
        EXPECT_EQ(policies.back()->ARG, priority ? "5" : "3");
    }
}
}  // namespace
}  // namespace battle::ai
