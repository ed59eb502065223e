#include "battle/ai/moves/ai_tokens.h"

#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"
#include "battle/model/card/card_creator.h"

namespace battle::ai {
// ---- ids
void AITokenIdCollection::Combine(const AITokenIdCollection& other) {
    AllyTokenIdList.insert(AllyTokenIdList.end(), other.AllyTokenIdList.begin(), other.AllyTokenIdList.end());
    OpponentTokenIdList.insert(OpponentTokenIdList.end(), other.OpponentTokenIdList.begin(),
                               other.OpponentTokenIdList.end());
}
void AITokenIdCollection::MultiplyByRepeatCount(int repeatCount) {
    for (auto* ids : {&AllyTokenIdList, &OpponentTokenIdList}) {
        std::vector<int> const once = *ids;
        ids->clear();
        if (once.empty()) continue;
        for (int i = 0; i < repeatCount && int(ids->size()) < MaxTokens; ++i)
            ids->insert(ids->end(), once.begin(), once.end());
    }
}
void AITokenIdCollection::SummonAllTokenToField(AIVirtualField& field, AIVirtualCard& owner, AISituationInfo& situation,
                                                TokenType type) {
    if (HasAllyToken()) SummonTokenOnVirtualField(AllyTokenIdList, owner, field, situation, true, type, true);
    if (HasOpponentToken()) SummonTokenOnVirtualField(OpponentTokenIdList, owner, field, situation, false, type, true);
}
void AITokenIdCollection::DrawAllTokenToField(AIVirtualField& field, AIVirtualCard& owner, AISituationInfo& situation) {
    for (int const id : AllyTokenIdList) ExecuteTokenDraw(owner, situation, field, id, true);
    for (int const id : OpponentTokenIdList) ExecuteTokenDraw(owner, situation, field, id, false);
}

// ---- model cards
static BattleCardBase* Find(auto& pool, BattlePlayerBase& side, int tokenId, bool isChoice) {
    if (auto const found = pool.tokens.find(tokenId); found != pool.tokens.end()) return found->second;
    auto* const card = CreateCard(side, tokenId, isChoice ? tokenId : pool.tokenIndex--);
    if (!card) LogError("getTokenFromPool: ID does not exist in the pool! ID: " + std::to_string(tokenId));
    return pool.tokens[tokenId] = card;
}
BattleCardBase* AITokenManager::GetTokenFromId(int tokenId, bool isAlly) {
    return Find(pools_[isAlly], isAlly ? *ai_.ALLY : *ai_.OPPONENT, tokenId, false);
}
BattleCardBase* AITokenManager::GetChoiceTokenFromId(int tokenId) { return Find(pools_[2], *ai_.ALLY, tokenId, true); }
}  // namespace battle::ai
