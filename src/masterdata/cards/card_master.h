// Every card of the game by its id. Built from the server's table; battles keep the master they began with.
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
    enum class CardMasterId { Default = 1, NextCardMaster = 2 };  // now, and while a new card set is tried out
    using CsvTexts = std::map<CardMasterId, std::string>;
    static constexpr int CARD_ID_CLASS_CHECK = 100;

    // One line for each card. A row that can't be read is skipped and logged; throws when none is left.
    CardMaster(std::string cardMasterCSV, const CardRules&);
    CardMaster(const CardMaster&) = delete;
    CardMaster& operator=(const CardMaster&) = delete;

    static CsvTexts ParseJsonToCardMasterCSV(std::string_view json);   // {"1": CSV, "2": CSV}
    static void CreateAllCardMasterByCSV(CsvTexts, const CardRules&);  // all or none: throws, and what was there stays
    static std::shared_ptr<CardMaster> GetInstance(CardMasterId);      // none if it wasn't built
    static std::shared_ptr<CardMaster> GetInstanceForBattle() { return GetInstance(BatttleCardMasterId()); }
    static void DeleteAllInstance();
    static void SetBattleCardMasterId(CardMasterId);
    static void SetBattleCardMasterId(int);  // any other number changes nothing
    static CardMasterId BatttleCardMasterId();

    static constexpr bool IsClass(int cardId) { return cardId < CARD_ID_CLASS_CHECK; }
    static constexpr bool IsMutationCardCheck(int baseCardID) {
        return baseCardID > 800000000 && baseCardID % 800000000 < 10000000;
    }

    // None for an unknown card; the one entry of all classes for ids below 100. The card stays where it is.
    const CardParameter* GetCardParameterFromId(int cardId) const {
        if (IsClass(cardId)) return &classCardParam_;
        for (std::size_t i = Hash(cardId);; ++i) {
            auto& slot = slots_[i & (slots_.size() - 1)];
            if (slot.id == cardId) return slot.card;
            if (slot.id == 0) return nullptr;
        }
    }
    const CardParameter* GetCardParamFromCardHashId(std::string_view cardHashId) const;  // none for an unknown one
    bool CardExists(int cardId) const { return !IsClass(cardId) && GetCardParameterFromId(cardId); }
    const std::vector<const CardParameter*>& GetAllParameters() const { return order_; }  // in the master's order
    std::vector<int> GetAllCardIds() const;
    std::vector<int> GetSameCardListByBaseCardId(int baseCardId) const;

    // Cards of a sealed deck stand beside the master's under ids of their own.
    void RegisterCardParameter(int cardId, const CardParameter&);  // throws for an id that is taken
    void UnregisterCardParameter(int cardId);
    int Changes() const { return changes_; }  // how often cards have come or gone

private:
    struct Slot {
        int id = 0;
        const CardParameter* card = nullptr;
    };  // 0: free
    static std::size_t Hash(int id) { return (static_cast<std::uint32_t>(id) * 2654435769u) >> 12; }
    bool Insert(int cardId, const CardParameter*);
    void CorrectPremiumResourceId(const std::vector<CardParameter*>& premium);

    std::string text_;              // the parameters' texts point into it
    std::deque<std::string> keys_;  // or here
    std::deque<CardParameter> cards_;
    std::vector<const CardParameter*> order_;
    std::vector<Slot> slots_;
    std::unordered_map<std::string_view, int> hashIdCardId_;
    std::map<int, std::unique_ptr<CardParameter>> registered_;
    int changes_ = 0;
    CardParameter classCardParam_ = CardParameter::ForClass(ClanType::ALL);
};
}  // namespace quivel
