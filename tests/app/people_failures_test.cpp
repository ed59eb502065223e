// Friends, guilds and gatherings lead home, whatever fails. Each request is refused once, then its response is lost
// once.
//     QUIVEL_FAILURES=all build/test/bin/test_app --gtest_filter='PeopleFailures.*'
// tests all requests. By default, it tests a few; QUIVEL_FAILURES=gathering/update_deck tests those that begin so.
#include <gtest/gtest.h>

#include <sstream>

#include "categories.h"
#include "way_home.h"

namespace quivel {
namespace {
// Each entry: the request, and the steps to it from home. The last step sends it. A step is one of these:
//     < 2 PATH {…}      player 2 sends this request (0: the player under test)
//     admin PATH {…}    the test sends this to the server
//     friends, ask …    a name in `Words`, which stands for several steps
//     tap …             a line of a script
constexpr const char* Requests = R"(
friend/search_user   friends; tap category4; pause 1; tap input; write {one}; pause 0.3; tap searchButton
friend/send_apply    < 0 friend/reject_friend {"friend_id": {one}}
                     < 0 friend/cancel_apply_all {}
                     friends; tap category4; pause 1; tap input; write {one}; pause 0.3; tap searchButton; ask
friend/cancel_apply  < 0 friend/reject_friend {"friend_id": {one}}
                     < 0 friend/send_apply {"friend_id": {one}}
                     friends; tap category2; pause 1; tap rightButton; ask
friend/cancel_apply_all < 0 friend/reject_friend {"friend_id": {one}}
                     < 0 friend/send_apply {"friend_id": {one}}
                     friends; tap category2; pause 1; tap removeAll; ask
friend/reject_apply  < 0 friend/reject_friend {"friend_id": {two}}
                     < 2 friend/send_apply {"friend_id": {me}}
                     friends; tap category1; pause 1; tap leftButton; ask
friend/reject_apply_all < 2 friend/send_apply {"friend_id": {me}}
                     friends; tap category1; pause 1; tap removeAll; ask
friend/reject_friend < 2 friend/send_apply {"friend_id": {me}}
                     < 0 friend/approve_apply {"apply_id": {two}}
                     friends; tap category0; pause 1; tap rightButton; ask

guild/others_info    alone; guild; tap category3; pause 1; tap input; write 100007480; tap searchButton
guild/join           alone; guild; tap category3; pause 1; tap input; write 100007480; tap searchButton; ask
guild/cancel_join_request alone; < 0 guild/join {"guild_id": 100007480, "from_invite": false}
                     guild; tap category2; pause 1; tap btnRight; ask
guild/reject_invite  alone; < 2 guild/create {"guild_name": "Theirs", "activity": 1, "join_condition": 2}
                     < 2 guild/invite {"invited_viewer_id": {me}}
                     guild; tap category1; pause 1; tap btnLeft; ask
guild/join_request_list own; guild; tap category4
guild/join_request_accept own; < 1 guild/leave {}
                     < 1 guild/join {"guild_id": {guild}, "from_invite": false}
                     guild; tap category4; pause 1; tap rightButton; ask
guild/reject_join_request own; < 1 guild/leave {}
                     < 1 guild/join {"guild_id": {guild}, "from_invite": false}
                     guild; tap category4; pause 1; tap leftButton; ask
guild/friend_list    own; guild; tap category3; pause 1; tap btnInviteFromFriendAll
guild/invite         own; < 2 friend/send_apply {"friend_id": {me}}
                     < 0 friend/approve_apply {"apply_id": {two}}
                     < 2 guild/breakup {}
                     guild; tap category3; pause 1; tap btnInviteFromFriendAll; pause 1; tap actionButton; ask
guild/cancel_invite  own; < 0 guild/invite {"invited_viewer_id": {one}}
                     guild; tap category3; pause 1; tap rightButton; ask
guild/change_role    member; guild; tap category2; pause 1; tap rightButton; pause 1; tap btnAppointSubLeader; ask
guild/remove         member; guild; tap category2; pause 1; tap rightButton; pause 1; tap btnRemoveMember; ask
guild/update         own; guild; tap category1; pause 1; tap btnSettingGuild; pause 1; tap activityButton; pause 1; tap downButton; ask; pause 1; tap button1
guild/update_emblem  own; guild; tap category1; pause 1; tap btnSelectEmblem; pause 1; tap 640 300; pause 0.5; tap button1
guild/breakup        own; guild; tap category1; pause 1; tap btnSettingGuild; pause 1; tap btnBreakup; ask
guild/leave          alone; < 2 guild/create {"guild_name": "Theirs", "activity": 1, "join_condition": 1}
                     admin guild {"viewer_id": {me}, "of": {two}}
                     guild; tap category2; pause 1; tap rightButton; ask

gathering/search     theirs; gatherings; tap gatheringEntry; pause 2; tap idInput; write {gathering}; tap searchButton
gathering/join       theirs; gatherings; tap gatheringEntry; pause 2; tap idInput; write {gathering}; tap searchButton; ask
gathering/receive_invite_list theirs; gatherings; tap gatheringEntry; pause 2; tap category1
gathering/reject_invite theirs; < 1 gathering/send_invite {"target_viewer_id": "{me}"}
                     gatherings; tap gatheringEntry; pause 2; tap category1; pause 1; tap actionButton; pause 1; tap button2; ask
gathering/leave      theirs; < 0 gathering/join {"gathering_id": "{gathering}", "deck_list": null}
                     gatherings; tap gatheringGo; pause 2; tap category2; pause 1; tap leaveButton; ask
gathering/info       mine; gatherings; tap gatheringGo
gathering/kick_member mine; < 1 gathering/join {"gathering_id": "{gathering}", "deck_list": null}
                     gatherings; tap gatheringGo; pause 2; tap category2; pause 1; tap kickButton; ask
gathering/update_description mine; gatherings; tap gatheringGo; pause 2; tap category1; pause 1; tap editBoardButton; pause 1; tap input; write Once; pause 0.3; tap button1
gathering/send_invite_list mine; gatherings; tap gatheringGo; pause 2; tap category3
gathering/send_invite mine; < 2 friend/send_apply {"friend_id": {me}}
                     < 0 friend/approve_apply {"apply_id": {two}}
                     gatherings; tap gatheringGo; pause 2; tap category3; pause 1; tap friendButton; pause 1; tap actionButton; ask
gathering/cancel_invite mine; < 0 gathering/send_invite {"target_viewer_id": "{one}"}
                     gatherings; tap gatheringGo; pause 2; tap category3; pause 1; tap actionButton; ask
gathering_chat/post  mine; gatherings; tap gatheringGo; pause 2; tap writeButton; pause 0.5; write Once; tap sendButton
gathering/ranking    begun; gatherings; tap gatheringGo; pause 2; tap category3
gathering_room/create_room begun; gatherings; tap gatheringGo; pause 2; tap openRoomButton
gathering_room/enter_vacancy_room begun; gatherings; tap gatheringGo; pause 2; tap matchButton
gathering/deck_list  begun; gatherings; tap gatheringGo; pause 2; tap openRoomButton
gathering/tournament_info cup; later; gatherings; tap gatheringGo; pause 2; tap category3
gathering/confirm_deck_list cup; gatherings; tap gatheringGo; pause 2; tap enteredDecksButton
gathering/update_deck_name cup; deck; tap deckNameEditButton; pause 1; tap input; write Once; pause 0.3; tap button1
gathering/update_deck_sleeve cup; deck; tap sleeveChangeButton; pause 1; tap item3000013; pause 0.5; tap button1
gathering/update_deck_leader_skin cup; deck; tap skinChangeButton; pause 1; tap picture2; pause 0.5; tap button1
gathering/update_deck_random_leader_skin cup; deck; tap skinChangeButton; pause 1; tap picture1; pause 1; tap picture0; pause 0.3
                     tap button1; pause 1; tap button1
)";

// Where the player is when they are removed, or when they end their own gathering on another device; and what they do
// next.
constexpr const char* SentAway = R"(
joined; in; pause 5
joined; in; tap category1
joined; in; tap category1; pause 1; tap category2
joined; in; tap category2; pause 1; tap category0
joined; in; tap category2; pause 1; tap leaveButton; ask
joined; in; tap writeButton; pause 0.5; write Once; tap sendButton
joined; later; in; tap openRoomButton
joined; later; in; tap matchButton
joined; later; in; tap category3; pause 1; tap category0
theirCup; in; tap enteredDecksButton
theirCup; deck; tap deckNameEditButton; pause 1; tap input; write Once; pause 0.3; tap button1
theirCup; later; in; tap category3
theirCup; later; in; tap category3; pause 1; tap category1
mine; in; tap category1; pause 1; tap editBoardButton; pause 1; tap input; write Once; pause 0.3; tap button1
mine; in; tap category1; pause 1; tap settingButton; pause 1; tap stopButton; ask
mine; < 1 gathering/join {"gathering_id": "{gathering}", "deck_list": null}; in; tap category2; pause 1; tap kickButton; ask
mine; in; tap category3
mine; in; tap category3; pause 1; tap friendButton
mine; < 0 gathering/send_invite {"target_viewer_id": "{one}"}; in; tap category3; pause 1; tap actionButton; ask
)";

// Each row of the tables is a list of steps. Prepared replaces the names from Words, lets Filled
// put present ids and times in place of the braces, sends the requests and returns the touches as
// a script. The tests usually play all but its last line, then arrange the failure or the removal,
// and only then play that line.
struct PeopleFailures : testing::Test {
    FullDevice const device;
    WayHome game{device.path};
    std::string const own = std::to_string(Certification::ViewerId());
    // A name stands for steps that may contain further names: `begun` is `mine` and `later`, and
    // `mine` starts with `nowhere`. A name must not lead back to itself, or Prepared would never
    // end. `alone` and `nowhere` send each request that may end a membership, whichever the player
    // has, and ignore the answers. They stand first, so that a row doesn't depend on what earlier
    // rows left.
    static inline const std::vector<std::pair<std::string, std::string>> Words = {
        {"friends", "tap footer6; pause 1; tap btnFriend; wait Friend; pause 1"},
        {"guild", "tap entry2; wait Guild; pause 1"},
        {"gatherings",
         "tap footer6; pause 1; tap btnFriend; wait Friend; tap footer0; wait MyPage; pause 1; tap footer3; pause 1.5; "
         "tap gatherings; pause 1.5; tap playersGatherings; pause 1"},
        {"ask", "pause 1; tap button1"},
        {"alone", R"(< 0 guild/breakup {}; < 0 guild/leave {}; < 0 guild/cancel_join_request {})"},
        {"own", R"(alone; < 0 guild/create {"guild_name": "Once", "activity": 1, "join_condition": 2})"},
        {"member", R"(own; admin guild {"viewer_id": {one}, "of": {me}})"},
        {"nowhere",
         "< 0 gathering/leave {}; < 0 gathering/interrupt {}; < 1 gathering/leave {}; < 1 gathering/interrupt {}"},
        {"mine", "nowhere; < 0 gathering/create {rule}; admin gathering {\"of\": {me}, \"quiet\": true}"},
        {"theirs", "nowhere; < 1 gathering/create {rule}; admin gathering {\"of\": {one}, \"quiet\": true}"},
        {"later", "admin clock {\"seconds\": 1000}"},
        {"begun", "mine; later"},
        {"joined", "theirs; < 0 gathering/join {\"gathering_id\": \"{gathering}\", \"deck_list\": null}"},
        {"cup",
         "nowhere; < 0 gathering/create {cup}; admin gathering {\"of\": {me}, \"quiet\": true}; < 1 gathering/join "
         "{entry}"},
        {"theirCup",
         "nowhere; < 1 gathering/create {cup}; admin gathering {\"of\": {one}, \"quiet\": true}; < 0 gathering/join "
         "{entry}"},
        {"in", "gatherings; tap gatheringGo; wait Gathering; pause 2"},
        {"deck", "in; tap enteredDecksButton; pause 1; tap deck0; pause 1"}};

    // 0 is the player under test, the other numbers are other players. The same numbers stand
    // after `<` in the tables.
    std::string IdOf(int person) {
        return person ? SomebodyElse(game, person).id : std::to_string(Certification::ViewerId());
    }
    // Takes the first gathering on the server that belongs to the player or to person 1. The rows
    // therefore begin with `nowhere`, which asks to end those of both, so that the new one is
    // found. Returns "" if there is none, and `{gathering}` then becomes empty text.
    std::string Gathering() {
        auto const all = engine::Json::Parse(game.Admin("gatherings", ""));
        for (auto const& one : all.Items())
            if (auto const owner = one["owner"].ToText(); owner == IdOf(0) || owner == IdOf(1))
                return one["id"].ToText();
        return "";
    }
    // The order matters: `{rule}`, `{cup}` and `{entry}` bring `{begin}` or `{gathering}` into the
    // text, so these must be replaced after them. The values come from functions, so that the
    // server is asked only for keys that occur.
    std::string Filled(std::string text) {
        auto const put = [&text](const std::string& key, auto find) {
            // The search starts from the beginning after each replacement, so a value must not
            // contain its own key, or the loop never ends.
            for (auto at = text.find(key); at != text.npos; at = text.find(key)) text.replace(at, key.size(), find());
        };
        put("{rule}", [] {
            return R"({"gathering_type": 1, "tournament_format": 0, "battle_hours": 2, "is_deck_entry": 0,
                "join_member_limit": 8, "is_master_joined": 1, "deck_format": 1, "battle_type": 1, "watch_type": 2,
                "deck_list": {}, "battle_begin_timestamp": {begin}})";
        });
        put("{cup}", [] {
            return R"({"gathering_type": 2, "tournament_format": 1, "is_reset": 0, "join_member_limit": 8,
                "is_master_joined": 1, "deck_format": 1, "battle_type": 1, "watch_type": 2,
                "deck_list": {"0": {"deck_no": 1}}, "battle_begin_timestamp": {begin}})";
        });
        put("{entry}", [] { return R"({"gathering_id": "{gathering}", "deck_list": {"0": {"deck_no": 1}}})"; });
        // The gathering begins 960 seconds from now. The word `later` gives the server's clock
        // 1000 seconds, 40 more than that, so rows with `later` find it begun. Whoever changes one
        // number must look at the other.
        put("{begin}",
            [] { return std::to_string(TimeUtil::ToUnixTime(PlayerStaticData::UserTime.GetNowTime()) + 960); });
        put("{me}", [&] { return IdOf(0); }), put("{one}", [&] { return IdOf(1); }),
            put("{two}", [&] { return IdOf(2); });
        put("{guild}", [&] { return game.OnServer()["guild"]["id"].ToText(); });
        put("{gathering}", [&] { return Gathering(); });
        return text;
    }
    // Sends the requests of other players immediately. Returns the rest as a script.
    std::string Prepared(const std::string& steps) {
        // Requests go out while the row is read, before any line of the returned script is played,
        // even if they stand behind a touch in the row. So a row can't act on the server between
        // two touches; the callers do that themselves before they play the last line.
        std::string script;
        std::istringstream in(steps);
        for (std::string step; std::getline(in, step, ';');) {
            // A step of spaces only becomes empty here and is dropped below. Spaces at the end of
            // a step stay, and with them a name from Words isn't recognised.
            step.erase(0, step.find_first_not_of(' '));
            auto const word = std::ranges::find(Words, step, &std::pair<std::string, std::string>::first);
            if (word != Words.end()) {
                script += Prepared(word->second);
                continue;
            }
            // Filled only now, when the steps before it have been sent: in `joined`, `theirs`
            // first creates the gathering, and only then can `{gathering}` in the join request get
            // its id. Filling the whole row in advance would find an old gathering or none.
            std::istringstream parts(Filled(step));
            std::string kind, path, rest;
            parts >> kind;
            if (kind == "<") {
                int person = 0;
                parts >> person >> path;
                // Reads all that is left, because '\0' doesn't occur in it: parameters contain
                // spaces, and those from `{rule}` and `{cup}` also line breaks.
                std::getline(parts, rest, '\0');
                // The parameters are inserted as they are, so each `<` step needs a JSON object at
                // its end, if only {}. `< 0 guild/leave {}` sends the path guild/leave with the
                // player's own id and empty parameters.
                game.Admin("act", "{\"viewer_id\": " + IdOf(person) + ", \"path\": \"" + path +
                                      "\", \"parameters\": " + rest + "}");
            } else if (kind == "admin") {
                parts >> path;
                std::getline(parts, rest, '\0');
                game.Admin(path, rest);
            } else if (!step.empty()) {
                script += Filled(step) + "\n";
            }
        }
        return script;
    }
    // The row is prepared anew for each of the two failures, since the first round may have
    // changed the state on the server. The failure is arranged after everything but the last line,
    // so that it doesn't meet a request of the same name sent on the way. A failed ASSERT leaves
    // only this method: EachRequestMayFail goes on with the next request.
    void Try(const std::string& request, const std::string& steps) {
        for (bool const isLost : {false, true}) {
            auto const way = Prepared(steps);
            // The script ends with a line break, so the search starts before it. For "a\nb\n" it
            // starts at 2, finds the break at 1 and gives 2: "a\n" is played first, "b\n" last.
            // With a single line nothing is found, npos + 1 is 0, and that line is the last one.
            auto const last = way.rfind('\n', way.size() - 2) + 1;  // the last line sends the request
            ASSERT_EQ(game.Play(way.substr(0, last)), "") << request;
            if (isLost)
                game.Admin("faults", "{\"match\": \"" + request + "\", \"kind\": \"cut\"}");
            else
                game.Admin("result", "{\"match\": \"" + request + "\", \"code\": 514}");
            EXPECT_EQ(game.Play(way.substr(last) + "pause 1\n" +
                                (isLost ? "see Connection Error\n" + std::string(Agreed) : "tap button1\npause 1\n")),
                      "")
                << request;
            EXPECT_TRUE(game.GoHome(60)) << request << "\n" << WayHome::Screen();
            EXPECT_FALSE(UIManager::GetInstance()->isOpenLoading()) << request;
            // Two changes of page show that home still takes touches and isn't covered by
            // something left open.
            EXPECT_EQ(game.Play("tap footer1\npause 1\ntap footer0\npause 1\n"), "") << request;
            game.Admin("calm", "{}");
        }
    }
};
}  // namespace

// The twentieth visit must leave as much behind as the first, however early the player leaves.
TEST_F(PeopleFailures, VisitsLeaveNothingBehind) {
    ASSERT_EQ(game.Play(FirstWayHome), "");
    // `mine` consists of requests only, so the returned script is empty and can be ignored.
    Prepared("mine");
    for (auto const scene : {ViewScene::Friend, ViewScene::Gathering}) {
        std::pair<std::size_t, std::size_t> before;
        // Visits -2 and -1 last 120 frames each, so that whatever is loaded once and kept is there
        // before the counts are taken after -1. Visits 0 to 19 last 0, 2, 4 and so on up to 38
        // frames, so each leaves at another moment of loading.
        for (int visit = -2; visit < 20; ++visit) {
            UiHost::Get().ChangeViewScene(scene);
            game.Until([&] { return UiHost::Get().GetCurrentScene() == scene; });
            game.Frames(visit < 0 ? 120 : 2 * visit);
            UiHost::Get().ChangeViewScene(ViewScene::MyPage);
            ASSERT_EQ(game.Play("wait MyPage\npause 1\n"), "") << visit;
            if (visit == -1) before = ObjectsAndFiles();
        }
        EXPECT_EQ(game.Play("pause 2\n"), "");
        EXPECT_EQ(ObjectsAndFiles(), before) << int(scene);
    }
    auto const view = [](int place) { return "tap category" + std::to_string(place) + "\n"; };
    UiHost::Get().ChangeViewScene(ViewScene::Gathering);
    std::string round = "wait Gathering\npause 1\n";
    for (int const place : {1, 2, 3, 0}) round += view(place) + "pause 1.5\n";
    // Two rounds come before the count, so that what the views keep is already loaded. A round
    // ends at place 0, and so does the one before the second count: both are taken on the same
    // view.
    ASSERT_EQ(game.Play(round + round), "");
    auto const before = ObjectsAndFiles();
    // Twelve waits from 0 to 22 frames with four views each make 48 changes, many of them probably
    // before the view left has finished loading.
    for (int frames = 0; frames < 24; frames += 2)
        for (int const place : {1, 2, 3, 0}) {
            ASSERT_EQ(game.Play(view(place)), "");
            game.Frames(frames);
        }
    EXPECT_EQ(game.Play("pause 2\n" + round), "");
    EXPECT_EQ(ObjectsAndFiles(), before);
}

TEST_F(PeopleFailures, MembersRemovedFromAGatheringAreToldOnEachScreen) {
    ASSERT_EQ(game.Play(FirstWayHome), "");
    std::istringstream rows(SentAway);
    for (std::string row; std::getline(rows, row);) {
        if (row.empty()) continue;
        auto const way = Prepared(row);
        auto const last = way.rfind('\n', way.size() - 2) + 1;
        ASSERT_EQ(game.Play(way.substr(0, last)), "") << row;
        // Sent at once, while the screen reached so far is still open. In rows with `mine`, the
        // player's own account ends the gathering by a request from outside the program, as
        // another device would. In the others, person 1, who owns the gathering, removes the
        // player.
        Prepared(row.starts_with("mine")
                     ? "< 0 gathering/interrupt {}"
                     : R"(< 1 gathering/kick_member {"target_viewer_id": "{me}", "is_restrict": 0})");
        game.Play(way.substr(last));  // may fail, because the chat may have told the player already
        EXPECT_EQ(game.Play("see no longer in this gathering\npause 0.7\ntap button1\nwait MyPage\npause 1\n"), "")
            << row;
        ASSERT_TRUE(game.GoHome(60)) << row;
        EXPECT_FALSE(UIManager::GetInstance()->isOpenLoading()) << row;
        EXPECT_EQ(game.Play("tap footer1\npause 1\ntap footer0\npause 1\n"), "") << row;
    }
    // The same in a room of the gathering.
    for (auto const& [end, told] :
         {std::pair(R"(< 1 gathering/kick_member {"target_viewer_id": "{me}", "is_restrict": 0})",
                    "see are no longer in it\npause 0.7\ntap button1\nwait MyPage\npause 1\n"),
          std::pair("< 1 gathering/interrupt {}",
                    "see room has closed\npause 0.7\ntap button1\nwait Gathering\nsee Search\npause 1\n")}) {
        // Each of the two ends needs a new gathering and a new room. A removed player is led home,
        // while the end of the whole gathering leads from the room to the screen where gatherings
        // are searched.
        ASSERT_EQ(game.Play(Prepared("joined; later; in; tap openRoomButton; wait Room; pause 2")), "");
        Prepared(std::string(end) + "; admin clock {\"seconds\": 16}");
        EXPECT_EQ(game.Play(told), "");
        ASSERT_TRUE(game.GoHome(60));
        EXPECT_EQ(game.Play("tap footer1\npause 1\ntap footer0\npause 1\n"), "");
    }
}

TEST_F(PeopleFailures, EachRequestMayFail) {
    ASSERT_EQ(game.Play(FirstWayHome), "");
    // gives another sleeve
    game.Admin("give", "{\"viewer_id\": " + IdOf(0) + R"(, "type": 6, "id": 3000013, "number": 1})");
    // The sleeve was given on the server while the program was running, so the program starts
    // again to load the player's data anew. The row of gathering/update_deck_sleeve needs it,
    // because it taps item3000013.
    SoftwareReset::exec();
    ASSERT_EQ(game.Play("pause 3\nwait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n"), "");
    char const* const wanted = std::getenv("QUIVEL_FAILURES");
    std::vector<std::pair<std::string, std::string>> all;
    std::istringstream lines(Requests);
    for (std::string line; std::getline(lines, line);) {
        if (line.empty()) continue;
        // A space at position 0 marks a line that continues the entry above. It is joined with
        // ';', because the lines of an entry don't end with one. Otherwise the text before the
        // first space is the request, so a new entry needs a space after its name.
        auto const end = line.find(' ');
        if (end)
            all.emplace_back(line.substr(0, end), line.substr(end));
        else
            all.back().second += ";" + line;
    }
    for (std::size_t i = 0; i < all.size(); ++i) {
        // Without the variable, entries 1, 9, 17 and so on are tested, which begin with
        // friend/send_apply, guild/cancel_join_request and guild/change_role. A new entry in the
        // table shifts this choice for those after it. A value is compared as a prefix, so
        // `gathering` also takes gathering_chat/post and gathering_room/create_room.
        if (wanted ? wanted != std::string("all") && !all[i].first.starts_with(wanted) : i % 8 != 1) continue;
        std::printf("%s\n", all[i].first.c_str()), std::fflush(stdout);
        Try(all[i].first, all[i].second);
    }
}
}  // namespace quivel
