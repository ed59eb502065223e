// Turns an event into a queue entry: which skills of a card react and can start.
#include <algorithm>

#include "battle/rule_types.h"
#include "battle/skill/run/skill_processor.h"

namespace battle {
using enum Timing;
namespace {
using Skills = std::vector<SkillBase*>;

// If the condition only became true when the card entered the board, the player wasn't asked for a target, so the skill
// has none.
bool WasAsked(const SkillBase& skill, const Happened& event) {
    // The question concerns a play or evolve skill with a select_count filter; other skills pass
    // at once. The match is by skill address, so a choice made for another skill of the same card
    // doesn't count.
    auto const& select = skill.Declaration().ApplyFilterCollection.ApplySelectFilter;
    return !select || !select->Is(ContentKeyword::select_count) ||
           !(skill.IsWhenPlaySkill() || skill.IsWhenEvolveSkill()) ||
           std::ranges::any_of(event.SelectedCards, [&](auto& selected) { return selected.SelectSkill == &skill; });
}

// A skill without a user selection needs just its condition. One with a selection must first pass
// the target test, and CheckCondition is then called with the same event that the selectable cards
// were searched with.
bool IsActiveSkill(SkillBase& skill, const Happened& event) {
    if (!skill.IsUserSelectType()) return skill.CheckCondition(event, false);
    auto const& exclusions = skill.Declaration().ApplyFilterCollection.ApplyExclutionFilterList;
    // The copy is made when a filter excludes the selected cards. With the selection still in the
    // event, the cards that the player has just picked would count as excluded, and the search
    // could come back empty.
    std::optional<Happened> without;
    if (std::ranges::any_of(exclusions, [](auto& exclusion) { return exclusion.IsExcludeSelectCard(); })) {
        without = event.ShallowCopy();
        without->SelectedCards.clear();
    }
    auto const& asked = without ? *without : event;
    // With no card to select, the context decides whether the skill may start anyway. Otherwise
    // WasAsked gets the original event, because the selection in the copy has been cleared and
    // would look like a question that was never put.
    bool const mayStart = skill.GetSelectableCards(asked).Empty()
                              ? skill.GetBattle().context->Execution().IsSkipTargetAiSelect(skill)
                              : WasAsked(skill, event);
    return mayStart && skill.CheckCondition(asked, false);
}

// A skill that refers to the previous skill only runs if that one does. For a skill that uses chosen cards, the
// previous choice counts.
bool IsContainPreviousSkill(const SkillBase& skill, const Skills& active, const Skills& answering) {
    bool const isOfChoice = skill.Declaration().ApplyFilterCollection.TargetFilter.Is(ContentKeyword::chosen_cards);
    // The walk goes backwards over the reacting skills, active or not, so a previous skill that
    // failed is still found and stops its follower. Skills that refer back themselves are passed
    // over: in A, B, C, where B and C both refer back, C is judged by A and not by B.
    auto at = std::ranges::find(answering, &skill);
    while (at != answering.begin()) {
        auto* before = *--at;
        if (!before->IsReferencePreviousSkill() && (!isOfChoice || before->IsChoiceType()))
            return std::ranges::find(active, before) != active.end();
    }
    // With no fitting skill before it, there is nothing to depend on and the skill stays.
    return true;
}

using SharedEvent = std::shared_ptr<Happened>;
// The entry needs an event of its own, because it can outlive the caller's: CreateWhenDestroyInfo,
// for one, builds its event as a local variable and returns the entry.
SharedEvent Own(const Happened& event) { return std::make_shared<Happened>(event); }
// A null collection marks an entry for a single resident skill. CallStart tests for it and then
// runs the first skill alone, without marks, repeats or the cleanup of a full entry.
ProcessInfo Entry(BattleCardBase& card, Skills active, SharedEvent event, SkillCollectionBase* collection) {
    ProcessInfo info;
    info.OwnerCard = &card;
    info.CheckerOption = std::move(event);
    info.ActiveSkills = std::move(active);
    info.SkillCollection = collection;
    return info;
}
}  // namespace

// Builds one entry for all skills of the card that react and may start, in the order of the
// collection. The result is empty if no skill reacts, none is active, or the check of previous
// skills removes the last one.
std::optional<ProcessInfo> CreateProcessInfo(BattleCardBase& card, const TimingMask& timings, const Happened& event,
                                             bool isCheckPreviousSkill) {
    auto& skills = card.Skills();
    if (!skills.ReactsTo(timings)) return {};
    Skills active;
    // This is a pass of its own, so each reacting skill has its scan condition before the first of
    // them is checked below.
    for (auto& skill : skills)
        if (skill.ReactsTo(timings)) skill.SetScanCondition(event, false);
    for (auto& skill : skills)
        if (skill.ReactsTo(timings) && IsActiveSkill(skill, event)) {
            // Memory is reserved at the first hit, so a card whose skills all fail allocates
            // nothing for this list.
            if (active.empty()) active.reserve(4);
            active.push_back(&skill);
        }
    if (active.empty()) return {};
    if (isCheckPreviousSkill) {
        Skills answering;
        for (auto& skill : skills)
            if (skill.ReactsTo(timings)) answering.push_back(&skill);
        // Erasing during the loop doesn't change later answers: the erased skills refer back
        // themselves, and IsContainPreviousSkill never looks those up in the active list.
        for (auto* skill : answering)
            if (skill->IsReferencePreviousSkill() && !IsContainPreviousSkill(*skill, active, answering))
                std::erase(active, skill);
        if (active.empty()) return {};
    }
    return Entry(card, std::move(active), Own(event), &skills);
}
std::optional<ProcessInfo> CreateProcessInfo(SkillBase& skill, const TimingMask& timings, const Happened& event) {
    auto& card = *skill.OwnerCard;
    auto& skills = card.Skills();
    skill.SetScanCondition(event, false);
    // The skill must also belong to the current collection of its card, or there is no entry.
    if (!skill.ReactsTo(timings) || !skills.Has(skill)) return {};
    // A skill with a stop timing gets its entry without a test of targets or condition.
    if (!skill.IsStopTiming() && !IsActiveSkill(skill, event)) return {};
    return Entry(card, {&skill}, Own(event), &skills);
}

// Compares the condition of each resident skill with its started flag and queues a start or stop
// when the two differ. Conditions that hold true, true, false in three calls give a start,
// nothing, and a stop.
void CreateAndRegisterResidentProcessInfo(BattleCardBase& card, const TimingMask& timings, SkillProcessor& queue,
                                          const Happened& event) {
    if (!card.Skills().ReactsTo(timings)) return;
    SharedEvent own;  // all skills of the card share it, because "<-" checks what the previous skill did
    for (auto& skill : card.Skills()) {
        if (!skill.ReactsTo(timings)) continue;
        bool const holds = skill.CheckCondition(event, false);
        if (!skill.IsAllResidentTiming()) {
            // The entry is asked for with OnWhenSummonStart whatever the timings of this call are,
            // so a skill that doesn't react to that timing yields an empty result here.
            if (holds) queue.Register(CreateProcessInfo(skill, {OnWhenSummonStart}, event));
            continue;
        }
        auto const alone = [&](bool isStop) {
            // The event is copied when the first entry needs it, so a call in which no state
            // changes makes no copy.
            if (!own) own = Own(event);
            auto info = Entry(*skill.OwnerCard, {&skill}, own, nullptr);
            info.IsResidentStop = isStop;
            // The old flag must be stored before the line below changes it. The flag flips on
            // registration, not when the entry runs, so a second call before the queue is
            // processed doesn't register the same start again.
            info.WasResidentStarted = skill.IsResidentSkillStart;
            queue.Register(std::move(info));
            skill.IsResidentSkillStart = !isStop;
        };
        // Such a skill has to reach cards that come to the hand later. It is therefore started
        // again each time its condition holds, even if it is already started, and this function
        // queues no stop for it.
        bool const isForNewCards = skill.ReactsTo(OnWhenAddToHand) &&
                                   skill.Declaration().ApplyFilterCollection.TargetFilter.Is(ContentKeyword::in_hand);
        if (holds && (!skill.IsResidentSkillStart || isForNewCards))
            alone(false);
        else if (!holds && skill.IsResidentSkillStart && !isForNewCards)
            alone(true);
    }
}
Vfx RegisterAndProcessWhenChangeInplayImmediateInfo(BattleCardBase& card) {
    if (!card.Skills().ReactsTo({OnWhenChangeInPlayImmediate})) return {};
    // A local queue is processed before the function returns, so the effects come back to the
    // caller directly and don't wait behind entries of another queue.
    SkillProcessor own(card.GetBattle());
    CreateAndRegisterResidentProcessInfo(card, {OnWhenChangeInPlayImmediate}, own);
    return own.Process(card.Self(), true);
}

std::optional<ProcessInfo> CreateWhenPlayInfo(BattleCardBase& card, const Happened& event) {
    // For a spell the check of previous skills is left out here, so a skill that refers back stays
    // in the entry even if the one before it didn't become active.
    return CreateProcessInfo(card, {OnWhenPlayStart}, event, !card.IsSpell());
}

// ---- Last Words, which the leader may repeat
static std::string_view KindOf(const BattleCardBase& card) { return card.IsUnit() ? "unit" : "field"; }
// The leader's information must name both the destroy timing and the kind of this card. A card
// that is neither unit nor field is not repeated.
static bool IsRepeated(const BattleCardBase& card) {
    return card.Self().Class().SkillApplyInformation.AnyInfo<RepeatSkillInfo>(
        Ability::RepeatSkill, [&](const RepeatSkillInfo& info) {
            return info.Timing == "when_destroy" &&
                   ((info.Target == "unit" && card.IsUnit()) || (info.Target == "field" && card.IsField()));
        });
}
std::vector<SkillBase*> GetRepeatSkillsWithTiming(const BattleCardBase& owner, const Skills& active) {
    Skills repeated;
    if (!IsRepeated(owner)) return repeated;
    for (auto* skill : active)
        if (skill->IsWhenDestroySkill()) repeated.push_back(skill);
    return repeated;
}
std::vector<SkillBase*> GetRepeatableWhenPlaySkill(const BattleCardBase& owner, const Skills& active,
                                                   bool isInvokeCheck) {
    // The first test looks at all skills of the card, not just the active ones: a single user
    // selection outside fusion rules out a repeat. The size is compared before active[0] is read,
    // so an empty list is no problem.
    if (owner.Skills().Any(
            [](const SkillBase& s) { return s.IsUserSelectType() && !IsKind(s, SkillKeyword::fusion); }) ||
        (isInvokeCheck && !owner.HasSkillWhenPlay(true)) ||
        (active.size() == 1 && IsKind(*active[0], SkillKeyword::pp_fixeduse)))
        return {};
    Skills repeated;
    for (auto* skill : active)
        if (skill->IsWhenPlaySkill()) repeated.push_back(skill);
    return repeated;
}
Vfx AllStopRepeatSkill(const BattleCardBase& owner, bool reservation, SkillProcessor& queue, bool isProcess) {
    return DepriveRepeatSkill(owner.Self().Class(), "when_destroy", KindOf(owner), reservation, isProcess, &queue);
}
std::pair<Vfx, std::optional<ProcessInfo>> CreateWhenDestroyInfo(BattleCardBase& card, SkillProcessor& queue) {
    if (!card.Skills().ReactsTo({OnWhenDestroyStart})) return {};
    Happened event;
    event.DestroyedCard = &card;
    // Order matters from here on. The entry must exist before the leader's repeat is touched, and
    // IsRepeated must be asked before AllStopRepeatSkill.
    auto entry = CreateProcessInfo(card, {OnWhenDestroyStart}, event);
    Vfx shown;
    if (card.Skills().Any([](const SkillBase& s) { return s.IsWhenDestroySkill() && !s.IsUserSelectType(); })) {
        auto& leader = card.Self().Class();
        // Without an entry nothing will run later that could show the repeat, so its effect is
        // created here. With an entry, the repeat is passed on as reserved, and
        // IfNeededRepeatSkills collects the repeated skills when the entry runs.
        if (!entry && IsRepeated(card)) {
            auto& context = *card.GetBattle().context;
            context.events.operate.OnShowRepeatSkillEffect(leader.Self());
            shown = context.VfxCreator(leader).CreateRepeatSkill(leader);
        }
        AllStopRepeatSkill(card, entry.has_value(), queue, false);
    }
    return {std::move(shown), std::move(entry)};
}

// ---- fights between followers: the skills of both
static std::optional<ProcessInfo> OfFight(SkillBase& skill, Timing timing, BattleCardBase& attacker,
                                          BattleCardBase& target) {
    auto const* owner = skill.OwnerCard.Get();
    // The attacker's skills need a unit as target, so they don't answer an attack on a leader. The
    // target's own skills have no such limit.
    if (!skill.ReactsTo(timing) || !((owner == &attacker && target.IsUnit()) || owner == &target)) return {};
    Happened event;
    event.AttackerCard = &attacker;
    event.AttackTargetCard = &target;
    return CreateProcessInfo(skill, {timing}, event);
}
std::optional<ProcessInfo> CreateBeforeFightInfo(SkillBase& skill, BattleCardBase& attacker, BattleCardBase& target) {
    return OfFight(skill, OnWhenFightStart, attacker, target);
}
std::optional<ProcessInfo> CreateAfterFightInfo(SkillBase& skill, BattleCardBase& attacker, BattleCardBase& target) {
    return OfFight(skill, OnAfterFightStart, attacker, target);
}

// Calculates how many odd and even counts the spell charge passes. Call it before the charges are added.
std::optional<ProcessInfo> CreateWhenSpellChargeInfo(BattleCardBase& card, int addChargeCount) {
    Happened event;
    event.AddChargeCount = addChargeCount;
    // Subtracting gives the same parity as adding. With 1 charge and 3 more, the counts passed are
    // 2, 3 and 4: 1 - 3 = -2 is even, so odd is 3 / 2 = 1 and even is 4 / 2 = 2. If the charges
    // were already added, an odd addition would swap the two results.
    bool const isEven = (card.SpellChargeCount - addChargeCount) % 2 == 0;  // then the sum is even, too
    event.AddOddChargeCount = (addChargeCount + !isEven) / 2;
    event.AddEvenChargeCount = (addChargeCount + isEven) / 2;
    return CreateProcessInfo(card, {OnWhenSpellChargeStart}, event);
}
void CreateAndRegisterWhenChangeInplayInfo(BattleCardBase& card, const CardList* summonCards, SkillProcessor& queue,
                                           bool isSummonCheck, const TimingMask& more, const Happened& event) {
    TimingMask timings{OnWhenChangeInPlay};
    timings |= more;
    // Cards that have just been summoned also answer to leader life and PP total, so skills bound
    // to those values get a first check without waiting for a change. A null list means that no
    // card counts as new.
    if (summonCards && summonCards->Has(card)) {
        timings |= {OnWhenChangeClassLifeInplay, OnWhenChangePPTotal};
        if (isSummonCheck) timings.Add(OnWhenSummonStart);
    }
    CreateAndRegisterResidentProcessInfo(card, timings, queue, event);
}
void CreateAndRegisterWhenChangeInplaySelfhandInfo(BattleCardBase& card, const CardList& drawCards,
                                                   SkillProcessor& queue) {
    TimingMask timings{OnWhenChangeInplaySelfhand};
    // A card that was just drawn gets its first check against the leader's life here, as a
    // summoned one does on the board.
    if (drawCards.Has(card)) timings.Add(OnWhenChangeClassLifeSelfhand);
    CreateAndRegisterResidentProcessInfo(card, timings, queue);
}

// ---- which cards react
CardList GetCardsOrderBySkillActivation(BattlePlayerBase& player, const TimingMask& timings, const ZoneMask& zones,
                                        bool containsClass) {
    auto& opponent = player.Opponent();
    // The side whose turn it is comes first. If neither side has the turn, the player who began
    // the game does.
    bool const isFirst = player.IsSelfTurn || (!opponent.IsSelfTurn && player.IsGameFirst());
    BattlePlayerBase* const sides[] = {isFirst ? &player : &opponent, isFirst ? &opponent : &player};
    // An empty mask means no filter: every card in the wanted zones is taken, whether it reacts or
    // not.
    bool const isForAll = timings.Empty();
    CardList cards;
    auto const ask = [&](Zone zone, CardZone BattlePlayerBase::*list) {
        if (!zones.Has(zone)) return;
        for (auto* side : sides) {
            auto const& there = side->*list;
            // The list as a whole is asked first, so a zone where nothing listens is passed over
            // without visiting its cards.
            if (!isForAll && !there.Listening().Meets(timings)) continue;
            for (auto& card : there)
                if ((containsClass || !card.IsClass()) && (isForAll || card.Skills().ReactsTo(timings)))
                    cards.Add(card);
        }
    };
    // The zone outranks the side: both hands come first, then both boards, then both decks. A hand
    // card of the second side is thus ahead of a board card of the first.
    ask(Zone::Hand, &BattlePlayerBase::HandCardList);
    ask(Zone::ClassAndInPlay, &BattlePlayerBase::ClassAndInPlayCardList);
    ask(Zone::DeckSkill, &BattlePlayerBase::DeckSkillCardList);
    return cards;
}
void StartSkills(const CardList& listeners, const TimingMask& timings, const Happened& event, SkillProcessor& queue) {
    // Conditions are checked here, at registration, and the order of the listeners becomes the
    // order in which their entries are registered.
    for (auto& card : listeners) queue.Register(CreateProcessInfo(card, timings, event));
}
}  // namespace battle
