#include "battle/duel/puzzle_solver.h"

#include <algorithm>
#include <deque>
#include <functional>
#include <unordered_set>

#include "battle/moves/card_actions.h"

namespace battle {
namespace {
// Every way to pick so many cards of a list, in order.
void EachPick(const CardList& from, int count, int first, CardList& picked, const std::function<void()>& take) {
    if (count <= 0 || first >= from.Count()) return take();
    for (int i = first; i < from.Count(); ++i) {
        picked.Add(from[i]);
        EachPick(from, count - 1, i + 1, picked, take);
        picked.RemoveAt(picked.Count() - 1);
    }
}
struct Asked {
    CardList From;
    int Count;
    enum { Form, Burial, Target } Kind;
};
std::vector<Choice> AllChoices(const Move& move) {
    if (move.What == Move::Attack) return {{}};
    auto& card = *move.Card;
    std::vector<Asked> questions;
    if (move.What == Move::Fuse) {
        auto* fusion = card.Skills().Find([](const SkillBase& skill) { return IsKind(skill, SkillKeyword::fusion); });
        questions.push_back({fusion->GetSelectableCards(NothingHappened), 1, Asked::Target});
    } else {
        for (auto* skill : GetSelectTypeSkill(card, {.isEvolve = move.What == Move::Evolve})) {
            if (skill->IsBurialRite()) {
                CardList followers = card.Self().HandCardList;
                followers.Keep([&](const BattleCardBase& c) { return c.IsUnit() && &c != &card; });
                questions.push_back({followers, 1, Asked::Burial});
            }
            if (skill->IsChoiceType() || skill->IsUserSelectType())
                questions.push_back({skill->GetSelectableCards(NothingHappened),
                                     std::max(1, skill->GetSkillSelectCount()),
                                     skill->IsChoiceType() ? Asked::Form : Asked::Target});
        }
    }
    std::vector<Choice> all;
    Choice now;
    CardList burials;
    std::function<void(std::size_t)> const ask = [&](std::size_t at) {
        if (at == questions.size()) {
            auto& made = all.emplace_back(now);
            CardList selected = burials;
            selected.AddAll(now.Selected);
            made.Selected = std::move(selected);
            return;
        }
        auto const& question = questions[at];
        CardList picked;
        EachPick(question.From, question.Count, 0, picked, [&] {
            auto const before = now;
            auto const buried = burials;
            if (question.Kind == Asked::Form)
                for (auto& one : picked) now.Ids.push_back(one.CardId());
            else
                (question.Kind == Asked::Burial ? burials : now.Selected).AddAll(picked);
            ask(at + 1);
            now = before;
            burials = buried;
        });
    };
    ask(0);
    return all;
}

PuzzleStep Noted(const Move& move, const Choice& choice) {
    PuzzleStep step{move.What, GetName(*move.Card), move.Target ? GetName(*move.Target) : "", {}, choice.Ids};
    for (auto& card : choice.Selected) step.Selected.push_back(GetName(card));
    return step;
}
BattleCardBase* Named(const Battle& battle, std::string_view name) {
    if (name.empty()) return nullptr;
    auto& side = battle.GetBattlePlayer(name[0] == 'p');
    int const index = std::atoi(std::string(name.substr(1)).c_str());
    return index == 0 ? &side.Class() : side.Find(index);
}
class Search {
public:
    Search(PuzzleContext& context, int maxBoards) : context_(context), left_(maxBoards) {}
    bool From(const BattleState& board, std::size_t depth) {
        if (states_.size() == depth) states_.emplace_back(board, context_);
        for (auto const& move : LegalMoves(*board->BattlePlayer))
            for (auto const& choice : AllChoices(move)) {
                if (left_ <= 0) return false;
                auto& next = states_[depth];
                next.Assign(board, context_);
                auto const step = Noted(move, choice);
                if (!MakePuzzleStep(*next, step)) continue;
                Steps.push_back(step);
                if (context_.IsSolved(*next)) return true;
                bool const isOver = next->BattlePlayer->Class().IsDead() || next->BattleEnemy->Class().IsDead();
                if (!isOver && seen_.insert(DescribeBoard(*next)).second) {
                    --left_;
                    if (From(next, depth + 1)) return true;
                }
                Steps.pop_back();
            }
        return false;
    }
    std::vector<PuzzleStep> Steps;
    int Boards() const { return int(seen_.size()); }

private:
    PuzzleContext& context_;
    int left_;
    std::deque<BattleState> states_;  // one for each move made so far
    std::unordered_set<std::string> seen_;
};
}  // namespace

bool MakePuzzleStep(Battle& battle, const PuzzleStep& step) {
    auto* card = Named(battle, step.Card);
    auto* target = Named(battle, step.Target);
    auto const moves = LegalMoves(*battle.BattlePlayer);
    bool const isOffered = std::ranges::any_of(
        moves, [&](const Move& move) { return move.What == step.What && move.Card == card && move.Target == target; });
    if (!isOffered) return false;
    Choice choice{{}, step.Ids};
    for (auto const& name : step.Selected)
        if (auto* selected = Named(battle, name)) choice.Selected.Add(*selected);
    PlayToEnd(Begin({step.What, card, target}, choice));
    return true;
}
std::string Tell(const Battle& battle, const PuzzleStep& step) {
    static constexpr const char* did[] = {"play ", "attack with ", "evolve ", "fuse "};
    auto const name = [&](std::string_view id) {
        auto const* card = Named(battle, id);
        return std::string(id) + (!card             ? ""
                                  : card->IsClass() ? ".leader"
                                                    : "." + std::string(card->BaseParameter->CardName()));
    };
    std::string text = did[step.What] + name(step.Card);
    if (!step.Target.empty()) text += " -> " + name(step.Target);
    for (auto const& selected : step.Selected) text += " on " + name(selected);
    for (int const id : step.Ids) text += " as " + std::to_string(id);
    return text;
}

PuzzleSolution SolvePuzzle(const ICardSource& cards, const quivel::PuzzleBattleMasterData& board, int maxBoards) {
    PuzzleContext context(board);
    BattleState first(1, cards, context);
    StartPuzzle(*first, board);
    Search search(context, maxBoards);
    PuzzleSolution solution;
    solution.IsFound = search.From(first, 0);
    solution.Steps = std::move(search.Steps);
    solution.Boards = search.Boards();
    return solution;
}
}  // namespace battle
