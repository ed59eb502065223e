/*
 * Compiles the text columns of cards into skill declarations and pairs each with its icon, effect
 * and sound. CreateBuildInfo cuts the columns into single skills and asks SkillDeclaration::Of for
 * each, which compiles a text once and afterwards returns the stored result. Compile reads column
 * by column and collects problems on the way; only at the end does a serious one disable the
 * skill. A skill written inside another's option takes the same path. Stored declarations are
 * never deleted, so pointers to them and views into their texts stay valid.
 */
#include "battle/skill/text/skill_build_info.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <memory>
#include <shared_mutex>
#include <unordered_map>

#include "masterdata/cards/card_parameter.h"

namespace battle {
namespace {
using enum ContentKeyword;

// The value that each preprocess word takes. If a number is missing, the skill is disabled.
struct PreprocessWord {
    // One row per word that may stand in the preprocess column. A word without a row is reported
    // and dropped, even if it is a valid keyword elsewhere.
    ContentKeyword word;
    // Decides which field of the declaration ParsePreprocess fills. Text may be empty and Value
    // must be a number expression. Numbers are separated by colons, List holds further
    // preprocesses in parentheses, and Comparisons holds braced pieces joined by "&".
    enum Takes : std::uint8_t { Text, Number, Value, Id, Numbers, List, Comparisons } takes = Text;
    // Copied to the declaration. A List also takes it over from the words inside it.
    bool isExecutionCheck = false;
};
// A row with only a word takes Text, so its value may be missing.
constexpr PreprocessWord Preprocesses[] = {
    {skill_id, PreprocessWord::Id},
    {necromance, PreprocessWord::Value},
    {burial_rite},
    {use_pp, PreprocessWord::Number},
    {skill_random_count, PreprocessWord::Number, true},
    {destroy_tribe},
    {turn_start_skill},
    {turn_start_stop},
    {turn_start_skill_after_stop},
    {turn_end_skill_after_stop},
    {turn_end_stop},
    {turn_end_remove},
    {remove_from_inplay_stop},
    {evolution_end_stop},
    {remove_after_action},
    {evolution_end_remove},
    {unit_attack_stop},
    {dont_select_start},
    {inplay_period_of_time},
    {turn_end_period_of_stop_time},
    {turn_start_skill_after_period_of_stop_time},
    {turn_end_stop_and_remove},
    {damage_after_stop},
    {damage_give_stop},
    {reflection_after_stop},
    {per_turn},
    {per_game, PreprocessWord::Number},
    {once_per_action},
    {_ref_prev},
    {any_condition, PreprocessWord::List},
    {fixed_generic_value, PreprocessWord::Number, true},
    {fixed_generic_value_initial, PreprocessWord::Number, true},
    {use_ep, PreprocessWord::Number},
    {open_card},
    {is_activate_summon_card},
    {only_random_index, PreprocessWord::Numbers, true},
    {preprocess_condition, PreprocessWord::Comparisons},
    {skill_stop_and_remove_by_when_summon_other},
    {dont_activate},
    {wrapping_and_adding_skill_activated_count},
    {skill_activate_count_by_simultaneous_destroyed_card_list},
    {skill_activate_count_by_simultaneous_buffing_cards},
};

// Drops the first and last character without looking at them; "(a&b)" gives "a&b". Texts of one
// character or none give an empty result.
std::string_view Inside(std::string_view text) { return text.size() > 1 ? text.substr(1, text.size() - 2) : ""; }

// The outer text has depth 0, so ten lists within each other are read and the eleventh is reported
// as unreadable.
constexpr int DeepestPreprocess = 10;  // limits recursion, because a card's text may come from anywhere

// Turns each word with a row in Preprocesses into one declaration, in text order, and calls itself
// for lists. A value that can't be read is reported and replaced by 0, and reading goes on, so one
// pass finds all problems.
std::vector<PreprocessDeclaration> ParsePreprocess(std::string_view text, SkillTextProblems& problems, int depth = 0) {
    std::vector<PreprocessDeclaration> all;
    for (auto& info : ParseContentInfos(text)) {
        auto const row = std::ranges::find(Preprocesses, info.Name, &PreprocessWord::word);
        if (row == std::end(Preprocesses)) {
            // The name none stands for the word "none" or for an unknown word. LogUnknownItems
            // tells these apart and reports the latter, so it isn't repeated here.
            if (info.Name != none) problems.Unknown(ToStringCustom(info.Name));
            continue;
        }
        PreprocessDeclaration made{std::move(info)};
        made.IsExecutionCheck = row->isExecutionCheck;
        made.IsReferencePrevious = made.Name == _ref_prev;
        // A view into made, so it mustn't be used after made has moved into the result at the end
        // of the loop.
        std::string_view const value = made.ValueStr;
        auto number = [&](std::string_view digits) {
            auto const parsed = ParseInt32(digits);
            if (!parsed) problems.Unreadable(digits);
            return parsed.value_or(0);
        };
        switch (row->takes) {
            case PreprocessWord::Text:
                // An empty value is allowed here and leaves Value as it was; the Value case below
                // has no such exception.
                if (!value.empty()) made.Value = Expression::ParseValue(value, problems);
                break;
            case PreprocessWord::Number:
                made.Number = number(value);
                break;
            case PreprocessWord::Value:
                made.Value = Expression::ParseValue(value, problems);
                if (!made.Value.IsNumber()) problems.Unreadable(value);
                break;
            case PreprocessWord::Id: {
                auto const id = ParseInt64(value);
                if (!id) problems.Unreadable(value);
                made.Id = id.value_or(0);
                break;
            }
            case PreprocessWord::Numbers:
                // "1:3" gives 1 and 3. Each piece is checked by itself, so an empty one is
                // reported too.
                for (auto const piece : Split(value, ':')) made.Numbers.push_back(number(piece));
                break;
            case PreprocessWord::List:
                if (depth == DeepestPreprocess) {
                    problems.Unreadable(value);
                    break;
                }
                made.Inner = ParsePreprocess(Inside(value), problems, depth + 1);
                // If one inner word is an execution check, the whole list counts as one.
                for (auto const& inner : made.Inner) made.IsExecutionCheck |= inner.IsExecutionCheck;
                break;
            case PreprocessWord::Comparisons:
                // A value that isn't in parentheses leaves Comparisons empty.
                if (!value.starts_with('(') || !value.ends_with(')')) break;
                for (auto const piece : Split(Inside(value), '&')) {
                    if (piece.starts_with('{'))
                        made.Comparisons.emplace_back(piece, problems);
                    else
                        problems.Unknown(piece);
                }
                break;
        }
        all.push_back(std::move(made));
    }
    return all;
}

// Reports unknown words. They are read as "none".
void LogUnknownItems(std::string_view text, SkillTextProblems& problems) {
    // The parsers turn an unknown word into none without a message, so the raw text is walked once
    // more to name it.
    for (auto const part : ParenthesisParseContentInfos(text)) {
        // The search for an operator starts at the second character because the word "<-" begins
        // with one. "abc>=3" is reported as "abc"; without an operator the whole part is the word.
        auto const end = std::min(part.find_first_of("<>!:=", 1), part.size());
        if (!part.empty() && part != ToStringCustom(none) && ParseContentInfo(part).Name == none)
            problems.Unknown(part.substr(0, end));
    }
    // Compares only how many brackets open and close, not their order.
    if (std::ranges::count(text, '{') != std::ranges::count(text, '}') ||
        std::ranges::count(text, '(') != std::ranges::count(text, ')'))
        problems.Unreadable(text);
}

// "{me.inplay.unit}" adds "me", "inplay" and "unit". The words are copied because the pieces refer
// to a local string.
void AddCheckKeywords(std::string_view text, std::vector<std::string>& out) {
    std::string bare(text);
    std::erase_if(bare, [](char c) { return c == '{' || c == '}'; });
    for (auto const word : Split(bare, '.')) out.emplace_back(word);
}
// Lists the words of a target text in order, without removing duplicates. A new-style part gives
// all its words. An old-style part gives its value, both as keyword spelling and as written;
// exclution parts are left out.
std::vector<std::string> CheckTargetKeywords(std::string_view target) {
    std::vector<std::string> words;
    for (auto const part : DivideContents(target)) {
        if (IsNewStyle(part)) {
            AddCheckKeywords(part, words);
            continue;
        }
        auto const info = ParseContentInfo(part);
        if (info.Name == exclution) continue;
        AddCheckKeywords(ToStringCustom(info.Value), words);
        AddCheckKeywords(info.ValueStr, words);
    }
    return words;
}

// Disables the skill: no event triggers it, and it finds no targets.
void Disable(SkillDeclaration& made) {
    // Parsing "none" needs somewhere to report to, and nothing from it should reach the skill's
    // own problems. Problems and the texts aren't cleared, so CreateBuildInfo can still log why
    // the skill is disabled.
    SkillTextProblems ignored;
    made.Keyword = SkillKeyword::none;
    made.CallCount = 1;
    made.Timings = {};
    made.IsResetOnReturn = false;
    made.ConditionFilterCollection = {};
    made.ApplyFilterCollection = ParseTarget("none", ignored);
    made.Preprocesses.clear();
}

// Accepts a text only if all of it is one finite number: "1.5" is read, while "", "1.5x", "+1" and
// "inf" give no value.
std::optional<float> ParseFloat(std::string_view text) {
    float value = 0;
    auto const [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    if (error != std::errc() || end != text.data() + text.size() || !std::isfinite(value)) return {};
    return value;
}
// How a skill looks that is declared within another skill's option.
SkillPresentation PresentationOf(std::string_view text, SkillTextProblems& problems) {
    // These values hold for every key that the text doesn't name. Keys that belong to the skill
    // itself, such as timing, match none of the branches and are passed over. If a key occurs
    // twice, the later one wins.
    SkillPresentation shown{.icon = "",
                            .engineType = quivel::ToStrEngineType("SHURIKEN"),
                            .effectTime = 1,
                            .effectMoveType = quivel::ToStrMoveType("SKIP"),
                            .voice = "none"};
    for (auto const& [key, value] : SkillTextGroups(text)) {
        if (key == "effect_condition")
            shown.handCardFrameEffectType = value.empty() ? quivel::HandCardFrameEffectType::NONE
                                                          : quivel::ToStrFrameEffectType(Split(value, ',')[0]);
        else if (key == "icon")
            shown.icon = value;
        else if (key == "effect_path")
            shown.effectPath = value;
        else if (key == "se_path")
            shown.sePath = value;
        else if (key == "effect_move_type")
            shown.effectMoveType = quivel::ToStrMoveType(value);
        else if (key == "engine_type")
            shown.engineType = quivel::ToStrEngineType(value);
        else if (key == "effect_target_type")
            shown.effectTargetType = quivel::ToStrTargetType(value);
        else if (key == "skill_voice")
            shown.voice = value;
        else if (key == "effect_time") {
            // A time that is unreadable or negative is reported and becomes 1. Zero is valid and
            // stays 0.
            auto const time = ParseFloat(value);
            if (!time || *time < 0) problems.Unknown(value);
            shown.effectTime = time && *time >= 0 ? *time : 1;
        }
    }
    return shown;
}
// Records whether any number of the skill depends on an option variable. It reads CallCount and
// Options, so both must be parsed before.
void FindOptionVariables(SkillDeclaration& made) {
    made.UsesOptionVariables = made.CallCount.UsesOptionVariable();
    for (auto const& option : made.Options) {
        made.UsesOptionVariables |= option.Number.UsesOptionVariable();
        // A text in parentheses isn't a number of this skill; it is read elsewhere, like the skill
        // inside attach_skill.
        if (option.ValueStr.starts_with('(')) continue;
        for (auto const piece : Split(option.ValueStr, ':'))  // for example "1:HAND_COUNT"
            made.UsesOptionVariables |= Expression::Of(piece).UsesOptionVariable();
    }
}
// Sets the flags for counters by searching the compiled conditions and the raw texts. Timings,
// conditions and CallCountTextValue must therefore be filled in before.
void FindCounters(SkillDeclaration& made) {
    auto const compares = [&](ContentKeyword word) {
        return std::ranges::any_of(made.ConditionFilterCollection.VariableCompareFilter, [&](auto& compare) {
            // Looks for the word anywhere in the left side. A comparison of super_aero_lance_count
            // also contains aero_lance_count and so sets both flags.
            return compare.Lhs.find(ToStringCustom(word)) != std::string::npos;
        });
    };
    auto const names = [](std::string_view text, std::string_view word) { return text.find(word) != text.npos; };
    made.HasTroupeFlare = compares(troupe_flare_count);
    made.HasAeroLance = compares(aero_lance_count);
    made.HasSuperAeroLance = compares(super_aero_lance_count);
    // Spell charge can show up in several columns, and any one is enough. The search is
    // case-sensitive, so the capital variable and the lower-case words are looked for separately.
    made.HasSpellCharge = made.Timings.Has(Timing::OnWhenSpellChargeStart) || compares(charge_count) ||
                          names(made.CallCountTextValue, "CHARGE_COUNT") || names(made.target, "self.charge_count") ||
                          names(made.option, "CHARGE_COUNT") || names(made.option, "odd_charge_count") ||
                          names(made.option, "even_charge_count");
}
// Needs the six column texts to be set already. The order matters: options, conditions and
// preprocesses are parsed first, then the flags that are derived from them, and disabling comes
// last.
void Compile(SkillDeclaration& made) {
    SkillTextProblems problems;
    // Splits off the number of calls: "attach_skill@2" gives the keyword "attach_skill" and the
    // count "2". Without "@" the whole text is the keyword and the count is "1".
    auto const at = std::min(made.type.find('@'), made.type.size());
    std::string_view const keyword = made.type.substr(0, at);
    made.CallCountTextValue = at < made.type.size() ? made.type.substr(at + 1) : "1";

    // Says which column the problems that follow belong to, so it has to change before each column
    // is read.
    problems.column = "skill";
    if (auto const known = FindSkillKeyword(keyword))
        made.Keyword = *known;
    else if (!keyword.empty())
        problems.Unknown(keyword);
    made.CallCount = Expression::ParseInt(made.CallCountTextValue, problems);
    // The count may be an expression, but it has to be a numeric one.
    if (!made.CallCount.IsNumber()) problems.Unreadable(made.type);

    problems.column = "skill_timing";
    if (auto const* timing = FindSkillTiming(made.timing)) {
        made.Timings.Add(timing->timing);
        made.IsResetOnReturn = timing->resetsOnReturn;
    } else if (!made.timing.empty() && made.timing != "none") {
        problems.Unknown(made.timing);
    }
    problems.column = "skill_option";
    made.Options = SkillOptions(made.option, problems);
    if (made.Keyword == SkillKeyword::pp_fixeduse && !ParseInt32(made.Options.GetOption(fixeduse)))
        problems.Unreadable(made.option);  // otherwise the card would be free
    problems.column = "skill_condition";
    made.ConditionFilterCollection = ParseCondition(made.condition, problems);
    problems.column = "skill_target";
    made.ApplyFilterCollection = ParseTarget(made.target, problems);
    made.checkTargetKeywords = CheckTargetKeywords(made.target);
    problems.column = "skill_preprocess";
    // Has to look at the raw text, because ParsePreprocess skips unknown words without reporting
    // them.
    LogUnknownItems(made.preprocess, problems);
    made.Preprocesses = ParsePreprocess(made.preprocess, problems);

    constexpr std::string_view individual = "is_individual";
    // Searches the raw texts, so the word also counts when it stands deep inside a nested skill or
    // list.
    made.IsIndividual =
        made.option.find(individual) != made.option.npos || made.preprocess.find(individual) != made.preprocess.npos;
    FindOptionVariables(made);
    FindCounters(made);
    problems.column = "skill_option";
    // The target inside per_target_damage is parsed here and the result is dropped.
    for (auto const& [key, value] : SkillTextGroups(made.Options.GetOption(ContentKeyword::per_target_damage)))
        if (key == "target") ParseTarget(value, problems);  // only to report unknown words
    if (made.Keyword == SkillKeyword::attach_skill)
        if (auto const text = made.Options.GetOption(ContentKeyword::skill); !text.empty()) {
            // Runs this whole compilation again for the inner text. That works because Of holds no
            // lock while it compiles. The reference can be kept as a pointer, since declarations
            // are never deleted.
            auto const& attached = SkillDeclaration::Of(text);
            made.Attached = std::make_shared<CardSkill>(CardSkill{&attached, PresentationOf(text, problems)});
            // The giver takes over the problems of the skill it gives, so a given skill that is
            // disabled also disables its giver.
            problems.found.insert(problems.found.end(), attached.Problems.begin(), attached.Problems.end());
        }
    made.Problems = std::move(problems.found);
    // Must be the last step: anything parsed after Disable would bring parts of the skill back.
    if (std::ranges::any_of(made.Problems, &SkillTextProblem::disablesSkill)) Disable(made);
}

// Columns may have fewer entries than the card has skills. An index past the end gives the value
// for "none" instead of failing.
template <class T>
T GetElementAt(const std::vector<T>& list, std::size_t i, T none = {}) {
    return i < list.size() ? list[i] : none;
}
// Uses the skill's own entry if it is a number of at least 0, and otherwise the first entry, or 0
// if that can't be read. With "0.5", "" and "-1", all three skills get 0.5.
float GetElementAtFloat(const std::vector<std::string_view>& list, std::size_t i) {
    auto const own = ParseFloat(GetElementAt(list, i));
    return own && *own >= 0 ? *own : ParseFloat(GetElementAt(list, 0)).value_or(0);
}
}  // namespace

// Keeps the options in text order, each with its text and a parsed number. A text in parentheses
// is no number, so a stand-alone word is parsed in its place and its problems are dropped; every
// option thus has an expression.
SkillOptions::SkillOptions(std::string_view text, SkillTextProblems& problems) {
    LogUnknownItems(text, problems);
    auto infos = ParseContentInfos(text);
    reserve(infos.size());
    for (auto& info : infos) {
        bool const isNumber = !info.ValueStr.empty() && info.ValueStr[0] != '(';
        SkillTextProblems ignored;  // the skill itself reads texts in parentheses
        // Has to be parsed before the next line moves info away, text included.
        auto number = Expression::ParseValue(isNumber ? info.ValueStr : "text", isNumber ? problems : ignored);
        push_back({std::move(info), std::move(number)});
    }
}
// The first option with the name wins if it occurs twice. The pointer goes into this list and is
// valid only while the list doesn't change.
const SkillOption* SkillOptions::GetInfoByName(ContentKeyword keyword) const {
    for (auto const& option : *this)
        if (option.Name == keyword) return &option;
    return nullptr;
}
std::string_view SkillOptions::GetOption(ContentKeyword keyword, std::string_view none) const {
    auto const* option = GetInfoByName(keyword);
    // An option that is present without a value gives an empty text, and the fallback is used only
    // if the option is absent.
    return option ? std::string_view(option->ValueStr) : none;
}

// Finds the first match among the outer words; words inside an any_condition list are in Inner and
// aren't searched.
const PreprocessDeclaration* SkillDeclaration::FindPreprocess(ContentKeyword word) const {
    auto const at = std::ranges::find(Preprocesses, word, &PreprocessDeclaration::Name);
    return at == Preprocesses.end() ? nullptr : &*at;
}
// Returns the one declaration for these six texts, compiling it at the first request. Equal texts
// give the same object, so skills with the same text share it. May be called from several threads.
const SkillDeclaration& SkillDeclaration::Of(std::string_view type, std::string_view timing, std::string_view condition,
                                             std::string_view target, std::string_view option,
                                             std::string_view preprocess) {
    static std::shared_mutex lock;
    // The keys are views into the declarations' own texts, so an entry must never be changed or
    // removed while its key is in use.
    static std::unordered_map<std::string_view, std::unique_ptr<const SkillDeclaration>> all;  // never deleted
    std::string_view const columns[] = {type, timing, condition, target, option, preprocess};
    std::string key;
    // The line break after each column keeps different splits apart: "ab" and "c" make another key
    // than "a" and "bc".
    for (auto const text : columns) key.append(text).push_back('\n');
    {
        // Readers share the lock, so known texts don't wait for each other. It is released before
        // compiling, which may call this function again for an attached skill.
        std::shared_lock guard(lock);
        if (auto const known = all.find(key); known != all.end()) return *known->second;
    }
    auto made = std::make_unique<SkillDeclaration>();
    // The declaration has to own its text, because the caller's strings may be gone after this
    // call. The column views are made from this copy.
    made->texts = std::move(key);
    std::size_t from = 0;
    // Cuts the next column out of the joined text and steps over the line break. If the first
    // column is "none", the second starts at 5. The calls must follow the order of columns above.
    auto const own = [&](std::string_view column) {
        auto const text = std::string_view(made->texts).substr(from, column.size());
        from += column.size() + 1;
        return text;
    };
    made->type = own(type), made->timing = own(timing), made->condition = own(condition);
    made->target = own(target), made->option = own(option), made->preprocess = own(preprocess);
    // No lock is held here, so two threads may compile the same new text at the same time.
    Compile(*made);
    std::lock_guard guard(lock);
    std::string_view const name = made->texts;
    // If another thread was faster, emplace keeps its entry, and that one is returned. The key
    // stays valid when made is moved, because only the pointer moves and not the text.
    return *all.emplace(name, std::move(made)).first->second;
}

// Reads groups of the form "(key:value)" and keeps only the outermost. "(skill:a)(option:b=(c:d))"
// gives skill with "a" and option with "b=(c:d)". The results are views into the given text.
std::vector<std::pair<std::string_view, std::string_view>> SkillTextGroups(std::string_view text) {
    std::vector<std::pair<std::string_view, std::string_view>> groups;
    std::size_t from = 0;
    int depth = 0;
    for (std::size_t i = 0; i < text.size(); ++i) {
        if (text[i] == '(' && depth++ == 0) from = i + 1;
        // Goes on until the parenthesis that closes an outermost group. A closing one without an
        // opening one is ignored, so depth never goes below 0; a group that is never closed gives
        // nothing.
        if (text[i] != ')' || depth == 0 || --depth) continue;
        auto const group = text.substr(from, i - from);
        // The first colon ends the key, and later ones belong to the value. A group without a
        // colon is dropped.
        if (auto const colon = group.find(':'); colon != group.npos)
            groups.emplace_back(group.substr(0, colon), group.substr(colon + 1));
    }
    return groups;
}
// Reads a skill that is written as one text, in groups. Keys that aren't among the six, such as
// icon, are left to PresentationOf.
const SkillDeclaration& SkillDeclaration::Of(std::string_view text) {
    // The order must match the parameters of the other Of, because a key's position selects its
    // column.
    constexpr std::string_view Keys[] = {"skill", "timing", "condition", "target", "option", "preprocess"};
    // A column that the text doesn't mention counts as "none".
    std::string_view columns[] = {"none", "none", "none", "none", "none", "none"};
    for (auto const& [key, value] : SkillTextGroups(text))
        if (auto const at = std::ranges::find(Keys, key); at != std::end(Keys)) columns[at - Keys] = value;
    return Of(columns[0], columns[1], columns[2], columns[3], columns[4], columns[5]);
}

const SkillPresentation& NoPresentation() {
    // Made at the first call and shared afterwards, so callers can keep the reference.
    static SkillPresentation const none;
    return none;
}

// Builds the skills of the normal and the evolved form of a card. The Skill column decides how
// many there are; other columns are matched by position, and their surplus entries are ignored.
CardSkillsBuildInfo CreateBuildInfo(const CardParameter& card, const SkillTextLog& log) {
    auto const types = SplitBothSkillText(card.Skill);
    std::vector<std::string> const columns[] = {
        SplitBothSkillText(card.SkillTiming), SplitBothSkillText(card.SkillCondition),
        SplitBothSkillText(card.SkillTarget), SplitBothSkillText(card.SkillOption),
        SplitBothSkillText(card.SkillPreprocess)};
    auto const icons = SplitBothSkillText(card.SkillIcon);

    CardSkillsBuildInfo all;
    // The first half is the normal form and the second the evolved one. Further halves are
    // ignored, and a card with only one half gets no evolved skills.
    for (std::size_t half = 0; half < std::min<std::size_t>(types.size(), 2); ++half) {
        bool const isEvolved = half == 1;
        auto& skills = isEvolved ? all.evolveSkillBuildInfos : all.normalSkillBuildInfos;
        auto const pieces = Split(types[half], ',');
        // If a column has no text for the evolved form, it counts as empty.
        std::vector<std::string_view> texts[std::size(columns)];
        for (std::size_t c = 0; c < std::size(columns); ++c)
            texts[c] = half < columns[c].size() ? Split(columns[c][half], ',') : std::vector<std::string_view>{"none"};
        auto const iconPieces = half < icons.size() ? Split(icons[half], ',') : std::vector<std::string_view>();
        for (std::size_t i = 0; i < pieces.size(); ++i) {
            // The number is the position in columns: 0 is timing, 1 condition, 2 target, 3 option
            // and 4 preprocess. A missing entry gives an empty text.
            auto const text = [&](int column) { return GetElementAt(texts[column], i); };
            auto const& declaration = SkillDeclaration::Of(pieces[i], text(0), text(1), text(2), text(3), text(4));
            SkillPresentation shown;
            // Only skills of the normal form get a frame effect from the card; for evolved ones
            // the default stays.
            if (!isEvolved) shown.handCardFrameEffectType = GetElementAt(card.SkillHandCardFrameEffectType, i);
            // "none" is used if the card has no icon text at all. If only this skill's entry is
            // missing, the icon is empty.
            shown.icon = card.SkillIcon.empty() ? "none" : GetElementAt(iconPieces, i);
            shown.effectPath = GetElementAt(isEvolved ? card.EvoSkillEffectPath : card.SkillEffectPath, i);
            shown.engineType = GetElementAt(isEvolved ? card.EvoSkillEffectEnginType : card.SkillEffectEnginType, i);
            shown.sePath = GetElementAt(isEvolved ? card.EvoSkillSe : card.SkillSe, i);
            shown.effectTime = GetElementAtFloat(isEvolved ? card.EvoSkillEffectTime : card.SkillEffectTime, i);
            shown.effectMoveType = GetElementAt(isEvolved ? card.EvoSkillMoveType : card.SkillMoveType, i);
            shown.effectTargetType =
                GetElementAt(isEvolved ? card.EvoSkillEffectTargetType : card.SkillEffectTargetType, i);
            // The problems are stored in the declaration, so they are logged for each card that
            // uses the text, even if it was compiled earlier for another card. The log function
            // may be empty.
            if (log)
                for (auto const& problem : declaration.Problems) log(card.CardId, problem.column, problem.text);
            skills.push_back({&declaration, std::move(shown)});
        }
    }
    return all;
}
}  // namespace battle
