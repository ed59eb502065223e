#include "battle/flow/agreement.h"

#include "battle/rule_types.h"
#include "engine/data/json.h"

namespace battle {
// All devices use the same weights: change them, and old and new ones never agree.
static void AddConsistency(const BattlePlayerBase& side, std::vector<std::int64_t>& values) {
    values.push_back(side.Class().Life() + 101 * side.CemeteryList.Count() + 211 * side.DeckCardList.Count() +
                     307 * side.CurrentEpCount + 401 * side.PpTotal);
    std::int64_t hand = 0, board = 0, place = 0;
    for (auto& card : side.HandCardList) {
        ++place;
        hand += place * (10 + place) * card.Index;
    }
    place = 0;
    for (auto& card : side.InPlayCards()) {
        auto const& has = card.SkillApplyInformation;
        std::int64_t const states = 3 * card.IsEvolution + 5 * has.Has(Ability::Guard) + 7 * has.CantBeFocusedSkill() +
                                    11 * has.Has(Ability::IgnoreGuard) + 13 * card.IsCantAttackClass() +
                                    17 * has.Has(Ability::Killer) + 19 * has.Has(Ability::Drain);
        board += card.CardId() +
                 ++place * (1009 * card.Index + 29 * card.Atk() + 37 * card.Life() + states + 23 * card.ChantCount());
    }
    values.insert(values.end(), {hand, board});
}
engine::Json GetConsistency(const Battle& battle) {
    std::vector<std::int64_t> values;
    for (bool const isPlayer : {true, false}) AddConsistency(battle.GetBattlePlayer(isPlayer), values);
    engine::Json codes;
    for (std::size_t i = 0; i < values.size(); ++i) codes.Set("key" + std::to_string(i + 1), std::to_string(values[i]));
    return codes;
}

int JudgeCurrentFinishStatus(const Battle& battle, int special) {
    enum { LifeWin = 101, LifeLose, DeckoutWin, DeckoutLose, RetireWin, RetireLose, SpecialWin, SpecialLose };
    auto const &self = *battle.BattlePlayer, &enemy = *battle.BattleEnemy;
    auto const hasRunOut = [](const BattlePlayerBase& side) {
        return side.Class().IsDead() && side.DeckCardList.Empty();
    };
    auto const lostBy = [&](int lose) { return self.IsSelfTurn ? lose : lose - 1; };  // both: who is on turn loses
    if (self.Class().IsDead() && enemy.Class().IsDead()) {
        if (hasRunOut(self) || hasRunOut(enemy)) return lostBy(DeckoutLose);
        if (self.Class().Life() < 1 || enemy.Class().Life() < 1) return lostBy(LifeLose);
    }
    if (self.Class().Life() < 1) return LifeLose;
    if (enemy.Class().Life() < 1) return LifeWin;
    if (hasRunOut(self)) return DeckoutLose;
    if (hasRunOut(enemy)) return DeckoutWin;
    auto const winsByDeck = [](const BattlePlayerBase& side) {
        return side.IsShortageDeck && side.IsShortageDeckWin();
    };
    if (winsByDeck(self) && winsByDeck(enemy)) return lostBy(SpecialLose);
    if (winsByDeck(self)) return DeckoutWin;
    if (winsByDeck(enemy)) return DeckoutLose;
    return special;
}
}  // namespace battle
