/*
 * Turns script text into a list of tokens in postfix order and answers questions about it. The
 * constructor cuts the text at spaces and feeds each token to PostfixWriter, which holds operators
 * and functions on a stack until their operands are written. Values are then worked out by
 * CalculateExpression from the stored list, while the shape methods only inspect its tokens.
 * CreateCalculationToken checks that the list is well formed and packs a copy into a single token.
 */
#include <array>
#include <stdexcept>

#include "battle/ai/script/ai_calculator.h"

namespace battle::ai {
// ---- converting words to tokens in postfix order
namespace {
// Each argument of a function is treated as its own bracket, so f ( a , g ( b ) ) comes out as a b
// g f, with ArgCount 2 on f and 1 on g. Read takes the tokens in order, and Finish must come last,
// as it empties the writer.
class PostfixWriter {
    using enum AIScriptTokenType;

public:
    void Read(AIScriptToken token) {
        switch (token.Type) {
            case NUMERIC:
            case ARG:
            case VARIABLE:
            case ID:
                out_.push_back(std::move(token));
                return;
            case COMMA:
                // Ends the argument before the comma, which writes its waiting operators and drops
                // its bracket. A new bracket is then opened for the next argument. Closing first
                // also pops a finished inner function, so the count below goes to the outer one.
                CloseBracket();
                if (function_ >= 0) ++stack_[std::size_t(function_)].ArgCount;
                [[fallthrough]];
            case LEFT_BLACKET:
                stack_.push_back(AIScriptToken::Operator(LEFT_BLACKET));
                return;
            case RIGHT_BLACKET:
                CloseBracket();
                return;
            default:
                // Equal priority is written out too, which groups operators from the left: a op b
                // op c becomes a b op c op.
                while (!stack_.empty() && stack_.back().Type != LEFT_BLACKET &&
                       stack_.back().Priority() >= token.Priority())
                    WriteTop();
                if (token.Type == FUNC) {
                    // Starts at 1 because commas only separate arguments: two commas make 3.
                    token.ArgCount = 1;
                    function_ = int(stack_.size());
                }
                stack_.push_back(std::move(token));
        }
    }
    AITokenList Finish() {
        while (!stack_.empty()) WriteTop();
        return std::move(out_);
    }

private:
    AIScriptToken Pop() {
        auto top = std::move(stack_.back());
        stack_.pop_back();
        // After the pop, the stack size equals the position of the token just removed, so a match
        // means the current function has left. The search goes down to the next function, or to -1
        // if there is none.
        if (function_ == int(stack_.size())) {  // commas now belong to the outer function
            do --function_;
            while (function_ >= 0 && stack_[std::size_t(function_)].Type != FUNC);
        }
        return top;
    }
    void WriteTop() { out_.push_back(Pop()); }
    void CloseBracket() {
        while (!stack_.empty()) {
            auto top = Pop();
            if (top.Type == LEFT_BLACKET) return;
            out_.push_back(std::move(top));
        }
    }
    AITokenList out_, stack_;
    int function_ = -1;  // the function whose arguments are being read, as its position in stack_
};
}  // namespace

// Only spaces separate words, so brackets and commas need spaces around them to be read as tokens
// of their own.
AIPolishConvertedExpression::AIPolishConvertedExpression(std::string_view text, bool isMultiplyMarked)
    : Hash(TextHash(text)), IsMultiplyMarked(isMultiplyMarked) {
    PostfixWriter writer;
    while (!text.empty()) {
        auto const end = std::min(text.find(' '), text.size());
        AIScriptToken token;
        // Two spaces in a row give an empty word, which is skipped, and words that cannot be
        // converted are left out.
        if (end > 0 && ConvertWordToToken(text.substr(0, end), token)) writer.Read(std::move(token));
        // The last word has no space after it, so the step is capped at the text's size;
        // remove_prefix may not go beyond it.
        text.remove_prefix(std::min(end + 1, text.size()));
    }
    TokenList = writer.Finish();
}

// ---- values
float AIPolishConvertedExpression::EvalArg(AIVirtualCard* tagOwner, const PlayPtn& playPtn, AIVirtualField& field,
                                           AISituationInfo* situation) const {
    return CalculateExpression(TokenList, playPtn, field, tagOwner, situation);
}
// No condition counts as met; otherwise 0 and negative results fail.
bool AIPolishConvertedExpression::CheckCondition(AIVirtualCard* tagOwner, const PlayPtn& playPtn, AIVirtualField& field,
                                                 AISituationInfo* situation) const {
    return TokenList.empty() || EvalArg(tagOwner, playPtn, field, situation) > 0;
}

// ---- shape
int AIPolishConvertedExpression::EvalID() const {
    return TokenList.size() == 1 && TokenList[0].Type == AIScriptTokenType::ID ? TokenList[0].ID : 0;
}
// Looks at the first token alone, so a longer expression that starts with an id passes here while
// EvalID gives 0 for it.
bool AIPolishConvertedExpression::IsID() const {
    return !TokenList.empty() && TokenList[0].Type == AIScriptTokenType::ID;
}
std::vector<int> AIPolishConvertedExpression::GetReferringIDLists() const {
    std::vector<int> ids;
    for (auto const& token : TokenList)
        if (token.Type == AIScriptTokenType::ID) ids.push_back(token.ID);
    return ids;
}
std::string_view AIPolishConvertedExpression::EvalText() const {
    return TokenList.size() == 1 && TokenList[0].IsTextToken() ? TokenList[0].Text : std::string_view();
}
// Nothing is calculated: a longer expression gives false even if its result would be 0.
bool AIPolishConvertedExpression::IsZeroOrNone() const {
    if (TokenList.size() != 1) return TokenList.empty();
    auto const& token = TokenList[0];
    return (token.IsArg() && token.ArgumentType() == AIScriptTokenArgType::NONE) ||
           (token.Type == AIScriptTokenType::NUMERIC && token.Value == 0);
}
bool AIPolishConvertedExpression::IsMathematicExpress() const {
    return TokenList.size() > 1 || (TokenList.size() == 1 && (TokenList[0].Type == AIScriptTokenType::NUMERIC ||
                                                              TokenList[0].Type == AIScriptTokenType::VARIABLE));
}
bool AIPolishConvertedExpression::IsCertainArgumentTypeExpress(AIScriptTokenArgType type) const {
    return TokenList.size() == 1 && TokenList[0].IsArg() && TokenList[0].ArgumentType() == type;
}
// Arguments lie in the same flat list as the functions that take them, so a listed function is
// found at whatever depth it was nested.
bool AIPolishConvertedExpression::IsHoldingEVAL() const {
    using enum AIScriptTokenFuncType;
    static constexpr AIScriptTokenFuncType EvalFuncList[] = {EVAL_ALL_DAMAGE,
                                                             EVAL_TARGETING_DAMAGE,
                                                             EVAL_TARGETING_AND_RANDOM_MULTI_DAMAGE,
                                                             EVAL_ALL_DESTROY,
                                                             EVAL_ALL_BOUNCE,
                                                             EVAL_TARGETING_BOUNCE,
                                                             EVAL_TARGETING_BANISH,
                                                             EVAL_RANDOM_BANISH,
                                                             EVAL_ALL_BANISH,
                                                             EVAL_ALL_METAMORPHOSE,
                                                             EVAL_TARGETING_METAMORPHOSE,
                                                             EVAL_ALL_BUFF,
                                                             EVAL_RANDOM_BUFF,
                                                             EVAL_TARGETING_DESTROY,
                                                             EVAL_TARGETING_HEAL,
                                                             EVAL_ALL_HEAL,
                                                             EVAL_RANDOM_BOUNCE,
                                                             EVAL_RANDOM_DESTROY,
                                                             EVAL_RANDOM_METAMORPHOSE,
                                                             EVAL_RANDOM_MULTI_DAMAGE,
                                                             EVAL_RANDOM_MULTI_SELECT_DAMAGE,
                                                             EVAL_OLDEST_DAMAGE};
    return std::any_of(TokenList.begin(), TokenList.end(), [](const AIScriptToken& token) {
        return token.Type == AIScriptTokenType::FUNC &&
               std::find(std::begin(EvalFuncList), std::end(EvalFuncList), token.FuncType()) != std::end(EvalFuncList);
    });
}
// Counts through the list as an evaluation would, without computing values. For a b +, the count
// goes 1, 2 and back to 1, since the operator takes two and leaves one.
AIScriptToken AIPolishConvertedExpression::CreateCalculationToken() const {
    int values = 0;
    for (auto const& token : TokenList) {
        bool const isValue = token.Type == AIScriptTokenType::NUMERIC || token.Type == AIScriptTokenType::ARG ||
                             token.Type == AIScriptTokenType::VARIABLE || token.Type == AIScriptTokenType::ID;
        int const taken = isValue ? 0 : token.Type == AIScriptTokenType::FUNC ? token.ArgCount : 2;
        if (values < taken || token.Type == AIScriptTokenType::LEFT_BLACKET)
            throw std::invalid_argument("a filter lacks operands");
        values += 1 - taken;
    }
    // An empty expression ends with 0 values and is refused here too.
    if (values != 1) throw std::invalid_argument("a filter gives more than one value");
    AIScriptToken token;
    token.Type = AIScriptTokenType::FUNC;
    token.Word = std::int16_t(AIScriptTokenFuncType::NONE);
    // The token shares ownership of a copy, so it stays usable after this expression is gone.
    token.Expression = std::make_shared<AITokenList>(TokenList);
    return token;
}
}  // namespace battle::ai
