#include "battle/log/log_texts.h"

#include "battle/rule_types.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
std::string BattleLogUtility::GetCardName(const BattleCardBase& card) const {
    if (card.IsClass()) return Fill(card.IsPlayer() ? "BattleLog_0003" : "BattleLog_0004");
    if (card.IsChoiceEvolutionCardBeforeUpdateBuildInfo() && card.IsDead())
        return std::string(card.UpdateBuildInfoBeforeCardName());
    return std::string(card.BaseParameter->CardName());
}
std::string BattleLogUtility::BuildTextTurn(bool isSelfTurn, int turn, bool isWatching) const {
    if (isWatching) return Fill(isSelfTurn ? "BattleLog_0221" : "BattleLog_0222", {turn});
    return Fill(isSelfTurn ? "BattleLog_0001" : "BattleLog_0002", {turn});
}
std::string BattleLogUtility::BuildTextMulliganChanged(int changedNum) const {
    return changedNum == 0 ? Fill("BattleLog_0079") : Fill("BattleLog_0080", {changedNum});
}
std::string BattleLogUtility::BuildTextPlay(const BattleCardBase& card) const {
    return Fill(card.IsSpell() ? "BattleLog_0024" : "BattleLog_0025", {GetCardName(card)});
}
// The text of a played spell with the card's name at its first place; a second place stays open.
std::string BattleLogUtility::BuildTextTimingCallSkill(const BattleCardBase& card) const {
    std::string const text = Fill("BattleLog_0024");
    auto const open = text.find('{'), close = text.find('}', open);
    if (open == text.npos || close == text.npos) return text;
    auto const end = text.find('}', close + 1);
    return text.substr(0, open) + GetCardName(card) + text.substr(close + 1, end == text.npos ? end : end - close - 1);
}
std::string BattleLogUtility::BuildTextRandomArray(const std::vector<int>& values) const {
    if (values.size() == 2) return Fill("BattleLog_0265", {values[0], values[1]});
    if (values.size() == 3) return Fill("BattleLog_0239", {values[0], values[1], values[2]});
    return {};
}
std::string BattleLogUtility::BuildTextBuffAdd(int attack, int life, bool isMinusZeroAttack, bool isMinusZeroLife) {
    auto const figure = [](int value, bool isMinusZero) { return value ? Signed(value) : isMinusZero ? "-0" : "+0"; };
    return figure(attack, isMinusZeroAttack) + "/" + figure(life, isMinusZeroLife);
}
std::string BattleLogUtility::BuildTextBuffMultiply(int attack, int life) {
    return "x" + std::to_string(attack) + "/x" + std::to_string(life);
}
}  // namespace battle
