// Which moves a side can make now, which choices they need, and whether an operation is legal.
#include <algorithm>

#include "battle/flow/action_processor.h"
#include "battle/flow/operation.h"
#include "battle/model/battle_types.h"
#include "battle/model/card/card_creator.h"
#include "battle/moves/card_actions.h"
#include "battle/rule_types.h"

namespace battle {
using enum OperationType;
namespace {
bool MayEvolve(const BattleCardBase& card) {
    auto const& side = card.Self();
    return card.IsUnit() && card.CanEvolution(false) && (side.IsEvolve() || side.IsExceptionEvolve());
}
// Checked once per side, because the same check for each card would look at all others.
bool MayAnyEvolve(const BattlePlayerBase& side) {
    if (!side.NowTurnEvol || side.CurrentEpCount > 0) return side.NowTurnEvol;
    for (auto& card : side.ClassAndInPlayCardList)
        if (card.SkillApplyInformation.Has(Ability::NotConsumeEp)) return true;
    return false;
}
bool MayFuse(const BattleCardBase& card) { return card.Skills().ReactsTo(Timing::OnWhenFusion) && card.IsFusionable(); }
bool IsChoice(const SkillBase* skill) { return skill->IsChoiceType(); }

// If the card would be played in its cheaper form, the choices of that form count.
BattleCardBase& PlayedForm(BattleCardBase& card) {
    if (!card.Skills().ReactsTo({Timing::OnWhenAccelerate, Timing::OnWhenCrystallize}) ||
        !card.IsMutationPlayPp(card.Self().Pp))
        return card;
    auto* const skill = card.GetAccelerateOrCrystallizeTransformSkill();
    auto* const form = skill ? GetTransformCard(card, skill->TransformId()) : nullptr;
    return form && std::ranges::none_of(GetSelectTypeSkill(card), IsChoice) ? *form : card;
}
CardList CardsToBury(const BattleCardBase& card) {
    CardList followers = card.Self().HandCardList;
    followers.Keep([&](const BattleCardBase& other) { return other.IsUnit() && &other != &card; });
    return followers;
}
// The choices of `asking`, which is the card or one of its forms. Cards for burial rites come first.
std::vector<SelectableInfo> Selectables(BattleCardBase& asking, const BattleCardBase& card, OperationType type) {
    std::vector<SelectableInfo> all;
    std::ptrdiff_t burials = 0;
    bool hasChoice = false;
    for (auto* skill : GetSelectTypeSkill(asking, {.isEvolve = type == EVOLVE, .isFusion = type == FUSION})) {
        if (skill->IsBurialRite())
            if (auto followers = CardsToBury(card); !followers.Empty())
                all.insert(all.begin() + burials++, {std::move(followers), 1, false, true, skill});
        bool const isChoice = skill->IsChoiceType();
        if (isChoice ? std::exchange(hasChoice, true) : !skill->IsUserSelectType()) continue;
        auto cards = skill->GetSelectableCards(NothingHappened);
        if (cards.Empty()) continue;
        int const count = std::clamp(skill->GetSkillSelectCount(), 1, cards.Count());
        all.push_back({std::move(cards), count, isChoice, false, skill});
    }
    return all;
}
}  // namespace

std::vector<SelectableInfo> GetSelectablesList(BattleCardBase& card, OperationType type) {
    return Selectables(type == PLAY ? PlayedForm(card) : card, card, type);
}
std::optional<std::vector<SelectableInfo>> GetSelectablesOfForm(BattleCardBase& card, OperationType type,
                                                                int choiceId) {
    auto* const form =
        type == PLAY && HaveChoiceTransformSkill(card.Skills()) ? GetTransformCard(card, choiceId) : nullptr;
    if (!form) return {};
    return Selectables(*form, card, type);
}

std::vector<OfferedOperation> OfferedOperations(BattlePlayerBase& side) {
    std::vector<OfferedOperation> all;
    all.reserve(32);  // rarely more
    auto const add = [&, isPlayer = side.IsPlayer](OperationType type, const BattleCardBase& card) {
        all.push_back({type, {isPlayer, card.Index}, {}});
    };
    for (auto& card : side.HandCardList)
        if (card.Movable()) add(PLAY, card);
    if (side.HandCardList.Listening().Meets({Timing::OnWhenFusion}))
        for (auto& card : side.HandCardList)
            if (MayFuse(card)) add(FUSION, card);
    bool const mayEvolve = MayAnyEvolve(side);
    for (auto& card : side.ClassAndInPlayCardList) {
        if (!card.IsUnit()) continue;
        if (mayEvolve && MayEvolve(card)) add(EVOLVE, card);
        if (card.AttackableCount < 1 || !card.Attackable()) continue;
        for (auto& target : side.Opponent().ClassAndInPlayCardList)
            if (CanCardAttackTarget(card, target)) all.push_back({ATTACK, {side.IsPlayer, card.Index}, NameOf(target)});
    }
    return all;
}

// ---- all moves with all choices
namespace {
struct ChoiceLister {
    static constexpr std::size_t MaxChoices = 300;  // per card
    using Infos = std::vector<SelectableInfo>;
    BattleCardBase& Card;
    Operation Move;
    std::vector<Operation>& All;
    std::size_t End = All.size() + MaxChoices;
    CardList Buried = {};

    void List(const Infos& infos, std::size_t depth) {
        if (All.size() >= End) return;
        if (depth == infos.size())
            All.push_back(Move);
        else
            Pick(infos, depth, 0, infos[depth].Count);
    }

private:
    void Pick(const Infos& infos, std::size_t depth, int first, int missing) {
        auto const& info = infos[depth];
        bool const isEnough = missing == 0 || (Move.Type == FUSION && missing < info.Count);
        if (isEnough) Next(infos, depth);
        for (int i = first; missing > 0 && i < info.Cards.Count(); ++i) {
            auto& card = info.Cards[i];
            if (Buried.Has(card)) continue;
            info.IsChoice ? Move.ChoiceIds.push_back(card.CardId()) : Move.Selected.push_back(NameOf(card));
            if (info.IsBurial) Buried.Add(card);
            Pick(infos, depth, i + 1, missing - 1);
            if (info.IsBurial) Buried.Remove(card);
            info.IsChoice ? Move.ChoiceIds.pop_back() : Move.Selected.pop_back();
        }
    }
    void Next(const Infos& infos, std::size_t depth) {
        auto const own =
            infos[depth].IsChoice ? GetSelectablesOfForm(Card, Move.Type, Move.ChoiceIds.back()) : std::nullopt;
        own ? List(*own, 0) : List(infos, depth + 1);
    }
};
}  // namespace

std::vector<Operation> AllOperations(BattlePlayerBase& side) {
    std::vector<Operation> all;
    for (Operation const move : OfferedOperations(side)) {
        auto& card = *FindActing(side.GetBattle(), move);
        if (move.Type == ATTACK)
            all.push_back(move);
        else
            ChoiceLister{card, move, all}.List(GetSelectablesList(card, move.Type), 0);
    }
    all.push_back(EndOfTurn(side.IsPlayer));
    return all;
}

// ---- is a move legal?
namespace {
// Goes through the choices in the order in which the player makes them: forms, cards for burial rites, then the targets
// of each skill. The operation must have all of them and nothing else.
class ChoiceCheck {
public:
    ChoiceCheck(const Battle& battle, const Operation& operation, BattleCardBase& card, bool knowsAll)
        : battle_(battle),
          operation_(operation),
          card_(card),
          asking_(&card),
          mayHide_(battle.IsNetworkBattle && !card.IsPlayer() && !knowsAll) {}
    bool Holds() {
        if (operation_.Type == PLAY) asking_ = &PlayedForm(card_);
        if (!AreFormsOffered()) return false;
        auto skills = GetSelectTypeSkill(*asking_, {.isEvolve = operation_.Type == EVOLVE});
        std::erase_if(skills, IsChoice);
        for (auto* skill : skills)
            if (skill->IsBurialRite() && !IsBurialOffered()) return false;
        std::erase_if(skills, [](const SkillBase* skill) { return !skill->IsUserSelectType(); });
        for (std::size_t i = 0; i < skills.size(); ++i)
            if (!AreTargetsOffered(*skills[i], i + 1 < skills.size() ? skills[i + 1] : nullptr)) return false;
        return at_ == operation_.Selected.size();
    }
    // Any number up to the limit, without repetition.
    bool IsFusionOffered() {
        auto const infos = GetSelectablesList(card_, FUSION);
        CardList taken;
        for (; at_ < operation_.Selected.size(); ++at_) {
            auto* const card = Next();
            if (!card || infos.empty() || !infos[0].Cards.Has(*card) || !taken.AddDistinct(*card)) return false;
        }
        return !taken.Empty() && taken.Count() <= infos[0].Count;
    }

private:
    // A choice that only the opponent's client knows. The server has checked it.
    bool IsHidden(int cardId) const { return mayHide_ && cardId == DUMMY_CARD_ID; }
    BattleCardBase* Next() const {
        return at_ < operation_.Selected.size() ? FindCard(battle_, operation_.Selected[at_]) : nullptr;
    }
    void Take(BattleCardBase& card) {
        chosen_.SelectedCards.push_back({&card, nullptr});
        ++at_;
    }
    bool AreFormsOffered() {
        auto const& ids = operation_.ChoiceIds;
        auto const skills = GetSelectTypeSkill(*asking_, {.isEvolve = operation_.Type == EVOLVE});
        auto const choice = std::ranges::find_if(skills, IsChoice);
        if (choice == skills.end()) return ids.empty();
        auto const forms = (*choice)->GetSelectableCards(NothingHappened);
        if (!ids.empty() && std::ranges::all_of(ids, [&](int id) { return IsHidden(id); })) return true;
        if (int(ids.size()) != std::clamp((*choice)->GetSkillSelectCount(), 1, std::max(1, forms.Count())))
            return false;
        for (int const id : ids)
            if (std::ranges::count(ids, id) > forms.CountOf([&](auto& form) { return form.CardId() == id; }))
                return false;
        if (operation_.Type == PLAY && HaveChoiceTransformSkill(asking_->Skills()))
            if (auto* const form = GetTransformCard(*asking_, ids[0])) asking_ = form;
        return true;
    }
    bool IsBurialOffered() {
        auto followers = CardsToBury(card_);
        for (auto const& buried : chosen_.SelectedCards) followers.Remove(*buried.SelectCard);
        if (followers.Empty()) return true;
        auto* const card = Next();
        if (!card || !followers.Has(*card))  // legal if the whole hand is hidden: it may contain no follower
            return followers.CountOf([&](auto& follower) { return !IsHidden(follower.CardId()); }) == 0;
        Take(*card);
        return true;
    }
    CardList TargetsOf(SkillBase& skill, const CardList& taken) const {
        auto targets = skill.GetSelectableCards(chosen_, false, taken);
        if (targets.Empty()) targets = skill.GetSelectableCards(chosen_, true, taken);
        if (operation_.Type == PLAY) targets.Remove(card_);
        return targets;
    }
    bool AreTargetsOffered(SkillBase& skill, SkillBase* next) {
        // A skill that pays with shadows has the same target as the skill before it.
        bool const isShared = next && next->Declaration().FindPreprocess(ContentKeyword::necromance);
        CardList taken;
        for (int missing = std::max(1, skill.GetSkillSelectCount()); missing > 0; --missing) {
            auto const targets = TargetsOf(skill, taken);
            if (targets.Empty()) return true;
            auto* const card = Next();
            if (!card || !(targets.Has(*card) || (isShared && TargetsOf(*next, {}).Has(*card)))) {
                // Fewer targets are legal if at least one was chosen, and no card is left that could have been. Hidden
                // cards don't count, because they may not fit.
                auto forced = skill.GetSelectableCards(NothingHappened);
                for (auto& one : taken) forced.Remove(one);
                forced.Keep([&](auto& one) { return !IsHidden(one.CardId()); });
                return !taken.Empty() && forced.Empty();
            }
            taken.Add(*card);
            Take(*card);
        }
        return true;
    }

    const Battle& battle_;
    const Operation& operation_;
    BattleCardBase& card_;
    BattleCardBase* asking_;  // the card, or its chosen form
    bool mayHide_;
    std::size_t at_ = 0;  // position in the selection
    Happened chosen_;
};
}  // namespace

bool IsLegal(const Battle& battle, const Operation& operation, bool knowsAll) {
    auto const& self = battle.GetBattlePlayer(operation.Card.IsPlayer);
    if (!self.IsSelfTurn) return false;
    if (operation.Type == TURNEND) return true;
    auto* const card = FindActing(battle, operation);
    if (!card) return false;
    switch (operation.Type) {
        case ATTACK: {
            auto* const target = FindCard(battle, operation.Target);
            return target && operation.Target.IsPlayer != self.IsPlayer && card->Attackable() &&
                   CanCardAttackTarget(*card, *target);
        }
        case PLAY:
            return card->Movable() && ChoiceCheck(battle, operation, *card, knowsAll).Holds();
        case EVOLVE:
            return MayEvolve(*card) && ChoiceCheck(battle, operation, *card, knowsAll).Holds();
        case FUSION:
            return MayFuse(*card) && ChoiceCheck(battle, operation, *card, knowsAll).IsFusionOffered();
        default:
            return false;
    }
}
}  // namespace battle
