// Groups of hidden cards that skills have found, told by what their texts ask for: "g1" and so on. What happens to such
// cards then names the group and not the cards.
#include <algorithm>

#include "battle/online/moves/lookup.h"
#include "battle/online/online_battle.h"
#include "battle/online/questions/skill_wording.h"
#include "battle/online/records/card_conditions.h"
#include "battle/online/records/record_makers.h"
#include "battle/rule_types.h"

namespace battle {
using engine::Json;
using Record = RegisterActionBase;
using Kind = OrderListParameter;
using Place = NetworkCardPlaceState;
using enum ContentKeyword;
namespace {
bool IsOwnSide(const SkillBase& skill) {  // whose cards these are
    bool const isSelf = skill.Declaration().ApplyFilterCollection.BattlePlayerFilter == BattlePlayerFilter::Self;
    return skill.OwnerCard->IsPlayer() == isSelf;
}
Place HiddenPlaceOf(const SkillBase& skill) {
    auto const aims = [&](ContentKeyword word) {
        return AnyTargetFilter(skill.Declaration(), [&](auto& filter) { return filter.Is(word); });
    };
    return aims(hand) || aims(hand_other_self) ? Place::Hand : aims(deck) ? Place::Deck : Place::None;
}
// Some texts compare hidden cards with the last targets: "the same tribe as that one".
std::string_view ComparedWithLast(const SkillBase& skill) {
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    bool const isTribe = std::ranges::any_of(apply.ApplyAndFilter, [](auto& piece) {
        return std::ranges::any_of(piece.CardFilterList,
                                   [](auto& filter) { return filter.Is(tribe) && filter.Value == last_target; });
    });
    bool const isCost = apply.TargetFilter.Is(deck) && apply.HasCardFilter(base_cost) &&
                        Mentions(skill.Declaration().target, "fixed_generic_value");
    return isTribe ? "tribe" : isCost ? "cost" : "";
}
void RegisterExtract(OnlineBattle& online, const SkillBase& skill, Json::Array& conditions) {
    auto const what = ComparedWithLast(skill);
    if (what.empty()) return;
    Record record{.Kind = Kind::extract, .IsSelf = false};
    for (auto& card : skill.Self().GetLastTargetCardsList(0)) record.IndexList.push_back(card.Index);
    if (what == "cost") record.Data.Set("isBase", "1");
    record.Data.Set("var", std::vector<std::string>{"v1"});
    record.Data.Set("param", std::vector{std::string(what)});
    online.RegisterActions.Add(std::move(record));
    for (auto& condition : conditions)
        if (what == "tribe")
            condition.Set("tribe", "eqv1");
        else
            condition.Set("baseCost", std::vector<std::string>{"eqv1"});
}
Json::Array ConditionsOf(SkillBase& skill, Place from) {
    auto const* asking = &skill;
    if (IsKind(skill, SkillKeyword::attach_skill) &&
        AnyTargetFilter(skill.Declaration(), [](auto& filter) { return filter.Is(last_target); }))
        if (auto const* const before = GetLastTargetSkillReferenceSkill(skill)) asking = before;
    auto& asked = const_cast<SkillBase&>(*asking);
    auto const& apply = asked.Declaration().ApplyFilterCollection;
    Json::Array all;
    for (auto const& alternative : apply.ApplyAndFilter)
        all.push_back(CardConditions(asked, alternative).ForTarget(int(from)));
    if (apply.ApplyAndFilter.empty()) all.push_back(CardConditions(asked, apply).ForTarget(int(from)));
    return all;
}
}  // namespace

// ---- chosen by chance
void TargetRecords::OnEnd(SkillBase& skill, const CardList& targets) {
    auto& actions = online_.RegisterActions;
    if (isStopped_) {
        actions.SetStopAdd(false);
        isStopped_ = false;
        return;
    }
    if (targets.Empty() || !IsPrivateTargetSkill(skill) || !IsNeedUnapprovedListSkill(skill)) return;
    auto const placeOf = [](const BattleCardBase& card) { return GetCardPlaceState(card.Self(), card.Index); };
    CardList moved = targets;
    moved.Keep([](const BattleCardBase& card) { return !card.IsInDeck(); });
    if (moved.Empty()) return;
    bool const hasAlternatives = !skill.Declaration().ApplyFilterCollection.ApplyAndFilter.empty();
    Json::Array groups, random;
    std::vector<std::pair<Place, std::string>> found;  // where each of them is now, and in which group
    for (int i = 0; i < moved.Count(); ++i) {
        auto const place = placeOf(moved[i]);
        bool const isNewGroup = found.empty() || hasAlternatives || found.back().first != place;
        found.emplace_back(place, isNewGroup ? actions.AddTargetGroupeNum() : found.back().second);
        if (isNewGroup) {
            groups.emplace_back(found.back().second);
            random.push_back(Json::EmptyArray());
        }
        auto const& drawn = online_.Execution.DrawnForPeer;
        if (i < int(drawn.size())) random.back().Add(drawn[std::size_t(i)]);
    }
    Record record{.Kind = Kind::target, .IsSelf = IsOwnSide(skill), .NotNeedIndex = true, .Skill = &skill};
    auto conditions = ConditionsOf(skill, HiddenPlaceOf(skill));
    RegisterExtract(online_, skill, conditions);
    record.Data.Set("group", groups);
    record.Data.Set("conditions", std::move(conditions));
    record.Data.Set("rand", random);

    auto& all = actions.RegisterDataList;
    auto const uses = [&](const Record& other) {
        bool const isOfSkill = other.Kind != Kind::move || other.Skill == &skill;
        return other.Kind != Kind::target && other.Kind != Kind::add && isOfSkill &&
               other.PrivateGroupIndexMsg.empty() && !other.IndexList.empty() && other.IsSelf == moved[0].IsPlayer() &&
               std::ranges::all_of(other.IndexList, [&](int index) {
                   return std::ranges::any_of(moved, [&](auto& card) { return card.Index == index; });
               });
    };
    auto first = all.end();
    for (auto at = all.begin(); at != all.end(); ++at) {
        if (!uses(*at)) continue;
        if (first == all.end()) first = at;
        auto const group = std::ranges::find(found, at->ToPlaceState, &std::pair<Place, std::string>::first);
        at->PrivateGroupIndexMsg = (group == found.end() ? found.front() : *group).second;
    }
    if (actions.Add(std::move(record)) && first != all.end()) all.splice(first, all, std::prev(all.end()));
}

// ---- all hidden cards of a kind
void TargetRecords::RegisterFilter(SkillBase& skill, const CardList& targets, bool isStop) {
    auto& actions = online_.RegisterActions;
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    bool const isInHand = apply.TargetFilter.Is(hand) || apply.TargetFilter.Is(hand_other_self);
    auto const& side = online_.GetBattle().GetBattlePlayer(IsOwnSide(skill));
    bool const isAnybodyHidden =
        std::ranges::any_of(targets, [](auto& card) { return card.IsInDeck() || card.IsInHand(); });
    bool const isNeeded = isInHand && !isStop ? !side.HandCardList.Empty() : isAnybodyHidden;
    if (skill.OwnerCard->IsSkillLost ||
        !(isNeeded || (apply.TargetFilter.Is(skill_drew_card) && IsDetailCheckSkillDrewCard(skill))))
        return;
    auto const from = isStop && isInHand ? Place::None : HiddenPlaceOf(skill);
    auto const conditions = ConditionsOf(skill, from);
    Json::Array groups;
    for (std::size_t i = 0; i < conditions.size(); ++i) groups.emplace_back(actions.AddTargetGroupeNum());
    Record record{.Kind = Kind::target, .IsSelf = side.IsPlayer, .Skill = &skill};
    if (isStop && isInHand)
        for (auto& card : side.HandCardList) record.IndexList.push_back(card.Index);
    else if (from == Place::None)
        for (auto& card : targets)
            if (card.IsInDeck() || card.IsInHand()) record.IndexList.push_back(card.Index);
    record.Data.Set("group", groups);
    record.Data.Set("conditions", conditions);
    actions.Add(std::move(record));

    // What it does to them is told at once; each card by itself would be too much.
    auto const before = actions.RegisterDataList.size();
    if (isStop)
        RecordSkillStop(online_, skill, targets);
    else
        RecordSkill(online_, skill, targets);
    bool const isDiscard = IsKind(skill, SkillKeyword::discard);
    if (!targets.Empty() && (isDiscard || IsKind(skill, SkillKeyword::banish)))
        actions.Add({.Kind = Kind::move,
                     .IsSelf = side.IsPlayer,
                     .IndexList = {targets[0].Index},
                     .Skill = &skill,
                     .FromPlaceState = isDiscard ? Place::Hand : GetCardPlaceState(side, targets[0].Index),
                     .ToPlaceState = isDiscard ? Place::Cemetery : Place::Banish});
    for (auto at = std::next(actions.RegisterDataList.begin(), std::ptrdiff_t(before));
         at != actions.RegisterDataList.end(); ++at)
        at->PrivateGroupIndexMsg = groups[0].ToText();
    actions.SetStopAdd(true);
    isStopped_ = true;
}

// ---- chosen by a player
void TargetRecords::RegisterValidate(SkillBase& skill, CardList cards) {
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    auto const& named = online_.Received().OpponentTargetDataList;
    bool const isRite = IsBurialRite(skill, false);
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
    int const count = isRite || !(isUntil || IsDeckRandomEachSkill(skill)) ? 1 : cards.Count() - isUntil;
    std::vector<int> indexes;
    for (int i = 0; i < count; ++i) indexes.push_back(cards[i].Index);
    record.Data.Set("idx", indexes);
    SetValidateData(record.Data, skill);
    online_.RegisterActions.Add(std::move(record));
}
void TargetRecords::SetValidateData(Json& data, SkillBase& skill) {
    constexpr int followers = 1, boosted = 1003, queenOfSea = 105041020;
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    Json::Array conditions;
    if (IsBurialRite(skill, false)) {
        conditions.push_back(Member("charType", std::vector{followers}));
    } else if (!apply.ApplyAndFilter.empty()) {
        Json::Array alternatives;
        for (auto const& one : apply.ApplyAndFilter) alternatives.push_back(CardConditions(skill, one).ForValidate());
        conditions.emplace_back(std::move(alternatives));
    } else if (apply.ApplySelectFilter && apply.ApplySelectFilter->Is(random_count_until)) {
        conditions.push_back(Member("libraryType", std::vector{boosted}));
    } else if (IsTargetDeckSelf(skill) && IsDeckParamVariable(skill)) {
        Json asked;
        if (Mentions(skill.Declaration().preprocess, "life.max")) asked.Set("nowLife", "max");
        asked.Set("includeList", std::vector{skill.OwnerCard->BaseCardId()});
        asked.Set("state", std::vector{int(Place::Deck)});
        return void(data.Set("checkParam", std::move(asked)));
    } else {
        conditions.push_back(CardConditions(skill, apply).ForValidate());
    }
    if (std::ranges::any_of(conditions, [](auto& one) { return one.Size() > 0; })) data.Set("conditions", conditions);
    if (skill.OwnerCard->BaseCardId() == queenOfSea) data.Set("isQueenOfSea", 1);
    if (apply.HasCardFilter(not_unique_base_card_id_card)) data.Set("checkDupulicate", 1);
}

// ---- chosen by nobody: could the other player have?
void TargetRecords::RegisterScan(SkillBase& skill, const CardList& targets) {
    auto& actions = online_.RegisterActions;
    auto const& received = online_.Received();
    auto const& card = *skill.OwnerCard;
    if (!actions.PlayActionCardBase || actions.PlayActionCardBase.Get() != &card) return;
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    bool const isUntil =
        IsKind(skill, SkillKeyword::draw) && apply.ApplySelectFilter && apply.ApplySelectFilter->Is(random_count_until);
    bool const hasRunOut = std::ranges::count(received.unapprovedList, DECK_RAN_SHORT, &CardDataModel::Index) > 0;
    Record record{.Kind = Kind::scan, .NotNeedIndex = true, .NotNeedSide = true, .Skill = &skill};
    constexpr int room = BattlePlayerBase::MAX_NUM_HAND_CARDS - 1;
    if (isUntil && !received.unapprovedList.empty() && !hasRunOut &&
        card.Self().HandCardList.Count() + targets.Count() <= room) {
        if (targets.Empty()) return online_.Trace("nobody knows which cards a skill has drawn");
        record.Data.Set("idx", std::vector{targets.Last().Index});
        SetValidateData(record.Data, skill);
        actions.RegisterDataList.push_back(std::move(record));
        return;
    }
    bool const isChecked = IsValidateCard(skill) || (IsSkillConditionCheck(skill) && !DoesSkillUsePrivateCount(skill) &&
                                                     IsKind(skill, SkillKeyword::discard));
    if (!isChecked || !received.unapprovedList.empty()) return;
    int rites = 0;
    for (auto& other : card.Skills()) rites += other.IsBurialRite();
    std::size_t const required = std::size_t(skill.IsUserSelectType() + rites);
    if (received.OpponentTargetDataList.size() >= required) return;
    bool const needsRoom = IsBurialRite(skill, false) || IsKind(skill, SkillKeyword::summon_card);
    if (needsRoom && card.Self().ClassAndInPlayCardList.Count() >= BattlePlayerBase::MAX_NUM_IN_PLAY_CARDS_WITH_CLASS)
        return;
    std::vector<int> hand;
    for (auto& other : actions.BeforeOpponentHandCardList)
        if (&other != &card && &other != card.TransformInfo.OriginalCard.Get()) hand.push_back(other.Index);
    if (hand.empty()) return;
    record.Data.Set("idx", hand);
    SetValidateData(record.Data, skill);
    if (skill.IsBurialRite() && rites > 1) record.Data.Set("allow", rites - 1);

    // It stands behind what the skill before it has done.
    auto& all = actions.RegisterDataList;
    int const place = card.Skills().IndexOf(skill);
    auto at = place > 0 ? all.end() : all.begin();
    if (place > 0) {
        int const before = online_.Execution.GetPublishSkillCount(card.Skills()[place - 1]);
        auto const isBefore = [&](const Record& r) { return r.EffectSkillPublicCount == before; };
        at = std::ranges::find_if(all, isBefore);
        while (at != all.end() && isBefore(*at)) ++at;
    }
    all.insert(at, std::move(record));
}

// The other player shows his hand: each card of it must be what it is taken for.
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
    if (std::exchange(isStopped_, false)) online_.RegisterActions.SetStopAdd(false);
}
}  // namespace battle
