// Where effects and limits register: each family brings the rows of its words. A keyword is a class and its row:
//     struct Skill_heal : SkillBase { VfxWithLoading Start(CallParameter&) override; };
//     {SkillKeyword::heal, MakeSkill<Skill_heal>, {.isTargetIndicate = false}},
// and one that only gives an ability is a row: see SkillGrant in skills.h.
#pragma once
#include <span>

#include "battle/model/battle.h"
#include "battle/skill/run/skill_base.h"

namespace battle {
struct SkillRow {
    SkillKeyword keyword;
    SkillBase& (*make)(Battle&);  // for all kinds of battles: events tell those who follow online ones
    SkillTraits traits = {};
};
template <class T>
SkillBase& MakeSkill(Battle& battle) {
    return battle.Make<T>();
}
std::span<const SkillRow> AbilitySkills();  // guard, rush, shield, bans and forced states   (skills_abilities.cpp)
std::span<const SkillRow> StateSkills();    // attacks, bans, affiliation, ends of a battle      (skills_states.cpp)
std::span<const SkillRow> DamageSkills();   // damage                                        (skills_damage.cpp)
std::span<const SkillRow> HealingSkills();  // healing, less damage, modifiers of both       (skills_healing.cpp)
std::span<const SkillRow> RemovalSkills();  // destroy, banish, return, discard              (skills_removal.cpp)
std::span<const SkillRow> ValueSkills();    // attack and life                               (skills_values.cpp)
std::span<const SkillRow> CostSkills();     // cost, play points, evolution points           (skills_costs.cpp)
std::span<const SkillRow> CounterSkills();  // counters, random arrays, affiliation          (skills_counters.cpp)
std::span<const SkillRow> SummonSkills();   // summons                                       (skills_summon.cpp)
std::span<const SkillRow> FormSkills();     // evolve, metamorphose, ride, unite             (skills_forms.cpp)
std::span<const SkillRow> DrawSkills();     // draws and the deck                            (skills_draw.cpp)
std::span<const SkillRow> TokenSkills();    // new cards for the hand                        (skills_tokens.cpp)
std::span<const SkillRow> AttachSkills();   // skills that give, call, copy or take skills   (skills_attach.cpp)
std::span<const SkillRow> CopySkills();     // skills that take those of others               (skills_copy.cpp)
SkillRow const& SkillRowOf(SkillKeyword);

struct PreprocessRow {
    ContentKeyword word;
    SkillPreprocessBase& (*make)(SkillBase&, const PreprocessDeclaration&);
};
template <class T>
SkillPreprocessBase& MakePreprocess(SkillBase& skill, const PreprocessDeclaration& declaration) {
    return skill.GetBattle().Make<T>(skill, declaration);
}
std::span<const PreprocessRow> LimitPreprocesses();      // uses and activation counters (preprocess_limits.cpp)
std::span<const PreprocessRow> TurnPreprocesses();       // stops and periods of turns   (preprocess_turns.cpp)
std::span<const PreprocessRow> EventPreprocesses();      // stops by events              (preprocess_events.cpp)
std::span<const PreprocessRow> CostPreprocesses();       // what running a skill costs   (preprocess_costs.cpp)
std::span<const PreprocessRow> ConditionPreprocesses();  // conditions, stored values    (preprocess_conditions.cpp)
}  // namespace battle
