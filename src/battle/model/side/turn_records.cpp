// The history of a card by turn.
#include "battle/moves/damage.h"
#include "battle/rule_types.h"

namespace battle {
// Are the turns of this client's player meant?
static bool IsSelfMeant(const BattleCardBase& card, const TurnPlayerInfo& turn) {
    return card.IsPlayer() == turn.IsSelfPlayer();
}
static int GetReferenceTurn(const BattleCardBase& card, const TurnPlayerInfo& turn) {
    return card.GetBattle().GetBattlePlayer(IsSelfMeant(card, turn)).Turn - turn.TurnOffset;
}
static bool Fits(const TurnAndIntValue& record, const BattleCardBase& card, const TurnPlayerInfo& turn) {
    bool const isSelf = IsSelfMeant(card, turn);
    if (turn.IsAllTurn) return turn.IsOther() || record.IsSelfTurn == isSelf;
    return record.IsSpecificTurn(GetReferenceTurn(card, turn), isSelf);
}
static std::vector<TurnAndIntValue> Fitting(const Vec<TurnAndIntValue>& records, const BattleCardBase& card,
                                            const TurnPlayerInfo& turn) {
    std::vector<TurnAndIntValue> fitting;
    for (auto& record : records)
        if (Fits(record, card, turn)) fitting.push_back(record);
    return fitting;
}

// Damage and healing are stored as life modifiers.
std::vector<TurnAndIntValue> GetSpecificTurnDamageValueList(const BattleCardBase& card, const TurnPlayerInfo& turn) {
    std::vector<TurnAndIntValue> fitting;
    for (auto& modifier : card.SkillApplyInformation.LifeModifierList)
        if (auto const* damage = modifier.AsDamage(); damage && Fits(*damage, card, turn)) fitting.push_back(*damage);
    return fitting;
}
std::vector<TurnAndIntValue> GetSpecificTurnHealValueList(const BattleCardBase& card, const TurnPlayerInfo& turn) {
    std::vector<TurnAndIntValue> fitting;
    for (auto& modifier : card.SkillApplyInformation.LifeModifierList)
        if (auto const* heal = modifier.AsHeal(); heal && Fits(*heal, card, turn)) fitting.push_back(*heal);
    return fitting;
}
std::vector<TurnAndIntValue> GetSpecificTurnCausedDamageValueList(const BattleCardBase& card,
                                                                  const TurnPlayerInfo& turn) {
    return Fitting(card.SkillApplyInformation.Memory().CausedDamageList, card, turn);
}
std::vector<TurnAndIntValue> GetSpecificTurnPpHealList(const BattleCardBase& card, const TurnPlayerInfo& turn) {
    return Fitting(card.SkillApplyInformation.Memory().PpAddList, card, turn);
}
std::vector<TurnAndIntValue> GetSpecificTurnStartLifeList(const BattleCardBase& card, const TurnPlayerInfo& turn) {
    return Fitting(card.Self().TurnStartLifeList, card, turn);
}
int GetSpecificTurnBuffCount(const BattleCardBase& card, const TurnPlayerInfo& turn) {
    return int(Fitting(card.SkillApplyInformation.Memory().TurnBuffCountList, card, turn).size());
}
CardList GetSpecificTurnAcceleratedCardList(const BattleCardBase& card, const TurnPlayerInfo& turn) {
    int const reference = GetReferenceTurn(card, turn);
    CardList cards;
    for (auto& played : card.GetBattle().GetBattlePlayer(IsSelfMeant(card, turn)).GamePlayCards)
        if (played.TransformInfo.Type == TransformType::Accelerate && played.PlayedTurn == reference)
            cards.Add(*played.TransformInfo.OriginalCard);
    return cards;
}
}  // namespace battle
