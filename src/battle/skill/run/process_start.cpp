// Runs the skills of one queue entry, one after another.
#include <algorithm>
#include <memory>

#include "battle/moves/card_actions.h"
#include "battle/rule_types.h"
#include "battle/skill/run/activation_mark.h"

namespace battle {
Vfx ActivationMark(BattleCardBase& card, WhenPlayEffectType type, const BattleCardBase& owner, bool isInvoked) {
    constexpr int CardOfQuickCalls = 127432010;  // calls many skills at once, so its marks are shorter
    auto& context = *card.GetBattle().context;
    // Both conditions are needed: the same card shows normal marks for skills that weren't
    // invoked. In the quick case Berserk and Awake are replaced by a plain wait, while other types
    // still get a mark, created with the quick flag.
    bool const isQuick = isInvoked && owner.BaseCardId() == CardOfQuickCalls;
    if (isQuick && type == WhenPlayEffectType::Berserk) return context.Wait(0.3f);
    if (isQuick && type == WhenPlayEffectType::Awake) return context.Wait(0.2f);
    return context.VfxCreator(card).CreateSkillActivation(card, int(type), isQuick);
}

namespace {
using Skills = std::vector<SkillBase*>;

// One mark of one card. Index is the position in EntryRun::steps before which it is shown.
struct ActiveSkillWhenPlayEffectInfo {
    BattleCardBase* OwnerCard;
    int Index;
    WhenPlayEffectType Type;
};
using EffectInfos = std::vector<ActiveSkillWhenPlayEffectInfo>;

// ---- If a deck has several copies of a card, only one of them runs its skills.
struct DeckCopies {
    ProcessInfo& info;
    SkillProcessor& queue;
    // The initializer reads info, so info has to stay declared above it. The caller fills just the
    // first two members.
    BattlePlayerBase& side = info.OwnerCard->Self();
    // The skills of this entry that act from the deck. Drop removes exactly these, so skills added
    // to the entry later survive it.
    Skills own;

    static bool ActsFromDeck(const SkillBase& skill) {
        return skill.Declaration().ConditionFilterCollection.TargetFilter.Is(ContentKeyword::deck_self);
    }
    void Drop() {
        std::erase_if(info.ActiveSkills, [&](auto* s) { return std::ranges::find(own, s) != own.end(); });
    }
    bool IsOne(const BattleCardBase& card) const { return card.BaseCardId() == info.OwnerCard->BaseCardId(); }
    bool IsChosen() const {
        for (auto& card : side.OkCardInProcess)
            if (IsOne(card)) return true;
        return false;
    }
    // Waiting skills of other copies are tested with the event of this entry too, as a check
    // before execution.
    bool MayRun(SkillBase& skill) const {
        for (auto& preprocess : skill.PreprocessList)
            if (!preprocess.IsRight(skill, *info.CheckerOption, {.PreexecutionCheck = true})) return false;
        return true;
    }
    // The first entry that gets here makes the choice for all copies with the same base card id
    // and records it in OkCardInProcess. Entries of the other copies find it there and drop their
    // deck skills.
    void Distinct() {
        for (auto* skill : info.ActiveSkills)
            if (ActsFromDeck(*skill)) own.push_back(skill);
        if (own.empty()) return;
        auto const any = [&](auto&& fits) { return std::ranges::any_of(own, [&](auto* s) { return fits(*s); }); };
        // One fitting skill is enough to limit the whole entry to a single copy.
        bool const isForOneCopy = any([](const SkillBase& s) {
            if (IsKind(s, SkillKeyword::summon_card)) return true;
            for (auto& preprocess : s.PreprocessList)
                if (preprocess.IsSameBaseCardId) return true;
            return false;
        });
        auto& battle = side.GetBattle();
        // In this mode nothing is drawn at random. The context says whether the deck still has
        // what is needed, and the card is recorded only if the limit to one copy applies.
        if (battle.context->IsUseUnapprovedList(side.IsPlayer)) {
            bool const isByDraw = any([](const SkillBase& s) { return IsKind(s, SkillKeyword::draw); });
            if ((isForOneCopy && IsChosen()) || !battle.context->HasLeftDeck(*info.OwnerCard, isForOneCopy, isByDraw))
                return Drop();
            if (isForOneCopy) side.OkCardInProcess.Add(*info.OwnerCard);
            return;
        }
        // Without the limit each copy keeps its skills, and just the first one is recorded.
        if (!isForOneCopy) {
            if (!IsChosen()) side.OkCardInProcess.Add(*info.OwnerCard);
            return;
        }
        if (IsChosen()) return Drop();
        CardList able;
        auto waiting = queue.GetDeckSkils();
        // The skills of this entry are put in front because its own card must be a candidate as
        // well, not just the owners that the queue reports.
        waiting.insert(waiting.begin(), own.begin(), own.end());
        for (auto* skill : waiting)
            if (MayRun(*skill)) able.AddDistinct(*skill->OwnerCard);
        CardList copies;
        // The candidates are collected in deck order, so the index drawn below doesn't depend on
        // the order of the waiting skills. With three able copies, index 1 means the second of
        // them in the deck.
        for (auto& card : side.DeckCardList)
            if (IsOne(card) && able.Has(card)) copies.Add(card);
        if (copies.Empty()) return Drop();
        auto& chosen = copies[battle.StableRandomOnlySelf(copies.Count())];
        side.OkCardInProcess.Add(chosen);
        if (&chosen == info.OwnerCard) return;
        // If another copy was drawn, this entry runs that copy's deck skills in place of its own.
        // They are added before Drop, which leaves them alone because they aren't in own.
        // OwnerCard of the entry stays as it was.
        for (auto& skill : chosen.Skills())
            if (ActsFromDeck(skill)) info.ActiveSkills.push_back(&skill);
        Drop();
    }
};

// ---- the mark that a card shows before its first skill that has one
WhenPlayEffectType StateOf(const ConditionChecker& checker) {
    return checker.Is(ContentKeyword::berserk) ? WhenPlayEffectType::Berserk
           : checker.Is(ContentKeyword::awake) ? WhenPlayEffectType::Awake
                                               : WhenPlayEffectType::None;
}
bool NamesState(const std::vector<ConditionChecker>& checkers) {
    return std::ranges::any_of(checkers, [](auto& c) { return StateOf(c) != WhenPlayEffectType::None; });
}
// The state of the leader that the skill needed: Berserk or Awake.
WhenPlayEffectType StateThatHolds(SkillBase& skill, const SkillConditionCheckerOption& event) {
    auto const& condition = skill.Declaration().ConditionFilterCollection;
    // Most work below is spared for skills whose conditions, direct or alternative, name neither
    // state.
    if (!NamesState(condition.ConditionCheckerFilterList) &&
        !std::ranges::any_of(condition.AnyConditionFilter, [](auto& alternatives) {
            return std::ranges::any_of(alternatives.Filters,
                                       [](auto& one) { return NamesState(one.ConditionCheckerFilterList); });
        }))
        return WhenPlayEffectType::None;
    auto& card = *skill.OwnerCard;
    if (skill.ReactsTo(Timing::OnWhenChoicePlayStart)) return WhenPlayEffectType::None;
    // If a preprocess would refuse the skill, its state must not be announced.
    for (auto& preprocess : skill.PreprocessList)
        if (!preprocess.IsRight(skill, event, {.PreexecutionCheck = true})) return WhenPlayEffectType::None;
    if (card.Skills().Any([](const SkillBase& s) { return IsKind(s, SkillKeyword::transform); }) &&
        std::ranges::any_of(GetSelectTypeSkill(card), [](auto* s) { return s->IsChoiceType(); }))
        return WhenPlayEffectType::None;  // the chosen form shows its own mark
    // For a card in play the Flag of a direct condition is enough, and the condition isn't
    // evaluated again.
    if (card.IsInplay())
        for (auto const& checker : condition.ConditionCheckerFilterList)
            if (checker.Flag && StateOf(checker) != WhenPlayEffectType::None) return StateOf(checker);
    // Any one of the alternatives may have let the skill through, so they are evaluated again to
    // find one that holds. The first such alternative decides, and within it Berserk is tried
    // before Awake.
    for (auto const& alternatives : condition.AnyConditionFilter)
        for (auto const& one : alternatives.Filters)
            for (auto const type : {WhenPlayEffectType::Berserk, WhenPlayEffectType::Awake})
                for (auto const& checker : one.ConditionCheckerFilterList)
                    if (StateOf(checker) == type && checker.IsRight(SkillFilterVariable(skill, event))) return type;
    return WhenPlayEffectType::None;
}
WhenPlayEffectType GetActiveSkillWhenPlayEffectType(SkillBase& skill, const SkillConditionCheckerOption& event) {
    if (skill.OwnerCard->IsSpell()) return WhenPlayEffectType::None;
    auto const state = StateThatHolds(skill, event);
    if (state != WhenPlayEffectType::None) return state;
    return skill.IsWhenPlaySkill() ? WhenPlayEffectType::WhenPlay : WhenPlayEffectType::None;
}
// Keeps one mark for each card in the list. A WhenPlay mark can still become Berserk or Awake, but
// its index stays: if skill 0 is a plain play skill and skill 1 needs Berserk, the card shows
// Berserk before skill 0.
void AddActiveSkillWhenPlayEffectInfo(EffectInfos& infos, SkillBase& skill, int index,
                                      const SkillConditionCheckerOption& event) {
    auto* const owner = skill.OwnerCard.Get();
    auto const at = std::ranges::find(infos, owner, &ActiveSkillWhenPlayEffectInfo::OwnerCard);
    if (at != infos.end() && at->Type != WhenPlayEffectType::WhenPlay) return;
    auto const type = GetActiveSkillWhenPlayEffectType(skill, event);
    if (at == infos.end()) {
        if (type != WhenPlayEffectType::None) infos.push_back({owner, index, type});
    } else if (type == WhenPlayEffectType::Berserk || type == WhenPlayEffectType::Awake) {
        at->Type = type;
    }
}

// Returns the Last Words that the leader repeats. This uses up the leader's ability to repeat them.
std::optional<Skills> IfNeededRepeatSkills(const Skills& skills, SkillProcessor& queue) {
    // No value and an empty list are different answers. No value means that the question doesn't
    // apply; an empty list means that it does, but nothing is repeated. Invoke tests for the value
    // and not for the content. The first skill's card stands for the whole list.
    if (skills.empty() || skills[0]->OwnerCard->IsSpell() ||
        std::ranges::any_of(skills, [](auto* s) { return s->IsBurialRite(); }))
        return {};
    auto const& owner = *skills[0]->OwnerCard;
    auto repeated = GetRepeatSkillsWithTiming(owner, skills);
    if (!repeated.empty()) AllStopRepeatSkill(owner, false, queue, true);
    return repeated;
}
Vfx Run(SkillBase& skill, SkillProcessor& queue, SkillConditionCheckerOption& event, SkillResultInfo& result,
        ProcessCallType callType, bool isLoop = false) {
    // A skill that throws a standard exception is logged and yields no effects, so the remaining
    // skills of the entry still run. What it changed before the throw is not undone.
    try {
        return skill.CallStart(queue, event, result, callType, isLoop);
    } catch (const std::exception& fault) {
        skill.LogFault(fault);
        return {};
    }
}
void ForgetSimultaneous(BattleCardBase& card) {
    card.AlreadyInactiveSkillActivateCountBySimultaneousDestroyedCardList =
        card.ActiveSkillActivateCountBySimultaneousDestroyedCardList =
            card.AlreadyInactiveSkillActivateCountBySimultaneousBuffingCards =
                card.ActiveSkillActivateCountBySimultaneousBuffingCards = false;
}

// ---- the skills of one entry. The list can grow while it runs.
struct Step {
    SkillBase* skill;
    bool isLoop = false;  // called again by a loop skill
};
// Play first lets Gather build the steps and marks, then walks the steps by index, because Invoke
// and Loop can insert behind the current one. The object holds references to the entry, its card
// and its event, so these must outlive it.
class EntryRun {
public:
    EntryRun(ProcessInfo& entry, SkillProcessor& processor)
        : info(entry),
          queue(processor),
          owner(*entry.OwnerCard),
          battle(owner.GetBattle()),
          event(*entry.CheckerOption) {}
    Vfx Play();

private:
    void Gather();
    void BeginRepeat();
    void ShowMark(int at, const SkillBase&);
    void ShowRepeat(const SkillBase&);
    void Invoke(int at, const SkillBase&);
    void Loop(int at);
    void Append(const Skills& more) {
        for (auto* skill : more) steps.push_back({skill});
    }

    ProcessInfo& info;
    SkillProcessor& queue;
    BattleCardBase& owner;
    Battle& battle;
    SkillConditionCheckerOption& event;
    // Shared by all steps. Skills leave the ones they invoke or loop in its lists, and Invoke and
    // Loop take them out.
    SkillResultInfo result;
    Sequence all;
    std::vector<Step> steps;
    EffectInfos marks;  // stay at the position where they were added
    // A round is the original skills of the entry, and all skills that they called. After it come repeated Last Words.
    // Each repetition uses the original event.
    int round = 0;
    std::unique_ptr<SkillConditionCheckerOption> before, again;  // rarely needed, and an event is large
};

void EntryRun::Gather() {
    // This must come first, since it can replace or empty the active skills that everything below
    // reads. If nothing is left, there are no steps and Play goes straight to its cleanup.
    DeckCopies{info, queue}.Distinct();
    auto const& active = info.ActiveSkills;
    auto const repeated = IfNeededRepeatSkills(active, queue);
    steps.reserve(active.size());
    Append(active);
    // Counted before the repeated skills are appended, so that they fall outside the first round.
    round = int(steps.size());
    // Reset before the copy below is taken, so repetitions begin with the same value.
    event.IsRefPrev = false;
    // The copy has to be taken before the first skill changes the event. Besides known repeats,
    // invoke and loop skills require it, because they can lengthen the list during the run.
    if ((repeated && !repeated->empty()) || std::ranges::any_of(active, [](auto* s) {
            return IsKind(*s, SkillKeyword::invoke_skill) || IsKind(*s, SkillKeyword::loop_skill);
        }))
        before = std::make_unique<SkillConditionCheckerOption>(event.ShallowCopy());
    if (repeated) Append(*repeated);
    if (battle.IsBattleEnd()) return;
    for (int i = 0; i < int(steps.size()); ++i)
        AddActiveSkillWhenPlayEffectInfo(marks, *steps[std::size_t(i)].skill, i, event);
}
// Cards returned or drawn in the round before must not count for the repetition, so these lists
// are emptied and the event is copied afresh.
void EntryRun::BeginRepeat() {
    again = std::make_unique<SkillConditionCheckerOption>(before ? *before : event);
    owner.Self().ReturnList.Clear();
    owner.Opponent().ReturnList.Clear();
    result.drawCards.Clear();
    result.drewOverHandLimitCards.Clear();
    result.UpdatedDeckCards.Clear();
}
void EntryRun::ShowMark(int at, const SkillBase& skill) {
    auto const mark = std::ranges::find(marks, at, &ActiveSkillWhenPlayEffectInfo::Index);
    if (mark == marks.end() || battle.IsBattleEnd()) return;
    // During recovery the visual is left out, but the event below is still raised.
    if (!battle.IsRecovery) all.Add(ActivationMark(*mark->OwnerCard, mark->Type, owner, skill.IsInvoked));
    battle.context->events.player.OnWhenPlayEffect(owner.Self(), mark->Type, owner, *mark->OwnerCard, skill.IsInvoked);
}
void EntryRun::ShowRepeat(const SkillBase& skill) {
    auto& leader = skill.Self().Class();
    if (battle.IsBattleEnd()) return;
    battle.context->events.operate.OnShowRepeatSkillEffect(leader.Self());
    all.Add(battle.context->VfxCreator(leader).CreateRepeatSkill(leader));
}
// Invoked skills run directly after the skill that invoked them.
void EntryRun::Invoke(int at, const SkillBase& skill) {
    // The lists are taken out of the shared result, or the next invoking skill would insert them
    // again.
    auto const inserted = std::exchange(result.InsertSkillList, {});
    auto const notInserted = std::exchange(result.NotInsertSkillList, {});
    EffectInfos more;
    // Kept apart from the existing marks, so a card that already has one can get another for its
    // invoked skills.
    for (auto* next : inserted) {
        // The position advances with each insertion, which keeps the order: skills invoked at step
        // 2 land at 3 and 4. The round grows with them, so they belong to the current round and
        // don't start a repetition.
        steps.insert(steps.begin() + ++at, {next});
        AddActiveSkillWhenPlayEffectInfo(more, *next, at, event);
        if (next->IsWhenDestroySkill() &&
            std::ranges::find(more, next->OwnerCard.Get(), &ActiveSkillWhenPlayEffectInfo::OwnerCard) == more.end())
            more.push_back({next->OwnerCard, at, WhenPlayEffectType::WhenDestroy});
        ++round;
    }
    if (inserted.empty()) {
        auto const last = std::ranges::find_if(notInserted, [](auto* s) { return s->IsWhenDestroySkill(); });
        if (last != notInserted.end())
            all.Add(ActivationMark(*(*last)->OwnerCard, WhenPlayEffectType::WhenDestroy, owner, skill.IsInvoked));
    }
    // Repeated skills go to the end of the list, behind the current round, and Play treats them as
    // a repetition. For skills that weren't inserted no step exists, so just the repeat effect can
    // be shown.
    if (auto const lastWords = IfNeededRepeatSkills(inserted, queue))
        Append(*lastWords);
    else if (skill.Self().Class().SkillApplyInformation.Has(Ability::RepeatSkill) &&
             IfNeededRepeatSkills(notInserted, queue))
        ShowRepeat(skill);
    marks.insert(marks.end(), more.begin(), more.end());
}
void EntryRun::Loop(int at) {
    for (auto* next : std::exchange(result.LoopSkillList, {})) {
        steps.insert(steps.begin() + ++at, {next, true});
        ++round;
    }
}
Vfx EntryRun::Play() {
    Gather();
    int const declared = int(steps.size());
    for (int i = 0, inRound = 0; i < int(steps.size()); ++i) {
        // Steps beyond the initial length need the consent of the queue, which can thereby end a
        // chain of skills that keep adding others.
        if (i >= declared && !queue.Step()) break;
        // The step is copied, because an insertion further down can move the vector's elements.
        auto const [skill, isLoop] = steps[std::size_t(i)];
        // With A and B active and A repeated, the steps are A, B, A and a round is 2. The third
        // step raises the counter to 3, so a repetition begins and the counter falls back to 1,
        // which also triggers the repeat effect.
        if (++inRound > round) {
            BeginRepeat();
            inRound -= round;
        }
        ShowMark(i, *skill);
        if (inRound == 1 && again) ShowRepeat(*skill);
        all.Add(Run(*skill, queue, again ? *again : event, result, ProcessCallType::Start, isLoop));
        // Both checks must follow the run, since it is the skill itself that fills the lists.
        if (IsKind(*skill, SkillKeyword::invoke_skill)) Invoke(i, *skill);
        if (IsKind(*skill, SkillKeyword::loop_skill)) Loop(i);
        event.NextTargetCards.Clear();
    }
    owner.Self().ReturnList.Clear();
    owner.Opponent().ReturnList.Clear();
    ForgetSimultaneous(owner);
    info.SkillCollection->HasInductionSkillBeenActivated = false;
    return std::move(all);
}
}  // namespace

Vfx CallStart(ProcessInfo& info, SkillProcessor& queue) {
    // Full entries carry the collection that Play resets at its end. Resident entries have none
    // and contain exactly one skill, which is started or stopped here.
    if (info.SkillCollection) return EntryRun(info, queue).Play();
    SkillResultInfo result;
    return Run(*info.ActiveSkills[0], queue, *info.CheckerOption, result,
               info.IsResidentStop ? ProcessCallType::ResidentStop : ProcessCallType::Start);
}
}  // namespace battle
