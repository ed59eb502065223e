// The part of the recorder that closes groups and records turns and the battle's end.
#include "battle/view/recorder/replay_recorder.h"

#include <algorithm>

#include "battle/flow/action_processor.h"
#include "battle/log/battle_log_manager.h"
#include "battle/rule_types.h"
#include "battle/view/recorder/record_names.h"
#include "net/realtime/network_battle_define.h"

namespace battle {
using Recorder = NetworkBattleReplayOperationRecorder;

Recorder::NetworkBattleReplayOperationRecorder(Battle& battle, BattleLogManager& log) : battle_(battle), log_(log) {
    FollowTurns();
    FollowPlays();
    FollowDraws();
    FollowSummons();
    FollowValueChanges();
    FollowFormChanges();
    FollowFights();
    FollowEvolutions();
    FollowLeavingCards();
    FollowSkills();
    // The log is collected across groups. The turn snapshots store its length as their position in
    // it.
    log.OnBlock.On([this](const BattleLogItemSet& block) {
        for (auto const& line : block.Lines) Files.Log.push_back(BattleLogInfoOf(line));
    });
}

// ---- records
Recorder::Record& Recorder::Add(Type type, bool isSelf) {
    // The reference stays valid while the record is in open_. It ends when the group closes or
    // when TakeInSkillSideLogData removes the record.
    auto& record = open_.emplace_back();
    record.Operation = type;
    record.isSelf = isSelf;
    return record;
}
Recorder::Record& Recorder::AddOf(Type type, const Card& owner, std::optional<bool> isSelf) {
    // The owner's side is used unless the caller gives another one.
    auto& record = Add(type, isSelf.value_or(owner.IsPlayer()));
    record.OwnerCardName = GetName(owner);
    return record;
}
Recorder::Record& Recorder::AddOf(Type type, const Card& owner, const CardList& targets) {
    auto& record = AddOf(type, owner);
    record.CardNameList = NamesOf(targets);
    return record;
}
// Finds the newest record of the open group that stands for an event of its own. The four skipped
// types only accompany others, so an effect or a check for repeats must not land on them. Returns
// null if nothing else is open.
Recorder::Record* Recorder::GetLatestJsonData() {
    using enum ReplayOperationType;
    for (auto record = open_.rbegin(); record != open_.rend(); ++record)
        if (!IsOneOf(record->Operation,
                     {ShowSkillEffect, DepriveCantActivateFanfare, UpdateInplayInfo, SkillProcessStart}))
            return &*record;
    return nullptr;
}
Recorder::Record* Recorder::Last(std::initializer_list<Type> types) {
    for (auto record = open_.rbegin(); record != open_.rend(); ++record)
        if (IsOneOf(record->Operation, types)) return &*record;
    return nullptr;
}
void Recorder::SetEffectData(Record& record) {
    // The exchange empties _effectData, so one effect goes to one record.
    if (_effectData) record.EffectInfo = *std::exchange(_effectData, {});
}
void Recorder::RecordCurrentOperationJsonData() {
    using enum ReplayOperationType;
    // Skills without a line in the side log leave no record.
    open_.remove_if([](const Record& r) { return r.Operation == SkillProcessStart && r.SideLogSkillInfoList.empty(); });
    // Each call adds a group, even if no record is left, so indexes into Files.Groups count
    // closings.
    Files.Groups.emplace_back(std::make_move_iterator(open_.begin()), std::make_move_iterator(open_.end()));
    open_.clear();
    // group_ holds pointers to records of open_, such as the running skills. They would dangle
    // after the clear, so both are reset together.
    group_ = {};
}
void Recorder::RecordStateAndClose(bool isTurnEnd) {
    using enum ReplayOperationType;
    // When a leader is dead the group stays open, and RecordBattleFinish adds the final state and
    // closes it.
    if (battle_.BattlePlayer->Class().IsDead() || battle_.BattleEnemy->Class().IsDead()) return;
    auto bonuses = CreateMyRotationBonusInfoList();
    auto changed = bonuses;
    // Only bonuses that weren't in the last recorded list remain. If the list was A and is now A
    // and B, the record contains B.
    std::erase_if(changed, [&](auto& bonus) { return std::ranges::count(_latestMyRotationBonusInfoList, bonus); });
    for (auto const& bonus : changed) group_.isUpdateMyRotationBonus[bonus.IsSelf] = true;
    if (!changed.empty()) Add(UpdateMyRotationBonus).MyRotationBonusInfoList = std::move(changed);
    // The complete list is kept for the next comparison, not just the changes.
    _latestMyRotationBonusInfoList = std::move(bonuses);
    // These calls add the state after the event to the same group, so they must come before it is
    // closed.
    RecordPlayability();
    RecordInplaySkillEffect();
    RecordDeckInfo();
    if (auto cards = CreateAttachedCardData(true); !cards.empty())
        Add(UpdateAttachedCardInfo).CardInfoList = std::move(cards);
    RecordStatusPanel();
    RecordBattleInfo();
    RecordClassInformationUi(isTurnEnd);
    RecordCurrentOperationJsonData();
}

// ---- turns
void Recorder::FollowTurns() {
    using enum ReplayOperationType;
    auto& events = battle_.context->events.player;
    events.OnMulliganStart.On([this](Side& side, const CardList& cards) {
        // Both sides share one record. The first event creates it and leaves it open; the second
        // finds it, fills in the other half and closes the group.
        auto* both = Last({MulliganStart});
        auto& record = both ? *both : Add(MulliganStart);
        // The player's cards are recorded with their data, the opponent's only by index.
        if (side.IsPlayer)
            record.SelfCards = ShortCardInfos(cards);
        else
            record.oppoIdxList = IndexesOf(cards);
        if (both) RecordCurrentOperationJsonData();
    });
    events.OnMulliganEndForReplay.On([this](Side& side, const std::vector<int>& hand) {
        auto& record = Add(MulliganEnd, side.IsPlayer);
        if (side.IsPlayer)
            record.SelfCards = ShortCardInfos(side.HandCardList);
        else
            record.oppoIdxList = hand;
        RecordBattleInfo();
        // Here each side has its own group, and the deck is recorded only for the player.
        if (side.IsPlayer) RecordDeckInfo();
        RecordCurrentOperationJsonData();
    });
    events.OnTurnStartStart.On([this](Side& side) { RecordTurnStart(side); });
    events.OnTurnStartFinish.On([this](Side&) { return RecordStateAndClose(), Vfx(); });
    events.OnTurnEndStart.On([this](Side& side) { Add(TurnEnd, side.IsPlayer); });
    // Now and not after the effects, because the next turn may have begun by then.
    events.OnTurnEndFinish.On([this](Side& side) {
        Add(TurnEndFinish, side.IsPlayer);
        // The flag stays set until the next turn starts, so that RecordBattleFinish can tell
        // whether the battle ended between two turns.
        _isAfterTurnEndFinish = true;
        return RecordStateAndClose(true), Vfx();
    });
    events.OnChangeDeckAfterEvent.On(
        [this](Side& side, int, SkillProcessor&, const CardList&) { group_.isChangeResonance[side.IsPlayer] = true; });
    events.OnEmotion.On([this](Side& side, int type) {
        if (type < 1 || type > 8) return;  // only emotes that players choose; others follow from other records
        Add(PlayEmotion, side.IsPlayer).EmoteType = type;
        // Closes the group without recording the state. Records that were already open go into the
        // same group as the emote.
        RecordCurrentOperationJsonData();
    });
    events.OnShortageDeck.On([this](Side& side) {
        Add(side.IsShortageDeckWin() ? ShortageDeckWin : ShortageDeckLose, side.IsPlayer);
        return Vfx();
    });
    auto& action = battle_.context->events.action;
    // A finished play, attack or evolution ends a group, so each action is followed by the state
    // it led to.
    auto const close = [this](Side&) { RecordStateAndClose(); };
    action.OnPlayComplete.On(close);
    action.OnAttackComplete.On(close);
    action.OnEvolutionComplete.On(close);
    action.OnAfterFusion.On([this](Card& card) {
        // The texts of the fusion record are updated while it is still open, since closing the
        // group clears this pointer.
        if (auto* fusion = group_.latestCompFusionData)
            RecordSkillDescriptionValueListText(card, *fusion->CardInfo, false);
        return RecordStateAndClose(), Vfx();
    });
}
// A jump to a turn loads its snapshot and continues with the group of this record. So the group must not contain
// anything from before the turn.
void Recorder::RecordTurnStart(Side& side) {
    using enum ReplayOperationType;
    if (!open_.empty()) RecordCurrentOperationJsonData();
    _isAfterTurnEndFinish = false;
    // Set after the closing above, which resets group_.
    group_.isTurnStart = true;
    // The number of closed groups is the index that the group opened now will get: after 5 groups
    // it is 5.
    if (side.IsPlayer) Files.TurnStartIndexList.push_back(int(Files.Groups.size()));
    Add(TurnStart, side.IsPlayer);
    // Snapshots exist for the player's turns only, so TurnStarts and TurnStartIndexList grow
    // together and entry i of both means the same turn.
    if (!side.IsPlayer) return;
    TurnStartInfo info;
    info.Player = CreateCheckData(*battle_.BattlePlayer);
    info.Enemy = CreateCheckData(*battle_.BattleEnemy);
    info.AttachedCardList = CreateAttachedCardData(false);
    info.PlayerBattleInfo = CreateBattleInfo(*battle_.BattlePlayer);
    info.EnemyBattleInfo = CreateBattleInfo(*battle_.BattleEnemy);
    info.PlayerClassInfo = CreateClassInfo(*battle_.BattlePlayer, false, false);
    info.EnemyClassInfo = CreateClassInfo(*battle_.BattleEnemy, false, false);
    info.MyRotationBonusList = CreateMyRotationBonusInfoList();
    info.EnemyTurnNum = battle_.BattleEnemy->Turn;
    // Lines from this index on belong to the time after the snapshot.
    info.BattleLogIndex = int(Files.Log.size());
    Files.TurnStarts.push_back(std::move(info));
}
ReplaySideInfo Recorder::CreateCheckData(Side& side) {
    auto const& leader = side.Class().SkillApplyInformation;
    ReplaySideInfo info{.MaxPp = side.PpTotal,
                        .Pp = side.Pp,
                        .Ep = side.CurrentEpCount,
                        .EpTotal = side.EpTotal,
                        .CantActivateFanfareCount = leader.Count(Ability::CantActivateFanfareUnit),
                        .CumulativeEvolutionCount = side.CumulativeEvolutionCount,
                        .CemetaryCount = side.CemeteryList.Count(),
                        .DeckCount = side.DeckCardList.Count(),
                        .HandCount = side.HandCardList.Count(),
                        .CardTotalNum = side.cardTotalNum,
                        .IsEpEvolveThisTurn = side.IsEpEvolveThisTurn,
                        .IsShortageDeckWin = side.IsShortageDeckWin()};
    for (auto& card : side.HandCardList) {
        auto& hand = info.HandCard.emplace_back(CreateCardInfo(
            card, {.isHand = true, .isTurnStartInfo = !side.IsPlayer, .isRecordFusionIngredients = true}));
        // The opponent's hand gets neither the modifier lists nor the details of its buffs.
        if (!side.IsPlayer) continue;
        RecordTroupeFlareAndAeroLance(card, hand);
        hand.BuffDetail = CreateDetailInfo(card, true);
    }
    for (auto& card : side.ClassAndInPlayCardList) {
        auto& inPlay =
            info.InplayCard.emplace_back(CreateCardInfo(card, {.isRecordFusionIngredients = !side.IsPlayer}));
        CreateInplayCardData(card, inPlay, {.isTurnStartInfo = true});
        RecordTroupeFlareAndAeroLance(card, inPlay);
    }
    // Adds the cards of a zone in their order. Reserved cards are marked as such and are the only
    // ones without the update flag.
    auto const hidden = [&](const CardZone& zone, std::vector<CardInfo>& cards, bool isReserved = false) {
        for (auto& card : zone)
            cards.push_back(CreateCardInfo(card, {.isTurnStartInfo = true,
                                                  .isUpdate = !isReserved,
                                                  .isRecordFusionIngredients = true,
                                                  .isReservedCard = isReserved}));
    };
    hidden(side.DeckCardList, info.DeckCard);
    if (side.IsPlayer)
        for (int i = 0; i < side.DeckCardList.Count(); ++i) {
            // The zone was copied in order just above, so position i is the same card in both
            // lists. Texts are added only for cards with deck skills or an update in the deck.
            auto& card = side.DeckCardList[i];
            if (side.DeckSkillCardList.Has(card) || side.GameAddUpdateDeckCards.Has(card))
                RecordSkillDescriptionValueListText(card, info.DeckCard[std::size_t(i)], false);
        }
    hidden(side.CemeteryList, info.CemetaryCard);
    hidden(side.NecromanceZoneList, info.NecromanceZoneCard);
    hidden(side.BanishList, info.BanishCard);
    hidden(side.FusionIngredientList, info.FusionIngredientCard);
    hidden(side.GetOnList, info.GetonCard);
    hidden(side.UniteList, info.UniteCard);
    hidden(side.ReservedCardList, info.ReservedCard, true);
    hidden(side.BlackHole, info.BlackHole);
    // The log's lists are stored as card indexes, because the cards themselves are described in
    // the zones.
    for (auto const* card : log_.List(BattleLogList::PlayCardLog, side.IsPlayer).Cards)
        info.PlayedCardList.push_back(card->Index);
    for (auto const* card : log_.List(BattleLogList::Destruction, side.IsPlayer).Cards)
        info.DestroyedCardList.push_back(card->Index);
    return info;
}

// ---- the end
void Recorder::RecordBattleFinish(bool isWin, int resultCode) {
    using enum ReplayOperationType;
    using Code = quivel::RESULT_CODE;
    // The state is recorded directly, because RecordStateAndClose returns early when a leader is
    // dead.
    RecordStatusPanel();
    RecordBattleInfo();
    RecordClassInformationUi(_isAfterTurnEndFinish);
    auto& record = Add(BattleFinish);
    record.isWin = isWin;
    record.ResultCode = resultCode;
    auto const code = Code(resultCode);
    // Winning and losing share a type: RetireWin and RetireLose both give RETIRE, while LifeWin
    // falls through to NORMAL.
    record.FinishType = int(code == Code::RetireWin || code == Code::RetireLose     ? FINISH_TYPE::RETIRE
                            : code == Code::SpecialWin || code == Code::SpecialLose ? FINISH_TYPE::SPECIAL_WIN
                                                                                    : FINISH_TYPE::NORMAL);
    // Closes the last group, together with records that were left open when a leader died.
    RecordCurrentOperationJsonData();
}
}  // namespace battle
