#include "battle/duel/random_player.h"

#include <algorithm>

#include "battle/flow/action_processor.h"
#include "battle/flow/battle_flow.h"
#include "battle/moves/card_actions.h"

namespace battle {
std::vector<Move> LegalMoves(BattlePlayerBase& side) {
    std::vector<Move> moves;
    moves.reserve(32);
    for (auto& card : side.HandCardList)
        if (card.Movable()) moves.push_back({Move::Play, &card});
    if (side.HandCardList.Listening().Meets({Timing::OnWhenFusion}))
        for (auto& card : side.HandCardList)
            if (card.Skills().Answers(Timing::OnWhenFusion) && card.IsFusionable())
                moves.push_back({Move::Fuse, &card});
    for (auto& card : side.ClassAndInPlayCardList) {
        if (!card.IsUnit()) continue;
        if (side.IsEvolve() && card.CanEvolution(false)) moves.push_back({Move::Evolve, &card});
        if (card.AttackableCount < 1) continue;
        for (auto& target : side.Opponent().ClassAndInPlayCardList)
            if (CanCardAttackTarget(card, target)) moves.push_back({Move::Attack, &card, &target});
    }
    return moves;
}

Choice ChooseTargets(BattleCardBase& card, bool isEvolve, Chance& chance) {
    Choice choice;
    CardList burials;
    auto const pick = [&](CardList from, int count, CardList& into) {
        for (; count > 0 && !from.Empty(); --count) {
            int const at = chance.Below(from.Count());
            into.Add(from[at]);
            from.RemoveAt(at);
        }
    };
    for (auto* skill : GetSelectTypeSkill(card, {.isEvolve = isEvolve})) {
        if (skill->IsChoiceType()) {
            CardList chosen;
            pick(skill->GetSelectableCards(NothingHappened), skill->GetSkillSelectCount(), chosen);
            for (auto& one : chosen) choice.Ids.push_back(one.CardId());
            continue;
        }
        if (skill->IsBurialRite()) {
            CardList followers = card.Self().HandCardList;
            followers.Keep([&](const BattleCardBase& c) { return c.IsUnit() && &c != &card && !burials.Has(c); });
            pick(followers, 1, burials);
        }
        if (skill->IsUserSelectType())
            pick(skill->GetSelectableCards(NothingHappened), std::max(1, skill->GetSkillSelectCount()),
                 choice.Selected);
    }
    burials.AddAll(choice.Selected);
    choice.Selected = std::move(burials);
    return choice;
}

CardList ChooseIngredients(const BattleCardBase& card, Chance& chance) {
    auto* fusion = card.Skills().Find([](const SkillBase& skill) { return IsKind(skill, SkillKeyword::fusion); });
    auto from = fusion->GetSelectableCards(NothingHappened);
    CardList chosen;
    for (int count = 1 + chance.Below(std::max(1, fusion->GetSkillSelectCount())); count > 0 && !from.Empty();
         --count) {
        int const at = chance.Below(from.Count());
        chosen.Add(from[at]);
        from.RemoveAt(at);
    }
    return chosen;
}

Choice Choose(const Move& move, Chance& chance) {
    if (move.What == Move::Attack) return {};
    if (move.What == Move::Fuse) return {ChooseIngredients(*move.Card, chance), {}};
    return ChooseTargets(*move.Card, move.What == Move::Evolve, chance);
}
Vfx Begin(const Move& move, const Choice& choice) {
    ActionProcessor actions(move.Card->Self());
    switch (move.What) {
        case Move::Attack:
            return actions.Attack(*move.Card, *move.Target);
        case Move::Fuse:
            return actions.Fusion(*move.Card, choice.Selected);
        case Move::Evolve:
            return actions.Evolution(*move.Card, choice.Selected, choice.Ids);
        default:
            return actions.PlayCard(*move.Card, choice.Selected, choice.Ids);
    }
}
Vfx Begin(const Move& move, Chance& chance) { return Begin(move, Choose(move, chance)); }
Vfx BeginNext(Battle& battle, Chance& chance) {
    auto const moves = LegalMoves(battle.TurnPlayer());
    if (moves.empty() || chance.Below(12) == 0) return EndTurn(battle);
    return Begin(moves[std::size_t(chance.Below(int(moves.size())))], chance);
}
}  // namespace battle
