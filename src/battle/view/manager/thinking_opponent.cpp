// The thinking opponent at the table. It thinks over a copy of the battle, on another thread, while the frames go on.
#include <atomic>
#include <cstdio>

#include "battle/ai/ai_console.h"
#include "battle/ai/player/ai_memory.h"
#include "battle/view/manager/battle_coroutine.h"
#include "battle/view/manager/enemy_ai.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/operate_mgr.h"
#include "engine/assets/background.h"
#include "engine/core/log.h"

namespace battle {
namespace {
// One thought. Whoever takes its turn first has it: the job, or who stops the opponent.
struct Thought {
    Thought(const BattleState& battle, IBattleContext& context) : Seen(battle, context) {}
    BattleState Seen;
    // Written by the job before it sets Now to Done and read by PlayTurn after it has seen Done,
    // so it needs no lock.
    ai::AIOperation Answer;
    enum State { Open, Running, Done };
    // The job moves it from Open to Running to Done. StopEnemyAI can move it straight from Open to
    // Done, and then no answer is ever written.
    std::atomic<State> Now{Open};
    // Succeeds only from Open, so just one of two rival callers gets true. A failed exchange
    // overwrites its first argument, hence the local copy.
    bool Take(State next) {
        State open = Open;
        return Now.compare_exchange_strong(open, next);
    }
};

class ThinkingOpponent final : public IEnemyAI {
public:
    ThinkingOpponent(ShownBattle& battle, const ai::AIDataLibrary& library, const ai::AISetUpData& setUp,
                     int playerClass)
        : battle_(battle), mind_(library, setUp, false, playerClass), memory_(mind_, battle.State()) {
        mind_.SimulatedMovesLimit = 1'000'000;  // about a second
    }
    // A running job uses mind_ by reference, so it has to end before the members are destroyed.
    ~ThinkingOpponent() override { StopEnemyAI(); }
    CardList Mulligan() override {
        CardList cards;
        // The mind names cards by index; an index that Find doesn't know is left out.
        for (int const index : mind_.Mulligan(battle_.State()))
            if (auto* const card = Self().Find(index)) cards.Add(*card);
        return cards;
    }
    void ExecuteEnemyAI(bool useWait) override {
        // Ends an earlier turn first, so two routines never share thought_ and mind_.
        StopEnemyAI();
        turn_ = BattleCoroutine::StartCoroutine(PlayTurn(this, useWait));
    }
    bool IsAIExecution() const override { return !turn_.IsDone(); }
    void StopEnemyAI() override {
        // The routine stops first, or it could start another thought while this one is being
        // ended.
        turn_.Stop();
        if (!thought_) return;
        if (!thought_->Take(Thought::Done)) {  // it thinks just now: the battle must not go before that has ended
            mind_.IsBattleOver = true;
            // Blocks the calling thread while the job is Running. If the job had already finished,
            // Take fails too, but this wait returns at once.
            thought_->Now.wait(Thought::Running);
            // The same mind serves the next thought, so the flag must not stay set.
            mind_.IsBattleOver = false;
        }
        // A job that hasn't begun holds its own pointer to the thought. It will find Done there
        // and return without touching mind_.
        thought_.reset();
    }
    void TurnEnd() override { StopEnemyAI(); }

private:
    BattlePlayerBase& Self() const { return *battle_.GetBattle().BattleEnemy; }
    bool IsOnTurn() const { return Self().IsSelfTurn && !battle_.GetBattle().IsBattleEnd(); }
    // One move after the other, each when the last one has been shown.
    static engine::Routine PlayTurn(ThinkingOpponent* self, bool useWait) {
        if (useWait) co_await engine::Seconds(0.5f);
        while (self->IsOnTurn()) {
            while (!self->battle_.VfxMgr->IsEnd()) co_await engine::NextFrame();
            // Asked again because the turn or the battle may have ended while the effects were
            // playing.
            if (!self->IsOnTurn()) co_return;
            self->StartThought();
            while (self->thought_->Now != Thought::Done) co_await engine::NextFrame();
            // Copies the answer and empties thought_ in one step, so a stop during the move finds
            // no thought to wait for.
            auto const answer = std::exchange(self->thought_, nullptr)->Answer;
            if (!self->IsOnTurn() || !self->Act(answer)) co_return;
            co_await engine::Seconds(0.2f);
        }
    }
    void StartThought() {
        thought_ = std::make_shared<Thought>(battle_.State(), silent_);
        // The thought is shared because the job may start after the opponent is gone. The mind is
        // only a reference, used after Take(Running) has succeeded, and StopEnemyAI waits for that
        // state to end.
        engine::RunInBackground([thought = thought_, &mind = mind_]() -> std::function<void()> {
            if (!thought->Take(Thought::Running)) return {};
            thought->Answer = mind.Think(thought->Seen);
            // Must follow the writing of Answer, since Done tells the other thread that it may
            // read it. From here on the job no longer uses the mind.
            thought->Now = Thought::Done;
            thought->Now.notify_all();
            return {};
        });
    }
    bool Act(const ai::AIOperation& move) {  // false: it has ended its turn
        auto& operate = *battle_.OperateMgr;
        auto& shown = *battle_.VfxMgr;
        char worth[32];
        std::snprintf(worth, sizeof worth, "%.2f", double(move.Value));
        battle_.Trace(std::string("the opponent plans (") + worth + "): " + move.Plan);
        bool const isLegal = ai::IsLegal(move, Self());
        if (!isLegal) engine::LogError("the opponent's answer is not legal: " + move.Plan);
        // An illegal answer ends the turn just as TURNEND does; otherwise PlayTurn could ask for
        // the same move again and again.
        if (!isLegal || move.Type == ai::AIOperationType::TURNEND) {
            shown.RegisterSequentialVfx(operate.TurnEndOperation(false));
            return false;
        }
        auto& card = *Self().Find(move.Card);
        CardList targets;
        for (auto const& name : move.Targets) targets.Add(*ai::FindCard(name, Self()));
        auto const run = [&] {
            switch (move.Type) {
                case ai::AIOperationType::ATTACK:
                    return operate.Attack(card, targets[0], false);
                case ai::AIOperationType::EVOLVE:
                    return operate.EvolutionCard(card, false, targets, move.ChoiceIds);
                case ai::AIOperationType::FUSION:
                    return operate.FusionCard(card, false, targets);
                default:
                    return operate.PlayCard(card, false, targets, move.ChoiceIds);
            }
        };
        // The operation itself runs here, and its effects are queued. PlayTurn waits for that
        // queue to end before the next thought copies the battle.
        shown.RegisterSequentialVfx(run());
        return true;
    }

    ShownBattle& battle_;
    ai::EnemyAI mind_;
    ai::AIMemory memory_;
    IBattleContext silent_;
    std::shared_ptr<Thought> thought_;  // none between thoughts
    engine::RunningRoutine turn_;
};
}  // namespace
// Returns null if the library has no setup info; SingleBattleMgr::SetupEnemyAI then falls back to
// the simple opponent.
std::unique_ptr<IEnemyAI> MakeThinkingOpponent(ShownBattle& battle, const ai::AIDataLibrary& library, int playerClass) {
    if (!library.setupInfoBuf) return nullptr;
    ai::SetAIConsole([](const std::string& text) { engine::LogWarning("the computer opponent: " + text); });
    return std::make_unique<ThinkingOpponent>(battle, library, *library.setupInfoBuf, playerClass);
}
}  // namespace battle
