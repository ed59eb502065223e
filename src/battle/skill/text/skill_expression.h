// Numbers in card texts, for example "3", "PLAY_COUNT*2" or "{me.hand.count}-1". Parsed once, evaluated when needed.
#pragma once
#include <cstdint>
#include <memory>
#include <string_view>

#include "battle/skill/text/skill_text.h"

namespace battle {
struct SkillFilterVariable;

// Quantities that options name in capitals.
enum class OptionVariable : std::uint8_t {
    PLAY_COUNT,
    HAND_COUNT,
    HAND_SPACE_COUNT,
    CHANT_COUNT,
    CHARGE_COUNT,
    DROP_COUNT,
    RETURN_COUNT,
    INPLAY_ME_COUNT,
    INPLAY_OP_COUNT,
    INPLAY_UNIT_ME_COUNT,
    INPLAY_UNIT_OP_COUNT,
    CLASS_ME_LIFE,
    CLASS_OP_LIFE,
    ADD_CHARGE_COUNT,
    ADD_ODD_CHARGE_COUNT,
    ADD_EVEN_CHARGE_COUNT,
    Count
};

enum class CompareOp : std::uint8_t {
    Never,
    Equal,
    NotEqual,
    Less,
    LessEqual,
    Greater,
    GreaterEqual,
    NearestAbove,
    NearestFrom,
    NearestBelow,
    NearestUpTo  // ">:", ">:=", "<:", "<:=": the nearest value among all cards
};
CompareOp ParseCompare(std::string_view op);  // Never if unknown
std::string_view ToString(CompareOp);
constexpr bool IsNearest(CompareOp op) { return op >= CompareOp::NearestAbove; }
constexpr bool Compare(CompareOp op, int left, int right) {
    switch (op) {
        case CompareOp::Equal:
            return left == right;
        case CompareOp::NotEqual:
            return left != right;
        case CompareOp::Less:
            return left < right;
        case CompareOp::LessEqual:
            return left <= right;
        case CompareOp::Greater:
            return left > right;
        case CompareOp::GreaterEqual:
            return left >= right;
        default:
            return false;
    }
}

class Expression {
public:
    Expression(int number = 0) : number_(number) {}
    // For conditions and counts.
    static Expression ParseInt(std::string_view text, SkillTextProblems&);
    // For options: a text completely in braces is a single variable, even if it contains operators.
    static Expression ParseValue(std::string_view text, SkillTextProblems&);

    // For texts that are only known during a battle. Each is parsed once.
    static const Expression& Of(std::string_view text);

    // False if the text isn't a number, which is allowed in options.
    bool IsNumber() const { return kind_ != Kind::NotANumber; }
    bool IsVariable() const {  // a single variable, not a calculation
        return kind_ == Kind::Named || kind_ == Kind::Variable || kind_ == Kind::Filled;
    }
    bool IsConstant() const { return kind_ == Kind::Number; }
    bool UsesOptionVariable() const;
    int Evaluate(const SkillFilterVariable& call) const {
        return kind_ == Kind::Number ? number_ : EvaluateParts(call);
    }
    int EvaluateWithoutBattle() const;  // counts every quantity as 0

private:
    enum class Kind : std::uint8_t {
        Number,
        NotANumber,
        Named,
        Variable,
        Filled,
        AtMost,
        Add,
        Subtract,
        Multiply,
        Divide,
        Remainder
    };
    struct Parts;
    static Expression ParseVariable(std::string_view text, SkillTextProblems&);
    static Expression Make(Kind, Parts&&);
    int EvaluateParts(const SkillFilterVariable&) const;
    static int Combine(Kind, int left, int right);

    Kind kind_ = Kind::Number;
    int number_ = 0;
    std::shared_ptr<const Parts> parts_;
};

// "{me.hand_self.count}>0"
struct SkillVariableComareFilter {
    SkillVariableComareFilter(std::string_view text, SkillTextProblems&);
    bool Filtering(const SkillFilterVariable&) const;
    std::string Text, Lhs, Compare, Rhs;
    CompareOp Op = CompareOp::Never;
    Expression Left, Right;
};
}  // namespace battle
