/*
 * Simulates play tags coming to cards and leaving them again while the AI tries out a play.
 * Attaching puts the tag on the receiver, notes it in the situation's list if there is one, and
 * files a stop record with the field when the tag has an end. Copying goes through the same
 * attaching step, with the acting card as both giver and receiver. Tags that remove other tags or
 * give keywords check their condition first, then act at once or as actions queued in the
 * situation. Records hold pointers to tags, not copies, so a tag must outlive every record made of
 * it.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/effects/skills/effect_targets.h"
#include "battle/ai/effects/skills/grant_arguments.h"

namespace battle::ai {
using Word = AIScriptTokenArgType;

// ---- tags that an effect attaches
// Returns when the tag ends, or nullopt if it stays. `removeTiming` is seen from the giver's side.
static std::optional<AIStopRecord> EndOf(Word removeTiming, AIVirtualCard& target, const AICardName& giver) {
    // Both lambdas expect the side as the field's events name it, so a timing worded from the
    // giver's view has to be converted before the call.
    auto const ending = [&](bool isAlly) { return isAlly ? AIStopEvent::AllyTurnEnd : AIStopEvent::OpponentTurnEnd; };
    auto const start = [&](bool isAlly) {
        return isAlly ? AIStopEvent::AllyTurnStart : AIStopEvent::OpponentTurnStart;
    };
    AIStopRecord end{AIStopEvent::Leave, AITagPreprocessInfoType::REMOVE_ATTACHED_TAG};
    switch (removeTiming) {
        case Word::WHEN_LEAVE:
            // The giver is known only by name here, while the record wants a card, so the card is
            // looked up by index and side. If none matches, Provider keeps its initial value.
            for (auto& card : target.SelfField().CardListSet.AllReferableCards)
                if (card.CardIndex == giver.CardIndex && card.IsAlly == giver.IsAlly) end.Provider = card;
            return end;
        case Word::WHEN_ALLY_TURNEND:
        case Word::WHEN_OPPONENT_TURNEND:
            // The comparison turns the giver's view into the field's. For an enemy giver with
            // WHEN_ALLY_TURNEND it is false == true, so the tag ends at OpponentTurnEnd; with
            // WHEN_OPPONENT_TURNEND it is false == false, so it ends at AllyTurnEnd.
            end.Event = ending(giver.IsAlly == (removeTiming == Word::WHEN_ALLY_TURNEND));
            return end;
        case Word::WHEN_ALLY_TURNSTART:
        case Word::WHEN_OPPONENT_TURNSTART:
            end.Event = start(giver.IsAlly == (removeTiming == Word::WHEN_ALLY_TURNSTART));
            return end;
        case Word::WHEN_NEXT_TURNEND:  // the current turn doesn't count
            end.Event = ending(giver.IsAlly);
            // Set only while the giver's side has the turn, because only then is there a turn end
            // of that side still to pass over.
            end.TurnEndDecrement = target.SelfField().Leader(giver.IsAlly).IsSelfTurn;
            return end;
        default:
            return {};
    }
}
// Without a situation the tag is still attached and its end still recorded; only the entry in the
// situation's list is left out. Both the information and the stop record keep the address of
// `tag`, so never pass a temporary.
void SimulateAttachTagToSingle(AIVirtualCard& target, const AICardName& giver, const AIPlayTag& tag, Word removeTiming,
                               AISituationInfo* situation) {
    AIAttachedTagInformation const info{&tag, removeTiming, giver, target.Name()};
    target.Tags.AttachTag(info, target, situation);
    if (situation && situation->OptionalAttachedTagCollection)
        situation->OptionalAttachedTagCollection->AllList.push_back(info);
    auto end = EndOf(removeTiming, target, giver);
    // Timings that EndOf doesn't know, Word::NONE among them, give no record, and the tag then
    // stays on the card.
    if (!end) return;
    end->TargetCard = target;
    end->TargetTag = &tag;
    target.SelfField().TagPreprocessContainer.Append(*end);
}
void AttachTagToTargets(const AIEffectCall& c, const AIPlayTag& tag, Word removeTiming,
                        const AISelectLogicArgument* logic) {
    // The situation is needed right to the last line, where it is dereferenced, so this check has
    // to come first.
    if (!c.Situation || c.SelectCount < 1) return;
    auto const pick = [&](const AICardList& cards, AISelectTargetPattern pattern) -> AICardList {
        static const AISelectLogicArgument First;
        auto const& how = logic ? *logic : First;
        // With exactly as many cards as wanted there is nothing to choose, and the selection logic
        // isn't asked. For a SelectCount of 2, two cards are all taken, three go to the logic, and
        // a single one is taken only under the Worst pattern.
        if (cards.Count() == c.SelectCount) return cards;
        if (cards.Count() < c.SelectCount)  // a random effect takes the cards that there are, a choice must be complete
            return pattern == AISelectTargetPattern::Worst ? cards : AICardList();
        if (c.SelectCount == 1)
            return ListOf(how.SelectSingleTarget(cards, c.Owner, c.Field, c.Pattern, c.Situation, pattern));
        return how.SelectMultipleSelectedTargets(cards, c.SelectCount, c.Owner, c.Field, c.Pattern, c.Situation,
                                                 pattern);
    };
    for (auto& card : FindTargets(c, {.Name = nullptr, .Pick = pick, .IsAnyTargetTaken = true}))
        if (!card.IsDead && !card.IsIndependent)
            SimulateAttachTagToSingle(card, c.Owner.Name(), tag, removeTiming, c.Situation);
    // Runs once per call, after all the attaching and even if no card got the tag, so that the
    // owner can drop tags that last only until it attaches something. The owner is its own trigger
    // here.
    ExecuteRemoveTag(c.Owner, Word::WHEN_ATTACH, c.Owner, *c.Situation);
}
// ---- tags that a card copies from others
static std::vector<const AIPlayTag*> TagsOfTiming(const AIVirtualCard& card, Word timing) {
    // Collected into a list of its own, so a caller may attach the results to a card, even to this
    // same one, without changing the tags while they are being walked.
    std::vector<const AIPlayTag*> tags;
    auto const take = [&](auto const& which) {
        card.Tags.EachTag(which, [&](const AIPlayTag& tag) { tags.push_back(&tag); });
    };
    switch (timing) {
        case Word::KILLER:
        case Word::QUICK:
        case Word::RUSH:
        case Word::DRAIN:
        case Word::GUARD:
            // A keyword may be held as a mere flag with no tag behind it, so a basic tag is made
            // to stand for it. Attaching stores this pointer, so it has to stay valid after the
            // call.
            if (card.IsHoldKeywordSkill(timing)) tags.push_back(CreateBasicSkillTag(timing));
            break;
        case Word::WHEN_DESTROY:
            take(AITagFamily::Lastword);
            take(AIPlayTagType::Break);
            take(AIPlayTagType::IgnoreBreak);
            break;
        case Word::WHEN_ATTACK:
        case Word::WHEN_CLASH:
            card.Tags.EachTag(AITagFamily::Attack, [&](const AIPlayTag& tag) {
                // Clash tags belong to the same family as attack tags, so the type decides:
                // WHEN_CLASH takes the types in ClashTagTypes and WHEN_ATTACK takes the rest. No
                // tag is copied under both timings.
                if (ClashTagTypes.Has(tag.Type) == (timing == Word::WHEN_CLASH)) tags.push_back(&tag);
            });
            break;
        default:
            break;
    }
    return tags;
}
// Scores a card by the abilities that the owner could copy from it.
static float WorthOfCopying(AIVirtualCard& card, AIVirtualCard& owner) {
    float score = 0;
    card.Tags.EachTag(AITagFamily::Attack, [&](const AIPlayTag&) { ++score; });
    card.Tags.EachTag(AITagFamily::Lastword, [&](const AIPlayTag&) { ++score; });
    bool const hasFoes = !owner.SelfField().InplayCards(!owner.IsAlly).Empty();
    return score + 3.f * float(card.IsQuick) + float(card.IsKiller) + float(card.IsDrain) + float(card.IsGuard) +
           (card.IsRush ? hasFoes ? 1 : 0.5f : 0);
}
// The owner receives the tags and also counts as their giver. Word::NONE as the removal timing
// means that no stop record is made, so the copies have no end of their own.
void CopyTagsOfTargets(const AIEffectCall& c, std::span<const Word> timings) {
    auto const best = [&](const AICardList& cards, AISelectTargetPattern) {
        return ListOf(Greatest(cards, [&](AIVirtualCard& card) { return WorthOfCopying(card, c.Owner); }));
    };
    for (auto& card : FindTargets(c, {.Name = nullptr, .Pick = best, .IsAnyTargetTaken = true}))
        for (auto const timing : timings)
            for (auto const* tag : TagsOfTiming(card, timing))
                SimulateAttachTagToSingle(c.Owner, c.Owner.Name(), *tag, Word::NONE, c.Situation);
}

// Receivers are matched by side and index and tags by hash, so a record is found even if it points
// to another tag object with the same hash.
static bool IsOf(const AIAttachedTagInformation& info, const AIVirtualCard& owner, const AIPlayTag& tag) {
    return info.Receiver.IsAlly == owner.IsAlly && info.Receiver.CardIndex == owner.CardIndex &&
           info.Tag->Hash == tag.Hash;
}
// Undoes an attachment in up to three places: the card's tags, its own attachment records and the
// situation's list. In the records and the list only the first match goes, so if the same tag was
// attached twice, one entry of each kind is left.
void RemoveTemporaryAttachedTag(AIVirtualCard& owner, const AIPlayTag& tag, AISituationInfo* situation) {
    if (owner.Tags.AttachedTags().empty()) return;
    owner.Tags.RemoveOneTagWithUpdatingFieldCardList(owner, tag);
    auto& own = owner.Tags.Own(owner);
    bool const wasAttached = own.Attached.RemoveFirst([&](auto const& info) { return IsOf(info, owner, tag); });
    // The cache of removed tags and the shared list matter only to a situation that tracks
    // attachments, so without one the work ends here.
    if (!situation || !situation->OptionalAttachedTagCollection) return;
    if (wasAttached) own.RemovedTagCache.Add(&tag);
    auto& all = situation->OptionalAttachedTagCollection->AllList;
    auto const known = std::find_if(all.begin(), all.end(), [&](auto const& info) { return IsOf(info, owner, tag); });
    if (known != all.end()) all.erase(known);
}
// Counts attachments, not receivers: two tags given to one card by providers with this base id
// count as 2.
int GetAttachedTagCount(const AIContext& ai, int providerCardId) {
    return int(std::count_if(ai.AttachedTagCollection.AllList.begin(), ai.AttachedTagCollection.AllList.end(),
                             [&](auto const& info) { return info.Provider.BaseId == providerCardId; }));
}

// ---- tags that remove other tags, and themselves
void SimulateRemoveTag(AIVirtualCard& tagOwner, const AIPlayTag& tag, AISituationInfo* situation) {
    tagOwner.Tags.RemoveOneTagWithUpdatingFieldCardList(tagOwner, tag);
    if (situation && situation->OptionalRemoveTagCollection)
        situation->OptionalRemoveTagCollection->AllList.push_back({&tag, tagOwner.Name()});
}
using TagList = std::vector<const AIPlayTag*>;
// Only collects the tags. Removing them inside EachTag would change the tags during the walk, so
// callers do that afterwards. The filters are tested against `trigger`, the card that caused the
// timing, while the condition is tested for the owner.
static TagList GetConditionPassedRemoveTags(AIVirtualCard& owner, Word timing, AIVirtualCard& trigger) {
    TagList passed;
    auto& field = owner.SelfField();
    owner.Tags.EachTag(AITagFamily::RemoveTag, [&](const AIPlayTag& tag) {
        auto const* rule = dynamic_cast<const AIRemoveTag*>(tag.ArgumentExpressions.get());
        AICardList const all = field.CardListSet.AllReferableCards;
        if (rule && rule->RemoveTiming == timing && tag.CheckCondition(&owner, field.BestPlayPtn, field, nullptr) &&
            CheckMatchTargetFiltering(trigger, &all, rule->Filters, field.BestPlayPtn, &owner, nullptr))
            passed.push_back(&tag);
    });
    return passed;
}
// Expects tags whose arguments are an AIRemoveTag, as GetConditionPassedRemoveTags has checked;
// the static_cast relies on it. The second pass takes off the removing tags themselves, which is
// why each of them works only once.
static void RemoveNamedAndSelf(AIVirtualCard& owner, const TagList& removing, AISituationInfo* situation) {
    for (auto const* tag : removing)
        SimulateRemoveTag(owner, *static_cast<const AIRemoveTag&>(*tag->ArgumentExpressions).Tag, situation);
    for (auto const* tag : removing) SimulateRemoveTag(owner, *tag, situation);
}
void ExecuteRemoveTag(AIVirtualCard& owner, Word timing, AIVirtualCard& trigger, AISituationInfo& situation) {
    if (owner.Tags.HasTag(AIPlayTagType::RemoveTag))
        RemoveNamedAndSelf(owner, GetConditionPassedRemoveTags(owner, timing, trigger), &situation);
}
// Runs in the queue with the other reactions to last words.
static void RemoveOneLater(const AIExecutingAction& action, AISituationInfo& situation) {
    // The condition was checked when the action was queued and isn't checked again here.
    RemoveNamedAndSelf(*action.Owner, {action.Tag}, &situation);
}
// Lets living holders react to the destroyed card. With a situation the removals are queued, one
// process for each holder with passing tags; without one there is no queue, so they happen at
// once.
void RegisterWhenLastwordRemoveTag(AIVirtualCard& destroyed, AIVirtualField& field, AISituationInfo* situation) {
    for (auto& holder : field.CardListSet.GetTagHolders(AITagHolder::RemoveTag)) {
        if (holder.IsDead) continue;
        auto const passed = GetConditionPassedRemoveTags(holder, Word::WHEN_LASTWORD, destroyed);
        if (!situation) RemoveNamedAndSelf(holder, passed, nullptr);
        if (!situation || passed.empty()) continue;
        auto& process = situation->RegisterNewProcessInfo(&destroyed, TriggerType::Undefined);
        for (auto const* tag : passed) process.AddExecutingAction({RemoveOneLater, &holder, &destroyed, tag});
    }
}

// ---- tags that give a keyword while their condition holds
static Word SkillOf(const AIPlayTag& tag) {
    auto const& words = tag.ArgumentExpressions->_exprList;
    return words.empty() ? Word::NONE : AIScriptArgumentExpressions::GetFirstTokenArgType(words[0]);
}
// Meant to be called when a tag has just been added, to apply effects that start at once. If a
// GiveSkill tag's condition fails now, nothing is given here, but EnqueueGiveSkill tests the
// condition afresh.
void ExecuteWhenAddTag(AIVirtualCard& card, const AIPlayTag& tag, AISituationInfo* situation) {
    if (situation && FamilyOf(tag.Type) == AITagFamily::ChangeInplay) StartChangeInplayTag(card, tag, *situation);
    if (tag.Type != AIPlayTagType::GiveSkill) return;
    auto& field = card.SelfField();
    if (!tag.CheckCondition(&card, field.BestPlayPtn, field, situation)) return;
    GiveSkill(card, SkillOf(tag));
    if (SkillOf(tag) == Word::SNEAK) card.RegisterGiveSneakTag(tag);  // it is lost with the card's other skills
}
static void GiveSkillLater(const AIExecutingAction& action, AISituationInfo&) {
    GiveSkill(*action.Owner, SkillOf(*action.Tag));
}
void EnqueueGiveSkill(AIVirtualCard& owner, AISituationInfo& situation, AIVirtualField& field) {
    AISkillProcessInformation* process = nullptr;
    owner.Tags.EachTag(AITagFamily::GiveSkill, [&](const AIPlayTag& tag) {
        if (!tag.CheckCondition(&owner, field.BestPlayPtn, field, &situation)) return;
        // Registered with the first tag that passes, so no empty process gets into the situation,
        // and all the owner's tags share one. The conditions are tested now, not when the actions
        // run.
        if (!process) process = &situation.RegisterNewProcessInfo(situation.Actor, TriggerType::Undefined);
        process->AddExecutingAction({GiveSkillLater, &owner, situation.Actor, &tag});
    });
}
// A fixed cost that names a card means that paying it plays that card instead.
static bool MayTransform(const AIVirtualCard& card) {
    for (auto const& way : card.FixedCosts)
        if (way.CardId > 0) return true;
    return false;
}
// Checks the tokens that it would bring if it were played now, for the current play points.
static bool HasTokenWithSkill(AIVirtualCard& card, Word skill) {
    auto& field = card.SelfField();
    bool const brings = card.Tags.HasTag(AIPlayTagType::FanfareToken) || card.Tags.HasTag(AIPlayTagType::PlayToken);
    // The index is looked up only for cards that could bring a token at all. It stays -1 for them
    // if they aren't in the allied hand, and the next line then turns them away, along with
    // indexes too high for a play pattern.
    int const at = brings || MayTransform(card) ? field.AllyHandCards.IndexOf(card) : -1;
    if (at < 0 || at >= PlayPtn::MAX || !card.BaseCard || !card.BaseCard->Movable(true)) return false;
    if (field.AI->IsAskingForTokens) return false;  // avoids endless recursion
    // Clears the flag on every way out, including the early return from the token loop. A flag
    // left set would make all later token checks answer false.
    struct Asking {
        bool& flag;
        explicit Asking(bool& f) : flag(f) { flag = true; }
        ~Asking() { flag = false; }
    } const asking(field.AI->IsAskingForTokens);
    AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, card));
    // Has to happen before the tokens are asked for, because they are taken from play.Actor, which
    // may become the transformed card. A negative cost leaves the actor as it was.
    if (MayTransform(card)) {
        auto type = PlaySimulationType::Undefined;
        int const cost = card.GetUseCost(field.AllyPp, {at}, &play, type);
        if (cost >= 0) SetRealActorToPlaySituation(play, field, cost, type);
    }
    int room = MaxInplayCards + 1 - field.AllyInplayCards.Count() - !play.Actor->IsSpell;
    for (int const id : GetAllySideTokenIdsOfPlaySituation(field, *play.Actor, {at}, play)) {
        if (room-- < 1) break;
        auto* const model = field.AI->tokenManager->GetTokenFromId(id, true);
        if (model && field.AI->ParamQuery.processToken(*model, field).IsHoldKeywordSkill(skill)) return true;
    }
    return false;
}
// Outside the hand the card's present keywords decide. In the hand, a card of the other side gives
// false, and an allied one is judged by what playing it would bring. `playPtn` affects only the
// card's own GiveSkill tags, since the token check assumes that the card is played alone.
bool HasSkill(AIVirtualCard& card, Word skill, const PlayPtn& playPtn) {
    if (!card.IsInHand) return card.IsHoldKeywordSkill(skill);
    if (!card.IsAlly) return false;
    bool const givesItself = card.Tags.EachTag(AITagFamily::GiveSkill, [&](const AIPlayTag& tag) {
        return SkillOf(tag) == skill && tag.CheckCondition(&card, playPtn, card.SelfField(), nullptr);
    });
    return givesItself || HasTokenWithSkill(card, skill);
}

// ---- tags that take skills from their own card
void ExecuteRemoveSkillTags(AIVirtualCard& owner, Word timing) {
    auto& field = owner.SelfField();
    owner.Tags.EachTag(AITagFamily::RemoveSkill, [&](const AIPlayTag& tag) {
        Word type = Word::NONE, when = Word::NONE;
        // The words may come in any order, and the first known one of each kind counts. Arguments
        // WHEN_CLASH and KILLER, for example, take only the killer flag when the timing is
        // WHEN_CLASH.
        for (auto const& text : tag.ArgumentExpressions->_exprList) {
            auto const word = AIScriptArgumentExpressions::GetFirstTokenArgType(text);
            if (type == Word::NONE && (word == Word::ALL || word == Word::KILLER)) type = word;
            if (when == Word::NONE && (word == Word::WHEN_DESTROY || word == Word::WHEN_CLASH)) when = word;
        }
        // A tag that names neither ALL nor KILLER is passed over, so the else branch below can
        // only mean ALL.
        if (type == Word::NONE || when != timing || !tag.CheckCondition(&owner, field.BestPlayPtn, field, nullptr))
            return false;
        if (type == Word::KILLER)
            owner.IsKiller = false;
        else
            owner.RemoveAllSkills(nullptr);
        return true;
    });
}
}  // namespace battle::ai
