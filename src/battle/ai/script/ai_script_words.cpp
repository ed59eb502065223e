/*
 * Expands the word lists into name arrays, so that a member's number is also the index of its
 * name.
 */
#include "battle/ai/script/ai_script_words.h"

#include <iterator>

namespace battle::ai {
#define AI_NAME(name) #name,
static constexpr std::string_view ArgNames[] = {AI_ARG_WORDS(AI_NAME)},
                                  ThresholdNames[] = {AI_THRESHOLD_WORDS(AI_NAME)},
                                  VariableNames[] = {AI_VARIABLE_WORDS(AI_NAME)},
                                  FunctionNames[] = {AI_FUNCTION_WORDS(AI_NAME)},
                                  TagNames[] = {AI_PLAY_TAG_TYPES(AI_NAME)};
#undef AI_NAME

template <std::size_t N>
static std::string_view NameAt(const std::string_view (&names)[N], int at) {
    // A negative number becomes huge as unsigned, so it gives "?" like one past the end.
    return unsigned(at) < N ? names[at] : "?";
}
std::string_view ToString(AIScriptTokenArgType word) {
    // Threshold words count from LIFE_INF: LIFE_SUP is 1005, so its index is 4. Numbers from 170
    // to 1000 belong to no name and give "?".
    int const at = int(word) - int(AIScriptTokenArgType::LIFE_INF);
    return at < 0 ? NameAt(ArgNames, int(word)) : NameAt(ThresholdNames, at);
}
std::string_view ToString(AIScriptTokenVariableType word) { return NameAt(VariableNames, int(word)); }
std::string_view ToString(AIScriptTokenFuncType word) { return NameAt(FunctionNames, int(word)); }
std::string_view ToString(AIPlayTagType type) { return NameAt(TagNames, int(type)); }
}  // namespace battle::ai
