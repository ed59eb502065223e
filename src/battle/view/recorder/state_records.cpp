// Records the state at the end of a group: hands, icons, decks, panels, statistics.
#include <algorithm>

#include "battle/log/battle_log_manager.h"
#include "battle/rule_types.h"
#include "battle/skill/filters/skill_filters.h"
#include "battle/view/recorder/record_names.h"
#include "battle/view/recorder/replay_recorder.h"
#include "masterdata/cards/card_base_prm.h"

namespace battle {
using Recorder = NetworkBattleReplayOperationRecorder;

// ---- hands
void Recorder::RecordHandEntry(Card& card, CardInfo& info) {
    info.IsSelf = card.IsPlayer();
    info.HandCardFrameEffectType = int(card.GetHandCardFrameEffectType(true));
    info.IsHandEffectActive = card.Movable(true, false, MutationSkillType::NONE, true);
    RecordSkillDescriptionValueListText(card, info, true);
    info.BuffDetail = CreateDetailInfo(card, false);
}
void Recorder::RecordPlayability() {
    using enum ReplayOperationType;
    Record record{.Operation = UpdateHandInfo};
    record.IsImmediate = group_.isImmediate && !group_.latestCompSelectData;
    auto const& added = group_.addedToHand;
    for (auto& card : battle_.BattlePlayer->HandCardList) {
        auto const at = std::ranges::find(added, &card, &Group::AddedCard::card);
        if (!group_.isTurnStart && at != added.end()) {  // added to the record that brought the card
            RecordHandEntry(card, at->record->CardInfoList[at->at]);
            continue;
        }
        auto& info = record.CardInfoList.emplace_back(Named(card));
        RecordHandEntry(card, info);
        RecordTroupeFlareAndAeroLance(card, info);
    }
    auto const& fused = log_.Fusions(false).Cards;  // the cards were shown when they were fused
    for (auto& card : battle_.BattleEnemy->HandCardList)
        if (std::ranges::count(fused, &card)) record.CardInfoList.push_back(ShortCardInfo(card));
    if (group_.latestEvolveData) group_.latestEvolveData->CardInfoList = record.CardInfoList;
    if (auto* selected = group_.latestCompSelectData) {  // replays show the hand between the choice and its result
        auto const at = std::ranges::find(open_, selected, [](Record& each) { return &each; });
        open_.insert(std::next(at), record);
    }
    open_.push_back(std::move(record));
}

// ---- cards in play and in the deck
void Recorder::RecordInplaySkillEffect() {
    auto& record = Add(Type::UpdateInplayInfo);
    record.UpdateAttackEffect = true;
    for (auto const* side : {battle_.BattlePlayer.Get(), battle_.BattleEnemy.Get()})
        for (auto& card : side->ClassAndInPlayCardList) record.CardInfoList.push_back(InplayCardInfo(card, {}));
}
void Recorder::RecordDeckInfo() {
    std::vector<CardInfo> changed;
    for (auto& card : battle_.BattlePlayer->DeckSkillCardList)
        if (auto info = Named(card); RecordSkillDescriptionValueListText(card, info, true))
            changed.push_back(std::move(info));
    if (!changed.empty()) Add(Type::UpdateDeckInfo).CardInfoList = std::move(changed);
}

// ---- panels
void Recorder::RecordStatusPanel() {
    auto const panel = [&](const Side& side) {
        bool const isDrew = std::ranges::any_of(open_, [&](const Record& record) {
            return record.Operation == Type::Draw && record.isSelf == side.IsPlayer;
        });
        return StatusPanelInfo{side.HandCardList.Count(), side.CemeteryList.Count(), side.DeckCardList.Count(), isDrew};
    };
    auto const player = panel(*battle_.BattlePlayer), enemy = panel(*battle_.BattleEnemy);
    auto& record = Add(Type::UpdateStatusPanel);
    record.PlayerStatusPanelInfo = player;
    record.EnemyStatusPanelInfo = enemy;
}
ClassInfoUiInfo Recorder::CreateClassInfo(Side& side, bool isTurnEnd, bool isEnterForceBerserk) {
    using enum quivel::ClanType;
    auto const& leader = side.Class();
    auto const has = [&](quivel::ClanType clan) {
        return leader.Clan() == int(clan) || std::ranges::count(PanelClasses[side.IsPlayer], int(clan)) > 0;
    };
    ClassInfoUiInfo info;
    if (has(ELF)) info.TurnPlayCount = isTurnEnd ? 0 : side.GetCurrentTurnPlayCount();
    if (has(NECRO)) info.CemetaryCount = side.CemeteryList.Count();
    if (has(VAMPIRE)) {
        info.Life = leader.Life();
        info.IsForceBerserk = leader.SkillApplyInformation.Has(Ability::ForceBerserk);
        info.IsEnterForceBerserk = isEnterForceBerserk;
    }
    if (has(NEMESIS)) info.IsChangeResonance = group_.isChangeResonance[side.IsPlayer];
    return info;
}
void Recorder::RecordClassInformationUi(bool isTurnEnd, const Card* entered) {
    auto const info = [&](Side& side) { return CreateClassInfo(side, isTurnEnd, entered == &side.Class()); };
    auto& record = Add(Type::UpdateClassInfoUi);
    record.PlayerClassInfo = info(*battle_.BattlePlayer);
    record.EnemyClassInfo = info(*battle_.BattleEnemy);
}
std::vector<MyRotationBonusInfo> Recorder::CreateMyRotationBonusInfoList() {
    std::vector<MyRotationBonusInfo> all;
    for (auto const* side : {battle_.BattlePlayer.Get(), battle_.BattleEnemy.Get()})
        for (auto& bonus : side->BonusConditionList)
            all.push_back({.AbilityId = std::string(bonus.AbilityId),
                           .IsSelf = side->IsPlayer,
                           .IsRemainIncreaseAddPptotalTurn = bonus.IsRemainIncreaseAddPptotalTurn,
                           .IsRemainSkill = bonus.IsRemainSkill,
                           .RemainingIncreaseAddPptotalTurn = bonus.RemainingIncreaseAddPptotalTurn,
                           .RemainingSkillCount = bonus.RemainingSkillCount});
    return all;
}

// ---- statistics about the battle
BattleInfoValues Recorder::CreateBattleInfo(Side& side) {
    SkillFilterVariable const call(side, side.Class(), NothingHappened);
    BattleInfoValues values;
    for (auto const& filter : BattleInfoFilters[side.IsPlayer])
        if (filter.Holds(call)) values[filter.Priority] = filter.Value(call);
    return values;
}
void Recorder::RecordBattleInfo() {
    auto& record = Add(Type::UpdateBattleInfo);
    record.PlayerBattleInfo = CreateBattleInfo(*battle_.BattlePlayer);
    record.EnemyBattleInfo = CreateBattleInfo(*battle_.BattleEnemy);
    record.BattleLogIndex = int(Files.Log.size());
}

// ---- lines of the battle log
static bool IsInner(const LogLine& line) {  // indented lines: what a card does, or what is done to it
    using enum LogType;
    if (line.IsOwner) return line.Type == Geton;
    return IsOneOf(line.Type, {MulliganChanged, Play, Crystallize, Enhance, DrawCard, OverDraw, OverDrawOnTurnStartDraw,
                               Evolution, Fusion}) ||
           (line.Type == GetonIngredient && line.LeftIcon == LogIcon::none);  // it leaves the vehicle
}
BattleLogInfo BattleLogInfoOf(const LogLine& line) {
    using enum BattleLogItemType;
    using Kind = LogType;
    bool const isTurn = line.Type == Kind::Turn;
    auto const& picture = line.Picture;
    BattleLogInfo info{.IndexName = (line.IsPlayer ? "p" : "e") + std::to_string(line.Index),
                       .CardId = picture.CardId,
                       .IsSelf = line.IsPlayer,
                       .IsPlayerSideTurn = line.IsPlayerSideTurn,
                       .Turn = line.Turn,
                       .Type = int(line.Type),
                       .RightValueText = line.RightText,
                       .CardWithCount = line.Count > 1 ? line.Count : -1,
                       .ItemType = isTurn          ? Turn
                                   : IsInner(line) ? Inner
                                   : line.IsOwner  ? SkillTiming
                                   : IsOneOf(line.Type, {Kind::Attack, Kind::AttackCounter, Kind::DamageSkill}) ? Damage
                                   : IsOneOf(line.Type, {Kind::Heal, Kind::HealSkill})                          ? Heal
                                                                                       : SkillTarget,
                       .IsMinus = line.LeftIcon == LogIcon::debuff,
                       .IsNecromance = line.RightIcon == LogIcon::necromance,
                       .IsDead = IsOneOf(line.RightIcon, {LogIcon::destroy, LogIcon::banish}),
                       .IsDrain = line.Type == Kind::Heal && !line.Skill};
    info.TextureOption = int(picture.IsEvolved ? CardTextureOption::ForceEvolution : CardTextureOption::ForceNormal);
    if (line.Type == Kind::MulliganChanged) info.MulliganChangedCount = line.Value;
    if (line.Type == Kind::RandomArray) info.RandomArray = line.RandomArray;
    return info;
}
}  // namespace battle
