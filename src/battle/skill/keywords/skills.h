// What the classes of several keywords share.
#pragma once
#include "battle/model/battle_log.h"
#include "battle/rule_types.h"
#include "battle/skill/limits/preprocess.h"

namespace battle {
// Gives an ability to each target, until the skill stops or the target loses its skills. The traits of the keyword say
// how, so most such keywords need no class:
//     {SkillKeyword::killer, MakeSkill<SkillGrantOf<Ability::Killer>>, {.hasIcon = true}},
struct SkillGrant : SkillBase {
    VfxWithLoading Start(CallParameter&) override;
    VfxWithLoading Stop(SkillProcessor*) override;
    void SetOnLoseEvent(BattleCardBase& target, BuffInfoContainer&) override;
    void Fields(StateHash&) const override;

    // "5": a card can have one such ability. "self_skill:5": one from each giving card.
    Text DuplicateBanSkillNum;
    bool IsDuplicateBanSelfSkill = false;

protected:
    void SetDuplicateBanSkillNum();  // call it in Created() for keywords with the option "duplicate_ban"
    virtual Ability Gives() const = 0;
    virtual Ability Loses() const { return Gives(); }     // taken completely when the card loses its skills
    virtual Ability BannedBy() const { return Gives(); }  // the ability whose records "duplicate_ban" checks
    virtual GrantInfo* CreateGrantInfo(BattleCardBase& /*target*/) { return nullptr; }  // for abilities with records
    virtual void Given(BattleCardBase&, BuffInfoContainer&, SkillProcessor&) {}
    virtual void WriteLog(IBattleLog&, const CardList&) const;  // writes a log line for the ability
    Vfx Lost(BuffInfoContainer&, SkillBase* lostBy, SkillProcessor*, BattleCardBase&);
    void NotifyOfLook(const CardList&, bool useRecordAttackEffect = false) const;

private:
    CardList WithoutBanned(const CardList&) const;
};
template <Ability A, class Record = GrantInfo>
struct SkillGrantOf : SkillGrant {
    Ability Gives() const override { return A; }
    GrantInfo* CreateGrantInfo(BattleCardBase&) override {
        if constexpr (!std::is_same_v<Record, GrantInfo>) return &GetBattle().template Make<Record>();
        return nullptr;
    }
};

// Adds a container whose line is always in the card's detail panel, without the name of the giver.
BuffInfoContainer& AddListed(SkillBase&, BattleCardBase& target);
// Triggers the target's skills that react to getting an ability.
void StartSkillsWhenAttached(SkillBase&, BattleCardBase& target, SkillProcessor&);
// Runs `act` for both sides, first for the side on turn.
template <class Do>
void EachSideTurnFirst(SkillBase& skill, Do&& act) {
    auto& first = skill.Self().IsSelfTurn ? skill.Self() : skill.Opponent();
    act(first);
    act(first.Opponent());
}

// Parses a target text within an option. Equal texts are parsed once.
inline const ApplySkillTargetFilterCollection& TargetOf(std::string_view text) {
    return SkillDeclaration::Of("none", "none", "none", text, "none", "none").ApplyFilterCollection;
}
inline const SkillOptions& OptionsOf(std::string_view text) {
    return SkillDeclaration::Of("none", "none", "none", "none", text, "none").Options;
}
// The filters that find the card into which a skill transforms its targets. Empty if the skill names a card.
std::vector<const ApplySkillTargetFilterCollection*> MetamorphoseOptionFilters(const SkillBase&);

// ---- creating cards
constexpr int MaxMade = 200;                             // per run, to limit card texts and other clients
int NormalOrFoilId(const BattleCardBase&, bool isFoil);  // the card id for a copy of this card
int FoilIdOf(const Battle&, int cardId);
bool IsOpponentHandCopy(const SkillBase&);
BattleCardBase* CreateTokenCard(SkillBase&, BattlePlayerBase&, int cardId, NetworkCardPlaceState,
                                const IndexInfo& = {});             // null: unknown card id
std::vector<int> Repeated(const std::vector<int>& ids, int count);  // a, a, b, b
// For AddIndividualIdSkillBuffLog: adds the line for the first token in the option.
BuffInfo* AddReservedTokenLine(SkillBase&, BattleCardBase& target, ContentKeyword option);
// For "is_random_distinct": removes cards that were picked before. isByBaseId: premium versions count as the same card.
void WithoutPickedBefore(const SkillBase&, std::vector<int>& ids, bool isByBaseId = false);
}  // namespace battle
