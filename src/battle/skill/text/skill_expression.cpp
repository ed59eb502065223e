/*
 * Turns number texts into trees, so that evaluating one again doesn't parse its text again.
 * ParseInt and ParseValue split a text at an operator and parse both sides until a literal or
 * ParseVariable ends the recursion; EvaluateParts later walks the tree with the values of the
 * battle. Copies of an expression share one finished tree, in which only the list of filled-in
 * variables still grows. A text that can't be read becomes NotANumber, so callers must check
 * IsNumber before Evaluate. The comparison filter cuts a condition into two such trees and an
 * operator.
 */
#include "battle/skill/text/skill_expression.h"

#include <algorithm>
#include <atomic>
#include <map>
#include <mutex>
#include <shared_mutex>
#include <stdexcept>

#include "battle/skill/filters/skill_filters.h"

namespace battle {
namespace {
// Must keep the order of OptionVariable, because ParseVariable casts an index in this table to the
// enum. The assertion below checks only the number of entries.
constexpr std::string_view VariableNames[] = {
    "PLAY_COUNT",      "HAND_COUNT",           "HAND_SPACE_COUNT",     "CHANT_COUNT",
    "CHARGE_COUNT",    "DROP_COUNT",           "RETURN_COUNT",         "INPLAY_ME_COUNT",
    "INPLAY_OP_COUNT", "INPLAY_UNIT_ME_COUNT", "INPLAY_UNIT_OP_COUNT", "CLASS_ME_LIFE",
    "CLASS_OP_LIFE",   "ADD_CHARGE_COUNT",     "ADD_ODD_CHARGE_COUNT", "ADD_EVEN_CHARGE_COUNT"};
static_assert(std::size(VariableNames) == std::size_t(OptionVariable::Count));

constexpr std::size_t LongestExpression = 1000;  // limits recursion, because each operator adds a level

constexpr bool IsOperator(char c) { return c == '+' || c == '-' || c == '*' || c == '/' || c == '%'; }

// Finds the operator at which to split an expression: the first "+". Without a "+", the first "-". Without both, the
// first other operator.
// Signs don't count. So the right side is evaluated first: 10-2-3 is 11. Card texts rely on this.
std::size_t GetOperatorIndex(std::string_view text) {
    // Starts at 1 because a sign at the very start belongs to the number, as does one after
    // another operator. "2*-3" therefore skips the "-" and splits at "*". Looking for "+" and "-"
    // first makes them bind last: "2*3+4" splits into "2*3" and "4".
    for (char const sign : {'+', '-'})
        for (std::size_t i = 1; i < text.size(); ++i)
            if (text[i] == sign && !IsOperator(text[i - 1])) return i;
    return text.find_first_of("*/%");
}
std::string_view StripBraces(std::string_view text) {
    // For a text of braces only, `from` is the size and the count below wraps to a huge value,
    // which substr cuts to an empty view.
    auto const from = std::min(text.find_first_not_of("{}"), text.size());
    return text.substr(from, text.find_last_not_of("{}") + 1 - from);
}
constexpr int Wrapped(std::uint32_t value) { return int(value); }
}  // namespace

// Indexed by CompareOp in both directions, so the order must match the enum: "<=" is entry 4,
// LessEqual. The empty entry stands for Never, so a missing operator is treated like an unknown
// one.
constexpr std::string_view Operators[] = {"", "=", "!=", "<", "<=", ">", ">=", ">:", ">:=", "<:", "<:="};
CompareOp ParseCompare(std::string_view op) {
    auto const at = std::ranges::find(Operators, op);
    return at == std::end(Operators) ? CompareOp::Never : CompareOp(at - std::begin(Operators));
}
std::string_view ToString(CompareOp op) { return Operators[std::size_t(op)]; }

// The operands of one node. Which fields are filled depends on the kind: `variable` for Variable,
// `named` for Named, `left` with `before` and `after` for Filled, and both sides for AtMost and
// the calculations.
struct Expression::Parts {
    Expression left, right;
    OptionVariable named = OptionVariable::Count;
    VariableSkillFilterCollection variable;

    // A variable within a variable: the inner value is inserted into the outer text. Each resulting text is parsed
    // once. The list of results only grows, so threads share it without a lock.
    struct Reading {
        int value;
        VariableSkillFilterCollection variable;
        const Reading* next;
    };
    std::string before, after;
    mutable std::atomic<const Reading*> readings{nullptr};
    // Gives the outer variable for one inner value. With before "a." and after ".c", the value 2
    // reads "a.2.c". The reference stays valid as long as these Parts, because entries are removed
    // only by the destructor.
    const VariableSkillFilterCollection& Read(int value) const {
        for (auto const* r = readings.load(std::memory_order_acquire); r; r = r->next)
            if (r->value == value) return r->variable;
        // ParseVariable has already collected the problems of the outer text with its trial value.
        SkillTextProblems ignored;
        auto* const fresh = new Reading{value, {}, readings.load(std::memory_order_acquire)};
        SetupVariable(fresh->variable, before + std::to_string(value) + after, ignored);
        // Publishes the entry only after it is set up, so other threads don't see a half-built
        // variable. If another thread was faster, the failed exchange puts the new head into
        // fresh->next and the loop tries again. Two threads may add the same value; both entries
        // work and both are freed.
        while (!readings.compare_exchange_weak(fresh->next, fresh, std::memory_order_acq_rel)) {}
        return fresh->variable;
    }

    Parts() = default;
    // Written out because an atomic can't be moved. The list isn't taken over, which loses
    // nothing: Make moves the Parts before they are first evaluated.
    Parts(Parts&& other) noexcept
        : left(std::move(other.left)),
          right(std::move(other.right)),
          named(other.named),
          variable(std::move(other.variable)),
          before(std::move(other.before)),
          after(std::move(other.after)) {}
    ~Parts() {
        // The exchange reads the next pointer before the entry is deleted.
        for (auto const* r = readings.load(); r;) delete std::exchange(r, r->next);
    }
};

Expression Expression::Make(Kind kind, Parts&& parts) {
    Expression e;
    e.kind_ = kind;
    e.parts_ = std::make_shared<const Parts>(std::move(parts));
    return e;
}

// The returned reference stays valid because a map doesn't move its entries when it grows and
// nothing here erases them. Texts that aren't numbers are kept too, so the caller still has to
// check IsNumber.
const Expression& Expression::Of(std::string_view text) {
    static std::shared_mutex lock;
    static std::map<std::string, Expression, std::less<>> all;
    {
        std::shared_lock guard(lock);
        if (auto const known = all.find(text); known != all.end()) return known->second;
    }
    SkillTextProblems ignored;
    // Parsed without holding the lock, so other threads can read meanwhile. If two threads parse
    // the same text, emplace keeps the first result and both get that one.
    auto value = ParseValue(text, ignored);
    std::lock_guard guard(lock);
    return all.emplace(text, std::move(value)).first->second;
}

// Returns NotANumber if the text is no variable.
Expression Expression::ParseVariable(std::string_view text, SkillTextProblems& problems) {
    Expression none;
    none.kind_ = Kind::NotANumber;
    // From here on this is an ordinary variable in braces, so UsesOptionVariable returns false for
    // it, unlike for the other names.
    if (text == VariableNames[std::size_t(OptionVariable::CHARGE_COUNT)]) text = "{self.charge_count}";
    Parts parts;
    if (text.starts_with('{') && text.ends_with('}')) {
        // One variable may contain one other, so at most two of each brace. "{a}+{b}+{c}" also
        // starts and ends with braces but is a calculation; returning NotANumber lets ParseValue
        // hand it to ParseInt.
        if (std::ranges::count(text, '{') > 2 || std::ranges::count(text, '}') > 2) return none;
        auto const inner = StripBraces(text);
        auto const open = inner.find('{'), close = inner.find('}');
        if (open == inner.npos) {
            SetupVariable(parts.variable, inner, problems);
            return Make(Kind::Variable, std::move(parts));
        }
        // "{a}+{b}" becomes "a}+{b" without its outer braces. The closing brace before the opening
        // one shows that these are two groups, not a nested variable.
        if (close == inner.npos || close < open) return none;
        parts.left = ParseVariable(inner.substr(open, close + 1 - open), problems);
        if (!parts.left.IsNumber()) return none;
        parts.before = inner.substr(0, open);
        parts.after = inner.substr(close + 1);
        // Any number will do to find errors in the outer text.
        VariableSkillFilterCollection trial;
        SetupVariable(trial, parts.before + "0" + parts.after, problems);
        return Make(Kind::Filled, std::move(parts));
    }
    auto const named = std::ranges::find(VariableNames, text);
    if (named == std::end(VariableNames)) return none;
    parts.named = OptionVariable(named - std::begin(VariableNames));
    return Make(Kind::Named, std::move(parts));
}

// Tries the whole text as a variable first, so that an operator inside a single pair of braces
// doesn't split it.
Expression Expression::ParseValue(std::string_view text, SkillTextProblems& problems) {
    auto const variable = ParseVariable(text, problems);
    return variable.IsNumber() ? variable : ParseInt(text, problems);
}

Expression Expression::ParseInt(std::string_view text, SkillTextProblems& problems) {
    if (auto const number = ParseInt32(text)) return *number;
    Expression none;
    none.kind_ = Kind::NotANumber;
    if (text.size() > LongestExpression) return none;
    Parts parts;
    // Handled before the operators, so the limit applies to the whole calculation before the "&".
    if (auto const at = text.find('&'); at != text.npos) {  // for example "{x}&limit_upper_count=3"
        auto value = ParseInt(text.substr(0, at), problems);
        auto const option = Split(text.substr(at + 1), '=');
        if (!value.IsNumber() || option[0] != ToStringCustom(ContentKeyword::limit_upper_count) || option.size() < 2)
            return value;
        int const limit = ParseInt32(option[1]).value_or(0);
        // -1 means no limit. Without this check the smaller value would win and 5 would become -1.
        // A limit that isn't a number counts as 0.
        if (limit == -1) return value;
        parts.left = std::move(value);
        parts.right = limit;
        return Make(Kind::AtMost, std::move(parts));
    }
    auto const at = GetOperatorIndex(text);
    if (at == text.npos) return ParseVariable(text, problems);
    parts.left = ParseValue(text.substr(0, at), problems);
    parts.right = ParseValue(text.substr(at + 1), problems);
    // One unreadable side makes the whole calculation unreadable, so the tree has no gaps for
    // Evaluate to run into.
    if (!parts.left.IsNumber() || !parts.right.IsNumber()) return none;
    auto const kind = text[at] == '+'   ? Kind::Add
                      : text[at] == '-' ? Kind::Subtract
                      : text[at] == '*' ? Kind::Multiply
                      : text[at] == '/' ? Kind::Divide
                                        : Kind::Remainder;
    return Make(kind, std::move(parts));
}

bool Expression::UsesOptionVariable() const {
    return kind_ == Kind::Named ||
           (parts_ && (parts_->left.UsesOptionVariable() || parts_->right.UsesOptionVariable()));
}

// Variable and Named return before `left` is evaluated, because they don't use it. For Filled,
// `left` is the inner value that completes the outer text.
int Expression::EvaluateParts(const SkillFilterVariable& call) const {
    if (kind_ == Kind::NotANumber) throw std::invalid_argument("a card text needs a number here");
    auto const& parts = *parts_;
    if (kind_ == Kind::Variable) return parts.variable.Filtering(call);
    if (kind_ == Kind::Named) return call.SetupOptionValue()[std::size_t(parts.named)];
    int const left = parts.left.Evaluate(call);
    if (kind_ == Kind::Filled) return parts.Read(left).Filtering(call);
    return Combine(kind_, left, parts.right.Evaluate(call));
}
int Expression::EvaluateWithoutBattle() const {
    if (kind_ == Kind::Number) return number_;
    // Relies on the order of Kind: everything before AtMost is a quantity or NotANumber, and the
    // rest have two sides. "2+{x}" gives 2 and "{x}*3" gives 0.
    if (kind_ < Kind::AtMost) return 0;
    return Combine(kind_, parts_->left.EvaluateWithoutBattle(), parts_->right.EvaluateWithoutBattle());
}
int Expression::Combine(Kind kind, int left, int right) {
    // Unsigned arithmetic wraps where signed overflow would be undefined: 2147483647+1 gives
    // -2147483648.
    auto const l = std::uint32_t(left), r = std::uint32_t(right);
    switch (kind) {
        case Kind::AtMost:
            return std::min(left, right);
        case Kind::Add:
            return Wrapped(l + r);
        case Kind::Subtract:
            return Wrapped(l - r);
        case Kind::Multiply:
            return Wrapped(l * r);
        case Kind::Divide:
            // Dividing by 0 gives 0. The divisor -1 is handled separately because the smallest int
            // has no positive counterpart, so that division would overflow. Other results are cut
            // towards zero: -7/2 is -3.
            return right == 0 ? 0 : right == -1 ? Wrapped(0u - l) : left / right;
        default:
            return right == 0 ? left : right == -1 ? 0 : left % right;
    }
}

// Parses one or more groups in braces joined by operators, optionally "%" and a number, then the comparison and the
// right side.
SkillVariableComareFilter::SkillVariableComareFilter(std::string_view text, SkillTextProblems& problems) : Text(text) {
    std::size_t at = 0;
    auto group = [&](std::size_t from) -> std::size_t {  // the end of the group that starts here, or `from`
        int depth = 0;
        std::size_t end = from;
        // The first character must open a brace; after that the loop runs until the depth is back
        // to 0, so nested braces stay in the group. A group that is never closed leaves `end` at
        // `from`.
        for (std::size_t i = from; i < text.size() && (i == from ? text[i] == '{' : depth > 0); ++i) {
            depth += text[i] == '{' ? 1 : text[i] == '}' ? -1 : 0;
            if (depth == 0) end = i + 1;
        }
        return end;
    };
    at = group(0);
    if (at) {
        // "%" is left to the next loop, because a plain number follows it instead of a group. In
        // "{a}%2=0" the left side is "{a}%2", the operator "=" and the right side "0".
        while (at < text.size() && IsOperator(text[at]) && text[at] != '%') {
            auto const next = group(at + 1);
            if (next == at + 1) break;
            at = next;
        }
        while (at + 1 < text.size() && text[at] == '%' && text[at + 1] >= '0' && text[at + 1] <= '9')
            at = std::min(text.find_first_not_of("0123456789", at + 1), text.size());
        std::size_t op = at;
        // Takes at most one character of each sort in this order, which covers operators from "="
        // to ">:=". If nothing matches, Compare stays empty and becomes Never.
        if (op < text.size() && (text[op] == '<' || text[op] == '>' || text[op] == '!')) ++op;
        if (op < text.size() && text[op] == ':') ++op;
        if (op < text.size() && text[op] == '=') ++op;
        Lhs = text.substr(0, at);
        Compare = text.substr(at, op - at);
        Rhs = text.substr(op);
    }
    Op = ParseCompare(Compare);
    Left = Expression::ParseInt(Lhs, problems);
    Right = Expression::ParseInt(Rhs, problems);
    if (Op == CompareOp::Never || IsNearest(Op))
        problems.Unknown(text);  // is always false
    else if (!Left.IsNumber() || !Right.IsNumber())
        problems.Unreadable(text);
}
bool SkillVariableComareFilter::Filtering(const SkillFilterVariable& call) const {
    // A side that can't be read makes the condition false, even with "!=". Evaluate would throw
    // instead.
    if (!Left.IsNumber() || !Right.IsNumber()) return false;
    int const left = Left.Evaluate(call);
    int const right = Right.Evaluate(call);
    return battle::Compare(Op, left, right);
}
}  // namespace battle
