// The texts of the battle log in the player's language.
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "battle/log/log_line.h"
#include "framework/data/text_values.h"

namespace battle {
// Holds the source of the texts and the point of view, both set by the constructor and not changed
// by any function here. The functions that need a translated text go through Fill; the static ones
// work without an object. An empty function as the source is not noticed on construction but
// throws at the first text.
class BattleLogUtility {
public:
    // Returns the text with this id, for example "BattleLog_0001", with these values.
    using Text = std::function<std::string(std::string_view id, quivel::TextValues)>;
    // isWatching: for spectators, so no side is "you".
    explicit BattleLogUtility(Text text, bool isWatching = false) : text_(std::move(text)), isWatching_(isWatching) {}

    // Also covers leaders. A dead card may go by an earlier name.
    std::string GetCardName(const BattleCardBase&) const;
    std::string BuildTextTurn(bool isSelfTurn, int turn) const;
    std::string BuildTextCost(int cost) const { return Fill("BattleLog_0141", {cost}); }
    std::string BuildTextMulliganChanged(int changedNum) const;
    std::string BuildTextPlay(const BattleCardBase&) const;
    std::string BuildTextTimingCallSkill(const BattleCardBase&) const;
    // Empty unless there are two or three values, so callers must be ready for a line without
    // text.
    std::string BuildTextRandomArray(const std::vector<int>&) const;
    std::string BuildTextEvolve() const { return Fill("BattleLog_0039"); }
    std::string BuildTextFusion() const { return Fill("BattleLog_0267"); }
    std::string BuildTextGeton() const { return Fill("BattleLog_0270"); }
    std::string BuildTextGetoff() const { return Fill("BattleLog_0271"); }
    // Attack first, then life. They stay apart so that a sentence can insert them as two values.
    static std::pair<std::string, std::string> GetBuffValueStringFormatted(int attack, int life, bool isMinusZeroAttack,
                                                                           bool isMinusZeroLife);
    // Has an overload with four numbers, which gives a sentence instead. The types of the last two
    // arguments decide, so flags must be passed as bool: a plain 0 or 1 picks the other one.
    static std::string BuildTextBuffAdd(int attack, int life, bool isMinusZeroAttack, bool isMinusZeroLife);
    // Gives, for example, "x2/x1", also for a value that is not changed.
    static std::string BuildTextBuffMultiply(int attack, int life);

    // ---- sentences, which are too long for lines of the log
    std::string GetCardWithCountText(const BattleCardBase& card, int num) const {
        // A number below 2, including 0, gives the name alone; 3 adds "×3".
        return GetCardName(card) + (num < 2 ? "" : "×" + std::to_string(num));
    }
    // False for a leader, even a dead one.
    static bool IsAddLogDeath(const BattleCardBase&);
    std::string BuildTextSummon(const BattleCardBase&, int summonCount) const;
    // The cards must be two separate states: the same object twice gives damage of 0.
    std::string BuildTextDamage(const BattleCardBase& before, const BattleCardBase& after) const;
    // The amount goes in as it is, without a plus, as in the text for cut damage below.
    std::string BuildTextHeal(int healAmount) const { return Fill("BattleLog_0046", {healAmount}); }
    std::string BuildTextDamageCut(int cutAmount) const { return Fill("BattleLog_0044", {cutAmount}); }
    std::string BuildTextBuffAdd(int addAttack, int addLife, int gainAttack, int gainLife) const;  // -1: not given
    // Writes 0 as "+0", while the log's own line for the same change reads "0".
    std::string BuildTextChangePlayCount(int count) const;
    std::string BuildTextDestroy() const { return Fill("BattleLog_0048"); }
    std::string BuildTextBanish() const { return Fill("BattleLog_0049"); }
    std::string BuildTextUniteMaterial() const { return Fill("BattleLog_0051"); }
    std::string BuildTextAwake() const { return Fill("BattleLog_0052"); }
    std::string BuildTextBerserk() const { return Fill("BattleLog_0053"); }
    std::string BuildTextNecromance() const { return Fill("BattleLog_0054"); }
    std::string BuildTextLose() const { return Fill("BattleLog_0085"); }
    std::string BuildTextLoseLastWords() const { return Fill("BattleLog_0203"); }
    std::string BuildTextRobLastWords() const { return Fill("BattleLog_0202"); }
    // This and the next two differ only in the text id, so the caller must know the timing.
    std::string BuildTextTimingWhenPlay(const BattleCardBase& card) const {
        return Fill("BattleLog_0055", {GetCardName(card)});
    }
    std::string BuildTextTimingWhenDestroy(const BattleCardBase& card) const {
        return Fill("BattleLog_0056", {GetCardName(card)});
    }
    std::string BuildTextTimingOther(const BattleCardBase& card) const {
        return Fill("BattleLog_0057", {GetCardName(card)});
    }
    // Empty for a type that has no text.
    std::string BuildTextCantAttack(CantAttackType) const;
    static std::string DeleteKeywordCode(std::string_view text);  // removes the codes for colour, bold and underline

private:
    // The values lie in a temporary array that ends with the caller's expression. The source must
    // therefore use them during the call and keep no pointer to them.
    std::string Fill(std::string_view id, std::initializer_list<quivel::TextValue> values = {}) const {
        return text_(id, {values.begin(), values.size()});
    }
    // Asked anew for each text. Nothing is cached here, so a change in what it returns shows from
    // the next text on.
    Text text_;
    // Only read for the names of leaders and the text of a turn; the other texts are the same for
    // players and spectators.
    bool isWatching_;
};
}  // namespace battle
