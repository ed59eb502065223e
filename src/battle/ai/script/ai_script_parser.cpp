/*
 * Turns single words of the script texts into tokens or tag types. ConvertWordToToken tries a word
 * as a number, then as an operator, then in the vocabulary, and last as a "#" text or an "@" card
 * id; the first match wins. The vocabulary and the tag table are built on first use from the lists
 * in ai_script_words.h and only read afterwards. KeepText owns the strings that text tokens point
 * to. An unknown word gives false for a token and None for a tag.
 */
#include <charconv>
#include <iterator>
#include <mutex>
#include <unordered_map>
#include <unordered_set>

#include "battle/ai/ai_console.h"
#include "battle/ai/script/ai_expressions.h"

namespace battle::ai {
// ---- tokens
AIScriptToken AIScriptToken::Number(float value) {
    AIScriptToken token;
    token.Value = value;
    return token;
}
AIScriptToken AIScriptToken::Operator(AIScriptTokenType type) {
    AIScriptToken token;
    token.Type = type;
    return token;
}
// The number goes into Word and again into Value. The float holds it exactly, since the largest,
// PLAY_COUNT_EQL, is only 1014.
AIScriptToken AIScriptToken::Argument(AIScriptTokenArgType word, bool isNot) {
    AIScriptToken token;
    token.Type = AIScriptTokenType::ARG;
    token.Word = std::int16_t(word);
    token.Value = float(word);
    token.IsNot = isNot;
    return token;
}
// A text is stored as an argument of type AI_TRIBE. The token holds only a view, so KeepText has
// to supply storage that outlives the caller's text.
AIScriptToken AIScriptToken::TextToken(std::string_view text, bool isNot) {
    auto token = Argument(AIScriptTokenArgType::AI_TRIBE, isNot);
    token.Text = KeepText(text);
    return token;
}
AIScriptToken AIScriptToken::CardId(int id, bool isNot) {
    AIScriptToken token;
    token.Type = AIScriptTokenType::ID;
    token.ID = id;
    token.IsNot = isNot;
    return token;
}
AIScriptToken AIScriptToken::Variable(AIScriptTokenVariableType word) {
    AIScriptToken token;
    token.Type = AIScriptTokenType::VARIABLE;
    token.Word = std::int16_t(word);
    return token;
}
AIScriptToken AIScriptToken::Function(AIScriptTokenFuncType word, int argCount) {
    AIScriptToken token;
    token.Type = AIScriptTokenType::FUNC;
    token.Word = std::int16_t(word);
    token.ArgCount = std::int16_t(argCount);
    return token;
}
// The higher number binds tighter: in 1 + 2 * 3, MULTI has 2 and PLUS 0. PLUS and MINUS share the
// default 0 with numbers, brackets and the comma, so 0 alone doesn't show that a token is an
// operator.
int AIScriptToken::Priority() const {
    using enum AIScriptTokenType;
    switch (Type) {
        case FUNC:
            return 6;
        case MAX:
        case MIN:
            return 3;
        case MULTI:
        case DIV:
        case REMAIN:
            return 2;
        // Comparisons rank below the 0 of PLUS, so both sides are summed before they are compared;
        // AND and OR rank lower still, so they join finished comparisons.
        case MORE_THAN:
        case LESS_THAN:
        case MORE_EQUAL:
        case LESS_EQUAL:
        case EQUAL:
            return -1;
        case AND:
            return -2;
        case OR:
            return -3;
        default:
            return 0;
    }
}
// Text and ID count as well as the word, so two AI_TRIBE tokens with different texts are not
// equal.
bool AIScriptToken::IsEqual(const AIScriptToken& other) const {
    return Type == other.Type && IsNot == other.IsNot && Word == other.Word && ArgCount == other.ArgCount &&
           Value == other.Value && ID == other.ID && Text == other.Text && Expression == other.Expression;
}

// ---- words
namespace {
using WordTokens = std::unordered_map<std::string_view, AIScriptToken>;
// Arguments, variables and functions share one map and are entered in that order, so a name found
// in two lists would go to the later one. The keys are views on string literals, which live as
// long as the program.
const WordTokens& Vocabulary() {
    static const WordTokens all = [] {
        using enum AIScriptTokenArgType;
        WordTokens words;
        auto const addArgument = [&](AIScriptTokenArgType word) {
            switch (word) {
                case AI_FILTER_INITIAL_START:  // only set by code
                case AI_FILTER_INITIAL_END:
                case BUFFED_FOLLOWER_CARD_TYPE:
                case TARGET_ID:
                case AI_TRIBE:
                case SELECT_LOGIC_TYPE_BEGIN:
                case SELECT_LOGIC_TYPE_END:
                    return;
                default:
                    // Texts write OPPONENT as "ENEMY"; the word "OPPONENT" itself is not known.
                    words[word == OPPONENT ? "ENEMY" : ToString(word)] = AIScriptToken::Argument(word);
            }
        };
        for (int i = 0; i <= int(SELECT_LOGIC_TYPE_END); ++i) addArgument(AIScriptTokenArgType(i));
        // A second loop is needed because the numbers jump from 169 to 1001, with no words
        // between.
        for (int i = int(LIFE_INF); i <= int(PLAY_COUNT_EQL); ++i) addArgument(AIScriptTokenArgType(i));
        // Starts at 1 because the variable NONE would overwrite the argument NONE entered above.
        for (int i = 1; i <= int(AIScriptTokenVariableType::EVO_COUNT_IN_SIMULATION); ++i) {
            auto const word = AIScriptTokenVariableType(i);
            words[ToString(word)] = AIScriptToken::Variable(word);
        }
        for (int i = 0; i < int(AIScriptTokenFuncType::NONE); ++i) {
            auto const word = AIScriptTokenFuncType(i);
            words[word == AIScriptTokenFuncType::EVAL_CHANT_COUNT_CHANGE       ? "EVAL_COUNTDOWN"
                  : word == AIScriptTokenFuncType::EVAL_CHANT_COUNT_CHANGE_ALL ? "EVAL_ALL_COUNTDOWN"
                                                                               : ToString(word)] =
                AIScriptToken::Function(word);
        }
        return words;
    }();
    return all;
}
const std::unordered_map<std::string_view, AIScriptTokenType> OperatorWords = {{"+", AIScriptTokenType::PLUS},
                                                                               {"-", AIScriptTokenType::MINUS},
                                                                               {"*", AIScriptTokenType::MULTI},
                                                                               {"/", AIScriptTokenType::DIV},
                                                                               {"%", AIScriptTokenType::REMAIN},
                                                                               {"(", AIScriptTokenType::LEFT_BLACKET},
                                                                               {")", AIScriptTokenType::RIGHT_BLACKET},
                                                                               {",", AIScriptTokenType::COMMA},
                                                                               {">", AIScriptTokenType::MORE_THAN},
                                                                               {"<", AIScriptTokenType::LESS_THAN},
                                                                               {">=", AIScriptTokenType::MORE_EQUAL},
                                                                               {"<=", AIScriptTokenType::LESS_EQUAL},
                                                                               {"==", AIScriptTokenType::EQUAL},
                                                                               {"max", AIScriptTokenType::MAX},
                                                                               {"min", AIScriptTokenType::MIN},
                                                                               {"|", AIScriptTokenType::OR},
                                                                               {"&", AIScriptTokenType::AND}};

// Reads numbers the same way in every country: with a decimal point, and with commas only before it.
template <class N>
bool ReadNumber(std::string_view text, N& number) {
    auto const isBlank = [](char c) { return c == ' ' || (c >= '\t' && c <= '\r'); };
    while (!text.empty() && isBlank(text.front())) text.remove_prefix(1);
    while (!text.empty() && isBlank(text.back())) text.remove_suffix(1);
    auto digits = text;
    if (!digits.empty() && (digits[0] == '+' || digits[0] == '-')) digits.remove_prefix(1);
    // Leaves "+", "-" and "," to the operator table, and rejects words such as "inf" and "nan",
    // which from_chars would accept.
    if (digits.empty() || !(digits[0] == '.' || (digits[0] >= '0' && digits[0] <= '9'))) return false;
    // from_chars takes a leading minus but no plus.
    if (text[0] == '+') text = digits;
    // In "1,234.5" the last comma is at 1 and the point at 5, so the commas go and 1234.5 is read.
    // In "1.5,2" the comma comes after the point, stays, and makes the final test fail. The second
    // call finds no comma, so it goes no deeper. Integers skip this step and fail on a comma.
    if constexpr (std::is_floating_point_v<N>)
        if (auto const comma = text.rfind(','); comma < text.find('.')) {
            std::string plain(text);
            std::erase(plain, ',');
            return ReadNumber(plain, number);
        }
    auto const read = std::from_chars(text.data(), text.data() + text.size(), number);
    // The whole text must be used up: "12x" fails although number already holds 12, so callers
    // must not use number after false.
    return read.ec == std::errc() && read.ptr == text.data() + text.size();
}
}  // namespace

// Numbers are tried before operators, so "-3" is one number while "-" is MINUS. When the result is
// false, token is left as it was.
bool ConvertWordToToken(std::string_view word, AIScriptToken& token) {
    float number = 0;
    if (ReadNumber(word, number)) {
        token = AIScriptToken::Number(number);
        return true;
    }
    if (auto const symbol = OperatorWords.find(word); symbol != OperatorWords.end()) {
        token = AIScriptToken::Operator(symbol->second);
        return true;
    }
    bool const isNot = word.starts_with('!');
    if (isNot) word.remove_prefix(1);
    if (auto const known = Vocabulary().find(word); known != Vocabulary().end()) {
        token = known->second;
        // A "!" in front of a variable or function is accepted but has no effect; only arguments
        // keep it.
        token.IsNot = isNot && token.IsArg();
        return true;
    }
    int id = 0;
    // Any text after "#" is accepted. An id is read as an int, because a float can't hold every
    // whole number above 16777216; "@12.5" is therefore no id.
    if (word.starts_with('#'))
        token = AIScriptToken::TextToken(word.substr(1), isNot);
    else if (word.starts_with('@') && ReadNumber(word.substr(1), id))
        token = AIScriptToken::CardId(id, isNot);
    else
        return false;
    return true;
}

// The lookup minds upper and lower case: PlayBonus is written "playBonus", and "PlayBonus" is
// unknown. An empty word gives None without a log entry.
AIPlayTagType ConvertWordToTagType(std::string_view word) {
    using enum AIPlayTagType;
    static const auto types = [] {
        // Rows for the types whose word is not simply the member name with a small first letter.
        static constexpr std::pair<AIPlayTagType, std::string_view> Others[] = {
            {PlayoutDamageBonus, "playoutDamageB"},
            {AllyPlayBonus, "allyPlayB"},
            {TurnStartAttack, "turnStartA"},
            {PlayoutAttackBonus, "playoutAtkB"},
            {ReincarnationSimulation, "reincarnation"},
            {MemberBattleBonus, "memBattleB"},
            {EnemyBattleBonus, "enemyBattleB"},
            {MulliganKeep, "mlgKeep"},
            {MulliganChange, "mlgChange"},
            {PlayRecoverPP, "playRecoverPp"},
            {BuffRecoverPP, "buffRecoverPp"},
            {EmoteOnPlay, "emoOnPlay"},
            {EmoteOnEvo, "emoOnEvo"},
            {EmoteOnAtk, "emoOnAtk"},
            {EmoteOnDestroy, "emoOnDestroy"},
            {EmoteOnTurnEnd, "emoOnTurnEnd"},
            {BuffActivateCounnt, "buffActivateCount"},
            {AllyClashDamage, ""},
            {AttachTag_Start, ""},
            {FusionAttachTag, ""},
            {AttachTag_End, ""}};
        std::unordered_map<std::string, AIPlayTagType> words;
        for (int i = 0; i < int(None); ++i) {
            auto const* other = std::find_if(std::begin(Others), std::end(Others),
                                             [&](auto const& row) { return row.first == AIPlayTagType(i); });
            std::string name(other == std::end(Others) ? ToString(AIPlayTagType(i)) : other->second);
            // Guards name[0] below, which needs at least one character.
            if (name.empty()) continue;
            // Setting this bit makes a capital ASCII letter small: 'P' is 0x50 and becomes 0x70,
            // 'p'. A small letter already has the bit and stays the same.
            name[0] |= ' ';
            words[name] = AIPlayTagType(i);
        }
        return words;
    }();
    if (word.empty()) return None;
    auto const found = types.find(std::string(word));
    if (found != types.end()) return found->second;
    LogError("AICardData Unknown tag : " + std::string(word));
    return None;
}
// Gives 0 for anything that is not a whole int, such as "12x" or a number too large for int.
int ParseInt(std::string_view number) {
    int value = 0;
    return ReadNumber(number, value) ? value : 0;
}
// Equal texts share one stored string. The set only grows and its nodes don't move when it
// rehashes, so a returned view stays valid after the lock is released. The set is never destroyed,
// so views also hold while the program shuts down.
std::string_view KeepText(std::string_view text) {
    static std::mutex lock;
    static auto& texts = *new std::unordered_set<std::string>;
    std::lock_guard guard(lock);
    return *texts.emplace(text).first;
}
int TextHash(std::string_view text) {
    std::uint32_t hash = 2166136261u;
    // FNV-1a: xor first, then multiply, with the overflow wrapping at 32 bits. The cast to uint8_t
    // gives the same hash whether char is signed or not. The final int may be negative.
    for (char const c : text) hash = (hash ^ std::uint8_t(c)) * 16777619u;
    return int(hash);
}
}  // namespace battle::ai
