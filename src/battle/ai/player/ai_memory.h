// What the AI remembers from one thought to the next. It follows the real battle through the events of its context,
// because tags, barriers and rules that moves have started aren't stored in the battle's cards.
#pragma once
#include "battle/ai/player/ai_player.h"
#include "battle/memory/event.h"
#include "battle/model/battle.h"

namespace battle::ai {
// A real move (`AIRealActionInformation`).
struct AIRealAction {
    AIOperationType OperationType = AIOperationType::UNKNOWN;
    AICardName OriginalActor;
    int ActorId = 0;  // the id of the card that acted, which may be another form
    std::vector<AICardName> SelectedTargets;
    std::vector<std::pair<AICardName, std::vector<AICardName>>> RandomTargets;  // skill owners and their targets
    struct Grant {                                                              // a skill that a card gave
        AICardName Owner, Target;
        std::string SkillHash;
    };
    std::vector<Grant> Grants;
};

class AIMemory {
public:
    AIMemory(EnemyAI&, const BattleState&);
    AIMemory(const AIMemory&) = delete;

private:
    AICardName NameOf(const BattleCardBase&) const;
    void Begin(AIOperationType, const BattleCardBase& original, const BattleCardBase& actor, const CardList& targets);
    void Settle();
    void FollowMoves(BattleEvents&);
    void FollowSkills(BattleEvents&);
    template <class Event, class Run>
    void Follow(Event& event, Run run) {
        tokens_.push_back(std::make_shared<typename Event::Token>(event.Follow(std::move(run))));
    }
    EnemyAI& ai_;
    const BattleState& battle_;
    bool const isPlayerSide_;
    AIRealAction latest_;
    std::vector<std::shared_ptr<void>> tokens_;
};
}  // namespace battle::ai
