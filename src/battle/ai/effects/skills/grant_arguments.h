// Arguments of tags that change what a card has, not what happens on the field. (grant_arguments.cpp)
#pragma once
#include "battle/ai/tags/ai_tag_arguments.h"

namespace battle::ai {
// Trigger's filters ; timing { type } { argument } { condition } of the tag that goes
struct AIRemoveTag : AIFiltersArgument {
    void InitExpressions(std::string_view) override;
    int NON_FILTER_FIRST_OFFSET() const override { return 1; }
    AIScriptTokenArgType RemoveTiming = AIScriptTokenArgType::NONE;
    const AIPlayTag* Tag = nullptr;
};
// Filters on the card whose damage or heal it is ; what that becomes
struct AIModifyValue : AIFiltersArgument {
    void InitExpressions(std::string_view) override;
    int NON_FILTER_FIRST_OFFSET() const override { return 1; }
    int GetModifiedValue(AIVirtualCard& tagOwner, AIVirtualCard& target, const PlayPtn&, AISituationInfo*,
                         int originalValue) const;
};
// Filters on the materials ; how soon it fuses, beside the priorities of plays
struct AIFusion : AIFiltersArgument {
    void InitExpressions(std::string_view) override;
    int NON_FILTER_FIRST_OFFSET() const override { return 1; }
};
// The skills that a card gives in the battle, by their texts' numbers ; when it ends { type } { argument } { condition }
struct AIGenerateTag : AITagArgument {
    void InitExpressions(std::string_view) override;
    bool IsMatching(std::span<const std::string> skillHashes) const;
    std::vector<std::string> Hashes;
    AIScriptTokenArgType RemoveTiming = AIScriptTokenArgType::NONE;
    const AIPlayTag* Tag = nullptr;
};
// Filters on the card that discards ; bonus for each discarded card [ ; IGNORE_IN_BATTLE ]
struct AIAllyDiscardBonus : AIBonusArgumentWithIgnoreInBattle {
    void InitExpressions(std::string_view) override;
    float GetBonusValue(AIVirtualCard* tagOwner, const PlayPtn&, AISituationInfo*,
                        bool useIgnoreInBattle) const override;
    AITokenList Filters;
};
// Of a deck's style, when a battle begins: filters ; select type ; remove timing { type } { argument } { condition }
struct AIGameStartAttachTag : AIFiltersAndSelectTypeArgument {
    void InitExpressions(std::string_view) override;
    int SELECT_TYPE_OFFSET() const override { return 2; }
    void CreateLegalSelectTypes() override { LegalSelectTypes = {AIScriptTokenArgType::ALL_SELECT}; }
    using AIFiltersAndSelectTypeArgument::Execute;
    void Execute(AIVirtualCard& tagOwner, AIVirtualField&, const PlayPtn&, AISituationInfo*) const override;
    const AIPlayTag* AttachTag = nullptr;
};
}  // namespace battle::ai
