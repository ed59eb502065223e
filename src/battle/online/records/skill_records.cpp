// What single skills did, with one row per keyword.
#include <algorithm>

#include "battle/online/online_battle.h"
#include "battle/online/questions/skill_wording.h"
#include "battle/online/records/record_makers.h"
#include "battle/online/records/register_tool.h"
#include "battle/rule_types.h"

namespace battle {
using engine::Json;
using Record = RegisterActionBase;
using Kind = OrderListParameter;
using enum ContentKeyword;
namespace {
// Identifies the skill: by its number, or by its card and position if it has none.
std::string AttachTarget(const OnlineBattle& online, const SkillBase& skill) {
    int const count = online.Execution.GetPublishSkillCount(skill);
    if (count != -1) return std::to_string(count);
    auto const& card = *skill.OwnerCard;
    return std::to_string(card.BaseCardId()) + "|" + std::to_string(NetworkExecutionInfoCreator::GetSkillIndex(skill)) +
           "|" + (card.IsEvolution ? "1|" : "0|");
}
CardList HiddenOf(const CardList& cards) {
    CardList hidden = cards;
    hidden.Keep([](const BattleCardBase& card) { return card.IsInHand() || card.IsInDeck(); });
    return hidden;
}

// ---- changed cards
void Alter(OnlineBattle& online, const SkillBase& skill, const CardList& cards, Json what, bool isDelete = false,
           bool isForHandResident = false) {
    if (cards.Empty()) return;
    Record record{.Kind = Kind::alter,
                  .IsSelf = cards[0].IsPlayer(),
                  .Skill = &skill,
                  .EffectSkillPublicCount = online.Execution.GetPublishSkillCount(skill)};
    for (auto& card : cards)
        if (!std::ranges::count(record.IndexList, card.Index)) record.IndexList.push_back(card.Index);
    record.Data.Set("type", isDelete ? "del" : "add");
    for (auto const& [key, value] : what.Members()) record.Data.Set(key, value);
    record.Data.Set("attachTarget", AttachTarget(online, skill));
    if (isForHandResident) record.Data.Set("forHandResident", 1);
    online.RegisterActions.Add(std::move(record));
}
// Does the change also apply to cards that enter the hand later in the turn?
bool IsForHandResident(const SkillBase& skill) {
    auto const& options = skill.Declaration().Options;
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    if (!options.HasInfoByName(set) && !options.HasInfoByName(random_set_range)) return false;
    bool const isWholeHand =
        apply.TargetFilter.Is(hand) && (!apply.ApplySelectFilter || apply.ApplySelectFilter->Is(all));
    if (isWholeHand && skill.ReactsTo(Timing::OnSelfTurnStartStart)) return true;
    return apply.TargetFilter.Is(skill_drew_card) && skill.OwnerCard->Skills().Any([&](const SkillBase& other) {
        return other.Declaration().timing == skill.Declaration().timing &&
               other.Declaration().ApplyFilterCollection.TargetFilter.Is(destroyed_this_turn_card_list);
    });
}
Json CostOf(const SkillBase& skill) {
    auto const& options = skill.Declaration().Options;
    auto const change = options.GetOption(add);
    return Member("cost", change == "half" || change == "half_round_up" ? "d2"
                          : change == "half_round_down"                 ? "D2"
                          : options.HasInfoByName(set)                  ? "s" + std::to_string(skill.GetInt(set))
                                                                        : "a" + std::to_string(skill.GetInt(add)));
}
void AlterCost(OnlineBattle& online, const SkillBase& skill, const CardList& cards) {
    auto what = CostOf(skill);
    bool const isOfNewForm = online.RegisterActions.Get([&](const Record& record) {
        return record.Kind == Kind::metamorphose && std::ranges::any_of(cards, [&](auto& card) {
                   return card.IsPlayer() == record.IsSelf && std::ranges::count(record.IndexList, card.Index);
               });
    });
    if (isOfNewForm) what.Set("isForce", 1);
    Alter(online, skill, cards, std::move(what), false, IsForHandResident(skill));
}
void AlterSpellboost(OnlineBattle& online, const SkillBase& skill, const CardList& cards) {
    int const fixed = skill.GetInt(diff_charge);
    Alter(online, skill, cards,
          Member("spellboost", fixed ? "s" + std::to_string(fixed) : "a" + std::to_string(skill.GetInt(add_charge))));
}
void AlterTroupeFlare(OnlineBattle& online, const SkillBase& skill, const CardList& cards) {
    Alter(online, skill, cards, Member("troupeflare", "a+" + std::to_string(skill.GetInt(gain_troupe_flare_count))));
}
void AttachPower(OnlineBattle& online, const SkillBase& skill, const CardList& cards) {
    if (!IsPrivateBuffChangeCard(skill)) return;
    Json what = Json::EmptyObject();
    bool const isSet = IsKind(skill, SkillKeyword::power_down);
    for (auto const& [key, adds, sets] : {std::tuple{"atk", add_offense, set_offense}, {"life", add_life, set_life}})
        if (int const value = skill.GetInt(isSet ? sets : adds); value > 0)
            what.Set(key, (isSet ? "s+" : "a+") + std::to_string(value));
    Alter(online, skill, HiddenOf(cards), std::move(what));
}
bool AreOnBoard(const CardList& cards) {
    return std::ranges::any_of(cards, [](auto& card) { return card.IsInplay(); });
}
void AttachAffiliation(OnlineBattle& online, const SkillBase& skill, const CardList& cards) {
    if (cards.Empty()) return;
    auto const& options = skill.Declaration().Options;
    Json what = Json::EmptyObject();
    if (options.HasInfoByName(clan)) what.Set("clan", cards[0].Clan());
    if (auto const& skins = cards[0].SkillApplyInformation.Memory().TribeSkinInfo; !skins.Empty())
        if (auto const& changed = skins.Last(); !changed.TribeTypeList.Empty())
            what.Set("tribe", (changed.IsAdd ? "a" : "s") + std::to_string(changed.TribeTypeList[0]));
    bool const isOnBoard = AreOnBoard(cards);
    if (isOnBoard) what.Set("isBoard", 1);
    Alter(online, skill, isOnBoard ? cards : HiddenOf(cards), std::move(what));
}
Json OtherOf(const SkillBase& skill) {
    auto const& given = skill.Declaration().Attached;
    bool const isLastWord = given && given->Declaration->Timings.Has(Timing::OnWhenDestroyStart);
    return Member("other", isLastWord ? "l" : "o");
}
void AttachOther(OnlineBattle& online, const SkillBase& skill, const CardList& cards) {
    if (IsAttachUnapprovedCard(skill)) Alter(online, skill, HiddenOf(cards), OtherOf(skill));
}

// ---- players
void AddOf(OnlineBattle& online, const SkillBase& skill, Kind kind, Json data = {}) {
    online.RegisterActions.Add(
        {.Kind = kind, .IsSelf = skill.OwnerCard->IsPlayer(), .NotNeedIndex = true, .Data = std::move(data)});
}
void ChangeCemetery(OnlineBattle& online, const SkillBase& skill, const CardList&) {
    if (int const more = skill.GetInt(add_count); more > 0)
        AddOf(online, skill, Kind::playerParam, Member("cemetery", more));
    if (int const less = skill.GetInt(gain_count); less > 0)
        AddOf(online, skill, Kind::playerParam, Member("cemetery", -less));
}
void ReturnCards(OnlineBattle& online, const SkillBase& skill, const CardList& targets) {
    if (!targets.Empty()) AddOf(online, skill, Kind::trigger, Member("returnCard", targets.Count()));
}
// Copies of hidden cards are revealed if a leader's ability creates more of them.
void OpenDrawnTokens(OnlineBattle& online, const SkillBase& skill, const CardList& targets) {
    auto const& target = skill.Declaration().ApplyFilterCollection.TargetFilter;
    bool const isInvisible = target.Is(hand_other_self) || target.Is(hand) || target.Is(deck) ||
                             target.Is(chosen_cards) || target.Is(discard_this_turn_card_list);
    if (!isInvisible || IsPrivateTargetSkill(skill)) return;
    Record record{.Kind = Kind::openMyCards, .IsSelf = false};
    for (auto& card : targets)
        if (GetTokenDrawModifier(skill.Self().Class(), card.CardId())) record.IndexList.push_back(card.Index);
    if (!record.IndexList.empty()) online.RegisterActions.Add(std::move(record));
}
// A later text compares hidden cards with these.
void ExtractValues(OnlineBattle& online, const SkillBase& skill, const CardList&) {
    if (!skill.OwnerCard->IsPlayer() && Mentions(skill.GetOption(set), "last_target") &&
        !Mentions(skill.GetOption(set), "last_target_id"))
        RecordExtract(online, skill.OwnerCard->IsPlayer(), skill.Self().GetLastTargetCardsList(0));
}
struct SkillRecordRow {
    SkillKeyword keyword;
    void (*record)(OnlineBattle&, const SkillBase&, const CardList& targets);
};
constexpr SkillRecordRow Rows[] = {
    {SkillKeyword::cost_change, AlterCost},
    {SkillKeyword::spell_charge, AlterSpellboost},
    {SkillKeyword::change_troupe_flare_count, AlterTroupeFlare},
    {SkillKeyword::powerup, AttachPower},
    {SkillKeyword::power_modifier, AttachPower},
    {SkillKeyword::power_down, AttachPower},
    {SkillKeyword::change_affiliation, AttachAffiliation},
    {SkillKeyword::attach_skill, AttachOther},
    {SkillKeyword::attack_by_life, AttachOther},
    {SkillKeyword::change_cemetery, ChangeCemetery},
    {SkillKeyword::return_card, ReturnCards},
    {SkillKeyword::token_draw, OpenDrawnTokens},
    {SkillKeyword::generic_value_modifier, ExtractValues},
    {SkillKeyword::extra_turn,
     [](auto& online, auto& skill, auto&) { AddOf(online, skill, Kind::exTurn, Member("count", skill.GetInt(add))); }},
    {SkillKeyword::play_count_change,
     [](auto& online, auto& skill, auto&) {
         AddOf(online, skill, Kind::playCount, Member("count", skill.GetInt(add_count)));
     }},
    {SkillKeyword::shortage_deck_win,
     [](auto& online, auto& skill, auto&) { AddOf(online, skill, Kind::reverseDeckOut); }},
};
}  // namespace

void RecordSkill(OnlineBattle& online, const SkillBase& skill, const CardList& targets) {
    auto const row = std::ranges::find(Rows, skill.Declaration().Keyword, &SkillRecordRow::keyword);
    if (row != std::end(Rows)) row->record(online, skill, targets);
    bool const isShownOnce = IsSendOpenMyCardsSkill(skill) && skill.Declaration().FindPreprocess(remove_after_action);
    if (isShownOnce) Alter(online, skill, {skill.OwnerCard.Get()}, Member("other", "o"));
}
// The skill ended, so its effects on cards end, too.
void RecordSkillStop(OnlineBattle& online, const SkillBase& skill, const CardList& targets) {
    if (IsKind(skill, SkillKeyword::attach_skill) && IsAttachUnapprovedCard(skill))
        Alter(online, skill, HiddenOf(targets), OtherOf(skill), true);
    if (IsKind(skill, SkillKeyword::cost_change)) Alter(online, skill, HiddenOf(targets), CostOf(skill), true);
    if (IsKind(skill, SkillKeyword::change_affiliation))
        Alter(online, skill, targets, AreOnBoard(targets) ? Member("isBoard", 1) : Json(), true);
}
void RecordSpecialWin(OnlineBattle& online, const BattlePlayerBase& winner) {
    if (!online.RegisterActions.Get([](auto& record) { return record.Kind == Kind::specialWin; }))
        online.RegisterActions.Add({.Kind = Kind::specialWin, .IsSelf = winner.IsPlayer, .NotNeedIndex = true});
}
void RecordFusion(OnlineBattle& online, const BattleCardBase& card, const CardList& ingredients) {
    auto const* const skill = card.Skills().Find([](auto& one) { return IsKind(one, SkillKeyword::fusion); });
    Record record{.Kind = Kind::fusion, .IsSelf = card.IsPlayer(), .IndexList = {card.Index}};
    std::vector<int> used;
    for (auto& ingredient : ingredients) used.push_back(ingredient.Index);
    record.Data.Set("ingredients", used);
    if (skill) record.Data.Set("attachTarget", AttachTarget(online, *skill));
    online.RegisterActions.Add(std::move(record));
}

// ---- revealed hidden cards
void RecordOpenCards(OnlineBattle& online, const SkillBase& skill, const Happened& event) {
    Record record{.Kind = Kind::openMyCards, .IsSelf = false};
    auto const take = [&](auto const& cards) {
        for (auto& card : cards) record.IndexList.push_back(card.Index);
    };
    bool const isUpdate = IsKind(skill, SkillKeyword::update_deck) && skill.GetOption(is_open) == "true";
    bool const isOwn = !IsPrivateTargetSkill(skill);
    if (isOwn && IsSendOpenMyCardsSkill(skill)) {
        record.IndexList = {skill.OwnerCard->Index};
    } else if (isOwn && isUpdate) {
        for (auto const& selected : event.SelectedCards) record.IndexList.push_back(selected.SelectCard->Index);
        record.NotNeedSide = true;
    } else if (!skill.OwnerCard->IsPlayer() && IsOpenMyHandSkill(skill)) {  // the opponent sees the player's whole hand
        take(online.GetBattle().BattlePlayer->HandCardList);
        record.Data.Set("notBuff", 1);
    } else {
        return;
    }
    online.RegisterActions.Add(std::move(record));
}
}  // namespace battle
