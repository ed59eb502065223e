// How the server's last message decides about the skills of the opponent's client.
#include "battle/online/questions/network_execution.h"

#include <gtest/gtest.h>

#include "battle/board.h"
#include "battle/skill/run/skill_processor.h"
#include "battle/skill/run/skill_triggers.h"

namespace battle {
namespace {
using Mark = NetworkExecutionInfoCreator::Mark;
using enum NetworkCardPlaceState;

// Fixture for the client whose opponent is acting. A test first calls use(), which connects the
// board with the creator, then fills server->receiveData by hand, as if a message had arrived, and
// asks for conditions or targets.
struct Online : testing::Test {
    // It must run before anything touches server, because the optional is empty until then.
    // Calling it again builds a new creator, so marks and received data of the previous call are
    // gone.
    void use(const Board& made) {
        board = made;
        board->IsNetworkBattle = true;
        board->IsSingleBattle = false;
        board.Me().IsSelfTurn = false;
        board.Foe().IsSelfTurn = true;
        server.emplace(*board);
        // The context gets the address of the creator inside the optional. Each emplace therefore
        // has to be followed by this assignment.
        board.Context().execution = &*server;
    }
    CardList targets(SkillBase& skill) { return server->FixedSkillApplyTarget(skill, NothingHappened).Cards; }
    Board board;
    std::optional<NetworkExecutionInfoCreator> server;
};
// Builds the text of a destroying skill. Hits("x") gives
// "(skill:destroy)(timing:when_pp_healing)(condition:character=me)(target:x)".
std::string Hits(std::string_view target, std::string_view condition = "character=me") {
    return "(skill:destroy)(timing:when_pp_healing)(condition:" + std::string(condition) +
           ")(target:" + std::string(target) + ")";
}
// Both indices name the same card, so the entry fits it as the moved card and as the owner of the
// skill. A test that needs another target overwrites Index and leaves skillCardIndex alone.
CardDataModel Of(const BattleCardBase& card) {
    CardDataModel received;
    received.Index = received.skillCardIndex = card.Index;
    return received;
}
}  // namespace

// Each side has one follower, so the count is 1: the condition ">0" is true and ">5" is false.
// "10" thus means that the rules decide, "01" that only the message does, and "00" that the mark
// blocks both.
TEST_F(Online, MessagesDecideConditionsOnHiddenCards) {
    struct Case {
        const char* name;
        std::optional<Mark> mark;
        std::function<void(ReceiveData&, CardDataModel ofOwner)> message;
        // results for a skill whose condition is true on this client, and for one whose condition is false
        const char* expected;
    };
    auto const nothing = [](ReceiveData&, const CardDataModel&) {};
    for (auto const& [name, mark, message, expected] : std::initializer_list<Case>{
             {"as the rules say", {}, nothing, "10"},
             {"let run", Mark::PlaySkill, nothing, "11"},
             {"held back", Mark::NotPlaySkill, nothing, "00"},
             {"not among the valid ones", Mark::ValidateSkillCheck, nothing, "00"},
             {"the second is valid", Mark::ValidateSkillCheck,
              [](ReceiveData&data, const CardDataModel&) { data.validateSkillIndexList = {1}; }, "01"},
             {"no targets of the other player", Mark::CheckOppoActionData, nothing, "00"},
             {"with targets", Mark::CheckOppoActionData,
              [](ReceiveData&data, const CardDataModel&) { data.OpponentTargetDataList.emplace_back(); }, "10"},
             {"chosen for a rite", Mark::NotCheckBuriaRiteCondition,
              [](ReceiveData&data, const CardDataModel&card) {
                  // The entry lists skill index 1 only, so the second skill passes against its own
                  // condition and the first fails although its condition is true.
                  data.OpponentTargetDataList = {{card.Index, true, {1}}};
              },
              "01"},
             {"no result", Mark::ReceiveSkillConditionCheck, nothing, "00"},
             {"the result of the second", Mark::ReceiveSkillConditionCheck,
              [](ReceiveData&data, CardDataModel result) {
                  // Only skill index 1 has a positive result. The first skill has none and is held
                  // back.
                  result.publishedActiveSkillCount = 99;
                  result.SkillIndex = 1;
                  result.activate = 1;
                  data.SkillConditionCheckList = {result};
              },
              "01"},
             {"nobody named", Mark::UnapprovedSkill, nothing, "10"},
             {"named: it has run over there", Mark::UnapprovedSkill,
              [](ReceiveData&data, CardDataModel card) { data.unapprovedList = {card}; }, "10"}}) {
        // A new board and creator for each row keep the marks and lists of one row out of the
        // next.
        use(Board()
                .Foes({Follower(1, 1)
                           .Skill(Hits("character=op&target=inplay", "{me.inplay.unit.count}>0"))
                           .Skill(Hits("character=op&target=inplay", "{me.inplay.unit.count}>5"))})
                .Mine({Follower(1, 1)}));
        auto& skills = board.Their(0).Skills();
        std::string seen;
        for (auto& skill : skills) {
            if (mark) server->Set(skill, *mark);
            // The message is applied again before each skill. Rows that assign a list are
            // unaffected by this, while the row with emplace_back has two entries at the second
            // skill.
            message(server->receiveData, Of(board.Their(0)));
            seen += skill.CheckCondition(NothingHappened, false) ? '1' : '0';
        }
        EXPECT_EQ(seen, expected) << name;
    }
}

TEST_F(Online, MessagesNameHiddenTargets) {
    use(Board()
            .Foes({Follower(1, 1).Skill(Hits("character=me&target=hand&random_count=1"))})
            .FoesHand({Follower(2, 2), Follower(3, 3), Follower(4, 4)})
            .Mine({Follower(1, 1)}));
    auto& skill = board.Their(0).Skills()[0];
    auto& hand = board.Foe().HandCardList;
    server->Set(skill, Mark::UnapprovedSkill);
    EXPECT_TRUE(targets(skill).Empty());  // no message has arrived yet
    // The reverse order 2, 0 shows that targets follow the message and not the order of the hand.
    for (int const i : {2, 0}) {
        auto card = Of(board.Their(0));
        card.Index = hand[i].Index;
        server->receiveData.unapprovedList.push_back(card);
    }
    // The target text asks for a random card. If the client drew one itself, this count would rise
    // and its later random results would no longer match the server's.
    int const drawn = board->stableRandomCount;
    for (int const i : {2, 0}) {  // one target per run
        auto const cards = targets(skill);
        ASSERT_EQ(cards.Count(), 1);
        EXPECT_EQ(&cards[0], &hand[i]);
    }
    // Both entries are used up by now, so a third run finds nothing instead of starting over.
    EXPECT_TRUE(targets(skill).Empty());
    EXPECT_EQ(board->stableRandomCount, drawn);

    board.Foe().IsSelfTurn = false;  // in the player's own turn, the rules choose
    EXPECT_EQ(targets(skill).Count(), 1);
    server->Set(skill, Mark::AllHandCardTarget);
    EXPECT_EQ(targets(skill).Count(), 3);
}

TEST_F(Online, CardsOfADeckActIfTheMessageMovesThem) {
    use(Board().Deck(2));
    auto const& card = board.Foe().DeckCardList[0];
    // The four digits stand for (isForOneCopy, isByDraw) = (0,0), (0,1), (1,0), (1,1). Without a
    // message, "1100" means that only a skill limited to one copy has to wait.
    auto const asked = [&] {
        std::string seen;
        for (bool const isForOneCopy : {false, true})
            for (bool const isByDraw : {false, true})
                seen += server->HasLeftDeck(card, isForOneCopy, isByDraw) ? '1' : '0';
        return seen;
    };
    EXPECT_EQ(asked(), "1100");
    auto moved = Of(card);
    moved.ToStateList = {Hand};
    moved.IsOpen = true;
    // The two lists hold separate copies, so the next step can change the destination in one and
    // the index in the other.
    server->receiveData.unapprovedList = server->receiveData.knownCardList = {moved};
    EXPECT_EQ(asked(), "1101");
    server->receiveData.unapprovedList[0].ToStateList = {Field};
    server->receiveData.knownCardList[0].Index = 77;
    EXPECT_EQ(asked(), "0011");
}

TEST_F(Online, TheSkillThatEndedTheBattleIsRecorded) {
    use(Board().Foes({Follower(1, 1).Skill(
        "(skill:damage)(timing:when_pp_healing)(condition:character=me)(target:op.inplay.class)(option:damage=99)")}));
    auto& skill = board.Their(0).Skills()[0];
    SetAndAddPublishedActiveSkillCount(skill);
    SetPublishedActiveSkillCount(skill, 7);  // it already has a number
    server->AddSkillMovementNum(skill);
    SkillProcessor queue(*board);
    StartSkillWhenPpHealing(board.Foe(), queue);
    PlayToEnd(queue.Process(board.Foe()));
    EXPECT_TRUE(board.Me().Class().IsDead());
    // 0 is the number from the first call. A 7 here would mean that the second call had replaced
    // it.
    EXPECT_EQ(server->LethalPublishedActiveSkillCount, 0);
    EXPECT_EQ(server->LethalMovementCount, 1);
}
}  // namespace battle
