// Records plays, draws, summons, changes of cards, attacks, and cards that leave play.
#include <cstdlib>

#include "battle/flow/action_processor.h"
#include "battle/moves/damage.h"
#include "battle/rule_types.h"
#include "battle/skill/run/skill_base.h"
#include "battle/view/recorder/record_names.h"
#include "battle/view/recorder/replay_recorder.h"

namespace battle {
using Recorder = NetworkBattleReplayOperationRecorder;

// ---- plays, points, draws
void Recorder::RecordAddToHand(Record& record, Card& card, CardInfo info) {
    // Must come before the push, because the size of the list is then the position of the new
    // info. With two infos already in the record, the card is noted at position 2. Only the
    // player's cards are noted, but the info is stored for both sides. The record and the card are
    // kept as addresses, so both must outlive the entry.
    if (card.IsPlayer()) group_.addedToHand.push_back({&record, record.CardInfoList.size(), &card});
    record.CardInfoList.push_back(std::move(info));
}
void Recorder::FollowPlays() {
    using enum ReplayOperationType;
    auto& events = battle_.context->events.player;
    events.OnPlayCard.On([this](Side& side, Card& original, Card& played) {
        auto& record = Add(Play, side.IsPlayer);
        // The info describes the card as it was in the hand. If another card object is played in
        // its place, the description is added from that one, and so are the effects in play and
        // the cost.
        auto& info =
            record.CardInfo.emplace(CreateCardInfo(original, {.isHand = true, .isPlayInfo = true, .isUpdate = true}));
        if (&original != &played) RecordSkillDescriptionValueListText(played, info, true);
        RecordTroupeFlareAndAeroLance(played, info);
        CreateInplaySkillEffectData(played, info);
        record.Cost = played.PlayedCost;
        // -1 means that the card id stayed the same. Otherwise this is the id of the card that was
        // really played.
        record.TransformCardId = original.CardId() == played.CardId() ? -1 : played.CardId();
        record.TransformType = int(played.TransformInfo.Type);
        record.WhenPlayEffectType = int(battle::WhenPlayEffectType::None);
        group_.isImmediate = true;
    });
    events.OnWhenPlayEffect.On(
        [this](Side&, battle::WhenPlayEffectType type, Card& owner, Card& target, bool isInvoked) {
            // The side is that of the target, which can differ from the side of the event.
            auto& record = Add(ShowWhenPlayEffect, target.IsPlayer());
            record.CardIndex = target.Index;
            record.WhenPlayEffectType = int(type);
            // Compares the order of the enumerators: types after WhenPlay get neither the owner's
            // name nor IsInvoked. A new enumerator placed before WhenPlay would get both.
            if (type > battle::WhenPlayEffectType::WhenPlay) return;
            record.OwnerCardName = GetName(owner);
            record.IsInvoked = isInvoked;
        });
    events.OnAddPpTotal.On([this](Side& side, int change, Card* owner, bool bySkill) {
        auto& record = Add(AddPpTotal, side.IsPlayer);
        record.AddPpTotalCount = change;
        // The side's points at the time of the event, while AddPp below stores the added amount in
        // the same field.
        record.Pp = side.Pp;
        // The change may have no owner, and then no name is recorded.
        if (owner) record.OwnerCardName = GetName(*owner);
        record.BySkill = bySkill;
    });
    events.OnAddPp.On([this](Side& side, int add, Card& owner) { AddOf(AddPp, owner, side.IsPlayer).Pp = add; });
    events.OnEpModifier.On([this](Side& side, Card& owner, int ep, bool isAdd) {
        // The same number means different things: with 1, AddEp raises the points by one and SetEp
        // makes them one.
        AddOf(isAdd ? AddEp : SetEp, owner, side.IsPlayer).Ep = ep;
    });
}
void Recorder::FollowDraws() {
    using enum ReplayOperationType;
    auto& events = battle_.context->events.player;
    events.OnDrawCards.On([this](Side& side, int, int, const CardList& drawn, bool isOpen) {
        // True if at least one of the drawn cards has a skill that fits.
        auto const anySkill = [&](auto&& fits) {
            return drawn.CountOf([&](const Card& card) { return card.Skills().Any(fits); }) > 0;
        };
        auto const reactsToDraw = [](const SkillBase& skill) { return skill.ReactsTo(Timing::OnWhenDraw); };
        auto const opensCard = [](const SkillBase& skill) {
            return skill.Declaration().FindPreprocess(ContentKeyword::open_card);
        };
        auto& record = Add(Draw, side.IsPlayer);
        // Set only for the opponent's draws. Both tests go over the whole draw, not card by card.
        // It is separate from IsOpenDrawSkill, which the event itself provides.
        record.IsOpen = !side.IsPlayer && anySkill(reactsToDraw) && anySkill(opensCard);
        record.IsOpenDrawSkill = isOpen;
        for (auto& card : drawn) {
            CardInfo info{.Index = card.Index};  // the opponent's draws stay hidden
            // A full info is stored if the player drew the card or the draw is open. In other
            // cases the record has the index and what the skill description adds.
            if (isOpen || side.IsPlayer)
                info = HandCardInfo(card);
            else
                RecordSkillDescriptionValueListText(card, info, true);
            RecordAddToHand(record, card, std::move(info));
        }
    });
    events.OnTokenDrawCards.On(
        [this](Side& side, Card& owner, const CardList& drawn, const CardList& targets, bool isOpen, bool isReserved) {
            auto& record = AddOf(TokenDraw, owner, side.IsPlayer);
            record.IsOpen = isOpen;
            record.IsReserved = isReserved;
            for (auto& card : drawn) RecordAddToHand(record, card, ShortCardInfo(card));
            // A form that a card offers isn't part of the battle. Its index is its card id, which has nine digits.
            constexpr int LowestCardId = 100'000'000;
            // An index such as 12 is recorded, while 100000000 and above is left out. The absolute
            // value also leaves out negative numbers of that size.
            for (auto& target : targets)
                if (std::abs(target.Index) < LowestCardId) record.TargetIndexList.push_back(target.Index);
            SetEffectData(record);
        });
    events.OnCreateReservedCards.On([this](Side& side, Card& owner, const CardList& cards) {
        AddOf(CreateReservedCard, owner, side.IsPlayer).CardInfoList = ShortCardInfos(cards);
    });
    events.OnUpdateDeck.On([this](Side& side, Card& owner, const CardList& cards, bool isChange, bool isOpen) {
        auto& record = AddOf(UpdateDeck, owner, side.IsPlayer);
        record.IsChange = isChange;
        record.IsOpen = isOpen;
        record.CardInfoList = ShortCardInfos(cards);
    });
    events.OnIndexChange.On([this](Side& side, int oldIndex, int newIndex) {
        // The old index comes first, then the new one.
        Add(IndexChange, side.IsPlayer).CardIndexList = {oldIndex, newIndex};
    });
}
void Recorder::FollowSummons() {
    using enum ReplayOperationType;
    auto& events = battle_.context->events.player;
    // Marks cards that were to enter play but had no room, so that they can share a list with
    // those that did.
    auto const addOverflow = [this](Record& record, const CardList& cards) {
        for (auto& card : cards) record.CardInfoList.emplace_back(ShortCardInfo(card)).IsOverflow = true;
    };
    events.OnSummonTokenCards.On([this, addOverflow](Side&, Card& owner, const CardList& summoned,
                                                     const CardList& overflow, bool isSelf, bool isOwnerEffect,
                                                     const SummonVoice& voice) {
        auto& record = AddOf(SummonToken, owner, isSelf);
        record.CardInfoList = ShortCardInfos(summoned);
        // Must follow the assignment above, which replaces the whole list and would drop the
        // overflow. With two summoned cards and one overflow card, the list has three infos and
        // only the last is marked.
        addOverflow(record, overflow);
        record.IsOwnerEffect = isOwnerEffect;
        record.IsIgnoreVoice = voice.IsIgnoreVoice;
        record.IsRandomVoice = voice.IsRandomVoice;
        record.IsEvoVoice = voice.IsEvoVoice;
        // Overflow cards are left out here. Cards are appended, so several summons in one group
        // add up.
        group_.latestSummonedCardList.AddAll(summoned);
    });
    events.OnSummonCards.On([this](Side&, Card& owner, const CardList& summoned, bool isSelf, bool isDeckSelf,
                                   bool isIgnoreVoice, bool isBurialRite) {
        auto& record = AddOf(SummonCard, owner, isSelf);
        record.IsDeckSelf = isDeckSelf;
        record.IsBurialRite = isBurialRite;
        for (auto& card : summoned)
            CreateInplaySkillEffectData(card, record.CardInfoList.emplace_back(HandCardInfo(card)));
        record.IsIgnoreVoice = isIgnoreVoice;
        group_.latestSummonedCardList.AddAll(summoned);
    });
    events.OnGeton.On([this](Side&, Card& card, SkillBase* skill) {
        // The record names the owner of the skill, so without a skill there is nothing to record.
        if (skill) AddOf(Geton, *skill->OwnerCard, skill->Self().IsPlayer).TargetIndexList = {card.Index};
    });
    events.OnGetoff.On([this, addOverflow](Side&, const CardList& gotOff, const CardList& overflow, SkillBase* skill) {
        if (!skill) return;
        auto& record = AddOf(Getoff, *skill->OwnerCard, skill->Self().IsPlayer);
        // The list is assigned first and the overflow appended afterwards, as for summoned tokens.
        record.CardInfoList = ShortCardInfos(gotOff);
        addOverflow(record, overflow);
    });
}

// ---- changes of cards
// The index of each modifier that the skill removes; -1: it is already gone.
static void RecordTakenBack(SkillBase& skill, ReplayReceiveData& record, bool isCost) {
    for (auto& given : skill.BuffInfoContainers) {
        // The conditional covers the whole right side: for costs only the cost modifier counts,
        // otherwise an offense or a life modifier is enough. Entries without a card or without a
        // fitting modifier are skipped.
        if (!given.TargetCard || !(isCost ? bool(given.CostModifier) : given.OffenseModifier || given.LifeModifier))
            continue;
        auto const& card = *given.TargetCard;
        // Also gives -1 if the entry has no such modifier. An entry with only a life modifier, at
        // position 2 of its list, adds -1 for offense and 2 for life. So each list keeps one
        // number per name in CardNameList, and a number belongs to the name at the same position.
        auto const indexIn = [](auto& list, auto& modifier) { return modifier ? list.IndexOf(*modifier) : -1; };
        record.CardNameList.push_back(GetName(card));
        if (isCost) {
            record.RemoveCostChangeList.push_back(indexIn(card.CostModifierList, given.CostModifier));
            continue;
        }
        auto const& all = card.SkillApplyInformation;
        record.DepriveOffenseBuffList.push_back(indexIn(all.OffenseModifierList, given.OffenseModifier));
        record.DepriveLifeBuffList.push_back(indexIn(all.LifeModifierList, given.LifeModifier));
    }
}
void Recorder::FollowValueChanges() {
    using enum ReplayOperationType;
    auto& events = battle_.context->events.player;
    // The three lists are stored as the event gives them, so added and set costs stay apart.
    events.OnCostChange.On([this](Side&, SkillBase& skill, const CardList& targets, const battle::CostChange& change) {
        auto& record = AddOf(CostChange, *skill.OwnerCard, targets);
        record.IsHalf = change.IsHalf;
        record.IsSpellCharge = change.IsSpellCharge;
        record.IsOpenCard = change.IsOpenCard;
        record.AddCostList = change.Add;
        record.SetCostList = change.Set;
        record.IsCostUpList = change.IsCostUp;
        SetEffectData(record);
    });
    events.OnRemoveCostChange.On([this](Side&, SkillBase& skill, const CardList&, bool isSpellCharge, bool isAdd) {
        auto& record = Add(RemoveCostChange, skill.Self().IsPlayer);
        record.IsSpellCharge = isSpellCharge;
        record.IsAdd = isAdd;
        // The target list of the event isn't used. The names come from what the skill itself has
        // given, because only there the modifiers can be found.
        RecordTakenBack(skill, record, true);
    });
    // Raised and lowered values are taken back in the same way, so one handler serves both events.
    auto const takenBack = [this](Side& side, SkillBase& skill, const CardList&) {
        RecordTakenBack(skill, Add(DepriveBuff, side.IsPlayer), false);
    };
    events.OnDeprivePowerUp.On(takenBack);
    events.OnDeprivePowerDown.On(takenBack);
    // Shared by raised and lowered values. A power change can remove cards, and those removals
    // wait in the two lists until SetDestroyAndBanishCard moves them into this record.
    auto const fill = [this](Record& record, const PowerChange& change) {
        record.Attack = change.Offense;
        record.Life = change.Life;
        record.MaxLife = change.MaxLife;
        SetDestroyAndBanishCard(record);
    };
    events.OnPowerUp.On([this, fill](Side&, SkillBase& skill, const CardList& targets, const PowerChange& change) {
        auto& record = AddOf(PowerUp, *skill.OwnerCard, targets);
        record.MultiplyAttack = change.MultiplyOffense;
        record.MultiplyLife = change.MultiplyLife;
        fill(record, change);
    });
    events.OnPowerDown.On([this, fill](Side&, SkillBase& skill, const CardList& targets, const PowerChange& change) {
        // Setting values and reducing them are different operations in a replay, though both
        // arrive with the same event.
        auto& record = AddOf(change.IsSet ? SetPowerDown : GainPowerDown, *skill.OwnerCard, targets);
        fill(record, change);
        SetEffectData(record);
    });
    events.OnSpellCharge.On([this](Side&, Card& owner, const CardList& targets, const std::vector<int>& added) {
        auto& record = AddOf(SpellCharge, owner, targets);
        record.AddSpellChargeList = added;
        SetEffectData(record);
    });
    events.OnChantCountChange.On([this](Side&, Card& owner, const CardList& targets, int change) {
        auto& record = AddOf(ChantCountChange, owner, targets);
        record.ChangeCount = change;
        SetEffectData(record);
    });
    events.OnChangeMaxAttackableCount.On([this](Side&, Card& owner, const CardList& targets, int change) {
        auto& record = AddOf(ChangeMaxAttackableCount, owner, targets);
        // The owner's index is recorded in addition to what AddOf stores.
        record.CardIndex = owner.Index;
        record.ChangeCount = change;
    });
}
void Recorder::FollowFormChanges() {
    using enum ReplayOperationType;
    auto& events = battle_.context->events.player;
    auto& operate = battle_.context->events.operate;
    events.OnMetamorphose.On([this](Side&, Card& owner, const CardList& targets, const std::vector<int>& ids) {
        auto& record = AddOf(Metamorphose, owner, targets);
        record.CardIdList = ids;
        SetEffectData(record);
    });
    events.OnChangeWhiteRitualStack.On([this](Side&, Card& card, int change) {
        auto& record = Add(ChangeWhiteRitualStack, card.IsPlayer());
        record.CardNameList = {GetName(card)};
        record.ChangeCount = change;
        // CardInfo starts empty and receives only the effects in play, because the card is already
        // named above.
        CreateInplaySkillEffectData(card, record.CardInfo.emplace());
    });
    events.OnNecromance.On([this](Side&, Card& owner, SkillProcessor&, int) { AddOf(Necromance, owner); });
    events.OnUnite.On([this](Side&, Card& owner, const CardList& materials, Card& united) {
        auto& record = AddOf(Unite, owner, materials);
        // Taken from the united card, not from the owner of the skill.
        record.isSelf = united.IsPlayer();
        record.CardIndexList = {united.Index};
        record.CardIdList = {united.CardId()};
        SetEffectData(record);
    });
    events.OnOpenCard.On([this](Side&, Card& card) {
        auto& record = Add(OpenCard, card.IsPlayer());
        record.CardInfo = HandCardInfo(card);
        // True only if the card's LastDrawOpenCard refers to the card itself. The addresses are
        // compared, so an equal card elsewhere doesn't count.
        record.IsLastDrawOpenCard = card.LastDrawOpenCard.Get() == &card;
    });
    operate.OnChangeAffiliation.On(
        [this](Card& owner, const CardList& targets, int clan, const std::vector<int>& tribes) {
            auto& record = AddOf(ChangeAffiliation, owner, targets);
            record.Clan = clan;
            // Reads the first target below, so there must be one. Without tribes, the record's
            // Tribe stays untouched.
            if (!tribes.empty() && !targets.Empty()) {
                auto const& given = targets[0].SkillApplyInformation.Memory().TribeSkinInfo;
                // Whether the tribes are added is taken from the newest entry of the first target.
                // If it has no entry, the flag is false, and Last isn't called on an empty list.
                record.Tribe = {tribes, !given.Empty() && given.Last().IsAdd};
            }
            SetEffectData(record);
        });
    operate.OnChangeTroupeFlareAndAeroLance.On([this](Card& owner, const CardList& targets) {
        // A change without targets leaves no record.
        if (!targets.Empty()) AddOf(OnChangeTroupeFlareAndAeroLance, owner, targets);
    });
    // These events differ only in the type of their record. The event is taken by reference,
    // because the handler must be attached to the original, and the type is copied into the
    // handler.
    auto const follow = [this](auto& event, Type type) {
        event.On([this, type](Card& owner, const CardList& targets) {
            auto& record = AddOf(type, owner, targets);
            if (type != DepriveCantActivateFanfare) SetEffectData(record);
        });
    };
    follow(operate.OnGiveCantActivateFanfare, GiveCantActivateFanfare);
    follow(operate.OnDepriveCantActivateFanfare, DepriveCantActivateFanfare);
    follow(operate.OnLoseSkill, LoseSkill);
    // Like follow, but for events that have an owner and no targets.
    auto const ends = [this](auto& event, Type type) {
        event.On([this, type](Card& owner) { SetEffectData(AddOf(type, owner)); });
    };
    ends(operate.OnAttachShortageDeckWin, AttachShortageDeckWin);
    ends(operate.OnSpecialWin, SpecialWin);
    ends(operate.OnSpecialLose, SpecialLose);
}

// ---- attacks, damage, evolutions, fusions
void Recorder::FollowFights() {
    using enum ReplayOperationType;
    auto& action = battle_.context->events.action;
    auto& events = battle_.context->events.player;
    // The return type must be written out. Without it the lambda would return a copy, and the
    // damage set by OnAttackDamageComplete would be lost.
    auto const addAttack = [this](Type type, Card& attacker, Card& target) -> Record& {
        auto& record = Add(type, attacker.IsPlayer());
        record.CardIndex = attacker.Index;
        record.TargetIndexList = {target.Index};
        // an attack with a random target
        if (target.IsPlayer() == attacker.IsPlayer()) record.CardNameList = {GetName(target)};
        return record;
    };
    action.OnAttackStart.On([addAttack](Card& attacker, Card& target) { addAttack(AttackStart, attacker, target); });
    action.OnAttackDamageComplete.On([this, addAttack](Card& attacker, Card& target, int toTarget, int toAttacker) {
        auto& record = addAttack(Attack, attacker, target);
        record.DealDamageList = {toTarget};
        record.ReceiveDamage = toAttacker;
        // -1 means that the attack didn't heal. OnDrain replaces it, so a drain of 3 turns {-1}
        // into {3}.
        record.HealList = {-1};
        record.IsAttackerDead = attacker.IsDead();  // destroyed before the attack, so there is no fight
        record.IsTargetDead = target.IsDead();
        group_.isImmediate = true;
    });
    events.OnDrain.On([this](Side&, int heal) {
        // Only a drain that directly follows the attack's record is stored. If another record came
        // in between, the heal is ignored.
        if (auto* record = GetLatestJsonData(); record && record->Operation == Attack) record->HealList = {heal};
    });
    action.OnAttackProcessComplete.On([this](Card& attacker) {
        // Taken at the end of the attack process, so it shows the effects that the attacker has by
        // then.
        if (auto* record = Last({Attack})) record->CardInfo = InplayCardInfo(attacker, {.onlyEffect = true});
    });

    // Only opens the record with its owner. OnDamage fills it in once the results are known.
    events.OnSkillDamageStart.On([this](Side&, Card& owner) { AddOf(Damage, owner); });
    events.OnDamage.On([this](Side&, const CardList& targets, const std::vector<DamageResult>& results, bool isOldest) {
        auto* record = GetLatestJsonData();
        // The results belong to the record opened by OnSkillDamageStart, which must still be the
        // newest one.
        if (!record || record->Operation != Damage) return;
        record->CardNameList = NamesOf(targets);
        // Each result adds one entry to both lists, so equal positions belong together.
        for (auto const& result : results) {
            record->DealDamageList.push_back(result.DamageApplied);
            record->IsReflectionDamage.push_back(result.IsReflectedDamage);
        }
        record->IsOldestOption = isOldest;
        // Cards that this damage has removed before this event are waiting in the two lists and
        // are named here.
        SetDestroyAndBanishCard(*record);
        SetEffectData(*record);
    });
    events.OnHeal.On([this](Side&, Card& owner, const CardList& targets, const std::vector<int>& healed) {
        auto& record = AddOf(Heal, owner, targets);
        record.HealList = healed;
        SetEffectData(record);
    });
}
void Recorder::FollowEvolutions() {
    using enum ReplayOperationType;
    auto& action = battle_.context->events.action;
    auto& events = battle_.context->events.player;
    action.OnJustBeforeEvolution.On([this](Card& card) {
        auto& record = Add(Evolve, card.IsPlayer());
        // Asked before the card evolves, while its state is still the old one.
        record.IsNotConsumeEp = card.Self().CheckNotConsumeEpCard(card);
        if (card.IsChoiceEvolutionCard()) record.TransformCardId = card.CardId();
        // OnRightAfterEvolution completes this record. It is found through this pointer, because
        // other records may have been added in the meantime.
        group_.latestEvolveData = &record;
    });
    action.OnRightAfterEvolution.On([this](Card& card) {
        if (auto* record = group_.latestEvolveData) record->CardInfo = InplayCardInfo(card, {.onlyEffect = true});
    });
    // The evolved cards aren't stored yet. OnAfterSkillEvolve adds them when their new effects can
    // be read.
    events.OnBeforeSkillEvolve.On(
        [this](Side&, Card& owner, const CardList&) { group_.latestSkillEvolveData = &AddOf(SkillEvolve, owner); });
    events.OnEvolveMeWhenAttack.On([this](Side&, Card& card) {
        if (auto* record = group_.latestSkillEvolveData) record->EvolveMeWhenAttackIndex = card.Index;
    });
    events.OnAfterSkillEvolve.On([this](Side&, const CardList& targets) {
        auto* record = group_.latestSkillEvolveData;
        if (!record) return;
        // If the event comes again for the same record, the new list replaces the old one instead
        // of being appended.
        record->CardInfoList.clear();
        for (auto& card : targets) record->CardInfoList.push_back(InplayCardInfo(card, {.onlyEffect = true}));
    });
    action.OnBeforeFusion.On([this](Card& card, const CardList& ingredients) {
        auto& record = Add(CompFusion, card.IsPlayer());
        // CardInfo is the card that fuses, and CardInfoList has its ingredients.
        record.CardInfo = HandCardInfo(card);
        for (auto& ingredient : ingredients) record.CardInfoList.push_back(HandCardInfo(ingredient));
        group_.latestCompFusionData = &record;
    });
}

// ---- cards that leave play, recorded with the event that removes them
static int GetDestroyType(const BattleCardBase& card) {
    using enum DestroyType;
    auto const& death = card.DeathTypeInfo;
    // The first match wins, so the order matters. WhenDestroy with both DestroyedByKiller and
    // ChantDestroy gives WhenDestroyAndKiller, not ChantCount. Without WhenDestroy,
    // DestroyedByKiller comes before MysteriesDestroy. BurialRite outranks everything.
    auto const type = death.BurialRite                               ? BurialRite
                      : death.WhenDestroy && death.DestroyedByKiller ? WhenDestroyAndKiller
                      : death.WhenDestroy && death.ChantDestroy      ? ChantCount
                      : death.WhenDestroy && death.MysteriesDestroy  ? WhiteRitual
                      : death.WhenDestroy                            ? WhenDestroy
                      : death.DestroyedByKiller                      ? Killer
                      : death.MysteriesDestroy                       ? WhiteRitual
                                                                     : None;
    return int(type);
}
// Moves the cards that left play without a record of their own into this one. It is called by
// records of damage and power changes.
void Recorder::SetDestroyAndBanishCard(Record& record) {
    TakeInSkillSideLogData(record);
    record.DestroyCardNameList = NamesOf(_destroyCardList);
    // Adds one type per destroyed card, in the order of the names above. It depends on whether the
    // card has a skill that reacts to its destruction, not on the cause that GetDestroyType looks
    // at.
    for (auto& card : _destroyCardList)
        record.DestroyTypeList.push_back(
            int(card.Skills().ReactsTo(Timing::OnWhenDestroyStart) ? DestroyType::WhenDestroy : DestroyType::None));
    record.BanishCardNameList = NamesOf(_banishCardList);
    // Without clearing, the next record would name the same cards again.
    _destroyCardList.Clear();
    _banishCardList.Clear();
}
void Recorder::FollowLeavingCards() {
    using enum ReplayOperationType;
    auto& events = battle_.context->events.player;
    events.OnStartLeaveCard.On([this](Side&) { _isDuaringLeaveCard = true; });
    events.OnSkillDestroyOrBanish.On([this](Side&, Card& owner, bool isBurialRite, bool isOpen) {
        auto& record = AddOf(DestroyOrBanish, owner);
        record.IsBurialRite = isBurialRite;
        record.IsOpen = isOpen;
    });
    // The record starts without cards. RecordReturn and RecordBanish add them one by one, so this
    // event must come first.
    events.OnSkillReturn.On([this](Side& side) { Add(Return, side.IsPlayer); });
    events.OnDiscard.On(
        [this](Side& side, const CardList& cards) { Add(Discard, side.IsPlayer).CardNameList = NamesOf(cards); });
    events.OnDestroy.On([this](Side&, Card& card) { RecordDestroy(card); });
    events.OnBanish.On([this](Side&, Card& card) { RecordBanish(card); });
    events.OnReturn.On([this](Side&, Card& card) { RecordReturn(card); });
    events.OnPlayVoiceOnDeath.On([this](Side&, Card& card) {
        // The voice belongs to the move that removed the card. If there is no such record, it
        // isn't recorded.
        if (auto* record = Last({DestroyOrBanish, Damage, GainPowerDown, SetPowerDown, PowerUp, Return}))
            record->PlayVoiceOnDeathCard = GetName(card);
    });
}
// Returns the record of the move that removes the card. None: the next record names the card.
Recorder::Record* Recorder::RecordForLeavingCard() {
    using enum ReplayOperationType;
    _isDuaringLeaveCard = false;
    auto* record = GetLatestJsonData();
    // These three records exist before their cards leave, so they can take each card at once. If
    // the newest record is Damage and two cards die, both wait in _destroyCardList until OnDamage
    // names them together.
    if (!record || !IsOneOf(record->Operation, {Attack, DestroyOrBanish, Return})) return nullptr;
    return record;
}
void Recorder::RecordDestroy(Card& card) {
    auto* record = RecordForLeavingCard();
    if (!record) return _destroyCardList.Add(card);
    TakeInSkillSideLogData(*record);
    // The card survived its destruction, so it is listed as indestructible and gets no destroy
    // type.
    if (!card.IsDead()) return record->IndestructibleCardNameList.push_back(GetName(card));
    record->DestroyCardNameList.push_back(GetName(card));
    // Pushed together with the name, so both lists stay equally long.
    record->DestroyTypeList.push_back(GetDestroyType(card));
}
void Recorder::RecordBanish(Card& card) {
    using enum ReplayOperationType;
    auto* record = RecordForLeavingCard();
    if (!record) return _banishCardList.Add(card);
    TakeInSkillSideLogData(*record);
    record->BanishCardNameList.push_back(GetName(card));
    // An open banish shows the card, so its full info is stored as well.
    if (record->Operation == DestroyOrBanish && record->IsOpen)
        record->CardInfoList.push_back(CreateCardInfo(card, {.isUpdate = true}));
    // A card that is banished while it should return is in both lists, so the replay still knows
    // that the return affected it.
    if (record->Operation == Return) record->CardNameList.push_back(GetName(card));
}
void Recorder::RecordReturn(Card& card) {
    using enum ReplayOperationType;
    auto* record = RecordForLeavingCard();
    // Unlike destroyed and banished cards, a returned card doesn't wait for a later record.
    if (!record || record->Operation != Return) return;
    TakeInSkillSideLogData(*record);
    record->CardNameList.push_back(GetName(card));
    // RecordAddToHand would store the info for either side, so this test keeps the opponent's card
    // to its name alone.
    if (card.IsPlayer()) RecordAddToHand(*record, card, ShortCardInfo(card));
}
}  // namespace battle
