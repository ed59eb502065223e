// The options of a skill as one run or question reads them: amounts, counts, ids and flags by their names.
#pragma once
#include "battle/skill/run/checker_option.h"
#include "battle/skill/text/skill_build_info.h"

namespace battle {
class SkillOptionValue {
public:
    static constexpr std::string_view OPTION_NULL = "_OPT_NULL_";  // tells a missing option from an empty one

    SkillOptionValue(const SkillOptions& options, const SkillFilterVariable& call) : options_(options), call_(call) {}

    bool HasInfoByName(ContentKeyword keyword) const { return options_.HasInfoByName(keyword); }
    std::string_view GetOption(ContentKeyword keyword, std::string_view none = "") const {  // as written
        return options_.GetOption(keyword, none);
    }
    std::string GetString(ContentKeyword, std::string_view none = "") const;  // a variable as its number
    std::string GetStringAllParse(ContentKeyword, char separator, std::string_view none = "") const;
    bool IsVariableOptionValue(ContentKeyword) const;

    // An option written without a value is 0; a missing one, or one that is no number, the default. A number that a
    // peer has sent comes first; it is gone when the skill's run ends.
    int GetInt(ContentKeyword, std::optional<int> none = {}) const;
    std::int64_t GetLong(ContentKeyword, std::optional<std::int64_t> none = {}) const;
    int ParseInt(std::string_view expression) const { return Evaluate(Expression::Of(expression)); }
    int Evaluate(const Expression& expression) const { return expression.Evaluate(call_); }

    SkillGainType GetShieldSkillGainType(ContentKeyword) const;
    bool IsDamageCutOfSkills() const;  // type=skill; all damage otherwise

    // "(1:2:?3)": the ids 1 and 2, and the option 3 (-1 without one)
    static std::vector<int> ParseOptionTokenID(std::string_view);
    static int ParseTokenOption(std::string_view);

private:
    std::optional<int> Replaced(ContentKeyword) const;
    const SkillOptions& options_;
    SkillFilterVariable call_;
};
}  // namespace battle
