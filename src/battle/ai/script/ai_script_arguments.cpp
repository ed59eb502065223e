/*
 * Cuts a script text at its semicolons into expressions, which are then read by position as
 * numbers, card ids or text. Init has to run first, because it fills both the expressions and the
 * legal select words that the reading methods look at. An index outside the list gives zero, an
 * empty text or false instead of failing. Further helpers work on pieces that are already parsed
 * and recognise filters and timing, side or select words by the first token. A condition holds one
 * whole expression rather than a list.
 */
#include "battle/ai/script/ai_expressions.h"

namespace battle::ai {
using Piece = AIPolishConvertedExpression;

static bool IsBlank(char c) { return c == ' ' || (c >= '\t' && c <= '\r'); }

// Pieces are appended and nothing is cleared, so a second call on the same object would add to the
// first. Empty text leaves the list empty, unless IsTextNeeded() holds; then it yields one empty
// expression.
void AIScriptArgumentExpressions::Init(std::string_view text) {
    CreateLegalSelectTypes();
    if (!text.empty() || IsTextNeeded()) InitExpressions(text);
}
void AIScriptArgumentExpressions::InitExpressions(std::string_view text) {
    // The test is <= so that the piece behind a last semicolon counts: "a;" has size 2, from = 2
    // still runs, and an empty second piece is added.
    for (std::size_t from = 0; from <= text.size();) {
        auto const end = std::min(text.find(';', from), text.size());
        auto piece = text.substr(from, end - from);
        from = end + 1;
        auto start = piece;
        while (!start.empty() && IsBlank(start.front())) start.remove_prefix(1);
        // Blanks are skipped only to find the mark: " *3" is passed on as "3" and marked, while an
        // unmarked piece keeps its blanks.
        bool const isMultiplyMarked = start.starts_with('*');
        _exprList.emplace_back(isMultiplyMarked ? start.substr(1) : piece, isMultiplyMarked);
        auto const ids = _exprList.back().GetReferringIDLists();
        _referringIds.insert(_referringIds.end(), ids.begin(), ids.end());
    }
}
void AIScriptArgumentExpressions::CreateLegalSelectTypes() {
    LegalSelectTypes = {AIScriptTokenArgType::ALL_SELECT, AIScriptTokenArgType::RANDOM_SELECT};
}

float AIScriptArgumentExpressions::EvalArg(int index, AIVirtualCard* tagOwner, const PlayPtn& playPtn,
                                           AIVirtualField& field, AISituationInfo* situation) const {
    // As unsigned, -1 becomes 4294967295 and fails the same test as an index past the end. The
    // caller can't tell the 0 given then from an argument worth 0.
    return unsigned(index) < _exprList.size()
               ? _exprList[std::size_t(index)].EvalArg(tagOwner, playPtn, field, situation)
               : 0;
}
int AIScriptArgumentExpressions::EvalID(int index) const {
    return unsigned(index) < _exprList.size() ? _exprList[std::size_t(index)].EvalID() : 0;
}
std::vector<int> AIScriptArgumentExpressions::EvalIDList(int startIndex) const {
    std::vector<int> ids;
    for (int i = startIndex; i < Count(); ++i) ids.push_back(EvalID(i));
    return ids;
}
std::string_view AIScriptArgumentExpressions::EvalText(int index) const {
    return unsigned(index) < _exprList.size() ? _exprList[std::size_t(index)].EvalText() : std::string_view();
}
bool AIScriptArgumentExpressions::IsArgID(int index) const {
    return unsigned(index) < _exprList.size() && _exprList[std::size_t(index)].IsID();
}
bool AIScriptArgumentExpressions::IsHoldingEVAL() const {
    return std::any_of(_exprList.begin(), _exprList.end(), [](const Piece& piece) { return piece.IsHoldingEVAL(); });
}

// ---- reading a layout
std::vector<std::string> AIScriptArgumentExpressions::SplitTextToWords(std::string_view text) {
    std::vector<std::string> words;
    std::size_t from = 0;
    // In "{A} ; {B}" the separator is found at i = 3: "{A}" ends there and the next word starts at
    // 6, so the brace stays with "{B}". A semicolon without a blank on both sides and a brace
    // stays inside its word. Testing i + 3 instead of size() - 3 keeps very short texts from
    // wrapping around.
    for (std::size_t i = 0; i + 3 < text.size(); ++i) {
        if (!IsBlank(text[i]) || text[i + 1] != ';' || !IsBlank(text[i + 2]) || text[i + 3] != '{') continue;
        words.emplace_back(text.substr(from, i - from));
        from = i + 3;
        i += 2;
    }
    words.emplace_back(text.substr(from));
    return words;
}
// Gives at most one filter per piece, so places in the result need not match places in the input:
// an empty piece, a piece of two tokens and a lone FILTER_END give a single filter.
AITokenList AIScriptArgumentExpressions::GetFilters(std::span<const Piece> pieces) {
    AITokenList filters;
    for (auto const& piece : pieces) {
        if (piece.TokenList.size() > 1)
            filters.push_back(piece.CreateCalculationToken());
        else if (!piece.TokenList.empty() && !piece.IsCertainArgumentTypeExpress(AIScriptTokenArgType::FILTER_END))
            filters.push_back(piece.TokenList[0]);
    }
    return filters;
}
AIScriptTokenArgType AIScriptArgumentExpressions::GetFirstTokenArgType(const Piece& piece) {
    return piece.TokenList.empty() ? AIScriptTokenArgType::NONE : piece.TokenList[0].ArgumentType();
}
static bool IsOneOf(const Piece& piece, std::span<const AIScriptTokenArgType> types) {
    // IsArg() has to be asked because the word numbers overlap: 1 is LEGION as an argument,
    // NOW_TURN as a variable and HAND_COUNT as a function.
    return !piece.TokenList.empty() && piece.TokenList[0].IsArg() &&
           std::find(types.begin(), types.end(), piece.TokenList[0].ArgumentType()) != types.end();
}
bool AIScriptArgumentExpressions::IsFirstFiltersEnd(const Piece& piece, std::span<const AIScriptTokenArgType> ends,
                                                    AIScriptTokenArgType& type) {
    // Written before the test, so type is changed even when the answer is false. IsLegalSelectType
    // differs: it gives NONE in that case.
    type = GetFirstTokenArgType(piece);
    return IsOneOf(piece, ends);
}
bool AIScriptArgumentExpressions::IsTimingTokenArgType(const Piece& piece, AIScriptTokenArgType& type) {
    using enum AIScriptTokenArgType;
    // Not every WHEN_ word counts as a timing here; WHEN_SUMMON and WHEN_HEAL, for instance, give
    // false.
    static constexpr AIScriptTokenArgType Timings[] = {WHEN_PLAY,
                                                       WHEN_DESTROY,
                                                       WHEN_ATTACK,
                                                       WHEN_CLASH,
                                                       WHEN_DAMAGED,
                                                       WHEN_EVO,
                                                       WHEN_TURNEND,
                                                       WHEN_LASTWORD,
                                                       WHEN_NECROMANCE,
                                                       WHEN_ALLY_TURNEND,
                                                       WHEN_OPPONENT_TURNEND,
                                                       WHEN_ALLY_TURNSTART,
                                                       WHEN_OPPONENT_TURNSTART};
    return IsFirstFiltersEnd(piece, Timings, type);
}
bool AIScriptArgumentExpressions::IsSideTokenArgType(const Piece& piece, AIScriptTokenArgType& type) {
    static constexpr AIScriptTokenArgType Sides[] = {AIScriptTokenArgType::ALLY, AIScriptTokenArgType::OPPONENT,
                                                     AIScriptTokenArgType::BOTH};
    return IsFirstFiltersEnd(piece, Sides, type);
}
bool AIScriptArgumentExpressions::IsLegalSelectType(const Piece& piece, AIScriptTokenArgType& type) const {
    bool const isLegal = IsOneOf(piece, LegalSelectTypes);
    type = isLegal ? piece.TokenList[0].ArgumentType() : AIScriptTokenArgType::NONE;
    return isLegal;
}

// ---- conditions
AIConditionExpressions::AIConditionExpressions(std::string_view text) {
    // Without text _expr stays null, and CheckCondition then answers true: no condition is a
    // condition met.
    if (text.empty()) return;
    _expr = std::make_shared<AIPolishConvertedExpression>(text);
    ReferringIds = _expr->GetReferringIDLists();
}
bool AIConditionExpressions::CheckCondition(AIVirtualCard* tagOwner, const PlayPtn& playPtn, AIVirtualField& field,
                                            AISituationInfo* situation) const {
    return !_expr || _expr->CheckCondition(tagOwner, playPtn, field, situation);
}
}  // namespace battle::ai
