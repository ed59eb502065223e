// One row per ability says how it is kept and shown; there is no function per ability.
#include "battle/model/ability_store.h"

#include "battle/model/battle_card_base.h"

#include "battle/model/battle.h"

namespace battle {
// A new field here adds to the size of every card. Values that few cards need belong in
// SkillMemory, which costs a card only one link until the first write.
static_assert(sizeof(SkillApplyInformation) <= 64, "every card carries one");

// The record behind memory_ is copied into a new one. If only the link were copied, a later
// Remember() on either object would write into the record of both. A source without a record
// leaves the copy without one.
SkillApplyInformation::SkillApplyInformation(const SkillApplyInformation& o)
    : GrantInfos(o.GrantInfos),
      OffenseModifierList(o.OffenseModifierList),
      LifeModifierList(o.LifeModifierList),
      ChantCountModifierList(o.ChantCountModifierList),
      WhiteRitualCount(o.WhiteRitualCount),
      flags_(o.flags_),
      counts_(o.counts_) {
    if (o.memory_) memory_ = Battle::Of(this).Make<SkillMemory>(*o.memory_);
}
// An ability without an entry counts as 0, so a result of 0 doesn't tell whether an entry exists.
int SkillApplyInformation::Count(Ability a) const {
    for (auto& entry : counts_)
        if (entry.Kind == a) return entry.Count;
    return 0;
}
// All cards without a record share one empty object. Don't keep the reference across a first
// Remember(): it would still point to the empty object and not see the new values.
const SkillMemory& SkillApplyInformation::Memory() const {
    static SkillMemory const nothing;
    return memory_ ? *memory_ : nothing;
}
// The first call creates the record and later calls return the same one, so call this only to
// write. Readers use Memory(), which creates nothing.
SkillMemory& SkillApplyInformation::Remember() {
    if (!memory_) memory_ = Battle::Of(this).Make<SkillMemory>();
    return *memory_;
}

bool SkillApplyInformation::IsDamageCutProtection() const { NotBuilt("SkillApplyInformation::IsDamageCutProtection"); }
Vfx Give(BattleCardBase&, Ability, GrantInfo*, SkillProcessor*) { NotBuilt("Give"); }
Vfx Deprive(BattleCardBase&, Ability, GrantInfo*, SkillProcessor*) { NotBuilt("Deprive"); }
Vfx ForceDeprive(BattleCardBase&, Ability, SkillProcessor*) { NotBuilt("ForceDeprive"); }
Vfx GiveCantAttack(BattleCardBase&, int) { NotBuilt("GiveCantAttack"); }
Vfx DepriveCantAttack(BattleCardBase&, int) { NotBuilt("DepriveCantAttack"); }
Vfx ForceDepriveCantAttack(BattleCardBase&) { NotBuilt("ForceDepriveCantAttack"); }
Vfx GiveAttackCount(BattleCardBase&, SkillBase&, int, bool) { NotBuilt("GiveAttackCount"); }
Vfx DepriveAttackCount(BattleCardBase&, SkillBase&) { NotBuilt("DepriveAttackCount"); }
Vfx GiveChangeAffiliation(BattleCardBase&, int, const TribeInfo*) { NotBuilt("GiveChangeAffiliation"); }
Vfx DepriveChangeAffiliation(BattleCardBase&, int, const TribeInfo*) { NotBuilt("DepriveChangeAffiliation"); }
Vfx CreateVfxSkillProtection(BattleCardBase&, bool) { NotBuilt("CreateVfxSkillProtection"); }
void InitializeInformation(BattleCardBase&, bool) { NotBuilt("InitializeInformation"); }
void InitializeInformationWithoutLifeOffenseModifier(BattleCardBase&, bool) {
    NotBuilt("InitializeInformationWithoutLifeOffenseModifier");
}
void ClearParameterModifier(BattleCardBase&) { NotBuilt("ClearParameterModifier"); }
int GetDamageCutAmount(const BattleCardBase&, DamageCutInfo::DamageType) { NotBuilt("GetDamageCutAmount"); }
int GetClippingDamage(const BattleCardBase&, int) { NotBuilt("GetClippingDamage"); }
bool CheckNotConsumeEpCard(const BattleCardBase&, const BattleCardBase&) { NotBuilt("CheckNotConsumeEpCard"); }
const TokenDrawModifier* GetTokenDrawModifier(const BattleCardBase&, int) { NotBuilt("GetTokenDrawModifier"); }
int GetFusionCount(const BattleCardBase& card) {  // the turns in which it fused
    auto const& fused = card.SkillApplyInformation.Memory().FusionIngredients;
    int count = 0;
    for (int i = 0; i < fused.Count(); ++i) {
        bool isNew = true;
        // An ingredient counts only if no earlier one has the same turn. Turns 3, 3 and 5 give 2,
        // and an empty list gives 0. The order of the list doesn't matter.
        for (int j = 0; j < i; ++j) isNew &= fused[j].FusionTurn != fused[i].FusionTurn;
        count += isNew;
    }
    return count;
}
// Returns the first entry with this id. The pointer leads into the card's own record, so writing
// through it changes what is saved. An id saved with an empty list gives a pointer to that list,
// not null.
Vec<int>* LoadTargetCardId(BattleCardBase& card, std::int64_t id) {
    for (auto& saved : card.SkillApplyInformation.Memory().SavedTargetCardIdDict)
        if (saved.Id == id) return &saved.CardIds;
    return nullptr;
}
}  // namespace battle
