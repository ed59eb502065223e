#include "battle/flow/agreement.h"

#include "battle/rule_types.h"
#include "engine/data/json.h"

namespace battle {
// ---- checksums. All clients must calculate them in the same way, or they can't play against each other.
namespace {
using Sum = std::int64_t;
Sum LeaderSum(const BattlePlayerBase& side) {
    return side.Class().Life() + Sum(side.CemeteryList.Count()) * 101 + Sum(side.DeckCardList.Count()) * 10'007 +
           Sum(side.CurrentEpCount) * 1'000'003 + Sum(side.PpTotal) * 15'485'863;
}
Sum HandSum(const BattlePlayerBase& side) {
    Sum sum = 0, place = 0;
    for (auto& card : side.HandCardList) {
        ++place;
        sum += Sum(card.Index) * place * (place + 1);
    }
    return sum;
}
Sum BoardSum(const BattlePlayerBase& side) {
    Sum sum = 0, place = 0;
    for (auto& card : side.InPlayCards()) {
        auto const& has = card.SkillApplyInformation;
        Sum const states = Sum(card.Index) * 3 + Sum(card.Atk()) * 1'009 + Sum(card.Life()) * 100'003 +
                           card.IsEvolution * 11 + has.Has(Ability::Guard) * 17 + has.CantBeFocusedSkill() * 23 +
                           has.Has(Ability::IgnoreGuard) * 31 + card.IsCantAttackClass() * 41 +
                           has.Has(Ability::Killer) * 53 + has.Has(Ability::Drain) * 67 +
                           Sum(card.ChantCount()) * 7'919;
        sum += card.CardId() + states * ++place;
    }
    return sum;
}
}  // namespace
engine::Json GetConsistency(const Battle& battle) {
    engine::Json sums;
    int number = 0;
    for (bool const isPlayer : {true, false})
        for (auto* const of : {LeaderSum, HandSum, BoardSum})
            sums.Set("key" + std::to_string(++number), std::to_string(of(battle.GetBattlePlayer(isPlayer))));
    return sums;
}

// ---- the end
int JudgeCurrentFinishStatus(const Battle& battle, int special) {
    enum { LifeWin = 101, LifeLose, DeckoutWin, DeckoutLose, RetireWin, RetireLose, SpecialWin, SpecialLose };
    auto const &self = *battle.BattlePlayer, &enemy = *battle.BattleEnemy;
    auto const hasRunOut = [](const BattlePlayerBase& side) {
        return side.Class().IsDead() && side.DeckCardList.Empty();
    };
    auto const lostBy = [&](int lose) { return self.IsSelfTurn ? lose : lose - 1; };  // if both lose: the side on turn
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
