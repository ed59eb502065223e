/*
 * Answers lookups of card sets by id, copy limits by card and filter keywords by category, each
 * with a linear search. Sets are added first, then Setup sorts them and derives the list of basic
 * and standard sets, which stays empty until then. Limits go from JSON through Add into one list
 * per class.
 */
#include "masterdata/cards/card_sets.h"

#include <algorithm>
#include <nlohmann/json.hpp>

#include "engine/data/numbers.h"
#include "framework/data/numbers.h"

namespace quivel {
void CardSetNameMgr::Setup() {
    // Ids compare as text, so "10001" comes before "9000". Sets with the same id keep the order in
    // which they were added, and Get returns the first of them.
    std::stable_sort(list_.begin(), list_.end(), [](auto& a, auto& b) { return a.ID < b.ID; });
    listBasicAndPack_.clear();
    for (auto& name : list_)
        if (auto id = ParseInt(name.ID); id && (IsBasicSetId(*id) || IsStandardPackSetId(*id)))
            listBasicAndPack_.push_back(name);
}

const CardSetName* CardSetNameMgr::Get(std::string_view id) const {
    auto const found = std::find_if(list_.begin(), list_.end(), [&](auto& name) { return name.ID == id; });
    return found == list_.end() ? nullptr : &*found;
}

void CrossoverRestrictedCard::Parse(std::string_view json) {
    // Throws if the text isn't JSON. JSON of another shape, or without one of the two classes,
    // just adds no limits there.
    auto const object = nlohmann::ordered_json::parse(json);
    for (auto [name, type] : {std::pair{"main_class", ClassType::MainClass}, {"sub_class", ClassType::SubClass}}) {
        auto const list = object.is_object() ? object.find(name) : object.end();
        if (list == object.end() || !list->is_object()) continue;
        for (auto& [id, count] : list->items()) {
            auto const number = count.is_string()   ? ParseInt(count.get<std::string>())
                                : count.is_number() ? std::optional(engine::ToWhole(count.get<double>()))
                                                    : std::nullopt;
            // An entry whose id or count isn't a number is skipped, and the others still load.
            if (auto baseCardId = ParseInt(id); baseCardId && number) Add(type, {*baseCardId, *number});
        }
    }
}

// The first entry for a card wins, so a later duplicate has no effect. The const_cast is needed
// because ListOf isn't const; the list is only read here.
int CrossoverRestrictedCard::GetRestrictedCountOrDefault(int baseCardId, ClassType type, int defaultCount) const {
    for (auto& data : const_cast<CrossoverRestrictedCard*>(this)->ListOf(type))
        if (data.BaseCardId == baseCardId) return data.Count;
    return defaultCount;
}

void CardFilterKeyWordMaster::Add(std::string_view keyword, std::string_view category) {
    auto const place = std::find(CategoryList.begin(), CategoryList.end(), category) - CategoryList.begin();
    if (place == std::ssize(CategoryList)) {
        // Both lists must grow together, because a category's place in CategoryList is also its
        // index in keywords_.
        CategoryList.emplace_back(category);
        keywords_.emplace_back();
    }
    keywords_[place].emplace_back(keyword);
}

const std::vector<std::string>& CardFilterKeyWordMaster::GetCategory(std::string_view category) const {
    // Static, because the caller gets a reference that has to outlive this call.
    static const std::vector<std::string> none;
    auto const place = std::find(CategoryList.begin(), CategoryList.end(), category) - CategoryList.begin();
    return place == std::ssize(CategoryList) ? none : keywords_[place];
}
}  // namespace quivel
