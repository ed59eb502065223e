// Shared by the limits, costs and ends of skills.
#pragma once
#include <string>
#include <vector>

#include "battle/rule_types.h"
#include "battle/skill/keywords/skill_rows.h"

namespace battle {
Vfx StopSkill(SkillBase&, SkillProcessor*);  // a lasting skill may start again later
// Removes the skill from its card and updates the icons of all cards on the board.
Vfx RemoveSkillFromCard(SkillBase&);
Vfx SkillIconInitialize(BattleCardBase&);
// Splits "(me&call_count=2)" into its words.
std::vector<std::string> DisassemblySpecialString(std::string_view);
// Splits "(skill_id=5:count=2)" into pairs. Returns nothing if the parentheses are missing.
std::vector<std::pair<std::string_view, std::string_view>> KeysAndValues(std::string_view);
int NumberOf(const SkillBase&, std::string_view digits);  // returns 0 and logs an error if it isn't a number

// For "open_card": some skills reveal the card only after their own effect.
bool IsOpenCardAfterSkill(const SkillBase&);
Vfx CreateOpenCardVfx(const SkillBase&);

// An extra condition for the end of a skill, for example "resonance=true", "call_count=2" or "turn_end_count=1". Other
// words always hold.
struct ConditionJudge {
    enum Kind : std::uint8_t { Always, Resonance, CallCount, TurnEndCount } What = Always;
    int Value = 0;
    bool Holds(const BattlePlayerBase& self, int callCount, int turnEndCount) const;
    void Fields(StateHash& h) const { h(What, Value); }
};
ConditionJudge GetConditionJudgeFunc(const SkillBase&, std::string_view condition);

// Base class for words that allow every run.
struct SkillPreprocessMark : SkillPreprocessBase {
    SkillPreprocessMark(SkillBase&, const PreprocessDeclaration&) {}
    bool IsRight(SkillBase&, const SkillConditionCheckerOption&, PreprocessCheck) override { return true; }
};
}  // namespace battle
