/*
 * Reduces each side of the battle to three numbers: its counters, its hand and its board. The sums
 * have to come out the same on both devices, so a changed weight or order needs the same change
 * wherever they are computed.
 */
#include "battle/online/send/network_consistency.h"

#include "battle/rule_types.h"
#include "engine/data/json.h"

namespace battle {
// Every device and the server's referee weigh alike.
namespace {
using Sum = std::int64_t;
// The growing weights keep the counters apart. Life 20, 5 cards in the cemetery and 30 in the
// deck, with the rest 0, give 20 + 505 + 300,210 = 300,735.
Sum Player(const BattlePlayerBase& side) {
    return side.Class().Life() + Sum(side.CemeteryList.Count()) * 101 + Sum(side.DeckCardList.Count()) * 10'007 +
           Sum(side.CurrentEpCount) * 1'000'003 + Sum(side.PpTotal) * 15'485'863;
}
Sum Hand(const BattlePlayerBase& side) {
    Sum sum = 0;
    // The weights 2, 6, 12 and so on make the order count: indexes 4 and 9 give 8 + 54 = 62, but 9
    // and 4 give 18 + 24 = 42.
    for (int i = 0; i < side.HandCardList.Count(); ++i) sum += Sum(side.HandCardList[i].Index) * (i + 1) * (i + 2);
    return sum;
}
Sum Board(const BattlePlayerBase& side) {
    Sum sum = 0, place = 0;
    for (auto& card : side.InPlayCards()) {
        auto const& has = card.SkillApplyInformation;
        Sum const states = Sum(card.Index) * 3 + Sum(card.Atk()) * 1'009 + Sum(card.Life()) * 100'003 +
                           card.IsEvolution * 11 + has.Has(Ability::Guard) * 17 + has.Has(Ability::Untouchable) * 23 +
                           has.Has(Ability::IgnoreGuard) * 31 + card.IsCantAttackClass() * 41 +
                           has.Has(Ability::Killer) * 53 + has.Has(Ability::Drain) * 67 +
                           Sum(card.ChantCount()) * 7'919;
        // The place starts at 1 and multiplies the states but not the card id, so two cards with
        // different states that swap places change the sum.
        sum += card.CardId() + states * ++place;
    }
    return sum;
}
}  // namespace

engine::Json NetworkConsistency::GetConsistency(const Battle& battle) {
    engine::Json sums;
    int number = 0;
    // The sides are swapped on the other device: key1 to key3 here correspond to its key4 to key6.
    for (bool const isPlayer : {true, false})
        for (auto* const of : {Player, Hand, Board})
            sums.Set("key" + std::to_string(++number), std::to_string(of(battle.GetBattlePlayer(isPlayer))));
    return sums;
}
}  // namespace battle
