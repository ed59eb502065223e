// Records the current state of cards: modifiers, icons, numbers in their texts, and which cards have changed them.
#include "battle/flow/action_processor.h"
#include "battle/rule_types.h"
#include "battle/skill/run/skill_base.h"
#include "battle/skill/text/skill_description.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/recorder/record_names.h"
#include "battle/view/recorder/replay_recorder.h"
#include "masterdata/cards/card_base_prm.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using Recorder = NetworkBattleReplayOperationRecorder;

// Keeps the order of the list and any duplicates.
Names NamesOf(const CardList& cards) {
    Names names;
    for (auto& card : cards) names.push_back(GetName(card));
    return names;
}
Numbers IndexesOf(const CardList& cards) {
    Numbers indexes;
    for (auto& card : cards) indexes.push_back(card.Index);
    return indexes;
}

// ---- modifiers
// The type and value of a modifier. Types that replays don't support are skipped.
static std::optional<std::pair<ReplayCardModifierType, int>> KindOf(const ICardOffenseModifier& m) {
    using enum ReplayCardModifierType;
    // Each overload tests the concrete type of the modifier and returns the first match with its
    // number. An empty result tells RecordModifiers to leave the modifier out.
    if (auto* set = dynamic_cast<const battle::OffenseSetModifier*>(&m)) return {{OffenseSetModifier, set->Offense}};
    if (auto* add = dynamic_cast<const battle::OffenseAddModifier*>(&m)) return {{OffenseAddModifier, add->Offense}};
    if (auto* times = dynamic_cast<const battle::OffenseMultiplyModifier*>(&m))
        return {{OffenseMultiplyModifier, times->Multipli}};
    return {};
}
static std::optional<std::pair<ReplayCardModifierType, int>> KindOf(const ICardLifeModifier& m) {
    using enum ReplayCardModifierType;
    if (auto* damage = m.AsDamage()) return {{DamageCardParameterModifier, damage->Value}};
    if (auto* heal = m.AsHeal()) return {{HealCardParameterModifier, heal->Value}};
    if (auto* most = dynamic_cast<const battle::MaxLifeAddModifier*>(&m)) return {{MaxLifeAddModifier, most->Life}};
    if (auto* most = dynamic_cast<const battle::MaxLifeSetModifier*>(&m)) return {{MaxLifeSetModifier, most->Life}};
    if (auto* add = dynamic_cast<const battle::LifeAddModifier*>(&m)) return {{LifeAddModifier, add->Life}};
    if (auto* set = dynamic_cast<const battle::LifeSetModifier*>(&m)) return {{LifeSetModifier, set->Life}};
    if (auto* times = dynamic_cast<const battle::LifeMultiplyModifier*>(&m))
        return {{LifeMultiplyModifier, times->Multipli}};
    return {};
}
static std::optional<std::pair<ReplayCostModifierType, int>> KindOf(const ICardCostModifier& m) {
    using enum ReplayCostModifierType;
    // Halving has no number of its own, so -1 fills the value and keeps the two lists equally
    // long.
    if (dynamic_cast<const battle::CostHalfRoundUpModifier*>(&m)) return {{CostHalfRoundUpModifier, -1}};
    if (dynamic_cast<const battle::CostHalfRoundDownModifier*>(&m)) return {{CostHalfRoundDownModifier, -1}};
    if (auto* add = dynamic_cast<const battle::CostAddModifier*>(&m)) return {{CostAddModifier, add->Cost}};
    if (auto* set = dynamic_cast<const battle::CostSetModifier*>(&m)) return {{CostSetModifier, set->Cost}};
    return {};
}
// Fills two parallel lists: the value at a position belongs to the type at the same position. An
// unsupported modifier is left out of both. For example, add 2, an unsupported one and set 5 give
// the types add, set and the values 2, 5. The order of the modifiers is kept.
template <class Modifiers>
static void RecordModifiers(const Modifiers& modifiers, Numbers& types, Numbers& values) {
    for (auto& modifier : modifiers)
        if (auto const kind = KindOf(modifier)) {
            types.push_back(int(kind->first));
            values.push_back(kind->second);
        }
}

CardInfo Recorder::Named(const Card& card) {
    return {.Id = card.CardId(), .Index = card.Index, .IsSelf = card.IsPlayer()};
}
// Starts from the card's identity and adds what applies to its place and kind. Fields that don't
// apply keep their defaults.
CardInfo Recorder::CreateCardInfo(Card& card, const CardInfoOptions& how) {
    auto info = Named(card);
    bool const isInplay = card.IsInplay();
    // Spell charge is recorded for a card treated as a hand card on either side, but for cards in
    // the deck only on the player's side.
    if (how.isHand || (card.IsPlayer() && card.IsInDeck())) info.SpellChargeCount = card.SpellChargeCount;
    if ((how.isHand && card.IsPlayer()) || isInplay) info.Tribe = card.Tribe();
    if (isInplay && card.IsChantField()) info.ChantCount = card.ChantCount();
    if (isInplay && (card.IsField() || card.IsChantField()) &&
        card.IsTribe(int(quivel::CardBasePrm::TribeType::WHITE_RITUAL)))
        info.WhiteRitualCount = card.SkillApplyInformation.WhiteRitualCount;
    if (how.isRecordFusionIngredients && !card.IsNull())
        info.FusionIngredientIdxList = IndexesOf(card.FusionIngredients());
    // The short form for the start of a turn ends here, without cost, evolution or modifiers. Only
    // hand and reserved cards get the numbers of their texts.
    if (how.isTurnStartInfo) {
        if (how.isHand || how.isReservedCard) RecordSkillDescriptionValueListText(card, info, how.isUpdate);
        return info;
    }
    info.Cost = card.Cost();
    info.IsEvolution = card.IsUnit() && card.IsEvolution;
    auto const& given = card.SkillApplyInformation;
    if (card.IsUnit())
        RecordModifiers(given.OffenseModifierList, info.OffenseModifierTypeList, info.OffenseModifierValueList);
    // A leader has life modifiers to record but no offense modifiers, so the two conditions
    // differ.
    if (card.IsUnit() || card.IsClass())
        RecordModifiers(given.LifeModifierList, info.LifeModifierTypeList, info.LifeModifierValueList);
    RecordModifiers(card.CostModifierList, info.CostModifierTypeList, info.CostModifierValueList);
    if (how.isPlayInfo) info.ExecutedFixedUseCostIndex = card.ExecutedFixedUseCostIndex;
    if (how.isHand) info.HandCardFrameEffectType = int(card.GetHandCardFrameEffectType(true));
    // A hand card in an update gets only numbers that have changed. Any card outside an update
    // gets them in full. In an update, a card that isn't in the hand gets none here.
    if (how.isHand || !how.isUpdate) RecordSkillDescriptionValueListText(card, info, how.isHand && how.isUpdate);
    return info;
}
// Identity and changed numbers only. The card is returned even if no number has changed, unlike in
// CreateAttachedCardData.
CardInfo Recorder::ShortCardInfo(Card& card) {
    auto info = Named(card);
    RecordSkillDescriptionValueListText(card, info, true);
    return info;
}
std::vector<CardInfo> Recorder::ShortCardInfos(const CardList& cards) {
    std::vector<CardInfo> infos;
    for (auto& card : cards) infos.push_back(ShortCardInfo(card));
    return infos;
}

// ---- numbers in card texts
static bool RecordNumbers(bool isUpdate, Numbers now, Numbers& told, std::optional<Numbers>& into) {
    // An update leaves out numbers equal to those last told: with 3 told, 3 gives nothing, while 4
    // is recorded and becomes the new told value. An empty list is never recorded and leaves told
    // alone. A full record doesn't touch told either, so the next update still compares with the
    // update before it.
    if (now.empty() || (isUpdate && now == told)) return false;
    if (isUpdate) told = now;
    into = std::move(now);
    return true;
}
// The description is built only for the numbers it puts into ValueList; the text it returns is
// dropped. A text without "<<" is skipped to spare that work, except for a special skill.
static Numbers NumbersOf(BattleCardBase& card, std::string_view text, auto describe, const SideLogInfo* sideLog) {
    Numbers numbers;
    if (text.find("<<") != text.npos || card.IsSpecialSkill())
        describe(card, {.SideLog = sideLog, .ValueList = &numbers});
    return numbers;
}
bool Recorder::RecordSkillDescriptionValueListText(Card& card, CardInfo& info, bool isUpdate,
                                                   const SideLogInfo* sideLog, bool isBuffDetail) {
    // What has been told is kept per card object, by its address. The first use of a card creates
    // an empty entry, so its first update records all the numbers there are.
    auto& told = told_[&card];
    auto const& texts = *card.BaseParameter;
    // The detail panel has its own memory of told numbers. If it shared one with the card's text,
    // an update of one would make the other look already told. Both results are worked out before
    // they are combined, so a change in the normal text doesn't keep the evolved text from being
    // recorded.
    bool const isNormal =
        RecordNumbers(isUpdate, NumbersOf(card, texts.SkillDescription(), &SkillDescription, sideLog),
                      isBuffDetail ? told.BuffDetail : told.Description, info.SkillDescriptionValueList);
    bool const isEvolved =
        RecordNumbers(isUpdate, NumbersOf(card, texts.EvoSkillDescription(), &EvoSkillDescription, sideLog),
                      isBuffDetail ? told.EvoBuffDetail : told.EvoDescription, info.EvoSkillDescriptionValueList);
    return isNormal || isEvolved;
}
// A full record, independent of what was told before. The result carries no identity, only the
// lists of numbers, and is empty if neither text has any.
std::optional<CardInfo> Recorder::SkillDescriptionObject(Card& card) {
    CardInfo info;
    SideLogInfo const whole;
    if (!RecordSkillDescriptionValueListText(card, info, false, &whole)) return {};
    return info;
}

// ---- in play
void Recorder::CreateInplaySkillEffectData(Card& card, CardInfo& info) {
    using enum InplaySkillIcon;
    auto const& has = card.SkillApplyInformation;
    auto& marks = info.InplaySkillEffectList;
    // Emptied first, so filling the same info again doesn't double the marks. The marks are then
    // added in a fixed order, which lets CheckInplaySkillEffectChange compare whole records.
    marks.clear();
    // The mark is generic because values of two enums, InplaySkillEffect and InplaySkillIcon, go
    // into the same list of integers.
    auto const add = [&](bool isSo, auto mark) {
        if (isSo) marks.push_back(int(mark));
    };
    using Mark = InplaySkillEffect;
    add(has.Has(Ability::Guard), Mark::Guard);
    add(has.Has(Ability::Killer), Mark::Killer);
    add(has.Has(Ability::Untouchable), Mark::Untouchable);
    add(has.Has(Ability::NotBeAttacked), Mark::NotBeAttacked);
    add(has.Has(Ability::Sneak), Mark::Sneak);
    add(has.IsSkillCantAtkAll(), Mark::SkillCantAtkAll);
    add(has.Has(Ability::Independent), Mark::Independent);
    add(has.IsDamageCutProtection(), Mark::DamageCutProtection);
    // ReflectionClass brings two marks, this one and its own on the next line.
    add(has.Has(Ability::Indestructible) || has.Has(Ability::ReflectionClass), Mark::Indestructible);
    add(has.Has(Ability::ReflectionClass), Mark::ReflectionClass);
    add(has.Has(Ability::Drain), Mark::Drain);
    add(card.Skills().ReactsTo(Timing::OnWhenDestroyStart), Destroy);
    // The stack counts only for the two field kinds. It also rules out the plain WhiteRitual mark
    // below, so a card never has both.
    bool const isAmulet = card.IsField() || card.IsChantField(), isStack = isAmulet && card.HasSkillStackWhiteRitual();
    add(isStack, StackWhiteRitual);
    add(isAmulet && !isStack && card.IsTribe(int(quivel::CardBasePrm::TribeType::WHITE_RITUAL)), WhiteRitual);
    add(card.HasInductionSkill(), Induction);
    add(card.HasInductionNumberSkill(), InductionNumber);
    add(has.Has(Ability::AttackByLifeTypeAttack), AttackByLife);
    // At most one of the two marks is added, however many such skills the card has. Which one
    // depends on whether GetOnCards is still empty.
    if (card.Skills().Any([](const SkillBase& skill) { return IsKind(skill, SkillKeyword::geton); }))
        add(true, has.Memory().GetOnCards.Empty() ? Geton : GetonAfter);
    info.InductionNumber = GetInductionLabelNumber(card);
}
// Copies just the fields that CheckInplaySkillEffectChange fills in for its comparison. The two
// must stay in step: a field kept here but not filled in there would make the card look changed
// whenever it isn't at its default.
static void TakeMarks(const CardInfo& from, CardInfo& into) {
    into.InplaySkillEffectList = from.InplaySkillEffectList;
    into.InductionNumber = from.InductionNumber;
    into.Attackable = from.Attackable;
    into.IsCantAttackClass = from.IsCantAttackClass;
}
void Recorder::CreateInplayCardData(Card& card, CardInfo& info, const InplayOptions& how) {
    CreateInplaySkillEffectData(card, info);
    info.Attackable = card.Attackable();
    info.IsCantAttackClass = card.IsCantAttackClass();
    info.AttackableCount = card.AttackableCount;
    info.ForceHideAttackEffect = how.forceHideAttackEffect;
    // Replaces the remembered state, so the next check compares with what is recorded now.
    // AttackableCount and ForceHideAttackEffect are not kept, and a change in them alone doesn't
    // count as one.
    TakeMarks(info, told_[&card].Inplay.emplace());
    if (how.onlyEffect) return;
    // The start of a turn records all numbers; at other times only changed ones are recorded.
    RecordSkillDescriptionValueListText(card, info, !how.isTurnStartInfo);
    info.BuffDetail = CreateDetailInfo(card, how.isTurnStartInfo);
}
CardInfo Recorder::InplayCardInfo(Card& card, const InplayOptions& how) {
    auto info = Named(card);
    CreateInplayCardData(card, info, how);
    return info;
}
bool Recorder::CheckInplaySkillEffectChange(Card& card) {
    // A card whose state in play was never recorded has no value here and counts as changed. The
    // check itself doesn't update the remembered state, so it keeps answering true until
    // CreateInplayCardData runs.
    auto const& told = told_[&card].Inplay;
    CardInfo now;
    CreateInplaySkillEffectData(card, now);
    now.Attackable = card.Attackable();
    now.IsCantAttackClass = card.IsCantAttackClass();
    return !told || *told != now;
}
// Appends the counts of each list in their order. The lists are not emptied first, so the info
// should come in fresh.
void Recorder::RecordTroupeFlareAndAeroLance(const Card& card, CardInfo& info) {
    auto const& memory = card.SkillApplyInformation.Memory();
    for (auto& modifier : memory.TroupeFlareCountModifierList)
        info.TroupeFlareModifierValueList.push_back(modifier.Count);
    for (auto& modifier : memory.AeroLanceCountModifierList) info.AeroLanceModifierValueList.push_back(modifier.Count);
    for (auto& modifier : memory.SuperAeroLanceCountModifierList)
        info.SuperAeroLanceModifierValueList.push_back(modifier.Count);
}

// ---- changes, as the detail panel lists them
static ReplayBuffInfo RecordOf(const BuffInfo& buff, const BattleCardBase& changed) {
    using enum ReplayBuffType;
    // A buff of these three kinds is named after its target if it has one. Without a target, and
    // for other kinds, the name comes from OwnerOf.
    bool const isOfTarget = buff.IsSaveBurialRiteSkill || buff.IsGetonSkill || buff.IsReserveTokenDrawSkill;
    auto const* named = isOfTarget && buff.TargetCard ? buff.TargetCard.Get() : OwnerOf(buff, changed);
    auto const* previous = buff.PreviousOwner.Get();
    // The type is the first that fits, so a buff that is both copied and a geton skill is recorded
    // as Copied. The evolution flag likewise comes from the copied skill if the buff is a copy.
    ReplayBuffInfo record{
        .CardName = named ? GetName(*named) : "",
        .PreviousOwner = previous ? GetName(*previous) : "",
        .DivergenceId = buff.DivergenceId == SkillOptionValue::OPTION_NULL ? "" : std::string(buff.DivergenceId),
        .CardId = buff.BaseCardIDFrom,
        .CardIdFrom = buff.CardIDFrom,
        .Type = buff.IsCopied                  ? Copied
                : buff.IsSaveBurialRiteSkill   ? SaveBurialRite
                : buff.IsGetonSkill            ? Geton
                : buff.IsReserveTokenDrawSkill ? IsReserveTokenDrawSkill
                : buff.IsHiddenClassLogSkill   ? IsHiddenClassLogSkill
                                               : None,
        .IsEvolutionSkill = buff.IsCopied ? buff.IsCopiedEvolutionSkill : buff.IsEvolutionSkill,
        .IsPlayer = buff.IsPlayer};
    // The texts come from the previous owner, but the numbers are worked out for the card that
    // owns the copy now. Without both cards the lists stay empty.
    if (buff.IsCopied && previous && buff.OwnerCard) {
        auto const& texts = *previous->BaseParameter;
        CopiedSkillDescription(*buff.OwnerCard, texts.SkillDescription(), &record.CopiedSkillDescriptionValueList);
        CopiedSkillDescription(*buff.OwnerCard, texts.EvoSkillDescription(),
                               &record.CopiedEvoSkillDescriptionValueList);
    }
    return record;
}
std::optional<ReplayBuffDetail> Recorder::CreateDetailInfo(Card& card, bool isTurnStartInfo) {
    ReplayBuffDetail now;
    for (auto const* buff : GetDistinctBuffList(card)) now.Buffs.push_back(RecordOf(*buff, card));
    now.NoConsumeEpCardName = NamesOf(GetNoConsumeEpCards(card));
    now.Labels = GetBuffDetailLabel(card);
    // Stores the new details and compares the old ones with them in one step. This comes before
    // the early returns, so that losing every change is remembered too: a card that goes from one
    // buff to none and back gets its full list again, not IsSameBuff.
    bool const isSame = std::exchange(told_[&card].Buffs, now) == now;
    // A card with nothing to list gets no detail at all, which differs from a detail marked as
    // unchanged.
    if (now == ReplayBuffDetail()) return {};
    bool const isLeaderWithNews = card.IsClass() && group_.isUpdateMyRotationBonus[card.IsPlayer()];
    // Unchanged details shrink to a single flag. The full list is still written at the start of a
    // turn, and for a leader whose side has its rotation bonus flag set.
    if (isSame && !isTurnStartInfo && !isLeaderWithNews) return ReplayBuffDetail{.IsSameBuff = true};
    return now;
}
// While this exists, a card has the text that the panels of other cards show if it has changed them, or will do so.
namespace {
struct TellingGivers {
    // If the context isn't a ShownBattle the pointer is null, and Set does nothing.
    explicit TellingGivers(IBattleContext& context) : battle(dynamic_cast<ShownBattle*>(&context)) { Set(true); }
    // Sets the flag to false instead of restoring its former value. Two of these must not overlap,
    // because the end of the inner one would clear the flag for the outer one.
    ~TellingGivers() { Set(false); }
    void Set(bool is) const {
        if (battle) battle->AreGiversTold = is;
    }
    ShownBattle* battle;
};
}  // namespace
// Gathers the cards behind the buffs on both sides' leaders, cards in play and hands, then records
// the numbers in the texts of those cards.
std::vector<CardInfo> Recorder::CreateAttachedCardData(bool isUpdate) {
    CardList attached;
    auto const addOf = [&](const CardZone& zone) {
        for (auto& card : zone) {
            // For each card, the owners of its buffs are added before their targets, which fixes
            // the order of the result. A card behind several buffs appears once.
            for (auto& buff : card.BuffInfoList)
                if (auto* owner = OwnerOf(buff, card)) attached.AddDistinct(*owner);
            for (auto& buff : card.BuffInfoList)
                if (buff.TargetCard) attached.AddDistinct(*buff.TargetCard);
        }
    };
    auto const &player = *battle_.BattlePlayer, &enemy = *battle_.BattleEnemy;
    for (auto const* zone :
         {&player.ClassAndInPlayCardList, &enemy.ClassAndInPlayCardList, &player.HandCardList, &enemy.HandCardList})
        addOf(*zone);
    // Must exist before the texts are described, since it changes the text that the numbers are
    // taken from. It lasts until the function returns.
    TellingGivers const told(*battle_.context);
    std::vector<CardInfo> infos;
    for (auto& card : attached) {
        auto info = Named(card);
        // Uses the detail panel's own memory of told numbers. A card without numbers is left out,
        // and so is one without changes when this is an update.
        if (RecordSkillDescriptionValueListText(card, info, isUpdate, nullptr, true)) infos.push_back(std::move(info));
    }
    return infos;
}
}  // namespace battle
