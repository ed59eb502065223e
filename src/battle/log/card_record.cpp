/*
 * Groups and orders cards for the log's lists, counting a premium card together with its normal
 * version; the records hold bare pointers, so the cards must outlive them.
 */
#include "battle/log/card_record.h"

#include <algorithm>

#include "battle/model/card/card_creator.h"
#include "battle/rule_types.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
int CompareIdInPlayCardLog(int a, int b) {
    auto const kind = [](int id) {  // order: followers, spells, amulets
        int const digit = id / 1000 % 10;
        // Digits 2 and 3 both rank third. 201000 has digit 1 and comes before 104000, whose digit
        // 4 ranks second.
        return digit == 2 ? 3 : digit == 4 ? 2 : digit;
    };
    if (int const by = kind(a) - kind(b)) return by;
    if (int const by = a / 100000 % 10 - b / 100000 % 10) return by;
    return a - b;
}
void LoggedCards::Add(const BattleCardBase& card, BattleLogList list) {
    int const cost = card.BaseParameter->Cost, id = ConvertPremiumIdToNormalId(card.EquitedCardId());
    // A base cost out of range keeps the card out of both Cards and the rows.
    if (cost < 0 || cost > MAX_COST_NUM) return;
    Cards.push_back(&card);
    for (auto& row : rows_)
        if (row.Cost == cost && row.Id == id) {
            ++row.Count;
            return;
        }
    // Rows stay sorted by cost. Within a cost, destroyed cards keep their order of arrival and
    // others sort by id, so fill one object with the same list value throughout.
    auto const isBefore = [&](const Row& row) {
        if (row.Cost != cost) return row.Cost < cost;
        return list == BattleLogList::Destruction || CompareIdInPlayCardLog(row.Id, id) <= 0;
    };
    rows_.insert(std::find_if_not(rows_.begin(), rows_.end(), isBefore), {cost, id, 1, &card});
}

void FusionRecord::Add(const BattleCardBase& card) {
    // A card added again moves to the end.
    std::erase_if(Cards, [&](const BattleCardBase* other) { return other->Index == card.Index; });
    Cards.push_back(&card);
}
// Negative if a was recorded before b or only a is recorded; 0 if neither is.
int FusionRecord::GetFusionOrder(const BattleCardBase& a, const BattleCardBase& b) const {
    if (a.Index == b.Index) return 0;
    for (auto const* card : Cards) {
        if (card->Index == a.Index) return -1;
        if (card->Index == b.Index) return 1;
    }
    return 0;
}

std::vector<std::pair<BattleCardBase*, int>> GetCardCountsByCardId(const CardList& cards) {
    std::vector<std::pair<BattleCardBase*, int>> counts;
    for (auto& card : cards) {
        auto const same = std::ranges::find_if(counts, [&](auto& group) {
            return group.first->IsPlayer() == card.IsPlayer() &&
                   ConvertPremiumIdToNormalId(group.first->CardId()) == ConvertPremiumIdToNormalId(card.CardId());
        });
        if (same != counts.end())
            ++same->second;
        else
            counts.emplace_back(&card, 1);
    }
    return counts;
}
}  // namespace battle
