/*
 * Builds the short texts of log lines and the longer sentences from cards and numbers. Most
 * functions choose a text id by the state of a card or value and let Fill insert the rest; the
 * static ones need no translated text and put their strings together themselves. Names come from
 * GetCardName, which keeps the wording for leaders and changed cards the same in all of them.
 * Nothing here changes the object or a card, so the calls can come in any order.
 */
#include "battle/log/log_texts.h"

#include "battle/rule_types.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
std::string BattleLogUtility::GetCardName(const BattleCardBase& card) const {
    // Must be tested before the next line, which would otherwise name the leaders from a player's
    // point of view for spectators too.
    if (card.IsClass() && isWatching_) return Fill(card.IsPlayer() ? "BattleLog_HostLeader" : "BattleLog_GuestLeader");
    if (card.IsClass()) return Fill(card.IsPlayer() ? "BattleLog_0003" : "BattleLog_0004");
    // A dead card goes by the name from before its choice evolution, by the same test with which
    // PictureOf picks its picture, so name and picture agree.
    if (card.IsChoiceEvolutionCardBeforeUpdateBuildInfo() && card.IsDead())
        return std::string(card.UpdateBuildInfoBeforeCardName());
    return std::string(card.BaseParameter->CardName());
}
std::string BattleLogUtility::BuildTextTurn(bool isSelfTurn, int turn) const {
    if (isWatching_) return Fill(isSelfTurn ? "BattleLog_0221" : "BattleLog_0222", {turn});
    return Fill(isSelfTurn ? "BattleLog_0001" : "BattleLog_0002", {turn});
}
std::string BattleLogUtility::BuildTextMulliganChanged(int changedNum) const {
    // A hand that was kept has a text of its own, without a number.
    return changedNum == 0 ? Fill("BattleLog_0079") : Fill("BattleLog_0080", {changedNum});
}
std::string BattleLogUtility::BuildTextPlay(const BattleCardBase& card) const {
    return Fill(card.IsSpell() ? "BattleLog_0024" : "BattleLog_0025", {GetCardName(card)});
}
// Inserts the card's name into the text for played spells and removes a second placeholder.
std::string BattleLogUtility::BuildTextTimingCallSkill(const BattleCardBase& card) const {
    // Fetched without values, since the name is inserted by hand below.
    std::string const text = Fill("BattleLog_0024");
    auto const open = text.find('{'), close = text.find('}', open);
    // A text without a placeholder is returned unchanged, so it lacks the name.
    if (open == text.npos || close == text.npos) return text;
    auto const end = text.find('}', close + 1);
    return text.substr(0, open) + GetCardName(card) + text.substr(close + 1, end == text.npos ? end : end - close - 1);
}
// There are only texts for two and three values. Any other number gives an empty string, not an
// error.
std::string BattleLogUtility::BuildTextRandomArray(const std::vector<int>& values) const {
    if (values.size() == 2) return Fill("BattleLog_0265", {values[0], values[1]});
    if (values.size() == 3) return Fill("BattleLog_0239", {values[0], values[1], values[2]});
    return {};
}
std::pair<std::string, std::string> BattleLogUtility::GetBuffValueStringFormatted(int attack, int life,
                                                                                  bool isMinusZeroAttack,
                                                                                  bool isMinusZeroLife) {
    // The flags only count for a value of 0: an attack of 0 with its flag and a life of -2 give
    // "-0" and "-2". This keeps a reduction by 0 apart from a gain of 0.
    auto const figure = [](int value, bool isMinusZero) { return value ? Signed(value) : isMinusZero ? "-0" : "+0"; };
    return {figure(attack, isMinusZeroAttack), figure(life, isMinusZeroLife)};
}
// Attack comes first: 2 and 0, with the flag set for life, give "+2/-0".
std::string BattleLogUtility::BuildTextBuffAdd(int attack, int life, bool isMinusZeroAttack, bool isMinusZeroLife) {
    auto const [attackText, lifeText] = GetBuffValueStringFormatted(attack, life, isMinusZeroAttack, isMinusZeroLife);
    return attackText + "/" + lifeText;
}
std::string BattleLogUtility::BuildTextBuffMultiply(int attack, int life) {
    return "x" + std::to_string(attack) + "/x" + std::to_string(life);
}

// ---- sentences
bool BattleLogUtility::IsAddLogDeath(const BattleCardBase& card) { return card.IsDead() && !card.IsClass(); }
// The last value is itself a text, chosen by whether the card is a unit.
std::string BattleLogUtility::BuildTextSummon(const BattleCardBase& card, int summonCount) const {
    return Fill("BattleLog_0250",
                {GetCardName(card), summonCount, Fill(card.IsUnit() ? "BattleLog_0211" : "BattleLog_0212")});
}
// Needs two states of the card, as the damage is the difference in life: from 5 to 2 gives 3.
std::string BattleLogUtility::BuildTextDamage(const BattleCardBase& before, const BattleCardBase& after) const {
    return Fill("BattleLog_0047", {GetCardName(before), before.Life() - after.Life()});
}
std::string BattleLogUtility::BuildTextBuffAdd(int addAttack, int addLife, int gainAttack, int gainLife) const {
    // Despite its name, gain is an amount that is taken away, and it goes first if it is given: an
    // add of 2 gives 2 without a gain, but -3 with a gain of 3.
    auto const change = [](int add, int gain) { return gain == -1 && add != -1 ? add : -gain; };
    auto const [attack, life] =
        GetBuffValueStringFormatted(change(addAttack, gainAttack), change(addLife, gainLife), false, false);
    return Fill("BattleLog_0040", {attack, life});
}
std::string BattleLogUtility::BuildTextChangePlayCount(int count) const {
    // Signed would give a plain "0", so the plus for 0 is added here.
    return Fill("BattleLog_0096", {count ? Signed(count) : "+0"});
}
std::string BattleLogUtility::BuildTextCantAttack(CantAttackType type) const {
    switch (type) {
        case CantAttackType::All:
            return Fill("BattleLog_0021");
        case CantAttackType::Class:
            return Fill("BattleLog_0022");
        case CantAttackType::NotHasGuard:
            return Fill("BattleLog_0023");
        case CantAttackType::Unit:
            // This text has a placeholder for the kind of target, which is looked up as a second
            // text.
            return Fill("BattleLog_0124", {Fill("BattleLog_0219")});
        default:
            // A type without a case gives an empty string, so a new one needs its own text above.
            return {};
    }
}
// Turns "[b]Ward[/b]" into "Ward". Apart from the four style codes, a pair of brackets is only
// removed if there is no "u" or "b" in it, so "[sub]" stays in the text.
std::string BattleLogUtility::DeleteKeywordCode(std::string_view text) {
    std::string plain;
    for (std::size_t i = 0; i < text.size();) {
        // A bracket that is never closed is no code and is copied like any other character.
        auto const end = text[i] == '[' ? text.find(']', i) : text.npos;
        auto const code = end == text.npos ? std::string_view() : text.substr(i + 1, end - i - 1);
        bool const isStyle = code == "b" || code == "/b" || code == "u" || code == "/u";
        // The test of end is vital: without a closing bracket, code is empty and would pass the
        // second test, and end + 1 would wrap round to 0 and start the loop again for ever.
        if (end != text.npos && (isStyle || code.find_first_of("ub") == code.npos))
            i = end + 1;
        else
            plain += text[i++];
    }
    return plain;
}
}  // namespace battle
