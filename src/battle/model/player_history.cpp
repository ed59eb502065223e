/*
 * Answers how often something happened in a given turn by searching the side's histories. Records
 * carry a turn number and a flag for whose turn it was, and both must match. Meant picks the side
 * whose turn counter is used, and TurnOffset goes back from there. Counts kept as numbers come
 * from the first matching record, while cards are matched one by one. The last five methods only
 * call NotBuilt.
 */
#include "battle/rules.h"

namespace battle {
// The value of the first record of that turn.
static int CountOf(const Vec<TurnAndIntValue>& records, int turn, bool isSelfTurn) {
    for (auto& record : records)
        if (record.Turn == turn && record.IsSelfTurn == isSelfTurn) return record.Value;
    return 0;
}
// The side whose turns are meant: "me" is this one.
static const BattlePlayerBase& Meant(const BattlePlayerBase& side, const TurnPlayerInfo& turn) {
    return turn.IsSelfPlayer() ? side : side.Opponent();
}
// The flag is compared with IsPlayer of the side that is meant, so it doesn't depend on which side
// asks. With that side at turn 5 and an offset of 1, the record of turn 4 is wanted; if there is
// none, the count is 0.
static int CountOf(const BattlePlayerBase& side, const Vec<TurnAndIntValue>& records, const TurnPlayerInfo& turn) {
    auto const& meant = Meant(side, turn);
    return CountOf(records, meant.Turn - turn.TurnOffset, meant.IsPlayer);
}

// Both sides look for the same turn and flag here, so a side can also ask about what it did in its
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
    // Outside its own turn the side would otherwise get the count of its latest own turn.
    if (isTextKeyword && turn.IsSelfPlayer() && !IsSelfTurn) return 0;
    return CountOf(*this, TurnWhenHealingCount, turn);
}
// These two are stamped with the side's own turns.
int BattlePlayerBase::GetSpecificTurnSkillReturnCardCount(const TurnPlayerInfo& turn) const {
    // Here the flag is relative: true stands for a turn of this side, whether or not it is the
    // player's.
    return CountOf(GameSkillReturnCardCountList, Meant(*this, turn).Turn - turn.TurnOffset, turn.IsSelfPlayer());
}
int BattlePlayerBase::GetSpecificTurnSkillDiscardCount(const TurnPlayerInfo& turn) const {
    return CountOf(GameSkillDiscardCountList, Meant(*this, turn).Turn - turn.TurnOffset, turn.IsSelfPlayer());
}
int BattlePlayerBase::GetSpecificTurnEnhanceCardCount(const TurnPlayerInfo& turn) const {
    int const wanted = Meant(*this, turn).Turn - turn.TurnOffset;
    // Each record is one card played, so the matches are added up instead of reading a stored
    // value.
    int count = 0;
    for (auto& record : GameEnhancePlayCards)
        count += record.Turn == wanted && record.IsSelfTurn == GetBattle().BattlePlayer->IsSelfTurn;
    return count;
}
// The cards come in the order of the records, and the list is empty if none match.
CardList BattlePlayerBase::GetSpecificTurnDestroyCards(const TurnPlayerInfo& turn) const {
    auto const& meant = Meant(*this, turn);
    CardList cards;
    for (auto& record : TurnDestroyCards)
        if (record.Turn == meant.Turn - turn.TurnOffset && record.IsSelfTurn == meant.IsPlayer) cards.Add(*record.Card);
    return cards;
}
int BattlePlayerBase::GetAttachTurnBySkillId(std::string_view) const {
    NotBuilt("BattlePlayerBase::GetAttachTurnBySkillId");
}
int BattlePlayerBase::AddDamageByClassUseCard(std::string_view) const {
    NotBuilt("BattlePlayerBase::AddDamageByClassUseCard");
}
bool BattlePlayerBase::CheckPlayableCards() const { NotBuilt("BattlePlayerBase::CheckPlayableCards"); }
bool BattlePlayerBase::CheckAttackableCards() const { NotBuilt("BattlePlayerBase::CheckAttackableCards"); }
bool BattlePlayerBase::CheckNotConsumeEpCard(const BattleCardBase&) const {
    NotBuilt("BattlePlayerBase::CheckNotConsumeEpCard");
}
}  // namespace battle
