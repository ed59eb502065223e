// Two classes that answer the AI's questions: `AIParamQuery` (ai_param_query.cpp) about cards, and `AIStyleQuery`
// (ai_style_query.cpp) about its style of play. The search reads them from another thread, so they don't change while
// the AI thinks.
#pragma once
#include "battle/ai/data/ai_data_library.h"

namespace battle::ai {
class AIStyleQuery;

class AIParamQuery {
public:
    explicit AIParamQuery(AIContext& ai) : enemyAI(&ai) {}
    void SetDeck(int _classID, AI_LOGIC_LV _logicLv, AIDeck deck, AIDeck commonDic, AIDeck allyCommonDic);

    const AICardData* SearchAICardData(const AIVirtualCard&) const;
    // The tags that the tables name for a card. If another card took its last words, those tags are left out.
    int GetTagCount(const AIVirtualCard&, const AICardData* = nullptr) const;
    const AIPlayTag* GetTag(const AIVirtualCard&, int index, const AICardData* = nullptr) const;
    bool IsEnabledTag(AIVirtualCard&, AIPlayTagType, const PlayPtn&, AISituationInfo*) const;
    int GetWhenPlayAddDeckCount(AIVirtualField&, AIVirtualCard& tagOwner, const PlayPtn&) const;

    // Creates a card with its tags. It isn't in any zone yet.
    AIVirtualCard& processToken(BattleCardBase&, AIVirtualField&) const;
    AIVirtualCard& processMetamorphose(BattleCardBase& card, AIVirtualField& field) const {
        return processToken(card, field);
    }

    float EvaluateBattlePlayerPair(AIVirtualField&, bool useStyle) const;
    float CalcHandCardOverflowPenalty(AIVirtualField&, const PlayPtn&, float penalty, int& dstHandCount) const;

    // ---- facts about real cards
    bool IsRobbedLastword(const BattleCardBase&) const;
    bool IsDestroyBeforeAttack(const BattleCardBase&) const;
    bool IsBanishSkill(const SkillBase*) const;
    CardList GetBrokenAll(const BattleCardBase&) const;
    int CalcAllyUnitTotalDamage() const;
    int GetEnemyGuardiansCount() const;
    CardList GetSelectableCards(SkillBase&, bool isSkipForceSelect) const;
    CardList GetSkillTargetsForEstimator(BattleCardBase&, const std::vector<SkillBase*>& selectSkills) const;
    CardList RemoveDuplicatedCards(const CardList& targets, const CardList& filter) const;

    AIContext* enemyAI;
    const AIStyleQuery* styleQuery = nullptr;
    int classID = 0;
    AI_LOGIC_LV logicLv = AI_LOGIC_LV::STRONG;
    AIDeckAcccessor deck;
};

class AIStyleQuery {
public:
    explicit AIStyleQuery(AIContext& ai) : _enemyAI(&ai) {}
    void SetDeckStyle(std::shared_ptr<const AIStyleData> style) { _deckStyle = std::move(style); }
    void UpdateStyle(const AIDataLibrary&, int enemyClassID);
    void ExecuteAttachStyle(std::shared_ptr<const AIPolicyData>);
    bool HasPolicy(AIPolicyType type) const { return !_policies[std::size_t(type)].empty(); }

    float GetEpValue(AISituationInfo&, const PlayPtn&) const;
    float GetUnitRate(AIVirtualField&, AIVirtualCard&, const PlayPtn&) const;
    float GetUnitBonus(AIVirtualField&, AIVirtualCard&, const PlayPtn&) const;
    float GetPlayptnBonus(AIVirtualField&, const PlayPtn&) const;
    bool IsPlayBreak(AIVirtualCard&, const PlayPtn&, AISituationInfo*) const;
    float GetBarrierBonus(AIVirtualCard&) const;
    float GetAllyPlayBonus(AIVirtualCard& playCard, const PlayPtn&, AISituationInfo*, float& currentUseMinValue) const;
    float GetAllyPlayBonusRate(AIVirtualCard& playCard, const PlayPtn&, AISituationInfo*) const;
    bool IsDisableLethalCheck(AIVirtualField&, const PlayPtn&) const;
    float GetDelayTurnEndTime(AIVirtualCard& owner, const PlayPtn&) const;
    int GetEmoteOnTurnEnd(bool isAllyTurn) const;  // emotes: -1 means none
    int GetEmoteOnTurnStart(bool isAllyTurn) const;
    int GetEmoteOnLeaderDamaged(AIVirtualField&) const;
    int GetPlayerEmoteOnTurnEnd(bool isPlayerTurn) const;
    int GetPlayerEmoteOnTurnStart() const;
    int GetPlayerEmoteOnLeaderDamaged(AIVirtualField&) const;
    // `moves` is the sequence that begins with this play.
    float GetFirstMoveBonus(AIVirtualCard& playCard, std::span<const AIVirtualActionInfo> moves) const;
    void ExecuteGameStartAttachTag(AIVirtualField&) const;

    std::unordered_map<int, int> ReferenceIdTable;
    std::vector<std::pair<std::string_view, std::vector<int>>> ReferenceTribeTable;  // in the order of the tables

private:
    void Index();
    const AIPolicies& Rules(AIPolicyType type) const { return _policies[std::size_t(type)]; }
    AIContext* _enemyAI;
    std::shared_ptr<const AIStyleData> _deckStyle;
    AIPolicies _curPolicies, _attachedPolicies;
    std::array<AIPolicies, std::size_t(AIPolicyType::Count)> _policies;  // `AIPolicyCollectionContainer`
};
}  // namespace battle::ai
