// The player's cards, borrowed cards and leader classes, and cards that are disabled for maintenance.
#pragma once
#include <map>
#include <optional>
#include <vector>

#include "game/decks/class_chara_prm.h"
#include "masterdata/cards/card_master.h"

namespace quivel {
using CardCounts = std::map<int, int>;  // copies, by card id

// Borrowed cards. The player can use them for some time.
class SpotCardData {
public:
    void SetSpotCardData(const engine::Json& spotCards);  // reads {"card id": count}; an empty object changes nothing
    bool ExistsSpotCard() const { return !cards_.empty(); }
    bool ExistsSpotCard(int cardId) const { return cards_.contains(cardId); }
    int GetSpotCardNum(int cardId) const;
    void SetSpotCardNum(int cardId, int num) { Change()[cardId] = num; }
    CardCounts CreateDictionaryIncludingSpotCard(CardCounts source) const;
    unsigned Version() const { return version_; }  // changes after every change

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

    // ---- cards, with or without borrowed ones
    const CardCounts& GetUserOwnCardData(bool isIncludingSpotCard) const;
    std::vector<int> GetPossessionCardIdList(bool isIncludingSpotCard) const;
    int GetPossessionCardNum(int cardId, bool isIncludingSpotCard) const;
    bool HasPossesionCardInfo(int cardId, bool isIncludingSpotCard) const;
    int GetPossessionBaseCardNum(int baseCardId, bool isIncludingSpotCard, CardMasterId = CardMasterId::Default) const;
    static int GetPossessionBaseCardNum(int baseCardId, const CardCounts& cardPool, CardMasterId);
    CardCounts GetPossessionBaseCardDictionary(bool isIncludingSpotCard, CardMasterId) const;
    void SetUserOwnCardData(CardCounts cards) { Change() = std::move(cards); }
    void UpdatePossessionCardNum(int cardId, int num) { Change()[cardId] = num; }
    void RemovePossessionCard(int cardId);              // the card stays known, with 0 copies
    void UpdateUserOwnCardData(int cardId, int num);    // also marks an unknown card as new
    void RegisterUserOwnCardData(int cardId, int num);  // throws if the card is known
    void UnregisterUserOwnCardData(int cardId) { Change().erase(cardId); }
    void SetIsNewCard(int cardId, bool isNew) { newCards_[cardId] = isNew; }
    bool IsNewCard(int cardId) const;
    std::pair<unsigned, unsigned> CardsVersion() const {
        return {version_, SpotCardData.Version()};
    }  // changes after every change
    quivel::SpotCardData SpotCardData;
    std::vector<int> FavoriteCardList;  // these can't be dismantled

    // ---- cards in maintenance
    void SetMaintenanceCardIds(const engine::Json& list);  // reads [{"card_id"}]
    void SetMaintenanceCardIds(std::vector<int> ids) { maintenanceCardIds_ = std::move(ids); }
    bool IsMaintenanceCard(int cardId) const;

    // ---- leaders
    void SetClassPrm(const engine::Json& userClassCharaList, const engine::Json& userRankMatchList);
    std::map<int, ClassCharaPrm>& GetClassPrmDictionary() { return classes_; }
    ClassCharaPrm& GetClassPrm(int classId) { return classes_.at(classId); }  // throws if the class has no data
    // Returns null for an unknown class or leader.
    const ClassCharacterMasterData* GetCharaPrmByClassId(int classId, bool isCurrentChara) const;

private:
    CardCounts& Change() {
        all_.reset();
        ++version_;
        return cards_;
    }
    CardCounts cards_;
    mutable std::optional<CardCounts> all_;  // includes borrowed cards; created when needed
    mutable unsigned allVersion_ = 0;
    unsigned version_ = 0;
    std::map<int, bool> newCards_;
    std::vector<int> maintenanceCardIds_;
    std::map<int, ClassCharaPrm> classes_;
};
}  // namespace quivel
