// A card's text as players read it. The template contains blocks that depend on the battle:
//     "Deal <<{me.hand.count}>> damage."  a number
//     "<<${me.hand.count}>3?Draw a card.?>>"  one text or another
//     "[ffca45]<<2+{self.charge_count}>>[-]" coloured if it differs from the printed number
//     "{<<{me.hand.count}>>@card@cards}" singular or plural
#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "battle/model/battle_context.h"
#include "framework/data/text_values.h"

namespace battle {
struct BuffInfo;

struct DescriptionValues {
    const SkillFilterVariable* Call = nullptr;  // null: no battle or a hidden card, so printed numbers are shown
    std::string_view DivergenceId;
    std::vector<int>* ValueList = nullptr;       // records the number of each block
    const std::vector<int>* Recorded = nullptr;  // for replays: uses these numbers instead
    std::string (*FillText)(std::string_view, quivel::TextValues) = quivel::FillText;  // used if there is no battle
};
// Also for texts that belong to no card.
std::string ConvertSkillDescriptionText(std::string_view description, const DescriptionValues& = {});

struct DescriptionRequest {
    const SideLogInfo* SideLog = nullptr;  // for a line of the side log
    bool IsSkipOption = false;             // printed numbers only
    const BuffInfo* Buff = nullptr;        // for a line in the detail panel
    std::string_view DivergenceId;
    std::vector<int>* ValueList = nullptr;
    const std::vector<int>* SideLogValueList = nullptr;
};
std::string SkillDescription(BattleCardBase&, const DescriptionRequest& = {});
std::string EvoSkillDescription(BattleCardBase&, const DescriptionRequest& = {});
std::string GetCardSkillDescription(BattleCardBase&, const SideLogInfo*, std::optional<bool> isEvolveText = {});
// Text that a card copied from another card.
std::string CopiedSkillDescription(BattleCardBase&, std::string_view description, std::vector<int>* valueList);
std::string CopiedSkillDescriptionInReplay(BattleCardBase&, const BuffInfo*, const std::vector<int>& recorded,
                                           bool isEvolveText);

// Returns the number beside the icon of a skill that waits for an event, or -1.
int GetInductionLabelNumber(BattleCardBase&);
bool IsHaveBurialRiteJudgeBothFlag(const BattleCardBase&);
}  // namespace battle
