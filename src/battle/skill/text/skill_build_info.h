// What a card's text declares. Compiled once per text, never changed, shared by all battles and threads.
#pragma once
#include <functional>
#include <memory>

#include "battle/skill/filters/skill_filters.h"
#include "battle/skill/text/skill_keyword.h"
#include "masterdata/cards/effect_types.h"

namespace battle {
// The options of a skill: named values for its effect.
struct SkillOption : ContentInfo {
    Expression Number;  // the value, if it is a number
};
struct SkillOptions : std::vector<SkillOption> {
    SkillOptions() = default;
    SkillOptions(std::string_view text, SkillTextProblems&);
    const SkillOption* GetInfoByName(ContentKeyword) const;  // the first, or null
    bool HasInfoByName(ContentKeyword keyword) const { return GetInfoByName(keyword) != nullptr; }
    // Returns the text as written, or `none` if the option is missing.
    std::string_view GetOption(ContentKeyword, std::string_view none = "") const;
};

// A limit, cost or end of a skill. Each skill creates its own objects from these.
struct PreprocessDeclaration : ContentInfo {
    Expression Value;                          // for necromance: evaluated when needed
    int Number = 0;                            // for words with a fixed number
    std::int64_t Id = 0;                       // for skill_id
    std::vector<int> Numbers;                  // for only_random_index
    bool IsExecutionCheck = false;             // checked only right before the skill runs, not as part of its condition
    bool IsReferencePrevious = false;          // "<-": also uses the limits of earlier skills
    std::vector<PreprocessDeclaration> Inner;  // for any_condition
    std::vector<SkillVariableComareFilter> Comparisons;  // for preprocess_condition
};

// Splits "(key:value)(key:value)". Values may contain parentheses.
std::vector<std::pair<std::string_view, std::string_view>> SkillTextGroups(std::string_view text);

struct CardSkill;
struct SkillDeclaration {
    // From the six columns of the card master. Equal texts return the same object, so skills are the same if their
    // declarations are the same object.
    static const SkillDeclaration& Of(std::string_view type, std::string_view timing, std::string_view condition,
                                      std::string_view target, std::string_view option, std::string_view preprocess);
    // For a skill that another skill gives, for example
    // "(skill:damage)(timing:when_play)(condition:character=me)(target:op.inplay.unit)(option:damage=2)". Missing
    // columns are "none". Other keys are for SkillPresentation.
    static const SkillDeclaration& Of(std::string_view text);

    std::string texts;                                                     // all six columns
    std::string_view type, timing, condition, target, option, preprocess;  // as written

    SkillKeyword Keyword = SkillKeyword::none;  // also none if the text can't be read
    std::string_view CallCountTextValue;        // for example "draw@2"
    Expression CallCount{1};
    TimingMask Timings;
    bool IsResetOnReturn = false;  // its first preprocess restarts a lasting skill after its card returned to the hand
    ConditionSkillFilterCollection ConditionFilterCollection;
    ApplySkillTargetFilterCollection ApplyFilterCollection;
    SkillOptions Options;
    std::vector<PreprocessDeclaration> Preprocesses;
    std::vector<std::string> checkTargetKeywords;  // the words in the target
    bool UsesOptionVariables = false;              // call SetupOptionValue before the skill changes anything
    bool IsIndividual = false;                     // "is_individual": counted separately
    // Counters that a card with this skill has and shows.
    bool HasSpellCharge = false, HasTroupeFlare = false, HasAeroLance = false, HasSuperAeroLance = false;
    std::shared_ptr<const CardSkill> Attached;  // for "attach_skill": the skill that it gives
    std::vector<SkillTextProblem> Problems;

    const PreprocessDeclaration* FindPreprocess(ContentKeyword) const;  // the first, or null
    bool ReactsTo(const TimingMask& timings) const { return Timings.Meets(timings); }
};

// How one card shows a skill. Several cards can share the declaration.
struct SkillPresentation {
    quivel::HandCardFrameEffectType handCardFrameEffectType = quivel::HandCardFrameEffectType::NONE;
    std::string icon;  // "none": no icon
    std::string effectPath;
    quivel::EffectEngineType engineType = quivel::EffectEngineType::NONE;
    std::string sePath;
    float effectTime = 0;
    quivel::EffectMoveType effectMoveType = quivel::EffectMoveType::NONE;
    quivel::EffectTargetType effectTargetType = quivel::EffectTargetType::NONE;
    std::string voice;
    bool IsInductionIcon() const { return icon.find("induction") != icon.npos; }
};
const SkillPresentation& NoPresentation();

// A declaration on one card, and what can change about it. A card that copied or stole the skill shares this object.
struct SkillBuildInfo {
    const SkillDeclaration* Declaration;
    Link<BattleCardBase> PreviousSkillOwner;  // the card from which the skill was copied or stolen
    const SkillPresentation* Presentation = &NoPresentation();
};

// A number from the opponent's client. It replaces the option's value for one run.
struct ReplaceDataOptionValue {
    ContentKeyword Keyword;
    int Value;
    template <class Hash>
    void Fields(Hash& h) const {
        h(Keyword, Value);
    }
};

// ---- the skills of a card in the card master, in the order of its texts
struct CardSkill {
    const SkillDeclaration* Declaration;
    SkillPresentation Presentation;
};
struct CardSkillsBuildInfo {
    std::vector<CardSkill> normalSkillBuildInfos, evolveSkillBuildInfos;
};

// Called for each unknown word, with the card and the column in which it occurs.
using SkillTextLog = std::function<void(int cardId, std::string_view column, std::string_view text)>;
CardSkillsBuildInfo CreateBuildInfo(const CardParameter&, const SkillTextLog& = {});
}  // namespace battle
