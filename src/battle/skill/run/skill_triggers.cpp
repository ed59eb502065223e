// Finds the cards that react to an event, and queues their skills in the order in which the cards act.
#include "battle/skill/run/skill_triggers.h"

#include "battle/moves/card_actions.h"
#include "battle/moves/turn_flow.h"
#include "battle/rule_types.h"

namespace battle {
using enum Timing;
namespace {
constexpr ZoneMask HandAndPlay{Zone::Hand, Zone::ClassAndInPlay}, Hands{Zone::Hand}, Play{Zone::ClassAndInPlay};

// Checked first, because most events trigger nothing.
bool AnyListens(BattlePlayerBase& side, const TimingMask& timings) {
    for (auto const* each : {&side, &side.Opponent()})
        for (auto const* zone : {&each->HandCardList, &each->ClassAndInPlayCardList, &each->DeckSkillCardList})
            if (zone->Listening().Meets(timings)) return true;
    return false;
}
// Queues skills of both sides, but not those of the card itself.
void CallListeners(BattlePlayerBase& side, const TimingMask& timings, const ZoneMask& zones, const Happened& event,
                   SkillProcessor& queue, const BattleCardBase* itself = nullptr) {
    auto listeners = GetCardsOrderBySkillActivation(side, timings, zones);
    if (itself) listeners.Remove(*itself);
    StartSkills(listeners, timings, event, queue);
}
// Queues skills of one side's leader and board.
void CallOwnPlay(BattlePlayerBase& side, const TimingMask& timings, const Happened& event, SkillProcessor& queue) {
    if (side.ClassAndInPlayCardList.Listening().Meets(timings))
        StartSkills(side.ClassAndInPlayCardList, timings, event, queue);
}
CardList Without(const CardList& cards, const BattleCardBase& card) {
    CardList others = cards;
    while (others.Remove(card)) {}
    return others;
}
}  // namespace

Vfx StartSkillWhenChangeInplay(BattlePlayerBase& side, SkillProcessor& queue, const ChangeInplayOptions& change) {
    Sequence all;
    if (change.inPlay && !change.isReplace && change.isSummon)
        all.Add(side.OnAfterSummonCardEvent(queue, *change.inPlay));
    TimingMask field{OnWhenChangeInPlayImmediate, OnWhenChangeInPlay};
    field |= change.more;
    if (change.inPlay) {
        field |= {OnWhenChangeClassLifeInplay, OnWhenChangePPTotal};
        if (change.isSummon) field.Add(OnWhenSummonStart);
    }
    auto inHand =
        GetCardsOrderBySkillActivation(side, {OnWhenChangeInplaySelfhand, OnWhenChangeClassLifeSelfhand}, Hands);
    auto inPlay = GetCardsOrderBySkillActivation(side, field, Play);
    for (auto& card : inPlay)
        if (card.Skills().ReactsTo({OnWhenChangeInPlayImmediate})) {  // may give skills to cards that had none
            inPlay = GetCardsOrderBySkillActivation(side, {}, Play);
            inHand = GetCardsOrderBySkillActivation(side, {}, Hands);
            break;
        }
    for (auto& card : inPlay) all.Add(RegisterAndProcessWhenChangeInplayImmediateInfo(card));
    for (auto& card : inHand)
        CreateAndRegisterWhenChangeInplaySelfhandInfo(card, change.inHand ? *change.inHand : CardList(), queue);
    for (auto& card : inPlay)
        CreateAndRegisterWhenChangeInplayInfo(card, change.inPlay, queue, change.isSummon, change.more,
                                              change.event ? *change.event : NothingHappened);
    return all;
}
void StartSkillWhenChangeInplaySelfHand(BattlePlayerBase& side, const CardList& inHandCards, SkillProcessor& queue) {
    for (auto& card :
         GetCardsOrderBySkillActivation(side, {OnWhenChangeInplaySelfhand, OnWhenChangeClassLifeSelfhand}, Hands))
        CreateAndRegisterWhenChangeInplaySelfhandInfo(card, inHandCards, queue);
}
void StartSkillWhenSummonOther(BattlePlayerBase& side, BattleCardBase& summonedCard, SkillProcessor& queue,
                               const SummonOtherOptions& how) {
    if (!AnyListens(side, {OnWhenSummonOtherStart, OnWhenSummonSelfAndOtherStart})) return;
    Happened event;
    event.SummonedCard = &summonedCard;
    if (how.isReanimate) event.ReanimatedCards.Add(summonedCard);
    for (auto& card :
         GetCardsOrderBySkillActivation(side, {OnWhenSummonOtherStart, OnWhenSummonSelfAndOtherStart}, HandAndPlay)) {
        if (how.notListening && how.notListening->Has(card)) continue;
        if (&card != &summonedCard) queue.Register(CreateProcessInfo(card, {OnWhenSummonOtherStart}, event));
        queue.Register(CreateProcessInfo(card, {OnWhenSummonSelfAndOtherStart}, event));
    }
}
void StartSkillWhenDestroyOther(BattlePlayerBase& side, BattleCardBase& destroyCard, SkillProcessor& queue) {
    if (!AnyListens(side, {OnWhenDestroyOtherStart, OnWhenLeaveOther})) return;
    Happened event;
    event.DestroyedCard = &destroyCard;
    event.LeftCards.Add(destroyCard);
    CallListeners(side, {OnWhenDestroyOtherStart, OnWhenLeaveOther}, Everywhere, event, queue, &destroyCard);
}
void StartSkillWhenBanishOther(BattlePlayerBase& side, BattleCardBase& banishedCard, SkillProcessor& queue,
                               bool isInplay) {
    TimingMask timings{OnWhenBanishOther};
    Happened event;
    event.BanishedCard = &banishedCard;
    if (isInplay) {
        timings.Add(OnWhenLeaveOther);
        event.LeftCards.Add(banishedCard);
    }
    StartSkills(GetCardsOrderBySkillActivation(side, timings, HandAndPlay, side.GetBattle().IsSingleBattle), timings,
                event, queue);
}
void StartSkillWhenReturnOther(BattlePlayerBase& side, BattleCardBase& returnedCard, SkillProcessor& queue) {
    Happened event;
    event.ReturnCards.Add(returnedCard);
    event.LeftCards.Add(returnedCard);
    CallListeners(side, {OnWhenReturnOtherStart, OnWhenLeaveOther}, HandAndPlay, event, queue, &returnedCard);
}
void StartSkillWhenReturnSkillActivate(BattlePlayerBase& side, const CardList& returnedCards, SkillProcessor& queue) {
    Happened event;
    event.ReturnCards = returnedCards;
    CallListeners(side, {OnWhenReturnSkillActivateStart}, HandAndPlay, event, queue);
}
void StartSkillWhenAddToHand(BattlePlayerBase& side, SkillProcessor& queue, const Happened& event) {
    for (auto& card : GetCardsOrderBySkillActivation(side, {OnWhenAddToHand}, Play, side.GetBattle().IsSingleBattle))
        CreateAndRegisterResidentProcessInfo(card, {OnWhenAddToHand}, queue, event);
}
void StartSkillWhenShortageDeck(BattlePlayerBase& side, SkillProcessor& queue) {
    queue.Register(CreateProcessInfo(side.Class(), {OnWhenShortageDeck}));
}
void StartSkillWhenChangeClassLife(BattlePlayerBase& side, SkillProcessor& queue) {
    for (auto& card : GetCardsOrderBySkillActivation(side, {OnWhenChangeClassLifeSelfhand}, Hands))
        CreateAndRegisterResidentProcessInfo(card, {OnWhenChangeClassLifeSelfhand}, queue);
    for (auto& card : GetCardsOrderBySkillActivation(side, {OnWhenChangeClassLifeInplay}, Play, false))
        CreateAndRegisterResidentProcessInfo(card, {OnWhenChangeClassLifeInplay}, queue);
}
void StartSkillWhenChangePPTotal(BattlePlayerBase& side, SkillProcessor& queue) {
    for (auto& card : GetCardsOrderBySkillActivation(side, {OnWhenChangePPTotal}, Play, false))
        CreateAndRegisterResidentProcessInfo(card, {OnWhenChangePPTotal}, queue);
}
void StartSkillWhenPpHealing(BattlePlayerBase& side, SkillProcessor& queue) {
    CallOwnPlay(side, {OnWhenPpHealStart}, {}, queue);
}
Vfx StartSkillWhenBattleStart(BattlePlayerBase& side, SkillProcessor& queue) {
    CardList leaders = GetCardsOrderBySkillActivation(side, {OnWhenBattleStart}, Play);
    leaders.Keep([](const BattleCardBase& card) { return card.IsClass(); });
    StartSkills(leaders, {OnWhenBattleStart}, {}, queue);
    return queue.Process(side);
}

// Each skill reacts to one event only, the first that fits: any play, Enhance, Accelerate or Crystallize.
void StartSkillWhenPlayOtherEnhanceAndAccelerateAndCrystallize(BattlePlayerBase& side, BattleCardBase& playedCard,
                                                               bool isEnhance, SkillProcessor& queue) {
    constexpr TimingMask timings{OnWhenPlayOtherStart, OnWhenEnhanceStart, OnWhenAccelerateStart,
                                 OnWhenCrystallizeStart};
    if (!AnyListens(side, timings)) return;
    Happened event;
    event.PlayedCard = &playedCard;
    if (isEnhance) event.EnhanceCard = &playedCard;
    auto const type = playedCard.TransformInfo.Type;
    if (type == TransformType::Accelerate) event.AcceleratedCard = &playedCard;
    if (type == TransformType::Crystallize) event.CrystallizedCard = &playedCard;
    for (auto& card : Without(GetCardsOrderBySkillActivation(side, timings), playedCard))
        for (auto& skill : card.Skills()) {
            if (skill.ReactsTo(OnWhenPlayOtherStart))
                queue.Register(CreateProcessInfo(skill, {OnWhenPlayOtherStart}, event));
            else if (skill.ReactsTo(OnWhenEnhanceStart))
                queue.Register(CreateProcessInfo(skill, {OnWhenEnhanceStart}, event));
            else if (skill.ReactsTo(OnWhenAccelerateStart) && event.AcceleratedCard)
                queue.Register(CreateProcessInfo(skill, {OnWhenAccelerateStart}, event));
            else if (skill.ReactsTo(OnWhenCrystallizeStart) && event.CrystallizedCard)
                queue.Register(CreateProcessInfo(skill, {OnWhenCrystallizeStart}, event));
        }
}
void StartSkillWhenFusionOther(BattlePlayerBase& side, const CardList& fusionIngredientCards, SkillProcessor& queue) {
    Happened event;
    event.FusionIngredientCards = fusionIngredientCards;
    CallOwnPlay(side, {OnWhenFusionOtherStart}, event, queue);
}
void StartSkillWhenHealingSelfAndOther(BattlePlayerBase& side, const CardList& healingCards, SkillProcessor& queue) {
    AddToTurn(side.TurnWhenHealingCount, side.GetBattle().Stamp(1));
    Happened event;
    event.HealingCards = healingCards;
    CallListeners(side, {OnWhenHealingSelfAndOtherStart}, HandAndPlay, event, queue);
}
void StartSkillWhenDamageSelfAndOther(BattlePlayerBase& side, SkillBase* skill, const CardList& damageCards,
                                      SkillProcessor& queue, int defDamage, int fixedDamage) {
    if (damageCards.Empty() || !AnyListens(side, {OnWhenDamageSelfAndOtherStart})) return;
    Happened event;
    event.DamageCards = damageCards;
    event.DefaultDamage = {skill, defDamage};
    event.FixedDamage = {skill, fixedDamage};
    CallListeners(side, {OnWhenDamageSelfAndOtherStart}, Everywhere, event, queue);
}
void StartSkillWhenBurialRiteOther(BattlePlayerBase& side, BattleCardBase& burialRiteCard, SkillProcessor& queue) {
    Happened event;
    event.BurialRiteCards.Add(burialRiteCard);
    CallListeners(side, {OnWhenBurialRiteOther}, {Zone::ClassAndInPlay, Zone::DeckSkill}, event, queue);
}
void StartSkillWhenResonanceStart(BattlePlayerBase& side, SkillProcessor& queue, const CardList& SummonCardList) {
    constexpr TimingMask timings{OnWhenResonanceStart};
    for (auto const* zone : {&side.HandCardList, &side.ClassAndInPlayCardList, &side.DeckSkillCardList}) {
        if (!zone->Listening().Meets(timings)) continue;
        CardList listeners = *zone;
        listeners.Keep([&](const BattleCardBase& card) { return !SummonCardList.Has(card); });
        StartSkills(listeners, timings, {}, queue);
    }
}
static void StartSkillWhenValuesChange(BattlePlayerBase& side, const CardList& changed, const TimingMask& timings,
                                       const CardList& buffed, const CardList& debuffed, SkillProcessor& queue) {
    if (changed.Empty()) return;
    Happened event;
    event.InplayBuffingCards = buffed;
    event.InplayDebuffingCards = debuffed;
    CallOwnPlay(side, timings, event, queue);
}
void StartSkillWhenBuffDebuffSelfAndOther(BattlePlayerBase& side, const CardList& targets, const CardList& inplay,
                                          SkillProcessor& queue) {
    StartSkillWhenValuesChange(side, targets, {OnWhenBuffSelfAndOther, OnWhenDebuffSelfAndOther}, inplay, inplay,
                               queue);
}
void StartSkillWhenBuffSelfAndOther(BattlePlayerBase& side, const CardList& buffed, const CardList& inplay,
                                    SkillProcessor& queue) {
    StartSkillWhenValuesChange(side, buffed, {OnWhenBuffSelfAndOther}, inplay, {}, queue);
}
void StartSkillWhenDebuffSelfAndOther(BattlePlayerBase& side, const CardList& debuffed, const CardList& inplay,
                                      SkillProcessor& queue) {
    StartSkillWhenValuesChange(side, debuffed, {OnWhenDebuffSelfAndOther}, {}, inplay, queue);
}

void Necromance(BattlePlayerBase& side, BattleCardBase& necromanceCard, SkillProcessor& queue, int necromanceCount) {
    Happened event;
    event.NecromanceCard = &necromanceCard;
    event.NecromanceCount = necromanceCount;
    CardList listeners = side.ClassAndInPlayCardList;
    listeners.AddAll(side.DeckSkillCardList);
    StartSkills(listeners, {OnWhenNecromance}, event, queue);
}

// ---- before and after a queue runs
void GetTurnEndSkillProcess(BattlePlayerBase& side, SkillProcessor& queue) {
    for (auto zone : {&BattlePlayerBase::HandCardList, &BattlePlayerBase::ClassAndInPlayCardList,
                      &BattlePlayerBase::DeckSkillCardList})
        for (auto* owner : {&side, &side.Opponent()})
            for (auto& card : owner->*zone) TurnEndSkillProcess(card, queue);  // this only queues their skills
}
void SkillsEndProcess(BattlePlayerBase& side) {
    auto const clear = [](auto&... lists) { (lists.Clear(), ...); };
    clear(side.ReturnList, side.InHandCards, side.HealingCards, side.SkillSummonedCards, side.SummonedCards,
          side.SkillDiscards, side.SkillBanishCards, side.OkCardInProcess);
    side.LastTargetCardsList.Clear();
    side.DrewSkillCard = side.ReturnSkillCard = nullptr;
    side.LastInplayWhiteRitualStack = 0;
    if (side.Class().SkillApplyInformation.Has(Ability::RepeatSkill)) ReservationAllDepriveRepeatSkill(side.Class());
}
void OnCallOneSkillProcess(BattlePlayerBase& side) {
    if (side.OnEndOneSkillProcess.Empty()) return;
    side.OnEndOneSkillProcess();
    side.OnEndOneSkillProcess.Clear();
}
}  // namespace battle
