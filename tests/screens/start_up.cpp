// The order of steps at the start, and which screen comes last.
#include <cstring>

#include "game/game_world.h"
#include "masterdata/player_records.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/story/selected_story.h"
#include "screens/shared/common_background.h"
#include "screens/title/last_steps.h"
#include "screens/title/title_battle_recovery.h"

namespace quivel {
namespace {
struct Plan {
    std::string name;
    bool isDone = false;  // already finished before its turn
    int frames = 0;       // frames until the step ends; -1: it ends inside Start
    bool isCanceled = false, isBroken = false;
};
struct PlannedStep : ITitleProc {
    // A step planned as done is finished before Start, so the setup passes over it and its name is
    // missing from the diary.
    PlannedStep(const Plan& plan, std::string& diary) : plan(plan), diary(diary) { isFinished = plan.isDone; }
    bool IsFinished() const override { return Passed() && !plan.isCanceled; }
    bool IsCanceled() const override { return Passed() && plan.isCanceled; }
    // Counts questions, not frames: each call of IsFinished or IsCanceled on a started step adds
    // one, which is why waited is mutable. A step that was finished from the beginning doesn't
    // count.
    bool Passed() const { return isFinished || (isStarted && ++waited > plan.frames); }
    void Start() override {
        // Written before the exception, so a broken step still appears in the diary, and the
        // missing name after it shows where the setup stopped.
        diary += plan.name;
        isStarted = true;
        if (plan.isBroken) throw std::runtime_error("a damaged file");
    }
    Plan plan;
    // Belongs to the setup, which has to outlive its steps.
    std::string& diary;
    bool isStarted = false;
    mutable int waited = 0;
};
struct PlannedSetup : GameSetup {
    using GameSetup::GameSetup;
    std::vector<Step> MakeSteps() override {
        std::vector<Step> steps;
        // New steps on each call, so a second start begins with unused ones, while the diary keeps
        // growing.
        for (auto& plan : plans) steps.push_back(std::make_shared<PlannedStep>(plan, diary));
        return steps;
    }
    std::vector<Plan> plans;
    std::string diary;
};
struct Host : engine::Component {};

// The records of an interrupted battle.
struct BrokenBattle : IRecoveryRecords {
    // Registers itself as the records in use, and the destructor takes it out again, so it has to
    // live as long as the recovery that is tested.
    BrokenBattle(BattleType type) : type(type) { Use(this); }
    ~BrokenBattle() override { Use(nullptr); }
    BattleType GetRecoveryBattleType() override { return type; }
    void ResumeNetworkBattle(std::function<void()>) override { isResumed = true; }
    BattleType type;
    bool isResumed = false;
};
struct SingleBattle : ISingleBattleRecovery {
    BattleConditionEnemyInfo Enemy() const override { return {}; }
    engine::Routine RecoverStory() override {
        // Takes a moment so that a test can see the story unfinished first.
        co_await engine::Seconds(0.1f);
        isStoryBack = true;
    }
    bool CreateBattleMgr() override { return isMade = true; }
    bool isStoryBack = false, isMade = false;
};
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
        // Runs the same setup twice. The expected diary grows from "ab" to "abab", so a setup that
        // was canceled or failed must begin again at its first step.
        for (std::string expected = c.diary; expected.size() <= 2 * std::strlen(c.diary); expected += c.diary) {
            host.StartRoutine(GameSetup::StartSetup(&setup));
            // Asked before a frame has passed: the setup counts as running from the moment it is
            // started.
            EXPECT_TRUE(setup.IsRunning);
            Wait(0.5f);
            EXPECT_FALSE(setup.IsRunning) << "the title must accept taps again";
            EXPECT_EQ(setup.diary, expected);
        }
    }
}

TEST_F(GameTest, FirstScreenFollowsFromThePlayersRecord) {
    // A room to return to goes before the login bonus, and an unfinished tutorial goes before it
    // too: step 11 leads to the choice of area although there is a bonus. Step 31 already leads to
    // the home screen, like 100.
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
        NextSceneSwitcher step(title, std::make_shared<BattleRecovery>());
        step.Start();
        // The change of screen takes some frames, so this waits for it, but at most 120 frames or
        // two seconds.
        for (int i = 0; i < 120 && ui->GetCurrentScene() == ViewScene::Title; ++i) Wait(1 / 60.0f);
        EXPECT_EQ(ViewSceneName(ui->GetCurrentScene()), ViewSceneName(c.first)) << c.tutorialStep;
        EXPECT_TRUE(step.IsFinished());
        EXPECT_FALSE(title.ActiveSelf());
        // Entering the choice of area needs a selected story, and the other screens must not leave
        // one behind. It is reset for the next case, which would otherwise find it.
        EXPECT_EQ(bool(Data::SelectedStoryInfo), c.first == ViewScene::AreaSelect);
        Data::SelectedStoryInfo.Reset();
        ui->ChangeViewScene(ViewScene::None);
    }
    ui->IsRoomRecovery = false;
    Data::Load.Reset();
}

TEST_F(GameTest, ABrokenBattleGoesOnWhereThePlayerMayPlay) {
    using enum DataMgr::BattleType;
    struct {
        DataMgr::BattleType type;
        int tutorialStep;
        ViewScene first;  // None: the battle opens its screen itself
        bool isMade;
    } const cases[] = {{Story, 100, ViewScene::Battle, true},
                       {Practice, 1, ViewScene::Prologue, false},
                       {RankBattle, 100, ViewScene::None, false}};
    auto& host = engine::GameObject::Create("host").AddComponent<Host>();
    for (auto& c : cases) {
        BrokenBattle records(c.type);
        auto const single = std::make_shared<SingleBattle>();
        auto const recovery = std::make_shared<BattleRecovery>();
        // The battle against others gets no creator, so single stays untouched there and the
        // records have to resume the battle.
        if (c.first != ViewScene::None) recovery->SingleBattleRecoveryContentsCreator = single;
        Data::Load->data->userTutorial.tutorial_step = c.tutorialStep;
        ui->isBattleRecovery = true;
        ui->SetCurrentScene(ViewScene::Title);

        StoryRecovery story(host, recovery);
        story.Start();
        // Only a story has something to bring back first; for other battles this step is finished
        // at once. The wait of 0.2 seconds is longer than the 0.1 the story takes.
        EXPECT_EQ(story.IsFinished(), c.type != Story);
        Wait(0.2f);
        EXPECT_TRUE(story.IsFinished());
        EXPECT_EQ(single->isStoryBack, c.type == Story);

        NextSceneSwitcher last(engine::GameObject::Create("title"), recovery);
        last.Start();
        // A resumed network battle leaves the last step unfinished and the title in place, since
        // the battle opens its own screen. The loop below then runs through its 30 frames without
        // a change.
        EXPECT_EQ(last.IsFinished(), c.first != ViewScene::None);
        EXPECT_EQ(records.isResumed, c.first == ViewScene::None);
        for (int i = 0; i < 30 && ui->GetCurrentScene() == ViewScene::Title; ++i) Wait(1 / 60.0f);
        EXPECT_EQ(ui->GetCurrentScene(), last.IsFinished() ? c.first : ViewScene::Title);
        // With the tutorial at step 1 the player is sent to the prologue and the practice battle
        // isn't made, but the recovery flag is cleared all the same.
        EXPECT_EQ(single->isMade, c.isMade) << "only if the battle opens";
        EXPECT_FALSE(ui->isBattleRecovery);
        ui->ChangeViewScene(ViewScene::None);
    }
    Data::Load.Reset();
}

TEST(CommonBackGround, FollowsTheClock) {
    using enum CommonBackGround::eBGType;
    // The hours on both sides of each change are tested. Night goes past midnight, from 18 to 3,
    // so it can't be a single range of hours.
    for (auto [hour, type] :
         {std::pair(3, NIGHTTIME), {4, MORNING}, {9, MORNING}, {10, DAYTIME}, {17, DAYTIME}, {18, NIGHTTIME}})
        EXPECT_EQ(CommonBackGround::TypeAt(hour), type) << hour;
}
}  // namespace quivel
