#include "battle/duel/random_player.h"

namespace battle {
Operation Choose(const Battle& battle, Operation offered, Chance& chance) {
    if (offered.Type == OperationType::ATTACK || offered.Type == OperationType::TURNEND) return offered;
    auto& card = *FindActing(battle, offered);
    auto asked = GetSelectablesList(card, offered.Type);
    for (std::size_t i = 0; i < asked.size(); ++i) {
        auto& info = asked[i];
        int count = offered.Type == OperationType::FUSION ? 1 + chance.Below(info.Count) : info.Count;
        for (; count > 0 && !info.Cards.Empty(); --count) {
            int const at = chance.Below(info.Cards.Count());
            if (info.IsChoice)
                offered.ChoiceIds.push_back(info.Cards[at].CardId());
            else
                offered.Selected.push_back(NameOf(info.Cards[at]));
            if (info.IsBurial)
                for (std::size_t later = i + 1; later < asked.size(); ++later)
                    asked[later].Cards.Remove(info.Cards[at]);
            info.Cards.RemoveAt(at);
        }
        if (!info.IsChoice) continue;
        if (auto own = GetSelectablesOfForm(card, offered.Type, offered.ChoiceIds.back())) {
            asked = std::move(*own);
            i = std::size_t(-1);  // starts again with the choices of the chosen form
        }
    }
    return offered;
}
Operation ChooseNext(const Battle& battle, Chance& chance) {
    auto& side = battle.TurnPlayer();
    auto offered = OfferedOperations(side);
    if (offered.empty() || chance.Below(12) == 0) return EndOfTurn(side.IsPlayer);
    return Choose(battle, offered[std::size_t(chance.Below(int(offered.size())))], chance);
}
}  // namespace battle
