// Cards that lie in no zone yet: models for tokens, choices, transformed cards. They are made in the battle that the
// opponent sees, once a thought, so any thread may ask for one. (ai_tokens.cpp)
#pragma once
#include "battle/ai/cards/ai_situation.h"

namespace battle::ai {
enum class TokenType : std::uint8_t { DefaultToken, ReanimateToken };

struct AITokenIdCollection {
    std::vector<int> AllyTokenIdList, OpponentTokenIdList;  // by the opponent's own side, whoever the tag's owner is
    void Add(int id, bool isAllyToken) { (isAllyToken ? AllyTokenIdList : OpponentTokenIdList).push_back(id); }
    bool HasAllyToken() const { return !AllyTokenIdList.empty(); }
    bool HasOpponentToken() const { return !OpponentTokenIdList.empty(); }
    bool HasToken() const { return HasAllyToken() || HasOpponentToken(); }
    void Combine(const AITokenIdCollection&);
    void MultiplyByRepeatCount(int repeatCount);
    void SummonAllTokenToField(AIVirtualField&, AIVirtualCard& owner, AISituationInfo&, TokenType);
    void DrawAllTokenToField(AIVirtualField&, AIVirtualCard& owner, AISituationInfo&);
    static constexpr int MaxTokens = 100;  // of one effect: counts come from data
};
struct AIRegisterTokenPoolInfo {
    AITokenIdCollection TokenIdCollection;
    bool IsChoice = false;
};

class AITokenManager {
public:
    static constexpr int ZOMBIE_ID = 900511030, PUPPET_ID = 900811050;
    explicit AITokenManager(AIContext& ai) : ai_(ai) {}
    void Clear() { pools_ = {}; }  // the battle it sees has been read anew
    void RegistPermanentlyToken();
    void AddTokenFromId(int tokenId, bool isAlly, bool isChoice);
    // None, and logged: an unknown id. An id that no tag has named is made when it is asked for.
    BattleCardBase* GetTokenFromId(int tokenId, bool isAlly);
    BattleCardBase* GetChoiceTokenFromId(int tokenId);
    BattleCardBase* GetZombieToken(bool isAlly) { return GetTokenFromId(ZOMBIE_ID, isAlly); }
    BattleCardBase* GetPuppetToken(bool isAlly) { return GetTokenFromId(PUPPET_ID, isAlly); }
    void RegisterTransformPlayCard(AIVirtualCard& owner);
    void UpdateTokenPool(AIVirtualField&);
    void AddTokenFromCard(AIVirtualCard&, const std::vector<int>& preRegisteredTokenIdList = {});

private:
    struct Pool {
        std::unordered_map<int, BattleCardBase*> tokens;
        int tokenIndex = -1;
    };
    BattleCardBase* Make(Pool&, int tokenId, bool isAlly, bool isChoice);
    AIContext& ai_;
    std::array<Pool, 3> pools_;  // enemy, ally, choices
};
}  // namespace battle::ai
