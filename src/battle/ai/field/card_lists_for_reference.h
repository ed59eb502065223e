// `CardListsForReference`: the cards of a field by role, and which cards hold which kinds of tags. Dead cards stay in
// their lists, marked as dead. (card_lists_for_reference.cpp)
#pragma once
#include "battle/ai/field/ai_virtual_card.h"

namespace battle::ai {
struct CardListsForReference {
    AICards BothClassAndInplayCards, BothInplayCards, AllyClassAndInplayCards, AllAllyCards, EnemyClassAndInplayCards;
    AICards AllReferableCards;  // ally leader, enemy leader, ally hand, allies in play, enemies in play

    // All cards that left during this game. A field only stores those of its own moves, because the full lists grow
    // with the game. The others are in the past field.
    AICardList AllyDestroyedCards() const;
    AICardList EnemyDestroyedCards() const;
    AICardList AllyLeftCards() const;
    AICardList EnemyLeftCards() const;
    AICardList AllyBurialCards() const;
    AICardList EnemyBurialCards() const;
    AICardList BanishedCards() const;
    AICards OwnDestroyed[2], OwnLeft[2], OwnBurial[2], OwnBanished;  // [IsAlly]

    // Rebuilds the lists of a copied field, in this order: leaders, hand, allies in play, enemies in play. Between
    // copies, new cards are added at the end, and cards that leave the hand keep their place.
    void PutInOrder();
    int ChangesSinceOrder = 0;  // 0: the lists are in this order

    void AddAllyClass(AIVirtualCard&);
    void AddEnemyClass(AIVirtualCard&);
    void AddHandCard(AIVirtualCard&);
    void MoveHandCardToAllyInplay(AIVirtualCard&);
    void AddAllyInplayCard(AIVirtualCard&);
    void RemoveAllyInplayCard(AIVirtualCard&);
    void AddEnemyInplayCard(AIVirtualCard&);
    void RemoveEnemyInplayCard(AIVirtualCard&);
    void AddInplayCard(AIVirtualCard& card) { card.IsAlly ? AddAllyInplayCard(card) : AddEnemyInplayCard(card); }
    void AddDestroyedCard(AIVirtualCard&, bool isDestroyTurn = false);  // to the list of its side
    void AddLeftCard(AIVirtualCard&);
    void AddBurialCard(AIVirtualCard&);
    void AddBanishedCard(AIVirtualCard&);
    // `replace_source` takes the place of `replace_target`.
    void ReplaceInplayCard(bool isAlly, AIVirtualCard& replace_source, AIVirtualCard& replace_target);
    void ReplaceAllyHandCard(AIVirtualCard& replace_source, AIVirtualCard& replace_target);

    // ---- tag holders
    bool HasTagHolders(AITagHolder) const;
    AICardList GetTagHolders(AITagHolder) const;  // a copy, because effects may add holders
    void TagClassification(AIVirtualCard&);
    void RemoveTagClassification(AIVirtualCard& card) { card.HolderOf = {}; }
    void TagClassificationWhenAttachTag(AIVirtualCard&, const AIPlayTag& attachedTag);
    void RemoveCardFromTagHolder(AIVirtualCard&, const AIPlayTag& removedTag);
    static AITagHolder ConvertTagTypeToTagHolderReferenceType(const AIPlayTag&, const AIVirtualCard& owner);
    AITagHolders HolderTypes;  // may contain too much, never too little
    AIPlayTagTypes HeldTypes;  // of all cards in the field; the same applies
    bool MayHold(AITagFamily family) const { return HeldTypes.Meets(TypesOf(family)); }
};
}  // namespace battle::ai
