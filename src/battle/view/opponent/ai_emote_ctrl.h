// When the computer opponent comments on the battle, and with what. It looks at the battle with a mind of its own: the
// thinking one is busy on another thread, and what is shown must not change what is played.
// Bodies: ai_emote_ctrl.cpp for the occasions, ai_emote_mng.cpp for what it notes and asks about the situation.
#pragma once
#include <optional>

#include "battle/ai/player/ai_player.h"
#include "battle/view/opponent/ai_emote_query.h"
#include "battle/view/opponent/enemy_ai.h"

namespace battle {
class BattleCardBase;

// What the thought knows of the move it has chosen. Worked out with it, on its thread.
struct AIForecast {
    bool IsFatal = false;   // it ends the battle
    float Advantage = 0;    // before the move
    float PlayedValue = 0;  // what playing the card should add
    float BanishGain = 0;   // what a spell that removes cards would change
    static AIForecast Of(ai::EnemyAI&, const Operation&, const BattleState& seen);
};

class AIEmoteMng {
public:
    AIEmoteMng(ShownBattle& battle, ai::EnemyAI& ai) : battle_(battle), AI(ai) {}
    ai::AIVirtualField& Look();  // the battle as it is now
    float Advantage();

    // ---- notes
    void EvalFieldOnTurnStart();
    void EvalFieldOnOpponentTurnStart() { _opponentAdvOnTurnStart = Advantage(); }
    void EvalFieldOnAttack();
    void EvalFieldOnBeforeSetCard();
    void EvalFieldOnBeforeAttack();
    void EvalAllyOnCardPlay(const AIForecast&);
    float EvalDisplacement_PlayedValue(float advantage);  // how much better it has come than the last play promised

    // ---- the situation
    bool IsCheckmated();  // the player can win in his next turn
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
    int TurnEndDamage();  // to the opponent's leader, when the player's turn ends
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
    // One remark at a time; none is the empty effect.
    Vfx GetEmote(AIEmoteCmdType, BattleCardBase* card = nullptr, int receivedEmoteType = 0);
    Vfx OnBeforeTurnEnd();
    void OnOperation(bool isPlay);  // it makes its next move
    bool IsSilent() const { return emoteQuery.IsSilent(); }
    void BeSilent() { emoteQuery.SetOnOffEmote(false, false); }
    const std::map<int, int>& PlayCounts() const { return AI.EmotePlayCounts; }
    AIForecast Expected;  // of the move that comes next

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
    int AnswerTo(int emoteType);  // 0: none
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
