// What a card's text declares: compiled once per text, never changed, shared by all battles and threads.
#pragma once
#include <functional>
#include <memory>

#include "battle/skill/filters/skill_filters.h"
#include "battle/skill/text/skill_keyword.h"
#include "masterdata/cards/effect_types.h"

namespace battle {
// The options of a skill: named values that its effect reads.
struct SkillOption : ContentInfo {
    Expression Number;  // the value as a number, where it is one
};
struct SkillOptions : std::vector<SkillOption> {
    SkillOptions() = default;
    SkillOptions(std::string_view text, SkillTextProblems&);
    const SkillOption* GetInfoByName(ContentKeyword) const;  // the first, or none
    bool HasInfoByName(ContentKeyword keyword) const { return GetInfoByName(keyword) != nullptr; }
    // The text as it stands; the default where the option is missing.
    std::string_view GetOption(ContentKeyword, std::string_view none = "") const;
};

// One limit, cost or stop of a skill. The objects that do it are made from these, one per skill and word.
struct PreprocessDeclaration : ContentInfo {
    Expression Value;                          // where it is a number, worked out when asked: a count of necromance
    int Number = 0;                            // where the word takes one
    std::int64_t Id = 0;                       // of skill_id
    std::vector<int> Numbers;                  // of only_random_index
    bool IsExecutionCheck = false;             // asked only before the skill runs; no condition of the skill
    bool IsReferencePrevious = false;          // "<-": the limits of the skill declared before this one
    std::vector<PreprocessDeclaration> Inner;  // of any_condition
    std::vector<SkillVariableComareFilter> Comparisons;  // of preprocess_condition
};

// The groups of such a text: "(key:value)". The value may hold parentheses of its own.
std::vector<std::pair<std::string_view, std::string_view>> SkillTextGroups(std::string_view text);

struct CardSkill;
struct SkillDeclaration {
    // The six columns of the card master for one skill. Equal texts give the same object: two skills are the same
    // skill when their declarations are.
    static const SkillDeclaration& Of(std::string_view type, std::string_view timing, std::string_view condition,
                                      std::string_view target, std::string_view option, std::string_view preprocess);
    // "(skill:damage)(timing:when_play)(condition:character=me)(target:op.inplay.unit)(option:damage=2)": what one
    // skill attaches to a card. Columns that are left out read as "none"; others than these six are the presentation's.
    static const SkillDeclaration& Of(std::string_view text);

    std::string texts;                                                     // all six
    std::string_view type, timing, condition, target, option, preprocess;  // as declared

    SkillKeyword Keyword = SkillKeyword::none;  // none as well where the text cannot be read
    std::string_view CallCountTextValue;        // "draw@2"
    Expression CallCount{1};
    TimingMask Timings;
    bool IsResetOnReturn = false;  // its first preprocess starts a lasting skill afresh when the card has returned
    ConditionSkillFilterCollection ConditionFilterCollection;
    ApplySkillTargetFilterCollection ApplyFilterCollection;
    SkillOptions Options;
    std::vector<PreprocessDeclaration> Preprocesses;
    std::vector<std::string> checkTargetKeywords;  // the words that the target mentions
    bool UsesOptionVariables = false;              // call SetupOptionValue before the skill changes anything
    bool IsIndividual = false;                     // "is_individual": counted one by one
    // What a card with such a skill counts, and shows.
    bool HasSpellCharge = false, HasTroupeFlare = false, HasAeroLance = false, HasSuperAeroLance = false;
    std::shared_ptr<const CardSkill> Attached;  // of "attach_skill": what it gives, from its option
    std::vector<SkillTextProblem> Problems;

    const PreprocessDeclaration* FindPreprocess(ContentKeyword) const;  // the first, or none
    bool Answers(const TimingMask& timings) const { return Timings.Meets(timings); }
};

// How a skill is shown: of one card, while the declaration may belong to many.
struct SkillPresentation {
    quivel::HandCardFrameEffectType handCardFrameEffectType = quivel::HandCardFrameEffectType::NONE;
    std::string icon;  // "none" for no icon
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

// One card's hold on a declaration: the part that changes. Cards that share a skill share this.
struct SkillBuildInfo {
    const SkillDeclaration* Declaration;
    Link<BattleCardBase> PreviousSkillOwner;  // who had the skill before it was taken away
    const SkillPresentation* Presentation = &NoPresentation();
};

// A number that the server has fixed: it holds in place of the option's own.
struct ReplaceDataOptionValue {
    ContentKeyword Keyword;
    int Value;
    template <class Hash>
    void Fields(Hash& h) const {
        h(Keyword, Value);
    }
};

// ---- the skills of a card of the card master, in the order of its texts
struct CardSkill {
    const SkillDeclaration* Declaration;
    SkillPresentation Presentation;
};
struct CardSkillsBuildInfo {
    std::vector<CardSkill> normalSkillBuildInfos, evolveSkillBuildInfos;
};

// Told of every word that no reader knows, with the card and the column of the card master it stands in.
using SkillTextLog = std::function<void(int cardId, std::string_view column, std::string_view text)>;
CardSkillsBuildInfo CreateBuildInfo(const CardParameter&, const SkillTextLog& = {});
}  // namespace battle
