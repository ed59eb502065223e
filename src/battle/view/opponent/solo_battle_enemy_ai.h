// The AI that plays a battle. It calculates moves for a copy of the battle on another thread. The moves wait in a queue
// until no effect is playing. Then it looks at the battle again.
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
    // Adds a move that is played when no effect is playing. If it isn't possible then, the turn ends.
    void RegistActionOperationQueue(Operation operation) { AIOperationQueue.push_back(std::move(operation)); }

protected:
    std::optional<Operation> Next() override;
    void Stop() override;
    std::unique_ptr<AIEmoteCtrl> emoteCtrl;
    float turnEndDelay_ = 0;  // from the last calculation

private:
    struct Thought;
    Vfx Introduce(const Operation&) override;
    void Refused(const Operation&) override;
    BattlePlayerBase& Self() const;
    void StartThought();
    bool IsThoughtDone();
    void TakeAnswer();

    ShownBattle& battle_;
    ai::EnemyAI mind_;  // used only by the calculation while one is running
    ai::AIMemory memory_;
    IBattleContext silent_;
    std::shared_ptr<Thought> thought_;  // none if no calculation is running
    std::deque<Operation> AIOperationQueue;
    OperationPlayer turns_;
    int receivedEmote_ = 0;  // received during a calculation and answered afterwards
};

// Replaces a human opponent if matchmaking finds none. It doesn't comment, plays at a human pace, and waits while the
// player's connection is lost.
class RankMatchEnemyAI final : public SoloBattleEnemyAI {
public:
    static constexpr float THINKING_INTERVAL_SEC = 3;
    using SoloBattleEnemyAI::SoloBattleEnemyAI;
    ~RankMatchEnemyAI() override { StopEnemyAI(); }
    void InitOnGame(BattlePlayerBase& self, BattlePlayerBase& opponent) override;
    void TurnEnd() override;  // a move that is already decided is still played
    void Disconnect() override { _isConnectNetwork = false; }
    void Reconnect() override { _isConnectNetwork = true; }

private:
    std::optional<Operation> Next() override;
    void Stop() override;
    bool _isConnectNetwork = true, isTimeUp_ = false;
    std::optional<Operation> next_;     // decided, but not played yet
    double playAt_ = 0;                 // when next_ is played
    double turnBegun_ = 0, asked_ = 0;  // when the turn and the wait for a move began; 0: not yet
};
}  // namespace battle
