// All cards by id, built from the server's table. A battle keeps the master that it began with.
#pragma once
#include <cstdint>
#include <deque>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "masterdata/cards/card_parameter.h"

namespace quivel {
struct CardRules;

class CardMaster {
public:
    // the current cards, and those of the next set during its trial period
    enum class CardMasterId { Default = 1, NextCardMaster = 2 };
    using CsvTexts = std::map<CardMasterId, std::string>;
    static constexpr int CARD_ID_CLASS_CHECK = 100;

    // Each line is a card. Bad rows are skipped and logged. Throws if no row is good.
    CardMaster(std::string cardMasterCSV, const CardRules&);
    CardMaster(const CardMaster&) = delete;
    CardMaster& operator=(const CardMaster&) = delete;

    static CsvTexts ParseJsonToCardMasterCSV(std::string_view json);  // {"1": CSV, "2": CSV}
    // if one fails, it throws and the existing masters stay
    static void CreateAllCardMasterByCSV(CsvTexts, const CardRules&);
    static std::shared_ptr<CardMaster> GetInstance(CardMasterId);  // none if it doesn't exist
    static std::shared_ptr<CardMaster> GetInstanceForBattle() { return GetInstance(BatttleCardMasterId()); }
    static void DeleteAllInstance();
    static void SetBattleCardMasterId(CardMasterId);
    static void SetBattleCardMasterId(int);  // ignores unknown numbers
    static CardMasterId BatttleCardMasterId();

    static constexpr bool IsClass(int cardId) { return cardId < CARD_ID_CLASS_CHECK; }
    // A mutation shows the picture of another card, perhaps of another type.
    static constexpr bool IsMutationCardCheck(int baseCardID) {
        return baseCardID > 800000000 && baseCardID % 800000000 < 10000000;
    }

    // Returns none for an unknown card, and the same entry for all ids below 100, which are leaders. The address stays
    // valid.
    const CardParameter* GetCardParameterFromId(int cardId) const {
        if (IsClass(cardId)) return &classCardParam_;
        for (std::size_t i = Hash(cardId);; ++i) {
            auto& slot = slots_[i & (slots_.size() - 1)];
            if (slot.id == cardId) return slot.card;
            if (slot.id == 0) return nullptr;
        }
    }
    const CardParameter* GetCardParamFromCardHashId(std::string_view cardHashId) const;  // none for an unknown hash
    bool CardExists(int cardId) const { return !IsClass(cardId) && GetCardParameterFromId(cardId); }
    const std::vector<const CardParameter*>& GetAllParameters() const { return order_; }  // in the order of the master
    std::vector<int> GetAllCardIds() const;
    std::vector<int> GetSameCardListByBaseCardId(int baseCardId) const;

    // Cards of sealed decks are added with ids of their own.
    void RegisterCardParameter(int cardId, const CardParameter&);  // throws if the id exists
    void UnregisterCardParameter(int cardId);
    int Changes() const { return changes_; }  // counts all registrations and removals

private:
    struct Slot {
        int id = 0;
        const CardParameter* card = nullptr;
    };  // id 0: free
    static std::size_t Hash(int id) { return (static_cast<std::uint32_t>(id) * 2654435769u) >> 12; }
    bool Insert(int cardId, const CardParameter*);
    void CorrectPremiumResourceId(const std::vector<CardParameter*>& premium);

    std::string text_;              // the cards' texts point into this text
    std::deque<std::string> keys_;  // or into these keys
    std::deque<CardParameter> cards_;
    std::vector<const CardParameter*> order_;
    std::vector<Slot> slots_;
    std::unordered_map<std::string_view, int> hashIdCardId_;
    std::map<int, std::unique_ptr<CardParameter>> registered_;
    int changes_ = 0;
    CardParameter classCardParam_ = CardParameter::ForClass(ClanType::ALL);
};
}  // namespace quivel
