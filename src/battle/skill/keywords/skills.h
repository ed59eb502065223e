// What the keywords' classes share. A class says only what it does in its own way.
#pragma once
#include "battle/model/battle_log.h"
#include "battle/rule_types.h"
#include "battle/skill/limits/preprocess.h"

namespace battle {
// Gives each of its targets something for as long as the skill lasts. What it gives leaves the card with the card's
// skills, or when the skill stops. The traits of its keyword say how; most need no class of their own:
//     {SkillKeyword::killer, MakeSkill<SkillGrantOf<Ability::Killer>>, {.gain = SkillGainType::Killer, .hasIcon =
//     true}},
struct SkillGrant : SkillBase {
    VfxWithLoading Start(CallParameter&) override;
    VfxWithLoading Stop(SkillProcessor*) override;
    void SetOnLoseEvent(BattleCardBase& target, BuffInfoContainer&) override;
    void Fields(StateHash&) const override;

    // "self_skill:5": one such gift for a card, from its own card's skills or from anybody's.
    Text DuplicateBanSkillNum;
    bool IsDuplicateBanSelfSkill = false;

protected:
    void SetDuplicateBanSkillNum();  // for keywords that know the option "duplicate_ban", when they are created
    virtual Ability Gives() const = 0;
    virtual Ability Loses() const { return Gives(); }     // all of it, with the card's skills
    virtual Ability BannedBy() const { return Gives(); }  // whose records "duplicate_ban" looks at
    virtual GrantInfo* CreateGrantInfo(BattleCardBase& /*target*/) { return nullptr; }  // of abilities with records
    virtual void Given(BattleCardBase&, BuffInfoContainer&, SkillProcessor&) {}
    virtual void TellLog(IBattleLog&, const CardList&) const;  // a line for what it gives
    Vfx Lost(BuffInfoContainer&, SkillBase* lostBy, SkillProcessor*, BattleCardBase&);
    void TellOfLook(const CardList&, bool useRecordAttackEffect = false) const;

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

// A container whose line stands in the card's detail panel in any case, without naming the giver.
BuffInfoContainer& AddListed(SkillBase&, BattleCardBase& target);
// One more for the turn that goes on.
void CountForTurn(const Battle&, Vec<TurnAndIntValue>& records);
// The skills of each card that wait to be given something.
void TellOfAttachedAbility(SkillBase&, BattleCardBase& target, SkillProcessor&);
// The side on turn first.
template <class Do>
void EachSideTurnFirst(SkillBase& skill, Do&& act) {
    auto& first = skill.Self().IsSelfTurn ? skill.Self() : skill.Opponent();
    act(first);
    act(first.Opponent());
}

// Texts within an option, read once like the options themselves.
inline const ApplySkillTargetFilterCollection& TargetOf(std::string_view text) {
    return SkillDeclaration::Of("none", "none", "none", text, "none", "none").ApplyFilterCollection;
}
inline const SkillOptions& OptionsOf(std::string_view text) {
    return SkillDeclaration::Of("none", "none", "none", "none", text, "none").Options;
}
// Where a skill looks for the cards into which it turns others; empty: it names one.
std::vector<const ApplySkillTargetFilterCollection*> MetamorphoseOptionFilters(const SkillBase&);

// ---- cards that skills make
constexpr int MaxMade = 200;                             // of one run, whatever a text or another client asks for
int NormalOrFoilId(const BattleCardBase&, bool isFoil);  // the card that a copy of this one would be
int FoilIdOf(const Battle&, int cardId);
bool IsOpponentHandCopy(const SkillBase&);
BattleCardBase* CreateTokenCard(SkillBase&, BattlePlayerBase&, int cardId, NetworkCardPlaceState,
                                const IndexInfo& = {});             // unknown: none
std::vector<int> Repeated(const std::vector<int>& ids, int count);  // a, a, b, b
// For AddIndividualIdSkillBuffLog: the first token of the option.
BuffInfo* AddReservedTokenLine(SkillBase&, BattleCardBase& target, ContentKeyword option);
// "is_random_distinct". What a premium card has drawn is premium: draws compare the ids that all versions share.
void WithoutPickedBefore(const SkillBase&, std::vector<int>& ids, bool isByBaseId = false);
}  // namespace battle
