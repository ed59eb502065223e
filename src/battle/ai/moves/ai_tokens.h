// Cards that aren't in any zone yet: models for tokens, choices and transformed cards. They are created when needed, in
// the battle that the AI sees. (ai_tokens.cpp)
#pragma once
#include "battle/ai/cards/ai_situation.h"

namespace battle::ai {
enum class TokenType : std::uint8_t { DefaultToken, ReanimateToken };

struct AITokenIdCollection {
    std::vector<int> AllyTokenIdList, OpponentTokenIdList;  // ally means the AI's side, also if the enemy owns the tag
    void Add(int id, bool isAllyToken) { (isAllyToken ? AllyTokenIdList : OpponentTokenIdList).push_back(id); }
    bool HasAllyToken() const { return !AllyTokenIdList.empty(); }
    bool HasOpponentToken() const { return !OpponentTokenIdList.empty(); }
    bool HasToken() const { return HasAllyToken() || HasOpponentToken(); }
    void Combine(const AITokenIdCollection&);
    void MultiplyByRepeatCount(int repeatCount);
    void SummonAllTokenToField(AIVirtualField&, AIVirtualCard& owner, AISituationInfo&, TokenType);
    void DrawAllTokenToField(AIVirtualField&, AIVirtualCard& owner, AISituationInfo&);
    static constexpr int MaxTokens = 100;  // of one effect, because counts come from data
};

class AITokenManager {
public:
    static constexpr int ZOMBIE_ID = 900511030, PUPPET_ID = 900811050;
    explicit AITokenManager(AIContext& ai) : ai_(ai) {}
    void Clear() { pools_ = {}; }  // when it sees a new copy of the battle
    // Creates one for each id and side. If the card doesn't exist, logs this and returns null.
    BattleCardBase* GetTokenFromId(int tokenId, bool isAlly);
    BattleCardBase* GetChoiceTokenFromId(int tokenId);  // an option; its index is its id
    BattleCardBase* GetZombieToken(bool isAlly) { return GetTokenFromId(ZOMBIE_ID, isAlly); }
    BattleCardBase* GetPuppetToken(bool isAlly) { return GetTokenFromId(PUPPET_ID, isAlly); }

private:
    struct Pool {
        std::unordered_map<int, BattleCardBase*> tokens;
        int tokenIndex = -1;  // real cards count up from 0
    };
    AIContext& ai_;
    std::array<Pool, 3> pools_;  // enemy, ally, options
};
}  // namespace battle::ai
