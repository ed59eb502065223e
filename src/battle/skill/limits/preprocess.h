// What the limits, costs and stops of skills share.
#pragma once
#include <string>
#include <vector>

#include "battle/rule_types.h"
#include "battle/skill/keywords/skill_rows.h"

namespace battle {
Vfx StopSkill(SkillBase&, SkillProcessor*);  // and a lasting one may start again
// Out of its card, with the icons of all cards in play.
Vfx RemoveSkillFromCard(SkillBase&);
Vfx SkillIconInitialize(BattleCardBase&);
// "(me&call_count=2)": its words.
std::vector<std::string> DisassemblySpecialString(std::string_view);
// "(skill_id=5:count=2)": its pairs; none without the parentheses.
std::vector<std::pair<std::string_view, std::string_view>> KeysAndValues(std::string_view);
int NumberOf(const SkillBase&, std::string_view digits);  // what cannot be read counts as 0 and is logged

// "open_card": some skills show the card after their own effect.
bool IsOpenCardAfterSkill(const SkillBase&);
Vfx CreateOpenCardVfx(const SkillBase&);

// A word that says when a stop acts: "resonance=true", "call_count=2", "turn_end_count=1". Any other always does.
struct ConditionJudge {
    enum Kind : std::uint8_t { Always, Resonance, CallCount, TurnEndCount } What = Always;
    int Value = 0;
    bool Holds(const BattlePlayerBase& self, int callCount, int turnEndCount) const;
    void Fields(StateHash& h) const { h(What, Value); }
};
ConditionJudge GetConditionJudgeFunc(const SkillBase&, std::string_view condition);

// Without rules of its own: asks nothing, does nothing.
struct SkillPreprocessMark : SkillPreprocessBase {
    SkillPreprocessMark(SkillBase&, const PreprocessDeclaration&) {}
    bool IsRight(SkillBase&, const SkillConditionCheckerOption&, bool, bool) override { return true; }
};
}  // namespace battle
