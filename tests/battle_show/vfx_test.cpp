// How effects run frame by frame, and the phases of a battle.
#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>

#include "battle/board.h"
#include "battle/duel/random_player.h"
#include "battle/duel/sample_cards.h"
#include "battle/flow/battle_flow.h"
#include "battle/show/battle_manager_base.h"
#include "battle/show/vfx_blocks.h"
#include "engine/core/log.h"
#include "framework/toolbox.h"

namespace battle {
namespace {
using Log = std::vector<std::string>;

struct Frames {  // logs what happens in each frame
    VfxMgr runner;
    Log log;
    Vfx Say(std::string word) {
        return InstantVfx::Create([this, word] { log.push_back(word); });
    }
    // Throws when the effect is played, not when it is created.
    Vfx Fail() {
        return InstantVfx::Create([] { throw std::runtime_error("broken"); });
    }
    // The bar is written before the update, so whatever follows it belongs to that frame. Words in
    // front of the first bar were logged outside of a frame, for instance while an effect was
    // registered. The log is emptied for the next call.
    Log Play(int frames, float dt = 0.2f) {
        for (int i = 0; i < frames; ++i) {
            log.push_back("|");
            runner.Update(dt);
        }
        return std::exchange(log, {});
    }
};
struct Quiet {  // collects the log while a test causes errors on purpose
    // SetLogSink returns the sink that was active, and the destructor puts it back, so later tests
    // log as usual.
    engine::LogSink before = engine::SetLogSink([this](auto, std::string_view line) { lines.emplace_back(line); });
    ~Quiet() { engine::SetLogSink(before); }
    Log lines;
};
Vfx Row(std::initializer_list<Vfx> children) {
    Sequence all;
    for (auto const& child : children) all.Add(child);
    return all;
}
Vfx Group(std::initializer_list<Vfx> children) {
    Parallel all;
    for (auto const& child : children) all.Add(child);
    return all;
}
// Makes the wait directly. WaitVfx::Create would leave it out while a battle is being restored.
Vfx Wait(float seconds) { return MakeVfx<WaitVfx>(seconds); }

// Play ends the effect at once for the queue, but AsEffect hands it to the runner, which goes on
// calling UpdateEffect. With 2 frames the log gets "spark", then "spark" and "gone".
struct Sparks : VfxBase, IEffectVfx {  // its particles go on for some frames after the effect has ended
    explicit Sparks(Log& log, int frames) : log(log), left(frames) {}
    void Play() override { end_ = true; }
    IEffectVfx* AsEffect() override { return this; }
    bool IsEffectEnd() const override { return left <= 0; }
    void RemoveCheck() override {
        if (left <= 0) DestroyEffect();
    }
    void DestroyEffect() override { log.push_back("gone"); }
    void UpdateEffect() override {
        log.push_back("spark");
        --left;
        RemoveCheck();
    }
    // The log must outlive the effect, which may still write to it when the runner is disposed.
    Log& log;
    int left;
};
}  // namespace

// In the logs, "|" is the beginning of a frame. Other code relies on these frames, so none may be added or saved.
TEST(Vfx, EachTakesItsNumberOfFrames) {
    struct Case {
        const char* name;
        std::function<Vfx(Frames&)> make;
        Log expected;
    };
    Case const cases[] = {
        {"one a frame",
         [](auto& f) {
             // Even an instant effect uses up its frame in a sequence, so the next one starts a
             // frame later.
             return Row({f.Say("a"), f.Say("b")});
         },
         {"|", "a", "|", "b", "|", "end"}},
        {"nothing costs nothing",
         [](auto& f) {
             // Empty effects, sequences and groups are passed over within the same frame.
             return Row({{}, Row({}), Group({}), f.Say("a")});
         },
         {"|", "a", "|", "end"}},
        {"one that only takes its frame",
         [](auto& f) {
             return Row({NotEmptyNullVfx::GetInstance(), f.Say("a")});
         },
         {"|", "|", "a", "|", "end"}},
        {"a wait ends in the frame that passes it",
         [](auto& f) {
             // With 0.2 seconds a frame, the wait stands at 0.2, 0.4 and 0.6 and so ends in the
             // third frame. The next effect starts in the fourth.
             return Row({Wait(0.5f), f.Say("a")});
         },
         {"|", "|", "|", "|", "a", "|", "end"}},
        {"side by side",
         [](auto& f) {
             // All children start in the same frame, and a wait of 0 ends in it, so the group
             // takes just one.
             return Group({f.Say("a"), Wait(0), f.Say("b")});
         },
         {"|", "a", "b", "|", "end"}},
        {"made when its turn comes",
         [](auto& f) {
             // The function must not run while the row is built, but only in the second frame,
             // where its result is also played straight away.
             return Row({f.Say("a"), MakeVfx<DelaySetupVfx>([&f] {
                             f.log.push_back("made");
                             return f.Say("b");
                         })});
         },
         {"|", "a", "|", "made", "b", "|", "end"}},
        {"a time-out",
         [](auto& f) {
             // The 0.3 seconds have passed in the second frame, yet the time-out takes a third,
             // one more than a plain wait of that length would.
             return Row({MakeVfx<WaitEventVfx>([] { return false; }, 0.3f), f.Say("a")});
         },
         {"|", "|", "|", "|", "a", "|", "end"}},
        {"a pair starts its main part in the frame after the loading",
         [](auto& f) {
             // The loading reaches its 0.2 seconds exactly in the first frame, which is enough to
             // end it.
             return LoadThenPlayVfx::Create({Wait(0.2f), f.Say("a")});
         },
         {"|", "|", "a", "|", "end"}},
        {"one that fails takes its group along, and nobody else",
         [](auto& f) {
             // The failure drops the rest of its group, so "b" never appears. The row itself goes
             // on with "c" in the next frame.
             return Row({Group({f.Say("a"), f.Fail(), f.Say("b")}), f.Say("c")});
         },
         {"|", "a", "|", "c", "|", "end"}},
    };
    Quiet quiet;
    for (auto const& c : cases) {
        Frames frames;
        // The "end" marks the first frame in which the queue is free again, so a case that takes a
        // frame too many or too few is noticed.
        frames.runner.RegisterSequentialVfx(Row({c.make(frames), frames.Say("end")}));
        // The bars in the expected log also determine how many frames are played.
        EXPECT_EQ(frames.Play(int(std::ranges::count(c.expected, "|"))), c.expected) << c.name;
    }
    // Only the failing case logs an error, and only one.
    EXPECT_EQ(quiet.lines.size(), 1u);
}

TEST(Vfx, ManyLoadTogetherAndPlayOneAfterTheOther) {
    Frames frames;
    // The runner owns the effect from the next line on. The raw pointer stays usable, as pairs may
    // still be added after the registration.
    auto* all = new VfxWithLoadingSequential;
    frames.runner.RegisterSequentialVfx(Vfx(all));
    all->RegisterVfxWithLoading({Wait(0.4f), frames.Say("a")});
    all->RegisterVfxWithLoading({Wait(0.2f), frames.Say("b")});
    // Both loadings run side by side, so the longer one ends in the second frame and "a" and "b"
    // follow in the third and fourth. Loading one after the other would delay "b".
    EXPECT_EQ(frames.Play(4), (Log{"|", "|", "|", "a", "|", "b"}));
    EXPECT_TRUE(frames.runner.IsEnd());
}

TEST(Vfx, CancelReplacesOnlyWhatHasNotBegun) {
    struct Long : WaitVfx {
        using WaitVfx::WaitVfx;
        // The returned effect takes the place of the cancelled one. An empty one removes it
        // without costing a frame.
        Vfx Cancel() override { return isShown ? Vfx() : MakeVfx<WaitVfx>(0); }
        bool isShown = false;
    };
    Frames frames;
    auto* unseen = new Long(9);
    unseen->isShown = true;
    for (auto const& vfx : {MakeVfx<Long>(0.3f), MakeVfx<Long>(9), Vfx(unseen), frames.Say("a")})
        frames.runner.RegisterSequentialVfx(vfx);
    // Starts the first wait, which is then at 0.2 of its 0.3 seconds. The others are still queued.
    frames.Play(1);
    frames.runner.Cancel();
    // The running wait ends in the first of these frames, and the second is taken by the wait of 0
    // that replaced nine seconds. The effect marked as shown vanishes without a frame, so "a"
    // comes in the third.
    EXPECT_EQ(frames.Play(3), (Log{"|", "|", "|", "a"}));
}

TEST(Vfx, RunsBesideTheQueue) {
    Frames frames;
    auto& runner = frames.runner;
    runner.RegisterImmediateVfx(frames.Say("now"));
    // The group is played once when it is registered but can still be removed, as no frame has
    // passed since.
    Vfx const removed = Group({frames.Say("played"), Wait(9)}), kept = Wait(0.3f);
    runner.RegisterImmediateVfx(removed);
    runner.RemoveImmediateVfx(removed);
    runner.RegisterImmediateVfx(kept);
    // There is no bar: immediate effects start during the registration and don't wait for the next
    // frame.
    EXPECT_EQ(frames.log, (Log{"now", "played"}));
    // Only the queue counts here, although a wait is still running beside it.
    EXPECT_TRUE(runner.IsEnd());
    frames.Play(1);
    runner.RemoveImmediateVfx(kept);  // too late: the effect is already running
    // The one that is left is the late removal; the wait of nine seconds in the removed group is
    // gone.
    EXPECT_EQ(runner.GetVfxList<WaitVfx>().size(), 1u);
    frames.Play(1);
    EXPECT_TRUE(runner.GetVfxList<WaitVfx>().empty());

    // Effects whose particles continue are updated once per frame, wherever they were started.
    runner.RegisterSequentialVfx(Group({MakeVfx<Sparks>(frames.log, 2), Wait(1)}));
    // Started by the queue in the first frame, the particles are updated from the second on. The
    // wait keeps the group alive in the meantime, which must not lead to a second update in the
    // same frame.
    EXPECT_EQ(frames.Play(4), (Log{"|", "|", "spark", "|", "spark", "gone", "|"}));
    runner.RegisterImmediateVfx(MakeVfx<Sparks>(frames.log, 9));
    // An immediate effect has started before the frame, so it already sparks in this one.
    EXPECT_EQ(frames.Play(1), (Log{"|", "spark"}));
    runner.Dispose();
    // Dispose destroys the particles itself, which is why "gone" stands before the bar.
    EXPECT_EQ(frames.Play(1), (Log{"gone", "|"}));

    // An effect that fails in each frame must not block the others.
    struct Broken : VfxBase {
        void Update(float, EffectVfxList&) override { throw std::runtime_error("broken"); }
    };
    struct BrokenSparks : Sparks {
        using Sparks::Sparks;
        void UpdateEffect() override { throw std::runtime_error("broken"); }
    };
    Quiet quiet;
    runner.Clear();
    runner.RegisterImmediateVfx(MakeVfx<BrokenSparks>(frames.log, 9));
    // The effect is destroyed on its first failure and isn't tried again in the second frame.
    EXPECT_EQ(frames.Play(2), (Log{"|", "gone", "|"}));
    runner.RegisterImmediateVfx(MakeVfx<Broken>());
    runner.RegisterImmediateVfx(frames.Fail());
    runner.RegisterSequentialVfx(frames.Say("a"));
    EXPECT_EQ(frames.Play(2), (Log{"|", "a", "|"}));
    // One line for each of the three broken effects, although two frames were played each time: a
    // failed effect is dropped, not repeated.
    EXPECT_EQ(quiet.lines.size(), 3u);
    EXPECT_TRUE(runner.GetVfxList<VfxBase>().empty());
}

// The names of running effects, for the log.
TEST(Vfx, TellsWhatPlays) {
    Frames frames;
    frames.runner.RegisterSequentialVfx(Group({Row({Wait(99), Wait(1)}), Wait(99)}));
    frames.runner.RegisterSequentialVfx(Wait(5));
    frames.runner.RegisterImmediateVfx(MakeVfx<CanNotTouchCardVfx>(false));
    frames.Play(1);
    // Lists only what has started. The row's second wait and the queued wait of five seconds are
    // missing.
    EXPECT_EQ(frames.runner.GetPlayingVfxListString(),
              "└ParallelVfxPlayer\n"
              "  ├SequentialVfxPlayer\n"
              "  │└WaitVfx\n"
              "  └WaitVfx\n"
              "\n[ImmediateVfx]\n"
              "└CanNotTouchCardVfx\n");
    // This list also contains what is still waiting, with the children in front of the sequence or
    // group that holds them.
    EXPECT_EQ(frames.runner.GetSequentialVfxPlayerNames(),
              (Log{"battle::WaitVfx", "battle::WaitVfx", "battle::SequentialVfxPlayer", "battle::WaitVfx",
                   "battle::ParallelVfxPlayer", "battle::WaitVfx"}));
    EXPECT_EQ(frames.runner.GetSequentialVfxQueues().size(), 4u);  // the row's effects, the group, and the last wait
}

// ---- phases
namespace {
// Logs each step twice: when the manager calls the phase, and with "shown" when the returned
// effect is played. The tests can thus tell the change of a phase from its display.
struct TestPhase : IPhase {
    TestPhase(Log& log, std::string name) : log(log), name(std::move(name)) {}
    std::string_view Name() const override { return name; }
    Vfx Say(std::string word) const {
        log.push_back(name + " " + word);
        // The body uses the captured name and the reference to the log instead of the members, as
        // the phase may have been replaced by the time its effect is shown.
        return InstantVfx::Create(
            [this, word, &log = log, name = name] { log.push_back("  shown: " + name + " " + word); });
    }
    Vfx Setup() override { return Say("begins"); }
    Vfx Teardown() override { return Say("ends"); }
    // A phase asks for a change by returning its successor together with its last effects. As long
    // as next is empty, it stays.
    VfxWith<PhaseRef> Update(float) override {
        return next ? VfxWith<PhaseRef>{Say("leaves"), next} : VfxWith<PhaseRef>();
    }
    Log& log;
    std::string name;
    PhaseRef next;
};
struct TestResult : IResultPhase {
    TestResult(Log& log, bool hasWon) : log(log), hasWon(hasWon) {}
    std::string_view Name() const override { return "Result"; }
    Vfx Setup() override {
        log.push_back(hasWon ? "won" : "lost");
        OnSetupEnd();
        return {};
    }
    Log& log;
    bool hasWon;
};
struct TestPhases : IPhaseCreator {
    explicit TestPhases(Log& log) : log(log) {}
    PhaseRef Make(const char* name) { return std::make_shared<TestPhase>(log, name); }
    PhaseRef CreateFirstPhase() override { return Make("Loading"); }
    PhaseRef CreateOpeningPhase() override { return Make("Opening"); }
    PhaseRef CreateMulliganPhase() override { return Make("Mulligan"); }
    PhaseRef CreateMainPhase() override { return Make("Main"); }
    std::shared_ptr<IResultPhase> CreateResultPhase(bool hasWon) override {
        return std::make_shared<TestResult>(log, hasWon);
    }
    Log& log;
};
struct Folder {  // for the file that the battle writes
    // The process number keeps test programs that run at the same time out of each other's
    // folders.
    std::filesystem::path path = std::filesystem::temp_directory_path() / ("battle_diary_" + std::to_string(getpid()));
    std::string before = std::exchange(quivel::AppFolders::persistentData, path.string());
    Folder() { std::filesystem::create_directories(path); }
    ~Folder() {
        quivel::AppFolders::persistentData = before;
        std::filesystem::remove_all(path);
    }
};
// The folder is the first base, so it exists before the manager is constructed and is deleted only
// after the manager has been destroyed.
struct TestManager : private Folder, BattleManagerBase {
    TestManager() : BattleManagerBase(1, TestCards::All()) {}
    // Takes the given side as it is, so the tests decide who begins.
    int GetFirstAttack(int first) override { return first; }
};
}  // namespace

TEST(BattleManager, LeadsThroughItsPhases) {
    Log log;
    TestManager manager;
    auto& battle = manager.GetBattle();
    manager.Init(std::make_unique<TestPhases>(log));
    // Runs one frame and returns what was logged since the last step, including entries from calls
    // made in between.
    auto const step = [&] { return manager.Update(0.1f), std::exchange(log, {}); };
    EXPECT_EQ(step(), (Log{"Loading begins", "  shown: Loading begins"}));

    int const card = TestCards::All().Add(Follower(1, 1));
    SideSetup const deck{1, std::vector(40, card)};
    LoadDecks(battle, deck, deck);
    manager.StartOpening(1);  // 1: the opponent begins
    EXPECT_FALSE(battle.IsFirst);
    EXPECT_EQ(battle.BattleEnemy->EvolveWaitTurnCount, 5);
    EXPECT_EQ(battle.BattlePlayer->CurrentEpCount, 3);
    // The phases already changed in StartOpening. The frame itself only shows the first of the two
    // queued effects.
    EXPECT_EQ(step(), (Log{"Loading ends", "Opening begins", "  shown: Loading ends"}));
    EXPECT_EQ(step(), (Log{"  shown: Opening begins"}));

    // The phase changes in the frame that requests it. Its effects are queued after the others.
    auto* opening = static_cast<TestPhase*>(manager.GetCurrentPhase());
    opening->next = manager.PhaseCreator->CreateMulliganPhase();
    EXPECT_EQ(step(), (Log{"Opening leaves", "Opening ends", "Mulligan begins", "  shown: Opening leaves"}));
    EXPECT_EQ(manager.GetCurrentPhase()->Name(), "Mulligan");
    // Drops the effects of the old change that have not been shown yet.
    manager.VfxMgr->Clear();

    // Without a successor nothing changes and there is nothing to show.
    EXPECT_FALSE(manager.ChangePhase(nullptr));
    manager.VfxMgr->RegisterSequentialVfx(manager.StartBattle());
    EXPECT_EQ(manager.GetCurrentPhase()->Name(), "Main");
    EXPECT_TRUE(battle.BattleEnemy->IsSelfTurn);
    battle.BattleEnemy->extraTurnCount = 1;
    manager.VfxMgr->RegisterSequentialVfx(manager.TurnEnd(false));
    EXPECT_FALSE(battle.IsTurnEnd);
    manager.VfxMgr->RegisterSequentialVfx(manager.ControlTurnStartPlayer());
    EXPECT_EQ(battle.BattleEnemy->Turn, 2);  // an extra turn
    // Starting the extra turn uses it up, so the opponent doesn't get another.
    EXPECT_FALSE(battle.BattleEnemy->IsExtraTurn());

    int wins = 0;
    manager.OnWin.Add([&] { ++wins; });
    manager.VfxMgr->RegisterSequentialVfx(manager.PlaySpecialWin(*battle.BattlePlayer));
    // Once the battle has been won, no further turn starts.
    EXPECT_FALSE(manager.ControlTurnStartPlayer());
    manager.VfxMgr->RegisterSequentialVfx(manager.JudgeBattleResult(battle));
    EXPECT_EQ(manager.GetCurrentPhase()->Name(), "Main");  // the phase only changes when all effects have been shown
    // The limit makes an effect that never ends fail the checks below instead of hanging the test.
    for (int frame = 0; frame < 100 && !manager.VfxMgr->IsEnd(); ++frame) manager.Update(0.1f);
    EXPECT_EQ(manager.GetCurrentPhase()->Name(), "Result");
    EXPECT_EQ(wins, 1);  // the defeated leader is judged, too, but doesn't count again
    // The cards stay locked in the result phase.
    EXPECT_FALSE(manager.VfxMgr->GetVfxList<CanNotTouchCardVfx>().empty());
}

TEST(BattleManager, ThePlayerActsOnceTheTurnHasBeenShown) {
    // The countdown and the hand are logged at the call itself, but "thinks" only when its effect
    // is played.
    struct Screen : IBattlePlayerView {
        Log log;
        void StartTurnEndCountdown() override { log.push_back("countdown"); }
        void RearrangeHand(float) override { log.push_back("rearranged"); }
        Vfx CreateThinkingVfx() override {
            return InstantVfx::Create([this] { log.push_back("thinks"); });
        }
    };
    struct : TestManager {
        // Index 1 is the player's screen and index 0 the opponent's.
        IBattlePlayerView& BattleView(const BattlePlayerBase& side) override { return screens[side.IsPlayer]; }
        Screen screens[2];
    } manager;
    auto& battle = manager.GetBattle();
    auto& me = manager.LocalPlayer;
    Log phases;
    manager.Init(std::make_unique<TestPhases>(phases));
    SideSetup const deck{1, std::vector(40, TestCards::All().Add(Follower(1, 1)))};
    LoadDecks(battle, deck, deck);
    // Plays until the queue is empty, then returns and clears what the player's screen logged.
    auto const show = [&] {
        for (int frame = 0; frame < 100 && !manager.VfxMgr->IsEnd(); ++frame) manager.Update(0.1f);
        return std::exchange(manager.screens[true].log, {});
    };
    int scripted = 0;
    me.OnAfterPlayerTurnStart.Add([&] { return ++scripted, Vfx(); });
    manager.VfxMgr->RegisterSequentialVfx(manager.StartBattle());
    manager.Update(0.1f);
    EXPECT_EQ(manager.VfxMgr->GetVfxList<CanNotTouchCardVfx>().size(), 1u);
    EXPECT_FALSE(me.IsPlayerActive());
    // The countdown starts only after the effects of the turn's beginning, when the player can
    // act.
    EXPECT_EQ(show(), Log{"countdown"});
    // The lock on the cards needs one more frame to disappear after the queue has run empty.
    manager.Update(0.1f);
    EXPECT_TRUE(manager.VfxMgr->GetVfxList<CanNotTouchCardVfx>().empty());
    EXPECT_TRUE(me.IsPlayerActive());

    // When the turn's time runs out, dragged cards return to the hand once: immediately, or after the effects that are
    // still running.
    for (bool isBusy : {false, true}) {
        if (isBusy) manager.VfxMgr->RegisterSequentialVfx(Wait(0.3f));
        me.IsTimeOverTurnEndProcessing = true;
        manager.VfxMgr->RegisterSequentialVfx(EndTurn(battle));
        // This check leaves the log as it is. The single entry below therefore proves that the
        // hand isn't rearranged a second time.
        EXPECT_EQ(manager.screens[true].log, isBusy ? Log() : Log{"rearranged"});
        EXPECT_FALSE(me.IsPlayerActive());
        EXPECT_EQ(show(), Log{"rearranged"});
        EXPECT_FALSE(me.IsTimeOverTurnEndProcessing);
        EXPECT_EQ(std::exchange(manager.screens[false].log, {}), Log{"thinks"});
        // Ends the opponent's turn, so each round of the loop finishes with the player's turn.
        manager.VfxMgr->RegisterSequentialVfx(EndTurn(battle));
        EXPECT_EQ(show(), Log{"countdown"});
    }
    // The player has begun three turns by now, but the event was raised only for the first.
    EXPECT_EQ(scripted, 1);
}

TEST(BattleManager, WaitsForNothingWhileItIsRestored) {
    TestManager manager;
    for (bool isRecovery : {false, true}) {
        // Neither Create is given a battle; the flag in the battle of the existing manager
        // decides.
        manager.GetBattle().IsRecovery = isRecovery;
        Frames frames;
        frames.runner.RegisterSequentialVfx(
            Row({WaitVfx::Create(2), WaitEventVfx::Create([] { return false; }, 5), frames.Say("end")}));
        // At 0.2 seconds a frame, the first wait alone would take ten frames. While restoring,
        // everything is over within three.
        frames.Play(3);
        EXPECT_EQ(frames.runner.IsEnd(), isRecovery);
    }
}

TEST(BattleManager, BonusesOfARotation) {
    TestManager manager;
    auto& battle = manager.GetBattle();
    SetupInitialGameState(battle, true, true, 20, 20,
                          {{.AbilityId = "1", .AddStartPp = 1, .AddStartLife = 2, .IncreaseAddPptotalTurn = 1}});
    EXPECT_EQ(battle.BattlePlayer->Class().MaxLife(), 22);
    EXPECT_EQ(battle.BattlePlayer->PpTotal, 1);
    // The extra play point of the first turn is still to come, as no turn has begun.
    EXPECT_TRUE(battle.BattlePlayer->BonusConditionList[0].IsRemainIncreaseAddPptotalTurn);
    EXPECT_EQ(battle.BattleEnemy->Class().MaxLife(), 20);
    EXPECT_EQ(battle.BattleEnemy->PpTotal, 0);
}

// A screen where all effects take time. The battle must go the same way as without a screen.
TEST(BattleManager, TheScreenDoesNotChangeTheBattle) {
    // Static, because the local struct Watched below may not use ordinary variables of the
    // function.
    static SampleCards const sample(SOURCE_DIR "/build/content");
    struct Slow : ICardVfxCreator, IBattlePlayerVfxCreator, IBattleCardView {
        using Card = BattleCardBase;
        int shown = 0;
        // Half the length of a frame of 0.1 seconds, so each effect costs time without making the
        // test slow.
        Vfx Take() { return ++shown, Wait(0.05f); }
        Vfx CreateAura(const Card&, Aura, bool) override { return Take(); }
        Vfx CreateParameterChange(const Card&, const ParameterChangeInformation&, bool, bool, bool) override {
            return Take();
        }
        Vfx CreateAttack(const Card&, const Card&) override { return Take(); }
        Vfx CreateDamage(const Card&, int, bool, bool) override { return Take(); }
        Vfx CreateHealing(const Card&, int) override { return Take(); }
        Vfx CreatePick(const Card&) override { return Take(); }
        Vfx CreateDestroy(const Card&, const DeathTypeInformation&) override { return Take(); }
        Vfx CreateBanish(const Card&, const DeathTypeInformation&) override { return Take(); }
        Vfx CreateEvolve(const Card&, bool, bool) override { return Take(); }
        // The loading and the main part are counted separately and both take time.
        VfxWithLoading CreateSingleVfx(const SkillBase&, const CardList&, bool) override { return {Take(), Take()}; }
        VfxWithLoading CreateAreaVfx(const SkillBase&, quivel::EffectTargetType) override { return {Take(), Take()}; }
        Vfx CreateSkillInduction(const SkillBase&, std::string_view) override { return Take(); }
        Vfx CreateTurnStart(const BattlePlayerBase&, bool) override { return Take(); }
        Vfx CreateUsePp(const BattlePlayerBase&) override { return Take(); }
        Vfx CreateCardDraw(const BattlePlayerBase&, const CardList&, bool, bool) override { return Take(); }
        Vfx LoadResource() override { return Take(); }
    };
    struct Watched : private Folder, BattleManagerBase {
        explicit Watched(int seed) : BattleManagerBase(seed, sample.Cards) {}
        ICardVfxCreator& VfxCreator(const BattleCardBase&) override { return slow; }
        IBattlePlayerVfxCreator& VfxCreator(const BattlePlayerBase&) override { return slow; }
        IBattleCardView& View(const BattleCardBase&) override { return slow; }
        void Trace(std::string_view) override {}
        Slow slow;
    };
    for (int seed = 0; seed < 6; ++seed) {
        // The six seeds give six different pairings: seed 4, for instance, plays deck 1 against
        // deck 1 and seed 5 deck 2 against deck 1.
        auto const &mine = sample.Decks[std::size_t(seed % 3)], &theirs = sample.Decks[std::size_t(seed / 3)];
        IBattleContext nobody;
        BattleState unseen(seed, sample.Cards, nobody);
        Watched watched(seed);
        Log log;
        watched.Init(std::make_unique<TestPhases>(log));
        auto& seen = watched.GetBattle();
        StartBattle(*unseen, mine, theirs, seed);
        StartBattle(seen, mine, theirs, seed);
        // Two generators with the same seed, since each battle draws its own numbers. Sharing one
        // would give them different moves.
        Chance chance{std::uint64_t(seed)}, same{std::uint64_t(seed)};
        for (int move = 0; move < 1000 && !unseen->IsBattleEnd(); ++move) {
            PlayOn(*unseen, chance);
            watched.VfxMgr->RegisterSequentialVfx(Perform(seen, ChooseNext(seen, same)));
            // The next move is chosen only after all effects have been shown, as the opening of
            // the result phase depends on that, too.
            for (int frame = 0; frame < 1000 && !watched.VfxMgr->IsEnd(); ++frame) watched.Update(0.1f);
            ASSERT_TRUE(watched.VfxMgr->IsEnd()) << "seed " << seed << ", move " << move;
            // Comparing after each move names the first one at which the battles part, before
            // later differences hide the cause.
            ASSERT_EQ(StateHash::Of(seen), StateHash::Of(*unseen)) << "seed " << seed << ", move " << move;
        }
        EXPECT_TRUE(seen.IsBattleEnd());
        EXPECT_EQ(watched.GetCurrentPhase()->Name(), "Result");
        // Makes sure that effects were really shown; without them, the comparison would prove
        // nothing.
        EXPECT_GT(watched.slow.shown, 100);
    }
}
}  // namespace battle
