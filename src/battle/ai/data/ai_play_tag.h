// `AIPlayTag`: one rule that the AI knows about a card. Tags are created when tables are read or during trials. They
// never change and are never deleted; equal texts share one tag. (ai_play_tag.cpp)
#pragma once
#include "battle/ai/script/ai_expressions.h"

namespace battle::ai {
struct AIPlayTagAsset {
    std::string Type, Arg, Condition;
};
struct AIPlayTag {
    AIPlayTagType Type = AIPlayTagType::None;
    std::uint64_t Hash = 0;
    std::string Arg, Condition;
    AIArgument ArgumentExpressions;
    AIConditionExpressions ConditionExpressions;

    bool CheckCondition(AIVirtualCard* tagOwner, const PlayPtn& ptn, AIVirtualField& field, AISituationInfo* s) const {
        return ConditionExpressions.CheckCondition(tagOwner, ptn, field, s);
    }
    float EvalArg(AIVirtualCard* tagOwner, const PlayPtn& ptn, AIVirtualField& field, AISituationInfo* s,
                  int index) const {
        return ArgumentExpressions->EvalArg(index, tagOwner, ptn, field, s);
    }
    int EvalID(int index) const { return ArgumentExpressions->EvalID(index); }
    bool IsArgID(int index) const { return ArgumentExpressions->IsArgID(index); }
    bool IsHoldingEVAL() const { return ArgumentExpressions->IsHoldingEVAL() || ConditionExpressions.IsHoldingEVAL(); }
};
// Returns null for an unknown type, and for texts that the AI must not use.
const AIPlayTag* MakePlayTag(const AIPlayTagAsset&);
// Creates the argument object of a tag type. (ai_argument_rows.cpp)
AIArgument MakeArgument(AIPlayTagType, std::string_view text);

extern const AIPlayTagTypes ClashTagTypes, LastwordTagTypes;
inline constexpr int TAG_WORDS_LENTGH = 3;

// ---- `AIPlayTagInitializingUtility` (script/ai_tag_texts.cpp)
std::vector<std::string> SplitTagText(std::string_view text);  // the first part, then each block with its braces
std::string TrimAttachTagArgument(std::string_view block);
const AIPlayTag* CreateAIPlayTagFromWords(std::string_view type, std::string_view arg, std::string_view cond);
AIScriptTokenArgType CreateSingleArgType(const AIPolishConvertedExpression&,
                                         std::span<const AIScriptTokenArgType> legalTypes = {});
int CreateClassType(const AIPolishConvertedExpression&);  // returns a `ClanType`
int ConvertTokenArgTypeToClanType(AIScriptTokenArgType);
int CreateTribeType(const AIPolishConvertedExpression&);  // returns a `TribeType`
int ConvertTokenArgTypeToTribeType(AIScriptTokenArgType);
AIScriptTokenArgType CreateTokenSideType(const AIPolishConvertedExpression&);
AIScriptTokenArgType GetDamageTypeFromExprList(const AIPolishConvertedExpression&, bool& isDamageTypeDefinedByMaster);
std::vector<AIScriptTokenArgType> InitializeStopTimingList(const AIPolishConvertedExpression&);
bool IsInitOfFilterSet(const AIPolishConvertedExpression&);
const AIPlayTag* CreateTurnStartSubtractCountdownTagForCountdownAmulet();
const AIPlayTag* CreateBasicSkillTag(AIScriptTokenArgType skillType);
}  // namespace battle::ai
