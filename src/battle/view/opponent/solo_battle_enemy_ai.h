// The thinking opponent at the table. It thinks over a copy of the battle, on another thread, while the frames go on;
// what it decides waits in a queue until nothing is being shown, and then it looks at the battle anew.
#pragma once
#include <deque>

#include "battle/ai/player/ai_memory.h"
#include "battle/model/battle_context.h"
#include "battle/view/operate/operation_source.h"
#include "battle/view/opponent/enemy_ai.h"

namespace battle {
class AIEmoteCtrl;

class SoloBattleEnemyAI : public IEnemyAI, protected IOperationSource {
public:
    SoloBattleEnemyAI(ShownBattle&, const ai::AIDataLibrary&, const ai::AISetUpData&, int playerClass);
    ~SoloBattleEnemyAI() override;
    void InitOnGame(BattlePlayerBase& self, BattlePlayerBase& opponent) override;
    CardList Mulligan() override;
    void ExecuteEnemyAI(bool useWait) override;
    bool IsAIExecution() const override { return turns_.IsPlaying(); }
    void StopEnemyAI() override { turns_.Stop(); }
    void TurnEnd() override;
    Vfx ReceiveEmote(int emotionType) override;

    bool IsThinking() const { return thought_ != nullptr; }
    // Carried out when nothing is being shown. One that has become impossible by then ends the turn.
    void RegistActionOperationQueue(Operation operation) { AIOperationQueue.push_back(std::move(operation)); }

protected:
    std::optional<Operation> Next() override;
    void Stop() override;
    std::unique_ptr<AIEmoteCtrl> emoteCtrl;
    float turnEndDelay_ = 0;  // of the last answer

private:
    struct Thought;
    Vfx Introduce(const Operation&) override;
    void Refused(const Operation&) override;
    BattlePlayerBase& Self() const;
    void StartThought();
    bool IsThoughtDone();
    void TakeAnswer();

    ShownBattle& battle_;
    ai::EnemyAI mind_;  // the thought's alone while there is one
    ai::AIMemory memory_;
    IBattleContext silent_;
    std::shared_ptr<Thought> thought_;  // none between thoughts
    std::deque<Operation> AIOperationQueue;
    OperationPlayer turns_;
    int receivedEmote_ = 0;  // while it thought: answered afterwards
};

// In the place of a player whom nobody has found: it says nothing, takes its time, and waits while the line is broken.
class RankMatchEnemyAI final : public SoloBattleEnemyAI {
public:
    static constexpr float THINKING_INTERVAL_SEC = 3;
    using SoloBattleEnemyAI::SoloBattleEnemyAI;
    ~RankMatchEnemyAI() override { StopEnemyAI(); }
    void InitOnGame(BattlePlayerBase& self, BattlePlayerBase& opponent) override;
    void TurnEnd() override;  // what it has decided is still played
    void Disconnect() override { _isConnectNetwork = false; }
    void Reconnect() override { _isConnectNetwork = true; }

private:
    std::optional<Operation> Next() override;
    void Stop() override;
    bool _isConnectNetwork = true, isTimeUp_ = false;
    std::optional<Operation> next_;  // decided, and not played yet
    double turnBegun_ = 0, asked_ = 0, playAt_ = 0;
};
}  // namespace battle
