// Compiled texts of the AI's script language. They are built when a table is read. After that, all threads only read
// them. Tokens and the parser: ai_script_parser.cpp. `AIPolishConvertedExpression`: ai_polish_expression.cpp.
// Arguments, conditions and calculation tokens: ai_script_arguments.cpp.
#pragma once
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "battle/ai/ai_types.h"

namespace battle::ai {
// All kinds of tokens (`AIScriptTokenBase`, `AIScriptNumericToken`, `AIScriptArgumentToken`, ...). `Type` tells which.
struct AIScriptToken {
    AIScriptTokenType Type = AIScriptTokenType::NUMERIC;
    bool IsNot = false;         // written with a leading "!"
    std::int16_t ArgCount = 0;  // for functions: the number of operands
    std::int16_t Word = 0;      // argument, variable or function type
    float Value = 0;            // a number; for argument words, their type
    int ID = 0;                 // a card id
    std::string_view Text;      // for text tokens (AI_TRIBE); valid as long as the program runs
    // For a filter that is an expression, in postfix order.
    std::shared_ptr<const std::vector<AIScriptToken>> Expression;

    static AIScriptToken Number(float);
    static AIScriptToken Operator(AIScriptTokenType);
    static AIScriptToken Argument(AIScriptTokenArgType, bool isNot = false);
    static AIScriptToken TextToken(std::string_view, bool isNot = false);
    static AIScriptToken CardId(int id, bool isNot = false);
    static AIScriptToken Variable(AIScriptTokenVariableType);
    static AIScriptToken Function(AIScriptTokenFuncType, int argCount = 0);

    bool IsArg() const { return Type == AIScriptTokenType::ARG; }
    bool IsTextToken() const { return IsArg() && ArgumentType() == AIScriptTokenArgType::AI_TRIBE; }
    AIScriptTokenArgType ArgumentType() const {  // NONE for all other tokens
        return IsArg() ? AIScriptTokenArgType(Word) : AIScriptTokenArgType::NONE;
    }
    AIScriptTokenVariableType VariableType() const { return AIScriptTokenVariableType(Word); }
    AIScriptTokenFuncType FuncType() const { return AIScriptTokenFuncType(Word); }
    int Priority() const;
    bool IsEqual(const AIScriptToken& other) const;
};
using AITokens = std::span<const AIScriptToken>;  // mostly filters
using AITokenList = std::vector<AIScriptToken>;

struct AIPolishConvertedExpression {
    explicit AIPolishConvertedExpression(std::string_view text = {}, bool isMultiplyMarked = false);
    float EvalArg(AIVirtualCard* tagOwner, const PlayPtn&, AIVirtualField&, AISituationInfo*) const;
    bool CheckCondition(AIVirtualCard* tagOwner, const PlayPtn&, AIVirtualField&, AISituationInfo*) const;
    int EvalID() const;
    bool IsID() const;
    std::vector<int> GetReferringIDLists() const;
    std::string_view EvalText() const;
    bool IsZeroOrNone() const;
    bool IsMathematicExpress() const;
    bool IsCertainArgumentTypeExpress(AIScriptTokenArgType) const;
    bool IsHoldingEVAL() const;
    AIScriptToken CreateCalculationToken() const;  // throws if it doesn't have exactly one value

    AITokenList TokenList;  // in postfix order; empty: no expression
    int Hash = 0;
    bool IsMultiplyMarked = false;
};

// The argument of a tag or policy. Each kind is a subclass. `MakeArgument` creates it and then calls Init.
struct AIScriptArgumentExpressions {
    virtual ~AIScriptArgumentExpressions() = default;
    void Init(std::string_view text);  // calls CreateLegalSelectTypes, then InitExpressions unless the text is empty
    virtual bool IsTextNeeded() const { return false; }  // if true, empty texts are read, too, and may be refused
    virtual void InitExpressions(std::string_view text);
    virtual std::vector<int> GetReferringOtherInplayIds() const { return _referringIds; }
    virtual void Execute(AIVirtualCard& /*tagOwner*/, AIVirtualField&, const PlayPtn&, AISituationInfo*) const {}
    virtual void CreateLegalSelectTypes();
    // For turn-end arguments: does it act at the end of the owner's own turn? (`IAITurnEndArgument`)
    virtual const bool* IsAllyTurn() const { return nullptr; }

    int Count() const { return int(_exprList.size()); }
    float EvalArg(int index, AIVirtualCard* tagOwner, const PlayPtn&, AIVirtualField&, AISituationInfo*) const;
    int EvalID(int index) const;
    std::vector<int> EvalIDList(int startIndex) const;
    std::string_view EvalText(int index) const;
    bool IsArgID(int index) const;
    bool IsHoldingEVAL() const;

    // ---- for subclasses that read their own layout
    using Piece = AIPolishConvertedExpression;
    static std::vector<std::string> SplitTextToWords(std::string_view text);
    static AITokenList GetFilters(std::span<const Piece>);
    static AIScriptTokenArgType GetFirstTokenArgType(const Piece&);
    static bool IsFirstFiltersEnd(const Piece&, std::span<const AIScriptTokenArgType> ends, AIScriptTokenArgType& type);
    static bool IsTimingTokenArgType(const Piece&, AIScriptTokenArgType& type);
    static bool IsSideTokenArgType(const Piece&, AIScriptTokenArgType& type);
    bool IsLegalSelectType(const Piece&, AIScriptTokenArgType& type) const;

    std::vector<Piece> _exprList;
    std::vector<AIScriptTokenArgType> LegalSelectTypes;
    std::vector<int> _referringIds;
};
using AIArgument = std::shared_ptr<const AIScriptArgumentExpressions>;

struct AIConditionExpressions {
    explicit AIConditionExpressions(std::string_view text = {});
    bool IsEmpty() const { return !_expr; }
    bool CheckCondition(AIVirtualCard* tagOwner, const PlayPtn&, AIVirtualField&, AISituationInfo*) const;
    bool IsHoldingEVAL() const { return _expr && _expr->IsHoldingEVAL(); }
    std::shared_ptr<const AIPolishConvertedExpression> _expr;  // null: always true
    std::vector<int> ReferringIds;
};

// ---- `AIScriptParser`
bool ConvertWordToToken(std::string_view word, AIScriptToken& token);  // false: not a token
AIPlayTagType ConvertWordToTagType(std::string_view word);
int ParseInt(std::string_view number);
std::string_view KeepText(std::string_view);  // returns the same text, valid as long as the program runs
int TextHash(std::string_view);               // equal texts have equal hashes in every run
}  // namespace battle::ai
