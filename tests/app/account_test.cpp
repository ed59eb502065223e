// A player moves to another device: there he is who he was, whatever breaks on the way.
#include <gtest/gtest.h>

#include "killed_program.h"
#include "left_behind.h"
#include "masterdata/player_static_data.h"
#include "screens/account/account_dialogs.h"
#include "screens/account/data_translate.h"
#include "screens/account/social_service.h"

namespace quivel {
namespace {
constexpr const char* ToDataLink = "tap footer6\npause 1\ntap btnData\nsee How do you want\npause 0.5\n";
std::string Type(const std::string& field, const std::string& text) {
    return "tap " + field + "\npause 0.3\nwrite " + text + "\npause 0.3\n";
}

const std::string SetPassword = std::string(FirstWayHome) + ToDataLink +
                                "tap setPassword\nsee With a password\npause 0.5\ntap button1\npause 0.7\n" +
                                Type("_firstInput", "Lantern7") + Type("_secondInput", "Lantern7") +
                                "tap toggle\npause 0.3\ntap button1\nsee Your password is set\n";

TEST(Accounts, APlayerMovesToAnotherDevice) {
    FullDevice const old;
    std::string id;
    {
        Played game(old.path);
        ASSERT_EQ(game.Play(SetPassword), "");
        id = std::to_string(Certification::ViewerId());
        game.Admin("give", "{\"viewer_id\": " + id + R"(, "type": 2, "number": 4321})");
    }
    FullDevice const other;
    for (auto const* const password : {"Lantern8", "Lantern7"}) {
        Played game(other.path);
        bool const isRight = std::string_view(password) == "Lantern7";
        ASSERT_EQ(
            game.Play((isRight ? "wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n" : std::string(FirstWayHome)) +
                      ToDataLink + "tap transferCode\npause 0.7\n" + Type("_idInput", id) +
                      Type("_passwordInput", password) + "tap button1\n"),
            "");
        if (!isRight) {
            EXPECT_EQ(game.Play("see No player was found\n"), "");
            EXPECT_NE(std::to_string(Certification::ViewerId()), id);
            continue;
        }
        EXPECT_EQ(game.Play("see Play on this device as\npause 0.5\ntap button1\nsee will be replaced\npause 0.5\n"),
                  "");
        // The answer is lost: he asks again, and is the one or the other, never a new one.
        game.Admin("faults", R"({"kind": "cut", "match": "chain_by_transition_code"})");
        EXPECT_EQ(game.Play("tap button1\nsee Retry\npause 0.7\ntap button1\nsee have moved to this device\npause "
                            "0.5\ntap button1\nwait Title\n"
                            "pause 1\ntap BtnTouchStart\nwait MyPage\npause 1\n"),
                  "");
        EXPECT_EQ(std::to_string(Certification::ViewerId()), id);
        EXPECT_EQ(PlayerStaticData::UserCrystalCount(), 3000 + 4321);
    }
}

// His program ends while he moves: at the next start he is the one or the other, and nobody new.
TEST(Accounts, WhoIsCutOffWhileHeMovesIsOneOfTheTwo) {
    FullDevice const old;
    int id = 0;
    for (bool const isAnswerLost : {true, false}) {
        {
            Played game(old.path);
            if (!id) { ASSERT_EQ(game.Play(SetPassword), ""); }
            id = Certification::ViewerId();
            if (isAnswerLost) game.Admin("faults", R"({"kind": "cut", "match": "chain_by_transition_code"})");
        }
        FullDevice const other;
        PlayAndKill(other.path, std::string(FirstWayHome) + ToDataLink + "tap transferCode\npause 0.7\n" +
                                    Type("_idInput", std::to_string(id)) + Type("_passwordInput", "Lantern7") +
                                    "tap button1\nsee Play on this device as\npause 0.5\ntap button1\nsee will be "
                                    "replaced\npause 0.5\ntap button1\nsee " +
                                    (isAnswerLost ? "Retry" : "have moved to this device") + "\n");
        Played game(other.path);
        auto const people = [&] { return engine::Json::Parse(game.Admin("players", "")).Size(); };
        auto const before = people();
        EXPECT_EQ(game.Play("wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n"), "");
        EXPECT_EQ(people(), before);
        EXPECT_EQ(Certification::ViewerId() == id, !isAnswerLost);
    }
}

// Another firm runs the game where he plays: what he agrees to, his address, and the end here.
TEST(Accounts, AnAddressIsLeftForAnotherFirm) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    game.Admin(
        "news",
        R"({"small": [], "banners": [{"image_name": "banner_news", "click": "dialog_text", "status": "velkan"}]})");
    auto const next = [](const std::string& text) { return "see " + text + "\npause 0.5\ntap button1\n"; };
    std::string const notice = "wait MyPage\npause 1.5\ntap dialog_text\n" + next("Another firm will run");
    UIManager::GetInstance()->ChangeViewScene(ViewScene::MyPage);
    ASSERT_EQ(
        game.Play(notice + next("Do you play in Hong Kong") + next("your data move to") +
                  next("in Traditional Chinese only") + next("to move your account") + "see Once more\npause 0.5\n" +
                  Type("address", "a@lamp") + "see This is no e-mail\n" + Type("address", ".org") +
                  Type("repeated", "a@lamp") + "see The two differ\ntap button1\npause 1\ntap button1\npause 1\n" +
                  Type("repeated", ".org") + "tap button1\n" + next("has been passed on") + "pause 1\n"),
        "");
    EXPECT_EQ(VqDataTranslateManager::CurBindEmail(), "a@lamp.org");
    EXPECT_EQ(game.Play(notice + "see a@lamp.org\npause 0.5\ntap button2\npause 1\n"), "");
    game.Admin("news", "{}");

    game.Admin("result", R"({"match": "mypage/index", "code": 330})");
    UIManager::GetInstance()->ChangeViewScene(ViewScene::MyPage);
    EXPECT_EQ(game.Play(next("has moved to the new operator") + "wait MyPage\npause 1\n"), "");
    SoftwareReset::exec();
    game.Admin("result", R"({"match": "check/game_start", "code": 330})");
    EXPECT_EQ(game.Play("pause 3\nwait Title\ntap BtnTouchStart\n" + next("has moved to the new operator") +
                        "pause 1\ntap BtnTouchStart\nwait MyPage\n"),
              "");
}

// An account elsewhere names the player. One that nobody answers for is not waited for, and what it knows counts for a
// while.
TEST(Accounts, AServiceLinksAndMovesThePlayer) {
    struct Service : SocialService {
        std::vector<Done> asked;
        int left = 0;
        void SignIn(Type, Done done) override { asked.push_back(std::move(done)); }
        void SignOut(Type) override { ++left; }
    };
    auto const service = std::make_shared<Service>();
    SocialService::Now = service;
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    std::string const signIn =
        std::string(ToDataLink) + "tap gamesService\nsee Sign in to the games\npause 0.5\ntap button1\npause 1\n";
    ASSERT_EQ(game.Play(signIn), "");
    TimeUtil::SetUptime([before = TimeUtil::Uptime()] { return before + 31; });
    EXPECT_EQ(game.Play("see did not respond\npause 0.5\ntap button1\npause 1\n"), "");
    TimeUtil::SetUptime(nullptr);

    std::string const own = std::to_string(Certification::ViewerId());
    auto const found = [&](const std::string& id) {
        auto const ranks = R"({"1": "RankName_01", "2": "RankName_01"})";
        auto const player =
            id.empty() ? "" : R"("chained_viewer_id": ")" + id + R"(", "name": "Veerle", "rank": )" + ranks + ", ";
        game.Admin("result", R"({"match": "get_by_social_account", "code": 1, "data": {)" + player +
                                 R"("now_name": "Traveller", "now_rank": )" + ranks + "}}");
    };
    auto const answer = [&](const std::string& data) {
        game.Admin("result", R"({"match": "chain_by_social_account", "code": 1, "data": {"social_account_type": 1, )" +
                                 data + "}}");
    };
    struct {
        std::string id, answer, way;
    } const cases[] = {{"", R"("connect_type": 1, "chained_viewer_id": "")",
                        "see No data are linked\npause 0.5\ntap button1\nsee Link these data\npause 0.5\ntap "
                        "button1\nsee linked with the "
                        "games service\npause 0.5\ntap button1\npause 1\n"},
                       {own, R"("connect_type": 2, "chained_viewer_id": "")",
                        "see Linked with the games service\npause 0.5\ntap button1\nsee Remove the link with\npause "
                        "0.5\ntap button1\nsee "
                        "The link has been removed\npause 0.5\ntap button1\npause 1\n"},
                       {"123456789", R"("connect_type": 3, "chained_viewer_id": "123456789")",
                        "see Other data are linked\npause 0.5\ntap button1\nsee Play on this device as\npause 0.5\ntap "
                        "button1\nsee will be "
                        "replaced\npause 0.5\ntap button1\nsee have moved to this device\n"}};
    for (auto& [id, told, way] : cases) {
        found(id), answer(told);
        std::size_t const before = service->asked.size();
        ASSERT_EQ(game.Play(signIn), "") << id;
        if (service->asked.size() > before)
            service->asked.back()(SocialAccount{SocialService::Type::GOOGLE_PLAY, "me"});
        ASSERT_EQ(game.Play(way), "") << id;
    }
    EXPECT_EQ(service->asked.size(), 3u) << "the link was made with the first, removed with it, and asked for anew";
    EXPECT_EQ(Certification::ViewerId(), 123456789);
    SocialService::Now = nullptr;
    game.Admin("calm", "{}");
}

TEST(Accounts, PasswordsAndAddressesAreChecked) {
    for (auto const& [first, second, isRight] : {std::tuple{"Lantern7", "Lantern7", true},
                                                 {"Lantern7", "Lantern8", false},
                                                 {"Lante7a", "Lante7a", false},
                                                 {"lantern7", "lantern7", false},
                                                 {"LANTERN7", "LANTERN7", false},
                                                 {"Lanterns", "Lanterns", false},
                                                 {"Lantern 7", "Lantern 7", false},
                                                 {"Lantern7Lantern7x", "Lantern7Lantern7x", false}})
        EXPECT_EQ(CheckDataLinkPassword(first, second), isRight) << first;
    for (auto const& [address, isRight] : {std::pair{"a.b+c@Lamp.org", true},
                                           {"a@b", false},
                                           {"a b@lamp.example", false},
                                           {"a@lamp.e", false},
                                           {"", false}})
        EXPECT_EQ(VqDataTranslateManager::IsEmailAddress(address), isRight) << address;
}
}  // namespace
}  // namespace quivel
