// Moves cards between the zones of their side, and triggers the skills that react.
#include "battle/moves/card_movements.h"

#include <stdexcept>

#include "battle/model/battle_log.h"
#include "battle/moves/card_actions.h"
#include "battle/moves/leaving_play.h"
#include "battle/moves/short.h"
#include "battle/moves/turn_flow.h"
#include "battle/rule_types.h"
#include "battle/skill/run/skill_triggers.h"
#include "masterdata/cards/card_base_prm.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
// The zone that the card is in: board, hand or deck.
static CardZone* ZoneOf(const BattleCardBase& card) {
    auto& side = card.Self();
    // The class card shares the board list, so it counts as on the board here. A card in the
    // cemetery, in the banished list or in no zone gives null, which the callers take as nothing
    // to move.
    for (auto* zone : {&side.ClassAndInPlayCardList, &side.HandCardList, &side.DeckCardList})
        if (zone->Has(card)) return zone;
    return nullptr;
}
static void ShowCounts(BattlePlayerBase& side) { side.GetBattle().context->VfxCreator(side).UpdateStatusPanel(side); }

// ---- entry point
Vfx CardManagement(BattleCardBase& card, SkillProcessor& queue, CARD_MANAGEMENT management, const MoveOptions& how) {
    auto const& store = card.SkillApplyInformation;
    auto const destroy = [&] { return DestroyManagement(card, queue, how); };
    auto const banish = [&] { return BanishManagement(card, queue, how); };
    // This ability outranks DestroyByBanish. With both on a card, a destroy request stays a
    // destroy, and a banish request becomes one too.
    bool const isDestroyedInstead = store.Has(Ability::BanishByDestroy);
    switch (management) {
        case CARD_MANAGEMENT::DESTROY:
            if (isDestroyedInstead || !store.Has(Ability::DestroyByBanish)) return destroy();
            // The destroy has turned into a banish, but an indestructible card still resists when
            // the cause is a skill: its destroyed flag is cleared and it stays where it is.
            // Without that cause it is banished.
            if (!store.Has(Ability::Indestructible) || !card.IsDestroyedBySkill) return banish();
            ResetFlagCardAsDestroyed(card);
            return {};
        case CARD_MANAGEMENT::BANISH:
            return isDestroyedInstead ? destroy() : banish();
        case CARD_MANAGEMENT::RETURN:
            // Recorded before the abilities are looked at, so a return that ends as a banish or a
            // destroy is in this list as well.
            card.Self().GameReturnedCards.Add(card.GetBattle().Stamp(card));
            card.ReturnedSkill = how.skill;
            if (store.Has(Ability::ReturnByBanish)) {
                if (!isDestroyedInstead) {
                    // The options belong to the caller, so a copy carries isReturn, which
                    // BanishManagement hands on to the card's Banish.
                    auto instead = how;
                    instead.isReturn = true;
                    return BanishManagement(card, queue, instead);
                }
                // Both replacements apply here: return becomes banish, and banish becomes destroy.
                // An indestructible card can't take that last step, so it falls through to the
                // ordinary return below.
                if (!store.Has(Ability::Indestructible)) {
                    card.FlagCardAsDestroyedBySkill();
                    return destroy();
                }
            }
            return ReturnCardManagement(card, queue, how.skill);
        default:
            return {};  // handled in summoning.h
    }
}

// ---- destroying and discarding
static Vfx DestroyCard(BattleCardBase& card, SkillProcessor& queue, const MoveOptions& how, Vfx& lastWords) {
    // Does the state change for both DestroyManagement and DiscardManagement. A card in hand takes
    // the short discard path, and a card on the board the full leaving sequence. lastWords is
    // filled in the board case alone, and the caller decides where it is shown.
    auto& side = card.Self();
    auto const& store = card.SkillApplyInformation;
    // Indestructible holds against skills, and not when MysteriesDestroy is set. Fields that have
    // used themselves up are let through as well: a chant field whose count is 0 goes, while one
    // with count 2 stays.
    if (store.Has(Ability::Indestructible) && card.IsDestroyedBySkill && !card.DeathTypeInfo.MysteriesDestroy) {
        bool const isExhausted = card.IsChantField() && card.ChantCount() < 1;
        bool const isSpentRitual =
            card.IsField() && store.WhiteRitualCount == 0 && card.IsTribe(int(quivel::TribeType::WHITE_RITUAL));
        if (!isExhausted && !isSpentRitual) {
            ResetFlagCardAsDestroyed(card);
            // With the flag cleared, a card that still counts as dead has another cause for it, so
            // the destruction goes on.
            if (!card.IsDead()) return {};
        }
    }
    if (side.HandCardList.Has(card)) {
        // Registered while the card is still in the hand, before CardToCemetery takes it out.
        queue.Register(CreateProcessInfo(card, {Timing::OnDisCardStart}));
        return CardToCemetery(card, {.skill = how.skill});
    }
    if (!side.ClassAndInPlayCardList.Has(card)) return {};

    side.TurnDestroyCards.Add(card.GetBattle().Stamp(card));
    side.GameLeftCards.Add(card);
    // Runs while the card is still in the board list. CardToCemetery is what takes it out, and
    // RemoveFromInPlayAfter follows once it is gone.
    Sequence all = card.RemoveFromInPlay();
    all.Add(CardToCemetery(card, how));
    // The leave and destroy entries are built here but registered further down, after the board
    // change has been handled. Leave is registered ahead of destroy.
    auto leave = CreateProcessInfo(card, {Timing::OnWhenLeave});
    auto [shown, destroyed] = CreateWhenDestroyInfo(card, queue);
    lastWords = std::move(shown);
    if (card.HasSkillWhenDestroy()) {
        bool isKnown = false;
        // Compared by Index, so each Index is added once. If a card with Index 12 is already
        // listed, a further death with Index 12 leaves the list as it is.
        for (auto& other : side.DestroyedWhenDestroyCards) isKnown = isKnown || other.Index == card.Index;
        if (!isKnown) side.DestroyedWhenDestroyCards.Add(card);
    }
    all.Add(RemoveFromInPlayAfter(card, queue));
    all.Add(StartSkillWhenChangeInplay(side, queue));
    queue.Register(std::move(leave), true);
    queue.Register(std::move(destroyed), true);
    SetDestroyedBySkillList(card, how.skill);
    // The other cards are asked last, when the card's own leave and destroy skills are already
    // registered.
    StartSkillWhenDestroyOther(side, card, queue);
    return all;
}
Vfx DestroyManagement(BattleCardBase& card, SkillProcessor& queue, const MoveOptions& how) {
    auto& side = card.Self();
    // Destroying a card in hand is a discard of one card, so the rest of the side can react to it
    // as such.
    if (side.HandCardList.Has(card)) return DiscardManagement({&card}, queue, how);
    if (!side.ClassAndInPlayCardList.Has(card)) return {};
    Events(side).OnStartLeaveCard(side);
    Vfx lastWords;
    Sequence all = DestroyCard(card, queue, how, lastWords);
    // The last words are handed over instead of being added here, so DestroyInPlay can place them
    // within its own sequence.
    all.Add(DestroyInPlay(card, queue, std::move(lastWords)));
    Events(side).OnDestroy(side, card);
    return all;
}
// Remaining cards react to the discard.
static Vfx DisCards(BattlePlayerBase& side, const CardList& targets, SkillProcessor& queue, SkillBase* skill) {
    constexpr TimingMask discard{Timing::OnDisCardOtherStart};
    Parallel all;
    for (auto& card : targets) {
        all.Add(DestroyInHand(card, queue));
        card.DiscardedSkill = skill;
    }
    // Each listener gets one entry for the whole discard. If three cards go at once, a listener
    // reacts once, with all three in Discards. The discarded cards are skipped, because
    // DestroyCard has already registered their own reaction.
    for (auto& listener : GetCardsOrderBySkillActivation(side, discard, {Zone::Hand, Zone::ClassAndInPlay})) {
        if (targets.Has(listener)) continue;
        Happened event;
        event.Discards = targets;
        queue.Register(CreateProcessInfo(listener, discard, event));
    }
    return all;
}
Vfx DiscardManagement(const CardList& cards, SkillProcessor& queue, const MoveOptions& how) {
    // Only the first card is tested, so the caller must make sure that the others are in hand too.
    // The list must not be the side's own HandCardList, because the loop below takes cards out of
    // that one.
    if (cards.Empty() || !cards[0].IsInHand()) return {};
    Sequence all;
    for (auto& card : cards) {
        Vfx lastWords;
        all.Add(DestroyCard(card, queue, how, lastWords));
        all.Add(std::move(lastWords));
    }
    // Comes after the loop, so that the whole batch has been moved before the remaining cards
    // react.
    all.Add(DisCards(cards[0].Self(), cards, queue, how.skill));
    return all;
}

// ---- banishing
static Vfx BanishCard(BattleCardBase& card, SkillProcessor& queue, BanishPlace place, const MoveOptions& how) {
    auto& side = card.Self();
    // Registers nothing for a card without an OnWhenBanish skill. The card appears in its own
    // event both as the banished card and as a card that left.
    auto const registerBanish = [&] {
        if (!card.Skills().ReactsTo({Timing::OnWhenBanish})) return;
        Happened event;
        event.BanishedCard = &card;
        event.LeftCards.Add(card);
        queue.Register(CreateProcessInfo(card, {Timing::OnWhenBanish}, event), true);
    };
    Sequence all;
    // The three places differ in who is registered here. From the board it is the card itself and
    // then the others, from the hand the others, and from the deck the card itself.
    if (place == BanishPlace::Field) {
        // Leave comes before banish, and both are registered before the card moves, unlike in
        // DestroyCard, where they follow the move.
        queue.Register(CreateProcessInfo(card, {Timing::OnWhenLeave}), true);
        registerBanish();
        all.Add(card.RemoveFromInPlay());
        all.Add(CardToBanishZone(card, how));
        all.Add(RemoveFromInPlayAfter(card, queue));
        StartSkillWhenBanishOther(side, card, queue, true);
    } else if (place == BanishPlace::Hand) {
        all.Add(CardToBanishZone(card, how));
        StartSkillWhenBanishOther(side, card, queue, false);
    } else if (place == BanishPlace::Deck) {
        registerBanish();
        all.Add(CardToBanishZone(card, how));
        all.Add(side.GetBattle().context->VfxCreator(side).CreateDeckChange(side));
    }
    all.Add(StartSkillWhenChangeInplay(side, queue));
    return all;
}
Vfx BanishManagement(BattleCardBase& card, SkillProcessor& queue, const MoveOptions& how) {
    auto& side = card.Self();
    auto const* zone = ZoneOf(card);
    // Worked out before anything moves, because ZoneOf gives null once the card is in the banished
    // list. The class card is ruled out explicitly, since it lies in the same list as the cards in
    // play.
    auto const place = !zone || card.IsClass()                ? BanishPlace::None
                       : zone == &side.ClassAndInPlayCardList ? BanishPlace::Field
                       : zone == &side.HandCardList           ? BanishPlace::Hand
                                                              : BanishPlace::Deck;
    Events(side).OnStartLeaveCard(side);
    Sequence all;
    if (place != BanishPlace::None) {
        SetBanishedInfo(card, place);
        // Has to come before BanishCard, while the card is still on the board. Cards in the hand
        // or deck skip it.
        if (place == BanishPlace::Field) all.Add(AllSkillEffectStop(card));
        all.Add(BanishCard(card, queue, place, how));
        if (place == BanishPlace::Field) {
            all.Add(card.Banish(queue, how.isReturn));
        } else if (place == BanishPlace::Hand) {
            auto shown = BanishInHand(card, queue);
            // Loading goes first in the sequence, so that it is done when the main part is shown.
            all.Add(std::move(shown.loading));
            all.Add(std::move(shown.main));
        } else {
            all.Add(BanishInDeck(card, queue));
        }
    }
    Events(side).OnBanish(side, card);
    return all;
}

// ---- returning to the hand
static Vfx FieldCardToHandCard(BattleCardBase& card, SkillBase* skill) {
    auto& side = card.Self();
    Sequence all = card.RemoveFromInPlay();
    // No room in the hand: the card goes to the cemetery instead. The special type keeps
    // CardToCemetery from logging it as a destroyed follower.
    if (IsHandFull(side)) {
        all.Add(CardToCemetery(card, {.skill = skill}, CEMETERY_TYPE::FIELD_RETURN_HAND_OVER));
    } else {
        // HandCardAddList doesn't take the card out of its old zone, so it must happen here.
        // CardToCemetery in the other branch does it itself.
        side.ClassAndInPlayCardList.Remove(card);
        all.Add(HandCardAddList(card, NetworkCardPlaceState::Field, {.skill = skill}));
    }
    return all;
}
static Vfx ReturnCard(BattleCardBase& card, SkillProcessor& queue, SkillBase* skill) {
    auto& side = card.Self();
    // Read once, before the move. With one free place the hand can be full after the card arrives,
    // and asking again would then wrongly say that it had no room.
    bool const isFull = IsHandFull(side);
    Happened event;
    if (!isFull) {
        card.DrawTurn = side.NextOwnTurn();
        event.InHandCard.Add(card);
    }
    // The snapshot is taken before ReturnCard and the move, so it shows the card as it was on the
    // board.
    side.GameLeftCards.Add(card.Snapshot());
    // An attached skill leaves ReturnSkillCard as it was, as does a return by a rule.
    if (skill && !skill->IsAttachedSkill) side.ReturnSkillCard = skill->OwnerCard;
    queue.Register(CreateProcessInfo(card, {Timing::OnWhenLeave}), true);
    auto returned = CreateProcessInfo(card, {Timing::OnWhenReturnStart});

    // The battle changes in the order of these calls: ReturnCard, the move, then
    // RemoveFromInPlayAfter. Putting the results in a Parallel affects just how they are shown.
    Sequence own = card.ReturnCard(queue);
    Parallel all = FieldCardToHandCard(card, skill);
    own.Add(RemoveFromInPlayAfter(card, queue, true));
    all.Add(std::move(own));
    Events(side).OnAfterReturnCardEvent(side, card);
    Events(side).OnLeaveAfterEvent(side, card);
    queue.Register(std::move(returned), true);
    CardList const inHand{&card};
    Sequence result(std::move(all));
    // The options point to the locals inHand and event, so both must live until the call below.
    // The timing for arriving in the hand is added only if the card really got there.
    ChangeInplayOptions change{.inHand = &inHand, .event = &event};
    if (!isFull) change.more = {Timing::OnWhenAddToHand};
    result.Add(StartSkillWhenChangeInplay(side, queue, change));
    StartSkillWhenReturnOther(side, card, queue);
    return result;
}
Vfx ReturnCardManagement(BattleCardBase& card, SkillProcessor& queue, SkillBase* skill) {
    auto& side = card.Self();
    // The class card can't return, and neither can a card outside the board. Such a request is
    // traced and changes nothing, and no event fires.
    if (card.IsClass() || !side.ClassAndInPlayCardList.Has(card)) {
        side.GetBattle().context->Trace("a card that is not in play was to return to the hand");
        return {};
    }
    Events(side).OnStartLeaveCard(side);
    Vfx shown = ReturnCard(card, queue, skill);
    Events(side).OnReturn(side, card);
    return shown;
}

// ---- to hand, cemetery and banished cards
Vfx HandCardAddList(BattleCardBase& card, NetworkCardPlaceState from, const MoveOptions& how) {
    // The caller has to check the hand limit and take the card out of its old zone first. The
    // first event fires before the card is in HandCardList, the second when it is there and
    // started.
    auto& side = card.Self();
    side.InHandCards.Add(card);
    Events(side).OnAddHandCardEvent(side, card, from, how.isOpen, how.skill);
    side.HandCardList.Add(card);
    Vfx shown = side.GetBattle().context->View(card).LoadResource();
    side.StartBattleHandCard(card);
    Events(side).OnAddHandCardAfterEvent(side);
    ShowCounts(side);
    return shown;
}
Vfx CardToCemetery(BattleCardBase& card, const MoveOptions& how, CEMETERY_TYPE cemeteryType) {
    auto& side = card.Self();
    auto& context = *side.GetBattle().context;
    // A card that is already in the cemetery, or in no zone, is left alone, so a repeated call
    // doesn't add it twice.
    auto* zone = side.CemeteryList.Has(card) ? nullptr : ZoneOf(card);
    if (!zone) return {};
    // Fires before the removal, so listeners still find the card in its old zone.
    Events(side).OnAddCemeteryEvent(side, card, cemeteryType, false, how.skill);
    zone->Remove(card);
    if (zone == &side.HandCardList) side.StopBattleHandCard(card);
    // Logs units that come from the board. Discards and cards sent back to a full hand are left
    // out.
    if (zone == &side.ClassAndInPlayCardList && cemeteryType != CEMETERY_TYPE::FIELD_RETURN_HAND_OVER && card.IsUnit())
        context.Log().AddLogDestFollower(card);
    side.CemeteryList.Add(card);
    Sequence all;
    // The class card does enter the list, but without unloading its view or firing the events for
    // leaving.
    if (!card.IsClass()) {
        all.Add(context.View(card).UnloadResource());
        all.Add(Events(side).OnAddCemeteryAfterEvent(side));
        Events(side).OnLeaveAfterEvent(side, card);
    }
    if (how.isRandom) side.PredictionCemeteryRandomCards.Add(card);
    ShowCounts(side);
    UpdateHandCardsPlayability(side);
    return all;
}
Vfx CardToBanishZone(BattleCardBase& card, const MoveOptions& how) {
    auto& side = card.Self();
    // Set ahead of the checks, so it holds even if the card turns out to be banished already.
    card.DeathTypeInfo.BanishDestroy = true;
    if (side.BanishList.Has(card)) return {};
    Events(side).OnAddBanishEvent(side, card, how.skill, how.isOpen);
    auto* zone = ZoneOf(card);
    if (!zone) return {};
    zone->Remove(card);
    if (zone == &side.HandCardList) side.StopBattleHandCard(card);
    // What gets counted depends on the old zone: cards from the board join GameLeftCards, and
    // cards from the deck raise DeckBanishCount.
    if (zone == &side.ClassAndInPlayCardList) side.GameLeftCards.Add(card.Snapshot());
    if (zone == &side.DeckCardList) ++side.DeckBanishCount;
    side.BanishList.Add(card);
    side.SkillBanishCards.Add(card);
    if (how.isRandom) side.PredictionBanishRandomCards.Add(card);
    Events(side).OnAddBanishAfterEvent(side, card);
    Events(side).OnLeaveAfterEvent(side, card);
    ShowCounts(side);
    UpdateHandCardsPlayability(side);
    return side.GetBattle().context->View(card).UnloadResource();
}

// ---- to the board
void NoteTribes(Vec<CardAndTribe>& moments, BattleCardBase& card) {
    auto& moment = moments.Add();
    moment.Card = card;
    auto const& declared = card.BaseParameter->Tribe;
    // The short way needs exactly one declared tribe and no tribe skin. Declared {3} without a
    // skin notes 3. With a skin, or with none or several declared, the current list from
    // card.Tribe() is used.
    if (declared.size() == 1 && card.SkillApplyInformation.Memory().TribeSkinInfo.Empty())
        moment.Tribes.Add(int(declared[0]));  // nearly always one tribe, which needs no list
    else
        for (int const tribe : card.Tribe()) moment.Tribes.Add(tribe);
}
static void AddInplayCard(BattleCardBase& card, const SummonOptions& how = {}) {
    auto& side = card.Self();
    side.ClassAndInPlayCardList.Add(card);
    // The class card and a card that gets off are on the board now, but don't count as summoned,
    // so the records below skip them.
    if (card.IsClass() || how.isGetoff) return;
    auto const stamp = side.GetBattle().Stamp(card);
    side.GameSummonCards.Add(stamp);
    NoteTribes(side.GameSummonMomentTribe, card);
    if (how.isReanimate) side.GameReanimatedCards.Add(stamp);
}
Vfx PickCard(BattleCardBase& card, SUMMON_TYPE summonType, const SummonOptions& how) {
    auto& side = card.Self();
    Events(side).OnPickCard(side, card);
    Vfx shown;
    // Only the token path gets all the options. The other three receive just the skill, so
    // isGetoff and isReanimate have no effect there. The deck case is the one that gives something
    // to show.
    switch (summonType) {
        case SUMMON_TYPE::TOKEN:
            TokenToField(card, how);
            break;
        case SUMMON_TYPE::DECK:
            DeckCardToField(card, how.skill);
            shown = side.GetBattle().context->VfxCreator(side).CreateDeckChange(side);
            break;
        case SUMMON_TYPE::HAND:
            HandCardToField(card, how.skill);
            break;
        case SUMMON_TYPE::DESTROYED:
            DestroyedToField(card, how.skill);
            break;
    }
    Events(side).OnAfterPickCard(side);
    return shown;
}
void HandCardToField(BattleCardBase& card, SkillBase* skill) {
    auto& side = card.Self();
    // Checked before the first event, so a wrong card throws without having changed anything.
    if (!side.HandCardList.Has(card)) throw std::invalid_argument("Target card was not found in hand cards.");
    Events(side).OnAddPlayCardEvent(side, card, false, skill);
    // Added to the board before it leaves the hand. In between it is in both lists, and ZoneOf
    // would answer with the board.
    AddInplayCard(card);
    side.HandCardList.Remove(card);
    side.StopBattleHandCard(card);
    Events(side).OnAddPlayCardAfterEvent(side);
    ShowCounts(side);
    Events(side).OnSummonAfterEvent(side, card);
}
void DeckCardToField(BattleCardBase& card, SkillBase* skill) {
    auto& side = card.Self();
    // As with the hand, the check comes before any change. The new deck size is not shown here;
    // PickCard adds that.
    if (!side.DeckCardList.Has(card)) throw std::invalid_argument("Target card is not found from deck cards.");
    Events(side).OnAddPlayCardEvent(side, card, false, skill);
    AddInplayCard(card);
    side.DeckCardList.Remove(card);
    Events(side).OnSummonAfterEvent(side, card);
}
void DestroyedToField(BattleCardBase& card, SkillBase* skill) {
    auto& side = card.Self();
    if (!side.CemeteryList.Has(card) && !side.NecromanceZoneList.Has(card))
        throw std::invalid_argument("Target card is not found from destroyed cards.");
    // The card is revived before the first event, so listeners and the board don't get a dead
    // card.
    ReviveCard(card);
    Events(side).OnAddPlayCardEvent(side, card, false, skill);
    AddInplayCard(card);
    // The card may be in just one of these lists, so it is removed from both.
    side.CemeteryList.Remove(card);
    side.NecromanceZoneList.Remove(card);
    ShowCounts(side);
    Events(side).OnSummonAfterEvent(side, card);
}
bool TokenToField(BattleCardBase& card, const SummonOptions& how) {
    auto& side = card.Self();
    int inPlay = 0;
    // The class card is in the list but takes no place, so it isn't counted. On a full board
    // nothing has changed and no event has fired when false is returned. The other moves to the
    // board don't check for room.
    for (auto& other : side.ClassAndInPlayCardList) inPlay += !other.IsClass();
    if (inPlay >= BattlePlayerBase::MAX_NUM_IN_PLAY_CARDS) return false;
    Events(side).OnAddPlayCardEvent(side, card, how.isGetoff, how.skill);
    AddInplayCard(card, how);
    Events(side).OnSummonAfterEvent(side, card);
    return true;
}

// ---- replacing a card
Vfx ReplaceInPlay(BattleCardBase& original, BattleCardBase& now, SkillProcessor& queue, const ReplaceOptions& how) {
    auto& side = original.Self();
    int const at = side.ClassAndInPlayCardList.IndexOf(original);
    if (at < 0) return {};
    // The new card takes over the exact position, so the order of the board and the number of
    // cards stay the same. The original is out of the list before its RemoveFromInPlay runs, and
    // it goes to neither the cemetery nor the banished list here.
    side.ClassAndInPlayCardList.Replace(at, now);
    Sequence all = original.RemoveFromInPlay();
    all.Add(RemoveFromInPlayAfter(original, queue));
    CardList const inPlay{&now};
    // A metamorphosed card is reported as a replacement without a summon, any other as both.
    all.Add(StartSkillWhenChangeInplay(side, queue,
                                       {.inPlay = &inPlay, .isSummon = !how.isMetamorphose, .isReplace = true}));
    if (how.isMetamorphose) Events(side).OnMetamorphoseAfterEvent(side, original, now);
    return all;
}
Vfx ReplaceInHand(BattleCardBase& original, BattleCardBase& now, SkillProcessor& queue) {
    auto& side = original.Self();
    int const at = side.HandCardList.IndexOf(original);
    if (at < 0) return {};
    // The position in the hand is kept. There is nothing to show from here, so the result is empty
    // in both cases.
    side.HandCardList.Replace(at, now);
    StartSkillWhenChangeInplaySelfHand(side, {&now}, queue);
    return {};
}
}  // namespace battle
