// Skills can find hidden cards. Such cards are recorded as a group ("g1" and so on) with the conditions in the skill's
// text. Later records name the group instead of the cards.
#include <algorithm>

#include "battle/model/card/card_creator.h"
#include "battle/online/moves/card_place.h"
#include "battle/online/online_battle.h"
#include "battle/online/questions/skill_wording.h"
#include "battle/online/records/card_conditions.h"
#include "battle/online/records/record_makers.h"
#include "battle/online/records/register_tool.h"
#include "battle/rule_types.h"
#include "battle/skill/keywords/skills.h"

namespace battle {
using engine::Json;
using Record = RegisterActionBase;
using Kind = OrderListParameter;
using Place = NetworkCardPlaceState;
using enum ContentKeyword;
namespace {
// The filter is relative to the skill's owner, so the two booleans are compared. An opponent's
// card that targets Self gives false, and an opponent's card with another filter gives true.
// BattlePlayerFilter::Both counts as not Self here.
bool IsOwnSide(const SkillBase& skill) {  // do the targets belong to this client's player?
    bool const isSelf = skill.Declaration().ApplyFilterCollection.BattlePlayerFilter == BattlePlayerFilter::Self;
    return skill.OwnerCard->IsPlayer() == isSelf;
}
// Hand is tested before the deck, so a skill whose filters name both counts as a hand skill. None
// means that neither is named, and RegisterFilter then lists card indexes in the record.
Place HiddenPlaceOf(const SkillBase& skill) {
    auto const aims = [&](ContentKeyword word) {
        return AnyTargetFilter(skill.Declaration(), [&](auto& filter) { return filter.Is(word); });
    };
    return aims(hand) || aims(hand_other_self) ? Place::Hand : aims(deck) ? Place::Deck : Place::None;
}
// Some texts compare hidden cards with the last targets, for example "the same tribe". Then the last targets are
// recorded, and the condition refers to their value.
bool HasTribeOfLastTarget(const ApplySkillTargetFilterCollection& apply) {
    // Only the alternatives in ApplyAndFilter are searched. A tribe filter directly in the
    // CardFilterList of the collection doesn't count.
    return std::ranges::any_of(apply.ApplyAndFilter, [](auto& piece) {
        return std::ranges::any_of(piece.CardFilterList,
                                   [](auto& filter) { return filter.Is(tribe) && filter.Value == last_target; });
    });
}
// Rewrites the conditions in place so that they name a variable instead of a fixed value. It
// handles two cases: the tribe of the last targets, and a deck search whose base cost depends on
// fixed_generic_value. In other cases the conditions stay as they are. Callers must run it before
// they move the conditions into their record.
void RegisterExtract(OnlineBattle& online, const SkillBase& skill, Json::Array& conditions) {
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    auto& actions = online.RegisterActions;
    bool const isTribe = HasTribeOfLastTarget(apply);
    auto const cost = std::ranges::find_if(apply.CardFilterList, [](auto& filter) {
        return filter.Is(base_cost) && Mentions(filter.ValueStr, "fixed_generic_value");
    });
    if (!isTribe && (!apply.TargetFilter.Is(deck) || cost == apply.CardFilterList.end())) return;
    if (isTribe) RecordExtract(online, false, skill.Self().GetLastTargetCardsList(0));
    // For a tribe, the record comes from the RecordExtract call just above. For a cost, nothing is
    // added here, so an extract record must already exist; without one the conditions keep their
    // old form.
    auto* const named = actions.Get([](auto& record) { return record.Kind == Kind::extract; });
    if (!named) return;
    std::vector<std::string> texts{isTribe ? "eq" : std::string(MakeParameterOptionText(ToString(cost->Op)))};
    if (!isTribe && IsNearest(cost->Op)) texts.emplace_back("max");
    // Discards the empty "var" and "param" that RecordExtract wrote, and fills the data anew.
    named->Data = Json();
    if (!isTribe) named->Data.Set("isBase", "1");
    named->Data.Set("var", std::vector<std::string>{"v1"});
    named->Data.Set("param", std::vector(texts.size(), std::string(isTribe ? "tribe" : "cost")));
    // The last text is joined to the number of texts. A tribe has the single text "eq" and gives
    // "eqv1" with one "tribe" in param. A cost with a nearest operator has two texts and gives
    // "maxv2" with "cost" twice. Other cost operators give their own text followed by "v1".
    auto const taken = texts.back() + "v" + std::to_string(texts.size());
    for (auto& condition : conditions)
        if (isTribe)
            condition.Set("tribe", taken);
        else
            condition.Set("baseCost", std::vector{taken});
}

// A hidden target. entry: its data in the message; others: the number of targets before it.
struct HiddenTarget {
    // Points into the received unapprovedList and owns nothing, so it must not outlive that list.
    // It is null when no entry matches or when the caller, like RegisterFilter, has no single card
    // in mind.
    const CardDataModel* entry = nullptr;
    int others = 0;
};
bool IsForNewest(const ApplySkillTargetFilterCollection& apply) {
    auto const& select = apply.ApplySelectFilter;
    return select && select->Is(limit_upper_count_from_newest) &&
           (apply.TargetFilter.Is(hand) || apply.TargetFilter.Is(hand_other_self));
}
// Builds the conditions for one piece of the filter. The card filters come from the piece, but the
// target zone, the selection and the side are read from the skill's whole collection, because an
// alternative is only a part of it.
CardConditions ConditionsOf(OnlineBattle& online, SkillBase& skill, const SkillFilterCollectionBase& piece,
                            const HiddenTarget& found) {
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    auto const selects = [&](ContentKeyword word) {
        return apply.ApplySelectFilter && apply.ApplySelectFilter->Is(word);
    };
    CardConditions asked(skill, piece);
    asked.IsInHandCost = apply.TargetFilter.Is(in_hand);
    asked.Duplication = selects(cost_no_duplication_random_count) ? "cost"
                        : selects(id_no_duplication_random_count) ? "cardId"
                                                                  : "";
    // The indexes are taken from the targets named in the opponent's message, not from the skill's
    // own list of last targets.
    if (asked.IsOfLastTargets)
        for (auto const& target : online.Received().OpponentTargetDataList)
            asked.BaseCardIdxList.push_back(target.TargetIndex);
    // The side is relative to the skill's owner. Both is left out because the list holds bare
    // indexes of one hand, with nothing to tell two hands apart.
    if (IsForNewest(apply) && apply.BattlePlayerFilter != BattlePlayerFilter::Both)
        for (auto& card :
             (apply.BattlePlayerFilter == BattlePlayerFilter::Self ? skill.Self() : skill.Opponent()).HandCardList)
            asked.HandIdxList.push_back(card.Index);
    // The position of the target picks its key card: the second target has others = 1 and uses
    // skillKeyCardIdxList[1]. If that card costs 3, the condition becomes "gt3". Without an entry,
    // a long enough list or a card that can be found, OverCost isn't set. This is why OnEnd
    // registers such targets one by one.
    if (HasTargetOverCostFromFilter(skill) && found.entry &&
        found.others < int(found.entry->skillKeyCardIdxList.size()))
        if (auto const* const key = skill.Self().Find(found.entry->skillKeyCardIdxList[std::size_t(found.others)]))
            asked.OverCost = "gt" + std::to_string(key->Cost());
    return asked;
}
// For a limit like "{...}.cost>=3" on what the previous skill found.
Json ConditionOfLimit(const SkillBase& skill) {
    // The result of FindPreprocess is dereferenced without a check, so the skill must have a
    // preprocess_condition. ConditionsOf calls this only after IsFilterPreprocessCondition. A
    // limit that doesn't mention the cost, or mentions base_cost, gives an empty object.
    Json asked = Json::EmptyObject();
    auto const& limits = skill.Declaration().FindPreprocess(preprocess_condition)->Comparisons;
    std::string_view const text = limits.empty() ? std::string_view() : limits[0].Text;
    auto const at = text.find('=');
    if (Mentions(text, "cost") && !Mentions(text, "base_cost") && at != text.npos)
        asked.Set("nowCost", std::vector{(Mentions(text, ">=") ? "ge" : "") +
                                         std::string(text.substr(at + 1, text.find('=', at + 1) - at - 1))});
    return asked;
}
// Returns one set of conditions for each way in which a card can match. The cases are tried in
// order: a limit on the previous skill's find, a plain filter, the forms of a transformation, and
// last the alternatives of ApplyAndFilter.
Json::Array ConditionsOf(OnlineBattle& online, SkillBase& skill, Place from, const HiddenTarget& found = {}) {
    auto const* asking = &skill;
    // An attach_skill that aims at the last targets says nothing about how they were found. The
    // conditions are therefore read from the earlier skill that it refers to, if there is one, and
    // everything below works on that skill.
    if (IsKind(skill, SkillKeyword::attach_skill) &&
        AnyTargetFilter(skill.Declaration(), [](auto& filter) { return filter.Is(last_target); }))
        if (auto const* const before = GetLastTargetSkillReferenceSkill(skill)) asking = before;
    auto& asked = const_cast<SkillBase&>(*asking);
    auto const& apply = asked.Declaration().ApplyFilterCollection;
    auto const& pieces = apply.ApplyAndFilter;
    if (pieces.empty() && IsFilterPreprocessCondition(asked)) return {ConditionOfLimit(asked)};
    if (pieces.empty() && !IsMetamorphoseOptionTargetDeckSkill(asked))
        return {ConditionsOf(online, asked, apply, found).ForTarget(int(from))};
    Json::Array all;
    if (pieces.empty()) {  // the conditions for the cards into which the targets transform
        for (auto const* of : MetamorphoseOptionFilters(asked))
            for (auto const& filter : (of->ApplyAndFilter.empty() ? *of : of->ApplyAndFilter[0]).CardFilterList) {
                // Only base_cost filters produce a set, one for each, so the result is empty if
                // the forms have no such filter.
                if (!filter.Is(base_cost)) continue;
                auto conditions = ConditionsOf(online, asked, apply, found);
                // A value that has to be computed is evaluated with the skill's current call;
                // otherwise the fixed number is used. It is appended to the operator's text to
                // form one comparison.
                auto const number = filter.Values.empty() ? filter.Number : filter.Values[0].Evaluate(asked.Call());
                conditions.comparisons.push_back(
                    {base_cost, {std::string(MakeParameterOptionText(ToString(filter.Op))) + std::to_string(number)}});
                all.push_back(conditions.ForTarget(int(from)));
            }
        return all;
    }
    bool const isRandom = apply.ApplySelectFilter && apply.ApplySelectFilter->Is(random_count);
    bool const isAnyTribe =
        isRandom && std::ranges::all_of(pieces, [](auto& piece) { return piece.HasCardFilter(tribe); });
    // When the card's entry is known and the selection isn't random, RandomTargetIndex says which
    // alternative found the card, and only that one is sent. Without an entry, or with
    // random_count, all alternatives are sent.
    for (int i = 0; i < int(pieces.size()); ++i)
        if (isRandom || !found.entry || found.entry->RandomTargetIndex == i)
            all.push_back(ConditionsOf(online, asked, pieces[std::size_t(i)], found).ForTarget(int(from)));
    if (!isAnyTribe) return all;
    auto tribes = all[0].Get("tribe", "");  // for example "eq12,13"
    for (std::size_t i = 1; i < all.size(); ++i) {
        // The operator is kept only once: "eq12" and then "eq13" become "eq12,13". all[0] exists
        // because a random selection adds every piece and the list of pieces isn't empty at this
        // point.
        auto const more = all[i].Get("tribe", "");
        tribes += "," + (more.starts_with("eq") ? more.substr(2) : more);
    }
    // Only the first set survives, now with all the tribes. RegisterFilter takes its number of
    // groups from the number of sets, so merged tribes share one group.
    all[0].Set("tribe", tribes);
    return {all[0]};
}
// Both the card index and the published skill count must match, since one card can have entries
// for different skills. The result points into the received list and is null when nothing matches.
const CardDataModel* EntryOf(OnlineBattle& online, const SkillBase& skill, const BattleCardBase& card) {
    auto const& received = online.Received().unapprovedList;
    auto const at = std::ranges::find_if(received, [&](auto& entry) {
        return entry.Index == card.Index &&
               entry.publishedActiveSkillCount == online.Execution.GetPublishSkillCount(skill);
    });
    return at == received.end() ? nullptr : &*at;
}
}  // namespace

// Names cards whose values later conditions refer to. "var" and "param" start empty, and
// RegisterExtract fills them once it knows which value is needed.
void RecordExtract(OnlineBattle& online, bool isSelf, const CardList& cards) {
    RegisterActionBase record{.Kind = Kind::extract, .IsSelf = isSelf};
    for (auto& card : cards) record.IndexList.push_back(card.Index);
    record.Data.Set("var", Json::EmptyArray());
    record.Data.Set("param", Json::EmptyArray());
    online.RegisterActions.Add(std::move(record));
}

// ---- random targets
void TargetRecords::OnEnd(SkillBase& skill, const CardList& targets) {
    // A pause means that RegisterFilter has already recorded this skill's effect for the whole
    // group. Only the block on new records is lifted here, and nothing more is recorded for the
    // targets.
    if (isPaused_) {
        online_.RegisterActions.SetStopAdd(false);
        isPaused_ = false;
        return;
    }
    bool const isPick = IsNeedUnapprovedListSkill(skill) || IsMetamorphoseOptionTargetDeckSkill(skill);
    if (!IsPrivateTargetSkill(skill) || !isPick) return;
    // Paired with the targets by position, not with the picks. If targets[0] is still in the deck
    // and targets[1] isn't, the first pick gets drawn[1].
    auto const& drawn = online_.Execution.DrawnForPeer;
    std::vector<Pick> picks;  // without cards that are still in the deck
    for (std::size_t i = 0; i < std::size_t(targets.Count()); ++i)
        if (!targets[int(i)].IsInDeck())
            picks.push_back({&targets[int(i)], i < drawn.size() ? std::optional(drawn[i]) : std::nullopt});
    // In these skills each target has its own condition or form, so each gets its own record, and
    // its position among the picks is passed on. Other skills put all picks into one record.
    bool const isEach = HasTargetOverCostFromFilter(skill) || IsMetamorphoseOptionTargetDeckSkill(skill);
    if (!isEach && !picks.empty()) return RegisterPicks(skill, picks, 0);
    for (std::size_t i = 0; i < picks.size(); ++i) RegisterPicks(skill, {picks[i]}, int(i));
}
// Adds one target record for the picks, then makes earlier records about the same cards refer to
// its groups. The picks must not be empty, because picks[0] is read for the entry and the side;
// OnEnd makes sure of that.
void TargetRecords::RegisterPicks(SkillBase& skill, const std::vector<Pick>& picks, int others) {
    auto& actions = online_.RegisterActions;
    bool const hasAlternatives = !skill.Declaration().ApplyFilterCollection.ApplyAndFilter.empty();
    Json::Array groups, random;
    std::vector<std::pair<Place, std::string>> found;  // the current zone and the group of each card
    for (auto const& [card, drawn] : picks) {
        auto const place = GetCardPlaceState(card->Self(), card->Index);
        // Neighbouring cards share a group while they are in the same zone. Cards now in hand,
        // hand and play get g1, g1 and g2 if numbering starts at 1. With alternatives each card
        // gets its own group, since each may have matched a different one. Only the previous card
        // is compared, so the order of the picks matters.
        bool const isNewGroup = found.empty() || hasAlternatives || found.back().first != place;
        found.emplace_back(place, isNewGroup ? actions.AddTargetGroupeNum() : found.back().second);
        if (isNewGroup) {
            groups.emplace_back(found.back().second);
            random.push_back(Json::EmptyArray());
        }
        // Each group has one array of random numbers at the same position. An empty array holds
        // the place of a group without numbers, so that the two lists stay in step.
        if (drawn) random.back().Add(*drawn);
    }
    Record record{.Kind = Kind::target, .IsSelf = IsOwnSide(skill), .NotNeedIndex = true, .Skill = &skill};
    // The entry is looked up for the first pick only, and the resulting conditions cover all the
    // groups of this record.
    auto conditions =
        ConditionsOf(online_, skill, HiddenPlaceOf(skill), {EntryOf(online_, skill, *picks[0].card), others});
    RegisterExtract(online_, skill, conditions);
    record.Data.Set("group", groups);
    record.Data.Set("conditions", std::move(conditions));
    if (std::ranges::any_of(random, [](auto& one) { return one.Size() > 0; })) record.Data.Set("rand", random);

    auto& all = actions.RegisterDataList;
    // Selects the records that can name a group instead of cards. They must have indexes but no
    // group yet, be on the side of the first pick, and list nothing but picked cards. With picks 5
    // and 7, a record for 5 and 7 qualifies, but one for 5 and 9 doesn't. A move counts only if it
    // comes from this very skill.
    auto const uses = [&](const Record& other) {
        bool const isOfSkill = other.Kind != Kind::move || other.Skill == &skill;
        return other.Kind != Kind::target && other.Kind != Kind::add && other.Kind != Kind::extract && isOfSkill &&
               other.PrivateGroupIndexMsg.empty() && !other.IndexList.empty() &&
               other.IsSelf == picks[0].card->IsPlayer() && std::ranges::all_of(other.IndexList, [&](int index) {
                   return std::ranges::any_of(picks, [&](auto& pick) { return pick.card->Index == index; });
               });
    };
    auto first = all.end();
    for (auto at = all.begin(); at != all.end(); ++at) {
        if (!uses(*at)) continue;
        if (first == all.end()) first = at;
        // The search can't fail, because uses() has checked that each index of the record belongs
        // to a pick. found runs parallel to picks, so the position gives the group of the first
        // listed card.
        auto const pick = std::ranges::find(picks, at->IndexList[0], [](auto& one) { return one.card->Index; });
        at->PrivateGroupIndexMsg = found[std::size_t(pick - picks.begin())].second;
    }
    if (!actions.Add(std::move(record))) return;
    // A group has to be introduced before a record names it. The new record, just appended at the
    // end, is therefore moved in front of the first record that uses it. List iterators stay valid
    // when elements are added, so first can still be used here.
    if (first != all.end()) all.splice(first, all, std::prev(all.end()));
    // Such skills are registered one pick at a time, so found[0] is the group of the only card and
    // others is its position in the list of forms.
    if (IsMetamorphoseOptionTargetDeckSkill(skill)) RegisterForm(skill, found[0].second, others);
}
// Records into which card of the deck a target transformed, so that the server can check it against the text.
void TargetRecords::RegisterForm(SkillBase& skill, const std::string& group, int at) {
    std::vector<int> ids;
    // If the list of forms is missing or too short for this position, the record is still added,
    // but without conditions.
    if (auto const forms = online_.Execution.MetamorphoseIdList(skill); forms && at < int(forms->size()))
        ids.push_back(GetBaseCardIdFromCardId(online_.GetBattle(), (*forms)[std::size_t(at)]));
    Record record{.Kind = Kind::validate, .NotNeedSide = true, .PrivateGroupIndexMsg = group, .Skill = &skill};
    if (!ids.empty()) record.Data.Set("conditions", Json::Array{Member("includeList", ids)});
    online_.RegisterActions.Add(std::move(record));
}

// ---- all hidden cards of a kind
constexpr double newest = 0.999;  // replaces a random number
// For skills that transform a card when it arrives, only the first card counts.
static bool IsFirstOnlyMetamorphoseSkill(const SkillFilterCollectionBase& filters) {
    auto const& target = filters.TargetFilter;
    return target.Is(in_hand) || target.Is(summoned_card) || target.Is(played_card) ||
           (target.Is(self) && filters.HasCardFilter(getoff_card));
}
// Records where the whole group went, or what it became.
static void RecordGroupMove(OnlineBattle& online, const SkillBase& skill, const BattlePlayerBase& side,
                            const CardList& targets, const Json::Array& groups) {
    // A transformation is recorded even if there are no targets, while a discard or banish needs
    // at least one. Other kinds of skill add nothing here.
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    auto const add = [&](Record one, const Json& group) {
        one.IsSelf = side.IsPlayer;
        one.Skill = &skill;
        one.PrivateGroupIndexMsg = group.ToText();
        online.RegisterActions.Add(std::move(one));
    };
    if (IsKind(skill, SkillKeyword::metamorphose)) {
        auto const ids = SkillOptionValue::ParseOptionTokenID(skill.GetOption(ContentKeyword::metamorphose));
        bool const isFirstOnly = apply.ApplyAndFilter.empty()
                                     ? IsFirstOnlyMetamorphoseSkill(apply)
                                     : std::ranges::any_of(apply.ApplyAndFilter, IsFirstOnlyMetamorphoseSkill);
        // Only the first token id of the option is recorded, or 0 if there is none, and only for
        // the first group.
        add({.Kind = Kind::metamorphose, .CardId = ids.empty() ? 0 : ids[0], .IsFirstOnly = isFirstOnly}, groups[0]);
    } else if (!targets.Empty() && IsKind(skill, SkillKeyword::discard)) {
        add({.Kind = Kind::move, .FromPlaceState = Place::Hand, .ToPlaceState = Place::Cemetery}, groups[0]);
    } else if (!targets.Empty() && IsKind(skill, SkillKeyword::banish)) {
        // The zone of the first target stands for all of them; each group then gets its own move
        // out of that zone.
        auto const place = GetCardPlaceState(side, targets[0].Index);
        for (auto const& group : groups)
            add({.Kind = Kind::move, .FromPlaceState = place, .ToPlaceState = Place::Banish}, group);
    }
}
// Describes the targets by conditions, records the effect once for the group, and then blocks
// further records until OnEnd or OnStopEnd lifts the block. isStop marks the end of a lasting
// effect, when cards are listed by index if no hand alternative gives a zone.
void TargetRecords::RegisterFilter(SkillBase& skill, const CardList& targets, bool isStop) {
    auto& actions = online_.RegisterActions;
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    bool const isInHand = apply.TargetFilter.Is(hand) || apply.TargetFilter.Is(hand_other_self);
    auto const& side = online_.GetBattle().GetBattlePlayer(IsOwnSide(skill));
    bool const isAnybodyHidden =
        std::ranges::any_of(targets, [](auto& card) { return card.IsInDeck() || card.IsInHand(); });
    // A starting skill that aims at a hand is recorded whenever that hand has cards, even if none
    // of them matched. In other cases at least one target must be in a hand or deck.
    bool const isNeeded = isInHand && !isStop ? !side.HandCardList.Empty() : isAnybodyHidden;
    // Leaving here starts no pause, so OnEnd goes on to its normal handling of picks.
    if (skill.OwnerCard->IsSkillLost ||
        !(isNeeded || (apply.TargetFilter.Is(skill_drew_card) && IsDetailCheckSkillDrewCard(skill))))
        return;
    auto const inHand = [](auto& piece) {
        return piece.TargetFilter.Is(hand) || piece.TargetFilter.Is(hand_other_self);
    };
    auto const from = !isStop                                             ? HiddenPlaceOf(skill)
                      : std::ranges::any_of(apply.ApplyAndFilter, inHand) ? Place::Hand
                                                                          : Place::None;  // names the targets instead
    auto conditions = ConditionsOf(online_, skill, from);
    Json::Array groups;
    // Three alternatives with three sets of conditions need three groups. Without alternatives
    // there is one group, even if a transformation gave several sets. The minimum of 1 matters
    // because groups[0] is used below.
    std::size_t const count = apply.ApplyAndFilter.empty() ? 1 : std::max<std::size_t>(1, conditions.size());
    while (groups.size() < count) groups.emplace_back(actions.AddTargetGroupeNum());
    Record record{.Kind = Kind::target, .IsSelf = side.IsPlayer, .Skill = &skill};
    // When an effect on a hand stops, the whole current hand of that side is listed, not just the
    // targets. Without a known zone only the targets still in a hand or deck are listed. Otherwise
    // the conditions alone describe the group.
    if (isStop && isInHand)
        for (auto& card : side.HandCardList) record.IndexList.push_back(card.Index);
    else if (from == Place::None)
        for (auto& card : targets)
            if (card.IsInDeck() || card.IsInHand()) record.IndexList.push_back(card.Index);
    if (!side.IsPlayer) RegisterExtract(online_, skill, conditions);
    record.Data.Set("group", groups);
    record.Data.Set("conditions", std::move(conditions));
    if (IsForNewest(apply)) record.Data.Set("rand", Json::Array{Json::Array{Json(newest)}});
    actions.Add(std::move(record));

    // Records the effect once for the whole group, not for each card.
    auto const before = actions.RegisterDataList.size();
    if (isStop)
        RecordSkillStop(online_, skill, targets);
    else
        RecordSkill(online_, skill, targets);
    RecordGroupMove(online_, skill, side, targets, groups);
    // Everything appended since the size was noted belongs to this effect: if there were 4
    // records, marking starts at the fifth. Records that RecordGroupMove has already tied to a
    // group keep it, and the rest get the first group.
    for (auto at = std::next(actions.RegisterDataList.begin(), std::ptrdiff_t(before));
         at != actions.RegisterDataList.end(); ++at)
        if (at->PrivateGroupIndexMsg.empty()) at->PrivateGroupIndexMsg = groups[0].ToText();
    // This has to come last, because the records above are themselves added through the same list.
    // isPaused_ remembers that this object set the block and must lift it.
    actions.SetStopAdd(true);
    isPaused_ = true;
}

// ---- targets that the player chose
void TargetRecords::RegisterValidate(SkillBase& skill, CardList cards) {
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    auto const& named = online_.Received().OpponentTargetDataList;
    bool const isRite = IsBurialRite(skill, false);
    // For a burial rite the cards passed in are replaced by those named in the message. IsSelf is
    // negated because the message describes sides from the opponent's point of view. Names that
    // match no card are skipped.
    if (isRite) {
        if (skill.IsInvoked || named.empty()) return;
        cards = {};
        for (auto const& target : named)
            if (auto* const card = FindCard(online_.GetBattle(), {!target.IsSelf, target.TargetIndex}))
                cards.Add(*card);
    }
    if (cards.Empty()) return;
    bool const isUntil = apply.ApplySelectFilter && apply.ApplySelectFilter->Is(random_count_until);
    Record record{.Kind = Kind::validate, .NotNeedIndex = true, .NotNeedSide = true, .Skill = &skill};
    // Normally only the first card is validated. With four cards, a deck-random-each skill
    // validates all 4, and random_count_until validates 3, because isUntil subtracts 1 and leaves
    // out the last card. RegisterScan can record that last card by itself.
    int const count = isRite || !(isUntil || IsDeckRandomEachSkill(skill)) ? 1 : cards.Count() - isUntil;
    std::vector<int> indexes;
    for (int i = 0; i < count; ++i) indexes.push_back(cards[i].Index);
    record.Data.Set("idx", indexes);
    SetValidateData(record.Data, skill);
    online_.RegisterActions.Add(std::move(record));
}
// Shared by RegisterValidate and RegisterScan, so both describe a legal card in the same way. The
// first matching case decides, which means that a burial rite takes precedence over the skill's
// own filters.
void TargetRecords::SetValidateData(Json& data, SkillBase& skill) const {
    constexpr int queenOfSea = 105041020;
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    Json::Array conditions;
    if (IsBurialRite(skill, false)) {
        conditions.push_back(Member("charType", std::vector{int(Follower)}));
    } else if (!apply.ApplyAndFilter.empty()) {
        Json::Array alternatives;
        for (auto const& one : apply.ApplyAndFilter) alternatives.push_back(CardConditions(skill, one).ForValidate());
        // The alternatives go in as one nested array, so the outer list has a single element
        // however many alternatives there are.
        conditions.emplace_back(std::move(alternatives));
    } else if (apply.ApplySelectFilter && apply.ApplySelectFilter->Is(random_count_until)) {
        conditions.push_back(Member("libraryType", std::vector{SpellChargeAll}));
    } else if (IsMetamorphoseOptionTargetDeckSkill(skill)) {
        auto const forms = online_.Execution.MetamorphoseIdList(skill).value_or(std::vector<int>());
        conditions.push_back(Member("includeList", forms));
    } else if (IsTargetDeckSelf(skill) && IsDeckParamVariable(skill)) {
        Json asked;
        if (Mentions(skill.Declaration().preprocess, "life.max")) asked.Set("nowLife", "max");
        asked.Set("includeList", std::vector{skill.OwnerCard->BaseCardId()});
        asked.Set("state", std::vector{int(Place::Deck)});
        // This case writes "checkParam" instead of "conditions" and returns at once, so the extra
        // flags at the end aren't set for it.
        return void(data.Set("checkParam", std::move(asked)));
    } else {
        conditions.push_back(CardConditions(skill, apply).ForValidate());
    }
    if (std::ranges::any_of(conditions, [](auto& one) { return one.Size() > 0; })) data.Set("conditions", conditions);
    if (skill.OwnerCard->BaseCardId() == queenOfSea) data.Set("isQueenOfSea", 1);
    if (apply.HasCardFilter(not_unique_base_card_id_card)) data.Set("checkDupulicate", 1);
}

// ---- no target was chosen: lets the server check whether the opponent had one
static bool IsNeedCheckConditionOnScan(const SkillBase& skill) {
    auto const& condition = skill.Declaration().ConditionFilterCollection;
    return !condition.ConditionCheckerFilterList.empty() ||
           std::ranges::any_of(condition.VariableCompareFilter,
                               [](auto& compare) { return Mentions(compare.Lhs, "charge_count"); });
}
void TargetRecords::RegisterScan(SkillBase& skill, const CardList& targets) {
    auto& actions = online_.RegisterActions;
    auto const& received = online_.Received();
    auto const& card = *skill.OwnerCard;
    // Only skills of the card being played right now are scanned.
    if (!actions.PlayActionCardBase || actions.PlayActionCardBase.Get() != &card) return;
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    bool const isUntil =
        IsKind(skill, SkillKeyword::draw) && apply.ApplySelectFilter && apply.ApplySelectFilter->Is(random_count_until);
    bool const hasRunOut = std::ranges::count(received.unapprovedList, DECK_RAN_SHORT, &CardDataModel::Index) > 0;
    Record record{.Kind = Kind::scan, .NotNeedIndex = true, .NotNeedSide = true, .Skill = &skill};
    constexpr int room = BattlePlayerBase::MAX_NUM_HAND_CARDS - 1;
    // The hand and the drawn cards together must stay below MAX_NUM_HAND_CARDS, and the message
    // must not report that the deck ran short. Then the last drawn card is the one recorded. If
    // nothing was drawn, only a trace is written.
    if (isUntil && !received.unapprovedList.empty() && !hasRunOut &&
        card.Self().HandCardList.Count() + targets.Count() <= room) {
        if (targets.Empty()) return TraceLostDraw(skill);
        record.Data.Set("idx", std::vector{targets.Last().Index});
        SetValidateData(record.Data, skill);
        actions.RegisterDataList.push_back(std::move(record));
        return;
    }
    bool const isChecked = IsValidateCard(skill) || (IsSkillConditionCheck(skill) && !DoesSkillUsePrivateCount(skill) &&
                                                     IsKind(skill, SkillKeyword::discard));
    // Any entry in unapprovedList means that the message did name hidden cards, so there is no
    // missing target to ask about.
    if (!isChecked || !received.unapprovedList.empty()) return;
    if (IsNeedCheckConditionOnScan(skill) && !skill.IsScanConditionOk) return;
    int rites = 0, possible = 0;
    for (auto& other : card.Skills()) {
        rites += other.IsBurialRite();
        possible += other.IsBurialRite() && other.IsScanConditionOk;
    }
    // Compares the named targets with the number expected: one if the player selects a target,
    // plus one for each burial rite whose condition holds. With a selection and one such rite, two
    // named targets end the check, while a single one lets it go on.
    if (received.OpponentTargetDataList.size() >= std::size_t(skill.IsUserSelectType() + possible)) return;
    bool const needsRoom = IsBurialRite(skill, false) || IsKind(skill, SkillKeyword::summon_card);
    // With a full board neither a burial rite nor a summon has room, so a missing target needs no
    // check.
    if (needsRoom && card.Self().ClassAndInPlayCardList.Count() >= BattlePlayerBase::MAX_NUM_IN_PLAY_CARDS_WITH_CLASS)
        return;
    std::vector<int> hand;
    // Uses the hand as it was before the action. The played card and the card it was transformed
    // from are left out, since neither could have been its own target.
    for (auto& other : actions.BeforeOpponentHandCardList)
        if (&other != &card && &other != card.TransformInfo.OriginalCard.Get()) hand.push_back(other.Index);
    if (hand.empty()) return;
    record.Data.Set("idx", hand);
    SetValidateData(record.Data, skill);
    if (skill.IsBurialRite() && rites > 1) record.Data.Set("allow", rites - 1);
    // Several skills of a card can ask the same question. Comparing the dumped data keeps an
    // identical scan from being inserted twice.
    auto const isSame = [&](const Record& other) {
        return other.Kind == Kind::scan && other.Data.Dump() == record.Data.Dump();
    };
    if (!actions.Get(isSame)) InsertScan(std::move(record));
}
void TargetRecords::TraceLostDraw(const SkillBase& skill) const {
    // Each index is followed by a space, so entries 5 and 8 with deck card 2 give "skillIdx3
    // uList5 8  deck2 " for skill count 3.
    auto text = "skillIdx" + std::to_string(skill.PublishedActiveSkillCount) + " uList";
    for (auto const& entry : online_.Received().unapprovedList) text += std::to_string(entry.Index) + " ";
    text += " deck";
    for (auto& card : skill.Self().DeckCardList) text += std::to_string(card.Index) + " ";
    online_.Trace(text);
}
// Inserts the record next to those of the previous skill, or of the next one if there is none before. Skills after the
// end of the battle aren't checked.
void TargetRecords::InsertScan(RegisterActionBase record) {
    // The record must have its Skill set. The reference is to the skill itself, so it stays usable
    // after the record has been moved.
    auto const& skill = *record.Skill;
    auto const& skills = skill.OwnerCard->Skills();
    auto const& answers = online_.Execution;
    int const lethal = answers.LethalPublishedActiveSkillCount;
    if (lethal != -1 && answers.GetPublishSkillCount(skill) > lethal && answers.LethalMovementCount == 1) return;
    auto& all = online_.RegisterActions.RegisterDataList;
    int const place = skills.IndexOf(skill);
    if (place == 0 && skills.Count() == 1) return void(all.push_front(std::move(record)));
    // The first skill looks at the second one, and all others look at the one before. skills[1]
    // exists because a card with a single skill has already returned above.
    int const neighbour = answers.GetPublishSkillCount(skills[place > 0 ? place - 1 : 1]);
    auto const isOfNeighbour = [&](const Record& other) {
        return other.EffectSkillPublicCount == neighbour && other.EffectSkillMovement == 0;
    };
    auto at = std::ranges::find_if(all, isOfNeighbour);
    while (place > 0 && at != all.end() && isOfNeighbour(*at)) ++at;
    // After a previous skill the loop has walked past its run of records: if they are at positions
    // 2 and 3, the scan goes in at 4. For the first skill, the scan goes in front of the next
    // skill's records. If the neighbour has none, it goes to the end.
    all.insert(at, std::move(record));
}

// The opponent reveals their hand: the server checks each card.
static void RegisterShownHand(OnlineBattle& online, const SkillBase& skill, const CardList& hand) {
    for (auto& card : hand) {
        Record record{.Kind = Kind::validate, .NotNeedIndex = true, .NotNeedSide = true, .Skill = &skill};
        record.Data.Set("idx", std::vector{card.Index});
        record.Data.Set("conditions", Json::Array{Member("includeList", std::vector{card.BaseCardId()})});
        online.RegisterActions.Add(std::move(record));
    }
}
void TargetRecords::OnStart(SkillBase& skill, const CardList& targets) {
    if (IsOpenMyHandSkill(skill) && skill.OwnerCard->IsPlayer()) return RegisterShownHand(online_, skill, targets);
    // The remaining steps run in a fixed order: first the scan for a missing target, then either
    // the group record or the validation. A skill that passes IsFilterCard never reaches
    // RegisterValidate.
    if (!IsPrivateTargetSkill(skill) || IsOpenMyHandSkill(skill) || IsNotSettingUnapproved(skill)) return;
    RegisterScan(skill, targets);
    if (IsFilterCard(skill)) return RegisterFilter(skill, targets, false);
    if (IsValidateCard(skill)) RegisterValidate(skill, targets);
}
void TargetRecords::OnStop(SkillBase& skill, const CardList& targets) {
    if (IsPrivateTargetSkill(skill) && !IsNotSettingUnapproved(skill) && IsFilterCard(skill))
        RegisterFilter(skill, targets, true);
}
void TargetRecords::OnStopEnd() {
    // Reads and clears the flag in one step. If RegisterFilter left early and started no pause,
    // the block on new records isn't touched.
    if (std::exchange(isPaused_, false)) online_.RegisterActions.SetStopAdd(false);
}
}  // namespace battle
