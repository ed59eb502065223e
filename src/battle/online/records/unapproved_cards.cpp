// Hidden cards that the player's skills found. The opponent's client is told which cards they were and where they went.
#include <algorithm>

#include "battle/online/moves/card_place.h"
#include "battle/online/online_battle.h"
#include "battle/online/questions/skill_wording.h"
#include "battle/online/records/record_makers.h"
#include "battle/rule_types.h"

namespace battle {
using enum ContentKeyword;
using Place = NetworkCardPlaceState;

// The handler captures this, so the object has to stay at its address for as long as the event can
// fire. Each metamorphosis overwrites the ids of the one before, and Make takes them from here.
HiddenFinds::HiddenFinds(OnlineBattle& online) : online_(online) {
    online.GetBattle().context->events.player.OnMetamorphose.On(
        [this](BattlePlayerBase&, BattleCardBase&, const CardList&, const std::vector<int>& ids) {
            metamorphoseIds_ = ids;
        });
}
// Combines the arguments with what OnStart stored about the same skill, so OnStart has to run
// first. The record holds exactly one index, which OnEnd relies on when it reads IndexList[0].
RegisterUnapproved HiddenFinds::Make(SkillBase& skill, BattleCardBase& card, Place from, Place to, int movement,
                                     bool withCardId) {
    auto const& owner = *skill.OwnerCard;
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    RegisterUnapproved record{._targetCard = card,
                              .IndexList = {card.Index},
                              .FromPlaceState = from,
                              .ToPlaceState = to,
                              .IsPlayer = card.IsPlayer(),
                              .SkillCardIdx = owner.Index,
                              .PublishedActiveSkillCount = online_.Execution.GetPublishSkillCount(skill),
                              .Movement = movement,
                              .IsInvoked = skill.IsInvoked};
    // Without withCardId the record names the card by index alone, and CardId and Clan keep their
    // defaults. Attached skills whose creator can't be resolved are skipped, so the count list can
    // be shorter than AttachedSkillsInfo.
    if (withCardId) {
        record.CardId = card.CardId();
        record.Clan = card.Clan();
        for (auto& given : card.SkillApplyInformation.Memory().AttachedSkillsInfo)
            if (auto const* const giver = given.CreatorSkill.Get())
                record.AttachedSkillsPublishCount.push_back(online_.Execution.GetPublishSkillCount(*giver));
    }
    auto const comparesCost = [](const SkillBase& other) {
        std::string_view const texts = other.Declaration().texts;
        return Mentions(texts, "cost") && Mentions(texts, "last_target") && !Mentions(texts, "base_cost");
    };
    // Looks at all skills of the owner, not just the running one, because another skill of the
    // same card may be the one that compares the cost.
    if (owner.Skills().Any(comparesCost)) record.Cost = card.Cost();
    for (auto& destroyed : skill.KeyDestroyedCard) record.SkillKeyCardIdxList.push_back(destroyed.Index);
    if (auto const at = alternatives_.find(&card); at != alternatives_.end()) record.RandomTargetIdx = at->second;
    // The exchange empties metamorphoseIds_, so if one skill yields several records, the first
    // carries the ids.
    if (IsMetamorphoseOptionTargetDeckSkill(skill)) record.SkillKeyCardIdList = std::exchange(metamorphoseIds_, {});
    if (apply.ApplySelectFilter && apply.ApplySelectFilter->Is(random_count_until))
        record.IsShortageDeck = owner.Self().IsShortageDeck || (IsKind(skill, SkillKeyword::draw) && isDeckShort_);
    return record;
}

void HiddenFinds::OnStart(SkillBase& skill, const CardList& targets, const Happened& event) {
    alternatives_.clear();
    if (!IsSendUnapprovedList(skill)) return;
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    isDeckShort_ = skill.SelectCount > targets.Count();
    RunningSkill const running(skill, event);
    // Each filter set is tried on the card alone, and the card has to pass all filters of a set. A
    // card that passes sets 0 and 2 of three gets {0, 2}. One that passes none gets no entry, and
    // Make then leaves RandomTargetIdx at its default.
    for (auto& card : targets)
        for (std::size_t i = 0; i < apply.ApplyAndFilter.size(); ++i) {
            CardList kept{&card};
            for (auto const& filter : apply.ApplyAndFilter[i].CardFilterList) filter.Filtering(running.call, kept);
            if (!kept.Empty()) alternatives_[&card].push_back(int(i));
        }
}
// The skill's target text says in which zone the card was.
static Place PlaceBefore(const SkillBase& skill, const BattleCardBase& card) {
    auto const& target = skill.Declaration().ApplyFilterCollection.TargetFilter;
    // A skill that targets itself says nothing about the zone, so the card's present zone decides.
    // Whatever isn't recognised as the hand counts as the deck.
    bool const isFromHand =
        target.Is(hand) || target.Is(hand_other_self) || (target.Is(self) && card.IsInHand() && !card.IsInDeck());
    return isFromHand ? Place::Hand : Place::Deck;
}
// Runs after the skill has moved its cards: placeOf reads where a card is now, which becomes the
// destination, while the origin has to be derived from the skill.
void HiddenFinds::OnEnd(SkillBase& skill, const CardList& targets) {
    auto& list = online_.Unapproved;
    int const movement = online_.Execution.GetSkillMovementNum(skill);
    auto const placeOf = [&](const BattleCardBase& card) { return GetCardPlaceState(card.Self(), card.Index); };
    bool const isDiscarded = skill.ReactsTo(Timing::OnDisCardStart);
    bool const withId =
        (IsKind(skill, SkillKeyword::banish) || IsKind(skill, SkillKeyword::discard)) && !IsDeckRandomEachSkill(skill);
    auto const addAll = [&] {
        bool const isOutOfDeck = IsKind(skill, SkillKeyword::summon_card) && IsTargetDeckSelf(skill);
        // For a summon from the deck, the first target stands for the whole group: if it didn't
        // get into play, no target is recorded.
        if (targets.Empty() || (isOutOfDeck && !targets[0].IsInplay())) return;
        for (auto& card : targets)
            list.push_back(Make(skill, card, isDiscarded ? Place::Hand : PlaceBefore(skill, card),
                                isDiscarded ? Place::Cemetery : placeOf(card), movement, withId));
    };
    if ((IsSendUnapprovedList(skill) && !IsNotSettingUnapproved(skill)) || IsMetamorphoseOptionTargetDeckSkill(skill))
        addAll();
    bool const isBuffOfLast =
        IsKind(skill, SkillKeyword::powerup) && skill.Declaration().ApplyFilterCollection.TargetFilter.Is(last_target);
    // A buff of the last target is reported if at least one target already has a record in the
    // list. Then all targets get another record, not just the matching one.
    if (isBuffOfLast && std::ranges::any_of(targets, [&](auto& card) {
            return std::ranges::any_of(list, [&](auto& record) { return record.IndexList[0] == card.Index; });
        }))
        addAll();
    // A skill triggered by a discard also reports its own card, after the targets. It has no
    // movement of its own, hence 0, and its id is always included.
    if (isDiscarded) {
        auto& card = *skill.OwnerCard;
        list.push_back(Make(skill, card, Place::Hand, placeOf(card), 0, true));
    }
}
}  // namespace battle
