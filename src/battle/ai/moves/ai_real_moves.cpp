/*
 * Lists the legal moves of a side in the real battle and tells whether a given move is legal. The
 * selections that a card asks for are collected first, then ChoiceLister goes through them
 * recursively and writes one operation for each combination of targets and options. For plays and
 * evolutions IsLegal repeats this listing for the one card and looks for the same move; attacks
 * and fusions are tested directly. Cards are named by number and side, relative to the player who
 * moves.
 */
#include "battle/ai/moves/ai_operation.h"
#include "battle/ai/value/ai_evaluation.h"
#include "battle/flow/action_processor.h"
#include "battle/model/card/card_creator.h"
#include "battle/moves/card_actions.h"

namespace battle::ai {
AIRealCardName NameOf(const BattleCardBase& card, const BattlePlayerBase& self) {
    return {card.Index, &card.Self() == &self};
}
BattleCardBase* FindCard(const AIRealCardName& name, BattlePlayerBase& self) {
    return (name.IsOwn ? self : self.Opponent()).Find(name.Index);
}
// Value and Plan don't count. The order of the targets does: the same two cards named in reverse
// make a different move.
bool AIOperation::IsSameMove(const AIOperation& other) const {
    return Type == other.Type && Card == other.Card && Targets == other.Targets && ChoiceIds == other.ChoiceIds;
}

// A card that would be played in its cheaper form asks for that one's targets.
static BattleCardBase& PlayedForm(BattleCardBase& card) {
    if (!card.IsMutationPlayPp(card.Self().Pp)) return card;
    auto* const skill = card.GetAccelerateOrCrystallizeTransformSkill();
    auto* const form = skill ? GetTransformCard(card, skill->TransformId()) : nullptr;
    return form && !GetSelectTypeSkill(*form).empty() ? *form : card;
}
// The skills are read from owner, while handCard is the card really held. They differ when the
// card is played in another form.
static void AddSelectables(BattleCardBase& owner, BattleCardBase& handCard, bool isEvolve, bool isFusion,
                           std::vector<SelectableInfo>& all) {
    auto& hand = handCard.Self().HandCardList;
    for (auto* skill : GetSelectTypeSkill(owner, {.isEvolve = isEvolve, .isFusion = isFusion})) {
        if (skill->IsBurialRite()) {
            // A card can't be buried for its own skill, so it is left out. The loop then goes on
            // to the tests below, because the same skill may also ask for targets.
            CardList followers = hand;
            followers.Keep([&](const BattleCardBase& card) { return card.IsUnit() && &card != &handCard; });
            if (!followers.Empty()) all.push_back({std::move(followers), 1, false, true, skill});
        }
        bool const isChoice = skill->IsChoiceType();
        if (!isChoice && !skill->IsUserSelectType()) continue;
        auto cards = skill->GetSelectableCards(NothingHappened);
        if (cards.Empty()) continue;
        // The list is not empty here, so the clamp has valid bounds: a skill that wants 3 of 2
        // cards asks for 2, and one that wants 0 asks for 1.
        int const wanted = isChoice ? GetNumberOfCardsToSelect(*skill) : skill->GetSkillSelectCount();
        int const count = std::clamp(wanted, 1, cards.Count());
        all.push_back({std::move(cards), count, isChoice, false, skill});
    }
}
std::vector<SelectableInfo> GetSelectablesList(BattleCardBase& card, AIOperationType type) {
    std::vector<SelectableInfo> all;
    auto& form = type == AIOperationType::PLAY ? PlayedForm(card) : card;
    AddSelectables(form, card, type == AIOperationType::EVOLVE, type == AIOperationType::FUSION, all);
    // The selection names cards to bury first.
    std::stable_partition(all.begin(), all.end(), [](const SelectableInfo& info) { return info.IsBurial; });
    return all;
}
std::vector<SelectableInfo> GetSelectablesOfForm(BattleCardBase& card, int choiceId) {
    std::vector<SelectableInfo> own;
    auto* const form = HaveChoiceTransformSkill(card.Skills()) ? GetTransformCard(card, choiceId) : nullptr;
    if (form) AddSelectables(*form, card, false, false, own);
    return own;
}

namespace {
constexpr std::size_t MaxChoices = 300;  // of one card

// A depth-first search through the selections of one card. Move is the operation being built;
// whatever is put into it is taken back after the recursion, so each branch starts from the same
// state. End is the size of All at which the listing stops.
struct ChoiceLister {
    BattleCardBase& Card;
    AIOperation Move;
    std::vector<AIOperation>& All;
    std::size_t End;
    bool IsTaken(const BattleCardBase& card) const {
        auto const name = NameOf(card, Card.Self());
        return std::find(Move.Targets.begin(), Move.Targets.end(), name) != Move.Targets.end();
    }
    void Put(const SelectableInfo& info, const BattleCardBase& card) {
        // Options go in by card id, targets by number and side. TakeBack has to pop from the same
        // list that this one filled.
        info.IsChoice ? Move.ChoiceIds.push_back(card.CardId()) : Move.Targets.push_back(NameOf(card, Card.Self()));
    }
    void TakeBack(const SelectableInfo& info) { info.IsChoice ? Move.ChoiceIds.pop_back() : Move.Targets.pop_back(); }

    void List(const std::vector<SelectableInfo>& infos, std::size_t depth) {
        if (All.size() >= End) return;
        // All selections are made. A card that asks for nothing gets here at once and yields one
        // move without targets.
        if (depth == infos.size()) {
            All.push_back(Move);
            return;
        }
        int const count = infos[depth].Cards.Count();
        if (Move.Type == AIOperationType::FUSION) {
            // Fusion takes any non-empty set, and each bit of the counter stands for one card.
            // With 3 cards it runs from 1 to 7, and 5, binary 101, takes the first and the third.
            for (int chosen = 1; chosen < 1 << std::min(count, BattlePlayerBase::MAX_NUM_HAND_CARDS); ++chosen) {
                std::vector<int> places;
                for (int i = 0; i < count; ++i)
                    if (chosen >> i & 1) places.push_back(i);
                Choose(infos, depth, places);
            }
        } else
            for (auto const& places : EnumerateCombinations(count, infos[depth].Count)) Choose(infos, depth, places);
    }
    void Choose(const std::vector<SelectableInfo>& infos, std::size_t depth, const std::vector<int>& places) {
        auto const& info = infos[depth];
        // One card can't fill two selections, such as being buried and targeted as well. Options
        // are exempt, since they are not kept in Targets.
        for (int const at : places)
            if (!info.IsChoice && IsTaken(info.Cards[at])) return;
        for (int const at : places) Put(info, info.Cards[at]);
        // If the chosen form has selections of its own, they replace all that remain in infos, and
        // the listing goes on with the first of them. After several options the last one decides.
        auto const own = info.IsChoice && !places.empty() ? GetSelectablesOfForm(Card, Move.ChoiceIds.back())
                                                          : std::vector<SelectableInfo>();
        own.empty() ? List(infos, depth + 1) : List(own, 0);
        for (std::size_t i = 0; i < places.size(); ++i) TakeBack(info);
    }
};
// The limit counts from the moves already listed: with 40 there, this card can bring the list to
// 340 at most.
void AddMoves(BattleCardBase& card, AIOperationType type, std::vector<AIOperation>& moves) {
    AIOperation move;
    move.Type = type;
    move.Card = card.Index;
    auto const infos = GetSelectablesList(card, type);
    // Otherwise a card with nothing to fuse would be listed as a fusion without targets.
    if (type == AIOperationType::FUSION && infos.empty()) return;
    ChoiceLister{card, std::move(move), moves, moves.size() + MaxChoices}.List(infos, 0);
}
bool MayEvolve(const BattleCardBase& card) {
    auto const& side = card.Self();
    return card.IsUnit() && (side.IsEvolve() || side.IsExceptionEvolve()) && card.CanEvolution(false);
}
}  // namespace

// The moves are grouped by kind: plays, attacks, evolutions, fusions, and then the end of the
// turn.
std::vector<AIOperation> GetAllMoves(BattlePlayerBase& self) {
    std::vector<AIOperation> moves;
    for (auto& card : CardList(self.HandCardList))
        if (card.Movable()) AddMoves(card, AIOperationType::PLAY, moves);
    for (auto& card : self.InPlayCards())
        if (card.Attackable())
            for (auto& target : self.Opponent().ClassAndInPlayCardList)
                if (CanCardAttackTarget(card, target))
                    moves.push_back({AIOperationType::ATTACK, card.Index, {NameOf(target, self)}});
    for (auto& card : self.InPlayCards())
        if (MayEvolve(card)) AddMoves(card, AIOperationType::EVOLVE, moves);
    for (auto& card : CardList(self.HandCardList))
        if (card.IsFusionable()) AddMoves(card, AIOperationType::FUSION, moves);
    // An operation with its default values is the end of the turn.
    moves.push_back({});
    return moves;
}

// ---- is it offered?
static bool AreTargetsOffered(const AIOperation& move, BattleCardBase& card) {
    // Each fusion target is looked up by itself, because the full listing can be cut short: 9
    // cards alone have 511 non-empty sets, more than MaxChoices.
    if (move.Type == AIOperationType::FUSION) {
        auto const infos = GetSelectablesList(card, move.Type);
        return !move.Targets.empty() && std::ranges::all_of(move.Targets, [&](const AIRealCardName& name) {
            auto* const target = FindCard(name, card.Self());
            return target && std::ranges::any_of(infos, [&](auto const& info) { return info.Cards.Has(*target); });
        });
    }
    // Starting from an empty list gives the card the same limit as in GetAllMoves, so a move
    // listed there is found again here as long as the battle hasn't changed.
    std::vector<AIOperation> offered;
    AddMoves(card, move.Type, offered);
    return std::ranges::any_of(offered, [&](const AIOperation& other) { return other.IsSameMove(move); });
}
// Ending the turn needs only that it is the side's turn. Any other move also needs a card with the
// given number on that side.
bool IsLegal(const AIOperation& move, BattlePlayerBase& self) {
    if (!self.IsSelfTurn) return false;
    if (move.Type == AIOperationType::TURNEND) return true;
    auto* const card = self.Find(move.Card);
    if (!card) return false;
    switch (move.Type) {
        case AIOperationType::ATTACK: {
            // An attack must name exactly one target, which Begin later takes as the first of its
            // list.
            auto* const target = move.Targets.size() == 1 ? FindCard(move.Targets[0], self) : nullptr;
            return target && card->Attackable() && CanCardAttackTarget(*card, *target);
        }
        case AIOperationType::PLAY:
            return self.HandCardList.Has(*card) && card->Movable() && AreTargetsOffered(move, *card);
        case AIOperationType::EVOLVE:
            return MayEvolve(*card) && AreTargetsOffered(move, *card);
        case AIOperationType::FUSION:
            return card->IsFusionable() && AreTargetsOffered(move, *card);
        default:
            return false;
    }
}
}  // namespace battle::ai
