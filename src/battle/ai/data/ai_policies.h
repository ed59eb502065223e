// `AIPolicyData`: one rule of a style. (ai_policies.cpp)
#pragma once
#include "battle/ai/data/ai_play_tag.h"

namespace battle::ai {
// The values serve as indexes of the word list in ConvertStringToCategory and are cast from class
// IDs, so the order is fixed. ALL has to stay 0, the result for unknown words.
enum class AICategory : std::uint8_t { ALL, ELF, ROYAL, WITCH, DRAGON, NECROMANCE, VAMPIRE, BISHOP, NEMESIS };
// A new type needs its word at the same position in ConvertStringToPolicyType, and it belongs
// before Count.
enum class AIPolicyType : std::uint8_t {
    None,
    EpValue,
    ModUnitRate,
    UnitBonus,
    PlayptnBonus,
    PlayBreak,
    BarrierBonus,
    AllyPlayBonus,
    AllyPlayBonusRate,
    DisableLethalCheck,
    DelayTurnEndTime,
    SetReferenceId,
    SetReferenceTribe,
    EmoOnTurnEnd,
    EmoOnTurnStart,
    EmoOnLeaderDamaged,
    PlayerEmoOnTurnEnd,
    PlayerEmoOnTurnStart,
    PlayerEmoOnLeaderDamaged,
    MoveFirstBonus,
    GameStartAttachTag,
    Count
};
struct AIPolicyDataAsset {
    int ID = -1;
    std::string Category;
    int Priority = 0;
    std::string Type, Arg, Cond;
};
struct AIPolicyData {
    explicit AIPolicyData(const AIPolicyDataAsset&);
    static AICategory ConvertStringToCategory(std::string_view);
    static AIPolicyType ConvertStringToPolicyType(std::string_view);
    static AICategory ConvertClassIDToCategory(int classId);
    bool CheckCondition(AIVirtualCard* owner, const PlayPtn& ptn, AIVirtualField& field, AISituationInfo* s) const {
        return ConditionExpressions.CheckCondition(owner, ptn, field, s);
    }
    // Evaluates only the first part of the argument. Types with several parts are read through
    // their own argument classes.
    float EvalArg(AIVirtualCard* owner, const PlayPtn& ptn, AIVirtualField& field, AISituationInfo* s) const {
        return Argument->EvalArg(0, owner, ptn, field, s);
    }

    int ID = -1, Priority = 0;
    AICategory Category = AICategory::ALL;
    AIPolicyType PolicyType = AIPolicyType::None;
    std::string ARG, CONDITION;
    // Set by the constructor even when the text is refused, so it can be used without a null test.
    AIArgument Argument;
    AIConditionExpressions ConditionExpressions;
};
using AIPolicies = std::vector<std::shared_ptr<const AIPolicyData>>;  // in the order in which they are checked
}  // namespace battle::ai
