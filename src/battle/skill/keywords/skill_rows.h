// Tables of all skill keywords and limits, by family. A keyword is a class with a row:
//     struct Skill_heal : SkillBase { VfxWithLoading Start(CallParameter&) override; };
//     {SkillKeyword::heal, MakeSkill<Skill_heal>, {.isTargetIndicate = false}},
// A keyword that only gives an ability needs no class: see SkillGrant in skills.h.
#pragma once
#include <span>

#include "battle/model/battle.h"
#include "battle/skill/run/skill_base.h"

namespace battle {
struct SkillRow {
    SkillKeyword keyword;
    SkillBase& (*make)(Battle&);  // one class for all kinds of battles; online code follows events
    SkillTraits traits = {};
};
template <class T>
SkillBase& MakeSkill(Battle& battle) {
    return battle.Make<T>();
}
std::span<const SkillRow> AbilitySkills();  // guard, rush, shield, bans and forced states   (skills_abilities.cpp)
std::span<const SkillRow> StateSkills();    // attacks, bans, class and tribe, ends of a battle (skills_states.cpp)
std::span<const SkillRow> DamageSkills();   // damage                                        (skills_damage.cpp)
std::span<const SkillRow> HealingSkills();  // healing, damage reduction, modifiers (skills_healing.cpp)
std::span<const SkillRow> RemovalSkills();  // destroy, banish, return, discard              (skills_removal.cpp)
std::span<const SkillRow> ValueSkills();    // attack and life                               (skills_values.cpp)
std::span<const SkillRow> CostSkills();     // cost, play points, evolution points           (skills_costs.cpp)
std::span<const SkillRow> CounterSkills();  // counters, random arrays, stored values (skills_counters.cpp)
std::span<const SkillRow> SummonSkills();   // summons                                       (skills_summon.cpp)
std::span<const SkillRow> FormSkills();     // evolve, metamorphose, ride, unite             (skills_forms.cpp)
std::span<const SkillRow> DrawSkills();     // draws and the deck                            (skills_draw.cpp)
std::span<const SkillRow> TokenSkills();    // new cards for the hand                        (skills_tokens.cpp)
std::span<const SkillRow> AttachSkills();   // skills that give or call other skills (skills_attach.cpp)
std::span<const SkillRow> CopySkills();     // skills that copy or steal abilities (skills_copy.cpp)
SkillRow const& SkillRowOf(SkillKeyword);

struct PreprocessRow {
    ContentKeyword word;
    SkillPreprocessBase& (*make)(SkillBase&, const PreprocessDeclaration&);
};
template <class T>
SkillPreprocessBase& MakePreprocess(SkillBase& skill, const PreprocessDeclaration& declaration) {
    return skill.GetBattle().Make<T>(skill, declaration);
}
// Limits, costs and ends of skills are in the folder skill/limits.
std::span<const PreprocessRow> LimitPreprocesses();      // how often a skill runs (preprocess_limits.cpp)
std::span<const PreprocessRow> TurnPreprocesses();       // skills that end with turns (preprocess_turns.cpp)
std::span<const PreprocessRow> EventPreprocesses();      // skills that end with an event (preprocess_events.cpp)
std::span<const PreprocessRow> CostPreprocesses();       // costs of running a skill (preprocess_costs.cpp)
std::span<const PreprocessRow> ConditionPreprocesses();  // conditions, stored values    (preprocess_conditions.cpp)
}  // namespace battle
