// What the player holds to play with: cards, cards on loan, leaders of each class; and which cards are out of use.
#pragma once
#include <map>
#include <optional>
#include <vector>

#include "game/decks/class_chara_prm.h"
#include "masterdata/cards/card_master.h"

namespace quivel {
using CardCounts = std::map<int, int>;  // copies by card id

// Cards that can be used for a time, beside the player's own.
class SpotCardData {
public:
    void SetSpotCardData(const engine::Json& spotCards);  // {"card id": count}; nothing changes for an empty one
    bool ExistsSpotCard() const { return !cards_.empty(); }
    bool ExistsSpotCard(int cardId) const { return cards_.contains(cardId); }
    int GetSpotCardNum(int cardId) const;
    void SetSpotCardNum(int cardId, int num) { Change()[cardId] = num; }
    CardCounts CreateDictionaryIncludingSpotCard(CardCounts source) const;
    unsigned Version() const { return version_; }  // another one after every change

private:
    CardCounts& Change() {
        static unsigned last = 0;
        version_ = ++last;
        return cards_;
    }
    CardCounts cards_;
    unsigned version_ = 0;
};

class PlayerHoldings {
public:
    using CardMasterId = CardMaster::CardMasterId;
    static PlayerHoldings& Current();

    // ---- cards, with those on loan or without
    const CardCounts& GetUserOwnCardData(bool isIncludingSpotCard) const;
    std::vector<int> GetPossessionCardIdList(bool isIncludingSpotCard) const;
    int GetPossessionCardNum(int cardId, bool isIncludingSpotCard) const;
    bool HasPossesionCardInfo(int cardId, bool isIncludingSpotCard) const;
    int GetPossessionBaseCardNum(int baseCardId, bool isIncludingSpotCard, CardMasterId = CardMasterId::Default) const;
    static int GetPossessionBaseCardNum(int baseCardId, const CardCounts& cardPool, CardMasterId);
    CardCounts GetPossessionBaseCardDictionary(bool isIncludingSpotCard, CardMasterId) const;
    void SetUserOwnCardData(CardCounts cards) { Change() = std::move(cards); }
    void UpdatePossessionCardNum(int cardId, int num) { Change()[cardId] = num; }
    void RemovePossessionCard(int cardId);              // the card stays known, with no copy
    void UpdateUserOwnCardData(int cardId, int num);    // and marks a card that was unknown as new
    void RegisterUserOwnCardData(int cardId, int num);  // throws for a card that is known already
    void UnregisterUserOwnCardData(int cardId) { Change().erase(cardId); }
    void SetIsNewCard(int cardId, bool isNew) { newCards_[cardId] = isNew; }
    bool IsNewCard(int cardId) const;
    std::pair<unsigned, unsigned> CardsVersion() const {
        return {version_, SpotCardData.Version()};
    }  // another one after every change
    quivel::SpotCardData SpotCardData;
    std::vector<int> FavoriteCardList;  // protected from being destroyed

    // ---- cards under maintenance
    void SetMaintenanceCardIds(const engine::Json& list);  // [{"card_id"}]
    void SetMaintenanceCardIds(std::vector<int> ids) { maintenanceCardIds_ = std::move(ids); }
    bool IsMaintenanceCard(int cardId) const;

    // ---- leaders
    void SetClassPrm(const engine::Json& userClassCharaList, const engine::Json& userRankMatchList);
    std::map<int, ClassCharaPrm>& GetClassPrmDictionary() { return classes_; }
    ClassCharaPrm& GetClassPrm(int classId) { return classes_.at(classId); }  // throws for a class without one
    // None for a class or a leader that nobody knows.
    const ClassCharacterMasterData* GetCharaPrmByClassId(int classId, bool isCurrentChara) const;

private:
    CardCounts& Change() {
        all_.reset();
        ++version_;
        return cards_;
    }
    CardCounts cards_;
    mutable std::optional<CardCounts> all_;  // with those on loan; made when it is asked for
    mutable unsigned allVersion_ = 0;
    unsigned version_ = 0;
    std::map<int, bool> newCards_;
    std::vector<int> maintenanceCardIds_;
    std::map<int, ClassCharaPrm> classes_;
};
}  // namespace quivel
