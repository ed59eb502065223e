/*
 * Reads a side's histories and tells whether its cards can still do something. Counts per turn
 * search records by turn number and by whose turn it was: SideOfTurn picks the side, and
 * TurnOffset goes back from its turn counter. Other methods ask the leader's skills and abilities.
 * The checks at the end go through hand or board and stop at the first card that qualifies.
 * Nothing here changes the battle.
 */
#include "battle/rule_types.h"

namespace battle {
// Returns the first record of that turn.
static int CountOf(const Vec<TurnAndIntValue>& records, int turn, bool isSelfTurn) {
    for (auto& record : records)
        if (record.Turn == turn && record.IsSelfTurn == isSelfTurn) return record.Value;
    return 0;
}
// The side whose turns are meant. "me" is this side.
static const BattlePlayerBase& SideOfTurn(const BattlePlayerBase& side, const TurnPlayerInfo& turn) {
    return turn.IsSelfPlayer() ? side : side.Opponent();
}
// If the opponent is meant, is at turn 6 and the offset is 2, this looks for turn 4 with the
// opponent's IsPlayer as flag. No record means 0.
static int CountOf(const BattlePlayerBase& side, const Vec<TurnAndIntValue>& records, const TurnPlayerInfo& turn) {
    auto const& meant = SideOfTurn(side, turn);
    return CountOf(records, meant.Turn - turn.TurnOffset, meant.IsPlayer);
}

// Takes turn and flag from the battle and not from this side, so it also works during the
// opponent's turn.
int BattlePlayerBase::GetCurrentTurnPlayCount() const {
    auto const& battle = GetBattle();
    return CountOf(TurnPlayCardCountInfo, battle.CurrentTurn(), battle.BattlePlayer->IsSelfTurn);
}
int BattlePlayerBase::GetCurrentTurnEvolveCount() const {
    auto const& battle = GetBattle();
    return CountOf(TurnEvolveCardCountInfo, battle.CurrentTurn(), battle.BattlePlayer->IsSelfTurn);
}
int BattlePlayerBase::GetSpecificTurnPlayCount(const TurnPlayerInfo& turn) const {
    return CountOf(*this, TurnPlayCardCountInfo, turn);
}
int BattlePlayerBase::GetSpecificTurnEvolveCount(const TurnPlayerInfo& turn) const {
    return CountOf(*this, TurnEvolveCardCountInfo, turn);
}
int BattlePlayerBase::GetSpecificTurnWhenHealingCount(const TurnPlayerInfo& turn, bool isTextKeyword) const {
    // Without this test, a side asking outside its own turn would get the count of its latest own
    // turn.
    if (isTextKeyword && turn.IsSelfPlayer() && !IsSelfTurn) return 0;
    return CountOf(*this, TurnWhenHealingCount, turn);
}
int BattlePlayerBase::GetSpecificTurnSkillReturnCardCount(const TurnPlayerInfo& turn) const {
    return CountOf(*this, GameSkillReturnCardCountList, turn);
}
int BattlePlayerBase::GetSpecificTurnSkillDiscardCount(const TurnPlayerInfo& turn) const {
    return CountOf(*this, GameSkillDiscardCountList, turn);
}
int BattlePlayerBase::GetSpecificTurnEnhanceCardCount(const TurnPlayerInfo& turn) const {
    auto const& meant = SideOfTurn(*this, turn);
    // Each record stands for one card, so matches are added up.
    int count = 0;
    for (auto& record : GameEnhancePlayCards)  // for the player whose turn is meant, like all other counts per turn
        count += record.Turn == meant.Turn - turn.TurnOffset && record.IsSelfTurn == meant.IsPlayer;
    return count;
}
CardList BattlePlayerBase::GetSpecificTurnDestroyCards(const TurnPlayerInfo& turn) const {
    auto const& meant = SideOfTurn(*this, turn);
    CardList cards;
    for (auto& record : TurnDestroyCards)
        if (record.Turn == meant.Turn - turn.TurnOffset && record.IsSelfTurn == meant.IsPlayer) cards.Add(*record.Card);
    return cards;
}
// Looks for a skill on the leader that was attached by an attach_skill whose saved key equals id,
// and returns the turn of that attachment. The first match wins. Skills without an attaching skill
// are passed over, and 0 means that nothing was found.
int BattlePlayerBase::GetAttachTurnBySkillId(std::string_view id) const {
    for (auto& skill : Class().Skills()) {
        auto const* by = skill.GetAttachSkill();
        if (by && by->Declaration().Keyword == SkillKeyword::attach_skill &&
            KeyOfSkillId(by->GetOption(ContentKeyword::save_turn_skill_id), by) == id)
            return by->AttachedTurn;
    }
    return 0;
}
int BattlePlayerBase::AddDamageByClassUseCard(std::string_view damageType) const {
    int sum = 0;
    Class().SkillApplyInformation.EachInfo<DamageModifier>(Ability::AddDamage, [&](auto& info) {
        // Only modifiers that add are summed; those that set a value are left out. Two effective
        // ones of 1 and 2 give 3.
        if (!info.IsSet && info.IsEffective(damageType, true)) sum += info.Damage;
    });
    return sum;
}
bool BattlePlayerBase::CheckPlayableCards() const {
    for (auto& card : HandCardList)
        if (card.Movable(false, true)) return true;
    return false;
}
// Tells whether at least one card has something to attack. Each card that may attack is tested
// against the leader, the units that it can choose, and guards on the other side.
bool BattlePlayerBase::CheckAttackableCards() const {
    auto const others = Opponent().InPlayCards();
    bool isGuarded = false;
    for (auto& card : others) isGuarded |= card.IsUnit() && card.SkillApplyInformation.Has(Ability::Guard);
    for (auto& card : InPlayCards()) {
        if (!card.Attackable()) continue;
        auto const& store = card.SkillApplyInformation;
        bool const isCantAttackClass = card.IsCantAttackClass();
        auto const isTarget = [&](const BattleCardBase& other) {
            return other.IsUnit() && !other.CantBeFocusedAttack(card);
        };
        // With the leader barred, the card needs at least one unit that it may choose.
        if (isCantAttackClass && !std::any_of(others.begin(), others.end(), isTarget)) continue;
        // This ability leaves only units with guard as targets, so with no guard and the leader
        // barred nothing remains.
        if (store.Has(Ability::SkillCantAtkUnitNotHasGuard) && !isGuarded && isCantAttackClass) continue;
        // A guard has to be attacked first, so a card that can't attack units is stuck behind one,
        // unless it ignores guards. With no guard on the other side, the first part is true and
        // the card counts.
        if (!(isGuarded && store.Has(Ability::SkillCantAtkUnit)) || store.Has(Ability::IgnoreGuard)) return true;
    }
    return false;
}
bool BattlePlayerBase::CheckNotConsumeEpCard(const BattleCardBase& evolving) const {
    // The namespace is needed because this method hides the free function of the same name. The
    // leader never counts as a source of free evolution.
    for (auto& card : ClassAndInPlayCardList)
        if (!card.IsClass() && battle::CheckNotConsumeEpCard(card, evolving)) return true;
    return false;
}
}  // namespace battle
