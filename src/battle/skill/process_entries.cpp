#include "battle/rules.h"

namespace battle {
std::optional<ProcessInfo> CreateProcessInfo(BattleCardBase&, const TimingMask&, const SkillConditionCheckerOption&,
                                             bool) {
    NotBuilt("CreateProcessInfo");
}
std::optional<ProcessInfo> CreateProcessInfo(SkillBase&, const TimingMask&, const SkillConditionCheckerOption&) {
    NotBuilt("CreateProcessInfo");
}
void CreateAndRegisterResidentProcessInfo(BattleCardBase&, const TimingMask&, SkillProcessor&,
                                          const SkillConditionCheckerOption&) {
    NotBuilt("CreateAndRegisterResidentProcessInfo");
}
Vfx RegisterAndProcessWhenChangeInplayImmediateInfo(BattleCardBase&) {
    NotBuilt("RegisterAndProcessWhenChangeInplayImmediateInfo");
}
std::optional<ProcessInfo> CreateWhenPlayInfo(BattleCardBase&, const SkillConditionCheckerOption&) {
    NotBuilt("CreateWhenPlayInfo");
}
std::pair<Vfx, std::optional<ProcessInfo>> CreateWhenDestroyInfo(BattleCardBase&, SkillProcessor&) {
    NotBuilt("CreateWhenDestroyInfo");
}
std::optional<ProcessInfo> CreateBeforeFightInfo(SkillBase&, BattleCardBase&, BattleCardBase&) {
    NotBuilt("CreateBeforeFightInfo");
}
std::optional<ProcessInfo> CreateAfterFightInfo(SkillBase&, BattleCardBase&, BattleCardBase&) {
    NotBuilt("CreateAfterFightInfo");
}
std::optional<ProcessInfo> CreateWhenSpellChargeInfo(BattleCardBase&, int) { NotBuilt("CreateWhenSpellChargeInfo"); }
void CreateAndRegisterWhenChangeInplayInfo(BattleCardBase&, const CardList*, SkillProcessor&, bool, const TimingMask&,
                                           const SkillConditionCheckerOption&) {
    NotBuilt("CreateAndRegisterWhenChangeInplayInfo");
}
void CreateAndRegisterWhenChangeInplaySelfhandInfo(BattleCardBase&, const CardList&, SkillProcessor&) {
    NotBuilt("CreateAndRegisterWhenChangeInplaySelfhandInfo");
}
CardList GetCardsOrderBySkillActivation(BattlePlayerBase&, const TimingMask&, const ZoneMask&, bool) {
    NotBuilt("GetCardsOrderBySkillActivation");
}
void StartSkills(const CardList&, const TimingMask&, const SkillConditionCheckerOption&, SkillProcessor&) {
    NotBuilt("StartSkills");
}
}  // namespace battle
