// `CardListsForReference`: the cards of a field by role, and who holds tags of which family. A card that has died stays
// in its lists: it is marked. (card_lists_for_reference.cpp)
#pragma once
#include "battle/ai/field/ai_virtual_card.h"

namespace battle::ai {
struct CardListsForReference {
    AICards BothClassAndInplayCards, BothInplayCards, AllyClassAndInplayCards, AllAllyCards, EnemyClassAndInplayCards;
    AICards AllReferableCards;  // ally leader, enemy leader, ally hand, ally in play, enemy in play

    // What has left this game, with what the battle already knew: those lists are as long as the game, so a field holds
    // only what its own moves have added.
    AICardList AllyDestroyedCards() const;
    AICardList EnemyDestroyedCards() const;
    AICardList AllyLeftCards() const;
    AICardList EnemyLeftCards() const;
    AICardList AllyBurialCards() const;
    AICardList EnemyBurialCards() const;
    AICardList BanishedCards() const;
    AICards OwnDestroyed[2], OwnLeft[2], OwnBurial[2], OwnBanished;  // [IsAlly]

    // A copied field lists its cards anew: leaders, hand, own cards in play, the other side's. Within one field whoever
    // comes is listed last, and whoever leaves the hand keeps its place.
    void PutInOrder();
    int Moved = 0;  // cards that have come or gone since then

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
    void ReplaceInplayCard(bool isAlly, AIVirtualCard& replace_source, AIVirtualCard& replace_target);
    void ReplaceAllyHandCard(AIVirtualCard& replace_source, AIVirtualCard& replace_target);

    // ---- tag holders
    bool HasTagHolders(AITagHolder) const;
    AICardList GetTagHolders(AITagHolder) const;  // a copy: effects may add some meanwhile
    void TagClassification(AIVirtualCard&);
    void RemoveTagClassification(AIVirtualCard& card) { card.HolderOf = {}; }
    void TagClassificationWhenAttachTag(AIVirtualCard&, const AIPlayTag& attachedTag);
    void RemoveCardFromTagHolder(AIVirtualCard&, const AIPlayTag& removedTag);
    static AITagHolder ConvertTagTypeToTagHolderReferenceType(const AIPlayTag&, const AIVirtualCard& owner);
    AITagHolders HolderTypes;  // may name too many, never too few
    AIPlayTagTypes HeldTypes;  // by any card of the field; likewise
    bool MayHold(AITagFamily family) const { return HeldTypes.Meets(TypesOf(family)); }
};
}  // namespace battle::ai
