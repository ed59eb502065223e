// Spells. Those that need a target can only be played if there is one.
#include "battle/rule_types.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
// For this spell, every choice needs a target. For all others, one choice with a target is enough.
static constexpr int ROOM_SERVICE_DEVIL_ACCELERATE_ID = 800624030;

bool SpellBattleCard::Movable(bool isCheckOnDraw, bool isSkipSelecting, MutationSkillType, bool isRecording) const {
    return BattleCardBase::Movable(isCheckOnDraw, isSkipSelecting, MutationSkillType::NONE, isRecording) &&
           IsSelectableSkillTarget();
}
Vfx SpellBattleCard::StartPlayCard() {
    Sequence all = BattleCardBase::StartPlayCard();
    IsActionCard = true;
    all.Add(GetBattle().context->VfxCreator(*this).CreatePick(*this));
    return all;
}
bool SpellBattleCard::IsSelectableSkillTarget() const {
    auto const& option = NothingHappened;
    bool asksForTarget = false, isWithoutChoice = true, anyTargetable = false, allTargetable = true;
    for (int i = 1; i < Skills().Count(); ++i) {  // skips the built-in spell charge
        auto& skill = Skills()[i];
        if (!skill.IsUserSelectType() || skill.IsEmptyHandedUserSelectType()) continue;
        if (skill.Declaration().Keyword != SkillKeyword::fusion) isWithoutChoice = false;
        if (!skill.IsWhenPlaySkill()) continue;
        asksForTarget = true;
        if (!skill.CheckCondition(option, true)) continue;
        bool const hasTarget = !skill.CalcApplyTargets(option, true).Empty();
        anyTargetable = anyTargetable || hasTarget;
        allTargetable = allTargetable && hasTarget;
    }
    if (isWithoutChoice) return true;
    if (asksForTarget && (CardId() == ROOM_SERVICE_DEVIL_ACCELERATE_ID ? allTargetable : anyTargetable) &&
        CheckWhenPlayCondition(*this, true))
        return true;
    for (int i = 1; i < Skills().Count(); ++i) {
        auto& skill = Skills()[i];
        auto const startsWithoutSelection = [](const SkillPreprocessBase& p) {
            return p.Word == ContentKeyword::dont_select_start;
        };
        bool startsAnyway = false;
        for (auto& checker : skill.ConditionCheckerList) startsAnyway = startsAnyway || startsWithoutSelection(checker);
        if (startsAnyway && !skill.IsUserSelectType() && skill.CheckCondition(option, true)) return true;
    }
    return false;
}
}  // namespace battle
