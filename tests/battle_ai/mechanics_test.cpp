// How the AI simulates rare mechanics.
#include <gtest/gtest.h>

#include "ai_board.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/player/ai_memory.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/tags/ai_tag_rows.h"
#include "battle/flow/action_processor.h"
#include "battle/flow/battle_flow.h"

namespace battle::ai {
namespace {
using Word = AIScriptTokenArgType;

// An empty condition is the default. If the tag can't be made, the ASSERT ends this helper but not
// the test.
void Give(AIVirtualCard& card, const char* type, const char* arg, const char* condition = "") {
    auto const* tag = MakePlayTag({type, arg, condition});
    ASSERT_TRUE(tag) << type << " | " << arg;
    card.Tags.AddTag(*tag, card, nullptr);
    // The field sorts its cards by their tags. A tag that is added by hand must be reported to it,
    // or effects that look for such cards would miss this one.
    card.SelfField().CardListSet.TagClassificationWhenAttachTag(card, *tag);
}
// Plays the card with the steps that the AI uses: the play is described first, then its way of
// play is worked out, and then the field is changed. Cards to bury must be in the play before
// that, because the burial happens while the card is played.
void Play(AIVirtualCard& card, AICardList toBury = {}) {
    auto& field = card.SelfField();
    AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, card));
    if (!toBury.Empty())
        play.SelectedTargets.PreprocessTarget = AISelectedTargetInfo(toBury, TargetSelectType::BurialRite);
    PlayCard(play, field, CreatePlaySimulationInfo(card, &play, field));
}
// Dead cards stay in the lists of the field, so the length of a list doesn't tell how many are in
// play.
int Living(const AICards& cards) {
    return AICardList(cards).CountOf([](const AIVirtualCard& card) { return !card.IsDead; });
}

// With 4 shadows the cost is paid, the condition 4 > 3 holds, and the leader goes from 20 to 15.
// The leader's tag then returns one shadow: 4 - 4 + 1 = 1. With 3 shadows nothing is paid, so
// there is neither damage nor a returned shadow.
TEST(AIMechanics, NecromanceSpendsTheCemetery) {
    // the played card itself enters the cemetery later
    for (auto const& [shadows, life, left] : {std::tuple(4, 15, 1), {3, 20, 4}}) {
        AIBoard const ai(Board().Hand({Follower(1, 1)}));
        auto& field = ai.Field();
        auto& card = field.AllyHandCards[0];
        field.VirtualCemetery.AddCemetery(shadows, true);
        Give(card, "necromance", "4 ; WHEN_PLAY");
        Give(card, "fanfareDamage", "ENEMY ; CLASS ; ALL_SELECT ; 5 ; 1", "NECROMANCE_COUNT > 3");
        Give(*field.AllyClass, "necromanceAddCemetery", "1");
        Play(card);
        EXPECT_EQ(field.EnemyClass->Life(), life) << shadows;
        // The second row says 4, from which the played card is taken off again, so 3 is expected.
        EXPECT_EQ(field.VirtualCemetery.GetCemeteryCount(true), left - (shadows < 4)) << shadows;
    }
}
// A removeTag can wait for events within a play: a necromance of its side, or a tag that is
// attached to its own card. When the event comes, the named tag and the removeTag itself both
// disappear.
TEST(AIMechanics, TagsThatEndWithAnEvent) {
    for (auto const& [timing, type, text] :
         {std::tuple("ALLY ; CLASS ; WHEN_NECROMANCE", "necromance", "4 ; WHEN_PLAY"),
          {"SELF ; WHEN_ATTACH", "fanfareAttachTag",
           "SELF ; ALL_SELECT ; 1 ; NONE { turnEndHeal } { SELF ; ALL_SELECT ; 1 ; ALLY } {  }"}}) {
        AIBoard const ai(Board().Hand({Follower(1, 1)}));
        auto& card = ai.Field().AllyHandCards[0];
        // The four shadows pay for the necromance of the first case. The second case has no use
        // for them.
        ai.Field().VirtualCemetery.AddCemetery(4, true);
        Give(card, type, text);
        Give(card, "modifyDamage", "SELF ; 7");
        // The braces repeat type, argument and condition of the modifyDamage tag above, so that
        // the removal finds it.
        Give(card, "removeTag", (std::string(timing) + " ; { modifyDamage } ; { SELF ; 7 } ; {  }").c_str());
        Play(card);
        EXPECT_FALSE(card.Tags.HasTag(AIPlayTagType::ModifyDamage)) << timing;
        EXPECT_FALSE(card.Tags.HasTag(AIPlayTagType::RemoveTag)) << timing;
    }
}
TEST(AIMechanics, ABuriedCardDoesNotStayInPlay) {  // the opponent's buried card enters play as a copy
    AIBoard const ai(Board().Hand({Follower(1, 1)}).FoesHand({Follower(1, 1), Follower(3, 3)}));
    auto& field = ai.Field();
    auto& card = field.EnemyHandCards[0];
    Give(card, "burialRite", "1 ; WHEN_PLAY");
    Play(card, {&field.EnemyHandCards[1]});
    // The follower that is left alive is the played one. The copy of the buried card has entered
    // play and died there.
    EXPECT_EQ(Living(field.EnemyInplayCards), 1);
}
// The AI pays costs on trial to see what a play would do, then takes them back. Six shadows become
// 2 and then 6 again.
TEST(AIMechanics, ATriedNecromanceIsUndone) {
    AIBoard const ai(Board().Hand({Follower(1, 1)}));
    auto& card = ai.Field().AllyHandCards[0];
    ai.Field().VirtualCemetery.AddCemetery(6, true);
    Give(card, "necromance", "4 ; WHEN_PLAY");
    AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, card));
    SimulatePreprocess(card, play, ai.Field(), Word::WHEN_PLAY, true);
    EXPECT_EQ(ai.Field().VirtualCemetery.GetCemeteryCount(true), 2);
    ResetPreprocess(play, ai.Field());
    EXPECT_EQ(ai.Field().VirtualCemetery.GetCemeteryCount(true), 6);
    // The record must be empty afterwards, so that the same payment isn't returned twice.
    EXPECT_FALSE(play.PreprocessRecorder.HasRecord());
}
TEST(AIMechanics, TheLeastUsefulFollowerIsBuried) {
    AIBoard const ai(Board().Hand({Follower(1, 1), Follower(1, 1, 4), Follower(1, 1, 9), Spell()}));
    auto& field = ai.Field();
    auto& card = field.AllyHandCards[0];
    // With 5 play points the follower of cost 4 can be played soon and the one of cost 9 can't, so
    // the latter is the smaller loss.
    field.AllyPpTotal = 5;
    Give(card, "burialRite", "1 ; WHEN_PLAY");
    Give(card, "fanfareDamage", "ENEMY ; CLASS ; ALL_SELECT ; 5 ; 1", "IS_BURIAL_RITE ( FOLLOWER )");
    AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, card));
    auto const selects = CreateAIVirtualSelectInfo(card, field, play);
    ASSERT_EQ(selects.size(), 1u);
    // The played card can't bury itself, and the spell isn't a follower, so two of the four cards
    // remain.
    EXPECT_EQ(selects[0].Candidates.Count(), 2);
    auto const buried = GetBurialSelectTargets(play, field, selects[0], EmptyPlayPtn);
    ASSERT_TRUE(buried);
    EXPECT_EQ(buried->FirstTarget()->Cost, 9);
    Play(card, buried->Targets);
    // One card was played and one buried, so two of four are left. The buried follower doesn't
    // count as living, but it is listed among the burials, and the condition of the fanfare holds:
    // 20 - 5 = 15.
    EXPECT_EQ(field.AllyHandCards.Count(), 2);
    EXPECT_EQ(Living(field.AllyInplayCards), 1);
    EXPECT_EQ(field.EnemyClass->Life(), 15);
    EXPECT_EQ(field.CardListSet.AllyBurialCards().Count(), 1);
}

// A rider leaves play while it is on the cart, so the cart and the second follower make two living
// cards. When the cart is destroyed, the rider returns at the end of the list, and there are again
// two.
TEST(AIMechanics, OneRiderGetsOnAndOffAgain) {
    AIBoard const ai(Board().Mine({Follower(3, 3)}).Hand({Follower(2, 2), Follower(1, 1)}));
    auto& field = ai.Field();
    auto& cart = ai.My(0);
    Give(cart, "getOn", "ALLY ; FOLLOWER");
    Give(cart, "getOnDamage", "SELF ; ENEMY ; CLASS ; ALL_SELECT ; 2");
    Play(field.AllyHandCards[0]);
    EXPECT_TRUE(cart.IsGetOn());
    // The first follower has left the hand, so place 0 now holds the 1/1. It stays outside, and
    // the leader is not damaged a second time: 20 - 2 = 18.
    Play(field.AllyHandCards[0]);  // the cart is full
    EXPECT_EQ(Living(field.AllyInplayCards), 2);
    EXPECT_EQ(field.EnemyClass->Life(), 18);
    // The cart falls without a move by a player, so the type of the action is UNKNOWN.
    AISituationInfo fall(AIVirtualActionInfo::Of(AIOperationType::UNKNOWN, cart));
    cart.TryDestroyCard(&fall, true);
    EXPECT_EQ(Living(field.AllyInplayCards), 2);
    EXPECT_EQ(field.AllyInplayCards[field.AllyInplayCards.Count() - 1].Attack(), 2);
}

// Without a preference the first option on offer is taken. A condChoice tag that names the second
// one brings it to the front.
TEST(AIMechanics, PreferredOptionsComeFirst) {
    int const first = TestCards::All().Add(Follower(1, 1)), second = TestCards::All().Add(Follower(2, 2));
    auto const offer = "@" + std::to_string(first) + " ; @" + std::to_string(second) + " ; 1";
    AIBoard const ai(Board().Hand({Follower(1, 1)}));
    auto& card = ai.Field().AllyHandCards[0];
    Give(card, "playChoice", offer.c_str());
    AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, card));
    auto const select = GetChoiceSelectInfo(card, ai.Field(), play);
    ASSERT_TRUE(select);
    // The choice is worked out anew at each call, so the second call sees the tag that was added
    // in between. The offer itself needn't be built again.
    auto const chosen = [&] { return GetChoiceTargets(card, *select, ai.Field(), EmptyPlayPtn)[0].BaseId(); };
    EXPECT_EQ(chosen(), first);
    Give(card, "condChoice", ("@" + std::to_string(second)).c_str());
    EXPECT_EQ(chosen(), second);
    // The choice belongs to playing the card, so an evolution offers none.
    play.ActionType = AIOperationType::EVOLVE;
    EXPECT_FALSE(GetChoiceSelectInfo(card, ai.Field(), play));
}

TEST(AIMechanics, OneCheapCardIsFused) {
    AIBoard const ai(Board().Hand({Follower(3, 3, 5), Follower(1, 1), Follower(2, 2, 2), Follower(4, 4, 4)}));
    auto& card = ai.Field().AllyHandCards[0];
    // The flag is set by hand, because a plain test card can't fuse by itself.
    card.IsFusionable = true;
    Give(card, "fusion", "ALLY ; COST_SUP ; 3 ; 9");
    EXPECT_FALSE(CalculateBestFusionPattern(ai.Field(), nullptr));  // no, because the fusion has no benefit
    // The bonus holds for one fused card (1 < 2) but not for two, so a bigger fusion would lose
    // its benefit.
    Give(card, "fusionBonus", "2", "FUSION_COUNT ( ALLY ) < 2");
    auto const best = CalculateBestFusionPattern(ai.Field(), nullptr);
    ASSERT_TRUE(best);
    EXPECT_EQ(best->second, 9);
    EXPECT_EQ(best->first.PlannedTargets->Get(0)->Targets.Count(), 1);
}

// The second follower is a 1/9 that is hit for 3. The shield keeps it at 9. The cut of 2 lets 1
// damage through, and so does the clip, which leaves 8. The buff makes 9 + 2 = 11 life, and the
// hit leaves 8.
TEST(AIMechanics, LastingEffectsEndWithTheirCard) {
    struct {
        const char *Type, *Arg;
        int AfterHit;
    } const cases[] = {
        {"changeInplayImmediateShield", "ALLY ; ALL_SELECT ; NONE", 9},
        {"changeInplayImmediateDamageCut", "ALLY ; ALL_SELECT ; NONE ; 2", 8},
        {"changeInplayImmediateDamageClip", "ALLY ; ALL_SELECT ; NONE ; 1 ; 5", 8},
        {"changePpTotalBuff", "ALLY ; FOLLOWER ; ALL_SELECT ; 0 ; 2", 8},
    };
    for (auto const& [type, arg, afterHit] : cases) {
        AIBoard const ai(Board().Mine({Follower(1, 1), Follower(1, 9)}));
        auto& field = ai.Field();
        auto& card = ai.My(1);
        Give(ai.My(0), type, arg);
        AISituationInfo move(AIVirtualActionInfo::Of(AIOperationType::UNKNOWN, *field.AllyClass));
        // only the first call starts the effect
        for (int i = 0; i < 2; ++i) ExecuteWhenChangeInplayTags(field, EmptyPlayPtn, &move);
        // If the second call had started the buff again, the life would be 9 + 4 - 3 = 10 after
        // the hit, and the test would fail.
        move.ExecuteAllSkillProcess();
        card.AddDamage(move, 3, true);
        EXPECT_EQ(card.Life(), afterHit) << type;
        AIFieldState const copy(*ai.field);  // the copy knows that the effect has started
        // The copy comes first, then the original. Both must end the effect when its source falls,
        // and Twin finds the matching card in each of them.
        for (const AIFieldState* state : {&copy, static_cast<const AIFieldState*>(ai.field.get())}) {
            auto& twin = state->Twin(card);
            AISituationInfo fall(AIVirtualActionInfo::Of(AIOperationType::UNKNOWN, state->Twin(ai.My(0))));
            state->Twin(ai.My(0)).TryDestroyCard(&fall, true);
            fall.ExecuteAllSkillProcess();
            // The life is read after the source has fallen, because losing a buff may change it
            // too. From here the hit must count in full.
            int const before = twin.Life();
            twin.AddDamage(fall, 3, true);
            EXPECT_EQ(twin.Life(), before - 3) << type;
        }
    }
}

// The function adds its findings to the list that it is given. The first tag is still on the card
// at the second call, so the single entry shows that it contributes nothing there either.
TEST(AIMechanics, ATagCanDelayPlays) {
    AIBoard const ai(Board().Mine({Follower(1, 1)}).Hand({Follower(1, 1)}));
    std::vector<std::shared_ptr<PlaySkipInformation>> all;
    Give(ai.My(0), "playSkip", "", "");  // the tag names no place
    GetPlaySkipInformation(ai.My(0), EmptyPlayPtn, nullptr, all);
    EXPECT_TRUE(all.empty());
    Give(ai.My(0), "playSkipWithEvo", "SELF", "IS_ON_FIELD");
    GetPlaySkipInformation(ai.My(0), EmptyPlayPtn, nullptr, all);
    ASSERT_EQ(all.size(), 1u);
    // The entry also tells which card may evolve for it: here the holder of the tag, which it
    // names with SELF.
    EXPECT_TRUE(all[0]->IsEvoCardLegal(&ai.My(0)));
}

// After an attack, a tag can let a puppet attack as well. The extra attack is appended to the
// sequence, so that it is handled like a planned one.
TEST(AIMechanics, APuppetFollowsAnAttack) {
    int const puppet = AITokenManager::PUPPET_ID;
    AIDataLibrary library;
    AICardDataAsset row{puppet, true, "", 1, "", "", "", {{"puppetAttack", "2 ; 1 ; 2", ""}}};
    library.RegisterBasicData(row);
    // The tag is part of the basic data alone. The common row for the same id is registered
    // without it.
    row.TagList.clear();
    library.RegisterAllyCommonData(row);
    // The AI's data hold the tags of the puppet, but its attack and life come from this card, so
    // both need the same id.
    TestCards::All().Add(Follower(1, 1).Id(puppet));
    AIBoard ai(Board().Mine({Follower(3, 3)}).Foes({Follower(1, 9)}));
    ai.ai.ParamQuery.SetDeck(1, AI_LOGIC_LV::STRONG, nullptr, nullptr, library.GetAllyCommonDic());
    Give(ai.My(0), "puppetAttack", "2 ; 1 ; 1");
    AISituationInfo attack(AIVirtualActionInfo::AttackOn(ai.My(0), ai.Their(0)));
    std::vector<AIVirtualActionInfo> sequence{attack};
    ExecutePuppetAttack(attack, ai.Field(), sequence, 0);
    ASSERT_EQ(sequence.size(), 2u);
    // The puppet is registered as a 1/1, so an attack of 2 shows that the tags have strengthened
    // it.
    EXPECT_EQ(sequence[1].Actor->Attack(), 2);
    AISituationInfo second(sequence[1]);
    // The puppet's own attack brings no further puppet, so the sequence keeps its two entries.
    ExecutePuppetAttack(second, ai.Field(), sequence, 1);  // the last attack of the sequence
    EXPECT_EQ(sequence.size(), 2u);
}
TEST(AIMechanics, PlaysGiveTagsAndRules) {
    AIBoard const ai(Board().Mine({Follower(1, 1)}).Hand({Follower(1, 1)}));
    auto& field = ai.Field();
    auto& card = field.AllyHandCards[0];
    ai.My(0).IsGuard = true;
    Give(ai.My(0), "lastwordDamage", "ENEMY ; CLASS ; ALL_SELECT ; 1");
    // The last two words choose what is copied from the other follower: the tag that works when it
    // is destroyed, and its guard.
    Give(card, "fanfareCopyTag", "ALLY ; FOLLOWER ; IN_PLAY ; OTHER_FOLLOWER ; ALL_SELECT ; WHEN_DESTROY ; GUARD");
    // This fanfare changes how the AI values things, not the card: afterwards an evolution point
    // is worth 3.
    Give(card, "fanfareAttachStyle", "All ; { 1 } ; { epValue } ; { 3 } ; {  }");
    Give(card, "fanfareBonusInSimulation", "0.5");
    field.IsLatestActionField = true;
    Play(card);
    EXPECT_TRUE(card.IsGuard && card.Tags.HasTag(AIPlayTagType::LastwordDamage));
    // 0.5 has an exact float value, so it can be compared directly.
    EXPECT_EQ(field.SimulationExtraBonus, 0.5f);
    AISituationInfo evolution(AIVirtualActionInfo::Of(AIOperationType::EVOLVE, card));
    EXPECT_EQ(field.AI->StyleQuery.GetEpValue(evolution, EmptyPlayPtn), 3);
}

// The battle's cards show neither barriers nor attached tags, so the AI must remember them.
TEST(AIMechanics, TheOpponentsEffectsAreRemembered) {
    // The AI plays the opponent's side here. So my leader is its EnemyClass, and the 9/9 is the
    // first of its AllyInplayCards.
    auto board = Leaders(Board().Foes({Follower(9, 9)}).Hand({Follower(1, 1), Spell()}).Deck(9));
    AIDataLibrary library;
    // The tag goes into the basic data, and the common rows for the same card are registered
    // without tags.
    auto const know = [&](const BattleCardBase& card, const AIPlayTagAsset& tag) {
        AICardDataAsset row{card.BaseCardId(), true, "", 1, "", "", "", {tag}};
        library.RegisterBasicData(row);
        row.TagList.clear();
        library.RegisterCommonData(row);
        library.RegisterAllyCommonData(row);
    };
    know(board.InHand(0), {"changeInplayImmediateDamageCut", "ALLY ; CLASS ; ALL_SELECT ; NONE ; 1", ""});
    know(board.InHand(1), {"playAttachTag",
                           "ENEMY ; FOLLOWER ; IN_PLAY ; ALL_SELECT ; 1 ; NONE { turnEndBuff } "
                           "{ SELF ; ALL_SELECT ; 1 ; 0 ; ALLY } {  }",
                           ""});
    EnemyAI ai(library, {}, false, 2);
    // The memory must live as long as the test plays, because it follows the battle's actions for
    // the AI.
    AIMemory const memory(ai, board.State());
    ai.Remember(board.State());
    auto const barriers = [&] { return ai.CurrentVirtualField->EnemyClass->BarrierInfoCollection.BarrierCount(); };
    ActionProcessor actions(board.Me());
    PlayToEnd(actions.PlayCard(board.InHand(0)));
    EXPECT_EQ(barriers(), 1);
    // The follower has left the hand, so this plays the spell. It adds no barrier but gives its
    // tag to the 9/9.
    PlayToEnd(actions.PlayCard(board.InHand(0)));
    EXPECT_EQ(barriers(), 1);
    EXPECT_EQ(ai.CurrentVirtualField->AllyInplayCards[0].Tags.AttachedTags().size(), 1u);
    board.My(0).AttackableCount = 1;
    board.My(0).IsSummonDrunkenness = false;
    // The board was changed by hand, so the AI must read it again. What it remembers has to
    // survive that, because it can't be read from the cards.
    ai.Remember(board.State());
    // The 1/1 dies in its attack on the 9/9, and its barrier ends with it. The tag came from a
    // spell, so it stays on the survivor.
    PlayToEnd(actions.Attack(board.My(0), board.Their(0)));
    EXPECT_EQ(barriers(), 0);
    EXPECT_EQ(ai.CurrentVirtualField->AllyInplayCards[0].Tags.AttachedTags().size(), 1u);
}
// The AI can't foresee which follower a random effect hits. It must give its tag to the one that
// the battle has really drawn.
TEST(AIMechanics, TheTargetThatTheBattleDrewGetsTheTag) {
    auto const holder = Follower(1, 1).Skill(
        "(skill:powerup)(timing:self_turn_start)(condition:character=me)"
        "(target:character=op&target=inplay&card_type=unit&random_count=1)(option:add_life=1)");
    auto board = Leaders(Board().Mine({holder}).Foes({Follower(2, 2), Follower(3, 3), Follower(4, 4)}).Deck(9));
    AIDataLibrary library;
    AICardDataAsset row{board.My(0).BaseCardId(), true, "", 1, "", "", "", {}};
    row.TagList = {
        {"turnStartAttachTag", "ENEMY ; FOLLOWER ; RANDOM_SELECT ; 1 ; NONE ; ALLY { battleBonus } { 1 } {  }", ""}};
    library.RegisterBasicData(row);
    row.TagList.clear();
    library.RegisterCommonData(row);
    library.RegisterAllyCommonData(row);
    EnemyAI ai(library, {}, true, 2);
    AIMemory const memory(ai, board.State());
    ai.Remember(board.State());
    // Two ended turns lead back to the holder's turn, at whose start the skill works once.
    for (int turn = 0; turn < 2; ++turn) PlayToEnd(EndTurn(*board));
    int drawn = 0;
    for (int i = 0; i < 3; ++i) {
        // All three foes start with equal attack and life, so the one with more life is the one
        // that got the extra point, such as a 3/3 that is now a 3/4.
        bool const isStronger = board.Their(i).Life() > board.Their(i).Atk();
        drawn += isStronger;
        EXPECT_EQ(ai.CurrentVirtualField->EnemyInplayCards[i].Tags.AttachedTags().size(), std::size_t(isStronger)) << i;
    }
    // Without this check the loop would also pass if no follower had been drawn and no tag given.
    EXPECT_EQ(drawn, 1);
}
}  // namespace
}  // namespace battle::ai
