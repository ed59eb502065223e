// The text of a card as players read it: a template whose blocks are numbers and wordings that follow the battle.
//     "Deal <<{me.hand.count}>> damage."            a number
//     "<<${me.hand.count}>3?Draw a card.?>>"        one text or another
//     "[ffca45]<<2+{self.charge_count}>>[-]"        coloured only while it differs from what is printed
//     "{<<{me.hand.count}>>@card@cards}"            in the singular or plural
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
    const SkillFilterVariable* Call = nullptr;  // none: no battle, or a hidden card; numbers are the printed ones
    std::string_view DivergenceId;
    std::vector<int>* ValueList = nullptr;       // to record in: a number for each block
    const std::vector<int>* Recorded = nullptr;  // in a replay the numbers come from here
    std::string (*FillText)(std::string_view, quivel::TextValues) = quivel::FillText;  // without a battle
};
// Texts that belong to no card of a battle too.
std::string ConvertSkillDescriptionText(std::string_view description, const DescriptionValues& = {});

struct DescriptionRequest {
    const SideLogInfo* SideLog = nullptr;  // for that line
    bool IsSkipOption = false;             // as printed
    const BuffInfo* Buff = nullptr;        // for the detail of a buff
    std::string_view DivergenceId;
    std::vector<int>* ValueList = nullptr;
    const std::vector<int>* SideLogValueList = nullptr;
};
std::string SkillDescription(BattleCardBase&, const DescriptionRequest& = {});
std::string EvoSkillDescription(BattleCardBase&, const DescriptionRequest& = {});
std::string GetCardSkillDescription(BattleCardBase&, const SideLogInfo*, std::optional<bool> isEvolveText = {});
// A text that a card has copied from another one.
std::string CopiedSkillDescription(BattleCardBase&, std::string_view description, std::vector<int>* valueList);
std::string CopiedSkillDescriptionInReplay(BattleCardBase&, const BuffInfo*, const std::vector<int>& recorded,
                                           bool isEvolveText);

int GetInductionLabelNumber(BattleCardBase&);  // beside the icon of a skill that waits for its moment; -1: none
bool IsHaveBurialRiteJudgeBothFlag(const BattleCardBase&);
}  // namespace battle
