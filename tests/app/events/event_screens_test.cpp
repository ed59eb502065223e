// Each event screen leads home, whatever fails and whenever the player leaves. It leaves nothing behind.
#include <gtest/gtest.h>

#include <random>

#include "app/left_behind.h"
#include "app/way_home.h"
#include "game/input_mgr.h"

namespace quivel {
namespace {
// request is the part of the address that faults are matched with; a bare folder such as "gift/"
// catches all requests in it. name must be the one a script can wait for. The order matters,
// because LeaveNothingBehind takes the first six: a new entry among them pushes Mail out of that
// test.
constexpr struct Event {
    ViewScene scene;
    const char *name, *request;
} events[] = {{ViewScene::QuestSelectionPage, "QuestSelectionPage", "quest/info"},
              {ViewScene::BossRushLobby, "BossRushLobby", "bossrush/"},
              {ViewScene::CrossoverPortal, "CrossoverPortal", "crossover/info"},
              {ViewScene::Bingo, "Bingo", "bingo/info"},
              {ViewScene::BattlePass, "BattlePass", "battle_pass/"},
              {ViewScene::Mail, "Mail", "gift/"},
              {ViewScene::Mission, "Mission", "mission/info"},
              {ViewScene::BeginnerMission, "BeginnerMission", "beginner_mission/info"},
              {ViewScene::LotteryPage, "LotteryPage", "lottery/"},
              {ViewScene::NeutralPopularityVote, "NeutralPopularityVote", "card_vote/info"},
              {ViewScene::LeaderPopularityVote, "LeaderPopularityVote", "leader_skin_vote/info"}};

// A player whose screens have something to show: won quests and a boss rush in progress with a
// deck and an ability. Empty screens would load less and prove less.
struct Visitor : WayHome {
    explicit Visitor(const fs::path& folder) : WayHome(folder) {
        EXPECT_EQ(Play(FirstWayHome), "");
        auto const id = "{\"viewer_id\": " + std::to_string(Certification::ViewerId());
        Admin("crossover", R"({"days": 3})");
        Admin("quests", id + R"(, "wins": {"1": 1, "2": 1}, "runs": 1, "rush": {"deck": {"deck_no": 2, "class_id": 1,
            "sleeve_id": 3000011, "leader_skin_id": 0, "name": "Lanterns", "cards": []}, "format": 1, "life": 7,
            "maxLife": 25, "wins": 2, "isLost": false, "abilities": [{"id": 8, "isFoil": true}], "offered": []}})");
    }
    ~Visitor() override { Admin("calm", "{}"); }
    // Checks that the player is not just at home but can go on there: the back key works and the
    // footer answers to touch. The message says which event and which moment led here.
    void ExpectHome(const std::string& after) {
        ASSERT_TRUE(GoHome(120)) << after << '\n' << Screen();
        Play("pause 0.7\n");  // one press of the back key too many may have opened something at home
        ASSERT_TRUE(GoHome(20)) << after << '\n' << Screen();
        EXPECT_TRUE(GameMgr::GetIns()->GetInputMgr().isBackKeyEnable) << after;
        EXPECT_EQ(Play("tap footer1\npause 1\ntap footer0\npause 1\n"), "") << after << ": nothing can be touched";
    }
    // Goes straight to the scene, so the test needs no button for it at home.
    void Open(ViewScene scene) { UIManager::GetInstance()->ChangeViewScene(scene); }
};
}  // namespace

TEST(EventScreens, LeadHomeWhateverFails) {
    FullDevice const device;
    Visitor player(device.path);
    for (auto const& event : events)
        for (std::string const match : {event.request, "dl/"}) {  // the event's data fails, then its pictures
            // "always" makes each retry fail as well, so the player must be led out without the
            // data ever arriving.
            player.Admin("faults",
                         R"({"times": "always", "kind": "status", "status": 503, "match": ")" + match + "\"}");
            player.Open(event.scene);
            player.Play("pause 2\n");
            player.ExpectHome(event.name + (" without " + match));
            // Without this, the fault would also spoil the next event, and the message would name
            // the wrong cause.
            player.Admin("calm", "{}");
        }
}

TEST(EventScreens, CanBeLeftAtAnyMoment) {
    FullDevice const device;
    Visitor player(device.path);
    std::mt19937 chance(36);
    // A hundred rounds over eleven events give each of them nine moments, and the first one ten.
    for (int i = 0; i < 100; ++i) {
        auto const& event = events[std::size_t(i) % std::size(events)];
        player.Open(event.scene);
        // From 0 to 179 frames: the key may come before the scene has changed, while it loads or
        // when it is complete.
        auto const frames = chance() % 180;
        for (unsigned frame = 0; frame < frames; ++frame) player.Frame();
        engine::Input::Get().Press(engine::Key::Escape);
        player.Frame();
        player.ExpectHome(event.name + (" after frame " + std::to_string(frames)));
        // An ASSERT in ExpectHome leaves only that method. The loop has to stop here, or the next
        // event would open from a screen that isn't home.
        if (HasFatalFailure()) return;
    }
}

TEST(EventScreens, LeaveNothingBehind) {
    FullDevice const device;
    Visitor player(device.path);
    for (auto const& event : std::span(events).first(6)) {  // other tests check this for the rest
        std::optional<std::pair<std::size_t, std::size_t>> first;
        for (int visit = 0; visit < 20; ++visit) {
            player.Open(event.scene);
            ASSERT_EQ(player.Play("wait " + std::string(event.name) + "\npause 1\n"), "");
            player.ExpectHome(event.name);
            // Taken after the second visit, because the first loads things that stay. The 18
            // visits after it must add nothing.
            if (visit == 1) first = ObjectsAndFiles();
        }
        EXPECT_EQ(ObjectsAndFiles(), *first) << event.name;
    }
}
}  // namespace quivel
