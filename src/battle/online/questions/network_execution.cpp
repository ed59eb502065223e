/*
 * Decides, for skills of either side, whether their conditions hold, what they may choose and
 * which cards they hit, when part of the answer is known only from the received message in
 * receiveData. Marks kept per skill in notes_ say which questions the message has to answer; for
 * the rest the base class computes the result from the local battle. To find a skill's entry in
 * the message, its publish number, owner and movement number are compared. Some entries are used
 * up or altered when read, so the order and number of calls affect later answers.
 */
#include "battle/online/questions/network_execution.h"

#include <algorithm>
#include <ranges>

#include "battle/flow/operation.h"
#include "battle/moves/short.h"
#include "battle/online/questions/skill_wording.h"
#include "battle/rule_types.h"

namespace battle {
using enum ContentKeyword;
namespace {
bool IsInPlayTarget(const SkillBase& skill) {
    auto const& target = skill.Declaration().ApplyFilterCollection.TargetFilter;
    return target.Is(inplay) || target.Is(inplay_other_self);
}
// Looks in the skill's own condition first, then in its preprocess_condition. Null means that
// neither has such a comparison.
const std::vector<SkillVariableComareFilter>* HighlanderCondition(const SkillBase& skill) {
    auto const& own = skill.Declaration().ConditionFilterCollection.VariableCompareFilter;
    if (IsHighlander(own)) return &own;
    auto const* limit = skill.Declaration().FindPreprocess(preprocess_condition);
    return limit && IsHighlander(limit->Comparisons) ? &limit->Comparisons : nullptr;
}
// A count of 0 gives 0, which avoids a division by zero. Otherwise the quotient is truncated: 7
// with a count of 2 gives 3, and 7 with a count of -1 gives -7.
int Divided(int number, int count) { return count == 0 ? 0 : count == -1 ? -number : number / count; }
}  // namespace

// Creates the skill's notes if there are none yet. It doesn't run SetUpSkill; that still happens
// at the first Has, on top of the marks set here.
void NetworkExecutionInfoCreator::Set(const SkillBase& skill, Mark mark, bool isSet) {
    auto& marks = notes_[&skill].marks;
    isSet ? marks.Add(mark) : marks.Remove(mark);
}
bool NetworkExecutionInfoCreator::Has(const SkillBase& skill, Mark mark) const {
    // Marks are filled in when they are first asked for. The flag is raised before SetUpSkill
    // runs, so a Has call for the same skill from inside it doesn't start it again. While
    // SetUpSkill is empty, the flag stays down and the setup can still happen later.
    if (SetUpSkill && !std::exchange(notes_[&skill].isSetUp, true)) SetUpSkill(skill);
    return notes_[&skill].marks.Has(mark);
}
// The next Has for each of these skills runs SetUpSkill again. The movement number isn't reset,
// because entries of the message are still matched by it.
void NetworkExecutionInfoCreator::SetUpAgain(const BattleCardBase& card) {
    for (auto const* skills : {&card.NormalSkills, &card.EvolveSkills})
        for (auto& skill : *skills) {
            notes_[&skill].marks = {};
            notes_[&skill].isSetUp = false;
        }
}
// Uses find instead of [], so asking about an unknown skill adds no notes; its number is 0.
int NetworkExecutionInfoCreator::GetSkillMovementNum(const SkillBase& skill) const {
    auto const notes = notes_.find(&skill);
    return notes == notes_.end() ? 0 : notes->second.movementNum;
}
// Both numbers are needed: the first tells which skill it was, the second which of its runs.
void NetworkExecutionInfoCreator::RecordLethal(SkillBase& skill) {
    LethalPublishedActiveSkillCount = GetPublishSkillCount(skill);
    LethalMovementCount = GetSkillMovementNum(skill);
}

// ---- how clients identify a skill
int NetworkExecutionInfoCreator::GetPublishSkillCount(const SkillBase& skill) const {
    // -1 means that this skill object has no number of its own. The number then comes from an
    // earlier object with the same keyword, timing, card index and side.
    if (skill.PublishedActiveSkillCount != -1) return skill.PublishedActiveSkillCount;
    auto const& card = *skill.OwnerCard;
    // Searches from the newest to the oldest, so the latest match wins if the skill was published
    // more than once.
    for (auto at = publishedSkills_.rbegin(); at != publishedSkills_.rend(); ++at) {
        auto const* other = *at;  // the same skill, before its card was created again
        auto const& owner = *other->OwnerCard;
        if (other->Declaration().Keyword == skill.Declaration().Keyword &&
            other->Declaration().timing == skill.Declaration().timing && owner.Index == card.Index &&
            owner.IsPlayer() == card.IsPlayer())
            return other->PublishedActiveSkillCount;
    }
    return -1;
}
SkillBase* NetworkExecutionInfoCreator::FindPublished(int count) const {
    auto const at = std::ranges::find(publishedSkills_, count, &SkillBase::PublishedActiveSkillCount);
    return at == publishedSkills_.end() ? nullptr : *at;
}
// Counts the skills before this one, leaving out those with the keyword none. In a list of none,
// A, B, the index of B is 1, although its position is 2. CheckReceived and HasSelectData use the
// plain position instead, so don't mix the two numbers.
int NetworkExecutionInfoCreator::GetSkillIndex(const SkillBase& skill) {
    constexpr TimingMask evolutions{Timing::OnWhenEvolveStart, Timing::OnWhenEvolveOtherStart,
                                    Timing::OnWhenEvolveSelfAndOtherStart, Timing::OnWhenChoiceEvolveStart,
                                    Timing::OnWhenEvolveBeforeStart};
    auto const& card = *skill.OwnerCard;
    int index = 0;
    // Skills with an evolution timing are looked up among EvolveSkills, whatever Skills() returns
    // at that moment.
    for (auto& other : skill.ReactsTo(evolutions) ? card.EvolveSkills : card.Skills()) {
        if (&other == &skill) break;
        index += !IsKind(other, SkillKeyword::none);
    }
    return index;
}

// ---- the content of the message
bool NetworkExecutionInfoCreator::IsReceived(const BattleCardBase& card, bool isOpen) const {
    return std::ranges::any_of(receiveData.knownCardList, [&](auto& received) {
        // With isOpen false, an entry for the card is enough, even if it isn't open. With true,
        // the entry has to be open as well.
        return received.Index == card.Index && received.IsOpen >= isOpen;
    });
}
// The number in the message is first divided by the skill's movement count. With 6 received and a
// count of 2, it belongs to the run in which the skill's own number is 3.
bool NetworkExecutionInfoCreator::IsMovement(const CardDataModel& received, const SkillBase& skill) const {
    return Divided(received.skillMovementNum, GetMovementCount(skill)) == GetSkillMovementNum(skill);
}
bool NetworkExecutionInfoCreator::Matches(const CardDataModel& received, const SkillBase& skill) const {
    // skillCardIndex is the card that owns the skill, while Index is the card it affects. Only the
    // owner is compared here; callers read the affected card from the entry.
    return received.Index != DECK_RAN_SHORT && received.skillCardIndex == skill.OwnerCard->Index &&
           received.publishedActiveSkillCount == GetPublishSkillCount(skill) && received.IsInvoked == skill.IsInvoked &&
           IsMovement(received, skill);
}
bool NetworkExecutionInfoCreator::IsContainUnapprovedSkill(const SkillBase& skill) const {
    return std::ranges::any_of(receiveData.unapprovedList, [&](auto& card) { return Matches(card, skill); });
}
// Turns the message's entries for this skill into local cards. It changes the entries: outside
// once-call timings, each card that is returned is marked as taken, so another call returns only
// the rest. With a limit of 2 and three matching entries, the first call gives two cards and the
// second gives the third.
CardList NetworkExecutionInfoCreator::CalculationUnapprovedCardList(const SkillBase& skill) {
    auto const& select = skill.Declaration().ApplyFilterCollection.ApplySelectFilter;
    bool const isLimited = select && select->Is(random_count) && !skill.IsOnceCallTiming();
    int const limit = isLimited ? select->CalcCount(skill.Call()) : -1;
    CardList cards;
    for (auto& received : receiveData.unapprovedList) {
        if (received.IsGotUnapproved || !Matches(received, skill)) continue;
        auto* card = skill.Self().Find(received.Index);
        // The message puts the card into the hand, but here it doesn't exist yet or is somewhere
        // else.
        bool const isElsewhere =
            Contains(received.ToStateList, NetworkCardPlaceState::Hand) && (!card || !card->IsInHand());
        if (isElsewhere && IsKind(skill, SkillKeyword::metamorphose) && skill.ReactsTo(Timing::OnWhenAddToHand)) {
            // Raising the number makes the entry match a later movement. With a movement count of
            // 1, an entry numbered 0 becomes 1, and is found once the skill's own number is 1.
            ++received.skillMovementNum;  // belongs to a later run
            continue;
        }
        // Entries skipped here aren't marked as taken, so a later call can still use them.
        if (!card || (isElsewhere && skill.ReactsTo(Timing::OnWhenDrawOtherStart))) continue;
        cards.Add(*card);
        // For once-call timings the entry stays available, and repeated calls give the same card.
        received.IsGotUnapproved = !skill.IsOnceCallTiming();
        if (isLimited && cards.Count() >= limit) break;
    }
    return cards;
}
std::vector<int> NetworkExecutionInfoCreator::UnapprovedCards() const {
    std::vector<int> all;
    for (auto const& card : receiveData.unapprovedList) all.push_back(card.Index);
    return all;
}
// Answers two different questions. For a single copy, the unapproved list has to show where that
// card went. Otherwise any known entry that comes from the deck is enough.
bool NetworkExecutionInfoCreator::HasLeftDeck(const BattleCardBase& card, bool isForOneCopy, bool isByDraw) const {
    using enum NetworkCardPlaceState;
    if (!isForOneCopy) {
        auto const& cards = receiveData.knownCardList;
        // Without known cards the message can't rule the card out, so the answer is yes.
        return cards.empty() || std::ranges::any_of(cards, [&](auto& received) {
                   return received.fromState == Deck && received.Index == card.Index;
               });
    }
    return std::ranges::any_of(receiveData.unapprovedList, [&](auto& received) {
        if (received.Index != card.Index || received.fromState != Deck || received.ToStateList.empty()) return false;
        // Only the first place after the deck counts. The field is enough by itself; the hand
        // counts only for a draw, and only if the card was received open.
        auto const place = received.ToStateList[0];
        return place == Field || (place == Hand && isByDraw && IsReceived(card, true));
    });
}
// Here the card is still in the local deck, and the question is whether the message already has it
// elsewhere. An entry counts if the deck isn't among its destinations.
bool NetworkExecutionInfoCreator::HasLeftDeck(const SkillBase& skill, const BattleCardBase& card) const {
    if (skill.OwnerCard->IsPlayer() || !card.IsInDeck()) return false;
    return std::ranges::any_of(receiveData.knownCardList, [&](auto& received) {
        return received.Index == card.Index && !Contains(received.ToStateList, NetworkCardPlaceState::Deck);
    });
}
// Looks up the real id of the opponent's next card, since cardTotalNum is the index that card will
// get. Known cards bound for the field come first, then NotReplaceCardList; without a match the
// given id stays. Nothing is removed, so GetAndRemoveNotReplaceCard can still find the entry when
// the card is created.
int NetworkExecutionInfoCreator::RevealedCardId(const BattlePlayerBase& side, int cardId) const {
    if (side.IsPlayer) return cardId;
    for (auto const& received : receiveData.knownCardList)
        if (received.CardId > 0 && received.Index == side.cardTotalNum &&
            Contains(received.ToStateList, NetworkCardPlaceState::Field))
            return received.CardId;
    auto const waits = std::ranges::find_if(NotReplaceCardList, [&](auto& known) {
        return known.Index == side.cardTotalNum && known.BelongsToReceiver() == side.IsPlayer;
    });
    return waits == NotReplaceCardList.end() ? cardId : waits->CardId;
}
std::optional<CardDataModel> NetworkExecutionInfoCreator::GetAndRemoveNotReplaceCard(int index, bool isPlayer) {
    auto const at = std::ranges::find_if(
        NotReplaceCardList, [&](auto& known) { return known.Index == index && known.BelongsToReceiver() == isPlayer; });
    if (at == NotReplaceCardList.end()) return {};
    // Copied before the erase, which would leave the iterator and anything it refers to invalid.
    auto const known = *at;
    NotReplaceCardList.erase(at);
    return known;
}
bool NetworkExecutionInfoCreator::IsReportedAsInvoked(const SkillBase& skill) const {
    // A skill without a number has -1 and must not match entries that have -1 too.
    auto const names = [count = GetPublishSkillCount(skill)](const CardDataModel& received) {
        return received.IsInvoked && count != -1 && received.publishedActiveSkillCount == count;
    };
    return std::ranges::any_of(receiveData.SkillConditionCheckList, names) ||
           std::ranges::any_of(receiveData.unapprovedList, names);
}
// Nothing means that the message isn't asked about this skill. An empty list means that it was
// asked and reported no ids, so callers must keep the two apart.
std::optional<std::vector<int>> NetworkExecutionInfoCreator::MetamorphoseIdList(const SkillBase& skill) const {
    if (skill.OwnerCard->IsPlayer() || !IsMetamorphoseOptionTargetDeckSkill(skill)) return {};
    auto const reported = std::ranges::find_if(receiveData.unapprovedList, [&](auto& received) {
        return !received.SkillKeyCardIdList.empty() && Matches(received, skill);
    });
    return reported == receiveData.unapprovedList.end() ? std::vector<int>() : reported->SkillKeyCardIdList;
}
// Removes the answer it returns: a second call with the same number gets the next such entry, or
// -1. CheckReceived and IsReportedAsInvoked read the same list and no longer see the entry
// afterwards.
int NetworkExecutionInfoCreator::GetExpectCount(int publishedActiveSkillCount) {
    auto& answers = receiveData.SkillConditionCheckList;
    auto const at = std::ranges::find(answers, publishedActiveSkillCount, &CardDataModel::publishedActiveSkillCount);
    if (at == answers.end()) return -1;
    auto const found = *at;
    answers.erase(at);
    // The first field that is filled in wins. With a call count of -1 and a value count of 3, the
    // result is 3. Only when both are -1 do the parameter, the highlander flag and finally
    // activate decide.
    if (found.SkillCallCount != -1) return found.SkillCallCount;
    if (found.SkillValueCount != -1) return found.SkillValueCount;
    return found.SkillValueParameter.value_or(found.IsHighlander ? 1 : found.activate);
}
// The mark counts only during the opponent's turn; in the player's turn the skill is computed
// locally.
bool NetworkExecutionInfoCreator::IsUnapprovedSkill(const SkillBase& skill) const {
    return Has(skill, Mark::UnapprovedSkill) && battle_.BattleEnemy->IsSelfTurn;
}
bool NetworkExecutionInfoCreator::HasSelectData(const SkillBase& skill) const {
    auto const& skills = skill.OwnerCard->Skills();
    // The plain position in the list, which is what SelectSkillIndexList is compared with.
    int index = skills.IndexOf(skill);
    // With "<-", the first of these skills made the choice.
    while (index > 0 && skills[index].Declaration().FindPreprocess(_ref_prev)) --index;
    auto const isHere = [&](const TargetData& target) {
        return FindCard(battle_, {!target.IsSelf, target.TargetIndex}) != nullptr;
    };
    // Two separate tests on one list: some target has to name the skill, and some target has to be
    // found in the battle.
    auto const names = [&](const std::vector<TargetData>& targets) {
        return std::ranges::any_of(targets,
                                   [&](auto& target) { return Contains(target.SelectSkillIndexList, index); }) &&
               std::ranges::any_of(targets, isHere);
    };
    return names(receiveData.OpponentTargetDataList) || names(receiveData.PlayerTargetDataList);
}

// ---- conditions
bool NetworkExecutionInfoCreator::CheckScanCondition(SkillBase& skill, const SkillConditionCheckerOption& option,
                                                     bool isPrePlay) {
    RunningSkill const running(skill, option, isPrePlay);
    return skill.Declaration().ConditionFilterCollection.Filtering(running.call);
}
// Returns nothing if the message doesn't mention the skill.
std::optional<bool> NetworkExecutionInfoCreator::CheckUnapproved(SkillBase& skill, bool holds) {
    // There are three outcomes: true and false are final, while no answer lets CheckCondition go
    // on to its later rules.
    auto const& card = *skill.OwnerCard;
    bool isFromDeck = false;
    // Covers cards that act from inside the deck. If the message doesn't list the card, the skill
    // doesn't run.
    if (card.IsInDeck() && card.Skills().Any([](const SkillBase& s) {
            return s.Declaration().ConditionFilterCollection.TargetFilter.Is(deck_self);
        })) {
        auto const received = std::ranges::find(receiveData.unapprovedList, card.Index, &CardDataModel::Index);
        if (received == receiveData.unapprovedList.end()) return false;
        // Has to come before IsContainUnapprovedSkill, which compares this number with the one in
        // the message.
        SetPublishedActiveSkillCount(skill, received->publishedActiveSkillCount);
        isFromDeck = true;
    }
    if (IsDeckParamVariable(skill)) return true;
    // A mentioned skill still needs the local condition, except at a once-call timing, where being
    // mentioned is enough. That exception doesn't apply to cards acting from the deck.
    if (IsContainUnapprovedSkill(skill)) return holds || (!isFromDeck && skill.IsOnceCallTiming());
    if (IsSkillConditionCheck(skill, battle_.context->IsAdmin())) return false;
    return {};
}
bool NetworkExecutionInfoCreator::CheckReceived(const SkillBase& skill) const {
    auto const& card = *skill.OwnerCard;
    auto const& results = receiveData.SkillConditionCheckList;
    // Once the message has any result for this card, only a matching entry with activate 1 lets
    // the skill run. The highlander rule below applies only to cards without results.
    if (std::ranges::find(results, card.Index, &CardDataModel::Index) != results.end()) {
        int const count = GetPublishSkillCount(skill), index = card.Skills().IndexOf(skill);
        auto const result = std::ranges::find_if(results, [&](auto& received) {
            // An entry may identify the skill by its publish number or by its position on the
            // card; either is enough.
            return (received.publishedActiveSkillCount == count || received.SkillIndex == index) &&
                   received.Index == card.Index && received.IsInvoked == skill.IsInvoked && IsMovement(received, skill);
        });
        return result != results.end() && result->activate == 1;
    }
    auto const* condition = HighlanderCondition(skill);
    // A condition that contains an Equal comparison needs a known card with the highlander flag. A
    // condition without one needs that no known card has it.
    return condition &&
           std::ranges::any_of(receiveData.knownCardList, &CardDataModel::IsHighlander) ==
               std::ranges::any_of(*condition, [](auto& compare) { return compare.Op == CompareOp::Equal; });
}
// The marks are tested in order and the first that applies decides, so a skill with both PlaySkill
// and NotPlaySkill runs. Reordering these lines changes results.
bool NetworkExecutionInfoCreator::CheckCondition(SkillBase& skill, const SkillConditionCheckerOption& option,
                                                 bool isPrePlay, const ConditionLeaveOut& leaveOut) {
    // Computed even when a mark overrides it below, because several of the rules combine it with
    // the message.
    bool const holds = ExecutionInfoCreatorBase::CheckCondition(skill, option, isPrePlay, leaveOut);
    if (Has(skill, Mark::NotNetwrokConditionCheck)) return holds;
    if (Has(skill, Mark::PlaySkill)) return true;
    if (Has(skill, Mark::NotPlaySkill)) return false;
    // The opponent reported no targets, so a skill that aims at cards in play or has a necromance
    // preprocess doesn't run.
    if (Has(skill, Mark::CheckOppoActionData) && receiveData.OpponentTargetDataList.empty())
        return holds && !IsInPlayTarget(skill) && !skill.Declaration().FindPreprocess(necromance);
    if (Has(skill, Mark::NotCheckBuriaRiteCondition)) return HasSelectData(skill);
    if (Has(skill, Mark::ValidateSkillCheck)) return Contains(receiveData.validateSkillIndexList, GetSkillIndex(skill));
    if (IsUnapprovedSkill(skill))
        if (auto const answer = CheckUnapproved(skill, holds)) return *answer;
    if (Has(skill, Mark::ReceiveSkillConditionCheck)) return CheckReceived(skill);

    auto const& card = *skill.OwnerCard;
    if (card.IsPlayer()) return holds;
    // Such a skill shows its card, so the message must contain that card as open. The same holds
    // for discards; at the end of the turn, an entry that isn't open is enough.
    bool const isShownDraw = skill.ReactsTo(Timing::OnWhenDraw) && card.Skills().Any([](const SkillBase& s) {
        return s.Declaration().FindPreprocess(open_card) != nullptr;
    });
    if (isShownDraw || skill.ReactsTo(Timing::OnDisCardStart)) return holds && IsReceived(card, true);
    if (skill.ReactsTo(Timing::OnSelfTurnEndStart) && IsSendOpenMyCardsSkill(skill))
        return holds && IsReceived(card, false);
    return holds;
}
// No answer means that this class has no rule for the limit and leaves it to the caller.
std::optional<bool> NetworkExecutionInfoCreator::CheckPreprocessCondition(SkillBase& skill,
                                                                          const PreprocessDeclaration& limit,
                                                                          bool PreexecutionCheck) {
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    // True for the opponent's skills, and for the player's skills that concern the opponent's hand
    // or deck.
    bool const isOnHiddenCards =
        !skill.OwnerCard->IsPlayer() || (apply.BattlePlayerFilter == BattlePlayerFilter::Opponent &&
                                         (apply.TargetFilter.Is(hand) || apply.TargetFilter.Is(deck) ||
                                          skill.Declaration().ConditionFilterCollection.TargetFilter.Is(deck_self)));
    if (isOnHiddenCards && IsPreprocessConditionCheck(skill)) {
        // The true below is only provisional. The mark makes CheckCondition take the real answer
        // from CheckReceived, unless an earlier rule there decides.
        Set(skill, Mark::ReceiveSkillConditionCheck);
        return true;
    }
    if (skill.OwnerCard->IsPlayer() || !IsFilterPreprocessCondition(skill)) return {};
    bool const asksLastTarget = std::ranges::any_of(limit.Comparisons, [](auto& compare) {
        return compare.Text.find(ToStringCustom(last_target)) != std::string::npos;
    });
    // Before the skill runs, a comparison with the last target can pass only if there is a last
    // target. In the other cases the limit counts as met.
    return !PreexecutionCheck || !asksLastTarget || !skill.Self().GetLastTargetCardsList(0).Empty();
}

// ---- targets
// The opponent chose no target, so there was none among their hidden cards.
bool NetworkExecutionInfoCreator::HasChosenNothing(const SkillBase& skill) const {
    return Has(skill, Mark::CheckOppoActionData) && receiveData.OpponentTargetDataList.empty() &&
           !IsInPlayTarget(skill);
}
// The cases go from the most to the least dependent on the message. Only the last one uses the
// base class, and then adjusts its cards.
CardList NetworkExecutionInfoCreator::GetSelectableCards(SkillBase& skill, const SkillConditionCheckerOption& option,
                                                         bool isSkipForceSelect, const CardList& selectedCards) {
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    if (HasChosenNothing(skill)) return {};
    if (Has(skill, Mark::ValidateSkillCheck)) {
        CardList cards = skill.FilteringByTargetFilter(option);
        RunningSkill const running(skill, option);
        // Narrows the cards in place, so it has to run before they are returned.
        apply.CustomSelect(running.call, Filtering(apply.BattlePlayerFilter, skill.Self()), cards);
        return cards;
    }
    // This client can't check choices in the opponent's hand.
    if (!skill.OwnerCard->IsPlayer() && skill.IsUserSelectType() && skill.IsTargetInHand())
        return skill.FilteringByTargetFilter(option);
    CardList cards = ExecutionInfoCreatorBase::GetSelectableCards(skill, option, isSkipForceSelect, selectedCards);
    if (skill.IsChoiceType() && !skill.OwnerCard->IsPlayer())  // some choices are secret
        for (int const id : receiveData.choiceIdList)
            if (id == DUMMY_CARD_ID)
                cards.Add(battle_.context->CreateTransformCard(*skill.OwnerCard, id, skill.OwnerCard->IsPlayer()));
    bool const isAboutPastCards = std::ranges::any_of(apply.ApplyAndFilter, [](auto& piece) {
        return piece.TargetFilter.Is(turn_play_cards_other_self) ||
               (piece.TargetFilter.Is(game_play_cards_other_self) &&
                piece.BattlePlayerFilter == BattlePlayerFilter::Opponent);
    });
    // These skills are about cards as they were when played, so they must not be replaced by their
    // latest form.
    if (isAboutPastCards) return cards;
    CardList now;  // a hidden card may have changed since
    for (auto& card : cards) {
        auto& latest = card.FinalCard();
        // The latest form is used only for an opponent's card when neither it nor the older one is
        // in play.
        now.Add(card.IsPlayer() || card.IsInplay() || latest.IsInplay() ? card : latest);
    }
    return now;
}
// The marks for no choice, whole hand and whole deck come first. After them, cards that were
// already selected for this skill or a check in the hand lead to the base class. Only what remains
// is read from the message, and that uses up its entries, so don't call this just to look.
CardList NetworkExecutionInfoCreator::CalcApplyTargets(SkillBase& skill, const SkillConditionCheckerOption& option,
                                                       bool isCheckInHand) {
    if (HasChosenNothing(skill)) return {};
    if (Has(skill, Mark::AllHandCardTarget)) return skill.Self().HandCardList;
    if (Has(skill, Mark::AllDeckCardTarget)) return skill.Self().DeckCardList;
    bool const isSelected = std::ranges::any_of(
        option.SelectedCards, [&](auto& selected) { return selected.SelectSkill == &skill && selected.SelectCard; });
    if (isSelected || isCheckInHand || !IsUnapprovedSkill(skill))
        return ExecutionInfoCreatorBase::CalcApplyTargets(skill, option, isCheckInHand);
    CardList const cards = CalculationUnapprovedCardList(skill);
    // The base method isn't called on this path, so the event is raised here.
    battle_.context->events.skill.OnCalcApplyTargets(skill, cards);
    return cards;
}
FixedTargets NetworkExecutionInfoCreator::FixedSkillApplyTarget(SkillBase& skill,
                                                                const SkillConditionCheckerOption& option) {
    // Summoned cards are taken from the message whether or not the skill has the UnapprovedSkill
    // mark. If it names none, the base class finds the targets.
    if (!skill.OwnerCard->IsPlayer() && IsKind(skill, SkillKeyword::summon_card))
        if (CardList const cards = CalculationUnapprovedCardList(skill); !cards.Empty())
            return NotIndependentCardFiltering(skill, cards);
    return ExecutionInfoCreatorBase::FixedSkillApplyTarget(skill, option);
}
}  // namespace battle
