/*
 * Turns a card's description into the text that a player reads: each "<<…>>" block becomes a
 * number or one of two texts. The functions at the end choose a card's text and recorded values,
 * ConvertSkillDescription decides for whom it is evaluated and whether live values may show, and
 * ConvertSkillDescriptionText resolves the blocks one by one through Evaluation. Without a Call,
 * the printed values are used, as outside of battles. Recorded and ValueList are indexed by the
 * order in which blocks are resolved, so changing that order makes recorded values land on the
 * wrong blocks.
 */
#include "battle/skill/text/skill_description.h"

#include <algorithm>

#include "battle/rule_types.h"
#include "battle/skill/text/skill_option_value.h"
#include "engine/core/log.h"
#include "framework/util/system_text.h"
#include "masterdata/cards/card_parameter.h"
#include "masterdata/single_player.h"

namespace battle {
namespace {
using std::string, std::string_view;
// Bounds the loops that always take the first block again: a block that could not be replaced
// would come back forever.
constexpr int MaxBlocks = 20;

// Half-open, [from, to). Test it before calling In: with from at npos, substr throws.
struct Range {
    std::size_t from = string::npos, to = string::npos;
    explicit operator bool() const { return from != string::npos; }
    string_view In(string_view text) const { return text.substr(from, to - from); }
};

// Returns the content of the first block, including inner blocks.
string GetVariableNumberText(string_view text) {
    string body;
    int depth = 0;
    // Depth counts open blocks, and the outermost marks are left out of the result.
    // "x<<a?<<b>>?c>>" gives "a?<<b>>?c". An empty result means that there is no block to handle,
    // which is how the callers end their loops.
    for (std::size_t i = 0; i + 1 < text.size(); ++i) {
        auto const two = text.substr(i, 2);
        if (two == "<<") {
            if (depth++ > 0) body += two;
            ++i;
        } else if (two == ">>") {
            if (--depth < 1) break;
            body += two;
            ++i;
        } else if (depth > 0) {
            body += text[i];
        }
    }
    return body;
}
Range FirstBlock(string_view text) {
    auto const from = text.find("<<");
    // The search starts at from + 3 so that the block has at least one character of content. Inner
    // blocks aren't matched here: the first ">>" ends the range. For "<<x>>" that is {0, 5}.
    auto const end = from == text.npos ? from : text.find(">>", from + 3);
    return end == text.npos ? Range() : Range{from, end + 2};
}
// Finds a block without comparisons. `before` and `behind` must be directly next to it.
bool HasPlainBlock(string_view text, string_view before = "", string_view behind = "") {
    for (auto at = text.find("<<"); at != text.npos; at = text.find("<<", at + 1)) {
        // The first '>' after the opening must already be the closing mark. In "<<a>b>>" it is
        // followed by "b", so this block is skipped and the search goes on.
        auto const end = text.find('>', at + 2);
        if (end == text.npos) return false;
        if (end > at + 2 && text.substr(end).starts_with(">>" + string(behind)) && text.substr(0, at).ends_with(before))
            return true;
    }
    return false;
}
// "[ffca45]… <<number>> …[-]"
Range FirstColouredBlock(string_view text) {
    // Bytes below zero are parts of multibyte characters where char is signed. '-' isn't accepted,
    // so the end tag "[-]" is never taken for the start of a colour.
    auto const isWord = [](char c) { return c == '_' || std::isalnum(static_cast<unsigned char>(c)) || c < 0; };
    for (auto at = text.find('['); at != text.npos; at = text.find('[', at + 1)) {
        auto inner = at + 1;
        while (inner < text.size() && isWord(text[inner])) ++inner;
        if (inner == at + 1 || inner == text.size() || text[inner] != ']') continue;
        // Moves past the ']' first. The next tag must be the end tag; if another one comes first,
        // the search continues from there. If no '[' is left, nothing can close the colour.
        auto const end = text.find('[', ++inner);
        if (end == text.npos) break;
        if (text.substr(end).starts_with("[-]") && HasPlainBlock(text.substr(inner, end - inner))) return {at, end + 3};
    }
    return {};
}

int GetDefaultValue(string_view expression) {
    static constexpr std::pair<ContentKeyword, int> printed[] = {{ContentKeyword::troupe_flare_count, 10},
                                                                 {ContentKeyword::super_aero_lance_count, 15},
                                                                 {ContentKeyword::aero_lance_count, 10},
                                                                 {ContentKeyword::fixed_generic_value, 255},
                                                                 {ContentKeyword::white_ritual_stack, 1}};
    // The first entry found wins, so a longer word must stay before a word that it contains, as
    // with the two lance counts. Without a match the number is 0.
    for (auto const& [word, value] : printed)
        if (expression.find(ToStringCustom(word)) != expression.npos) return value;
    return 0;
}
// Replaces each "{…}" by the number that is shown outside of battles.
string CreateDefaultOptionValue(string_view expression) {
    string text(expression);
    auto open = text.npos;
    for (std::size_t i = 0; i < text.size(); ++i) {
        if (text[i] == '{') open = i;
        if (text[i] != '}' || open == text.npos) continue;
        // With "{troupe_flare_count}+1", this gives "10+1". The replacement shifts the positions
        // behind it, so the scan starts over.
        text.replace(open, i + 1 - open, std::to_string(GetDefaultValue(text)));
        open = text.npos;
        i = 0;
    }
    return text;
}

// Values of expressions for one description. Without a call there is no battle: Value equals
// Printed, so nothing counts as changed and no comparison is true.
struct Evaluation {
    const SkillFilterVariable* call;
    string_view divergenceId;

    static int Printed(string_view expression) {
        return Expression::Of(CreateDefaultOptionValue(expression)).EvaluateWithoutBattle();
    }
    int Value(string_view expression) const {
        if (!call) return Printed(expression);
        auto const& value = Expression::Of(expression);
        // An expression that isn't a number in this battle shows as 0.
        return value.IsNumber() ? value.Evaluate(*call) : 0;
    }
    bool IsPrinted(string_view expression) const { return Value(expression) == Printed(expression); }

    // "a|b&c" means a and (b or c). Each of them is true if its value differs from the printed one. With "+1", it is
    // true if the value is the printed one.
    bool HasChanged(string_view condition) const {
        // Mind that '|' and '&' bind the other way round than in IsTrue: here '|' joins conditions
        // that must all hold, and '&' separates alternatives.
        return std::ranges::all_of(Split(condition, '|'), [&](string_view part) {
            return std::ranges::any_of(Split(part, '&'), [&](string_view piece) {
                return piece.find("+1") == piece.npos ? !IsPrinted(string(piece) + "+1") : IsPrinted(piece);
            });
        });
    }
    // "$a<b&c=d|e>f" means (a<b and c=d) or e>f.
    bool IsTrue(string_view condition) const {
        static constexpr string_view divergence = "(divergence_id=";
        if (!call) return false;
        return std::ranges::any_of(Split(condition, '|'), [&](string_view part) {
            // For "(divergence_id=12)" the prefix has 15 characters and ')' is at 17, so the two
            // characters "12" are compared with the id of the request.
            if (part.starts_with(divergence))
                return part.substr(divergence.size(), part.rfind(')') - divergence.size()) == divergenceId;
            return std::ranges::all_of(Split(part, '&'), [&](string_view comparison) {
                SkillTextProblems ignored;
                return SkillVariableComareFilter(comparison, ignored).Filtering(*call);
            });
        });
    }
};

void LogEndless(string_view description) {
    engine::LogError("Maybe infinity loop. OriginalText=" + string(description));
}
void ReplaceAll(string& text, string_view what, string_view by) {
    // Continues behind the inserted text, so a replacement that contains the searched text can't
    // cause an endless loop.
    for (auto at = text.find(what); at != text.npos; at = text.find(what, at + by.size()))
        text.replace(at, what.size(), by);
}

// Where a number replaces the first block, with the texts directly beside it.
struct NumberPlace {
    Range range;
    string before, behind;
};
// The printed number isn't coloured, so its colour is replaced, too.
NumberPlace FindNumberPlace(string_view text, bool isPrinted) {
    auto const block = FirstBlock(text);
    if (!block || !isPrinted) return {block};
    auto const coloured = FirstColouredBlock(text);
    // Also covers a missing coloured block, because its from is npos. A coloured block that starts
    // later belongs to another number.
    if (coloured.from >= block.from) return {block};
    auto const whole = coloured.In(text);
    // Cuts off the colour tag and the three characters of "[-]". "[ffca45]+<<x>> more[-]" leaves
    // "+<<x>> more", so before is "+" and behind is " more". They must be put back because the
    // whole coloured range is replaced.
    auto const inner = whole.substr(whole.find(']') + 1, whole.size() - whole.find(']') - 4);
    auto const number = FirstBlock(inner);
    return {coloured, string(inner.substr(0, number.from)), string(inner.substr(number.to))};
}

// Returns everything that the blocks count, and the texts between which they choose.
string GetSkillDescriptionVariables(string_view description) {
    string text(description), all;
    // Each round removes every copy of the first block and collects its content. "<<{n}>>
    // <<$c?all?one>>" gives "{n}allone"; the condition of a choice is left out.
    for (int i = 0; i < MaxBlocks; ++i) {
        auto const body = GetVariableNumberText(text);
        if (body.empty()) return all;
        auto const parts = Split(body, '?');
        if (parts.size() < 3) {
            ReplaceAll(text, "<<" + body + ">>", "");
            all += body;
            continue;
        }
        ReplaceAll(text, "<<" + string(parts[0]) + "?" + string(parts[1]) + "?" + string(parts[2]) + ">>", "");
        all += string(parts[1]) + string(parts[2]);
    }
    LogEndless(description);
    return all;
}
}  // namespace

string ConvertSkillDescriptionText(string_view description, const DescriptionValues& values) {
    if (description.empty()) return {};
    Evaluation const now{values.Call, values.DivergenceId};
    bool const isReplay = values.Call && values.Call->Self.GetBattle().IsReplayBattle;
    string text(description);
    std::vector<quivel::TextValue> arguments;
    // The block number is the index into Recorded and grows by one per round, for choices as well
    // as numbers.
    for (std::size_t block = 0;; ++block) {
        auto const body = GetVariableNumberText(text);
        if (body.empty()) break;
        // Checked after looking for a block, so exactly 20 blocks are fine and only a further one
        // is logged. What is left then stays in the text.
        if (block == MaxBlocks) {
            LogEndless(description);
            break;
        }
        auto const recorded = [&](int missing) {
            return values.Recorded && block < values.Recorded->size() ? (*values.Recorded)[block] : missing;
        };
        int value = 0;
        if (auto parts = Split(body, '?'); parts.size() > 1) {
            parts.resize(std::max<std::size_t>(parts.size(), 3));
            bool const isComparison = parts[0].starts_with('$');
            auto const condition = parts[0].substr(isComparison);
            // In a replay the recorded result decides, and a missing one counts as false.
            // Divergence conditions are still evaluated, since they depend on the id in the
            // request.
            if (isReplay && condition.find("(divergence_id=") == condition.npos)
                value = recorded(0) == 1;
            else
                value = isComparison ? now.IsTrue(condition) : now.HasChanged(condition);
            // Equal choices are replaced together and use one recorded value. Blocks inside the
            // chosen text become visible now and are handled in the following rounds; those in the
            // other text are dropped without using an index.
            ReplaceAll(text, "<<" + string(parts[0]) + "?" + string(parts[1]) + "?" + string(parts[2]) + ">>",
                       parts[value ? 1 : 2]);
        } else {
            value = isReplay ? recorded(now.Printed(body)) : now.Value(body);
            // Unlike a choice, only the first block is replaced, so equal numbers each take their
            // own index.
            auto const [place, before, behind] = FindNumberPlace(text, now.IsPrinted(body));
            if (!place) break;
            auto shown = std::to_string(value);
            // Looks for "{<<…>>@" anywhere in the remaining text. A first value of 3 is stored as
            // argument 0 and "0" is written in its place, so "{<<x>>@" becomes "{0@". FillText
            // below gets the values.
            if (HasPlainBlock(text, "{", "@")) {  // with a plural form, all numbers are passed as arguments
                arguments.emplace_back(std::exchange(shown, std::to_string(arguments.size())));
            }
            text.replace(place.from, place.to - place.from, before + shown + behind);
        }
        if (values.ValueList) values.ValueList->push_back(value);
    }
    text = values.Call ? values.Call->Self.GetBattle().context->FillText(text, arguments)
                       : values.FillText(text, arguments);
    // The master text holds a backslash and an 'n' as two characters. Done last, so it also covers
    // what FillText returned.
    ReplaceAll(text, "\\n", "\n");
    return text;
}

// ---- of a card
namespace {
// Clears the context on every way out of the scope. It sets null and not the previous value, so
// two of these must not be nested.
struct InSideLog {  // texts may depend on the skill that the log line is about
    IBattleContext& context;
    InSideLog(IBattleContext& c, const SideLogInfo* info) : context(c) { context.SideLogSkill = info; }
    ~InSideLog() { context.SideLogSkill = nullptr; }
};

// The skill that this card gave to its leader, for texts that count such skills separately.
SkillBase* IndividualSkill(BattleCardBase& card) {
    // Matches the leader's skill by the card whose skill attached it, compared by Index.
    return card.Self().Class().Skills().Find([&](const SkillBase& skill) {
        auto const* creator = skill.GetAttachSkill();
        return skill.HasIndividualId() && skill.IsAttachedSkill && creator && creator->OwnerCard->Index == card.Index;
    });
}

string ConvertSkillDescription(BattleCardBase& card, string_view description, const DescriptionRequest& request,
                               const std::vector<int>* recorded) {
    auto const contains = [](string_view text, string_view what) { return text.find(what) != text.npos; };
    auto& context = *card.GetBattle().context;
    InSideLog const inSideLog(context, request.SideLog);

    // A log line about the opponent must not reveal their hand or deck.
    auto const variables =
        contains(description, "<<${") ? GetSkillDescriptionVariables(description) : string(description);
    // Where a description has "<<${", only the counted values and selectable texts are searched,
    // so a mention of the hand in a condition alone doesn't hide anything.
    bool const isHidden = card.IsInHand() || (contains(variables, "{me.inplay.class.count}") &&
                                              (contains(variables, ToStringCustom(ContentKeyword::hand)) ||
                                               contains(variables, ToStringCustom(ContentKeyword::deck))));
    bool const isOpponentLog = request.SideLog && !card.IsPlayer() && !context.IsAdminWatch();
    DescriptionValues values{nullptr, request.DivergenceId, request.ValueList, recorded};
    // Call is still null here, so the text shows printed numbers and recorded ones are ignored
    // too. ValueList receives the printed numbers.
    if (request.IsSkipOption || (isHidden && isOpponentLog)) return ConvertSkillDescriptionText(description, values);

    auto const* copied = request.Buff && request.Buff->IsCopied ? request.Buff : nullptr;
    auto* owner = &card;
    // A copied buff is evaluated from the side of card.Opponent(), with the card that the skill
    // came from as owner. If that card is null, the described card is used.
    if (copied) owner = copied->SkillFrom ? copied->SkillFrom->OwnerCard.Get() : copied->OwnerCard.Get();
    auto* skill =
        contains(description, ToStringCustom(ContentKeyword::is_individual)) ? IndividualSkill(card) : nullptr;
    SkillConditionCheckerOption const nothing;
    SkillFilterVariable const call(copied ? card.Opponent() : card.Self(), owner ? *owner : card, nothing, skill);
    // Points to a local object, so values must not outlive this function.
    values.Call = &call;
    return ConvertSkillDescriptionText(description, values);
}

string_view TextOf(const BattleCardBase& card, bool isEvolveText) {
    // Special skill cards keep their text in their skill and have no evolved text. The cast relies
    // on this check.
    if (card.IsSpecialSkill())
        return isEvolveText ? "" : string_view(static_cast<const SpecialSkillBattleCard&>(card).Skill->SkillDescText);
    return isEvolveText ? card.BaseParameter->EvoSkillDescription() : card.BaseParameter->SkillDescription();
}
string Describe(BattleCardBase& card, const DescriptionRequest& request, bool isEvolveText) {
    auto const& context = *card.GetBattle().context;
    auto const* recorded = request.SideLogValueList;
    // Recorded values have an order: buff details come first if they are shown, not empty and not
    // for a log line, then the list of the request, then the list of the card. Normal and evolved
    // texts have separate lists because their blocks differ.
    if (auto const* all = context.RecordedDescriptions(card)) {
        auto const& detail = isEvolveText ? all->BuffDetailEvoValueList : all->BuffDetailValueList;
        if (!request.SideLog && context.IsShowBuffDetail(card) && !detail.empty())
            recorded = &detail;
        else if (!recorded)
            recorded = isEvolveText ? &all->EvoValueList : &all->ValueList;
    }
    return ConvertSkillDescription(card, TextOf(card, isEvolveText), request, recorded);
}
}  // namespace

string SkillDescription(BattleCardBase& card, const DescriptionRequest& request) {
    return Describe(card, request, false);
}
string EvoSkillDescription(BattleCardBase& card, const DescriptionRequest& request) {
    return Describe(card, request, true);
}
string GetCardSkillDescription(BattleCardBase& card, const SideLogInfo* sideLog, std::optional<bool> isEvolveText) {
    // For cards that aren't units, isEvolveText is ignored and the normal text is used.
    return Describe(card, {.SideLog = sideLog}, card.IsUnit() && isEvolveText.value_or(card.IsEvolution));
}
string CopiedSkillDescription(BattleCardBase& card, string_view description, std::vector<int>* valueList) {
    // No recorded values are passed, so in a replay numbers fall back to the printed ones.
    return ConvertSkillDescription(card, description, {.ValueList = valueList}, nullptr);
}
string CopiedSkillDescriptionInReplay(BattleCardBase& card, const BuffInfo* buff, const std::vector<int>& recorded,
                                      bool isEvolveText) {
    // Bypasses Describe, so the given list is used even if the context has other recorded values
    // for the card.
    return ConvertSkillDescription(card, TextOf(card, isEvolveText), {.Buff = buff}, &recorded);
}

int GetInductionLabelNumber(BattleCardBase& card) {
    auto* skill = card.InductionNumberSkill();
    // -1 means that the card has no such skill.
    if (!skill) return -1;
    SkillTextProblems ignored;
    SkillConditionCheckerOption const nothing;
    // The icon text is parsed like an option column, and its induction value is then evaluated for
    // this card. Unknown words in it are not reported.
    SkillOptions const options(skill->BuildInfo->Presentation->icon, ignored);
    return SkillOptionValue(options, SkillFilterVariable(card.Self(), card, nothing)).GetInt(ContentKeyword::induction);
}
bool IsHaveBurialRiteJudgeBothFlag(const BattleCardBase& card) {
    bool judges[2] = {};
    for (auto& skill : card.Skills())
        for (auto const& checker : skill.Declaration().ConditionFilterCollection.ConditionCheckerFilterList)
            if (checker.Is(ContentKeyword::burial_rite)) judges[checker.Flag] = true;
    return judges[0] && judges[1];
}
}  // namespace battle
