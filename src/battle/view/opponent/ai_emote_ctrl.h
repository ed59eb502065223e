// Decides when the AI opponent comments on the battle, and how. It uses a separate AI instance, because the one that
// plays may be thinking on another thread, and emotes must not influence its moves. Occasions are implemented in
// ai_emote_ctrl.cpp, notes and questions about the situation in ai_emote_mng.cpp.
//
// Names here take the AI's view: "self" and "ally" are the AI, "opponent" is the player.
#pragma once
#include <optional>

#include "battle/ai/player/ai_player.h"
#include "battle/view/opponent/ai_emote_query.h"
#include "battle/view/opponent/enemy_ai.h"

namespace battle {
class BattleCardBase;

// What the AI knows about the move that it has chosen. Calculated on the AI's thread.
struct AIForecast {
    bool IsFatal = false;   // the move ends the battle
    float Advantage = 0;    // value of the position before the move
    float PlayedValue = 0;  // value that playing the card should add
    float BanishGain = 0;   // value that a banishing spell would add
    static AIForecast Of(ai::EnemyAI&, const Operation&, const BattleState& seen);
};

class AIEmoteMng {
public:
    AIEmoteMng(ShownBattle& battle, ai::EnemyAI& ai) : battle_(battle), AI(ai) {}
    ai::AIVirtualField& Look();  // the current battle
    float Advantage();

    // ---- remembers values of the battle
    void EvalFieldOnTurnStart();
    void EvalFieldOnOpponentTurnStart() { _opponentAdvOnTurnStart = Advantage(); }
    void EvalFieldOnAttack();
    void EvalFieldOnBeforeSetCard();
    void EvalFieldOnBeforeAttack();
    void EvalAllyOnCardPlay(const AIForecast&);
    float EvalDisplacement_PlayedValue(float advantage);  // how much better the position is than the last play promised

    // ---- questions about the situation
    bool IsCheckmated();  // the player can win in their next turn
    bool IsHuntDown() const;
    bool IsEnoughUnit() const;
    bool IsEnoughGrave() const;
    bool IsAwaking(int turnOffset) const;
    bool IsUnexpectedBattle();
    bool IsRemainTooPP() const;
    bool IsOpponentEarnGreatMerit();
    bool IsOpponentRemainTooPP() const;
    bool IsGiantPlayed();
    bool IsOpponentHealClassLifeLargeOnCardPlay() const;
    bool IsOpponentHealClassLifeLargeOnAttack() const;
    bool IsOpponentBanishSplendid(const BattleCardBase&);
    bool IsOpponentBanishBad(const BattleCardBase&);
    bool IsEliminatedAllyLegion(const BattleCardBase& destroyed) const;

    bool IsOpponentTurnEmoteOccured = false, IsAIGreeted = false, IsAIThanked = false;

private:
    int TurnEndDamage();  // damage to the AI's leader at the end of the player's turn
    BattlePlayerBase& Self() const;
    BattlePlayerBase& Opponent() const;
    ShownBattle& battle_;
    ai::EnemyAI& AI;
    float _opponentAdvOnTurnStart = 0, _allyAdvOnFirstAttack = 0, _advOnBeforeSetCard = 0, _playedCardValue = 0,
          _allyAdvOnCardPlay = 0, _valueBeforeSetCard = 0;
    int _allyLegionNumOnTurnStart = 0, _opponentLifeOnBeforeSetCard = 0, _opponentLifeOnBeforeAttack = 0;
    bool _isLastOpr_CardPlay = false, _isFirstAttacked = false;
};

class AIEmoteCtrl {
public:
    AIEmoteCtrl(ShownBattle&, const ai::AIDataLibrary&, const ai::AISetUpData&, int playerClass);
    void SetUpEmoteEvent(BattlePlayerBase& self, BattlePlayerBase& opponent);
    // Returns an effect, or nothing if the AI doesn't comment.
    Vfx GetEmote(AIEmoteCmdType, BattleCardBase* card = nullptr, int receivedEmoteType = 0);
    Vfx OnBeforeTurnEnd();
    void OnOperation(bool isPlay);  // before each move of the AI
    bool IsSilent() const { return emoteQuery.IsSilent(); }
    void BeSilent() { emoteQuery.SetOnOffEmote(false, false); }
    const std::map<int, int>& PlayCounts() const { return AI.EmotePlayCounts; }
    AIForecast Expected;  // set it before the next move

private:
    using Cmd = std::optional<AIEmoteCmd>;
    Cmd Search(int key, bool isAlly = true) { return key < 0 ? Cmd() : emoteQuery.SearchEmoteAtRandom(key, isAlly); }
    Cmd Decide(AIEmoteCmdType, BattleCardBase*);
    Cmd OnAllyTurnStart();
    Cmd OnOpponentTurnStart();
    Cmd OnAllyTurnEnd();
    Cmd OnOpponentTurnEnd();
    Cmd OnCardPlay(BattleCardBase&);
    Cmd OnOpponentPlayCardExecuted(BattleCardBase&);
    Cmd OnCardDestroy(BattleCardBase&);
    int AnswerTo(int emoteType);  // 0: no answer
    int CategoryOf(const BattleCardBase&, ai::AIPlayTagType);
    int TurnEndCategory(bool isAllyTurn);
    Vfx PlayEmotionDefault(const AIEmoteCmd&);
    void FollowCards(BattlePlayerBase& self, BattlePlayerBase& opponent);

    ShownBattle& battle_;
    ai::EnemyAI AI;
    AIEmoteQuery emoteQuery;
    AIEmoteMng emoteMng{battle_, AI};
    bool isAIEmoteRegistered = false, IsThisTurnEmotePlayed = false, _isEmoOnDestroyPlayed = false;
};
}  // namespace battle
