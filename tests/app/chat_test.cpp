// The guild chat, entered from home and left again.
#include "screens/chat/chat.h"

#include <gtest/gtest.h>

#include <set>

#include "game/dialog/dialog_base.h"
#include "left_behind.h"
#include "screens/chat/log/chat_log_ui.h"

namespace quivel {
namespace {
constexpr const char *ToGuild = "tap entry2\nwait Guild\npause 1\n", *Home = "tap footer0\nwait MyPage\npause 1\n",
                     *Found =
                         "tap foundButton\nsee Create\npause 0.7\ntap inputGuildName\nwrite Lamps\npause 0.3\n"
                         "tap button1\nsee The guild has been created\npause 0.7\ntap button1\npause 1.5\n";
std::string Own() { return std::to_string(Certification::ViewerId()); }
std::string Write(const std::string& text) {
    return "tap writeButton\npause 0.5\nwrite " + text + "\ntap sendButton\n";
}
ChatLogUI& Log() { return *engine::FindComponents<ChatLogUI>().at(0); }

// A guild member without a device.
struct Member {
    Member(Played& game, int place) : game(game) {
        auto const people = engine::Json::Parse(game.Admin("people", ""));
        id = std::to_string(people[place]["viewer_id"].ToInt());
        game.Admin("guild", "{\"viewer_id\": " + id + ", \"of\": " + Own() + "}");
    }
    void Does(const std::string& path, const std::string& parameters) const {
        game.Admin("act", "{\"viewer_id\": " + id + ", \"path\": \"guild_chat/" + path +
                              "\", \"parameters\": " + parameters + "}");
    }
    Played& game;
    std::string id;
};
}  // namespace

TEST(GuildChat, ShowsWhatItsMembersShowEachOther) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToGuild + Found + Write("Is anybody here?") + "pause 1\n"), "");
    Member const other(game, 1);
    game.Admin("clock", R"({"seconds": 20})");
    EXPECT_EQ(game.Play("see has joined\npause 4\n"), "");
    other.Does("post", R"({"type": 0, "message": "[ff0000]{0}"})");
    EXPECT_EQ(game.Play("see Is anybody here?\npause 4\n"), "");
    EXPECT_EQ(Log().ChatVisibleLogList.back()->Message, "[ff0000]{0}");

    EXPECT_EQ(game.Play("tap stampButton\npause 1\ntap plateOriginal\npause 2\n"), "");
    EXPECT_EQ(Log().ChatVisibleLogList.back()->StampId, 100001);
    game.Admin("result", R"({"match": "guild_chat/post", "code": 1, "data": {"achieved_info": {
        "achieved_mission_list": [{"achieved_message": "A stamp"}], "achieved_mission_reward_list": [
        {"mission_reward_type": 9, "mission_reward_detail_id": 0, "mission_reward_number": 20}]}}})");
    EXPECT_EQ(game.Play("tap stampButton\npause 1\ntap plateOriginal\nsee Rewards\npause 0.7\ntap button1\npause 1\n"),
              "");
    EXPECT_EQ(
        game.Play("tap deckButton\nsee Choose a Deck to Post\npause 0.7\ntap deck1\nsee Post this deck?\npause 0.5\n"
                  "tap button1\nsee shared a deck\npause 1\ntap btnDeckView\nsee Delete\n"),
        "");
    other.Does("post", R"({"type": 0, "message": "While the deck is open"})");
    EXPECT_EQ(game.Play("pause 5\nkey back\npause 1\nsee New messages\n"), "");
    EXPECT_EQ(
        game.Play("tap decksButton\nsee Posted Decks\npause 0.7\n"
                  "tap deck0\nsee Delete\npause 0.7\ntap redUtilButton\nsee Delete this post?\npause 0.5\n"
                  "tap button1\nsee The post has been deleted\npause 0.7\ntap button1\npause 0.7\nkey back\npause 1\n"
                  "see This post has been deleted\n"),
        "");
    game.Admin("replay", "{\"viewer_id\": " + Own() + ", \"battle_id\": 7, \"name\": \"Veerle\"}");
    EXPECT_EQ(
        game.Play("tap replayButton\nsee Veerle\npause 0.7\ntap button\npause 1\ntap button1\nsee shared a replay\n"
                  "pause 1\ntap btnPlayReplay\nsee no longer available\npause 0.5\ntap button1\npause 0.5\n"),
        "");
    EXPECT_EQ(game.Play("tap roomButton\nsee Rules of the Room\npause 0.7\ntap button1\nwait Room\npause 1\n"), "");
}

TEST(GuildChat, HasAWayOnFromEachFailureAndSendsNothingTwice) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    game.Admin("result", R"({"match": "guild/info", "code": 514})");
    EXPECT_EQ(game.Play("tap entry2\npause 1\ntap button1\nwait MyPage\npause 1\n"), "") << "the player is led home";
    ASSERT_EQ(game.Play(std::string(ToGuild)), "");
    ASSERT_EQ(game.Play(Found), "");
    game.Admin("result", R"({"match": "guild_chat/messages", "code": 514})");
    EXPECT_EQ(game.Play(std::string(Home) + "tap entry2\npause 1\ntap button1\nwait MyPage\npause 1\n" + ToGuild), "");

    game.FailTwice("guild_chat/post", Write("Once"), "tap writeButton\npause 0.5\n");
    EXPECT_EQ(game.Play("see Once\npause 1\n"), "");
    auto const said = [](auto& message) { return message->Message == "Once"; };
    EXPECT_EQ(std::ranges::count_if(Log().ChatVisibleLogList, said), 1);
    game.Admin("faults", R"({"match": "guild_chat/messages", "kind": "drop", "times": 2})");
    EXPECT_EQ(game.Play("pause 9\n"), "");
    EXPECT_FALSE(UIManager::GetInstance()->isOpenDialog()) << "failures of automatic requests are not shown";
    Member(game, 2).Does("post", R"({"type": 0, "message": "Still there"})");
    EXPECT_EQ(game.Play("see Still there\n"), "");
    game.Admin("replay", "{\"viewer_id\": " + Own() + ", \"battle_id\": 7, \"name\": \"Veerle\"}");
    struct Step {
        const char *request, *way, *end;
    };
    for (auto const& [request, way, end] :
         {Step{"deck/my_list", "tap deckButton\n", "see Choose a Deck to Post\npause 0.7\nkey back\n"},
          {"guild_chat/add_deck",
           "tap deckButton\nsee Choose a Deck to Post\npause 0.7\ntap deck1\nsee Post this deck?\npause 0.5\n"
           "tap button1\n",
           "see shared a deck\n"},
          {"guild_chat/deck_log", "tap decksButton\n", "see Posted Decks\npause 0.7\nkey back\n"},
          {"guild_chat/delete_deck",
           "tap btnDeckView\nsee Delete\npause 0.7\ntap redUtilButton\nsee Delete this post?\npause 0.5\n"
           "tap button1\n",
           "see The post has been deleted\npause 0.7\ntap button1\npause 0.7\nsee This post has been deleted\n"},
          {"replay/info", "tap replayButton\n", "see Veerle\npause 0.7\nkey back\n"},
          {"guild_chat/add_replay", "tap replayButton\nsee Veerle\npause 0.7\ntap button\npause 1\ntap button1\n",
           "see shared a replay\n"},
          {"guild_chat/replay_detail", "tap btnPlayReplay\n", "see no longer available\npause 0.5\ntap button1\n"}}) {
        game.FailTwice(request, way, "");
        EXPECT_EQ(game.Play(std::string(end) + "pause 1\n"), "") << request;
    }
    EXPECT_EQ(game.Play(Write("Go on") + "pause 2\n"), "");
    game.Admin("result", R"({"match": "guild_chat/messages", "code": 4467})");
    EXPECT_EQ(game.Play("see You are no longer in this guild\npause 0.5\ntap button1\nwait MyPage\npause 1\n"), "");
    EXPECT_FALSE(UIManager::GetInstance()->isOpenLoading());
}

TEST(GuildChat, LeavesNothingBehind) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToGuild + Found + Home + ToGuild + Home), "");
    auto const before = ObjectsAndFiles();
    for (int frames = 0; frames < 40; frames += 2) {  // leaves after any number of frames, even very early
        UiHost::Get().ChangeViewScene(ViewScene::Guild);
        game.Until([] { return UiHost::Get().GetCurrentScene() == ViewScene::Guild; });
        game.Frames(frames);
        UiHost::Get().ChangeViewScene(ViewScene::MyPage);
        ASSERT_EQ(game.Play("wait MyPage\npause 0.5\n"), "") << frames;
    }
    EXPECT_EQ(game.Play("pause 2\n"), "");
    EXPECT_EQ(ObjectsAndFiles(), before);
}

// Scrolls through 10,000 messages while more arrive at both ends.
TEST(GuildChat, ShowsEachOfManyMessagesOnce) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToGuild + Found), "");
    engine::FindComponents<Chat>().at(0)->ReadyClose();
    auto& log = Log();
    auto const user = std::make_shared<ChatUserInfo>();
    user->Name = "Somebody";
    int oldest = -10, newest = 1000;
    auto const add = [&](ChatDirection direction) {
        constexpr int count = 100;
        int& end = direction == ChatDirection::NEW ? newest : oldest;
        if (direction == ChatDirection::OLD) end -= count;
        ChatMessages all;
        for (int i = 0; i < count; ++i) {
            all.push_back(std::make_shared<ChatMessageInfo>());
            all.back()->MessageId = end + i;
            all.back()->UserInfo = user;
            all.back()->MessageType =
                i % 5 ? ChatMessageInfo::eMessageType::NORMAL : ChatMessageInfo::eMessageType::JOIN;
            all.back()->Message = std::string(std::size_t(3 + i * 7 % 160), char('a' + i % 26));
        }
        if (direction == ChatDirection::NEW) end += count;
        log.AddChatLogView(all, direction, true);
    };
    while (log.ChatVisibleLogList.size() < 9000) add(ChatDirection::OLD);
    auto& list = *engine::FindComponents<UIWrapVariableContentVertical>().at(0);
    auto* const view = list.gameObject().GetComponentInParent<engine::ScrollView>();
    std::set<int> seen;
    auto const look = [&] {
        for (auto* const plate : list.gameObject().GetComponentsInChildren<ChatLogPlate>())
            seen.insert(plate->MessageId());
    };
    list.ResetScrollPositionByIndex(0);
    for (int step = 0; !list.IsBottom() || log.ChatVisibleLogList.size() < 10'000; ++step) {
        if (step % 100 == 0 && log.ChatVisibleLogList.size() < 10'000) add(ChatDirection::NEW);
        look();
        view->MoveRelative({0, 300});
    }
    look();
    EXPECT_EQ(seen.size(), log.ChatVisibleLogList.size());
    EXPECT_LT(list.gameObject().ChildCount(), 20);
}
}  // namespace quivel
