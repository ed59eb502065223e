/*
 * Looks up a skill's options by keyword and turns their texts into strings, numbers, flags and
 * card ids for one call. Texts come from options_, and variables in them are evaluated against
 * call_, so the same option can give a different number in another run. The integer readers ask
 * Replaced() first, so a value sent for the skill overrides its text. SkillBase builds a new
 * reader through OptionValue() for its own queries, with the call chosen by Call().
 */
#include "battle/skill/text/skill_option_value.h"

#include <algorithm>

#include "battle/model/battle_log.h"
#include "battle/rule_types.h"

namespace battle {
std::string SkillOptionValue::GetString(ContentKeyword keyword, std::string_view none) const {
    auto const* option = options_.GetInfoByName(keyword);
    if (!option) return std::string(none);
    // Only a variable is evaluated. Other values come back exactly as written, even if they are
    // numbers.
    return option->Number.IsVariable() ? std::to_string(option->Number.Evaluate(call_)) : option->ValueStr;
}
std::string SkillOptionValue::GetStringAllParse(ContentKeyword keyword, char separator, std::string_view none) const {
    auto const* option = options_.GetInfoByName(keyword);
    if (!option) return std::string(none);
    std::string all;
    for (auto const piece : Split(option->ValueStr, separator)) {
        // The pieces are views into ValueStr, so only the first one starts at its address.
        // Comparing addresses instead of contents keeps the separator right when two pieces have
        // the same text.
        if (piece.data() != option->ValueStr.data()) all += separator;
        auto const& value = Expression::Of(piece);
        if (value.IsVariable())
            all += std::to_string(value.Evaluate(call_));
        else
            all += piece;
    }
    return all;
}
bool SkillOptionValue::IsVariableOptionValue(ContentKeyword keyword) const {
    auto const text = GetOption(keyword);
    return text.find('{') != text.npos && text.find('}') != text.npos;
}

// The first entry for the keyword wins. A call without a skill has no replaced values.
std::optional<int> SkillOptionValue::Replaced(ContentKeyword keyword) const {
    if (call_.Skill)
        for (auto const& sent : call_.Skill->ReplaceIntData)
            if (sent.Keyword == keyword) return sent.Value;
    return {};
}
int SkillOptionValue::GetInt(ContentKeyword keyword, std::optional<int> none) const {
    if (auto const replaced = Replaced(keyword)) return *replaced;
    auto const* option = options_.GetInfoByName(keyword);
    // An empty value is settled before the default is considered: with a default of 1, "count="
    // gives 0 and a missing count gives 1.
    if (option && option->ValueStr.empty()) return 0;
    return option && option->Number.IsNumber() ? option->Number.Evaluate(call_) : none.value_or(0);
}
std::int64_t SkillOptionValue::GetLong(ContentKeyword keyword, std::optional<std::int64_t> none) const {
    if (auto const replaced = Replaced(keyword)) return *replaced;
    auto const* option = options_.GetInfoByName(keyword);
    if (option && option->ValueStr.empty()) return 0;
    // Reads a plain number from the text in 64 bits first, so 3000000000 comes through whole. A
    // variable does not parse here and goes on to the expression below.
    if (option)
        if (auto const number = ParseInt64(option->ValueStr)) return *number;
    return option && option->Number.IsNumber() ? option->Number.Evaluate(call_) : none.value_or(0);
}

// A missing or unknown kind falls through to ShieldAll.
SkillGainType SkillOptionValue::GetShieldSkillGainType(ContentKeyword keyword) const {
    auto const kind = GetString(keyword);
    return kind == "skill"    ? SkillGainType::ShieldSkill
           : kind == "spell"  ? SkillGainType::ShieldSpell
           : kind == "attack" ? SkillGainType::ShieldAttack
                              : SkillGainType::ShieldAll;
}
bool SkillOptionValue::IsDamageCutOfSkills() const { return GetString(ContentKeyword::type) == "skill"; }

std::vector<int> SkillOptionValue::ParseOptionTokenID(std::string_view text) {
    // "(1:2:?3)" becomes "1:2:?3", and the piece "?3" is skipped as the number to pick. Pieces
    // that are not whole numbers are dropped without notice.
    std::string bare(text);
    std::erase_if(bare, [](char c) { return c == '(' || c == ')'; });
    std::vector<int> ids;
    for (auto const piece : Split(bare, ':'))
        if (piece.find('?') == piece.npos)
            if (auto const id = ParseInt32(piece)) ids.push_back(*id);
    return ids;
}
int SkillOptionValue::ParseTokenOption(std::string_view text) {
    // Takes what follows the last "?": "(1:2:?3)" leaves "3)", then "3".
    auto const at = text.rfind('?');
    if (at == text.npos) return -1;
    std::string last(text.substr(at + 1));
    std::erase_if(last, [](char c) { return c == '(' || c == ')'; });
    return ParseInt32(last).value_or(-1);
}

// ---- options of a skill, read by the skill itself
SkillFilterVariable SkillBase::Call() const {
    auto const* running = GetBattle().Running;
    // During its own run the skill reads with that run's call. Otherwise it gets a fresh one,
    // which takes over only the checker option of whatever is running.
    if (running && running->Skill == this) return *running;
    auto& self = const_cast<SkillBase&>(*this);  // reading its texts may store values in the skill
    return SkillFilterVariable(self, running ? running->CheckerOption : NothingHappened);
}
SkillOptionValue SkillBase::OptionValue() const { return {Declaration().Options, Call()}; }
std::string_view SkillBase::GetOption(ContentKeyword keyword, std::string_view none) const {
    return Declaration().Options.GetOption(keyword, none);
}
int SkillBase::GetInt(ContentKeyword keyword, int none) const { return OptionValue().GetInt(keyword, none); }
int SkillBase::CallCount() const {
    // Evaluate() does not look at replaced values, so a replaced count has to be found here before
    // the declared expression is used.
    for (auto const& sent : ReplaceIntData)
        if (sent.Keyword == ContentKeyword::count) return sent.Value;
    return OptionValue().Evaluate(Declaration().CallCount);
}
}  // namespace battle
