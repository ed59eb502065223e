/*
 * Turns replay records into Json and back. The Fields() functions pair each member with its key,
 * and RecordFields runs the same list for both directions, so a changed pair affects reading and
 * writing together. ToJson() hands lists of records to WriteRecords(), and the Read() functions go
 * through ReadRecords(), which catches errors record by record. Within a record the pairs run in
 * the order written, which decides what is already filled when a later member throws. Keys come
 * from two enums whose numbers overlap, so the enum chosen in a Fields() function is part of the
 * file format.
 */
#include "battle/record/replay_format.h"

#include <iterator>

#include "battle/record/record_fields.h"
#include "engine/core/log.h"

namespace battle {
// The same list makes the enum ReplayOperationType, so a name's position here is its number there.
static constexpr std::string_view OPERATIONS[] = {
#define OPERATION(name) #name,
#include "battle/record/replay_operations.inc"
#undef OPERATION
};
std::string_view NameOf(ReplayOperationType type) {
    // Enums are read with the range 0 to 255, not that of the list, so a number from a file may
    // lie past the end of the table.
    return std::size_t(type) < std::size(OPERATIONS) ? OPERATIONS[std::size_t(type)] : "?";
}

// ---- members of the records, for reading and writing
static void Fields(RecordFields& f, ReplayBuffInfo& b) {
    using enum ReplayItemType;
    // Some keys have other names than their members: Id holds CardId and IsSelf holds IsPlayer.
    // Only the key's number reaches the file, so a member can be renamed but not moved to another
    // key.
    f(CardName, b.CardName)(Id, b.CardId)(CardIdFrom, b.CardIdFrom)(PreviousOwner, b.PreviousOwner)(BuffType, b.Type)(
        IsEvolutionSkill, b.IsEvolutionSkill)(IsSelf, b.IsPlayer)(DivergenceId, b.DivergenceId);
    f(CopiedSkillDescriptionValueList, b.CopiedSkillDescriptionValueList)(CopiedEvoSkillDescriptionValueList,
                                                                          b.CopiedEvoSkillDescriptionValueList);
}
static void Fields(RecordFields& f, ReplayBuffInfoLabel& l) {
    f(ReplayItemType::BuffTextType, l.Type)(ReplayItemType::BuffTextValue, l.Value, -1);
}
static void Fields(RecordFields& f, ReplayBuffDetail& d) {
    using enum ReplayItemType;
    // This flag must come first: when reading, the next line decides by the value just taken from
    // the file. A detail that repeats the last one is written as {"86":1} alone.
    f(IsSameBuff, d.IsSameBuff);
    if (!d.IsSameBuff) f(BuffInfo, d.Buffs)(NoConsumeEpCardName, d.NoConsumeEpCardName)(BuffTextLabel, d.Labels);
}
static void Fields(RecordFields& f, CardInfo& c) {
    using enum ReplayItemType;
    f(Id, c.Id)(Index, c.Index)(IsSelf, c.IsSelf)(Cost, c.Cost)(IsEvolution, c.IsEvolution);
    // With -1 as default, a count of 0 is written: SpellChargeCount 0 gives "88":0, and -1 gives
    // no key. ChantCount below has the default 0, so there it's 0 that is left out.
    f(ExecutedFixedUseCostIndex, c.ExecutedFixedUseCostIndex, -1)(SpellChargeCount, c.SpellChargeCount, -1);
    f(ChantCount, c.ChantCount)(WhiteRitualCount, c.WhiteRitualCount, -1);
    f(OffenseModifierTypeList, c.OffenseModifierTypeList)(OffenseModifierValueList, c.OffenseModifierValueList);
    f(LifeModifierTypeList, c.LifeModifierTypeList)(LifeModifierValueList, c.LifeModifierValueList);
    f(CostModifierTypeList, c.CostModifierTypeList)(CostModifierValueList, c.CostModifierValueList);
    f(TroupeFlareModifierValueList, c.TroupeFlareModifierValueList);
    f(AeroLanceModifierValueList, c.AeroLanceModifierValueList);
    f(SuperAeroLanceModifierValueList, c.SuperAeroLanceModifierValueList);
    f(FusionIngredientIdxList, c.FusionIngredientIdxList)(Tribe, c.Tribe)(IsOverFlow, c.IsOverflow);
    f(HandEffect, c.HandCardFrameEffectType)(IsHandEffectActive, c.IsHandEffectActive);
    f(battle::ReplayItemType::InplaySkillEffect, c.InplaySkillEffectList)(InductionNumber, c.InductionNumber, -1);
    f(Attackable, c.Attackable)(IsCantAttackClass, c.IsCantAttackClass)(AttackableCount, c.AttackableCount);
    // BuffInfoList holds a single ReplayBuffDetail object, not a list; the list is inside it under
    // BuffInfo.
    f(ForceHideAttackEffect, c.ForceHideAttackEffect)(BuffInfoList, c.BuffDetail);
    // Both are optionals: an empty optional gives no key, but an optional with an empty list is
    // written as [], and reading keeps the two apart.
    f(SkillDescriptionValueList, c.SkillDescriptionValueList)(EvoSkillDescriptionValueList,
                                                              c.EvoSkillDescriptionValueList);
}
static void Fields(RecordFields& f, EffectInfo& e) {
    using enum ReplayItemType;
    // EffectTime is written as text, for example "0.5". SePath has a key but isn't listed here, as
    // SePath() builds it from EffectPath.
    f(EffectPath, e.EffectPath)(EngineType, e.EngineType)(EffectMoveType, e.EffectMoveType);
    f(EffectTargetType, e.EffectTargetType)(EffectTime, e.EffectTime)(IsFollowInHand, e.IsFollowInHand);
    f(IsTargetPosition, e.IsTargetPosition);
}
static void Fields(RecordFields& f, SideLogSkillInfo& s) {
    using enum ReplayReceiveDataType;
    // This record takes its keys from the event's enum, unlike CardInfo: Index is 8 here and 1
    // there. Switching to the other enum would make existing files read wrongly.
    f(IsSelf, s.IsSelf)(Index, s.Index)(ReplayReceiveDataType::CardInfo, s.CardInfo)(CardId, s.CardId);
    f(IsEvolve, s.IsEvolve)(IsInDeck, s.IsInDeck)(IsPrivate, s.IsPrivate)(SkillHashCode, s.SkillHashCode);
    f(IsOnSummonSkill, s.IsOnSummonSkill)(IsInvoked, s.IsInvoked);
}
static void Fields(RecordFields& f, StatusPanelInfo& s) {
    using enum ReplayItemType;
    f(HandCount, s.HandCount)(CemetaryCount, s.CemetaryCount)(DeckCount, s.DeckCount)(IsDrew, s.IsDrew);
}
static void Fields(RecordFields& f, ClassInfoUiInfo& c) {
    using enum ReplayItemType;
    f(PlayCount, c.TurnPlayCount)(CemetaryCount, c.CemetaryCount)(Life, c.Life)(IsForceBerserk, c.IsForceBerserk);
    f(IsEnterForceBerserk, c.IsEnterForceBerserk)(IsChangeResonance, c.IsChangeResonance);
}
static void Fields(RecordFields& f, MyRotationBonusInfo& b) {
    using enum ReplayItemType;
    f(AbilityId, b.AbilityId)(IsSelf, b.IsSelf);
    f(RemainingIncreaseAddPptotalTurn, b.RemainingIncreaseAddPptotalTurn);
    f(IsRemainIncreaseAddPptotalTurn, b.IsRemainIncreaseAddPptotalTurn);
    f(RemainingSkillCount, b.RemainingSkillCount)(IsRemainSkill, b.IsRemainSkill);
}
static void Fields(RecordFields& f, ReplayReceiveData::TribeInfo& t) {
    f(ReplayReceiveDataType::TribeType, t.Types)(ReplayReceiveDataType::TribeChangeType, t.ChangeType);
}
static void Fields(RecordFields& f, ReplayReceiveData& r) {
    using enum ReplayReceiveDataType;
    using Key = ReplayReceiveDataType;
    // Operation is written even if its number is 0. Left out as a default, it would come back as
    // NoOperation, its initial value. It's also the first member, so it survives an error in a
    // later one.
    f.Always(Operation, r.Operation)(IsSelf, r.isSelf)(SelfCards, r.SelfCards)(OppoCards, r.oppoIdxList);
    f(AddPpTotalCount, r.AddPpTotalCount)(Pp, r.Pp)(EpCount, r.Ep)(CardIndexList, r.CardIndexList);
    f(Index, r.CardIndex)(TargetIndexList, r.TargetIndexList)(Key::CardInfo, r.CardInfo)(CardInfoList, r.CardInfoList);
    f(AddCostList, r.AddCostList)(SetCostList, r.SetCostList)(AddSpellChargeList, r.AddSpellChargeList)(Cost, r.Cost);
    f(Attack, r.Attack)(Life, r.Life)(MultiplyAttack, r.MultiplyAttack)(MultiplyLife, r.MultiplyLife);
    f(MaxLife, r.MaxLife)(RemoveCostChangeList, r.RemoveCostChangeList);
    f(DepriveOffenseBuffList, r.DepriveOffenseBuffList)(DepriveLifeBuffList, r.DepriveLifeBuffList);
    f(CardIdList, r.CardIdList)(IsOpen, r.IsOpen)(IsOpenDrawSkill, r.IsOpenDrawSkill)(IsReserved, r.IsReserved);
    f(DealDamageList, r.DealDamageList)(ReceiveDamage, r.ReceiveDamage)(IsReflectionDamage, r.IsReflectionDamage);
    f(IsOldestOption, r.IsOldestOption)(HealList, r.HealList)(IsAttackerDead, r.IsAttackerDead);
    f(IsTargetDead, r.IsTargetDead)(SelectCard, r.SelectCard)(OwnerCardName, r.OwnerCardName);
    f(CardNameList, r.CardNameList)(DestroyCardNameList, r.DestroyCardNameList);
    f(BanishCardNameList, r.BanishCardNameList)(IndestructibleCardNameList, r.IndestructibleCardNameList);
    f(SkillSideLogList, r.SideLogSkillInfoList)(PlayVoiceOnDeathCard, r.PlayVoiceOnDeathCard)(IsEvolve, r.IsEvolve);
    f(IsActive, r.IsActive)(IsNotConsumeEp, r.IsNotConsumeEp)(EvolveMeWhenAttackIndex, r.EvolveMeWhenAttackIndex);
    f(TransformCardId, r.TransformCardId)(TransformType, r.TransformType)(IsDeckSelf, r.IsDeckSelf);
    f(IsBurialRite, r.IsBurialRite)(ChangeCount, r.ChangeCount)(IsChange, r.IsChange)(IsCostUpList, r.IsCostUpList);
    f(IsSpellCharge, r.IsSpellCharge)(IsOpenCard, r.IsOpenCard)(IsHalf, r.IsHalf)(IsAdd, r.IsAdd);
    f(IsTransformSelect, r.IsTransformSelect)(Key::EffectInfo, r.EffectInfo)(DestroyTypeList, r.DestroyTypeList);
    f(WhenPlayEffectType, r.WhenPlayEffectType);
    f(Key::PlayerStatusPanelInfo, r.PlayerStatusPanelInfo)(Key::EnemyStatusPanelInfo, r.EnemyStatusPanelInfo);
    // These are optional maps, so an empty map is still written, as {}. In TurnStartInfo the same
    // keys hold plain maps, and an empty one is left out.
    f(PlayerBattleInfo, r.PlayerBattleInfo)(EnemyBattleInfo, r.EnemyBattleInfo);
    f(PlayerClassInfo, r.PlayerClassInfo)(EnemyClassInfo, r.EnemyClassInfo);
    f(MyRotationBonusList, r.MyRotationBonusInfoList)(BattleLogIndex, r.BattleLogIndex)(IsWin, r.isWin);
    f(FinishType, r.FinishType)(ResultCode, r.ResultCode)(SkillHashCode, r.SkillHashCode);
    f(IsOnSummonSkill, r.IsOnSummonSkill)(IsInvoked, r.IsInvoked)(SkillVoice, r.SkillVoice);
    f(IsLastDrawOpenCard, r.IsLastDrawOpenCard)(IsOwnerEffect, r.IsOwnerEffect)(IsIgnoreVoice, r.IsIgnoreVoice);
    f(IsRandomVoice, r.IsRandomVoice)(IsEvoVoice, r.IsEvoVoice)(IsImmediate, r.IsImmediate)(BySkill, r.BySkill);
    f(OnlyEffect, r.OnlyEffect)(UpdateAttackEffect, r.UpdateAttackEffect);
    f(UseRecordAttackEffect, r.UseRecordAttackEffect)(Clan, r.Clan)(Tribe, r.Tribe)(EmoteType, r.EmoteType);
}
static void Fields(RecordFields& f, ReplaySideInfo& s) {
    using enum ReplayItemType;
    f(MaxPp, s.MaxPp)(Pp, s.Pp)(Ep, s.Ep)(EpTotal, s.EpTotal)(CantActivateFanfareCount, s.CantActivateFanfareCount);
    f(CumulativeEvolutionCount, s.CumulativeEvolutionCount)(CemetaryCount, s.CemetaryCount)(DeckCount, s.DeckCount);
    f(HandCount, s.HandCount)(CardTotalNum, s.CardTotalNum)(IsEpEvolveThisTurn, s.IsEpEvolveThisTurn);
    f(IsShortageDeckWin, s.IsShortageDeckWin)(HandCard, s.HandCard)(InplayCard, s.InplayCard)(DeckCard, s.DeckCard);
    f(CemetaryCard, s.CemetaryCard)(NecromanceZoneCard, s.NecromanceZoneCard)(BanishCard, s.BanishCard);
    f(FusionIngredientCard, s.FusionIngredientCard)(GetonCard, s.GetonCard)(UniteCard, s.UniteCard);
    f(ReservedCard, s.ReservedCard)(BlackHole, s.BlackHole)(PlayedCardList, s.PlayedCardList);
    f(DestroyedCardList, s.DestroyedCardList);
}
static void Fields(RecordFields& f, TurnStartInfo& t) {
    using enum ReplayReceiveDataType;
    // This record mixes both enums: Player is 49 and Enemy 50 from ReplayItemType, while the
    // others lie between 65 and 96 and come from ReplayReceiveDataType. Numbers must differ within
    // one record, or two members would use the same key, so check this before adding a member from
    // either enum.
    f(ReplayItemType::Player, t.Player)(ReplayItemType::Enemy, t.Enemy)(AttachedCardList, t.AttachedCardList);
    f(PlayerBattleInfo, t.PlayerBattleInfo)(EnemyBattleInfo, t.EnemyBattleInfo)(PlayerClassInfo, t.PlayerClassInfo);
    f(EnemyClassInfo, t.EnemyClassInfo)(MyRotationBonusList, t.MyRotationBonusList)(EnemyTurnNum, t.EnemyTurnNum);
    f(BattleLogIndex, t.BattleLogIndex);
}
static void Fields(RecordFields& f, BattleLogInfo& l) {
    using enum ReplayItemType;
    f(Name, l.IndexName)(Id, l.CardId)(IsSelf, l.IsSelf)(IsPlayerSideTurn, l.IsPlayerSideTurn)(Turn, l.Turn);
    // Type goes under LogType, while ItemType goes under LogItemType in the next line.
    f(LogType, l.Type)(RightValue, l.RightValueText)(RandomArray, l.RandomArray)(CardWithCount, l.CardWithCount, -1);
    f(LogItemType, l.ItemType)(IsMinus, l.IsMinus)(IsNecromance, l.IsNecromance)(IsDead, l.IsDead);
    f(IsDrain, l.IsDrain)(TextureOption, l.TextureOption)(MulliganChangedCount, l.MulliganChangedCount, -1);
}

// ---- whole files
engine::Json ToJson(const std::vector<OperationGroup>& groups) {
    engine::Json::Array all;
    // Each group becomes a list of its own, so the file is a list of lists. An empty group is kept
    // as [], and the groups after it keep their positions.
    for (auto& group : groups) all.push_back(WriteRecords(group));
    return all;
}
engine::Json ToJson(const std::vector<TurnStartInfo>& turns) { return WriteRecords(turns); }
engine::Json ToJson(const std::vector<BattleLogInfo>& lines) { return WriteRecords(lines); }

static const engine::Json& MustBeList(const engine::Json& json) {
    if (!json.IsArray()) throw engine::JsonError("no list of records");
    return json;
}
template <class T>
static std::vector<T> ReadRecords(const engine::Json& json) {
    std::vector<T> all;
    for (auto& record : MustBeList(json).Items()) {
        // The record is added before it's read, so one that throws stays in the list with the
        // members read up to there and the rest at their initial values. Three records with an
        // unreadable second one still give three, and the positions don't shift.
        auto& read = all.emplace_back();
        try {
            ReadRecord(record, read);
        } catch (const std::exception& error) {
            engine::LogError("ConvertReciveDataToMakeData Error: " + std::string(error.what()));
        }
    }
    return all;
}
void Read(const engine::Json& json, std::vector<OperationGroup>& groups) {
    // This runs before the check, so a throw leaves `groups` empty. An entry that isn't a list
    // becomes an empty group instead of an error: [[],5,[]] gives three groups.
    groups.clear();
    for (auto& group : MustBeList(json).Items())
        groups.push_back(group.IsArray() ? ReadRecords<ReplayReceiveData>(group) : OperationGroup());
}
// The assignment runs after everything has been read, so `turns` keeps its old content if the data
// isn't a list.
void Read(const engine::Json& json, std::vector<TurnStartInfo>& turns) { turns = ReadRecords<TurnStartInfo>(json); }
void Read(const engine::Json& json, std::vector<BattleLogInfo>& lines) { lines = ReadRecords<BattleLogInfo>(json); }
}  // namespace battle
