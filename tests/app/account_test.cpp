// A player moves an account to another device and stays the same player, whatever fails on the way.
#include <gtest/gtest.h>

#include "framework/device/pella_impl.h"
#include "framework/util/sample_server.h"
#include "killed_program.h"
#include "left_behind.h"
#include "masterdata/player_static_data.h"
#include "screens/account/account_dialogs.h"
#include "screens/account/data_translate.h"
#include "screens/account/social_service.h"

namespace quivel {
namespace {
// Plays scripts of taps, typed text and expected texts to check how an account gets from one
// device to another, how an e-mail address is left for a new operator, and how an outside service
// links a player. An empty string from Play means that the script went through. The state of a
// player lives in the folder of a FullDevice, so a test can end one Played and start another on
// the same folder, as after a restart. Admin changes the server's side in between, with gifts, cut
// responses or forced results. Certification::ViewerId tells which account the running game uses,
// so it has to be read while the right game is open.
constexpr const char* ToDataLink =
    "tap footer6\npause 1\ntap btnData\nsee Use your player ID\npause 0.5\ntap button1\nsee How do you want\npause "
    "0.5\n";
// The tap comes first because the text goes to the field that was tapped last.
std::string Type(const std::string& field, const std::string& text) {
    return "tap " + field + "\npause 0.3\nwrite " + text + "\npause 0.3\n";
}

// Begins with FirstWayHome, so it fits only a device on which nobody has played yet. Both fields
// get the same password, which also meets the rules tested in PasswordsAndAddressesAreChecked.
const std::string SetPassword = std::string(FirstWayHome) + ToDataLink +
                                "tap setPassword\nsee Set a password to keep\npause 0.5\ntap button1\npause 0.7\n" +
                                Type("_firstInput", "Lantern7") + Type("_secondInput", "Lantern7") +
                                "tap toggle\npause 0.3\ntap button1\nsee Your password is set\n";

TEST(Accounts, APlayerMovesToAnotherDevice) {
    FullDevice const old;
    std::string id;
    {
        // This game ends with the block, before the one on the other device starts. Only the id is
        // carried over.
        Played game(old.path);
        ASSERT_EQ(game.Play(SetPassword), "");
        id = std::to_string(Certification::ViewerId());
        // The gift marks the account: the count of 3000 + 4321 = 7321 at the end can't come from a
        // new player.
        game.Admin("give", "{\"viewer_id\": " + id + R"(, "type": 2, "number": 4321})");
    }
    FullDevice const other;
    // the player may type it in full-width letters
    for (auto const* const password : {"Lantern8", "\uff2cantern\uff17"}) {
        // Both rounds use the same folder. The first, with the wrong password, creates a new
        // player there. The second starts from the title as that player and types Lantern7 with a
        // full-width L and 7, which must count as the same password.
        Played game(other.path);
        bool const isRight = std::string_view(password) != "Lantern8";
        ASSERT_EQ(
            game.Play((isRight ? "wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n" : std::string(FirstWayHome)) +
                      ToDataLink + "tap transferCode\npause 0.7\n" + Type("_idInput", id) +
                      Type("_passwordInput", password) + "tap button1\n"),
            "");
        if (!isRight) {
            EXPECT_EQ(game.Play("see No player found\n"), "");
            // After the refusal, the device still has its own new player.
            EXPECT_NE(std::to_string(Certification::ViewerId()), id);
            continue;
        }
        EXPECT_EQ(game.Play("see Play on this device as\npause 0.5\ntap button1\nsee will be replaced\npause 0.5\n"),
                  "");
        // Gives the player who is about to be replaced a reminder, so that the empty LOCAL_NOTICES
        // below shows that the move has removed it.
        engine::FindComponent<IPushService>()->ScheduleNotification("mission", "Yours", std::int64_t(1) << 40);
        // The response is lost. After the retry, the player is one of the two accounts, never a new one.
        game.Admin("faults", R"({"kind": "cut", "match": "chain_by_transition_code"})");
        // The first tap runs into the cut response and the second repeats the request. The
        // repeated request must succeed even if the server has carried out the move the first
        // time.
        EXPECT_EQ(game.Play("tap button1\nsee Retry\npause 0.7\ntap button1\nsee has moved to this device\npause "
                            "0.5\ntap button1\nwait Title\n"
                            "pause 1\ntap BtnTouchStart\nwait MyPage\npause 1\n"),
                  "");
        EXPECT_EQ(std::to_string(Certification::ViewerId()), id);
        EXPECT_EQ(PlayerStaticData::UserCrystalCount(), 3000 + 4321);
        EXPECT_EQ(SavedataManager().GetString("LOCAL_NOTICES"), "") << "reminders of the replaced account must be gone";
    }
}

// The program is killed during the move. After the restart, the player is one of the two accounts, never a new one.
TEST(Accounts, AnInterruptedMoveLeavesOneOfTheTwoAccounts) {
    FullDevice const old;
    int id = 0;
    // In the first round the device is killed before it learns the result, in the second after the
    // move is confirmed.
    for (bool const isAnswerLost : {true, false}) {
        {
            Played game(old.path);
            // The password is set only in the first round, while id is still 0. In the second, the
            // old device already has its account, and FirstWayHome would no longer fit.
            if (!id) { ASSERT_EQ(game.Play(SetPassword), ""); }
            id = Certification::ViewerId();
            // The cut is set on the server here, but it hits the request that the other device
            // sends later.
            if (isAnswerLost) game.Admin("faults", R"({"kind": "cut", "match": "chain_by_transition_code"})");
        }
        FullDevice const other;
        // The last line of the script decides the moment of the kill: at Retry the device has no
        // answer yet, at the other text it has.
        PlayAndKill(other.path, std::string(FirstWayHome) + ToDataLink + "tap transferCode\npause 0.7\n" +
                                    Type("_idInput", std::to_string(id)) + Type("_passwordInput", "Lantern7") +
                                    "tap button1\nsee Play on this device as\npause 0.5\ntap button1\nsee will be "
                                    "replaced\npause 0.5\ntap button1\nsee " +
                                    (isAnswerLost ? "Retry" : "has moved to this device") + "\n");
        Played game(other.path);
        auto const people = [&] { return engine::Json::Parse(game.Admin("players", "")).Size(); };
        // Counted before the title is tapped, because that is where a new account would be made.
        // The same number afterwards shows that none was.
        auto const before = people();
        EXPECT_EQ(game.Play("wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n"), "");
        EXPECT_EQ(people(), before);
        // Without the answer the device goes on with its own earlier player, and with it as the
        // moved one.
        EXPECT_EQ(Certification::ViewerId() == id, !isAnswerLost);
    }
}

TEST(Accounts, AMoveToAFullDiskIsReported) {
    FullDevice const old, other;
    std::string id;
    {
        Played game(old.path);
        ASSERT_EQ(game.Play(SetPassword), "");
        id = std::to_string(Certification::ViewerId());
    }
    Played game(other.path);
    // a folder with this name blocks each write of the settings, like a full disk
    auto const inTheWay = other.path / "settings.json.new";
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToDataLink + "tap transferCode\npause 0.7\n" +
                        Type("_idInput", id) + Type("_passwordInput", "Lantern7") +
                        "tap button1\nsee Play on this device as\npause 0.5\ntap button1\nsee will be replaced\n"),
              "");
    // Made only now, when the script has reached the last question. Any earlier, it would block
    // the writes on the way there instead of the one that belongs to the move.
    fs::create_directory(inTheWay);
    EXPECT_EQ(game.Play("pause 0.5\ntap button1\nsee Not Enough Storage\npause 1\n"), "");
    // With the folder gone, the next tap can store the settings, and the game goes through the
    // title to the moved account.
    fs::remove(inTheWay);
    EXPECT_EQ(game.Play("tap button1\npause 2\nwait Title\ntap BtnTouchStart\nwait MyPage\n"), "");
    EXPECT_EQ(std::to_string(Certification::ViewerId()), id);
}

// Another company takes over the game in the player's region. The player reads about it, leaves an e-mail address, and
// is later sent back to the title.
TEST(Accounts, AnAddressIsStoredForANewOperator) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    game.Admin(
        "news",
        R"({"small": [], "banners": [{"image_name": "banner_news", "click": "dialog_text", "status": "velkan"}]})");
    // Checks that a dialog with this text is open and confirms it, so a chain of these calls walks
    // through a series of dialogs in order.
    auto const next = [](const std::string& text) { return "see " + text + "\npause 0.5\ntap button1\n"; };
    std::string const notice = "wait MyPage\npause 1.5\ntap dialog_text\n" + next("Another company is taking over");
    // Enters the home screen again, so that it shows the banner just set on the server.
    UIManager::GetInstance()->ChangeViewScene(ViewScene::MyPage);
    ASSERT_EQ(
        game.Play(notice + next("Do you play in Hong Kong") + next("your data moved to") +
                  next("in Traditional Chinese only") + next("to move your account") +
                  "see Repeat address\npause 0.5\n" + Type("address", "a@lamp") + "see Please enter a valid e-mail\n" +
                  Type("repeated", "a@lamp.org") + Type("address", "b@lamp.org") +
                  "see The addresses don't match\ntap button1\npause 1\ntap button1\npause 1\n" +
                  Type("address", "a@lamp.org") + "tap button1\n" + next("has been saved") + "pause 1\n"),
        "");
    EXPECT_EQ(VqDataTranslateManager::CurBindEmail(), "a@lamp.org");
    // Opened a second time, the notice shows the stored address.
    EXPECT_EQ(game.Play(notice + "see a@lamp.org\npause 0.5\ntap button2\npause 1\n"), "");
    game.Admin("news", "{}");

    // This result meets a player who is already at home, the one below a player who starts from
    // the title. Each is used up by one request, which is why the last tap on the title reaches
    // MyPage again.
    game.Admin("result", R"({"match": "mypage/index", "code": 330})");
    UIManager::GetInstance()->ChangeViewScene(ViewScene::MyPage);
    EXPECT_EQ(game.Play(next("has moved to the new operator") + "pause 3\nwait Title\n"), "");
    game.Admin("result", R"({"match": "check/game_start", "code": 330})");
    EXPECT_EQ(game.Play("tap BtnTouchStart\n" + next("has moved to the new operator") +
                        "pause 3\nwait Title\ntap BtnTouchStart\nwait MyPage\n"),
              "");
}

// An outside service identifies the player. If it doesn't respond, the game doesn't wait for it. Its last response
// stays valid for a while.
TEST(Accounts, AServiceLinksAndMovesThePlayer) {
    // Keeps the callbacks instead of answering, so the test decides whether and when a sign-in
    // gets its response.
    struct Service : SocialService {
        std::vector<Done> asked;
        void SignIn(Type, Done done) override { asked.push_back(std::move(done)); }
        void SignOut(Type) override {}
    };
    auto const service = std::make_shared<Service>();
    SocialService::Now = service;
    Folder const folder;
    // QUIVEL_SUBJECT must be set in the environment, because a string can't be made from a null
    // pointer.
    std::string const root = SOURCE_DIR "/", before = std::getenv("QUIVEL_SUBJECT");
    // The server takes over the environment when it starts, so the additional module is listed
    // only around the call of Start. The old value is put back before anything can leave the test.
    setenv("QUIVEL_SUBJECT", (before + ":" + fs::absolute(root + "tests/server/social_accounts.mjs").string()).c_str(),
           1);
    auto const server =
        SampleServer::Start(root + "server/main.mjs", root + "build/content", (folder.path / "server").string());
    setenv("QUIVEL_SUBJECT", before.c_str(), 1);
    ASSERT_TRUE(server);

    std::string const signIn =
        std::string(ToDataLink) + "tap gamesService\nsee Sign in to the games\npause 0.5\ntap button1\npause 1\n";
    auto const press = [](std::initializer_list<const char*> texts) {
        std::string lines;
        for (std::string const text : texts) lines += "see " + text + "\npause 0.5\ntap button1\n";
        return lines + "pause 1\n";
    };
    // Starts a sign-in and answers it only if the service was really asked. While an earlier
    // response is still valid, the number of calls stays the same and there is no callback to run.
    auto const go = [&](Played& game, const std::string& way) {
        std::size_t const asked = service->asked.size();
        ASSERT_EQ(game.Play(signIn), "");
        if (service->asked.size() > asked) service->asked.back()(SocialAccount{SocialService::Type::GOOGLE_PLAY, "me"});
        ASSERT_EQ(game.Play(way), "");
    };
    auto const link = press({"No data is linked", "Link this data", "linked to the games service"});
    int id = 0;
    {
        FullDevice const device;
        Played game(device.path, server->Address());
        ASSERT_EQ(game.Play(FirstWayHome + signIn), "");
        // This first sign-in gets no answer. The clock is held at 31 past the present, so the game
        // gives up waiting without a real delay. The null below brings back the real clock.
        TimeUtil::SetUptime([now = TimeUtil::Uptime() + 31] { return now; });
        EXPECT_EQ(game.Play(press({"did not respond", "could not be found"})), "");
        TimeUtil::SetUptime(nullptr);
        go(game, link);
        go(game, press({"Linked with the games service", "Remove the link to", "The link has been removed"}));
        go(game, link);
        // One for the sign-in without an answer, one for the first link, none for the removal and
        // one for the second link: 1 + 1 + 0 + 1 = 3.
        EXPECT_EQ(service->asked.size(), 3u) << "removing the link needs no new sign-in";
        id = Certification::ViewerId();
    }
    FullDevice const other;
    Played game(other.path, server->Address());
    ASSERT_EQ(game.Play(FirstWayHome), "");
    // The other device starts with a player of its own, so the equal ids at the end prove the
    // move.
    EXPECT_NE(Certification::ViewerId(), id);
    go(game, press({"Other data is linked", "Play on this device as", "will be replaced", "has moved to this device"}) +
                 "wait Title\npause 1\ntap BtnTouchStart\nwait MyPage\npause 1\n");
    EXPECT_EQ(Certification::ViewerId(), id);
    // Now is shared by the whole program, so a later test would otherwise still get this service.
    SocialService::Now = nullptr;
}

TEST(Accounts, PasswordsAndAddressesAreChecked) {
    // Each refused row breaks one rule: the two entries differ, 7 characters, no capital, no small
    // letter, no digit, a space, 17 characters. The first row shows that 8 characters are enough.
    for (auto const& [first, second, isRight] : {std::tuple{"Lantern7", "Lantern7", true},
                                                 {"Lantern7", "Lantern8", false},
                                                 {"Lante7a", "Lante7a", false},
                                                 {"lantern7", "lantern7", false},
                                                 {"LANTERN7", "LANTERN7", false},
                                                 {"Lanterns", "Lanterns", false},
                                                 {"Lantern 7", "Lantern 7", false},
                                                 {"Lantern7Lantern7x", "Lantern7Lantern7x", false}})
        EXPECT_EQ(CheckDataLinkPassword(first, second), isRight) << first;
    // The refused ones have no dot after the @, a space, an ending of one letter, or nothing at
    // all.
    for (auto const& [address, isRight] : {std::pair{"a.b+c@Lamp.org", true},
                                           {"a@b", false},
                                           {"a b@lamp.example", false},
                                           {"a@lamp.e", false},
                                           {"", false}})
        EXPECT_EQ(VqDataTranslateManager::IsEmailAddress(address), isRight) << address;
}
}  // namespace
}  // namespace quivel
