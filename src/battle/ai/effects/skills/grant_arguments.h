// Arguments of tags that change cards, not the field. (grant_arguments.cpp)
#pragma once
#include "battle/ai/tags/ai_tag_arguments.h"

namespace battle::ai {
// filters for the trigger ; timing { type } { argument } { condition } of the tag to remove
struct AIRemoveTag : AIFiltersArgument {
    void InitExpressions(std::string_view) override;
    int NON_FILTER_FIRST_OFFSET() const override { return 1; }
    AIScriptTokenArgType RemoveTiming = AIScriptTokenArgType::NONE;
    const AIPlayTag* Tag = nullptr;
};
// filters for the card with the damage or heal ; the new value
struct AIModifyValue : AIFiltersArgument {
    void InitExpressions(std::string_view) override;
    int NON_FILTER_FIRST_OFFSET() const override { return 1; }
    int GetModifiedValue(AIVirtualCard& tagOwner, AIVirtualCard& target, const PlayPtn&, AISituationInfo*,
                         int originalValue) const;
};
// filters for the materials ; priority compared with plays
struct AIFusion : AIFiltersArgument {
    void InitExpressions(std::string_view) override;
    int NON_FILTER_FIRST_OFFSET() const override { return 1; }
};
// hashes of the skills that a card gives ; when they end { type } { argument } { condition }
struct AIGenerateTag : AITagArgument {
    void InitExpressions(std::string_view) override;
    bool IsMatching(std::span<const std::string> skillHashes) const;
    std::vector<std::string> Hashes;
    AIScriptTokenArgType RemoveTiming = AIScriptTokenArgType::NONE;
    const AIPlayTag* Tag = nullptr;
};
// filters for the card that discards ; bonus for each discarded card [ ; IGNORE_IN_BATTLE ]
struct AIAllyDiscardBonus : AIBonusArgumentWithIgnoreInBattle {
    void InitExpressions(std::string_view) override;
    float GetBonusValue(AIVirtualCard* tagOwner, const PlayPtn&, AISituationInfo*,
                        bool useIgnoreInBattle) const override;
    AITokenList Filters;
};
// For a deck's style, at the start of a battle: filters ; select type ; remove timing { type } { argument } { condition
// }
struct AIGameStartAttachTag : AIFiltersAndSelectTypeArgument {
    void InitExpressions(std::string_view) override;
    int SELECT_TYPE_OFFSET() const override { return 2; }
    void CreateLegalSelectTypes() override { LegalSelectTypes = {AIScriptTokenArgType::ALL_SELECT}; }
    using AIFiltersAndSelectTypeArgument::Execute;
    void Execute(AIVirtualCard& tagOwner, AIVirtualField&, const PlayPtn&, AISituationInfo*) const override;
    const AIPlayTag* AttachTag = nullptr;
};
}  // namespace battle::ai
