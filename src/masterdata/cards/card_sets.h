// Card sets and their names, limits for copies of a card, and keywords of the card filter.
#pragma once
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "masterdata/cards/format.h"

namespace quivel {
struct CardSetName {
    std::string ID, LongName, ShortName;
};

class CardSetNameMgr {
public:
    static constexpr int BASIC_CARD_SET_ID = 10000, MIN_STANDARD_PACK_ID = 10001, MAX_STANDARD_PACK_ID = 14999,
                         MIN_COLLABO_PACK_ID = 20001, MAX_COLLABO_PACK_ID = 24999, TOKEN_CARD_SET_ID = 90000,
                         LEGEND_PACK_ID = 90001, SPECIAL_CARD_PACK_ID = 90002, MIN_PRIZE_SET_ID = 70000,
                         MAX_PRIZE_SET_ID = 79999;
    static constexpr bool IsBasicSetId(int setId) { return setId == BASIC_CARD_SET_ID; }
    static constexpr bool IsStandardPackSetId(int setId) {
        return setId >= MIN_STANDARD_PACK_ID && setId <= MAX_STANDARD_PACK_ID;
    }
    static constexpr bool IsCollaboSetId(int setId) {
        return setId >= MIN_COLLABO_PACK_ID && setId <= MAX_COLLABO_PACK_ID;
    }
    static constexpr bool IsPrizeSetId(int setId) { return setId >= MIN_PRIZE_SET_ID && setId <= MAX_PRIZE_SET_ID; }
    static constexpr bool IsTokenSetId(int setId) { return setId == TOKEN_CARD_SET_ID; }

    void Add(CardSetName name) { list_.push_back(std::move(name)); }
    void Setup();  // call it once, after adding all sets
    const std::vector<CardSetName>& GetList() const { return list_; }
    const std::vector<CardSetName>& GetListBasicAndPack() const { return listBasicAndPack_; }
    const CardSetName* Get(std::string_view id) const;  // none for an unknown set

private:
    std::vector<CardSetName> list_, listBasicAndPack_;
};

struct UnlimitedRestrictedCard {
    int BaseCardId = 0, Count = 0;  // 0: the card is banned
};

// Limits of crossover decks, separate for the main class and the sub class.
class CrossoverRestrictedCard {
public:
    struct Data {
        int BaseCardId = 0, Count = 0;
    };
    void Parse(std::string_view json);  // {"main_class": {"ID": count}, "sub_class": {…}}
    void Add(ClassType classType, Data data) { ListOf(classType).push_back(data); }
    int GetRestrictedCountOrDefault(int baseCardId, ClassType classType, int defaultCount) const;

private:
    std::vector<Data>& ListOf(ClassType type) {
        return type == ClassType::MainClass ? mainClassDataList_ : subClassDataList_;
    }
    std::vector<Data> mainClassDataList_, subClassDataList_;
};

class CardFilterKeyWordMaster {
public:
    void Add(std::string_view keyword, std::string_view category);
    std::vector<std::string> CategoryList;  // in the order in which they were added
    const std::vector<std::string>& GetCategory(std::string_view category) const;  // empty for an unknown category

private:
    std::vector<std::vector<std::string>> keywords_;  // in the order of CategoryList
};
}  // namespace quivel
