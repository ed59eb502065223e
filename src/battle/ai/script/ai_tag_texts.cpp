/*
 * Turns pieces of AI tag text into tags and enum values. SplitTagText cuts a text into its brace
 * blocks, and CreateAIPlayTagFromWords strips the braces from three words before MakePlayTag gets
 * them. The functions that take an AIPolishConvertedExpression map a parsed argument to a class,
 * tribe, side, damage or timing value, with a fallback when the word does not fit. The last two
 * functions build tags from fixed words.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/data/ai_play_tag.h"
#include "masterdata/cards/card_base_prm.h"

namespace battle::ai {
// Only outermost braces cut the text, because start is set when depth leaves 0 and a piece is
// stored when it returns there. The text "heal ;{ a { b } }{ c }" gives "heal", "{ a { b } }" and
// "{ c }". A text without braces gives an empty list; text between or after the blocks is dropped,
// as is a block that never closes.
std::vector<std::string> SplitTagText(std::string_view text) {
    std::vector<std::string> pieces;
    int depth = 0;
    std::size_t start = 0;
    for (std::size_t i = 0; i < text.size(); ++i) {
        if (text[i] == '{') {
            // The two characters before the brace are cut unseen, and the min keeps the length
            // from wrapping below zero for a brace at index 1. With the brace at index 6, the
            // first 4 characters are kept.
            if (pieces.empty() && depth == 0 && i > 0)  // the first part, without the " ;" before the first block
                pieces.emplace_back(text.substr(0, i - std::min<std::size_t>(i, 2)));
            if (depth++ == 0) start = i;
        } else if (text[i] == '}' && depth > 0 && --depth == 0)
            pieces.emplace_back(text.substr(start, i - start + 1));
    }
    return pieces;
}
std::string TrimAttachTagArgument(std::string_view block) {
    if (block.starts_with("{ ")) block.remove_prefix(2);
    // An empty block "{ }" is already down to "}" here, so one character must go, not two. "{ SELF
    // }" loses two at either end and gives "SELF".
    if (block.ends_with('}')) block.remove_suffix(block.ends_with(" }") ? 2 : 1);
    return std::string(block);
}
const AIPlayTag* CreateAIPlayTagFromWords(std::string_view type, std::string_view arg, std::string_view cond) {
    return MakePlayTag({TrimAttachTagArgument(type), TrimAttachTagArgument(arg), TrimAttachTagArgument(cond)});
}

// ---- single words
AIScriptTokenArgType CreateSingleArgType(const AIPolishConvertedExpression& expression,
                                         std::span<const AIScriptTokenArgType> legalTypes) {
    if (expression.TokenList.empty() || !expression.TokenList[0].IsArg()) {
        LogError("CreateSingleArgType error!! arg = null!!!!!");
        return AIScriptTokenArgType::NONE;
    }
    auto const type = expression.TokenList[0].ArgumentType();
    // An illegal word is logged but still returned, so callers need a fallback of their own. An
    // empty legalTypes switches the check off.
    if (!legalTypes.empty() && std::find(legalTypes.begin(), legalTypes.end(), type) == legalTypes.end())
        LogError("Argument is not legalTypes!! argType == " + std::string(ToString(type)));
    return type;
}
int ConvertTokenArgTypeToClanType(AIScriptTokenArgType word) {
    using enum AIScriptTokenArgType;
    // Relies on the enum order: ELF to NEMESIS must be contiguous and in class order, so that ELF
    // gives 1 and the word after it 2.
    return word >= ELF && word <= NEMESIS ? int(word) - int(ELF) + 1 : word == NEUTRAL ? 0 : NoClass;
}
int CreateClassType(const AIPolishConvertedExpression& expression) {
    using enum AIScriptTokenArgType;
    static constexpr AIScriptTokenArgType Classes[] = {NEUTRAL,     ELF,     ROYAL,  WITCH,  DRAGON,
                                                       NECROMANCER, VAMPIRE, BISHOP, NEMESIS};
    // One entry per class plus NEUTRAL, so a changed class count stops the build until this list
    // follows.
    static_assert(std::size(Classes) == quivel::ClassCount + 1);
    return ConvertTokenArgTypeToClanType(CreateSingleArgType(expression, Classes));
}
int ConvertTokenArgTypeToTribeType(AIScriptTokenArgType word) {
    using enum AIScriptTokenArgType;
    using Tribe = quivel::TribeType;
    static constexpr std::pair<AIScriptTokenArgType, Tribe> Tribes[] = {
        {LEGION, Tribe::LEGION},     {LORD, Tribe::LORD},           {WHITE_RITUAL, Tribe::WHITE_RITUAL},
        {ARTIFACT, Tribe::ARTIFACT}, {TESSARO, Tribe::TESSARO},     {MACHINE, Tribe::MACHINE},
        {FOOD, Tribe::FOOD},         {LEVIN, Tribe::LEVIN},         {NATURE, Tribe::NATURE},
        {LOOT, Tribe::LOOTING},      {BANQUET, Tribe::BANQUET},     {HERO, Tribe::HERO},
        {ARMED, Tribe::ARMED},       {HELLBOUND, Tribe::HELLBOUND}, {SCHOOL, Tribe::SCHOOL},
        {CHESS, Tribe::CHESS}};
    for (auto const& [known, tribe] : Tribes)
        if (known == word) return int(tribe);
    return int(Tribe::NONE);
}
int CreateTribeType(const AIPolishConvertedExpression& expression) {
    using enum AIScriptTokenArgType;
    // Must name the same words as the table in ConvertTokenArgTypeToTribeType: a word missing here
    // is logged as illegal, one missing there ends as Tribe::NONE.
    static constexpr AIScriptTokenArgType Tribes[] = {LEGION, LORD,      LEVIN,   WHITE_RITUAL, TESSARO, ARTIFACT,
                                                      FOOD,   LOOT,      MACHINE, NATURE,       BANQUET, HERO,
                                                      ARMED,  HELLBOUND, SCHOOL,  CHESS};
    return ConvertTokenArgTypeToTribeType(CreateSingleArgType(expression, Tribes));
}
AIScriptTokenArgType CreateTokenSideType(const AIPolishConvertedExpression& expression) {
    using enum AIScriptTokenArgType;
    auto const type = AIScriptArgumentExpressions::GetFirstTokenArgType(expression);
    return type == BOTH || type == ALLY || type == OPPONENT || type == SELECTED_TARGET_SIDE ? type : NONE;
}
AIScriptTokenArgType GetDamageTypeFromExprList(const AIPolishConvertedExpression& expression,
                                               bool& isDamageTypeDefinedByMaster) {
    using enum AIScriptTokenArgType;
    auto const type = AIScriptArgumentExpressions::GetFirstTokenArgType(expression);
    // The flag tells a written ALL_DAMAGE from the default, as both return the same value.
    isDamageTypeDefinedByMaster = type >= ALL_DAMAGE && type <= SKILL_DAMAGE;
    return isDamageTypeDefinedByMaster ? type : ALL_DAMAGE;
}
std::vector<AIScriptTokenArgType> InitializeStopTimingList(const AIPolishConvertedExpression& expression) {
    using enum AIScriptTokenArgType;
    static constexpr AIScriptTokenArgType Timings[] = {
        WHEN_ALLY_TURNEND,   WHEN_OPPONENT_TURNEND,   WHEN_LEAVE, WHEN_DAMAGED,
        WHEN_ALLY_TURNSTART, WHEN_OPPONENT_TURNSTART, NONE};
    // A lone token goes through the check that logs illegal words; in a longer list, foreign
    // tokens are skipped silently. Either way the result has at least one entry.
    if (expression.TokenList.size() == 1) return {CreateSingleArgType(expression, Timings)};
    std::vector<AIScriptTokenArgType> timings;
    for (auto const& token : expression.TokenList)
        if (token.IsArg() &&
            std::find(std::begin(Timings), std::end(Timings), token.ArgumentType()) != std::end(Timings))
            timings.push_back(token.ArgumentType());
    if (timings.empty()) timings.push_back(NONE);
    return timings;
}
bool IsInitOfFilterSet(const AIPolishConvertedExpression& expression) {
    using enum AIScriptTokenArgType;
    if (expression.TokenList.empty() || !expression.TokenList[0].IsArg() || expression.TokenList[0].IsNot) return false;
    auto const type = expression.TokenList[0].ArgumentType();
    return type > AI_FILTER_INITIAL_START && type < AI_FILTER_INITIAL_END;
}

// ---- tags that the AI creates itself
const AIPlayTag* CreateTurnStartSubtractCountdownTagForCountdownAmulet() {
    return MakePlayTag({"turnStartSubtractCountdown", "SELF ; ALL_SELECT ; 1 ; ALLY", ""});
}
const AIPlayTag* CreateBasicSkillTag(AIScriptTokenArgType skillType) {
    using enum AIScriptTokenArgType;
    static constexpr AIScriptTokenArgType Given[] = {KILLER, SNEAK,       QUICK,           RUSH,        DRAIN,
                                                     GUARD,  UNTOUCHABLE, FORCE_TARGETING, UNBANISHABLE};
    // Callers must expect nullptr for a keyword outside this list.
    if (std::find(std::begin(Given), std::end(Given), skillType) == std::end(Given)) {
        LogError("AIPlayTagInitializingUtility.CreateBasicSkilltag() error!! skillType:" +
                 std::string(ToString(skillType)) + " is invalid!!");
        return nullptr;
    }
    return MakePlayTag({"giveSkill", std::string(ToString(skillType)), ""});
}
}  // namespace battle::ai
