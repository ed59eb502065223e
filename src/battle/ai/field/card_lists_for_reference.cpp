/*
 * Keeps the cards of a field in lists by role, so that scripts can go through them without
 * collecting them each time. Cards that enter play are appended and counted in ChangesSinceOrder,
 * and PutInOrder rebuilds the lists in their proper order. Cards that left are stored here only if
 * they left on this field; the getters put those of the past field in front. Tag holders have no
 * lists: a card stores its holder types in HolderOf, and HolderTypes tells quickly whether a type
 * can occur at all.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/field/ai_virtual_field.h"

namespace battle::ai {
// ---- lists by role
void CardListsForReference::PutInOrder() {
    // The lists are part of the field, so the field can be found from their address. Its own lists
    // of hands and cards in play decide the order here.
    auto& field = AIVirtualField::Of(this);
    // Just the six lists by role are rebuilt. Those of cards that left and the stored tag holders
    // stay as they are.
    for (auto* list : {&BothClassAndInplayCards, &BothInplayCards, &AllyClassAndInplayCards, &AllAllyCards,
                       &EnemyClassAndInplayCards, &AllReferableCards})
        list->Clear();
    auto const add = [](AIVirtualCard& card, std::initializer_list<AICards*> lists) {
        for (auto* list : lists) list->Add(card);
    };
    add(*field.AllyClass, {&AllReferableCards, &BothClassAndInplayCards, &AllyClassAndInplayCards, &AllAllyCards});
    add(*field.EnemyClass, {&AllReferableCards, &BothClassAndInplayCards, &EnemyClassAndInplayCards});
    // The enemy's hand is left out on purpose: methods that need it read EnemyHandCards
    // themselves.
    for (auto& card : field.AllyHandCards) add(card, {&AllReferableCards, &AllAllyCards});
    for (auto& card : field.AllyInplayCards)
        add(card,
            {&AllReferableCards, &BothClassAndInplayCards, &AllyClassAndInplayCards, &AllAllyCards, &BothInplayCards});
    for (auto& card : field.EnemyInplayCards)
        add(card, {&AllReferableCards, &BothClassAndInplayCards, &EnemyClassAndInplayCards, &BothInplayCards});
    ChangesSinceOrder = 0;
}
// Appending breaks the proper order: with ally A and enemy X in play, a new ally B comes after X,
// while PutInOrder would put it between them. The counter records that.
static void EnterPlay(CardListsForReference& lists, AICards& side, AIVirtualCard& card) {
    ++lists.ChangesSinceOrder;
    lists.BothClassAndInplayCards.Add(card);
    side.Add(card);
    // BothInplayCards has no leaders, in contrast to the two lists above.
    if (!card.IsLeader) lists.BothInplayCards.Add(card);
}
// Leaders are added first when a field is built, so their place is already right and no change is
// counted.
void CardListsForReference::AddAllyClass(AIVirtualCard& card) {
    AllReferableCards.Add(card);
    BothClassAndInplayCards.Add(card);
    AllyClassAndInplayCards.Add(card);
    AllAllyCards.Add(card);
    TagClassification(card);
}
void CardListsForReference::AddEnemyClass(AIVirtualCard& card) {
    AllReferableCards.Add(card);
    BothClassAndInplayCards.Add(card);
    EnemyClassAndInplayCards.Add(card);
    TagClassification(card);
}
void CardListsForReference::AddHandCard(AIVirtualCard& card) {
    // An enemy card is only classified by its tags, because these lists don't hold the enemy's
    // hand.
    if (card.IsAlly) {
        AllReferableCards.Add(card);
        AllAllyCards.Add(card);
        ++ChangesSinceOrder;
    }
    TagClassification(card);
}
// The card must already be in AllReferableCards and AllAllyCards from its time in the hand. Adding
// it there again would make loops visit it twice. It keeps its old place in both until PutInOrder
// runs.
void CardListsForReference::MoveHandCardToAllyInplay(AIVirtualCard& card) {
    EnterPlay(*this, AllyClassAndInplayCards, card);
    // Classified again, because on the field all tag types can count, while in the hand just two
    // do.
    TagClassification(card);
}
// For cards that come into play without having been in the hand, such as tokens. They first get
// the two entries that a hand card already has.
void CardListsForReference::AddAllyInplayCard(AIVirtualCard& card) {
    AllReferableCards.Add(card);
    AllAllyCards.Add(card);
    MoveHandCardToAllyInplay(card);
}
void CardListsForReference::RemoveAllyInplayCard(AIVirtualCard& card) {
    for (auto* list :
         {&AllReferableCards, &BothClassAndInplayCards, &AllyClassAndInplayCards, &AllAllyCards, &BothInplayCards})
        list->Remove(card);
    // Takes back the count from EnterPlay. Removing the newest card leaves the others in the order
    // they had before.
    --ChangesSinceOrder;  // only cards that were just added are removed
    RemoveTagClassification(card);
}
void CardListsForReference::AddEnemyInplayCard(AIVirtualCard& card) {
    AllReferableCards.Add(card);
    EnterPlay(*this, EnemyClassAndInplayCards, card);
    TagClassification(card);
}
void CardListsForReference::RemoveEnemyInplayCard(AIVirtualCard& card) {
    // The same lists that AddEnemyInplayCard fills; one left out here would keep a card that is no
    // longer in play.
    for (auto* list : {&AllReferableCards, &BothClassAndInplayCards, &EnemyClassAndInplayCards, &BothInplayCards})
        list->Remove(card);
    --ChangesSinceOrder;
    RemoveTagClassification(card);
}

// ---- cards that left; those from before are in the past field
static AICardList WithPast(const CardListsForReference& lists, auto&& ofLists) {
    AICardList all;
    // Past cards come first, so the result runs from older to newer. A past field has no past of
    // its own and returns just its own cards.
    if (auto const* past = AIVirtualField::Of(&lists).Past) all.AddAll(ofLists(past->CardListSet));
    all.AddAll(ofLists(lists));
    return all;
}
static void AddOnce(AICards& list, AIVirtualCard& card) {
    // Calling this twice for one card does no harm. The check covers just the given list, not the
    // cards of the past field.
    if (!card.IsLeader && !list.Has(card)) list.Add(card);
}
AICardList CardListsForReference::AllyDestroyedCards() const {
    return WithPast(
        *this, [](auto& lists) -> auto& { return lists.OwnDestroyed[true]; });
}
AICardList CardListsForReference::EnemyDestroyedCards() const {
    return WithPast(
        *this, [](auto& lists) -> auto& { return lists.OwnDestroyed[false]; });
}
AICardList CardListsForReference::AllyLeftCards() const {
    return WithPast(
        *this, [](auto& lists) -> auto& { return lists.OwnLeft[true]; });
}
AICardList CardListsForReference::EnemyLeftCards() const {
    return WithPast(
        *this, [](auto& lists) -> auto& { return lists.OwnLeft[false]; });
}
AICardList CardListsForReference::AllyBurialCards() const {
    return WithPast(
        *this, [](auto& lists) -> auto& { return lists.OwnBurial[true]; });
}
AICardList CardListsForReference::EnemyBurialCards() const {
    return WithPast(
        *this, [](auto& lists) -> auto& { return lists.OwnBurial[false]; });
}
// The only one of these lists that isn't split by side, so a caller that wants one side has to
// look at IsAlly.
AICardList CardListsForReference::BanishedCards() const {
    return WithPast(
        *this, [](auto& lists) -> auto& { return lists.OwnBanished; });
}
void CardListsForReference::AddDestroyedCard(AIVirtualCard& card, bool isDestroyTurn) {
    auto& list = OwnDestroyed[card.IsAlly];
    // Leaving early also protects DeadTurn: a second call for the same card can't change the turn
    // that the first one stored.
    if (card.IsLeader || list.Has(card)) return;
    if (card.IsAlly) card.DeadTurn = isDestroyTurn;
    list.Add(card);
}
void CardListsForReference::AddLeftCard(AIVirtualCard& card) { AddOnce(OwnLeft[card.IsAlly], card); }
void CardListsForReference::AddBurialCard(AIVirtualCard& card) { AddOnce(OwnBurial[card.IsAlly], card); }
void CardListsForReference::AddBanishedCard(AIVirtualCard& card) {
    // Unlike the methods above, this one reports a leader instead of ignoring it, and it doesn't
    // look for duplicates.
    if (card.IsLeader)
        LogError("AddBanishedCard() : Leader card is ilegal");
    else
        OwnBanished.Add(card);
}

// ---- replacing a card
static bool Replace(AICards& list, AIVirtualCard& source, AIVirtualCard& target) {
    // The new card, called source, takes the exact place of the old one, called target. The order
    // therefore stays valid, and ChangesSinceOrder needs no update.
    int const at = list.IndexOf(target);
    if (at < 0) return false;
    list.At(at) = source;
    return true;
}
void CardListsForReference::ReplaceInplayCard(bool isAlly, AIVirtualCard& replace_source,
                                              AIVirtualCard& replace_target) {
    // Both lists are checked before either is changed, so they can't end up with different cards.
    if (isAlly && (!AllyClassAndInplayCards.Has(replace_target) || !AllAllyCards.Has(replace_target)))
        LogError("ReplaceAllyInplayCard: Target card is not exist in AllAllyCards or AllyClassAndInplayCards");
    else if (isAlly)
        Replace(AllyClassAndInplayCards, replace_source, replace_target),
            Replace(AllAllyCards, replace_source, replace_target);
    else if (!Replace(EnemyClassAndInplayCards, replace_source, replace_target))
        LogError("ReplaceEnemyInplayCard: Target card is not exist in EnemyClassAndInplayCards");
    // These lists are used by both sides. The target has to be a card in play and not a leader,
    // since BothInplayCards never gets leaders and the replacement there would be logged as an
    // error.
    const std::pair<AICards*, const char*> shared[] = {{&AllReferableCards, "AllReferableCards"},
                                                       {&BothClassAndInplayCards, "BothClassAndInplayCards"},
                                                       {&BothInplayCards, "BothInplayCards"}};
    for (auto const& [list, name] : shared)
        if (!Replace(*list, replace_source, replace_target))
            LogError(std::string("ReplaceInplayCard: Target card is not exist in ") + name);
    // The old card gives up its holder types, and the new one gets those that follow from its own
    // tags.
    RemoveTagClassification(replace_target);
    TagClassification(replace_source);
}
void CardListsForReference::ReplaceAllyHandCard(AIVirtualCard& replace_source, AIVirtualCard& replace_target) {
    if (!replace_target.IsAlly) {
        LogError("ReplaceAllyHandCard: Target card is not AllyCards");
        return;
    }
    // A hand card is in these two lists only. Returning before the first replacement means that
    // either both change or neither does.
    if (!AllReferableCards.Has(replace_target) || !AllAllyCards.Has(replace_target)) {
        LogError("ReplaceAllyHandCard: Target card is not exist in AllyCards");
        return;
    }
    Replace(AllReferableCards, replace_source, replace_target);
    Replace(AllAllyCards, replace_source, replace_target);
    RemoveTagClassification(replace_target);
    TagClassification(replace_source);
}

// ---- tag holders; each card stores what it holds, so there are no lists to update
namespace {
// Written from holder to tag types because that is easier to read. The code below turns it into a
// table from type to holder, so a lookup is a single array access.
struct HolderRow {
    AITagHolder Holder;
    std::initializer_list<AIPlayTagType> Types;
};
// clang-format off
constexpr auto HolderByType = [] {
    using enum AIPlayTagType;
    using Holder = AITagHolder;
    const HolderRow rows[] = {
        {Holder::WhenHeal, {HealDamage, HealBuff, HealToken, HealHeal, HealEvo, HealAttachTag}},
        {Holder::AttackByLife, {AttackByLife}},
        {Holder::AttackableClass, {AttackableClass}},
        {Holder::Break, {BreakBuff, BreakHeal, BreakDamage, BreakDestroy, BreakAttachTag, BreakAddStack}},
        {Holder::OtherAttackBuff, {OtherAttackBuff}},
        {Holder::OtherAttackDamage, {OtherAttackDamage}},
        {Holder::OtherAttackToken, {OtherAttackToken}},
        {Holder::AllyPlayoutDamageBonus, {AllyPlayoutDamageBonus}},
        {Holder::OtherBreakBonus, {OtherBreakBonus}},
        {Holder::OtherBanishBonus, {OtherBanishBonus}},
        {Holder::OtherLeaveBonus, {OtherLeaveBonus}},
        // Only those that act at the end of the enemy's turn.
        {Holder::EnemyTurnEnd, {TurnEndDestroy, TurnEndBanish, TurnEndDamage, TurnEndHeal, TurnEndSetMaxLife,
                                TurnEndDiscard, TurnEndBuff, TurnEndSubtractCountdown, TurnEndToken, TurnEndBounce,
                                TurnEndAddDeck, TurnEndEvo, TurnEndDraw, TurnEndShield, TurnEndDamageClip,
                                TurnEndMetamorphose, TurnEndRemoveTag}},
        {Holder::AfterDiscard, {DiscardDamage, DiscardHeal, AllyDiscardBonus}},
        {Holder::WhenLeaveOther, {OtherLeaveDamage}},
        {Holder::Banish, {OtherBanishToken, OtherBanishAddCemetery}},
        {Holder::GetOn, {GetOn}},
        {Holder::WhenGetOff, {GetOffMetamorphose}},
        {Holder::OtherSummon, {OtherSummonDamage, OtherSummonRush, OtherSummonGuard, OtherSummonQuick,
                               OtherSummonKiller, OtherSummonBanish, OtherSummonHeal, OtherSummonBuff, OtherSummonEvo,
                               OtherSummonDamageCut, OtherSummonDamageClip, OtherSummonSubtractCountdown,
                               OtherSummonAttachTag}},
        {Holder::RemoveTag, {RemoveTag}},
        {Holder::Bounce, {BounceDamage}},
        {Holder::RallyCountPlus, {RallyCountPlus}},
        {Holder::ForceAttackUnit, {ForceAttackUnit}},
        {Holder::WhenNecromance, {NecromanceAttachTag, NecromanceAddCemetery, NecromanceDamage, NecromanceHeal}},
        {Holder::Resonance, {ResonanceDamage, ResonanceHeal, ResonanceAttachTag}},
        {Holder::TurnStart, {TurnStartAttachTag, TurnStartSubtractCountdown, TurnStartDamageCut, TurnStartShield,
                             TurnStartDamage}},
        {Holder::SelfTurnEnd, {TurnEndAttachTag}},
        {Holder::ForceBerserk, {ForceBerserk}},
        {Holder::RemoveByDestroy, {RemoveByDestroy}},
        {Holder::WhenChangeInplay, {ChangeInplayAttachTag, ChangeInplayImmediateRemoveByBanish,
                                    ChangeInplayImmediateRemoveByDestroy, ChangeInplayCannotPlay,
                                    ChangeInplayImmediateShield, ChangeInplayImmediateDamageCut,
                                    ChangeInplayImmediateDamageClip, ChangeInplayImmediateLifeLowerLimit,
                                    ChangePpTotalBuff}},
        {Holder::OtherDamaged, {OtherDamagedDamage, OtherDamagedHeal, OtherDamagedSetMaxLife,
                                OtherDamagedSubtractCountdown}},
        {Holder::OtherEvo, {OtherEvoBuff, OtherEvoDamage, OtherEvoBanish, OtherEvoSubtractCountdown, OtherEvoEvo,
                            OtherEvoToken, OtherEvoShield, SelfAndOtherEvoDamage, SelfAndOtherEvoAttachTag}},
        {Holder::OtherPlay, {OtherPlayAttachTag, OtherPlayEvo, OtherPlayDamage, OtherPlayRecoverPp, OtherPlayDestroy,
                             OtherPlayBuff, OtherPlayQuick}},
        {Holder::MoveFirstBonus, {MoveFirstBonus}},
    };
    std::array<AITagHolder, std::size_t(AIPlayTagType::Count)> holders{};
    // Types without a row must give None, and this doesn't rely on None being the value of a
    // zeroed entry.
    for (auto& holder : holders) holder = Holder::None;
    // A type can have one holder only. If it were in two rows, the later row would win.
    for (auto const& row : rows)
        for (auto const type : row.Types) holders[std::size_t(type)] = row.Holder;
    return holders;
}();
// clang-format on
bool IsPermitInHandTagHolder(AIPlayTagType type, const AIVirtualCard& card) {
    // These two types already count while the card is in the hand; the others wait until it is on
    // the field.
    return card.IsInHand && (type == AIPlayTagType::MoveFirstBonus || type == AIPlayTagType::TurnEndAttachTag);
}
void Hold(CardListsForReference& lists, AIVirtualCard& card, AITagHolder holder) {
    if (holder == AITagHolder::None) return;
    card.HolderOf.Add(holder);
    // Remembers that this type occurred on some card, which lets the searches below stop at once
    // for types that never did.
    lists.HolderTypes.Add(holder);
}
}  // namespace

AITagHolder CardListsForReference::ConvertTagTypeToTagHolderReferenceType(const AIPlayTag& tag,
                                                                          const AIVirtualCard& owner) {
    // As an unsigned number a negative type becomes very large, so one comparison catches values
    // below and above the table.
    if (unsigned(tag.Type) >= HolderByType.size()) return AITagHolder::None;
    auto const holder = HolderByType[std::size_t(tag.Type)];
    if (holder != AITagHolder::EnemyTurnEnd) return holder;
    // The table can't decide this case, because it depends on the arguments of the tag. Without a
    // stated turn the tag doesn't count.
    auto const* isAllyTurn = tag.ArgumentExpressions ? tag.ArgumentExpressions->IsAllyTurn() : nullptr;
    // The tag counts if its turn belongs to the other side than the owner. For an ally owner
    // (true), a stated turn of false gives EnemyTurnEnd, and true gives None.
    return isAllyTurn && *isAllyTurn != owner.IsAlly ? holder : AITagHolder::None;
}
// IsOnField and IsInHand have to be up to date before this is called, because they decide which
// tags count. It only adds holder types; RemoveTagClassification is the counterpart.
void CardListsForReference::TagClassification(AIVirtualCard& card) {
    for (auto const* tag : card.Tags.Tags())
        if (card.IsOnField || IsPermitInHandTagHolder(tag->Type, card))
            Hold(*this, card, ConvertTagTypeToTagHolderReferenceType(*tag, card));
}
void CardListsForReference::TagClassificationWhenAttachTag(AIVirtualCard& card, const AIPlayTag& attachedTag) {
    // Handles just the new tag, so the others needn't be gone through again. The place of the card
    // isn't checked here, unlike in TagClassification.
    Hold(*this, card, ConvertTagTypeToTagHolderReferenceType(attachedTag, card));
}
void CardListsForReference::RemoveCardFromTagHolder(AIVirtualCard& card, const AIPlayTag& removedTag) {
    auto const holder = ConvertTagTypeToTagHolderReferenceType(removedTag, card);
    // HolderTypes keeps the type, since other cards may still hold it. It can therefore name a
    // type that no card has any more, which costs a search but gives no wrong result.
    if (holder != AITagHolder::None) card.HolderOf.Remove(holder);
}
bool CardListsForReference::HasTagHolders(AITagHolder holder) const {
    // A missing type is a certain no. A present one only means that the cards have to be looked
    // at.
    if (!HolderTypes.Has(holder)) return false;
    auto const holds = [&](const AICards& cards) {
        for (auto& card : cards)
            if (card.HolderOf.Has(holder)) return true;
        return false;
    };
    // The enemy's hand is searched as well, because a card there can hold the types that count in
    // the hand.
    return holds(AllReferableCards) || holds(AIVirtualField::Of(this).EnemyHandCards);
}
AICardList CardListsForReference::GetTagHolders(AITagHolder holder) const {
    // The result is a list of its own, so a caller can change the field's lists while going
    // through it. It follows the order of AllReferableCards, with the enemy's hand at the end.
    AICardList holders;
    if (!HolderTypes.Has(holder)) return holders;
    for (auto& card : AllReferableCards)
        if (card.HolderOf.Has(holder)) holders.Add(card);
    for (auto& card : AIVirtualField::Of(this).EnemyHandCards)  // they aren't in AllReferableCards
        if (card.HolderOf.Has(holder)) holders.Add(card);
    return holders;
}
}  // namespace battle::ai
