// From a new device to a signed-in player, on a real sample server.
#include "with_server.h"

#include "game/decks/my_rotation.h"
#include "game/player/player_holdings.h"
#include "masterdata/cards/card_master.h"
#include "masterdata/player_records.h"
#include "masterdata/player_static_data.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/account/user_tasks.h"
#include "net/requests/arena/arena_tasks.h"
#include "net/requests/decks/card_master_server.h"
#include "net/requests/decks/deck_tasks.h"
#include "net/requests/home/home_tasks.h"
#include "net/requests/missions/mission_tasks.h"

using namespace quivel;
using engine::Json;

TEST_F(WithServer, ANewPlayerSignsUpOnceAndComesBack) {
    // Both calls have to finish, and the checks that follow expect one account, whose id is also
    // in the store.
    auto const first = certification->Login(), second = certification->Login();  // the player tapped twice
    ASSERT_TRUE(Until([&] { return first.IsDone() && second.IsDone(); }));
    ASSERT_TRUE(Certification::IsDoneGameStartCheck());
    int const viewerId = Certification::ViewerId();
    EXPECT_NE(viewerId, 0);
    EXPECT_EQ(store.GetInt("VIEWER_ID"), viewerId);
    EXPECT_NE(store.GetInt("SHORT_UDID"), 0);
    EXPECT_TRUE(GameStartCheckTask::IsTutorialClear);
    EXPECT_EQ(GameStartCheckTask::IsSocialAccountDataTransSet.size(), 1u);
    EXPECT_EQ(PlayerStaticData::tosAgreementState, PlayerStaticData::AgreementState::Agreed);

    EXPECT_EQ(Send(LoadTask("")), "ok") << log;
    auto& player = PlayerRecords::Current();
    EXPECT_FALSE(player.userInfo.name.empty());
    EXPECT_EQ(PlayerStaticData::UserCrystalCount(), 3000);
    EXPECT_EQ(player.ViewerId, viewerId);
    EXPECT_EQ(player.RankInfoList.size(), 26u);
    // The list is indexed from 0, so this is the last of the 26 ranks.
    EXPECT_EQ(player.RankInfoList[25].necessaryMasterPoint, 5000);
    EXPECT_EQ(PlayerHoldings::Current().GetClassPrmDictionary().size(), 8u);
    EXPECT_EQ(PlayerStaticData::UserRank(Format::Crossover), 1);
    // Rank 1 is the first entry of the list, so its necessary_point is found at position 0.
    EXPECT_EQ(PlayerStaticData::UserNextRankExp(Format::Crossover),
              CardRules::Current().crossover.Ranks.at(0).necessary_point);
    EXPECT_TRUE(MyRotationAllInfo::Current().Get("1"));

    auto const update = Data::Load->data->CardMasterUpdateInfo;
    ASSERT_TRUE(update.NeedUpdateLocalCardMaster);
    // Notes a read error in a flag, so that the test can check it after the files are ready.
    struct Cards : CardMasterServer {
        bool isBroken = false;
        void ShowReadError() override { isBroken = true; }
    } cards;
    bool isReady = false;
    CardMasterLocalFileUtility files(folder, cards);
    // The work ends in the callback, so the hash is compared only after the wait.
    files.InitializeCardMaster(update, [&] { isReady = true; });
    ASSERT_TRUE(Until([&] { return isReady; }));
    EXPECT_FALSE(cards.isBroken);
    EXPECT_EQ(files.GetCardMasterHash(), update.NewCardMasterHash);
    auto const decks = DeckInfoTask(Format::Rotation);
    ASSERT_EQ(Send(decks), "ok");
    auto const own = decks->answer.GetDeckListByAttribute(DeckAttributeType::CustomDeck, Format::Rotation);
    ASSERT_GE(own.size(), 3u);
    // An empty deck slot is fine, but a deck with cards must be displayable.
    for (auto const& deck : own) EXPECT_TRUE(deck->IsNoCard() || deck->IsDisplayable()) << deck->GetDeckName();
    auto const card = CardMaster::GetInstance(CardMaster::CardMasterId::Default)->GetCardParameterFromId(100011010);
    EXPECT_TRUE(card->IsAvailableFormat(Format::Crossover, ClassType::MainClass));
    // MyRotation needs a particular rotation to decide. The pointer is used within this one
    // expression, so what Get returns lives long enough.
    EXPECT_TRUE(
        card->IsAvailableFormat(Format::MyRotation, ClassType::None, MyRotationAllInfo::Current().Get("1").get()));
    EXPECT_EQ(Send(NameUpdateTask("Maelin")), "ok");

    // The next start of the program.
    Data::Clear();
    // With the loaded data and the session gone, the next sign-in has to find the same player. The
    // id and the new name are then checked against the first run, and the hash of the stored card
    // files makes another update unnecessary.
    Certification::SetSessionId("");
    ASSERT_TRUE(SignIn());
    EXPECT_EQ(Send(LoadTask(files.GetCardMasterHash())), "ok");
    EXPECT_EQ(Certification::ViewerId(), viewerId);
    EXPECT_EQ(PlayerStaticData::UserName(), "Maelin");
    EXPECT_FALSE(Data::Load->data->CardMasterUpdateInfo.NeedUpdateLocalCardMaster);
}

TEST_F(WithServer, ALostSignUpGoesOnFromItsDialog) {
    // The fault hits one request only, since the retry gets through. Until then no viewer id may
    // be set.
    Admin("faults", R"({"match": "signup", "kind": "status", "status": 503})");
    EXPECT_FALSE(SignIn());
    EXPECT_EQ(screen.Take(), "communication");
    EXPECT_EQ(Certification::ViewerId(), 0);
    // Login isn't called again: repeating the failed request alone must carry the sign-in through
    // to its end.
    NetworkManager::Retry(screen.request);
    EXPECT_TRUE(Until([] { return Certification::IsDoneGameStartCheck(); }));
    EXPECT_NE(Certification::ViewerId(), 0);
}

// A gift may expire while the player looks at it. Requests for something that was already done are harmless.
TEST_F(WithServer, LateAndRepeatedRequestsAreHarmless) {
    ASSERT_TRUE(SignIn());
    // The order matters for the pairs: the second entry meets a draft or sealed decks that already
    // exist, and must still be answered with ok. No case may open a dialog.
    struct {
        const char* what;
        TaskPtr task;
    } const cases[] = {
        {"a gift that is gone", MailReadTask({"99"}, MailState::MAIL_READ, false)},
        {"an achievement that is still to come", AchievementReceiveRewardTask(1, 1)},
        {"a draft", TwoPickEntryTask(eARENA_PAY::Rupy)},
        {"the same draft", TwoPickEntryTask(eARENA_PAY::Rupy)},
        {"sealed decks", SealedEntryTask(eARENA_PAY::Rupy)},
        {"the same sealed decks", SealedEntryTask(eARENA_PAY::Rupy)},
    };
    for (auto& c : cases) EXPECT_EQ(Send(c.task), "ok") << c.what << "\n" << log;
    EXPECT_TRUE(Data::ReadMail->is_unreceived_present);
    EXPECT_EQ(screen.Take(), "");
}

TEST_F(WithServer, ARetryAfterATimeOutPaysOnce) {
    ASSERT_TRUE(SignIn());
    ASSERT_EQ(Send(LoadTask("")), "ok");
    int const before = PlayerStaticData::UserRupyCount();
    double now = 0;
    // The clock is a local variable, so the time-out can be reached without waiting for it.
    TimeUtil::SetUptime([&] { return now; });
    Admin("faults", R"({"match": "two_pick/entry", "kind": "stall"})");  // the server does it, but the answer is lost
    // Earlier requests have written here too, and the final comparison needs just this request's
    // results.
    told.clear();
    auto const running = Start(TwoPickEntryTask(eARENA_PAY::Rupy));
    // The condition gives false once and then true, so each Until lasts more than one check. A
    // hundred of them give the server time to take the entry before the clock jumps.
    for (int i = 0; i < 100; ++i) Until([waits = 1]() mutable { return waits-- <= 0; });
    now += 31;
    ASSERT_TRUE(Until([&] { return running.IsDone(); }));
    EXPECT_EQ(screen.Take(), "timeOut");
    NetworkManager::Retry(screen.request);
    // The text gathers both outcomes of the same request: first the time-out, then the success of
    // the retry.
    EXPECT_TRUE(Until([&] { return told == "failed 2, ok"; })) << told;
    int const after = PlayerStaticData::UserRupyCount();
    EXPECT_LT(after, before);
    // Loading again asks the server for its own count, which must agree with what the retry
    // reported. The entry costs 150, so a second payment would show as 300.
    EXPECT_EQ(Send(LoadTask("")), "ok");
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), after);
    EXPECT_EQ(before - after, 150);
}

TEST_F(WithServer, FailuresOpenTheirDialogs) {
    ASSERT_TRUE(SignIn());
    // A row gives the admin path, what to set there, and the dialog that the next name change must
    // open. The maintenance dialog also carries the end time from the answer, after a colon.
    struct {
        const char *path, *what, *dialog;
    } const cases[] = {
        {"faults", R"({"match": "update_name", "kind": "status", "status": 500})", "communication"},
        {"faults", R"({"match": "update_name", "kind": "cut"})", "communication"},
        {"result", R"({"match": "update_name", "code": 101, "data": {"maintenance_end_time": "2030-01-01"}})",
         "maintenance:2030-01-01"},
        {"result", R"({"match": "update_name", "code": 201})", "session"},
        {"resource_version", R"({"version": "2"})", "newResources"},
    };
    for (auto& c : cases) {
        Admin(c.path, c.what);
        EXPECT_TRUE(Send(NameUpdateTask("A")).starts_with("failed")) << c.what;
        EXPECT_EQ(screen.Take(), c.dialog) << c.what;
    }
    // The failed request has already stored the new version, so the same request succeeds when it
    // is sent again.
    EXPECT_EQ(SavedataManager().GetResourceVersion(), "2");
    EXPECT_EQ(Send(NameUpdateTask("A")), "ok") << "the request uses the new version";
    // The version stays on the server until it is set again, so it is put back here.
    Admin("resource_version", R"({"version": "1"})");

    Admin("result", R"({"match": "check/game_start", "code": 5607})");
    bool isRemoved = false;
    // The hook is static and refers to a local flag, so it must be cleared before the test
    // returns.
    Certification::OnRemoveAccount = [&] { isRemoved = true; };
    certification->Login();
    EXPECT_TRUE(Until([&] { return isRemoved; }));
    EXPECT_EQ(screen.Take(), "") << "the program shows its own dialog";
    Certification::OnRemoveAccount = nullptr;
}
