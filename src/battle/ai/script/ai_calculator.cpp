/*
 * Evaluates postfix expressions of the AI script with a small fixed stack. The two entry functions
 * settle on an owner card and start a Calculation, which pushes operands and replaces them with
 * the result of each operator or function. Operands keep a pointer to their token, so functions
 * can receive words as written, and with a candidate card a word or id becomes 1 or 0 depending on
 * whether the card matches. Nested calculations share a depth counter in the field's AI, which
 * ends runaway recursion with the result 0.
 */
#include "battle/ai/script/ai_calculator.h"

#include <cmath>

#include "battle/ai/effects/effects.h"

namespace battle::ai {
// Comparisons and logic give 1 or 0, so their results can be used in further arithmetic. A type
// that is no operator gives 0.
float CalculateByOperatorSymbol(AIScriptTokenType type, float left, float right) {
    using enum AIScriptTokenType;
    switch (type) {
        case PLUS:
            return left + right;
        case MINUS:
            return left - right;
        case MULTI:
            return left * right;
        case DIV:
            return left / right;
        case REMAIN:
            // The result takes the sign of the left operand: -5 and 3 give -2.
            return std::fmod(left, right);
        case MORE_THAN:
            return left > right;
        case LESS_THAN:
            return left < right;
        case MORE_EQUAL:
            return left >= right;
        case LESS_EQUAL:
            return left <= right;
        case EQUAL:
            return left == right;
        case MAX:
            return std::max(left, right);
        case MIN:
            return std::min(left, right);
        case OR:
            // Only values above 0 count as true, so -1 is false here.
            return right > 0 || left > 0;
        case AND:
            return right > 0 && left > 0;
        default:
            return 0;
    }
}

namespace {
// Calculates one expression. Values from the text aren't copied; they point to their tokens.
class Calculation {
public:
    Calculation(const PlayPtn& playPtn, AIVirtualField& field, AIVirtualCard& owner, AISituationInfo* situation,
                AIVirtualCard* candidate)
        : playPtn_(playPtn), field_(field), owner_(owner), situation_(situation), candidate_(candidate) {}

    float Run(AITokens postfix) {
        // The destructor lowers the counter again on every way out, including the early returns
        // below.
        Deeper const deeper(field_.AI->CalculationDepth);
        if (deeper.Depth > Deepest) return 0;
        for (auto const& token : postfix)
            if (!Read(token)) return 0;  // malformed text: too few operands, or far too many
        // Exactly one value must remain: `2 3` without an operator gives 0. NumberOf also turns a
        // lone filter word into its match result.
        return count_ == 1 ? NumberOf(values_[0]) : 0;
    }

private:
    static constexpr int Deepest = 2;  // deeper calls depend on themselves or take too long
    struct Deeper {
        explicit Deeper(int& depth) : Depth(depth) { ++Depth; }
        ~Deeper() { --Depth; }
        int& Depth;
    };
    // The pointer refers to the caller's tokens, which must stay alive during Run.
    struct Value {
        const AIScriptToken* Written;  // null: a calculated value
        float Number;
    };
    static constexpr int Room = 48;

    bool Push(const AIScriptToken* written, float number) {
        if (count_ == Room) return false;
        values_[count_++] = {written, number};
        return true;
    }
    bool Read(const AIScriptToken& token) {
        switch (token.Type) {
            case AIScriptTokenType::NUMERIC:
            case AIScriptTokenType::ARG:
            case AIScriptTokenType::ID:
                return Push(&token, token.Value);
            case AIScriptTokenType::VARIABLE: {
                float value = 0;
                // A variable without a value pushes nothing and isn't an error by itself. In `x 1
                // +` the operator then finds one operand, and the whole result is 0.
                return !CalculateVariableToken(token, playPtn_, field_, &owner_, situation_, value) ||
                       Push(nullptr, value);
            }
            case AIScriptTokenType::FUNC:
                return Call(token);
            default: {
                if (count_ < 2) return false;
                // The left operand was pushed first and lies lower on the stack: `7 2 -` gives 5.
                count_ -= 2;
                auto const left = NumberOf(values_[count_]), right = NumberOf(values_[count_ + 1]);
                return Push(nullptr, CalculateByOperatorSymbol(token.Type, left, right));
            }
        }
    }
    // Returns a word or id as a number. In a filter, this tells whether the candidate matches it.
    float NumberOf(const Value& value) {
        auto const* token = value.Written;
        // Calculated values and plain expressions skip the matching, so a word then counts as its
        // stored number.
        if (!token || !candidate_) return value.Number;
        if (token->Type == AIScriptTokenType::ID)
            return (candidate_->BaseParameter.BaseId == token->ID) != token->IsNot;
        if (!token->IsArg()) return value.Number;
        return CheckFilterPassOrNot(*candidate_, {token->ArgumentType(), token->IsNot, false, -1, token->Text}, &owner_,
                                    playPtn_, situation_);
    }
    bool Call(const AIScriptToken& function) {
        int const argCount = function.ArgCount;
        if (argCount > count_) return false;
        count_ -= argCount;
        // The popped entries stay readable until the next Push, which happens only after the
        // function has been calculated.
        auto const* first = values_ + count_;
        bool isAsWritten = true;  // if true, the arguments are next to each other in the text
        for (int i = 0; i < argCount; ++i) isAsWritten = isAsWritten && first[i].Written;
        // Declared outside the branch because `arguments` may point into it until the call ends.
        // For the arguments `a` and `1 + 2` it holds the word and the number 3.
        AITokenList made;
        if (!isAsWritten)
            for (int i = 0; i < argCount; ++i)
                made.push_back(first[i].Written ? *first[i].Written : AIScriptToken::Number(first[i].Number));
        // With no arguments `first` points to no valid entry, so the empty list is used instead.
        AITokens const arguments = isAsWritten && argCount > 0 ? AITokens(first->Written, std::size_t(argCount)) : made;
        return Push(nullptr, CalculateFunctionToken(function, {arguments, field_, owner_, playPtn_, situation_}));
    }

    const PlayPtn& playPtn_;
    AIVirtualField& field_;
    AIVirtualCard& owner_;
    AISituationInfo* situation_;
    AIVirtualCard* candidate_;
    Value values_[Room];
    int count_ = 0;
};
}  // namespace

float CalculateExpression(AITokens postfix, const PlayPtn& playPtn, AIVirtualField& field, AIVirtualCard* tagOwner,
                          AISituationInfo* situation) {
    if (postfix.empty()) return 0;
    // A lone number needs neither an owner nor a depth level, so it is right even where deeper
    // calculations give 0.
    if (postfix.size() == 1 && postfix[0].Type == AIScriptTokenType::NUMERIC) return postfix[0].Value;
    if (!tagOwner) tagOwner = field.AllyClass.Get();  // style rules have no card of their own
    return tagOwner ? Calculation(playPtn, field, *tagOwner, situation, nullptr).Run(postfix) : 0;
}
float CalculateForCandidate(AITokens postfix, AIVirtualCard& candidate, const PlayPtn& playPtn, AIVirtualField& field,
                            AIVirtualCard* tagOwner, AISituationInfo* situation) {
    if (!tagOwner) tagOwner = field.AllyClass.Get();
    if (!tagOwner) return 0;
    if (!situation) return Calculation(playPtn, field, *tagOwner, situation, &candidate).Run(postfix);
    // The CANDIDATE filter reads this field. The previous card is put back afterwards, because a
    // calculation for another candidate may still be running around this one.
    auto* const before = std::exchange(situation->CurrentCheckCard, &candidate);
    float const value = Calculation(playPtn, field, *tagOwner, situation, &candidate).Run(postfix);
    situation->CurrentCheckCard = before;
    return value;
}
}  // namespace battle::ai
