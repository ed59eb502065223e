// `AIPlayptnRecorder`: which hand cards the AI could play in which order, and what each play would cost.
// (ai_play_ptn_recorder.cpp)
#pragma once
#include <deque>
#include <unordered_map>

#include "battle/ai/moves/ai_moves.h"
#include "battle/ai/moves/ai_tokens.h"

namespace battle::ai {
struct PlayedCardInfo {
    int HandIndex = 0;
    AIVirtualCard* Card = nullptr;
    int DrawCount = 0, UsedCost = -1, RestPp = -1;
    PlaySimulationType PlayType = PlaySimulationType::Undefined;
    bool IsPassedPlayCondition = false, IsProcessed = false;
    AISimulationPreprocessRecorder PreprocessRecorder;
    AIVirtualCard* TransformCard = nullptr;
    std::optional<AIDiscardInfo> DiscardInfo;
    std::shared_ptr<AISelectedTargetInfoSet> PreDecidedSelectTargets;
    bool IsPlayable() const { return UsedCost >= 0 && RestPp >= 0 && IsPassedPlayCondition; }
    AISelectedTargetInfoSet& PreDecided();  // created when needed
    // `selectType` tells which of the play's choices is the discard.
    void SetDiscardInfo(const AIDiscardInfo&, AIScriptTokenArgType selectType);
};
struct AISinglePlayptnRecord {
    AIVirtualCard& FindRealActor(AIVirtualCard&);
    bool IsMatchedPattern(const PlayPtn& other) const;
    PlayedCardInfo* FindPlayedCardInfo(const AIVirtualCard&);
    int DiscardCount() const { return AllDiscardedCardList.Count(); }
    bool IsAllTargetsUsableHandCard(const AICardList& targets) const;
    void CheckRegisteredDiscardInfo(const AIDiscardInfo&);  // discarded cards can't be played any more
    void RegisterPreprocess(PlayedCardInfo&, AISituationInfo& play, AIVirtualField&);
    battle::ai::PlayPtn PlayPtn;
    std::uint64_t PlayPtnHash = 0;
    std::vector<PlayedCardInfo> PlayedCardList;
    int LastRestPp = 0, TotalDrawCount = 0;
    bool IsValid = true;
    float FirstPlayCardPriority = 0;
    AICardList UsableHandCardList, RestHandCardList, AllDiscardedCardList;
};

// The tokens that one planned card brings.
struct TokenPlayPattern {
    int IndexOfHandCardList;
    float tokenValue;
    std::vector<std::pair<TokenType, int>> TokenInfoPairList;  // type and card id
};
struct PlayPtnWithToken {
    battle::ai::PlayPtn PlayPtn;
    AISinglePlayptnRecord* Record = nullptr;
    std::vector<TokenPlayPattern> TokenPtn;
    float Value = 0;
};

class AIPlayptnRecorder {
public:
    void CreateValidPlayPtnList(AIVirtualField&);
    AISinglePlayptnRecord* FindMatchedPlayPtnRecord(const PlayPtn&, AIVirtualField&);
    int GetRestPp(const PlayPtn&, AIVirtualField&);
    int GetFixedCostWithCheckingPlayType(AIVirtualCard&, AIVirtualField&, const PlayPtn&, PlaySimulationType&);
    int GetCardPlayPtnIndex(const AIVirtualCard&, AIVirtualField&, const PlayPtn&);
    bool IsCardPlayingSimulationType(AIVirtualCard&, AIVirtualField&, const PlayPtn&, AISituationInfo*,
                                     PlaySimulationType);
    int GetCardPlaySimulationTypeCost(AIVirtualCard&, AIVirtualField&, const PlayPtn&, AISituationInfo*,
                                      PlaySimulationType);
    AISinglePlayptnRecord* GetEmptyPlayPtnRecord();
    AISinglePlayptnRecord* CreateRecordForNextPlayTargetSelectSimulation(AISituationInfo&, AISinglePlayptnRecord&,
                                                                         AIVirtualField&);
    const std::vector<AISinglePlayptnRecord*>& ValidPlayPtnList() const { return valid_; }

private:
    // A record is only valid for one state of one field, because fields are reused.
    struct Key {
        std::uint32_t FieldLife;
        std::uint64_t FieldHash;
        PlayPtn Pattern;
        bool operator==(const Key&) const = default;
    };
    struct KeyHash {
        std::size_t operator()(const Key&) const;
    };
    static constexpr std::size_t MaxLaterRecords = 2000;
    AISinglePlayptnRecord& Register(const Key&, AIVirtualField&);
    void Process(AISinglePlayptnRecord&, const Key&, AIVirtualField&);
    const PlayedCardInfo* FindInPlan(AIVirtualCard&, AIVirtualField&, const PlayPtn&);
    std::unordered_map<Key, std::unique_ptr<AISinglePlayptnRecord>, KeyHash> records_;
    std::deque<Key> later_;  // for fields in searches; the oldest ones are deleted
    std::vector<AISinglePlayptnRecord*> valid_;
    bool _isRegisteringPlayPtn = false;
};

// A reason not to play the hand for now. (`PlaySkipInformation` and its subclasses: TagType tells which.)
struct PlaySkipInformation {
    AIPlayTagType TagType = AIPlayTagType::PlaySkip;
    AICardList EvolutionPermittedCards;
    AIScriptTokenArgType Action = AIScriptTokenArgType::NONE;  // for PlaySkipWithAction
    bool IsEvolutionPermittedTag() const {
        return TagType == AIPlayTagType::PlaySkipWithEvo || TagType == AIPlayTagType::PlaySkipIfEvo;
    }
    bool IsEvoCardLegal(const AIVirtualCard* evoCard) const;
};

// ---- valuing the whole hand (ai_hand_patterns.cpp)
struct AIBestHandPatterns {
    // [n]: the best plan if n of the AI's followers die first, to make room. Without Record: none.
    std::vector<PlayPtnWithToken> PlayPtnsWithToken;
    AISinglePlayptnRecord* PlayOutPlan = nullptr;  // a plan that wins at once
};
AIBestHandPatterns CalcMostValuableHandPtn(AIContext&);
float EvaluateHandValue(AIVirtualCard&, const PlayPtn& handList, AISituationInfo& play, AISinglePlayptnRecord*);

// ---- the value of a hand pattern after a simulation (ai_pattern_after_simulation.cpp)
std::vector<std::uint64_t> CalculatePlayptnWithTokenHashs(AIVirtualField&, std::span<const PlayPtnWithToken>);
struct AIPatternAfterSimulation {
    float Value;
    const PlayPtnWithToken* Best;  // null: no pattern is legal any more
    int BestFirstDeadActionIndex;
};
AIPatternAfterSimulation EvaluateLegalPlayPtnAfterSimulation(AIVirtualField&, std::span<const AIVirtualActionInfo>,
                                                             std::span<const PlayPtnWithToken>, int openCount,
                                                             std::span<const std::uint64_t> defaultPlayptnHashs);
}  // namespace battle::ai
