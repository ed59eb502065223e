// What the battle log says, in the player's language.
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "battle/log/log_line.h"
#include "framework/data/text_values.h"

namespace battle {
class BattleLogUtility {
public:
    // The text of an id ("BattleLog_0001") with these values in it.
    using Text = std::function<std::string(std::string_view id, quivel::TextValues)>;
    explicit BattleLogUtility(Text text) : text_(std::move(text)) {}

    std::string GetCardName(const BattleCardBase&) const;
    std::string BuildTextTurn(bool isSelfTurn, int turn, bool isWatching) const;
    std::string BuildTextCost(int cost) const { return Fill("BattleLog_0141", {cost}); }
    std::string BuildTextMulliganChanged(int changedNum) const;
    std::string BuildTextPlay(const BattleCardBase&) const;
    std::string BuildTextTimingCallSkill(const BattleCardBase&) const;
    std::string BuildTextRandomArray(const std::vector<int>&) const;
    std::string BuildTextEvolve() const { return Fill("BattleLog_0039"); }
    std::string BuildTextFusion() const { return Fill("BattleLog_0267"); }
    std::string BuildTextGeton() const { return Fill("BattleLog_0270"); }
    std::string BuildTextGetoff() const { return Fill("BattleLog_0271"); }
    static std::string BuildTextBuffAdd(int attack, int life, bool isMinusZeroAttack, bool isMinusZeroLife);
    static std::string BuildTextBuffMultiply(int attack, int life);

private:
    std::string Fill(std::string_view id, std::initializer_list<quivel::TextValue> values = {}) const {
        return text_(id, {values.begin(), values.size()});
    }
    Text text_;
};
}  // namespace battle
