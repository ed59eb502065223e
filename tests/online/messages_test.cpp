// The messages of an online battle, and what they contain.
#include "battle/moves/copying_skills.h"
#include "battle/skill/run/skill_processor.h"
#include "battle/skill/run/skill_triggers.h"
#include "battle/skill_board.h"
#include "online/online_test.h"

namespace battle {
using engine::Json;

struct Messages : OnlineTest {};

TEST_F(Messages, AreReadEvenIfPartsAreDamaged) {
    Use(Board().FoesHand({Follower(1, 1), Follower(2, 2)}));
    auto const numbers = [](const std::vector<int>& list) { return Json(list).Dump(); };
    struct Case {
        const char *name, *message;
        std::function<std::string(const ReceiveData&)> seen;
        const char* expected;
    };
    for (auto const& [name, message, seen, expected] : std::initializer_list<Case>{
             {"cards of one entry, each with its place among the random ones",
              R"({"uList": [{"idxList": [5, 7], "randomTargetIdx": [2], "skill": "12|4|1", "to": 10}]})",
              [](auto& m) {
                  auto const &a = m.unapprovedList.at(0), &b = m.unapprovedList.at(1);
                  return Json(std::vector<int>{a.Index, a.RandomTargetIndex, b.Index, b.RandomTargetIndex,
                                               b.skillCardIndex, b.publishedActiveSkillCount, b.skillMovementNum})
                      .Dump();
              },
              "[5,2,7,-1,12,4,1]"},
             {"a count means that the condition held, and asked again it is another one",
              R"({"knownList": [{"idx": 3, "skillCount": 9, "count": 0}, {"idx": 3, "skillCount": 9, "activate": 0}]})",
              [&](auto& m) {
                  auto const& list = m.SkillConditionCheckList;
                  return numbers({int(m.knownCardList.size()), list.at(0).activate, list.at(1).activate,
                                  list.at(1).skillMovementNum});
              },
              "[0,1,0,1]"},
             {"hands from left to right",
              R"({"self": [{"pos": 2, "idx": 7}, {"pos": "0", "idx": 4}, {"pos": 1, "idx": 9}]})",
              [&](auto& m) { return numbers(m.selfIdxList); }, "[4,9,7]"},
             {"whose cards", R"({"knownList": [{"idx": 1, "isSelf": 1}, {"idx": 2, "isSelf": 0}]})",
              [&](auto& m) {
                  return numbers({m.knownCardList[0].isOpponent, m.knownCardList[1].isOpponent});
              },
              "[0,1]"},
             {"damaged", R"({"knownList": [{"idx": "x"}], "playIdx": 3, "spin": 5})",
              [&](auto& m) {
                  return numbers({m.playCardIndex, m.spin});
              },
              "[0,5]"},
             {"absurd draws", R"({"spin": 2000000000})", [&](auto& m) { return numbers({m.spin}); }, "[100000]"},
             {"draws of another player", R"({"spin": {"vid": 5, "value": 9}})",
              [&](auto& m) { return numbers({m.spin}); }, "[0]"}}) {
        online->Receiver.ConvertReceiveDataToMakeData(NetworkBattleURI::PlayActions, true, Json::Parse(message), false);
        EXPECT_EQ(seen(online->Received()), expected) << name;
    }
}

TEST_F(Messages, ContainRecordsInTheServersOrder) {
    Use(Board().Mine({Follower(1, 1)}));
    using enum OrderListParameter;
    auto& records = online->RegisterActions;
    auto const& card = board.My(0);
    auto const moved = [&](int index, NetworkCardPlaceState to) {
        return RegisterActionBase{.Kind = move,
                                  .IndexList = {index},
                                  .FromPlaceState = NetworkCardPlaceState::Deck,
                                  .ToPlaceState = to,
                                  .StateCard = Ptr<BattleCardBase>(const_cast<BattleCardBase&>(card))};
    };
    records.Add({.Kind = extract, .IndexList = {1}});
    records.Add(moved(4, NetworkCardPlaceState::Hand));
    records.Add(moved(5, NetworkCardPlaceState::Hand));
    records.Add(moved(6, NetworkCardPlaceState::Field));
    records.Add({.Kind = validate, .IndexList = {2}});
    records.Add({.Kind = add, .IndexList = {41}, .ToPlaceState = NetworkCardPlaceState::Field, .CardId = 900});
    auto const sent = MakePlayActionsSendCardData(*online, {3, PlayActionType::PLAY_HAND, {{false, 8}}});
    EXPECT_EQ(sent.Dump(),
              R"({"playIdx":3,"targetList":[{"targetIdx":8,"isSelf":0}],"orderList":[)"
              R"({"move":{"idx":[4,5],"isSelf":1,"from":0,"to":10}},{"move":{"idx":[6],"isSelf":1,"from":0,"to":20}},)"
              R"({"validate":{"idx":[2],"isSelf":1}},{"add":{"idx":[41],"isSelf":1,"card":{"cardId":900}}},)"
              R"({"extract":{"idx":[1],"isSelf":1}},{"move":{"idx":[41],"isSelf":1,"from":50,"to":20}}]})");
    EXPECT_EQ(MakePlayActionsSendCardData(*online, {}).Dump(), "{}");  // nothing is sent twice
}

TEST_F(Messages, OnlyEqualEntriesAreMerged) {
    Use(Board());
    auto const add = [&](int index, int cost, std::vector<int> places) {
        online->Unapproved.push_back({.IndexList = {index}, .Cost = cost, .RandomTargetIdx = std::move(places)});
    };
    add(12, 3, {0});
    add(15, 3, {1});
    add(16, 4, {1});
    add(17, 4, {});
    std::string seen;
    auto const sent = MakePlayActionsSendCardData(*online, {});
    for (auto const& entry : sent["uList"].Items())
        seen += entry["idxList"].Dump() + (entry.Has("randomTargetIdx") ? entry["randomTargetIdx"].Dump() : "-") + " ";
    EXPECT_EQ(seen, "[12,15][0,1] [16][1] [17]- ");
}

TEST_F(Messages, AreSentOnlyWhenAllowed) {
    Use(Board().Mine({Follower(2, 3)}).Foes({Follower(1, 1)}));
    PlayToEnd(Perform(*board,
                      {.Type = OperationType::ATTACK, .Card = NameOf(board.My(0)), .Target = NameOf(board.Their(0))}));
    Frames(5);
    auto const index = std::to_string(board.Me().ClassAndInPlayCardList[1].Index);
    EXPECT_TRUE(Sent().starts_with("{\"playIdx\":" + index)) << Sent();
    EXPECT_TRUE(Sent().ends_with("\"type\":10}")) << Sent();

    online->Sender.SendSwapInfo({1});
    online->Sender.SendSwapInfo({2});
    online->Sender.EmitRetry(NetworkBattleURI::Swap);  // repeats the newest message
    Frames(30);
    EXPECT_EQ(server.received.size(), 4u);
    EXPECT_EQ(Sent(), R"({"idxList":[2]})");

    board.Me().IsSelfTurn = false;
    online->Sender.SendPlayActions({1, PlayActionType::PLAY_HAND, {}});  // dropped, because the turn is over
    online->PlayRetire();
    online->Sender.SendSwapInfo({3});  // after giving up, only the result is sent
    online->Sender.SendJudgeResult(quivel::JUDGE_RESULT_STATUS::RetrySend);
    Frames(10);
    EXPECT_EQ(server.received.size(), 5u);
    EXPECT_EQ(server.others.back().Get("log", 0), 200);
}

// Neither nonsense nor damage in a message may stop a battle. The next message must still be handled.
TEST_F(Messages, ForgedOnesChangeNothing) {
    Use(Board().FoesHand({Follower(1, 1)}).Mine({Follower(1, 1)}));
    board.Me().IsSelfTurn = false;
    board.Foe().IsSelfTurn = true;
    for (char const* const told :
         {R"({"type": 30, "playIdx": 77})", R"({"type": 10, "playIdx": 1})", R"({"type": 99})",
          R"({"type": 30, "knownList": 5})",
          R"({"type": 30, "playIdx": 1, "keyAction": [{"type": 1, "cardId": 5, "selectCard": [3]}]})",
          R"({"type": 20, "playIdx": 0, "oppoTargetList": [{}]})", R"({"knownList": [{"idx": 1, "cardId": 77}]})"}) {
        auto message = Json::Parse(told);
        online->Receive(NetworkBattleURI::PlayActions, true, message);
        if (auto const operation = online->Next()) {
            EXPECT_FALSE(IsLegal(*board, *operation)) << told;
            online->Refused(*operation);
        }
        Frames(2);
        EXPECT_FALSE(online->IsWaitingForEcho()) << told;
        EXPECT_EQ(board.Foe().HandCardList.Count(), 1) << told;
    }
}

// If a skill depends on cards that only their owner sees, it must run on both clients or on neither.
TEST_F(Messages, ReportConditionsOnHiddenCards) {
    auto const limited = Follower(1, 1).Skill(S("powerup", "when_pp_healing", "me.inplay_self", "add_offense=1",
                                                "(preprocess:preprocess_condition=({me.deck.unit.count}>0))"));
    Use(Board().Mine({limited}).Foes({limited}).Deck(3));
    SkillProcessor queue(*board);
    StartSkillWhenPpHealing(board.Me(), queue);
    PlayToEnd(queue.Process(board.Me()));
    auto const sent = MakePlayActionsSendCardData(*online, {});
    EXPECT_EQ(std::ranges::count_if(sent["orderList"].Items(), [](auto& r) { return r.Has("skillConditionCheck"); }), 1)
        << sent.Dump();

    auto& theirs = board.Their(0).Skills()[0];
    EXPECT_FALSE(theirs.CheckCondition(NothingHappened, false));
    CardDataModel answer;
    answer.Index = board.Their(0).Index;
    answer.SkillIndex = 0;
    answer.activate = 1;
    online->Received().SkillConditionCheckList = {answer};
    EXPECT_TRUE(theirs.CheckCondition(NothingHappened, false));
}

// Describes which hidden cards a skill selects, so that the server can compare that with the rules.
TEST_F(Messages, DescribeWhichHiddenCardsASkillSelects) {
    struct Case {
        const char *name, *keyword, *target, *option, *expected;
    };
    for (auto const& [name, keyword, target, option, expected] : std::initializer_list<Case>{
             {"no two alike", "draw", "target=deck&card_type=unit&id_no_duplication_random_count=1", "none",
              R"([{"state":0,"charType":[1],"duplication":"cardId"}])"},
             {"either tribe", "draw", "{me.deck.tribe=legion}&{me.deck.tribe=lord}&random_count=1", "none",
              R"([{"state":0,"tribe":"eq2,1"}])"},
             {"cost and attack", "discard", "target=hand&card_type=unit&status_cost<=2&random_count=1", "none",
              R"([{"state":10,"charType":[1],"nowCost":["le2"]}])"},
             {"a card of the deck", "metamorphose", "target=hand&card_type=unit&random_count=1",
              "metamorphose=({me.deck.base_cost<=3})&random_count=1",
              R"([{"state":10,"charType":[1],"baseCost":["le3"]}])"}}) {
        Use(Board()
                .Foes({Follower(1, 1).Skill(
                    S(keyword, "when_pp_healing", std::string("character=me&") + target, option))})
                .FoesHand({Follower(1, 1)})
                .Deck(3));
        board.Me().IsSelfTurn = false;
        board.Foe().IsSelfTurn = true;
        auto const& skill = board.Their(0).Skills()[0];
        CardDataModel found;
        found.Index = board.Foe().HandCardList[0].Index;
        found.skillCardIndex = board.Their(0).Index;
        found.SkillKeyCardIdList = {board.Foe().HandCardList[0].CardId()};
        online->Received().unapprovedList = {found};
        if (std::string(keyword) == "draw")
            online->Received().unapprovedList[0].Index = board.Foe().DeckCardList[0].Index;
        online->Received().unapprovedList[0].publishedActiveSkillCount = online->Execution.GetPublishSkillCount(skill);
        SkillProcessor queue(*board);
        StartSkillWhenPpHealing(board.Foe(), queue);
        PlayToEnd(queue.Process(board.Foe()));
        std::string conditions;
        auto const sent = MakeEchoData(*online, -1, PlayActionType::NONE);
        if (auto const* const records = sent.Find("orderList"))
            for (auto const& record : records->Items())
                if (auto const* const picked = record.Find("target")) conditions += (*picked)["conditions"].Dump();
        EXPECT_EQ(conditions, expected) << name << " " << sent.Dump();
    }
}

// A changed class or tribe lasts until the card loses everything that skills have given to it.
TEST_F(Messages, ReportChangedClasses) {
    Use(Board()
            .Mine({Follower(1, 1).Skill(S("change_affiliation", "when_pp_healing", "op.inplay.unit", "clan=royal"))})
            .Foes({Follower(2, 2), Follower(3, 3)}));
    auto const told = [&] {
        std::string all;
        auto const sent = MakePlayActionsSendCardData(*online, {});
        if (auto const* const records = sent.Find("orderList"))
            for (auto const& record : records->Items())
                if (auto const* const change = record.Find("alter"))
                    all += (*change)["type"].ToText() + (*change)["idx"].Dump() + change->Get("clan", "") +
                           (change->Has("isBoard") ? " in play" : "");
        return all;
    };
    SkillProcessor queue(*board);
    StartSkillWhenPpHealing(board.Me(), queue);
    PlayToEnd(queue.Process(board.Me()));
    auto const one = std::to_string(board.Their(0).Index), other = std::to_string(board.Their(1).Index);
    EXPECT_EQ(told(), "add[" + one + "," + other + "]2 in play");
    PlayToEnd(LoseSkill(board.Their(1), nullptr, &queue));
    EXPECT_EQ(told(), "del[" + other + "] in play");
}

TEST_F(Messages, DoNotChangeTheReceiversCards) {
    Use(Board().Hand({Follower(2, 2)}));
    auto& card = board.Me().HandCardList[0];
    card.SpellChargeCount = 3;
    auto message = Json::Parse(R"({"uList": [{"isSelf": 0, "from": 10, "to": 10, "skill": "1|1|0"}]})");
    auto entry = message["uList"][0];
    entry.Set("idxList", std::vector{card.Index});
    entry.Set("cardId", card.CardId());
    message.Set("uList", Json::Array{entry});
    board.Me().IsSelfTurn = false;
    board.Foe().IsSelfTurn = true;
    auto const sent = server.received.size();
    online->Receive(NetworkBattleURI::TurnEndActions, true, message);
    EXPECT_EQ(card.SpellChargeCount, 3);

    auto const end = online->Next();
    ASSERT_TRUE(end);
    online->Introduce(*end);
    Frames(5);
    EXPECT_FALSE(online->IsWaitingForEcho());
    EXPECT_EQ(server.received.size(), sent) << Sent();  // nothing to send
}

// A card's effect depends on whether a burial rite took place, so the other client must be told.
TEST_F(Messages, ReportBurialRites) {
    auto const rite = S("powerup", "when_play", "me.inplay_self", "add_offense=1", "(preprocess:burial_rite=1)",
                        "character=me&burial_rite=true");
    auto const none =
        S("powerup", "when_play", "me.inplay_self", "add_offense=2", "", "character=me&burial_rite=false");
    auto const card = Follower(1, 1).Skill(rite).Skill(none);
    Use(Board().Hand({card, Follower(2, 2)}));
    auto const& hand = board.Me().HandCardList;
    PlayToEnd(Perform(*board, {.Type = OperationType::PLAY, .Card = NameOf(hand[0]), .Selected = {NameOf(hand[1])}}));
    Frames(5);
    auto const sent = Json::Parse(Sent());
    EXPECT_EQ(MyPlay(board), "2/1") << Sent();
    EXPECT_EQ(sent["targetList"][0]["skillIndex"].Dump(), "[0]") << Sent();

    Use(Board().FoesHand({card, Follower(2, 2)}));
    board.Me().IsSelfTurn = false;
    board.Foe().IsSelfTurn = true;
    Json told;
    told.Set("type", sent["type"]);
    told.Set("playIdx", board.Foe().HandCardList[0].Index);
    auto target = sent["targetList"][0];
    target.Set("targetIdx", board.Foe().HandCardList[1].Index);
    told.Set("oppoTargetList", Json::Array{target});
    online->Receive(NetworkBattleURI::PlayActions, true, told);
    auto const operation = online->Next();
    ASSERT_TRUE(operation);
    PlayToEnd(Perform(*board, *operation));
    EXPECT_EQ(TheirPlay(board), "2/1") << told.Dump();
}
}  // namespace battle
