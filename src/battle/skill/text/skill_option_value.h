// The options of a skill for one run or check: amounts, counts, ids and flags by name.
#pragma once
#include "battle/skill/run/checker_option.h"
#include "battle/skill/text/skill_build_info.h"

namespace battle {
class SkillOptionValue {
public:
    static constexpr std::string_view OPTION_NULL = "_OPT_NULL_";  // means a missing option, not an empty one

    SkillOptionValue(const SkillOptions& options, const SkillFilterVariable& call) : options_(options), call_(call) {}

    bool HasInfoByName(ContentKeyword keyword) const { return options_.HasInfoByName(keyword); }
    std::string_view GetOption(ContentKeyword keyword, std::string_view none = "") const {  // as written
        return options_.GetOption(keyword, none);
    }
    // With variables replaced by their numbers.
    std::string GetString(ContentKeyword, std::string_view none = "") const;
    std::string GetStringAllParse(ContentKeyword, char separator, std::string_view none = "") const;
    bool IsVariableOptionValue(ContentKeyword) const;

    // Returns 0 for an option without a value, and the default for one that is missing or not a number. A number from
    // the opponent's client has priority until the skill's run ends.
    int GetInt(ContentKeyword, std::optional<int> none = {}) const;
    std::int64_t GetLong(ContentKeyword, std::optional<std::int64_t> none = {}) const;
    int ParseInt(std::string_view expression) const { return Evaluate(Expression::Of(expression)); }
    int Evaluate(const Expression& expression) const { return expression.Evaluate(call_); }

    SkillGainType GetShieldSkillGainType(ContentKeyword) const;
    bool IsDamageCutOfSkills() const;  // only damage from skills (type=skill), otherwise all damage

    // "(1:2:?3)": the card ids 1 and 2, and how many of them to pick at random (-1 if missing)
    static std::vector<int> ParseOptionTokenID(std::string_view);
    static int ParseTokenOption(std::string_view);

private:
    std::optional<int> Replaced(ContentKeyword) const;
    const SkillOptions& options_;
    SkillFilterVariable call_;
};
}  // namespace battle
