// Which cards a side has played and lost so far, by cost; and which have fused.
#pragma once
#include <vector>

#include "battle/log/log_line.h"

namespace battle {
enum class BattleLogList : std::uint8_t { PlayCardLog, Destruction };

class LoggedCards {
public:
    static constexpr int MAX_COST_NUM = 30;
    struct Row {  // one line: all copies of a card, premium ones too
        int Cost, Id;
        int Count;
        const BattleCardBase* Card;  // the first of them
    };
    void Add(const BattleCardBase&, BattleLogList);  // beyond the costs that have a place it is not listed
    void Clear() { rows_.clear(), Cards.clear(); }
    const std::vector<Row>& Rows() const { return rows_; }  // as they are shown: by cost, and within a cost in order

    std::vector<const BattleCardBase*> Cards;  // every copy, in the order of the battle: recordings keep it

private:
    std::vector<Row> rows_;
};
int CompareIdInPlayCardLog(int a, int b);

class FusionRecord {  // each card once, the latest fusion last
public:
    void Add(const BattleCardBase&);
    void Clear() { Cards.clear(); }
    int GetFusionOrder(const BattleCardBase& a, const BattleCardBase& b) const;
    std::vector<const BattleCardBase*> Cards;
};

// Groups by card and side, in the order in which they first appear.
std::vector<std::pair<BattleCardBase*, int>> GetCardCountsByCardId(const CardList&);
}  // namespace battle
