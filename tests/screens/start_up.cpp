// The order of the start-up, and which screen it ends on.
#include "game/game_world.h"
#include "masterdata/player_records.h"
#include "net/records/load_detail.h"
#include "screens/common_background.h"
#include "screens/title/last_steps.h"

namespace quivel {
namespace {
struct Plan {
    std::string name;
    bool isDone = false;  // before its turn
    int frames = 0;       // until it ends; -1: at once, inside Start
    bool isCanceled = false, isBroken = false;
};
struct PlannedStep : ITitleProc {
    PlannedStep(const Plan& plan, std::string& diary) : plan(plan), diary(diary) { isFinished = plan.isDone; }
    bool IsFinished() const override { return Passed() && !plan.isCanceled; }
    bool IsCanceled() const override { return Passed() && plan.isCanceled; }
    bool Passed() const { return isFinished || (isStarted && ++waited > plan.frames); }
    void Start() override {
        diary += plan.name;
        isStarted = true;
        if (plan.isBroken) throw std::runtime_error("a damaged file");
    }
    Plan plan;
    std::string& diary;
    bool isStarted = false;
    mutable int waited = 0;
};
struct PlannedSetup : GameSetup {
    using GameSetup::GameSetup;
    std::vector<Step> MakeSteps() override {
        std::vector<Step> steps;
        for (auto& plan : plans) steps.push_back(std::make_shared<PlannedStep>(plan, diary));
        return steps;
    }
    std::vector<Plan> plans;
    std::string diary;
};
struct Host : engine::Component {};
}  // namespace

TEST_F(GameTest, StartUpRunsItsStepsInOrderUntilOneGivesUp) {
    struct {
        std::vector<Plan> plans;
        const char* diary;
    } const cases[] = {
        {{{.name = "a"}, {.name = "b", .frames = 5}, {.name = "c"}}, "abc"},
        {{{.name = "a"}, {.name = "b", .isDone = true}, {.name = "c"}}, "ac"},
        {{{.name = "a"}, {.name = "b", .frames = 2, .isCanceled = true}, {.name = "c"}}, "ab"},
        {{{.name = "a"}, {.name = "b", .isBroken = true}, {.name = "c"}}, "ab"},
    };
    auto& host = engine::GameObject::Create("host").AddComponent<Host>();
    for (auto& c : cases) {
        PlannedSetup setup(host);
        setup.plans = c.plans;
        for (std::string expected = c.diary; expected.size() <= 2 * std::strlen(c.diary); expected += c.diary) {
            host.StartRoutine(GameSetup::StartSetup(&setup));
            EXPECT_TRUE(setup.IsRunning);
            Wait(0.5f);
            EXPECT_FALSE(setup.IsRunning) << "the title can be tapped again";
            EXPECT_EQ(setup.diary, expected);
        }
    }
}

TEST_F(GameTest, FirstScreenFollowsFromThePlayersRecord) {
    struct {
        int tutorialStep;
        bool hasBonus, isRoomBack;
        ViewScene first;
    } const cases[] = {{100, false, false, ViewScene::MyPage},   {100, true, false, ViewScene::LoginBonus},
                       {100, true, true, ViewScene::Room},       {1, false, false, ViewScene::Prologue},
                       {11, true, false, ViewScene::AreaSelect}, {31, false, false, ViewScene::MyPage}};
    for (auto& c : cases) {
        auto& player = *Data::Load->data;
        player.userTutorial.tutorial_step = c.tutorialStep;
        player.responseData = std::make_shared<engine::Json>(engine::Json::Parse(
            c.hasBonus ? R"({"data": {"daily_login_bonus": {"normal": [1]}}})" : R"({"data": {}})"));
        ui->IsRoomRecovery = c.isRoomBack;
        ui->SetCurrentScene(ViewScene::Title);
        auto& title = engine::GameObject::Create("title");
        NextSceneSwitcher step(title);
        step.Start();
        for (int i = 0; i < 120 && ui->GetCurrentScene() == ViewScene::Title; ++i) Wait(1 / 60.0f);
        EXPECT_EQ(ViewSceneName(ui->GetCurrentScene()), ViewSceneName(c.first)) << c.tutorialStep;
        EXPECT_TRUE(step.IsFinished());
        EXPECT_FALSE(title.ActiveSelf());
        ui->ChangeViewScene(ViewScene::None);
    }
    Data::Load.Reset();
}

TEST(CommonBackGround, FollowsTheClock) {
    using enum CommonBackGround::eBGType;
    for (auto [hour, type] :
         {std::pair(3, NIGHTTIME), {4, MORNING}, {9, MORNING}, {10, DAYTIME}, {17, DAYTIME}, {18, NIGHTTIME}})
        EXPECT_EQ(CommonBackGround::TypeAt(hour), type) << hour;
}
}  // namespace quivel
