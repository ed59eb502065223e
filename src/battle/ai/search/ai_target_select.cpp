/*
 * Chooses targets for a play or an evolution by simulating what follows each choice. MakeMove
 * collects what must be selected, GetAllTargetSelectSimulationPattern lists the target patterns,
 * and TargetSearch tries each on its own copy of the field and launches a battle search from
 * there. If the plan's next card needs targets too, it is searched in a nested run, and both runs
 * compete for the same Best and SelectedTargets.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/moves/ai_skill_targets.h"
#include "battle/ai/moves/ai_target_choice.h"
#include "battle/ai/search/ai_simulation.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/value/ai_evaluation.h"

namespace battle::ai {
using TargetSet = AISelectedTargetInfoSet;
using TargetInfos = std::vector<AISelectedTargetInfo>;

// ---- possible targets
static TargetInfos GetAllTargetPatternList(const AIVirtualTargetSelectInfo& select, AISituationInfo& action,
                                           AIVirtualField& field, const PlayPtn& playPtn) {
    // Only the Default type can give several entries, one for each combination of candidates. The
    // other types give one entry at most, through `only`, and an empty list means that nothing can
    // be chosen.
    TargetInfos infos;
    AITargetSlot only;
    switch (select.Type) {
        case TargetSelectType::Default:
            for (auto const& places : EnumerateCombinations(select.Candidates.Count(), select.Count)) {
                AISelectedTargetInfo info({}, select.Type, select.RemovalType);
                for (int const at : places) info.AddTarget(&select.Candidates[at]);
                infos.push_back(std::move(info));
            }
            break;
        case TargetSelectType::BurialRite:
            if (action.Actor->Tags.HasTag(AIPlayTagType::BurialRite))
                only = GetBurialSelectTargets(action, field, select, playPtn);
            break;
        case TargetSelectType::Choice:
            only = AISelectedTargetInfo(GetChoiceTargets(*action.Actor, select, field, playPtn), select.Type);
            break;
        case TargetSelectType::NormalRuleBase:
            if (select.SelectRule)
                only = GetRuleBaseTargets(*select.SelectRule, select.Candidates, field, action, select.RemovalType);
            break;
    }
    if (only && only->HasTarget()) infos.push_back(std::move(*only));
    return infos;
}
static bool IsBesideTargets(TargetSelectType type) {  // paid or chosen before the skill's own targets
    return type == TargetSelectType::BurialRite || type == TargetSelectType::Choice;
}
// Normally the two selections fill slots 0 and 1. If the first is a burial or a choice, it gets a
// slot of its own and the skill's target moves to slot 0. A single selection passes an empty
// second.
static TargetSet CreateTargetInfoSet(AITargetSlot first, AITargetSlot second, bool isBeside) {
    if (!isBeside) return {{std::move(first), std::move(second)}, {}, {}};
    TargetSet set{{std::move(second), {}}, {}, {}};
    if (first) (first->Type == TargetSelectType::Choice ? set.ChoiceTarget : set.PreprocessTarget) = std::move(first);
    return set;
}

// Doesn't try every pair. First come all first targets with one second target. Then come the other second targets, with
// the best first target so far.
static std::vector<TargetSet> PairTargets(const TargetInfos& first, const TargetInfos& second, bool isBeside,
                                          bool isForbidden) {
    // With first targets A, B and second targets X, Y, Z this gives A+X, B+X, open+Y and open+Z:
    // four patterns instead of six. FillOpenTargets closes the open ones during the search, so
    // they must come last. `second` must not be empty.
    std::vector<TargetSet> patterns;
    std::vector<const AISelectedTargetInfo*> heldBack;
    for (auto const& info : first)
        if (isForbidden && info.IsSelectedSameTarget(second[0]))
            heldBack.push_back(&info);
        else
            patterns.push_back(CreateTargetInfoSet(info, second[0], isBeside));
    for (std::size_t i = 1; i < second.size(); ++i) {
        patterns.push_back(CreateTargetInfoSet({}, second[i], isBeside));
        // A first target equal to second[0] could not be tried in the opening round. It is
        // therefore paired explicitly with each later second target: if both lists are A, B, C,
        // then A+B and A+C are added.
        for (auto const* info : heldBack)
            if (!info->IsSelectedSameTarget(second[i]))
                patterns.push_back(CreateTargetInfoSet(*info, second[i], isBeside));
    }
    return patterns;
}
std::vector<TargetSet> GetAllTargetSelectSimulationPattern(const AITargetSelects& selects, AISituationInfo& action,
                                                           AIVirtualField& field, AISinglePlayptnRecord* record) {
    auto const& playPtn = record ? record->PlayPtn : EmptyPlayPtn;
    auto const& decided = action.SelectedTargets;
    if (selects.empty()) return {};
    if (selects.size() > 2) {
        LogError("GetAllTargetSelectSimulationPattern error!! selectInfoList.Count == " +
                 std::to_string(selects.size()));
        return {};
    }
    bool const isBeside = IsBesideTargets(selects[0].Type);
    if (selects.size() == 1) {
        // Targets that are already decided become the only pattern.
        if (decided.IsAnyTargetExists()) return {decided};
        std::vector<TargetSet> patterns;
        for (auto& info : GetAllTargetPatternList(selects[0], action, field, playPtn))
            patterns.push_back(CreateTargetInfoSet(std::move(info), {}, isBeside));
        return patterns;
    }
    TargetInfos first, second;
    auto const has = [](const AITargetSlot& slot) { return slot && slot->HasTarget(); };
    // A decided slot becomes the only entry of its list, and only a list that stays empty is
    // enumerated below.
    if (selects[0].Type == TargetSelectType::BurialRite && has(decided.PreprocessTarget))
        first.push_back(*decided.PreprocessTarget);
    if (has(decided.ChoiceTarget)) first.push_back(*decided.ChoiceTarget);
    // Slot 0 holds the second selection if the first is a burial or a choice, as
    // CreateTargetInfoSet lays it out.
    if (has(decided._set[0])) (isBeside ? second : first).push_back(*decided._set[0]);
    if (!isBeside && has(decided._set[1])) second.push_back(*decided._set[1]);
    if (first.empty()) first = GetAllTargetPatternList(selects[0], action, field, playPtn);
    if (second.empty()) second = GetAllTargetPatternList(selects[1], action, field, playPtn);
    // Both selections need a target, and PairTargets reads second[0] without a check.
    if (first.empty() || second.empty()) return {};
    return PairTargets(first, second, isBeside, selects[1].IsForbiddenSelectedTarget);
}
// Fills in missing targets. Returns false if this would choose a card twice.
static bool FillOpenTargets(TargetSet& pattern, const std::optional<TargetSet>& best, bool isForbidden) {
    // Before the first result there is nothing to fill in, so the pattern stays as it is and Run
    // decides whether it can be used.
    if (!best) return true;
    if (best->PreprocessTarget && !pattern.PreprocessTarget) {
        pattern.PreprocessTarget = best->PreprocessTarget;
        return true;
    }
    if (best->ChoiceTarget && !pattern.ChoiceTarget)
        pattern.ChoiceTarget = best->ChoiceTarget;
    else if (!pattern._set[0] && best->_set[0]) {
        // The open partner was left out by PairTargets, so the rule against choosing a card twice
        // can only be checked here.
        if (isForbidden && pattern._set[1] && pattern._set[1]->IsSelectedSameTarget(*best->_set[0])) return false;
        pattern._set[0] = best->_set[0];
    }
    return true;
}

// ---- the value of a removal that the board doesn't show
static float GetTargetRemovalBonus(AIVirtualCard& card, AIRemovalType type) {
    // Removing an enemy counts as a gain and removing an own card as a loss; for Bounce the sign
    // is reversed. If an enemy has break value 3, banish bonus 1 and leave value 0.5, Banish gives
    // 1.5 and Metamorphose 4. For an own card these are -1.5 and -4.
    float const side = card.IsAlly ? -1 : 1;
    switch (type) {
        case AIRemovalType::Banish:
            return side * (EvaluateBreakValue(card, EmptyPlayPtn, true) - GetAllBanishBonus(card, EmptyPlayPtn, true) -
                           EvaluateLeaveValue(card, EmptyPlayPtn, true, nullptr));
        case AIRemovalType::Bounce:
            return -side * (GetBounceBonus(card) + EvaluateLeaveValue(card, EmptyPlayPtn, true, nullptr));
        case AIRemovalType::Metamorphose:
            return side * (EvaluateBreakValue(card, EmptyPlayPtn, true) + GetAllBanishBonus(card, EmptyPlayPtn, true));
        default:
            return 0;
    }
}
static float GetRemovalBonus(const TargetSet& targets) {
    float sum = 0;
    for (int slot = 0; slot < TargetSet::LENGTH; ++slot)
        if (auto const* info = targets.Get(slot))
            for (auto& card : info->Targets) sum += GetTargetRemovalBonus(card, info->RemovalType);
    return sum;
}

namespace {
// A move that needs targets. The next card of the plan is searched together with it.
struct TargetedMove {
    AIVirtualActionInfo Action;
    AITargetSelects Selects;
    // Points into the record's PlayedCardList, so the record must outlive the move. It stays null
    // for the nested move, which limits the search to two moves.
    const PlayedCardInfo* NextPlay = nullptr;
    std::optional<TargetSet> FirstTargets;  // targets of the first move, while the next one is searched
    // IsInterrupted is set only on the nested move, when it finds no pattern. The first move is
    // then judged alone.
    bool IsFirst = true, IsInterrupted = false;
    std::optional<TargetSet> BestTargets;
    // ValueAfterFirst and RemovalBonus carry the first move's value and bonus into the nested
    // search, where they serve as tie-break and as part of the total.
    float BestValue = LowestValue, ValueAfterFirst = LowestValue, RemovalBonus = 0;
    bool IsBestNew = false;
    void Consider(float value) {
        IsBestNew = IsLargerThan(value, BestValue);
        if (IsBestNew) BestValue = value;
    }
};

// Runs one targeted move and, nested in it, the next one of the plan. Best and SelectedTargets
// belong to the whole search, while BestTargets and BestValue belong to a single move.
class TargetSearch {
public:
    explicit TargetSearch(AIContext& ai) : ai_(ai) {}
    // `isSearchEvolving`: the search itself decides when to evolve.
    void Run(TargetedMove& move, const AIFieldState& field, AISinglePlayptnRecord* record, bool isSearchEvolving) {
        AISituationInfo asked(move.Action);
        auto patterns = GetAllTargetSelectSimulationPattern(move.Selects, asked, *field, record);
        if (patterns.empty()) move.IsInterrupted = !move.IsFirst;
        bool const isForbidden = move.Selects.size() == 2 && move.Selects[1].IsForbiddenSelectedTarget;
        for (auto& pattern : patterns) {
            // When time is up, patterns are still tried until there is one result to return.
            if (ai_.IsBattleEnd() || (ai_.IsTimeUp() && Best.BestResultField)) return;
            // The first move takes missing targets from the best overall result. The nested move
            // takes them from its own best pattern, because SelectedTargets holds the first move's
            // targets.
            if (!FillOpenTargets(pattern, move.IsFirst ? SelectedTargets : move.BestTargets, isForbidden)) continue;
            // An open pair that could not be filled has a second target without a first.
            if (!pattern.IsTargetExist(0) && pattern.IsTargetExist(1)) continue;
            if (move.IsFirst) move.FirstTargets = pattern;
            AIFieldState copy(field);
            if (isSearchEvolving && record) {
                copy->BestPlayPtn = record->PlayPtn;
                copy->InitializeBothDefValue();
            }
            auto action = move.Action;
            // The pattern's cards belong to the original field; OnCopy in the next call finds
            // their counterparts on the copy.
            action.PlannedTargets = std::make_shared<TargetSet>(pattern);
            Try(move, copy, OnCopy(action, *copy), record, isSearchEvolving);
            if (isUpdated_) {
                // In a nested run, FirstTargets are those of the first move, so this records the
                // choice that led to the new best result.
                SelectedTargets = move.FirstTargets;
                move.BestTargets = pattern;
                if (Best.IsLethalPlan) return;
            } else if (move.IsBestNew)
                move.BestTargets = pattern;
        }
    }
    SimulationResult Best;
    std::optional<TargetSet> SelectedTargets;

private:
    void Try(TargetedMove& move, AIFieldState& field, const AIVirtualActionInfo& action, AISinglePlayptnRecord* record,
             bool isSearchEvolving) {
        // Reset first, because the early returns below must not leave a result of the previous
        // pattern marked as new.
        isUpdated_ = move.IsBestNew = false;
        AISituationInfo situation(action);
        // Taken before the action is performed, while the targets are still as they were when
        // chosen.
        float const bonus = GetRemovalBonus(situation.SelectedTargets) + move.RemovalBonus;
        SimulationAdditionalActionInfoSet set;
        set.PlayPtnRecord = record;
        // Either the launched search gets the evolution as a forced action and decides when it
        // happens, or the action is performed now and the search starts from the field after it.
        if (isSearchEvolving)
            set.ForceEvoAction = action;
        else if (!Perform(situation, *field))
            return;
        if (!isSearchEvolving && field->EnemyClass->Life() <= 0) {
            Best.MaxFieldValue = Best.MaxFieldValueAtSelfTurnEnd = Best.MaxFieldValueFirstSkill = PLAYOUT_VALUE;
            Best.BestResultField = std::make_shared<AIFieldState>(field);
            // `field` is a temporary copy, so the action must refer to cards of the field that is
            // kept.
            Best.ActionSequence = {OnCopy(action, **Best.BestResultField)};
            Best.IsLethalPlan = isUpdated_ = true;
            return;
        }
        auto const search = LaunchSimulation(ai_, field, !isSearchEvolving && ai_.IsEvoPermissionOnSimu, {}, &set);
        auto const& result = search->Result;
        if (!result.BestResultField) return;
        float const value = result.MaxFieldValue + bonus;
        // If the nested run decides, it has already compared its results with Best, and this
        // move's value alone must not replace them.
        bool const isDecidedByNext = !ai_.IsTimeUp() && TryNextPlay(move, field, situation, record, value, bonus);
        if (!isDecidedByNext && IsBetter(value, move.ValueAfterFirst, result)) {
            Best = result;
            Best.MaxFieldValue = value;
            Best.MaxFieldValueFirstSkill = move.ValueAfterFirst;
            Best.IsLethalPlan = (*result.BestResultField)->EnemyClass->IsDead;
            isUpdated_ = true;
        }
        // Done even if Best stays unchanged. A nested move needs its own best pattern to fill open
        // pairs, although another first target may hold the overall record.
        move.Consider(value);
    }
    static bool Perform(AISituationInfo& situation, AIVirtualField& field) {
        if (situation.ActionType == AIOperationType::EVOLVE) {
            ManualEvolve(situation, field);
            field.EvoUsedCard = *situation.Actor;
            return true;
        }
        // Without play information the card can't be played, and Try drops the pattern.
        auto const info = CreatePlaySimulationInfo(*situation.Actor, &situation, field);
        if (info) PlayCard(situation, field, info);
        return bool(info);
    }
    bool IsBetter(float value, float afterFirst, const SimulationResult& result) const {
        // Equal totals are decided by the value after the first move or at the end of the own
        // turn. If two patterns both reach 10, the one that already had 7 after its first move
        // beats the one with 6.
        if (!IsSameValue(value, Best.MaxFieldValue)) return value > Best.MaxFieldValue;
        return IsLargerThan(afterFirst, Best.MaxFieldValueFirstSkill) ||
               IsLargerThan(result.MaxFieldValueAtSelfTurnEnd, Best.MaxFieldValueAtSelfTurnEnd);
    }

    // Tries the next card of the plan if it needs targets, too. Returns false if the first move must be judged alone.
    bool TryNextPlay(TargetedMove& move, const AIFieldState& field, AISituationInfo& done,
                     AISinglePlayptnRecord* record, float value, float bonus) {
        auto next = NextMove(move, *field);
        if (!next) return false;
        next->ValueAfterFirst = value;
        next->RemovalBonus = bonus;
        auto const* rest =
            record ? ai_.PlayPtnRecorder->CreateRecordForNextPlayTargetSelectSimulation(done, *record, *field)
                   : nullptr;
        // Returning true means that this pattern is not entered in Best.
        if (!rest) return true;
        AISinglePlayptnRecord kept = *rest;  // a copy, because the recorder deletes old records
        // The card is played straight away, so the nested run never leaves its timing to the
        // launched search.
        Run(*next, field, &kept, false);
        return !next->IsInterrupted;
    }
    std::optional<TargetedMove> NextMove(const TargetedMove& move, AIVirtualField& field) const {
        if (!move.NextPlay) return {};
        // The first move may have removed the card from the hand, so a failed search is no error.
        auto* const card = field.SearchVirtualCard(*move.NextPlay->Card, {.IsOutputCannotFindError = false});
        if (!card || !card->IsInHand) return {};
        auto play = AIVirtualActionInfo::Of(AIOperationType::PLAY, *card);
        // The form is looked up on this field. If it has no counterpart here, the card itself is
        // played.
        if (auto* form = move.NextPlay->TransformCard)
            if (auto* there = OnCopy(AIVirtualActionInfo::Of(AIOperationType::PLAY, *form), field).Actor)
                play.Actor = there;
        AISituationInfo situation(play);
        // The places that the play needs are added to the cards already in play. A play that needs
        // two places is refused if only one is free.
        if (!card->IsAbleToPlay(EmptyPlayPtn, &situation) ||
            field.GetPlaySpaceRequired(*play.Actor, EmptyPlayPtn, situation, true) + field.AllyInplayCards.Count() >
                MaxInplayCards)
            return {};
        TargetedMove next{play, CreateAIVirtualSelectInfo(*play.Actor, field, situation)};
        if (next.Selects.empty()) return {};
        next.FirstTargets = move.FirstTargets;
        next.IsFirst = false;
        return next;
    }

    AIContext& ai_;
    bool isUpdated_ = false;
};

std::optional<TargetedMove> MakeMove(const AIVirtualActionInfo& action, AIVirtualField& field,
                                     AISinglePlayptnRecord* record) {
    AISituationInfo situation(action);
    TargetedMove move{action, CreateAIVirtualSelectInfo(*action.Actor, field, situation)};
    if (move.Selects.empty()) return {};
    // CreateAIVirtualSelectInfo can change the situation, so actor and targets are read from it
    // only after that call.
    move.Action.Actor = situation.Actor;  // another form if one was chosen
    if (situation.SelectedTargets.IsAnyTargetExists())
        move.Action.PlannedTargets = std::make_shared<TargetSet>(situation.SelectedTargets);
    // For a play, entry 0 of the list is the card being played, so the next one is entry 1. An
    // evolution is not in the list, so the next card is entry 0.
    std::size_t const next = action.ActionType == AIOperationType::PLAY;
    if (record && record->PlayedCardList.size() > next) move.NextPlay = &record->PlayedCardList[next];
    return move;
}
}  // namespace

std::optional<TargetSet> SelectTargets(AIContext& ai, const AIFieldState& field, const AIVirtualActionInfo& action,
                                       AISinglePlayptnRecord* record) {
    auto move = MakeMove(action, *field, record);
    if (!move) return {};
    TargetSearch search(ai);
    search.Run(*move, field, record, false);
    return search.SelectedTargets;
}
// `result` stays untouched if the evolution needs no targets. Otherwise it is overwritten, even if
// the search found nothing.
bool SimulateTargetSelect(AIContext& ai, const AIFieldState& field, AIVirtualCard& evolver,
                          AISinglePlayptnRecord* record, SimulationResult& result) {
    auto move = MakeMove(AIVirtualActionInfo::Of(AIOperationType::EVOLVE, evolver), *field, record);
    if (!move) return false;
    TargetSearch search(ai);
    search.Run(*move, field, record, true);
    result = std::move(search.Best);
    return bool(result.BestResultField);
}
}  // namespace battle::ai
