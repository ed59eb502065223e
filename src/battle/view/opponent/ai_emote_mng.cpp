/*
 * Supplies the facts behind the remarks: a forecast of the AI's move, notes of earlier values, and
 * questions that compare these notes with the battle now. AIForecast::Of tries the move on a
 * separate battle state, so the real one isn't touched. The EvalField methods must run before the
 * change that they measure, since a question takes the difference between the note and the current
 * value. Advantages are seen from the AI's side: a falling value means that the player gained.
 */
#include <algorithm>

#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/player/ai_mind.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/opponent/ai_emote_ctrl.h"
#include "masterdata/cards/card_base_prm.h"

namespace battle {
static constexpr int ManyCards = 2, ManyGraves = 5, AwakeningPp = 7, LargeHealing = 3;

static int LegionCount(const BattlePlayerBase& side) {
    int count = 0;
    for (auto& card : side.InPlayCards()) count += card.IsTribe(int(quivel::TribeType::LEGION));
    return count;
}
// Adds up the attack of units without asking whether they can attack now.
static int AttackSum(const BattlePlayerBase& side) {
    int sum = 0;
    for (auto& card : side.InPlayCards())
        if (card.IsUnit()) sum += card.Atk();
    return sum;
}

// ---- values of the chosen move
static bool RemovesCards(const ai::EnemyAI& ai, const BattleCardBase& card) {
    for (auto& skill : card.Skills())
        if (ai.ParamQuery.IsBanishSkill(&skill)) return true;
    return false;
}
// The try covers the whole function. After an exception, the forecast has its default values: not
// fatal, and no gain.
AIForecast AIForecast::Of(ai::EnemyAI& ai, const Operation& move, const BattleState& seen) try {
    AIForecast forecast;
    forecast.Advantage = ai.FieldAdvantage;
    // Declared before trial, so it exists for as long as the trial battle uses it.
    IBattleContext silent;
    BattleState trial(seen, silent);
    auto& self = *trial->BattleEnemy;
    auto* const card = self.Find(move.Card.Index);
    // Settled before the move runs, because playing the card changes the trial battle it belongs
    // to.
    bool const isSpell = card && move.Type == OperationType::PLAY && card->IsSpell() && RemovesCards(ai, *card);
    if (card && move.Type == OperationType::PLAY && ai.BestPlayPtnRecord)
        if (auto* const known = ai.CurrentVirtualField->SearchVirtualCard(*card))
            forecast.PlayedValue = ai::EvaluatePlayValue(known, ai.BestPlayPtnRecord->PlayPtn, nullptr);
    // If the move can't be run, the values known so far are still returned, with IsFatal false and
    // no banish gain.
    if (!RunOperation(*trial, move)) return forecast;
    // If both leaders fall, the move doesn't count as fatal.
    forecast.IsFatal = trial->BattlePlayer->Class().IsDead() && !self.Class().IsDead();
    if (isSpell && !forecast.IsFatal) {
        auto& before = *ai.CurrentVirtualField;
        // The value before the spell is taken first, then the trial battle is valued in the same
        // way. A rise from 12 to 20 gives 8, just enough for a remark on a spell of cost 2.
        float const value = ai.ParamQuery.EvaluateBattlePlayerPair(before, true);
        ai::AISeesOther const look(ai, trial);
        ai::AIFieldState const after(ai, ai::EmptyPlayPtn, &before);
        forecast.BanishGain = ai.ParamQuery.EvaluateBattlePlayerPair(*after, true) - value;
    }
    return forecast;
} catch (const std::exception& fault) {  // only the comment is lost; the move is still played
    ai::LogError(std::string("no forecast: ") + fault.what());
    return {};
}

// ---- remembered values
BattlePlayerBase& AIEmoteMng::Self() const { return *battle_.GetBattle().BattleEnemy; }
BattlePlayerBase& AIEmoteMng::Opponent() const { return *battle_.GetBattle().BattlePlayer; }
ai::AIVirtualField& AIEmoteMng::Look() { return AI.LookAt(battle_.State()); }
float AIEmoteMng::Advantage() { return ai::CalcFieldAdvantage(Look()); }

void AIEmoteMng::EvalFieldOnTurnStart() {
    _isFirstAttacked = _isLastOpr_CardPlay = false;
    _allyLegionNumOnTurnStart = LegionCount(Self());
}
void AIEmoteMng::EvalFieldOnAttack() {
    // Keeps the value from before the first attack of the turn; later attacks don't overwrite it.
    if (!std::exchange(_isFirstAttacked, true)) _allyAdvOnFirstAttack = Advantage();
}
void AIEmoteMng::EvalFieldOnBeforeSetCard() {
    auto& field = Look();
    _advOnBeforeSetCard = ai::CalcFieldAdvantage(field);
    _valueBeforeSetCard = field.GetInplayTotalValue();
    _opponentLifeOnBeforeSetCard = Opponent().Class().Life();
}
void AIEmoteMng::EvalFieldOnBeforeAttack() { _opponentLifeOnBeforeAttack = Opponent().Class().Life(); }
void AIEmoteMng::EvalAllyOnCardPlay(const AIForecast& expected) {
    _isLastOpr_CardPlay = true;
    _allyAdvOnCardPlay = expected.Advantage;
    _playedCardValue = expected.PlayedValue;
}
float AIEmoteMng::EvalDisplacement_PlayedValue(float advantage) {
    // The note is used up by reading it, so each play is judged once. Without a play since the
    // last reading, the result is 0.
    return std::exchange(_isLastOpr_CardPlay, false) ? advantage - _allyAdvOnCardPlay - _playedCardValue : 0;
}

// ---- questions about the situation
int AIEmoteMng::TurnEndDamage() {
    auto& field = Look();
    auto& leader = *field.AllyClass;
    // The tags reduce the second number, which starts as the leader's life. If 9 of 12 remain, the
    // damage is 3.
    std::pair<int, int> attackAndLife{0, leader.Life()};
    for (auto& holder : field.CardListSet.GetTagHolders(ai::AITagHolder::EnemyTurnEnd))
        if (!holder.IsDead && !holder.IsSkillLost)
            ai::CalculateEnemyTurnEndTagThreaten(holder, {&leader}, {&attackAndLife, 1});
    return leader.Life() - attackAndLife.second;
}
bool AIEmoteMng::IsCheckmated() {
    auto const& player = Opponent();
    // One evolution is assumed, on the unit that gains the most attack from it.
    int evolved = 0;
    if (player.IsEvolve())
        for (auto& card : player.InPlayCards())
            if (card.IsUnit() && !card.IsEvolution) evolved = std::max(evolved, card.EvoAtk - card.BaseOffense);
    // With 15 life against attacks of 4 and 6 and an evolution worth 2, 3 life is left, so 3
    // damage at the turn end is enough. That damage is calculated only if the attacks alone don't
    // win.
    int const left = Self().Class().Life() - AttackSum(player) - evolved;
    return left <= 0 || TurnEndDamage() >= left;
}
bool AIEmoteMng::IsHuntDown() const {
    // A single guard rules it out, however high the attack is.
    for (auto& card : Opponent().InPlayCards())
        if (card.SkillApplyInformation.Has(Ability::Guard)) return false;
    // An available evolution point counts as 2 attack: 5 on the board is enough against 7 life.
    return AttackSum(Self()) + (Self().CurrentEpCount > 0 ? 2 : 0) >= Opponent().Class().Life();
}
bool AIEmoteMng::IsEnoughUnit() const { return Self().InPlayCards().Count() > ManyCards; }
bool AIEmoteMng::IsEnoughGrave() const { return Self().CemeteryList.Count() > ManyGraves; }
// Must match exactly. With an offset of 1 it is true at 6 Pp, not above.
bool AIEmoteMng::IsAwaking(int turnOffset) const { return turnOffset + Self().Pp == AwakeningPp; }
bool AIEmoteMng::IsUnexpectedBattle() { return _isFirstAttacked && Advantage() < _allyAdvOnFirstAttack; }
bool AIEmoteMng::IsRemainTooPP() const { return Self().InPlayCards().Count() <= 4 && Self().Pp > 1; }
// With a PpTotal of 5, the AI's advantage must have dropped by more than 10 since the player's
// turn began.
bool AIEmoteMng::IsOpponentEarnGreatMerit() {
    return _opponentAdvOnTurnStart - Advantage() > float(2 * Opponent().PpTotal);
}
bool AIEmoteMng::IsOpponentRemainTooPP() const {
    // The division drops the remainder: of 7 points, 4 must be left, since 7 / 2 is 3.
    return Opponent().InPlayCards().Count() <= 4 && Opponent().Pp > Opponent().PpTotal / 2;
}
// The total is also seen from the AI's side, so a fall from 20 to 10 is enough.
bool AIEmoteMng::IsGiantPlayed() { return _valueBeforeSetCard - Look().GetInplayTotalValue() >= 10; }
bool AIEmoteMng::IsOpponentHealClassLifeLargeOnCardPlay() const {
    // Healing of 4 is the least that counts.
    return Opponent().Class().Life() - _opponentLifeOnBeforeSetCard > LargeHealing;
}
bool AIEmoteMng::IsOpponentHealClassLifeLargeOnAttack() const {
    return Opponent().Class().Life() - _opponentLifeOnBeforeAttack > LargeHealing;
}
bool AIEmoteMng::IsOpponentBanishSplendid(const BattleCardBase& card) {
    return card.IsPlayer() && float(2 * card.Cost() + 4) <= _advOnBeforeSetCard - Advantage();
}
bool AIEmoteMng::IsOpponentBanishBad(const BattleCardBase& card) {
    return card.IsPlayer() && _advOnBeforeSetCard - Advantage() < float(card.Cost());
}
bool AIEmoteMng::IsEliminatedAllyLegion(const BattleCardBase& destroyed) const {
    // There must have been at least two at the start of the AI's turn, so losing a lone one isn't
    // an elimination.
    if (_allyLegionNumOnTurnStart < 2 || !destroyed.IsTribe(int(quivel::TribeType::LEGION))) return false;
    int left = 0;
    // The destroyed card and others that are already dead may still be listed in play, so they are
    // left out of the count.
    for (auto& card : Self().InPlayCards())
        left += &card != &destroyed && !card.IsDead() && card.IsTribe(int(quivel::TribeType::LEGION));
    return left == 0;
}
}  // namespace battle
